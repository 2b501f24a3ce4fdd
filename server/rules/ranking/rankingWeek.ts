import { BLOCKS, usualAbility } from '../../../content/tables/curves';
import { readRecord } from '../../../src/game/data/readRecord';
import {
  CATEGORIES,
  DIFF_TYPE_NUM_SEVER,
  TYPE_FILM,
  orderOf,
  valuesOf,
  type SeasonFilm,
  type SeasonPlaces,
  type SeasonRanking,
  type SeasonRankRow,
} from '../../../src/game/data/ranking/seasonRanking';
import { Template, type Row } from '../../../src/game/data/Template';
import { GlobalDef } from '../../../src/game/object/GlobalDef';
import { BIT_CHANGE_SERVER_NAME } from '../../../src/game/object/slots/playerdata';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { SEASON_RANKED, SERVER_NAMED, SERVER_RANK_PAID } from '../../../src/hanlder/results';
import { lot } from '../../../src/utils/lot';
import { DAY, gameDay, turnOf } from '../../calendar';
import { EACH_BLOCK, filmsOf, near, personFrom, starsOf, town, type Person } from '../../people';
import { FIRST, LAST, Order, part, together, type Ranked } from '../../Order';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { standing } from '../../Standing';
import { isDecent } from '../../words';
import type { World } from '../../World';
import { claim } from '../claims';
import { isGold } from '../film/filmScripts';
import type { Hooks } from '../hooks';
import { closeAwards, openAwards, weekAward } from './weekAwards';

const { CHONGBANG_TYPE_CB: RUSH, CHONGBANG_TYPE_GS: SHOWN } = GlobalDef;
const { OPRATE_CHONGBANG, OPRATE_CHONGBANG_FAILURE, OPRATE_DIRECTOR, OPRATE_DIRECTOR_NAME_FUCK_PINGBI } = Operation_Fields;

/** Five days of a week everybody rises; on the two others the lists are on show. */
const RISING = { every: 7, from: 0, days: 5 };
const WEEK = { every: 7, from: 0, days: 7 };
const NEIGHBOURS = 25;
/** Players meet others up to so many blocks away. */
const REACH = 2;
/** Blocks that everybody who is made up climbs in a rush, divided by 5 more than their own block. */
const EASY = 10;
/** What the keenest climb besides, divided by the same. */
const KEEN = 60;
/** Days at the last block until somebody has learned and collected almost everything. */
const LEARNING = 200;
/** Takings are so many times as large in the next block. */
const STEEPER = 1.38;
/** From this block on they also grow with what a player has learned. */
const CRAFT = 6.3;
const categories = Array.from({ length: CATEGORIES }, (_, category) => category);
const NAME = /^[a-zA-Z0-9\u4e00-\u9fa5]{1,8}$/;

// ---- The week ---------------------------------------------------------------------------------------------------------------

const boardOf = (world: World) => world.object('globalobject', 'global');
const seasonOf = (world: World): number => turnOf(world, RISING).round + 1;
const isRush = (world: World): boolean => turnOf(world, RISING).runs;

/** The days of a week on which everybody rises, as far as they have passed. */
interface Rush {
  season: number;
  begin: number;
  end: number;
  /** The part that is over. */
  part: number;
}

function rushOf(world: World, season = seasonOf(world)): Rush {
  // Some hours later, since clocks change twice a year.
  const { begin, end } = turnOf(world, RISING, turnOf(world, RISING).begin + DAY * (RISING.every * (season - seasonOf(world)) + 0.5));
  return { season, begin, end, part: Math.min(1, (world.seconds - begin) / (end - begin)) };
}

/** What is kept of a player's week: with whom they are compared, and what they had when it ended. */
interface Week {
  season: number;
  /** Their block then. Saved games know it by this name. */
  tier: number;
  values?: (Values | null)[];
  /** The lists as they stood then, in saves of earlier versions. */
  lists?: SeasonRanking[];
}
const noteOf = (id: string): string => `ranking ${id}`;
const weekOf = ({ id, world }: Player): Week => world.note<Week>(noteOf(id), { season: 0, tier: 0 });

/** The best film of the season so far, over all who were compared. */
interface Champion {
  season: number;
  name: string;
  head?: string;
  ticket: number;
}
const championOf = (world: World): Champion => world.note<Champion>('ranking champion', { season: 0, name: '', ticket: 0 });

