import type { StockField } from '../../object/StockField';
import { Template, type Row } from '../Template';
import { vipRow } from '../shop/vipRow';

/* How shares are traded: how many, how often, at what price. The game shows it, and the server goes by it. */

/** Whether a company may be listed: that takes its finance room, and a career that has come far enough. */
export function listingTerms(player: { GetQiYeBuildLevel(building: number): number; GetCurJieQu(): number }): { isBuilt: boolean; isFar: boolean } {
  const [building, block] = Template.getConfigTempById(1).stock_factor;
  const { type, level } = Template.getQy_jiansheTempById(building)!;
  return { isBuilt: player.GetQiYeBuildLevel(type) >= level, isFar: player.GetCurJieQu() >= block };
}

/** What a company's shares are like, and how many of them somebody holds. */
export interface Shares {
  /** The stage of the company, 0 if it is not listed. */
  tempID: number;
  price: number;
  /** Held by whoever trades. */
  count: number;
  totalCount: number;
  /** For sale. */
  circulateCount: number;
  /** What the whole company is worth. */
  totalMoney: number;
}

/** A player who trades, with all that helps them. */
export interface Trader {
  /** Their own company, and what they have done today. */
  stock: Pick<
    StockField,
    | 'GetStockId'
    | 'GetStockBuyCount'
    | 'GetStockAddBuyCount'
    | 'GetStockBuyOtherCount'
    | 'GetStockAddBuyOtherCount'
    | 'GetStockTraderCount'
    | 'GetStockTraderOtherCount'
    | 'GetStockTraderOtherEmptyCount'
  >;
  vip: number;
  /** The player presides over the council. */
  isChairman: boolean;
  /** Somebody of their group does. */
  withChairman: boolean;
  /** What their company's buildings add to long and short, in percent. */
  bonus: number;
}

/** A seller pays so much of the proceeds. */
export const SALE_FEE = 0.05;
/** The least part of all shares that can be sold at once. */
const LEAST_SALE = 0.01;
/** The largest part of all shares that can be sold at once. */
const MOST_SALE = 0.05;
/** The largest part of all shares that can be bought at once. */
const MOST_PURCHASE = 0.015;

export const stageOf = (id: number): Row<'tb_qy_jingjichang'> | null => Template.getQy_jingjichangTempById(id);
/** What the chairman may do: free longs, shorts and purchases a day, percent for long and for short, percent for all of their group. */
const powers = (): readonly number[] => Template.getConfigTempById(1).boos_prower;

/** What a company's next stage asks for: its worth, the owner's part of the shares in percent, their city block, their place in the ranking. */
export const meets = (kind: number, value: number, { worth, part, block, rank }: { worth: number; part: number; block: number; rank: number }): boolean =>
  kind === 4 ? rank > 0 && rank <= value : ({ 1: worth, 2: part, 3: block }[kind] ?? 0) >= value;

// ---- Buying and selling -----------------------------------------------------------------------------------------------------

/** So many shares of their own company somebody may hold at most, and must keep at least. */
export const mostOwn = ({ tempID, totalCount }: Shares): number => Math.floor((totalCount * (stageOf(tempID)?.myseself_place[1] ?? 0)) / 100);
const leastOwn = ({ tempID, totalCount }: Shares): number => Math.floor((totalCount * (stageOf(tempID)?.myseself_place[0] ?? 0)) / 100);

/** How many shares a purchase takes. */
export function purchase(shares: Shares, isOwn: boolean): number {
  const { tempID, price, count, totalCount, circulateCount } = shares;
  if (!price) return 0;
  const wanted = Math.min(Math.floor((stageOf(tempID)?.buy_stock ?? 0) / price), circulateCount);
  const allowed = isOwn ? Math.min(wanted, mostOwn(shares) - count) : wanted;
  return Math.max(0, Math.min(allowed, Math.floor(MOST_PURCHASE * totalCount)));
}

/** The least and the most that a sale takes. */
export function saleRange(shares: Shares, isOwn: boolean): [least: number, most: number] {
  const { count, totalCount } = shares;
  if (count <= 0) return [0, 0];
  const free = isOwn ? count - leastOwn(shares) : count;
  const within = (part: number): number => Math.max(0, Math.min(Math.floor(part * totalCount), free, count));
  return [within(LEAST_SALE), within(MOST_SALE)];
}

/** Who holds less can't sell. */
export const isTooFew = ({ count, totalCount }: Shares): boolean => count < LEAST_SALE * totalCount;

/** How many shares go when somebody wants to sell so many: what would be left of others' could never be sold, and would keep its place, so it goes too. */
export function saleOf(shares: Shares, isOwn: boolean, wanted: number): number {
  const [least, most] = saleRange(shares, isOwn);
  const some = Math.max(least, Math.min(wanted, most));
  return some && !isOwn && isTooFew({ ...shares, count: shares.count - some }) ? shares.count : some;
}

