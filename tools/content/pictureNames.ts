import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import type { Recipe } from '../../content/pictures/recipe';
import { writeChanged, type Output } from './Output';

/** Where they stand in the cache. */
export const PICTURE_NAMES = 'pictures.json';

/** Notes which pictures there are, for builds that draw none. */
export const keepPictureNames = (output: Output, names: Iterable<string>): void => writeChanged(join(output.cache, PICTURE_NAMES), JSON.stringify([...names]));

/** The names of all pictures. */
export const pictureNames = (output: Output): Set<string> => new Set(JSON.parse(readFileSync(join(output.cache, PICTURE_NAMES), 'utf8')) as string[]);

/** The address of the atlas that holds a picture; nothing for one that is a file of its own. */
export function atlasOf(name: string, { atlas, alone }: Pick<Recipe, 'atlas' | 'alone'>): string | undefined {
  if (name.endsWith('.jpg') || alone) return undefined;
  const folder = dirname(name);
  return folder.startsWith('scene/') ? `custom_atlas/${folder}.atlas` : `res/atlas/${atlas ? `ui/${atlas}` : folder}.atlas`;
}
