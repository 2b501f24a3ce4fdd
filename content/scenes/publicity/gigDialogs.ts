/*
 * Describes the dialogs around a gig: its details with the places for stars, the choice of stars,
 * and two short questions about speeding up and refreshing. The questions share their frame
 * through question, which returns the panel, ribbon and close button first, then the text, then
 * whatever else is passed, so each dialog adds only its own text and button. The details page
 * embeds StarTellRecivePlace once for each place, and the choice page names TongGaoT_XXD as the
 * cell of its list. Those strings are keys of the same record, so they must be changed on both
 * sides.
 */
import {
  box, bright, button, centred, checkBox, closeButton, color, heading, ink, inner, list, middle, panel, picture, pips, press, ribbon, richInk, row,
  scenery, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';

// Who goes to a gig, and what else is asked about gigs.

/** Something that a gig asks for. Code shows those that it has, and sets them side by side. */
const wish = (name: string, x: number): SceneNode => ink({ name, longest: '偶像派', x, y: 18, height: 40, valign: 'middle', fontSize: 30, color: color.brown });

/** A question with one way on. */
const question = (name: string, text: SceneNode, ...children: SceneNode[]): SceneNode[] => [
  panel({ x: 60, y: 440, width: 600, height: 380 }),
  ribbon(name, { x: 150, y: 398 }),
  closeButton({ x: 650, y: 448 }),
  text,
  ...children,
];

/**
 * Ribbons sit 42 above the top of their panel: on the details page the ribbon's -42 counts from a
 * box at 150, in question it is 398 against 440. The star places are numbered from 1, hence the
 * place - 1 in their x: place 1 is at 23, place 4 at 431. In the choice, three cells of 202 with
 * gaps of 6 take 618 of the list's 624, so a wider cell breaks the row. The empty message starts
 * hidden while the list is visible, and the two overlap, so showing one means hiding the other.
 */
export const scenes: Scenes = {
  TongGao_JQ: {
    nodes: [
      panel({ x: 30, y: 150, width: 660, height: 990 }),
      closeButton({ x: 680, y: 158 }),
      box(
        { name: 'box_tonggao', x: 0, y: 150, width: 720, height: 330 },
        ribbon('', { name: 'lab_name', longest: '环球旅行真人秀', x: 120, y: -42, width: 480 }),
        picture({ skin: skin('white'), x: 200, y: 62, width: 320, height: 212 }),
        picture({ name: 'img_poster', skin: 'ui/tonggao/tonggao_1.jpg', x: 205, y: 67, width: 310, height: 202 }),
        pips({ name: 'img_star_', x: 360, y: 284, anchorX: 0.5, step: 32, size: 34 }),
      ),
      box({ name: 'box_tiaojian', y: 486, width: 720, height: 44 }, heading({ text: '上镜要求', x: 80 })),
      box(
        { name: 'box_require', x: 117, y: 534, width: 485, height: 76 },
        wish('lab_sex', 0),
        wish('lab_country', 120),
        wish('lab_age', 240),
        wish('lab_type', 360),
      ),
      box(
        { name: 'box_send', x: 52, y: 626, width: 616, height: 140 },
        picture({ skin: skin('inset'), width: 616, height: 140 }),
        ...upTo(4, 1).map((place) => inner('component/StarTellRecivePlace', { name: `view_star_${place}`, x: 23 + 136 * (place - 1), y: 22 })),
      ),
      box(
        { name: 'box_time', y: 782, width: 720, height: 60 },
        picture({ skin: 'ui/emoji/alarm-clock_120.png', x: 250, y: 2, width: 54, height: 54 }),
        ink({ name: 'lab_time', longest: '3小时30分', x: 314, width: 240, height: 58, valign: 'middle', fontSize: 32 }),
      ),
      box(
        { name: 'box_addsend', y: 858, width: 720, height: 240, clickThrough: true },
        press('一键上阵', { name: 'btn_auto', kind: 'blue', x: 360, y: 48, width: 300, height: 76 }),
        button(
          { name: 'btn_send', skin: skin('button_gold'), x: 360, y: 160, ...middle, width: 400, height: 100 },
          ink({ text: '接通告', x: 30, width: 190, height: 92, ...centred, fontSize: 38, color: color.brown }),
          picture({ skin: 'ui/icon/item_18.png', x: 226, y: 18, width: 58, height: 58 }),
          bright({ name: 'lab_invite', longest: '9999/1', x: 288, width: 104, height: 92, valign: 'middle' }),
        ),
      ),
    ],
  },

  'component/StarTellRecivePlace': {
    size: [90, 90],
    nodes: [
      picture({ skin: skin('cell'), width: 90, height: 90 }),
      picture({ name: 'img_icon', skin: 'ui/icon/star_1.png', x: 5, y: 5, width: 80, height: 80 }),
      picture({ name: 'img_quality', skin: 'ui/tongyong/pzk_3.png', width: 90, height: 90 }),
      button({ name: 'btn_add', width: 90, height: 90 }, picture({ name: 'img_add', skin: skin('plus'), x: 45, y: 45, ...middle, width: 52, height: 52 })),
      picture(
        { name: 'img_find', skin: skin('veil'), width: 90, height: 90, noInput: true, visible: false },
        bright({ text: '待寻找', width: 90, height: 88, ...centred, fontSize: 24 }),
      ),
      box({ name: 'box_eff', x: 45, y: 45, noInput: true, visible: false }, scenery(skin('glow_gold'), { name: '_flash', width: 190, height: 190 })),
    ],
    animations: {
      ani1: {
        length: 21,
        tracks: { _flash: { scaleX: [[0, 0.2], [21, 1.3, 'sineOut']], scaleY: [[0, 0.2], [21, 1.3, 'sineOut']], alpha: [[0, 1], [21, 0]] } },
      },
    },
  },

  TongGao_MXXZ: {
    nodes: [
      panel({ x: 30, y: 130, width: 660, height: 1000 }),
      ribbon('选择明星', { x: 150, y: 88 }),
      closeButton({ x: 680, y: 138 }),
      box(
        { name: 'box_empty', x: 60, y: 460, width: 600, height: 300, visible: false },
        ink({ name: 'lab_empty', longest: '没有符合条件的明星，去星探中心看看吧~', width: 600, height: 120, ...centred, wordWrap: 'even', leading: 8 }),
        press('知道了', { name: 'btn_empty', x: 300, y: 200 }),
      ),
      box(
        { name: 'box_star', width: 720, height: 1120, clickThrough: true },
        box(
          { x: 48, y: 190, width: 624, height: 800 },
          list('component/TongGaoT_XXD', { name: 'list_star', longest: 9, width: 624, height: 800, columns: 3, spaceX: 6, spaceY: 8, elastic: 100 }),
        ),
        press('确 定', { name: 'btn_sure', x: 360, y: 1058, width: 320 }),
      ),
    ],
  },

  'component/TongGaoT_XXD': {
    size: [202, 250],
    nodes: [
      row({ name: 'img_bg', width: 202, height: 250 }),
      picture({ name: 'img_icon', skin: 'ui/icon/star_1.png', x: 41, y: 16, width: 120, height: 120 }),
      checkBox({ name: 'check_sel', skin: skin('check'), states: 2, x: 172, y: 32, ...middle }),
      pips({ name: 'img_star_', x: 101, y: 142, anchorX: 0.5, step: 24, size: 26 }),
      ink({ name: 'lab_name', longest: 'LV:188  奥古斯特', x: 4, y: 176, width: 194, height: 60, ...centred, fontSize: type.small, wordWrap: 'even' }),
      picture({ name: 'img_mask', skin: skin('row'), width: 202, height: 250, alpha: 0.65, visible: false }),
    ],
  },

  TongGao_JSTG: {
    nodes: question(
      '加速',
      ink({
        name: 'lab_desc', longest: '花一点钻石，让通告立刻完成吗？这样就能马上领取奖励啦！', x: 100, y: 510, width: 520, height: 140, ...centred, wordWrap: 'even', leading: 10,
        fontSize: 30,
      }),
      button(
        { name: 'btn_speed', skin: skin('button_gold'), x: 360, y: 730, ...middle, width: 320, height: 92 },
        ink({ text: '加 速', x: 24, width: 140, height: 84, ...centred, fontSize: 36, color: color.brown }),
        picture({ skin: 'ui/icon/item_1.png', x: 168, y: 16, width: 52, height: 52 }),
        bright({ name: 'lab_cost', longest: '999', x: 224, width: 90, height: 84, valign: 'middle', fontSize: 30 }),
      ),
    ),
  },

  TongGao_SXTS: {
    nodes: question(
      '刷新',
      richInk({
        name: 'lab_desc', longest: '尊敬的导演大人，当前有五星五星五星的通告哦，仍旧要刷新吗？', x: 112, y: 510, width: 496, height: 140, ...centred, wordWrap: 'even', leading: 10,
        fontSize: 30,
      }),
      press('刷 新', { name: 'btn_sure', x: 360, y: 730, width: 300 }),
    ),
  },
};
