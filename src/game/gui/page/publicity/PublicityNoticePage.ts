import { Tween } from '../../../../engine';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { GIG_IDLE, GIGS, refreshPrice } from '../../../data/publicity/publicityRules';
import { Template } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { PLAYERDATA_INT_BYTE8, PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_TONG_GAO_STATE, PLAYERDATA_INT_WIN_AWARD_TIME } from '../../../object/PlayerDataField';
import type { XuanChuangBuUI } from '../../../../ui';
import { GIG_PAID } from '../../../../hanlder/results';
import { attach } from '../../base/attach';
import { TabBox } from '../../base/TabBox';
import { softEdges } from '../../component/softEdges';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';
import type { PublicityMainPage } from './PublicityMainPage';
import { gigState, PublicityNoticeRender } from './PublicityNoticeRender';

/** Pixels from one gig to the next. */
const STEP = 270;
/** Where they come from. */
const OUT = -600;
const FREE = 493;
const NO_IDLE = 122;
const SURE = '刷新{0}次必出一个五星通告';
const TOP_GRADE = 5;

const slots = Array.from({ length: GIGS }, (_, slot) => slot);

/** Why the board is drawn anew: offers were refreshed, one gig began or ended, one is being paid, the tab has opened. */
export type BoardMode = 'refresh' | 'change' | 'claim' | 'open';

