import type { Label, Picture } from '../../../../engine';
import { GATHERED, type Gathered } from '../../../../hanlder/results';
import type { MingXingUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { Template, type Row } from '../../../data/Template';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { TabBox } from '../../base/TabBox';
import { FlyingNumbers } from '../../component/FlyingNumbers';
import { softEdges } from '../../component/softEdges';
import { attach } from '../../base/attach';
import { StarColRender, type CollectEntry } from './StarColRender';

/** Highest number of a chain of sets; those with 0 stand alone. */
const MAX_STAR_TYPE = 40;
/** Where the bar of the bonuses rests, and where it comes from. */
const BAR = { y: 11, from: -58, duration: 200 };
const WIDTH = 650;

/** Sets of stars, those that wait to be collected first. */
export class StarCollect extends TabBox<MingXingUI> {
  private totals: number[] = [];
  private numbers!: FlyingNumbers;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    attach(scope, view, view.box_shouji);
    view.list_shouji.cellClass = StarColRender;
    this.numbers = view.addChild(new FlyingNumbers(app, scope, (type, value) => this.land(type, value)));
    scope.add(() => this.numbers.destroy());
    this.totals = this.labels.map((label, type) => {
      const total = app.player!.GetGatherStarAttr(type);
      label.text = EnumToString.sampleNum(total);
      return total;
    });
    scope.result(GATHERED, (gathered) => this.celebrate(gathered));
    this.fill();
    softEdges(scope, view.list_shouji);
    this.enter();
  }

  private get labels(): Label[] {
    const { txt_attr_0, txt_attr_1, txt_attr_2, txt_attr_3, txt_attr_4 } = this._view;
    return [txt_attr_0, txt_attr_1, txt_attr_2, txt_attr_3, txt_attr_4];
  }

  private get icons(): Picture[] {
    const { img_attr_0, img_attr_1, img_attr_2, img_attr_3, img_attr_4 } = this._view;
    return [img_attr_0, img_attr_1, img_attr_2, img_attr_3, img_attr_4];
  }

  private fill(): void {
    const { _app: app } = this;
    const isReady = (set: Row<'tb_collect'>): boolean => app.starMgr.checkActive(set);
    const isCollected = (set: Row<'tb_collect'>): boolean => app.player!.GetGatherStarFlag(set.id - 1);
    const sets = this.listed(isCollected);
    const order = [...sets.filter((set) => isReady(set) && !isCollected(set)), ...sets.filter((set) => !isReady(set)), ...sets.filter((set) => isReady(set) && isCollected(set))];
    this._view.list_shouji.array = order.map((set): CollectEntry => ({ app, set }));
  }

  /** All sets that stand alone, and of each chain the step that comes next. */
  private listed(isCollected: (set: Row<'tb_collect'>) => boolean): Row<'tb_collect'>[] {
    return Array.from({ length: MAX_STAR_TYPE + 1 }, (_, type) => {
      const sets = Template.data.tb_collect.filter(({ star_type }) => star_type === type);
      return type ? [sets.find((set) => !isCollected(set)) ?? sets.at(-1)].flatMap((set) => set ?? []) : sets;
    }).flat();
  }

  private enter(): void {
    const { scope, _view: view } = this;
    Object.assign(view.box_attr, { y: BAR.from, alpha: 0 });
    scope.tween(view.box_attr, { y: BAR.y, alpha: 1 }, BAR.duration);
    view.list_shouji.cells.forEach((cell, place) => {
      cell.x = -WIDTH / 2;
      scope.tween(cell, { x: WIDTH / 2 }, 300, { ease: 'sineOut', delay: 200 + 80 * place });
    });
  }

  private celebrate({ reward: [type, value], other }: Gathered): void {
    const { numbers, icons } = this;
    const [x, y] = other.split('|').map((part) => parseInt(part));
    const icon = icons[type];
    const goal = numbers.fromStage(icon.toStage({ x: icon.width / 2, y: icon.height / 2 }));
    numbers.show(FightxtDrawtor.FLY_COLLECT, value, numbers.fromStage({ x, y }), goal, type);
  }

  private land(type: number, value: number): void {
    this.totals[type] += value;
    this.labels[type].text = `${Math.floor(this.totals[type])}`;
    this.fill();
  }
}
