import { castFee, castingFee, rolesOf, type Performer } from './filmCast';
import type { MovieInfo } from './filmRecords';
import { item } from '../item';
import { pairsOf, valueIn } from '../pairs';
import { Template, type Row } from '../Template';

/* What a film asks for and what it brings. The game shows it, and the server goes by it. */

type Script = Row<'tb_juben'>;

/** Kinds of conditions for the next city block. */
const FAME = 8;
const POINTS = 9;
const LAST_BLOCK = 30;
/** From this level on a script is gold. */
export const GOLD_LEVEL = 2;
/** Roles of an ordinary film. */
const CAST = 4;
/** Highest level of a genre that is shown. */
const GENRE_LEVELS = 30;

/** Dollars for shooting a script in a city block. */
export function scriptFee(script: Script, block: number): number {
  const fee = Template.getJiequTempById(block)?.screen_fee ?? 0;
  return Math.floor((fee * Template.getConfigTempById(1).film_quality_fee[script.stars - 1]) / 100 + 0.99);
}

/** Dollars for an ordinary film with the first stars of a roster. */
export const filmPrice = (block: number, roster: readonly Performer[]): number =>
  (Template.getJiequTempById(block)?.screen_fee ?? 0) + castFee(roster.slice(0, CAST).map(castingFee), 0);

/** What a script wants of the film's attributes: pairs of attribute and value. */
export function filmTargets(script: Script | null, block: number): number[] {
  const base = Template.getJiequTempById(block)?.base_target;
  if (!script || base === undefined) return [];
  const percent = valueIn(Template.getConfigTempById(1).play_target, script.stars, 0) / 100;
  return pairsOf(script.target).flatMap(([type]) => {
    const uses = script.attr.filter((other) => other === type).length;
    return [type, Math.floor(((base * uses * 5) / rolesOf(script)) * percent * (type >= 3 ? 0.8 : 1))];
  });
}

/** Whether a film reached them all; not when there are none. */
export const reachesTargets = (targets: readonly number[], total: readonly number[]): boolean =>
  targets.length > 0 && pairsOf(targets).every(([type, goal]) => Math.floor(total[type]) >= goal);

/** Expectation that a film wins when it reaches them. */
export const expectationWon = (script: Script): number => valueIn(Template.getConfigTempById(1).target_award, script.stars, 50);

/** What a good attribute of a film is in a city block; 0 without one. */
export function usualAttribute(block: number): number {
  const attr = Template.getJiequTempById(block)?.attr;
  return attr ? (attr[2] + attr[3]) / 2 : 0;
}

// ---- The audience -----------------------------------------------------------------------------------------------------------

/** Shares of the three audience groups in a market, with a percentage applied, in steps of 5. */
export const marketShares = (market: number, percent: number): number[] =>
  (Template.getPeopleTempById(market)?.pro ?? []).map((share) => 5 * Math.ceil((share * percent) / 100 / 5));

/** Which groups are as large as a script wants them. */
export const metShares = (script: Script, shares: readonly number[]): boolean[] => script.people_pro.map((wanted, group) => wanted <= shares[group]);

/** Where a genre stands among those that suit a script, from 0; one that is missing suits it best, and so do all of them with a skill of the director. */
export const genrePlace = (script: Script, genre: number, any = false): number => (any ? 0 : Math.max(0, script.like.indexOf(genre)));

/** A genre's level as it is shown. */
export const shownGenreLevel = (level: number): number => Math.min(GENRE_LEVELS, level);

// ---- Expectation ------------------------------------------------------------------------------------------------------------

/** Where the tiers end; the last one does not. */
const TIERS = [100, 200, 400, 600, 1000];
/** Item that raises the expectation. */
export const BOOSTER = 94;
/** By how much it does. */
export const BOOST = 5;

