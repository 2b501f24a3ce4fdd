import { Slots } from '../Slots';

/* What a director has collected, one record a piece. */

export const slots = new Slots('CANGPIN');
const piece = slots.records(3, 2);

export const CANGPIN_INT_CANGPIN_UINT160 = piece.halves(0, [
  'CangpinId', // collectible id
  'CangpinLv', // level
]);
/** Experience. */ export const CANGPIN_INT_CANGPIN_EXP = piece.u32(1);
/** Flags. */ export const CANGPIN_INT_CANGPIN_BIT = piece.bits(2, 32, [
  'CangpinWear', // on display
]);

/** Attribute bonuses as JSON; empty = none. */ export const CANGPIN_STR_CANGPIN_ATTR = piece.text(0);
/** Percentage bonuses as JSON; empty = none. */ export const CANGPIN_STR_CANGPIN_ATTR_PER = piece.text(1);
