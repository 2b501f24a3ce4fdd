import type { Recipe, Recipes, Sides } from './recipe';
import { day, type Hour, light, night, r, type Spot } from './town-draw';
import { BEYOND, distance, grown, lampLights, land, on, onScreen } from './town-ground';
import { awardHall, cinema, gameCentre, type House, HUB, market, publicity, scouting, WHEEL, wheel } from './town-houses';
import { balloon, boat, bubble, car, person } from './town-moving';

/** Where something of the town stands on a screen of 720 × 1280. */
export interface Place {
  /** Upper left corner and size of its picture. */
  x: number;
  y: number;
  width: number;
  height: number;
}
interface HousePlace extends Place {
  /** The picture without its ending: 1 by night, 2 by day. */
  picture: string;
  /** Middle of the plate with its name. */
  name: [x: number, y: number];
  /** Tip of the bubble that says: something waits here. */
  bubble: [x: number, y: number];
}

/** By the control that shows it: the picture, its drawing, ground, half width, height above the ground, and the bubble's tip from there. In the order in which they are drawn. */
const houses: [control: string, picture: string, draw: House, ground: Spot, half: number, tall: number, bubble: [x: number, y: number]][] = [
  ['box_back_hao', 'hlw', awardHall, [0, 0], 126, 184, [-70, -104]],
  ['box_back_market', 'scb', market, [45, 215], 104, 166, [-62, -92]],
  ['box_back_center', 'yxzx', gameCentre, [215, 45], 104, 190, [70, -78]],
  ['box_back_cinema', 'dyy', cinema, [256, 256], 110, 180, [80, -96]],
  ['box_back_starprobe', 'xtzx', scouting, [283, 449], 104, 182, [-76, -66]],
  ['box_back_daoyan', 'dys', publicity, [455, 277], 104, 176, [76, -80]],
];
const even = (n: number) => Math.ceil(n / 2) * 2;
const foot = (half: number) => even(half / 2 + 8);

/** The buildings, for the scene that places them over the town. */
export const HOUSES: Record<string, HousePlace> = Object.fromEntries(
  houses.map(([control, picture, , ground, half, tall, bubble]) => {
    const [x, y] = onScreen(ground);
    return [control, { picture: `ui/hud/${picture}`, x: r(x - half), y: r(y - tall), width: half * 2, height: tall + foot(half), name: [x, y + foot(half)], bubble: [r(x + bubble[0]), r(y + bubble[1])] }];
  }),
);

const over = (spot: Spot, [w, h]: [number, number], [left, top]: [number, number]): Place => { const [x, y] = onScreen(spot); return { x: r(x - left), y: r(y - top), width: w, height: h }; };
/** What stands or moves between them. */
export const THINGS = {
  /** The big wheel turns about its middle; the wall behind it leans by this angle, in which its parent is skewed upwards and 1.118 times as wide. */
  wheel: { ...over([houses[2][3][0] + HUB[0], houses[2][3][1] + HUB[1], HUB[2]], [WHEEL, WHEEL], [WHEEL / 2, WHEEL / 2]), lean: 26.565 },
  image_qiu: { x: 112, y: 284, width: 112, height: 156 },
  image_car: over([58, 344], [90, 60], [44, 40]),
  boat: { x: 570, y: 436, width: 80, height: 88 },
  /** Lights of the street lamps. */
  lamps: lampLights,
  /** Ways of the cars: their middle at the start and at the end. Down to the left a car is mirrored. */
  drives: [
    { from: onScreen([-190, 140]), to: onScreen([820, 140]), mirrored: false },
    { from: onScreen([340, -190]), to: onScreen([340, 820]), mirrored: true },
    { from: onScreen([-200, 360]), to: onScreen([820, 360]), mirrored: false },
  ],
  /** Ways of the people, along the kerbs. */
  walks: [
    { people: 'ui/hud/town_people1.png', from: onScreen([156, 470]), to: onScreen([156, 160]) },
    { people: 'ui/hud/town_people2.png', from: onScreen([470, 376]), to: onScreen([180, 376]) },
  ],
};

/** The whole town with its buildings, for pictures that show it from afar; its screen's corner at 0,0. */
export const panorama = (t: Hour): string => {
  const turning = `<g transform="translate(${THINGS.wheel.x + WHEEL / 2} ${THINGS.wheel.y + WHEEL / 2}) matrix(1 .5 0 1 0 0) translate(${-WHEEL / 2} ${-WHEEL / 2})">${wheel}</g>`;
  return distance(t) + land(t) + grown(t) + houses.map(([control, , draw, ground]) => on(ground, draw(t)) + (control === 'box_back_center' ? turning : '')).join('');
};

/** A drawing around 0,0 in a picture whose upper left corner lies left of it and above it. */
const around = ([w, h]: [number, number], [left, top]: [number, number], svg: string, room?: Sides): Recipe => ({ size: [w, h], svg: `${light}<g transform="translate(${left} ${top})">${svg}</g>`, ...(room && { room }) });
/** By night 1, by day 2. */
const hours: [number, Hour][] = [[1, night], [2, day]];
const halo: Sides = [50, 70, 30, 50];

const walkers = (n: number) => {
  const shirts = ['#ff6fa8', '#4aa8ff', '#ffc23d', '#8f5be0', '#ff7a4d', '#3fbf7f'], hair = ['#4a2c2a', '#2a1a3a', '#b5651d'], skin = ['#ffd2b0', '#c98d62', '#8a5a3c'];
  return [[-16, -6], [4, 0], [20, -9]].map(([x, y], i) => person(day, x, y, shirts[(n + i * 2) % 6], hair[(n + i) % 3], skin[(n * 2 + i) % 3])).join('');
};

export const pictures: Recipes = {
  ...Object.fromEntries(
    hours.flatMap(([n, t]): [string, Recipe][] => [
      [`ui/hud/hud${n}.jpg`, { size: [720, 1280 + 2 * BEYOND], svg: `${light}<g transform="translate(0 ${BEYOND})">${distance(t)}${land(t)}${grown(t)}</g>` }],
      ...houses.map(([, picture, draw, , half, tall]): [string, Recipe] => [`ui/hud/${picture}${n}.png`, around([half * 2, tall + foot(half)], [half, tall], draw(t), halo)]),
      [`ui/hud/qiu${n}.png`, around([112, 156], [56, 126], `<g transform="scale(.84)">${balloon(t)}</g>`, [20, 20, 20, 20])],
      [`ui/hud/rgc${n}.png`, around([90, 60], [44, 40], car(t, '#ff5d73'), [0, 20, 10, 0])],
      ...['#ff5d9e', '#4aa8ff', '#ffc23d'].map((colour, i): [string, Recipe] => [`ui/hud/town_car${i + 1}_${n}.png`, around([90, 60], [44, 40], car(t, colour), [0, 20, 10, 0])]),
      [`ui/hud/town_boat${n}.png`, around([80, 88], [38, 70], boat(t))],
    ]),
  ),
  'ui/hud/town_wheel.png': { size: [WHEEL, WHEEL], svg: light + wheel },
  'ui/hud/town_people1.png': around([60, 44], [28, 38], walkers(0)),
  'ui/hud/town_people2.png': around([60, 44], [28, 38], walkers(3)),
  'ui/hud/town_bubble.png': around([64, 74], [32, 70], bubble),
};
