import type { GameApp } from '../../../../GameApp';
import { matchingLabels, ownBonds } from '../../../data/film/filmCast';
import { Template, type Row } from '../../../data/Template';

/** A reason why a star is good for the film. */
export type FilmAttrAddEntry =
  /** The star completes bonds with others of the cast. */
  | { type: 1; group: readonly number[] }
  /** Labels that the star shares with the script (pairs of label and level), and the attributes of the role. */
  | { type: 2; id: number; lable_arr: readonly number[]; type_attr: readonly number[] }
  /** The star's skill. */
  | { type: 3; id: number; temp: Row<'tb_star_skill'> };

/** Stars of this grade have skills for films. */
const GREAT = 6;

/** What a star brings who has just got a role. */
export function bonusesOf(
  { starMgr }: GameApp,
  { script, role, star, cast }: { script: Row<'tb_juben'>; role: number; star: number; cast: readonly number[] },
): FilmAttrAddEntry[] {
  const view = starMgr.getStarBYIndex(star - 1);
  const temp = Template.getStar_skillTempById(view?.starTemp?.skill ?? 0);
  if (!view || !temp || star <= 1) return [];
  const lable_arr = matchingLabels(script, star);
  const group = ownBonds(cast, star);
  return [
    ...(lable_arr.length ? [{ type: 2, id: star, lable_arr, type_attr: script.attr.slice(2 * role, 2 * role + 2) } as const] : []),
    ...(view.starXing >= GREAT && view.starSpellLv > 0 ? [{ type: 3, id: star, temp } as const] : []),
    ...(group.length ? [{ type: 1, group } as const] : []),
  ];
}
