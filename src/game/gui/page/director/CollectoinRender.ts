import { Template, type Row } from '../../../data/Template';
import type { Collection } from '../../../object/Collection';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import { showLines, showPiece } from './pieceLook';

/** A piece that could stand at a place. */
export interface Candidate {
  cpInfo: Collection;
  pos: number;
  /** It stands there now. */
  isShown: boolean;
  /** Some piece does. */
  isWrae: boolean;
  /** Runs when it was put there. */
  chosen: () => void;
}

/** A piece in the list for a place of the showcase. */
export class CollectoinRender extends Cell('component.DaoYanT_BWTHUI') {
  private readonly grid = new TemplateInfoGrid<Row<'tb_item'>>(this.app).init(this.view.img_item);

  show({ cpInfo, pos, isShown, isWrae, chosen }: Candidate): void {
    const { view, app, scope } = this;
    const piece = cpInfo.cpTemp!;
    this.grid.setData(Template.getItemTempById(piece.wp_id), 1);
    showPiece(app, view, cpInfo);
    showLines(app, numbered(view, 'img_attr_'), numbered(view, 'txt_attr_'), piece, cpInfo.cpLv);
    view.btn_unload.visible = isShown;
    view.btn_wear.visible = !isShown;
    view.btn_wear.label = isWrae ? '替 换' : '展 示';
    scope.click(view.btn_unload, () => scope.take(() => app.network.call_cangpin_demount(pos)));
    scope.click(view.btn_wear, () => {
      scope.take(
        () => app.network.call_cangpin_wear(pos, cpInfo.index),
        () => this.player.GetCangpinIndex(pos),
        chosen,
      );
    });
  }
}
