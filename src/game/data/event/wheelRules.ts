import { ITEM_TYPE_STAR } from '../../object/slots/item';
import { item } from '../item';
import { Template, type Row } from '../Template';

/* The wheels of the events. Their prizes are triples of item, count and weight; diamonds count in hundredths of a jackpot. */

/** The first wheel for all among the drops. */
const FIRST_WHEEL = 417;
/** Grade of the stars for whom there is a voucher. */
const GREATEST = 6;

/** What the wheel for all holds, by its number. */
export const openingPrizes = (wheel: number): readonly number[] => Template.getDropTempById(FIRST_WHEEL + wheel)?.round ?? [];

/** The place of a wheel's greatest star among the numbers of its prizes; -1 without one. */
const placeOfStar = (prizes: readonly number[]): number =>
  prizes.findIndex((id, place) => {
    const row = place % 3 ? null : Template.getItemTempById(id);
    return row?.type === ITEM_TYPE_STAR && row.quality === GREATEST;
  });

/** The card of a wheel's greatest star. */
export const starOfWheel = (prizes: readonly number[]): Row<'tb_item'> | null => Template.getItemTempById(prizes[placeOfStar(prizes)]);

/** What a wheel shows: a voucher instead of its greatest star to those who have signed them. */
export function shownPrizes(prizes: readonly number[], signed: boolean): number[] {
  const star = signed ? placeOfStar(prizes) : -1;
  return prizes.map((value, place) => (place === star ? item.starVoucher : value));
}

/** Pairs of item and count with the diamonds that their shares of a jackpot are worth. */
export const sharesWorth = (pairs: readonly number[], jackpot: number): number[] =>
  pairs.map((value, place) => (place % 2 && pairs[place - 1] === item.diamonds ? Math.floor((jackpot * value) / 100) : value));

/** What a draw costs somebody who holds so many of a coin: coins, and diamonds for those that are missing. */
export function drawCost(held: (coin: number) => number): { coin: Row<'tb_item'>; coins: number; held: number; diamonds: number } {
  const [id, coins] = Template.getConfigTempById(1).kf_cj_cost;
  const coin = Template.getItemTempById(id)!;
  const price = (count: number): number => Math.floor(coin.buy_price * count);
  return { coin, coins, held: held(id), diamonds: price(coins) - price(Math.min(held(id), coins)) };
}
