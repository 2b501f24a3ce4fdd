import type { List } from '../../../engine';
import type { GameApp } from '../../../GameApp';
import { Path } from '../../PathConst';
import { Cell } from '../base/Cell';
import type { PageScope } from '../base/PageScope';
import { RewardRow } from './rewards';
import { slideCells } from './slideIn';
import { softEdges } from './softEdges';

/** Something to reach, and what it brings. */
export interface Goal {
  id: number;
  title: string;
  /** What is missing, or how much is done. */
  progress: string;
  /** How much of the way, from 0 to 1. */
  part: number;
  state: 'open' | 'ready' | 'taken';
  reward: readonly number[];
  /** Asks for it, in the scope of its row. */
  claim(row: PageScope): void;
}

/** A goal of an event: still to reach, to take, or done. */
export class GoalRow extends Cell('activity.ChongXiaoHaoLi_TUI') {
  private readonly rewards = new RewardRow(this.app, [this.view.img_reward_0, this.view.img_reward_1, this.view.img_reward_2, this.view.img_reward_3]);

  show({ title, progress, part, state, reward, claim }: Goal): void {
    const { view, scope } = this;
    const looks = { open: '', ready: '_gold', taken: '_done' };
    this.alpha = 1;
    view.img_bg.skin = `${Path.ui}tongyong/kit_row${looks[state]}.png`;
    view.lb_aim.text = title;
    view.lb_jindu.text = state === 'taken' ? '' : progress;
    view.pro_part.visible = view.lab_limit.visible = state === 'open';
    view.pro_part.value = part;
    view.btn_get.visible = state === 'ready';
    view.img_got.visible = state === 'taken';
    this.rewards.show(reward);
    scope.click(view.btn_get, () => claim(scope));
  }
}

/** Milliseconds: a claimed goal still stands where it was, leaves to the left, and those below it move up. */
const [STAMPED, LEAVES, RISE] = [400, 200, 150];

const last = (goals: Goal[]): Goal[] => goals.sort((one, other) => Number(one.state === 'taken') - Number(other.state === 'taken') || one.id - other.id);

/** A list of goals. What was taken goes to its end. */
export class GoalList {
  private goals: readonly Goal[] = [];
  private moving = false;

  constructor(
    app: GameApp,
    private readonly scope: PageScope,
    private readonly list: List,
    private readonly read: () => Goal[],
  ) {
    list.makeCell = () => new GoalRow(app);
    this.put(last(read()));
    softEdges(scope, list);
    slideCells(scope, list);
    scope.add(() => (list.array = null));
  }

  /** Shows the goals as they are now. */
  refresh(): void {
    const now = last(this.read());
    const taken = this.goals.findIndex(({ id, state }) => state !== 'taken' && now.some((goal) => goal.id === id && goal.state === 'taken'));
    if (taken < 0 && !this.moving) return this.put(now);
    this.put(this.goals.map(({ id }) => now.find((goal) => goal.id === id)!));
    if (taken >= 0 && !this.moving) this.sendDown(taken);
  }

  private put(goals: readonly Goal[]): void {
    this.goals = goals;
    this.list.array = goals;
  }

  private sendDown(place: number): void {
    const { scope, list } = this;
    this.moving = true;
    scope.after(STAMPED, () => {
      const cell = list.cell(place);
      if (cell) scope.tween(cell, { x: cell.x - list.width }, LEAVES, { ease: 'sineIn' });
      for (let below = place + 1; below < this.goals.length; below++) {
        const other = list.cell(below);
        if (other) scope.tween(other, { y: other.y - other.height - list.spaceY }, RISE, { delay: LEAVES, ease: 'sineOut' });
      }
      scope.after(LEAVES + RISE, () => {
        this.moving = false;
        if (cell) cell.x += list.width;
        this.put(last(this.read()));
      });
    });
  }
}
