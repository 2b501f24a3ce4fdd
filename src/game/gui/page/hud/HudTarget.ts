import type { BinLogStru } from '../../../../core/obj/BinLogStru';
import { Sync } from '../../../../utils/Sync';
import { ActivityMgr } from '../../../managers/ActivityMgr';
import { PJPresentMgr } from '../../../managers/PJPresentMgr';
import { PLAYERDATA_INT_BYTE14, PLAYERDATA_INT_BYTE4 } from '../../../object/PlayerDataField';
import { HudPart } from './HudPart';

/** Targets of a day. */
const TARGETS = 5;
/** State of one who was beaten. */
const WON = 2;
/** City block from which on there are any. */
const FIRST_BLOCK = 3;
/** The byte of each slot that is about targets. */
const BYTES: Record<number, number> = { [PLAYERDATA_INT_BYTE4]: 2, [PLAYERDATA_INT_BYTE14]: 3 };

/** The target of the day, or the film challenge that takes its place. */
export class HudTarget extends HudPart {
  private stopClock = (): void => {};
  /** Takings of the day that the player knows of. */
  private seen: number | undefined;

  /** The film challenge is open, and the player has not finished it. */
  private get isChallenge(): boolean {
    const { activityMgr } = this.app;
    return activityMgr.getPveOpen() && this.player.GetPveId() < ActivityMgr.MAX_TODAY_PVE_CHALLENGE_ID;
  }

  /** Shows the button, if there is something to reach today. */
  showButton(): void {
    const { view, player, isChallenge } = this;
    this.stopClock();
    this.seen ??= player.GetTodayTicket();
    view.box_mrtz.visible = player.GetTodayTargetId() < TARGETS && player.GetCurJieQu() >= FIRST_BLOCK;
    view.btn_jrmb.skin = `ui/hud/btn_${isChallenge ? 'tzhl' : 'jrmb'}.png`;
    view.box_tzhl_time.visible = isChallenge;
    if (isChallenge)
      this.stopClock = this.scope.countDown(
        this.app.activityMgr.getChargeRewardEndTime(),
        (left) => (view.lab_tzhl_time.text = Sync.getTimeShortStr9(left)),
        () => this.scope.after(1000, () => this.showButton()),
      );
  }

  /** Looks what there is to reach, and offers it when no other page is open. */
  updateTarget(change?: BinLogStru): void {
    this.showButton();
    const { player } = this;
    const { dailyPages, uiRoot } = this.app;
    if (!this.view.box_mrtz.visible || uiRoot.general.isHavePage) return;
    if (change && change.index in BYTES && BYTES[change.index] !== change.offset) return;
    // That a rival is still ahead is news after a film, and not at each login.
    const isNews = player.target()?.state === WON || player.GetTodayTicket() !== this.seen;
    this.seen = player.GetTodayTicket();
    // The challenge calls after the first film of the day, and waits behind its button until then.
    if (this.isChallenge) void ((change || !dailyPages.isChallengeKnown) && player.GetTodayFilmCount() && uiRoot.checkPvePop());
    else if (!isNews || !uiRoot.checkTodayWin()) this.remind();
  }

  /** Offers the target of the day, once a day. What comes after it is offered when it is won, and when a page has closed. */
  private remind(): void {
    const { dailyPages, uiRoot } = this.app;
    const { AIM_TIMESTAMP } = PJPresentMgr;
    if (!dailyPages.isPutOff(AIM_TIMESTAMP) && uiRoot.checkTodayAim()) dailyPages.putOff(AIM_TIMESTAMP, this.now + Sync.DAY_SECONDS);
  }
}
