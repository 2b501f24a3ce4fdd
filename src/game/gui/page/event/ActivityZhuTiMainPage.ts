/*
 * Opens the page of the themed event that is current and builds its tabs from the list that
 * activityMgr holds. The types of these tabs are remembered as one string on opening and compared
 * after a reconnect, since the set may have changed meanwhile. Rewards from two kinds of results
 * are shown on top, and changes of activities or items renew the red points.
 */
import type { activity } from '../../../../ui';
import { EVENT_PAID, THEME_PAID } from '../../../../hanlder/results';
import { Template } from '../../../data/Template';
import { ActivityMgr } from '../../../managers/ActivityMgr';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { ItemMgr } from '../../../managers/ItemMgr';
import { atlas } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { EventPage } from './EventPage';
import { themedTabs } from './themedTabs';
import { Path } from '../../../PathConst';

/** A themed event: whatever its row says that it offers. */
export class ActivityZhuTiMainPage extends EventPage<activity.ZhuTiHuoDongUI> {
  protected override scene = 'activity.ZhuTiHuoDongUI' as const;
  protected override _asset = [atlas('huodong'), atlas('chongxiaohaoli')];

  /** Its tabs, by their types. */
  private panels = '';

  get endTime(): number {
    const { activityMgr } = this._app;
    // A negative curActId means that no event is current, and the end is then given as 0.
    return activityMgr.curActId < 0 ? 0 : activityMgr.GetActEndTm(activityMgr.curActId);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { activityMgr, clientDataRemoteMgr, itemMgr, sync, uiRoot } = app;
    const event = activityMgr.curActId < 0 ? null : Template.getHd_typeTempById(activityMgr.GetActId(activityMgr.curActId));
    if (event) view.img_title.skin = `${Path.ui}huodong/${event.name_picture}.png`;
    // Taken from the same list as the tabs below, so that onReconnect compares with what was
    // really shown.
    this.panels = this.panelsNow;
    this.showTabs(activityMgr.activityHuoDongObj, themedTabs);
    scope.result(THEME_PAID, (got) => uiRoot.topUnder.showReward(got));
    // A draw of the wheel comes by the same name, and its panel shows it.
    scope.result(EVENT_PAID, (got) => Array.isArray(got) && uiRoot.topUnder.showReward(got));
    scope.on(activityMgr, ActivityMgr.CHANGED, () => this.updateRedPoint());
    scope.on(itemMgr, ItemMgr.CHANGED, () => this.updateRedPoint());
    clientDataRemoteMgr.setIntFieldData(ClientDataRemoteMgr.CLIENTDATA_OPEN_ZTHD_TIME_INT, Math.floor(sync.serverTimeBys));
  }

  /** The recharge event holds some tabs back: when it has ended they come. */
  override onReconnect(): void {
    super.onReconnect();
    // The same tabs in the same order need no rebuilding.
    if (this.panelsNow === this.panels) return;
    this.close();
    // With no tabs left the string is empty, and the page stays closed.
    if (this.panelsNow) this._app.uiRoot.general.open(PageDef.ACTIVITY_ZHUTI_MAIN_PAGE);
  }

  /**
   * Types 3 and 7 give "3,7". The order counts too, so a mere change of order also opens the page
   * anew.
   */
  private get panelsNow(): string {
    return this._app.activityMgr.activityHuoDongObj.map(({ type }) => type).join();
  }
}
