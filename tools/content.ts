// Turns content/ into the files that the game loads. With --watch it goes on and does so again whenever something changes.
import { spawn } from 'node:child_process';
import { readdirSync, watch } from 'node:fs';
import { join } from 'node:path';
import { ContentError, Output, root } from './content/Output';
import { buildDeclarations } from './content/declarations';
import { buildFigures } from './content/figures';
import { buildFiles } from './content/files';
import { buildFonts } from './content/fonts';
import { buildIcon } from './content/icon';
import { buildNames } from './content/names';
import { buildParticles } from './content/particles';
import { buildPictures } from './content/pictures';
import { buildScenes } from './content/scenes';
import { buildShareList } from './content/share';
import { buildSounds } from './content/sounds';
import { buildTables } from './content/tables';

/** Each step builds one kind of content. The order matters only where a step checks names that an earlier one has made. */
const steps: [name: string, build: (output: Output) => void | Promise<void>][] = [
  ['declarations', buildDeclarations],
  ['pictures', buildPictures],
  ['icon', buildIcon],
  ['figures', buildFigures],
  ['particles', buildParticles],
  ['scenes', buildScenes],
  ['names', buildNames],
  ['sounds', buildSounds],
  ['tables', buildTables],
  ['share', buildShareList],
  ['fonts', buildFonts],
  // The last one: it lists what the others have written.
  ['files', buildFiles],
];

async function build(): Promise<boolean> {
  const output = new Output();
  try {
    for (const [name, step] of steps) {
      const start = performance.now();
      await step(output);
      const seconds = (performance.now() - start) / 1000;
      if (seconds > 1) console.log(`${name}: ${seconds.toFixed(1)} s`);
    }
    output.finish();
    return true;
  } catch (error) {
    console.error(error instanceof ContentError ? error.message : error);
    // What runs here has lost its types.
    if (!(error instanceof ContentError)) console.error('\nThe compiler may know better what is wrong in content/: npx tsc --noEmit');
    return false;
  }
}

/** Builds in a program of its own: this one has loaded the content's modules already and would not see that they changed. */
const buildAfresh = () =>
  new Promise<boolean>((done) => spawn(process.execPath, [...process.execArgv, process.argv[1]], { stdio: 'inherit' }).on('exit', (code) => done(code === 0)));

if (process.argv.includes('--watch')) {
  let running = false;
  let again = false;
  const change = async () => {
    again = true;
    if (running) return;
    running = true;
    while (again) {
      again = false;
      if (await buildAfresh()) console.log('Content is up to date.');
    }
    running = false;
  };
  watch(join(root, 'content'), { recursive: true }, change);
  // The compiler learns from the build what slots and messages give …
  for (const folder of ['src/game/object/slots', 'src/hanlder']) watch(join(root, folder), change);
  // … and of pages by the names of their files.
  const pages = join(root, 'src/game/gui/page');
  const list = () => readdirSync(pages, { recursive: true }).join();
  let known = list();
  watch(pages, { recursive: true }, () => {
    if (known === list()) return;
    known = list();
    void change();
  });
} else if (!(await build())) process.exitCode = 1;
