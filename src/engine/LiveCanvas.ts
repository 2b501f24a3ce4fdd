/*
 * Each clock frame asks for a new drawing, and rendering it marks the canvas source as changed, so
 * that its present pixels are uploaded again.
 */
import { CanvasSource, Texture } from 'pixi.js';
import { PictureGroup } from './assets/Pictures';
import { Picture } from './Picture';
import { runtime } from './runtime';

/** Shows a canvas on which somebody else draws, as it looks in each frame. */
export class LiveCanvas extends Picture {
  private readonly source: CanvasSource;

  /**
   * Width and height are read only here, so the canvas needs its size beforehand.
   */
  constructor(canvas: HTMLCanvasElement) {
    super();
    this.source = new CanvasSource({ resource: canvas });
    const { width, height } = canvas;
    this.show({ texture: new Texture({ source: this.source }), width, height, x: 0, y: 0, group: new PictureGroup('', [this.source]) });
    this.onRender = () => this.source.update();
    runtime.clock.frame(this, () => this.drawAnew());
  }

  /**
   * The clock lets go first, so that no frame redraws a destroyed node. The texture is fetched
   * before the node's own teardown, which may drop it; destroying it with true ends the canvas
   * source too.
   */
  override destroy(): void {
    const { _texture } = this;
    runtime.clock.clear(this);
    super.destroy();
    _texture.destroy(true);
  }
}
