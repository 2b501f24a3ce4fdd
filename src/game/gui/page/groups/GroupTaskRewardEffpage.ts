import type { T_HDBXUI } from '../../../../ui';
import { atlas, Page } from '../../base/Page';

/** Milliseconds before the chest moves, and until it has opened. */
const START = 200;
const END = START + (29 * 1000) / 24;

/** A chest bursts open: there is more in it than anybody knew. */
export class GroupTaskRewardEffpage extends Page<T_HDBXUI> {
  protected override scene = 'T_HDBXUI' as const;
  protected override _asset = [atlas('jituan')];
  protected override _needsData = true;

  private goods: readonly number[] = [];

  setData(goods: readonly number[]): void {
    this.goods = goods;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, goods, _app: app } = this;
    view.ani1.gotoAndStop(0);
    scope.after(START, () => view.ani1.play());
    scope.after(END, () => this.close());
    scope.add(() => app.uiRoot.topUnder.showReward(goods, { raw: true }));
  }
}
