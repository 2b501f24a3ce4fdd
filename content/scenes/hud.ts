/*
 * Builds the main screen from two tables of the town: houses and their name plates from one, and
 * the wheel, boat and balloon from the other. The lists are made once, when the module loads, and
 * then spread into the scene in the order in which they are drawn. Plates come after the houses
 * and the moving things, so nothing of the town covers a name. The animations find their nodes by
 * name and start from the same table positions as the nodes.
 */
import { HOUSES, THINGS } from '../pictures/town';
import { box, bright, button, picture, pill, type, type Key, type SceneNode, type Scenes } from './kit';

// The main screen: the town, and over it who the player is and what they own.

const names: Record<string, string> = {
  box_back_hao: '颁奖大厅', box_back_market: '市场部', box_back_center: '游戏中心', box_back_cinema: '电影院', box_back_starprobe: '星探中心', box_back_daoyan: '宣传部',
};
/**
 * The key of a house becomes the name of its node, and the order of the table is the order of
 * drawing, so a later house covers an earlier one where they overlap. The table holds the path
 * without its ending; 2.png is added here.
 */
const houses = Object.entries(HOUSES).map(([name, { picture: skin, x, y, width, height }]) => picture({ name, skin: `${skin}2.png`, x, y, width, height }));
/** The name of a house, on the ground before it. */
const plates = Object.entries(HOUSES).map(([name, { name: [x, y] }]): SceneNode => {
  // The plate grows with its text: four characters give 52 + 4 * 25 = 152, three give 127. Half of
  // that is taken from x, so the plate stays centred on its point, and it reaches from 32 above y
  // to 10 below. Every house needs an entry in names, or reading length fails while the module
  // loads.
  const width = 52 + names[name].length * 25;
  return pill({ x: x - width / 2, y: y - 32, width, height: 42 }, bright({ text: names[name], width, height: 40, align: 'center', valign: 'middle', fontSize: 24 }));
});

/**
 * The places of the moving things serve both the nodes and their tracks, so a change in the table
 * moves the two together. For the balloon, hover gives y at 0, y - 14 at 90 and y again at 180;
 * equal ends let the loop start over without a jump.
 */
const { image_qiu: balloon, wheel, boat } = THINGS;
/** Something that hovers: up and down around its place. */
const hover = (y: number, reach: number, length: number): Key[] => [[0, y], [length / 2, y - reach, 'sineInOut'], [length, y, 'sineInOut']];

/** A counter with its icon, 46 high; y is its middle. */
const counter = (icon: string, name: string, y: number): SceneNode =>
  pill({ x: 352, y: y - 21, width: 208, height: 42 }, picture({ skin: icon, x: -14, y: -4, width: 48, height: 48 }), bright({ name, longest: '8888.8万', text: '0', x: 42, width: 152, height: 40, valign: 'middle', fontSize: 24 }));

/**
 * The background reaches 160 beyond the 1280 of the layout at the top and at the bottom. The lean
 * of the wheel sits on the outer box and the turning on the picture inside, so the slant stays
 * fixed while the wheel goes round its own middle; on one node the two would mix. box_up starts at
 * -197 and box_player adds 197, which puts the player's row at 0 on the screen. The boat drifts 16
 * to the right and back while it rocks twice, and ends as it began.
 */
export const scenes: Scenes = {
  Hud: {
    nodes: [
      box({ name: 'box_back', y: -160, width: 720, height: 1600 }, picture({ name: 'image_back', skin: 'ui/hud/hud2.jpg', width: 720, height: 1600 })),
      ...houses,
      box(
        { name: 'box_ani', width: 720, height: 1280 },
        // The wheel stands on a wall that runs to the right and away.
        box({ x: wheel.x + wheel.width / 2, y: wheel.y + wheel.height / 2, skewY: wheel.lean, scaleX: 1.118 }, picture({ name: '_wheel', skin: 'ui/hud/town_wheel.png', anchorX: 0.5, anchorY: 0.5 })),
        picture({ name: '_boat', skin: 'ui/hud/town_boat.png', x: boat.x, y: boat.y }),
        picture({ name: 'image_qiu', skin: 'ui/hud/qiu2.png', x: balloon.x, y: balloon.y, width: balloon.width, height: balloon.height }),
      ),
      ...plates,
      box(
        { name: 'box_up', y: -197, width: 720, height: 340 },
        box(
          { name: 'box_player', y: 197, width: 720, height: 140 },
          pill({ x: 84, y: 12, width: 240, height: 46 }, bright({ name: 'lab_name', longest: '星光大道星光..', x: 36, width: 194, height: 44, valign: 'middle', fontSize: 24 })),
          box(
            { name: 'box_head', x: 10, y: 10, width: 96, height: 96 },
            picture({ name: 'image_head', x: 2, y: 2, width: 92, height: 92, skin: 'ui/q_head/head_5.jpg' }),
            picture({ skin: 'ui/tongyong/tu_dyjj3.png', width: 96, height: 96 }),
          ),
          picture({ skin: 'ui/tongyong/kit_tag_red.png', x: 14, y: 92, width: 88, height: 36 }, bright({ name: 'txt_lv', longest: 'LV.100', text: 'LV.1', width: 88, height: 33, align: 'center', valign: 'middle', fontSize: type.small })),
          counter('ui/hud/item_jb.png', 'txt_dollar', 32),
          counter('ui/hud/item_zs.png', 'txt_diamond', 80),
        ),
      ),
      box({ name: 'box_ddown', y: 864, width: 720, height: 416 }, button({ name: 'btn_setting', skin: 'ui/hud/btn_setting.png', x: 656, y: 350, anchorX: 0.5, anchorY: 0.5 })),
    ],
    animations: {
      yxzx: { auto: true, length: 900, tracks: { _wheel: { angle: [[0, 0], [900, 360]] } } },
      reqiqiu: { auto: true, length: 180, tracks: { image_qiu: { y: hover(balloon.y, 14, 180) } } },
      chuan: { auto: true, length: 240, tracks: { _boat: { x: [[0, boat.x], [120, boat.x + 16, 'sineInOut'], [240, boat.x, 'sineInOut']], angle: [[0, -2], [60, 2, 'sineInOut'], [120, -2, 'sineInOut'], [180, 2, 'sineInOut'], [240, -2, 'sineInOut']] } } },
    },
  },
};
