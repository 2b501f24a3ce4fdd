/*
 * Draws one star of the picker for a gig, with its level, shortened name and tick state. The entry
 * brings the shared StarTicks, which decide what is ticked or locked and get the clicks wired. The
 * mask lies over locked stars, and a tap on it shows a tip.
 */
import { EnumToString } from '../../../data/EnumToString';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showMarks } from '../../component/starHead';
import type { TickEntry } from '../../component/StarTicks';

const ALL_FULL = 128;
const NAME = 12;

/** A star who could go to a gig. */
export class StarTellChooseRender extends Cell('component.TongGaoT_XXDUI') {
  show({ star, ticks }: TickEntry): void {
    const { view, app, scope } = this;
    view.img_icon.skin = `${Path.icon}${star.starTemp!.icon}.png`;
    view.lab_name.text = `LV:${star.starLv}  ${EnumToString.getLimitStr(star.starAllName, NAME)}`;
    showMarks(app, numbered(view, 'img_star_'), star.starXing);
    view.check_sel.selected = ticks.has(star.starId);
    view.img_mask.visible = ticks.isLocked(star.starId);
    ticks.wire(this, star.starId, view.img_bg, view.check_sel);
    scope.tap(view.img_mask, () => app.uiRoot.topUnder.showTipById(ALL_FULL));
  }
}
