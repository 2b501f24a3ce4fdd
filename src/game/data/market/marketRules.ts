import { BuildAttrKind, companyBonus, type Company } from '../company/companyRules';
import { pairsOf } from '../pairs';
import { Template, type Row } from '../Template';

/* What the market department goes by: its pages show it, and the server decides by it. */

/** The last stage of a city, before its judges. */
export const FINAL = 5;
/** Up to this ratio of a rival's score to the player's a fight is easy. */
const EASY = 0.8;
/** Above this ratio it can't be won. */
const HOPELESS = 1.5;
/** Stars that count for a team. */
const TEAM = 20;

type Wave = Row<'tb_guanqia'>;

const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

/** What directors bring to each of their stars: the average of their five attributes. */
export const directorShare = (attributeOf: (type: number) => number): number => sum([0, 1, 2, 3, 4].map(attributeOf)) / 5;

/** How strong a team is: its best stars count, the better the more, and the director helps some of them. */
export function teamScore(abilities: readonly number[], director: number): number {
  const best = [...abilities].sort((one, other) => other - one).slice(0, TEAM);
  return Math.floor(
    sum(Template.data.tb_pingfen.slice(0, best.length).map(({ bili, up_daoyan }, rank) => ((best[rank] + (up_daoyan ? director : 0)) * bili) / 100)),
  );
}

// ---- Campaign ---------------------------------------------------------------------------------------------------------------

/** How hard it is to beat a rival's score: 1 easy, 2 even, 3 hopeless. */
export function difficulty(rival: number, own: number): 1 | 2 | 3 {
  if (rival > HOPELESS * own) return 3;
  return rival > EASY * own ? 2 : 1;
}

/**
 * How a wave ends. It is fought with dollars: the weaker the team, the more it takes, and against a rival who is far stronger no money helps.
 * Who can't pay loses what they brought. The judges of a final only look at the stars.
 */
export function fightWave({ id_guanqia, pingfen, meijin }: Pick<Wave, 'id_guanqia' | 'pingfen' | 'meijin'>, score: number, dollars: number) {
  if (id_guanqia === FINAL) return { flag: score >= pingfen ? 1 : 0, my_money: 0, fight_money: 0, rival_money: 0, rival_fight_money: 0 };
  const cost = Math.ceil(meijin * (pingfen / score / HOPELESS) ** 2);
  const my_money = Math.min(meijin, dollars);
  const wins = cost <= my_money;
  return {
    flag: wins ? 1 : 0,
    my_money,
    fight_money: wins ? cost : my_money,
    rival_money: meijin,
    rival_fight_money: wins ? meijin : Math.floor((meijin * my_money) / cost),
  };
}

/** Everything that was won before a wave, the latest first. */
const wonBefore = (wave: number): Wave[] => Template.data.tb_guanqia.slice(0, Math.max(0, wave - 1)).reverse();

/** The cities that were won before a wave, the latest first. */
export const wonCities = (wave: number): number[] => wonBefore(wave).flatMap(({ id_guanqia, id_city }) => (id_guanqia === FINAL ? id_city : []));

/** Days that films run longer, thanks to all waves before one. */
export const wonDays = (wave: number): number => sum(wonBefore(wave).map(({ add_days }) => add_days));

/** Days that a city brings, or one of its stages. */
export const daysOf = (city: number, stage?: number): number =>
  sum(Template.data.tb_guanqia.filter(({ id_city, id_guanqia }) => id_city === city && (!stage || id_guanqia === stage)).map(({ add_days }) => add_days));

// ---- Duels ------------------------------------------------------------------------------------------------------------------

/** How much more a star counts who suits the theme of the duels. */
export function themeFactor(theme: Row<'tb_wpdjzt'> | null, star: Row<'tb_star'> | null): number {
  if (!theme || !star) return 1;
  const wishes = [theme.country, theme.age, theme.star_type, theme.sex];
  const met = wishes.filter((wish, place) => wish && wish === star.base[place]).length;
  const [all, full, some, part] = theme.star_add;
  if (met === all) return 1 + full / 100;
  return met >= some ? 1 + part / 100 : 1;
}

/** What a star counts in duels and for venues. */
export const duelScore = (ability: number, director: number, factor = 1): number => Math.floor((ability + director) * factor);

/** Duels with which everybody begins: a win brings the same against anybody. */
const BEGINNER = { duels: 3, points: 20 };

