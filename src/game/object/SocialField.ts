import { fieldsOf } from './fieldsOf';
import * as table from './slots/social';

export * from './slots/social';

/** The friends of a player and who would like to be one. */
export class SocialField extends fieldsOf(table) {}
