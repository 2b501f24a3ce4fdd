/*
 * Draws a group of the join list and lets the player apply to it. An application time kept in
 * groupMgr decides between the button and the mark of having applied, and a countdown turns the
 * mark back. A level without a table row has no known number of seats, so such a group never
 * counts as full.
 */
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import type { GroupListEntry } from '../../../data/groups/groupRecords';
import { levelOf } from '../../../data/groups/groupRules';
import { Template } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { groupSign } from '../../component/groupSign';
import { mayJoin } from './mayJoin';

const MEMBERS = '#8cb1dc';
const NAME_WIDTH = 10;

/** Whether a group has no seat left. */
export const isFull = ({ level, total_member }: GroupListEntry): boolean => total_member >= (levelOf(level)?.people_quantity ?? Infinity);

/** A group that can be joined. */
export class GroupJoinRender extends Cell('component.JiTuanT_JRUI') {
  override show(group: GroupListEntry): void {
    const { view, scope, app } = this;
    const { guid, level, master_name, total_member } = group;
    const { groupMgr } = app;
    groupSign({ icon: view.img_icon, name: view.lab_name }, group, NAME_WIDTH);
    view.lab_lv.text = `Lv.${level}`;
    view.lab_ceo.text = EnumToString.getPlayerName(master_name);
    // Without a number of seats the rest is left as it was, button and mark included.
    const seats = levelOf(level)?.people_quantity;
    if (!seats) return;
    const applied = groupMgr.getApplyGroupTime(guid);
    view.lab_member.text = `${total_member}/${seats}`;
    // Red warns of a full group only where the player hasn't applied.
    view.lab_member.color = !applied && isFull(group) ? TeaStyle.COLOR_RED : MEMBERS;
    view.img_state.visible = !!applied;
    view.btn_apply.visible = !applied && !isFull(group);
    scope.click(view.btn_apply, () => this.apply(group));
    // One more second, or the group would still count as asked.
    if (applied) {
      // The cooldown is in minutes: applied at 1000 with a group_cool of 5 ends at 1301.
      scope.countDown(
        applied + 60 * Template.getConfigTempById(1).group_cool + 1,
        () => {},
        () => {
          // The time has to go first; setting the same group again then draws the cell without the
          // mark and starts no new countdown.
          groupMgr.resetApplyGroupTime(guid);
          this.dataSource = group;
        },
      );
    }
  }

  private apply(group: GroupListEntry): void {
    const { scope, app } = this;
    const { groupMgr, network } = app;
    if (mayJoin(app) && groupMgr.checkApply(group.guid)) scope.take(() => network.call_jituan_apply(group.guid));
  }
}
