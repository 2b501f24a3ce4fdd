/*
 * Shows the season's level with its experience bar and the tasks that raise it. A change of the
 * completion flags fills the list again, and a change of the level slots goes to showLevel, which
 * sets the bar at the first look and lets it run from the old level to the new one later.
 */
import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { seasonTask } from '../../../data/activity/seasonRules';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_BYTE13, PLAYERDATA_INT_KOU_BEI_COMPLETE_FLAG, PLAYERDATA_INT_UINT170 } from '../../../object/PlayerDataField';
import { TabBox } from '../../base/TabBox';
import { helpBox } from '../../component/HelpBox';
import { addSpark, runLevels } from '../../component/levelRun';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { KouBeiLvRender, type SeasonTask } from './KouBeiLvRender';

const END = 721;
const FULL = 912;

/** The level of the season, and the tasks that raise it. */
export class KouBeiLevel extends TabBox<activity.KouBeiUI> {
  /** The level that shows, 0 before the first look. */
  private shown = 0;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const player = this.player;
    view.box_level.visible = true;
    scope.add(() => (view.box_level.visible = false));
    addSpark(scope, view.pro_exp);
    helpBox(scope, { button: view.img_help, box: view.box_help, catcher: view.box_catch, grows: true });
    view.list_task.makeCell = () => new KouBeiLvRender(app);
    scope.slot(player, PLAYERDATA_INT_KOU_BEI_COMPLETE_FLAG, () => this.fill());
    for (const slot of [PLAYERDATA_INT_UINT170, PLAYERDATA_INT_BYTE13]) scope.slot(player, slot, () => this.showLevel());
    // Zero makes the first showLevel set the bar directly, without a run through the levels.
    this.shown = 0;
    this.showLevel();
    this.fill();
    softEdges(scope, view.list_task);
    slideCells(scope, view.list_task);
  }

  override onReconnect(): void {
    this.fill();
    this.showLevel();
  }

  private fill(): void {
    const player = this.player;
    // Rows for which seasonTask gives nothing are dropped. A task is ready when it is not taken
    // and its count has reached the goal.
    const tasks = Template.data.tb_kbrw.flatMap((row): SeasonTask[] => {
      const task = seasonTask(player, row);
      const isTaken = player.GetKouBeiCompleteFlag(row.id - 1);
      return task ? [{ row, ...task, isTaken, isReady: !isTaken && task.done >= task.goal }] : [];
    });
    const rank = ({ isReady, isTaken }: SeasonTask): number => (isReady ? 0 : isTaken ? 2 : 1);
    // Ready tasks come first and taken ones last; within a group the order of the table stays,
    // since the sort is stable.
    this._view.list_task.array = tasks.sort((one, other) => rank(one) - rank(other));
  }

  private showLevel(): void {
    const { scope, _view: view, _app: app, shown } = this;
    const { tb_kb } = Template.data;
    const player = this.player;
    // Without an end time the level shows as 1.
    const level = player.GetKouBeiEndTime() ? player.GetKouBeiLevel() : 1;
    // Levels count from 1 and rows from 0. A level without a row needs 1, so the division for the
    // bar still gives a number.
    const needOf = (step: number): number => tb_kb[step - 1]?.experience ?? 1;
    const say = (exp: number, need: number): void => void (view.lb_exp.text = `${exp}/${need}`);
    // The old level was read above, before it is replaced here, and still decides between setting
    // and running the bar.
    this.shown = level;
    const end = player.GetKouBeiEndTime();
    view.lb_endLevel.visible = end > 0;
    // One second less names the last moment within the season, so an end at midnight shows as the
    // day before.
    view.lb_endLevel.text = L.GetLang(END, Sync.getTimeStr7(end - 1));
    if (app.activityMgr.isMaxLv()) {
      view.lb_level.text = `${level}`;
      view.lb_exp.text = L.GetLang(FULL);
      view.pro_exp.value = 1;
    } else if (!shown) {
      view.lb_level.text = `${level}`;
      view.pro_exp.value = player.GetKoBeiExp() / needOf(level);
      say(player.GetKoBeiExp(), needOf(level));
    } else {
      runLevels(scope, view.pro_exp, {
        from: shown,
        to: level,
        exp: player.GetKoBeiExp(),
        needOf,
        duration: 500,
        moved: say,
        // A step that the label already shows is skipped, so the animation plays only on a real
        // rise. From 3 to 5 it plays at 4 and 5, and the sound only at 5.
        level: (step) => {
          if (view.lb_level.text === `${step}`) return;
          view.lb_level.text = `${step}`;
          view.dengji.play();
          if (step === level) app.playSound('sounds/target.wav');
        },
      });
    }
  }
}
