import type { PrizeNominee } from '../../../src/game/data/career/careerRecords';
import { EXTRA } from '../../../src/game/data/film/filmCast';
import type { ScriptFilmInfo } from '../../../src/game/data/film/filmRecords';
import { EnumToString } from '../../../src/game/data/EnumToString';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template, type Row } from '../../../src/game/data/Template';
import { AWARD_APPLAUDED, AWARD_OVER, AWARD_TAKEN, CUP_APPLAUDED, CUP_TAKEN, NOMINEES, type Told } from '../../../src/hanlder/results';
import { L } from '../../../src/utils/L';
import { lot } from '../../../src/utils/lot';
import { Sync } from '../../../src/utils/Sync';
import { beginOfDay, DAY, gameDay } from '../../calendar';
import { post } from '../people/letters';
import { announce } from '../../notices';
import type { Ranked } from '../../Order';
import { starsOf, type Person, type TownFilm } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { stir } from '../company/prices';
import type { World } from '../../World';
import type { Hooks } from '../hooks';
import { give } from '../items';
import { payDay, wasPaidOn } from '../periods';
import { directorOf, directorRanking, filmRanking, rivalGroup, type Showing } from '../career/rivals';

/* Awards of the day and cups of the night. Who wins follows from the films that a group has shown until then. */

type Award = Row<'tb_prize'>;

/** Kind of award of the night's cups. */
const NIGHT = 2;
const FIRST_CUP = 6;
export const LAST_CUP = 10;
/** How many are named for an award of the day, and for a cup. */
const NAMED = 5;
const NAMED_FOR_CUP = 4;
/** Stars with so many marks are known; the others may be discovered. */
const KNOWN = 5;
/** The attribute that the script of a film needs for an award of the day. */
const ATTRIBUTES: { readonly [award: number]: number | undefined } = { 1: 1, 2: 4, 3: 0, 4: 2, 5: 3 };
/** Text: somebody has won a cup. The town hears it, and the company is worth more. */
const CUP_WON = 385;
const PRAISE = 3;
const PRAISED = 7;
/** Days for which it is known who has won: on the evening after the next one the cups of a night are sent. */
const KEPT = 2;
/** The clock of a game is up to a second behind: only so much later a new round begins. */
const LATE = 3;

/** The awards of a day, in the order in which they are presented. */
const dailyAwards = (): Award[] => Template.data.tb_prize.filter(({ type }) => type !== NIGHT);

// ---- Who wins ---------------------------------------------------------------------------------------------------------------

const leadOf = ({ cast }: TownFilm): number => cast[0] ?? EXTRA;
const isKnown = (film: TownFilm): boolean => Template.getStarTempById(leadOf(film))!.stars >= KNOWN;

/** The cup for the best director. */
const DIRECTOR = 8;
/** The cup for the film that people like best; all others go by what a film took. */
const LIKED = 9;

/** What a film needs for an award. */
function isFor(award: number, film: TownFilm): boolean {
  const attribute = ATTRIBUTES[award];
  if (attribute !== undefined) return !!Template.getJubenTempById(film.id)?.extra_star.includes(attribute);
  return award === FIRST_CUP ? isKnown(film) : award === FIRST_CUP + 1 ? !isKnown(film) : true;
}

/** What an award is given for, the best first. */
function candidatesFor(world: World, group: number, day: number, award: number): Iterable<Ranked<Showing>> {
  const films = (award === DIRECTOR ? directorRanking : filmRanking)(world, group, day);
  return award === LIKED ? [...films].sort((one, other) => other.thing.film.score - one.thing.film.score) : films;
}

/** A made-up director drives one of the cars in the town's garage. */
const carOf = ({ guid }: Person): number => Template.data.tb_skin[Math.floor(lot('car', guid) * Template.data.tb_skin.length)].id;

function nomineeOf(world: World, { thing, value: ticket }: Ranked<Showing>): PrizeNominee {
  const { film } = thing;
  const person = directorOf(world, thing);
  const { guid, name, head, level: lv, vip, made } = person;
  const lead = leadOf(film);
  const star = made ? undefined : world.player(guid).star;
  const known = starsOf(world, person).find(({ starId }) => starId === lead);
  return {
    guid,
    name,
    head,
    lv,
    vip,
    ticket,
    juben_id: film.id,
    juben_name: film.name,
    star_id: lead,
    star_name: star?.GetStarName(lead - 1) || Template.getStarTempById(lead)!.name,
    star_lv: known?.starLv ?? star?.GetStarLv(lead - 1) ?? 1,
    mount_use_skin: star ? star.GetStarUseMountSkin(lead - 1) : carOf(person),
  };
}

