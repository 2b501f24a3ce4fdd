import { teamScore } from '../../../content/tables/curves';
import { pairsOf } from '../../../src/game/data/pairs';
import { item } from '../../../src/game/data/item';
import type { BattleStarInfo } from '../../../src/game/data/market/marketRecords';
import {
  attemptPrice,
  contestCost,
  contestsLeft,
  isTourLeft,
  mostAttempts,
  tourLevel,
  tourLevels,
  tourSlots,
  venueIncome,
  venuesOf,
} from '../../../src/game/data/market/marketRules';
import { EnumToString } from '../../../src/game/data/EnumToString';
import { multiplied } from '../../../src/game/data/pairs';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template, type Row } from '../../../src/game/data/Template';
import type { LineUpEntry, TourAttackResult, TourGymInfo, TourInfo } from '../../../src/game/data/market/tourRecords';
import { VENUE_CONTESTED, VENUE_KEPT, VENUES_SEEN } from '../../../src/hanlder/results';
import { gameDay } from '../../calendar';
import { post } from '../people/letters';
import { near, personFrom, type Person } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { World } from '../../World';
import { battle, madeLine, ownLine, sideOf } from './battle';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';
import { starAbility, directorBonus } from './market';
import { listOf } from '../numbersOf';
import { count } from '../quest/progress';
import { signedStars } from '../star/starRecords';
import { needSystem } from '../systems';

type Venue = Row<'tb_xhyc'>;

const HOUR = 3600;
/** Seconds for which a venue is held, the more the more clearly it was won. */
const HOLD = 8 * HOUR;
/** Seconds for which it is held at most. */
const MOST_HOLD = 24 * HOUR;
/** Seconds for which nobody can attack it at first. */
const PEACE = HOUR / 2;
/** Seconds from one look at what is due to the next. */
const BEAT = 5;
/** Numbers of the places on tour. */
const PLACES = [0, 1, 2, 3, 4];
/** The mark of a star who is on tour. */
const ON_TOUR = 2;
/** So many of those who are made up take turns at a venue. */
const TROUPE = 10;

// ---- Venues that players hold -----------------------------------------------------------------------------------------------

/** Who holds a venue, by its row: players alone, all others belong to the town. */
const holders = (world: World): { [venue: number]: string | undefined } => world.note('venues', {});

const heldAt = ({ data }: Player, place: number): TourInfo | undefined => readRecord<TourInfo>(data.GetTourInfo(place));

const nameOf = ({ gym_name, session }: Venue): string => `${gym_name}·${session}`;

/** What somebody has to hear about their venues when they come back. */
interface News {
  income: { [item: number]: number };
  lines: string[];
}
const newsOf = ({ world, id }: Player): News => (world.note<{ [player: string]: News }>('tour news', {})[id] ??= { income: {}, lines: [] });

/** Tells all of it in one letter. */
function tellNews(player: Player): void {
  const all = player.world.note<{ [player: string]: News | undefined }>('tour news', {});
  const news = all[player.id];
  if (!news) return;
  delete all[player.id];
  const income = Object.entries(news.income).map(([id, sum]) => `${Template.getItemTempById(Number(id))!.name}×${EnumToString.sampleNum(sum)}`);
  const came = income.length ? [`巡回演出的收入已经入账：${income.join('、')}。`] : [];
  post(player, { title: '巡回演出来信', text: [...came, ...news.lines].join('<br/>') });
}

/** Takes a venue from a player: their stars come home. */
function leave(player: Player, place: number): void {
  const held = heldAt(player, place);
  if (!held) return;
  for (const { id } of held.star_info) player.star.SetStarBit(id - 1, ON_TOUR, false);
  player.data.SetTourInfo(place, '');
  delete holders(player.world)[held.id];
}

/**
 * Pays what a venue has earned since it paid last: by whole periods, and when the stars' time there is over also for the rest. Their
 * director hears of that, and when they come back of all that has come meanwhile.
 */
