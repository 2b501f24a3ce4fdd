import { EnumToString } from '../../../src/game/data/EnumToString';
import { item } from '../../../src/game/data/item';
import { worthOf } from '../../../src/game/data/event/wheelRules';
import { MAX_ACTIVITY_COUNT } from '../../../src/game/object/slots/activity';
import { MathU } from '../../../src/utils/MathU';
import { announce } from '../../notices';
import { town } from '../../people';
import { later } from '../days';
import type { Hooks } from '../hooks';
import type { World } from '../../World';

/* The jackpots of the wheels, from which all draws of the town are fed. */

/** That of the wheel for all; those before belong to the themed events, by their places. */
export const OPENING_POT = MAX_ACTIVITY_COUNT;

const FIRST = 20_000;
/** What a draw adds, and what the town does. */
const DRAW = 25;
const TOWN = [20, 60] as const;
/** Here somebody of the town wins a part: with more than 42,000 a draw would be worth more than it costs. */
const FULL = { at: 30_000, part: 20 };
/** Seconds until a win is taken out. Clients work out its worth with the jackpot that they see when they hear of it. */
const SHRINKS = 2;

const board = (world: World) => world.object('globalobject', 'global');

const jackpotOf = (world: World, pot: number): number => (pot === OPENING_POT ? board(world).GetXSZPJiangChi() : board(world).GetYunYingZpJiangChi(pot));

function add(world: World, pot: number, diamonds: number): void {
  const left = Math.max(0, jackpotOf(world, pot) + diamonds);
  if (pot === OPENING_POT) board(world).SetXSZPJiangChi(left);
  else board(world).SetYunYingZpJiangChi(pot, left);
}

/** Those that nobody has fed yet. */
export function openJackpots(world: World): void {
  for (let pot = 0; pot <= OPENING_POT; pot++) if (!jackpotOf(world, pot)) add(world, pot, FIRST);
}

/** Somebody draws. */
export const feedJackpot = (world: World, pot: number): void => add(world, pot, DRAW);

/** Pairs of item and count with what their shares of a jackpot are worth, which then is taken out of it. */
export function takeShares(world: World, pot: number, pairs: readonly number[]): number[] {
  const goods = worthOf(pairs, jackpotOf(world, pot));
  const diamonds = goods.reduce((sum, count, place) => sum + (place % 2 && goods[place - 1] === item.diamonds ? count : 0), 0);
  if (diamonds) later(world, SHRINKS, 'jackpotWon', { pot, diamonds });
  return goods;
}

/** The town draws too. */
export function playAlong(world: World, pot: number): void {
  add(world, pot, MathU.randomRange(...TOWN));
  const jackpot = jackpotOf(world, pot);
  if (jackpot < FULL.at) return;
  const won = Math.floor((jackpot * FULL.part) / 100);
  add(world, pot, -won);
  const people = town(world);
  const { name } = people[MathU.randomRange(0, people.length - 1)];
  announce(world, `{0}转动幸运转盘，抱走了${won}颗钻石！`, EnumToString.getAllName(name));
}

export const jackpotHooks: Hooks = {
  deeds: { jackpotWon: (world, { pot, diamonds }: { pot: number; diamonds: number }) => add(world, pot, -diamonds) },
};
