import { Slots } from '../Slots';

/* The latest lines of the world and the local channel. A line without a guid is none. */

export const slots = new Slots('GLOBALWORLDMSG');

/** CHAT_TYPE_… */ export const GLOBALWORLDMSG_INT_WORLD_CHAT_TYPE = slots.bytes(0, 50);
/** Sender's sex. */ export const GLOBALWORLDMSG_INT_WORLD_CHAT_SEX = slots.bytes(13, 50);
/** Sent at; a new time = a new line. */ export const GLOBALWORLDMSG_INT_WORLD_CHAT_TIME = slots.u32(26, 50);
/** Sender's VIP level. */ export const GLOBALWORLDMSG_INT_WORLD_CHAT_VIP = slots.bytes(76, 50);
/** Sender's level. */ export const GLOBALWORLDMSG_INT_WORLD_CHAT_LEVEL = slots.u32(89, 50);
/** Last line number. */ export const GLOBALWORLDMSG_INT_WORLD_CHAT_MAX_ID = slots.u32(139);
/** CHAT_TYPE_… */ export const GLOBALWORLDMSG_INT_LOCAL_CHAT_TYPE = slots.bytes(140, 50);
/** Sender's sex. */ export const GLOBALWORLDMSG_INT_LOCAL_CHAT_SEX = slots.bytes(153, 50);
/** Sent at; a new time = a new line. */ export const GLOBALWORLDMSG_INT_LOCAL_CHAT_TIME = slots.u32(166, 50);
/** Sender's VIP level. */ export const GLOBALWORLDMSG_INT_LOCAL_CHAT_VIP = slots.bytes(216, 50);
/** Sender's level. */ export const GLOBALWORLDMSG_INT_LOCAL_CHAT_LEVEL = slots.u32(229, 50);
/** Last line number. */ export const GLOBALWORLDMSG_INT_LOCAL_CHAT_MAX_ID = slots.u32(279);

/** Text. */ export const GLOBALWORLDMSG_STR_WORLD_CHAT_MSG = slots.text(0, 50);
/** Sender's name. */ export const GLOBALWORLDMSG_STR_WORLD_CHAT_NAME = slots.text(50, 50);
/** Sender's guid; empty = no line. */ export const GLOBALWORLDMSG_STR_WORLD_CHAT_GUID = slots.text(100, 50);
/** Sender's head picture. */ export const GLOBALWORLDMSG_STR_WORLD_CHAT_HEAD = slots.text(150, 50);
/** Text. */ export const GLOBALWORLDMSG_STR_LOCAL_CHAT_MSG = slots.text(200, 50);
/** Sender's name. */ export const GLOBALWORLDMSG_STR_LOCAL_CHAT_NAME = slots.text(250, 50);
/** Sender's guid; empty = no line. */ export const GLOBALWORLDMSG_STR_LOCAL_CHAT_GUID = slots.text(300, 50);
/** Sender's head picture. */ export const GLOBALWORLDMSG_STR_LOCAL_CHAT_HEAD = slots.text(350, 50);

/** World lines. */ export const MAX_WORLD_INFO = 50;
/** Local lines. */ export const MAX_LOCAL_INFO = 50;
/** Local notice. */ export const CHAT_TYPE_LOCAL_SYSTEM = 1;
/** Local line. */ export const CHAT_TYPE_LOCAL = 2;
/** World notice. */ export const CHAT_TYPE_WORLD_SYSTEM = 3;
/** World line. */ export const CHAT_TYPE_WORLD = 4;
/** Loudspeaker. */ export const CHAT_TYPE_LABA = 5;
/** Group line. */ export const CHAT_TYPE_JITUAN = 6;
/** All. */ export const CHAT_TYPE_ALL = 7;
