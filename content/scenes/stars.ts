/*
 * Describes the layout of a star's screen as plain node data, plus three small components with
 * sizes of their own. Three panels of 720 by 1280 share the same area of the scene: the first
 * starts visible, the other two start hidden, and each has its own paper, stage place and pair of
 * arrows. The helpers only return nodes, so everything is built once when the module loads, and
 * later changes have to reach a node through its name. Those names therefore work as keys:
 * animation tracks find their nodes by them, and the training panel embeds a component by its key
 * in the exported table.
 */
import {
  box, bright, button, color, ground, ink, inner, label, middle, note, picture, pill, press, richText, row, skin, type, type Animation, type SceneNode,
  type Scenes,
} from './kit';
import { purse } from './filmKit';
import { arrows, attribute, canopy, foot, footTabs, grade, paper, plateName, profile, skill, stagePlace } from './starsKit';

// One star: who they are, their training, their advancement.

const two = [0, 1];

/**
 * The panel that shows at first, as it has no `visible: false` while the other two have. The two
 * description plates come from one map, so their index sets both name and height: txt_desc0 sits
 * at y 212 and txt_desc1 at 252, which leaves 4 between plates 36 high. In the car button,
 * `image_car` is the button and `image_Car` the picture inside it. They differ only in one
 * capital, so a lookup must keep the case. The faint automobile at alpha 0.4 fills the button
 * while `image_Car` is hidden.
 */
const known: SceneNode = box(
  { name: 'box_base', width: 720, height: 1280, clickThrough: true },
  stagePlace('image_ava'),
  picture({ name: 'image_country', skin: 'ui/tongyong/tu_guoqi1.png', x: 30, y: 160, width: 64, height: 46 }),
  ...['txt_desc0', 'txt_desc1'].map((name, index) =>
    picture(
      { skin: skin('price'), x: 16, y: 212 + index * 40, width: 92, height: 36 },
      ink({ name, longest: '演技派', width: 92, height: 34, align: 'center', valign: 'middle', fontSize: 22 }),
    ),
  ),
  pill(
    { x: 18, y: 426, width: 190, height: 48 },
    bright({ text: '能力', x: 18, width: 56, height: 46, valign: 'middle', fontSize: 22 }),
    bright({ name: 'lab_ability', longest: '999999', x: 76, width: 104, height: 46, valign: 'middle', fontSize: 26, color: color.gold }),
  ),
  ...arrows('btn_prv_base', 'btn_next_base'),
  button(
    { name: 'btn_xuecang', skin: skin('shortcut'), x: 660, y: 216, ...middle, width: 92, height: 92 },
    picture({ skin: 'ui/emoji/snowflake_54.png', x: 19, y: 8 }),
    bright({ text: '雪藏', y: 58, width: 92, height: 30, align: 'center', valign: 'middle', fontSize: 21 }),
  ),
  // Where the car stands, also before there is one.
  button(
    { name: 'image_car', skin: skin('shortcut'), x: 650, y: 444, ...middle, width: 112, height: 92 },
    bright({ text: '座驾', y: 58, width: 112, height: 30, align: 'center', valign: 'middle', fontSize: 21 }),
    picture({ skin: 'ui/emoji/automobile_60.png', x: 26, y: 2, alpha: 0.4 }),
    picture({ name: 'image_Car', skin: 'ui/zuojia_che/che_1.png', x: 56, y: 30, ...middle, width: 132, height: 84, visible: false }),
  ),
  picture({ name: 'image_carRed', skin: 'ui/tongyong/tishi_2.png', x: 688, y: 386, noInput: true, visible: false }),
  paper(
    'box_base_kuang',
    [
      box({ name: 'image_hz', x: 92, width: 92, height: 80 }),
      picture({ name: 'img_hz', skin: 'ui/huizhang/huizhang_1.png', x: 120, y: 16, width: 44, height: 48, noInput: true }),
      picture({ name: 'image_hz_red', skin: 'ui/tongyong/tishi_2.png', x: 146, y: -6, noInput: true, visible: false }),
      picture({ name: 'image_sex', skin: 'ui/tongyong/tu_nan.png', x: 190, y: 22, width: 32, height: 32 }),
      plateName('txt_name'),
      button({ name: 'btn_change', skin: 'ui/emoji/pencil.png', x: 560, y: 38, ...middle, width: 46, height: 46 }),
      grade('box_star', 'star', { x: 253, y: 92 }),
      picture({ name: 'img_crown_base', skin: 'ui/emoji/crown.png', x: 100, y: -34, angle: -14, width: 60, height: 60, noInput: true }),
      box({ name: 'box_old_name', visible: false }),
    ],
    profile({ skillHeight: 180, talent: true }, { x: 32, y: 100, height: 519 }),
  ),
);

