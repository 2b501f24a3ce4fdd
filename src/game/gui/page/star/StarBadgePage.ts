/*
 * Holds two tabs about the badge of one star and the two balances above them. setData names the
 * star, and onOpen builds the tabs and then draws everything once. From there roster changes
 * redraw the tab buttons, while changes of prestige or of the bag redraw the balances. The second
 * tab stays shut as long as the star's badge level is 0.
 */
import type { HuiZhangUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { ItemMgr } from '../../../managers/ItemMgr';
import { StarRoster } from '../../../managers/StarRoster';
import { BAG_TYPE_PACK } from '../../../object/ItemField';
import { PLAYERDATA_INT_PRESTIGE } from '../../../object/PlayerDataField';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { popTab } from '../../component/popTab';
import { PageDef } from '../../PageDef';
import { BadgeCZ } from './BadgeCZ';
import { BadgeQH } from './BadgeQH';
import { NO_BADGE } from './BadgeTab';

/** The badge of one star, which is forged in one tab and taken off in the other. */
export class StarBadgePage extends TabPage<HuiZhangUI> {
  protected override scene = 'HuiZhangUI' as const;
  protected override _asset = [atlas('huizhang')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  static readonly TAB_QH = 0;
  static readonly TAB_CZ = 1;
  static readonly MAX_TAB = 2;

  /** Place of the star among all stars. */
  index = 0;
  private _select = StarBadgePage.TAB_QH;

  override init(): void {
    super.init();
    // Both boxes leave the view here, and onOpen hands them to addTabPage as the contents of the
    // tabs.
    this.view.box_qh.removeSelf();
    this.view.box_cz.removeSelf();
  }

  setData(star: number): void {
    this.index = star;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { starMgr, itemMgr, player, uiRoot } = app;
    this.setTabData(StarBadgePage.MAX_TAB, view.btn_tab);
    this.addTabPage(StarBadgePage.TAB_QH, new BadgeQH(app, view), view.box_qh);
    this.addTabPage(StarBadgePage.TAB_CZ, new BadgeCZ(app, view), view.box_cz);
    scope.on(view.btn_tab, 'select', (tab: number) => this.selectHandel(tab));
    // Set after the listener is in place, so that a select event raised by this line is heard.
    // Such an event carries _select itself, and therefore the first tab does not pop.
    view.btn_tab.selectedIndex = this._select;
    const money = (): void => this.updataMoney();
    scope.on(starMgr, StarRoster.CHANGED, () => this.updataInfo());
    scope.slot(player, PLAYERDATA_INT_PRESTIGE, money);
    scope.on(itemMgr, ItemMgr.CHANGED, money);
    scope.click(view.box_diamond, () => uiRoot.general.open(PageDef.ITEM_BUY_PAGE, (page) => page.setData(item.luckyCharm)));
    scope.click(view.box_money, () => void uiRoot.general.open(PageDef.COMMON_BUY_PAGE));
    this.updataInfo();
    money();
  }

  private get level(): number {
    return this._app.starMgr.GetStarBadgeLv(this.index);
  }

  private updataInfo(): void {
    // Grey is only the look of the button; selectHandel checks the level again when the tab is
    // tapped.
    this.view.btn_tab.items[StarBadgePage.TAB_CZ].grey = !this.level;
  }

  private updataMoney(): void {
    const { view, _app: app } = this;
    view.txt_diamond.text = EnumToString.sampleNum(app.itemMgr.getItemCount(BAG_TYPE_PACK, item.luckyCharm));
    view.txt_money.text = EnumToString.sampleNum(app.player?.GetPrestige() ?? 0);
  }

  private selectHandel(tab: number): void {
    const { view, _app: app } = this;
    if (tab === StarBadgePage.TAB_CZ && !this.level) {
      app.uiRoot.topUnder.showTip(NO_BADGE);
      // _select still names the tab that was open, because it is written only after a successful
      // change. The bar therefore goes back to what the page really shows.
      view.btn_tab.selectedIndex = this._select;
      return;
    }
    if (tab !== this._select) popTab(this.scope, view.btn_tab.items[tab]);
    this.onTabSelect(tab);
    this._select = tab;
  }
}
