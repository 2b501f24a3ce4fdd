import { box, middle, picture, scenery, skin, upTo, type Animation, type Key, type SceneNode } from '../kit';

// The red carpet: where the cast stands, the people beside it, and the cameras. Code shows as much of their joy as the film deserves.

/** Heads of fans along the ropes: where their necks are, how large, and which of the audience it is. The nearest come last. */
const fans = [
  [34, 1060, 88, 3], [690, 1064, 88, 6], [92, 1104, 100, 1], [634, 1108, 100, 10], [22, 1152, 112, 5], [702, 1156, 112, 8],
  [84, 1236, 132, 0], [640, 1240, 132, 4], [-4, 1316, 148, 7], [724, 1320, 148, 2], [50, 1430, 170, 9], [676, 1434, 170, 11],
] as const;

/** What they wave and throw. */
const joys = [
  'red-heart', 'clapping-hands', 'sparkling-heart', 'bouquet', 'star-struck', 'red-heart', 'party-popper', 'clapping-hands', 'heart-with-ribbon', 'fire',
];

const flashes = upTo(12).map((index) => ({
  name: `_flash${index}`,
  x: (index % 2 ? 600 : 20) + ((index * 53) % 110),
  y: 990 + ((index * 71) % 170),
  at: (index * 31) % 84,
}));

/** People, in the order in which they stand before each other. */
export const carpet: SceneNode[] = [
  box({ name: 'box_cast', width: 720, height: 1280, noInput: true }),
  box(
    { name: 'box_fans', width: 720, height: 1280, noInput: true },
    ...fans.map(([x, y, size, who], index) =>
      picture({ name: `_fan${index}`, skin: `ui/paishe/fan_${who}.png`, x, y, anchorX: 0.5, anchorY: 1, width: size, height: size }),
    ),
    ...joys.map((joy, index) => picture({ name: `image_joy${index}`, skin: `ui/emoji/${joy}_64.png`, x: fans[index][0], y: 1000, ...middle, alpha: 0 })),
    ...flashes.map(({ name, x, y }) => scenery(skin('glow'), { name, x, y, width: 230, height: 230, alpha: 0, blendMode: 'add' })),
  ),
];

const LENGTH = 96;
const widening = (at: number): Key[] => [[0, 0.4], [at + 1, 0.4], [at + 8, 1.3, 'sineOut'], [LENGTH, 1.3]];

/** Everybody hops in their own time. */
const hop = (index: number, ground: number): Key[] => {
  const keys: Key[] = [[0, ground]];
  const top = ground - 14 - (index % 3) * 8;
  for (let at = (index * 5) % 12; at + 12 < LENGTH; at += 16) keys.push([at + 1, ground], [at + 6, top, 'sineOut'], [at + 12, ground, 'sineIn']);
  return [...keys, [LENGTH, ground]];
};

export const cheering: Animation = {
  loop: true,
  length: LENGTH,
  tracks: {
    ...Object.fromEntries(fans.map(([, y], index) => [`_fan${index}`, { y: hop(index, y) }])),
    ...Object.fromEntries(
      joys.map((_, index) => {
        const [x, y, size] = fans[index];
        const start = 1 + ((index * 37) % 50);
        return [
          `image_joy${index}`,
          {
            y: [[0, y - size], [start, y - size], [start + 40, y - size - 190, 'sineOut'], [LENGTH, y - size - 190]],
            x: [[0, x], [start, x], [start + 40, x + (x < 360 ? 50 : -50)], [LENGTH, x]],
            alpha: [[0, 0], [start, 0], [start + 6, 1], [start + 28, 1], [start + 40, 0], [LENGTH, 0]],
          },
        ];
      }),
    ),
  },
};

export const flashing: Animation = {
  auto: true,
  length: LENGTH,
  tracks: Object.fromEntries(
    flashes.map(({ name, at }) => [
      name,
      { alpha: [[0, 0], [at + 1, 0], [at + 2, 1], [at + 9, 0, 'sineOut'], [LENGTH, 0]], scaleX: widening(at), scaleY: widening(at) },
    ]),
  ),
};
