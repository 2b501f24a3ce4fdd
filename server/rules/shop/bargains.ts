/*
 * Deals each player three goods, lets friends lower the price by answering an invitation, and
 * sells one of the goods until the next turn. Goods, helpers and the mark for the purchase all
 * live in the player's data. The turn at 21 resets the three together, so a new deal starts
 * without helpers and can be bought from again.
 */
import { item } from '../../../src/game/data/item';
import { bargainPercent } from '../../../src/game/data/shop/offerRules';
import { readRecord } from '../../../src/game/data/readRecord';
import { Template } from '../../../src/game/data/Template';
import { BIT_BUY_KANJIA } from '../../../src/game/object/slots/playerdata';
import { BARGAIN_BOUGHT } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { renewDay } from '../days';
import { drawSome } from '../drops';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';

/** Goods of a day. */
const GOODS = 3;

/** Friends who have helped today: guid and head of each. */
const helpers = ({ data }: Player) => readRecord<[guid: string, head: string][]>(data.GetKanJiaInvite()) ?? [];

function dealGoods({ data }: Player): void {
  // Every row weighs the same, so no good is favoured over another.
  const rows = drawSome(
    Template.data.tb_kjhd.map(({ id }) => ({ id, weight: 1 })),
    GOODS,
  );
  rows.forEach(({ id }, place) => data.SetKanJiaId(place, id));
}

/** One thing a day that friends make cheaper. */
export const bargains: Rules = {
  buy_kanjia(player, { pos }) {
    const { data } = player;
    const good = pos < GOODS ? Template.getKjhdTempById(data.GetKanJiaId(pos)) : null;
    if (!good || data.GetPlayerBit(BIT_BUY_KANJIA)) throw new Refusal();
    // The price is rounded down: 99 at 50 percent costs 49 diamonds.
    pay(player, [item.diamonds, Math.floor((good.price * bargainPercent(helpers(player).length)) / 100)]);
    data.SetPlayerBit(BIT_BUY_KANJIA, true);
    give(player, [good.item_id, good.number]);
    player.tell(BARGAIN_BOUGHT);
  },

  /** Helps whoever has sent the invitation. */
  'invite 1'({ id, data, world }, { invite_guid }) {
    // An invitation of one's own finds nobody and is refused below, so players cannot help
    // themselves.
    const friend = invite_guid === id ? undefined : world.find(invite_guid);
    if (!friend?.data.GetPlayerId()) throw new Refusal();
    // Must come before the friend's helpers are read, because the turn at 21 empties that list and
    // the new entry belongs to the current day.
    renewDay(friend);
    const list = helpers(friend);
    if (list.some(([guid]) => guid === id)) throw new Refusal();
    friend.data.SetKanJiaInvite(JSON.stringify([...list, [id, data.GetHead()]]));
  },
};

export const bargainHooks: Hooks = {
  enter(player) {
    // Deals only while the first place is empty; entering again keeps the goods already dealt.
    if (!player.data.GetKanJiaId(0)) dealGoods(player);
  },
  turns: [
    {
      hour: 21,
      begin(player) {
        player.data.SetPlayerBit(BIT_BUY_KANJIA, false);
        player.data.SetKanJiaInvite('');
        dealGoods(player);
      },
    },
  ],
};
