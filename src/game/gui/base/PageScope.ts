import type { Source } from '../../../base/Scope';
import { Picture, Tween, type Node, type PointerHit, type TweenOptions } from '../../../engine';
import { TweenBtnEff } from '../component/TweenBtnEff';
import type { RedPointCheckInfo } from '../../managers/RedPointCheckMgr';
import { GameScope } from './GameScope';

const DOT = 'ui/tongyong/tishi_2.png';

export interface RedDotOptions extends Pick<RedPointCheckInfo, 'period' | 'cover'> {
  /** Its place on the button. */
  x?: number;
  y?: number;
}

/** What a page, a tab or a cell starts and what ends with it: taps, tweens, timers, listeners. */
export class PageScope extends GameScope {
  /** Runs at a tap, after which the control pops. */
  click(control: Node, run: (hit: PointerHit) => void): void {
    this.tap(control, (hit) => {
      TweenBtnEff.BtnTween(control);
      run(hit);
    });
  }

  /** Runs at a tap on something that stays still: an area of the page, a picture. */
  tap(control: Node, run: (hit: PointerHit) => void): void {
    this.on(control, 'click', run);
  }

  /** Listens to a control, or to anything else that tells of events, until the scope ends. */
  override on<Data extends unknown[]>(source: Source | Node, type: string, listener: (...data: Data) => void): () => void {
    return super.on(source as Source, type, listener);
  }

  /** Moves numbers of a control or of any object, until they arrive or the scope ends. */
  tween<Target extends object>(target: Target, goal: { [Key in keyof Target]?: number }, duration: number, options: TweenOptions = {}): Tween {
    return Tween.to(target, goal, duration, { ...options, scope: this });
  }

  /**
   * Lets a button carry a red dot as long as something waits behind it: looks every hour and whenever the returned function is called,
   * which belongs to every change that matters. The dot lies near the upper right corner unless a place is given.
   */
  redDot(button: Node, check: () => boolean, { x = button.width - 38, y = 0, period = 3600, cover }: RedDotOptions = {}): () => void {
    const { redPoint } = this._app;
    let dot: Picture | undefined;
    const show = (on: boolean): void => {
      if (on) button.addChild((dot ??= Object.assign(new Picture(DOT), { x: x - 10, y: y + 10, noInput: true })));
      else dot?.removeSelf();
    };
    const index = redPoint.addCheckInfo({ button, check, show, period, cover });
    this.add(() => {
      redPoint.removeCheckInfo(index);
      dot?.destroy();
    });
    return () => redPoint.checkTargetNow(index);
  }

  override part(): PageScope {
    return this.adopt(new PageScope(this._app));
  }
}
