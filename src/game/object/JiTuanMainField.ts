import { fieldsOf } from './fieldsOf';
import * as table from './slots/jituanmain';

export * from './slots/jituanmain';

/** A group and its members. */
export class JiTuanMainField extends fieldsOf(table) {}