/** What training costs, beside its button. */
const price = (name: string, text: string, x: number): SceneNode =>
  box(
    { name, x, width: 200, height: 48, anchorX: 0.5 },
    picture({ skin: 'ui/icon/item_2.png', x: 22, width: 48, height: 48 }),
    label({ name: text, longest: '9999.9万', x: 76, width: 120, height: 46, valign: 'middle', fontSize: 28, bold: true, color: color.green }),
  );
/**
 * One of four gains, numbered 0 to 3 across two rows. The remainder picks the column: 0 and 2 land
 * at x 0, 1 and 3 at x 314. With a width of 300 that leaves a gap of 14, and the right one ends at
 * 614, exactly the width of the boxes around them. No y is set here, because the row comes from
 * the parent: box_train_0 holds 0 and 1, box_train_1 holds 2 and 3. The index also ends the names
 * of picture and text, so it must stay unique over both rows.
 */
const gain = (index: number): SceneNode =>
  picture(
    { skin: skin('row'), x: (index % 2) * 314, width: 300, height: 108 },
    ...attribute(`image_train_att${index}`, `txt_train_att${index}`, { x: 20, y: 20 }, { size: 68 }),
  );

/**
 * The costs must stay in line with their buttons although they have different parents. The cost
 * box starts at x 35, so its children at 183 and 461 stand at 218 and 496, the x of btn_train and
 * btn_ten; move one and the other has to follow. The cost row, the buttons, box_train_max and
 * box_limit share the lower part of the paper: costs reach down to 464, while box_train_max begins
 * at 440 and box_limit at 476. They are alternatives, to be switched by visibility and not shown
 * together. The inner view takes no input, so it does not catch presses meant for what lies
 * beneath.
 */
const training: SceneNode = box(
  { name: 'box_train', width: 720, height: 1280, clickThrough: true, visible: false },
  stagePlace('image_train_ava'),
  inner('component/T_SJ', { name: 'view_upLvSuccess', x: 360, y: 290, ...middle, noInput: true, visible: false }),
  ...arrows('btn_prv_tarin', 'btn_next_tarin'),
  paper(
    'box_train_kuang',
    [
      box(
        { name: 'box_train_name', x: 233, width: 277, height: 80 },
        picture({ name: 'image_train_sex', skin: 'ui/tongyong/tu_nan.png', y: 22, width: 32, height: 32 }),
        plateName('txt_train_name', { x: -47 }),
      ),
      grade('box_train_star', 'train_star', { x: 254, y: 92 }),
      picture({ name: 'img_crown_train', skin: 'ui/emoji/crown.png', x: 100, y: -34, angle: -14, width: 60, height: 60, noInput: true }),
    ],
    picture({ skin: skin('line'), x: 107, y: 122, width: 500 }),
    picture(
      { skin: skin('pill_light'), x: 262, y: 102, width: 190, height: 42 },
      ink({ text: '明星属性', width: 190, height: 40, align: 'center', valign: 'middle', fontSize: 24, color: color.brown }),
    ),
    box(
      { name: 'box_train_0', x: 50, y: 160, width: 614, height: 108 },
      gain(0),
      gain(1),
    ),
    box(
      { name: 'box_train_1', x: 50, y: 284, width: 614, height: 108 },
      gain(2),
      gain(3),
    ),
    box(
      { name: 'box_train_cost', x: 35, y: 416, width: 650, height: 48 },
      price('box_cost_one', 'txt_train_cost', 183),
      price('box_cost_ten', 'btm_ten_cost', 461),
    ),
    press('训 练', { name: 'btn_train', x: 218, y: 528, width: 244, height: 100 }),
    press('连训十级', { name: 'btn_ten', kind: 'blue', x: 496, y: 528, width: 244, height: 100 }),
    box(
      { name: 'box_train_max', x: 171, y: 440, width: 372, height: 120 },
      picture({ skin: skin('ribbon_pink'), y: 10, width: 372, height: 84 }),
      bright({ text: '已是最高等级！', y: 10, width: 372, height: 78, align: 'center', valign: 'middle', fontSize: 36 }),
    ),
    box(
      { name: 'box_limit', x: 57, y: 476, width: 600, height: 108, visible: false },
      row({ width: 600, height: 100 }),
      picture({ skin: skin('lock'), x: 30, y: 26 }),
      richText({
        name: 'txt_limit', longest: '升至银河国10档，可继续训练', text: '明星已经训练到顶啦！', x: 84, width: 496, height: 96, align: 'center', valign: 'middle', fontSize: 28,
        color: color.ink,
      }),
    ),
  ),
);

