import type { Performer } from '../film/filmCast';
import { ITEM_TYPE_STAR } from '../../object/slots/item';
import { trained } from '../growth';
import { item } from '../item';
import { pairsOf, valueIn } from '../pairs';
import { Template, type Row } from '../Template';

/* What stars cost and how far they can go. The game shows it, and the server goes by it. */

/** Highest level there is. */
export const MAX_LV = 999;
/** Stages of advancement. */
export const MAX_JINXIU_GRADE = 25;
/** Attributes of a star. */
export const ATTRIBUTES = 5;
/** Levels that are trained at a time, at most. */
const TRAININGS = 10;
/** The extra, who is nobody's star. */
const EXTRA = 1;
/** The star whom no contracts sign. */
const HIDDEN = 41;

/** Marks of the stars whom everybody hopes for. */
export const GREAT = 5;
/** At the latest so many draws after one of them comes the next. */
export const PATIENCE = 80;

/** Whom beginners choose from. */
export const FIRST_STARS: readonly number[] = [17, 35, 12, 25];

/** The star whose card an item is. */
export function starOfCard(card: number): Row<'tb_star'> | null {
  const row = Template.getItemTempById(card);
  return row?.type === ITEM_TYPE_STAR ? Template.getStarTempById(row.pos) : null;
}

/** Pages of a contract that come instead of a star who is signed already. */
export const pagesForCard = ({ cost }: Row<'tb_star'>): number => Math.floor(cost / 2);

/** What a reward brings somebody who may have signed its stars already. */
export function rewardFor(hasSigned: (star: number) => boolean, reward: readonly number[]): number[] {
  return pairsOf(reward).flatMap(([id, count]) => {
    const star = starOfCard(id);
    return star && hasSigned(star.id) ? [star.article, count * pagesForCard(star)] : [id, count];
  });
}

/** Whether contracts can sign a star. */
export const canBeCollected = (star: number): boolean => star !== EXTRA && star !== HIDDEN;

/** Dollars that a star of so many marks costs from a level to the next; Infinity where there is none. */
export function trainCost(level: number, marks: number): number {
  const row = Template.getStar_levelTempById(level);
  return row ? row[`cost_${marks === 4 ? 1 : marks === 5 ? 2 : marks === 6 ? 3 : 0}`] : Infinity;
}

/** How far stars can be trained in a city block. */
export const levelCap = (block: number): number => Math.min(MAX_LV, Template.getJiequTempById(block)?.man_lv ?? 0);

/** How many levels a star gains when many are trained at once, and what they cost together. */
export function trainMany(level: number, marks: number, cap: number): { levels: number; cost: number } {
  const levels = Math.max(0, Math.min(TRAININGS, cap - level, MAX_LV - level));
  return { levels, cost: Array.from({ length: levels }, (_, step) => trainCost(level + step, marks)).reduce((sum, cost) => sum + cost, 0) };
}

/** Dollars for so many lessons, each for whoever it is cheapest; Infinity where so many can't be given any more. */
export function lessonsCost(stars: readonly { level: number; marks: number }[], count: number, cap: number): number {
  const prices = stars.flatMap(({ level, marks }) =>
    Array.from({ length: Math.max(0, Math.min(count, cap - level)) }, (_, step) => trainCost(level + step, marks)),
  );
  if (prices.length < count) return Infinity;
  return prices
    .sort((one, other) => one - other)
    .slice(0, count)
    .reduce((sum, price) => sum + price, 0);
}

/** What a stage of advancement asks for and brings. */
export const advancement = (star: number, stage: number): Row<'tb_star_advance'> | null =>
  stage >= 1 && stage <= MAX_JINXIU_GRADE ? Template.getStar_advanceTempById((star - 1) * MAX_JINXIU_GRADE + stage) : null;

/** What makes a star's attributes. */
export interface Growth {
  level: number;
  /** Stage of advancement. */
  stage: number;
  /** Added to each of the five, before they grow by so many percent each. */
  plus?: readonly number[];
  percent?: readonly number[];
}

