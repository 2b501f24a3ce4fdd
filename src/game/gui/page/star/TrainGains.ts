import type { GameApp } from '../../../../GameApp';
import type { Label, Picture } from '../../../../engine';
import type { MingXing_XXUI } from '../../../../ui';
import type { Star } from '../../../object/Star';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import type { PageScope } from '../../base/PageScope';
import { appear } from '../../component/appear';
import { FlyingNumbers } from '../../component/FlyingNumbers';
import { showAttributes } from './starLook';

/** Where numbers set out, side by side at the star's feet: higher up the plate with the ability would hide them. */
const START = { x: 200, y: 470, step: 120 };
/** Where the labels of the attributes are. */
const _end_pos = [119, 705, 389, 705, 110, 840, 385, 840];

/** The star's attributes: what training brings flies into them, and they count up as it lands. */
export class TrainGains {
  private star!: Star;
  /** What the labels show, by attribute. */
  private _total_arr: number[] = [];
  private readonly numbers: FlyingNumbers;
  private readonly icons: readonly Picture[];
  private readonly texts: readonly Label[];

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: MingXing_XXUI,
  ) {
    this.icons = [view.image_train_att0, view.image_train_att1, view.image_train_att2, view.image_train_att3];
    this.texts = [view.txt_train_att0, view.txt_train_att1, view.txt_train_att2, view.txt_train_att3];
    this.numbers = view.addChild(new FlyingNumbers(app, scope, (type, gain) => this.onArrtiChange(type, gain)));
    scope.add(() => this.numbers.destroy());
    view.view_upLvSuccess.visible = false;
  }

  /** Shows what a star has now; numbers of another one are forgotten. */
  show(star: Star): void {
    this.star = star;
    this.numbers.drop();
    showAttributes(this.app, star, this.icons, this.texts);
    this._total_arr = [0, 1, 2, 3, 4].map((type) => star.starAttrByType(type));
  }

  /** Lets gains fly to their labels, given as pairs of attribute and value. */
  celebrate(gains: readonly number[]): void {
    const { view_upLvSuccess } = this.view;
    let flying = 0;
    for (let place = 0; place < gains.length; place += 2) {
      const [type, gain] = gains.slice(place, place + 2);
      if (!gain) continue;
      const at = Math.max(0, this.placeOf(type));
      const goal = { x: _end_pos[2 * at] + 40, y: _end_pos[2 * at + 1] + 50 + this.app.bottom_offsetY };
      this.numbers.show(FightxtDrawtor.FLY_STAR, gain, { x: START.x + START.step * flying, y: START.y }, goal, type);
      flying++;
    }
    view_upLvSuccess.visible = true;
    view_upLvSuccess.gxsj.play();
  }

  private onArrtiChange(type: number, gain: number): void {
    const place = this.placeOf(type);
    if (place < 0) return;
    this._total_arr[type] += gain;
    this.texts[place].text = `${this.app.starMgr.getAttrLable(type)}+${Math.floor(this._total_arr[type])}`;
    appear(this.scope, this.icons[place], { from: 1.35, duration: 260 });
  }

  /** Place of an attribute among those of the star, -1 for one that they don't have. */
  private placeOf(type: number): number {
    return (this.star.starTemp?.attr ?? []).filter((_, place) => place % 2 === 0).indexOf(type);
  }
}
