/* What the server tells of groups, as JSON. Names are written as they are stored. */

/** A group in a list, to join or by rank. */
export interface GroupListEntry {
  /** Its id, as requests name it. */
  guid: string;
  name: string;
  level: number;
  master_name: string;
  total_member: number;
  icon_id: number;
  /** From 1; 0 for none. */
  rank: number;
  /** What its members' films have taken this week. */
  ticket: number;
}

/** Somebody who would like to join. */
export interface GroupApplyEntry {
  guid: string;
  name?: string;
  vip?: number;
  level?: number;
  /** Encoded. */
  head?: string;
  /** City block. */
  jiequ?: number;
}

/** The film with which a member enters the battle. */
export interface FightJuBen {
  /** Its script. */
  id: number;
  name: string;
  ticket: number;
}

/** Places of the members who fight, in the order of battle. */
export type BuZhenList = number[];

/** Stands in the place of a rival when there is none. */
export const ROBOT_GUID = 'robot';

/** The rival of the present battle. */
export interface BattleEnemyInfo {
  guid: string;
  name: string;
  lv: number;
  icon_id: number;
  /** What its films have taken, without its bonus. */
  ticket: number;
  /** For a rival of the town: that in percent of what its opponent's films take. */
  measure?: number;
  hype_exp: number;
  /** How often it has used the first battle tool. */
  use_tool1: number;
  /** Films, and seats on top of those of its level. */
  num: number;
  add_num: number;
  /** The face of whoever leads it; older records don't tell. */
  head?: string;
  sex?: number;
}

/** Who has given somebody a page of a contract. */
export interface DonorInfo {
  guid: string;
  name: string;
  /** Encoded. */
  head: string;
  lv: number;
}
export type DonorInfoList = DonorInfo[];

/** The goods of a group's shop. */
export interface GroupShopInfo {
  /** Pairs of item and count. */
  goodIds: number[];
  /** How often each can be bought; 0 = always. */
  limit: number[];
  /** Pairs of item and count. */
  cost: number[];
}
