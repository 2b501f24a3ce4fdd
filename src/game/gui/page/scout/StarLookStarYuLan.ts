import type { XingTan_YLUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Path } from '../../../PathConst';
import { createView } from '../../base/createView';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { StarTuJianRender } from '../star/StarTuJianRender';

/** Whom scouts can find, by star marks, and the measures of the gallery. */
const GRADES = [5, 4, 3];
const TITLE = 56;
const CELL = { width: 205, height: 250, columns: 3 };
/** Cells that pop up when the page opens. */
const POPPING = 12;
/** Milliseconds until the way out shows. */
const CLOSABLE = 600;
const ROSTER_FULL = 491;

/** A gallery of everybody whom scouts can find. */
export class StarLookStarYuLan extends Page<XingTan_YLUI> {
  protected override scene = 'XingTan_YLUI' as const;
  protected override _asset = [atlas('mingxingliebiao')];

  override onOpen(): void {
    super.onOpen();
    const { view, scope } = this;
    view.btn_close.visible = false;
    scope.after(CLOSABLE, () => (view.btn_close.visible = true));
    this.fill();
    softEdges(scope, view.panel_tu);
  }

  private fill(): void {
    const { view, scope, _app: app } = this;
    const cells: StarTuJianRender[] = [];
    let y = 0;
    for (const grade of GRADES) {
      const title = view.panel_tu.addChild(createView('component.MingXingLieBiaoT_3UI'));
      title.img_title.skin = `${Path.ui}mingxingliebiao/tu_mxdj_${grade - 2}.png`;
      title.y = y;
      y += TITLE;
      const stars = app.starMgr.allStars(grade);
      stars.forEach((entry, place) => {
        const cell = view.panel_tu.addChild(new StarTuJianRender(app));
        cell.moveTo(((place % CELL.columns) + 0.5) * CELL.width, y + (Math.floor(place / CELL.columns) + 0.5) * CELL.height);
        cell.dataSource = entry;
        // Here everybody shows their face; of contracts only counts whether they are complete.
        cell.view.img_black.visible = false;
        cell.view.box_suipian.visible = entry.qian;
        scope.click(cell, () => this.choose(cell));
        cells.push(cell);
      });
      y += Math.ceil(stars.length / CELL.columns) * CELL.height;
    }
    cells.slice(0, POPPING).forEach((cell, place) => appear(scope, cell, { duration: 80, ease: 'sineOut', delay: 300 + 50 * place }));
  }

  /** Signs a star whose contract is complete; tells of any other. */
  private choose({ entry }: StarTuJianRender): void {
    const { starMgr, uiRoot, network } = this._app;
    const { id, is_have, qian } = entry;
    if (qian && starMgr.isFull) return uiRoot.topUnder.showTip(L.GetLang(ROSTER_FULL));
    if (qian) return void this.scope.pay(() => network.call_hecheng_star(id));
    uiRoot.general.open(PageDef.STAR_XIANGQING, (page) => page.setData(is_have ? starMgr.getStarBYIndex(id - 1)! : starMgr.creatNewStar(id)), {
      previous: this.view,
    });
  }
}
