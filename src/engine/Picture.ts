import { ExtensionType, extensions, NineSliceSpritePipe, Texture, type NineSliceGeometry, type NineSliceSprite, type Renderer } from 'pixi.js';
import { SelfSized } from './SelfSized';
import type { Sides } from './assets/atlasFormat';
import type { LoadedPicture } from './assets/Pictures';
import { runtime } from './runtime';
import type { Skin } from './skin';

/** What the renderer needs to know of a stretched picture, in its words. */
type Stretch = Pick<NineSliceSprite, 'width' | 'height' | 'leftWidth' | 'topHeight' | 'rightWidth' | 'bottomHeight' | 'originalWidth' | 'originalHeight'> & {
  anchor: { x: number; y: number };
};

interface Drawn {
  geometry: NineSliceGeometry;
  setTexture(texture: Texture): void;
}
const NineSlicePipe = NineSliceSpritePipe as unknown as new (renderer: Renderer) => { _updateBatchableSprite(picture: Picture, drawn: Drawn): void };

/** Draws pictures that keep their edges when they are stretched. */
class StretchPipe extends NineSlicePipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'stretch' };

  override _updateBatchableSprite(picture: Picture, drawn: Drawn): void {
    const { geometry } = drawn;
    const { shape, scale } = picture.stretch();
    geometry.update(shape);
    if (scale !== 1) {
      for (let index = 0; index < geometry.positions.length; index++) geometry.positions[index] *= scale;
      geometry.getBuffer('aPosition').update();
    }
    drawn.setTexture(picture._texture);
  }
}
extensions.add(StretchPipe);

/**
 * A picture, by its name in an atlas, by its file, or by an address outside.
 * Without a size of its own it takes the picture's. Where a picture can't be had its place stays empty.
 */
export class Picture extends SelfSized {
  /** @internal */
  override renderPipeId = 'sprite';
  /** @internal */
  _texture: Texture = Texture.EMPTY;
  /** @internal Where the texture is drawn, in its coordinates. */
  readonly visualBounds = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

  private shown: LoadedPicture | null = null;
  private wanted: Skin = '';
  private cuts: Sides | null = null;

  constructor(skin: Skin = '') {
    super();
    if (skin) this.skin = skin;
  }

  /** The picture's name; empty for none. A picture that is still to be loaded appears when it is there. */
  get skin(): Skin {
    return this.wanted;
  }

  set skin(name: Skin) {
    name ??= '';
    if (name === this.wanted) return;
    this.wanted = name;
    const isWanted = (): boolean => !this.destroyed && name === this.wanted;
    const picture = name ? runtime.pictures.get(name, isWanted) : null;
    if (!(picture instanceof Promise)) {
      this.show(picture);
      return;
    }
    // The old picture stays until the new one is there, or known to be missing.
    void picture.then((loaded) => {
      if (!isWanted()) return;
      this.show(loaded);
      this.emit('loaded' as never);
    });
  }

  /** The picture's own size in design pixels; 0 × 0 without one. */
  get sourceWidth(): number {
    return this.shown?.width ?? 0;
  }

  get sourceHeight(): number {
    return this.shown?.height ?? 0;
  }

  /** Cuts for stretching, in place of those that the picture brings: above, right, below, left. */
  get sizeGrid(): Sides | null {
    return this.cuts;
  }

  set sizeGrid(value: Sides | null) {
    this.cuts = value;
    this.redraw();
  }

  protected override contentSize(): { width: number; height: number } {
    return { width: this.sourceWidth, height: this.sourceHeight };
  }

  protected override contentChanged(): void {
    super.contentChanged();
    this.redraw();
  }

  override destroy(): void {
    runtime.pictures.release(this.shown);
    this.shown = null;
    super.destroy();
  }

  /** Shows a picture that is at hand already, such as a frame of an effect. */
  show(picture: LoadedPicture | null): void {
    runtime.pictures.hold(picture);
    runtime.pictures.release(this.shown);
    this.shown = picture;
    this.contentChanged();
  }

  /** @internal Its shadow counts too when it is drawn apart, for a filter. */
  protected override updateBounds(): void {
    const { minX, minY, maxX, maxY } = this.visualBounds;
    this._bounds.set(minX, minY, maxX, maxY);
  }

  /** @internal A picture that is cut in one direction only keeps the proportions of its ends: it is stretched at its own thickness and then scaled as a whole. */
  stretch(): { shape: Stretch; scale: number } {
    const { texture, x, y, width, height } = this.shown!;
    const [top, right, bottom, left] = this.cuts ?? this.shown!.slice!;
    const scale = top + bottom === 0 ? this.height / height : left + right === 0 ? this.width / width : 1;
    const drawnWidth = this.width / scale + texture.width - width;
    const drawnHeight = this.height / scale + texture.height - height;
    const shape = {
      width: drawnWidth,
      height: drawnHeight,
      originalWidth: texture.width,
      originalHeight: texture.height,
      leftWidth: left - x,
      topHeight: top - y,
      rightWidth: right + texture.width + x - width,
      bottomHeight: bottom + texture.height + y - height,
      anchor: { x: -x / drawnWidth, y: -y / drawnHeight },
    };
    return { shape, scale };
  }

  private redraw(): void {
    const picture = this.shown;
    const stretched = !!picture && !!(this.cuts ?? picture.slice) && (this.width !== picture.width || this.height !== picture.height);
    const pipe = stretched ? 'stretch' : 'sprite';
    if (pipe !== this.renderPipeId) {
      this.unload();
      this.renderPipeId = pipe;
      if (this.parentRenderGroup) this.parentRenderGroup.structureDidChange = true;
    }
    this._texture = picture?.texture ?? Texture.EMPTY;
    if (picture) {
      const across = this.width / picture.width;
      const down = this.height / picture.height;
      const bounds = this.visualBounds;
      bounds.minX = picture.x * across;
      bounds.minY = picture.y * down;
      bounds.maxX = bounds.minX + picture.texture.width * across;
      bounds.maxY = bounds.minY + picture.texture.height * down;
    }
    this.onViewUpdate();
  }
}
