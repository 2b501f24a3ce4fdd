/*
 * Lays out the collection tab and the windows and list rows that belong to it. The tab goes into
 * the DaoYan1 scene as a node, while the rest is exported as scenes under string keys. Those keys
 * are the link between the parts: the wall places and the lists name their component by path, so a
 * key and its users must change together. Shared helpers produce stars, attribute icons and texts
 * with numbered names. The same names recur from scene to scene, but a helper used twice within
 * one scene needs different prefixes to keep its nodes apart.
 */
import {
  bar, box, bright, button, cell, centred, checkBox, closeButton, color, ground, heading, ink, inner, list, middle, note, panel, picture, pill, press, redDot,
  ribbon, skin, type, upTo, type Place, type SceneNode, type Scenes,
} from '../kit';

// The collection room: what stands there, what it eats, and which pieces belong together.

/** The six places, one above, two in the middle, three below. Code moves a chosen one to the first. */
const places = [[228, 80], [52, 380], [409, 380], [-10, 680], [232, 680], [471, 680]];

/**
 * Returns ten nodes in one flat array, icon then number for each of five types, so callers spread
 * it into a panel. The step must leave room for both: the number starts 54 after the column's
 * start and is step - 56 wide. With x 16 and step 131, the first number runs from 70 to 145 and
 * the next icon begins at 146. The last number ends at 669, inside the 680 wide panel. A smaller
 * step shrinks the numbers, not the icons. The prefixes differ between callers (image_attr_ in the
 * tab, img_attr_ in DaoYan_BWZH), so code that fills them cannot share one name.
 */
const attributes = (icon: string, text: string, place: { x: number; y: number }, step: number): SceneNode[] =>
  upTo(5).flatMap((type) => [
    picture({ name: `${icon}${type}`, skin: `ui/tongyong/item_${type}.png`, x: place.x + type * step + 24, y: place.y + 24, ...middle, width: 50, height: 50 }),
    ink({
      name: `${text}${type}`, longest: '9999', x: place.x + type * step + 54, y: place.y, width: step - 56, height: 46, valign: 'middle',
      fontSize: type < 5 ? 26 : 28,
    }),
  ]);

/**
 * A strip of six stars, with x giving its middle, not its left edge. Size is both the width of a
 * star and the distance to the next, so the strip is 6 * size wide: at size 20 and x 72 it spans
 * 12 to 132, just short of the name that starts at 144 in DaoYanT_BWTH. Size is taken out of the
 * argument first, so it does not end up among the box's properties. The place is spread last and
 * can override the defaults, including the name. All six stars are created visible, whatever the
 * piece has earned.
 */
const marks = ({ size = 28, ...place }: Place & { size?: number }): SceneNode =>
  box(
    { name: 'box_stars', anchorX: 0.5, width: 6 * size, height: size, ...place },
    ...upTo(6).map((index) => picture({ name: `img_star_${index}`, skin: skin('star'), x: index * size, width: size, height: size })),
  );

/** What a piece adds: up to three lines. */
const lines = (place: { x: number; y: number }, { icon = 'img_attr_', text = 'txt_attr_', longest = '99.99%', width = 130, step = 42 } = {}): SceneNode[] =>
  upTo(3).flatMap((index) => [
    picture({ name: `${icon}${index}`, skin: `ui/tongyong/item_${index}.png`, x: place.x, y: place.y + index * step, width: 38, height: 38 }),
    ink({ name: `${text}${index}`, longest, x: place.x + 46, y: place.y + index * step, width, height: 36, valign: 'middle', fontSize: type.note }),
  ]);

/** Nobody has anything to show here, and says so. */
const nothing = (name: string, text: string, place: Place): SceneNode =>
  box(
    { name, width: 500, height: 190, noInput: true, visible: false, ...place },
    picture({ skin: 'ui/emoji/amphora_120.png', x: 190 }),
    note({ text, y: 136, width: 500, height: 44, ...centred, fontSize: type.body }),
  );

/**
 * The backdrop comes first in the list so that the places and panels follow it, and it reaches 160
 * beyond the 1280 high box at both ends. Each entry in places becomes view_cp_0 to view_cp_5, so
 * the order of that array decides which name stands where. The lowest places end at 980, which
 * leaves 20 above box_cp_gains. box_cp_info starts hidden and overlaps the gains panel as well as
 * the middle and lower places. Only place 0, which ends at 380, lies wholly above its top edge at
 * 545, so that spot stays in view while pieces are being picked.
 */
