/*
 * Shows one star of the roster in four tabs around a shared figure. setData fixes the star, the
 * first tab and the order of the roster; onOpen then builds the tabs, selects one and listens for
 * changes. Changes of roster, bag, money or main quest only redraw the tab marks here, as the
 * contents look after themselves. isCanChange moves on to a neighbouring star, and selectHandel
 * decides whether a tab may open.
 */
import type { MingXing_XXUI } from '../../../../ui';
import { guideSteps } from '../../../data/guide/guideSteps';
import { systems } from '../../../data/systemRules';
import { ItemMgr } from '../../../managers/ItemMgr';
import { StarRoster } from '../../../managers/StarRoster';
import { PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_DOLLAR, PLAYERDATA_INT_ZHU_XIAN_ID } from '../../../object/PlayerDataField';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { moneyBar } from '../../component/moneyBar';
import { popTab } from '../../component/popTab';
import { StarBase } from './StarBase';
import { StarFigures } from './StarFigures';
import { StarJinXiu } from './StarJinXiu';
import { StarShenZao } from './StarShenZao';
import type { StarTab } from './StarTab';
import { StarTrain } from './StarTrain';

const { GUID_TYPE_NEW_37 } = guideSteps;
const { SYS_OPEN_STAR_JINXIU, SYS_OPEN_STAR_SZ } = systems;

const TYPE_ONE = 0;
const TYPE_TWO = 1;
const TYPE_THREE = 2;
const TYPE_FOUR = 3;
/** Where somebody's feet are in their place. */
const FEET = [123, 310] as const;
/** Systems that open a tab. */
const _openSys: Readonly<Record<number, number>> = { [TYPE_THREE]: SYS_OPEN_STAR_JINXIU, [TYPE_FOUR]: SYS_OPEN_STAR_SZ };
/** Main quests that lead here, and the tab that each means. */
const QUEST_TABS: Readonly<Record<number, number>> = { 1: TYPE_TWO, 2: TYPE_THREE, 25: TYPE_FOUR };

/** One star of the roster: who they are, their training, their advancement, and how much they like the player. @public */
export class StarInfoPgae extends TabPage<MingXing_XXUI> {
  protected override scene = 'MingXing_XXUI' as const;
  protected override _asset = [atlas('mingxingxinxi')];
  protected override _isTweenOpen = false;
  protected override _isOpenTabMove = true;
  protected override _needsData = true;

  static readonly TYPE_ONE = TYPE_ONE;
  static readonly TYPE_TWO = TYPE_TWO;
  static readonly TYPE_THREE = TYPE_THREE;
  static readonly TYPE_FOUR = TYPE_FOUR;
  static readonly MAX_TYPE = 4;

  /** Place of the shown star among all stars. */
  index = 0;
  /** Their place in the roster. */
  starPos = 0;
  /** The roster as it was when the page opened, by the places of its stars. */
  readonly starIndex: number[] = [];
  figures!: StarFigures;
  private _select = TYPE_ONE;
  private contents: StarTab[] = [];

  override init(): void {
    super.init();
    const { view } = this;
    // The boxes leave the view until their tabs need them; onOpen passes them on to addTabPage.
    for (const box of [view.box_base, view.box_train, view.box_jinxiu, view.box_shenzao]) box.removeSelf();
  }

