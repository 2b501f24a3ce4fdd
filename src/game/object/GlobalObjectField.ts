import { fieldsOf } from './fieldsOf';
import * as table from './slots/globalobject';

export * from './slots/globalobject';

/** What all players of a server share. */
export class GlobalObjectField extends fieldsOf(table) {}
