import { Slots } from '../Slots';

/* The mailbox of a player. A mail without a title is none. */

export const slots = new Slots('MAIL');
/** Integer slots a mail. */ export const MAX_MAIL_INI = 5;
/** Text slots a mail. */ export const MAX_MAIL_STR = 3;
const mail = slots.records(MAX_MAIL_INI, MAX_MAIL_STR);

export const MAIL_INT_MAIL_BYTE = mail.bytes(0, [
  'MailState', // MAIL_STATE_NEW, OPEN or NULL
]);
/** When it was sent. */ export const MAIL_INT_MAIL_BEGIN_TIME = mail.u32(1);
/** When it expires; 0 never. */ export const MAIL_INT_MAIL_END_TIME = mail.u32(2);

/** Title; empty = no mail here. */ export const MAIL_STR_MAIL_TITLE = mail.text(0);
/** Body. */ export const MAIL_STR_MAIL_DETAIL = mail.text(1);
/** Attachments: id,count,id,count…; empty = none. */ export const MAIL_STR_MAIL_ITEMS = mail.text(2);

/** Not read. */ export const MAIL_STATE_NEW = 0;
/** Read, attachments not taken. */ export const MAIL_STATE_OPEN = 1;
/** Attachments taken. */ export const MAIL_STATE_NULL = 2;
/** Mails. */ export const MAX_MAIL = 100;
