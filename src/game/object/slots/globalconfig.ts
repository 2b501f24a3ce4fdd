import { Slots } from '../Slots';

/* When the server opened and what it is made of. Times are in seconds. */

export const slots = new Slots('GLOBALCONFIG');

/** Server opening. */ export const GLOBALCONFIG_INT_OPEN_TIME = slots.u32(0);
/** Merge. */ export const GLOBALCONFIG_INT_MERGE_TIME = slots.u32(1);
/** Log synchronisation. */ export const GLOBALCONFIG_INT_SYNC_LOG_TIME = slots.u32(2);
/** Merge end. */ export const GLOBALCONFIG_INT_MERGE_END_TIME = slots.u32(3);
/** Above 0 = the server was merged. */ export const GLOBALCONFIG_INT_MERGE_FINISH_TIME = slots.u32(4);
/** Maintenance. */ export const GLOBALCONFIG_INT_MAIN_TAINING = slots.u32(5);
/** True merge end. */ export const GLOBALCONFIG_INT_MERGE_TRUE_END_TIME = slots.u32(6);

/** Server merged into. */ export const GLOBALCONFIG_STR_MERGE_TO_SERVER_NAME = slots.text(0);
/** Reserved. */ export const GLOBALCONFIG_STR_YU_LIU = slots.named('___YuLiu', slots.text(1, 99));
/** Names of the merged servers; empty = none. */ export const GLOBALCONFIG_STR_SERVER_NAME = slots.text(100, Infinity);