export const showcase: SceneNode = box(
  { name: 'box_collection', width: 720, height: 1280, clickThrough: true, visible: false },
  picture({ name: 'img_click', skin: 'ui/backdrop/museum.jpg', y: -160, width: 720, height: 1600 }),
  ...places.map(([x, y], place) => inner('component/DaoYanT_BW', { name: `view_cp_${place}`, x, y })),
  button(
    { name: 'btn_cp', skin: skin('shortcut'), x: 620, y: 262, ...middle, width: 110, height: 110 },
    picture({ skin: 'ui/emoji/card-index-dividers.png', x: 23, y: 8 }),
    bright({ text: '套装', y: 72, width: 110, height: 30, ...centred, fontSize: type.small }),
    redDot({ name: 'img_zh_red', x: 86, y: -8 }),
  ),
  panel(
    { name: 'box_cp_gains', x: 20, y: 1000, width: 680, height: 142 },
    note({ text: '藏品带来的加成', y: 12, width: 680, height: 36, ...centred }),
    ...attributes('image_attr_', 'txt_attr_', { x: 16, y: 62 }, 131),
  ),
  panel(
    { name: 'box_cp_info', x: 10, y: 545, width: 700, height: 760, visible: false },
    box(
      { x: 20, y: 24, width: 660, height: 560 },
      list('component/DaoYanT_BWTH', { name: 'list_cp', longest: 4, width: 660, height: 560, columns: 1, spaceY: 8, elastic: 100 }),
    ),
    nothing('box_cp_tip', '没有空闲的藏品，拍电影时留意一下吧~', { x: 100, y: 200 }),
  ),
);

/**
 * Row components are sized to the lists that repeat them: three DaoYanT_BWSJ cells of 216 take 648
 * of the 652 wide list, so widening a cell by more than one unit would no longer fit three
 * columns. Controls that exclude each other share a spot, as btn_unload and btn_wear do, with one
 * hidden at first, so they have to be switched as a pair. DaoYan_JYZZJ calls lines twice, for the
 * values before and after, and passes old and new prefixes because the default names would
 * collide. The left texts end at 252 and the right icons start at 322, leaving the gap for the
 * arrow.
 */
