import { fieldsOf } from './fieldsOf';
import * as table from './slots/cangpin';

export * from './slots/cangpin';

/** What a director has collected. */
export class CangpinField extends fieldsOf(table) {}
