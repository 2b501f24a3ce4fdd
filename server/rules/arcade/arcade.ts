import { TICKET_HOURS } from '../../../content/tables/arcade';
import {
  ADVANCED_ROUND,
  bulletPacks,
  canTakeReward,
  mostHits,
  mostPrizes,
  ORDINARY,
  RANKED_PLACES,
  rankReward,
  RATES,
  SHOT_PAUSE,
  targetsOf,
  winningsOf,
  type HitAnswer,
  type RankRecord,
} from '../../../src/game/data/arcade/arcadeRules';
import { item } from '../../../src/game/data/item';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template, type Row } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { GALLERY_BEGUN, GALLERY_FROZEN, GALLERY_LEFT, GALLERY_SHOTGUN } from '../../../src/hanlder/results';
import { Protocols } from '../../../src/hanlder/Protocols';
import { lot } from '../../../src/utils/lot';
import { beginOfDay, DAY, gameDay } from '../../calendar';
import { sendGoods } from '../people/letters';
import { personFrom, town, type Person } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { World } from '../../World';
import { needTrust, useAd } from '../ads';
import { claim } from '../claims';
import type { Hooks } from '../hooks';
import { countOf, fillUp, give, pay } from '../items';
import { payDay } from '../periods';
import { count } from '../quest/progress';
import { needSystem } from '../systems';

/** Seconds that the banner takes before a round, by its kind. */
const BANNER = [3, 4];
/** What a bullet that hits is worth in diamonds, by the kind of round: whatever rides on the ropes, since only the client knows that. */
const WORTH = [0.25, 0.4];
/** Points for a hit, by the quality of the prize from the simplest on. */
const SIMPLEST = 2;
const POINTS = [10, 15, 20, 30, 30];
/** Of a hundred hits so many count double. */
const DOUBLE = 8;
/** Of a hundred hits so many count three times. */
const TRIPLE = 2;
/** No prop works for longer. */
const LONGEST_PROP = 30;
/** Bullets that a shotgun fires. */
const FAN = 3;
/** So many directors of the town play on a day. */
const TOWN_PLAYS = 60;
/** The lowest score that one of them reaches. */
const TOWN_SCORE = 700;
/** The highest is up to so many times as much. */
const TOWN_RANGE = 13;

const settings = () => Template.getGame_configTempById(1);
const isPlaying = ({ data }: Player): boolean => data.GetYxzxBeginTm() > 0;
function needRound(player: Player): void {
  if (!isPlaying(player)) throw new Refusal();
}

/** What a round can still count. */
interface Round {
  /** Bullets that were fired and have not hit yet: nobody hits more often. */
  bullets: number;
  /** Shots for which the shotgun lasts. */
  fans?: number;
  /** Prizes that were hit, by their row and number: the quality of each, and how often. */
  prizes?: { [prize: string]: [quality: number, hits: number] };
}
const roundOf = ({ world, id }: Player): Round => world.note<Round>(`arcade ${id}`, { bullets: 0 });

// ---- The ranking of the day -------------------------------------------------------------------------------------------------

/** So many days are remembered for those who come back. */
const MEMORY = 7;

/** The best score of each player, by the day of the game. */
const scoresOf = (world: World): { [day: number]: { [guid: string]: number } } => world.note('arcade scores', {});

interface Place {
  person: Person;
  score: number;
}

/** The best scores of a day, the town's among them as soon as they were played. */
function ranking(world: World, day: number): Place[] {
  const people = town(world);
  const chance = TOWN_PLAYS / people.length;
  const passed = (world.seconds - beginOfDay(world, day)) / DAY;
  const played = people.filter(({ made }) => lot('arcade', made, day) < chance && lot('arcade at', made, day) < passed);
  const players = Object.entries(scoresOf(world)[day] ?? {}).flatMap(([guid, score]) => {
    // Who hits nothing has no place.
    const player = score ? world.find(guid) : undefined;
    return player ? { person: personFrom(player), score } : [];
  });
  return [...players, ...played.map((person) => ({ person, score: Math.round(TOWN_SCORE * TOWN_RANGE ** lot('arcade score', person.made, day)) }))].sort(
    (one, other) => other.score - one.score,
  );
}

const placeOf = (places: readonly Place[], { id }: Player): number => places.findIndex(({ person }) => person.guid === id) + 1;

function noteScore({ world, id, data }: Player): void {
  const day = gameDay(world);
  const scores = scoresOf(world);
  for (const old of Object.keys(scores).map(Number)) if (old < day - MEMORY) delete scores[old];
  const today = (scores[day] ??= {});
  today[id] = Math.max(today[id] ?? 0, data.GetYxzxScore());
}

/** What a player's place on a day earns. */
function earnedOn(player: Player, day: number): number[] {
  const { world } = player;
  const place = placeOf(ranking(world, day), player);
  return place && place <= RANKED_PLACES && payDay(player, 'arcade', day) ? [...rankReward(place)] : [];
}

// ---- A hit --------------------------------------------------------------------------------------------------------------------