/** Tells everybody which part of the week it is. */
function turnBoard(world: World): void {
  const board = boardOf(world);
  const { round, end, runs } = turnOf(world, RISING);
  const state = runs ? RUSH : SHOWN;
  board.SetChongBangRankTime(runs ? end : turnOf(world, WEEK).end);
  if (board.GetChongBangSeason() === round + 1 && board.GetChongBangRankState() === state) return;
  if (board.GetChongBangSeason() !== round + 1) {
    const { season, name, head } = championOf(world);
    board.SetChongBangOldInfo(name && season === round ? JSON.stringify({ name, head }) : '');
  }
  board.SetChongBangSeason(round + 1);
  board.SetChongBangRankState(state);
}

/** The lists of a week stand: the player sees their places, and can be paid for them. */
function showPlaces(player: Player, season: number, rank: number[]): void {
  player.data.SetCbRankInfo(JSON.stringify({ season, rank } satisfies SeasonPlaces));
  openAwards(player, season);
}

/** Begins a player's week, and closes their lists when the rush is over. */
function keepWeek(player: Player): void {
  const { data, world } = player;
  const week = weekOf(player);
  const season = seasonOf(world);
  if (week.season !== season) {
    if (week.season && week.season < season && !week.values && !week.lists) showPlaces(player, week.season, missedPlaces(player));
    closeAwards(player, week.season, season);
    Object.assign(week, { season, tier: data.GetCurJieQu() });
    delete week.values;
    delete week.lists;
  }
  if (isRush(world) || week.values || week.lists) return;
  showPlaces(
    player,
    season,
    categories.map((category) => listOf(player, category, 0, 0).my_rank),
  );
  const [best] = listOf(player, TYPE_FILM, 0, 1).rank;
  const own = rising(world);
  week.values = categories.map((category) => own.of(player.id, listName(week, category))?.thing.values ?? null);
  const champion = championOf(world);
  if (best && (champion.season !== season || (best.ticket ?? 0) > champion.ticket))
    Object.assign(champion, { season, name: best.name, head: best.head, ticket: best.ticket });
}

// ---- The lists --------------------------------------------------------------------------------------------------------------

type Values = Omit<SeasonRankRow, 'guid' | 'head' | 'name'>;

/** How high somebody made up stands, in blocks and parts of them, when such a part of the rush is over: like players they rise, beginners and keen ones most. */
const heightAt = ({ made, block }: Person, part: number): number => block + (part * (EASY + KEEN * lot('keen', made) ** 2)) / (5 + block);

/** In which form somebody made up is this week, from 0 to 1. Who is far ahead of their neighbours is so for a week, not for months. */
const formOf = ({ season }: Rush, { made }: Person, of: string): number => lot(of, made, season);

/**
 * At the last block people go on learning and collecting, as players do. How far somebody made up has come with that when a rush begins, from 0
 * for whoever has just arrived to 1.
 */
const masteryOf = ({ since }: Person, { begin }: Rush): number => {
  const days = (begin - since) / DAY - EACH_BLOCK * (BLOCKS - 1);
  return Math.max(0, Math.min(1, days / LEARNING)) ** 2;
};

