import { tb_wpdjrank } from '../tables/market';
import { medallion } from './hud';
import { coin, paints, shield, type Paint } from './props';
import type { Recipe, Recipes } from './recipe';
import { star } from './marks';
import { box, color, icon, lettering, mix, put, shadowed, times } from './shapes';
import { title } from './titles';

// Signs of firms, ranks and events that the tables name.

/** A firm's sign: an icon on a round-edged square with a coloured rim. */
const firm = (paint: Paint, emblem: string): Recipe => ({
  size: [100, 100],
  svg: box(100, 100, 22, [mix(paints[paint][0], '#ffffff', 0.72), mix(paints[paint][0], '#ffffff', 0.3)], { edge: [6, mix(paints[paint][1], '#1b0b3a', 0.1)] }) + icon(emblem, 68, 16, 15),
  atlas: 'sponsors',
});
/** By the number of the city whose final wins them. */
const sponsors: Record<number, [Paint, string]> = {
  1: ['teal', 'cup-with-straw'], 3: ['silver', 'nut-and-bolt'], 4: ['pink', 'lollipop'], 6: ['red', 'red-paper-lantern'], 7: ['orange', 'ring'], 9: ['blue', 'spouting-whale'], 10: ['gold', 'hourglass-not-done'], 12: ['violet', 'film-projector'], 13: ['green', 'ladder'],
};

/** Ranks of the duels; the large emblem has wings and stands in the middle of a page. */
const ranks: [Paint, string][] = [['green', 'seedling'], ['teal', 'clapping-hands'], ['blue', 'speech-balloon'], ['violet', 'cityscape-at-dusk'], ['pink', 'ticket'], ['orange', 'sports-medal'], ['red', 'clapper-board'], ['violet', 'lion'], ['orange', 'crown'], ['red', 'trophy']];
const wings = (paint: string) => times(2, (side) => `<g${side ? ' transform="translate(260 0) scale(-1 1)"' : ''}>${[[30, 104, -62, 74], [34, 126, -78, 64], [44, 146, -94, 52]].map(([x, y, turn, long]) => `<ellipse cx="${x + 26}" cy="${y - 18}" rx="13" ry="${long / 2}" transform="rotate(${turn} ${x + 26} ${y - 18})" fill="${paint}" stroke="#a85a08" stroke-width="3"/>`).join('')}</g>`);
const great = ([paint, emblem]: [Paint, string], i: number): Recipe => ({
  size: [260, 220],
  svg: `${i > 2 ? wings(i > 6 ? '#ffd45e' : i > 4 ? '#ffe9a8' : '#e6e0f2') : ''}${shadowed(260, 220, put(42, 18, shield(paint, emblem), { scale: 1.76 }), { down: 8, blur: 14 })}${times(Math.min(5, 1 + Math.floor(i / 2)), (n) => { const count = Math.min(5, 1 + Math.floor(i / 2)); return put(130 - count * 16 + n * 32, 6 + Math.abs(n - (count - 1) / 2) * 6, star(32)); })}`,
  room: [10, 10, 20, 10],
});

/** The name of a rank, beneath its emblem. */
const nameplate = (name: string): Recipe => ({
  size: [184, 52],
  svg: box(184, 52, 16, ['#8a5ad8', '#5a2fa6'], { edge: [3, color.gold], drop: [3, 6, 0.3] }) + lettering(name, 92, 37, 32, { edge: color.deep, weight: 0.2 }),
  room: [4, 6, 8, 6],
});

/** Grades of the stock market, from a sprout to a legend. */
const grades: [Paint, string][] = [['green', 'seedling'], ['teal', 'rocket'], ['blue', 'chart-increasing'], ['silver', 'anchor'], ['blue', 'gem-stone'], ['orange', 'dragon-face'], ['violet', 'whale'], ['red', 'crown']];

/** Themed events: their button on the main screen and their title. */
const events: Record<string, [word: string, short: string, emblem: string, paint: Paint]> = {
  baomihua: ['爆米花狂欢', '狂欢节', 'popcorn', 'red'], jinianzhou: ['影迷纪念周', '纪念周', 'film-frames', 'blue'], qingdian: ['片场大庆典', '大庆典', 'birthday-cake', 'pink'],
};

const named = (recipes: [string, Recipe][]): Recipes => Object.fromEntries(recipes.map(([name, recipe]) => [`ui/${name}.png`, recipe]));
export const pictures: Recipes = {
  ...named(Object.entries(sponsors).map(([id, one]) => [`icon/zanzhu_${id}`, firm(...one)])),
  ...named(tb_wpdjrank.map(({ rank_icon1, rank_name }) => [`shichangbu/${rank_icon1}`, nameplate(rank_name!)])),
  ...named(ranks.map((rank, i) => [`shichangbu/dw_da${i + 1}`, great(rank, i)])),
  ...named(grades.map(([paint, emblem], i) => [`qiye/gushi_${i + 1}`, { size: [100, 100], svg: coin(icon(emblem, 54, 23, 22), paint), room: [2, 2, 2, 2] }])),
  ...named(Object.entries(events).flatMap(([name, [word, short, emblem, paint]]): [string, Recipe][] => [[`hud/hd_${name}`, medallion(emblem, paint, short)], [`huodong/bt_${name}`, title(word, 64)]])),
};
