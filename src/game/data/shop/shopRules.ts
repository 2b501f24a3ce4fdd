import type { Row } from '../Template';

/* What the shop asks for. The game shows it, and the server goes by it. */

/** So much of a good is sold at a time, at most. */
export const MOST_AT_ONCE = 999;

/** From a pack to its free reward. */
export const FREE_PACK = 7;

/** Purchases of a day that a VIP level allows; 0 is without an end. */
export const purchasesOf = ({ limit }: Row<'tb_shop'>, vip: number): number => limit[vip - 1] ?? 0;

/** Diamonds for one of a good. Those with a limit grow dearer with each purchase of the day. */
export function shopPrice(row: Row<'tb_shop'>, vip: number, bought: number): number {
  return purchasesOf(row, vip) && bought ? row.first_cost[bought === 1 ? 3 : 5] : row.cost;
}
