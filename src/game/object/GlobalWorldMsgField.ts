import { fieldsOf } from './fieldsOf';
import * as table from './slots/globalworldmsg';

export * from './slots/globalworldmsg';

/** The latest lines of the world and the local channel. */
export class GlobalWorldMsgField extends fieldsOf(table) {}
