/*
 * Draws flat landscape pictures by laying emoji things and, in some letters, the heads of stars
 * over a scene that is coloured by a palette. The tables hold only data: a scene name, its palette
 * and an optional string of drawings, and landscape turns such an entry into a recipe through
 * view. The place of an entry in its table decides the number in its file name, so the order of
 * the tables is part of what they say. All the drawing happens once, while the module is loaded,
 * and the result leaves it as one map from path to recipe.
 */
import { headIn } from './faces-icons';
import { thing, view } from './market';
import type { Palette, SceneName } from './posters-scenes';
import { STARS } from '../stars';
import type { Recipe, Recipes } from './recipe';

// Landscapes made of the posters' scenes: gigs and official letters.

type Scenery = [SceneName, Palette, string?];
/** Somebody up to the shoulders, the face's middle at x, y; s wide. */
const person = (star: number, s: number, x: number, y: number) => headIn(s, STARS[star - 1], undefined, x - s / 2, y - s * 0.52);
/**
 * The same w and h go into the recipe's size and into view, so the drawing and the picture it is
 * meant for cannot drift apart. The things in an entry are passed on with their coordinates
 * untouched; fitting them to the size is left to view. Gigs and the night picture leave out top,
 * which then reaches view as undefined, just as if it had not been given; letters hand over 92.
 */
const landscape = (w: number, h: number, what: Scenery, top?: number): Recipe => ({ size: [w, h], svg: view(w, h, what, top) });

/** One for each gig, in their order. */
const gigs: Scenery[] = [
  ['clouds', ['#4a9ae0', '#ffe0a8', '#ff8fb0'], thing('department-store', 112, 120, 170) + thing('balloon', 44, 42, 140) + thing('balloon', 38, 204, 132)],
  ['dots', ['#f7a8c0', '#fff0d8', '#ff8fb0'], thing('bubble-tea', 96, 120, 162) + thing('ice-cream', 50, 52, 178, -10) + thing('cup-with-straw', 50, 192, 176, 10)],
  ['lanterns', ['#6a2a4a', '#ffb45a', '#ffd166'], thing('woman-dancing', 96, 84, 168) + thing('folding-hand-fan', 76, 172, 168, 10)],
  ['meadow', ['#4a9ad8', '#ffe0a8', '#ffffff'], thing('school', 100, 84, 164) + thing('studio-microphone', 74, 178, 174, 10)],
  ['table', ['#3f9e6a', '#ffe7b8', '#ffffff'], thing('leafy-green', 66, 66, 172) + thing('watermelon', 78, 128, 178) + thing('carrot', 62, 192, 172)],
  ['meadow', ['#5fc46a', '#ffe08a', '#ff8fb0'], thing('dog-face', 74, 76, 172) + thing('cat-face', 74, 160, 172)],
  ['neon', ['#2a2a6a', '#ff6fa8', '#5ad1ff'], thing('metro', 92, 82, 166) + thing('guitar', 80, 174, 168, 12)],
  ['rays', ['#ff8f3a', '#ffe08a', '#ffffff'], thing('cup-with-straw', 100, 112, 162, -6) + thing('lemon', 54, 186, 184) + thing('ice', 42, 46, 188)],
  ['stage', ['#c9356a', '#ffe0c0', '#ffd166'], thing('camera-with-flash', 88, 92, 168) + thing('lipstick', 64, 178, 172, 14)],
  ['room', ['#f0a04a', '#fff0d0', '#ff8fb0'], thing('cooking', 92, 94, 168) + thing('croissant', 56, 176, 182) + thing('hot-beverage', 46, 194, 140)],
  ['hills', ['#3f9e6a', '#ffe08a', '#8fd0ff'], thing('stadium', 108, 96, 158) + thing('soccer-ball', 50, 188, 186)],
  ['moon', ['#1f2a6a', '#8f7ae0', '#ffd166'], thing('radio', 98, 102, 172) + thing('headphone', 62, 190, 160, 8)],
  ['petals', ['#e0608a', '#ffc98a', '#fff0c0'], thing('ferris-wheel', 110, 92, 158) + thing('carousel-horse', 66, 188, 174)],
  ['lanterns', ['#5a2440', '#ffb45a', '#ffd166'], thing('red-paper-lantern', 92, 84, 154) + thing('red-paper-lantern', 66, 168, 148) + thing('moon-cake', 44, 200, 196)],
  ['rays', ['#3a86ff', '#ffd95a', '#ff8fb0'], thing('television', 112, 120, 162) + thing('speech-balloon', 40, 202, 122)],
  ['stage', ['#8a2a6a', '#ffd0e0', '#ffd166'], thing('high-heeled-shoe', 78, 92, 178, -8) + thing('handbag', 74, 168, 176) + thing('sparkles', 44, 130, 122)],
  ['speed', ['#2f8fd0', '#d8f6ff', '#ffffff'], thing('running-shoe', 104, 108, 168, -8) + thing('sports-medal', 58, 196, 166)],
  ['shelves', ['#7a4a2a', '#ffb45a', '#8fd0ff'], thing('film-projector', 88, 84, 168) + thing('elephant', 78, 172, 174)],
  ['split', ['#7a4ae0', '#ffd166', '#ffffff'], thing('ninja', 84, 82, 168) + thing('robot', 78, 168, 168)],
  ['fireworks', ['#3a1f7a', '#ff8fb0', '#ffd166'], thing('mantelpiece-clock', 92, 96, 168) + thing('party-popper', 68, 178, 172)],
  ['clouds', ['#3a9ae0', '#fff0c0', '#ffffff'], thing('globe-showing-europe-africa', 92, 94, 164) + thing('airplane', 62, 180, 128) + thing('luggage', 50, 190, 190)],
  ['disco', ['#4a2a8a', '#ff6fa8', '#5ad1ff'], thing('microphone', 104, 120, 160, 12) + thing('musical-notes', 44, 54, 128)],
  ['wood', ['#8a5a3a', '#ffe0a8', '#ffffff'], thing('clapper-board', 88, 92, 168) + thing('graduation-cap', 74, 174, 166, 8)],
  ['deep', ['#1f4a7a', '#8fd0ff', '#ffd166'], thing('watch', 100, 104, 162) + thing('gem-stone', 54, 184, 182)],
  ['spot', ['#b3204d', '#ffd98a', '#ffd166'], thing('trophy', 92, 92, 162) + thing('bouquet', 74, 172, 174, 10)],
  ['space', ['#2a2a7a', '#b98cff', '#ffd166'], thing('globe-showing-asia-australia', 100, 110, 160) + thing('rocket', 54, 194, 128)],
  ['embers', ['#6a1f2a', '#ff8f3a', '#ffd166'], thing('movie-camera', 96, 90, 168) + thing('collision', 78, 180, 158)],
  ['lanterns', ['#a8202a', '#ffb45a', '#ffd166'], thing('firecracker', 84, 78, 162, -8) + thing('red-envelope', 66, 160, 176, 8) + thing('top-hat', 48, 204, 140, 10)],
  ['space', ['#14184a', '#7a8fe0', '#ffd166'], thing('astronaut', 92, 92, 166) + thing('satellite', 76, 180, 144)],
];

