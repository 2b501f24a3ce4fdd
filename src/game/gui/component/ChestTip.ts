import { Tween, type Node, type Picture } from '../../../engine';
import type { GameApp } from '../../../GameApp';
import type { PageScope } from '../base/PageScope';
import { RewardRow } from './rewards';

export interface ChestTipOptions {
  box: Node;
  /** Its paper, which fits what it shows. */
  paper: Node;
  places: readonly Picture[];
  /** Lies over the page while it shows: a tap anywhere closes it. */
  catcher: Node;
}

/** Pixels from one thing to the next. */
const STEP = 75;
/** Pixels that the paper adds. */
const MARGIN = 24;

/** What a chest holds that can't be opened yet, in a bubble beside it. */
export class ChestTip {
  private readonly rewards: RewardRow;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly options: ChestTipOptions,
  ) {
    this.rewards = new RewardRow(app, options.places);
    options.box.visible = options.catcher.visible = false;
    scope.pick(options.catcher, () => this.hide());
    scope.add(() => {
      options.box.visible = options.catcher.visible = false;
      this.rewards.destroy();
    });
  }

  show(goods: readonly number[], x: number): void {
    const { app, scope, options } = this;
    const { box, paper, catcher, places } = options;
    app.playTap('tick');
    this.rewards.show(goods);
    const width = Math.min(places.length, goods.length / 2) * STEP + MARGIN;
    // The box is as wide as what it shows.
    Object.assign(paper, { width, x: box.width / 2 + (paper.anchorX - 0.5) * width });
    Tween.stop(box);
    // It stays on the screen beside the last chest.
    Object.assign(box, { visible: true, x: Math.max(width / 2 + 8, Math.min(x, 712 - width / 2)), scaleX: 0, scaleY: 0 });
    catcher.visible = true;
    scope.tween(box, { scaleX: 1, scaleY: 1 }, 200, { ease: 'sineOut' });
  }

  hide(): void {
    const { box, catcher } = this.options;
    catcher.visible = false;
    this.scope.tween(box, { scaleX: 0, scaleY: 0 }, 150, { ease: 'sineOut', end: () => (box.visible = false) });
  }
}
