/*
 * Shows the targets of one chosen day and lets the player take the rewards of those reached. A tab
 * change goes through `showDay`, which stores the day and rebuilds the list from the template and
 * the player's marks. When a reward is paid, its cell is stamped, the reward is shown, and only
 * after that is closed does the cell slide out and the list get sorted again. The page closes
 * itself when the activity is absent or the week is over.
 */
import type { activity } from '../../../../ui';
import { SEVEN_DAYS_PAID } from '../../../../hanlder/results';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_SEVEN_DAY_BIT, PLAYERDATA_INT_SEVEN_DAY_BIT2, PLAYERDATA_INT_SEVEN_DAY_VAL } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { slideCells, slideOut } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { SevendayTargetRender, type Target } from './SevendayTargetRender';

const LEFT = 428;
/**
 * In seconds, because it is added to the registration time for the countdown.
 */
const WEEK = 7 * Sync.DAY_SECONDS;
const CLOSABLE = 800;
/** Targets from this one on have their marks in a row of their own. */
const LATER_TARGETS = 97;
/** Milliseconds for which a target that was taken stays in its place. */
const STAMP = 500;

/** The targets of the player's first seven days. */
export class SevendayTargetPage extends Page<activity.QiRiMuBiaoUI> {
  protected override scene = 'activity.QiRiMuBiaoUI' as const;

  /** From 1 on. */
  private day = 1;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player, activityMgr, uiRoot } = app;
    if (!activityMgr.getSevenActivity()) return this.close();
    view.list_target.makeCell = () => new SevendayTargetRender(app);
    scope.on(view.tab_day, 'select', (tab: number) => this.showDay(tab + 1));
    const dots = view.tab_day.items.map((tab, index) => scope.redDot(tab, () => activityMgr.updateSevenState(index + 1), { x: tab.width - 25, y: -8 }));
    // Redraws only the red dots. Refreshing the list here as well would move a taken target to the
    // end before its stamp and slide could be seen.
    const changed = (): void => dots.forEach((look) => look());
    scope.slots(player, PLAYERDATA_INT_SEVEN_DAY_BIT, PLAYERDATA_INT_SEVEN_DAY_BIT + 2, changed);
    scope.slots(player, PLAYERDATA_INT_SEVEN_DAY_BIT2, PLAYERDATA_INT_SEVEN_DAY_BIT2 + 2, changed);
    scope.slots(player, PLAYERDATA_INT_SEVEN_DAY_VAL, PLAYERDATA_INT_SEVEN_DAY_VAL + 29, changed);
    scope.result(SEVEN_DAYS_PAID, (paid) => {
      if (!paid) return;
      const place = (view.list_target.array as Target[]).findIndex(({ row }) => row.id === paid.id);
      (view.list_target.cell(place) as SevendayTargetRender | null)?.stamp();
      const away = (): void => slideOut(scope, view.list_target, place, () => this.refresh());
      // The page may have been closed while the reward was showing, so `scope.open` is checked
      // before the slide is planned.
      uiRoot.topUnder.showReward(paid.reward, { closed: () => scope.open && scope.after(STAMP, away) });
    });
    scope.countDown(
      (player?.GetRegTime() ?? 0) + WEEK,
      (left) => (view.lab_timer.text = L.GetLang(LEFT) + Sync.getTimeShortStr10(left)),
      () => this.close(),
    );
    // Must follow the binding of the select handler: nothing else in `onOpen` fills the list. Days
    // count from 1, tabs from 0.
    view.tab_day.selectedIndex = this.dayToDo - 1;
    softEdges(scope, view.list_target);
    view.btn_close.visible = false;
    scope.after(CLOSABLE, () => (view.btn_close.visible = true));
  }

  override onReconnect(): void {
    super.onReconnect();
    this.refresh();
  }

  private showDay(day: number): void {
    const { list_target } = this.view;
    // Set before `refresh`, which reads the day from this field.
    this.day = day;
    list_target.scrollTo(0);
    this.refresh();
    slideCells(this.scope, list_target, { delay: 200 });
  }

  /** The first day with a reward to take, or else with a target that is left. */
  private get dayToDo(): number {
    const days = this.view.tab_day.items.map((_, place) => place + 1);
    return days.find((day) => this._app.activityMgr.updateSevenState(day)) ?? days.find((day) => this.targetsOf(day).some(({ taken }) => !taken)) ?? 1;
  }

  private targetsOf(day: number): Target[] {
    const { player } = this._app;
    // Marks count from 0 in both rows: target 96 is bit 95 of the first, and target 97 is bit 0 of
    // the second.
    const taken = (id: number): boolean => (id < LATER_TARGETS ? player?.GetSevenDayBit(id - 1) : player?.GetSevenDayBit2(id - LATER_TARGETS)) ?? false;
    return Template.data.tb_qrmb
      .filter((row) => row.day === day)
      .map((row): Target => ({ row, value: player?.GetSevenDayVal(row.type) ?? 0, taken: taken(row.id) }));
  }

  /** What can be taken comes first, what was taken last. */
  private refresh(): void {
    // Higher ranks come first, and lower ids win within a group. A reached target 5 gets 10995, an
    // unreached target 3 gets 9997, and a taken target 1 gets 999. The groups stay apart only
    // while ids are below 1000.
    const rank = ({ row, value, taken }: Target): number => (taken ? 0 : 10_000) + (value >= row.goal ? 1000 : 0) - row.id;
    this.view.list_target.array = this.targetsOf(this.day).sort((one, other) => rank(other) - rank(one));
  }
}
