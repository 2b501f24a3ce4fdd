import { Drawing, Node } from '../../../../engine';
import { MathU } from '../../../../utils/MathU';
import { createView } from '../../base/createView';
import { Overlay } from '../../base/Overlay';
import { touch } from '../../component/PointingHand';

/** How dark everything is beside the light. */
const DARK = { color: '#0d0426', alpha: 0.7 };
/** The darkness reaches so far beyond the screen, above and in all. */
const ABOVE = 64;
const BEYOND = 200;
/** So much smaller is the light than the circle that frames a box with room to spare. */
const TIGHT = 25;

const GOLD = '#ffd45e';
const EDGE = 7;
/** Lamps around the light: how far from its edge, how large, and how many pixels from one to the next. */
const LAMPS = { away: 22, size: 3.5, step: 20 };

/** Darkens the screen but for one control, which alone can be pressed. */
export class LockMaskPage extends Overlay<Node> {
  private readonly dark = new Drawing();
  private readonly edge = Object.assign(new Drawing(), { noInput: true });
  private readonly hand = createView('component.XinShouYinDao_ShouUI');
  /** What stands in the light. */
  target: Node | undefined;
  /** Where the middle of the target was when the light was drawn. */
  private place = { x: 0, y: 0 };

  override init(): void {
    const view = this.addChild(this.createView(new Node()));
    view.setSize(720, 1280);
    view.clickThrough = true;
    this.hand.noInput = true;
    view.addChild(this.dark, this.edge, this.hand);
  }

  override onOpen(): void {
    super.onOpen();
    this.hand.ani1.play({ loop: true });
    // What misses the light ends here.
    this.scope.tap(this.dark, (hit) => hit.stop());
    this.scope.frame(() => this.follow());
  }

  override layout(): void {
    super.layout();
    this.draw();
  }

  setData(target: Node): void {
    this.target = target;
    this.draw();
  }

  /** The control may lie on a page that is still coming in: a light beside it would let nobody on. */
  private follow(): void {
    const { target, place } = this;
    if (!target || target.destroyed) return;
    const { x, y } = this.placeOf(target);
    if (Math.abs(x - place.x) > 1 || Math.abs(y - place.y) > 1) this.draw();
  }

  private placeOf(target: Node): { x: number; y: number } {
    return this.view.fromStage(target.toStage({ x: target.width / 2, y: target.height / 2 }));
  }

  private draw(): void {
    const { view, dark, edge, hand, target, _clientWidth: width, _clientHeight: height } = this;
    if (!target || target.destroyed) return;
    const { x, y } = (this.place = this.placeOf(target));
    const radius = MathU.getRadiusByBox(target.width, target.height) - TIGHT;
    const scale = view.scaleX;
    dark.moveTo(-view.x / scale, -view.y / scale - ABOVE);
    dark.setSize(width / scale, height / scale + BEYOND);
    dark
      .clear()
      .rect(0, 0, dark.width, dark.height, DARK)
      .hole(x - dark.x, y - dark.y, radius);
    edge
      .clear()
      .circle(x, y, radius + EDGE, GOLD)
      .hole(x, y, radius);
    const lamps = Math.round((2 * Math.PI * (radius + LAMPS.away)) / LAMPS.step);
    for (let lamp = 0; lamp < lamps; lamp++) {
      const angle = (2 * Math.PI * lamp) / lamps;
      edge.circle(x + (radius + LAMPS.away) * Math.cos(angle), y + (radius + LAMPS.away) * Math.sin(angle), LAMPS.size, GOLD);
    }
    touch(this._app, hand, target);
  }
}
