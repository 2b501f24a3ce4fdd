import { fieldsOf } from './fieldsOf';
import * as table from './slots/mail';

export * from './slots/mail';

/** The mailbox of a player. */
export class MailField extends fieldsOf(table) {}
