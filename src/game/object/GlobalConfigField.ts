import { fieldsOf } from './fieldsOf';
import * as table from './slots/globalconfig';

export * from './slots/globalconfig';

/** When the server opened and what it is made of. */
export class GlobalConfigField extends fieldsOf(table) {}
