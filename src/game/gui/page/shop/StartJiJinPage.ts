/*
 * Runs a page of two tabs whose sub-pages draw into the one view of this page. onOpen ties a red
 * dot to each tab button, registers a sub-page under each tab index, and sets the selected index
 * only when the select handler and both sub-pages are in place. A start tab has to be chosen
 * before onOpen, which reads it once.
 */
import type { activity } from '../../../../ui';
import { BIT_IS_BUY_FUND_VIP, BIT_IS_FUND_LOW_START, PLAYERDATA_INT_JI_JIN_BIT } from '../../../object/PlayerDataField';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { popTab } from '../../component/popTab';
import { JiJinLiCai } from './JiJinLiCai';
import { JiJinStart } from './JiJinStart';

const TYPE_LICAI = 0;
const TYPE_START = 1;
const MAX_TYPE = 2;
const CLOSABLE = 1000;

/** The funds: one that pays back with the player's levels, and those that come with a star. */
export class StartJiJinPage extends TabPage<activity.LiCaiJiJinUI> {
  protected override scene = 'activity.LiCaiJiJinUI' as const;
  protected override _asset = [atlas('licaijijin')];
  protected override _isTweenOpen = false;

  private _select = TYPE_LICAI;
  private isFirst = true;

  /** Chooses the tab on which the page opens. */
  setSelectHander(tab: number): void {
    this._select = tab;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { activityMgr, player } = app;
    const checks = [() => activityMgr.checkLicai(), () => activityMgr.checkLStar()];
    // The position in checks is the tab index, so its order has to match TYPE_LICAI and
    // TYPE_START.
    const dots = checks.map((check, tab) => scope.redDot(view.btn_tab.items[tab], check, { x: 130, y: 14 }));
    const lookAgain = (): void => dots.forEach((look) => look());
    scope.marks(BIT_IS_FUND_LOW_START, BIT_IS_BUY_FUND_VIP, lookAgain);
    scope.slot(player, PLAYERDATA_INT_JI_JIN_BIT, lookAgain);
    this.setTabData(MAX_TYPE, view.btn_tab);
    this.addTabPage(TYPE_LICAI, new JiJinLiCai(app, view));
    this.addTabPage(TYPE_START, new JiJinStart(app, view));
    scope.on(view.btn_tab, 'select', (tab: number) => {
      // The first selection comes from opening the page, so the button doesn't pop; later ones
      // find isFirst cleared and do.
      if (!this.isFirst) popTab(scope, view.btn_tab.items[tab]);
      this.isFirst = false;
      this.selectTab(tab);
    });
    view.btn_tab.selectedIndex = this._select;
    view.btn_close.visible = false;
    scope.after(CLOSABLE, () => (view.btn_close.visible = true));
  }
}
