/*
 * Trades shop rows for diamonds and hands out three free packs in return for adverts. A purchase
 * is checked and priced first, then paid, delivered and counted, so a request refused by the
 * checks costs nothing. The hook clears the counters of limited rows at hour 21.
 */
import { item } from '../../../src/game/data/item';
import { multiplied } from '../../../src/game/data/pairs';
import { FREE_PACK, MOST_AT_ONCE, purchasesOf, shopPrice } from '../../../src/game/data/shop/shopRules';
import { Template } from '../../../src/game/data/Template';
import { BOUGHT } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { needTrust, useAd } from '../ads';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';

/** Goods that can be sold out for the day. */
const GOODS = 100;

/** A pack for nothing, once a day. */
const freePack =
  (pack: number) =>
  (player: Player): void => {
    needTrust(player);
    useAd(player, pack + FREE_PACK);
    give(player, Template.getShopTempById(pack)!.goods);
  };

/** What is sold for diamonds. */
export const shop: Rules = {
  buy_something(player, { id, count }) {
    const { data } = player;
    const row = Template.getShopTempById(id);
    if (!row || !count || count > MOST_AT_ONCE) throw new Refusal();
    const vip = data.GetVip();
    const limit = purchasesOf(row, vip);
    const bought = data.GetBuyLimit(id - 1);
    // A limited row sells one piece per request: with a limit of 3, a count of 2 is refused at
    // once, and so is a single piece after three. A limit of zero means none.
    if (limit && (count > 1 || bought >= limit)) throw new Refusal();
    pay(player, [item.diamonds, count * shopPrice(row, vip, bought)]);
    give(player, multiplied(row.goods, count));
    if (limit) data.SetBuyLimit(id - 1, bought + 1);
    player.tell(BOUGHT);
  },

  'ad_award 10': freePack(3),
  'ad_award 11': freePack(4),
  'ad_award 12': freePack(5),
};

export const shopHooks: Hooks = {
  turns: [{ hour: 21, clears: { name: 'shop', lists: { BuyLimit: GOODS } } }],
};
