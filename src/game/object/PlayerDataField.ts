import { fieldsOf } from './fieldsOf';
import * as table from './slots/playerdata';

export * from './slots/playerdata';

/** Everything about a player that has no object of its own. */
export class PlayerDataField extends fieldsOf(table) {}
