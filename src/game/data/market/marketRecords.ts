// What the server writes about battles and duels, as clients read it.

/** A star in a battle. */
export interface BattleStarInfo {
  id: number;
  lv: number;
  name: string;
  /** What they count for in the beginning. */
  score: number;
  /** Marks, 0 to 6. */
  star: number;
}

/** One of two sides. */
export interface BattleSideInfo {
  /** As it is stored. */
  name: string;
  guid: string;
  head: string;
  /** What its stars count for together. */
  score: number;
  /** In the order in which they fight. */
  star_info: BattleStarInfo[];
  /** Stars whose talents have helped. */
  talent_list: number[];
}

/** A battle for a venue. */
export interface BattleResultInfo {
  my_info: BattleSideInfo;
  t_info: BattleSideInfo;
  /** 1 if the player has won. */
  result: number;
}

/** A duel, and what it has changed. */
export interface DuelResultInfo extends BattleResultInfo {
  /** Points after it, and by how many they have changed. */
  jifen: number;
  add_jifen: number;
  /** What a win brings, as pairs of item and count. */
  reward: number[];
  rank_reward: number[];
  /** 0 for none. */
  my_cur_rank: number;
}

/** A battle that was seen, as the page of its outcome gets it. */
export interface BattleOutcomeInfo {
  rival_jituan: BattleSideInfo;
  self_jituan: BattleSideInfo;
  result: number;
}

export interface DuelOutcomeInfo extends BattleOutcomeInfo, Pick<DuelResultInfo, 'jifen' | 'add_jifen' | 'reward' | 'rank_reward'> {
  rank: number;
}

/** Somebody whom a player may challenge. */
export interface TrumpCardRivalInfo {
  guid: string;
  name: string;
  sex: number;
  /** Address of the picture; older records have none. */
  head?: string;
  /** Points. */
  jifen: number;
}

/** A duel of a player. */
export interface TrumpCardLog {
  /** 1 if the player has challenged. */
  attack: number;
  win: number;
  /** The other one. */
  name: string;
  add_jifen: number;
  /** In seconds. */
  tm: number;
}

/** A season of a player. */
export interface TrumpCardSeasonLog {
  season: number;
  jifen: number;
  /** 0 for none. */
  rank: number;
  /** Its first and last second. */
  season_start: number;
  season_ent: number;
}

/** The best duellists. */
export interface TrumpCardRankInfo {
  /** 0 for none. */
  my_rank: number;
  ranks: { name: string; guid: string; head: string; val: number }[];
}
