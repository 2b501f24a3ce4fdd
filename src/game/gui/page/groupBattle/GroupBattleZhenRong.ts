/*
 * Shows the line-up of the view and switches between three inner tabs that work on the same view,
 * at most one of them open at a time. Choosing a tab closes the open one before the next opens,
 * and the scope closes the last.
 */
import type { JiTuanZhan_1UI } from '../../../../ui';
import { TabBox } from '../../base/TabBox';
import { helpBox } from '../../component/HelpBox';
import { popTab } from '../../component/popTab';
import { GroupBattleCanZhan } from './GroupBattleCanZhan';
import { GroupBattlePaiShe } from './GroupBattlePaiShe';
import { GroupBattleReward } from './GroupBattleReward';

/** The line-up of the group, what helps it, and what it fights for. */
export class GroupBattleZhenRong extends TabBox<JiTuanZhan_1UI> {
  static readonly TYPE_CANZHAN = 0;
  static readonly TYPE_PAISHE = 1;
  static readonly TYPE_REWARD = 2;
  static readonly MAX_TYPE = 3;

  override open(): void {
    super.open();
    const { _view: view, scope, _app: app } = this;
    view.box_0.visible = true;
    scope.add(() => (view.box_0.visible = false));
    view.honglan.play();
    helpBox(scope, { button: view.btn_b_tips, box: view.box_b_tips, catcher: view.img_b_mask, grows: true });

    const tabs = [new GroupBattleCanZhan(app, view), new GroupBattlePaiShe(app, view), new GroupBattleReward(app, view)];
    // No tab yet, so the first choice neither pops a tab nor closes one.
    let chosen = -1;
    const select = (tab: number): void => {
      if (tab === chosen || !tabs[tab]) return;
      if (chosen >= 0) popTab(scope, view.tab_b.items[tab]);
      tabs[chosen]?.close();
      chosen = tab;
      tabs[tab].open();
    };
    scope.on(view.tab_b, 'select', select);
    view.tab_b.selectedIndex = GroupBattleZhenRong.TYPE_CANZHAN;
    // Opens the first tab even if the assignment above fires no event; if it does, this call
    // returns early.
    select(GroupBattleZhenRong.TYPE_CANZHAN);
    scope.add(() => tabs[chosen].close());
  }
}
