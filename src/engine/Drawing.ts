import { Graphics } from 'pixi.js';
import type { LoadedPicture } from './assets/Pictures';
import { Node } from './Node';
import { runtime } from './runtime';

/** A colour, as "#rrggbb", or with how much it covers. */
export type Ink = string | { color: string; alpha: number };

/**
 * A node that code draws on. It can also be the mask of another node, which then shows only where something is drawn:
 * put it into that node or beside it.
 */
export class Drawing extends Node {
  private readonly pen = new Graphics();
  /** Circles that are cut out: x, y, radius. */
  private holes: [x: number, y: number, radius: number][] = [];
  private holePen: Graphics | null = null;
  /** Pictures that must stay in memory as long as they are seen here. */
  private readonly shown = new Set<LoadedPicture>();
  /** How often it was drawn anew. */
  private editions = 0;

  constructor() {
    super();
    this.addChild(this.pen);
  }

  clear(): this {
    // A drawing that changes all the time would have its whole page put together anew for every frame. A mask that is drawn apart cuts holes
    // into whatever lies over it: nothing takes it away again.
    if (this.pen.context.instructions.length && !this.isMask && ++this.editions === 3) this.drawCache = true;
    this.pen.clear();
    this.pen.mask = null;
    this.holes = [];
    this.holePen?.destroy();
    this.holePen = null;
    this.letGo();
    return this;
  }

  rect(x: number, y: number, width: number, height: number, ink: Ink): this {
    this.pen.rect(x, y, width, height).fill(ink);
    return this;
  }

  circle(x: number, y: number, radius: number, ink: Ink): this {
    this.pen.circle(x, y, radius).fill(ink);
    return this;
  }

  /** A sector of a circle, clockwise from one angle to another; in degrees, 0 to the right and -90 up. */
  pie(x: number, y: number, radius: number, from: number, to: number, ink: Ink): this {
    if (to - from >= 360) return this.circle(x, y, radius, ink);
    if (to > from) {
      const start = (from * Math.PI) / 180;
      this.pen
        .moveTo(x, y)
        .arc(x, y, radius, start, (to * Math.PI) / 180)
        .closePath()
        .fill(ink);
    }
    return this;
  }

  /** A shape with these corners. */
  shape(corners: readonly (readonly [x: number, y: number])[], ink: Ink): this {
    this.pen.poly(corners.flat()).fill(ink);
    return this;
  }

  line(fromX: number, fromY: number, toX: number, toY: number, width: number, ink: Ink): this {
    this.pen
      .moveTo(fromX, fromY)
      .lineTo(toX, toY)
      .stroke({ width, ...(typeof ink === 'string' ? { color: ink } : ink) });
    return this;
  }

  /** A picture by its name, in its own size unless told otherwise; nothing when it is not loaded. */
  picture(picture: string | LoadedPicture, x: number, y: number, width?: number, height?: number, alpha = 1): this {
    const loaded = typeof picture === 'string' ? runtime.pictures.find(picture) : picture;
    if (!loaded) return this;
    if (!this.shown.has(loaded)) {
      this.shown.add(loaded);
      runtime.pictures.hold(loaded);
    }
    const across = (width ?? loaded.width) / loaded.width;
    const down = (height ?? loaded.height) / loaded.height;
    const { texture } = loaded;
    this.pen.setFillStyle({ alpha });
    this.pen.texture(texture, '#ffffff', x + loaded.x * across, y + loaded.y * down, texture.width * across, texture.height * down);
    return this;
  }

  /** Cuts a circle out of everything that is drawn, also later; touches fall through it to what lies behind. */
  hole(x: number, y: number, radius: number): this {
    this.holes.push([x, y, radius]);
    if (!this.holePen) {
      this.holePen = new Graphics();
      this.addChild(this.holePen);
      this.pen.setMask({ mask: this.holePen, inverse: true });
    }
    this.holePen.circle(x, y, radius).fill('#ffffff');
    return this;
  }

  override destroy(): void {
    this.letGo();
    super.destroy();
  }

  /** Whether it only shows where another node shows. */
  private get isMask(): boolean {
    return !this.includeInBuild;
  }

  private letGo(): void {
    for (const picture of this.shown) runtime.pictures.release(picture);
    this.shown.clear();
  }

  override hits(x: number, y: number): boolean {
    return super.hits(x, y) && !this.holes.some(([holeX, holeY, radius]) => Math.hypot(x - holeX, y - holeY) < radius);
  }
}
