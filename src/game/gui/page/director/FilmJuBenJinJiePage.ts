/*
 * Celebrates a script that has turned gold: setData notes that this was shown, and onOpen displays
 * the poster, stars and fireworks. Leaving the page opens the details of the same script.
 */
import { SHARE_SUBTYPE_JUBEN_UPGRADE } from '../../../../platform/shares';
import type { DaoYan_HDWPUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { boast } from '../../component/boast';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { posterOf } from '../../component/scriptCard';
import { showMarks } from '../../component/starHead';
import { PageDef } from '../../PageDef';

/** Milliseconds until the page can be left. */
const STAY = 200;
/** Milliseconds until there is something to tell friends. */
const TEMPTATION = 2200;

/** A script has turned gold. It is celebrated once, and then shown in full. */
export class FilmJuBenJinJiePage extends Page<DaoYan_HDWPUI> {
  protected override scene = 'DaoYan_HDWPUI' as const;
  protected override _needsData = true;

  private id = 0;

  setData(id: number): void {
    this.id = id;
    // An id of 0 stands for no script and is not recorded.
    if (id) this._app.clientDataRemoteMgr.setJuBenGoldState(id);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, id } = this;
    const script = Template.getJubenTempById(id);
    boast(app, scope, { view, button: view.btn_share, share: SHARE_SUBTYPE_JUBEN_UPGRADE, delay: STAY });
    // The way out appears after 2200 milliseconds where sharing is possible, otherwise after 200.
    // The timer is set before the check for the script, so the page can be closed even without
    // one.
    view.btn_close.visible = false;
    scope.after(app.havaShareApi ? TEMPTATION : STAY, () => (view.btn_close.visible = true));
    if (!script) return;
    view.img_poster.skin = posterOf(app, script);
    showMarks(app, numbered(view, 'star'), script.stars);
    // Only the part of the name before the first bar is shown.
    view.txt_name.text = L.GetLang(171) + script.name.split('|')[0] + L.GetLang(172);
    view.addChild(new LiHuaEffect()).Play();
    scope.add(() => void app.uiRoot.general.open(PageDef.DIRECTOR_JBXQ_PAGE, (page) => page.setData(id)));
  }
}
