import { HOUSES, THINGS } from '../../pictures/town';
import { box, bright, centred, inner, middle, picture, type, type Animation, type Key, type SceneNode, type Scenes } from '../kit';

// The town of the main screen: houses, streets with cars and people, and what tells that something waits in a house.

const names: Record<string, string> = {
  box_back_hao: '颁奖大厅',
  box_back_market: '市场部',
  box_back_center: '游戏中心',
  box_back_cinema: '电影节',
  box_back_starprobe: '星探中心',
  box_back_daoyan: '宣传部',
};

const { image_qiu: balloon, image_car: parked, wheel, boat, drives, walks } = THINGS;

/** Lamps in the middle of the town stand behind the names of houses. */
const lamps = THINGS.lamps.filter(([x]) => x !== 362);

/** Houses pop around their middle when they are tapped. */
const house = (name: string): SceneNode => {
  const { picture: skin, x, y, width, height } = HOUSES[name];
  return picture({ name, skin: `${skin}2.png`, x: x + width / 2, y: y + height / 2, width, height, ...middle });
};

/** The name of a house, on the ground before it. */
const plate = ([
  name,
  {
    name: [x, y],
  },
]: [string, (typeof HOUSES)[string]]): SceneNode => {
  const width = 40 + names[name].length * 23;
  return picture(
    { skin: 'ui/tongyong/kit_pill.png', x: x - width / 2, y: y - 30, width, height: 36, noInput: true },
    bright({ text: names[name], width, height: 34, ...centred, fontSize: type.note }),
  );
};

/** Bubbles hang over the free corner of their house. */
const bubbles: [name: string, tip: [x: number, y: number]][] = [
  ['img_market_point', [232, 492]],
  ['img_game_tip', [610, 556]],
  ['img_tishi_star', [252, 812]],
  ['img_telltip', [618, 764]],
];

/** A street runs behind some houses and before others: cars change between a lower and an upper layer where nobody sees it. */
interface Drive {
  car: number;
  /** Which of the ways it takes, and the share of it after which it is in the upper layer. */
  way: number;
  over: number;
  /** Frames in which it sets out and arrives. */
  from: number;
  to: number;
}

const car = (number: number, layer: string): SceneNode =>
  picture({ name: `car_${layer}${number}`, skin: `ui/hud/town_car${number}_2.png`, x: -200, y: 0, ...middle });

/** One picture of the traffic; it begins and ends with empty streets, so that another may follow at any time. */
function traffic(length: number, drivers: Drive[]): Animation {
  const tracks: Animation['tracks'] = {};
  for (const { car: number, way, over, from, to } of drivers) {
    const { from: start, to: end, mirrored } = drives[way];
    const turn = Math.round(from + (to - from) * over);
    for (const layer of ['low', 'high']) {
      const present = layer === 'low' ? [from, turn] : [turn, to];
      const visible: Key[] = [[0, false], [present[0] || 1, true], [present[1], false]];
      if (present[0] >= present[1]) continue;
      tracks[`car_${layer}${number}`] = {
        x: [[0, start[0]], [from || 1, start[0]], [to, end[0]]],
        y: [[0, start[1]], [from || 1, start[1]], [to, end[1]]],
        scaleX: [[0, mirrored ? -1 : 1]],
        visible,
      };
    }
  }
  return { length, tracks };
}

/** A group that walks along a kerb, with a little spring in its step. */
const walkers = (way: number, seconds: number, animation: string): Scenes[string] => {
  const { people, from, to } = walks[way];
  const end = seconds * 30;
  const steps: Key[] = Array.from({ length: seconds * 4 + 1 }, (_, step) => [Math.round((step * end) / (seconds * 4)), step % 2 ? -5 : 0, 'sineInOut']);
  return {
    nodes: [
      box(
        { name: '_way', x: from[0], y: from[1] },
        picture({ name: '_people', skin: people, anchorX: 0.5, anchorY: 0.9, noInput: true }),
      ),
    ],
    animations: {
      [animation]: {
        length: end,
        tracks: {
          _way: { x: [[0, from[0]], [end, to[0]]], y: [[0, from[1]], [end, to[1]]], alpha: [[0, 0], [15, 1], [end - 15, 1], [end, 0]] },
          _people: { y: steps },
        },
      },
    },
  };
};

