import { fieldsOf } from './fieldsOf';
import * as table from './slots/rank';

export * from './slots/rank';

/** A ranking and the totals of all times. */
export class RankField extends fieldsOf(table) {}
