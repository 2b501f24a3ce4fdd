/*
 * Sells goods from a random shelf that is kept as JSON text in the player's data. A purchase
 * parses that text, looks up the table row it names, takes the price, counts the purchase and
 * writes the text back. A paid reset, a video, the turn at 21 and an entry without a usable shelf
 * lead to restock, which replaces the text and so sets the counts of bought goods back to 0.
 */
import { item } from '../../../src/game/data/item';
import type { MysteryShopInfo } from '../../../src/game/data/shop/mysteryShop';
import { resetPrice } from '../../../src/game/data/shop/offerRules';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { MYSTERY_BOUGHT, MYSTERY_RESTOCKED } from '../../../src/hanlder/results';
import { MathU } from '../../../src/utils/MathU';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { needTrust, useAd } from '../ads';
import { draw, drawSome } from '../drops';
import type { Hooks } from '../hooks';
import { countOf, give, pay } from '../items';

const { OPRATE_MYSTERY_SHOP, OPRATE_MYSTERY_SHOP_ERROR, OPRATE_MYSTERY_SHOP_HAS_COST, OPRATE_MYSTERY_SHOP_MAX } = Operation_Fields;
const refusal = (reason: number): Refusal => new Refusal(OPRATE_MYSTERY_SHOP, reason);

/** Places on the shelf. */
const SHELF = 9;
/** How often a good costs so many tenths of its price. */
const DISCOUNTS = [
  [9, 40],
  [8, 30],
  [7, 18],
  [6, 8],
  [5, 4],
].map(([tenths, weight]) => ({ tenths, weight }));
/** The kind of free reward that brings new goods. */
const FREE = 9;

/** Fills the shelf anew, from whoever keeps the shop today. */
function restock(player: Player): void {
  const { data } = player;
  const { id, goods } = MathU.oneOf(Template.data.tb_mystery_shop);
  // A row lists its goods as pairs of item and count, so ten numbers are five goods. Goods are
  // numbered from 1, and equal weights favour none of them.
  const places = drawSome(
    Array.from({ length: goods.length / 2 }, (_, place) => ({ good: place + 1, weight: 1 })),
    SHELF,
  );
  // The three lists run side by side: one place means the same good in each of them.
  const shop: MysteryShopInfo = { id, good_indexs: places.map(({ good }) => good), buy: places.map(() => 0), prob: places.map(() => draw(DISCOUNTS).tenths) };
  const text = JSON.stringify(shop);
  // The same goods again would look as if nothing had happened.
  if (text === data.GetMysteryShopInfo()) restock(player);
  else data.SetMysteryShopInfo(text);
}

export const mysteryShop: Rules = {
  buy_mystery_shop(player, { good_index, count }) {
    const shop = readRecord<MysteryShopInfo>(player.data.GetMysteryShopInfo());
    const row = shop && Template.getMystery_shopTempById(shop.id);
    const place = good_index - 1;
    // A good_index of 0, or one beyond the shelf, finds no good here and is refused below.
    const good = shop?.good_indexs[place];
    if (!row || !good || count !== 1) throw refusal(OPRATE_MYSTERY_SHOP_ERROR);
    // The third good has its pair at 4 and 5, in cost as well as in goods.
    const pair = 2 * (good - 1);
    const limit = row.limit[good - 1];
    // A limit of 0 means that there is none.
    if (limit && shop.buy[place] >= limit) throw refusal(OPRATE_MYSTERY_SHOP_MAX);
    // Rounded down for each purchase: a price of 25 at 7 tenths comes to 17.
    const cost = [row.cost[pair], Math.floor((row.cost[pair + 1] * shop.prob[place]) / 10)];
    if (countOf(player, cost[0]) < cost[1]) throw refusal(OPRATE_MYSTERY_SHOP_HAS_COST);
    pay(player, cost);
    shop.buy[place]++;
    // The parsed shop is a copy, so without this the count would be lost and the limit never
    // reached.
    player.data.SetMysteryShopInfo(JSON.stringify(shop));
    player.tell(MYSTERY_BOUGHT, give(player, row.goods.slice(pair, pair + 2)));
  },

  reset_mystery_shop(player) {
    const price = resetPrice(player.data.GetVip());
    if (player.data.GetDiamond() < price) throw refusal(OPRATE_MYSTERY_SHOP_HAS_COST);
    pay(player, [item.diamonds, price]);
    restock(player);
    player.tell(MYSTERY_RESTOCKED);
  },

  'ad_award 9'(player) {
    needTrust(player);
    useAd(player, FREE);
    restock(player);
    player.tell(MYSTERY_RESTOCKED);
  },
};

export const mysteryShopHooks: Hooks = {
  /** Goods whose row is gone are sold out. */
  enter(player) {
    const shop = readRecord<MysteryShopInfo>(player.data.GetMysteryShopInfo());
    if (!shop || !Template.getMystery_shopTempById(shop.id)) restock(player);
  },
  turns: [{ hour: 21, begin: restock }],
};
