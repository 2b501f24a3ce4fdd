import { pairsOf } from '../pairs';
import { Template, type Row } from '../Template';

/* What themed events sell. The game shows it, and the server goes by it. */

/** Diamonds for a pack, with its discount. */
export const packCost = ({ price, rebate }: Row<'tb_hd_qmlb'>): number => Math.floor((price * rebate) / 100);

/** What an item holds that is opened: pairs of item and count. */
export const contentOf = (id: number): number[] =>
  (Template.getItemTempById(id)?.id_drops ?? []).flatMap((drop) => (Template.getDropTempById(drop)?.round ?? []).filter((_, place) => place % 3 < 2));

/** A pack that gets cheaper the more people buy it. */
export interface GroupOffer {
  base_price: number;
  discount_price: number;
  item_count: number;
  /** Purchases of everybody so far. */
  buy_count: number;
  /** What the player has paid, once for each purchase. */
  buy_info: number[];
}
/** By item. */
export type GroupOffers = { [item: string]: GroupOffer };

/** From so many purchases on, so many percent are left of the price: the steps of that discount. */
export const groupSteps = (): { count: number; percent: number }[] =>
  pairsOf(Template.getConfigTempById(1).zt_tg_discount).map(([count, percent]) => ({ count, percent }));

/** What somebody gets back who has bought before it was as cheap as now. */
export const cashBack = (offers: GroupOffers): number =>
  Object.values(offers).reduce((sum, { discount_price, buy_info }) => sum + buy_info.reduce((more, paid) => more + Math.max(0, paid - discount_price), 0), 0);
