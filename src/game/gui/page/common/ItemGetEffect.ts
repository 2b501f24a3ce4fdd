import { Node } from '../../../../engine';
import { Page, type PageOpener } from '../../base/Page';

/** An empty surface over everything, from entering the game on. */
export class ItemGetEffect extends Page<Node> {
  constructor(...opener: PageOpener) {
    super(...opener);
    this._isModal = false;
    this._isTweenOpen = false;
    this._isPlayOCSound = false;
    this.noInput = true;
  }

  override init(): void {
    this.addChild(this.createView(Object.assign(new Node(), { width: 720, height: 1280 })));
  }
}
