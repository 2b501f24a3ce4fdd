import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { textBlock } from './textBlock';
import type { Output } from './Output';
import { readTexts, textLines } from './texts';

/** The folder of the one language, whose files stand in for those of the common folder. */
const language = 'tw/';

/** Writes the language pack and the list of all files. The last step: it must see what the others have made. */
export async function buildFiles(output: Output): Promise<void> {
  const texts = await readTexts(output);
  const paths = output.addresses().flatMap((address) => (address.startsWith(language) ? [address.slice(language.length)] : []));
  // The second block holds texts for results of operations; the game has none that need one.
  output.write(`${language}langpack_1000.bin`, Buffer.concat([textBlock(paths.join('\r\n')), textBlock(''), textBlock(textLines(texts))]));

  const files = output.addresses().filter((address) => address.includes('/'));
  const versions = files.map((address) => `${address} ${version(readFileSync(join(output.folder, address)))}`);
  // The scenes have no version of their own, but that of the whole changes with them.
  const whole = [...versions, version(readFileSync(join(output.folder, 'ui.json')))].join('\n');
  output.write('version.bin', textBlock(['velmora', version(whole), `${versions.length}`, ...versions].join('\n')));
}

const version = (content: string | Uint8Array) => createHash('sha1').update(content).digest('hex').slice(0, 7);
