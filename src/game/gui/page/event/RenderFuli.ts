/*
 * Shows one exchange: what it needs, what it gives and a button. The grids are built once with the
 * cell and filled anew by show. Those for the materials also tell whether there is enough of each,
 * and this decides if the button exchanges or opens the page with the sources.
 */
import { Template, type Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { ItemMaterialGrid } from '../../component/ItemMaterialGrid';
import { rewardsOf } from '../../component/rewards';
import { showRow } from '../../component/showRow';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import { PageDef } from '../../PageDef';

/** The way to what is missing: films bring it. */
const SOURCES = [0];

export interface Exchange {
  wish: Row<'tb_hd_qmfl'>;
  exchange(): void;
}

/** Something that can be had for what an event collects. */
export class RenderFuli extends Cell('activity.ZhuTiHuoDongT_FLUI') {
  private readonly materials = numbered(this.view, 'view_item').map((place) => new ItemMaterialGrid<Row<'tb_item'>>(this.app).init(place));
  private readonly reward = new TemplateInfoGrid<Row<'tb_item'>>(this.app).init(this.view.img_reward);

  show({ wish: { need, award }, exchange }: Exchange): void {
    const { view, scope, app, materials } = this;
    const needed = rewardsOf(need);
    showRow(materials, needed.length);
    // Every needed item must have a place in the cell, as the grid is taken without a check.
    needed.forEach(({ id, num }, place) => materials[place].setData(Template.getItemTempById(id), num));
    // The award is read as a pair of item and count.
    const wished = Template.getItemTempById(award[0]);
    view.lab_award.text = wished?.name ?? '';
    this.reward.setData(wished, award[1]);
    // Asks only the grids in use, and only after they have been filled; the rest may still hold
    // the needs of an earlier exchange. With nothing needed, every() gives true and the exchange
    // is ready.
    const isReady = materials.slice(0, needed.length).every(({ isEnough }) => isEnough);
    scope.click(view.btn_dh, () => (isReady ? exchange() : app.uiRoot.general.open(PageDef.STUFF_GET_PATH_PAGE, (page) => (page.data = SOURCES))));
  }
}