export const scenes: Scenes = {
  // A place in the wall.
  'component/DaoYanT_BW': {
    size: [264, 300],
    nodes: [
      picture({ name: 'img_niche', skin: 'ui/daoyan/niche.png' }),
      picture({ name: 'img_item', skin: 'ui/icon/cangpin_1.png', x: 132, y: 122, ...middle, width: 136, height: 136, noInput: true }),
      picture({ name: 'img_cloth', skin: 'ui/daoyan/cloth.png', x: 57, y: 42, noInput: true, visible: false }),
      picture({ name: 'img_suo', skin: skin('lock'), x: 132, y: 128, ...middle, width: 80, height: 80, noInput: true, visible: false }),
      picture(
        { name: 'img_qd', skin: skin('tag_violet'), x: 68, y: 108, width: 128, noInput: true, visible: false },
        bright({ text: '敬请期待', width: 128, height: 34, ...centred, fontSize: type.small }),
      ),
      marks({ x: 132, y: 198, size: 28 }),
      box(
        { name: 'box_name', x: 132, y: 240, anchorX: 0.5, width: 236, height: 46, noInput: true },
        pill({ name: 'img_name_bg', width: 236 }),
        bright({ name: 'txt_name', longest: '陈列室等级达到10开启', width: 236, height: 44, ...centred, fontSize: type.small }),
      ),
      box({ name: 'box_click', x: 22, y: 10, width: 220, height: 230 }),
      button(
        { name: 'btn_add', skin: skin('round_gold'), x: 132, y: 120, ...middle, width: 96, height: 96 },
        picture({ skin: 'ui/tongyong/tu_+.png', x: 48, y: 46, ...middle }),
      ),
      press('升级', { name: 'btn_sj', kind: 'green', height: 60, x: 74, y: 204, width: 112, labelSize: 26, visible: false }),
      press('替换', { name: 'btn_th', kind: 'blue', height: 60, x: 190, y: 204, width: 112, labelSize: 26, visible: false }),
    ],
  },
  // A piece that could stand there.
  'component/DaoYanT_BWTH': {
    size: [660, 156],
    nodes: [
      picture({ skin: skin('row'), width: 660, height: 152 }),
      cell({ name: 'img_item', x: 24, y: 18 }),
      marks({ x: 72, y: 120, size: 20 }),
      ink({ name: 'txt_name', longest: 'Lv.40 永不落幕的幕布', x: 144, y: 12, width: 350, height: 44, valign: 'middle' }),
      ...upTo(3).flatMap((index) => [
        picture({ name: `img_attr_${index}`, skin: `ui/tongyong/item_${index}.png`, x: 144 + index * 118, y: 76, width: 40, height: 40 }),
        ink({ name: `txt_attr_${index}`, longest: '9.99%', x: 188 + index * 118, y: 76, width: 74, height: 38, valign: 'middle', fontSize: type.small }),
      ]),
      press('卸 下', { name: 'btn_unload', kind: 'blue', height: 72, x: 576, y: 74, width: 140, visible: false }),
      press('展 示', { name: 'btn_wear', height: 72, x: 576, y: 74, width: 140 }),
    ],
  },

  // A piece eats others.
  DaoYan_BWSJ: {
    nodes: [
      ground('museum'),
      ribbon('藏品升级', { x: 150, y: 40 }),
      closeButton({ x: 664, y: 84 }),
      panel(
        { name: 'box_0', x: 20, y: 150, width: 300, height: 330 },
        picture({ skin: skin('glow_gold'), x: 150, y: 130, ...middle, width: 280, height: 260, noInput: true }),
        picture({ name: 'img_item', skin: 'ui/icon/cangpin_1.png', x: 150, y: 124, ...middle, width: 170, height: 170 }),
        marks({ x: 150, y: 222, size: 32 }),
        ink({ name: 'txt_name', longest: 'Lv.40 会唱歌的留声机', y: 268, width: 300, height: 44, ...centred }),
      ),
      panel(
        { name: 'box_1', x: 336, y: 150, width: 364, height: 330 },
        heading({ text: '藏品属性', x: 12, y: 20, width: 340 }),
        ...lines({ x: 110, y: 76 }, { width: 180, step: 48 }),
        bar({ name: 'prg_exp', x: 32, y: 252, width: 300, height: 40, value: 0.5 }),
        ink({ name: 'txt_exp', longest: '99999/99999', x: 32, y: 252, width: 300, height: 38, ...centred, fontSize: type.note, color: color.brown }),
      ),
      panel(
        { name: 'box_2', x: 20, y: 500, width: 680, height: 560 },
        note({ text: '选择要喂的藏品', y: 14, width: 680, height: 36, ...centred }),
        box(
          { x: 14, y: 58, width: 652, height: 480 },
          list('component/DaoYanT_BWSJ', { name: 'list_cp', longest: 6, width: 652, height: 480, columns: 3, elastic: 100 }),
        ),
        nothing('box_tip', '没有可以喂的藏品了~', { x: 90, y: 180 }),
      ),
      box(
        { name: 'box_3', edge: 'bottom', x: 110, y: 1086, width: 500, height: 130 },
        press('升 级', { name: 'btn_sure', x: 250, y: 64, width: 340, height: 100 }),
        picture(
          { name: 'img_mj', skin: skin('stamp'), x: 250, y: 64, ...middle, width: 220, height: 72, visible: false },
          ink({ text: '已满级', width: 220, height: 68, ...centred, fontSize: 36, color: color.green }),
        ),
        box(
          { name: 'box_limit', y: 40, width: 500, height: 50, visible: false },
          pill({ width: 500 }),
          bright({ name: 'txt_limit', longest: '陈列室达到10级可继续升级', width: 500, height: 44, ...centred }),
        ),
      ),
    ],
  },
  'component/DaoYanT_BWSJ': {
    size: [216, 236],
    nodes: [
      box(
        { name: 'box_item', x: 108, y: 116, ...middle, width: 204, height: 224 },
        picture({ skin: skin('row'), width: 204, height: 224 }),
        picture({ name: 'img_item', skin: 'ui/icon/cangpin_1.png', x: 102, y: 66, ...middle, width: 100, height: 100 }),
        marks({ x: 102, y: 118, size: 24 }),
        ink({ name: 'txt_name', longest: 'Lv.40 会唱歌的留声机', y: 146, width: 204, height: 34, ...centred, fontSize: type.small }),
        note({ name: 'txt_exp', longest: '经验值+99999', y: 180, width: 204, height: 32, ...centred, fontSize: type.small, color: color.green }),
        checkBox({ name: 'check_sel', skin: skin('check'), states: 2, x: 176, y: 30, ...middle, noInput: true }),
      ),
    ],
  },
  DaoYan_JYZZJ: {
    nodes: [
      panel({ x: 50, y: 330, width: 620, height: 640 }),
      ribbon('饱餐一顿', { x: 150, y: 288 }),
      closeButton({ x: 664, y: 340 }),
      cell({ name: 'img_item', x: 360, y: 450, ...middle, width: 106 }),
      ink({ name: 'txt_name', longest: '会唱歌的留声机', x: 60, y: 512, width: 600, height: 44, ...centred }),
      marks({ x: 360, y: 558, size: 30 }),
      ink({ name: 'txt_old_lv', longest: 'Lv.40', x: 130, y: 604, width: 200, height: 46, align: 'right', valign: 'middle', fontSize: 34 }),
      picture({ skin: skin('arrow'), x: 360, y: 626, ...middle, width: 44, height: 44 }),
      ink({ name: 'txt_new_lv', longest: '40', x: 394, y: 604, width: 200, height: 46, valign: 'middle', fontSize: 34, color: color.green }),
      bar({ name: 'prg_exp', x: 100, y: 666, width: 520, height: 44, value: 0.5 }),
      ink({ name: 'txt_exp', longest: '99999/99999', x: 100, y: 666, width: 520, height: 42, ...centred, fontSize: type.note, color: color.brown }),
      ink({ name: 'txt_add', longest: '+99999', x: 100, y: 716, width: 520, height: 42, ...centred, color: color.green }),
      box(
        { name: 'box_lv', x: 80, y: 770, width: 560, height: 170, visible: false },
        picture({ skin: skin('inset'), width: 560, height: 170 }),
        picture({ skin: skin('arrow'), x: 286, y: 84, ...middle, width: 44, height: 44 }),
        box(
          { name: 'box_attr', y: 22, width: 560, height: 126 },
          ...lines({ x: 30, y: 0 }, { icon: 'img_old_attr_', text: 'txt_old_attr_', longest: '场面:99.99%', width: 176 }),
          ...lines({ x: 322, y: 0 }, { icon: 'img_new_attr_', text: 'txt_new_attr_', longest: '场面:99.99%', width: 176 }),
        ),
      ),
    ],
  },

  // Pieces that belong together.
  DaoYan_BWZH: {
    nodes: [
      ground('museum'),
      box(
        { edge: 'top', width: 720, height: 230, clickThrough: true },
        ribbon('藏品套装', { x: 150, y: 40 }),
        closeButton({ x: 664, y: 84 }),
        panel({ x: 20, y: 140, width: 680, height: 84 }, ...attributes('img_attr_', 'txt_attr_', { x: 16, y: 16 }, 131)),
      ),
      box(
        { edge: 'top', x: 20, y: 240, width: 680, height: 1000 },
        list('component/DaoYanT_BWZH', { name: 'list_zh', edge: 'fill', longest: 6, width: 680, height: 1000, columns: 1, spaceY: 8, elastic: 100 }),
      ),
    ],
  },
  'component/DaoYanT_BWZH': {
    size: [680, 180],
    nodes: [
      picture({ skin: skin('row'), width: 680, height: 176 }),
      ink({ name: 'txt_name', longest: '屏风后的秘密', x: 24, y: 12, width: 260, height: 42, valign: 'middle', color: color.brown }),
      ...upTo(3).map((index) => cell({ name: `img_item_${index}`, x: 24 + index * 106, y: 66, width: 86 })),
      picture({ name: 'img_attr', skin: 'ui/tongyong/item_0.png', x: 372, y: 70, width: 50, height: 50 }),
      ink({ name: 'txt_attr', longest: '+500', x: 430, y: 70, width: 90, height: 48, valign: 'middle', color: color.green }),
      press('激 活', { name: 'btn_jh', kind: 'green', height: 72, x: 594, y: 94, width: 140, visible: false }),
      note({ name: 'txt_wdc', text: '未达成', x: 524, y: 74, width: 140, height: 40, ...centred }),
      picture(
        { name: 'img_yjh', skin: skin('stamp'), x: 594, y: 94, ...middle, width: 140, angle: -8, visible: false },
        ink({ text: '已激活', width: 140, height: 54, ...centred, color: color.green }),
      ),
    ],
  },
};
