import { fieldsOf } from './fieldsOf';
import * as table from './slots/star';

export * from './slots/star';

/** The stars of a player. */
export class StarField extends fieldsOf(table) {}
