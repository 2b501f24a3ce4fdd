import { readdirSync } from 'node:fs';
import { join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Recipes } from '../../content/pictures/recipe';
import type { PictureIndex } from '../../src/engine/assets/atlasFormat';
import { isModule } from '../contentInputs.mjs';
import { root, type Output } from './Output';
import { atlasOf, keepPictureNames } from './pictureNames';
import { firstPictures } from './readScenes';
import { findCulprit, tidyCache, writeAtlas, writePicture, type Entry } from './svgAtlas';
import { checkTablePictures } from './tablePictures';

/** The atlas of the login. It also holds whatever else its scenes place. */
const LOGIN = 'res/atlas/ui/denglu.atlas';

/** Draws the pictures of content/pictures: an atlas for each folder of names, files of their own for backgrounds, and the index that finds them. */
export async function buildPictures(output: Output): Promise<void> {
  const atlases = new Map<string, Entry[]>();
  const index: PictureIndex = {};
  const alone: Entry[] = [];
  const entries = await readRecipes(output);
  await findCulprit(output, entries);
  await checkTablePictures(output, entries);
  for (const entry of entries.values()) {
    const mistake = mistakeIn(entry);
    if (mistake) output.problem(entry.file, entry.name, mistake);
    const atlas = atlasOf(entry.name, entry.recipe);
    if (!atlas) {
      alone.push(entry);
      if (entry.recipe.alone) index[entry.name] = { density: entry.recipe.density, light: entry.recipe.light };
    } else {
      if (entry.recipe.atlas) index[entry.name] = atlas;
      atlases.set(atlas, [...(atlases.get(atlas) ?? []), entry]);
    }
  }
  // They are drawn a second time there, so that the login need not wait for the atlases of the game.
  for (const name of await firstPictures(output)) {
    const entry = entries.get(name);
    // What lies apart from its folder does so for its size.
    if (entry && !entry.recipe.atlas && ![LOGIN, undefined].includes(atlasOf(name, entry.recipe))) atlases.get(LOGIN)!.push(entry);
  }
  await Promise.all([
    ...[...atlases].map(([address, entries]) => writeAtlas(output, `common/${address}`, entries)),
    ...alone.map((entry) => writePicture(output, `common/${entry.name}`, entry)),
  ]);
  output.write('common/pictures.json', JSON.stringify(index));
  keepPictureNames(output, entries.keys());
  tidyCache(output);
}

/** Every recipe by the name of its picture. */
async function readRecipes(output: Output): Promise<Map<string, Entry>> {
  const all = new Map<string, Entry>();
  const folder = join(root, 'content/pictures');
  for (const name of readdirSync(folder).filter(isModule).sort()) {
    const file = join(folder, name);
    try {
      const { pictures = {} } = (await import(pathToFileURL(file).href)) as { pictures?: Recipes };
      for (const [picture, recipe] of Object.entries(pictures)) {
        const first = all.get(picture);
        if (first) output.problem(file, picture, `${relative(root, first.file)} draws it too`);
        else all.set(picture, { name: picture, file, recipe });
      }
    } catch (error) {
      output.problem(file, 'its recipes', (error as Error).message);
    }
  }
  return all;
}

function mistakeIn({ name, recipe: { size, slice, room, whole, atlas } }: Entry): string | undefined {
  const [width, height] = size;
  if (!/^[\w+/-]+\.(png|jpg)$/.test(name)) return 'a name is a path of plain letters that ends in .png or .jpg';
  if (name.endsWith('.jpg') && (room || slice || atlas)) return 'a .jpg is a file of its own: it has no room, no slice and no atlas';
  if (whole && room) return 'a picture that is cut into cells has no room: its shadows lie inside the cells';
  if (size.some((side) => !(side > 0) || side % 2)) return `its size ${size} must be even numbers`;
  if (slice && (slice[0] + slice[2] >= height || slice[1] + slice[3] >= width)) return `its cuts ${slice} leave no middle in a size of ${size}`;
  return undefined;
}
