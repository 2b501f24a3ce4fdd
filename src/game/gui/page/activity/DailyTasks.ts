/*
 * Lists the tasks of the day with those ready to claim first, and shows the points on a bar with
 * chests along it. A tap on a chest only sends a request; the result comes back through the
 * player's slots, and claimed works out what was taken by comparing the player's marks with what
 * the tab last showed. While a taken task slides out, filling the list is held back, and the end
 * of the slide lets it go on.
 */
import type { activity, component } from '../../../../ui';
import { item } from '../../../data/item';
import { CHESTS, isWithinReach } from '../../../data/activity/roomRules';
import { Template, type Row } from '../../../data/Template';
import { PLAYERDATA_INT_DAY_QUEST_BIT, PLAYERDATA_INT_DAY_QUEST_VAL } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { ChestTip } from '../../component/ChestTip';
import { addSpark } from '../../component/levelRun';
import { showPresenter } from '../../component/presenter';
import { showChest, type ChestState } from '../../component/showChest';
import { slideCells, slideOut } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { TaskRender, type TaskEntry } from './TaskRender';

type Task = Row<'tb_mrrw'>;
/**
 * The points that fill the bar, whose value runs from 0 to 1.
 */
const FULL = 100;
/** Icons of the chests. */
const LOOKS = [10, 10, 11, 12, 13];

