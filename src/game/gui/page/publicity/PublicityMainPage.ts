/*
 * Hosts the three tabs of the department and what they share: money, tab locks, red dots and the
 * income of the chains. onOpen registers a page for each tab and then picks the first. Each change
 * of tab passes through selectHandel, which turns back from locked systems, swaps the bar at the
 * top and only then opens the tab. The field chosen remembers the last accepted tab. Dots, locks
 * and money are redrawn when the player's fields or items change, and the dots every second as
 * well.
 */
import { INCOME_COLLECTED } from '../../../../hanlder/results';
import type { XuanChuangBuUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { MOST_INCOME } from '../../../data/publicity/publicityRules';
import { systems } from '../../../data/systemRules';
import { Template } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import {
  PLAYERDATA_INT_BYTE0,
  PLAYERDATA_INT_BYTE19,
  PLAYERDATA_INT_BYTE20,
  PLAYERDATA_INT_UINT176,
  PLAYERDATA_INT_XCB_GW_TIME,
  PLAYERDATA_INT_XCB_YX_EXP,
  PLAYERDATA_INT_XCB_YX_TOU_ZI_TIME,
  PLAYERDATA_INT_ZHU_XIAN_ID,
} from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { moneyBar } from '../../component/moneyBar';
import { popTab } from '../../component/popTab';
import { PageDef } from '../../PageDef';
import { publicityWaits } from '../hud/publicity';
import { PublicityDealPage } from './PublicityDealPage';
import { PublicityNoticePage } from './PublicityNoticePage';
import { PubliclyBuildPage } from './PubliclyBuildPage';

const TYPE_NOTICE = 0;
const TYPE_DEAL = 1;
const TYPE_BUILD = 2;
const MAX_TYPE = 3;
/** Systems that lock a tab. */
const locks: { readonly [tab: number]: number | undefined } = { [TYPE_DEAL]: systems.SYS_OPEN_UN_LOCK_GW, [TYPE_BUILD]: systems.SYS_OPEN_UN_LOCK_YXTZ };
/** Seconds after which the chains pay. */
const HOUR = 3600;
/** Text that sends players to the VIP page for invitations, and what its button says. */
const ABOUT_INVITATIONS = 174;
const TO_RECHARGE = '前往充值';
const INCOME = '在过去的{0}个小时中，院线上映的电影为您带来了{1}的收入，请查收';
/** Who was away for longer reads why there is no more. */
const FULL = '（最多攒48小时哦）';
/** What a main quest asks for: the letters. */
const QUEST_LETTERS = 35;

/** The publicity department: gigs for stars, official letters, cinema chains. */
export class PublicityMainPage extends TabPage<XuanChuangBuUI> {
  protected override scene = 'XuanChuangBuUI' as const;
  protected override _asset = [atlas('tonggao'), atlas('xuanchuanbu'), atlas('cinemas')];
  protected override _isTweenOpen = false;

  /**
   * The tab last let through by selectHandel, or -1 before the first. It differs from the button's
   * own index while a locked tab is being turned down.
   */
  private chosen = -1;

  override init(): void {
    super.init();
    const { box_tonggao, box_deal, box_build } = this.view;
    // The three boxes are laid out together in one scene, so they are taken off here and handed to
    // addTabPage in onOpen as the content of their tabs.
    for (const box of [box_tonggao, box_deal, box_build]) box.removeSelf();
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { player, itemMgr, guideMgr } = app;
    this.setTabData(MAX_TYPE, view.btn_tab);
    this.addTabPage(TYPE_NOTICE, new PublicityNoticePage(app, view), view.box_tonggao);
    this.addTabPage(TYPE_DEAL, new PublicityDealPage(app, view), view.box_deal);
    this.addTabPage(TYPE_BUILD, new PubliclyBuildPage(app, view), view.box_build);
    // The listener and the three tab pages are set up before the first index is chosen, because
    // selectHandel needs both to open a tab.
    scope.on(view.btn_tab, 'select', (tab: number) => this.selectHandel(tab));
    view.btn_tab.selectedIndex = TYPE_NOTICE;

    moneyBar(app, scope, { dollars: view.lab_dollar, diamonds: view.lab_diamond, buyDollars: view.btn_dollar_add, buyDiamonds: view.btn_diamond_add });
    view.btn_invite_buy.visible = app.passExamine;
    scope.click(view.btn_invite_buy, () => this.onClickWjBuy());
    scope.on(itemMgr, ItemMgr.CHANGED, () => this.updateMoney());
    scope.slot(player, PLAYERDATA_INT_BYTE0, () => this.updateMoney());
    this.updateMoney();
    scope.slot(player, PLAYERDATA_INT_ZHU_XIAN_ID, () => this.updateBtn());
    this.updateBtn();
    for (const slot of [
      PLAYERDATA_INT_XCB_YX_TOU_ZI_TIME,
      PLAYERDATA_INT_XCB_YX_EXP,
      PLAYERDATA_INT_XCB_GW_TIME,
      PLAYERDATA_INT_BYTE19,
      PLAYERDATA_INT_BYTE20,
      PLAYERDATA_INT_UINT176,
    ]) {
      scope.slot(player, slot, () => this.checkRedPoint());
    }
    // Some waits can end through the passing of time alone, without a change in any field, so the
    // dots are also checked once a second.
    scope.every(1000, () => this.checkRedPoint());
    this.checkRedPoint();
    scope.result(INCOME_COLLECTED, ({ award, time }) => {
      const money = HtmlFormat.addHtmlColor(EnumToString.sampleNum(award[1]), TeaStyle.COLOR_GREEN);
      // The time comes in seconds and is rounded to whole hours: 7200 reads as 2, and 9000 as 3.
      // The note about the limit is added once the time has reached MOST_INCOME.
      const text = StringU.substitute(INCOME, Math.round(time / HOUR), money) + (time < MOST_INCOME ? '' : FULL);
      // The reward is shown only after the player confirms the text.
      app.uiRoot.alert(text, () => app.uiRoot.topUnder.showReward(award), '领 取');
    });
    // The quest mark is read when the timer fires, not when the page opens, so a value set within
    // those 400 milliseconds still counts.
    scope.after(400, () => guideMgr.guide_sysopen_xcb === QUEST_LETTERS && this.addGuideEffect(view.btn_tab.items[TYPE_DEAL]));
    scope.add(() => (guideMgr.guide_sysopen_xcb = 0));
  }

  override onReconnect(): void {
    super.onReconnect();
    this.updateBtn();
    this.checkRedPoint();
  }

  private selectHandel(tab: number): void {
    const { view, chosen } = this;
    if (tab === chosen) return;
    this.clearGuideEffect();
    const system = locks[tab];
    if (system && !this._app.guideMgr.isSysOpen(system, true)) {
      // Puts the button back on the tab that is still open. If this raises another select, the
      // check against chosen at the top ends it.
      view.btn_tab.selectedIndex = chosen;
      return;
    }
    view.box_invite.visible = tab === TYPE_NOTICE;
    view.box_dollar.visible = tab !== TYPE_NOTICE;
    // Income is asked for on each move to the chains, not when the department opens.
    if (tab === TYPE_BUILD) this.checkProfit();
    // The first selection, made by onOpen, has no tab before it and so does not pop.
    if (chosen >= 0) popTab(this.scope, view.btn_tab.items[tab]);
    this.chosen = tab;
    this.selectTab(tab);
  }

  /** Greys the tabs that are still locked. */
  private updateBtn(): void {
    const { guideMgr } = this._app;
    // A tab without an entry in locks, such as the notices, is never grey.
    this.view.btn_tab.items.forEach((button, tab) => (button.grey = !!locks[tab] && !guideMgr.isSysOpen(locks[tab])));
  }

  private updateMoney(): void {
    const { itemMgr, player } = this._app;
    const held = itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.gigInvitation);
    const usual = vipRow(player?.GetVip() ?? 0).notice_max;
    // More invitations than the usual number show green, as with 12/10. Otherwise the price colour
    // tells whether at least one is left.
    const color = held > usual ? TeaStyle.COLOR_GREEN : TeaStyle.price(held > 0);
    this.view.lab_invite.text = `${HtmlFormat.addHtmlColor(`${held}`, color)}/${usual}`;
  }

  private checkRedPoint(): void {
    const { view } = this;
    const waits = publicityWaits(this._app);
    // The dots are matched by position, so publicityWaits must list its results in the order of
    // the tabs.
    numbered(view, 'img_rp_').forEach((dot, tab) => (dot.visible = waits[tab]));
  }

  /** Lets the chains pay what they have earned. */
  private checkProfit(): void {
    const { player, sync, network } = this._app;
    // Needs at least one owned chain and strictly more than an hour since the last payment: paid
    // at 10000, nothing is asked at 13600, but at 13601 it is.
    if (player && player.GetXcbYxShouGouId() > 0 && sync.serverTimeBys - player.GetXcbYxShouYiTime() > HOUR) network.call_xcb_yx_guaji();
  }

  private onClickWjBuy(): void {
    const { uiRoot } = this._app;
    uiRoot.alert(Template.getPhb_goodTempById(ABOUT_INVITATIONS)?.word ?? '', () => uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE), TO_RECHARGE);
  }
}
