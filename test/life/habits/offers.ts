/*
 * Spends pocket money on at most one offer, then collects whatever is free, and last opens what
 * lies in the bag. Buying comes first, so rewards that a purchase unlocks can be collected in the
 * same visit. Each reward is checked against its own flag or condition before it is requested.
 */
import { nextOffer, pocketMoney } from '../../../src/game/data/shop/offerRules';
import { Template } from '../../../src/game/data/Template';
import { BAG_TYPE_CAILIAO, BAG_TYPE_PACK } from '../../../src/game/object/ItemField';
import { BIT_GUAFEN_AWARD, BIT_LINGQU_3_FILM } from '../../../src/game/object/PlayerDataField';
import { Sync } from '../../../src/utils/Sync';
import type { Habit } from '../Life';

const MONTH_CARD = 16;
const INVESTMENT = 19;
/** What is offered before the first purchase: any pack will do. */
const GIFT = 6;
const USE = 2;

/** Takes what is given away, opens what was won, and spends the pocket money: on a card, on what pays back, then on the next offer. */
export const habit: Habit = {
  visit(game, { manner: { buys } }) {
    const { activityMgr, itemMgr, sync } = game.app;
    const player = game.app.player!;
    const now = sync.serverTimeBys;
    const next = nextOffer(player);
    // Zero means no wish. A lapsed month card comes first; beyond that only a player who buys
    // everything goes on, to the investment and then to the next offer, unless that is the gift.
    const wish = player.GetYueKa() < now ? MONTH_CARD : buys !== 'everything' ? 0 : !player.GetJiJinBit(0) ? INVESTMENT : next === GIFT ? 0 : next;
    if (wish && buys !== 'nothing' && pocketMoney(player) >= Template.getRechargeTempById(wish)!.cost)
      game.ask((network) => network.call_recharge(wish, '', '', '', 0));

    if (activityMgr.scredpoint()) game.ask((network) => network.call_lingqu_first_recharge());
    for (const { id } of Template.data.tb_vip) if (activityMgr.isVipAwardByLv(id)) game.ask((network) => network.call_vip_award(id));
    if (activityMgr.CanGetYeKa()) game.ask((network) => network.call_yueka_lingqu(0));
    for (const { id, level } of Template.data.tb_jijin) {
      // Bit 0 tells whether the investment was bought; the other bits mark the rows already
      // collected.
      if (player.GetJiJinBit(0) && player.GetLevel() >= level && !player.GetJiJinBit(id)) game.ask((network) => network.call_jijin_lingqu(id));
    }
    for (const { id, type, goal } of activityMgr.getSevenActivity() ? Template.data.tb_qrmb : []) {
      // Ids start at 1 but their bits at 0, so row 1 is marked by bit 0.
      if (player.GetSevenDayVal(type) >= goal && !player.GetSevenDayBit(id - 1)) game.ask((network) => network.call_seven_day(id));
    }
    // Server time is in seconds, and the helper gets milliseconds.
    const hour = Sync.getHours(now * 1000);
    for (const { id, start_time, ent_time } of Template.data.tb_wyzs_time) {
      // The end hour is excluded: a window from 12 to 14 covers hours 12 and 13.
      if (hour >= start_time && hour < ent_time && !player.GetWyzsFlags(id)) game.ask((network) => network.call_wyzs_award(id));
    }
    if (player.GetTodayDaMaiCount() && !player.GetPlayerBit(BIT_GUAFEN_AWARD)) game.ask((network) => network.call_fuli_lingqu(0, 0));
    const isFirstDay = Sync.getDayZeroTime(now) === Sync.getDayZeroTime(player.GetRegTime());
    if (!isFirstDay && player.GetFilmThreeCount() >= 3 && !player.GetPlayerBit(BIT_LINGQU_3_FILM)) game.ask((network) => network.call_fuli_lingqu(3, 0));

    // Ids and counts are copied before anything is opened, since opening changes the bag that is
    // being read.
    const held = [BAG_TYPE_PACK, BAG_TYPE_CAILIAO].flatMap((bag) => itemMgr.getItems(bag)).map(({ oid, count }) => ({ oid, count }));
    for (const { oid, count } of held) if (Template.getItemTempById(oid)?.id_drops.length) game.ask((network) => network.call_item_opt(USE, oid, count, ''));
  },
  news: ({ app }) => [`VIP ${app.player!.GetVip()}`],
};
