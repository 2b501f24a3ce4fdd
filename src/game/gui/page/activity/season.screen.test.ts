/*
 * Checks that the open season page follows the player's data without being opened again: first the
 * purchase, then a new season that takes it away.
 */
import { expect, it } from 'vitest';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { BIT_IS_BUY_KOUBEI } from '../../../object/PlayerDataField';
import { PageDef } from '../../PageDef';

const screen = GameScreen.use(({ data }) => data.SetCurJieQu(3));

it('says at once that the advanced rewards are unlocked, and that the next season has begun without them', async () => {
  const view = await screen.open(PageDef.KOUBEI_PAGE);
  await screen.pass(2000);
  expect([view.btn_unlock.visible, view.img_bought.visible]).toEqual([true, false]);
  screen.game.change(({ data }) => data.SetPlayerBit(BIT_IS_BUY_KOUBEI, true));
  expect([view.btn_unlock.visible, view.img_bought.visible]).toEqual([false, true]);
  // Kept as a string before the change, so that the label can be compared with its own former
  // text.
  const { text } = view.lb_endReward;
  screen.game.change(({ data }) => {
    data.SetPlayerBit(BIT_IS_BUY_KOUBEI, false);
    // Moves the end on by 28 days, counted in seconds: 2,419,200.
    data.SetKouBeiEndTime(data.GetKouBeiEndTime() + 28 * 86400);
  });
  expect([view.btn_unlock.visible, view.img_bought.visible, view.lb_endReward.text !== text]).toEqual([true, false, true]);
});
