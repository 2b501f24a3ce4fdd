import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { carStage } from '../../../data/car/carRules';
import { tierName } from '../../../data/market/marketRules';
import type { Row } from '../../../data/Template';
import type { GameApp } from '../../../../GameApp';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { RewardRow } from '../../component/rewards';

/** Target whose goal is a city block. */
const TIER = 6;
/** Target whose goal is a stage of a car. */
const STAGE = 15;
/** Target whose goal is a tier of the duels. */
const RANK = 19;
const PLAIN = '#435d84';

/** A target and how far the player has come with it. */
export interface Target {
  row: Row<'tb_qrmb'>;
  value: number;
  taken: boolean;
}

export class SevendayTargetRender extends Cell('activity.QiRiMuBiao_TUI') {
  private readonly rewards: RewardRow;

  constructor(app: GameApp) {
    super(app);
    this.rewards = new RewardRow(app, numbered(this.view, 'img_reward_'));
  }

  override show({ row, value, taken }: Target): void {
    const { view, scope, app } = this;
    const reached = value >= row.goal;
    view.lab_desc.text = EnumToString.nameSteps(StringU.substitute(row.tips, this.goalOf(row)), app.player!.GetArea());
    const progress = row.type === RANK || row.type === TIER ? [Number(reached), 1] : [value, row.goal];
    view.lab_target.text = progress.map((number) => EnumToString.sampleNum(number)).join('/');
    view.lab_target.color = reached ? TeaStyle.COLOR_GREEN : PLAIN;
    view.lab_target.visible = !taken;
    view.img_got.visible = taken;
    view.btn_get.visible = reached && !taken;
    view.lab_limit.visible = !reached && !taken;
    this.rewards.show(row.reward);
    scope.click(view.btn_get, () => scope.take(() => app.network.call_seven_day(row.id)));
  }

  private goalOf({ type, goal }: Row<'tb_qrmb'>): string {
    if (type === RANK) return tierName(goal);
    const stage = type === STAGE ? carStage(goal) : null;
    return stage ? `${stage.name}${stage.stars}` : EnumToString.sampleNum(goal);
  }

  /** Stamps it as taken, before the list puts it aside. */
  stamp(): void {
    const { view } = this;
    view.img_got.visible = true;
    view.btn_get.visible = view.lab_limit.visible = false;
    view.ani1.play();
  }
}
