/*
 * Shows a set of pieces as a row of item icons with the attribute it adds, and offers the button
 * that activates it. The icons are created once with the cell, and show() then fills, greys or
 * hides them for the set at hand. The state picks exactly one of button, incomplete label and
 * active mark.
 */
import type { GameApp } from '../../../../GameApp';
import { Template, type Row } from '../../../data/Template';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

/** A set of pieces: 0 active, 1 incomplete, 2 ready to be activated. */
export interface SetEntry {
  temp: Row<'tb_colleciton_group'>;
  state: 0 | 1 | 2;
}

/** A set of pieces, what it asks for and what it adds. */
export class CpzhRender extends Cell('component.DaoYanT_BWZHUI') {
  private readonly grids: TemplateInfoGrid<Row<'tb_item'>>[];

  constructor(app: GameApp) {
    super(app);
    this.grids = numbered(this.view, 'img_item_').map((place) => new TemplateInfoGrid<Row<'tb_item'>>(app).init(place));
  }

  show({ temp: { id, name, need_collection, add_att }, state }: SetEntry): void {
    const { view, app, scope } = this;
    view.txt_name.text = name;
    this.grids.forEach((grid, place) => {
      // A set may ask for fewer pieces than there are icons; the spare places look up id 0, and an
      // icon without a piece is hidden.
      const piece = Template.getCollectionTempById(need_collection[place] ?? 0);
      grid.visible = !!piece;
      if (!piece) return;
      grid.setData(Template.getItemTempById(piece.wp_id), 1);
      // Piece ids count from 1 but the ownership flags from 0, so piece 5 is looked up as flag 4.
      grid.grey = !this.player.GetHasCangpin(piece.id - 1);
    });
    view.img_attr.skin = app.directorMgr.getAttrSkinByType(add_att[0]);
    view.txt_attr.text = `+${add_att[1]}`;
    view.btn_jh.visible = state === 2;
    view.txt_wdc.visible = state === 1;
    view.img_yjh.visible = state === 0;
    scope.click(view.btn_jh, () => scope.take(() => app.network.call_cangpin_group(id)));
  }
}
