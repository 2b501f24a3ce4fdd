import { sumIn } from '../../../src/game/data/pairs';
import { EnumToString } from '../../../src/game/data/EnumToString';
import { item } from '../../../src/game/data/item';
import { sharesWorth } from '../../../src/game/data/event/wheelRules';
import { MAX_ACTIVITY_COUNT } from '../../../src/game/object/slots/activity';
import { MathU } from '../../../src/utils/MathU';
import { announce } from '../../notices';
import { town } from '../../people';
import { later } from '../days';
import type { Hooks } from '../hooks';
import type { World } from '../../World';

/*
 * The jackpots of the wheels, from which all draws of the town are fed. What is won leaves them at once, but for a moment clients still see
 * what was there before: with that they work out what a share is worth.
 */

/** The jackpot of the wheel for all; the numbers before it are those of the themed events, by their places. */
export const OPENING_POT = MAX_ACTIVITY_COUNT;

const FIRST = 20_000;
/** What a draw adds, and what the town does. */
const DRAW = 25;
const TOWN = [20, 60] as const;
/** Here somebody of the town wins a part: with more than 42,000 a draw would be worth more than it costs. */
const FULL = { at: 30_000, part: 20 };
/** Seconds until clients see that something was won. */
const SHRINKS = 2;

const board = (world: World) => world.object('globalobject', 'global');

/** What clients see of a jackpot. */
const shownOf = (world: World, pot: number): number => (pot === OPENING_POT ? board(world).GetXSZPJiangChi() : board(world).GetYunYingZpJiangChi(pot));
function show(world: World, pot: number, diamonds: number): void {
  if (pot === OPENING_POT) board(world).SetXSZPJiangChi(diamonds);
  else board(world).SetYunYingZpJiangChi(pot, diamonds);
}

/** What is missing from the jackpots that clients see, by their places. */
const wonFrom = (world: World) => world.note<{ [pot: number]: number }>('jackpots', {});

const jackpotOf = (world: World, pot: number): number => shownOf(world, pot) - (wonFrom(world)[pot] ?? 0);

/** Gives every jackpot that nobody has fed yet its first diamonds. */
export function openJackpots(world: World): void {
  for (let pot = 0; pot <= OPENING_POT; pot++) if (!shownOf(world, pot)) show(world, pot, FIRST);
}

/** Somebody draws. */
export function feedJackpot(world: World, pot: number, diamonds = DRAW): void {
  show(world, pot, shownOf(world, pot) + diamonds);
  const jackpot = jackpotOf(world, pot);
  if (jackpot < FULL.at) return;
  const won = Math.floor((jackpot * FULL.part) / 100);
  show(world, pot, shownOf(world, pot) - won);
  const { name } = MathU.oneOf(town(world));
  announce(world, `{0}在${pot === OPENING_POT ? '全民抽奖' : '大奖转盘'}中抱走了${won}颗钻石！`, EnumToString.getAllName(name));
}

/** Takes shares of a jackpot out of it. Returns the pairs of item and count with the diamonds that they are worth. */
export function takeShares(world: World, pot: number, pairs: readonly number[]): number[] {
  const jackpot = jackpotOf(world, pot);
  const goods = sharesWorth(pairs, jackpot);
  const diamonds = sumIn(goods, item.diamonds);
  if (diamonds) {
    show(world, pot, jackpot);
    wonFrom(world)[pot] = diamonds;
    later(world, SHRINKS, 'jackpotWon', { pot });
  }
  return goods;
}

/** The town draws too. */
export const playAlong = (world: World, pot: number): void => feedJackpot(world, pot, MathU.randomRange(...TOWN));

export const jackpotHooks: Hooks = {
  deeds: {
    jackpotWon(world, { pot }: { pot: number }) {
      show(world, pot, jackpotOf(world, pot));
      delete wonFrom(world)[pot];
    },
  },
};
