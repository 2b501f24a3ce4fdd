import { still } from '../figures/still';
import type { Mood } from './faces';
import { headIn } from './faces-icons';
import { fan } from './faces-people';
import type { Recipe, Recipes } from './recipe';
import { box, color, line, path, put } from './shapes';

/*
 * Who sits in the cinema while a film runs: people as the audience sees them from the screen, and their seats.
 * Who stands at the red carpet: "ui/premiere/fan_<0 … 11>.png", 220 × 330, arms up and feet at 110,322. Let them hop, each in their own time.
 */

/** People of all ages who enjoy themselves. */
const people: [person: number, mood: Mood][] = [[12, 'laugh'], [5, 'joy'], [38, 'surprised'], [67, 'laugh'], [24, 'kind'], [19, 'joy'], [46, 'laugh'], [79, 'surprised'], [54, 'joy'], [10, 'kind'], [93, 'laugh'], [58, 'wink']];

const person = ([who, mood]: (typeof people)[number]): Recipe => ({ size: [124, 124], svg: headIn(124, fan(who), mood) });

/** A padded seat, 114 wide, whose lower part is hidden. */
const seat = (): Recipe => ({
  size: [114, 140],
  svg: `${box(114, 190, 34, ['#f0648c', '#a8234f'], { edge: [4, '#8c1d45'], light: [3, 0.35, color.white], drop: [4, 10, 0.4] })}${path('M22 30Q57 14 92 30V190H22Z', '#c93a68', 0.55)}${line('M30 24Q57 14 84 24', color.white, 4, ' opacity="0.28"')}`,
  room: [6, 12, 0, 12],
});

/** Somebody at the carpet, caught at another moment of their joy than the next one. */
const cheering = (place: number): Recipe => ({ size: [220, 330], svg: put(110, 322, still(fan(place * 7 + 3), 'cheer', 0.42 + (place % 5) * 0.1), { scale: 0.6 }) });

export const pictures: Recipes = {
  ...Object.fromEntries(people.map((_, place) => [`ui/premiere/fan_${place}.png`, cheering(place)])),
  'ui/paishe/seat.png': seat(),
  ...Object.fromEntries(people.map((one, index) => [`ui/paishe/fan_${index}.png`, person(one)])),
};
