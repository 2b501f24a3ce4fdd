import { MailField } from '../object/MailField';
import { managed } from './managed';

/** The player's letters. */
export class MailMgr extends managed(MailField) {}
