import type { GameApp } from '../../../GameApp';
import { Node } from '../../../engine';

/** What the UI root, its layers and their pages have in common: they know the application and fill the screen. */
export class Container extends Node {
  protected _clientWidth = 0;
  protected _clientHeight = 0;

  constructor(protected readonly _app: GameApp) {
    super();
  }

  /** Runs when the connection is back after a break. */
  onReconnect(): void {}

  /** Takes the size of the screen, in design pixels. */
  resize(width: number, height: number): void {
    this._clientWidth = width;
    this._clientHeight = height;
    this.setSize(width, height);
  }

  dispose(): void {
    this.destroy();
  }
}
