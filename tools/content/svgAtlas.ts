import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readFileSync, readdirSync, renameSync, rmSync, statSync, utimesSync, writeFileSync } from 'node:fs';
import { basename, dirname, join } from 'node:path';
import { MaxRectsPacker } from 'maxrects-packer/dist/maxrects-packer.mjs';
import sharp, { type CreateRaw } from 'sharp';
import type { Recipe } from '../../content/pictures/recipe';
import { PICTURE_DENSITY, type AtlasFile } from '../../src/engine/assets/atlasFormat';
import { diskReason } from '../../server/node/disk';
import { isWritten, root, type Output } from './Output';
import { drawRecipe, type Drawing } from './svgDraw';
import { DrawingQueue } from './svgQueue';

/** A recipe, the name that asks for it and the file that people edit. */
export interface Entry {
  name: string;
  file: string;
  recipe: Recipe;
}

/** Widest and highest sheet; phones have textures of this size at least. */
const SHEET = 2048;
/** Raise it when the drawing or packing below changes its result: what the cache holds is then drawn anew. */
const VERSION = 4;
/** Days after which a drawing that nobody wanted leaves the cache. */
const KEPT_DAYS = 7;

const versions = ['@resvg/resvg-js', 'sharp', '@iconify-json/fluent-emoji'].map((name) => (JSON.parse(readFileSync(join(root, 'node_modules', name, 'package.json'), 'utf8')) as { version: string }).version);

/** Draws entries and writes them as an atlas at an address ("…/name.atlas"), its sheets beside it. */
export async function writeAtlas(output: Output, address: string, entries: Entry[]): Promise<void> {
  const name = basename(address, '.atlas');
  await writeCached(output, address, entries, (drawings) => pack(name, drawings));
}

/** Draws a picture that is a file of its own. */
export async function writePicture(output: Output, address: string, entry: Entry): Promise<void> {
  // A file tells no place on a page: it keeps its size whatever lies at its edges.
  await writeCached(output, address, [{ ...entry, recipe: { ...entry.recipe, whole: true } }], async ([[, drawing]]) => ({ [basename(address)]: await encode(drawing, { subsample: false, light: entry.recipe.light }) }));
}

type Files = Record<string, string | Buffer>;
type Drawn = [entry: Entry, drawing: Drawing];

/** Writes the files that come from some entries, beside the address: out of the cache when they were made before. */
async function writeCached(output: Output, address: string, entries: Entry[], make: (drawings: Drawn[]) => Promise<Files>): Promise<void> {
  const state = JSON.stringify([VERSION, PICTURE_DENSITY, versions, basename(address), entries.map(({ name, recipe }) => [name, recipe])]);
  const shelf = join(output.cache, 'pictures', createHash('sha1').update(state).digest('hex'));
  if (!existsSync(shelf) || !readdirSync(shelf).every((file) => isWritten(join(shelf, file)))) {
    rmSync(shelf, { recursive: true, force: true });
    const drawings = await drawAll(output, entries);
    if (drawings.length < entries.length) return;
    // Another build may be at the same work: a shelf appears whole or not at all.
    const unfinished = `${shelf}-${process.pid}`;
    mkdirSync(unfinished, { recursive: true });
    for (const [file, data] of Object.entries(await make(drawings))) writeFileSync(join(unfinished, file), data);
    if (existsSync(shelf)) rmSync(unfinished, { recursive: true });
    else renameSync(unfinished, shelf);
  }
  const now = new Date();
  utimesSync(shelf, now, now);
  for (const file of readdirSync(shelf)) output.write(`${dirname(address)}/${file}`, readFileSync(join(shelf, file)));
}

/** Forgets drawings that no build has used for some days. */
export function tidyCache(output: Output): void {
  const folder = join(output.cache, 'pictures');
  const old = Date.now() - KEPT_DAYS * 24 * 3600 * 1000;
  for (const shelf of existsSync(folder) ? readdirSync(folder) : []) {
    const path = join(folder, shelf);
    if ((statSync(path, { throwIfNoEntry: false })?.mtimeMs ?? Infinity) < old) rmSync(path, { recursive: true, force: true });
  }
}

let queue: DrawingQueue | undefined;
const queueOf = (output: Output) => (queue ??= new DrawingQueue(join(output.cache, 'drawing')));

