import { pairsOf } from '../pairs';
import { Template, type Row } from '../Template';

/* What a star's car adds to them. The game shows it, and the server goes by it. */

/** How a skin adds to its car: as it stands, or in percent of the modifications. */
const PLAIN = 1;
const PERCENT = 2;
/** Kind of stage that makes the star's skill stronger. */
const SKILL = 3;

/** A star's car as the server keeps it. */
export interface Car {
  /** How far it is modified; 0 without a car. */
  readonly level: number;
  readonly stage: number;
  /** The skins that it has, and the one in use. */
  readonly skins: readonly number[];
  readonly skin: number;
}

type Star = Row<'tb_star'>;

/** A stage of cars; the first row is that of a new one. */
export const carStage = (stage: number): Row<'tb_jinjie'> | null => Template.getJinjieTempById(stage + 1);

/** What all modifications together add to each attribute; a car that is still to be bought shows what it will begin with. */
const modified = (level: number): number => Template.getRefitTempById(Math.max(1, level))?.attr_all ?? 0;

/** Adds pairs of attribute and value to a list of such pairs. */
export function addAttr(pairs: number[], more: readonly number[]): void {
  for (const [type, value] of pairsOf(more)) {
    const place = pairsOf(pairs).findIndex(([present]) => present === type);
    if (place < 0) pairs.push(type, value);
    else pairs[2 * place + 1] += value;
  }
}

/** What owning its skins adds to the main attribute, as a pair of its number and the value. */
export function skinGain({ major_attr }: Star, { level, skins }: Car): number[] {
  const sum = (type: number): number =>
    skins.reduce((total, id) => total + (Template.getSkinTempById(id)?.add_type === type ? Template.getSkinTempById(id)!.buy_add : 0), 0);
  return [major_attr, sum(PLAIN) + Math.floor((modified(level) * sum(PERCENT)) / 100)];
}

/** What the skin in use adds. */
export const useGain = ({ major_attr }: Star, { skin }: Car): number[] => [major_attr, Template.getSkinTempById(skin)?.use_add ?? 0];

/** Everything that the car adds, as pairs of attribute and value: the star's own attributes first. */
export function carGains(star: Star, car: Car): number[] {
  const stage = carStage(car.stage);
  const value = Math.floor(modified(car.level) * (1 + (stage?.attr_refit ?? 0) / 100));
  const pairs = star.attr.map((type, place) => (place % 2 ? value : type));
  if (stage?.attr_all) addAttr(pairs, [star.major_attr, stage.attr_all]);
  if (stage?.fu_attr_all) addAttr(pairs, [star.fu_attr, stage.fu_attr_all]);
  addAttr(pairs, skinGain(star, car));
  addAttr(pairs, useGain(star, car));
  return pairs;
}

/** By how many percent the star's skill does more in films. */
export const skillGain = (stage: number): number =>
  Template.data.tb_jinjie.reduce((sum, { level, attr_type, attr }) => sum + (attr_type === SKILL && level <= stage ? attr : 0), 0);
