/*
 * Shows the amount won and counts it up to twice that once the server reports the share as paid.
 * onOpen reads the amount that setData stored, so setData has to come first. A tap on the share
 * button goes through earn, whose callback requests the award; the doubling starts from the
 * SHARE_PAID result, not from the tap.
 */
import type { activity } from '../../../../ui';
import { SHARE_PAID } from '../../../../hanlder/results';
import { WXTool } from '../../../../platform/WXTool';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { SHARE_SUBTYPE_GUAFEN } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { earn } from '../../component/earn';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { CommonShowEff } from '../common/CommonShowEff';
import { tellWinners } from './winners';

const [WON, DIAMONDS, COMING, DOUBLE] = [284, 285, 737, 738] as const;
/** Milliseconds between two steps of a count that doubles. */
const STEP = 30;

/** What the player got when diamonds were shared out, and the offer to double it. */
export class GuafenzuanshiHDPage extends Page<activity.GuaFenZuanShi_HDUI> {
  protected override scene = 'activity.GuaFenZuanShi_HDUI' as const;
  protected override _needsData = true;

  private won = 0;

  setData(won: number): void {
    this.won = won;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, won, _app: app } = this;
    const { network, havaShareApi, isDebug, passExamine, player } = app;
    view.lb_zuanshiNum.text = `${won}`;
    app.playSound('sounds/fanfare.wav');
    tellWinners(scope, view, `${EnumToString.richName(player?.GetName() ?? '')}${L.GetLang(WON)}${won}${L.GetLang(DIAMONDS)}`);
    view.btn_share.visible = havaShareApi && (isDebug || passExamine);
    view.img_ad.visible = passExamine && !!player?.getIsFuFei();
    const told = (): void => {
      if (scope.open) view.btn_share.visible = false;
      scope.take(() => network.call_share_award(SHARE_SUBTYPE_GUAFEN));
    };
    scope.click(view.btn_share, () =>
      earn(app, told, { unit: WXTool.VIDEO_COMMON_ID, share: SHARE_SUBTYPE_GUAFEN, button: view.btn_share, words: [COMING, DOUBLE] }),
    );
    scope.result(SHARE_PAID, () => this.double());
  }

  /**
   * The effect starts from the number's label, so it runs before the base class closes the page,
   * and is skipped without an open page and its view.
   */
  override close(): void {
    if (this.isOpened && this._view) {
      this._app.uiRoot.top.moneyCommonEffect([item.diamonds, 1], CommonShowEff.TYPE_GET_MONEY, this.view.lb_zuanshiNum);
    }
    super.close();
  }

  private double(): void {
    const { view, scope, won } = this;
    view.addChild(new LiHuaEffect()).Play();
    this._app.playSound('sounds/won.wav');
    let shown = won;
    const step = (): void => {
      // Steps shrink as the target nears: 17 runs 27, 32, 33, 34. Math.min keeps the last step
      // from passing the target, and with nothing won the first step adds 0 and ends the timer.
      const left = 2 * won - shown;
      shown += left > 10 ? 10 : left > 5 ? 5 : Math.min(1, left);
      view.lb_zuanshiNum.text = `${shown}`;
      if (shown >= 2 * won) scope.clear(step);
    };
    scope.every(STEP, step);
  }
}
