import type { BinLogStru } from '../../../../core/obj/BinLogStru';
import { Sync } from '../../../../utils/Sync';
import { ActivityMgr } from '../../../managers/ActivityMgr';
import { PLAYERDATA_INT_BYTE14, PLAYERDATA_INT_BYTE4 } from '../../../object/PlayerDataField';
import { PageDef } from '../../PageDef';
import { HudPart } from './HudPart';

/** Targets of a day. */
const TARGETS = 5;
/** City block from which on there are any. */
const FIRST_BLOCK = 3;
/** The byte of each slot that is about targets. */
const BYTES: Record<number, number> = { [PLAYERDATA_INT_BYTE4]: 2, [PLAYERDATA_INT_BYTE14]: 3 };

/** The target of the day, or the film challenge that takes its place. */
export class HudTarget extends HudPart {
  private stopClock = (): void => {};

  /** Looks what there is to reach, and offers it when no other page is open. */
  updateTarget(change?: BinLogStru): void {
    const { view, player } = this;
    const { activityMgr, uiRoot } = this.app;
    if (player.GetTodayTargetId() >= TARGETS) return void (view.box_mrtz.visible = false);
    const challenge = activityMgr.getPveOpen() && player.GetPveId() < ActivityMgr.MAX_TODAY_PVE_CHALLENGE_ID;
    this.stopClock();
    if (challenge) {
      view.box_tzhl_time.visible = true;
      this.stopClock = this.scope.countDown(activityMgr.getChargeRewardEndTime(), (left) => (view.lab_tzhl_time.text = Sync.getTimeShortStr9(left)));
    }
    if (change && change.index in BYTES && BYTES[change.index] !== change.offset) return;
    if (player.GetCurJieQu() < FIRST_BLOCK) return void (view.box_mrtz.visible = false);
    if (uiRoot.general.isHavePage) return;
    view.box_mrtz.visible = true;
    view.btn_jrmb.skin = `ui/hud/btn_${challenge ? 'tzhl' : 'jrmb'}.png`;
    if (challenge) return void uiRoot.checkPvePop();
    view.box_tzhl_time.visible = false;
    if (!uiRoot.checkTodayWin()) uiRoot.general.offer(PageDef.TODAY_AIM_PAGE);
  }
}
