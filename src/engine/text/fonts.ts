import type { Loader } from '../assets/Loader';
import { runtime } from '../runtime';
import { CHINESE, forgetWidths, LATIN, PIECES } from './look';

/** Unicode ranges of the pieces of fonts that are loaded when a text needs them, by file name. */
export type FontPieces = Record<string, string>;

/** Each font serves for bold letters too: what a browser makes of one by itself clogs Chinese letters. */
const WEIGHTS = '100 900';

/** Letters that are there, or that no font of ours has. Empty as long as the fonts are not loaded. */
const known = new Set<string>();
/** Letters that are on their way. */
const coming = new Map<string, Promise<void>>();
let files: Loader | undefined;
let pieces: Promise<void> | undefined;

/** Loads the fonts; before that, letters look and measure differently. A font that can't be had leaves its letters to the system. */
export async function loadFonts(loader: Loader): Promise<void> {
  files = loader;
  const [letters] = await Promise.all([
    loader.load('fonts/letters.json') as Promise<string | null>,
    // Quotes, dashes and dots belong to the Chinese font: they are as wide as its letters.
    loadFont(loader, LATIN, 'fonts/latin.woff2', 'U+0-200F'),
    loadFont(loader, CHINESE, 'fonts/chinese.woff2', 'U+0-10FFFF'),
  ]);
  for (const letter of letters ?? '') known.add(letter);
  forgetWidths();
}

async function loadFont(loader: Loader, family: string, address: string, unicodeRange: string): Promise<void> {
  const data = (await loader.load(address, { kind: 'binary' })) as ArrayBuffer | null;
  loader.free(address);
  if (!data) return;
  const font = new FontFace(family, data, { unicodeRange, weight: WEIGHTS });
  document.fonts.add(font);
  await font.load().catch((error) => runtime.log(`"${address}" is no font: ${error}`));
}

/** Loads the rare letters of a text, such as a player's name, and says when they can be drawn; nothing when all are there. */
export function loadLetters(text: string): Promise<void> | undefined {
  if (!known.size) return undefined;
  const rare = [...text].filter((letter) => letter > '\u00ff' && !known.has(letter));
  if (!rare.length) return undefined;
  const missing = rare.filter((letter) => !coming.has(letter));
  if (missing.length) {
    const loading = load(missing.join('')).finally(() => {
      for (const letter of missing) {
        coming.delete(letter);
        known.add(letter);
      }
      forgetWidths();
    });
    for (const letter of missing) coming.set(letter, loading);
  }
  return Promise.all(rare.map((letter) => coming.get(letter))).then(() => undefined);
}

async function load(letters: string): Promise<void> {
  pieces ??= files!.load('fonts/pieces.json').then((ranges) => {
    for (const [file, unicodeRange] of Object.entries((ranges ?? {}) as FontPieces)) {
      document.fonts.add(new FontFace(PIECES, `url("${files!.formatURL(`fonts/${file}`)}")`, { unicodeRange, weight: WEIGHTS }));
    }
  });
  await pieces;
  // The browser knows which pieces hold them, and fetches those alone.
  await document.fonts.load(`20px '${PIECES}'`, letters).catch(() => runtime.log(`No font for "${letters}" could be loaded.`));
}
