/*
 * Runs a four-tab page about one star's car. setData picks the star and the tab, and onOpen then
 * builds the tabs, subscribes to changes and selects that tab. Tab changes go through
 * selectHandel, which turns the player back to the first tab while the star has no car. Events
 * from the star, the player's fields, the items and local storage lead to checkRedPoint, so the
 * marks follow the data. The tab pages read their star from starTemp, so setData has to run before
 * anything that uses it.
 */
import type { ZuoJiaUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { LocalStorageMgr } from '../../../../utils/LocalStorageMgr';
import type { Row } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import { PLAYERDATA_INT_COATINGS, PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { Star } from '../../../object/Star';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { popTab } from '../../component/popTab';
import { Car4S } from './Car4S';
import { CarBuJiZhan } from './CarBuJiZhan';
import { CarCheKu } from './CarCheKu';
import { CarGaiZhuang } from './CarGaiZhuang';

const BUY_FIRST = 705;

/** The car of a star: modified, advanced, repainted and supplied in a tab each. */
export class CarMainPage extends TabPage<ZuoJiaUI> {
  protected override scene = 'ZuoJiaUI' as const;
  protected override _asset = [atlas('zuojia'), atlas('small_cars')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  static readonly TAB_GZ = 0;
  static readonly TAB_4S = 1;
  static readonly TAB_CK = 2;
  static readonly TAB_BJ = 3;
  static readonly MAX_TAB = 4;

  private _select = CarMainPage.TAB_GZ;
  private _starTemp!: Row<'tb_star'>;
  private wired = false;

  override init(): void {
    super.init();
    for (const box of this.boxes) box.removeSelf();
  }

  private get boxes() {
    const { box_GZ, box_4S, box_CK, box_BJ } = this.view;
    // The order has to match the TAB_ constants, because onOpen pairs boxes and tab pages by their
    // place.
    return [box_GZ, box_4S, box_CK, box_BJ];
  }

  /** Shows a tab for the star in a place. The star stays the same as long as the page is open. */
  setData(tab: number, star: number): void {
    // Set before the index of the tab control, so that selectHandel finds no difference and
    // doesn't play the pop for a change made by code. Before onOpen the tab is only stored here,
    // and onOpen applies it.
    this._select = tab;
    this._starTemp = this._app.starMgr.getStarBYIndex(star)!.starTemp!;
    if (this.wired) this.view.btn_tab.selectedIndex = tab;
  }

  /** The star whose car it is. */
  get starTemp(): Row<'tb_star'> {
    return this._starTemp;
  }

  private get star(): Star {
    // Places count from 0 and ids from 1: the star with id 3 is at place 2.
    return this._app.starMgr.getStarBYIndex(this._starTemp.id - 1)!;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, boxes } = this;
    this.setTabData(CarMainPage.MAX_TAB, view.btn_tab);
    [new CarGaiZhuang(app, view), new Car4S(app, view), new CarCheKu(app, view), new CarBuJiZhan(app, view)].forEach((tab, place) =>
      this.addTabPage(place, tab, boxes[place]),
    );
    const points = (): void => this.checkRedPoint();
    for (const slot of [PLAYERDATA_INT_COATINGS, PLAYERDATA_INT_DIAMOND]) scope.slot(app.player, slot, points);
    scope.on(this.star, Star.CHANGED, () => this.updateGZLevel());
    scope.on(app.itemMgr, ItemMgr.CHANGED, points);
    scope.on(app.localStorageMgr, LocalStorageMgr.CAR_NEW_SKIN, points);
    this.updateGZLevel();
    scope.on(view.btn_tab, 'select', (tab: number) => this.selectHandel(tab));
    // From here on setData may drive the tab control itself, since the tab pages and the select
    // handler are in place.
    this.wired = true;
    view.btn_tab.selectedIndex = this._select;
  }

  private get hasCar(): boolean {
    return this._app.starMgr.checkCarActive(this.star);
  }

  /** The other tabs wait for a car. */
  updateGZLevel(): void {
    // Without a car tabs 1, 2 and 3 turn grey. That is only their look; selectHandel does the
    // refusing.
    this.view.btn_tab.items.forEach((item, tab) => (item.grey = tab !== CarMainPage.TAB_GZ && !this.hasCar));
    this.checkRedPoint();
  }

  checkRedPoint(): void {
    const { view, star } = this;
    const { starMgr } = this._app;
    view.image_Red0.visible = starMgr.checkCarGaiZhuang(star);
    view.image_Red1.visible = starMgr.checkCarJinJie(star);
    view.image_Red2.visible = starMgr.checkCarSkin(star);
  }

  selectHandel(tab: number): void {
    const { view, star, scope } = this;
    const { localStorageMgr, uiRoot } = this._app;
    // Comes before the check for a car, so a refused tab pops as well.
    if (tab !== this._select) popTab(scope, view.btn_tab.items[tab]);
    if (tab !== CarMainPage.TAB_GZ && !this.hasCar) {
      uiRoot.topUnder.showTip(L.GetLang(BUY_FIRST));
      // The refused tab never reaches onTabSelect or _select; the control just goes back to the
      // first tab.
      view.btn_tab.selectedIndex = CarMainPage.TAB_GZ;
      return;
    }
    this.onTabSelect(tab);
    this._select = tab;
    // Whoever enters the garage sees what is new there.
    if (tab === CarMainPage.TAB_CK && localStorageMgr.getCarNewSkinFlag(star.index) > 0) localStorageMgr.setCarNewSkinFlag(star.index, 0);
  }
}
