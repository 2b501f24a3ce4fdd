import type { GameApp } from '../../../../GameApp';
import { Node } from '../../../../engine';
import type { PageScope } from '../../base/PageScope';
import { createView } from '../../base/createView';
import { numbered } from '../../base/numbered';
import { PageDef } from '../../PageDef';

/** Milliseconds from one move to the next. */
const STEP = 10;
/** Milliseconds for which the reel gains speed. */
const START = 500;
/** Pixels for each move at first. */
const SLOW = 4;
/** By how much that changes with each move. */
const GAIN = 0.4;
/** Pixels for each move at the end. */
const LAST = 3;
/** Where a digit is read. */
const LINE = 96;
/** Where a digit leaves at the top. */
const TOP = -25;
/** From one digit to the next. */
const PITCH = 92;
/** Where the next digit lies. */
const BELOW = 198;
/** Where the digit before it lies. */
const ABOVE = 5;
/** How large those are that are not read. */
const ASIDE = 0.9;
const DIGITS = 10;
/** A reel runs for at least so many times START. */
const LEAST_TIME = 2;

const wrap = (digit: number): number => (digit + DIGITS) % DIGITS;

/** A reel of the slot machine: it turns up, gains speed, slows down after its time and stops at its digit. */
export class LabaScrollView extends Node {
  private readonly view = this.addChild(createView('component.DuanWeiT_YXZZUI'));
  private readonly items = numbered(this.view, 'item');
  private digit = 1;
  private speed = SLOW;
  private elapsed = 0;
  private placed = false;
  private end: Node | undefined;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly time = 0,
    private target = 0,
  ) {
    super();
    this.showDigits(0);
  }

  startLoop(): void {
    this.scope.every(STEP, this.step);
  }

  setTarget(digit: number): void {
    this.target = digit;
  }

  /** Stops at once, at its digit. */
  skipEnd(): void {
    this.scope.clear(this.step);
    this.showDigits(this.target);
    this.items.forEach((item, place) => {
      item.y = [LINE, BELOW, ABOVE][place];
      item.setScale(place ? ASIDE : 1);
    });
  }

  /** The digit on the line, the next one below and the one before above. */
  private showDigits(digit: number): void {
    this.items.forEach((item, place) => (item.index = wrap(digit + [0, 1, -1][place])));
  }

  private readonly step = (): void => {
    this.elapsed += STEP;
    this.changeSpeed();
    let lowest = 0;
    let wrapped: Node | undefined;
    for (const item of this.items) {
      item.y -= this.speed;
      item.setScale(1 - Math.abs(item.y - LINE) / 1000);
      lowest = Math.max(lowest, item.y);
      if (item.y >= TOP) continue;
      this.digit = wrap(this.digit + 1);
      item.index = this.digit;
      wrapped = item;
      if (this.speed > SLOW || this.digit !== this.target || !this.placed) continue;
      this.speed = LAST;
      this.end = item;
    }
    if (wrapped) wrapped.y = lowest + PITCH;
    if (!this.end || this.end.y > LINE) return;
    this.scope.clear(this.step);
    this.app.uiRoot.general.getPage(PageDef.STAGE_SPONSOR_PAGE)?.setComplete();
  };

  private changeSpeed(): void {
    if (this.elapsed < START) this.speed += GAIN;
    else if (this.elapsed > START * Math.max(LEAST_TIME, this.time)) {
      if (!this.placed) {
        this.placed = true;
        this.showDigits(this.target);
        this.digit = this.target;
      }
      if (this.speed > SLOW) this.speed -= GAIN;
    }
  }
}
