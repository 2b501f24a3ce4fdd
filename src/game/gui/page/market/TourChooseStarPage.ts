/*
 * Lets the player tick stars for a contest and writes each change into the line-up it was given.
 * That array belongs to the contest page, so the button at the end merely closes, and closing in
 * another way keeps the ticks too. StarTicks holds who has which place, and its callback carries
 * this over.
 */
import type { ShiChangBu_PQMXUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import type { LineUpEntry } from '../../../data/market/tourRecords';
import { Page } from '../../base/Page';
import { softEdges } from '../../component/softEdges';
import { StarTicks } from '../../component/StarTicks';
import { CGZDStarChooseRender } from './CGZDStarChooseRender';

const TOTAL = 1067;

/** Chooses who shall perform at a venue, the strongest first. Every tick counts at once. */
export class TourChooseStarPage extends Page<ShiChangBu_PQMXUI> {
  protected override scene = 'ShiChangBu_PQMXUI' as const;
  protected override _needsData = true;

  /** The line-up of the contest itself. */
  private _sendArray: LineUpEntry[] = [];
  private _limit = 5;

  setdata(line: LineUpEntry[], _free: readonly LineUpEntry[], limit = 5): void {
    this._sendArray = line;
    this._limit = limit;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _sendArray: line, _app: app } = this;
    const { starMgr } = app;
    // Worked out once for each star, so that sorting doesn't calculate an ability at every
    // comparison.
    const scores = new Map(starMgr.starList.map((star) => [star, starMgr.getStarAbility(star)]));
    const away = (index: number): number => Number(starMgr.IsStarTour(index));
    // Stars on tour come last whatever their score: a free one with 100 stands before a touring
    // one with 900.
    const stars = [...scores.keys()].sort((one, other) => away(one.index) - away(other.index) || scores.get(other)! - scores.get(one)!);
    view.list_stars.makeCell = () => new CGZDStarChooseRender(app);
    const ticks = new StarTicks(view.list_stars, stars, {
      most: this._limit,
      chosen: line.map(({ id }) => id),
      // Reads ticks, so it must not run before the constructor has returned.
      changed: () => {
        ticks.places.forEach((id, place) => {
          // Entries are changed and not replaced, since the contest page holds the same objects. A
          // place that was cleared goes back to id 0 and score 0.
          if (line[place].id !== id) Object.assign(line[place], { id, score: id ? scores.get(stars.find(({ starId }) => starId === id)!) : 0 });
        });
        this.updateAllScore();
      },
    });
    softEdges(scope, view.list_stars);
    scope.click(view.btn_sure, () => this.close());
    this.updateAllScore();
  }

  private updateAllScore(): void {
    this.view.lab_score.text = L.GetLang(TOTAL, EnumToString.sampleNum(this._sendArray.reduce((sum, { score }) => sum + score, 0)));
  }
}
