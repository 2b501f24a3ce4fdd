/*
 * Lays out the badge screen and the dialogs around it: strengthening, ascent, taking a badge off,
 * the results of these and the purchase of prestige. The helper badge stacks a glow, an image and,
 * through marks, a line of stars; the three large views and the dialog after taking off share it
 * and pass their own names, place and size. Those views are constants set into one scene, all
 * hidden at first, and code shows the one that fits. They are evaluated as the module loads, so
 * the helpers they call must stay above them and the scene map below.
 */
import {
  box, bright, button, canopy, celebration, cell, centred, checkBox, closeAnywhere, closeButton, color, digits, foot, footTabs, ground, ink, inner, middle,
  note, panel, picture, press, purse, ribbon, row, skin, type, upTo, vipTag, type Place, type SceneNode, type Scenes,
} from '../kit';

// The badge of a star: what it adds, the next step, and the way to take it off.

/** The marks of a badge, at most four; code keeps those that show in the middle. */
const marks = (name: string, mark: string, place: Place): SceneNode =>
  box(
    { name, width: 124, height: 36, anchorX: 0.5, ...place },
    ...upTo(4).map((index) => picture({ name: `${mark}${index}`, skin: skin('star'), x: index * 32, width: 32, height: 32 })),
  );

/** A badge in its glow, with its marks below; x is the middle. */
const badge = (image: string, stars: [box: string, mark: string], { x = 0, y = 0 }: Place, size = 190): SceneNode[] => [
  picture({ skin: skin('glow_gold'), x, y: y + size / 2, ...middle, width: size * 1.9, height: size * 1.9, noInput: true }),
  picture({ name: image, skin: 'ui/huizhang/huizhang_1.png', x, y: y + size / 2, ...middle, width: size, height: size, noInput: true }),
  marks(...stars, { x, y: y + size - 8 }),
];

/** What the badge adds to an attribute. Gains land there. */
const attribute = (index: number): SceneNode[] => [
  picture({ name: `image_attr${index}`, skin: `ui/tongyong/item_${index}.png`, x: 24 + index * 166, y: 12, width: 50, height: 50 }),
  ink({ name: `txt_attr${index}`, longest: '+1234', x: 82 + index * 166, y: 12, width: 104, height: 48, valign: 'middle' }),
];

/**
 * The view to activate and strengthen a badge. box_2 holds three alternatives in one area:
 * btn_jihuo to activate, box_stong to strengthen and image_max for a badge that has reached the
 * end. Only image_max starts hidden, so code must hide whichever of the others doesn't apply. The
 * lower box begins at 660 because the attribute row of the HuiZhang scene ends at 560 + 16 + 74 =
 * 650; both hang on the bottom edge and so keep their distance. In the upper box the stars begin
 * at 10 + 190 - 8 = 192 and end at 228, just above the pill at 240.
 */
