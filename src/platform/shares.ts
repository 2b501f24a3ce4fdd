/** What a shared link is for: its `type`. */
export const SHARE_TYPE_NORMAL = 0;
/** Opened in a group, it says who has sent it there. */
export const SHARE_TYPE_FORCE = 1;
/** Asks a friend to pay for something. */
export const SHARE_TYPE_RECHARGE_HELP = 2;

/** What of the game it tells: its `sub_type`. A few of these count as requests of their own. */
export const SHARE_SUBTYPE_NORMAL = 0;
export const SHARE_SUBTYPE_KANJIA = 1;
export const SHARE_SUBTYPE_IVITE_GIFT = 2;
export const SHARE_SUBTYPE_DIRECT_UPGRADE = 3;
export const SHARE_SUBTYPE_FILM_RESULT = 4;
export const SHARE_SUBTYPE_OSCAR_AWARD = 5;
export const SHARE_SUBTYPE_PJ_AWARD = 6;
export const SHARE_SUBTYPE_GUAFEN = 7;
export const SHARE_SUBTYPE_GUAJI = 8;
export const SHARE_SUBTYPE_SERVER_RENAME = 9;
export const SHARE_SUBTYPE_GET_STAR = 10;
export const SHARE_SUBTYPE_INVATE_FRIEND = 11;
export const SHARE_SUBTYPE_INVATE_RANK_FRIEND = 12;
export const SHARE_SUBTYPE_JUBEN_UPGRADE = 13;
export const SHARE_SUBTYPE_GROUP_INVITE = 15;
export const SHARE_SUBTYPE_SIGN = 17;
export const SHARE_SUBTYPE_FILM_TARGET = 18;

/** A card that friends see. */
export interface ShareRecord {
  /** 0 is what players send who share the game by the platform's own menu. */
  id: number;
  type: number;
  sub_type: number;
  /** Its title: "[sid]" is the player's server, "{0}" what a friend is asked for. */
  des: string;
  /** Its picture, in the folder share/. */
  url: string;
}