function payOut(player: Player, venue: Venue, held: TourInfo, isOver: boolean): void {
  const { goods_award, award_time } = venue;
  const periods = (Math.min(player.world.seconds, held.end_tm) - held.award_tm) / (60 * award_time);
  const times = isOver ? periods : Math.floor(periods);
  if (times <= 0) return;
  held.award_tm += times * 60 * award_time;
  const hours = (times * award_time) / 60;
  const pairs = [item.dollars, hours * venueIncome(venue, player.data), ...multiplied(goods_award, times)];
  // A part of a period brings a part of the things, but no pieces of them.
  const got = give(
    player,
    pairs.map((value) => Math.floor(value + 1e-6)),
  );
  if (player.session && !isOver) return;
  const { income } = newsOf(player);
  for (const [id, count] of pairsOf(got)) income[id] = (income[id] ?? 0) + count;
}

/** Settles what a player's venues have earned, and gives back those whose time is over. The player may be away. */
function settleTour(player: Player): void {
  const { data, world, session } = player;
  let isHome = false;
  for (const place of PLACES) {
    const held = heldAt(player, place);
    if (!held) continue;
    const venue = Template.getXhycTempById(held.id);
    if (!venue) {
      leave(player, place);
      continue;
    }
    // What lies ahead was written while the clock was wrong.
    const ahead = Math.max(0, held.award_tm - world.seconds);
    for (const time of ['award_tm', 'end_tm', 'protect_time'] as const) held[time] -= ahead;
    const isOver = held.end_tm <= world.seconds;
    payOut(player, venue, held, isOver);
    if (!isOver) data.SetTourInfo(place, JSON.stringify(held));
    else {
      leave(player, place);
      newsOf(player).lines.push(`${nameOf(venue)}的演出圆满结束，明星们都回家了。`);
      isHome = true;
    }
  }
  if (isHome && session) tellNews(player);
}

// ---- Who stands at a venue --------------------------------------------------------------------------------------------------

interface Holder {
  person: Person;
  line: BattleStarInfo[];
  /** The player who holds it, and what is kept of it. */
  player?: Player;
  held?: TourInfo;
}

/** Who stands at a venue now. Those of the town change every day. */
function holderOf(world: World, venue: Venue): Holder {
  const player = world.find(holders(world)[venue.id] ?? '');
  if (player) {
    settleTour(player);
    const held = PLACES.flatMap((place) => heldAt(player, place) ?? []).find(({ id }) => id === venue.id);
    if (held)
      return {
        person: personFrom(player),
        line: ownLine(
          player,
          held.star_info.map(({ id }) => id),
        ),
        player,
        held,
      };
  }
  const { level_type: level, gym_type: kind } = venue;
  const kinds = Math.max(...venuesOf(level).map(({ gym_type }) => gym_type));
  const block = tourLevels()[level - 1].block + (2 * (kind - 1)) / kinds;
  const total = ((2 * teamScore(block) * venue.star_limit) / 5) * (0.5 + 0.1 * venuesOf(level, kind).indexOf(venue));
  const person = near(world, block, TROUPE)[(venue.id + gameDay(world)) % TROUPE];
  return { person, line: madeLine(world, person, total, venue.star_limit) };
}

const scoreOf = (line: readonly BattleStarInfo[]): number => line.reduce((sum, { score }) => sum + score, 0);

/** A holder as clients see them. */
function shown(venue: Venue, { person: { guid, name, head, sex, level, vip }, line, held }: Holder): TourGymInfo {
  const [time, end_tm, protect_time] = held ? [held.award_tm, held.end_tm, held.protect_time] : [0, 0, 0];
  return { id: venue.id, guid, name, head, sex, lv: level, vip, score: scoreOf(line), star_info: line.map(({ id }) => ({ id })), time, end_tm, protect_time };
}

// ---- Contests ---------------------------------------------------------------------------------------------------------------

/** Stars whom a player sends: own ones, none twice, and none who is on tour already. */
function sentBy(player: Player, text: string, most: number): number[] {
  const stars = listOf(text).map((entry) => (entry as Partial<LineUpEntry> | null)?.id ?? 0);
  const free = signedStars(player, true).filter((id) => !player.star.IsStarTour(id - 1));
  if (!stars.length || stars.length > most || new Set(stars).size < stars.length || !stars.every((id) => free.includes(id))) throw new Refusal();
  return stars;
}

/** The same for a battle. The page adds up what it does not round: the sum must not be less here. */
function attackers(player: Player, stars: readonly number[]): BattleStarInfo[] {
  const line = ownLine(player, stars);
  const exact = stars.reduce((sum, id) => sum + starAbility(player, id) + directorBonus(player), 0);
  line[0].score += Math.ceil(exact - 1e-6) - scoreOf(line);
  return line;
}