/** What somebody made up has in each list by now, or at the end of a rush: about what players have who stand as high. */
const madeValues: ((world: World, person: Person, rush: Rush) => Values | undefined)[] = [
  (world, person, { begin, end }) => {
    const first = gameDay(world, begin);
    const days = gameDay(world, Math.min(world.seconds, end)) - first + 1;
    const films = Array.from({ length: days }, (_, day) => filmsOf(world, person, first + day))
      .flat()
      .filter(({ at }) => at >= begin && at < end);
    const takings = films.map(({ at, ticket }) => {
      const height = heightAt(person, (at - begin) / (end - begin));
      return Math.floor(ticket * STEEPER ** (height - person.block) * Math.max(1, height / CRAFT));
    });
    const ticket = Math.max(...takings);
    const best = films[takings.indexOf(ticket)];
    return best && { juben_id: best.id, juben_name: best.name, ticket };
  },
  (_world, person, rush) => {
    const usual = 67 * heightAt(person, rush.part) ** 1.65 * (1 + 0.2 * masteryOf(person, rush));
    return { attr: Math.round(usual * (0.15 + 0.9 * formOf(rush, person, 'director') ** 3)) };
  },
  (world, person, rush) => {
    const stars = starsOf(world, person);
    const star = stars[rush.season % stars.length];
    return (
      star && {
        star_name: Template.getStarTempById(star.starId)!.name,
        attr: Math.round(usualAbility(heightAt(person, rush.part)) * (1 + 0.6 * masteryOf(person, rush)) * (0.85 + 1.2 * formOf(rush, person, 'star') ** 4)),
      }
    );
  },
  (_world, person, rush) => {
    const height = heightAt(person, rush.part);
    const juben = Math.ceil(Template.data.tb_juben.length * (1 - Math.exp(-height / (3 + 11 * lot('scripts', person.made)))));
    const other = 1 - Math.min(1, height / BLOCKS) ** 2 * (0.1 + 0.6 * lot('gold', person.made));
    return { juben, gold: Math.floor(juben * (1 - other * (1 - 0.8 * masteryOf(person, rush)))) };
  },
  (_world, person, rush) => {
    const usual = 60 * (1 - Math.exp(-heightAt(person, rush.part) / 12)) + 3 * masteryOf(person, rush);
    return { num: Math.round(usual * (0.55 + 0.65 * formOf(rush, person, 'stars') ** 4)) };
  },
];

/** The same of a player. */
function playerValues(player: Player, category: number, season = seasonOf(player.world)): Values | undefined {
  const values = valuesOf(category, season, player);
  return values?.juben_id ? { ...values, jinben: isGold(player, values.juben_id) } : values;
}

/** Something that somebody has, and who they are if they are made up. */
interface Holding {
  id: string;
  values: Values;
  made?: Person;
}

const listName = ({ season, tier }: Pick<Week, 'season' | 'tier'>, category: number): string => `${season} ${tier} ${category}`;

/** Players in the lists of the week, by the block in which they began it. Who came when it was over has missed it. */
const rising = standing<Holding>((player) => {
  const { world, id, data } = player;
  const week = world.peek<Week>(noteOf(id));
  if (week?.season !== seasonOf(world) || data.GetRegTime() >= turnOf(world, RISING).end) return [];
  return categories.flatMap((category) => {
    const values = week.values ? week.values[category] : playerValues(player, category);
    return values ? { list: listName(week, category), value: orderOf(values), thing: { id, values } } : [];
  });
});

/** Made-up people near a block. At the last one there are more and more: some who came early are among them, and some who came late. */
function peopleNear(world: World, block: number, day: number): Person[] {
  const people = near(world, block, town(world, day).length, { day });
  const there = block === BLOCKS ? people.filter((person) => person.block === block).length : 0;
  const step = Math.max(1, there / NEIGHBOURS);
  return Array.from({ length: Math.min(NEIGHBOURS, people.length) }, (_, place) => people[Math.floor(place * step)]);
}

/** Those who are made up, near the block in which somebody began the week. */
function neighboursOf(world: World, { tier }: Week, category: number, rush: Rush): Order<Holding> {
  const people = peopleNear(world, tier, Math.max(0, gameDay(world, rush.begin)));
  return new Order(
    people.flatMap((made, turn) => {
      const values = madeValues[category](world, made, rush);
      return values ? { value: orderOf(values), age: LAST, turn, thing: { id: made.guid, values, made } } : [];
    }),
  );
}

/** Where somebody stood when a week ended to which they don't come back. The other players have gone on since, so these don't count. */
function missedPlaces(player: Player): number[] {
  const { world, data } = player;
  const week = weekOf(player);
  const rush = rushOf(world, week.season);
  return categories.map((category) => {
    const values = data.GetRegTime() < rush.end ? playerValues(player, category, week.season) : undefined;
    return values ? 1 + neighboursOf(world, week, category, rush).ahead({ value: orderOf(values), age: FIRST, turn: 0, thing: undefined }) : 0;
  });
}

