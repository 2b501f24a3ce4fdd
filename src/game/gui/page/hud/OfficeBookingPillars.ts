import type { GameApp } from '../../../../GameApp';
import { Node, Tween } from '../../../../engine';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import type { FilmResultInfo } from '../../../data/film/filmRecords';
import { readRecord } from '../../../data/readRecord';
import { dayLength } from '../../../data/film/filmRun';
import { createView } from '../../base/createView';
import { DayBars } from '../../component/DayBars';
import { isUnderWay } from './isUnderWay';

/** How far the run of a film has come. */
export interface BoxOfficeRun {
  /** Days that were drawn. */
  curDay: number;
  /** The best of them. */
  maxBooking: number;
  /** Takings of every day. */
  bkArr: readonly number[];
}

/** How wide a title may be within its marks; a Chinese letter counts 2. */
const TITLE = 4;
/** On this day the press may talk about the film. */
const NEWS_DAY = 3;
const NEWS_OF_RUN = 2;

/** A small chart of a film's takings that grows day by day, also while nobody sees it. */
export class OfficeBookingPillars extends Node {
  private readonly view = this.addChild(createView('OfficeBookingpillarUI'));
  private readonly totalDays: number;
  private readonly _time: number;
  private curSYDay = 0;
  private readonly pillars = new DayBars(this.view.img_pillar_vector, { skin: 'ui/hud/tu_jdt.png', step: 22, tall: 43 });

  /** The last callback runs when all days are drawn. */
  constructor(
    private readonly app: GameApp,
    private readonly dayBKArr: readonly number[],
    private readonly over: () => void,
  ) {
    super();
    this.setSize(this.view.width, this.view.height);
    this.view.lab_name.text = app.filmMgr.filmNameIn(TITLE);
    this.totalDays = readRecord<FilmResultInfo>(app.player?.GetFilmResultInfo())?.all_day ?? dayBKArr.length;
    this._time = dayLength(this.totalDays);
    app.clock.loop(this, this._time, () => this.onDrawPillar());
  }

  getData(): BoxOfficeRun {
    return { curDay: this.curSYDay, maxBooking: this.pillars.best, bkArr: this.dayBKArr };
  }

  clear(): void {
    this.app.clock.clear(this);
    this.pillars.clear();
  }

  close(): void {
    this.clear();
    this.destroy();
  }

  private onDrawPillar(): void {
    const day = this.curSYDay;
    if (this.app.filmMgr.isInNews) return;
    if (day >= this.dayBKArr.length) {
      this.clear();
      this.visible = false;
      return this.over();
    }
    this.pillars.add(this.dayBKArr[day], this._time - 100);
    this.updateDayBooking(day);
    this.curSYDay++;
  }

  private updateDayBooking(day: number): void {
    const { lab_office_booking: takings, lab_day_remain } = this.view;
    takings.text = L.GetLang(216) + (day + 1) + L.GetLang(217) + EnumToString.sampleNum(this.dayBKArr[day]);
    Tween.stop(takings);
    takings.setScale(1);
    Tween.from(takings, { scaleX: 0, scaleY: 0 }, 500, { ease: 'elasticOut' });
    lab_day_remain.text = L.GetLang(214) + (this.totalDays - day - 1) + L.GetLang(215);
    if (day === NEWS_DAY && !isUnderWay(this.app)) this.app.filmMgr.openNewsAfterSq(NEWS_OF_RUN);
  }
}
