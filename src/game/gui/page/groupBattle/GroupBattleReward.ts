/*
 * Shows one box of the shared view on opening, and leaves its scope to hide it again.
 */
import type { JiTuanZhan_1UI } from '../../../../ui';
import { TabBox } from '../../base/TabBox';

/** What a battle brings. */
export class GroupBattleReward extends TabBox<JiTuanZhan_1UI> {
  override open(): void {
    super.open();
    const { box_b_2: box } = this._view;
    box.visible = true;
    this.scope.add(() => (box.visible = false));
  }
}