const ordinary: SceneNode = box(
  { name: 'box_nomal', width: 720, height: 1280, clickThrough: true, visible: false },
  box(
    { name: 'box_0', x: 14, y: 170, width: 692, height: 380, clickThrough: true },
    ...badge('image_h', ['box_s_star', 'image_s_star'], { x: 346, y: 10 }),
    picture(
      { skin: skin('pill'), x: 246, y: 240, width: 200, height: 48 },
      bright({ name: 'txt_h_lv', longest: 'Lv:200/259', width: 200, height: 44, ...centred }),
    ),
    picture(
      { skin: skin('ribbon'), x: 66, y: 300, width: 560, height: 72 },
      bright({ name: 'txt_h_desc', longest: '铂金徽章:明星全属性+20%', x: 20, width: 520, height: 66, ...centred, fontSize: 30 }),
    ),
  ),
  box(
    { edge: 'bottom', y: 660, width: 720, height: 500, clickThrough: true },
    box(
      { name: 'box_1', x: 14, y: 0, width: 692, height: 134 },
      box(
        { name: 'box_next', width: 692, height: 134 },
        row({ x: 16, width: 660, height: 128 }),
        note({ text: '下一枚', x: 40, width: 90, height: 124, valign: 'middle' }),
        picture({ name: 'image_n_h', skin: 'ui/huizhang/huizhang_2.png', x: 136, y: 14, width: 100, height: 100 }),
        ink({ name: 'txt_n_desc', longest: '明星全属性+26%', x: 262, y: 40, width: 300, height: 46, valign: 'middle' }),
        marks('box_s_n_star', 'image_s_n_star', { x: 324, y: 86 }),
      ),
    ),
    box(
      { name: 'box_2', x: 14, y: 146, width: 692, height: 350, clickThrough: true },
      button(
        { name: 'btn_jihuo', skin: skin('button_gold'), x: 346, y: 170, ...middle, width: 420, height: 110 },
        ink({ text: '激 活', x: 50, width: 150, height: 100, ...centred, fontSize: 40, color: color.brown }),
        picture({ name: 'image_jihuo', skin: 'ui/icon/item_1044.png', x: 212, y: 20, width: 62, height: 62 }),
        bright({ name: 'txt_jihuo', longest: '9999', x: 284, width: 110, height: 100, valign: 'middle', fontSize: 34 }),
      ),
      picture(
        { name: 'image_max', skin: skin('ribbon_pink'), x: 160, y: 120, width: 372, height: 84, visible: false },
        bright({ text: '已是传奇！', width: 372, height: 78, ...centred, fontSize: 36 }),
      ),
      box(
        { name: 'box_stong', width: 692, height: 350, clickThrough: true },
        row({ x: 16, y: 0, width: 660, height: 130 }),
        ink({ name: 'txt_sp_success', longest: '成功率:100%', x: 46, y: 14, width: 260, height: 46, valign: 'middle', fontSize: 32, color: color.green }),
        picture({ skin: 'ui/icon/item_1045.png', x: 250, y: 66, width: 50, height: 50 }),
        ink({ name: 'txt_sp_num', longest: '999/6', x: 306, y: 68, height: 44, valign: 'middle', color: '#435d84' }),
        note({ name: 'txt_kou', text: '幸运符加持，成功率更高', x: 400, y: 68, height: 44, valign: 'middle' }),
        checkBox({ name: 'box_check', skin: skin('check'), states: 2, x: 80, y: 90, ...middle }),
        note({ text: '使用', x: 116, y: 68, height: 44, valign: 'middle' }),
        press('强化', { name: 'btn_sp_qh', x: 346, y: 268, width: 360, height: 100 }),
        picture({ skin: skin('pill'), x: 254, y: 156, width: 184, height: 48 }),
        picture({ name: 'image_sp_qh', skin: 'ui/icon/item_1044.png', x: 244, y: 152, width: 56, height: 56 }),
        bright({ name: 'txt_sp_qh', longest: '9999', x: 304, y: 156, width: 120, height: 44, ...centred }),
      ),
    ),
  ),
);

/**
 * The view to raise a badge to its next kind, the present one on the left and the coming one on
 * the right. Their sizes differ, so y differs too, to keep both middles on one line: 40 + 160 / 2
 * = 120 and 20 + 200 / 2 = 120. The arrow stands halfway, at (180 + 512) / 2 = 346. The pairs for
 * the ribbons mix text and numbers, so TypeScript types each part as either; String and Number
 * settle that. Subtracting 140, half the ribbon's width, centres it below its badge: 180 gives 40.
 * txt_limit sits below the button, so both can show.
 */
