import { Rectangle, Texture, type TextureSource } from 'pixi.js';
import { PICTURE_DENSITY, type AtlasFile, type Sides } from './atlasFormat';

/** Pictures that come and go together: those of an atlas, or a single file. */
export class PictureGroup {
  /** How many nodes show one of them; they never leave memory below their eyes. */
  users = 0;
  /** Somebody has loaded them and will say when they may go. */
  kept = false;
  /** Nobody showed one of them at the last sweep, nor since. */
  idle = false;
  readonly pictures = new Map<string, LoadedPicture>();

  constructor(
    readonly address: string,
    readonly sources: TextureSource[],
  ) {}

  /** Bytes that they take on the graphics card. */
  get size(): number {
    return this.sources.reduce((size, { pixelWidth, pixelHeight }) => size + pixelWidth * pixelHeight * 4, 0);
  }
}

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
  group: PictureGroup;
}

/** Brings pictures that nobody has loaded yet. */
export interface PictureSource {
  /** Loads what holds a picture; it is among the loaded ones afterwards, unless there is none, or nobody wants it any more. */
  bring(name: string, isWanted?: () => boolean): Promise<void>;
}

/** The pictures that are loaded, by the names under which code and scenes ask for them. */
export class Pictures {
  private loaded = new Map<string, LoadedPicture>();
  private groups = new Map<string, PictureGroup>();
  /** Where pictures come from that are not here; without one they stay away. */
  source: PictureSource | null = null;

  find(name: string): LoadedPicture | undefined {
    return this.loaded.get(name);
  }

  /** A picture by its name: at once when it is loaded, else when it is; null when there is none. */
  get(name: string, isWanted?: () => boolean): LoadedPicture | null | Promise<LoadedPicture | null> {
    const picture = this.loaded.get(name);
    if (picture || !this.source) return picture ?? null;
    return this.source.bring(name, isWanted).then(() => this.loaded.get(name) ?? null);
  }

  /** Keeps a picture in memory as long as somebody shows it; each hold wants its release. */
  hold(picture: LoadedPicture | null): void {
    if (!picture) return;
    picture.group.users++;
    picture.group.idle = false;
  }

  release(picture: LoadedPicture | null): void {
    if (picture) picture.group.users--;
  }

  /** Adds the pictures of an atlas; its sheets come in the order in which the file names them. */
  addAtlas(address: string, file: AtlasFile, sheets: TextureSource[]): PictureGroup {
    const group = this.add(address, sheets);
    for (const [name, picture] of Object.entries(file.pictures)) {
      const [x, y, width, height] = picture.frame.map((pixels) => pixels / (file.density ?? PICTURE_DENSITY));
      this.put(name, {
        texture: new Texture({ source: sheets[picture.sheet], frame: new Rectangle(x, y, width, height) }),
        width: picture.size[0],
        height: picture.size[1],
        x: picture.at[0],
        y: picture.at[1],
        slice: picture.slice,
        group,
      });
    }
    return group;
  }

  /** Adds a picture that is a file of its own. */
  addFile(name: string, source: TextureSource, address = name): PictureGroup {
    const group = this.add(address, [source]);
    this.put(name, { texture: new Texture({ source }), width: source.width, height: source.height, x: 0, y: 0, group });
    return group;
  }

  group(address: string): PictureGroup | undefined {
    return this.groups.get(address);
  }

  /** Lets go what was loaded on purpose. It leaves memory once nobody shows it. */
  free(address: string): void {
    const group = this.groups.get(address);
    if (!group) return;
    group.kept = false;
    if (!group.users) this.remove(group);
  }

  /** Removes what came for single nodes and has had no user since the sweep before this one. */
  sweep(): void {
    for (const group of this.groups.values()) {
      if (group.kept || group.users) continue;
      if (group.idle) this.remove(group);
      else group.idle = true;
    }
  }

  private add(address: string, sources: TextureSource[]): PictureGroup {
    const group = new PictureGroup(address, sources);
    this.groups.set(address, group);
    return group;
  }

  private put(name: string, picture: LoadedPicture): void {
    this.loaded.set(name, picture);
    picture.group.pictures.set(name, picture);
  }

  private remove(group: PictureGroup): void {
    this.groups.delete(group.address);
    for (const [name, picture] of group.pictures) {
      if (this.loaded.get(name) === picture) {
        // Another atlas may hold a copy of the picture.
        const copy = [...this.groups.values()].findLast(({ pictures }) => pictures.has(name))?.pictures.get(name);
        if (copy) this.loaded.set(name, copy);
        else this.loaded.delete(name);
      }
      picture.texture.destroy(false);
    }
    for (const source of group.sources) source.destroy();
  }
}
