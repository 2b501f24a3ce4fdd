import { Slots } from '../Slots';

/* The award ceremony: texts that anybody may read. */

export const slots = new Slots('GLOBALPRIZE');

/** Prize text i removed; unused. */ export const GLOBALPRIZE_INT_IS_REMOVE_PRIZE_STR = slots.bits(0, Infinity);

/** Prize texts; unused. */ export const GLOBALPRIZE_STR_PRIZE_INFO = slots.text(0, Infinity);
