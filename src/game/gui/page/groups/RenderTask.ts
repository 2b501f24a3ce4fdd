/*
 * Draws one of the group's tasks and offers the one action that fits: collect the reward, give the
 * task up or take it. The id leads to the task's row, while idx leads to its counters in the
 * group's list. Comparing the id with the task the player holds decides the background, the
 * progress and the buttons. The cell remembers what it showed last, so that a change of button on
 * the same task can be animated.
 */
import type { Button } from '../../../../engine';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { EnumToString } from '../../../data/EnumToString';
import { taskGoal } from '../../../data/groups/groupRules';
import { Template, type Row } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { JITUAN_TASK_TYPE_DAMAI, JITUAN_TASK_TYPE_JUANXIAN, JITUAN_TASK_TYPE_PIAOFANG } from '../../../object/JiTuanMainField';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { RewardRow } from '../../component/rewards';
import { genreOf } from './genreOf';

const COPIES = 899;

export interface GroupTaskEntry {
  id: number;
  /** Its row in the group's list. */
  idx: number;
}

/** What a task asks for, and how many points it brings. */
function wordsOf({ typ, limit, invest_amount, award_mark, describe }: Row<'tb_group_task'>): string {
  // Some kinds of task use this shortened form, the others the plain number.
  const amount = EnumToString.sampleNum(invest_amount);
  const genre = genreOf(limit);
  // The words fill the places in the description by their order, so each list has to fit the text
  // of its kind of task.
  const words =
    typ === JITUAN_TASK_TYPE_DAMAI
      ? [genre, invest_amount, award_mark]
      : typ === JITUAN_TASK_TYPE_PIAOFANG
        ? [amount, genre, 1, award_mark]
        : [typ === JITUAN_TASK_TYPE_JUANXIAN ? invest_amount : amount, award_mark];
  return HtmlFormat.addHtmlColor(StringU.substitute(describe, ...words), '#4a2c8a');
}

/** A task of the group, with what the player can do about it. */
export class RenderTask extends Cell('component.JiTuanT_RWUI') {
  private readonly rewards = new RewardRow(this.app, numbered(this.view, 'img_award_'));
  /** The task that was shown last, and what could be done with it. */
  private last: { id: number; button?: Button } | undefined;

  show({ id, idx }: GroupTaskEntry): void {
    const { view, app, scope } = this;
    const { groupMgr, player, network, starMgr } = app;
    const task = Template.getGroup_taskTempById(id);
    if (!task) return;
    const held = groupMgr.GetMemberTakId();
    const isOwn = held === id;
    // Only the player's own task can be done; for the others the mark isn't even read.
    const isDone = isOwn && groupMgr.GetMemberTakIdJjndu();
    const offered = groupMgr.GetTaskIdMax(idx);
    // With 5 offered and 2 taken, 3 are left. More taken than offered still gives 0.
    const left = Math.max(0, offered - groupMgr.GetTaskCur(idx));
    // One's own task isn't gone, even if its last copy has been taken.
    const isGone = !isOwn && !left;
    view.img_bg.skin = `ui/tongyong/kit_row${isOwn ? '_gold' : isGone ? '_done' : ''}.png`;
    numbered(view, 'img_star_').forEach((star, place) => {
      // A task with 3 stars shows places 0 to 2.
      star.visible = place < task.star;
      star.skin = starMgr.getskinByTonggaostar(task.star);
    });
    view.lab_desc.text = wordsOf(task);
    this.rewards.show(task.award_amount);
    view.lab_copies.visible = !isGone;
    view.lab_copies.text = L.GetLang(COPIES, left, offered);
    const goal = taskGoal(task);
    // A finished task shows the full goal and doesn't look at the counter; a task that isn't the
    // player's shows 0.
    const progress = isDone ? goal : isOwn ? groupMgr.GetMemberTaskJinDu(groupMgr.myIndex) : 0;
    view.box_pro.visible = isOwn;
    view.pro_task.value = progress / goal;
    view.lab_pro.text = `${progress}/${goal}`;
    view.img_done.visible = isGone;
    view.btn_lingqu.visible = isDone;
    view.btn_abandon.visible = isOwn && !isDone;
    view.btn_jiequ.visible = !isOwn && !isGone;
    // A player holds one task at a time, so any held task blocks taking another.
    view.btn_jiequ.grey = view.btn_jiequ.noInput = held > 0;
    // They lie in the same place: whoever takes a task with two taps doesn't want to give it up.
    const button = [view.btn_lingqu, view.btn_abandon, view.btn_jiequ].find(({ visible }) => visible);
    // The id is compared as well, because a cell can be given another task, and a different button
    // there is no change to animate.
    if (button && this.last?.id === id && this.last.button !== button) scope.turned(button);
    this.last = { id, button };
    scope.click(view.btn_lingqu, () => scope.take(() => network.call_jituan_get_task_reward()));
    scope.click(view.btn_abandon, () => scope.take(() => network.call_jituan_waive_task()));
    scope.click(view.btn_jiequ, () => {
      // The server says why it can't be.
      const isSent = scope.take(() => network.call_jituan_get_task(idx));
      // The call goes out in any case, but the animation plays only if the player has tasks left;
      // otherwise it would celebrate a task that the server refuses.
      if (isSent && player && player.GetJiTuanTaskCount() < vipRow(player.GetVip()).task_amount) view.jiequ.play();
    });
  }
}