/** From the sky down to the park; what moves lies between the houses. */
export const town: SceneNode[] = [
  box(
    { name: 'box_back', y: -160, width: 720, height: 1600 },
    picture({ name: 'image_back', longest: 'ui/hud/hud2.jpg', width: 720, height: 1600, blendMode: 'none' }),
  ),
  picture({ name: 'img_boat', skin: 'ui/hud/town_boat2.png', x: boat.x + 40, y: boat.y + 80, anchorX: 0.5, anchorY: 0.9, noInput: true }),
  house('box_back_hao'),
  house('box_back_center'),
  // The wheel stands on a wall that runs to the right and away.
  box(
    { x: wheel.x + wheel.width / 2, y: wheel.y + wheel.height / 2, skewY: wheel.lean, scaleX: 1.118 },
    picture({ name: '_wheel', skin: 'ui/hud/town_wheel.png', ...middle, noInput: true }),
  ),
  box(
    { name: 'box_lane', width: 720, height: 1280, clickThrough: true },
    inner('component/HudT_deng', { name: 'ani_deng', noInput: true }),
    car(1, 'low'),
    inner('component/HudT_ren', { name: 'ani_yue', noInput: true }),
  ),
  house('box_back_market'),
  house('box_back_cinema'),
  picture({ name: 'image_car', skin: 'ui/hud/rgc2.png', x: parked.x, y: parked.y }),
  box(
    { name: 'box_lane1', width: 720, height: 1280, clickThrough: true },
    car(2, 'low'),
    car(3, 'low'),
    inner('component/HudT_ren2', { name: 'ani_people', noInput: true }),
  ),
  house('box_back_starprobe'),
  house('box_back_daoyan'),
  box(
    { name: 'box_ani', width: 720, height: 1280, clickThrough: true },
    car(2, 'high'),
    car(3, 'high'),
  ),
  picture({
    name: 'image_qiu', skin: 'ui/hud/qiu2.png', x: balloon.x + balloon.width / 2, y: balloon.y + balloon.height / 2, width: balloon.width,
    height: balloon.height, ...middle,
  }),
  ...Object.entries(HOUSES).map(plate),
  ...bubbles.map(([name, [x, y]]) => inner('component/HudT_qp', { name, x, y, anchorX: 0.5, anchorY: 1, visible: false, noInput: true })),
];

/** Something that hovers: up and down around its place. */
const hover = (y: number, reach: number, length: number): Key[] => [[0, y], [length / 2, y - reach, 'sineInOut'], [length, y, 'sineInOut']];

const sea = boat.x + 40;

export const townAnimations: Record<string, Animation> = {
  yxzx: { loop: true, length: 900, tracks: { _wheel: { angle: [[0, 0], [900, 360]] } } },
  reqiqiu: {
    loop: true,
    length: 180,
    tracks: { image_qiu: { y: hover(balloon.y + balloon.height / 2, 14, 180), angle: [[0, -2], [90, 2, 'sineInOut'], [180, -2, 'sineInOut']] } },
  },
  chuan: {
    loop: true,
    length: 240,
    tracks: {
      img_boat: {
        x: [[0, sea], [120, sea + 16, 'sineInOut'], [240, sea, 'sineInOut']],
        angle: [[0, -3], [60, 3, 'sineInOut'], [120, -3, 'sineInOut'], [180, 3, 'sineInOut'], [240, -3, 'sineInOut']],
      },
    },
  },
  // Ten seconds each.
  che_1: traffic(300, [
    { car: 1, way: 0, over: 1, from: 6, to: 286 },
    { car: 3, way: 2, over: 0.54, from: 60, to: 290 },
  ]),
  che_2: traffic(290, [{ car: 2, way: 1, over: 0.54, from: 1, to: 270 }]),
  che_0: traffic(290, [
    { car: 3, way: 2, over: 0.54, from: 1, to: 230 },
    { car: 2, way: 1, over: 0.54, from: 40, to: 280 },
  ]),
};

export const scenes: Scenes = {
  // Something waits in the house below.
  'component/HudT_qp': {
    size: [64, 74],
    nodes: [picture({ name: '_bubble', skin: 'ui/hud/town_bubble.png', x: 32, y: 72, anchorX: 0.5, anchorY: 0.95 })],
    animations: {
      qipao: {
        loop: true,
        length: 48,
        tracks: {
          _bubble: {
            y: [[0, 72], [12, 62, 'sineOut'], [24, 72, 'sineIn'], [48, 72]],
            scaleX: [[0, 1], [12, 0.96, 'sineOut'], [23, 1], [27, 1.1, 'sineOut'], [35, 1, 'backOut']],
            scaleY: [[0, 1], [12, 1.05, 'sineOut'], [23, 1], [27, 0.9, 'sineOut'], [35, 1, 'backOut']],
          },
        },
      },
    },
  },

  'component/HudT_ren': walkers(0, 16, 'ren1'),

  'component/HudT_ren2': walkers(1, 14, 'ani8'),

  // Light runs through the street lamps, from the hall down to the park.
  'component/HudT_deng': {
    nodes: lamps.map(([x, y], index) =>
      picture({ name: `_lamp${index}`, skin: 'ui/hud/lamp.png', x, y, ...middle, alpha: 0.25, blendMode: 'add', noInput: true }),
    ),
    animations: {
      deng: {
        loop: true,
        length: 120,
        tracks: Object.fromEntries(
          lamps.map(([, y], index) => {
            const start = Math.round((y - 530) / 12);
            return [`_lamp${index}`, { alpha: [[0, 0.25], [start + 1, 0.25], [start + 12, 0.6, 'sineOut'], [start + 50, 0.25, 'sineInOut']] as Key[] }];
          }),
        ),
      },
    },
  },
};
