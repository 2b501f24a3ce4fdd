import { Node, runtime } from '../../../engine';
import { createView } from '../base/createView';

/** A tapping hand on a control of a page. It stays with the control, also while that one slides in. */
export class PointingHand extends Node {
  constructor(
    private readonly view: Node,
    readonly control: Node,
  ) {
    super();
    this.noInput = true;
    const hand = createView('component.XinShouYinDao_ShouUI');
    this.addChild(hand);
    hand.ani1.play({ loop: true });
    view.addChild(this);
    this.place();
    runtime.clock.frame(this, this.place);
  }

  override destroy(): void {
    runtime.clock.clear(this);
    super.destroy();
  }

  private readonly place = (): void => {
    const { control, view } = this;
    if (this.destroyed) return runtime.clock.clear(this);
    if (!control.destroyed) this.position.copyFrom(control.toStage({ x: control.width / 2, y: control.height / 2 }, view));
  };
}
