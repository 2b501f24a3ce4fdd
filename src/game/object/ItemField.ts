import { fieldsOf } from './fieldsOf';
import * as table from './slots/item';

export * from './slots/item';

/** The bags of a player. */
export class ItemField extends fieldsOf(table) {}
