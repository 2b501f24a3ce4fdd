import { readFileSync, readdirSync } from 'node:fs';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { isModule } from '../../tools/contentInputs.mjs';

// "ui/emoji/<icon>.png" is that icon of the emoji set, 64 × 64; "ui/emoji/<icon>_120.png" is 120 × 120.
// There are thousands, so only those are drawn that a scene, a table or the game's code names.

const NAME = /ui\/emoji\/[a-z0-9-]+?(?:_\d+)?\.png/g;

const names = new Set<string>();
function collect(text: string): void {
  for (const [name] of text.matchAll(NAME)) names.add(name);
}

/** TypeScript files below a folder; none when it is not there yet. */
function filesIn(folder: string): string[] {
  const path = fileURLToPath(new URL(folder, import.meta.url));
  try {
    return readdirSync(path, { recursive: true, encoding: 'utf8' }).filter(isModule).map((file) => `${path}/${file}`);
  } catch {
    return [];
  }
}
for (const file of [...filesIn('../tables'), ...filesIn('../../src/game')]) collect(readFileSync(file, 'utf8'));
// Scenes put names together, so they are read as they come out.
for (const file of filesIn('../scenes')) collect(JSON.stringify(((await import(pathToFileURL(file).href)) as { scenes?: unknown }).scenes ?? {}));

/** Sorted, so that the atlas stays the same when a name only moves from one file to another. */
export const usedEmoji = [...names].sort();
