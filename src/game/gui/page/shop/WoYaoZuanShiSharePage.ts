/*
 * Lets the player earn diamonds through an ad, limited by a count and by a wait between two. read
 * fills in the texts and starts the countdown that sets the button's label and grey state. take
 * checks both limits again, and the award is requested only when earn calls watched. A change in
 * either ad slot leads back to read.
 */
import type { WoyaozhuanshiShareUI } from '../../../../ui';
import { WXTool } from '../../../../platform/WXTool';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_AD_LIMIT_COUNT, PLAYERDATA_INT_AD_LIMIT_TIME } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { earn } from '../../component/earn';
import { CommonShowEff } from '../common/CommonShowEff';

const KIND = 1;
const [LIMIT, FREE, COMING] = [963, 741, 737] as const;
/** Tips: it is not the time yet, and that was all for today. */
const [TOO_EARLY, ENOUGH] = [205, 206] as const;
const MIDDLE = { x: 360, y: 640 };

/** Diamonds for a video, so many times a day. */
export class WoYaoZuanShiSharePage extends Page<WoyaozhuanshiShareUI> {
  protected override scene = 'WoyaozhuanshiShareUI' as const;

  private stopClock: (() => void) | undefined;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    scope.click(view.btn_Get, () => this.take());
    for (const slot of [PLAYERDATA_INT_AD_LIMIT_COUNT, PLAYERDATA_INT_AD_LIMIT_TIME]) scope.slot(app.player, slot, () => scope.later(this.read));
    this.read();
    appear(scope, view.btn_Get, { delay: 400 });
  }

  private get allowed(): number {
    // Without a row the limit is 0, which keeps the button grey and makes take answer with ENOUGH.
    return Template.getAd_awardTempById(KIND)?.count ?? 0;
  }

  private get used(): number {
    // The counts are indexed from 0, so kind 1 is read at index 0.
    return this._app.player?.GetAdLimitCount(KIND - 1) ?? 0;
  }

  /** Seconds until the next one. */
  private get locked(): number {
    return (this._app.player?.GetAdLimitTime() ?? 0) - this._app.sync.serverTimeBys;
  }

  /**
   * Kept as an arrow function in a field so that scope.later can take it as it is, with its this
   * intact.
   */
  private readonly read = (): void => {
    const { view, allowed, used } = this;
    view.lab_limit.text = L.GetLang(LIMIT, used, allowed);
    view.lb_num.text = `${Template.getAd_awardTempById(KIND)?.award[1] ?? 0}`;
    this.stopClock?.();
    const show = (left: number): void => {
      // The time shows only while waiting helps: with 3 of 5 used and 40 seconds left it counts
      // down, with 5 of 5 used it shows the FREE text but stays grey.
      view.btn_Get.label = left && used < allowed ? Sync.getTimeShortStr2(left) : L.GetLang(FREE);
      view.btn_Get.grey = left > 0 || used >= allowed;
    };
    this.stopClock = this.scope.countDown(this._app.player?.GetAdLimitTime() ?? 0, show);
  };

  private take(): void {
    const { network, uiRoot } = this._app;
    // The count comes before the wait, so a player who has used up all of them isn't told to come
    // back in a moment.
    if (this.used >= this.allowed) return uiRoot.topUnder.showTipById(ENOUGH);
    if (this.locked > 0) return uiRoot.topUnder.showTipById(TOO_EARLY);
    const watched = (): void => {
      this.scope.take(
        () => network.call_ad_award(KIND, 0, 0),
        () => this.used,
        () => uiRoot.top.moneyCommonEffect([item.diamonds, 1], CommonShowEff.TYPE_GET_MONEY, MIDDLE),
      );
    };
    earn(this._app, watched, { unit: WXTool.VIDEO_EXPLORE_ID, button: this.view.btn_Get, words: [COMING, FREE] });
  }
}