/** The best of a group until a moment; each of them once. */
function nominees(world: World, group: number, day: number, award: number, until = Infinity): PrizeNominee[] {
  const count = award >= FIRST_CUP && award <= LAST_CUP ? NAMED_FOR_CUP : NAMED;
  const best = new Map<string, Ranked<Showing>>();
  for (const candidate of candidatesFor(world, group, day, award)) {
    const { guid, film } = candidate.thing;
    if (film.at <= until && isFor(award, film) && !best.has(guid)) best.set(guid, candidate);
    if (best.size === count) break;
  }
  return [...best.values()].map((candidate) => nomineeOf(world, candidate));
}

/** Whom awards were given to, by day and award. */
interface Decisions {
  [award: string]: PrizeNominee[];
}

const decisionsOf = (group: number): string => `awards ${group}`;

/** Saved games had those of all groups in one note. */
function takeApart(world: World): void {
  if (!Object.keys(world.peek('awards') ?? {}).length) return;
  const together = world.note<Decisions>('awards', {});
  for (const [key, nominees] of Object.entries(together)) {
    const [day, group, award] = key.split(' ');
    world.note<Decisions>(decisionsOf(Number(group)), {})[`${day} ${award}`] = nominees;
    delete together[key];
  }
}

/** Whom an award was given to, and who was named with them. Once decided it stays, whatever becomes of them. */
function decided(player: Player, day: number, award: number, at?: number): PrizeNominee[] {
  const { world } = player;
  const group = rivalGroup(player, day);
  takeApart(world);
  const key = `${day} ${award}`;
  const given = world.peek<Decisions>(decisionsOf(group))?.[key];
  if (given) return given;
  const today = gameDay(world);
  const isOld = (other: number): boolean => Math.abs(other - today) > KEPT;
  const decide = (): PrizeNominee[] => nominees(world, group, day, award, at).map((nominee, place) => (place ? nominee : { ...nominee, win: 1 }));
  // Only who was away for long asks for it.
  if (isOld(day)) return remembered(world, `${group} ${key}`, decide);
  const known = world.note<Decisions>(decisionsOf(group), {});
  for (const other of Object.keys(known)) if (isOld(parseInt(other))) delete known[other];
  return (known[key] = decide());
}

/** When an award of a day of the game is given; a cup in the evening with which it ends. */
const givenAt = (world: World, day: number, award: number): number => {
  const end = beginOfDay(world, day + 1);
  const { prize_time, type } = Template.getPrizeTempById(award)!;
  return type === NIGHT ? end : Sync.getDaySomeTimeString(prize_time, end);
};

/** What was decided while the clock was ahead is still open: there are films to come. */
function openAgain(player: Player): void {
  const { world } = player;
  const today = gameDay(world);
  for (const group of new Set([rivalGroup(player, today), player.data.GetPzGroup()])) {
    const early = Object.keys(world.peek<Decisions>(decisionsOf(group)) ?? {}).filter((key) => {
      const [day, award] = key.split(' ').map(Number);
      return givenAt(world, day, award) > world.seconds + LATE;
    });
    for (const key of early) delete world.note<Decisions>(decisionsOf(group), {})[key];
  }
}

/** Who has won on days of which nothing is kept any more, so that it isn't worked out anew for each who comes back. */
const older = new WeakMap<World, Map<string, PrizeNominee[]>>();
const MOST_OLDER = 10_000;

function remembered(world: World, key: string, decide: () => PrizeNominee[]): PrizeNominee[] {
  const known = older.get(world) ?? new Map<string, PrizeNominee[]>();
  older.set(world, known);
  const given = known.get(key) ?? decide().slice(0, 1);
  if (known.size === MOST_OLDER) known.clear();
  known.set(key, given);
  return given;
}

/** Awards that a film has won today in a player's group: by number less 1, each once. */
export function awardsOf(player: Player, { guid, film: { id, ticket } }: Showing): { id: number; rate: number }[] {
  const { world } = player;
  const today = gameDay(world);
  takeApart(world);
  return Object.entries(world.peek<Decisions>(decisionsOf(rivalGroup(player))) ?? {})
    .map(([key, [winner]]) => ({ key: key.split(' ').map(Number), winner }))
    .filter(({ key, winner }) => key[0] === today && winner?.guid === guid && winner.juben_id === id && winner.ticket === ticket)
    .map(({ key }) => ({ id: key[1] - 1, rate: 1 }));
}

const hasWon = (player: Player, [winner]: readonly PrizeNominee[]): boolean => winner?.guid === player.id;

// ---- Awards of the day ------------------------------------------------------------------------------------------------------

