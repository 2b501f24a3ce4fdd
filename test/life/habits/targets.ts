import { give } from '../../../server/rules/items';
import { item } from '../../../src/game/data/item';
import type { Habit } from '../Life';

/** Fame from the targets of a day, for each visit: nobody rises far without it. They are still to come; so this one is given, not earned. */
const FAME = 12;

export const habit: Habit = {
  visit: (game) => game.change((player) => void give(player, [item.fame, FAME])),
  news: () => [],
};
