import { fieldsOf } from './fieldsOf';
import * as table from './slots/jituanchat';

export * from './slots/jituanchat';

/** The latest lines of a group. */
export class JiTuanChatField extends fieldsOf(table) {}