/** Purchases of other shares that a stage allows a day. */
export const otherPurchases = (stage: Row<'tb_qy_jingjichang'> | null, vip: number): number => (stage?.buy_market1 ?? 0) + vipRow(vip).qiye_common_buy;

/** Purchases of today, and how many are allowed. */
export function purchases({ stock, vip }: Trader, isOwn: boolean): [used: number, allowed: number] {
  if (isOwn) return [stock.GetStockBuyCount(), vipRow(vip).qiye_common_mine + stock.GetStockAddBuyCount()];
  return [stock.GetStockBuyOtherCount(), otherPurchases(stageOf(stock.GetStockId()), vip) + stock.GetStockAddBuyOtherCount()];
}

/** Whether the chairman pays nothing for the next purchase. */
export const isFreePurchase = (trader: Trader, isOwn: boolean): boolean =>
  !isOwn && trader.isChairman && trader.stock.GetStockBuyOtherCount() < freePurchases();
export const freePurchases = (): number => powers()[2];

/** Diamonds for each more purchase of a day. */
export const extraPurchases = (vip: number, isOwn: boolean): readonly number[] => (isOwn ? vipRow(vip).qiye_common_time2 : vipRow(vip).qiye_common_time1);

// ---- Long and short ---------------------------------------------------------------------------------------------------------

/** Somebody pushes the price of their own company up, or that of another one up or down. */
export type PricePush = 'own' | 'long' | 'short';

/** From one stage to the next a push works by so much better, or worse. */
const GAP = 1 / 4;
/** How far one push moves a price at most. */
const HIGHEST = 1.03;
const LOWEST = 0.95;

/** How often somebody has pushed today, and what the next time costs. */
export interface PushTerms {
  used: number;
  /** Only the chairman has free ones. */
  free: number;
  /** Pushes that were paid for, and how many there may be. */
  paid: number;
  most: number;
  isOver: boolean;
  /** 1 diamonds, else dollars; and how many. */
  cost: [currency: number, amount: number];
}

export function pushTerms({ stock, vip, isChairman }: Trader, push: PricePush): PushTerms {
  const row = vipRow(vip);
  const [prices, used, free] = {
    own: [row.qiye_special_mine, stock.GetStockTraderCount(), 0] as const,
    long: [row.qiye_special_more, stock.GetStockTraderOtherCount(), isChairman ? powers()[0] : 0] as const,
    short: [row.qiye_special_down, stock.GetStockTraderOtherEmptyCount(), isChairman ? powers()[1] : 0] as const,
  }[push];
  const offers = prices.length / 2;
  const paid = Math.max(0, used - free);
  const most = push === 'own' ? row.qiye_special_time[0] + (stageOf(stock.GetStockId())?.buy_market2 ?? 0) : offers;
  const next = 2 * Math.min(paid, offers - 1);
  return { used, free, paid, most, isOver: paid >= Math.min(most, offers), cost: used < free ? [1, 0] : [prices[next], prices[next + 1]] };
}

/** Where a push brings a price, and with how many shares. They only pass through: a push makes no new ones. */
export function pushTo(trader: Trader, shares: Shares, push: PricePush, ownerVip: number): { price: number; count: number } {
  const { price, totalMoney, totalCount, tempID } = shares;
  const own = stageOf(trader.stock.GetStockId());
  const stage = stageOf(tempID);
  if (!own || !stage || !totalMoney) return { price, count: 0 };
  const isShort = push === 'short';
  const place = Number(isShort);
  const distance = Math.abs(own.id - tempID) * GAP;
  const gap = isShort ? Math.max(-0.75, -distance) : Math.min(1, distance);
  const percent =
    (trader.withChairman ? powers()[5] : 0) +
    (trader.isChairman ? powers()[3 + place] : 0) +
    vipRow(trader.vip).qiye_special_effect[place] +
    (isShort ? own.big_buy_effect2 : own.big_buy_effect1) +
    trader.bonus;
  const force = ((own.big_buy_stock * (isShort ? own.big_buy_market2 : own.big_buy_market1)) / 10000) * (1 + percent / 100 + gap);
  const aim = isShort
    ? Math.max((price * (totalMoney - force) * (1 - vipRow(ownerVip).qiye_special_jianmian / 100)) / totalMoney, LOWEST * price, stage.min_price)
    : Math.min((price * (force + totalMoney)) / totalMoney, HIGHEST * price, stage.max_price);
  const count = Math.floor(100 * Math.abs(1 - aim / price) * own.big_buy_number);
  return { price: aim, count: Math.max(0, Math.min(count, stage.stock_number_max - totalCount)) };
}

/** Whether a price can't be pushed any further. */
export function isAtLimit({ tempID, price }: Shares, push: PricePush): boolean {
  const stage = stageOf(tempID);
  return !stage || (push === 'short' ? price <= stage.min_price : price >= stage.max_price);
}
