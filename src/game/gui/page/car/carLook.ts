import type { GameApp } from '../../../../GameApp';
import { Tween, type Picture, type Skin } from '../../../../engine';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import type { PageScope } from '../../base/PageScope';
import { showRow } from '../../component/showRow';

/* How cars are shown. */

/** How far to the right a car comes from. */
const FROM = 180;
/** How far it leans as it stops. */
const LEAN = 10;

/** The picture of a skin; none for a skin that there isn't. */
export function carPicture(skin: number): Skin {
  const row = Template.getSkinTempById(skin);
  return row ? `${Path.ui}zuojia_che/${row.figure}.png` : '';
}

/** Shows as many marks as a stage of cars has. */
export function showStageMarks({ starMgr }: GameApp, marks: readonly Picture[], count = 1): void {
  for (const mark of marks) mark.skin = starMgr.getSkinBystarNum(count);
  showRow(marks, count);
}

/** A car drives to its place, and leans as it stops. */
export function driveIn(scope: PageScope, car: Picture, x: number, delay = 0): void {
  Tween.stop(car);
  Object.assign(car, { x: x + FROM, alpha: 0, skewX: 0 });
  scope.tween(car, { alpha: 1 }, 100, { ease: 'sineOut', delay });
  scope.tween(car, { x }, 150, { ease: 'sineOut', delay });
  scope.tween(car, { skewX: LEAN }, 80, { ease: 'sineOut', delay: delay + 120 });
  scope.tween(car, { skewX: 0 }, 80, { ease: 'sineIn', delay: delay + 240 });
}
