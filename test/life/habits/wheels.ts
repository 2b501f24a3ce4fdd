/*
 * Coins are spent first, so the turns they add count when the rewards are checked afterwards. If
 * an event of type ACTIVITY_TYPE_CJZP is listed, the coins alternate between its wheel and the
 * other one; otherwise all go to the other. The rewards of both wheels are claimed separately,
 * each against its own count and flags.
 */
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import { ACTIVITY_TYPE_CJZP, ACTIVITY_TYPE_ZPCSJL } from '../../../src/game/object/ActivityField';
import { BAG_TYPE_PACK } from '../../../src/game/object/ItemField';
import type { Habit } from '../Life';

/** Turns the wheels of the events, one after the other, with the coins that there are, and opens the chests that were reached. */
export const habit: Habit = {
  visit(game) {
    const { activityMgr, itemMgr } = game.app;
    const player = game.app.player!;
    activityMgr.updateactivityHuoDonginfo();
    const event = activityMgr.curActId;
    const themed = activityMgr.activityHuoDongObj.some(({ type }) => type === ACTIVITY_TYPE_CJZP);
    // The coins are counted once, so the loop ends whatever the requests do. With 3 coins and an
    // event, the third and the first go to its wheel, the second to the other.
    for (let coins = itemMgr.getItemCount(BAG_TYPE_PACK, item.wheelCoin); coins > 0; coins--) {
      if (themed && coins % 2) game.ask((network) => network.call_yunying_huodong_base(event, ACTIVITY_TYPE_CJZP, 0, 0));
      else game.ask((network) => network.call_open_sys_zhuanpan());
    }
    for (const { id, time } of Template.data.tb_kf_qmcj) {
      if (player.GetNewOpenSysZhuanPanCount() >= time && !player.GetOpenSysRewardFlag(id - 1)) game.ask((network) => network.call_open_sys_reward(id));
    }
    if (!themed || !activityMgr.themeWaits(ACTIVITY_TYPE_CJZP)) return;
    for (const { id, type, goal } of Template.data.tb_hd_cjzp) {
      // The table holds rows for several subtypes; only those of the running one count.
      const isReady = type === activityMgr.getCJZPSubtype() && activityMgr.GetActDialCount(event) >= goal && !activityMgr.GetActDialBit(event, id - 1);
      if (isReady) game.ask((network) => network.call_yunying_huodong_base(event, ACTIVITY_TYPE_ZPCSJL, id, 0));
    }
  },
  news: () => [],
};
