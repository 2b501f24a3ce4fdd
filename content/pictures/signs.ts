import { GENRES } from '../scripts';
import { badge, paints, shield, type Paint } from './props';
import type { Recipe, Recipes } from './recipe';
import { box, color, icon, lettering, line, put } from './shapes';

// Signs that stand for a kind: attributes, genres, classes of films, audiences, city blocks, parts.

/** The five attributes in the order of their numbers: presence, lines, acting, art, fun. */
export const attributes: [Paint, string][] = [['blue', 'sparkles'], ['green', 'studio-microphone'], ['violet', 'performing-arts'], ['teal', 'artist-palette'], ['pink', 'party-popper']];
/** Further gains of a director's skills: days on show, fame, takings, all attributes. */
export const gains: [Paint, string][] = [['orange', 'spiral-calendar'], ['gold', 'heart-on-fire'], ['brown', 'money-bag'], ['silver', 'rainbow']];
/** In the order of GENRES: story, action, mystery, love, comedy, horror, animation, musical. */
export const genres: [Paint, string][] = [['brown', 'open-book'], ['blue', 'collision'], ['teal', 'magnifying-glass-tilted-left'], ['pink', 'heart-with-arrow'], ['green', 'grinning-squinting-face'], ['violet', 'ghost'], ['orange', 'dragon-face'], ['red', 'musical-notes']];
if (genres.length !== GENRES.length) throw new Error(`${GENRES.length} genres, but ${genres.length} signs`);

const round = (size: number, [paint, emblem]: [Paint, string]): Recipe => ({ size: [size, size], svg: put(0, 0, badge(paint, emblem), { scale: size / 100 }), room: [2, 2, 2, 2] });
const list = (name: string, recipes: Recipe[], from = 0) => Object.fromEntries(recipes.map((recipe, i) => [`ui/${name.replace('#', String(i + from))}.png`, recipe]));

/** How many people a film draws: from nobody to the whole world. */
const classes: [Paint, string, string][] = [['silver', 'wilted-flower', '一般'], ['green', 'seedling', '优秀'], ['blue', 'popcorn', '大卖'], ['violet', 'fire', '超卖'], ['orange', 'trophy', '传奇'], ['red', 'crown', '神话']];
const filmClass = ([paint, emblem, word]: [Paint, string, string]): Recipe => ({ size: [100, 100], svg: put(8, 0, shield(paint, emblem), { scale: 0.84 }) + lettering(word, 50, 92, 27, { edge: color.deep }), room: [2, 2, 4, 2] });

/** How a hit is called out. */
const hit = ([paint, emblem, word]: [Paint, string, string]): Recipe => ({
  size: [460, 400],
  svg: put(100, 0, shield(paint, emblem), { scale: 2.6 }) + lettering(`${word}！`, 250, 350, 148, { fill: ['#fffbe0', '#ffdc5e', '#ff9d2e'], edge: '#7d2460' }),
  room: [8, 8, 8, 8],
});

const blocks: [Paint, string][] = [['green', 'houses'], ['teal', 'cityscape'], ['blue', 'cityscape-at-dusk'], ['violet', 'castle'], ['orange', 'globe-showing-asia-australia'], ['red', 'ringed-planet']];

/** Parts of a film, 0 to 6: lead, its man or woman, second part, its man or woman, villain. */
const parts: [Paint, string][] = [['gold', '主'], ['blue', '男'], ['pink', '女'], ['green', '配'], ['teal', '配'], ['orange', '配'], ['violet', '反']];
const word = ([paint, text]: [Paint, string]): Recipe => ({ size: [44, 44], svg: box(44, 44, 13, paints[paint], { rings: [[3, color.white]], drop: [3, 6, 0.3] }) + lettering(text, 22, 32, 28, { weight: 0.14 }), room: [6, 10, 12, 10] });

/** A yes or no beside a thing: a small badge with a tick or a dash. */
const answer = (emblem: string, yes: boolean): Recipe => ({
  size: [60, 60],
  svg: `<g${yes ? '' : ' filter="grayscale(1)" opacity="0.6"'}>${icon(emblem, 54, 3, 1)}</g>${yes ? put(36, 36, box(24, 24, 12, ['#9be15d', '#38b000'], { rings: [[2, color.white]] }) + line('M7 12.500L11 16.500L17.500 8.500', color.white, 3.6)) : ''}`,
});

export const pictures: Recipes = {
  ...list('tongyong/item_#', [...attributes, ...gains].map((sign) => round(44, sign))),
  ...list('tongyong/item_leixing#', genres.map((sign) => round(56, sign))),
  ...list('tongyong/item_piaofang#', classes.map(filmClass), 1),
  ...list('paishe/tu_hit#', classes.slice(2).map(hit), 3),
  ...list('tongyong/item_yx#', blocks.map((sign) => round(80, sign)), 1),
  ...list('tongyong/item_redu#', [answer('fire', false), answer('fire', true)], 1),
  ...list('tongyong/item_zhenrong#', [answer('handshake', false), answer('handshake', true)], 1),
  ...list('paishe/tu_type#', parts.map(word)),
  ...list('icon/j_skill_#', attributes.map(([paint, emblem]) => ({ ...round(92, [paint, emblem]), atlas: 'items' })), 1),
};
