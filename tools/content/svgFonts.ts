import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import { isWritten, writeChanged } from './Output';

const find = createRequire(import.meta.url).resolve;
const letters = (from: number, to: number) => Array.from({ length: to - from }, (_, i) => String.fromCharCode(from + i)).join('');

/**
 * The game's fonts as the renderer needs them: it reads truetype only. ZCOOL KuaiLe comes without Latin letters and digits,
 * because the renderer would else take whole mixed lines from it, and its zero looks like a box.
 */
const fonts = [
  { file: 'baloo.ttf', from: '@fontsource/baloo-2/files/baloo-2-latin-700-normal.woff2', letters: letters(0x20, 0x2000) },
  { file: 'kuaile.ttf', from: '@fontsource/zcool-kuaile/files/zcool-kuaile-chinese-simplified-400-normal.woff2', letters: letters(0x2000, 0xd800) + letters(0xf900, 0x10000) },
];

/** The font files for pictures that hold text, made once and kept in the cache folder. */
export async function fontFiles(cache: string): Promise<string[]> {
  return Promise.all(
    fonts.map(async (font) => {
      const path = join(cache, font.file);
      if (!isWritten(path)) writeChanged(path, await subsetFont(readFileSync(find(font.from)), font.letters, { targetFormat: 'truetype' }));
      return path;
    }),
  );
}
