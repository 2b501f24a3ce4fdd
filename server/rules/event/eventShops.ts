import { cashBack, groupSteps, packCost, type GroupOffers } from '../../../src/game/data/event/eventShops';
import { item, pack } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { ACTIVITY_TYPE_FKTG } from '../../../src/game/object/slots/activity';
import { GROUP_OFFERED, SERVERS_BOUGHT, SERVERS_EXCHANGED, THEME_BOUGHT } from '../../../src/hanlder/results';
import { lot } from '../../../src/utils/lot';
import { post } from '../people/letters';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { World } from '../../World';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';
import { isSameRound } from '../periods';
import { needPanel, eventFor, setOf } from './themedEvents';
import { useOf } from '../shop/uses';

/* What themed events sell: packs, things for what was collected, and packs that get cheaper the more people buy them. */

// ---- Buying together ------------------------------------------------------------------------------------------------------------

/** What is sold so, at how many times its price among the packs: nobody is limited. */
const GOODS = [2, 5, 6, 9, 10].map(pack);
const DEARER = 1.5;
/** So many times the town buys each of them until the end. */
const [FEWEST, MOST] = [1200, 2400];
const HOUR = 3600;

/** The sale that was opened last, and what players have paid in it. */
interface Sale {
  begin: number;
  end: number;
  players: { [guid: string]: { [item: number]: number[] } };
}
const saleOf = (world: World): Sale => world.note<Sale>('group buying', { begin: 0, end: 0, players: {} });

/** How often the town has bought something by a time: some hours are busy, others are not. */
function boughtBy({ begin, end }: Sale, good: number, at: number): number {
  const rush = Array.from({ length: Math.ceil((end - begin) / HOUR) }, (_, hour) => lot('rush', begin, good, hour) ** 3);
  const passed = (at - begin) / HOUR;
  const sum = (weights: number[]): number => weights.reduce((total, weight) => total + weight, 0);
  const part = sum(rush.map((weight, hour) => weight * Math.min(1, Math.max(0, passed - hour)))) / sum(rush);
  return Math.floor((FEWEST + (MOST - FEWEST) * lot('crowd', begin, good)) * part);
}

/** What is on offer at the moment, or was at the end, for somebody. */
function offersFor(world: World, sale: Sale, guid: string): GroupOffers {
  const offers = GOODS.map((good) => {
    const price = Template.data.tb_hd_qmlb.find(({ item }) => item === good)!.price;
    const base_price = Math.floor(DEARER * price);
    const real = Object.values(sale.players).reduce((sum, paid) => sum + (paid[good]?.length ?? 0), 0);
    const buy_count = real + boughtBy(sale, good, Math.min(world.seconds, sale.end));
    const percent = groupSteps().findLast(({ count }) => buy_count >= count)?.percent ?? 100;
    return [
      good,
      { base_price, discount_price: Math.floor((base_price * percent) / 100), item_count: 1, buy_count, buy_info: sale.players[guid]?.[good] ?? [] },
    ] as const;
  });
  return Object.fromEntries(offers);
}

/** The sale is over: whoever has paid more than the last price gets the difference. */
function closeSale(world: World, sale: Sale): void {
  for (const guid of Object.keys(sale.players)) {
    const diamonds = cashBack(offersFor(world, sale, guid));
    if (diamonds) post(world.player(guid), { title: '团购返现', text: '大家一起买，越买越便宜！多付的钻石退给你啦。', goods: [item.diamonds, diamonds] });
  }
  sale.players = {};
}

/** The sale that runs for a player, if any. */
function renew(player: Player): Sale | undefined {
  const { world, activity } = player;
  const sale = saleOf(world);
  if (world.seconds > sale.end) closeSale(world, sale);
  const event = eventFor(player);
  if (!setOf(player, event, ACTIVITY_TYPE_FKTG)) return undefined;
  const begin = activity.GetActStartTm(event);
  if (!isSameRound(begin, sale.begin)) sale.begin = begin;
  sale.end = activity.GetActEndTm(event);
  return sale;
}

/** The same for a request, which names the event. */
function needSale(player: Player, event: number): Sale {
  const sale = renew(player);
  if (!sale || player.activity.GetActId(eventFor(player)) !== event) throw new Refusal();
  return sale;
}

// ---- The rules ------------------------------------------------------------------------------------------------------------------

export const eventShops: Rules = {
  'yunying_huodong_base 5'(player, { index, type, id }) {
    const wish = Template.getHd_qmflTempById(id);
    if (!wish || wish.type !== needPanel(player, index, type)) throw new Refusal();
    pay(player, wish.need);
    player.tell(SERVERS_EXCHANGED, give(player, wish.award));
  },

  'yunying_huodong_base 9'(player, { index, type, id }) {
    const { activity } = player;
    const row = Template.getHd_qmlbTempById(id);
    if (!row || row.type !== needPanel(player, index, type)) throw new Refusal();
    const bought = activity.GetActGiftBag(index, row.bit);
    if (bought >= row.time) throw new Refusal();
    pay(player, [item.diamonds, packCost(row)]);
    activity.SetActGiftBag(index, row.bit, bought + 1);
    player.tell(THEME_BOUGHT, [...useOf(row.item)!(player, 1)]);
  },

  query_tuangou_libao(player, request) {
    player.tell(GROUP_OFFERED, offersFor(player.world, needSale(player, request.act_id), player.id), request);
  },

  tuangou_libao(player, { act_id, item_id }) {
    const sale = needSale(player, act_id);
    const offer = GOODS.includes(item_id) && offersFor(player.world, sale, player.id)[item_id];
    if (!offer) throw new Refusal();
    pay(player, [item.diamonds, offer.discount_price]);
    ((sale.players[player.id] ??= {})[item_id] ??= []).push(offer.discount_price);
    player.tell(SERVERS_BOUGHT, [...useOf(item_id)!(player, offer.item_count)]);
  },
};

export const eventShopHooks: Hooks = { enter: renew, turns: [{ hour: 0, begin: renew }] };
