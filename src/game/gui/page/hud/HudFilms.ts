import type { Node } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { FILM_STATE_RESULT } from '../../../object/PlayerDataField';
import { DisplayU } from '../../component/DisplayU';
import { PageDef } from '../../PageDef';
import { FilmRender } from './FilmRender';
import type { HudMainPage } from './HudMainPage';
import { HudPart } from './HudPart';
import { isUnderWay } from './isUnderWay';
import { OfficeBookingPillars, type BoxOfficeRun } from './OfficeBookingPillars';

/** Height of the strip of film around the list. */
const EMPTY = 140;
/** What each film adds to it. */
const FILM = 100;
/** Its height at most. */
const MOST = 530;
/** How much of it is no list. */
const FRAME = 150;
/** Where the list begins. */
const LIST_Y = 75;
/** Where it begins below the chart of a run. */
const LIST_BELOW_CHART = 205;
/** How much longer the strip is then. */
const CHART = 115;
/** Milliseconds from the end of a run to its result. */
const RESULT = 1000;

/** The films in the cinemas, and the takings of the newest one while its page is away. */
export class HudFilms extends HudPart {
  private _film_height = 130;
  private _officebkView: OfficeBookingPillars | undefined;

  constructor(hud: HudMainPage, app: GameApp) {
    super(hud, app);
    const { list_film: list } = this.view;
    list.makeCell = () => new FilmRender(app);
    DisplayU.onScrollChange(list, DisplayU.MASK_TYPE_RESET);
    this.scope.on(list.scrollBar, 'change', () => DisplayU.onScrollChange(list));
    this.scope.add(() => DisplayU.onScrollChange(list, DisplayU.MASK_TYPE_NULL));
    this.scope.add(() => this.dropChart());
  }

  updataFilmShow(): void {
    const { box_film_list, image_film_back, list_film } = this.view;
    const films = this.app.filmMgr.showFilmInfo;
    box_film_list.visible = films.length > 0 || !!this._officebkView;
    this._film_height = films.length ? Math.min(EMPTY + FILM * films.length, MOST) : 130;
    if (films.length) {
      image_film_back.height = this._film_height + (this._officebkView?.visible ? CHART : 0);
      list_film.height = this._film_height - FRAME;
    }
    list_film.array = films;
    DisplayU.onScrollChange(list_film, DisplayU.MASK_TYPE_RESET);
  }

  /** The film that ends first, for whoever wants to point at it. */
  get firstCell(): Node | null {
    return this.view.list_film.cell(0);
  }

  // ---- The run of a new film ----------------------------------------------------------------------------------------------

  get chart(): OfficeBookingPillars | undefined {
    return this._officebkView;
  }

  /** Begins to draw the takings of each day. */
  setBoxBooking(takings: readonly number[]): void {
    if (this._officebkView) return;
    const chart = new OfficeBookingPillars(this.app, takings, () => this.removeObk());
    this._officebkView = this.view.box_left.addChild(chart);
    chart.moveTo(0, 54);
    this.view.box_film_list.visible = true;
    this.scope.tap(chart, () => this.onClickObk());
  }

  setBoxOfficeBookingVisible(): void {
    if (!this._officebkView) return;
    this._officebkView.visible = true;
    this.placeList(true);
  }

  /** Goes back to the page of the run. */
  onClickObk(): void {
    const run = this._officebkView?.getData();
    if (!run || run.curDay >= run.bkArr.length) return;
    this.app.uiRoot.general.open(PageDef.FILM_PIAOFANG_PAGE, (page) => page.setDailyData(run));
    this._officebkView!.visible = false;
    this.placeList(false);
  }

  getBookingData(): BoxOfficeRun | undefined {
    return this._officebkView?.getData();
  }

  /** The run is over, or the player has seen enough of it: its result comes. */
  removeObk(): void {
    if (!this._officebkView) return;
    this.dropChart();
    this.placeList(false);
    this.scope.after(RESULT, this.showResult);
  }

  private readonly showResult = (): void => {
    const { app } = this;
    // Nobody would see a question under it.
    if (isUnderWay(app) || app.uiRoot.general.isOpened(PageDef.ONEBUTTONEALERT)) this.scope.after(RESULT, this.showResult);
    // Meanwhile the player may have looked for it.
    else if (app.player?.GetFilmState() === FILM_STATE_RESULT) app.uiRoot.general.open(PageDef.FILM_RESULT_PAGE);
  };

  private dropChart(): void {
    this._officebkView?.close();
    this._officebkView = undefined;
  }

  private placeList(belowChart: boolean): void {
    this.view.box_list.y = belowChart ? LIST_BELOW_CHART : LIST_Y;
    this.view.image_film_back.height = this._film_height + (belowChart ? CHART : 0);
  }
}
