import { trained } from '../../content/tables/curves';
import { advancement } from '../../src/game/data/starRules';
import { Template, type Row } from '../../src/game/data/Template';
import { STAR_INT_STAR_ATTR_SCENE, MAX_STAR_INI, STATE_TYPE_HIDE } from '../../src/game/object/slots/star';
import type { Player } from '../Player';
import { reach } from './progress';

/* The records of a player's stars. Record i belongs to star i + 1. */

const RECORDS = 100;
const ATTRIBUTES = 5;

const rowOf = (id: number): Row<'tb_star'> => {
  const row = Template.getStarTempById(id);
  if (!row) throw new Error(`There is no star ${id}.`);
  return row;
};

/** The signed stars of a player: all, or those who are not on the shelf. */
export function signedStars({ star }: Player, working = false): number[] {
  return Array.from({ length: RECORDS }, (_, record) => record + 1).filter((id) => id > 1 && star.GetStarId(id - 1) === id && !(working && star.GetStarState(id - 1) === STATE_TYPE_HIDE));
}

export const isSigned = ({ star }: Player, id: number): boolean => id > 1 && id <= RECORDS && star.GetStarId(id - 1) === id;

/** Signs a new star, who begins at level 1 but keeps the contract pages that are left. */
export function signStar(player: Player, id: number): void {
  const { star } = player;
  const record = id - 1;
  star.SetStarId(record, id);
  star.SetStarLv(record, 1);
  star.SetStarName(record, rowOf(id).name);
  setAttributes(player, id);
  reach(player, 'stars', signedStars(player).length);
}

/** A star's card: signs the star, or gives half of a contract for somebody who is signed. Returns 1, or how many pages that is. */
export function takeStar(player: Player, id: number): number {
  if (!isSigned(player, id)) {
    signStar(player, id);
    return 1;
  }
  const pages = Math.floor(rowOf(id).cost / 2);
  addPages(player, id, pages);
  return pages;
}

/** Gives contract pages of a star. */
export function addPages({ star }: Player, id: number, pages: number): void {
  star.SetStarDebris(id - 1, star.GetStarDebris(id - 1) + pages);
}

/** Works a star's attributes out from all that makes them. Returns what has been gained, as pairs of attribute and value. */
export function setAttributes({ star }: Player, id: number): number[] {
  const record = id - 1;
  const { attr } = rowOf(id);
  const values = new Array<number>(ATTRIBUTES).fill(0);
  for (let place = 0; place < attr.length; place += 2) values[attr[place]] += Math.round(attr[place + 1] * trained(star.GetStarLv(record)));
  const advanced = advancement(id, star.GetStarStage(record))?.attr_all ?? [];
  for (let place = 0; place < advanced.length; place += 2) values[advanced[place]] += advanced[place + 1];
  return values.flatMap((value, type) => {
    const slot = MAX_STAR_INI * record + STAR_INT_STAR_ATTR_SCENE + type;
    const gain = value - star.GetFloat(slot);
    if (gain) star.SetFloat(slot, value);
    return gain ? [type, gain] : [];
  });
}
