import { bargainPercent } from '../../../src/game/data/shop/offerRules';
import { Template } from '../../../src/game/data/Template';
import { ClientDataRemoteMgr } from '../../../src/game/managers/ClientDataRemoteMgr';
import { BIT_BUY_KANJIA } from '../../../src/game/object/PlayerDataField';
import type { Habit } from '../Life';

/** The part of the diamonds that a bargain is worth. */
const SPENT = 0.2;

/** Looks at the bargains of the day, and buys a small one. */
export const habit: Habit = {
  visit(game) {
    const { clientDataRemoteMgr, sync } = game.app;
    const player = game.app.player!;
    clientDataRemoteMgr.setIntFieldData(ClientDataRemoteMgr.CLIENTDATA_KANJIA_TIME, Math.floor(sync.serverTimeBys));
    const good = [0, 1, 2].find((place) => {
      const row = Template.getKjhdTempById(player.GetKanJiaId(place));
      return row && (row.price * bargainPercent(0)) / 100 <= SPENT * player.GetDiamond();
    });
    if (good !== undefined && !player.GetPlayerBit(BIT_BUY_KANJIA)) game.ask((network) => network.call_buy_kanjia(good));
  },
  news: () => [],
};
