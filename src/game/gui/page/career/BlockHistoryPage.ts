/*
 * Lists six regions and, for the chosen one, the blocks that the player has already passed.
 * Opening the tab selects the player's own region and scrolls to it. A click goes through pick,
 * which changes the selection and has drawGears build the lower list anew. Both lists depend on
 * shownRegion, while curRegion marks how far the player may look.
 */
import type { DuanWei_PHBUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { DisplayU } from '../../component/DisplayU';
import { TabBox } from '../../base/TabBox';
import { slideCells } from '../../component/slideIn';
import { BlockCell, type BlockEntry } from './BlockCell';
import { GearCell } from './GearCell';

const REGIONS = 6;
/** Milliseconds until the list of regions moves to the player's. */
const PAUSE = 200;
/** Milliseconds in which it moves there. */
const SCROLL = 500;
/** Tip: the player has not come so far. */
const NOT_YET = 110;

/** The blocks that the player has passed, region by region. */
export class BlockHistoryPage extends TabBox<DuanWei_PHBUI> {
  /** The player's region, and the one whose blocks are listed. */
  private curRegion = 1;
  private shownRegion = 1;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { list_block: regions, list_gear: gears } = view;
    view.box_his_stage.visible = true;
    // A region is the type of a block's row. If the player's block has no row, region 1 is taken.
    this.curRegion = this.shownRegion = Template.getJiequTempById(this.player.GetCurJieQu())?.type ?? 1;
    regions.makeCell = () => new BlockCell(app);
    gears.makeCell = () => new GearCell(app);
    // In region 3, the entries 1 to 3 are open, 3 is selected and 4 to 6 are locked.
    regions.array = Array.from({ length: REGIONS }, (_, place): BlockEntry => ({
      data: place + 1,
      sel: place + 1 === this.shownRegion,
      open: place + 1 <= this.curRegion,
    }));
    DisplayU.onHScrollChange(regions, DisplayU.MASK_TYPE_RESET);
    scope.on(regions.scrollBar, 'change', () => DisplayU.onHScrollChange(regions));
    scope.add(() => DisplayU.onHScrollChange(regions, DisplayU.MASK_TYPE_NULL));
    scope.on(regions, 'cellClick', (place: number) => this.pick(place + 1));
    scope.after(PAUSE, () => regions.scrollToIndex(this.curRegion - 1, SCROLL));
    this.drawGears();
  }

  override close(): void {
    this._view.box_his_stage.visible = false;
    super.close();
  }

  private pick(region: number): void {
    const { list_block } = this._view;
    if (region === this.shownRegion) return;
    if (region > this.curRegion) return this._app.uiRoot.topUnder.showTipById(NOT_YET);
    this.shownRegion = region;
    // The entries are changed in place and the array stays the same, so the list needs the refresh
    // below to show it.
    for (const entry of list_block.array as BlockEntry[]) entry.sel = entry.data === region;
    list_block.refresh();
    this.drawGears();
  }

  private drawGears(): void {
    const { list_gear, box_no_detail } = this._view;
    const block = this.player.GetCurJieQu();
    // The present block isn't passed yet, so its id is left out. filter makes a new array, so
    // reverse leaves the order of the shared table alone. In the first block of a region nothing
    // remains, and box_no_detail shows instead.
    const passed = Template.data.tb_jiequ.filter(({ id, type }) => type === this.shownRegion && id < block).reverse();
    list_gear.array = passed;
    box_no_detail.visible = !passed.length;
    slideCells(this.scope, list_gear, { delay: 200 });
  }
}
