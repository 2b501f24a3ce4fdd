import type { TestGame } from '../../support/TestGame';
import type { Habit } from '../Life';

/** States of the rival of the moment, and the requests that answer them. */
const OFFERED = 0;
const WON = 2;
const ACCEPT = 0;
const CLAIM = 1;

/** Takes what a beaten rival brings, and accepts the next one: before and after each film. */
export function meetRival(game: TestGame): void {
  const state = () => game.app.player!.target()?.state;
  if (state() === WON) game.ask((network) => network.call_today_target(CLAIM, 0));
  if (state() === OFFERED) game.ask((network) => network.call_today_target(ACCEPT, 0));
}

export const habit: Habit = { visit: meetRival, news: () => [] };
