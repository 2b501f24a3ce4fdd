/*
 * Shows the group's tasks, the points they have brought and the chests that open at certain
 * points. Watches on the group's and the player's slots redraw just the part they touch, while a
 * new task list or GROUP_INFO_CHANGE goes through showAll(). Taps on chests either ask the server
 * for the reward or show a preview. What the server answers comes back through the result
 * handlers, which show rewards, offer a higher VIP level or open the effect page for rich chests.
 */
import type { component, JiTuan_RWUI } from '../../../../ui';
import { Operation_Fields as code } from '../../../../hanlder/Operation_Fields';
import { GROUP_BOX_OPENED, GROUP_TASK_PAID, result } from '../../../../hanlder/results';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { isRichChest } from '../../../data/groups/groupRules';
import { Template } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { GroupMgr } from '../../../managers/GroupMgr';
import { JITUAN_INT_OFFSET, JITUANMAIN_INT_BIT0, JITUANMAIN_INT_TASK_ID, JITUANMAIN_INT_UINT0, JITUANMAIN_INT_UINT1 } from '../../../object/JiTuanMainField';
import { BIT_IS_JITUAN_AWARD_END, BIT_IS_JITUAN_AWARD_START, PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_BYTE12 } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import type { PageScope } from '../../base/PageScope';
import { ChestTip } from '../../component/ChestTip';
import { addSpark } from '../../component/levelRun';
import { raiseVip } from '../../component/raiseVip';
import { rewardsOf } from '../../component/rewards';
import { showChest } from '../../component/showChest';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { RenderTask, type GroupTaskEntry } from './RenderTask';

/**
 * Texts: no task may be taken any more, the hint beside the VIP button, how many tasks are left.
 */
const USED_UP = 896;
const RAISE = 897;
const LEFT = 898;

/**
 * Places looked at in the group's task list; showTasks() cuts it at the first empty one.
 */
const TASKS = 12;
/** Icon of the first chest. */
const FIRST_LOOK = 10;
/** Where the bar fills between two chests: it jumps over the places where they stand. */
const BANDS = [
  [0, 0.07],
  [0.275, 0.385],
  [0.585, 0.69],
  [0.89, 1],
];

/** How far the bar is filled by points, where the chests open at these. */
export function scoreFill(points: number, thresholds: readonly number[]): number {
  // The 0 in front makes band 0 the stretch before the first chest. Expects four thresholds in
  // rising order, one for the end of each band, and points that aren't negative.
  const steps = [0, ...thresholds];
  const band = steps.findLastIndex((step) => points >= step);
  // From the last threshold on the bar is full, and there is no further step to measure against.
  if (band >= BANDS.length) return 1;
  const [from, to] = BANDS[band];
  // With thresholds 100, 200, 300 and 400, 150 points fall into band 1, halfway between 100 and
  // 200: 0.275 + 0.11 * 0.5 = 0.33.
  return from + ((to - from) * (points - steps[band])) / (steps[band + 1] - steps[band]);
}

/** What the group is asked for today: each task brings it points, and points open chests for everybody. */
export class GroupTaskPage extends Page<JiTuan_RWUI> {
  protected override scene = 'JiTuan_RWUI' as const;

