import { GlobalDef } from '../../../src/game/object/GlobalDef';
import type { Habit } from '../Life';

const SEEN = 2;
const ENTER = 1;

/** Enters the battle of their group with their best film, and looks how it went. */
export const habit: Habit = {
  visit(game) {
    const { groupMgr, globalMgr } = game.app;
    if (!groupMgr.is_creat || !groupMgr.canbattleBaoMing) return;
    const isOpen = globalMgr.globalObj.GetJiTuanFightState() === GlobalDef.JITUANFIGHT_TYPE_PIPEI;
    if (isOpen && !groupMgr.IsbattleBaoMing) game.ask((network) => network.call_jituan_sign_up_fighting(ENTER));
    else game.ask((network) => network.call_jituan_fight_client_state(SEEN));
  },
  news: () => [],
};
