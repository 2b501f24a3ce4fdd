import { fieldsOf } from './fieldsOf';
import * as table from './slots/activity';

export * from './slots/activity';

/** The events that run for a player. */
export class ActivityField extends fieldsOf(table) {}
