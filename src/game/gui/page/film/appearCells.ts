import type { List } from '../../../../engine';
import type { PageScope } from '../../base/PageScope';
import { appear } from '../../component/appear';
import { softEdges } from '../../component/softEdges';

/** Milliseconds until the first cell pops up, from one to the next, and in which each does. */
const PAUSE = 400;
const STEP = 50;
const DURATION = 80;

/** Lets the cells that show pop up one after the other. The list gets soft edges. */
export function appearCells(scope: PageScope, list: List): void {
  softEdges(scope, list);
  list.cells.forEach((cell, place) => appear(scope, cell, { delay: PAUSE + STEP * place, duration: DURATION, ease: 'sineOut' }));
}