/** The board of gigs: offers, those that run, and those that are done. */
export class PublicityNoticePage extends TabBox<XuanChuangBuUI, PublicityMainPage> {
  private mode: BoardMode = 'open';
  private changed = -1;
  /** Slots from top to bottom, and the state of each when they were last put in order. */
  private order = slots;
  private states: number[] = [];
  private cells: PublicityNoticeRender[] = [];

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player, itemMgr } = app;
    attach(scope, view, view.box_tonggao);
    if (!this.cells.length) this.cells = slots.map(() => view.list_zuopin.addChild(new PublicityNoticeRender(app)));
    for (const cell of this.cells) cell.visible = false;
    softEdges(scope, view.panel_tonggao);
    this.mode = 'open';
    scope.after(200, () => this.onHandle());

    for (const slot of [PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_BYTE8]) scope.slot(player, slot, () => this.initLable());
    scope.on(itemMgr, ItemMgr.CHANGED, () => this.initLable());
    scope.slots(player, PLAYERDATA_INT_TONG_GAO_STATE, PLAYERDATA_INT_WIN_AWARD_TIME - 1, () => this.onHandle());
    scope.result(GIG_PAID, (reward) => app.uiRoot.topUnder.showReward(reward, { closed: () => this.onHandle(2) }));
    scope.on(view.btn_refresh, 'click', () => this.newTongGao());
    view.btn_refresh.disabled = false;
    view.lab_baodi.text = SURE.replace('{0}', HtmlFormat.addHtmlColor(`${Template.getConfigTempById(1).notice_refresh}`, TeaStyle.COLOR_ORANGE));
    this.initLable();
  }

  override onReconnect(): void {
    this._view.btn_refresh.disabled = false;
    this.mode = 'change';
    this.initLable();
    this.onHandle();
  }

  /** Gigs go on past midnight; only their refreshes begin anew. */
  override newDay(): void {
    this.initLable();
  }

  /** Says what the next change of the gigs is about. */
  setType(mode: BoardMode, slot = -1): void {
    this.mode = mode;
    this.changed = slot;
  }

  /** Draws the board. Once a gig has paid, its place shows the next offer only when the reward was seen, which says 2. */
  onHandle(reason?: number): void {
    const { scope, changed } = this;
    // Something else has changed first.
    if (this.mode === 'claim' && this.player.GetTongGaoState(changed) !== GIG_IDLE) this.mode = 'change';
    if (this.mode !== 'claim') return this.draw();
    if (reason !== 2 || !this.isTabOpen) return;
    const cell = this.cells[changed];
    scope.tween(cell, { alpha: 0 }, 200, { ease: 'sineOut', end: () => this.draw() });
  }

  private draw(): void {
    const { scope, mode, changed, cells, _view: view } = this;
    const before = this.order;
    if (mode === 'open') this.order = slots;
    if (mode === 'refresh') this.regroup();
    const idle = this.order.filter((slot) => this.idle.includes(slot));
    const moves = mode === 'refresh' && this.order.some((slot, place) => before[place] !== slot);
    slots.forEach((slot) => {
      const cell = cells[slot];
      const place = this.order.indexOf(slot);
      cell.alpha = 1;
      cell.visible = true;
      cell.dataSource = { slot, board: this, began: mode === 'change' && slot === changed };
      Tween.stop(cell);
      const rest = { x: cell.width / 2, y: STEP * place + cell.height / 2 };
      cell.moveTo(rest.x, rest.y);
      const comeIn = (delay: number, duration: number): void => {
        cell.x = rest.x + OUT - cell.width / 2;
        scope.tween(cell, { x: rest.x }, duration, { ease: 'sineOut', delay });
      };
      if (mode === 'open') comeIn(150 * slot, 230);
      else if (mode === 'claim' && slot === changed) comeIn(0, 300);
      else if (mode === 'refresh' && idle.includes(slot)) comeIn(150 * idle.indexOf(slot) + (moves ? 500 : 0), 300);
      else if (moves) {
        cell.y = STEP * before.indexOf(slot) + cell.height / 2;
        scope.tween(cell, { y: rest.y }, 500, { ease: 'sineOut' });
      }
    });
    if (mode === 'refresh') {
      const busy = GIGS - idle.length;
      view.panel_tonggao.scrollTo(busy > 1 ? 468 : STEP * busy, 200);
      view.btn_refresh.disabled = true;
      scope.after(600, () => (view.btn_refresh.disabled = false));
      this.initLable();
    }
    // What comes next by itself changes one gig.
    this.mode = 'change';
    this.changed = -1;
  }

  /** Puts finished gigs first, then those that run, then the offers. Who was among them before stays ahead. */
  private regroup(): void {
    const { order, states, _app: app } = this;
    const now = slots.map((slot) => gigState(app, slot, 1));
    this.order = [...new Set(now)].sort().flatMap((state) => {
      const group = slots.filter((slot) => now[slot] === state);
      if (state === 2) return group;
      const stayed = order.filter((slot) => group.includes(slot) && states[slot] === state);
      return [...stayed, ...group.filter((slot) => !stayed.includes(slot))];
    });
    this.states = now;
  }

  // ---- Refreshing -----------------------------------------------------------------------------------------------------------

  /** What the next refresh takes: one of the free ones of the day, a ticket for it, or diamonds. */
  private get price(): { free: number; all: number; items: number; diamonds: number } {
    const { itemMgr } = this._app;
    const { player } = this;
    const [done, vip] = [player.GetTongGaoRefreshCount(), player.GetVip()];
    const all = vipRow(vip).notice_refresh;
    return { free: all - done, all, items: itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.gigRefresh), diamonds: refreshPrice(done, vip) };
  }

  private initLable(): void {
    const { player } = this._app;
    if (!player) return;
    const { lab_refresh, img_refresh } = this._view;
    const { free, all, items, diamonds } = this.price;
    const paysItem = free <= 0 && items > 0;
    lab_refresh.text = free > 0 ? `${L.GetLang(FREE)}${free}/${all}` : paysItem ? `${items}/1` : `${diamonds}`;
    lab_refresh.color = TeaStyle.price(free > 0 || paysItem || diamonds <= player.GetDiamond());
    img_refresh.skin = `ui/icon/item_${paysItem ? item.gigRefresh : item.diamonds}.png`;
  }

  /** Slots with an offer that nobody has taken. */
  private get idle(): number[] {
    return slots.filter((slot) => this.player.GetTongGaoState(slot) === GIG_IDLE);
  }

  /** Asks before a great offer goes. */
  private newTongGao(): void {
    const { player, idle, _view: view, _app: app } = this;
    TweenBtnEff.BtnTween(view.btn_refresh);
    const isGreat = (slot: number): boolean => (Template.getTonggaoTempById(player.GetTongGaoId(slot))?.stars ?? 0) >= TOP_GRADE;
    if (idle.some(isGreat)) app.uiRoot.general.open(PageDef.STAR_TELL_SURE_NEW_PAGE);
    else this.refresh();
  }

  /** Gets other offers, for whatever that costs now. */
  refresh(): void {
    const { player, idle, _view: view, _app: app } = this;
    const { uiRoot, network } = app;
    const { free, items, diamonds } = this.price;
    if (free <= 0 && !items && player.GetDiamond() < diamonds) return uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    if (!idle.length) return uiRoot.topUnder.showTipById(NO_IDLE);
    if (!this.scope.pay(() => network.call_refresh_tonggao())) return;
    this.setType('refresh');
    if (free <= 0) uiRoot.top.moneyCommonEffect(items ? [item.gigRefresh, 1] : [item.diamonds, diamonds], CommonShowEff.TYPE_USE_MONEY, view.btn_refresh);
  }
}
