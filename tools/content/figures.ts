/*
 * Runs each maker in cast, gathers the pictures it returns by atlas, and writes one file of
 * movement per figure. The atlases wait until the loop is over, since a later figure may still add
 * to one. A mistake in a figure is reported, and its file is written all the same.
 */
import { join } from 'node:path';
import { cast } from '../../content/figures/cast';
import type { FigureFile } from '../../src/engine/figureFormat';
import { root, type Output } from './Output';
import { atlasOf } from './pictureNames';
import { writeAtlas, type Entry } from './svgAtlas';

const folder = join(root, 'content/figures');

/** Writes every figure: a file that says how it moves, and atlases for what it is made of. What several people wear lies in one of its own. */
export async function buildFigures(output: Output): Promise<void> {
  // By address, then by picture: one that several figures bring is drawn once, with the recipe
  // that came last.
  const atlases = new Map<string, Map<string, Entry>>();
  for (const [name, make] of Object.entries(cast)) {
    const { file, pictures } = make();
    for (const [picture, recipe] of Object.entries(pictures)) {
      const address = atlasOf(picture, recipe)!;
      const atlas = atlases.get(address) ?? new Map<string, Entry>();
      atlases.set(address, atlas.set(picture, { name: picture, file: folder, recipe }));
    }
    const missing = mistakeIn(file);
    if (missing) output.problem(folder, name, missing);
    output.write(`common/scene/sk/ani/${name}.sk`, JSON.stringify(file));
  }
  await Promise.all([...atlases].map(([address, entries]) => writeAtlas(output, `common/${address}`, [...entries.values()])));
}

function mistakeIn({ actions, slots, bones }: FigureFile): string | undefined {
  // A missing action has the length undefined, which is not greater than 0 either.
  for (const name of ['stand', 'pose']) if (!(actions[name]?.length > 0)) return `it has no action "${name}" of any length`;
  const lost = slots.find(({ bone }) => !bones[bone]);
  return lost && `its part "${lost.name}" hangs on no bone`;
}
