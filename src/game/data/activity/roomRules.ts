import { Sync } from '../../../utils/Sync';
import { chancesLeft, type Studies, type Team } from '../quest/chancesLeft';
import { stepOf } from '../stepOf';
import { Template, type Row } from '../Template';

/* The activity room, as the game shows it and the server counts it. */

/** Kinds of daily tasks whose deed comes to an end one day. */
const ENDING: { readonly [type: number]: string } = { 4: 'training', 7: 'waves', 10: 'experience', 11: 'reading' };

/** Whether a player who has done so much of a task today has finished it, or still can. */
export const isWithinReach = ({ type, goal }: Pick<Row<'tb_mrrw'>, 'type' | 'goal'>, done: number, player: Studies, team: Team): boolean =>
  done >= goal || done + (chancesLeft[ENDING[type]]?.(player, team) ?? Infinity) >= goal;

/** Activity points at which the chests open. */
export const CHESTS = [20, 40, 60, 80, 100];
/** All that is left of the wheel costs four fifths. */
const AT_ONCE = 0.8;

/** Days of a round of the sign-in. */
export const SIGN_DAYS = 14;
/** Day of the sign-in that began then, from 1 on. */
export const signDay = (begin: number, now: number): number => Math.floor((now - begin) / Sync.DAY_SECONDS) + 1;

/** What the wheel costs, by what is still on it: coins for one draw and for all that is left, diamonds for other things. */
export function wheelPrices(marks: readonly number[], changes: number): { once: number; all: number; change: number } {
  const { rotary_cost, rotary_refresh } = Template.getConfigTempById(1);
  const drawn = marks.filter((mark) => !mark).length;
  return {
    once: rotary_cost[drawn],
    all: Math.ceil(AT_ONCE * rotary_cost.slice(drawn).reduce((sum, coins) => sum + coins, 0)),
    change: changes ? stepOf(rotary_refresh, changes) : 0,
  };
}