/**
 * One for each letter, in their order: the first becomes gongwen_1 and the sixteenth gongwen_16,
 * so an entry put in between renumbers all that follow, while one added at the end moves none.
 * Within an entry the pieces are joined from left to right, and SVG paints later ones over earlier
 * ones. The first number given to person counts the stars from 1: person(25, 44, 172, 196) takes
 * STARS[24] and puts the head's corner at 172 - 22 = 150 and 196 - 22.88 = 173.12.
 */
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
  ['lanterns', ['#5a2440', '#ffb45a', '#ffd166'], thing('red-paper-lantern', 82, 76, 150) + thing('red-paper-lantern', 60, 146, 140) + person(17, 52, 196, 190)],
  ['town', ['#4a8ad0', '#ffe0a8', '#5fc46a'], thing('broom', 92, 74, 168, 12) + thing('sparkles', 44, 126, 132) + thing('film-frames', 62, 176, 180, -8)],
  ['space', ['#20245a', '#8f7ae0', '#ffd166'], thing('full-moon', 104, 88, 150) + thing('astronaut', 72, 172, 174)],
  ['stage', ['#8a2a3a', '#ffc98a', '#ffd166'], thing('performing-arts', 92, 86, 162) + thing('teacup-without-handle', 46, 146, 192) + person(26, 56, 196, 184)],
  ['hills', ['#3a9ad0', '#fff0b0', '#ff8f5a'], thing('person-cartwheeling', 84, 86, 168) + thing('person-running', 74, 168, 172)],
  ['petals', ['#3f9e7a', '#ffe08a', '#ff8fb0'], thing('parrot', 100, 96, 160, -6) + thing('speech-balloon', 52, 168, 116) + thing('bouquet', 54, 184, 188)],
];

/**
 * Numbers start at 1 and are not padded: index 0 of 'tonggao/tonggao' gives
 * "ui/tonggao/tonggao_1.jpg" and index 28 gives "ui/tonggao/tonggao_29.jpg". The name carries both
 * the folder and the beginning of the file name. An empty table gives an empty map, which adds
 * nothing when it is spread.
 */
const list = (name: string, recipes: Recipe[]): Recipes => Object.fromEntries(recipes.map((recipe, i) => [`ui/${name}_${i + 1}.jpg`, recipe]));
/**
 * Three groups are merged into one map: 29 gigs, one night picture and 16 letters, 46 recipes in
 * all. In such a merge a later key silently replaces an equal earlier one, so the names given to
 * list have to differ from each other and from the single paths written here. The night picture
 * has no third element in its entry, so it is the bare scene without things on it.
 */
export const pictures: Recipes = {
  ...list('tonggao/tonggao', gigs.map((what) => landscape(260, 170, what))),
  // Behind the cinemas that are for sale.
  'ui/xuanchuanbu/night.jpg': landscape(222, 204, ['town', ['#2a1a6a', '#9a5ac0', '#ffd166']]),
  ...list('xuanchuanbu/gongwen', letters.map((what) => landscape(520, 280, what, 92))),
};
