import type { Row } from './Template';

/** How far a player has come, as far as it opens systems. */
export interface Progress {
  /** Step of the tutorial. */
  step: number;
  /** Number of the main quest. */
  quest: number;
  block: number;
  /** Level of a building of the company. */
  building(which: number): number;
}

/** A player, as far as that tells how far they have come. */
export interface Career {
  GetNewYinDaoId(): number;
  GetZhuXianId(): number;
  GetCurJieQu(): number;
  GetQiYeBuildLevel(building: number): number;
}

export const progressOf = (player: Career): Progress => ({
  step: player.GetNewYinDaoId(),
  quest: player.GetZhuXianId(),
  block: player.GetCurJieQu(),
  building: (which) => player.GetQiYeBuildLevel(which),
});

/** What opens a system, by the number in its row. */
const conditions: Record<number, (row: Row<'tb_open'>, progress: Progress) => boolean> = {
  1: ({ guide }, { step }) => step >= guide,
  2: ({ task }, { quest }) => quest > task,
  3: ({ rank }, { block }) => block >= rank,
  4: ({ js_id }, progress) => js_id.length === 2 && progress.building(js_id[0]) >= js_id[1],
};

/** Whether a player has come far enough for a system. */
export const opensSystem = (row: Row<'tb_open'>, progress: Progress): boolean => conditions[row.condition]?.(row, progress) ?? false;

/** The systems that rules ask for, by their rows. */
// prettier-ignore
export const systems = {
  SYS_OPEN_XINGTAN: 1, SYS_OPEN_FILM: 2, SYS_OPEN_STAR: 3, SYS_OPEN_QUEST: 4, SYS_OPEN_STAR_JINXIU: 5, SYS_OPEN_DAOYUAN: 6, SYS_OPEN_DAOYUAN_ZUOPIN: 7,
  SYS_OPEN_STAR_SZ: 8, SYS_OPEN_SHICHANG: 9, SYS_OPEN_XUANCHUAN: 10, SYS_OPEN_GAME_CENTER: 11, SYS_OPEN_GROUP: 12, SYS_OPEN_FEST_FILM: 13, SYS_OPEN_XIEZHU: 14,
  SYS_OPEN_SHENGCHAN: 15, SYS_OPEN_UN_LOCK_SCB: 16, SYS_OPEN_UN_LOCK_XCB: 17, SYS_OPEN_UN_LOCK_DY: 18, SYS_OPEN_UN_LOCK_XHYC: 19, SYS_OPEN_UN_LOCK_GW: 20,
  SYS_OPEN_UN_LOCK_ZJ: 21, SYS_OPEN_UN_LOCK_WPDJ: 22, SYS_OPEN_UN_LOCK_YXTZ: 23, SYS_OPEN_UN_LOCK_SS: 24, SYS_OPEN_UN_LOCK_BW: 25,
} as const;