/** A part of a list: players who began the week nearby, and neighbours who are made up. Whoever looks stands before their equals. */
function listOf(player: Player, category: number, from: number, to: number): SeasonRanking {
  const { id, world } = player;
  const week = weekOf(player);
  const blocks = Array.from({ length: 2 * REACH + 1 }, (_, place) => week.tier - REACH + place);
  const present = rising(world);
  const others = [...blocks.map((tier) => present.list(listName({ ...week, tier }, category))), neighboursOf(world, week, category, rushOf(world))];
  const held = present.of(id, listName(week, category));
  const own = held && { ...held, age: FIRST };
  const rank = part(inOrder(id, own, others), from, to).map(({ id, values, made }) => {
    const { guid, head, name } = made ?? personFrom(world.player(id));
    return { guid, head, name, ...values };
  });
  return { rank, my_rank: own ? 1 + others.reduce((sum, list) => sum + list.ahead(own), 0) : 0 };
}

function* inOrder(id: string, own: Ranked<Holding> | undefined, others: readonly Order<Holding>[]): Iterable<Holding> {
  for (const one of together([own ? [own] : [], ...others])) if (one.thing.id !== id || one === own) yield one.thing;
}

function showList(player: Player, typ: number, first: number, last: number): void {
  keepWeek(player);
  const category = typ - DIFF_TYPE_NUM_SEVER;
  const from = Math.max(0, first - 1);
  const closed = weekOf(player).lists?.[category];
  player.tell(SEASON_RANKED, closed ? { ...closed, rank: closed.rank.slice(from, last) } : listOf(player, category, from, last), { typ });
}

// ---- Rules ------------------------------------------------------------------------------------------------------------------

const placeIn = ({ data, world }: Player, category: number): number => {
  const places = readRecord<SeasonPlaces>(data.GetCbRankInfo());
  return !isRush(world) && Number(places?.season) === seasonOf(world) ? (places?.rank?.[category] ?? 0) : 0;
};

export const rankingWeek: Rules = {
  ...Object.fromEntries(
    categories.map((category) => [
      `get_rank_info ${category + DIFF_TYPE_NUM_SEVER}`,
      (player: Player, { typ, start_idx, end_idx }: { typ: number; start_idx: number; end_idx: number }) => showList(player, typ, start_idx, end_idx),
    ]),
  ),

  chongbang_reward: claim<{ id: number }, Row<'tb_billboard_award'>>({
    row: ({ id }) => Template.getBillboard_awardTempById(id),
    ready(player, { gear, interval: [first, last] }) {
      const place = placeIn(player, gear - 1);
      return place >= first && place <= last;
    },
    mark: {
      has: ({ data }, { gear }) => data.GetCbRankAward(gear - 1) !== 0,
      set: ({ data }, { gear }) => data.SetCbRankAward(gear - 1, 1),
    },
    reward: ({ world }, row) => weekAward(seasonOf(world), row),
    told: SERVER_RANK_PAID,
    refused: { type: OPRATE_CHONGBANG, row: OPRATE_CHONGBANG_FAILURE, taken: OPRATE_CHONGBANG_FAILURE, ready: OPRATE_CHONGBANG_FAILURE },
  }),

  /** Whoever made the best film names the server, once. */
  rank_gaiming(player, { name }) {
    const { data, world } = player;
    if (placeIn(player, TYPE_FILM) !== 1 || data.GetPlayerBit(BIT_CHANGE_SERVER_NAME)) throw new Refusal();
    if (!NAME.test(name) || !isDecent(name)) throw new Refusal(OPRATE_DIRECTOR, OPRATE_DIRECTOR_NAME_FUCK_PINGBI);
    boardOf(world).SetRankName(name);
    data.SetPlayerBit(BIT_CHANGE_SERVER_NAME, true);
    player.tell(SERVER_NAMED);
  },
};

export const rankingWeekHooks: Hooks = {
  enter(player) {
    turnBoard(player.world);
    keepWeek(player);
  },
  beats: [{ every: 5, run: turnBoard }],
  rounds: [{ every: 5, visit: keepWeek }],
  film({ data, world }, { id, name, ticket }) {
    const season = seasonOf(world);
    const best = readRecord<SeasonFilm>(data.GetCbMaxTicketInfo());
    if (!isRush(world) || (best?.season === season && best.ticket >= ticket)) return;
    data.SetCbMaxTicketInfo(JSON.stringify({ season, movieName: name, movieId: id, ticket } satisfies SeasonFilm));
  },
};