/**
 * Five places, used for the pips above and for the material cells below, so a change of length
 * alters both rows. Both are just full: the last pip ends at 4 * 66 + 56 = 320 in a box 330 wide,
 * and the last cell at 4 * 95 + 6 + 82 = 468 in one of 475. A sixth entry would run over both
 * edges, so steps or box widths would have to change with it. The values double as indexes and
 * name endings, which is why they count from 0 without gaps.
 */
const needs = [0, 1, 2, 3, 4];
/**
 * The step of 66 and the picture of 56 match component/MingXingT_XX_xy1 further down, which is 66
 * square and has the same skin at 56 by 56 in its corner. Placed at a pip's own x, such as 3 * 66
 * = 198 for image_jinxiu3, that component covers the pip exactly, so the sizes should change
 * together. The function goes straight to `map`, which also passes position and array. Only the
 * first argument is read now, and a second parameter added here would silently receive the
 * position.
 */
const pip = (index: number): SceneNode =>
  picture({ name: `image_jinxiu${index}`, skin: 'ui/mingxingxinxi/tu_jieji6_1.png', x: index * 66, width: 56, height: 56 });

/**
 * Two bodies of 714 by 619 lie on the same paper: box_beed_jinxiu starts shown and box_jinxiu_max
 * hidden, and only one should be visible at a time. Inside the first, box_lv covers y 512 to 600,
 * where the button stands too, so these two also exclude each other. The name is aligned right and
 * ends at x 362, always 14 before the tag at 376, so a short name leaves its empty space on the
 * left. `flatMap` is needed because `attribute` yields several nodes. Its index shifts each pair
 * by 322, which puts the next values at x 246 and 568.
 */
