/*
 * Builds, once when the module loads, the strip with the player's name, rank, ability, head,
 * level, money, place and VIP sign. Money comes from counter, which returns four sibling nodes
 * instead of a box, so both calls are spread straight into the children of box_player and their
 * coordinates count from its corner. The order of children is the order of drawing: pills lie
 * under their icons and texts, and the hidden explanation of the ability comes last so that it
 * covers the rest.
 */
import { box, bright, button, centred, color, digits, ink, inner, middle, note, panel, picture, pill, type, type SceneNode } from '../kit';
import { hud } from './hudKit';

// Who the player is and what they own.

/** A kind of money: its middle is where money that was won flies to. */
const counter = (icon: string, y: number, name: string, more: string, ...plus: SceneNode[]): SceneNode[] => [
  pill({ x: 350, y: y - 21, width: 216, height: 42 }),
  picture({ skin: icon, x: 358, y, width: 48, height: 48, ...middle }),
  bright({ name, longest: '8888.8万', text: '0', x: 388, y: y - 21, width: 132, height: 40, valign: 'middle', fontSize: type.note }),
  box({ name: more, x: 544, y, width: 56, height: 50, ...middle }, ...plus),
];

/**
 * Sits in the middle of the 56 by 50 box that counter makes for it (56 / 2 = 28, 50 / 2 = 25), so
 * a change of that size must be made here too. Inside counter the word plus means the rest
 * parameter, a list of nodes, and not this object. It has to stay above player, which reads it
 * while the module loads.
 */
const plus = { skin: 'ui/tongyong/kit_plus.png', x: 28, y: 25, ...middle };

/**
 * Rows line up at x 84: the ability box is placed by its middle, and 206 - 244 / 2 gives 84 again.
 * The head reaches from 6 to 110 and covers the left ends of the pills, which is why their
 * contents start about 34 further in, at 118 or 120. Its default picture lies below image_head and
 * the frame above both.
 */
export const player: SceneNode = box(
  { name: 'box_player', y: 197, width: 720, height: 200, clickThrough: true },
  pill(
    { x: 84, y: 12, width: 244, height: 46 },
    bright({ name: 'lab_name', longest: '星光大道星光..', x: 36, width: 200, height: 44, valign: 'middle', fontSize: type.note }),
  ),
  pill(
    { x: 84, y: 60, width: 186, height: 40 },
    picture({ skin: hud('mark_crown'), x: 34, y: 3, width: 32, height: 32 }),
    bright({ name: 'lab_rank', longest: '第99999名', x: 70, width: 110, height: 38, valign: 'middle', fontSize: type.note }),
  ),
  box(
    { name: 'box_ability', x: 206, y: 122, width: 244, height: 42, ...middle },
    pill({ width: 244, height: 40 }),
    picture({ skin: hud('mark_star'), x: 34, y: 3, width: 32, height: 32 }),
    bright({ text: '能力', x: 70, width: 50, height: 38, valign: 'middle', fontSize: type.note }),
    bright({ name: 'lab_ability', longest: '8888.8万', text: '0', x: 120, width: 90, height: 38, valign: 'middle', fontSize: type.small, color: color.gold }),
    inner('component/Effect_JT', { name: 'view_ability_up', x: 208, y: 4 }),
  ),
  box(
    { name: 'box_head', x: 58, y: 58, width: 104, height: 104, ...middle },
    picture({ skin: 'ui/head/q_head_0.jpg', x: 5, y: 5, width: 94, height: 94 }),
    picture({ name: 'image_head', x: 5, y: 5, width: 94, height: 94 }),
    picture({ skin: 'ui/tongyong/tu_dyjj3.png', width: 104, height: 104 }),
  ),
  picture(
    { skin: 'ui/tongyong/kit_tag_red.png', x: 14, y: 96, width: 88, height: 34 },
    bright({ name: 'txt_lv', longest: 'LV.100', text: 'LV.1', width: 88, height: 31, ...centred, fontSize: type.small }),
  ),
  ...counter(
    hud('item_jb'),
    32,
    'txt_dollar',
    'box_add0',
    picture({ name: 'img_add0', ...plus }),
  ),
  ...counter(
    hud('item_zs'),
    77,
    'txt_diamond',
    'box_add1',
    button({ name: 'btn_add', ...plus }),
  ),
  // The badge leads to its street, the name of the place to its rankings.
  picture({ skin: 'ui/tongyong/kit_dark_gold.png', x: 576, y: 11, width: 138, height: 88 }),
  box(
    { name: 'box_my_info_1', x: 608, y: 55, width: 58, height: 84, ...middle },
    picture({ name: 'img_block', skin: 'ui/tongyong/item_yx1.png', x: 29, y: 42, width: 54, height: 54, ...middle }),
  ),
  box(
    { name: 'box_my_info', x: 674, y: 55, width: 76, height: 84, ...middle },
    bright({ name: 'lab_block', longest: '火星省', x: 0, y: 8, width: 74, height: 34, ...centred, fontSize: type.small }),
    bright({ name: 'txt_dang', longest: '10', text: '1', y: 42, width: 34, height: 34, align: 'right', valign: 'middle', color: color.gold }),
    bright({ text: '档', x: 38, y: 42, width: 34, height: 34, valign: 'middle', fontSize: type.note }),
  ),
  // The studio can rise.
  inner('component/HudT_qp', { name: 'img_stage_tip', x: 604, y: 62, anchorX: 0.5, anchorY: 1, scaleX: 0.8, scaleY: 0.8, visible: false, noInput: true }),
  picture(
    { name: 'img_vip', skin: hud('vip'), x: 72, y: 172, ...middle },
    digits({ name: 'clip_vip', skin: 'ui/tongyong/clip_vip2.png', longest: '10', x: 83, y: 8, value: '1', space: -5, scaleX: 0.86, scaleY: 0.86 }),
  ),
  box(
    { name: 'box_abitity_tip', x: 146, y: 152, visible: false },
    picture({ skin: hud('tail'), x: 40, y: -6, scaleY: -1 }),
    panel({ width: 520, height: 104 }),
    ink({ text: '能力是明星和导演的实力总和。', x: 26, y: 18, fontSize: type.note }),
    note({ text: '训练明星、提升导演，都能让它变高。', x: 26, y: 56 }),
  ),
);
