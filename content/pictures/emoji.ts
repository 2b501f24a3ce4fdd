/*
 * Draws each used emoji as a square picture, its icon and size read from the file name, 64 pixels
 * by default.
 */
import type { Recipe, Recipes } from './recipe';
import { icon } from './shapes';
import { usedEmoji } from './usedEmoji';

function draw(name: string): Recipe {
  const [, emoji, size = '64'] = /([a-z0-9-]+?)(?:_(\d+))?\.png/.exec(name)!;
  return { size: [+size, +size], svg: icon(emoji, +size) };
}

export const pictures: Recipes = Object.fromEntries(usedEmoji.map((name) => [name, draw(name)]));
