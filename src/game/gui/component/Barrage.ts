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
/** Lines fly in so many lanes, one after the other: nobody reads what lies on something else. */
const LANES = 3;

/** What the audience shouts: lines that fly through a box as long as its page is open. */
export class Barrage extends Node {
  private readonly flying: { line: Label; speed: number }[] = [];
  private readonly spare: Label[] = [];
  private wait = 0;
  private lane = 0;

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
    this.lane = (this.lane + 1) % LANES;
    line.moveTo(START, (this.lane * this.box.height) / LANES);
    // All of a lane are equally fast, so that none runs into another.
    const duration = CROSSING + (SLOWER * this.lane) / LANES;
    this.flying.push({ line: this.addChild(line), speed: Math.ceil((1150 / duration) * 10) });
  }
}
