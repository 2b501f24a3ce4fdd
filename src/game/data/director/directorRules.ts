import { BuildAttrKind, companyBonus, type Company } from '../company/companyRules';
import { pairsOf } from '../pairs';
import { item } from '../item';
import { adsLeft } from '../shop/moneyRules';
import { readValues } from './pieceRules';
import { Template } from '../Template';
import { vipRow } from '../shop/vipRow';

/* What a director is worth, and what the next step costs. The game shows it, and the server goes by it. */

/** A director, as far as that makes their attributes. */
export interface Director extends Company {
  GetDirectorStage(): number;
  GetYueLiLevel(): number;
  GetSkillId(): number;
  GetSkillPosLv(book: number): number;
  GetJubenCollectBit(series: number): boolean;
  GetCangpinGroup(set: number): boolean;
  GetCangpinIndex(place: number): number;
}

/** What the pieces of a collection add, by their records. */
export interface Collected {
  GetCangpinAttr(record: number): string;
  GetCangpinAttrPer(record: number): string;
}

/** A book that was read to its end. */
export const FINISHED = 100;
/** Kind of a gain, behind the five attributes: days in the cinemas. */
export const GAIN_DAYS = 5;
/** Kind of a gain: fame of a film. */
export const GAIN_FAME = 6;
/** How many kinds there are; the last one is the takings of a film. */
const GAINS = 8;
/** Kind of a gain that stands for all five attributes. */
const ALL = 8;

const five = [0, 1, 2, 3, 4];
const none = (): number[] => five.map(() => 0);

function addPairs(sums: number[], pairs: readonly number[]): void {
  for (const [kind, value] of pairsOf(pairs)) for (const type of kind === ALL ? five : [kind]) sums[type] += value;
}

// ---- Experience ---------------------------------------------------------------------------------------------------------

/** The last level of experience in a grade. */
export const lastLevel = (grade: number): number => Template.data.tb_director_lv.filter((level) => level.grade <= grade).length;

/** What levels of experience have brought. */
export function experienceGains(level: number): number[] {
  const sums = none();
  for (const { array_up } of Template.data.tb_director_lv.slice(0, level)) addPairs(sums, array_up);
  return sums;
}

/** Experience that one step brings: less of a level with each title. */
export const stepGain = (level: number, grade: number): number =>
  Math.ceil((Template.getDirector_lvTempById(level)?.exp ?? 0) / (2 + (Template.getDirector_gradeTempById(grade)?.grade ?? 0)));

/** Where somebody stands who watches films to learn. */
export interface Learner {
  level: number;
  exp: number;
  grade: number;
}
/** Steps of a request for many. */
const MANY = 10;

/** So many steps, but not beyond the last level of the grade: where they lead, and how often each counted and what it brought. Insight makes one count more than once. */
export function learn(
  { level, exp, grade }: Learner,
  many: boolean,
  insight = (): number => 1,
): { level: number; exp: number; gains: [times: number, exp: number][] } {
  const last = lastLevel(grade);
  const gains: [times: number, exp: number][] = [];
  for (let left = many ? MANY : 1; left > 0 && level < last; left--) {
    const times = insight();
    const gain = times * stepGain(level, grade);
    gains.push([times, gain]);
    exp += gain;
    const need = Template.getDirector_lvTempById(level)!.exp;
    if (exp < need) continue;
    exp -= need;
    level++;
  }
  return { level, exp, gains };
}

/** Ink that so many steps take at most: with insight fewer may do. */
export const learningPrice = (learner: Learner, many: boolean): number => learn(learner, many).gains.length * Template.getConfigTempById(1).look_once[0];

/** Talent and experience: what skills and pieces count their percentages of. */
export function ownAttributes(director: Pick<Director, 'GetYueLiLevel'>): number[] {
  const sums = experienceGains(director.GetYueLiLevel());
  addPairs(sums, Template.getInitTempById(1)?.director_property ?? []);
  return sums;
}

// ---- Skills -------------------------------------------------------------------------------------------------------------

/** Prices and gains of the books of a skill, step by step. The books end at the first one without a price. */
export function booksOf(skill: number): { cost: readonly number[]; gains: readonly number[] }[] {
  const row = Template.getDirector_skillTempById(skill);
  const books = row ? ([1, 2, 3, 4] as const).map((book) => ({ cost: row[`cost${book}`], gains: row[`attr${book}`] })) : [];
  const end = books.findIndex(({ cost }) => !cost.length);
  return end < 0 ? books : books.slice(0, end);
}

