/*
 * Checks which changes of a player's marks reach the callbacks of a page scope, and in what order.
 */
import { beforeEach, expect, it } from 'vitest';
import { GameScreen } from '../../../../test/support/GameScreen';
import type { GameApp } from '../../../GameApp';
import { BIT_1_FILM_CARD, BIT_3_FILM_CARD, BIT_CHANGE_NAME, BIT_IS_STOCK_WORSHIP } from '../../object/PlayerDataField';
import { PageScope } from './PageScope';

const screen = GameScreen.use();
let scope: PageScope;
beforeEach(() => void (scope = new PageScope(screen.app as unknown as GameApp)));

it('hears a mark of the player wherever it lies, and no other one', () => {
  const heard: string[] = [];
  scope.mark(BIT_IS_STOCK_WORSHIP, () => heard.push('one'));
  scope.marks(BIT_1_FILM_CARD, BIT_3_FILM_CARD, () => heard.push('some'));
  scope.marked(BIT_IS_STOCK_WORSHIP, () => heard.push('at last'));
  // The first of these marks has no listener and adds nothing. The last shows that one of the
  // marks given to `marks` is enough.
  for (const bit of [BIT_CHANGE_NAME, BIT_IS_STOCK_WORSHIP, BIT_3_FILM_CARD]) screen.game.change(({ data }) => data.SetPlayerBit(bit, true));
  // Clearing a mark is a change as well: 'one' is heard again, 'at last' is not.
  screen.game.change(({ data }) => data.SetPlayerBit(BIT_IS_STOCK_WORSHIP, false));
  expect(heard).toEqual(['at last', 'one', 'some', 'one']);
});