const ascent: SceneNode = box(
  { name: 'box_upgrade', width: 720, height: 1280, clickThrough: true, visible: false },
  box(
    { name: 'box_j_0', x: 14, y: 170, width: 692, height: 380, clickThrough: true },
    ...badge('image_j_h', ['box_j_star', 'image_j_star'], { x: 180, y: 40 }, 160),
    ...badge('image_j_n_h', ['box_j_n_star', 'image_j_n_star'], { x: 512, y: 20 }, 200),
    picture({ skin: skin('next'), x: 346, y: 130, ...middle, width: 72, height: 72, noInput: true }),
    ...[['txt_cur', 180], ['txt_next', 512]].map(([name, x]) =>
      picture(
        { skin: skin('ribbon'), x: Number(x) - 140, y: 276, width: 280, height: 68 },
        bright({ name: String(name), longest: '铂金徽章', x: 20, width: 240, height: 62, ...centred, fontSize: 32 }),
      ),
    ),
  ),
  box(
    { edge: 'bottom', y: 660, width: 720, height: 500, clickThrough: true },
    box(
      { name: 'box_j_1', x: 14, width: 692, height: 100 },
      row({ x: 16, width: 660, height: 94 }),
      ink({ name: 'txt_cur_j_desc', longest: '明星全属性:+20%', x: 60, width: 300, height: 90, valign: 'middle' }),
      inner('component/HuiZhangT_JT', { name: 'box_up', x: 400, y: 20 }),
      ink({ name: 'txt_n_j', longest: '+10%', x: 470, width: 160, height: 90, valign: 'middle', fontSize: 38, color: color.green }),
    ),
    box(
      { name: 'box_j_2', x: 14, y: 116, width: 692, height: 380, clickThrough: true },
      ...upTo(2).map((index) => cell({ name: `image_grid${index}`, x: 244 + index * 120, y: 20, width: 91 })),
      press('进 阶', { name: 'btn_upgrade', x: 346, y: 220, width: 360, height: 100 }),
      ink({ name: 'txt_limit', longest: '达到银河国10开启', x: 96, y: 290, width: 500, height: 48, ...centred, color: '#d01818' }),
    ),
  ),
);

/**
 * The view to take a badge off. It stands beside box_qh in the scene and not inside it, so it
 * brings its own panel, and box_qh has to be hidden while it shows. The badge keeps its place on
 * the screen between views: x 360 here equals 14 + 346 in the ordinary view, and the ribbon's 80
 * equals 14 + 66. The two notes tell the player which costs come back and which don't, so they
 * must change together with the refund rule. box_grid is anchored at its middle, which keeps it
 * centred on 360 should its width change.
 */
const takingOff: SceneNode = box(
  { name: 'box_cz', width: 720, height: 1280, clickThrough: true, visible: false },
  box(
    { name: 'box_cz0', y: 170, width: 720, height: 380, clickThrough: true },
    ...badge('image_cz_icon', ['box_cz_star', 'image_cz_star'], { x: 360, y: 10 }),
    picture(
      { skin: skin('pill'), x: 280, y: 240, width: 160, height: 48 },
      bright({ name: 'txt_cz_lv', longest: 'Lv:259', width: 160, height: 44, ...centred }),
    ),
    picture(
      { skin: skin('ribbon'), x: 80, y: 300, width: 560, height: 72 },
      bright({ name: 'txt_cz_desc', longest: '铂金徽章:明星全属性+20%', x: 20, width: 520, height: 66, ...centred, fontSize: 30 }),
    ),
  ),
  box(
    { edge: 'bottom', y: 570, width: 720, height: 594, clickThrough: true },
    panel({ width: 720, height: 680 }),
    box(
      { name: 'box_cz1', width: 720, height: 594, clickThrough: true },
      note({ text: '卸下徽章，返还升到这一级要用的声望', y: 44, width: 720, height: 50, ...centred, fontSize: type.body }),
      box(
        { name: 'box_grid', x: 360, y: 130, anchorX: 0.5, width: 216, height: 100 },
        ...upTo(2).map((index) => cell({ name: `image_cz_grid${index}`, x: index * 120 })),
      ),
      note({ text: '强化失败用掉的声望、进阶用掉的钻石不返还', y: 262, width: 720, height: 40, ...centred }),
      press('卸下徽章', { name: 'btn_cz', kind: 'red', x: 360, y: 400, width: 360, height: 100 }),
    ),
  ),
);

/**
 * In HuiZhang two levels are hidden: box_qh and, inside it, both views, so code must show box_qh
 * as well as one view. They share the attribute row there; index 3 puts its text at 82 + 498 =
 * 580, ending at 684 of 692. The small component is the arrow that ascent embeds as box_up. Its
 * loop rises from 40 to 14 by step 20, then holds while alpha falls to 0 at step 30, so the jump
 * back to 40 is not seen. Names such as image_icon and box_star recur in several scenes, so look
 * them up within their own scene.
 */