const advancement: SceneNode = box(
  { name: 'box_jinxiu', width: 720, height: 1280, clickThrough: true, visible: false },
  stagePlace('image_jinxiu_ava0', 103, 260),
  ...arrows('btn_prv_jinxiu', 'btn_next_jinxiu'),
  paper(
    'box_jinxiu_kuang',
    [
      // Code moves it as far as the name is short.
      box(
        { name: 'box_jinxiu_name', width: 720, height: 80, clickThrough: true },
        label({
          name: 'txt_jinxiu_name0', longest: '星光大道星光大道', x: 112, width: 250, height: 74, align: 'right', valign: 'middle', fontSize: 30, color: color.white,
          stroke: 4, strokeColor: color.deep,
        }),
        picture(
          { skin: skin('tag_gold'), x: 376, y: 18, width: 152, height: 44 },
          bright({ name: 'txt_jinxiu_desc0', longest: '露脸专业户', width: 152, height: 40, align: 'center', valign: 'middle', fontSize: 24 }),
        ),
        bright({ text: '+', x: 540, width: 20, height: 74, valign: 'middle', fontSize: 32, color: color.gold }),
        bright({ name: 'txt_jinxiu_grade0', longest: '25', x: 560, width: 50, height: 74, valign: 'middle', fontSize: 32, color: color.gold }),
      ),
      box(
        { name: 'box_jin_starge', x: 204, y: 94, width: 330, height: 56 },
        ...needs.map(pip),
      ),
    ],
    box(
      { name: 'box_beed_jinxiu', width: 714, height: 619, clickThrough: true },
      box(
        { name: 'box_jinxiu_0', x: 18, y: 124, width: 678, height: 108 },
        row({ x: 14, width: 650, height: 100 }),
        ...two.flatMap((index) => [
          ...attribute(`image_jinxiu_att${index}`, `txt_jinxiu_att${index}`, { x: 30 + index * 322, y: 22 }, { fontSize: 25 }),
          label({
            name: `txt_jinxiu_next_att${index}`, longest: '+9999', x: 246 + index * 322, y: 22, width: 84, height: 54, valign: 'middle', fontSize: 26,
            bold: true, color: color.green,
          }),
        ]),
      ),
      box(
        { name: 'box_jinxiu_1', x: 18, y: 236, width: 678, height: 146 },
        skill({ icon: 'image_jinxiu_spell', name: 'txt_jinxiu_spell_name', text: 'txt_jinxiu_spell_desc', word: ['技能', 'gold'], height: 136 }, { x: 14 }),
      ),
      box(
        { name: 'box_jinxiu_2', x: 18, y: 384, width: 678, height: 122 },
        ink({ text: '进修\n材料', x: 20, y: 14, width: 70, height: 90, valign: 'middle', fontSize: 24, leading: 4, color: color.brown }),
        box(
          { x: 84, width: 580, height: 110 },
          box(
            { name: 'box_jinxiu_grid', x: 24, y: 8, width: 475, height: 96 },
            ...needs.map((index) => picture({ name: `jinxiu_grid${index}`, skin: skin('cell'), x: index * 95 + 6, y: 4, width: 82, height: 82 })),
          ),
        ),
      ),
      press('进 修', { name: 'btn_jinxiu', x: 357, y: 556, width: 320, height: 92 }),
      box(
        { name: 'box_lv', x: 97, y: 512, width: 520, height: 88, visible: false },
        row({ width: 520, height: 82 }),
        picture({ skin: skin('lock'), x: 28, y: 18 }),
        richText({
          name: 'txt_jinxiu_lv', longest: '训练至268级，可继续进修', x: 76, width: 430, height: 78, align: 'center', valign: 'middle', fontSize: 28, color: color.ink,
        }),
      ),
    ),
    box(
      { name: 'box_jinxiu_max', width: 714, height: 619, clickThrough: true, visible: false },
      box(
        { name: 'box_jinxiu_max_0', x: 31, y: 130, width: 652, height: 108 },
        row({ width: 650, height: 104 }),
        ...two.flatMap((index) => attribute(`image_max_att${index}`, `txt_max_att${index}`, { x: 40 + index * 320, y: 24 })),
      ),
      box(
        { name: 'box_jinxiu_max_1', x: 31, y: 254, width: 652, height: 160 },
        skill({ icon: 'image_max_spell', name: 'txt_max_spell_name', text: 'txt_max_spell_desc', word: ['技能', 'gold'], height: 156 }),
      ),
      box(
        { name: 'box_jinxiu_max_2', x: 31, y: 446, width: 652, height: 120 },
        picture({ skin: skin('ribbon_pink'), x: 130, y: 8, width: 392, height: 84 }),
        bright({ text: '已登巨星之巅！', x: 130, y: 8, width: 392, height: 78, align: 'center', valign: 'middle', fontSize: 36 }),
      ),
    ),
  ),
);

/**
 * Lets the generated spark tracks be checked like handwritten ones. They pass through
 * `Object.fromEntries`, where a mistake in a property or key frame could be reported far from its
 * cause or get lost in a wider type. `satisfies Tracks[string]` checks each entry where it is
 * written, and gives the literals a context, so that `[0, 380]` is taken as a key frame and not as
 * a loose array of numbers. Taking the type from `Animation` keeps it in step when the kit changes
 * its track format.
 */
type Tracks = Animation['tracks'];
/** Sparks that rise beside somebody: where, how high, and the frame in which each shines brightest. */
const sparks = [0, 1, 2, 3, 4, 5].map((index) => ({ name: `_spark${index}`, x: 60 + index * 68, top: 60 + ((index * 97) % 120), late: 4 + index }));

/**
 * Track keys must equal node names; the sparks get both from one list, so they cannot drift apart.
 * Spark 2 stands at x 196, rises from 380 to 60 + 194 % 120 = 134 and is brightest in frame 6. In
 * gxsj every track sets its value at frame 0, so a restart does not depend on where the last run
 * stopped, and all parts have faded out by frame 28. ani1 loops, and its frames 0 and 40 hold
 * equal values, otherwise it would jump at each turn. The three heads are centred at 64, 166 and
 * 268, ending at 312, before the text at 328.
 */
