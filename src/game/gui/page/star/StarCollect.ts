/*
 * Shows the sets of stars and the bonuses they have brought so far. fill picks and sorts the sets,
 * and each cell sends the request for its own set. The GATHERED result then brings back the reward
 * together with the place from which it was asked, and the gains fly from there to the bar. The
 * list is filled again through landed, which keeps the collected set in its place until then.
 */
import { GATHERED, type Gathered } from '../../../../hanlder/results';
import type { MingXingUI } from '../../../../ui';
import { Template, type Row } from '../../../data/Template';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { TabBox } from '../../base/TabBox';
import { AttributeGains } from '../../component/AttributeGains';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { StarColRender } from './StarColRender';

/** Highest number of a chain of sets; those with 0 stand alone. */
const MAX_STAR_TYPE = 40;
/** Where the bar of the bonuses rests, and where it comes from. */
const BAR = { y: 11, from: -58, duration: 200 };

/** Sets of stars: first those that wait to be collected, then what one has, then what is still to come. */
export class StarCollect extends TabBox<MingXingUI> {
  private gains!: AttributeGains;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    attach(scope, view, view.box_shouji);
    view.list_shouji.makeCell = () => new StarColRender(app);
    const labels = numbered(view, 'txt_attr_');
    // The position of an icon is its attribute type, and the label is taken by the same number.
    // Icons and labels must therefore stay in the same order.
    const places = numbered(view, 'img_attr_').map((icon, type) => ({ type, icon, label: labels[type] }));
    this.gains = new AttributeGains(app, scope, view, {
      places,
      from: { x: 0, y: 0 },
      kind: FightxtDrawtor.FLY_COLLECT,
      write: (_, value) => `${value}`,
      landed: () => this.fill(),
    });
    this.gains.show(places.map(({ type }) => this.player.GetGatherStarAttr(type)));
    scope.result(GATHERED, (gathered) => this.celebrate(gathered));
    this.fill();
    softEdges(scope, view.list_shouji);
    this.enter();
  }

  override onReconnect(): void {
    this.fill();
  }

  private fill(): void {
    const { _app: app } = this;
    const isReady = (set: Row<'tb_collect'>): boolean => app.starMgr.checkActive(set);
    // Flags are counted from 0 and sets from 1, so set 5 has flag 4.
    const isCollected = (set: Row<'tb_collect'>): boolean => this.player.GetGatherStarFlag(set.id - 1);
    const sets = this.listed(isCollected);
    // Three filters that shut each other out, so each listed set appears exactly once and keeps
    // its table order within its group.
    const order = [
      ...sets.filter((set) => isReady(set) && !isCollected(set)),
      ...sets.filter((set) => isReady(set) && isCollected(set)),
      ...sets.filter((set) => !isReady(set)),
    ];
    this._view.list_shouji.array = order;
  }

  /** All sets that stand alone, and of each chain the step that comes next. */
  private listed(isCollected: (set: Row<'tb_collect'>) => boolean): Row<'tb_collect'>[] {
    // Runs over types 0 to 40. Type 0 gives all its sets; a chain gives one, the first that is not
    // collected. With the first two of four collected that is the third, with all four collected
    // the last, and a type without sets adds nothing.
    return Array.from({ length: MAX_STAR_TYPE + 1 }, (_, type) => {
      const sets = Template.data.tb_collect.filter(({ star_type }) => star_type === type);
      return type ? [sets.find((set) => !isCollected(set)) ?? sets.at(-1)].flatMap((set) => set ?? []) : sets;
    }).flat();
  }

  private enter(): void {
    const { scope, _view: view } = this;
    Object.assign(view.box_attr, { y: BAR.from, alpha: 0 });
    scope.tween(view.box_attr, { y: BAR.y, alpha: 1 }, BAR.duration);
    slideCells(scope, view.list_shouji);
  }

  private celebrate({ reward, other }: Gathered): void {
    // The text is the one that the cell sent along: "320|540" becomes x 320 and y 540. These are
    // stage coordinates, so they are turned into those of the view before the flight.
    const [x, y] = other.split('|').map((part) => parseInt(part));
    this.gains.fly(reward, this._view.fromStage({ x, y }));
  }
}
