/*
 * Shows the present achievement of one kind: progress, reward and a button to claim it. Row, state
 * and progress all come from directorMgr at the moment show runs, and the click handler goes on
 * using that state. A claim only sends the request, so show has to run again before the cell can
 * look claimed.
 */
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template, type Row } from '../../../data/Template';
import { CLAIMABLE, CLAIMED } from '../../../managers/DirectorMgr';
import { Cell } from '../../base/Cell';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

const ALL_TAKEN = 144;
const TAKE = 145;
const NOT_YET = 997;

/** A kind of achievement: how far the next one is, and what it brings. */
export class RewardRender extends Cell('component.DaoYanT_JBCJUI') {
  private readonly grid = new TemplateInfoGrid<Row<'tb_item'>>(this.app).init(this.view.img_reward);

  show(kind: number): void {
    const { view, app, scope } = this;
    const { directorMgr, scenarioDataMgr, network, uiRoot } = app;
    const { row } = directorMgr.achievement(kind);
    // A kind without a row leaves the cell as it was.
    if (!row) return;
    const state = directorMgr.checkState(kind);
    const value = directorMgr.progress(kind);
    const progress = HtmlFormat.addHtmlColor(`${value}/${row.parameter}`, TeaStyle.verdict(value >= row.parameter));
    // Kinds count from one here, but the titles are looked up from zero, so kind 1 asks for title
    // 0.
    view.txt_progress.text = StringU.substitute(scenarioDataMgr.getScenarioaChievType(kind - 1), progress);
    // The reward is a pair: first the id of the item, then how many of it.
    this.grid.setData(Template.getItemTempById(row.reward[0]), row.reward[1]);
    view.btn_get.label = L.GetLang(state === CLAIMED ? ALL_TAKEN : TAKE);
    view.btn_get.grey = state !== CLAIMABLE;
    scope.click(view.btn_get, () => {
      // Three outcomes: a claimable row is requested by its own id rather than by its kind, an
      // unfinished one gives a tip, and a claimed one does nothing.
      if (state === CLAIMABLE) scope.take(() => network.call_juben_chengjiu(row.id));
      else if (state !== CLAIMED) uiRoot.topUnder.showTip(L.GetLang(NOT_YET));
    });
  }
}
