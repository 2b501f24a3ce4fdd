/*
 * Draws a sideways scrolling price chart in which each line of news becomes a dot, joined to the
 * next by a line and lit from below. setData rebuilds the chart without animation, while addData
 * appends one point and animates it. Both use makePoint and arrange; showTween then reveals what
 * arrange has already placed. A tap leads to select, which keeps at most one dot breathing with
 * its news in the StockTips bubble.
 */
import { Drawing, Picture, ScrollPanel, Tween, Node } from '../../../../engine';
import { stageOf } from '../../../data/company/stockRules';
import type { StockNotice } from '../../../managers/StockNotice';
import { Path } from '../../../PathConst';
import type { PageScope } from '../../base/PageScope';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { StockTips } from './StockTips';

/** Room beside the points. */
const START_X = 50;
/** Room above and below them. */
const START_Y = 100;
/** From one point to the next. */
const SPACE_X = 66;
/** Lines end so far from their points. */
const GAP = 10;
const GUIDES = 5;
const GLOW = { color: '#a98bff', alpha: 0.25 };
/** Milliseconds from one point to the next, as they appear. */
const STEP = 100;

interface Point {
  notice: StockNotice;
  picture: Picture;
  /** The line to the next point. */
  line: Picture;
  rises: boolean;
}

/** The chart of a price: a point for each line of news that has moved it. */
export class StockComponent extends ScrollPanel {
  static readonly START_X = START_X;
  static readonly START_Y = START_Y;
  static readonly SPACE_X = SPACE_X;

  /** It slides to its end. */
  isPlaying = false;
  /**
   * Field initialisers run right after super(), in this order, and the constructor adds the tips
   * last. The order stacks guides, glow, lines, dots and bubble from back to front.
   */
  private readonly content = this.addChild(new Node());
  /** Thin lines behind the points. */
  private readonly guides = Array.from({ length: GUIDES }, () =>
    this.content.addChild(Object.assign(new Picture('ui/tongyong/kit_white.png'), { height: 2, alpha: 0.12, noInput: true })),
  );
  /** Light below the lines. */
  private readonly glow = this.content.addChild(Object.assign(new Drawing(), { noInput: true }));
  private readonly lines = this.content.addChild(new Node());
  private readonly dots = this.content.addChild(new Node());
  private readonly tips: StockTips;
  private points: Point[] = [];
  private lowest = 0;
  private highest = 0;
  private current: Point | undefined;
  private breath: Tween | undefined;

  constructor(
    readonly scope: PageScope,
    width: number,
    height: number,
    private readonly ownView = true,
  ) {
    super();
    this.direction = 'across';
    this.setSize(width, height);
    this.tips = this.content.addChild(new StockTips(this));
    scope.add(() => this.destroy());
  }

  /** The part of the chart that the player sees, or will see in a moment. */
  get shown(): { begin: number; wide: number } {
    return { begin: this.isPlaying ? this.scrollBar.max : this.scrollBar.value, wide: this.width };
  }

  /** Draws lines of news, the oldest first. */
  setData(notices: readonly StockNotice[]): void {
    // Comes first because it still touches the picture of the selected point, which the loop below
    // destroys.
    this.select(undefined);
    for (const { picture, line } of this.points) {
      picture.destroy();
      line.destroy();
    }
    this.points = notices.map((notice) => this.makePoint(notice));
    this.arrange();
  }

  /** Whether it shows a line already. */
  has({ time, id }: StockNotice): boolean {
    return this.points.some(({ notice }) => notice.time === time && notice.id === id);
  }

  /** Adds one more at the end. */
  addData(notice: StockNotice): void {
    this.points.push(this.makePoint(notice));
    this.arrange();
    this.showTween(this.points.length - 1);
  }

  /** Lets the points appear one after the other. The last one opens its bubble; then whoever waits hears of it. */
  showTween(from = 0, shown?: () => void): void {
    let hasSlid = false;
    const last = this.points.length - 1;
    this.glow.alpha = 0;
    // The light waits for the dots: with 5 points from 0 it starts at 500 ms, when the last dot is
    // full size.
    this.scope.tween(this.glow, { alpha: 1 }, 300, { delay: STEP * (last - from + 1) });
    this.points.forEach((point, place) => {
      const { picture, line } = point;
      if (place >= Math.max(from - 1, 0) && place < last) this.grow(line, { scaleX: 1 }, STEP + STEP * Math.max(0, place - from), 'sineOut');
      if (place < from) return;
      this.grow(picture, { scaleX: 1, scaleY: 1 }, STEP * (place - from), 'backOut', () => {
        // The first dot past the right edge starts the slide, once per call. This precedes the tap
        // below, so the bubble is placed for the end of the slide.
        if (!hasSlid && picture.x > this.width) {
          hasSlid = true;
          this.slide();
        }
        if (place !== last) return;
        // A tap toggles, so a last point that is already selected would lose its bubble here.
        if (this.current !== point) this.tap(point);
        shown?.();
      });
    });
  }

