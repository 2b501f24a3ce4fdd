import { Tween, type Node } from '../../../../engine';
import type { PaiShe_DYSYUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { remarkOn } from '../../../data/film/filmNews';
import type { FilmResultInfo } from '../../../data/film/filmRecords';
import { readRecord } from '../../../data/readRecord';
import { dailyTakings, dayLength } from '../../../data/film/filmRun';
import { atlas } from '../../base/Page';
import type { PageScope } from '../../base/PageScope';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { DayBars } from '../../component/DayBars';
import { moneyBar } from '../../component/moneyBar';
import { PageDef } from '../../PageDef';
import type { BoxOfficeRun } from '../hud/OfficeBookingPillars';
import { FilmAudience } from './FilmAudience';

/** The chart comes out of the small one of the main screen, and goes back there. */
const SMALL_CHART = { x: 50, y: 350, scaleX: 0, scaleY: 0 };
const FLIGHT = 400;
/** Milliseconds for which the director stands before the audience. */
const REMARK = 3000;
/** Milliseconds in which they come and go. */
const WALK = 500;
const ASIDE = -500;

/** VIP level from which on nobody has to watch a run to its end. */
const SKIP_VIP = 5;
/** City block from which on nobody has to. */
const SKIP_BLOCK = 7;

/** Shows what a film takes day by day. The small chart of the main screen counts along, goes on when the player leaves, and ends the run. */
export class FilmPiaofangPage extends TyperPage<PaiShe_DYSYUI> {
  protected override scene = 'PaiShe_DYSYUI' as const;
  protected override _asset = [atlas('paishe'), atlas('face')];
  protected override _isTweenOpen = false;
  protected override _isModal = false;

  private dayBookingArr: readonly number[] = [];
  /** The next day to be shown. */
  private curDay = 0;
  private curTotalBk = 0;
  private bars!: DayBars;
  /** Everything that moves on with the days. */
  private run!: PageScope;

  override init(): void {
    super.init();
    const { box_bars } = this.view;
    this.bars = new DayBars(box_bars, { skin: 'ui/paishe/tu_piaofang.png', step: 60, tall: 220 });
  }

  /** Goes on with a run of which some days have passed. */
  setDailyData({ curDay, bkArr }: BoxOfficeRun): void {
    this.curDay = curDay;
    this.dayBookingArr = bkArr;
    this.showRest(false);
    const { pan_booking } = this.view;
    Tween.from(pan_booking, SMALL_CHART, FLIGHT, { ease: 'sineIn', end: () => this.showRest(true), scope: this.scope });
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, _app: app, view } = this;
    this.run = scope.part();
    this.showFilm();
    for (const part of [view.lab_day_remain.parent as Node, view.image_new]) part.visible = false;
    for (const label of [view.lab_day_booking, view.txt_add]) label.text = '';
    view.txt_piaofang.text = '0';
    const audience = new FilmAudience(view, this.run, () => this.isOver, this.film?.type ?? 1);
    if (this.dayBookingArr.length) this.showPast();
    else this.begin();
    this.run.every(dayLength(this.dayBookingArr.length), () => {
      if (this.isOver || app.filmMgr.isInNews) return;
      this.nextDay();
      audience.join();
    });
    this.remark(() => audience.think());

    scope.click(view.btn_back, () => this.flayToHud());
    scope.click(view.btn_skip, () => this.onSkip());
    moneyBar(app, scope, { dollars: view.lab_dollar, diamonds: view.lab_stone, buyDollars: view.img_add, buyDiamonds: view.box_stone });
    // Nothing behind the page hears a tap on it.
    scope.tap(view.image_back, () => {});
    scope.add(() => this.bars.clear());
  }

  private showFilm(): void {
    const { _app: app, view } = this;
    const player = this.player;
    view.btn_skip.visible = app.guideMgr.is_over && app.passExamine;
    view.txt_name.text = L.GetLang(213) + EnumToString.getPlayerName(player.GetName());
    view.lab_name.text = app.filmMgr.filmName;
  }

  private get film(): FilmResultInfo | undefined {
    return readRecord<FilmResultInfo>(this._app.player?.GetFilmResultInfo());
  }

  private get main() {
    return this._app.uiRoot.HUD.getPage(PageDef.HUD_PAGE);
  }

  // ---- The days -----------------------------------------------------------------------------------------------------------

  /** Spreads the takings over the days, and lets the main screen count along. */
  private begin(): void {
    const { film } = this;
    if (!film) return;
    this.dayBookingArr = dailyTakings(film.box_office, film.all_day);
    this.main?.setBoxBooking(this.dayBookingArr);
  }

  private showPast(): void {
    const past = this.dayBookingArr.slice(0, this.curDay);
    this.bars.show(past);
    this.curTotalBk = past.reduce((sum, takings) => sum + takings, 0);
    if (past.length) this.updateDayBooking(past.length - 1);
  }

  /** All days have been shown here. */
  private get isOver(): boolean {
    return this.curDay >= this.dayBookingArr.length;
  }

  private nextDay(): void {
    const day = this.curDay++;
    const takings = this.dayBookingArr[day];
    this.curTotalBk += takings;
    this.bars.add(takings, dayLength(this.dayBookingArr.length) - 100);
    this.updateDayBooking(day);
    this._app.playSound('sounds/coin.wav');
  }

  private updateDayBooking(day: number): void {
    const { lab_day_booking, lab_day_remain, txt_piaofang, txt_add, image_new } = this.view;
    const takings = EnumToString.sampleNum(this.dayBookingArr[day]);
    lab_day_remain.parent!.visible = image_new.visible = true;
    lab_day_booking.text = L.GetLang(216) + (day + 1) + L.GetLang(217) + takings;
    lab_day_remain.text = L.GetLang(214) + (this.dayBookingArr.length - day - 1) + L.GetLang(215);
    txt_piaofang.text = EnumToString.sampleNum(this.curTotalBk);
    txt_add.text = `+${takings}`;
    for (const label of [lab_day_booking, txt_add]) appear(this.scope, label, { duration: 500, ease: 'elasticOut' });
  }

  /** The director says a word before the film is talked about. */
  private remark(done: () => void): void {
    const { run } = this;
    const { box_player, box_label } = this.view;
    const rest = box_player.x;
    box_label.visible = false;
    box_player.x = ASIDE;
    const speak = (): void => appear(run, box_label, { end: () => this.film && this.typerTxt(remarkOn(this.film, 1)) });
    run.tween(box_player, { x: rest }, WALK, { ease: 'sineOut', end: speak });
    run.after(REMARK, () => {
      run.tween(box_player, { x: ASIDE }, WALK, { ease: 'sineOut', end: () => (box_player.visible = false) });
      done();
    });
  }

  // ---- Ways out -----------------------------------------------------------------------------------------------------------

  /** Goes back to the main screen, which shows the run from now on. */
  private flayToHud(): void {
    if (this.isOver) return this.handOver();
    const { pan_booking } = this.view;
    this.run.end();
    this.showRest(false);
    Tween.stop(pan_booking);
    this.scope.tween(pan_booking, SMALL_CHART, FLIGHT, { ease: 'sineIn', end: () => this.handOver() });
  }

  private handOver(): void {
    this.visible = false;
    this.main?.setBoxOfficeBookingVisible();
    this.close();
  }

  private onSkip(): void {
    const { _app: app } = this;
    const player = this.player;
    if (player.GetVip() >= SKIP_VIP || player.GetCurJieQu() >= SKIP_BLOCK) {
      this.main?.removeObk();
      return this.close();
    }
    const text = L.GetLang(756, `VIP${SKIP_VIP}`, HtmlFormat.escape(app.stageMgr.getBlockGearName(SKIP_BLOCK)));
    const offer = app.uiRoot.alert(text, () => app.uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE), L.GetLang(429));
    this.scope.add(() => offer?.close());
  }

  private showRest(visible: boolean): void {
    const { image_back, box_top, box_root, box_bottom } = this.view;
    for (const part of [image_back, box_top, box_root, box_bottom]) part.visible = visible;
  }
}
