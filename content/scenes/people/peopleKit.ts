import {
  box, bright, button, centred, color, digits, grid, input, ink, middle, note, picture, playerHead, richInk, scrollPanel, skin, type, upTo, type Place,
  type SceneNode,
} from '../kit';

// Pieces that the pages about other people share.

/** Somebody's VIP level on a tag. Code hides it for those who have none. */
export const vipTag = ({ end = '', ...place }: Place & { end?: string } = {}): SceneNode =>
  picture(
    { name: `box_vip${end}`, skin: skin('tag_violet'), width: 92, height: 36, noInput: true, ...place },
    bright({ text: 'VIP', x: 10, height: 33, valign: 'middle', fontSize: type.small, color: color.gold }),
    digits({ name: `clip_vip${end}`, skin: 'ui/tongyong/clip_vip2.png', longest: '12', value: '1', x: 50, y: 4, space: -6, scaleX: 0.78, scaleY: 0.78 }),
  );

/** Somebody's picture, their level on its lower edge. A tap on it shows who they are. */
export const face = ({ size = 84, ...place }: Place & { size?: number }): SceneNode =>
  box(
    { name: 'box_icon', width: size, height: size + 17, ...place },
    playerHead({ name: 'img_head', size }),
    picture(
      { skin: skin('tag_violet'), x: size / 2, y: size + 2, ...middle, width: size + 4, height: 30, noInput: true },
      bright({ name: 'lab_lv', longest: 'LV.120', width: size + 4, height: 27, ...centred, fontSize: type.small }),
    ),
  );

/** Who somebody is, in the left part of a row that is 124 high: what `playerRow` fills. */
export const personRow = ({ x = 16, y = 8, name = 160 }: { x?: number; y?: number; name?: number } = {}): SceneNode[] => [
  face({ x: x + 2, y: y + 4 }),
  ink({ name: 'lab_name', longest: '喊卡太早了呀', x: x + 112, y: y + 6, height: 44, valign: 'middle' }),
  vipTag({ x: x + 112 + name, y: y + 10 }),
  picture({ name: 'img_sex', skin: 'ui/tongyong/tu_nan.png', x: x + 112, y: y + 60, width: 32, height: 32 }),
  note({ name: 'lab_jiequ', longest: '内蒙古自治区第5档', x: x + 150, y: y + 56, width: 230, height: 40, valign: 'middle' }),
];

/** What a question mark explains: lines in a bubble that grows out of its upper right corner, over the whole page. */
export const helpBubble = (lines: string, { x, y, width = 560, height }: { x: number; y: number; width?: number; height: number }): SceneNode[] => [
  box({ name: 'box_help_touch', y: -160, width: 720, height: 1600, visible: false }),
  picture(
    { name: 'box_TipsBG', skin: skin('bubble'), x, y, anchorX: 0.94, width, height, noInput: true, visible: false },
    note({ text: lines, x: 30, y: 20, width: width - 60, height: height - 44, valign: 'middle', wordWrap: 'even', leading: 8, fontSize: type.body }),
  ),
];

export const helpButton = (place: Place): SceneNode => button({ name: 'btn_Help', skin: skin('help'), ...middle, width: 56, height: 56, ...place });

/** The faces of the chat: a box that opens above its button. Code lays 32 pictures into the panel. */
export const faceBox = (place: Place): SceneNode =>
  box(
    { name: 'box_face', width: 576, height: 290, visible: false, ...place },
    picture({ skin: skin('bubble'), width: 576, height: 276, solid: true }),
    scrollPanel({ name: 'panel_face', x: 28, y: 18, width: 524, height: 240 }),
  );

/** Where somebody writes a line: its field, what stands there while they wait, faces, the button. */
export const writing = ({ x = 24, width = 410, ...place }: Place): SceneNode[] => [
  picture({ name: 'img_field', skin: skin('field'), x, y: 0, width, height: 76, ...place }),
  input({ name: 'txt_input', longest: '点击输入聊天内容吧', x: x + 18, y: 6 + (place.y ?? 0), width: width - 36, height: 64, fontSize: type.body, color: color.ink }),
  richInk({
    name: 'lab_cool', longest: '还剩 10 秒可发言', x, y: place.y ?? 0, width, height: 74, ...centred, fontSize: type.body, color: color.inkSoft,
    visible: false,
  }),
];

/** Places named by a word and their number, for things that are won. */
export const places = (name: string, count: number, { x = 0, y = 0, size = 84, step = 96 } = {}): SceneNode[] =>
  upTo(
    count,
  ).map((place) => picture({ name: `${name}${place}`, skin: skin('cell'), ...grid(place, { x, y, columns: count, stepX: step }), width: size, height: size }));
