import { fieldsOf } from './fieldsOf';
import * as table from './slots/scenario';

export * from './slots/scenario';

/** The film scripts of a player. */
export class ScenarioField extends fieldsOf(table) {}
