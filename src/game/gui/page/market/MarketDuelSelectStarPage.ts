/*
 * Lets the player pick a star for one place of the line-up and shows which wishes of the theme
 * that star fulfils. The cells report taps to the market manager, and the page listens to the
 * manager's events: the first tap marks a star, the button on the marked cell confirms it. The
 * marked star lives in one object shared by the page and its cells. On confirmation the star goes
 * to the dispatch page and this page closes.
 */
import type { GameApp } from '../../../../GameApp';
import type { ShiChangBu2_XZMXUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { MarketMgr } from '../../../managers/MarketMgr';
import type { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { GLOBALOBJECT_INT_TRUMP_CARD_THEME } from '../../../object/GlobalObjectField';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { softEdges } from '../../component/softEdges';
import { showMarks } from '../../component/starHead';
import { PageDef } from '../../PageDef';
import { SCORE } from './battleCard';
import { asksOf } from './duelTheme';

const SENT = 1045;
/** Cells that grow out of the paper. */
const GROWING = 6;
/** Colours of a wish, and the order in which they are written: the place of each among the kinds of a star. */
const PLAIN = { skin: 'tu_di10_1', color: '#6e97ad' };
const MET = { skin: 'tu_di10_2', color: '#f2ffea' };
/**
 * Sorting goes by the position in this array, so wishes for places 0, 2 and 1 are written as 1, 2,
 * 0.
 */
const ORDER = [1, 2, 3, 0];

/**
 * What a cell needs to draw itself and to report a choice. The score is worked out beforehand for
 * the whole list.
 */
interface Choice {
  star: Star;
  isSent: boolean;
  place: number;
  score: number;
  /** The one who was tapped: all cells know. */
  tapped: { star: number };
}

/** Chooses a star for a place of the line-up. */
export class MarketDuelSelectStarPage extends Page<ShiChangBu2_XZMXUI> {
  protected override scene = 'ShiChangBu2_XZMXUI' as const;
  protected override _asset = [atlas('shichangbu')];
  protected override _isClick_black = true;
  protected override _needsData = true;

  private lineUp: readonly number[] = [];
  private theme = 0;
  private place = 0;
  /**
   * Must stay the same object, since each choice holds a reference to it. Only its star changes,
   * and 0 means nobody.
   */
  private readonly tapped = { star: 0 };

  /**
   * Only stores the values; onOpen reads them, so they have to be set before it runs.
   */
  setData(lineUp: readonly number[], theme: number, place: number): void {
    Object.assign(this, { lineUp, theme, place });
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, lineUp, place, tapped } = this;
    const { marketMgr, starMgr } = app;
    scope.on(marketMgr, MarketMgr.EVENT_SELECT_STAR, (star: number) => this.selectStar(star));
    scope.on(marketMgr, MarketMgr.EVENT_SELECT_STAR_END, (star: number) => this.selectStarEnd(star));
    // The scores are matched to the stars by index below, so both must come from the list in the
    // same order.
    const scores = marketMgr.calcStarScore(starMgr.starList, true, (_, value) => value);
    view.list_stars.makeCell = () => new RenderStar(app);
    view.list_stars.array = starMgr.starList.map((star, index): Choice => ({
      star,
      isSent: lineUp.includes(star.starId),
      place,
      score: scores[index],
      tapped,
    }));
    softEdges(scope, view.list_stars);
    // The first six cells start 50 milliseconds apart, from 100 to 350, so the last one is done at
    // 430. Cells further down are simply there.
    view.list_stars.cells.slice(0, GROWING).forEach((cell, index) => appear(scope, cell, { delay: 100 + 50 * index, duration: 80, ease: 'sineOut' }));
    // If the theme changes while the page is open, the wishes are drawn anew for the star that is
    // marked.
    scope.slot(app.globalMgr.globalObj, GLOBALOBJECT_INT_TRUMP_CARD_THEME, () => {
      this.theme = app.globalMgr.globalObj.GetTrumpCardTheme();
      this.showAsks(tapped.star);
    });
    this.showAsks(0);
  }

  /**
   * Colours each wish by whether the star meets it. Without star data no wish is met and all stay
   * plain; tags beyond the number of wishes are hidden.
   */
  private showAsks(star: number): void {
    const { view, theme, _app: app } = this;
    const asks = asksOf(app, Template.getWpdjztTempById(theme)).sort((one, other) => ORDER.indexOf(one.place) - ORDER.indexOf(other.place));
    const kinds = Template.getStarTempById(star)?.base;
    const labels = numbered(view, 'lab_ask_');
    numbered(view, 'img_ask_').forEach((tag, index) => {
      const ask = asks[index];
      tag.visible = !!ask;
      if (!ask) return;
      // A wish for kind 3 at place 2 is met when the star's base holds 3 at index 2.
      const look = kinds?.[ask.place] === ask.kind ? MET : PLAIN;
      tag.skin = `${Path.ui}shichangbu/${look.skin}.png`;
      labels[index].text = ask.name;
      labels[index].color = look.color;
    });
  }

  /** Somebody was tapped: shows which wishes they fulfil. */
  private selectStar(star: number): void {
    // Has to be set first, because the cells compare themselves with it in showTapped.
    this.tapped.star = star;
    for (const cell of this.view.list_stars.cells) (cell as RenderStar).showTapped();
    this.showAsks(star);
  }

  /**
   * The dispatch page may no longer be open; this page closes either way.
   */
  private selectStarEnd(star: number): void {
    this._app.uiRoot.general.getPage(PageDef.MARKET_DUEL_DISPATCH_STAR_PAGE)?.setData(star);
    this.close();
  }
}

/** A star who can be sent, unless they are already. */
class RenderStar extends Cell('component.ShiChangBu2T_XZMXUI') {
  private choice!: Choice;

  constructor(app: GameApp) {
    super(app);
    this.view.btn_sure.setScale(0.6);
  }

  /**
   * A cell can be given another star, so everything is set anew. The choice is stored before
   * showTapped, which reads it.
   */
  show(choice: Choice): void {
    const { view, scope, app } = this;
    const { star, isSent, place, score } = choice;
    const { marketMgr, uiRoot } = app;
    this.choice = choice;
    view.lab_name.text = `Lv.${star.starLv}${star.starName}`;
    view.lab_score.text = L.GetLang(SCORE, EnumToString.sampleNum(score));
    view.img_star.skin = `${Path.icon}${star.starTemp!.icon}.png`;
    showMarks(app, numbered(view, 'img_stars_'), star.starXing);
    view.img_send.visible = isSent;
    // Without the animation, since the cell is only being filled and nobody has tapped it.
    this.showTapped(false);
    // A star already in the line-up answers with a tip and is not marked, so its confirm button
    // does not come up.
    scope.click(this, () => (isSent ? uiRoot.topUnder.showTip(L.GetLang(SENT)) : marketMgr.selectStar(star.starId)));
    scope.tap(view.btn_sure, (hit) => {
      // Keeps the tap from reaching the cell beneath, whose own click would select the star again.
      hit.stop();
      marketMgr.selectStarEnd(star.starId, place);
    });
  }

  /**
   * The visibility of the button serves as the cell's state: if it already fits, nothing is done,
   * so a second tap on the marked star does not replay the growth.
   */
  showTapped(grows = true): void {
    const { view, scope, choice } = this;
    const isTapped = choice.tapped.star === choice.star.starId;
    if (isTapped === view.btn_sure.visible) return;
    view.img_select.visible = view.btn_sure.visible = isTapped;
    if (isTapped && grows) appear(scope, view.btn_sure, { duration: 200, ease: 'sineOut' });
  }
}