/** A star's five attributes. What they have no talent for stays 0. */
export function attributesOf(id: number, { level, stage, plus = [], percent = [] }: Growth): number[] {
  const attr = Template.getStarTempById(id)?.attr ?? [];
  const advanced = advancement(id, stage)?.attr_all ?? [];
  return Array.from({ length: ATTRIBUTES }, (_, type) => {
    const talent = valueIn(attr, type);
    return talent && Math.round((talent * trained(level) + valueIn(advanced, type) + (plus[type] ?? 0)) * (1 + (percent[type] ?? 0) / 100));
  });
}

/** A star who is nobody's own: of a director who is made up, or lent. */
export function performer(starId: number, starLv: number, starStage: number): Performer {
  const attributes = attributesOf(starId, { level: starLv, stage: starStage });
  return { starId, starLv, starStage, starAttrByType: (type) => attributes[type] ?? 0 };
}

/** Diamonds for one more place on the roster, after so many were bought. */
export function placeCost(bought: number): number {
  const [, , , first, purchases, step] = Template.getConfigTempById(1).star_num_info;
  return first + Math.floor(bought / purchases) * step;
}

/** How dear a shelved star is by its marks. */
export const returnFactor = (marks: number): number => (marks > 6 ? 1 : Template.getConfigTempById(1).star_return_info[Math.max(0, marks - 3)]);

/** Dollars for taking a star off the shelf. */
export function returnCost(level: number, marks: number): number {
  const [, , , , factor, base] = Template.getConfigTempById(1).star_return_info;
  return returnFactor(marks) * level * factor + base;
}

/** City block from which on stars can have badges. */
export const BADGE_BLOCK = 7;

/** What a badge of a level is and brings, and the step that follows it. Level 0 is none. */
export const badgeOf = (level: number): Row<'tb_streng'> => Template.getStrengTempById(Math.min(level + 1, Template.data.tb_streng.length))!;

/** Prestige that all steps up to a level of a badge have cost. */
export const prestigeSpent = (level: number): number =>
  Template.data.tb_streng.slice(0, level).reduce((sum, { cost }) => sum + valueIn(cost, item.prestige), 0);

/** By how many percent likability lifts an attribute of a star. */
export function likabilityBonus({ shenzao_attr_type }: Row<'tb_star'>, level: number, attribute: number): number {
  return (Template.getFriendlyTempById(level)?.add_attr[shenzao_attr_type.indexOf(attribute)] ?? 0) / 100;
}

/** What the conditions of a set of stars ask. */
export interface Roster {
  isSigned(star: number): boolean;
  /** Likability level. */
  fondnessOf(star: number): number;
}

/** A set whose members must be liked; others only ask for their names on a contract. */
const FONDNESS_SET = 3;

/** Whether a star does what a set asks of its member at a place. */
export function isMemberReady({ type, star_friendly }: Row<'tb_collect'>, place: number, roster: Roster): boolean {
  const [star, wanted] = star_friendly.slice(2 * place);
  if (!star) return false;
  return type === FONDNESS_SET ? (Template.getFriendlyTempById(roster.fondnessOf(star))?.friendly_level ?? 0) >= wanted : roster.isSigned(star);
}

/** Whether a set of stars is complete. */
export const isSetReady = (set: Row<'tb_collect'>, roster: Roster): boolean =>
  pairsOf(set.star_friendly).every((_, place) => isMemberReady(set, place, roster));

/** A level of the science skill for an attribute, from 1 on. The table holds the levels of all five, one after another. */
export function scienceRow(attribute: number, level: number): Row<'tb_skill'> | null {
  const levels = Template.data.tb_skill.length / 5;
  return level > 0 && level <= levels ? Template.getSkillTempById(levels * attribute + level) : null;
}

/** What the science of the player's group adds to an attribute of every star. */
export const scienceBonus = (attribute: number, level: number): number => scienceRow(attribute, level)?.add_nature ?? 0;