  setData(tab: number, star: number): void {
    const { starMgr } = this._app;
    this._select = tab;
    this.index = star;
    this.starPos = starMgr.getPosByIndex(star);
    // The places are copied, so the arrows go through the same order even if the roster changes
    // while the page is open.
    this.starIndex.push(...starMgr.starList.map(({ index }) => index));
    // With a single star there is nobody to go on to, so the arrows of all four tabs are hidden.
    if (this.starIndex.length > 1) return;
    const { btn_prv_base, btn_next_base, btn_prv_tarin, btn_next_tarin, btn_prv_jinxiu, btn_next_jinxiu, btn_prv_shenzao, btn_next_shenzao } = this.view;
    const arrows = [btn_prv_base, btn_next_base, btn_prv_tarin, btn_next_tarin, btn_prv_jinxiu, btn_next_jinxiu, btn_prv_shenzao, btn_next_shenzao];
    for (const button of arrows) button.visible = false;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { player, guideMgr, passExamine, starMgr, itemMgr } = app;
    // The order has to match the tab numbers 0 to 3, because the papers below find their contents
    // by position.
    this.contents = [new StarBase(app, view), new StarTrain(app, view), new StarJinXiu(app, view), new StarShenZao(app, view)];
    this.setTabData(StarInfoPgae.MAX_TYPE, view.btn_tab);
    // Created before a tab is selected, so that the figures are there when a tab opens and shows
    // the star.
    this.figures = new StarFigures(app, scope, view.image_ava, ...FEET);
    // The star stays in the light: only what is written about them moves.
    [view.box_base_kuang, view.box_train_kuang, view.box_jinxiu_kuang, view.box_sz_kuang].forEach((paper, tab) =>
      this.addTabPage(tab, this.contents[tab], paper, this.contents[tab].parts.box),
    );
    scope.on(view.btn_tab, 'select', (tab: number) => this.selectHandel(tab));
    // _select comes from setData, and the listener stands already, so a select event raised here
    // goes through selectHandel like a tap.
    view.btn_tab.selectedIndex = this._select;

    moneyBar(app, scope, { dollars: view.txt_money, diamonds: view.txt_gold, buyDollars: view.btn_dollar, buyDiamonds: view.box_gold });
    view.box_money.visible = passExamine;
    const redraw = (): void => this.updataInfo();
    scope.on(starMgr, StarRoster.CHANGED, redraw);
    scope.on(itemMgr, ItemMgr.CHANGED, redraw);
    // These fields count as well because what a star can do next may hang on money or on the main
    // quest.
    for (const slot of [PLAYERDATA_INT_DOLLAR, PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_ZHU_XIAN_ID]) scope.slot(player, slot, redraw);
    redraw();
    // Other quests find no entry and are passed over. The tab is highlighted only if its system is
    // open, and this check gives no tip.
    const wanted = QUEST_TABS[guideMgr.guide_sysopen_star];
    if (wanted && this.isTabOpen(wanted)) guideMgr.openLockMask(view.btn_tab.items[wanted]);
  }

  override onReconnect(): void {
    super.onReconnect();
    this.updataInfo();
  }

  /** Goes on to the star before or to the next one, round and round. Returns their place, or -1 when they have left. */
  isCanChange(before: boolean): number {
    const count = this.starIndex.length;
    // Adding count keeps the remainder from going negative: with 5 stars, going back from place 0
    // gives (0 - 1 + 5) % 5 = 4, and going on from place 4 gives 0.
    const place = (this.starPos + (before ? -1 : 1) + count) % count;
    const index = this.starIndex[place];
    // A star that is missing counts as id 0. The check comes before index and starPos are written,
    // so after a -1 the page still stands on the star it had.
    if ((this._app.starMgr.getStarBYIndex(index)?.starId ?? 0) <= 1) return -1;
    this.index = index;
    this.starPos = place;
    this.updataInfo();
    return index;
  }

  updataInfo(): void {
    const { view, _app: app } = this;
    const { starMgr, guideMgr } = app;
    // Object.entries gives the keys as text, hence the Number. Tabs that depend on no system are
    // left untouched.
    for (const [tab, system] of Object.entries(_openSys)) view.btn_tab.items[Number(tab)].grey = !guideMgr.isSysOpen(system);
    const star = starMgr.getStarBYIndex(this.index)!;
    view.image_0.visible = starMgr.starCanTrain(star);
    view.image_1.visible = starMgr.starCanJinXiu(star);
    view.image_2.visible = starMgr.starCanShenZao(star);
  }

  private selectHandel(tab: number): void {
    const { view, _app: app } = this;
    const { guideMgr } = app;
    popTab(this.scope, view.btn_tab.items[tab]);
    if (!this.isTabOpen(tab, true)) {
      // The bar returns to the tab that is really open, since _select has not been changed yet.
      view.btn_tab.selectedIndex = this._select;
      return;
    }
    // _select follows only after the contents have changed, so until then it names the tab before.
    this.onTabSelect(tab);
    this._select = tab;
    guideMgr.clearMask();
    // The guide takes its next step only if it was waiting at exactly this one and the second tab
    // was opened.
    if (tab === TYPE_TWO && guideMgr.yindao_id === GUID_TYPE_NEW_37) guideMgr.addYinDao();
  }

  private isTabOpen(tab: number, tip = false): boolean {
    // The first two tabs have no entry and are open to everybody. For the others the system
    // decides, and tip is passed on only where a tap should be answered.
    return !(tab in _openSys) || this._app.guideMgr.isSysOpen(_openSys[tab], tip);
  }
}