export const scenes: Scenes = {
  HuiZhang: {
    nodes: [
      ground('stage'),
      box(
        { name: 'box_qh', width: 720, height: 1280, clickThrough: true, visible: false },
        box(
          { edge: 'bottom', y: 560, width: 720, height: 604, clickThrough: true },
          panel({ width: 720, height: 690 }),
          box({ x: 14, y: 16, width: 692, height: 74 }, ...upTo(4).flatMap(attribute)),
        ),
        ordinary,
        ascent,
      ),
      takingOff,
      canopy('明星徽章'),
      box(
        { edge: 'top', y: 98, width: 720, height: 50, clickThrough: true },
        purse({ name: 'box_money', icon: 'ui/icon/item_1044.png', value: 'txt_money', plus: '_more_prestige', x: 14, width: 214 }),
        purse({ name: 'box_diamond', icon: 'ui/icon/item_1045.png', value: 'txt_diamond', plus: '_more_charms', x: 492, width: 214 }),
      ),
      foot(...footTabs('huizhang', 2, 194, [])),
    ],
  },

  'component/HuiZhangT_JT': {
    size: [54, 54],
    nodes: [picture({ name: 'image_up', skin: skin('up_green'), x: 27, y: 27, ...middle, width: 48, height: 48 })],
    animations: { ani1: { loop: true, tracks: { image_up: { y: [[0, 40], [20, 14, 'sineOut'], [30, 14]], alpha: [[0, 0], [8, 1], [20, 1], [30, 0]] } } } },
  },

  HuiZhang_SJCG: celebration(
    {
      title: { name: 'txt_title', longest: '激活成功' },
      emblem: { name: 'image_icon', skin: 'ui/huizhang/huizhang_1.png', width: 170, height: 170 },
      words: { name: 'txt_name', longest: '铂金徽章' },
    },
    marks('box_star', 'image_star', { x: 360, y: 640 }),
    panel(
      { x: 110, y: 700, width: 500, height: 100 },
      ink({ name: 'txt_desc', longest: '明星全属性+26%', width: 500, height: 94, ...centred, fontSize: 36, color: color.green }),
    ),
  ),

  HuiZhang_HZCZ: {
    nodes: closeAnywhere(
      '点击空白处关闭',
      panel(
        { x: 60, y: 360, width: 600, height: 500 },
        ...badge('image_icon', ['box_star', 'image_star'], { x: 300, y: 60 }, 150),
        ink({ name: 'txt_name', longest: '铂金徽章 Lv:200', y: 250, width: 600, height: 50, ...centred, fontSize: 32 }),
        note({ text: '返还', y: 306, width: 600, height: 40, ...centred }),
        box(
          { name: 'box_grid', x: 300, y: 356, anchorX: 0.5, width: 216, height: 100 },
          ...upTo(2).map((index) => cell({ name: `image${index}`, x: index * 120 })),
        ),
      ),
      ribbon('徽章已卸下', { x: 150, y: 318 }),
    ),
  },

  T_ComGM: {
    nodes: [
      panel(
        { x: 80, y: 380, width: 560, height: 470 },
        picture({ skin: skin('inset'), x: 50, y: 76, width: 460, height: 170 }),
        picture({ name: 'img_icon', skin: 'ui/icon/item_1044.png', x: 200, y: 160, ...middle, width: 120, height: 120 }),
        bright({ name: 'lb_num', longest: '9999', x: 280, y: 130, width: 180, height: 60, valign: 'middle', fontSize: 44 }),
        vipTag({ x: 130, y: 266 }),
        digits({ name: 'font_vip', skin: 'ui/tongyong/clip_vip2.png', longest: '15', x: 200, y: 272, value: '1', space: -5 }),
        ink({ name: 'lab_limit', longest: '限购:12/12', x: 260, y: 260, width: 190, height: 52, valign: 'middle' }),
        button(
          { name: 'btn_buy', skin: skin('button_gold'), x: 280, y: 384, ...middle, width: 320, height: 96 },
          ink({ text: '购 买', x: 24, width: 140, height: 88, ...centred, fontSize: 36, color: color.brown }),
          picture({ skin: 'ui/icon/item_1.png', x: 168, y: 18, width: 52, height: 52 }),
          bright({ name: 'lb_cost', longest: '9999', x: 224, width: 90, height: 88, valign: 'middle', fontSize: 30 }),
        ),
      ),
      ribbon('购买声望', { x: 150, y: 338 }),
      closeButton({ x: 630, y: 390 }),
    ],
  },
};
