/** The mystery shop of a player as it is kept. All lists have one entry for each place on the shelf. */
export interface MysteryShopInfo {
  /** The row from which the goods come. */
  id: number;
  /** Which good of the row it is, from 1. */
  good_indexs: number[];
  /** How many of it were bought. */
  buy: number[];
  /** Tenths of the full price. */
  prob: number[];
}
