import {
  BatchableSprite,
  CanvasPool,
  ExtensionType,
  extensions,
  TexturePool,
  type BatcherPipe,
  type InstructionSet,
  type Renderer,
  type Texture,
} from 'pixi.js';
import { SelfSized } from '../SelfSized';
import type { Block, Placed } from './lines';
import { widthOf } from './look';

/** Letters that are painted on one texture: texts of a line or two have one tile, long ones several. */
interface Tile {
  placed: Placed[];
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** Longest side of a tile in device pixels. */
const LONGEST = 2048;

/** A painted tile, shared by all nodes that show the same. */
interface Painting {
  key: string;
  texture: Texture;
  users: number;
}

/** A node whose own drawing is a text. What it shows is painted when it first comes to the screen. */
export abstract class Lettering extends SelfSized {
  /** @internal */
  override renderPipeId = 'letters';
  /** @internal */
  block: Block = { width: 0, height: 0, placed: [] };
  /** @internal Counts the changes of the block. */
  edition = 0;
  /** @internal Where the block lies in the node. */
  readonly blockAt = { x: 0, y: 0 };

  /** Shows a text that was laid out. */
  protected setBlock(block: Block): void {
    this.block = block;
    this.edition++;
  }

  /** @internal Has it painted anew, because the pixels of the screen changed. */
  repaint(): void {
    this.edition++;
    this.onViewUpdate();
  }

  protected moveBlock(x: number, y: number): void {
    this.blockAt.x = x;
    this.blockAt.y = y;
    this.onViewUpdate();
  }
}

/** What one renderer keeps for one node. */
class Drawn {
  tiles: Tile[] = [];
  sprites: BatchableSprite[] = [];
  paintings: Painting[] = [];
  edition = -1;

  constructor(
    readonly node: Lettering,
    private readonly pipe: LetterPipe,
  ) {}

  destroy(): void {
    this.pipe.forget(this);
  }
}

/** Draws texts. Equal ones share a texture; one that changes is painted over where it stands, so that a counter costs little. */
class LetterPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'letters' } as const;

  private readonly all = new Set<Drawn>();
  private readonly paintings = new Map<string, Painting>();

  constructor(private readonly renderer: Renderer) {
    renderer.runners.resolutionChange.add(this);
    renderer.runners.contextChange.add(this);
  }

  addRenderable(node: Lettering, instructions: InstructionSet): void {
    const drawn = this.drawnOf(node);
    this.paint(drawn);
    this.place(drawn);
    for (const sprite of drawn.sprites) this.batches.addToBatch(align(sprite), instructions);
  }

  /** Whether the order of drawing must be made anew: when letters came to a texture that was not there. */
  validateRenderable(node: Lettering): boolean {
    const drawn = this.drawnOf(node);
    const before = drawn.sprites.length;
    this.paint(drawn);
    return (
      drawn.sprites.length !== before || drawn.sprites.some((sprite, index) => !sprite._batcher?.checkAndUpdateTexture(sprite, drawn.paintings[index].texture))
    );
  }

  updateRenderable(node: Lettering): void {
    const drawn = this.drawnOf(node);
    // A text that only moved lies in its node as before.
    if (node.didViewUpdate) this.place(drawn);
    for (const sprite of drawn.sprites) sprite._batcher.updateElement(align(sprite));
  }

  resolutionChange(): void {
    for (const { node } of this.all) node.repaint();
  }

  /** The textures are gone with the context. */
  contextChange(): void {
    for (const { node } of [...this.all]) node.unload();
  }

  forget(drawn: Drawn): void {
    this.all.delete(drawn);
    for (const painting of drawn.paintings) this.release(painting);
    drawn.paintings = [];
  }

  destroy(): void {
    for (const drawn of [...this.all]) this.forget(drawn);
  }

  private get batches(): BatcherPipe {
    return this.renderer.renderPipes.batch as BatcherPipe;
  }

  private drawnOf(node: Lettering): Drawn {
    const { uid } = this.renderer;
    const present = node._gpuData[uid] as unknown as Drawn | undefined;
    if (present) return present;
    const drawn = new Drawn(node, this);
    this.all.add(drawn);
    node._gpuData[uid] = drawn as never;
    return drawn;
  }

  private paint(drawn: Drawn): void {
    const { node } = drawn;
    if (drawn.edition === node.edition) return;
    drawn.edition = node.edition;
    const { resolution } = this.renderer;
    drawn.tiles = tilesOf(node.block, resolution);
    const before = drawn.paintings;
    drawn.paintings = drawn.tiles.map((tile, index) => this.painting(tile, resolution, before[index]));
    for (const painting of before) this.release(painting);
    drawn.sprites.length = Math.min(drawn.sprites.length, drawn.tiles.length);
    while (drawn.sprites.length < drawn.tiles.length) {
      const sprite = new BatchableSprite();
      sprite.renderable = node as never;
      sprite.transform = node.groupTransform;
      sprite.bounds = { minX: 0, maxX: 0, minY: 0, maxY: 0 };
      drawn.sprites.push(sprite);
    }
  }

  private place({ node, sprites, tiles, paintings }: Drawn): void {
    const { x, y } = node.blockAt;
    sprites.forEach((sprite, index) => {
      const { left, top } = tiles[index];
      const { texture } = paintings[index];
      sprite.texture = texture;
      sprite.bounds.minX = x + left;
      sprite.bounds.minY = y + top;
      sprite.bounds.maxX = x + left + texture.frame.width;
      sprite.bounds.maxY = y + top + texture.frame.height;
    });
  }

  /** The texture of a tile: one that shows the same already, or the node's last one when nobody else needs it, or a new one. */
  private painting(tile: Tile, resolution: number, before: Painting | undefined): Painting {
    const key = keyOf(tile, resolution);
    let painting = this.paintings.get(key);
    if (!painting) {
      const wide = Math.ceil((tile.right - tile.left) * resolution);
      const high = Math.ceil((tile.bottom - tile.top) * resolution);
      const { canvas, context } = CanvasPool.getOptimalCanvasAndContext(wide, high);
      context.scale(resolution, resolution);
      context.translate(-tile.left, -tile.top);
      drawLetters(context as CanvasRenderingContext2D, tile.placed);
      const { width, height } = TexturePool.getOptimalSize(wide / resolution, high / resolution, resolution);
      const reused =
        before?.users === 1 &&
        before.texture.source.pixelWidth === width &&
        before.texture.source.pixelHeight === height &&
        before.texture.source.resolution === resolution;
      if (reused) this.paintings.delete(before.key);
      const texture = reused ? before.texture : TexturePool.getOptimalTexture({ width: wide / resolution, height: high / resolution, resolution });
      painting = reused ? Object.assign(before, { key }) : { key, texture, users: 0 };
      texture.frame.width = wide / resolution;
      texture.frame.height = high / resolution;
      texture.updateUvs();
      const { source } = texture;
      source.uploadMethodId = 'image';
      source.resource = canvas;
      source.alphaMode = 'premultiply-alpha-on-upload';
      source.emit('update', source);
      this.renderer.texture.initSource(source);
      CanvasPool.returnCanvasAndContext({ canvas, context });
      this.paintings.set(key, painting);
    }
    painting.users++;
    return painting;
  }

  private release(painting: Painting): void {
    if (--painting.users) return;
    this.paintings.delete(painting.key);
    const { source } = painting.texture;
    source.resource = null;
    source.uploadMethodId = 'unknown';
    source.alphaMode = 'no-premultiply-alpha';
    TexturePool.returnTexture(painting.texture);
  }
}
extensions.add(LetterPipe);

