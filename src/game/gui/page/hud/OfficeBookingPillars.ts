import type { GameApp } from '../../../../GameApp';
import { Node, Picture, Tween } from '../../../../engine';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { readRecord, type FilmResultInfo } from '../../../data/filmRecords';
import { dayLength } from '../../../data/filmRun';
import { createView } from '../../base/createView';

/** How far the run of a film has come. */
export interface BoxOfficeRun {
  /** Days that were drawn. */
  curDay: number;
  /** The best of them. */
  maxBooking: number;
  /** Takings of every day. */
  bkArr: readonly number[];
}

/** How wide a title may be; a Chinese letter counts 2. */
const TITLE = 8;
const STEP = 22;
const TALL = 53;
/** On this day the press may talk about the film. */
const NEWS_DAY = 3;
const NEWS_OF_RUN = 2;

/** A small chart of a film's takings that grows day by day, also while nobody sees it. */
export class OfficeBookingPillars extends Node {
  private readonly view = this.addChild(createView('OfficeBookingpillarUI'));
  private readonly totalDays: number;
  private readonly _time: number;
  private curSYDay = 0;
  private curMaxBK = 0;
  /** The bars, each with its day. */
  private readonly pillars = new Map<Picture, number>();

  /** The last callback runs when all days are drawn. */
  constructor(
    private readonly app: GameApp,
    private readonly dayBKArr: readonly number[],
    private readonly over: () => void,
  ) {
    super();
    this.setSize(this.view.width, this.view.height);
    this.view.lab_name.text = EnumToString.getLimitStr(app.filmMgr.filmName, TITLE);
    this.totalDays = readRecord<FilmResultInfo>(app.player?.GetFilmResultInfo())?.all_day ?? dayBKArr.length;
    this._time = dayLength(this.totalDays);
    app.clock.loop(this, this._time, () => this.onDrawPillar());
  }

  getData(): BoxOfficeRun {
    return { curDay: this.curSYDay, maxBooking: this.curMaxBK, bkArr: this.dayBKArr };
  }

  clear(): void {
    this.app.clock.clear(this);
    for (const pillar of this.pillars.keys()) pillar.destroy();
    this.pillars.clear();
  }

  close(): void {
    this.clear();
    this.destroy();
  }

  private onDrawPillar(): void {
    const day = this.curSYDay;
    if (day >= this.dayBKArr.length) {
      this.clear();
      this.visible = false;
      return this.over();
    }
    const { img_pillar_vector: area } = this.view;
    this.curMaxBK = Math.max(this.curMaxBK, this.dayBKArr[day]);
    let free: Picture | undefined;
    for (const [pillar, drawn] of this.pillars) {
      pillar.x -= STEP;
      pillar.height = this.tall(drawn);
      if (pillar.x < 0) free = pillar;
    }
    const pillar = free ?? area.addChild(Object.assign(new Picture('ui/hud/tu_jdt.png'), { anchorX: 1, anchorY: 1, y: area.height }));
    Tween.stop(pillar);
    Object.assign(pillar, { x: area.width - 10, height: 10 });
    this.pillars.set(pillar, day);
    Tween.to(pillar, { height: this.tall(day) }, this._time - 100, { ease: 'sineOut' });
    this.updateDayBooking(day);
    this.curSYDay++;
  }

  /** Without any takings the bars stay flat. */
  private tall(day: number): number {
    return this.curMaxBK ? (TALL * this.dayBKArr[day]) / this.curMaxBK : 0;
  }

  private updateDayBooking(day: number): void {
    const { lab_office_booking: takings, lab_day_remain } = this.view;
    takings.text = L.GetLang(216) + (day + 1) + L.GetLang(217) + EnumToString.sampleNum(this.dayBKArr[day]);
    Tween.stop(takings);
    takings.setScale(1);
    Tween.from(takings, { scaleX: 0, scaleY: 0 }, 500, { ease: 'elasticOut' });
    lab_day_remain.text = L.GetLang(214) + (this.totalDays - day - 1) + L.GetLang(215);
    if (day === NEWS_DAY) this.app.filmMgr.openNewsAfterSq(NEWS_OF_RUN);
  }
}
