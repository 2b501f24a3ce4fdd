/*
 * Draws one piece that can be fed to another and reports taps on it to the collection manager.
 * Tick, lock and grey state all come in with the data.
 */
import type { Collection } from '../../../object/Collection';
import { Cell } from '../../base/Cell';
import { pieceIcon, showPiece } from './pieceLook';

/** A piece that could be eaten. */
export interface Food {
  cpInfo: Collection;
  select: boolean;
  isClick: boolean;
  isGray: boolean;
}

/** A piece in the list of food. */
export class CpsjRender extends Cell('component.DaoYanT_BWSJUI') {
  show({ cpInfo, select, isClick, isGray }: Food): void {
    const { view, app, scope } = this;
    view.img_item.skin = pieceIcon(cpInfo.cpTemp!);
    showPiece(app, view, cpInfo);
    view.txt_exp.text = `经验值+${cpInfo.addExp}`;
    view.check_sel.selected = select;
    view.box_item.grey = isGray;
    // Asks for the opposite of the tick it was given and leaves the check box alone; the box
    // changes when show() runs with new data.
    scope.pick(view.box_item, () => void (isClick && app.collectionMgr.selectCp(cpInfo.index, !select)));
  }
}