/** When an award was last presented. */
function presentedAt({ prize_time }: Award, now: number): number {
  const today = Sync.getDaySomeTimeString(prize_time, now);
  return today <= now ? today : Sync.getDaySomeTimeString(prize_time, today - DAY);
}

/** The awards as they were presented until a moment, the latest first. */
const presented = (now: number): { award: Award; at: number }[] =>
  dailyAwards()
    .map((award) => ({ award, at: presentedAt(award, now) }))
    .sort((one, other) => other.at - one.at);

const decidedAt = (player: Player, { id }: Award, at: number): PrizeNominee[] => decided(player, gameDay(player.world, at), id, at);

/** What is noted of a player's awards. */
interface Look {
  /** Until when they were looked after. */
  until: number;
  /** The last cups that they have seen in the nights: none comes twice because the clock was ahead. */
  nights?: [day: number, cup: number][];
}
const lookOf = ({ world, id }: Player): Look => world.note<Look>(`awarded ${id}`, { until: 0 });

/** So many nights are remembered. */
const MEMORY = 12;

const paidAs = ({ id }: Award): string => `award ${id}`;

/** Notes that an award was seen that was presented then. Says whether it is the first time. */
function seeAward(player: Player, award: Award, at: number): boolean {
  player.data.SetSeeWinAwardInfo(award.id);
  return payDay(player, paidAs(award), gameDay(player.world, at));
}

/** After a wrong clock, or in another time zone, awards of the day come again that a player has seen. */
function skipSeen(player: Player): void {
  const { data, world } = player;
  const begin = presentedAt(dailyAwards()[0], world.seconds);
  const seen = presented(world.seconds).find(({ award, at }) => at >= begin && wasPaidOn(player, paidAs(award), gameDay(world, at)));
  if (seen) data.SetSeeWinAwardInfo(Math.max(data.GetSeeWinAwardInfo(), seen.award.id));
}

/** What the winner of an award gets, who takes it with this. */
function takeAward({ data }: Player, id: number): readonly number[] {
  data.SetWinAwardCount(id - 1, data.GetWinAwardCount(id - 1) + 1);
  return Template.getJiequTempById(data.GetCurJieQu())![`prize_reward${id}` as 'prize_reward1'];
}

/** Sends the awards that a player has won and not fetched before the next one. Every morning it begins anew. */
function bringAwards(player: Player, until: number): void {
  const { data } = player;
  const look = lookOf(player);
  const from = Math.min(look.until, until);
  look.until = until;
  // Who was away for longer had no films that could win.
  const end = Math.min(until, from + 2 * DAY);
  const moments = [...presented(end), ...presented(end - DAY)].filter(({ at }) => at > from).reverse();
  for (const { award, at } of moments) {
    const [before] = presented(at - 1);
    const { id, name, describe } = before.award;
    if (id > data.GetSeeWinAwardInfo() && hasWon(player, decidedAt(player, before.award, before.at)) && seeAward(player, before.award, before.at))
      post(player, { title: `${name}送到`, text: `恭喜你获得${describe}！你没空来领奖，奖杯和奖金都给你送来啦。`, goods: takeAward(player, id) });
    if (award === dailyAwards()[0]) data.SetSeeWinAwardInfo(0);
  }
  skipSeen(player);
}

// ---- Cups of the night ------------------------------------------------------------------------------------------------------

/** The last cup that a player has seen. */
const seenCup = ({ data }: Player): number => data.GetSeeAoSiKaAwardInfo() || FIRST_CUP - 1;

/** Notes it, for the night after a day. */
function seeCup(player: Player, day: number, id: number): void {
  const look = lookOf(player);
  player.data.SetSeeAoSiKaAwardInfo(id);
  look.nights = [...(look.nights ?? []).filter(([night]) => night !== day), [day, id] as [number, number]].slice(-MEMORY);
}

const seenOn = (player: Player, day: number): number => lookOf(player).nights?.find(([night]) => night === day)?.[1] ?? 0;

/** The night after a day begins for a player, with the cups that they haven't seen. */
export function openNight(player: Player, day: number): void {
  const seen = seenOn(player, day);
  player.data.SetSeeAoSiKaAwardInfo(seen < FIRST_CUP ? 0 : seen);
}

/** The night that ended a day of the game. */
const cupsOf = (player: Player, day: number): PrizeNominee[][] =>
  Array.from({ length: LAST_CUP - FIRST_CUP + 1 }, (_, cup) => decided(player, day, FIRST_CUP + cup));

