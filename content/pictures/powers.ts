/*
 * Turns lists of paints and emblems into numbered picture recipes. Each list goes through a
 * drawing function (skill, feature or shield) and then through numbered, which takes the file name
 * from the place in the list. A row's position is therefore its identity: inserting one gives all
 * later rows another number, so new rows belong at the end of the list that is numbered.
 */
import { badge, paints, shield, type Paint } from './props';
import type { Recipe, Recipes } from './recipe';
import { box, color, icon, lettering, mix, put } from './shapes';
import { attributes, genres } from './signs';

// What stars and directors can do, the badges they wear, and the features of the game.

/** A skill fills its cell: an icon on a ground with a soft light. */
const skill = (paint: Paint, emblem: string, second = ''): Recipe => ({
  size: [100, 100],
  svg: box(100, 100, 14, [mix(paints[paint][0], '#ffffff', 0.25), paints[paint][1]]) + `<circle cx="50" cy="46" r="38" fill="#ffffff" opacity="0.22"/>` + icon(emblem, 70, 15, 12) + (second ? icon(second, 36, 58, 56) : ''),
  atlas: 'skills',
});

const forFilms: [Paint, string, string?][] = [
  ['gold', 'ticket'], ['red', 'glowing-star'], ['pink', 'speech-balloon'], ['violet', 'high-voltage'], ['green', 'handshake'],
  ['teal', 'older-person', 'boy'], ['blue', 'droplet'], ['orange', 'four-leaf-clover'], ['violet', 'smiling-face-with-horns'], ['gold', 'crown'],
  ['pink', 'red-heart'], ['teal', 'disguised-face'],
];
/**
 * The order fixes the numbers: genres, attributes, the attributes again with a plus, then the
 * skills for films. With g genres and a attributes, the first film skill is number g + 2a + 1, so
 * a longer genre or attribute list moves those behind it.
 */
const skills: [Paint, string, string?][] = [...genres, ...attributes, ...attributes.map(([paint, emblem]): [Paint, string, string] => [paint, emblem, 'plus']), ...forFilms];

const talents: [Paint, string][] = [['blue', 'rocket'], ['red', 'boomerang'], ['orange', 'megaphone'], ['violet', 'lion'], ['gold', 'fire'], ['pink', 'microphone']];

/** What a director learns from books, by kind: burst, genre, guest, grade, rewards, charm … */
const lore: [Paint, string][] = [['violet', 'high-voltage'], ['pink', 'bullseye'], ['gold', 'star-struck'], ['blue', 'glowing-star'], ['green', 'wrapped-gift'], ['orange', 'crown'], ['red', 'star-struck'], ['teal', 'hourglass-not-done']];

/** The badge of a star, ever more precious. */
const badges: [Paint, string][] = [['green', 'seedling'], ['silver', 'star'], ['gold', 'star'], ['blue', 'snowflake'], ['violet', 'gem-stone'], ['red', 'crown']];

/** Features in the order in which tb_open numbers them. */
const features: [Paint, string, string?][] = [
  ['violet', 'telescope'], ['blue', 'cityscape'], ['gold', 'star-struck'], ['green', 'clipboard'], ['pink', 'books'],
  ['red', 'megaphone'], ['orange', 'scroll'], ['pink', 'growing-heart'], ['orange', 'department-store'], ['teal', 'newspaper'],
  ['violet', 'video-game'], ['blue', 'office-building'], ['red', 'film-projector'], ['green', 'handshake'], ['orange', 'factory'],
  ['orange', 'building-construction', 'department-store'], ['teal', 'building-construction', 'newspaper'], ['red', 'building-construction', 'megaphone'], ['violet', 'circus-tent'], ['blue', 'incoming-envelope'],
  ['red', 'racing-car'], ['gold', 'crossed-swords'], ['green', 'popcorn'], ['violet', 'chart-increasing'], ['gold', 'framed-picture'],
];
/**
 * Composed in a field of 100 and scaled by 1.1 to fill 110. The second icon spans 58 to 98 in that
 * field, so it overlaps the badge at the lower right and still ends inside the size.
 */
const feature = ([paint, emblem, second]: [Paint, string, string?]): Recipe => ({ size: [110, 110], svg: put(0, 0, badge(paint, emblem, 64) + (second ? icon(second, 40, 58, 58) : ''), { scale: 1.1 }), room: [2, 2, 2, 2], atlas: 'features' });

/**
 * Counts from 1, while the list index starts at 0: the first talent, the rocket, becomes
 * "ui/icon/tianfu_1.png". Only the first # of a name is replaced.
 */
const numbered = (name: string, recipes: Recipe[]) => Object.fromEntries(recipes.map((recipe, i) => [`ui/${name.replace('#', String(i + 1))}.png`, recipe]));

/**
 * The names differ in each family, so no spread overwrites another.
 */
export const pictures: Recipes = {
  ...numbered('icon/jineng_#', skills.map((one) => skill(...one))),
  ...numbered('icon/tianfu_#', talents.map((one) => skill(...one))),
  ...numbered('icon/daoyan_#', lore.map((one) => skill(...one))),
  ...numbered('huizhang/huizhang_#', badges.map(([paint, emblem]) => ({ size: [100, 100], svg: shield(paint, emblem), room: [4, 4, 4, 4] }))),
  ...numbered('hud/xt_#', features.map(feature)),
  // The level of a genre, one more star each.
  ...numbered('paishe/tu_lxdj#', (['green', 'teal', 'blue', 'violet', 'orange', 'red'] as Paint[]).map((paint, i) => ({ size: [60, 60], svg: put(0, 0, shield(paint, 'clapper-board') + lettering(String(i + 1), 74, 92, 40, { edge: color.deep }), { scale: 0.6 }), room: [4, 4, 4, 4] }))),
};