/** Tier from 1 to 6. */
export const expectationTier = (expectation: number): number => TIERS.filter((end) => expectation >= end).length + 1;
/** Where the next tier begins. */
export const expectationTop = (expectation: number): number => TIERS[expectationTier(expectation) - 1] ?? TIERS[TIERS.length - 1];
/** Boosters that lead there. */
export const boostersNeeded = (expectation: number): number => Math.ceil((expectationTop(expectation) - expectation) / BOOST);

// ---- City blocks ------------------------------------------------------------------------------------------------------------

/** Block points for a film of a class. */
export const blockPoints = (block: number, type: number): number => Template.getJiequTempById(block)?.integration[type - 1] ?? 0;

/** Points that a city block asks for before the next; the last one asks for none. */
export const pointsNeeded = (block: number): number => valueIn(Template.getJiequTempById(block)?.integral ?? [], POINTS);

/** Fame that a player lacks to leave a city block; most ask for none. */
export const fameMissing = (block: number, fame: number): number => Math.max(0, valueIn(Template.getJiequTempById(block)?.integral ?? [], FAME) - fame);

/** Whether a player may rise from a city block to the next. */
export function canRise(block: number, { fame, points }: { fame: number; points: number }): boolean {
  const row = Template.getJiequTempById(block);
  if (block >= LAST_BLOCK || !row || !Template.getJiequTempById(block + 1)) return false;
  const has: Record<number, number> = { [FAME]: fame, [POINTS]: points };
  return pairsOf(row.integral).every(([kind, need]) => (has[kind] ?? Infinity) >= need);
}

/** The same, what the last film gave of them, and what is missing. */
export function pointsRun(block: number, type: number, points: number): { needed: number; gained: number; before: number; missing: number } | undefined {
  const needed = pointsNeeded(block);
  if (!needed) return undefined;
  const gained = blockPoints(block, type);
  return { needed, gained, before: Math.max(0, points - gained), missing: Math.max(0, needed - points) };
}

// ---- Before the film ----------------------------------------------------------------------------------------------------------

/** Letters of a title at most. */
export const LONGEST_TITLE = 16;

/** Scripts that everybody may choose from, and VIP levels that bring one more each. */
const OFFERS = 3;
const VIP_OFFERS = [3, 5, 9];

/** Scripts that a player may choose from. */
export const scriptOffers = (vip: number): number => OFFERS + VIP_OFFERS.filter((level) => vip >= level).length;
/** The next VIP level that brings more of them. */
export const nextVipWithMore = (vip: number): number | undefined => VIP_OFFERS.find((level) => vip < level);

// ---- Films in the cinemas ---------------------------------------------------------------------------------------------------

/** Highest level of promotion. */
export const MAX_TUIGUANG_LV = 20;
/** Places for films in the cinemas. */
export const MOVIE_SLOTS = 10;
/** With so many there no new film begins before one has ended. */
export const MAX_FILM_NUM = 7;

/** Tickets that a level of promotion needs for a film of a class. */
export const promotionNeed = (level: number, type: number): number => Template.getBook_lvTempById(level)?.[`cost_${type as 1}`][1] ?? 0;

/** Promotion of a film: what the next push takes. */
export interface Push {
  /** Tickets that the level still needs. */
  missing: number;
  cost: [item: typeof item.promotion | typeof item.diamonds, count: number];
}

/** It takes the tickets that a player has, as far as they are needed; who has none pays all that are missing in diamonds. */
export function nextPush({ lv, type, exp }: Pick<MovieInfo, 'lv' | 'type' | 'exp'>, held: number, vip: number): Push {
  const missing = Math.max(0, promotionNeed(lv, type) - exp);
  const tickets = Math.min(missing, held);
  return { missing, cost: tickets ? [item.promotion, tickets] : [item.diamonds, promotionPrice(missing, vip)] };
}

/** Diamonds for tickets that are missing. Players without a VIP level pay as those of the first. */
export function promotionPrice(missing: number, vip: number): number {
  const rows = Template.data.tb_vip;
  const percent = Template.getVipTempById(Math.min(Math.max(1, vip), rows.length))?.promotion ?? 100;
  return Math.floor(missing * (percent / 100));
}
