/*
 * Holds the four tabs of the player's company and decides which of them open. A selection on the
 * tab strip goes to choose, which asks refusalOf and then either shows the reason and marks the
 * former tab again, or opens the tab. The same refusals grey the tabs in updateTab. The own shares
 * are a special case: choosing them opens the buildings and points to the bell, and openCG shows
 * them directly. Red dots are redrawn apart from this, whenever one of the records behind them
 * changes.
 */
import type { QiYeUI } from '../../../../ui';
import { ItemMgr } from '../../../managers/ItemMgr';
import { SocialMgr } from '../../../managers/SocialMgr';
import { GLOBALOBJECT_STR_STOCK_CELEBRITY } from '../../../object/GlobalObjectField';
import {
  BIT_IS_STOCK_WORSHIP,
  PLAYERDATA_INT_BYTE21,
  PLAYERDATA_INT_QI_YE_BUILD_LEVEL,
  PLAYERDATA_INT_QI_YE_GUI_MO_FLAG,
  PLAYERDATA_INT_QI_YE_SHENG_CHAN_EXP,
} from '../../../object/PlayerDataField';
import { STOCK_INT_STOCK_BYTE0, STOCK_STR_STOCK_GRADE_RANK_AWARD, STOCK_STR_STOCK_RANK_AWARD } from '../../../object/StockField';
import { BUILDINGS } from '../../../data/company/companyRules';
import { listingTerms } from '../../../data/company/stockRules';
import { Template } from '../../../data/Template';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { moneyBar } from '../../component/moneyBar';
import { popTab } from '../../component/popTab';
import { EnterpriseBuild } from './EnterpriseBuild';
import { EnterpriseCouncil } from './EnterpriseCouncil';
import { EnterpriseMarket } from './EnterpriseMarket';
import { EnterpriseStock } from './EnterpriseStock';
import { EnterpriseTool } from './EnterpriseTool';

const TAB_JS = 0;
const TAB_SS = 1;
const TAB_GS = 2;
const TAB_ZJH = 3;
/** Milliseconds after which the page looks again which tabs are open. */
const LOOK = 2000;

/** The player's company: its buildings, its shares, the market for them, and the council. */
export class EnterpriseMainPage extends TabPage<QiYeUI> {
  protected override scene = 'QiYeUI' as const;
  // Each room has a picture of its own, which changes as it grows.
  protected override _asset = [
    atlas('qiye'),
    ...Array.from({ length: BUILDINGS }, (_, building) => EnterpriseTool.getBuildRoomURL(building, this.player.GetQiYeBuildLevel(building))),
  ];
  protected override _isTweenOpen = false;
  protected override _avaScale = 0.6;

  static readonly TAB_JS = TAB_JS;
  static readonly TAB_SS = TAB_SS;
  static readonly TAB_GS = TAB_GS;
  static readonly TAB_ZJH = TAB_ZJH;
  static readonly MAX_TAB = 4;

  /** The tab that the player chose last. */
  private _select = TAB_JS;
  /**
   * Kept so that openCG can clear the last fireworks before it adds new ones.
   */
  private fireworks: LiHuaEffect | undefined;

  override init(): void {
    super.init();
    // The four contents leave the view here, and onOpen hands each of them to its tab through
    // addTabPage.
    for (const box of [this.view.box_build, this.view.box_stock, this.view.box_market, this.view.box_council]) box.removeSelf();
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { player, socialMgr, stockMgr, itemMgr, globalMgr } = app;
    this.setTabData(EnterpriseMainPage.MAX_TAB, view.btn_tab);
    this.addTabPage(TAB_JS, new EnterpriseBuild(app, view), view.box_build);
    this.addTabPage(TAB_SS, new EnterpriseStock(app, view), view.box_stock);
    this.addTabPage(TAB_GS, new EnterpriseMarket(app, view), view.box_market);
    this.addTabPage(TAB_ZJH, new EnterpriseCouncil(app, view), view.box_council);
    // Stands before selectedIndex is set, so that this first selection can already reach choose.
    scope.on(view.btn_tab, 'select', (tab: number) => this.choose(tab));
    view.btn_tab.selectedIndex = this._select;
    // The own shares show behind the back of the tabs: the marked one then brings its content back.
    view.btn_tab.items.forEach((item, tab) => scope.tap(item, () => void (tab === view.btn_tab.selectedIndex && this.selectTab(tab))));

    moneyBar(app, scope, { dollars: view.lab_dollar, diamonds: view.lab_diamond, buyDollars: view.btn_dollar, buyDiamonds: view.btn_diamond });
    const grey = (): void => this.updateTab();
    // Only one stock slot greys the tabs at once. The building and block terms for a listing have
    // no listener for this here, so a change in them shows within 2000 ms.
    scope.every(LOOK, grey);
    scope.slot(stockMgr, STOCK_INT_STOCK_BYTE0, grey);
    grey();

    const dots = (): void => this.updateRedPoint();
    scope.on(socialMgr, SocialMgr.FRIEND_DATA_GIFT_STATE, dots);
    scope.on(itemMgr, ItemMgr.CHANGED, dots);
    scope.slots(player, PLAYERDATA_INT_QI_YE_BUILD_LEVEL, PLAYERDATA_INT_QI_YE_GUI_MO_FLAG, dots);
    scope.mark(BIT_IS_STOCK_WORSHIP, dots);
    for (const slot of [PLAYERDATA_INT_BYTE21, PLAYERDATA_INT_QI_YE_SHENG_CHAN_EXP]) scope.slot(player, slot, dots);
    for (const record of [STOCK_STR_STOCK_RANK_AWARD, STOCK_STR_STOCK_GRADE_RANK_AWARD]) scope.text(stockMgr, record, dots);
    // Follows the record of seat 0 alone, the chairman's; the council tab itself listens to all
    // seven.
    scope.text(globalMgr.globalObj, GLOBALOBJECT_STR_STOCK_CELEBRITY, dots);
    dots();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.updateTab();
    this.updateRedPoint();
  }

