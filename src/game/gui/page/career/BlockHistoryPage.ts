import type { DuanWei_PHBUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { DisplayU } from '../../component/DisplayU';
import { TabBox } from '../../base/TabBox';
import { slideCells } from '../../component/slideIn';
import { BlockCell, type BlockEntry } from './BlockCell';
import { GearCell } from './GearCell';

const BLOCKS = 6;
/** Milliseconds until the list of blocks moves to the player's, and in which it does. */
const PAUSE = 200;
const SCROLL = 500;
/** Tip: the player has not come so far. */
const NOT_YET = 110;

/** The tiers that the player has passed, block by block. */
export class BlockHistoryPage extends TabBox<DuanWei_PHBUI> {
  /** The player's block, and the one whose tiers are listed. */
  private curBlock = 1;
  private curSelBlock = 1;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { list_block: blocks, list_gear: gears } = view;
    view.box_his_stage.visible = true;
    this.curBlock = this.curSelBlock = Template.getJiequTempById(this.player.GetCurJieQu())?.type ?? 1;
    blocks.makeCell = () => new BlockCell(app);
    gears.makeCell = () => new GearCell(app);
    blocks.array = Array.from({ length: BLOCKS }, (_, place): BlockEntry => ({
      data: place + 1,
      sel: place + 1 === this.curSelBlock,
      open: place + 1 <= this.curBlock,
    }));
    DisplayU.onHScrollChange(blocks, DisplayU.MASK_TYPE_RESET);
    scope.on(blocks.scrollBar, 'change', () => DisplayU.onHScrollChange(blocks));
    scope.add(() => DisplayU.onHScrollChange(blocks, DisplayU.MASK_TYPE_NULL));
    scope.on(blocks, 'cellClick', (place: number) => this.pick(place + 1));
    scope.after(PAUSE, () => blocks.scrollToIndex(this.curBlock - 1, SCROLL));
    this.drawGears();
  }

  override close(): void {
    this._view.box_his_stage.visible = false;
    super.close();
  }

  private pick(block: number): void {
    const { list_block } = this._view;
    if (block === this.curSelBlock) return;
    if (block > this.curBlock) return this._app.uiRoot.topUnder.showTipById(NOT_YET);
    this.curSelBlock = block;
    for (const entry of list_block.array as BlockEntry[]) entry.sel = entry.data === block;
    list_block.refresh();
    this.drawGears();
  }

  private drawGears(): void {
    const { list_gear, box_no_detail } = this._view;
    const tier = this.player.GetCurJieQu();
    const passed = Template.data.tb_jiequ.filter(({ id, type }) => type === this.curSelBlock && id < tier).reverse();
    list_gear.array = passed;
    box_no_detail.visible = !passed.length;
    slideCells(this.scope, list_gear, { delay: 200 });
  }
}
