import { Picture, Tween, type Node, type Skin } from '../../../engine';

export interface DayBarsOptions {
  /** Picture of a bar, which is stretched upwards. */
  skin: Skin;
  /** From one bar to the next. */
  step: number;
  /** Height of the best day. */
  tall: number;
}

/** Height with which a bar begins to grow. */
const SMALL = 10;
/** Pixels between the newest bar and the right edge. */
const MARGIN = 10;

/** The takings of the latest days, each as a bar: new ones come in at the right and move the others on. */
export class DayBars {
  /** The best day so far, which gives the others their heights. */
  best = 0;
  private readonly bars: { picture: Picture; takings: number }[] = [];

  /** The bars stand on the lower edge of the place. */
  constructor(
    private readonly place: Node,
    private readonly options: DayBarsOptions,
  ) {}

  /** Shows a new day, whose bar grows for so many milliseconds. */
  add(takings: number, duration: number): void {
    const { bars, options } = this;
    this.best = Math.max(this.best, takings);
    for (const bar of bars) {
      bar.picture.x -= options.step;
      bar.picture.height = this.heightOf(bar.takings);
      bar.picture.visible = bar.picture.x >= bar.picture.width;
    }
    // A bar that has left at the other side becomes that of the new day.
    const picture = bars[0]?.picture.x < 0 ? bars.shift()!.picture : this.build();
    Tween.stop(picture);
    Object.assign(picture, { x: this.place.width - MARGIN, height: SMALL, visible: true });
    bars.push({ picture, takings });
    Tween.to(picture, { height: this.heightOf(takings) }, duration, { ease: 'sineOut' });
  }

  /** Shows days that have passed already, as far as there is room. */
  show(days: readonly number[]): void {
    const { place, options } = this;
    this.best = Math.max(this.best, ...days);
    const fitting = Math.floor((place.width - MARGIN) / options.step);
    for (const [index, takings] of days.slice(-fitting).reverse().entries()) {
      const picture = Object.assign(this.build(), { x: place.width - MARGIN - index * options.step, height: this.heightOf(takings) });
      this.bars.unshift({ picture, takings });
    }
  }

  clear(): void {
    for (const { picture } of this.bars.splice(0)) picture.destroy();
  }

  /** Without any takings the bars stay flat. */
  private heightOf(takings: number): number {
    return this.best ? (this.options.tall * takings) / this.best : 0;
  }

  private build(): Picture {
    const { place, options } = this;
    return place.addChild(Object.assign(new Picture(options.skin), { anchorX: 1, anchorY: 1, y: place.height }));
  }
}
