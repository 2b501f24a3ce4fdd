import type { Label } from '../../../engine';
import { TeaStyle } from '../../../utils/TeaStyle';
import { EnumToString } from '../../data/EnumToString';

/** Writes what something costs: green when the player holds enough, else red. Returns whether they do. */
export function showPrice(label: Label, cost: number, held: number): boolean {
  const enough = held >= cost;
  label.text = EnumToString.sampleNum(cost);
  label.color = TeaStyle.verdict(enough);
  return enough;
}
