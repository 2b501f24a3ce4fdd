/* What the server tells of other people, as JSON. */

/** A player whom somebody may want to know, as lists of them show one. */
export interface PersonRecord {
  guid: string;
  /** As it is stored. */
  name: string;
  /** Address of the picture, encoded if it lies elsewhere. */
  head: string;
  sex: number;
  vip: number;
  lv: number;
  /** City block. */
  jiequ: number;
  /** The viewer has asked them already. */
  is_apply: boolean;
  /** It is the viewer. */
  isSelf?: boolean;
}

export interface ProfileFilm {
  id: number;
  /** How it did, from 1 to 6. */
  play_type: number;
  ticket: number;
  name: string;
}

export interface ProfileStar {
  id: number;
  name: string;
  lv: number;
  stage: number;
  /** Marks of the star. */
  stars: number;
}

export interface ProfileCar {
  /** The star who drives it. */
  id: number;
  lv: number;
  stage: number;
  skin: number;
  attr: number;
}

/** Everything that somebody lets others see. Its lists begin with the best: pages show the first ones. */
export interface PlayerProfileInfo {
  guid: string;
  name: string;
  lv: number;
  sex: number;
  vip: number;
  head: string;
  jituan_name: string;
  playerId: string;
  /** In seconds. */
  reg_time: number;
  jiequ: number;
  area: string;
  /** Awards won, by kind from 0. */
  trophy_info: number[];
  juben_info: ProfileFilm[];
  star_info: ProfileStar[];
  /** Films by how they did. */
  ticket_info: number[];
  mount_info: ProfileCar[];
  is_friend: boolean;
  is_apply: boolean;
}

/** A line between two friends. */
export interface PrivateChatMessage {
  /** Who wrote it. */
  talk_guid: string;
  message: string;
  /** In seconds. */
  time: number;
}

/** The star whom somebody lends to friends. */
export interface GuestRecord {
  id: number;
  name: string;
  lv: number;
  /** Pairs of attribute and value, by attribute from 0. */
  attr: number[];
}

/** Two who work together, and how far their tasks are. */
export interface TeamTaskInfo {
  /** The stages that are behind them. */
  jieduan: number;
  /** Their intimacy. */
  qmValue: number;
  target_info: { guid: string; name: string; head: string; sex: number; area: string; jqLevel: number; level: number };
  my_info: { name: string; head: string };
  task_1: TeamTask[];
  task_2: TeamTask[];
  task_3: TeamTask[];
  task_4: TeamTask[];
}

export interface TeamTask {
  id: number;
  count: number;
}

/** Somebody who would like to work with the player. */
export interface TeamTaskInviteInfo {
  guid: string;
  head: string;
  level: number;
  name: string;
  vip: number;
  jqLevel: number;
  /** Their intimacy. */
  qmValue: number;
}
