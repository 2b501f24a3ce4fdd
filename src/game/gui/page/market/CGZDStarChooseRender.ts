/*
 * Fills one row of a star picker: picture, level, marks and ability from the star, the tick and
 * the lock from the ticks that come with it. A star on tour shows a tour sign instead of its check
 * box and is covered, as a locked one is.
 */
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showMarks } from '../../component/starHead';
import type { TickEntry } from '../../component/StarTicks';

const SCORE = 1068;
const AWAY = '该明星已在其他场馆进行演出~';

/** A star to send to a contest. Who is on tour already stays there. */
export class CGZDStarChooseRender extends Cell('component.ShiChangBuT_PQMXUI') {
  show({ star, ticks }: TickEntry): void {
    const { view, app, scope } = this;
    const { starMgr, uiRoot } = app;
    const isAway = starMgr.IsStarTour(star.index);
    view.img_head.skin = `${Path.icon}${star.starTemp!.icon}.png`;
    view.lab_name.text = `Lv.${star.starLv} ${star.starAllName}`;
    showMarks(app, numbered(view, 'img_stars_'), star.starXing);
    view.lab_score.text = L.GetLang(SCORE) + EnumToString.sampleNum(starMgr.getStarAbility(star));
    view.btn_check.selected = ticks.has(star.starId);
    view.btn_check.visible = !isAway;
    view.img_tour.visible = isAway;
    view.img_cover.visible = isAway || ticks.isLocked(star.starId);
    ticks.wire(this, star.starId, view.img_bg, view.btn_check);
    // The cover lies over locked stars too, so the tap asks again: just a star on tour gets the
    // tip.
    scope.tap(view.img_cover, () => isAway && uiRoot.topUnder.showTip(AWAY));
  }
}
