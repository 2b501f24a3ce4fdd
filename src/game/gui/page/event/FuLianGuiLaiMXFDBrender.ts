import { Tween, type Label, type Picture } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { chartReward, type Supporter } from '../../../data/event/starChart';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import { showPlayerHead } from '../../component/playerHead';
import { RewardRow } from '../../component/rewards';
import { showMarks } from '../../component/starHead';

/** Nobody is there yet. */
const FREE = 337;
const NOBODY = 'ui/huodong/tu_tx.png';
const POP = 150;

/** Shows a star with their place in the chart. */
export function showChartStar(
  app: GameApp,
  star: number,
  place: number,
  parts: { icon: Picture; frame: Picture; top: Picture; name: Label; marks: readonly Picture[] },
): void {
  const row = Template.getStarTempById(star)!;
  parts.icon.skin = `${Path.icon}${row.icon}.png`;
  parts.frame.skin = app.starMgr.getQualityBystarNum(row.stars);
  parts.top.skin = `${Path.ui}huodong/top_${place}.png`;
  parts.name.text = row.name;
  showMarks(app, parts.marks, row.stars);
}

/** Shows who supports a star most, if anybody. */
export function showTopFan(head: Picture, name: Label, fan: Pick<Supporter, 'name' | 'head'> | undefined): void {
  name.text = fan ? EnumToString.getPlayerName(fan.name) : L.GetLang(FREE);
  if (fan) showPlayerHead(head, fan.head);
  else head.skin = NOBODY;
}

/** A star in the chart. */
export interface ChartPlace {
  star: number;
  place: number;
  top?: Pick<Supporter, 'name' | 'head'>;
  /** The player's place among the supporters; 0 for none. */
  own: number;
  /** Set of rewards. */
  set: number;
  /** The player looks at their own reward, or wants to support the star. */
  look(): void;
  support(): void;
}

/** A star, who gives the most, and what that brings; and what the player's own place brings. */
export class FuLianGuiLaiMXFDBrender extends Cell('activity.ZhuTiHuoDongT_DBUI') {
  private readonly first = new RewardRow(this.app, numbered(this.view, 'img_award'));
  private readonly own = new RewardRow(this.app, numbered(this.view, 'img_reward'));

  show({ star, place, top, own, set, look, support }: ChartPlace): void {
    const { scope, view, app } = this;
    showChartStar(app, star, place, { icon: view.img_icon, frame: view.img_frame, top: view.img_top, name: view.lab_star, marks: numbered(view, 'star') });
    showTopFan(view.img_fan, view.lab_fan, top);
    this.first.show(chartReward(star, 1, set));
    this.own.show(chartReward(star, own, set));
    Tween.stop(view.box_reward);
    view.box_reward.visible = false;
    view.img_bx.visible = own > 0;
    scope.click(view.btn_cost, support);
    scope.click(view.img_bx, () => {
      look();
      Object.assign(view.box_reward, { visible: true, scaleX: 0, scaleY: 0 });
      scope.tween(view.box_reward, { scaleX: 1, scaleY: 1 }, POP, { ease: 'sineOut' });
    });
  }

  /** Closes the player's own reward. */
  ImgBxTween(): void {
    const { box_reward: box } = this.view;
    if (box.visible) this.scope.tween(box, { scaleX: 0, scaleY: 0 }, POP, { ease: 'sineOut', end: () => (box.visible = false) });
  }
}
