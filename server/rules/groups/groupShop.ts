import type { GroupShopInfo } from '../../../src/game/data/groups/groupRecords';
import { item } from '../../../src/game/data/item';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { JITUAN_TASK_TYPE_GOUMAI } from '../../../src/game/object/slots/jituanmain';
import { Operation_Fields as code } from '../../../src/hanlder/Operation_Fields';
import { GROUP_GOODS_BOUGHT } from '../../../src/hanlder/results';
import { lot } from '../../../src/utils/lot';
import { notePurchase, shelfTime, showPurchases } from './allowance';
import type { Group } from './Group';
import { allGroups } from './membership';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { needGroup } from './groupNeeds';
import { workOnTask } from './groupTasks';
import type { Hooks } from '../hooks';
import { countOf, give, pay } from '../items';

/** Places on the shelf. */
const SHELF = 9;
/** Shares for each diamond that a thing costs elsewhere. */
const SHARES = 12;
/** What there can be: how much of an item, how often a member may buy it, and the shares for what is sold nowhere else. */
// prettier-ignore
const GOODS: readonly (readonly [id: number, count: number, limit: number, shares?: number])[] = [
  [item.promotion, 10, 2], [item.marketTicket, 5, 2], [item.arcadeTicket, 3, 2], [item.luckyCoin, 3, 2], [item.expectationBooster, 2, 2], [item.luckyCharm, 2, 2],
  [item.searchTicket, 1, 1], [item.drawTicket, 1, 1], [item.filmCard, 1, 1], [item.hype, 1, 1, 300], [item.seats, 1, 1, 500], [item.veteran, 1, 1, 800],
];
/** How often new goods are looked for, in seconds. */
const LOOK = 10;

/** What each group was offered last, and since when. */
const offered = new WeakMap<Group, { since: number; shop: string }>();

/** What lies on a group's shelf from a moment on: anybody can work it out again. */
function shopOf(group: Group, since: number): string {
  const known = offered.get(group);
  if (known?.since === since) return known.shop;
  const shop = JSON.stringify(goodsOf(group, since));
  offered.set(group, { since, shop });
  return shop;
}

function goodsOf({ id }: Group, since: number): GroupShopInfo {
  const goods = [...GOODS].sort(([one], [other]) => lot('goods', id, since, one) - lot('goods', id, since, other)).slice(0, SHELF);
  return {
    goodIds: goods.flatMap(([id, count]) => [id, count]),
    limit: goods.map(([, , limit]) => limit),
    cost: goods.flatMap(([id, count, , shares = SHARES * count * Template.getItemTempById(id)!.buy_price!]) => [item.groupShares, shares]),
  };
}

/** Fills the shelf anew if the hour for it has struck. */
export function restock(group: Group): void {
  const { data, world } = group;
  const shop = shopOf(group, shelfTime(world));
  if (shop === data.GetJiTuanShopInfo()) return;
  data.SetJiTuanShopInfo(shop);
  // Who looks at the shelf hears only of what they have bought themselves.
  for (const { id } of group.players) data.mark(() => showPurchases(group, group.placeOf(id)));
}

/** The group's shop, where members spend their shares. */
export const groupShop: Rules = {
  jituan_buy_shop(player, { good_index, count }) {
    const { OPRATE_JITUAN_BUY_SHOP: type } = code;
    const { group, place } = needGroup(player, type, code.OPRATE_JITUAN_BUY_SHOP_NOT_JITUAN);
    const good = good_index - 1;
    const shop = readRecord<GroupShopInfo>(group.data.GetJiTuanShopInfo());
    const limit = shop?.limit[good];
    if (!shop || limit === undefined || count !== 1) throw new Refusal(type, code.OPRATE_JITUAN_BUY_SHOP_ERROR);
    const bought = readRecord<Record<number, number>>(group.data.GetMemberBuyStop(place)) ?? {};
    if (limit && (bought[good] ?? 0) >= limit) throw new Refusal(type, code.OPRATE_JITUAN_BUY_SHOP_NOT_COUNT);
    const [goods, cost] = [shop.goodIds, shop.cost].map((pairs) => pairs.slice(2 * good, 2 * good + 2));
    if (countOf(player, cost[0]) < cost[1]) throw new Refusal(type, code.OPRATE_JITUAN_BUY_SHOP_COST_NOT_ENOUGH);
    pay(player, cost);
    notePurchase(group, place, goods[0]);
    workOnTask(player, ({ typ }) => typ === JITUAN_TASK_TYPE_GOUMAI);
    player.tell(GROUP_GOODS_BOUGHT, give(player, goods));
  },
};

export const groupShopHooks: Hooks = {
  beats: [{ every: LOOK, run: (world) => allGroups(world).forEach(restock) }],
};
