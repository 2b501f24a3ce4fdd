import type { Source } from '../../../base/Scope';
import { Tween, type Node, type PointerHit, type TweenOptions } from '../../../engine';
import { TweenBtnEff } from '../component/TweenBtnEff';
import { GameScope } from './GameScope';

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

  override part(): PageScope {
    return this.adopt(new PageScope(this._app));
  }
}
