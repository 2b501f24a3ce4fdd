/*
 * Describes the page that lists stars, and the cells that fill it. The page stacks three bodies on
 * the same ground, the player's own stars, the atlas and the sets, and only the first starts
 * visible, so turning a tab means hiding one body and showing another. Two of the bodies are lists
 * that find their cell by its component path, so that string and the key further down must change
 * together. The atlas is a bare scrolling panel with no cell named. Small helpers return arrays to
 * be spread into a parent; the counter is used in two headers and takes its names as arguments to
 * keep them apart.
 */
import {
  box, bright, button, canopy, centred, color, foot, footTabs, ground, ink, list, middle, note, picture, pill, press, progressBar, scrollPanel, skin, type,
  upTo, type SceneNode, type Scenes,
} from '../kit';
import { smallMarks } from './starKit';

// All stars: those of the studio, and the atlas.

const BAR = 'ui/tongyong/vscrollbar_2.png';

/** How many stars there are and how many may be, with a way to more places. */
const places = (count: string, more: string): SceneNode[] => [
  pill({ x: 40, y: 16, width: 250, height: 54 }),
  picture({ skin: 'ui/emoji/glowing-star.png', x: 16, y: 10 }),
  bright({ name: count, longest: '100/100', text: '0/20', x: 164, y: 42, ...middle, width: 150, height: 50, ...centred, fontSize: 30 }),
  button({ name: more, skin: skin('plus'), x: 264, y: 43, ...middle, width: 42, height: 42 }),
];

/** The white of a portrait's card, and who is on it in the colour of their grade. */
const portrait = (size: number, place: { x: number; y: number }): SceneNode[] => [
  picture({ name: 'image_q', skin: skin('frame_3'), ...place, width: size, height: size }),
  picture({ name: 'image_head', skin: 'ui/icon/star_1.png', x: place.x + 7, y: place.y + 7, width: size - 14, height: size - 14 }),
];

/**
 * All three bodies end at y 1164: 100 + 1064 twice, and 84 + 1080. The title of the first header
 * is a sibling of its box and lies where the atlas title does, so it must be hidden on its own.
 * Likewise in the roster cell the car, badge and red marks lie outside the star's box and stay
 * when only that box is hidden for the scouts. Two set cells of 320 with a gap of 10 take 650 of
 * 680. In a set cell the button, the stamp and the condition share one spot, and only the
 * condition starts visible.
 */
