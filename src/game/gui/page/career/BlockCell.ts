import type { GameApp } from '../../../../GameApp';
import { SceneView } from '../../../../engine';
import type { component } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';

/** A city block in the list of all. */
export interface BlockEntry {
  /** Its number, from 1. */
  data: number;
  sel: boolean;
  /** The player has come so far. */
  open: boolean;
}

const LARGE = 1.15;

export interface BlockCell extends component.DuanWeiT_dwUI {}

/** A city block; the chosen one is larger. */
export class BlockCell extends SceneView {
  constructor(private readonly app: GameApp) {
    super('component/DuanWeiT_dw');
  }

  set dataSource(entry: BlockEntry | undefined) {
    if (!entry) return;
    const { data: block, sel, open } = entry;
    this.img_block.skin = `ui/tongyong/item_yx${block}.png`;
    this.img_base.skin = `ui/duanwei/tu_dangweidi${open ? 2 : 4}.png`;
    this.img_bg.skin = `ui/duanwei/tu_di2_${open ? 1 : 2}.png`;
    this.img_lock.visible = !open;
    this.img_sel.visible = sel;
    this.box_cell.setScale(sel ? LARGE : 1);
    this.txt_name.text = EnumToString.getBlockNameByType(block, this.app.player!.GetArea());
  }
}
