import type { GameApp } from '../../../GameApp';
import type { Scope } from '../../../base/Scope';
import { Drawing } from '../../../engine';
import { FightxtDrawtor } from '../../scene/FightxtDrawtor';

/** How fast numbers fly against the clock: 15 milliseconds in a frame of a sixtieth of a second. */
const PACE = 0.9;

/** The layer of a page over which numbers fly into labels. Put it on top of the view; it needs nothing else while the scope lasts. */
export class FlyingNumbers extends Drawing {
  private readonly drawtor: FightxtDrawtor;

  /** The callback hears of each number that has arrived, by its attribute and its value. */
  constructor(app: GameApp, scope: Scope, landed: (attribute: number, value: number) => void = () => {}) {
    super();
    this.noInput = true;
    this.drawtor = new FightxtDrawtor(app, this);
    this.drawtor.onResComplete();
    this.drawtor.on(FightxtDrawtor.FIGHTXT_END, landed);
    scope.frame(this.step);
    scope.add(() => this.drop());
  }

  /** Lets a number of a kind of FightxtDrawtor fly from one point of this layer to another. */
  show(kind: number, value: number, from: { x: number; y: number }, to: { x: number; y: number }, attribute = 0): void {
    this.drawtor.show(kind, value, from, to, attribute);
  }

  /** Forgets those that are on their way. */
  drop(): void {
    this.drawtor.clear();
    if (!this.destroyed) this.clear();
  }

  private readonly step = (elapsed: number): void => {
    if (this.drawtor.isEmpty || this.destroyed) return;
    this.clear();
    this.drawtor.onDraw(elapsed * PACE);
  };
}
