import type { component } from '../../ui';
import { Container } from './base/Container';
import { createView } from './base/createView';

/** How far below the upper edge it hangs: under the player's name and money. */
const TOP = 254;

/** Says that the line to the server is gone, over whatever the player is looking at and in nobody's way. */
export class LostLine extends Container {
  private view: component.LostLineUI | undefined;

  /** Makes it while there still is a line: its pictures come over the same way. */
  prepare(): void {
    if (this.view) return;
    this.noInput = true;
    this.visible = false;
    this.view = this.addChild(createView('component.LostLineUI'));
    this.resize(this._clientWidth, this._clientHeight);
  }

  show(lost: boolean): void {
    if (!this.view || lost === this.visible) return;
    this.visible = lost;
    if (lost) this.view.ani1.play();
  }

  override resize(width: number, height: number): void {
    super.resize(width, height);
    this.view?.moveTo((width - this.view.width) / 2, TOP);
  }
}
