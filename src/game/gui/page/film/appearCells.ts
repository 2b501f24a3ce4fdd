import type { List } from '../../../../engine';
import type { PageScope } from '../../base/PageScope';
import { appear } from '../../component/appear';
import { softEdges } from '../../component/softEdges';

/** Milliseconds until the first cell pops up. */
const PAUSE = 400;
/** Milliseconds from one to the next. */
const STEP = 50;
/** Milliseconds in which each pops up. */
const DURATION = 80;

/** Lets the cells that show pop up one after the other. The list gets soft edges. */
export function appearCells(scope: PageScope, list: List): void {
  softEdges(scope, list);
  list.cells.forEach((cell, place) => appear(scope, cell, { delay: PAUSE + STEP * place, duration: DURATION, ease: 'sineOut' }));
}
