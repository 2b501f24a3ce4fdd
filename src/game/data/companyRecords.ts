// What the server writes about companies, as clients read it.

/** A friend who has helped with an order. */
export interface QiYeXieZhuInfo {
  guid: string;
  /** As it is stored. */
  name: string;
  head: string;
  /** When, in seconds. */
  time: number;
}

/** Somebody's production. */
export interface QiYeShengChanInfo {
  /** The order. */
  id: number;
  exp: number;
  friends: QiYeXieZhuInfo[];
}