  /** Shows the player's own shares, with fireworks. */
  openCG(): void {
    // Goes past choose: no refusal is tested, and _select keeps the tab chosen before.
    this.selectTab(TAB_SS);
    this.fireworks?.clear();
    this.fireworks = this.view.addChild(new LiHuaEffect());
    this.fireworks.Play();
  }

  /** Selects a tab as if it were tapped. */
  skipTab(tab: number): void {
    // Goes through the strip, so choose may still refuse the tab.
    this.view.btn_tab.selectedIndex = tab;
  }

  updateTab(): void {
    // An empty refusal means the tab is open, so the text doubles as the flag.
    this.view.btn_tab.items.forEach((item, tab) => (item.grey = !!this.refusalOf(tab)));
  }

  updateRedPoint(): void {
    const { view, _app: app } = this;
    const { stockMgr } = app;
    view.image_red0.visible = stockMgr.checkTowerRed();
    view.image_red1.visible = stockMgr.checkRankRed1();
    view.image_red3.visible = stockMgr.checkCouncilRed();
  }

  /** Lets the player through to a tab, or says what it waits for. */
  private choose(tab: number): void {
    const { view } = this;
    // Choosing the same tab again doesn't pop it.
    if (tab !== this._select) popTab(this.scope, view.btn_tab.items[tab]);
    if (tab !== TAB_JS) this._app.stockMgr.checkStageGrade();
    const refusal = this.refusalOf(tab);
    if (refusal) {
      this._app.uiRoot.topUnder.showTip(refusal);
      // The strip already marks the refused tab, so the mark goes back to the last one that was
      // let through.
      view.btn_tab.selectedIndex = this._select;
      return;
    }
    // The own shares lie behind the bell of the tower.
    this._select = tab === TAB_SS ? TAB_JS : tab;
    // For the own shares _select is now TAB_JS, so the mark moves to the buildings.
    view.btn_tab.selectedIndex = this._select;
    if (tab === TAB_SS && this.selectIdx === TAB_SS) return;
    this.selectTab(this._select);
    // The tab just opened is the buildings, so the guide effect shows the player where to tap for
    // the shares.
    if (tab === TAB_SS) this.addGuideEffect(view.btn_bell);
  }

  /**
   * Gives the reason a tab is closed, or '' when it may open. The buildings are never refused; the
   * shares need the terms for a listing, the market needs to be open, and the council needs a
   * stock id above 0.
   */
  private refusalOf(tab: number): string {
    const { stockMgr } = this._app;
    if (tab === TAB_SS) return this.unlisted;
    if (tab === TAB_GS && !stockMgr.getIsOpenMarket) {
      // The stage that opens the market comes from the config, so the hint names whatever is set
      // there; the fallback words stand in when no such stage is found.
      const stage = Template.getQy_jingjichangTempById(Template.getConfigTempById(1).stock_open);
      return `进阶至${stage?.name ?? '未知阶段'}${stage?.star ?? '未知'}阶后开启股市~`;
    }
    return tab === TAB_ZJH && stockMgr.GetStockId() <= 0 ? '股票上市后开启证监会~' : '';
  }

  /** What the company still lacks to be listed; nothing when it can be. */
  private get unlisted(): string {
    const { isBuilt, isFar } = listingTerms(this.player);
    // Only the second entry of stock_factor is needed here: the block whose name the hint gives.
    const [, block] = Template.getConfigTempById(1).stock_factor;
    // Each unmet term adds one phrase, and they are joined by '、'. With both unmet the hint names
    // the finance room and then the block; with both met the list is empty and so is the result.
    const lacks = [...(isBuilt ? [] : ['建好财务室']), ...(isFar ? [] : [`升到${this._app.stageMgr.getBlockGearName(block)}`])];
    return lacks.length ? `${lacks.join('、')}后就能上市~` : '';
  }
}