export const scenes: Scenes = {
  MingXing: {
    nodes: [
      ground('gala'),
      box(
        { name: 'box_mine', edge: 'top', y: 100, width: 720, height: 1064, clickThrough: true },
        box(
          { x: 35, y: 8, width: 680, height: 1052 },
          list('component/MingXingLieBiaoT_1', {
            name: 'list_star', edge: 'fill', longest: 5, width: 680, height: 1052, columns: 1, spaceY: 4, elastic: 100, bar: 'auto', barSkin: BAR,
          }),
        ),
      ),
      box(
        { name: 'box_tujian', edge: 'top', y: 100, width: 720, height: 1064, clickThrough: true, visible: false },
        box(
          { x: 48, y: 8, width: 660, height: 1052 },
          scrollPanel({ name: 'panel_tu', edge: 'fill', width: 660, height: 1052, elastic: 100, bar: 'auto', barSkin: BAR }),
        ),
      ),
      box(
        { name: 'box_shouji', edge: 'top', y: 84, width: 720, height: 1080, clickThrough: true, visible: false },
        box(
          { name: 'box_shouji_list', x: 35, y: 126, width: 680, height: 950 },
          list('component/MingXingT_SJ', {
            name: 'list_shouji', edge: 'fill', longest: 6, width: 680, height: 950, columns: 2, spaceX: 10, spaceY: 10, elastic: 100, bar: 'auto', barSkin: BAR,
          }),
        ),
        box(
          { name: 'box_attr', x: 20, y: 11, width: 680, height: 100 },
          picture({ skin: skin('dark_gold'), width: 680, height: 100 }),
          bright({ text: '收集加成：每一位明星都变强', y: 6, width: 680, height: 36, ...centred, fontSize: type.note }),
          ...upTo(5).flatMap((kind) => [
            picture({ name: `img_attr_${kind}`, skin: `ui/tongyong/item_${kind}.png`, x: 18 + kind * 131, y: 44, width: 44, height: 44 }),
            bright({
              name: `txt_attr_${kind}`, longest: '99999', text: '0', x: 66 + kind * 131, y: 44, width: 84, height: 42, valign: 'middle', fontSize: type.note,
              color: color.gold,
            }),
          ]),
        ),
      ),
      canopy(
        '',
        bright({ name: 'image_qymx', text: '我的明星', x: 440, y: 8, width: 240, height: 58, ...centred, fontSize: 40 }),
        box(
          { name: 'box_mine_head', width: 430, height: 100, clickThrough: true },
          ...places('txt_count', 'btn_grid'),
          button(
            { name: 'btn_xuecang', skin: skin('shortcut'), x: 355, y: 52, ...middle, width: 84, height: 84 },
            picture({ skin: 'ui/emoji/snowflake_48.png', x: 18, y: 6 }),
            bright({ text: '雪藏', y: 51, width: 84, height: 30, ...centred, fontSize: type.small }),
          ),
        ),
        box(
          { name: 'box_tujian_head', width: 720, height: 100, clickThrough: true, visible: false },
          ...places('txt_tujian_count', 'btn_tujian_grid'),
          bright({ text: '明星图鉴', x: 440, y: 8, width: 240, height: 58, ...centred, fontSize: 40 }),
        ),
      ),
      foot(...footTabs('mingxingliebiao', 3, 194, [['img_red_1', 1], ['img_red_2', 2]])),
    ],
  },

  // A star of the roster; the last cell leads to the scouts.
  'component/MingXingLieBiaoT_1': {
    size: [650, 200],
    nodes: [
      box(
        { name: 'box_star', y: 10, width: 650, height: 188 },
        picture({ name: 'img_bg', skin: 'ui/mingxingliebiao/wpk_1di.png', width: 650, height: 186 }),
        ...portrait(152, { x: 16, y: 12 }),
        picture({ name: 'img_country', skin: 'ui/tongyong/tu_guoqi1.png', x: 24, y: 6 }),
        smallMarks(24, 30, { x: 92, y: 146 }),
        ink({ name: 'txt_name', longest: 'Lv.999 星光大道星光大道 +25', x: 186, y: 14, width: 410, height: 44, valign: 'middle' }),
        ink({ name: 'txt_acting', longest: '演技派', x: 188, y: 66, width: 74, height: 36, valign: 'middle', fontSize: type.note, color: '#8a3fd1' }),
        ink({ name: 'txt_age', longest: '青春型', x: 264, y: 66, width: 74, height: 36, valign: 'middle', fontSize: type.note, color: '#2f78ee' }),
        picture({ skin: 'ui/liaotian/l_wbk_3.png', x: 182, y: 120, width: 418, height: 50 }),
        ...upTo(4).map((place) =>
          box(
            { name: `box_attr_${place}`, x: 188 + place * 103, y: 126, width: 103, height: 38 },
            picture({ name: `img_attr_${place}`, skin: 'ui/tongyong/item_0.png', y: 1, width: 34, height: 34 }),
            ink({ name: `txt_attr_${place}`, longest: '99999', x: 36, width: 66, height: 36, valign: 'middle', fontSize: type.small }),
          ),
        ),
      ),
      picture({ name: 'img_car', skin: 'ui/zuojia_che/che_1.png', x: 340, y: 70, width: 84, height: 54, noInput: true }),
      picture({ name: 'img_badge', skin: 'ui/huizhang/huizhang_1.png', x: 340, y: 72, width: 48, height: 52, noInput: true }),
      picture({ name: 'img_badge_red', skin: 'ui/tongyong/tishi_2.png', x: 376, y: 66, noInput: true }),
      box(
        { name: 'box_red', x: 620, width: 44, height: 200, noInput: true },
        ...['flexed-biceps', 'books', 'red-heart', 'automobile'].map((emblem, place) =>
          picture(
            { name: `img_red_${place}`, skin: skin('round_red'), y: 29 + place * 43, ...middle, width: 42, height: 42 },
            picture({ skin: `ui/emoji/${emblem}_26.png`, x: 8, y: 8 }),
          ),
        ),
      ),
      box(
        { name: 'box_look', y: 10, width: 650, height: 188, visible: false },
        picture({ skin: skin('dark'), width: 650, height: 186 }),
        picture({ skin: 'ui/emoji/telescope_130.png', x: 30, y: 26 }),
        bright({ text: '下一位巨星在哪里？', x: 184, y: 36, width: 440, fontSize: 30 }),
        ink({ text: '去星探中心看看吧', x: 184, y: 90, width: 260, fontSize: type.note, color: color.lilac }),
        press('去发掘', { name: 'btn_look', height: 72, x: 536, y: 126, width: 180 }),
      ),
    ],
  },

  // A star of the atlas. Code darkens those who are not signed and tells how much of the contract there is.
  'component/MingXingLieBiaoT_2': {
    size: [205, 250],
    nodes: [
      picture({ name: 'img_bg', skin: 'ui/mingxingliebiao/wpk_1di.png', x: 4, y: 4, width: 197, height: 242 }),
      picture({ name: 'img_ground', skin: skin('frame_3'), x: 14, y: 14, width: 177, height: 172 }),
      picture({ name: 'img_head', skin: 'ui/icon/star_1.png', x: 26, y: 28, width: 154, height: 154 }),
      picture({ name: 'img_black', skin: skin('dark'), x: 16, y: 16, width: 173, height: 168, alpha: 0.5, visible: false }),
      smallMarks(26, 30, { x: 102, y: 170 }),
      ink({ name: 'txt_name', longest: '奥古斯特·雷', x: 12, y: 204, width: 181, height: 36, ...centred, fontSize: type.note }),
      picture({ name: 'img_country', skin: 'ui/tongyong/tu_guoqi1.png', x: 18, y: 6 }),
      box(
        { name: 'box_suipian', x: 16, y: 124, width: 173, height: 40 },
        progressBar({ name: 'prg_suipian', skin: skin('filling'), groove: skin('groove'), width: 173, height: 36 }),
        picture({ name: 'img_sign', skin: skin('tag_green'), y: -4, width: 173, height: 46, visible: false }),
        bright({ name: 'txt_suipian', longest: '999/150', width: 173, height: 34, ...centred, fontSize: type.note }),
        picture({ name: 'img_finger', skin: skin('hand'), x: 158, y: 52, ...middle, width: 60, height: 60, visible: false }),
      ),
    ],
    animations: { point: { loop: true, tracks: { img_finger: { y: [[0, 56], [12, 46, 'sineInOut'], [24, 56, 'sineInOut']] } } } },
  },

  'component/MingXingLieBiaoT_3': {
    size: [615, 56],
    nodes: [
      picture({ skin: skin('toast'), y: 4, width: 615, height: 48 }),
      picture({ name: 'img_title', skin: 'ui/mingxingliebiao/tu_mxdj_1.png', x: 307, y: 28, ...middle }),
    ],
  },

  // A set of stars and what it brings.
  // Stars who bring a bonus together. Code lays the faces side by side, the fewer the larger.
  'component/MingXingT_SJ': {
    size: [320, 306],
    nodes: [
      picture({ name: 'img_bg', skin: skin('row'), width: 320, height: 304 }),
      ink({ name: 'txt_title', longest: '好看是一种才华·莫逆', x: 10, y: 8, width: 300, height: 40, ...centred, color: color.brown }),
      // Code shares the width among the members.
      ...upTo(3).map((member) =>
        box(
          { name: `box_star_${member}`, x: 16, y: 50, width: 288, height: 170 },
          picture({ name: `img_ground_${member}`, skin: skin('frame_3'), width: 288, height: 170 }),
          box(
            { name: `box_face_${member}`, x: 7, y: 7, width: 274, height: 156, clipped: true },
            picture({ name: `img_head_${member}`, skin: 'ui/icon/star_1.png', centerX: 0, y: 6, width: 150, height: 150 }),
          ),
          picture({ name: `img_unmet_${member}`, skin: skin('dark'), width: 288, height: 170, alpha: 0.3, visible: false }),
          picture({ name: `img_quality_${member}`, skin: 'ui/tongyong/pzk_3.png', width: 288, height: 170 }),
          box(
            { name: `box_friendly_${member}`, x: 6, y: 112, width: 54, height: 50, visible: false },
            picture({ skin: 'ui/emoji/red-heart_50.png' }),
            bright({ name: `txt_friendly_${member}`, longest: '6', width: 50, height: 46, ...centred, fontSize: type.body }),
          ),
        ),
      ),
      picture({ name: 'img_attr', skin: 'ui/tongyong/item_0.png', x: 14, y: 232, width: 54, height: 54 }),
      ink({ name: 'txt_attr', longest: '+9999', x: 70, y: 230, width: 90, height: 56, valign: 'middle', fontSize: 30, color: color.green }),
      press('激 活', { name: 'btn_collect', kind: 'green', height: 60, x: 238, y: 258, width: 136, visible: false }),
      picture(
        { name: 'img_collected', skin: skin('stamp'), x: 238, y: 258, ...middle, angle: -8, width: 134, height: 54, visible: false },
        ink({ text: '已激活', width: 134, height: 50, ...centred, fontSize: 26, color: '#38a05a' }),
      ),
      note({ name: 'txt_condition', text: '集齐明星即可激活', wordWrap: 'even', x: 166, y: 228, width: 146, height: 60, ...centred, fontSize: type.small }),
    ],
  },
};
