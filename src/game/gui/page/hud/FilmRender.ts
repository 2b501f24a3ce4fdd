import { Template } from '../../../data/Template';
import { guideSteps } from '../../../data/guide/guideSteps';
import type { RunningFilm } from '../../../managers/FilmFacts';
import { Cell } from '../../base/Cell';
import { posterOf } from '../../component/scriptCard';
import { PageDef } from '../../PageDef';

/** Milliseconds and degrees of a step of the reel. */
const PERIOD = 60;
const STEP = 5;

/** A film in the cinemas: its reel turns while it runs, its frame shines when it has earned all it will. */
export class FilmRender extends Cell('component.Hud_TUI') {
  show({ info, index }: RunningFilm): void {
    const { view, app, scope } = this;
    const { guideMgr, uiRoot, sync } = app;
    const script = Template.getJubenTempById(info.id);
    view.image_head.skin = script ? posterOf(app, script) : '';
    // It may end later; the list tells then.
    const isOver = info.time < sync.serverTimeBys;
    view.iamge_hon.visible = isOver;
    view.image_eff.visible = !isOver;
    if (isOver) view.ani1.play({ loop: true });
    else view.ani1.stop();
    if (!isOver) scope.every(PERIOD, () => (view.image_eff.angle = (view.image_eff.angle + STEP) % 360));
    scope.click(view.image_head, () => {
      uiRoot.general.open(PageDef.FILM_GUAJI, (page) => page.setData(info, index));
      if (guideMgr.yindao_id === guideSteps.GUID_TYPE_NEW_47) guideMgr.addYinDao();
    });
  }
}
