import { trained, usualStage } from '../../src/game/data/growth';

export { trained, usualStage };

/*
 * How numbers grow over the career. A career has 30 blocks, five of each type; a star of the block is trained to its level cap; prices and
 * incomes are counted in what the block calls a handful of money. A diamond is worth one and a half of them, a hit fifty diamonds.
 */

export const BLOCKS = 30;

/** 1, 2 … n. */
export const upTo = (n: number) => Array.from({ length: n }, (_, index) => index + 1);

/** Rounded to two digits, as prices are written: 4700, 52000. */
export function price(amount: number): number {
  const unit = 10 ** Math.max(0, Math.floor(Math.log10(Math.max(1, amount))) - 1);
  return Math.round(amount / unit) * unit;
}

/** A handful of dollars at a place of the career; 1 is the first block, fractions lie between two. */
export const handful = (block: number) => price(1000 * 1.38 ** (block - 1));

/** How far stars may be trained. */
export const levelCap = (block: number) => 10 * block;
/** How far in the last block, where nothing else is left to climb. */
export const TOP_LEVEL = 360;
/** The block at which a star level is usual. */
export const blockOfLevel = (level: number) => Math.max(0.2, level / 10);

/** What a film usually takes in at a block, by box-office class from ordinary to mythical. */
export const takings = (block: number) => [20, 40, 75, 130, 220, 400].map((handfuls) => handfuls * handful(block));

/** All start values of a star together, by grade. */
export const startValues: Record<number, number> = { 3: 80, 4: 100, 5: 126, 6: 160 };
/** How a star's four attributes share them, the best one first. */
export const shares = [0.36, 0.27, 0.21, 0.16];
/** What one stage of advancement adds to the two best attributes, in parts of the start value. */
export const advanced = (stage: number) => 0.4 + 0.02 * stage;

/** The best attribute of a well kept four-star star at a block: what films, rivals and venues are measured by. */
export function usualAttribute(block: number): number {
  const gains = upTo(usualStage(block)).reduce((sum, stage) => sum + advanced(stage), 0);
  const extras = 1 + 0.035 * Math.max(0, block - 6);
  return Math.round(startValues[4] * shares[0] * (trained(levelCap(block) - 3) + gains) * extras);
}
/** All attributes of such a star together. */
export const usualAbility = (block: number) => Math.round(usualAttribute(block) * 2.6);

/** The score of a usual team: five stars that are looked after, and what stands behind them. Rivals and venues are measured by it. */
export const teamScore = (block: number) => usualAbility(block) * (2.6 + Math.min(2.4, block * 0.2));

/** Picks by number, the same in every build: spreads rows over a list without a pattern that players notice. */
export const pick = <T>(list: readonly T[], n: number): T => list[(((n * 7919 + 104729) % 1000003) + (n % 13) * 31) % list.length];
