/*
 * Turns the star manager's data into the lists of one profile tab. Stars are first reduced to the
 * plain shape that the cells draw, then filtered or ordered for each list and handed over with the
 * label for an empty one. The cars skip that step, as they come ready from the manager.
 */
import type { Star } from '../../../object/Star';
import { DjtpRender, HjcsRender, ZuoJiaRender, type ShownStar } from './profileCells';
import { ProfileTab } from './ProfileTab';

/** Marks of a top star. */
const TOP = 4;

/** The player's stars: the greatest, those who win and those who work most, and the cars. */
export class StarInfo extends ProfileTab {
  protected override readonly box = this._view.box_starInfo;
  protected override readonly sections = [this._view.box_starInfo_0, this._view.box_starInfo_1, this._view.box_starInfo_2, this._view.box_starInfo_3];

  protected override fill(): void {
    const { _view: view, _app: app } = this;
    const { starMgr } = app;
    const stars = starMgr.starList;
    const shown = ({ starId, starLv, starAllName, starStage, starXing }: Star, count?: number): ShownStar => ({
      id: starId,
      level: starLv,
      name: starAllName,
      stage: starStage,
      marks: starXing,
      count,
    });
    // Stars with a count of 0 drop out before the sort, so counts of 2, 0 and 5 become 5 and 2.
    // The mapping makes a new array, which keeps the sort from reordering the manager's own list.
    const best = (countOf: (id: number) => number): ShownStar[] =>
      stars
        .map((star) => shown(star, countOf(star.starId)))
        .filter(({ count }) => count)
        .sort((one, other) => other.count! - one.count!);
    this.show(
      view.list_djtp,
      () => new DjtpRender(app),
      stars.filter(({ starXing }) => starXing >= TOP).map((star) => shown(star)),
      view.lab_noDjtp,
    );
    this.show(
      view.list_hjcs,
      () => new HjcsRender(app),
      best((id) => starMgr.getAwardCountById(id)),
      view.lab_noHjcs,
    );
    this.show(
      view.list_cydy,
      () => new HjcsRender(app),
      best((id) => starMgr.getCanyanCountById(id)),
      view.lab_noCydy,
    );
    view.list_zuojia.makeCell = () => new ZuoJiaRender(app);
    view.list_zuojia.array = starMgr.fiveCarInfo;
    // The list of cars is filled without show, so its label for an empty list is switched by hand.
    view.lab_noZuojia.visible = !view.list_zuojia.array.length;
  }
}
