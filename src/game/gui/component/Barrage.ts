import { Label, Node } from '../../../engine';
import { MathU } from '../../../utils/MathU';
import type { PageScope } from '../base/PageScope';

/** Milliseconds between two moves. */
const TICK = 18;
/** Milliseconds from one line to the next. */
const PAUSE = 400;
/** Where a line begins. */
const START = 750;
/** Where it is gone. */
const GONE = -400;
/** Milliseconds in which a line crosses the screen, at least, and how much longer it may take. */
const CROSSING = 4000;
const SLOWER = 2000;
/** A new line keeps away from so many before it, which have not gone far yet. */
const NEAR = 3;
/** Pixels that it leaves above or below them. */
const LINE = 28;
/** So often it looks for such a height. */
const TRIES = 8;

/** What the audience shouts: lines that fly through a box as long as its page is open. */
export class Barrage extends Node {
  private readonly flying: { line: Label; speed: number }[] = [];
  private readonly spare: Label[] = [];
  private wait = 0;
  /** How high the last lines fly. */
  private readonly heights: number[] = [];

  constructor(
    private readonly box: Node,
    private readonly phrases: readonly string[],
  ) {
    super();
    this.noInput = true;
    this.setSize(box.width + 50, box.height);
    box.addChild(this);
  }

  start(scope: PageScope): void {
    scope.every(TICK, () => this.move());
  }

  private move(): void {
    if (this.wait < 0) {
      this.launch();
      this.wait = PAUSE;
    }
    this.wait -= TICK;
    for (const one of [...this.flying]) {
      one.line.x -= one.speed;
      if (one.line.x >= GONE) continue;
      this.flying.splice(this.flying.indexOf(one), 1);
      this.spare.push(one.line);
      one.line.removeSelf();
    }
  }

  private launch(): void {
    const line =
      this.spare.pop() ??
      Object.assign(new Label(), {
        width: 400,
        fontSize: 20,
        bold: true,
        color: '#ffffff',
        stroke: 3,
        strokeColor: '#2b1060',
        align: 'center',
        wordWrap: true,
      });
    line.text = this.phrases[MathU.randomRange(0, this.phrases.length - 1)] ?? '';
    line.moveTo(START, this.chooseHeight());
    const duration = CROSSING + Math.floor(SLOWER * Math.random());
    this.flying.push({ line: this.addChild(line), speed: Math.ceil((1150 / duration) * 10) });
  }

  /** Anywhere, but not over one of the last lines as long as there is room. */
  private chooseHeight(): number {
    const { heights, box } = this;
    let height = 0;
    for (let tries = 0; tries < TRIES; tries++) {
      height = MathU.randomRange(0, box.height - 1);
      if (heights.every((other) => Math.abs(other - height) >= LINE)) break;
    }
    heights.push(height);
    if (heights.length > NEAR) heights.shift();
    return height;
  }
}