/** The winner's stars move in. */
function take(player: Player, venue: Venue, place: number, stars: readonly number[], lead: number): void {
  const now = player.world.seconds;
  const held: TourInfo = {
    id: venue.id,
    star_info: stars.map((id) => ({ id })),
    award_tm: now,
    end_tm: now + Math.floor(Math.min(MOST_HOLD, HOLD * lead)),
    protect_time: now + PEACE,
  };
  for (const id of stars) player.star.SetStarBit(id - 1, ON_TOUR, true);
  player.data.SetTourInfo(place, JSON.stringify(held));
  holders(player.world)[venue.id] = player.id;
}

/** Somebody has lost a venue to another player: they hear it now, or when they come back. */
function lose(player: Player, venue: Venue, held: TourInfo, winner: Player): void {
  payOut(player, venue, held, true);
  leave(
    player,
    PLACES.find((place) => heldAt(player, place)?.id === venue.id)!,
  );
  newsOf(player).lines.push(`${EnumToString.richName(winner.data.GetName())}夺走了${nameOf(venue)}，明星们已经回家休息。养精蓄锐，再把它赢回来！`);
  if (player.session) tellNews(player);
}

/** Venues that pay for the stars who perform there, until somebody stronger comes. */
export const tour: Rules = {
  tour_query_gym(player, { area, gym, is_my }) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_XHYC');
    settleTour(player);
    if (is_my) return;
    const info = venuesOf(area, gym).map((venue) => shown(venue, holderOf(player.world, venue)));
    player.tell(VENUES_SEEN, { info }, { area, gym, is_my });
  },

  tour_attack(player, { id, target_guid, data: sent }) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_XHYC');
    settleTour(player);
    const { data, world } = player;
    const venue = Template.getXhycTempById(id);
    if (!venue) throw new Refusal();
    const tell = (result: TourAttackResult): void => player.tell(VENUE_CONTESTED, result, { id, target_guid });
    const block = data.GetCurJieQu();
    const place = tourSlots(block, data.GetVip()).find(({ index }) => index !== undefined && !data.GetTourInfo(index))?.index;
    const holder = holderOf(world, venue);
    const { person, line, held } = holder;
    if (venue.level_type > tourLevel(block) || isTourLeft(venue.level_type, block) || person.guid === player.id || place === undefined)
      return tell({ opt_type: 2 });
    if (person.guid !== target_guid) return tell({ opt_type: 3, t_info: shown(venue, holder) });
    if (held && held.protect_time > world.seconds) return tell({ opt_type: 4, t_info: shown(venue, holder) });

    const used = data.GetTourCount();
    if (contestsLeft(data) <= 0) throw new Refusal();
    const stars = sentBy(player, sent, venue.star_limit);
    pay(player, [item.marketTicket, contestCost(used)]);
    data.SetTourCount(used + 1);
    count(player, 'contests');
    const { mine, theirs, won } = battle(attackers(player, stars), line, { defends: false });
    if (won) {
      if (holder.player && held) lose(holder.player, venue, held, player);
      take(player, venue, place, stars, mine.score / theirs.score);
    }
    tell({ opt_type: 0, my_info: sideOf(personFrom(player), mine), t_info: sideOf(person, theirs), result: won ? 1 : 0 });
  },

  tour_withdraw(player, { index: position }) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_XHYC');
    settleTour(player);
    const { data } = player;
    const place = tourSlots(data.GetCurJieQu(), data.GetVip()).find(({ idx }) => idx === position)?.index;
    if (place === undefined || !data.GetTourInfo(place)) player.tell(VENUE_KEPT, { opt_type: 3 });
    else leave(player, place);
  },

  tour_buy_count(player) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_XHYC');
    const { data } = player;
    const bought = data.GetTourBuyCount();
    if (bought >= mostAttempts(data.GetVip())) throw new Refusal();
    pay(player, [item.diamonds, attemptPrice(bought)]);
    data.SetTourBuyCount(bought + 1);
  },
};

export const tourHooks: Hooks = {
  enter(player) {
    settleTour(player);
    tellNews(player);
  },
  rounds: [{ every: BEAT, visit: settleTour }],
  turns: [{ hour: 21, clears: { name: 'tours', numbers: ['TourCount', 'TourBuyCount'] } }],
};
