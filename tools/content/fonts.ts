import { createHash } from 'node:crypto';
import { readFileSync, rmSync } from 'node:fs';
import { createRequire } from 'node:module';
import { join } from 'node:path';
import subsetFont from 'subset-font';
import { always, chinese, latin, pieces } from '../../content/fonts/fonts';
import type { FontPieces } from '../../src/engine/text/fonts';
import { lettersIn } from '../contentInputs.mjs';
import { isWritten, writeChanged, type Output } from './Output';

const find = createRequire(import.meta.url).resolve;

/** Where a Chinese letter may stand that a player reads: in what the game is made of, also in its code. */
const sources = ['content', 'src', 'server'];

/** Writes the fonts that the game loads: the letters of its texts at once, all others in pieces for names and messages. */
export async function buildFonts(output: Output): Promise<void> {
  const letters = [...new Set([...always, ...lettersIn(sources)])].sort().join('');
  output.write('common/fonts/latin.woff2', readFileSync(find(latin)));
  output.write('common/fonts/chinese.woff2', await subset(output, letters));
  output.write('common/fonts/letters.json', JSON.stringify(letters));
  const ranges: FontPieces = {};
  for (const { from, file, leave } of pieces) {
    const all = JSON.parse(readFileSync(find(`${from}/unicode.json`), 'utf8')) as Record<string, string>;
    for (const [key, range] of Object.entries(all)) {
      const piece = key.replace(/[[\]]/g, '');
      if (leave.includes(piece)) continue;
      const name = file.replace('{piece}', piece);
      output.write(`common/fonts/${name}`, readFileSync(find(`${from}/files/${name}`)));
      ranges[name] = range;
    }
  }
  output.write('common/fonts/pieces.json', JSON.stringify(ranges));
}

/** The Chinese font with these letters alone; made anew only when they changed. */
async function subset(output: Output, letters: string): Promise<Buffer> {
  const font = readFileSync(find(chinese));
  const folder = join(output.cache, 'fonts');
  const path = join(folder, `${createHash('sha1').update(font).update(letters).digest('hex')}.woff2`);
  if (!isWritten(path)) {
    const made = await subsetFont(font, letters, { targetFormat: 'woff2' });
    rmSync(folder, { recursive: true, force: true });
    writeChanged(path, made);
  }
  return readFileSync(path);
}
