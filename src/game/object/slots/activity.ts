import { Slots } from '../Slots';

/* The events that run for a player, one record an event. */

export const slots = new Slots('ACTIVITY');
/** Integer slots an event. */ export const MAX_ACTIVITY_INI = 70;
/** Text slots an event. */ export const MAX_ACTIVITY_STR = 0;
const activity = slots.records(MAX_ACTIVITY_INI, MAX_ACTIVITY_STR);

/** Row of the event type table. */ export const ACTIVITY_INT_ACT_ID = activity.u32(0);
/** Start. */ export const ACTIVITY_INT_ACT_START_TM = activity.u32(1);
/** End. */ export const ACTIVITY_INT_ACT_END_TM = activity.u32(2);
/** Recharged during the event, in tens of diamonds. */ export const ACTIVITY_INT_ACT_TOTAL_RECHARGE = activity.u32(3);
/** Total-recharge rewards taken, by the row's bit. */ export const ACTIVITY_INT_ACT_TOTAL_RECHARGE_BIT = activity.bits(4, 32);
/** Recharged today, in tens of diamonds. */ export const ACTIVITY_INT_ACT_DAY_RECHARGE = activity.u32(5);
/** Daily-recharge rewards taken. */ export const ACTIVITY_INT_ACT_DAY_RECHARGE_BIT = activity.bits(6, 32);
/** Single recharges that reached tier i. */ export const ACTIVITY_INT_ACT_SINGLE_RECHARGE = activity.bytes(7, 12);
/** Rewards taken of tier i. */ export const ACTIVITY_INT_ACT_SINGLE_RECHARGE_FLAG = activity.bytes(10, 12);
/** Flags: ACT_BIT_IS_DIAL. */ export const ACTIVITY_INT_ACT_BIT0 = activity.bits(13, 32);
export const ACTIVITY_INT_ACT_UINT0 = activity.halves(14, [
  'ActDialCount', // prize-draw wheel spins
  'ActDialId', // wheel table row
]);
/** Spin-count rewards taken: row id − 1. */ export const ACTIVITY_INT_ACT_DIAL_BIT = activity.bits(15, 32);
export const ACTIVITY_INT_ACT_UINT1 = activity.halves(16, [
  'ActChouKa', // star draws
  'ActJuBen', // script draws
]);
/** Script-draw rewards taken. */ export const ACTIVITY_INT_ACT_JU_BEN_BIT = activity.bits(17, 32);
/** Star-draw rewards taken. */ export const ACTIVITY_INT_ACT_CHOU_KA_BIT = activity.bits(18, 32);
export const ACTIVITY_INT_ACT_UINT2 = activity.halves(19, [
  'ActLuck', // lucky-wheel draws
  'ActDialDayCount', // wheel spins today
]);
/** Lucky-wheel rewards taken. */ export const ACTIVITY_INT_ACT_LUCK_BIT = activity.bits(20, 32);
/** Times gift pack i was bought. */ export const ACTIVITY_INT_ACT_GIFT_BAG = activity.bytes(21, 16);
export const ACTIVITY_INT_ACT_UINT3 = activity.halves(25, [
  'ActUseIndex', // index of the wheel's prize pool in the global object
  'ActQmflDropCount', // welfare drops
]);
/** Time of the welfare drop. */ export const ACTIVITY_INT_ACT_QMFL_DROP_TIME = activity.u32(26);
/** Diamonds spent during the event. */ export const ACTIVITY_INT_ACT_CONSUME_DIAMOND = activity.u32(27);
/** Diamond-spending rewards taken. */ export const ACTIVITY_INT_ACT_CONSUME_DIAMOND_FLAG = activity.bits(28, 32);

/** Events. */ export const MAX_ACTIVITY_COUNT = 10;
/** Total recharge. */ export const ACTIVITY_TYPE_LJCZ = 0;
/** Single recharge. */ export const ACTIVITY_TYPE_DBCZ = 1;
/** Daily recharge. */ export const ACTIVITY_TYPE_MRCZ = 2;
/** Prize-draw wheel. */ export const ACTIVITY_TYPE_CJZP = 3;
/** Group buy. */ export const ACTIVITY_TYPE_FKTG = 4;
/** Welfare for all. */ export const ACTIVITY_TYPE_QMFL = 5;
/** Lucky wheel. */ export const ACTIVITY_TYPE_XYZP = 6;
/** Script draws. */ export const ACTIVITY_TYPE_JBSL = 7;
/** Star draws. */ export const ACTIVITY_TYPE_CMX = 8;
/** Gift packs. */ export const ACTIVITY_TYPE_QMLB = 9;
/** Star treasure hunt. */ export const ACTIVITY_TYPE_MXDB = 10;
/** Script carnival. */ export const ACTIVITY_TYPE_FL = 11;
/** Wheel spin-count rewards. */ export const ACTIVITY_TYPE_ZPCSJL = 12;
/** Diamond spending. */ export const ACTIVITY_TYPE_ZSXH = 13;

/** Wheel flag. */ export const ACT_BIT_IS_DIAL = 0;
