import type { MingXingUI } from '../../../../ui';
import type { Node } from '../../../../engine';
import { guideSteps } from '../../../data/guide/guideSteps';
import { readRecord } from '../../../data/readRecord';
import type { Star } from '../../../object/Star';
import { StarRoster } from '../../../managers/StarRoster';
import { PLAYERDATA_INT_GATHER_STAR_FLAG, PLAYERDATA_INT_ZHUAN_TI_ITEM_TIME } from '../../../object/PlayerDataField';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { cellInSight, leadAnew } from '../../component/cellInSight';
import { popTab } from '../../component/popTab';
import { StarCollect } from './StarCollect';
import { StarList } from './StarList';
import { StarTuJian } from './StarTuJian';

const { GUID_TYPE_NEW_38 } = guideSteps;

const TYPE_ONE = 0;
const TYPE_TWO = 1;
const TYPE_THREE = 2;
/** What the banner calls the tabs that have one. */
const BANNERS: Record<number, string> = { [TYPE_ONE]: '我的明星', [TYPE_THREE]: '明星收集' };
/** Where the banner stands: in the middle, or beside how many stars there are. */
const MIDDLE = 240;
const ASIDE = 440;
/** Main quests that send the player to one of their stars, and how the manager tells who is ready for that. */
const starQuests: { readonly [quest: number]: 'mayTrain' | 'starCanJinXiu' | 'starCanShenZao' | undefined } = {
  1: 'mayTrain',
  2: 'starCanJinXiu',
  25: 'starCanShenZao',
};
/** Milliseconds before the hand of a quest comes. */
const QUEST_HAND = 800;

/** The roster: who is signed, who could be, and which sets of stars are complete. */
export class StarMainPage extends TabPage<MingXingUI> {
  protected override scene = 'MingXingUI' as const;
  protected override _asset = [atlas('mingxingliebiao'), atlas('huizhang')];
  protected override _isTweenOpen = false;

  static readonly TYPE_ONE = TYPE_ONE;
  static readonly TYPE_TWO = TYPE_TWO;
  static readonly TYPE_THREE = TYPE_THREE;
  static readonly MAX_TYPE = 3;

  /** The tab that shows first. */
  private tab = TYPE_ONE;
  /** The player has been somewhere else since it opened. */
  isBack = false;

  override init(): void {
    super.init();
    const { view } = this;
    for (const part of [view.box_mine, view.box_tujian, view.box_shouji]) part.removeSelf();
    view.box_mine_head.visible = view.box_tujian_head.visible = false;
  }

  setData(tab: number): void {
    this.tab = tab;
  }

  /** The tab that somebody else asks for, also before the first one shows. */
  override onTabSelect(tab: number): void {
    this.tab = tab;
    if (this.selectIdx >= 0) super.onTabSelect(tab);
  }

  /** Whoever comes back from one star is led to the next, until the quest is done. */
  override uncovered(): void {
    super.uncovered();
    if (this.selectIdx < 0) return;
    const { list_star } = this.view;
    leadAnew(list_star);
    // They may bring what somebody has waited for.
    if (this.selectIdx === TYPE_ONE) list_star.refresh();
    this.isBack = true;
    this.clearGuideEffect();
    this.scope.after(QUEST_HAND, () => this._app.guideMgr.ledTo !== undefined && this.ready && this.pointAtReady());
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { starMgr, player, guideMgr } = app;
    this.setTabData(StarMainPage.MAX_TYPE, view.btn_tab);
    [new StarList(app, view), new StarTuJian(app, view), new StarCollect(app, view)].forEach((content, tab) => this.addTabPage(tab, content));
    const redPoints = (): void => {
      view.img_red_1.visible = starMgr.checkHeChengStar();
      view.img_red_2.visible = starMgr.checkCollectRed();
    };
    scope.on(starMgr, StarRoster.CHANGED, redPoints);
    scope.slots(player, PLAYERDATA_INT_GATHER_STAR_FLAG, PLAYERDATA_INT_ZHUAN_TI_ITEM_TIME, redPoints);
    redPoints();
    scope.add(() => {
      if (guideMgr.yindao_id <= GUID_TYPE_NEW_38) guideMgr.addYinDao(GUID_TYPE_NEW_38);
      guideMgr.guide_sysopen_star = 0;
    });
    scope.on(view.btn_tab, 'select', (tab: number) => this.select(tab));
    // Whoever comes for somebody sees them at once.
    view.btn_tab.selectedIndex = this.tab;
    if (starQuests[guideMgr.guide_sysopen_star]) scope.after(QUEST_HAND, () => this.pointAtReady());
  }

  private select(tab: number): void {
    const { scope, view } = this;
    popTab(scope, view.btn_tab.items[tab]);
    view.list_star.scrollTo(0);
    view.panel_tu.scrollTo(0);
    view.image_qymx.visible = tab !== TYPE_TWO;
    view.image_qymx.text = BANNERS[tab] ?? '';
    view.image_qymx.x = tab === TYPE_THREE ? MIDDLE : ASIDE;
    this.selectTab(tab);
  }

  /** Who is ready for what the quest asks, rather one of the last cast and whoever has learned least; or else who will soon be. */
  private get ready(): Star | undefined {
    const { starMgr, guideMgr, player } = this._app;
    const isReady = starQuests[guideMgr.guide_sysopen_star];
    const cast = readRecord<number[]>(player?.GetFilmStarInfo()) ?? [];
    const rank = ({ starId, starLv }: Star): number => (cast.includes(starId) ? 0 : 1e3) + starLv;
    const [ready] = starMgr.starList.filter((star) => isReady && starMgr[isReady](star)).sort((one, other) => rank(one) - rank(other));
    return ready ?? (isReady === 'starCanJinXiu' ? starMgr.nextStudent : undefined);
  }

  /** Points at them, or else at the first of all. */
  private pointAtReady(): void {
    const { ready } = this;
    const cell = this.cellAt(ready ? this._app.starMgr.starList.indexOf(ready) : 0);
    if (cell) this.addGuideEffect(cell);
  }

  /** The cell at a place of the roster, for a hand. */
  cellAt(place: number): Node | undefined {
    return this.selectIdx === TYPE_ONE ? cellInSight(this.view.list_star, place) : undefined;
  }
}
