/*
 * Draws one application to join the group and sends the answer to it. Either button makes the same
 * call with the applicant's guid and differs only in YES or NO.
 */
import { EnumToString } from '../../../data/EnumToString';
import type { GroupApplyEntry } from '../../../data/groups/groupRecords';
import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';
import { showVip } from '../../component/playerRow';

/** Answers to an application. */
const NO = 0;
const YES = 1;

/** Somebody who would like to join. They stay until the server has heard the answer. */
export class RenderApply extends Cell('component.JiTuanT_SQLBUI') {
  override show({ guid, name = '', vip, level, head = '', jiequ }: GroupApplyEntry): void {
    const { view, scope, app } = this;
    view.lb_name.text = EnumToString.getPlayerName(name);
    // A level of 0 or none at all is shown as 1; the stage and the VIP level below are treated the
    // same way.
    view.lb_lv.text = `LV:${level || 1}`;
    view.lb_time.text = app.stageMgr.getBlockGearName(jiequ || 1);
    showVip(view.box_vip, view.clip_vip, vip || 1, view.lb_name, 10);
    showPlayerHead(view.img_icon, head);
    scope.click(view.img_past, () => scope.take(() => app.network.call_jituan_agree_apply(guid, YES)));
    scope.click(view.img_refuse, () => scope.take(() => app.network.call_jituan_agree_apply(guid, NO)));
  }
}
