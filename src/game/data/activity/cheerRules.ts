import { SEX_WOMAN } from '../../object/slots/playerdata';
import { stepOf } from '../stepOf';
import { Template } from '../Template';

/* Cheering for a star, as the game shows it and the server counts it. */

/** From this VIP level on a cheer costs less. */
const VIP = 2;
const VIP_PRICE = 0.9;

/** The two stars that a player can cheer for. On the first block they see whom they could cheer for on the next. */
export function cheerStars(block: number, sex: number): readonly number[] {
  if (block === 2) return sex >= SEX_WOMAN ? [27, 32] : [48, 5];
  return Template.getJiequTempById(Math.max(2, block))!.call_man;
}

/** What the light can stop at: an item, how many, and how often. */
export function cheerPrizes(star: number): [item: number, count: number, weight: number][] {
  const { call_star_4, call_star_5 } = Template.getCallTempById(1)!;
  const list = star ? call_star_5 : call_star_4;
  return Array.from({ length: list.length / 3 }, (_, slot) => list.slice(3 * slot, 3 * slot + 3) as [number, number, number]);
}

/** What cheering for one of the two costs and brings, after so many claims. */
interface CheerTerms {
  /** Diamonds for a turn. */
  cost: number;
  /** The favour for a claim, and its pages. */
  need: number;
  pages: number;
  /** Claims that are left. */
  left: number;
  /** Pages of all of them, and of those that there were. */
  stock: number;
  most: number;
}
export function cheerTerms(star: number, claims: number, vip: number): CheerTerms {
  const { call_cost_4, call_cost_5, call_count, call_reward, call_favor } = Template.getCallTempById(1)!;
  const price = stepOf(star ? call_cost_5 : call_cost_4, claims + 1);
  const pagesAfter = (done: number): number => stepOf(call_reward, done + 1);
  const stockAfter = (done: number): number => (done < call_count[star] ? pagesAfter(done) + stockAfter(done + 1) : 0);
  return {
    cost: vip >= VIP ? Math.floor(VIP_PRICE * price) : price,
    need: call_favor[2 * Math.min(claims, call_favor.length / 2 - 1) + 1],
    pages: pagesAfter(claims),
    left: Math.max(0, call_count[star] - claims),
    stock: stockAfter(claims),
    most: stockAfter(0),
  };
}
