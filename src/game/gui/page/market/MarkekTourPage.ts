/*
 * Shows one land of venues at a time, with arrows between the levels, and the player's tour slots
 * with what they earn. Opening derives the open level from the player's block, builds the land for
 * it and then asks the server for venues. The land and its level are shared state: a turn swaps
 * both at once and holds off further turns until the new land has arrived. The guide runs through
 * it all: a tap on the target of the current step starts a talk instead of its usual action, and
 * after the last step a quest may point at a venue.
 */
import { Tween, type Node } from '../../../../engine';
import { VENUE_KEPT, VENUES_SEEN } from '../../../../hanlder/results';
import type { ShiChangBu2UI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { isTourLeft, tourLevel, tourLevels, venueIncome } from '../../../data/market/marketRules';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import type { TourGymInfo, TourInfo } from '../../../data/market/tourRecords';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { MarketMgr } from '../../../managers/MarketMgr';
import { Path } from '../../../PathConst';
import { attach } from '../../base/attach';
import { TabBox } from '../../base/TabBox';
import { helpBox } from '../../component/HelpBox';
import { showPlayerHead } from '../../component/playerHead';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { hearVenues } from './hearVenues';
import { MarketTourPartPage } from './MarketTourPartPage';
import { TourSlotRender } from './TourSlotRender';
import type { MarketNewMainPage } from './MarketNewMainPage';

const INCOME = 1093;
const VENUES = 1094;
const NO_FURTHER = 1095;
const GEAR = 205;
const UNDER_ATTACK = 1091;
const LOST = 1092;

/** How far a land slides aside. */
const WIDTH = 674;
/** From where the tab rises. */
const BELOW = 1200;

/** What the guide says about the parts of the tab, and the bits that remember it. */
const steps = [
  { bit: ClientDataRemoteMgr.GROUP_6, talk: 1007, target: 'slot' },
  { bit: ClientDataRemoteMgr.GROUP_7, talk: 1008, target: 'title' },
  { bit: ClientDataRemoteMgr.GROUP_8, talk: 1009, target: 'venue' },
  { bit: ClientDataRemoteMgr.GROUP_9, talk: 1010, target: 'attempts' },
] as const;

/** What the guide of a main quest points at: a venue. */
export const TO_TOUR = 30;

/** Tours: eight lands full of venues, and the player's places on tour. */
export class MarkekTourPage extends TabBox<ShiChangBu2UI, MarketNewMainPage> {
  /** The level that shows, the highest that may, and the highest that is open. */
  private curId = 1;
  private maxId = 1;
  private _myOpenBlock = 1;
  /**
   * True while a new land slides in. turn() does nothing meanwhile, so two slides can't overlap.
   */
  private pageMoving = false;
  private _xh_view: MarketTourPartPage | undefined;
  /** The kind of venue for a quest, once the server has told who performs where. */
  private best: number | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { clientDataRemoteMgr, guideMgr, network, uiRoot } = app;
    const { player } = this;
    attach(scope, view, view.box_pvp);
    scope.add(() => this.clean());
    helpBox(scope, { button: view.img_tour_doubt, box: view.box_tour_help, catcher: view.box_tour_click });
    scope.slot(clientDataRemoteMgr, ClientDataRemoteMgr.CLIENTDATA_COMMON_BIT_0, () => this.updataYinDao());
    scope.result(VENUE_KEPT, ({ opt_type }) => this.onKept(opt_type));
    hearVenues(app, scope, () => this.updateMyGymInfo());
    scope.click(view.btn_tour_left, () => this.turn(-1));
    scope.click(view.btn_tour_right, () => this.turn(1));
    // The hand has shown the way: a tap anywhere lets it go.
    scope.tap(view.box_pvp, () => void (this.step || this.page.clearGuideEffect()));
    scope.tap(view.box_tour_title, () => void this.isNpcTalk(view.box_tour_title));
    scope.click(view.box_money1, () => {
      // While the guide is at the step about attempts, this tap belongs to its talk and the page
      // for buying stays shut.
      if (!this.isNpcTalk(view.box_money1)) uiRoot.general.open(PageDef.MARKET_TOUR_BUY_TIMES_PAGE);
    });
    view.list_gym.makeCell = () => new TourSlotRender(app, (cell) => this.showVenues(cell));

    showPlayerHead(view.img_tour_head, player.GetHead());
    this.updataJieQuName();
    // Has to come before the land, the title and its colours, which all read curId.
    this.updateCurId();
    this.showLand(new MarketTourPartPage(app, this.curId, (venue) => this.isNpcTalk(venue)));
    view.lab_tour_title.text = MarketMgr.MARKET_PVP_TITLE_NAME[this.curId - 1];
    this.setTitleBg();
    this.updateMyGymInfo();
    softEdges(scope, view.list_gym);
    Tween.from(view.box_pvp, { y: BELOW }, 500, { ease: 'sineOut', scope });
    view.box_tour_title.setScale(0);
    scope.after(150, () => this.scrollTo(this.sentTo));
    scope.tween(view.box_tour_title, { scaleX: 1, scaleY: 1 }, 200, { ease: 'sineOut', delay: 500 });
    // The tab takes 500 ms to rise, so the guide doesn't point at anything before that.
    scope.after(600, () => this.updataYinDao());
    network.call_tour_query_gym(0, 0, 1, '');
    // From here on it is about a quest that leads to a venue; without one there is nothing to look
    // for.
    if (guideMgr.guide_sysopen_scb !== TO_TOUR) return;
    // Of all kinds at once.
    scope.result(VENUES_SEEN, (seen, { gym, is_my }) => seen && !gym && !is_my && this.findVenue(seen.info));
    // Asked after the listener is in place. The listener passes an answer to findVenue() only if
    // it has data and neither gym nor is_my is set for it.
    network.call_tour_query_gym(this.curId, 0, 0, '');
  }

  override onReconnect(): void {
    this.updateMyGymInfo();
    this.updataJieQuName();
  }

  /** Scrolls the land to a venue, or to its foot. */
  private scrollTo(venue?: Node): void {
    const { panel_tour: panel } = this._view;
    // Half the panel's height is taken off to bring the venue to the middle: one at y 900 in a
    // panel 600 high gives 600.
    panel.scrollTo(venue ? venue.y - panel.height / 2 : Infinity, 400);
  }

  /** Shows where the best venue is: at the foot of the land. */
  showRecommond(): void {
    this._view.panel_tour.scrollTo(Infinity);
    // The steps of the guide go first: while one is unfinished, this scrolls without pointing.
    if (!this.step && this._xh_view) this.page.addGuideEffect(this._xh_view.getLastBtn());
  }

  private clean(): void {
    const { _view: view } = this;
    Tween.finish(view.box_pvp);
    view.panel_tour.scrollTo(0);
    // In the middle of a turn two lands are in the panel, the leaving one and the arriving one, so
    // _xh_view alone would not do. filter() makes a new array, which keeps the loop whole while
    // lands are destroyed.
    view.panel_tour.children.filter((land) => land instanceof MarketTourPartPage).forEach((land) => land.destroy());
    this._xh_view = undefined;
    // If the tab goes away during a slide, a flag left standing would make turn() refuse each
    // later tap.
    this.pageMoving = false;
    this.page.clearGuideEffect();
  }

  // ---- Levels -------------------------------------------------------------------------------------------------------------

  /** Finds out which level is open, and what the next one needs. */
  private updateCurId(): void {
    const { _view: view, _app: app } = this;
    const { uiRoot, clientDataRemoteMgr } = app;
    const { player } = this;
    const block = player.GetCurJieQu();
    const { up_limit: last } = Template.getXhycconfigTempById(1);
    const level = tourLevel(block);
    // The comparison is strict: with levels that begin at blocks 5, 10 and 15, a player on block
    // 10 is shown what 15 needs. Past the last level the lookup runs with 0, and without a row the
    // labels stay as they are.
    const next = Template.getJiequTempById(tourLevels().find((one) => one.block > block)?.block ?? 0);
    if (next) {
      view.lab_tour_unlock.text = EnumToString.getBlockNameByType(next.type, player.GetArea());
      view.lab_tour_unlock_gear.text = `${L.GetLang(GEAR, next.gear)}开启`;
      view.img_tour_unlock.skin = `${Path.ui}tongyong/item_yx${next.type}.png`;
    }
    // One land beyond the open level may be looked at: with level 3 open and a limit of 8, maxId
    // is 4; with level 8 open it stays 8.
    this.maxId = Math.min(level + 1, last);
    // _myOpenBlock holds a level, not a block. It stays put while turn() moves curId, which is how
    // a land that is still closed is told from an open one.
    this._myOpenBlock = this.curId = level;
    view.box_tour_unlock.visible = false;
    // Level 1 is never announced. For a higher one the page opens as long as the bit of that level
    // is not set; nothing here sets it.
    if (level > 1 && !clientDataRemoteMgr.getMarketState(ClientDataRemoteMgr.SHOW_TOUR_OPEN_START_BIT + level)) {
      uiRoot.general.open(PageDef.MARKET_TOUR_SHOW_OPEN_PAGE, (page) => page.setData(level));
    }
  }

  private showLand(land: MarketTourPartPage): void {
    this._xh_view = land;
    this._view.panel_tour.addChild(land);
  }

  /** Goes to the next level, or to the one before. */
  private turn(side: 1 | -1): void {
    const { scope, _view: view, _app: app, _xh_view: before } = this;
    if (this.pageMoving || !before) return;
    // Only the way forward is checked here. The way back depends on updateArrows(), which hides
    // the left button where there is nothing to go back to.
    if (side > 0 && this.curId >= this.maxId) return app.uiRoot.topUnder.showTip(L.GetLang(NO_FURTHER));
    this.page.clearGuideEffect();
    this.pageMoving = true;
    this.curId += side;
    const land = new MarketTourPartPage(app, this.curId, (venue) => this.isNpcTalk(venue));
    // The new land starts beside the old one, on the side it is turned to: at 674 for the next
    // level, at -674 for the one before. The old one leaves the opposite way.
    land.x = side * WIDTH;
    // From here on _xh_view is the new land; the old one is known only as `before` and is
    // destroyed when its own slide ends.
    this.showLand(land);
    view.panel_tour.scrollTo(view.panel_tour.scrollBar.max);
    view.box_tour_unlock.visible = this.curId > this._myOpenBlock;
    this.titleChangeEff();
    scope.tween(before, { x: -side * WIDTH }, 500, { ease: 'sineOut', end: () => before.destroy() });
    // Takes 50 ms longer than the slide of the old land, so that a further turn is let in only
    // after both should have ended.
    scope.tween(land, { x: 0 }, 550, {
      ease: 'sineOut',
      end: () => {
        this.pageMoving = false;
        this.updateArrows();
        // The guide may point at a venue of the new land, so it waits until that land stands
        // still.
        this.updataYinDao();
      },
    });
  }

  private updateArrows(): void {
    const { _view: view, curId } = this;
    view.btn_tour_left.visible = curId > 1 && !isTourLeft(curId - 1, this.player.GetCurJieQu());
    // Measured by the limit of the template and not by maxId: the arrow stays visible where turn()
    // can only answer with a tip.
    view.btn_tour_right.visible = curId < Template.getXhycconfigTempById(1).up_limit;
  }

  private titleChangeEff(): void {
    const { scope, _view: view } = this;
    scope.tween(view.box_tour_title, { scaleX: 0, scaleY: 0 }, 300, {
      ease: 'sineOut',
      // Text and colours change while the title is scaled to nothing, so nobody sees them jump.
      // Levels count from 1, the names from 0.
      end: () => {
        view.lab_tour_title.text = MarketMgr.MARKET_PVP_TITLE_NAME[this.curId - 1];
        this.setTitleBg();
        scope.tween(view.box_tour_title, { scaleX: 1, scaleY: 1 }, 300, { ease: 'sineOut' });
      },
    });
  }

  private setTitleBg(): void {
    const { _view: view } = this;
    // Two levels share a colour, except at the ends: level 1 gives 1, 2 and 3 give 2, 4 and 5 give
    // 3, 6 and 7 give 4, and 8 gives 5, the highest there is.
    const colour = Math.min(Math.floor(this.curId / 2) + 1, 5);
    view.img_tour_title.skin = `${Path.ui}shichangbu/tu_di1_${colour}.png`;
    view.btn_tour_left.skin = view.btn_tour_right.skin = `${Path.ui}shichangbu/tu_zuo${colour}.png`;
  }

  // ---- The player's venues ------------------------------------------------------------------------------------------------

  private updataJieQuName(): void {
    const { _view: view } = this;
    const player = this.player;
    const block = player.GetCurJieQu();
    // A block without a row of its own is shown as the one before it; if that has none either, the
    // labels stay as they are.
    const row = Template.getJiequTempById(block) ?? Template.getJiequTempById(block - 1);
    if (!row) return;
    view.lab_tour_block.text = EnumToString.getBlockNameByType(row.type, player.GetArea());
    view.lab_tour_gear.text = L.GetLang(GEAR, row.gear);
    view.img_tour_block.skin = `${Path.ui}tongyong/item_yx${row.type}.png`;
  }

  private updateMyGymInfo(): void {
    const { _view: view, _app: app } = this;
    const slots = app.marketMgr.tourSlots;
    const open = slots.filter(({ flag }) => flag);
    // The empty array drops an open slot without a record, as it drops a venue without a row
    // below. With three open slots and two records, the label gets 2 and 3. Closed slots are
    // filtered out first, because the index is taken for granted here.
    const held = open.flatMap(({ index }) => readRecord<TourInfo>(this.player.GetTourInfo(index!)) ?? []);
    const venues = held.flatMap(({ id }) => Template.getXhycTempById(id) ?? []);
    const income = venues.reduce((sum, venue) => sum + venueIncome(venue, this.player), 0);
    view.list_gym.array = slots;
    view.lab_block_profit.text = L.GetLang(INCOME, EnumToString.sampleNum(income));
    view.lab_my_gym.text = L.GetLang(VENUES, held.length, open.length);
    this.updateArrows();
  }

  private showVenues(cell: Node): void {
    if (this.isNpcTalk(cell)) return;
    this._app.uiRoot.general.open(PageDef.MARKET_MY_GYM_LIST_PAGE, undefined, { previous: this._view });
  }

  /** A venue could not be given up: 1 it is under attack, 3 it was lost meanwhile. */
  private onKept(why: number): void {
    const { uiRoot, marketMgr } = this._app;
    // Sent for any answer; the tips and the redraw below depend on the reason.
    marketMgr.sendUpdateTourList();
    if (why === 1) uiRoot.topUnder.showTip(L.GetLang(UNDER_ATTACK));
    if (why !== 3) return;
    uiRoot.topUnder.showTip(L.GetLang(LOST));
    this.updateMyGymInfo();
  }

  // ---- The guide ----------------------------------------------------------------------------------------------------------

  private get step() {
    const { clientDataRemoteMgr } = this._app;
    // The first step whose bit is not set, so the order of `steps` is the order of the guide. It
    // is looked up on each read, and undefined means that the introduction is over.
    return steps.find(({ bit }) => !clientDataRemoteMgr.getCommonBit(bit));
  }

  private get target(): Node | undefined {
    const { _view: view, step } = this;
    if (!step) return undefined;
    // Can be undefined although a step is open, for instance when there is no land; then nothing
    // is pointed at and no tap counts as the target.
    return { slot: view.list_gym.cells[0] as Node, title: view.box_tour_title, venue: this._xh_view?.getLastBtn(), attempts: view.box_money1 }[step.target];
  }

  /** The best kind of venue that the player can win, or else the smallest. */
  private findVenue(holders: readonly TourGymInfo[]): void {
    // Searches from the end, which needs holders to run from the smallest kind to the best: if the
    // first and third of five can be won, the third is taken. An empty list leaves best undefined.
    const won = holders.findLast((holder) => this._app.marketMgr.canWin(holder)) ?? holders[0];
    this.best = Template.getXhycTempById(won?.id)?.gym_type;
    // sentTo depends on best, so the pointer has to be worked out anew.
    this.updataYinDao();
  }

  /** The venue for which a quest has sent the player, once they know their way about; none when they can't contest any. */
  private get sentTo(): Node | undefined {
    const { guideMgr, marketMgr } = this._app;
    const isSent = guideMgr.guide_sysopen_scb === TO_TOUR && this.curId === this._myOpenBlock && !this.step;
    return isSent && this.best && marketMgr.checkCanGrab() ? this._xh_view?.venueOf(this.best) : undefined;
  }

  /** Points at what comes next; after the introduction, at the venue for which a quest has sent the player. */
  private updataYinDao(): void {
    const { page, sentTo } = this;
    // The two never compete: sentTo is undefined as long as a step is open.
    const target = this.target ?? sentTo;
    if (sentTo) this.scrollTo(sentTo);
    if (target) page.addGuideEffect(target);
    else page.clearGuideEffect();
  }

  /** Whether somebody has something to say about what was tapped. */
  isNpcTalk(tapped: Node): boolean {
    const { step } = this;
    const { uiRoot, clientDataRemoteMgr } = this._app;
    // A tap beside the target leaves the pointer where it is, and false lets the caller go on with
    // its own action.
    if (step && tapped !== this.target) return false;
    this.page.clearGuideEffect();
    if (!step) return false;
    // The step counts as done only when the talk closes; until then `step` still names it. True
    // tells the caller to drop its own action.
    uiRoot.top.open(PageDef.NPC_TALK_SMALL, (page) => page.setData(step.talk), { closed: () => clientDataRemoteMgr.setCommonBit(step.bit) });
    return true;
  }
}
