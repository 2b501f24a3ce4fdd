import type { Scope } from '../../../../base/Scope';
import { Tween, type Node, type Skin } from '../../../../engine';
import { DRAWN } from '../../../../hanlder/results';
import { WXTool } from '../../../../platform/WXTool';
import type { XingTanUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { guideSteps } from '../../../data/guide/guideSteps';
import { pairsOf } from '../../../data/pairs';
import { item } from '../../../data/item';
import { RefTemplet } from '../../../data/RefTemplet';
import { FREE_DRAW } from '../../../data/shop/moneyRules';
import { PATIENCE, starOfCard } from '../../../data/star/starRules';
import { Template } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import { GLOBALOBJECT_INT_HOT_STAR_PRO_ID } from '../../../object/GlobalObjectField';
import { PLAYERDATA_INT_BYTE15, PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { earnOne } from '../../component/earn';
import { moneyBar } from '../../component/moneyBar';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { DrawPrices } from './DrawPrices';
import { PrizeReel } from './PrizeReel';
import { SpotlightShow } from './SpotlightShow';

const { GUID_TYPE_26, GUID_TYPE_NEW_28 } = guideSteps;

/** Requests: one draw, ten draws. */
const ONE = 0;
const TEN = 1;
/** Tip: the roster is full. */
const FULL = 46;
const [SURE_IN, SURE_NOW, GREAT_STAR] = [939, 940, 941] as const;
const ORANGE = '#ff8501';

/** Stars of the day who are shown. */
const HOT_STARS = 4;
/** How large they stand behind the glass, in the size that their places have there. */
const FIGURE = 1.4;
/** What one hears until everything that was found has shown. */
const SOUNDS = ['search', 'target', 'won', 'tick', 'fanfare', 'fireworks'];
/** Who works at the telescope. */
const SCOUT = 'zhuli';

/** How far the buttons leave during a show. */
const AWAY = 400;
/** Milliseconds in which they leave. */
const SLIDE = 200;
/** Milliseconds after a tap in which no second draw is taken. */
const PAUSE = 300;
const HINT = 2000;

/** The scouting centre: scouts look for stars, for tickets, for diamonds, and once a day for nothing. */
export class StarLookMainPage extends Page<XingTanUI> {
  protected override scene = 'XingTanUI' as const;
  protected override _asset = [atlas('xingtanzhongxin')];
  protected override _isTweenOpen = false;

  private prices!: DrawPrices;
  private show!: SpotlightShow;
  /** Everything may be told of what was found. */
  private reveal = (): void => {};
  /** What the last draw brought, as pairs of item and count. */
  private rewardData: number[] = [];
  /** Cards of the stars of the day, at most four. */
  private _hotstarPosInItem: number[] = [];
  /** Where the buttons and the bar below them rest. */
  private isAway = false;
  /** Holds the figures of the stars of the last draw. */
  private figures: Scope | undefined;

  override init(): void {
    super.init();
    const { view } = this;
    this.prices = new DrawPrices(this._app, this.scope, view);
    this.show = new SpotlightShow(this._app, this.scope, view);
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app, prices } = this;
    for (const sound of SOUNDS) scope.holdSound(`sounds/${sound}.wav`);
    const { player, itemMgr, uiRoot, guideMgr } = app;
    this.showHotStars();
    scope.slot(app.globalMgr.globalObj, GLOBALOBJECT_INT_HOT_STAR_PRO_ID, () => this.showHotStars());
    this.enter();
    new PrizeReel(scope, view, Template.getConfigTempById(1).show_star);
    view.image_scout
      .addChild(new AvatarUIShow(app))
      .loadSkeleton(0, view.image_scout.width / 2, view.image_scout.height, { figure: SCOUT, scale: 0.54, poses: false });
    view.box_ad_tip.visible = false;
    moneyBar(app, scope, { dollars: view.txt_dollar, diamonds: view.txt_diamond, buyDollars: view.add_mj, buyDiamonds: view.box_cz });

    scope.click(view.btn_oneLook, () => this.drawOnce());
    scope.click(view.btn_tenLook, () => this.drawTen());
    scope.tap(view.btn_check, () => {
      if (view.btn_check.selected) view.box_ad_tip.visible = false;
      prices.showFree();
    });
    scope.tap(view.btn_skipAni, () => this.show.skip());
    scope.click(view.btn_yulan, () => uiRoot.general.open(PageDef.STAR_LOOK_STAR_SEE));

    scope.result(DRAWN, (pairs) => this.play(pairs));
    scope.slot(player, PLAYERDATA_INT_DIAMOND, () => prices.refresh());
    scope.slot(player, PLAYERDATA_INT_BYTE15, () => this.showPatience());
    scope.on(itemMgr, ItemMgr.CHANGED, () => prices.refresh());
    prices.refresh();
    this.showPatience();
    // Whoever leaves has seen what the tutorial wanted to show here.
    scope.add(() => void (guideMgr.yindao_id <= GUID_TYPE_NEW_28 && guideMgr.addYinDao(GUID_TYPE_NEW_28)));
  }

  // ---- What shows -------------------------------------------------------------------------------------------------------

  private showHotStars(): void {
    const { view, _app: app } = this;
    const pool = Template.getHot_starTempById(app.globalMgr.globalObj.GetHotStarProId());
    this._hotstarPosInItem = pool?.round.slice(0, HOT_STARS) ?? [];
    const glass = numbered(view, 'img_high_');
    const portraits = [view.img_star_2, view.img_star_3, view.img_star_4, view.img_star_5];
    const photos = [view.img_starbk2, view.img_starbk3, view.img_starbk4];
    this._hotstarPosInItem.forEach((item, place) => {
      const star = Template.getItemTempById(item)?.pos ?? 0;
      const picture: Skin = `${Path.icon}star_${star}.png`;
      for (const portrait of [portraits[place], photos[place]]) if (portrait) portrait.skin = picture;
      const behind = glass[place];
      for (const before of behind?.removeChildren() ?? []) before.destroy();
      behind?.addChild(new AvatarUIShow(app)).loadSkeleton(star, behind.width / 2, behind.height, { scale: FIGURE, poses: false });
    });
  }

  private showPatience(): void {
    const waited = this.player.GetNotFiveStarCount();
    // Saved games may have counted one more.
    const left = waited >= PATIENCE - 1 ? L.GetLang(SURE_NOW) : L.GetLang(SURE_IN, PATIENCE - waited);
    this.view.lb_TimesTips.text = left + HtmlFormat.addHtmlColor(L.GetLang(GREAT_STAR), ORANGE);
  }

  /** Everything comes in, part by part; then the buttons take taps. */
  private enter(): void {
    const { view, scope } = this;
    const { box_one, box_ten, box_times, img_title, btn_oneLook, btn_tenLook } = view;
    numbered(view, 'img_high_').forEach((star, place) => {
      const { scaleX, scaleY } = star;
      star.setScale(0);
      scope.tween(star, { scaleX, scaleY }, SLIDE, { delay: 300 + 100 * place });
    });
    const comeIn = (part: Node, from: { x?: number; y?: number }, delay: number, end?: () => void): void => {
      part.visible = false;
      scope.after(delay, () => {
        part.visible = true;
        Tween.from(part, from, SLIDE, { scope, end });
      });
    };
    comeIn(box_one, { y: 508 }, 600, () => this.hintAtVideo());
    comeIn(box_times, { y: 520 }, 600);
    comeIn(box_ten, { y: 509 }, 600);
    comeIn(img_title, { x: img_title.x - 720 }, 700);
    for (const portrait of [view.img_star_1, view.img_star_5]) appear(scope, portrait, { delay: 600, duration: SLIDE });
    [view.box_zz2, view.box_zz3, view.box_zz4].forEach((frame, place) => appear(scope, frame, { delay: 1100 + 100 * place, duration: SLIDE }));
    btn_oneLook.noInput = btn_tenLook.noInput = true;
    scope.after(800, () => (btn_oneLook.noInput = btn_tenLook.noInput = false));
  }

  private hintAtVideo(): void {
    const { havaShareApi } = this._app;
    const { player } = this;
    const { box_ad_tip } = this.view;
    if (player.getIsFuFei() || !this.prices.hasFreeDraw || this.prices._onequan || !havaShareApi) return;
    box_ad_tip.visible = true;
    TweenBtnEff.openBox(box_ad_tip);
    this.scope.after(HINT, () => (box_ad_tip.visible = false));
  }

  // ---- Draws ------------------------------------------------------------------------------------------------------------

  /** Whether somebody else finds a place; else leads to the roster, where one can be made. */
  private hasRoom(): boolean {
    const { starMgr, uiRoot, guideMgr } = this._app;
    if (!starMgr.isFull) return true;
    uiRoot.topUnder.showTipById(FULL);
    guideMgr.makeRoom();
    return false;
  }

  private drawOnce(): void {
    const { prices, view, _app: app } = this;
    const { guideMgr, network, isH5Platform } = app;
    if (!this.hasRoom()) return;
    const buttons = [view.btn_oneLook, view.btn_tenLook];
    for (const button of buttons) button.noInput = true;
    this.scope.after(PAUSE, () => buttons.forEach((button) => (button.noInput = this.isAway)));
    // The tutorial's draw is its own, also while there are free ones.
    const isLesson = guideMgr.yindao_id === GUID_TYPE_26;
    if (isLesson) {
      this.clearGuideEffect();
      guideMgr.addYinDao();
    }
    if (isLesson || prices._onequan) this.pay(item.drawTicket, 1, ONE);
    else if (prices.hasFreeDraw && isH5Platform) this.scope.take(() => network.call_ad_award(FREE_DRAW, 0, 0));
    else if (prices.hasFreeDraw && view.btn_check.visible && view.btn_check.selected) {
      earnOne(app, this.scope, FREE_DRAW, { unit: WXTool.VIDEO_EXPLORE_ID, button: view.btn_oneLook });
    } else this.payDiamonds(prices.onelookCost, ONE);
  }

  private drawTen(): void {
    const { prices } = this;
    if (!this.hasRoom()) return;
    if (prices._tenquan) this.pay(item.tenDrawTicket, 1, TEN);
    else this.payDiamonds(prices.tenLookCost, TEN);
  }

  private payDiamonds(cost: number, draw: number): void {
    const { uiRoot } = this._app;
    const { player } = this;
    if (player.GetDiamond() < cost) uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    else this.pay(item.diamonds, cost, draw);
  }

  private pay(item: number, count: number, draw: number): void {
    const { uiRoot, network } = this._app;
    if (!this.scope.pay(() => network.call_zhaomu_star(draw))) return;
    uiRoot.top.moneyCommonEffect([item, count], CommonShowEff.TYPE_USE_MONEY, draw === ONE ? this.view.btn_oneLook : this.view.btn_tenLook);
  }

  // ---- The show ---------------------------------------------------------------------------------------------------------

  private play(found: number[]): void {
    this.rewardData = found;
    this.reveal();
    // The ability of the stars would give away whom the lights are still looking for.
    const tell = this._app.uiRoot.top.getPage(PageDef.COMMON_NENGLI_EFF)?.keepSecret();
    if (tell) this.reveal = this.scope.add(tell);
    this.fetchFigures(found);
    this.leaveRoom(true);
    this.view.btn_skipAni.visible = true;
    this.show.play(found, this._hotstarPosInItem, () => this.showResult());
  }

  /** While the lights search, the stars who were found get ready. */
  private fetchFigures(found: readonly number[]): void {
    this.figures?.end();
    const scope = (this.figures = this.scope.part());
    for (const [card] of pairsOf(found)) {
      const star = starOfCard(card);
      const file = star && RefTemplet.Get(`${Path.scene_sk_ani}${star.figure}.sk`);
      if (!file) continue;
      file.retain();
      scope.add(() => file.release());
    }
  }

  /** Takes the buttons away for the show, or brings them back. */
  private leaveRoom(away: boolean): void {
    const { view, scope } = this;
    const { btn_oneLook, btn_tenLook, btn_close, box_btn, box_bottom } = view;
    if (away === this.isAway) return;
    this.isAway = view.box_wall.visible = away;
    btn_oneLook.noInput = btn_tenLook.noInput = btn_close.noInput = away;
    for (const box of [box_btn, box_bottom]) {
      Tween.finish(box);
      scope.tween(box, { y: box.y + (away ? AWAY : -AWAY) }, SLIDE);
    }
  }

  private showResult(): void {
    const { view, rewardData, _app: app } = this;
    view.btn_skipAni.visible = false;
    app.uiRoot.general.open(PageDef.STAR_LOOK_RESULT, (page) => page.setData(rewardData), {
      closed: () => {
        this.reveal();
        if (this.isOpened) this.leaveRoom(false);
      },
      previous: view,
    });
  }
}
