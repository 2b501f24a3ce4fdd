/*
 * Turns things in a player's bag into dollars, effects or better materials. The handlers share one
 * course: the table row or effect is looked up, needCount compares the count with what is held,
 * pay takes the goods, and then the player receives what they bring. The refusals thrown here all
 * come before pay, so such a request leaves the bag as it was.
 */
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { ITEM_EXCHANGED, ITEM_SOLD, ITEM_USED } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { countOf, give, pay } from '../items';
import { useOf } from './uses';

const { OPRATE_ITEM, OPRATE_ITEM_COUNT_ERROR, OPRATE_ITEM_MONEY_NOT_ENOUGH, OPRATE_ITEM_NOT_SELL, OPRATE_ITEM_USE_NOT_FUNCTION } = Operation_Fields;
const refusal = (reason: number): Refusal => new Refusal(OPRATE_ITEM, reason);

/**
 * Counts below one are refused as well, since callers multiply them into prices and fees, which
 * would turn zero or negative.
 */
function needCount(player: Player, id: number, count: number): void {
  if (count < 1 || count > countOf(player, id)) throw refusal(OPRATE_ITEM_COUNT_ERROR);
}

/** What can be done with the things in the bag. */
export const bag: Rules = {
  /** Sells. */
  'item_opt 1'(player, { entry, count }) {
    const row = Template.getItemTempById(entry);
    if (!row?.sell) throw refusal(OPRATE_ITEM_NOT_SELL);
    needCount(player, entry, count);
    pay(player, [entry, count]);
    give(player, [item.dollars, row.sell_price * count]);
    player.tell(ITEM_SOLD);
  },

  /** Uses. */
  'item_opt 2'(player, { entry, count }) {
    const use = useOf(entry);
    if (!use) throw refusal(OPRATE_ITEM_USE_NOT_FUNCTION);
    needCount(player, entry, count);
    pay(player, [entry, count]);
    const got = use(player, count);
    if (got.length) player.tell(ITEM_USED, [...got]);
  },

  /** Makes a better material out of several. */
  item_exchange(player, { id, count }) {
    // Without a row or a recipe compose is empty, and the length check refuses it before needed is
    // used. With needed 3 and count 2, six of id go and two of better come.
    const { compose = [] } = Template.getItemTempById(id) ?? {};
    const [better, needed] = compose;
    if (compose.length !== 2) throw refusal(OPRATE_ITEM_COUNT_ERROR);
    needCount(player, id, count * needed);
    const fee = Template.getJiequTempById(player.data.GetCurJieQu())!.compose_cost * count;
    if (countOf(player, item.dollars) < fee) throw refusal(OPRATE_ITEM_MONEY_NOT_ENOUGH);
    pay(player, [id, count * needed, item.dollars, fee]);
    player.tell(ITEM_EXCHANGED, give(player, [better, count]));
  },
};
