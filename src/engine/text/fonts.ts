import { forgetWidths } from './look';

/** Unicode ranges of the pieces of fonts that are loaded when a text needs them, by file name. */
export type FontPieces = Record<string, string>;

const CHINESE = 'ZCOOL KuaiLe';
const LATIN = 'Baloo 2';
const PIECES = 'Velmora Pieces';

/** The first that has a letter draws it; the last ones are the system's, for what none of ours has. */
export const families = `'${LATIN}','${CHINESE}','${PIECES}','PingFang SC','Noto Sans CJK SC','Microsoft YaHei',sans-serif`;

/** Letters that are there, or that no font of ours has. Empty as long as the fonts are not loaded. */
const known = new Set<string>();
/** Letters that are on their way. */
const coming = new Map<string, Promise<void>>();
let addressOf = (path: string) => path;
let pieces: Promise<void> | undefined;

/** Loads the fonts; before that, letters look and measure differently. Without them the game goes on in the system's fonts. */
export async function loadFonts(address = addressOf): Promise<void> {
  addressOf = address;
  const [letters] = await Promise.all([
    read('letters.txt').then((answer) => answer.text()),
    // Quotes, dashes and dots belong to the Chinese font: they are as wide as its letters.
    face(LATIN, 'latin.woff2', 'U+0-200F').load(),
    face(CHINESE, 'chinese.woff2').load(),
  ]);
  for (const letter of letters) known.add(letter);
  forgetWidths();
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
  try {
    pieces ??= read('pieces.json').then(async (answer) => {
      for (const [file, range] of Object.entries((await answer.json()) as FontPieces)) face(PIECES, file, range);
    });
    await pieces;
    await document.fonts.load(`20px '${PIECES}'`, letters);
  } catch (error) {
    console.warn(`No font for "${letters}": ${error}`);
  }
}

function face(family: string, file: string, unicodeRange?: string): FontFace {
  const face = new FontFace(family, `url("${addressOf(`common/fonts/${file}`)}")`, unicodeRange ? { unicodeRange } : {});
  document.fonts.add(face);
  return face;
}

async function read(file: string): Promise<Response> {
  const answer = await fetch(addressOf(`common/fonts/${file}`));
  if (!answer.ok) throw new Error(`${file}: ${answer.status}`);
  return answer;
}