  /**
   * Needs the view and the scope, so onOpen() makes it. It must exist before the first showAll(),
   * which hides it.
   */
  private tip!: ChestTip;
  /**
   * If it returns false, the text that the tasks are used up is shown instead.
   */
  private offerVip!: () => boolean;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player, groupMgr, uiRoot } = app;
    const { topUnder } = uiRoot;
    this.tip = new ChestTip(app, scope, { box: view.box_preview, paper: view.img_preview_bg, places: numbered(view, 'img_preview_'), catcher: view.img_mask });
    this.offerVip = raiseVip(app, scope, { button: view.btn_vip, hint: view.lab_vip, text: RAISE, allowed: ({ task_amount }) => task_amount });
    view.list_task.makeCell = () => new RenderTask(app);
    softEdges(scope, view.list_task);
    addSpark(scope, view.pro_score);
    this.chestViews.forEach((chest, place) => {
      chest.img_box.skin = `${Path.icon}item_${FIRST_LOOK + place}.png`;
      // Each chest gets its own part of the scope, which carries both its tap and the call made in
      // touchChest().
      const own = scope.part();
      own.tap(chest, () => this.touchChest(place, own));
    });

    // The slots of one member lie JITUAN_INT_OFFSET away from those of the next, so this leads
    // from a base slot to the player's own. The slots for task ids and for the points belong to
    // the whole group and go without it.
    const own = JITUAN_INT_OFFSET * groupMgr.myIndex;
    scope.slot(groupMgr, JITUANMAIN_INT_TASK_ID, () => this.showAll());
    for (const slot of [JITUANMAIN_INT_UINT1, JITUANMAIN_INT_BIT0]) scope.slot(groupMgr, slot + own, () => this.showTasks());
    scope.slot(groupMgr, JITUANMAIN_INT_UINT0, () => this.showScore());
    scope.marks(BIT_IS_JITUAN_AWARD_START, BIT_IS_JITUAN_AWARD_END, () => this.showScore());
    for (const slot of [PLAYERDATA_INT_BYTE0, PLAYERDATA_INT_BYTE12]) scope.slot(player, slot, () => this.showCount());
    scope.on(groupMgr, GroupMgr.GROUP_INFO_CHANGE, () => this.showAll());
    scope.result(result(code.OPRATE_JITUAN_GET_TASK, code.OPRATE_JITUAN_GET_TASK_MAX_COUNT), () => {
      if (!this.offerVip()) topUnder.showTip(L.GetLang(USED_UP));
    });
    scope.result(GROUP_TASK_PAID, (goods) => {
      this.showTasks();
      topUnder.showReward(goods);
    });
    scope.result(GROUP_BOX_OPENED, ({ id, award }) => this.openChest(id, award));
    // The tab shown in the main page needn't have these methods, and the page itself may be
    // closed, so each call is optional.
    scope.add(() => {
      const hub = uiRoot.general.getPage(PageDef.GROUP_MAIN_PAGE)?.curTab;
      hub?.updateTaskImg?.();
      hub?.taskImgIn?.();
      hub?.checkTipAni?.();
    });
    this.showAll();
  }

  private showAll(): void {
    this.tip.hide();
    this.showScore();
    this.showCount();
    this.showTasks();
    // Only a full redraw slides the cells in. Progress on a task calls showTasks() alone and
    // leaves them in place.
    slideCells(this.scope, this.view.list_task);
  }

  /** The player's own task first, then the open ones, then those that are all taken. */
  private showTasks(): void {
    const { groupMgr } = this._app;
    // The place in the group's list is noted before sorting, because the counters and the call
    // that takes a task go by it and not by the place on the screen.
    const entries = Array.from({ length: TASKS }, (_, idx): GroupTaskEntry => ({ id: groupMgr.GetTaskId(idx), idx }));
    // An id below 1 ends the list: ids 5, 8, 0 leave two entries. If there is none, findIndex()
    // gives -1 and all the places are kept.
    const end = entries.findIndex(({ id }) => id < 1);
    const rank = ({ id, idx }: GroupTaskEntry): number => {
      if (groupMgr.GetTaskCur(idx) < groupMgr.GetTaskIdMax(idx)) return 0;
      return id === groupMgr.GetMemberTakId() ? -1 : 1;
    };
    // The sort is stable, so tasks of equal rank keep the group's order.
    this.view.list_task.array = (end < 0 ? entries : entries.slice(0, end)).sort((one, other) => rank(one) - rank(other));
  }

  private showCount(): void {
    const { player } = this._app;
    const most = vipRow(player?.GetVip() ?? 0).task_amount;
    const left = most - (player?.GetJiTuanTaskCount() ?? 0);
    // With 5 tasks allowed and 2 counted this reads 3/5, and the colour changes when nothing is
    // left.
    this.view.lab_count.text = L.GetLang(LEFT, HtmlFormat.addHtmlColor(`${left}/${most}`, TeaStyle.verdict(left > 0)));
  }

  // ---- Chests -------------------------------------------------------------------------------------------------------------

  private get chestViews(): component.BaoXiangUI[] {
    // Their order has to match groupMgr.chests, as one index is used for both.
    return numbered(this.view, 'view_chest_');
  }

  private showScore(): void {
    const { view, _app: app } = this;
    const { chests } = app.groupMgr;
    const points = app.groupMgr.GetTaskJinDu();
    const labels = numbered(view, 'lab_factor_');
    chests.forEach(({ row, state }, chest) => {
      labels[chest].text = `${row.factor}`;
      showChest(this.chestViews[chest], state);
    });
    view.pro_score.value = scoreFill(
      points,
      chests.map(({ row }) => row.factor),
    );
    // The point has one picture for no points at all and another from the first point on.
    view.img_point.skin = `ui/tongyong/tu_dian${points ? 2 : 1}.png`;
    // Reads the bar's value, so it must come after that is set. On a bar 400 wide, 0.33 puts the
    // score 132 to the right of the bar's x.
    view.box_score.x = view.pro_score.x + view.pro_score.width * view.pro_score.value;
    view.lab_score.text = `${points}`;
  }

  private touchChest(chest: number, scope: PageScope): void {
    const { network, groupMgr } = this._app;
    // The state is read at the tap, so a chest that became ready while the page was open can be
    // taken.
    const { row, state } = groupMgr.chests[chest];
    if (state === 'ready') scope.take(() => network.call_jituan_total_task_reward(row.id));
    else this.tip.show(row.award, this.chestViews[chest].x);
  }

  /** Shows what was in a chest: first what everybody knew of, then what jumps out of the last ones. */
  private openChest(id: number, award: readonly number[]): void {
    const { topUnder, general } = this._app.uiRoot;
    const row = Template.getTask_awardTempById(id);
    // Without a row, or for a chest that isn't rich, there is nothing to split and the whole award
    // is shown at once.
    if (!row || !isRichChest(row)) return topUnder.showReward(award);
    const known = rewardsOf(row.award);
    // Both thing and number must match: if the table promises 100 and 150 came, the 150 count as a
    // surprise.
    const isKnown = (reward: { id: number; num: number }): boolean => known.some((other) => other.id === reward.id && other.num === reward.num);
    const pairs = (wanted: boolean): number[] =>
      rewardsOf(award)
        .filter((reward) => isKnown(reward) === wanted)
        .flatMap(({ id: thing, num }) => [thing, num]);
    const surprise = (): void => {
      // This runs when the reward window is closed. The page may be gone by then, and the effect
      // is left out in that case.
      if (this.isOpened) general.open(PageDef.GROUP_TASK_REWARD_EFF, (page) => page.setData(pairs(false)));
    };
    topUnder.showReward(pairs(true), { raw: true, closed: surprise });
  }
}
