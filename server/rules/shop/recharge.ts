import { canRenew, nextOffer, offerReward, PER_YUAN, POCKET_EMPTY, pocketMoney } from '../../../src/game/data/shop/offerRules';
import { item, starCard } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { BIT_FIRST_RECHARGE, BIT_IS_BUY_FUND_LOW, BIT_IS_BUY_FUND_VIP, BIT_IS_BUY_KOUBEI, BIT_IS_RECHARGE } from '../../../src/game/object/slots/playerdata';
import { MSG_QUERY_MI_MASTER } from '../../../src/hanlder/messages';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { CARD_BOUGHT, RECHARGED } from '../../../src/hanlder/results';
import { DAY } from '../../calendar';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { buyFund, LOW_FUND, shownFund, VIP_FUND, type Fund } from './funds';
import { tell } from '../hooks';
import { give, giveFinds } from '../items';
import { spreadWord } from '../activity/season';

const { OPRATE_RECHARGE, OPRATE_RECHARGE_FAIL, OPRATE_RECHARGE_NOT_FIND_PLAYER, OPRATE_RECHARGE_NOT_TEMP, OPRATE_RECHARGE_SAME_RECHARGE } = Operation_Fields;
/** Levels that diamonds lead to; the last row of the table has nothing behind it. */
const VIP_STEPS = 14;
/** The fund that pays back with the player's levels. */
const INVESTMENT = 0;
/** Experience of the season that comes with unlocking it. */
const SEASON_START = 20_000;

/** When a product can be had, where not always, and what it brings besides diamonds. */
interface Product {
  forSale?(player: Player): boolean;
  brings?(player: Player): void;
}

/** So far ahead a card can't have begun. */
const SURE = 7 * DAY;
type CardName = 'YueKa' | 'ZhiZunKa' | 'JiKa';
/** When the cards of a player have begun, without a pause since. */
const begunCards = ({ world, id }: Player) => world.note<{ [Name in CardName]?: number }>(`cards ${id}`, {});

/** Nobody's card runs for a year because the clock was ahead by one: it begins now. By a few days it may be the present clock that is wrong, and nobody loses them. */
export function beginCards(player: Player): void {
  const { data, world } = player;
  const begun = begunCards(player);
  for (const [name, at] of Object.entries(begun) as [CardName, number][]) {
    if (at - world.seconds <= SURE) continue;
    data[`Set${name}`](data[`Get${name}`]() - (at - world.seconds));
    begun[name] = world.seconds;
  }
}

/** Lengthens a card. Returns the pages or the star that come with the first one. */
type Card = (player: Player) => number[];
const card =
  (name: CardName, days: number, star: number): Card =>
  (player) => {
    const { data, world } = player;
    const end = data[`Get${name}`]();
    if (end <= world.seconds) begunCards(player)[name] = world.seconds;
    data[`Set${name}`](Math.max(end, world.seconds) + days * DAY);
    return end ? [] : giveFinds(player, [starCard(star), 1]);
  };
const monthCard = card('YueKa', 30, 37);
const supremeCard = card('ZhiZunKa', 30, 60);
const quarterCard = card('JiKa', 90, 71);

/** Something that is sold as a card: the game celebrates the stars that come with it, if there are any. */
const cards =
  (...all: Card[]): Product['brings'] =>
  (player) =>
    player.tell(
      CARD_BOUGHT,
      all.flatMap((one) => one(player)),
    );
const renewable =
  (name: CardName) =>
  ({ data, world }: Player) =>
    canRenew(data[`Get${name}`](), world.seconds);

const offer = (id: number): Product => ({
  forSale: ({ data }) => nextOffer(data) === id,
  brings: (player) => void give(player, offerReward(id, player.world.config.GetOpenTime(), player.world.seconds)),
});
const fund = (place: Fund, kind: number, bought: number): Product => ({
  forSale: (player) => shownFund(player, place)?.star_type === kind && !player.data.GetPlayerBit(bought),
  brings: (player) => buyFund(player, place),
});

/** The second row of the season's rewards, and a good start into it. */
function unlockSeason(player: Player): void {
  player.data.SetPlayerBit(BIT_IS_BUY_KOUBEI, true);
  spreadWord(player, SEASON_START);
}

/** What can be bought for money, by its row. Other rows are not offered anywhere. */
const products: { [id: number]: Product | undefined } = {
  1: {},
  2: {},
  3: {},
  4: {},
  5: {},
  6: {},
  8: offer(8),
  9: offer(9),
  10: offer(10),
  11: offer(11),
  12: offer(12),
  16: { forSale: renewable('YueKa'), brings: cards(monthCard) },
  17: { forSale: renewable('ZhiZunKa'), brings: cards(supremeCard) },
  18: { brings: cards(monthCard, supremeCard) },
  19: { forSale: ({ data }) => !data.GetJiJinBit(INVESTMENT), brings: ({ data }) => data.SetJiJinBit(INVESTMENT, true) },
  20: fund(LOW_FUND, 1, BIT_IS_BUY_FUND_LOW),
  21: fund(VIP_FUND, 2, BIT_IS_BUY_FUND_VIP),
  22: fund(VIP_FUND, 1, BIT_IS_BUY_FUND_VIP),
  23: { forSale: ({ data }) => !data.GetPlayerBit(BIT_IS_BUY_KOUBEI), brings: unlockSeason },
  24: { forSale: renewable('JiKa'), brings: cards(quarterCard) },
};

/** Points for what was spent, and the level that they lead to. */
function raiseVip({ data }: Player, yuan: number): void {
  const points = data.GetVipJiFen() + PER_YUAN * yuan;
  data.SetVipJiFen(points);
  data.SetVip(1 + Template.data.tb_vip.slice(0, VIP_STEPS).filter(({ vip_integra }) => points >= vip_integra).length);
}

export const recharge: Rules = {
  /** Buys something with pocket money. */
  recharge(player, { id, guid, star_id }) {
    const { data, world } = player;
    const refuse = (reason: number, more = {}) => new Refusal(OPRATE_RECHARGE, reason, JSON.stringify({ id, ...more }));
    if (guid && guid !== player.id) throw refuse(OPRATE_RECHARGE_NOT_FIND_PLAYER);
    const row = Template.getRechargeTempById(id);
    const product = products[id];
    if (!row || !product) throw refuse(OPRATE_RECHARGE_NOT_TEMP);
    if (product.forSale && !product.forSale(player)) throw refuse(OPRATE_RECHARGE_SAME_RECHARGE);
    if (!world.options.developer && row.cost > pocketMoney(data)) throw refuse(OPRATE_RECHARGE_FAIL, { code: POCKET_EMPTY });

    data.SetTotalRecharge(data.GetTotalRecharge() + row.cost);
    raiseVip(player, row.cost);
    give(player, [item.diamonds, row.zizuan + (data.GetFirstRechargeBit(id - 1) ? 0 : row.first)]);
    product.brings?.(player);
    data.SetFirstRechargeBit(id - 1, true);
    for (const bit of [BIT_FIRST_RECHARGE, BIT_IS_RECHARGE]) data.SetPlayerBit(bit, true);
    tell('bought', player, row.cost, star_id);
    player.tell(RECHARGED, { id });
  },

  query_mi_master(player) {
    const balance = PER_YUAN * Math.max(0, pocketMoney(player.data));
    player.answer(MSG_QUERY_MI_MASTER, { data: JSON.stringify({ msg: { balance } }) });
  },
};
