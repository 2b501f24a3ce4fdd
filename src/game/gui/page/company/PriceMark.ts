import type { Label, Picture } from '../../../../engine';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { stageOf } from '../../../data/company/stockRules';

/** Pixels between a price and its mark. */
const GAP = 10;

export interface PriceMark {
  /** The price itself, which takes the colour; the mark stands beside it unless it has a place of its own. */
  label?: Label;
  isFixed?: boolean;
  /** The highest or the lowest price; an arrow up, and one down. */
  limit: Picture;
  up: Picture;
  down: Picture;
}

/** Marks a price: at a limit of its stage, or risen (in red), or fallen (in green). */
export function markPrice({ label, isFixed, limit, up, down }: PriceMark, stage: number, price: number, hasFallen: boolean): void {
  const row = stageOf(stage);
  const isLowest = !!row && price <= row.min_price;
  const isHighest = !!row && !isLowest && price >= row.max_price;
  limit.visible = isLowest || isHighest;
  limit.skin = `ui/qiye/tu_${isLowest ? 'min' : 'max'}.png`;
  up.visible = !limit.visible && !hasFallen;
  down.visible = !limit.visible && hasFallen;
  if (!label) return;
  label.color = isLowest || (!isHighest && hasFallen) ? TeaStyle.COLOR_GREEN : TeaStyle.COLOR_RED;
  if (!isFixed) for (const mark of [limit, up, down]) mark.x = label.x + label.textWidth + GAP;
}