/** Counts points, and gives what the targets that were reached bring. */
function score(player: Player, points: number): number[] {
  const { data } = player;
  data.SetYxzxScore(Math.min(0xffff, data.GetYxzxScore() + points));
  const targets = targetsOf(data.GetYxzxGameType());
  const rewards: number[] = [];
  let next = targets.find(({ id }) => id === data.GetYxzxScoreID());
  while (next && data.GetYxzxScore() >= next.grade_need) {
    rewards.push(...give(player, next.reward));
    const { id } = next;
    next = targets.find((target) => target.id === id + 1);
    data.SetYxzxScoreID(id + 1);
    data.SetYxzxJiFenReward(next ? JSON.stringify(next.reward) : '');
  }
  return rewards;
}

/**
 * The quality that a hit counts for. Only the client knows what rides on the ropes: more good prizes than can have come, or hits than can reach
 * one, count like the simplest.
 */
function qualityOf(player: Player, { id, game_type, reward_goods }: Row<'tb_game_reward'>, oid: string): number {
  const { quality } = Template.getItemTempById(reward_goods)!;
  const prizes = (roundOf(player).prizes ??= {});
  const hits = 1 + (prizes[`${id} ${oid}`]?.[1] ?? 0);
  prizes[`${id} ${oid}`] = [quality, hits];
  const asGood = Object.values(prizes).filter(([other]) => other >= quality).length;
  return hits > mostHits(player.data.GetYxzxPause()) || asGood > mostPrizes(game_type, quality) ? SIMPLEST : quality;
}

/** So many bullets hit a prize at once. What falls off is worth as much as any other prize would be. */
function hit(player: Player, prize: Row<'tb_game_reward'>, bullets: number, oid: string): HitAnswer {
  const portions = Math.floor((bullets * WORTH[prize.game_type - 1]) / prize.worth + Math.random());
  const hit_rewards = portions ? give(player, [prize.reward_goods, portions * prize.count]) : [];
  const luck = Math.random() * 100;
  const crit = luck < TRIPLE ? 3 : luck < TRIPLE + DOUBLE ? 2 : 1;
  const jifen = POINTS[qualityOf(player, prize, oid) - SIMPLEST] * bullets * crit;
  return { oid, isHit: portions > 0, hit_rewards, crit, jifen, jifen_rewards: score(player, jifen) };
}

/** Takes an item, or diamonds where there is none. */
const payProp = (player: Player, prop: number, diamonds: number): void => pay(player, countOf(player, prop) ? [prop, 1] : [item.diamonds, diamonds]);

function addBullets(player: Player, pack: number, free = false): void {
  needRound(player);
  const { data } = player;
  const { bullets, diamonds, vip } = bulletPacks(data.GetYxzxGameType())[pack - 1] ?? {};
  if (!bullets || data.GetVip() < vip! || data.GetYxzxBuyBulletCount()) throw new Refusal();
  if (!free) pay(player, [item.diamonds, diamonds!]);
  data.SetYxzxBullet(data.GetYxzxBullet() + bullets);
  data.SetYxzxBuyBulletCount(1);
}

