import { ropes } from '../../../data/arcade/arcadeRules';
import type { Row } from '../../../data/Template';
import { Template } from '../../../data/Template';
import { Node, Tween } from '../../../../engine';
import { Path } from '../../../PathConst';
import { createView } from '../../base/createView';
import { numbered } from '../../base/numbered';
import { showRow } from '../../component/showRow';

/** Where a bullet hits it, from its corner. */
export const HEART = { x: 60, y: 116, radius: 60 };

/** A prize that rides along a rope. */
export class AwardItem extends Node {
  readonly view = this.addChild(createView('component.YouXiZhongXinT_WPUI'));
  /** Known to the server by this number. */
  oid = 0;
  row!: Row<'tb_game_reward'>;
  /** It can be hit: it has not fallen yet. */
  isUp = true;
  private rope: (typeof ropes)[number] = ropes[0];

  constructor() {
    super();
    this.noInput = true;
    for (const move of [this.view.jizhong, this.view.jiluo]) move.on('complete', () => this.view.daiji.play({ loop: true }));
  }

  /** Begins anew at the start of a rope. */
  begin(oid: number, line: number, row: Row<'tb_game_reward'>): void {
    const { view } = this;
    this.clear();
    this.oid = oid;
    this.row = row;
    this.rope = ropes[line];
    this.isUp = true;
    this.moveTo(this.rope.from.x, this.rope.from.y);
    const thing = Template.getItemTempById(row.reward_goods)!;
    view.image_ItemBottom.skin = `${Path.ui}youxizhongxin/tu_di2_${row.game_type}.png`;
    view.image_ItemBottom.scaleX = line ? 1 : -1;
    view.image_ItemIcon.skin = `${Path.icon}${thing.icon}.png`;
    showRow(this.stars, thing.quality);
    view.daiji.play({ loop: true });
  }

  /** Rides on. Says whether it is still to be seen. */
  ride(elapsed: number): boolean {
    const { from, to, speed } = this.rope;
    const way = Math.hypot(to.x - from.x, to.y - from.y);
    const step = (speed * elapsed) / 1000 / way;
    this.moveTo(this.x + (to.x - from.x) * step, this.y + (to.y - from.y) * step);
    return from.x < to.x ? this.x <= to.x : this.x >= to.x;
  }

  freeze(on: boolean): void {
    const { daiji, image_Freeze } = this.view;
    image_Freeze.visible = on;
    if (on) daiji.gotoAndStop(0);
    else daiji.play({ loop: true });
  }

  /** Was hit, and stays. */
  hit(): void {
    this.view.daiji.gotoAndStop(0);
    this.view.jizhong.play();
  }

  /** Falls off; its base rides on. */
  fall(): void {
    this.isUp = false;
    this.view.daiji.gotoAndStop(0);
    this.view.jiluo.play();
    this.stars.forEach((star, place) => Tween.to(star, { y: 40, alpha: 0 }, 200, { ease: 'sineOut', delay: 50 * place }));
  }

  /** Nothing of its last ride stays. */
  clear(): void {
    const { view } = this;
    view.daiji.gotoAndStop(0);
    // A hit begins thrown back; at its end the prize hangs still.
    view.jizhong.gotoAndStop(view.jizhong.length);
    view.jiluo.gotoAndStop(0);
    for (const star of this.stars) {
      Tween.stop(star);
      Object.assign(star, { y: 0, alpha: 1 });
    }
    view.image_Freeze.visible = false;
    Object.assign(view.image_ItemIcon, { alpha: 1, angle: 0 });
  }

  private get stars() {
    return numbered(this.view, 'star');
  }
}