/** Points that a win brings: the more, the further the other one is ahead. */
export function winPoints(own: number, other: number, duels: number): number {
  if (duels < BEGINNER.duels) return BEGINNER.points;
  const { rank_diff, rank_float, rank_base } = Template.getWpdjrankTempById(tierOf(own))!;
  const ahead = (2 * (other - own)) / rank_diff + 1;
  return Math.floor((other > own ? Math.min(ahead, 1.5) : Math.max(ahead, 0.5)) * rank_float + rank_base);
}

/** The tier of a total of points. */
export const tierOf = (points: number): number => Template.data.tb_wpdjrank.findLast(({ rank_score }) => rank_score <= points)?.id ?? 1;

/** What players call a tier. Several in a row share a name, and have one star more each. */
export function tierName(tier: number): string {
  const row = Template.getWpdjrankTempById(tier);
  return row ? `${row.rank_name}${row.rank_star ? `${row.rank_star}星` : ''}` : '';
}

// ---- Tours ------------------------------------------------------------------------------------------------------------------

const settings = (): Row<'tb_xhycconfig'> => Template.getXhycconfigTempById(1);

/** Kind of condition for a place on tour: a city block. The other one is a VIP level. */
const BY_BLOCK = 1;

/** Whether a player may hold a venue in a place, from 0 on. */
export function isTourPlaceOpen(place: number, block: number, vip: number): boolean {
  const { kw_limit: limits } = settings();
  const [kind, least] = limits.slice(2 * place, 2 * place + 2);
  return least !== undefined && (kind === BY_BLOCK ? block : vip) >= least;
}

/** Whether a city block opens a place, and not a VIP level; and which. */
export const isTourPlaceByBlock = (place: number): boolean => settings().kw_limit[2 * place] === BY_BLOCK;
export const tourPlaceLimit = (place: number): number => settings().kw_limit[2 * place + 1];

/** A place on tour. Those that are open are numbered: the server keeps the venues of a player by these numbers. */
export interface TourSlotEntry {
  /** The place, from 0 on. */
  idx: number;
  flag: boolean;
  index?: number;
}

/** The places on tour, those that are open first. */
export function tourSlots(block: number, vip: number): TourSlotEntry[] {
  const places = Array.from({ length: Math.floor(settings().kw_limit.length / 2) }, (_, place) => place);
  const open = places.filter((place) => isTourPlaceOpen(place, block, vip));
  return [...open.map((idx, index) => ({ idx, flag: true, index })), ...places.filter((place) => !open.includes(place)).map((idx) => ({ idx, flag: false }))];
}

/** The levels of tours, and the city blocks that open them. */
export function tourLevels(): { level: number; block: number }[] {
  return pairsOf(settings().level_limit).map(([level, block]) => ({ level, block }));
}

/** The highest level that a city block opens. */
export const tourLevel = (block: number): number => tourLevels().findLast((one) => one.block <= block)?.level ?? 1;

/** Whether a player has outgrown a level of tours, and leaves it to others. */
export const isTourLeft = (level: number, block: number): boolean =>
  block > ((settings() as unknown as { [limit: string]: number[] | undefined })[`attack_limit${level}`]?.[1] ?? Infinity);

/** Tickets for a contest, and diamonds for another attempt: dearer with each of the day. */
const nth = (prices: readonly number[], done: number): number => prices[Math.min(done, prices.length - 1)];
export const contestCost = (contests: number): number => nth(settings().consume, contests);
export const attemptPrice = (bought: number): number => nth(settings().buy_cost, bought);

/** Contests that a player has left today. */
export const contestsLeft = (player: { GetTourCount(): number; GetTourBuyCount(): number }): number =>
  settings().zd_limit + player.GetTourBuyCount() - player.GetTourCount();

/** Attempts that a VIP level may buy in a day. */
export const mostAttempts = (vip: number): number => settings().buy_zd[Math.max(1, vip) - 1];

/** Dollars an hour from a venue, with what the player's department adds. */
export const venueIncome = ({ times_award }: Row<'tb_xhyc'>, company: Company): number => times_award * (1 + companyBonus(company, BuildAttrKind.MARKET) / 100);

/** When a venue pays next, in seconds: after each period, and when it falls back to the town. The server needs a moment for it. */
export function nextPayout({ award_time }: Row<'tb_xhyc'>, { since, end, now }: { since: number; end: number; now: number }): number {
  const period = 60 * award_time;
  return Math.min(now + period - ((now - since) % period), end) + 1;
}

/** The venues of a level, or of one kind there. */
export const venuesOf = (level: number, kind?: number): Row<'tb_xhyc'>[] =>
  Template.data.tb_xhyc.filter(({ level_type, gym_type }) => level_type === level && (!kind || gym_type === kind));