/** The tasks of a day: each brings points, and points open chests. */
export class DailyTasks extends TabBox<activity.HuoDongShiUI> {
  /**
   * Rows with a type are tasks and those without are chests. The place of a chest in its array
   * also picks its look, its threshold and its control, so the order matters.
   */
  private readonly tasks = Template.data.tb_mrrw.filter(({ type }) => type);
  private readonly chests = Template.data.tb_mrrw.filter(({ type }) => !type).slice(0, CHESTS.length);
  /**
   * Ids of the chests already seen open, so that a reward shows only for one that has just opened.
   */
  private readonly opened = new Set<number>();
  /** A task that was taken is on its way out of the list. */
  private isLeaving = false;
  private tip!: ChestTip;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app, chests } = this;
    const { network } = app;
    const { player } = this;
    view.box_task.visible = true;
    scope.add(() => (view.box_task.visible = false));
    showPresenter(app, view.image_avacom, 0, 1);
    this.tip = new ChestTip(app, scope, { box: view.box_bxTips, paper: view.img_bxTips, places: numbered(view, 'img_bxGrid'), catcher: view.box_catch });
    addSpark(scope, view.pro_huoyue);
    this.views.forEach((chest, place) => {
      chest.img_box.skin = `${Path.icon}item_${LOOKS[place]}.png`;
      // Every chest gets its own part of the scope for its tap and its claim.
      const own = scope.part();
      own.tap(chest, () => {
        if (this.stateOf(place) === 'ready') own.take(() => network.call_day_quest(chests[place].id));
        else this.tip.show(chests[place].reward, chest.x);
      });
    });
    // The chests that are open by now are noted before the slots are listened to; otherwise the
    // first claim would show their rewards again.
    this.opened.clear();
    // A slide that did not reach its end last time would otherwise keep fill blocked.
    this.isLeaving = false;
    for (const { id } of chests) if (player.GetDayQuestBit(id - 1)) this.opened.add(id);
    view.list_task.makeCell = () => new TaskRender(app);
    softEdges(scope, view.list_task);
    // Marks are heard of at the first slot of their row.
    scope.slots(player, PLAYERDATA_INT_DAY_QUEST_BIT, PLAYERDATA_INT_DAY_QUEST_BIT + 2, () => this.claimed());
    // A claim changes the day's points as well; what was claimed must still be in its place then.
    scope.slots(player, PLAYERDATA_INT_DAY_QUEST_VAL, PLAYERDATA_INT_DAY_QUEST_VAL + 29, () => scope.later(this.fill));
    // The bar jumps to the present points first, so showPoints has no way to run when the tab
    // opens.
    view.pro_huoyue.value = this.points / FULL;
    this.showPoints();
    // The list needs its records first, since slideCells walks the cells that are there.
    this.fill();
    slideCells(scope, view.list_task);
  }

  override onReconnect(): void {
    this.fill();
    this.showPoints();
  }

  private get views(): component.BaoXiangUI[] {
    return numbered(this._view, 'view_bx');
  }

  /** The day's points, as the claimed tasks brought them. */
  private get points(): number {
    // The second number of a reward is its points. Claimed tasks of 10, 20 and 15 make 45, and a
    // sum above 100 counts as 100, so the bar cannot run past its end.
    const { player } = this;
    return Math.min(
      FULL,
      this.tasks.reduce((sum, { id, reward }) => sum + (player.GetDayQuestBit(id - 1) ? reward[1] : 0), 0),
    );
  }

  private stateOf(chest: number): ChestState {
    const { player } = this;
    // The mark is asked first, because the points still reach the threshold after the chest was
    // opened. Ids count from 1 and bits from 0.
    if (player.GetDayQuestBit(this.chests[chest].id - 1)) return 'open';
    return player.GetDayQuestVal(0) >= CHESTS[chest] ? 'ready' : 'locked';
  }

  /**
   * An arrow function, so that it keeps its object when it is handed to scope.later.
   */
  private readonly fill = (): void => {
    const { player } = this;
    if (this.isLeaving) return;
    const isTaken = ({ id }: Task): boolean => player.GetDayQuestBit(id - 1);
    const isReady = (task: Task): boolean => !isTaken(task) && player.GetDayQuestVal(task.type) >= task.goal;
    // Ready tasks come first, then unfinished ones, then taken ones, each group by id: with 1
    // unfinished, 2 taken and 3 ready the order is 3, 1, 2.
    const rank = (task: Task): number => (isReady(task) ? 0 : isTaken(task) ? 2 : 1);
    const team = this._app.starMgr.starListUnsort;
    this._view.list_task.array = this.tasks
      .filter((task) => isWithinReach(task, player.GetDayQuestVal(task.type), player, team))
      .sort((one, other) => rank(one) - rank(other) || one.id - other.id)
      .map((task): TaskEntry => ({ task, done: player.GetDayQuestVal(task.type), isTaken: isTaken(task) }));
    this.updateBXstate();
  };

  private updateBXstate(): void {
    this.views.forEach((chest, place) => showChest(chest, this.stateOf(place)));
  }

  private showPoints(): void {
    const { scope, _view: view, points } = this;
    const { pro_huoyue: bar, box_dian, lb_huoyue } = view;
    // Moves the mark and the number along with the bar: at a value of 0.45 the mark stands at 45
    // percent of its width and the number reads 45.
    const step = (): void => {
      box_dian.x = bar.x + bar.width * bar.value;
      lb_huoyue.text = `${Math.round(FULL * bar.value)}`;
    };
    // Sets the mark and the number at once, before the tween takes its first step.
    step();
    scope.tween(bar, { value: points / FULL }, 300, { step, end: step });
  }

  /** Something was taken: a task flies to the points, a chest shows what was in it. */
  private claimed(): void {
    const { scope, _view: view, _app: app, chests, opened } = this;
    const { uiRoot } = app;
    const { player } = this;
    for (const { id, reward } of chests) {
      const isOpen = player.GetDayQuestBit(id - 1);
      if (isOpen && !opened.has(id)) uiRoot.topUnder.showReward(reward);
      // In the evening all close again.
      if (isOpen) opened.add(id);
      else opened.delete(id);
    }
    // The list still holds the records of the last fill, so the task just taken is the one not
    // marked there but marked for the player. If it was a chest, none is found and the place is
    // -1.
    const place = (view.list_task.array as TaskEntry[]).findIndex(({ task, isTaken }) => !isTaken && player.GetDayQuestBit(task.id - 1));
    const cell = view.list_task.cell(place);
    if (place >= 0) {
      const { task } = (view.list_task.array as TaskEntry[])[place];
      // The flight may end after the tab was closed, so the target moves only while it is open.
      const arrived = (): void => void (this.isTabOpen && TweenBtnEff.BtnTween(view.img_huoyue));
      if (cell) uiRoot.top.itemCommonEffectToPos([item.activity, 1], cell.toStage({ x: 536, y: 78 }, view), view.img_huoyue, arrived);
      // The first pair of the reward is the points that fly to the bar; only what follows is shown
      // as a reward.
      uiRoot.topUnder.showReward(task.reward.slice(2));
    }
    // This must stand before slideOut, which refills at once when there is no cell to move. Set
    // afterwards, it would stay true and the list would not fill again.
    this.isLeaving = true;
    slideOut(
      scope,
      view.list_task,
      place,
      () => {
        this.isLeaving = false;
        this.fill();
        this.showPoints();
      },
      1,
    );
  }
}