/** Everything that skills and the books of the next one give, by kind: percentages, and days. */
export function skillGains(director: Pick<Director, 'GetSkillId' | 'GetSkillPosLv'>): number[] {
  const sums = new Array<number>(GAINS).fill(0);
  const learned = director.GetSkillId();
  booksOf(learned + 1).forEach(({ gains }, book) => addPairs(sums, gains.slice(0, 2 * director.GetSkillPosLv(book))));
  for (const { auto_attr } of Template.data.tb_director_skill.slice(0, learned)) addPairs(sums, auto_attr);
  return sums;
}

// ---- Works --------------------------------------------------------------------------------------------------------------

/** What the complete series of scripts add to every attribute. */
export function seriesBonus(isActive: (series: number) => boolean): number {
  const active = Template.data.tb_book_series.filter(({ id }) => isActive(id));
  const fixed = active.reduce((sum, { fixed_attr }) => sum + fixed_attr, 0);
  return fixed + active.reduce((sum, { per_attr }) => sum + Math.floor((fixed * per_attr) / 100), 0);
}

/** How the next script is searched for. */
export interface Search {
  way: 'ticket' | 'free' | 'diamonds' | 'none';
  /** Item and count; for "none" what it would cost. */
  price: readonly [item: number, count: number];
  /** Searches for diamonds that a day allows. */
  most: number;
}

/** What decides about that: tickets held, free searches and those for diamonds that were made today. */
export interface Searcher {
  tickets: number;
  free: number;
  searched: number;
  vip: number;
  /** Searches that an event adds. */
  more: number;
}

/** The row of the free search among the free rewards. */
export const FREE_SEARCH = 2;

export function nextSearch({ tickets, free, searched, vip, more }: Searcher): Search {
  const {
    book_cost: [ticket, count],
    book_cost_stone: [, diamonds],
  } = Template.getConfigTempById(1);
  const most = vipRow(vip).book_number + more;
  if (tickets >= count) return { way: 'ticket', price: [ticket, count], most };
  if (adsLeft(FREE_SEARCH, free)) return { way: 'free', price: [item.diamonds, 0], most };
  return { way: searched < most ? 'diamonds' : 'none', price: [item.diamonds, diamonds], most };
}

// ---- The collection room ------------------------------------------------------------------------------------------------

/** What the complete sets of pieces add. */
export function setGains(isActive: (set: number) => boolean): number[] {
  const sums = none();
  for (const { id, add_att } of Template.data.tb_colleciton_group) if (isActive(id)) addPairs(sums, add_att);
  return sums;
}

/** What the collection room adds: sets, pieces on show, their percentages of all that and of the director's own, and what the building makes of it. */
export function roomGains(director: Director, pieces: Collected): number[] {
  const own = ownAttributes(director);
  const sets = setGains((set) => director.GetCangpinGroup(set - 1));
  const totals = own.map((value, type) => value + sets[type]);
  const percent = none();
  for (const { id } of Template.data.tb_collection_lock) {
    const record = director.GetCangpinIndex(id - 1);
    if (!record) continue;
    for (const [type, value] of Object.entries(readValues(pieces.GetCangpinAttr(record)))) totals[Number(type)] += value;
    for (const [type, value] of Object.entries(readValues(pieces.GetCangpinAttrPer(record)))) percent[Number(type)] += value;
  }
  const bonus = companyBonus(director, BuildAttrKind.COLLECTION);
  return totals.map((total, type) => Math.floor((total + Math.floor((total * percent[type]) / 10000) - own[type]) * (1 + bonus / 100)));
}

// ---- All of it ----------------------------------------------------------------------------------------------------------

/** The five attributes with which a director goes into a film. */
export function directorAttributes(director: Director, pieces: Collected): number[] {
  const own = ownAttributes(director);
  const skills = skillGains(director);
  const grades = none();
  for (const { array_up } of Template.data.tb_director_grade.slice(1, director.GetDirectorStage())) addPairs(grades, array_up);
  const works = seriesBonus((series) => director.GetJubenCollectBit(series - 1));
  const room = roomGains(director, pieces);
  const bonus = companyBonus(director, BuildAttrKind.DIRECTOR);
  return own.map((value, type) => Math.floor((value + Math.floor((value * skills[type]) / 100) + grades[type] + works + room[type]) * (1 + bonus / 100)));
}
