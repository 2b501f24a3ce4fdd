import { Rectangle, Texture, type TextureSource } from 'pixi.js';
import { PICTURE_DENSITY, type AtlasFile, type Sides } from './atlasFormat';

/** A picture that is loaded and can be drawn. */
export interface LoadedPicture {
  texture: Texture;
  /** Laid-out size in design pixels, without the room that its shadow takes. */
  width: number;
  height: number;
  /** Where the texture starts, counted from the upper left corner of that size. */
  x: number;
  y: number;
  /** Cuts for stretching, from the edges of the size. */
  slice?: Sides;
}

/** Brings pictures that nobody has loaded yet. */
export interface PictureLoader {
  /** Loads the atlas or the file that holds a picture, and keeps it until it is released. Null when there is none. */
  hold(name: string): Promise<LoadedPicture | null>;
  release(name: string): void;
}

/** The pictures that are loaded, by the names under which code and scenes ask for them. */
export class Pictures {
  private loaded = new Map<string, LoadedPicture>();
  /** Asked for pictures that are not here; without one they stay away. */
  loader: PictureLoader | null = null;

  find(name: string): LoadedPicture | undefined {
    return this.loaded.get(name);
  }

  /** Adds the pictures of an atlas; its sheets come in the order in which the file names them. */
  addAtlas(file: AtlasFile, sheets: TextureSource[]): void {
    for (const [name, picture] of Object.entries(file.pictures)) {
      const [x, y, width, height] = picture.frame.map((pixels) => pixels / PICTURE_DENSITY);
      this.loaded.set(name, {
        texture: new Texture({ source: sheets[picture.sheet], frame: new Rectangle(x, y, width, height) }),
        width: picture.size[0],
        height: picture.size[1],
        x: picture.at[0],
        y: picture.at[1],
        slice: picture.slice,
      });
    }
  }

  /** Adds a picture that is a file of its own. */
  addFile(name: string, source: TextureSource): LoadedPicture {
    const picture = { texture: new Texture({ source }), width: source.width, height: source.height, x: 0, y: 0 };
    this.loaded.set(name, picture);
    return picture;
  }

  remove(names: Iterable<string>): void {
    for (const name of names) {
      this.loaded.get(name)?.texture.destroy(false);
      this.loaded.delete(name);
    }
  }
}