/** After a build that the renderer ended: draws what it was at, one by one, so that the last line names the picture. */
export async function findCulprit(output: Output, entries: Map<string, Entry>): Promise<void> {
  const turns = queueOf(output);
  for (const name of turns.lastWords()) {
    const entry = entries.get(name);
    if (!entry) continue;
    console.log(`The last build was broken off while it drew ${name}. If this is the last line, something in that picture lies too far outside it.`);
    await turns.draw(name, () => drawRecipe(entry.recipe, output.cache)).catch(() => undefined);
  }
}

/** Draws every entry, notes the mistakes and leaves those entries out. */
async function drawAll(output: Output, entries: Entry[]): Promise<Drawn[]> {
  const turns = queueOf(output);
  const drawn = await Promise.all(
    entries.map(async (entry): Promise<Drawn | undefined> => {
      try {
        return [entry, await turns.draw(entry.name, () => drawRecipe(entry.recipe, output.cache))];
      } catch (error) {
        if (diskReason(error)) throw error;
        output.problem(entry.file, entry.name, (error as Error).message);
        return undefined;
      }
    }),
  );
  return drawn.filter((one) => one !== undefined);
}

/** Fine colour edges cost half of the time; they show on signs and icons, not on landscapes. Light is kept as it shines on black: soft alpha takes most of a file. */
function encode({ width, height, pixels }: Pick<Drawing, 'width' | 'height' | 'pixels'>, { subsample = true, light = false } = {}): Promise<Buffer> {
  const image = sharp(pixels, { raw: { width, height, channels: 4, premultiplied: !light } as CreateRaw });
  return (light ? image.removeAlpha() : image).webp({ quality: light ? 84 : 90, alphaQuality: 100, smartSubsample: subsample }).toBuffer();
}

async function pack(name: string, drawn: Drawn[]): Promise<Files> {
  const packer = new MaxRectsPacker(SHEET, SHEET, 1, { smart: true, pot: false, square: false, allowRotation: false });
  // Equal drawings (left and right limbs, digits of two strips) share one place.
  const places = new Map<string, { width: number; height: number; x?: number; y?: number; sheet?: number; drawing: Drawing }>();
  const keys = drawn.map(([, drawing]) => {
    const key = createHash('sha1').update(`${drawing.width} `).update(drawing.pixels).digest('hex');
    // One pixel around each picture repeats its edge, so that pictures that touch on the screen show no seam.
    if (!places.has(key)) places.set(key, { width: drawing.width + 2, height: drawing.height + 2, drawing });
    return key;
  });
  packer.addArray([...places.values()] as never);
  const [[{ recipe: { density, light } }]] = drawn;
  const atlas: AtlasFile = { sheets: packer.bins.map((_, i) => `${name}-${i}.webp`), ...(density && { density }), ...(light && { light }), pictures: {} };
  const files: Files = {};
  await Promise.all(
    packer.bins.map(async (bin, sheet) => {
      const pixels = Buffer.alloc(bin.width * bin.height * 4);
      for (const place of bin.rects as unknown as Required<{ x: number; y: number; sheet: number; drawing: Drawing }>[]) {
        place.sheet = sheet;
        copy(place.drawing, pixels, bin.width, place.x + 1, place.y + 1);
      }
      files[atlas.sheets[sheet]] = await encode({ width: bin.width, height: bin.height, pixels }, { light });
    }),
  );
  drawn.forEach(([{ name: picture, recipe }, drawing], i) => {
    const { x = 0, y = 0, sheet = 0 } = places.get(keys[i])!;
    atlas.pictures[picture] = {
      sheet,
      frame: [x + 1, y + 1, drawing.width, drawing.height],
      size: recipe.size,
      at: [drawing.x / (density ?? PICTURE_DENSITY), drawing.y / (density ?? PICTURE_DENSITY)],
      ...(recipe.slice && { slice: recipe.slice }),
    };
  });
  return { ...files, [`${name}.atlas`]: JSON.stringify(atlas) };
}

/** Lays a drawing on a sheet and repeats its edge pixels once around it. */
function copy({ width, height, pixels }: Drawing, sheet: Buffer, sheetWidth: number, x: number, y: number): void {
  for (let row = -1; row <= height; row++) {
    const from = Math.min(Math.max(row, 0), height - 1) * width * 4;
    const to = ((y + row) * sheetWidth + x) * 4;
    pixels.copy(sheet, to, from, from + width * 4);
    pixels.copy(sheet, to - 4, from, from + 4);
    pixels.copy(sheet, to + width * 4, from + (width - 1) * 4, from + width * 4);
  }
}
