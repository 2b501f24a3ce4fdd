import { Node } from '../../../../engine';
import { Overlay } from '../../base/Overlay';

/** An empty surface over everything, from entering the game on. */
export class ItemGetEffect extends Overlay<Node> {
  override noInput = true;

  override init(): void {
    this.addChild(this.createView(Object.assign(new Node(), { width: 720, height: 1280 })));
  }
}
