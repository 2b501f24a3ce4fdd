import { Tween } from '../../../../engine';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { PageDef } from '../../PageDef';
import { HudPart } from './HudPart';

/** Seconds before an award at which its nominees are named. */
const NAMED = 600;
/** The banner that tells so comes until so many seconds before the award. */
const BANNER = 540;
const NOMINEES = 900;
const NO_DATA = 289;
/** Where the clock and the banner stand with and without the banner. */
const CLOCK_Y = 87;
const CLOCK_UP = 70;
const BANNER_X = 43;

/** The next award: how long until it is presented, and a banner when its nominees are named. */
export class HudAwards extends HudPart {
  /** When the next award is presented. */
  private filmfestRemainTime = 0;
  /** The banner has come, and has gone again, before this award. */
  private openPjRemind = false;
  private closePjRemind = false;

  initPresentData(): void {
    const { pjPresentMgr: awards, uiRoot } = this.app;
    const award = awards.getCurAward();
    this.filmfestRemainTime = awards.nextPresentation;
    this.secondUpdate();
    const seen = this.player.GetSeeWinAwardInfo();
    if (!seen || seen === award.id) return;
    if (uiRoot.general.isHavePage) awards.needPopInvite = true;
    else if (!uiRoot.general.isOpened(PageDef.PJ_INVITE_SEE_PAGE)) awards.checkPopStatus();
  }

  secondUpdate(): void {
    const { lab_award_time, img_nominate, btn_pjtm } = this.view;
    const { pjPresentMgr: awards } = this.app;
    awards.checkPopStatus();
    const left = this.filmfestRemainTime - this.now;
    if (left <= 0) return this.initPresentData();
    if (left > NAMED) {
      this.openPjRemind = this.closePjRemind = false;
      lab_award_time.text = Sync.getTimeShortStr9(left - NAMED);
      img_nominate.visible = false;
      if (!btn_pjtm.alpha) btn_pjtm.alpha = 1;
      return;
    }
    lab_award_time.text = Sync.getTimeShortStr9(left);
    if (left >= BANNER && left < NAMED) this.slideIn();
    else this.slideOut();
    awards.secondCheckNominateData();
    if (!img_nominate.visible) this.showBanner();
  }

  /** Opens what there is to see of the award. */
  open(): void {
    const { pjPresentMgr: awards, uiRoot } = this.app;
    const { prize_time, nomination_time } = awards.getCurAward();
    const [prize, nomination] = [prize_time, nomination_time].map((time) => Sync.getDaySomeTimeString(time, this.now));
    if (prize < this.now || nomination > this.now) uiRoot.general.open(PageDef.PJ_PREVIEW_PAGE);
    else if (awards.checkNominateData()) uiRoot.general.open(PageDef.PJ_NOMINATE_PAGE);
    else uiRoot.topUnder.showTip(L.GetLang(NO_DATA));
  }

  private showBanner(): void {
    this.view.img_nominate.visible = true;
    this.view.lab_nominate.text = L.GetLang(NOMINEES, this.app.pjPresentMgr.getCurAward().name);
  }

  private slideIn(): void {
    if (this.openPjRemind) return;
    this.openPjRemind = true;
    const { img_nominate } = this.view;
    if (!img_nominate.visible) {
      Object.assign(img_nominate, { x: 0, alpha: 0 });
      this.showBanner();
    }
    this.slide({ clock: CLOCK_UP, clockDelay: 300, sign: 0, signDelay: 0, x: BANNER_X, alpha: 1 });
  }

  private slideOut(): void {
    if (this.closePjRemind) return;
    this.closePjRemind = true;
    this.slide({ clock: CLOCK_Y, clockDelay: 0, sign: 1, signDelay: 200, x: 0, alpha: 0 });
    this.scope.after(800, () => void (this.view.img_nominate.visible = false));
  }

  private slide({ clock, clockDelay, sign, signDelay, x, alpha }: Record<'clock' | 'clockDelay' | 'sign' | 'signDelay' | 'x' | 'alpha', number>): void {
    const { btn_pjtm, box_pj_time, img_nominate } = this.view;
    for (const control of [btn_pjtm, box_pj_time, img_nominate]) Tween.stop(control);
    this.scope.tween(btn_pjtm, { alpha: sign }, 300, { delay: signDelay });
    this.scope.tween(box_pj_time, { y: clock }, 200, { delay: clockDelay });
    this.scope.tween(img_nominate, { x, alpha }, 300, { delay: 500, ease: 'backOut' });
  }
}
