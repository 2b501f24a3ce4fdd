import { Slots } from '../Slots';

/* The latest lines of a group, talk and events. A line without a guid is none. */

export const slots = new Slots('JITUANCHAT');

/** JITUAN_LOG_TYPE_… */ export const JITUANCHAT_INT_JI_TUAN_CHAT_TYPE = slots.bytes(0, 50);
/** Sender's sex. */ export const JITUANCHAT_INT_JI_TUAN_CHAT_SEX = slots.bytes(13, 50);
/** Sent at; a new time = a new line. */ export const JITUANCHAT_INT_JI_TUAN_CHAT_TIME = slots.u32(26, 50);
/** Sender's VIP level. */ export const JITUANCHAT_INT_JI_TUAN_CHAT_VIP = slots.bytes(76, 50);
/** Sender's level. */ export const JITUANCHAT_INT_JI_TUAN_CHAT_LEVEL = slots.u32(89, 50);
/** Last line number. */ export const JITUANCHAT_INT_JI_TUAN_CHAT_MAX_ID = slots.u32(139);

/** Text. */ export const JITUANCHAT_STR_JI_TUAN_CHAT_MSG = slots.text(0, 50);
/** Sender's name. */ export const JITUANCHAT_STR_JI_TUAN_CHAT_NAME = slots.text(50, 50);
/** Sender's guid; empty = no line. */ export const JITUANCHAT_STR_JI_TUAN_CHAT_GUID = slots.text(100, 50);
/** Sender's head picture. */ export const JITUANCHAT_STR_JI_TUAN_CHAT_HEAD = slots.text(150, 50);

/** Lines. */ export const MAX_JITUAN_CHAT = 50;
/** Chat line; all others are notices. */ export const JITUAN_LOG_TYPE_LT = 0;
/** Notice. */ export const JITUAN_LOG_TYPE_RM = 1;
/** Notice. */ export const JITUAN_LOG_TYPE_WCRW = 2;
/** Notice. */ export const JITUAN_LOG_TYPE_JX = 3;
/** Notice. */ export const JITUAN_LOG_TYPE_GG = 4;
/** Notice. */ export const JITUAN_LOG_TYPE_ZB = 5;
/** Notice. */ export const JITUAN_LOG_TYPE_JR = 6;
/** Notice. */ export const JITUAN_LOG_TYPE_TC = 7;
/** Notice. */ export const JITUAN_LOG_TYPE_TR = 8;
/** Notice. */ export const JITUAN_LOG_TYPE_GM = 9;
/** Notice. */ export const JITUAN_LOG_TYPE_SJ = 10;
/** Notice. */ export const JITUAN_LOG_TYPE_PP = 11;
/** Notice. */ export const JITUAN_LOG_TYPE_DB = 12;
/** Notice. */ export const JITUAN_LOG_TYPE_SB = 13;
/** Notice. */ export const JITUAN_LOG_TYPE_HD = 14;
/** Last notice kind. */ export const JITUAN_LOG_TYPE_MAX = 14;
