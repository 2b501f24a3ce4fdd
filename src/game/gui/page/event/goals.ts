import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { DIAMONDS, type EventGoal } from '../../../data/event/eventRules';
import type { Goal } from '../../component/GoalRow';

const RECHARGE_SO_MUCH = 666;
const RECHARGE_JUST = 668;
const SPEND = 712;
const MISSING_DIAMONDS = 665;
const MISSING = 112;
const RECHARGED_SO_FAR = 106;
const GEMS = 111;
const SPENT_SO_FAR = 107;
const NOTHING_SPENT = 108;

/** How goals are worded. */
export interface Words {
  title(goal: number): string;
  /** What is missing, or how much is done. */
  progress(done: number, goal: number): string;
}

const gems = (count: number): string => `${HtmlFormat.addHtmlImg('ui/emoji/gem-stone.png', 28, 28)}${count}`;
const missing = (done: number, goal: number, say: (left: number) => string): string => (done < goal ? say(goal - done) : '');

/** Goals for what was recharged, for a single recharge, for diamonds that were spent, and for whatever is counted otherwise. */
export const recharging: Words = {
  title: (goal) => L.GetLang(RECHARGE_SO_MUCH, DIAMONDS * goal),
  progress: (done, goal) => missing(done, goal, (left) => L.GetLang(MISSING_DIAMONDS, DIAMONDS * left)),
};
export const singleRecharge: Words = { title: (goal) => L.GetLang(RECHARGE_JUST, DIAMONDS * goal), progress: (done, goal) => `${done}/${goal}` };
export const spending: Words = {
  title: (goal) => L.GetLang(SPEND) + gems(goal),
  progress: (done, goal) => missing(done, goal, (left) => L.GetLang(MISSING) + gems(left)),
};
export const counting = (title: (goal: number) => string): Words => ({ title, progress: (done, goal) => `${done}/${goal}` });

/** What was recharged so far, in yuan, and what was spent. */
export const rechargedSoFar = (yuan: number): string =>
  L.GetLang(RECHARGED_SO_FAR) + HtmlFormat.addHtmlColor(`${DIAMONDS * yuan}${L.GetLang(GEMS)}`, TeaStyle.COLOR_GREEN);
export const spentSoFar = (diamonds: number): string =>
  L.GetLang(SPENT_SO_FAR) +
  (diamonds ? HtmlFormat.addHtmlColor(gems(diamonds), TeaStyle.COLOR_GREEN) : HtmlFormat.addHtmlColor(L.GetLang(NOTHING_SPENT), TeaStyle.COLOR_ORANGE));

/** A goal of an event as a list shows it. */
export const shown = ({ row, state, done, goal }: EventGoal, { title, progress }: Words, reward: readonly number[], claim: Goal['claim']): Goal => ({
  id: row.id,
  state,
  reward,
  claim,
  part: done / goal,
  title: title(row.goal),
  progress: progress(done, goal),
});
