import { fieldsOf } from './fieldsOf';
import * as table from './slots/globalprize';

export * from './slots/globalprize';

/** The texts of the award ceremony. */
export class GlobalPrizeField extends fieldsOf(table) {}
