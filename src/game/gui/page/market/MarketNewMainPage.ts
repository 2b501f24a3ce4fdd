/*
 * Holds three tabs, the campaign map, the tours and the duels, under one bar of money and
 * attempts. selectHandel decides whether a tab may be entered, while the update methods refresh
 * texts, locks and marks when the player, the items or the venues change. The guide's step is a
 * number on guideMgr shared with the tabs: updateBtn and leadOn move it on to the duel, so the
 * order in which onOpen calls them matters. A reward that still waits opens its result on top.
 */
import type { ShiChangBu2UI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { contestsLeft, FINAL } from '../../../data/market/marketRules';
import { systems } from '../../../data/systemRules';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { ItemMgr } from '../../../managers/ItemMgr';
import { PLAYERDATA_INT_BYTE16, PLAYERDATA_INT_BYTE17, PLAYERDATA_INT_ZHU_XIAN_ID } from '../../../object/PlayerDataField';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { moneyBar } from '../../component/moneyBar';
import { popTab } from '../../component/popTab';
import { PageDef } from '../../PageDef';
import { hearVenues } from './hearVenues';
import { MarkekTourPage, TO_TOUR } from './MarkekTourPage';
import { MarketDuelPage } from './MarketDuelPage';
import { MarketNewDraftPage } from './MarketNewDraftPage';
import { TICKET_SHOP } from './needTickets';

/**
 * These numbers are the places of the buttons in tab_page as well as the keys of locks, so all
 * three have to keep the same order.
 */
const TYPE_DRAFT = 0;
const TYPE_PVP = 1;
const TYPE_THREE = 2;
const MAX_TYPE = 3;
/** Systems that lock a tab. */
const locks: { readonly [tab: number]: number | undefined } = { [TYPE_PVP]: systems.SYS_OPEN_UN_LOCK_XHYC, [TYPE_THREE]: systems.SYS_OPEN_UN_LOCK_WPDJ };
/** What the guide points at, once it has opened: the duel. */
const TO_DUEL = 11;
const POINTING = 400;

/** The hall of the market: a campaign from city to city, tours, duels. */
export class MarketNewMainPage extends TabPage<ShiChangBu2UI> {
  protected override scene = 'ShiChangBu2UI' as const;
  protected override _asset = [atlas('shichangbu'), atlas('sponsors')];
  protected override _isTweenOpen = false;

  /**
   * No tab yet. A value of 0 would make selectHandel take the first selection for a repeat and
   * ignore it.
   */
  private _select = -1;

  override init(): void {
    super.init();
    // The contents of the tabs lie together in one scene; they are taken out here and handed to
    // addTabPage one by one in onOpen.
    this.view.box_draft.removeSelf();
    this.view.box_dj.removeSelf();
    this.view.box_pvp.removeSelf();
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { player, itemMgr, guideMgr, uiRoot } = app;
    this.setTabData(MAX_TYPE, view.tab_page);
    this.addTabPage(TYPE_DRAFT, new MarketNewDraftPage(app, view), view.box_draft);
    this.addTabPage(TYPE_PVP, new MarkekTourPage(app, view), view.box_pvp);
    this.addTabPage(TYPE_THREE, new MarketDuelPage(app, view), view.box_dj);
    scope.on(view.tab_page, 'select', (tab: number) => this.selectHandel(tab));
    // Set only after the pages are added and the listener is there, because selectHandel brings up
    // the first tab from this.
    view.tab_page.selectedIndex = TYPE_DRAFT;

    moneyBar(app, scope, { diamonds: view.lab_diamon, buyDiamonds: view.img_diamon_add });
    view.box_diamon.visible = app.passExamine;
    scope.click(view.box_wen, () => void uiRoot.general.open(PageDef.MARKET_BUY_PAGE, (page) => page.setData(TICKET_SHOP)));
    scope.on(itemMgr, ItemMgr.CHANGED, () => this.updateMoney());
    for (const slot of [PLAYERDATA_INT_BYTE16, PLAYERDATA_INT_BYTE17])
      scope.slot(player, slot, () => {
        this.updateTimes();
        this.leadOn();
      });
    scope.slot(player, PLAYERDATA_INT_ZHU_XIAN_ID, () => this.updateBtn());
    hearVenues(app, scope, () => {
      this.updateRp();
      this.leadOn();
    });
    this.updateMoney();
    this.updateTimes();
    this.showReward();
    this.updateBtn();
    this.leadOn();
    // updateBtn and leadOn have run by now. If one of them has turned the guide to the duel, the
    // tours are not pointed at too.
    if (guideMgr.guide_sysopen_scb === TO_TOUR) this.pointAt(TYPE_PVP);
    // Closing the page ends the guide's step, so it doesn't go on at the next visit.
    scope.add(() => (guideMgr.guide_sysopen_scb = 0));
  }

  override onReconnect(): void {
    super.onReconnect();
    this.updateTimes();
    this.updateBtn();
    // Results that were open close first.
    this.scope.after(1, () => this.showReward());
  }

  /** Attempts at venues that are left today. */
  getcurtimes(): number {
    return contestsLeft(this.player);
  }

  /** Opens the result of a fight whose reward still waits. */
  private showReward(): void {
    const { general } = this._app.uiRoot;
    const wave = Template.getGuanqiaTempById(this.player.GetMarketAwardId());
    if (!wave) return;
    // The final comes first, since it has its own page whatever its number. Otherwise the last
    // wave of a stage, such as 5 of 5, gets a different page from waves 1 to 4.
    if (wave.id_guanqia === FINAL) general.open(PageDef.MARKET_CITY_WIN_PAGE);
    else if (wave.num === wave.all_num) general.open(PageDef.MARKET_FIGHT_LAST_PAGE, (page) => page.setData(true));
    else general.open(PageDef.MARKET_FIGHT_WIN_PAGE);
  }

  private selectHandel(tab: number): void {
    const { view, _select: chosen } = this;
    // Also catches the selection that is set back below when a tab is locked.
    if (tab === chosen) return;
    this.clearGuideEffect();
    const system = locks[tab];
    if (system && !this._app.guideMgr.isSysOpen(system, true)) {
      // The button has already switched, so it returns to the tab that is still shown.
      view.tab_page.selectedIndex = chosen;
      return;
    }
    // The first tab appears without the effect; only a change from another tab has it.
    if (chosen >= 0) popTab(this.scope, view.tab_page.items[tab]);
    this._select = tab;
    this.selectTab(tab);
    view.box_money0.visible = tab !== TYPE_PVP;
    view.box_money1.visible = tab === TYPE_PVP;
  }

  private isOpen(tab: number): boolean {
    return !locks[tab] || this._app.guideMgr.isSysOpen(locks[tab]);
  }

  /** Greys the tabs that are locked. When the duel has opened, the guide points at it once. */
  private updateBtn(): void {
    const { guideMgr, clientDataRemoteMgr: notes } = this._app;
    this.view.tab_page.items.forEach((button, tab) => (button.grey = !this.isOpen(tab)));
    // The bit is kept in the client's notes, so this happens once and not on each visit.
    if (!this.isOpen(TYPE_THREE) || notes.getCommonBit(ClientDataRemoteMgr.WANGPAI_DUIJUE)) return;
    guideMgr.guide_sysopen_scb = TO_DUEL;
    this.pointAt(TYPE_THREE);
    notes.setCommonBit(ClientDataRemoteMgr.WANGPAI_DUIJUE);
  }

  private pointAt(tab: number): void {
    // Asked after the wait, as the player may have gone to the tab in the meantime.
    this.scope.after(POINTING, () => this._select !== tab && this.addGuideEffect(this.view.tab_page.items[tab]));
  }

  /** Whoever can contest no venue, or no more, can still take part in duels. */
  private leadOn(): void {
    const { guideMgr, marketMgr } = this._app;
    // Goes on only while the guide is at the tours. The step changes right after, so further calls
    // stop here and the duel is pointed at once.
    if (guideMgr.guide_sysopen_scb !== TO_TOUR || marketMgr.checkCanGrab() || !marketMgr.canDuel) return;
    guideMgr.guide_sysopen_scb = TO_DUEL;
    this.pointAt(TYPE_THREE);
  }

  private updateMoney(): void {
    this.view.lab_wj.text = EnumToString.sampleNum(this._app.marketMgr.tickets);
    this.updateRp();
  }

  private updateTimes(): void {
    const { marketMgr } = this._app;
    this.view.lb_goods1_1.text = `${this.getcurtimes()}`;
    // Hands the new count to the manager too, for listeners outside this page.
    marketMgr.sendTourTimesChange(this.getcurtimes());
    this.updateRp();
  }

  private updateRp(): void {
    const { marketMgr } = this._app;
    this.view.img_rp_xx.visible = marketMgr.canFightWave;
    this.view.img_rp_xh.visible = marketMgr.checkCanGrab();
  }
}
