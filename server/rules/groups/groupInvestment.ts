/*
 * Turns a donation into group shares or whatever else the chosen row awards. The handler checks
 * membership, the row and the day's count before anything changes hands, then pays, counts,
 * rewards and reports the deed to the member's task.
 */
import { Template } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { JITUAN_TASK_TYPE_JUANXIAN } from '../../../src/game/object/slots/jituanmain';
import { Operation_Fields as code } from '../../../src/hanlder/Operation_Fields';
import { DONATED } from '../../../src/hanlder/results';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { needGroup } from './groupNeeds';
import { workOnTask } from './groupTasks';
import { give, pay } from '../items';

/** Members put money into their group, for shares in it. */
export const groupInvestment: Rules = {
  jituan_donate(player, { id }) {
    const { OPRATE_JITUAN_DONATE: type } = code;
    const { data } = player;
    needGroup(player, type, code.OPRATE_JITUAN_DONATE_NOT_JITUAN);
    const row = Template.getInvestTempById(id);
    if (!row || data.GetVip() < row.vip_lv) throw new Refusal(type, code.OPRATE_JITUAN_DONATE_PARMS_ERROR);
    // The count lies with the player, not the group, so joining another group brings no fresh
    // donations. The turn of the day in groupTaskHooks clears it.
    if (data.GetJiTuanGxCount() >= vipRow(data.GetVip()).group_invest) throw new Refusal(type, code.OPRATE_JITUAN_DONATE_MAX_COUNT);
    pay(player, row.invest_amount);
    data.SetJiTuanGxCount(data.GetJiTuanGxCount() + 1);
    give(player, row.award_amount);
    // Does nothing unless the member has a donation task in hand.
    workOnTask(player, ({ typ }) => typ === JITUAN_TASK_TYPE_JUANXIAN);
    player.tell(DONATED, id);
  },
};