/** Letters between two pixels would blur; those that grow or turn would tremble instead. */
function align(sprite: BatchableSprite): BatchableSprite {
  const { a, b, c, d } = sprite.transform;
  sprite.roundPixels = a === 1 && d === 1 && b === 0 && c === 0 ? 1 : 0;
  return sprite;
}

const keyOf = ({ placed, left, top }: Tile, resolution: number) =>
  placed.reduce((key, { text, look, x, y }) => `${key}|${look.id} ${x - left} ${y - top} ${text}`, String(resolution));

/** Gathers letters into tiles that a texture can hold. */
function tilesOf({ placed }: Block, resolution: number): Tile[] {
  const longest = LONGEST / resolution;
  const tiles: Tile[] = [];
  for (const piece of placed.flatMap((one) => (one.picture || !one.text.trim() ? [] : shorten(one, longest / 2)))) {
    const { size, stroke } = piece.look;
    const room = Math.ceil(stroke / 2 + size * 0.15);
    const box = {
      left: Math.floor(piece.x) - room,
      top: Math.floor(piece.y - size) - room,
      right: Math.ceil(piece.x + piece.width) + room,
      bottom: Math.ceil(piece.y + size * 0.35) + room,
    };
    const tile = tiles.at(-1);
    const joined = tile && {
      left: Math.min(tile.left, box.left),
      top: Math.min(tile.top, box.top),
      right: Math.max(tile.right, box.right),
      bottom: Math.max(tile.bottom, box.bottom),
    };
    if (joined && joined.right - joined.left <= longest && joined.bottom - joined.top <= longest) {
      tile.placed.push(piece);
      Object.assign(tile, joined);
    } else tiles.push({ placed: [piece], ...box });
  }
  return tiles;
}

/** Cuts a piece that is too long for a texture. */
function shorten(piece: Placed, longest: number): Placed[] {
  if (piece.width <= longest) return [piece];
  const letters = [...piece.text];
  const half = letters.length >> 1;
  const width = widthOf(letters.slice(0, half).join(''), piece.look);
  return [
    ...shorten({ ...piece, text: letters.slice(0, half).join(''), width }, longest),
    ...shorten({ ...piece, text: letters.slice(half).join(''), x: piece.x + width, width: piece.width - width }, longest),
  ];
}

/** By how much of their size bold letters are thicker. */
const BOLD = 0.02;

/** All outlines first, so that none lies over the letter before. */
function drawLetters(pen: CanvasRenderingContext2D, placed: Placed[]): void {
  pen.lineJoin = 'round';
  for (const { text, look, x, y } of placed) {
    if (!look.stroke) continue;
    pen.font = look.font;
    pen.lineWidth = look.stroke;
    pen.strokeStyle = look.strokeColor;
    pen.strokeText(text, x, y);
  }
  for (const { text, look, x, y, width } of placed) {
    pen.font = look.font;
    pen.fillStyle = look.color;
    pen.fillText(text, x, y);
    if (look.bold) {
      pen.lineWidth = look.size * BOLD;
      pen.strokeStyle = look.color;
      pen.strokeText(text, x, y);
    }
    if (look.underline) pen.fillRect(x, y + look.size * 0.12, width, Math.max(1, look.size / 14));
  }
}