/** The shooting gallery. The server never looks at the clock: bullets end a round as surely as time. */
export const arcade: Rules = {
  shooting_join_game(player, { type: mode }) {
    needSystem(player, 'SYS_OPEN_GAME_CENTER');
    const { data, world } = player;
    const { VIP_level, play_deplete, bullets } = settings();
    if ((mode !== ORDINARY && mode !== ADVANCED_ROUND) || (mode === ADVANCED_ROUND && data.GetVip() < VIP_level) || isPlaying(player)) throw new Refusal();
    pay(player, play_deplete);
    const [first] = targetsOf(mode);
    data.SetYxzxBeginTm(world.seconds + BANNER[mode - 1]);
    data.SetYxzxGameType(mode);
    data.SetYxzxBullet(bullets[mode - 1]);
    data.SetYxzxScore(0);
    data.SetYxzxScoreID(first.id);
    data.SetYxzxPause(0);
    data.SetYxzxPauseEndTm(0);
    data.SetYxzxShotgunEndTm(0);
    data.SetYxzxBuyBulletCount(0);
    data.SetYxzxGetReward('');
    // The round begins for the client with this text, also if it reads the same as last time.
    data.mark(() => data.SetYxzxJiFenReward(JSON.stringify(first.reward)));
    Object.assign(roundOf(player), { bullets: 0, fans: 0, prizes: {} } satisfies Round);
    count(player, 'arcade');
    player.tell(GALLERY_BEGUN);
  },

  shooting_fire(player, { rate }) {
    needRound(player);
    const { data, world } = player;
    const left = data.GetYxzxBullet() - rate;
    if (!RATES.includes(rate) || (rate > 1 && !vipRow(data.GetVip()).open_10gun) || left < 0) throw new Refusal();
    data.SetYxzxBullet(left);
    const round = roundOf(player);
    const isFan = data.GetYxzxShotgunEndTm() > world.seconds && !!round.fans;
    if (isFan) round.fans!--;
    round.bullets += isFan ? FAN * rate : rate;
  },

  /** Every hit is answered, or the prize would wait for ever; one that can't be is worth nothing. */
  shooting_fire_at(player, { id, rate, data: oid }) {
    const { data } = player;
    const tell = (text: string): void => player.answer(Protocols.MSG_SHOOTING_FIRE_AT, { id, rate, data: text });
    if (!id) return tell('');
    if (!/^\d{1,9}$/.test(oid)) throw new Refusal();
    const prize = Template.getGame_rewardTempById(id);
    const fired = roundOf(player);
    const bullets = isPlaying(player) && prize?.game_type === data.GetYxzxGameType() ? Math.min(rate, fired.bullets) : 0;
    fired.bullets -= bullets;
    const answer = bullets ? hit(player, prize!, bullets, oid) : { oid, isHit: false, hit_rewards: [], jifen: 0, crit: 1, jifen_rewards: [] };
    const won = [...answer.hit_rewards, ...answer.jifen_rewards];
    if (won.length) data.SetYxzxGetReward(winningsOf([...(data.GetYxzxGetReward() ? [data.GetYxzxGetReward()] : []), ...won].join('|')).join('|'));
    tell(JSON.stringify(answer));
  },

  shooting_pause_game(player) {
    needRound(player);
    const { data, world } = player;
    if (data.GetYxzxPauseEndTm() > world.seconds) throw new Refusal();
    payProp(player, item.freeze, settings().stop_deplete);
    data.SetYxzxPause(data.GetYxzxPause() + 1);
    data.SetYxzxPauseEndTm(world.seconds + settings().stop_bufftime);
    player.tell(GALLERY_FROZEN);
  },

  shooting_shotgun(player) {
    needRound(player);
    const { data, world } = player;
    if (data.GetYxzxShotgunEndTm() > world.seconds) throw new Refusal();
    payProp(player, item.shotgun, settings().shotgun_deplete);
    data.SetYxzxShotgunEndTm(world.seconds + settings().shotgun_bufftime);
    roundOf(player).fans = Math.ceil(settings().shotgun_bufftime / SHOT_PAUSE);
    player.tell(GALLERY_SHOTGUN);
  },

  shooting_buy_bullet: (player, { index }) => addBullets(player, index),

  'ad_award 8'(player, { reserve_1 }) {
    needTrust(player);
    useAd(player, 8);
    addBullets(player, reserve_1, true);
  },

  shooting_out_game(player) {
    needRound(player);
    const { data } = player;
    data.SetYxzxBeginTm(0);
    data.SetYxzxPauseEndTm(0);
    data.SetYxzxShotgunEndTm(0);
    noteScore(player);
    player.tell(GALLERY_LEFT);
  },

  shooting_rank_get_reward: claim({
    row: (_request, { data }) => readRecord<RankRecord>(data.GetYxzxRankReward()),
    ready: ({ world }, record) => canTakeReward(record, world.seconds),
    mark: {
      has: (_player, record) => record.is_get > 0,
      set: ({ data, world }, record) => data.SetYxzxRankReward(JSON.stringify({ ...record, is_get: world.seconds })),
    },
    reward: (_player, { reward }) => reward,
  }),

  'get_rank_info 2'(player, { typ }) {
    const { world } = player;
    const places = ranking(world, gameDay(world));
    const rank = places.slice(0, RANKED_PLACES).map(({ person: { guid, head, name }, score }) => ({ guid, head, name, jifen: score }));
    const place = placeOf(places, player);
    player.answer(Protocols.SMSG_GET_RANK_INFO_RESULT, { typ, data: JSON.stringify({ rank, my_rank: place <= RANKED_PLACES ? place : 0 }) });
  },
};

const rankRecordOf = ({ data }: Player): RankRecord | undefined => readRecord<RankRecord>(data.GetYxzxRankReward());

export const arcadeHooks: Hooks = {
  /** A reward from a clock that was ahead can be taken now. */
  enter(player) {
    const { data, world } = player;
    const record = rankRecordOf(player);
    if (record && record.tm > world.seconds) data.SetYxzxRankReward(JSON.stringify({ ...record, tm: world.seconds }));
  },
  ahead: { YxzxBeginTm: Math.max(...BANNER), YxzxPauseEndTm: LONGEST_PROP, YxzxShotgunEndTm: LONGEST_PROP },
  turns: [
    ...TICKET_HOURS.map((hour) => ({
      hour,
      begin: (player: Player, _at: number, times: number) =>
        fillUp(player, item.arcadeTicket, vipRow(player.data.GetVip()).game_goods_star, Math.min(times, 99)),
    })),
    {
      hour: 21,
      settle(player, at, times) {
        const { world, data } = player;
        const last = rankRecordOf(player);
        const left = last && !last.is_get ? last.reward : [];
        // Of several evenings that were missed, the first one counts: on the day before it they were there.
        const reward = earnedOn(player, gameDay(world, at) - times);
        const isNew = times === 1 && reward.length > 0;
        data.SetYxzxRankReward(isNew ? JSON.stringify({ tm: at, is_get: 0, reward } satisfies RankRecord) : '');
        sendGoods(player, '游戏中心排名奖励', '上次的游戏中心排名奖励还没有领取，已经给你送来。', isNew ? left : [...left, ...reward]);
      },
    },
  ],
};
