import { middle, picture, skin, upTo, type Moves, type Props, type Scenes } from '../kit';

// What falls, rises or drifts over the set of a genre while it is shot.

interface Weather {
  /** Its pictures, in turn. */
  skins: string[];
  count: number;
  /** How large they are, at least, and how much more the largest. */
  size: [number, number];
  /** Where each goes from its start, in so many frames. */
  way: [x: number, y: number, frames: number];
  /** Degrees that it turns meanwhile, to either side. */
  turn?: number;
  look?: Props<'Picture'>;
}

const emoji = (name: string) => `ui/emoji/${name}_48.png`;

/** In the order of the genres: story, action, mystery, love, comedy, horror, cartoon, musical. */
const weathers: Weather[] = [
  { skins: [skin('glow_gold')], count: 14, size: [16, 22], way: [-60, -700, 420] },
  { skins: [skin('glow_gold')], count: 16, size: [18, 26], way: [60, -700, 110] },
  { skins: [skin('white')], count: 26, size: [3, 0], way: [-170, 700, 22], look: { height: 54, angle: 14, alpha: 0.4 } },
  { skins: [emoji('cherry-blossom'), emoji('growing-heart')], count: 9, size: [22, 16], way: [-90, 700, 240], turn: 200 },
  { skins: upTo(6).map((index) => skin(`confetti_${index}`)), count: 16, size: [16, 10], way: [40, 700, 170], turn: 720 },
  { skins: [skin('glow')], count: 7, size: [260, 160], way: [900, -40, 420], look: { alpha: 0.22 } },
  { skins: [emoji('bubbles'), emoji('glowing-star')], count: 9, size: [26, 24], way: [50, -700, 230], turn: 60 },
  { skins: [emoji('sparkles'), emoji('glowing-star')], count: 10, size: [24, 18], way: [80, -700, 150], turn: 60 },
];

/** The painted street: weather keeps to it. */
export const weatherArea = { x: 36, y: 240, width: 648, height: 640 };

/** One that is on its way already when the shooting begins, and comes again from where all start. */
function round(from: number, to: number, frames: number, started: number): Moves['x'] {
  const there = from + ((to - from) * started) / frames;
  return [[0, there], [frames - started, to], [frames - started + 1, from, 'step'], [frames, there]];
}

function weather({ skins, count, size: [small, more], way: [across, down, frames], turn = 0, look }: Weather): Scenes[string] {
  const all = upTo(count).map((index) => {
    const aside = Math.abs(across) > Math.abs(down);
    return {
      name: `_one${index}`,
      skin: skins[index % skins.length],
      size: small + ((index * 7) % (more + 1)),
      x: aside ? -130 : ((index * 271) % (weatherArea.width + 160)) - (across > 0 ? 120 : 0),
      y: aside ? 360 + ((index * 97) % 260) : down > 0 ? -50 : weatherArea.height + 40,
      started: 2 + ((index * 389) % (frames - 4)),
    };
  });
  return {
    size: [weatherArea.width, weatherArea.height],
    nodes: all.map(({ name, skin, size }) => picture({ name, skin, ...middle, width: size, height: size, noInput: true, ...look })),
    animations: {
      blow: {
        auto: true,
        length: frames,
        tracks: Object.fromEntries(
          all.map(({ name, x, y, started }, index) => [
            name,
            {
              x: round(x, x + across, frames, started),
              y: round(y, y + down, frames, started),
              ...(turn && { angle: [[0, 0], [frames / 2, index % 2 ? turn : -turn], [frames, 0]] }),
            } satisfies Moves,
          ]),
        ),
      },
    },
  };
}

export const scenes: Scenes = Object.fromEntries(weathers.map((one, genre) => [`component/FilmShotingWeather${genre + 1}`, weather(one)]));
