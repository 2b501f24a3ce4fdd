/*
 * Each visit goes through three shops in turn, and each has its own brake. Friendship goods are
 * bought up to their limit or until the points run out, event packs as long as canSpare agrees,
 * and mystery goods only if the price is a small part of what is held.
 */
import { packCost } from '../../../src/game/data/event/eventShops';
import type { MysteryShopInfo } from '../../../src/game/data/shop/mysteryShop';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { ACTIVITY_TYPE_QMLB } from '../../../src/game/object/ActivityField';
import { BAG_TYPE_CAILIAO } from '../../../src/game/object/ItemField';
import { canSpare, type Habit } from '../Life';

/** The part of what somebody has that one good may cost. */
const CHEAP = 0.03;

/** Spends the points of friendships, and buys what is cheap in the mystery shop and in the packs of an event. */
export const habit: Habit = {
  visit(game) {
    const { activityMgr, itemMgr } = game.app;
    const player = game.app.player!;
    // The copy matters: reverse works in place and would turn the shared table around.
    for (const {
      id,
      cost,
      limit: [, most],
    } of [...Template.data.tb_friendly_shop].reverse()) {
      while (player.GetFriendShipBuyCount(id - 1) < most && itemMgr.checkItemCount(cost, BAG_TYPE_CAILIAO))
        game.ask((network) => network.call_friendship_buy(id));
    }
    activityMgr.updateactivityHuoDonginfo();
    const packs = activityMgr.activityHuoDongObj.find(({ type }) => type === ACTIVITY_TYPE_QMLB);
    // Without such an event packs is undefined, and no row that has a type matches.
    for (const row of Template.data.tb_hd_qmlb.filter(({ type }) => type === packs?.subType)) {
      const isSold = (): boolean => activityMgr.GetActGiftBag(activityMgr.curActId, row.bit) < row.time && canSpare(player, { diamonds: packCost(row) });
      while (isSold()) game.ask((network) => network.call_yunying_huodong_base(activityMgr.curActId, ACTIVITY_TYPE_QMLB, row.id, 0));
    }
    const shop = readRecord<MysteryShopInfo>(player.GetMysteryShopInfo());
    const row = shop && Template.getMystery_shopTempById(shop.id);
    shop?.good_indexs.forEach((good, place) => {
      // Goods count from one and cost is a flat list of pairs: good 3 takes entries 4 and 5.
      const [money, price] = row!.cost.slice(2 * good - 2, 2 * good);
      // A limit of zero, or none, counts as one.
      const isLeft = shop.buy[place] < (row!.limit[good - 1] || 1);
      // A price of 100 asks for 3334 in hand.
      if (isLeft && itemMgr.checkItemCount([money, Math.ceil(price / CHEAP)], BAG_TYPE_CAILIAO))
        game.ask((network) => network.call_buy_mystery_shop(place + 1, 1));
    });
  },
  news: () => [],
};
