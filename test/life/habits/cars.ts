import type { TestGame } from '../../support/TestGame';
import { carStage } from '../../../src/game/data/car/carRules';
import { pairsOf } from '../../../src/game/data/pairs';
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { BAG_TYPE_CAILIAO } from '../../../src/game/object/ItemField';
import { bestOf, type Habit } from '../Life';

/** Stars who get a car, and how many times a price somebody needs to have. */
const DRIVERS = 5;
const RICH = 3;

/** Builds a car up with the parts that there are, and paints it with what is left. */
function build(game: TestGame, index: number): void {
  const { starMgr, itemMgr } = game.app;
  const star = () => starMgr.getStarBYIndex(index)!;
  for (;;) {
    if (starMgr.checkCarJinJie(star())) game.ask((network) => network.call_upgrade_mount_stage(index));
    else if (starMgr.checkCarGaiZhuang(star())) game.ask((network) => network.call_upgrade_mount(index));
    else break;
  }
  const block = game.app.player!.GetCurJieQu();
  for (const { id, cailiao, lim_jiequ } of Template.data.tb_skin) {
    const isSold = cailiao.length > 0 && lim_jiequ <= block && !star().getCarList().includes(id);
    if (isSold && itemMgr.checkItemCount(cailiao, BAG_TYPE_CAILIAO)) game.ask((network) => network.call_buy_mount_skin(index, id));
  }
}

/** Buys the supplies that the next stage of a car lacks, each once a day. */
function supply(game: TestGame, index: number): void {
  const { starMgr, itemMgr } = game.app;
  const player = game.app.player!;
  const { cailiao = [], lim_jinjie = 0 } = carStage(starMgr.GetStarMountStage(index)) ?? {};
  if (player.GetCurJieQu() < lim_jinjie) return;
  for (const [thing, count] of pairsOf(cailiao)) {
    if (thing === item.diamonds || itemMgr.checkItemCount([thing, count], BAG_TYPE_CAILIAO)) continue;
    const goods = Template.data.tb_bujizhan.find(({ show }) => pairsOf(show).some(([other]) => other === thing));
    if (goods && !player.GetStarMountGiftBag(goods.id - 1) && player.GetDiamond() > RICH * goods.cost[1])
      game.ask((network) => network.call_buy_mount_gift_bag(goods.id, 1));
  }
}

/** Puts cars under the best stars, and builds them up. */
export const habit: Habit = {
  visit(game) {
    const { starMgr } = game.app;
    const [, price] = Template.getConfigTempById(1).mx_zj_jihuo;
    if (!starMgr.checkCarOpen()) return;
    for (const star of starMgr.starList.slice(0, DRIVERS)) {
      if (!starMgr.checkCarActive(star) && game.app.player!.GetDiamond() > RICH * price) game.ask((network) => network.call_activate_mount(star.index));
    }
    const drivers = starMgr.starList.slice(0, DRIVERS).filter((star) => starMgr.checkCarActive(star));
    if (drivers.length) supply(game, drivers[0].index);
    for (const { index } of drivers) build(game, index);
  },
  news: ({ app }) =>
    bestOf(app, {
      'car stage': (index) => app.starMgr.GetStarMountStage(index),
      'skins of a car': (index) => app.starMgr.getStarBYIndex(index)!.getCarList().length,
    }),
};
