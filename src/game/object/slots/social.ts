import { Slots } from '../Slots';

/* The friends of a player and who would like to be one. An entry without a guid is free. */

export const slots = new Slots('SOCIAL');

/** Friend i's sex: 1 man, 2 woman. */ export const SOCIAL_INT_FRIEND_SEX = slots.bytes(0, 200);
/** Friend i's VIP level. */ export const SOCIAL_INT_FRIEND_VIP = slots.bytes(50, 200);
/** Friend i's city block. */ export const SOCIAL_INT_FRIEND_JIE_QU = slots.bytes(100, 200);
/** Friend i's level. */ export const SOCIAL_INT_FRIEND_LEVEL = slots.halves(150, 200);
/** 32 flags a friend: i = 32 × friend + FRIEND_BIT_… */ export const SOCIAL_INT_FRIEND_BIT = slots.bits(250, 6400);
/** Requester's sex. */ export const SOCIAL_INT_APPLY_SEX = slots.bytes(450, 10);
/** Requester's VIP level. */ export const SOCIAL_INT_APPLY_VIP = slots.bytes(453, 10);
/** Requester's city block. */ export const SOCIAL_INT_APPLY_JIE_QU = slots.bytes(456, 10);
/** Requester's level. */ export const SOCIAL_INT_APPLY_LEVEL = slots.halves(459, 10);
/** When the request ends. */ export const SOCIAL_INT_APPLY_END_TIME = slots.u32(464, 10);
/** Intimacy with friend i. */ export const SOCIAL_INT_FRIEND_QIN_MI = slots.u32(474, 200);

/** Friend i's name. */ export const SOCIAL_STR_FRIEND_NAME = slots.text(0, 200);
/** Friend i's guid; empty = free entry. */ export const SOCIAL_STR_FRIEND_GUID = slots.text(200, 200);
/** Friend i's head picture. */ export const SOCIAL_STR_FRIEND_HEAD = slots.text(400, 200);
/** Requester's name. */ export const SOCIAL_STR_APPLY_NAME = slots.text(600, 10);
/** Requester's guid; empty = free entry. */ export const SOCIAL_STR_APPLY_GUID = slots.text(610, 10);
/** Requester's head picture. */ export const SOCIAL_STR_APPLY_HEAD = slots.text(620, 10);

/** Friends the game reads. */ export const MAX_FRIEND = 50;
/** Requests. */ export const MAX_APPLY = 10;
/** Flags of each friend, FRIEND_BIT_… */ export const FRIEND_BITS = 32;
/** Gift given to this friend. */ export const FRIEND_BIT_GIVE = 0;
/** Gift of this friend waits. */ export const FRIEND_BIT_GET = 1;
/** Unread private chat. */ export const FRIEND_BIT_IS_MSG = 2;
/** Asks for production help. */ export const FRIEND_BIT_QIYE_SC = 3;