  private grow(picture: Picture, goal: { scaleX: number; scaleY?: number }, delay: number, ease: 'sineOut' | 'backOut', end?: () => void): void {
    Tween.stop(picture);
    picture.scaleX = 0;
    if (goal.scaleY) picture.scaleY = 0;
    this.scope.tween(picture, goal, STEP, { ease, delay, end });
  }

  private slide(): void {
    this.isPlaying = true;
    this.scope.tween(this.scrollBar, { value: this.scrollBar.max }, 300, { ease: 'sineOut', end: () => (this.isPlaying = false) });
  }

  private makePoint(notice: StockNotice): Point {
    const point: Point = {
      notice: notice.clone(),
      picture: this.dots.addChild(Object.assign(new Picture(), { anchorX: 0.5, anchorY: 0.5 })),
      line: this.lines.addChild(Object.assign(new Picture('ui/qiye/tu_xian.png'), { anchorY: 0.5, noInput: true })),
      rises: notice.tempData?.show !== 0,
    };
    this.dress(point);
    this.scope.pick(point.picture, () => this.tap(point));
    return point;
  }

  /**
   * Skins 1 and 2 are for falling points, 3 and 4 for rising ones; the chosen look is the higher
   * of each pair.
   */
  private dress({ picture, rises }: Point, chosen = false): void {
    picture.skin = `${Path.ui}qiye/tu_dian${(rises ? 3 : 1) + Number(chosen)}.png`;
  }

  /** Puts every point at the height of its price. */
  private arrange(): void {
    const prices = this.points.map(({ notice }) => notice.price);
    this.lowest = Math.min(...prices);
    this.highest = Math.max(...prices, 0);
    const stage = stageOf(Math.max(0, ...this.points.map(({ notice }) => notice.stockID)));
    if (stage) {
      // The top of the scale is rounded up to an equal share of max_price: with max_price 100 and
      // show 4, a highest price of 60 gives 75. A price above the last step stays the top itself.
      const steps = Array.from({ length: stage.show }, (_, step) => (stage.max_price * (step + 1)) / stage.show);
      this.highest = steps.find((step) => step >= this.highest) ?? this.highest;
    }
    const tall = this.height - 2 * START_Y;
    this.points.forEach(({ notice, picture }, place) => {
      // Equal prices lie at the bottom, which avoids a division by zero. In a chart 400 high the
      // lowest price lands at y 300, the top at 100.
      const height = this.highest === this.lowest ? 0 : (notice.price - this.lowest) / (this.highest - this.lowest);
      picture.moveTo(START_X + SPACE_X * place, START_Y + tall * (1 - height));
    });
    this.points.forEach(({ picture, line }, place) => {
      const next = this.points[place + 1]?.picture;
      line.visible = !!next;
      if (!next) return;
      const [x, y] = [next.x - picture.x, next.y - picture.y];
      // Neighbours are SPACE_X apart, so length is at least 66, and the line at least 46 wide once
      // GAP is taken off both ends.
      const length = Math.hypot(x, y);
      line.moveTo(picture.x + (x / length) * GAP, picture.y + (y / length) * GAP);
      line.width = length - 2 * GAP;
      line.angle = (Math.atan2(y, x) * 180) / Math.PI;
    });
    const corners = this.points.map(({ picture: { x, y } }) => [x, y] as const);
    this.glow.clear();
    if (corners.length > 1) this.glow.shape([[corners[0][0], this.height], ...corners, [corners.at(-1)![0], this.height]], GLOW);
    this.guides.forEach((guide, place) => {
      guide.y = ((place + 1) * this.height) / (GUIDES + 1);
      guide.width = Math.max(this.width, 2 * START_X + SPACE_X * this.points.length);
    });
    this.content.setSize(2 * START_X + SPACE_X * this.points.length, this.height);
  }

  private tap(point: Point): void {
    TweenBtnEff.BtnTween(point.picture);
    this.select(this.current === point ? undefined : point);
  }

  /** Lets one point breathe, with its news in a bubble. */
  private select(point: Point | undefined): void {
    if (this.current) {
      this.breath?.stop();
      this.dress(this.current);
      this.current.picture.alpha = 1;
    }
    this.current = point;
    this.tips.show(false);
    if (!point) return;
    this.dress(point, true);
    this.breathe(point, 0.5);
    const { x, y } = point.picture;
    // The text must be set first: it gives the bubble its height, which decides whether it fits
    // above the point.
    this.tips.setData(point.notice.getMessage(true, this.ownView));
    const isBelow = y - this.tips.height < 0;
    this.tips.setPos(isBelow ? StockTips.TYPE_BOTTOM : StockTips.TYPE_TOP, x, isBelow ? y + 20 : y - 18);
  }

  private breathe(point: Point, alpha: number): void {
    // Alpha swings between 0.5 and 1, as 1.5 - 0.5 = 1 and 1.5 - 1 = 0.5. The chain ends once
    // another point, or none, is current.
    if (this.current === point) this.breath = this.scope.tween(point.picture, { alpha }, 1000, { end: () => this.breathe(point, 1.5 - alpha) });
  }
}
