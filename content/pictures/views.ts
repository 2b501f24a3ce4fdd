import { headIn } from './faces-icons';
import { thing, view } from './market';
import type { Palette, SceneName } from './posters-scenes';
import { STARS } from '../stars';
import type { Recipe, Recipes } from './recipe';
import { starPath } from './shapes';

// Landscapes made of the posters' scenes: gigs, official letters, rooms of the company.

type Scenery = [SceneName, Palette, string?];
/** Somebody up to the shoulders, the face's middle at x, y; s wide. */
const person = (star: number, s: number, x: number, y: number) => headIn(s, STARS[star - 1], undefined, x - s / 2, y - s * 0.52);
const landscape = (w: number, h: number, what: Scenery, top?: number): Recipe => ({ size: [w, h], svg: view(w, h, what, top) });

const gigs: Scenery[] = [
  ['clouds', ['#4a9ae0', '#ffe0a8', '#ff8fb0'], thing('department-store', 112, 120, 170) + thing('balloon', 44, 42, 140) + thing('balloon', 38, 204, 132)],
  ['dots', ['#f7a8c0', '#fff0d8', '#ff8fb0'], thing('bubble-tea', 96, 120, 162) + thing('ice-cream', 50, 52, 178, -10) + thing('cup-with-straw', 50, 192, 176, 10)],
  ['lanterns', ['#6a2a4a', '#ffb45a', '#ffd166'], thing('folding-hand-fan', 104, 120, 170, -8)],
  ['disco', ['#4a2a8a', '#ff6fa8', '#5ad1ff'], thing('microphone', 104, 120, 160, 12) + thing('musical-notes', 44, 54, 128)],
  ['meadow', ['#5fc46a', '#ffe08a', '#ff8fb0'], thing('dog-face', 74, 76, 172) + thing('cat-face', 74, 160, 172)],
  ['stage', ['#c9356a', '#ffe0c0', '#ffd166'], thing('high-heeled-shoe', 78, 92, 178, -8) + thing('handbag', 74, 168, 176) + thing('sparkles', 44, 130, 122)],
  ['rays', ['#3a86ff', '#ffd95a', '#ff8fb0'], thing('television', 112, 120, 162) + thing('speech-balloon', 40, 202, 122)],
  ['hills', ['#3f9e6a', '#ffe08a', '#8fd0ff'], thing('trophy', 92, 120, 164) + thing('soccer-ball', 46, 54, 194) + thing('running-shoe', 52, 190, 196)],
  ['petals', ['#e0608a', '#ffc98a', '#fff0c0'], thing('ferris-wheel', 122, 120, 162)],
  ['shelves', ['#7a4a2a', '#ffb45a', '#8fd0ff'], thing('film-projector', 98, 120, 166)],
  ['fireworks', ['#3a1f7a', '#ff8fb0', '#ffd166'], thing('top-hat', 84, 96, 176, -10) + thing('bouquet', 74, 170, 174, 10)],
  ['space', ['#2a2a7a', '#b98cff', '#ffd166'], thing('globe-showing-asia-australia', 100, 110, 160) + thing('rocket', 54, 194, 128)],
];

const letters: Scenery[] = [
  ['meadow', ['#5f9ae0', '#ffe0b0', '#ff8fb0'], thing('school', 96, 74, 164) + thing('popcorn', 36, 140, 196) + person(25, 44, 172, 196) + person(23, 44, 206, 196)],
  ['stage', ['#b3204d', '#ffd98a', '#ffd166'], thing('seat', 60, 76, 180) + thing('seat', 60, 120, 180) + thing('seat', 60, 164, 180)],
  ['room', ['#c98a5a', '#ffe7b8', '#ff8fb0'], person(26, 84, 90, 174) + person(19, 84, 160, 174) + thing('popcorn', 40, 124, 202)],
  ['deep', ['#3f8fd0', '#d8f6ff', '#ffffff'], thing('penguin', 76, 86, 170) + thing('penguin', 60, 146, 178) + thing('penguin', 46, 192, 186)],
  ['town', ['#7a2a3a', '#ffb45a', '#ff8f5a'], thing('fire-engine', 118, 112, 178) + thing('rescue-workers-helmet', 48, 202, 192)],
  ['shelves', ['#4a5a8a', '#ffd166', '#ff8fb0'], thing('shushing-face', 84, 90, 166) + thing('books', 70, 172, 178)],
  ['hills', ['#3f8f7a', '#ffe0a8', '#ffffff'], thing('post-office', 92, 84, 168) + thing('love-letter', 58, 176, 164, 10)],
  ['road', ['#4a6ac0', '#ffc98a', '#ffffff'], thing('bus', 116, 120, 174)],
  ['clouds', ['#5a9ae8', '#fff0c0', '#ffffff'], thing('sun-behind-rain-cloud', 96, 88, 146) + thing('umbrella', 70, 176, 170, 10)],
  ['table', ['#a8402a', '#ffd98a', '#ffffff'], thing('steaming-bowl', 88, 104, 174) + thing('dumpling', 52, 182, 190)],
];

