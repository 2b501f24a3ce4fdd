import { expect, it } from 'vitest';
import { give } from '../../../../../server/rules/items';
import { item } from '../../../data/item';
import { GameScreen } from '../../../../../test/support/GameScreen';
import { PageDef } from '../../PageDef';

const screen = GameScreen.use();
const WHEEL = 2;

it('turns the wheel again after a prize of money, which leaves nothing to close', async () => {
  screen.game.change((player) => {
    give(player, [item.luckyCoin, 20]);
    player.data.SetZhuanPanAward(JSON.stringify(Array.from({ length: 8 }, () => [item.dollarsByBlock, 2, 1]).flat()));
  });
  const { btn_once, lb_count } = await screen.open(PageDef.HUODONGSHI_PAGE, WHEEL);
  for (const drawn of [1, 2]) {
    await screen.tap(btn_once, 10_000);
    expect([btn_once.disabled, lb_count.text]).toEqual([false, `第${drawn}/8次后换一批`]);
  }
});
