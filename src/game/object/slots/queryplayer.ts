import { Slots } from '../Slots';

/* What others may see of a player. */

export const slots = new Slots('QUERYPLAYER');

export const QUERYPLAYER_INT_BYTE0 = slots.bytes(0, [
  'Sex', // sex
  'Vip', // VIP level
  'AoSiKaGroup', // award-night group
]);
/** Level. */ export const QUERYPLAYER_INT_LEVEL = slots.u32(1);
/** Experience. */ export const QUERYPLAYER_INT_EXP = slots.u32(2);

/** Guid. */ export const QUERYPLAYER_STR_PLAYER_GUID = slots.text(0);
/** Name. */ export const QUERYPLAYER_STR_NAME = slots.text(1);
/** Head picture. */ export const QUERYPLAYER_STR_HEAD = slots.text(2);
/** Area. */ export const QUERYPLAYER_STR_AREA = slots.text(3);
/** Player number. */ export const QUERYPLAYER_STR_PLAYER_ID = slots.text(4);

/** A player. */ export const QUERY_TYPE_PLAYER = 0;
