/*
 * Turns what the build has made into union types and one interface, so that a wrong name in code
 * fails to compile. Atlases come from the addresses in the output and pictures from the list in
 * the cache, so both must be there before this runs. Pages need a number in PageDef and a file of
 * the same name.
 */
import { readdirSync } from 'node:fs';
import { basename, join, relative } from 'node:path';
import { PageDef } from '../../src/game/gui/PageDef';
import { root, writeChanged, type Output } from './Output';
import { pictureNames } from './pictureNames';
import { readTexts } from './texts';

/** Writes src/ui/names.d.ts: which atlases, pictures and texts there are, and what each page is, so that the compiler checks what code names. */
export async function buildNames(output: Output): Promise<void> {
  // An address that does not match gives an empty list, which flatMap drops.
  const atlases = output.addresses().flatMap((address) => /^common\/res\/atlas\/ui\/(.+)\.atlas$/.exec(address)?.[1] ?? []);
  const folder = join(root, 'src/game/gui/page');
  // Maps the bare file name to an import path as seen from src/ui: bag/BagPage.ts in the page
  // folder becomes ../game/gui/page/bag/BagPage. Backslashes are turned because import paths need
  // forward ones.
  const files = new Map(readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((path) => [basename(path, '.ts'), relative(join(root, 'src/ui'), join(folder, path)).replaceAll('\\', '/').replace(/\.ts$/, '')]));
  // A page without a file is left out, as an import of it would not resolve.
  const pages = PageDef.all().flatMap(([id, name]) => (name && files.has(name) ? `  ${id}: import('${files.get(name)}').${name};` : []));
  const text = [
    '// Made from what content/ and src/game/gui/page hold.',
    "import type { Made } from '../game/PathConst';",
    '',
    '/** Atlases that a page can hold. */',
    `export type AtlasName = ${atlases.map((name) => `'${name}'`).join(' | ')};`,
    '',
    '/** Pictures by their names. One that is put together when the game runs begins with Path.ui or Path.icon: `${Path.ui}tongyong/item_${type}.png`. */',
    `export type PictureName =\n  | \`\${Made}\${string}\`\n${[...pictureNames(output)].map((name) => `  | '${name}'`).join('\n')};`,
    "declare module '../engine/skin' {\n  interface KnownPictures {\n    names: PictureName;\n  }\n}",
    '',
    '/** Numbers of texts. */',
    `export type TextId = ${[...(await readTexts(output)).keys()].sort((a, b) => a - b).join(' | ')};`,
    '',
    '/** The class of each page that is built, by its number. */',
    `export interface PageTypes {\n${pages.join('\n')}\n}`,
    '',
  ];
  writeChanged(join(root, 'src/ui/names.d.ts'), text.join('\n'));
}
