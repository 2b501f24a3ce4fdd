import type { GameApp } from '../../../../GameApp';
import type { activity } from '../../../../ui';
import { L } from '../../../../utils/L';
import { sharesWorth } from '../../../data/event/wheelRules';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { ChestTip } from '../../component/ChestTip';
import { showChest, type ChestState } from '../../component/showChest';
import { softEdges } from '../../component/softEdges';
import type { PrizeWheel, WheelChest } from './PrizeWheel';

const TIMES = 818;
/** Stretches of the bar: before the first chest, and between each and the next. */
const GAPS = [
  [0, 0.037],
  [0.18, 0.2],
  [0.34, 0.36],
  [0.5, 0.52],
  [0.66, 0.68],
  [0.82, 0.84],
  [0.98, 1],
];
/** Where its marker stands when the last chest is reached. */
const BEYOND = 789;

/** How full the bar is for so many draws. */
function filled(goals: readonly number[], draws: number): number {
  const next = goals.findIndex((goal) => draws < goal);
  if (next < 0) return 1;
  const [from, to] = GAPS[next];
  const reached = next ? goals[next - 1] : 0;
  return from + ((to - from) * (draws - reached)) / (goals[next] - reached);
}

/** The chests below a wheel, and how far the player's draws have come towards them. */
export class WheelChests {
  private readonly tip: ChestTip;
  /** The first chest that is not open; -1 before the first look. */
  private next = -1;

  constructor(
    app: GameApp,
    scope: PageScope,
    private readonly view: activity.ChongXiaoHaoLi_ZPUI,
    private readonly wheel: PrizeWheel,
  ) {
    const { pnl_box: panel, box_tips, image_z_back, box_closeTip } = view;
    this.tip = new ChestTip(app, scope, { box: box_tips, paper: image_z_back, places: numbered(view, 'grid_z'), catcher: box_closeTip });
    numbered(view, 'view_zp').forEach((chest, place) => {
      chest.img_box.skin = `${Path.icon}item_${wheel.looks[place]}.png`;
      const own = scope.part();
      own.click(chest, () => this.tap(place, own));
    });
    softEdges(scope, panel);
  }

  show(): void {
    const { view, wheel } = this;
    const { chests, draws } = wheel;
    const goals = chests.map(({ goal }) => goal);
    view.txt_num.text = `${draws}${L.GetLang(TIMES)}`;
    view.image_dian.skin = `ui/${draws ? 'tongyong/tu_dian2' : 'chongxiaohaoli/tu_dian1'}.png`;
    const labels = numbered(view, 'txt_zp_num');
    numbered(view, 'view_zp').forEach((chest, place) => {
      labels[place].text = `${goals[place]}${L.GetLang(TIMES)}`;
      showChest(chest, this.stateOf(chests[place]));
    });
    const full = draws >= goals[goals.length - 1];
    view.pro_zp.value = filled(goals, draws);
    view.txt_z_num.text = `${full ? goals[goals.length - 1] : draws}`;
    view.box_zp_num.x = view.pro_zp.x + (full ? BEYOND : view.pro_zp.width * view.pro_zp.value);
    this.follow(chests.findIndex((chest) => !wheel.isTaken(chest)));
  }

  private stateOf(chest: WheelChest): ChestState {
    return this.wheel.isTaken(chest) ? 'open' : this.wheel.draws >= chest.goal ? 'ready' : 'locked';
  }

  /** The strip moves on to the next chest that can be had, never back. */
  private follow(next: number): void {
    const { pnl_box: panel, pro_zp: bar } = this.view;
    if (next <= this.next) return;
    panel.scrollTo((bar.width / this.wheel.chests.length) * next, this.next < 0 ? 0 : 200);
    this.next = next;
  }

  private tap(place: number, scope: PageScope): void {
    const { view, wheel } = this;
    const chest = wheel.chests[place];
    if (this.stateOf(chest) === 'ready') return wheel.openChest(chest, scope);
    const { x } = view.box_z_reward.fromStage(numbered(view, 'view_zp')[place].toStage({ x: 48, y: 0 }));
    this.tip.show(sharesWorth(chest.reward, wheel.jackpot), x);
  }
}
