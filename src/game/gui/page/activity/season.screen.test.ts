import { expect, it } from 'vitest';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { BIT_IS_BUY_KOUBEI } from '../../../object/PlayerDataField';
import { PageDef } from '../../PageDef';

const screen = GameScreen.use(({ data }) => data.SetCurJieQu(3));

it('says at once that the advanced rewards are unlocked', async () => {
  const view = await screen.open(PageDef.KOUBEI_PAGE);
  await screen.pass(2000);
  expect([view.btn_unlock.visible, view.img_bought.visible]).toEqual([true, false]);
  screen.game.change(({ data }) => data.SetPlayerBit(BIT_IS_BUY_KOUBEI, true));
  expect([view.btn_unlock.visible, view.img_bought.visible]).toEqual([false, true]);
});
