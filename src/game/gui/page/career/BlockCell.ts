import { EnumToString } from '../../../data/EnumToString';
import { Cell } from '../../base/Cell';
import { Path } from '../../../PathConst';

/** A city block in the list of all. */
export interface BlockEntry {
  /** Its number, from 1. */
  data: number;
  sel: boolean;
  /** The player has come so far. */
  open: boolean;
}

const LARGE = 1.15;

/** A city block; the chosen one is larger. */
export class BlockCell extends Cell('component.DuanWeiT_dwUI') {
  show({ data: block, sel, open }: BlockEntry): void {
    const { view } = this;
    view.img_block.skin = `${Path.ui}tongyong/item_yx${block}.png`;
    view.img_base.skin = `ui/duanwei/tu_dangweidi${open ? 2 : 4}.png`;
    view.img_bg.skin = `ui/duanwei/tu_di2_${open ? 1 : 2}.png`;
    view.img_lock.visible = !open;
    view.img_sel.visible = sel;
    view.box_cell.setScale(sel ? LARGE : 1);
    view.txt_name.text = EnumToString.getBlockNameByType(block, this.player.GetArea());
  }
}
