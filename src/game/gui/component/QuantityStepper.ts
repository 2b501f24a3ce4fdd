import type { Node, TextInput } from '../../../engine';
import type { PageScope } from '../base/PageScope';
import { TweenBtnEff } from './TweenBtnEff';

/** Milliseconds until a held button runs. */
const PATIENCE = 200;
/** Milliseconds from one of its steps to the next. */
const STEP = 100;

/** How fast a button runs that was held for so many seconds. */
const strideOf = (held: number): number => held * (held < 4 ? 1 : held < 8 ? 5 : held < 12 ? 9 : held < 16 ? 15 : 20);

export interface StepperParts {
  minus: Node;
  plus: Node;
  input: TextInput;
  /** Chooses as many as can be. */
  most?: Node;
  /** Runs whenever there is another number, with it. */
  changed: (count: number) => void;
}

/** Lets the player choose how many: with two buttons that run while they are held, or by typing. */
export class QuantityStepper {
  /** The most that can be chosen. */
  max = 1;

  private number = 1;
  /** Which way it runs; 0 for not at all. */
  private way = 0;
  private since = 0;

  constructor(
    private readonly scope: PageScope,
    private readonly parts: StepperParts,
  ) {
    const { minus, plus, input, most } = parts;
    if (most) scope.click(most, () => this.set(Math.max(1, this.max)));
    this.wire(minus, -1);
    this.wire(plus, 1);
    scope.on(input, 'change', () => this.set(Math.min(Number(input.text) || 0, this.max)));
    scope.every(STEP, () => this.run());
  }

  get count(): number {
    return this.number;
  }

  /** Shows a number, and the buttons that can change it. */
  set(count: number): void {
    const { minus, plus, input, most, changed } = this.parts;
    this.number = count;
    input.text = `${count}`;
    plus.visible = count < this.max;
    minus.visible = count > 1;
    if (most) most.visible = count < this.max;
    changed(count);
  }

  private wire(button: Node, way: 1 | -1): void {
    const { scope } = this;
    scope.on(button, 'press', () => {
      TweenBtnEff.BtnTween(button);
      this.way = way;
      this.since = scope.clock.now + PATIENCE;
      this.step(way);
    });
    for (const end of ['release', 'releaseOutside']) scope.on(button, end, () => (this.way = 0));
  }

  private run(): void {
    const held = (this.scope.clock.now - this.since) / 1000;
    if (this.way && held >= 0) this.step(this.way * strideOf(Math.ceil(held)));
  }

  /** Goes as far as it can; a button that has come to its end does not run on. */
  private step(by: number): void {
    const count = this.number + by;
    if (count >= this.max || count <= 1) this.way = 0;
    this.set(Math.max(1, Math.min(count, this.max)));
  }
}
