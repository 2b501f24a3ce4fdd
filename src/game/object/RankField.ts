import { fieldsOf } from './fieldsOf';
import * as table from './slots/rank';

export * from './slots/rank';

/** A ranking and the totals of all times. @public */
export class RankField extends fieldsOf(table) {}
