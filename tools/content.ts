// Turns content/ into the files that the game loads. With --watch it goes on and does so again whenever something changes.
import { spawn } from 'node:child_process';
import { readFileSync, watch } from 'node:fs';
import { join } from 'node:path';
import { diskReason, stop } from '../server/node/disk';
import { ContentError, Output, root } from './content/Output';
import { PICTURE_NAMES } from './content/pictureNames';
import { firstPictures } from './content/readScenes';
import { contentState, importsOf, stateOf } from './contentInputs.mjs';

/** Milliseconds until an editor has written all its files. */
const PAUSE = 100;

interface Step {
  name: string;
  /** What it reads. It is left out while nothing of that has changed, nor any module that these files import. */
  from?: string[];
  /** The same for what it takes from elsewhere. */
  also?(output: Output): Promise<string[]>;
  /** A file in the cache that later steps read. */
  leaves?: string;
  /** Loads what does it, with all the content that it reads. */
  load(): Promise<(output: Output) => void | Promise<void>>;
}

/** Each step builds one kind of content. The order matters only where a step checks names that an earlier one has made. */
const steps: Step[] = [
  { name: 'declarations', load: async () => (await import('./content/declarations')).buildDeclarations },
  {
    name: 'pictures',
    from: ['content/pictures', 'content/tables', 'content/figures'],
    also: async (output) => [...(await firstPictures(output)), ...(await import('../content/pictures/usedEmoji')).usedEmoji],
    leaves: PICTURE_NAMES,
    load: async () => (await import('./content/pictures')).buildPictures,
  },
  { name: 'icon', from: ['content/icon.ts'], load: async () => (await import('./content/icon')).buildIcon },
  { name: 'figures', from: ['content/figures'], load: async () => (await import('./content/figures')).buildFigures },
  { name: 'particles', load: async () => (await import('./content/particles')).buildParticles },
  { name: 'scenes', load: async () => (await import('./content/scenes')).buildScenes },
  { name: 'names', load: async () => (await import('./content/names')).buildNames },
  { name: 'sounds', from: ['content/sounds'], load: async () => (await import('./content/sounds')).buildSounds },
  { name: 'tables', from: ['content/tables'], load: async () => (await import('./content/tables')).buildTables },
  { name: 'share', load: async () => (await import('./content/share')).buildShareList },
  { name: 'fonts', load: async () => (await import('./content/fonts')).buildFonts },
  // The last one: it lists what the others have written.
  { name: 'files', load: async () => (await import('./content/files')).buildFiles },
];

async function run({ name, from, also, leaves, load }: Step, output: Output): Promise<void> {
  const work = async () => (await load())(output);
  if (!from) return work();
  const state = stateOf(['package-lock.json', ...importsOf([...from, `tools/content/${name}.ts`])]);
  await output.once(name, `${state} ${(await also?.(output))?.join() ?? ''}`, work, leaves);
}

async function build(): Promise<boolean> {
  const output = new Output();
  try {
    for (const step of steps) {
      const start = performance.now();
      await run(step, output);
      const seconds = (performance.now() - start) / 1000;
      if (seconds > 1) console.log(`${step.name}: ${seconds.toFixed(1)} s`);
    }
    output.finish();
    return true;
  } catch (error) {
    const reason = diskReason(error);
    // At once, whatever is still being drawn.
    if (reason) stop(`What the game loads can't be written in ${join(root, 'build')}: ${reason}.`);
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
  // What the build before was made from: something may have been saved since.
  let known = readFileSync(join(root, 'build/.content'), 'utf8');
  let running = false;
  const look = async () => {
    if (running) return;
    running = true;
    try {
      // Something may have changed while it was built.
      for (let state = contentState(); state !== known; state = contentState()) {
        known = state;
        if (await buildAfresh()) console.log('Content is up to date.');
      }
    } finally {
      running = false;
    }
  };
  let wait: NodeJS.Timeout | undefined;
  /** Looks again when a file has gone while it was read. */
  const soon = () => {
    clearTimeout(wait);
    wait = setTimeout(() => void look().catch(soon), PAUSE);
  };
  for (const folder of ['content', 'src', 'server']) watch(join(root, folder), { recursive: true }, soon);
  soon();
} else if (!(await build())) process.exitCode = 1;
