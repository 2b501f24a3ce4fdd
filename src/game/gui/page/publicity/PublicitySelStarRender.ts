/*
 * Draws one star of the picker for chain talks, with a word for how well it fits and its tick
 * state. The chance comes from the function given to the constructor, so cell and page use the
 * same figures.
 */
import type { GameApp } from '../../../../GameApp';
import type { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showMarks } from '../../component/starHead';
import type { TickEntry } from '../../component/StarTicks';

/** How well somebody fits, from which chance on. */
const FITS = [
  [20, '完美契合'],
  [10, '较为契合'],
  [5, '一般契合'],
  [-1, '格格不入'],
] as const;

/** A star who could talk. */
export class PublicitySelStarRender extends Cell('component.XuanChuanBuT_PQMXUI') {
  constructor(
    app: GameApp,
    private readonly chanceOf: (star: Star) => number,
  ) {
    super(app);
  }

  show({ star, ticks }: TickEntry): void {
    const { view, app } = this;
    const chance = this.chanceOf(star);
    view.img_icon.skin = `${Path.icon}${star.starTemp!.icon}.png`;
    view.lab_name.text = `Lv.${star.starLv} ${star.starAllName}`;
    // The first row whose bound lies below the chance wins, so the rows must stay in falling
    // order. A chance of exactly 20 gets the row of 10, and the row of -1 catches 0, so find has a
    // result for it.
    view.lab_fit.text = FITS.find(([from]) => chance > from)![1];
    showMarks(app, numbered(view, 'img_star_'), star.starXing);
    view.check_sel.selected = ticks.has(star.starId);
    view.img_mask.visible = ticks.isLocked(star.starId);
    ticks.wire(this, star.starId, view.img_bg, view.check_sel);
  }
}
