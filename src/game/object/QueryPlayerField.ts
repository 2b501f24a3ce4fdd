import { fieldsOf } from './fieldsOf';
import * as table from './slots/queryplayer';

export * from './slots/queryplayer';

/** What others may see of a player. */
export class QueryPlayerField extends fieldsOf(table) {}