/** What a cup brings; film, star and company are proud of it. */
function takeCup(player: Player, id: number, { juben_id, star_id = EXTRA }: PrizeNominee): readonly number[] {
  const { data, scenario, star, world } = player;
  data.SetWinAwardCount(id - 1, data.GetWinAwardCount(id - 1) + 1);
  const film = readRecord<ScriptFilmInfo>(scenario.GetScenarioInfo(juben_id - 1));
  if (film) {
    film.prize = Array.from({ length: Math.max(film.prize.length, id) }, (_, place) => film.prize[place] ?? 0);
    film.prize[id - 1] = 1;
    scenario.SetScenarioInfo(juben_id - 1, JSON.stringify(film));
  }
  if (id < FIRST_CUP + 2 && star_id !== EXTRA) star.SetStarPrizeCount(star_id - 1, star.GetStarPrizeCount(star_id - 1) + 1);
  stir(world, player.id, PRAISE, PRAISED);
  announce(world, L.GetLang(CUP_WON, '{0}', Template.getPrizeTempById(id)!.describe), EnumToString.getAllName(data.GetName()));
  return Template.getJiequTempById(data.GetCurJieQu())![`aosika_reward_${id - FIRST_CUP + 1}` as 'aosika_reward_1'];
}

/** What a player has won on the night after a day, and not fetched. Of the other cups nothing is noted: if the clock was ahead, that night is still to come. */
export function cupsLeft(player: Player, day: number): number[] {
  let last = seenCup(player);
  const left = cupsOf(player, day).flatMap((cup, place) => {
    const id = FIRST_CUP + place;
    if (id <= last || !hasWon(player, cup)) return [];
    last = id;
    return takeCup(player, id, cup[0]);
  });
  seeCup(player, day, last);
  return left;
}

// ---- Rules ------------------------------------------------------------------------------------------------------------------

/** Gives the winner their reward, and everybody else something for their applause. */
function honour(player: Player, won: boolean, reward: () => readonly number[], taken: Told<void>, applauded: Told<void>): void {
  give(player, won ? reward() : Template.getConfigTempById(1).prize_reward);
  player.tell(won ? taken : applauded);
}

export const awards: Rules = {
  /** Who may win an award, or has; 6 asks for the whole last night, as texts. */
  query_prize(player, { id, jiequ, group }) {
    const { world } = player;
    const asked = { id, jiequ, group };
    if (id === FIRST_CUP)
      return player.tell(
        NOMINEES,
        cupsOf(player, gameDay(world) - 1).map((cup) => JSON.stringify(cup)),
        asked,
      );
    const [last] = presented(world.seconds);
    if (!dailyAwards().some((award) => award.id === id)) throw new Refusal();
    const list = last.award.id === id ? decidedAt(player, last.award, last.at) : nominees(world, rivalGroup(player), gameDay(world), id);
    // Without a film nobody leads yet.
    player.tell(NOMINEES, list.length ? list : undefined, asked);
  },

  /** An award of the day was seen. Who comes too late, or once more, is done with it as well: its page must not wait for ever. */
  'prize_award 0'(player, { id }) {
    const { data, world } = player;
    const moment = presented(world.seconds).find(({ award }) => award.id === id);
    if (!moment) throw new Refusal();
    const isOver = moment.at < presentedAt(dailyAwards()[0], world.seconds) || id <= data.GetSeeWinAwardInfo();
    if (isOver || !seeAward(player, moment.award, moment.at)) return player.tell(AWARD_OVER);
    honour(player, hasWon(player, decidedAt(player, moment.award, moment.at)), () => takeAward(player, id), AWARD_TAKEN, AWARD_APPLAUDED);
  },

  /** A cup of the night was seen; they come one after the other. */
  'prize_award 1'(player, { id }) {
    const { world } = player;
    if (id !== seenCup(player) + 1 || id > LAST_CUP) throw new Refusal();
    const cup = decided(player, gameDay(world) - 1, id);
    seeCup(player, gameDay(world) - 1, id);
    honour(player, hasWon(player, cup), () => takeCup(player, id, cup[0]), CUP_TAKEN, CUP_APPLAUDED);
  },
};

export const awardHooks: Hooks = {
  enter(player) {
    const { data, world } = player;
    const look = lookOf(player);
    look.until ||= world.seconds;
    // The clock was ahead, and it is a day again that had ended.
    const today = gameDay(world);
    if (seenOn(player, today - 1)) openNight(player, today - 1);
    if (look.until > world.seconds) {
      look.until = world.seconds;
      data.SetSeeWinAwardInfo(0);
      openAgain(player);
    }
    skipSeen(player);
  },
  turns: [10, 12, 14, 16, 18, 20].map((hour) => ({ hour, late: LATE, settle: bringAwards })),
};
