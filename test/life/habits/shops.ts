import type { MysteryShopInfo } from '../../../src/game/data/mysteryShop';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { BAG_TYPE_CAILIAO } from '../../../src/game/object/ItemField';
import type { Habit } from '../Life';

/** The part of what somebody has that one good may cost. */
const CHEAP = 0.1;

/** Spends the points of friendships, and buys what is cheap in the mystery shop. */
export const habit: Habit = {
  visit(game) {
    const { itemMgr } = game.app;
    const player = game.app.player!;
    for (const { id, cost, limit: [, most] } of [...Template.data.tb_friendly_shop].reverse()) {
      while (player.GetFriendShipBuyCount(id - 1) < most && itemMgr.checkItemCount(cost, BAG_TYPE_CAILIAO)) game.ask((network) => network.call_friendship_buy(id));
    }
    const shop = readRecord<MysteryShopInfo>(player.GetMysteryShopInfo());
    const row = shop && Template.getMystery_shopTempById(shop.id);
    shop?.good_indexs.forEach((good, place) => {
      const [money, price] = row!.cost.slice(2 * good - 2, 2 * good);
      const isLeft = shop.buy[place] < (row!.limit[good - 1] || 1);
      if (isLeft && itemMgr.checkItemCount([money, Math.ceil(price / CHEAP)], BAG_TYPE_CAILIAO)) game.ask((network) => network.call_buy_mystery_shop(place + 1, 1));
    });
  },
  news: () => [],
};
