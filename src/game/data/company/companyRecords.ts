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

/** A line of news about a company's shares. Those of other companies name the guid `p_guid` and have no head. */
export interface StockNoticeInfo {
  /** In seconds. */
  time: number;
  /** What has happened, a row of tb_qy_word. */
  id: number;
  /** By how much the price has changed. */
  diff: number;
  price: number;
  count: number;
  /** Somebody else whom the line speaks of, and who has done it; both as they are stored. */
  f_name: string;
  p_name: string;
  /** The stage at that time. */
  stock_id: number;
  money: number;
  p_head?: string;
  guid?: string;
  p_guid?: string;
  jiequ_id: number;
}

/** A company as those who look at it see it. */
export interface StockQueryInfo {
  guid: string;
  head: string;
  name: string;
  /** Its stage. */
  id: number;
  price: number;
  /** Shares for sale, those of the owner, and all. */
  circulate: number;
  hold: number;
  total: number;
  /** What it is worth. */
  market: number;
  vip: number;
  logs: StockNoticeInfo[];
  /** One more than the place of the newest line. */
  log_index: number;
}

/** A company in a ranking or in the lists of the market. */
export interface StockRankEntry {
  guid: string;
  head: string;
  name: string;
  /** Its stage. */
  id: number;
  price: number;
  worth: number;
  /** What it was worth an hour ago. */
  old_worth: number;
  circulate: number;
}

export interface StockRankListInfo {
  /** The player's own place; without one the list does not tell. */
  rank?: number;
  ranks: StockRankEntry[];
  type: number;
  total_page: number;
}

/** A company that was found, with its place among all. */
export type StockFindRankInfo = Omit<StockRankEntry, 'price'> & { rank: number };

/** Somebody on the council. */
export interface StockCelebrityInfo {
  guid: string;
  name: string;
  head: string;
}

/** What a ranking earned. */
export interface StockRankAwardInfo {
  rank: number;
  /** Until when it can be taken, and when it was taken last. */
  time: number;
  get_time: number;
  /** The grade whose ranking it was; 0 for that of all companies. */
  grade: number;
}