const DESK = 206;
/** A thing that stands on the desk. */
const on = (name: string, size: number, x: number) => thing(name, size, x, DESK - size * 0.44);
/** Somebody behind a desk with a star on its front. */
const desk = (who: string, wood: string, things: string) =>
  `${who}<rect x="22" y="${DESK}" width="196" height="44" rx="5" fill="${wood}"/><rect x="16" y="${DESK - 3}" width="208" height="9" rx="4" fill="#ffffff" fill-opacity="0.35"/><rect x="16" y="${DESK - 3}" width="208" height="9" rx="4" fill="${wood}" fill-opacity="0.6"/><path d="${starPath(120, DESK + 24, 11)}" fill="#ffd86b"/>${things}`;
const boss = (star: number, x = 120) => person(star, 92, x, 164);

/** Rooms in the order of the departments: what hangs on the wall first, then the desk and what stands on it. */
const rooms: Scenery[] = [
  ['room', ['#7a5ac8', '#ffe0b0', '#ffd166'], thing('trophy', 42, 42, 122) + desk(boss(3), '#8a4a2a', on('desktop-computer', 46, 60) + on('telephone', 32, 172) + on('potted-plant', 40, 204))],
  ['room', ['#e88ab0', '#ffe7f0', '#ffd166'], thing('dress', 52, 42, 124) + desk(boss(5), '#c9608a', on('mirror', 46, 62) + on('lipstick', 28, 174) + on('bouquet', 38, 202))],
  ['room', ['#2f9e94', '#e0fff0', '#ffd166'], thing('framed-picture', 52, 44, 122) + desk(boss(8), '#2a6a64', on('clapper-board', 42, 62) + on('movie-camera', 50, 188))],
  ['room', ['#e0944a', '#fff0c8', '#ffd166'], thing('chart-increasing', 52, 44, 122) + desk(boss(31), '#a8642c', on('package', 42, 60) + on('popcorn', 40, 190))],
  ['room', ['#5a8ad8', '#e8f4ff', '#ffd166'], thing('world-map', 58, 46, 122) + desk(boss(14), '#34569a', on('megaphone', 42, 62) + on('newspaper', 38, 190))],
  ['room', ['#4f9e6a', '#f0ffd8', '#ffd166'], thing('bar-chart', 50, 44, 122) + desk(boss(19), '#3a6a3f', on('abacus', 42, 62) + on('money-bag', 42, 190))],
  ['spot', ['#5a2a6a', '#ffe7a8', '#ffd166'], thing('film-projector', 92, 100, 180) + thing('film-frames', 52, 190, 196)],
  ['spot', ['#3a3a7a', '#e0d0ff', '#ffd166'], thing('crown', 66, 120, 180) + thing('amphora', 58, 46, 196) + thing('moai', 58, 196, 196)],
];

const list = (name: string, recipes: Recipe[], from = 1): Recipes => Object.fromEntries(recipes.map((recipe, i) => [`ui/${name.replace('#', String(i + from))}.jpg`, recipe]));
export const pictures: Recipes = {
  ...list('tonggao/tonggao_#', gigs.map((what) => landscape(260, 170, what))),
  ...list('xuanchuanbu/gongwen_#', letters.map((what) => landscape(520, 280, what, 92))),
  ...list('qiye/fangjian_#', rooms.map((what) => landscape(340, 250, what, 66)), 0),
};
