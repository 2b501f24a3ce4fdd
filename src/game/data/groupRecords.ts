// What the server tells of groups, as texts.

/** A group in a list. */
export interface GroupListEntry {
  guid: string;
  name: string;
  level: number;
  master_name: string;
  total_member: number;
  icon_id: number;
  /** Place in the ranking, and the takings that it goes by: in rankings only. */
  rank?: number;
  ticket?: number;
}

/** Somebody who would like to join. */
export interface GroupApplyEntry {
  guid: string;
  name?: string;
  vip?: number;
  level?: number;
  head?: string;
  /** City block. */
  jiequ?: number;
}

/** The group's shop; what belongs together stands at the same place of the lists. */
export interface GroupShopInfo {
  /** Pairs of item and count. */
  goodIds: number[];
  /** How often each member may buy it; 0 for ever. */
  limit: number[];
  /** Pairs of what is paid and how many. */
  cost: number[];
}

/** Somebody who gave a page of a contract. */
export interface DonorInfo {
  guid: string;
  name: string;
  head: string;
  lv: number;
}
