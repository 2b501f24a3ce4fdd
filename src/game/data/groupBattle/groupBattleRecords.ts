/* The battle of the groups, as the server tells of it in JSON. */

/** A film in the battle order. */
export interface GroupFightQueueEntry {
  /** Its director. */
  guid: string;
  name: string;
  /** Address of the picture, encoded if it lies elsewhere. */
  head: string;
  juben_id: number;
  /** What it is called. */
  film?: string;
  /** It has a golden frame. */
  jinben: boolean;
  /** What it took, with its group's bonus. */
  ticket: number;
}

export interface GroupFightSide {
  name: string;
  lv: number;
  icon_id: number;
  /** What all its films took. */
  ticket: number;
  fight_list: GroupFightQueueEntry[];
  /** How often it used each of the three tools. */
  skill_num?: number[];
  win: 0 | 1;
  jifen: number;
}

/** A film in a duel. */
export interface GroupFightMember {
  guid: string;
  juben_id: number;
  jinben: boolean;
  /** What it had left, what it took, and what it loses now. */
  ticket: number;
  max_ticket: number;
  sub_ticket: number;
  win: boolean;
  /** Wins in a row, with this one. */
  win_count: number;
  /** A tool lets it stay for one more duel. */
  use_skill: boolean;
}

export interface GroupFightRound {
  self_member: GroupFightMember;
  rival_member: GroupFightMember;
}

/** A whole battle, as one of the groups sees it. */
export interface GroupFightData {
  total_round: number;
  fight: GroupFightRound[];
  self_jituan: GroupFightSide;
  rival_jituan: GroupFightSide;
}

export interface JiFenRankEntry {
  guid: string;
  name: string;
  lv: number;
  icon_id: number;
  jifen: number;
  /** Likes. */
  dianzan: number;
}

export interface JiFenRankData {
  /** The best first. */
  ranks: JiFenRankEntry[];
  /** 0 when the own group is not among them. */
  my_rank: number;
  jifen: number;
}

/** A battle of the past. */
export interface GroupFightLogEntry {
  /** In seconds. */
  tm: number;
  jifen: number;
  rival_guid: string;
  rival_name: string;
  rival_jifen: number;
  win: 0 | 1;
}
