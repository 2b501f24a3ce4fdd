/* How stars grow over the career. The tables are made with it, and the game works with it. */

/** How often its start value an attribute counts after training to a level. */
export const trained = (level: number): number => 1 + (level - 1) / 10;

/** The stage of advancement that is usual at a block. */
export const usualStage = (block: number): number => Math.min(25, Math.floor(block * 0.85));
