import { readFileSync, readdirSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import type { Recipes } from './recipe';
import { icon } from './shapes';

// "ui/emoji/<icon>.png" is that icon of the emoji set, 64 × 64; "ui/emoji/<icon>_120.png" is 120 × 120.
// There are thousands, so only those are drawn that a scene, a table or the game's code names.

const NAME = /ui\/emoji\/([a-z0-9-]+?)(?:_(\d+))?\.png/g;

const recipes: Recipes = {};
for (const folder of ['../scenes', '../tables', '../../src/game']) {
  const path = fileURLToPath(new URL(folder, import.meta.url));
  for (const file of files(path)) {
    for (const [name, emoji, size = '64'] of readFileSync(file, 'utf8').matchAll(NAME)) recipes[name] = { size: [+size, +size], svg: icon(emoji, +size) };
  }
}

function files(folder: string): string[] {
  try {
    return readdirSync(folder, { recursive: true, withFileTypes: true }).filter((file) => file.isFile() && /\.(ts|json|csv)$/.test(file.name)).map((file) => `${file.parentPath}/${file.name}`);
  } catch {
    return []; // a folder that is not there yet names nothing
  }
}

/** Sorted, so that the atlas stays the same when a name only moves from one file to another. */
export const pictures: Recipes = Object.fromEntries(Object.entries(recipes).sort(([a], [b]) => (a < b ? -1 : 1)));
