import type { Label, Picture } from '../../../engine';
import { Path } from '../../PathConst';

/** So many places have a medal. */
export const MEDALS = 3;

/** Shows a place, counted from 1: the first ones by their medal, the others in words. */
export function showPlace(medal: Picture, label: Label, place: number, words = `${place}`): void {
  const isBest = place <= MEDALS;
  medal.visible = isBest;
  label.visible = !isBest;
  if (isBest) medal.skin = `${Path.ui}tongyong/top_${place}.png`;
  else label.text = words;
}
