/*
 * Draws one person in the cooperation lists and sends the request that fits: an invitation to a
 * friend, or an acceptance to somebody who has invited the player. The button first passes the
 * check of mayCooperate. A sent invitation is marked only when its result comes back, which also
 * records the guid and the time in the social manager.
 */
import type { GameApp } from '../../../../GameApp';
import { PARTNER_ASKED } from '../../../../hanlder/results';
import { L } from '../../../../utils/L';
import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';
import { brightBlock, showVip } from '../../component/playerRow';
import { mayCooperate } from './cooperationRules';

const ASKED = 1004;

/** Somebody who could be a partner. The name is as players read it. */
export interface CooperationInviteInfo {
  guid: string;
  head: string;
  name: string;
  level: number;
  jqLevel: number;
  area: string;
  /** Intimacy. */
  qmValue: number;
  vip: number;
}

/** A friend to invite, or somebody who has invited the player. */
export class CooperationInviteItem extends Cell('component.SheJiaoT_YQXZUI') {
  constructor(app: GameApp) {
    super(app);
    this.anchorX = this.anchorY = 0;
  }

  /**
   * Left empty because the data comes through setData, which also needs to know which kind of
   * person it shows.
   */
  override show(_record: never): void {}

  setData({ guid, head, name, level, jqLevel, area, qmValue, vip }: CooperationInviteInfo, isFriend: boolean): void {
    const { view, scope, app } = this;
    const { socialMgr, network, uiRoot } = app;
    showPlayerHead(view.img_head, head);
    view.lab_lv.text = `LV.${level}`;
    view.lab_qm.text = `${qmValue}`;
    view.lab_jiequ.text = brightBlock(jqLevel, area) ?? '';
    view.lab_name.text = name;
    showVip(view.box_vip, view.clip_vip, vip, view.lab_name);
    view.btn_do.skin = `ui/haoyou/btn_${isFriend ? 'yaoqing' : 'tongguo'}.png`;
    const showInvited = (invited: boolean): void => {
      view.img_invited.visible = invited;
      view.btn_do.visible = !invited;
    };
    // Only friends can start out as invited; for somebody who asks the player the button stays
    // visible.
    showInvited(isFriend && socialMgr.inviteGuids.includes(guid));
    scope.click(view.btn_do, () => {
      if (!mayCooperate(app)) return;
      scope.take(() => (isFriend ? network.call_team_task_invite(guid) : network.call_team_task_receive(guid)));
    });
    scope.result(PARTNER_ASKED, (asked) => {
      // The result names the person asked, and other cards may be listening too, so each reacts
      // only to its own guid.
      if (asked !== guid) return;
      socialMgr.addInviteGuid(guid);
      socialMgr.updateInviteTime();
      uiRoot.topUnder.showTip(L.GetLang(ASKED));
      showInvited(true);
    });
  }
}
