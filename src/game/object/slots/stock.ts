import { Slots } from '../Slots';

/* A player on the stock market: the own stock, those held of others, notices and rewards. */

export const slots = new Slots('STOCK');

export const STOCK_INT_STOCK_BYTE0 = slots.bytes(0, [
  'StockId', // stock grade; 0 = not listed
  'StockBuyCount', // own share purchases made
  'StockTraderCount', // long operations on the own stock made
  'StockTraderEmptyCount', // short operations on the own stock made; unused
]);
/** Own shares held. */ export const STOCK_INT_STOCK_HOLD = slots.i32(1);
/** Own shares in circulation. */ export const STOCK_INT_STOCK_CIRCULATE = slots.i32(2);
/** Own shares in all. */ export const STOCK_INT_STOCK_TOTAL_COUNT = slots.i32(3);
/** Share price. */ export const STOCK_INT_STOCK_PRICE = slots.f32(4);
/** Paid for own shares. */ export const STOCK_INT_STOCK_MONEY = slots.f64(5);
/** Own shares bought. */ export const STOCK_INT_STOCK_TOTAL = slots.f64(7);
/** End of the probation after listing. */ export const STOCK_INT_STOCK_PROBATION_TIME = slots.i32(9);
/** Grade of held stock i. */ export const STOCK_INT_STOCK_OTHER_ID = slots.bytes(10, 20);
/** Price of held stock i. */ export const STOCK_INT_STOCK_OTHER_PRICE = slots.f32(15, 20);
/** Shares held of held stock i. */ export const STOCK_INT_STOCK_OTHER_COUNT = slots.i32(35, 20);
/** Shares in circulation of held stock i. */ export const STOCK_INT_STOCK_OTHER_CIRCULATE = slots.i32(55, 20);
/** Shares in all of held stock i. */ export const STOCK_INT_STOCK_OTHER_TOTAL_COUNT = slots.i32(75, 20);
/** Paid for held stock i. */ export const STOCK_INT_STOCK_OTHER_MONEY = slots.f64(95, 20);
/** Shares bought of held stock i. */ export const STOCK_INT_STOCK_OTHER_TOTAL = slots.f64(135, 20);
export const STOCK_INT_STOCK_BYTE1 = slots.bytes(175, [
  'StockLogIndex', // place in the notices; unused
  'StockLongIndex', // place in the long notices; unused
  'StockShortIndex', // place in the short notices; unused
]);
/** Own market value. */ export const STOCK_INT_STOCK_MARKET_VALUE = slots.f64(176);
/** Market value of held stock i. */ export const STOCK_INT_STOCK_OTHER_MARKET_VALUE = slots.f64(178, 20);
export const STOCK_INT_STOCK_BYTE2 = slots.bytes(218, [
  'StockTraderOtherCount', // long operations on others made
  'StockTraderOtherEmptyCount', // short operations on others made
  'StockBuyOtherCount', // purchases of others made
]);
export const STOCK_INT_STOCK_BYTE3 = slots.bytes(219, [
  'StockAddTraderCount', // extra long operations bought, own stock
  'StockAddTraderEmptyCount', // extra short operations bought, own stock; unused
  'StockAddBuyCount', // extra purchases bought, own stock
]);
export const STOCK_INT_STOCK_BYTE4 = slots.bytes(220, [
  'StockAddTraderOtherCount', // extra long operations bought, others
  'StockAddTraderOtherEmptyCount', // extra short operations bought, others
  'StockAddBuyOtherCount', // extra purchases bought, others
]);
/** Dollars due after a change of grade; 0 = none. */ export const STOCK_INT_STOCK_DIFF_MONEY = slots.f64(221);
/** Promotion reward of grade i claimed. */ export const STOCK_INT_STOCK_CLASS_FLAG = slots.bits(223, 32);
/** Former price. */ export const STOCK_INT_STOCK_OLD_PRICE = slots.f32(224);

/** Owner's guid of held stock i. */ export const STOCK_STR_STOCK_OTHER_GUID = slots.text(0, 20);
/** Name of held stock i's owner. */ export const STOCK_STR_STOCK_OTHER_NAME = slots.text(20, 20);
/** Head picture of held stock i's owner. */ export const STOCK_STR_STOCK_OTHER_HEAD = slots.text(40, 20);
/** Unused. */ export const STOCK_STR_STOCK_SHAREHOLDER_GUID = slots.text(60);
/** Total ranking reward as JSON with rank, time, get_time; empty = none. */ export const STOCK_STR_STOCK_RANK_AWARD = slots.text(61);
/** Long notices as JSON; empty = none. */ export const STOCK_STR_STOCK_GOING_LONG = slots.text(62, 20);
/** Short notices as JSON; empty = none. */ export const STOCK_STR_STOCK_SHORT_SELLING = slots.text(82, 20);
/** Market notices as JSON with time, id, diff, price, count, f_name, p_name, stock_id, money, p_head, guid, jiequ_id. */ export const STOCK_STR_STOCK_LOG = slots.text(102, 20);
/** Grade ranking reward as JSON with rank, time, get_time; empty = none. */ export const STOCK_STR_STOCK_GRADE_RANK_AWARD = slots.text(122);

/** Stocks held of others. */ export const MAX_OTHEN_STOCK = 20;
