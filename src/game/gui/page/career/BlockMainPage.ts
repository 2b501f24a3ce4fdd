/*
 * Joins two tabs in one view, the way to the next block and the history, each of which shows its
 * own box as it opens and hides it as it closes.
 */
import type { DuanWei_PHBUI } from '../../../../ui';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { BlockHistoryPage } from './BlockHistoryPage';
import { BlockStagePage } from './BlockStagePage';

/** The player's block of the career: the way to the next one, and those that lie behind. */
export class BlockMainPage extends TabPage<DuanWei_PHBUI> {
  protected override scene = 'DuanWei_PHBUI' as const;
  protected override _asset = [atlas('duanwei')];
  protected override _isTweenOpen = false;

  static readonly TYPE_BLOCK = 0;
  static readonly TYPE_HISTORY = 1;
  static readonly MAX_TYPE = 2;

  override init(): void {
    super.init();
    const { box_stage_show, box_his_stage } = this.view;
    // Both boxes start hidden, since a tab only takes care of its own; otherwise the two would lie
    // over each other.
    box_stage_show.visible = box_his_stage.visible = false;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, _app: app } = this;
    this.setTabData(BlockMainPage.MAX_TYPE, view.btn_tab);
    this.addTabPage(BlockMainPage.TYPE_BLOCK, new BlockStagePage(app, view));
    this.addTabPage(BlockMainPage.TYPE_HISTORY, new BlockHistoryPage(app, view));
    // Comes last, when both tab pages have been added.
    this.openTabs(view.btn_tab);
  }
}
