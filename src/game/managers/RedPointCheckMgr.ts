import type { Node } from '../../engine';

/** One button that may carry a red dot. */
export interface RedPointCheckInfo {
  /** Where the dot belongs; it is looked after only while that shows. */
  button: Pick<Node, 'parent' | 'visible'>;
  /** Whether something waits behind the button. */
  check(): boolean;
  /** Draws the dot, or takes it away. */
  show(on: boolean): void;
  /** Seconds from one check to the next; every second when absent. What changes should be checked at once instead. */
  period?: number;
  /** While this shows or is open there is no dot. */
  cover?: { visible?: boolean; isOpened?: boolean };
}

/** Milliseconds from one pass to the next. */
const MIN_CHECKTIME = 1000;

/** Looks now and then whether something waits behind a button, and lets it carry a red dot. */
export class RedPointCheckMgr {
  static readonly MIN_CHECKTIME = MIN_CHECKTIME;

  /** Checks by their numbers, with the passes that are left until the next look. */
  private readonly checks = new Map<number, RedPointCheckInfo & { left: number }>();
  private next = 0;
  private countdown = 0;

  /** Adds a check and returns its number. Nothing is looked at before the next pass. */
  addCheckInfo(info: RedPointCheckInfo): number {
    this.checks.set(this.next, { ...info, left: 0 });
    return this.next++;
  }

  removeCheckInfo(index: number): void {
    this.checks.get(index)?.show(false);
    this.checks.delete(index);
  }

  /** Looks at once, for somebody who knows that something has changed. */
  checkTargetNow(index: number): void {
    const info = this.checks.get(index);
    if (!info) return;
    info.left = 0;
    this.look(info);
  }

  /** Called in every frame. */
  update(elapsed: number): void {
    if (this.countdown > 0) {
      this.countdown -= elapsed;
      return;
    }
    this.countdown = MIN_CHECKTIME;
    for (const info of this.checks.values()) this.look(info);
  }

  dispose(): void {
    for (const index of [...this.checks.keys()]) this.removeCheckInfo(index);
  }

  private look(info: RedPointCheckInfo & { left: number }): void {
    const { button, cover, period = 1 } = info;
    if (!button.parent || !button.visible || cover?.visible || cover?.isOpened) {
      info.left = 0;
      info.show(false);
      return;
    }
    if (--info.left > 0) return;
    info.left = period;
    info.show(info.check());
  }
}
