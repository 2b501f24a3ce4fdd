import { Slots } from '../Slots';

/* The bags of a player, one record a place. The bags follow one another; MAX_BAG_SIZE_0 and so on tell where each begins. */

export const slots = new Slots('ITEM');
const place = slots.records(4, 0);

/** Item id; 0 = empty place. */ export const ITEM_INT_ENTRY = place.u32(0);
/** Count. */ export const ITEM_INT_ITEM_COUNT = place.u32(1);
/** Expires at. */ export const ITEM_INT_FAIL_TIME = place.u32(2);
/** Flags; unused. */ export const ITEM_INT_FLAG = place.bits(3, 32);

/** Items. */ export const BAG_TYPE_PACK = 0;
/** Materials. */ export const BAG_TYPE_CAILIAO = 1;
/** Contracts. */ export const BAG_TYPE_HETONG = 2;
/** Bags. */ export const MAX_BAG_TYPE = 3;
/** First place of the items. */ export const MAX_BAG_SIZE_0 = 0;
/** First place of the materials. */ export const MAX_BAG_SIZE_1 = 500;
/** First place of the contracts. */ export const MAX_BAG_SIZE_2 = 1000;
/** All places. */ export const MAX_BAG_SIZE_3 = 1500;

/** Buy. */ export const ITEM_OPT_BUY = 0;
/** Sell. */ export const ITEM_OPT_SELL = 1;
/** Use. */ export const ITEM_OPT_USE = 2;
/** Currency. */ export const ITEM_TYPE_HUOBI = 0;
/** Material. */ export const ITEM_TYPE_CAILIAO = 1;
/** Star card. */ export const ITEM_TYPE_STAR = 2;
/** Star shard. */ export const ITEM_TYPE_STAR_SUIPIAN = 3;
/** Script. */ export const ITEM_TYPE_JUBEN = 4;
/** Plain item. */ export const ITEM_TYPE_ITEM = 5;
/** Contract. */ export const ITEM_TYPE_HETONG = 6;
/** Random item. */ export const ITEM_TYPE_RANDOM = 7;
/** Special item. */ export const ITEM_TYPE_SPECIAL = 8;
/** Group item. */ export const ITEM_TYPE_JITUAN = 9;
/** Collectible. */ export const ITEM_TYPE_CANGPIN = 10;
