/*
 * Counts up to the first target of a round beside its rewards, then shrinks towards the place of
 * the score and closes. setData has to come before onOpen, which reads the target stored there.
 * The callback that begins the round runs once, either when the flight starts or when the page is
 * closed before.
 */
import type { YouXiZhongXin_JFMBUI } from '../../../../ui';
import { targetsOf } from '../../../data/arcade/arcadeRules';
import { readRecord } from '../../../data/readRecord';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { RewardRow } from '../../component/rewards';

/** Points that it counts a second. */
const NUM_TWEEN_SPEED = 200;
const MIDDLE = 360;
/** Where the score stands during the round. */
const SCORE = { x: 88, y: 162 };

/** Announces the first target of a round, and flies to where it stands from then on. */
export class GameCenterJFMBPage extends Page<YouXiZhongXin_JFMBUI> {
  protected override scene = 'YouXiZhongXin_JFMBUI' as const;
  protected override _asset = [atlas('youxizhongxin')];
  protected override _isTweenOpen = false;

  private target = 0;
  private begin: (() => void) | undefined;

  setData(mode: number, begin: () => void): void {
    const { view, _app: app } = this;
    // A kind of round without targets gives 0, and the counting then takes no time.
    this.target = targetsOf(mode)[0]?.grade_need ?? 0;
    this.begin = begin;
    new RewardRow(app, numbered(view, 'img_grid')).show(readRecord<number[]>(this.player.GetYxzxJiFenReward()));
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, target } = this;
    const { box_content: content, lb_score } = view;
    const shown = { score: 0 };
    content.x = -content.width;
    const count = (): void => {
      const step = (): void => void (lb_score.text = `${Math.ceil(shown.score)}`);
      // The time grows with the target, so the pace stays the same: 500 points take 2500 ms.
      scope.tween(shown, { score: target }, (1000 * target) / NUM_TWEEN_SPEED, { step, end: () => scope.after(500, () => this.fly()) });
    };
    scope.tween(content, { x: MIDDLE }, 500, { delay: 300, end: count });
  }

  /** Whoever closes it early begins the round all the same. */
  override close(): void {
    this.run();
    super.close();
  }

  private fly(): void {
    const { scope, view } = this;
    this.clearBlack();
    this.run();
    scope.tween(view.box_content, { ...SCORE, scaleX: 0.1, scaleY: 0.1 }, 500, { ease: 'sineOut', end: () => this.close() });
  }

  private run(): void {
    const { begin } = this;
    // Cleared before the call, so the close at the end of the flight finds nothing left to run.
    this.begin = undefined;
    begin?.();
  }
}
