import { readdirSync } from 'node:fs';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { isModule } from '../contentInputs.mjs';
import { root } from './Output';
import type { Output } from './Output';

const folder = join(root, 'content', 'texts');

let texts: Promise<Map<number, string>> | undefined;

/** Every text of the game by its number, from all files that hold some. */
export const readTexts = (output: Output): Promise<Map<number, string>> => (texts ??= collect(output));

async function collect(output: Output): Promise<Map<number, string>> {
  const texts = new Map<number, string>();
  for (const file of readdirSync(folder)
    .filter(isModule)
    .sort()
    .map((name) => join(folder, name))) {
    for (const record of Object.values((await import(pathToFileURL(file).href)) as Record<string, Record<number, string>>)) {
      for (const [number, text] of Object.entries(record)) {
        const id = Number(number);
        if (!(id > 0)) output.problem(file, number, 'the number of a text must be above 0');
        if (texts.has(id)) output.problem(file, number, `this number has a text already: ${texts.get(id)}`);
        if (text.includes('\\r')) output.problem(file, number, 'a backslash before an r would become a line break');
        texts.set(id, text);
      }
    }
  }
  return texts;
}

/** The texts as the language pack holds them, one a line. Lines end with both signs, so a text may hold either alone. */
export const textLines = (texts: Map<number, string>) =>
  [...texts]
    .sort(([a], [b]) => a - b)
    .map(([id, text]) => `${id}:${text.replaceAll('\r', '\\r')}`)
    .join('\r\n');