export const scenes: Scenes = {
  MingXing_XX: {
    nodes: [
      ground('stage'),
      known,
      training,
      advancement,
      canopy('明星档案'),
      box(
        { name: 'box_base_top', y: 98, width: 720, height: 50, clickThrough: true },
        purse({ name: 'box_money', icon: 'ui/icon/item_2.png', value: 'txt_money', plus: 'btn_dollar', x: 14, width: 214 }),
        purse({ name: 'box_gold', icon: 'ui/icon/item_1.png', value: 'txt_gold', plus: 'btn_gold', x: 492, width: 214 }),
      ),
      foot(...footTabs('mingxingxinxi', 4, 146, [['image_0', 1], ['image_1', 2], ['image_2', 3]])),
    ],
  },

  // Light around somebody who has just become better. It may begin again and again while a button is held.
  'component/T_SJ': {
    size: [460, 460],
    nodes: [
      picture({ name: '_halo', skin: skin('glow_gold'), x: 230, y: 230, ...middle, width: 420, height: 420, blendMode: 'add' }),
      ...sparks.map(({ name, x }) => picture({ name, skin: skin('spark'), x, y: 400, ...middle, width: 52, height: 52, blendMode: 'add' })),
      bright({
        name: '_word', text: '升级！', x: 230, y: 200, ...middle, width: 240, height: 90, align: 'center', valign: 'middle', fontSize: 60, color: color.gold,
        stroke: 10,
      }),
    ],
    animations: {
      gxsj: {
        tracks: {
          _halo: { alpha: [[0, 0.3], [8, 0.4], [26, 0]], scaleX: [[0, 0.8], [26, 1.15, 'sineOut']], scaleY: [[0, 0.8], [26, 1.15, 'sineOut']] },
          _word: {
            alpha: [[0, 1], [18, 1], [28, 0]],
            scaleX: [[0, 0.9], [7, 1, 'backOut']],
            scaleY: [[0, 0.9], [7, 1, 'backOut']],
            y: [[0, 215], [28, 165, 'sineOut']],
          },
          ...Object.fromEntries(
            sparks.map(({ name, top, late }) => [name, { y: [[0, 380], [28, top, 'sineOut']], alpha: [[0, 0], [late, 1], [28, 0]] } satisfies Tracks[string]]),
          ),
        },
      },
    },
  },

  // The place among the stages that comes next.
  'component/MingXingT_XX_xy1': {
    size: [66, 66],
    nodes: [
      picture({ skin: 'ui/mingxingxinxi/tu_jieji6_1.png', width: 56, height: 56 }),
      picture({ name: '_glow', skin: skin('glow_gold'), x: 28, y: 28, ...middle, width: 96, height: 96, blendMode: 'add', noInput: true }),
      picture({ name: '_star', skin: skin('star'), x: 28, y: 28, ...middle }),
    ],
    animations: {
      ani1: {
        loop: true,
        tracks: {
          _glow: { alpha: [[0, 0.3], [20, 0.9, 'sineInOut'], [40, 0.3, 'sineInOut']] },
          _star: { scaleX: [[0, 0.8], [20, 1.1, 'sineInOut'], [40, 0.8, 'sineInOut']], scaleY: [[0, 0.8], [20, 1.1, 'sineInOut'], [40, 0.8, 'sineInOut']] },
        },
      },
    },
  },

  // People who work well together. Code darkens those who are not signed.
  'component/MingXingT_XX3': {
    size: [640, 137],
    nodes: [
      ...[0, 1, 2].map((index) =>
        box(
          { name: `box_${index}`, x: 64 + index * 102, y: 66, ...middle, width: 88, height: 88 },
          picture({ skin: skin('frame_3'), width: 88, height: 88 }),
          picture({ name: `image_head${index}`, skin: 'ui/icon/star_1.png', x: 6, y: 6, width: 76, height: 76 }),
          picture({ name: `image_black${index}`, skin: skin('veil'), x: 5, y: 5, width: 78, height: 78, noInput: true, visible: false }),
          picture({ name: `btn_add${index}`, skin: 'ui/tongyong/tu_+.png', x: 44, y: 44, ...middle, noInput: true, visible: false }),
        ),
      ),
      ink({ name: 'txt_name', longest: '好看是一种才华', x: 328, y: 14, width: 296, height: 36, valign: 'middle', fontSize: 26 }),
      note({
        name: 'txt_desc', longest: '奥古斯特·雷、萨米尔·金、罗莎琳德·杜同台出演，气场+15%', x: 328, y: 52, width: 300, height: 80, fontSize: type.small, leading: 2, wordWrap: true,
      }),
      picture({ name: 'image_back', skin: skin('line'), x: 20, y: 133, width: 600 }),
    ],
  },
};
