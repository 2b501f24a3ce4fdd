import { Template } from '../Template';
import { vipRow } from './vipRow';

/* What money costs. The game shows it, and the server goes by it. */

/** City block from which on dollars can be bought. */
export const DOLLAR_BLOCK = 2;

/** Whether a player who lacks dollars can buy some. */
export const canBuyDollars = (block: number): boolean => block >= DOLLAR_BLOCK;

/** How often a day. */
export const dollarPurchases = (vip: number): number => vipRow(vip).dollars_buy;

/** What a purchase of the day costs in diamonds and brings in a city block; 1 is the first. */
export function dollarPurchase(purchase: number, block: number): { diamonds: number; dollars: number } {
  const rows = Template.data.tb_dollars;
  const { cost, dollars } = rows[Math.min(Math.max(1, purchase), rows.length) - 1];
  return { diamonds: cost, dollars: blockDollars(dollars[1], block) };
}

/** What so much of the block's own money is worth there in dollars. */
export const blockDollars = (count: number, block: number): number => count * (Template.getJiequTempById(block)?.money ?? 0);

/** How many free rewards of a kind a day still allows, after so many. */
export const adsLeft = (kind: number, taken: number): number => Math.max(0, (Template.getAd_awardTempById(kind)?.count ?? 0) - taken);

/** The kind of free reward that a draw of the scouts is. */
export const FREE_DRAW = 3;
