// What content is built from beyond its own folder. Runs before any package is there, so it imports none.
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));

/** Whether a file is a module of the game or its content: no test, and nothing that an editor has hidden beside it. */
export const isModule = (file) => /(^|[\\/])[^.\\/][^\\/]*(?<!\.test)\.ts$/.test(file);

/** The modules below some folders, by their paths in the project; or a single one. */
const modulesIn = (places) =>
  places.flatMap((place) =>
    place.endsWith('.ts') ? place : readdirSync(join(root, place), { recursive: true }).flatMap((file) => (isModule(file) ? join(place, file) : [])),
  );

/** The modules below some folders, and all that they import. What they only take types from changes no result. */
export function importsOf(places) {
  const found = new Set();
  const visit = (file) => {
    if (found.has(file)) return;
    found.add(file);
    for (const [, path] of readFileSync(join(root, file), 'utf8').matchAll(/^(?:import|export) (?!type )[^;']*'(\.[^']+)'/gm)) {
      const module = join(file, '..', path);
      const there = [`${module}.ts`, join(module, 'index.ts')].find((name) => existsSync(join(root, name)));
      if (there) visit(there);
    }
  };
  modulesIn(places).forEach(visit);
  return [...found];
}

/** Everything of a kind that is written in the modules below some folders. */
function wordsIn(folders, kind) {
  const words = new Set();
  for (const file of modulesIn(folders)) for (const [word] of readFileSync(join(root, file), 'utf8').matchAll(kind)) words.add(word);
  return [...words].sort();
}

/** Every letter beyond the Latin ones: players may read it. */
export const lettersIn = (folders) => wordsIn(folders, /[\u2010-\uffef]/g);

/** One text that changes when a file below these folders (or one of these files) does. */
export function stateOf(paths) {
  const hash = createHash('sha1');
  const visit = (path) => {
    const info = statSync(join(root, path), { throwIfNoEntry: false });
    if (!info?.isDirectory()) return void hash.update(`${path} ${info?.size} ${info?.mtimeMs}\n`);
    // What begins with a dot is an editor's own.
    const names = readdirSync(join(root, path)).filter((name) => !name.startsWith('.'));
    for (const name of names.sort()) visit(`${path}/${name}`);
  };
  paths.forEach(visit);
  return hash.digest('hex');
}

/** What content changes with: its files, what these import from the game, the fields of objects, the names of pages, the icons that the game names, and the letters that fonts need. */
export function contentState() {
  const modules = importsOf(['content', 'tools/content']).filter((file) => /^src\W/.test(file));
  const pages = modulesIn(['src/game/gui/page']);
  const words = [pages.sort(), wordsIn(['src/game'], /ui\/emoji\/[\w-]+/g), lettersIn(['src', 'server'])];
  return (
    stateOf(['content', 'tools/content', 'tools/content.ts', 'src/game/object/slots', 'package-lock.json', ...modules]) +
    createHash('sha1').update(words.join(' ')).digest('hex')
  );
}
