/*
 * Describes, as plain data, the pages on which a film's roles are filled: a stage with five
 * places, the list of candidates, notices of what a star adds, and the question before shooting
 * with a cast that is not complete. The constants build parts of the casting page once, when the
 * module loads, and PaiShe_MXXZ stacks them in array order, so the list lies over the stage and
 * the wanted labels over the list. Scenes find each other by string key, through inner and list,
 * so a key and its uses must change together.
 */
import {
  box, bright, button, centred, closeButton, color, figure, ground, ink, inner, list, middle, note, panel, picture, presenter, press, purse, ribbon, skin,
  speech, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { castChallenge } from './castChallenge';
import { expectation, head } from './filmKit';

// Who plays: the roles, the stars to choose from, what they bring.

/** What a role asks for: a word on white, as a button that nobody can press. */
const wish = (name: string, x: number): SceneNode =>
  button({ name, skin: skin('price'), x, y: 184, width: 104, height: 44, label: '青春型', labelSize: 26, labelColors: color.ink, noInput: true });

/** The last word before the shooting: how good the cast is, what it costs, and the button. */
const start: SceneNode = box(
  { name: 'box_start', edge: 'bottom', y: 879, width: 720, height: 401, clickThrough: true },
  picture(
    { name: 'image_all', skin: skin('tag_green'), x: 126, y: -46, ...middle, width: 196, height: 62 },
    ink({ text: '全员到齐！', width: 196, height: 58, ...centred, fontSize: 30, color: color.white }),
  ),
  box(
    { name: 'box_score', x: 240, y: -84, width: 185, height: 58, scaleX: 1.3, scaleY: 1.3 },
    picture({ skin: skin('pill'), width: 185, height: 58 }),
    picture({ skin: 'ui/emoji/clapper-board.png', x: 8, y: 6, width: 44, height: 44 }),
    bright({ name: 'txt_score', longest: '9999.9万', text: '0', x: 52, width: 100, height: 56, ...centred, fontSize: type.note, color: color.gold }),
    picture({ name: 'image_up', skin: skin('up_green'), x: 166, y: 29, ...middle, visible: false }),
    picture({ name: 'image_down', skin: skin('down_red'), x: 166, y: 29, ...middle, visible: false }),
  ),
  bright({ name: 'lab_score', text: '阵容评分', x: 240, y: -120, width: 240, align: 'center', fontSize: type.note }),
  expectation({ x: 492, y: -108, width: 212 }),
  castChallenge,
  panel(
    { x: 20, y: 96, width: 680, height: 282 },
    note({ text: '片酬合计', x: 180, y: 30, height: 60, valign: 'middle', fontSize: type.body }),
    picture({ skin: 'ui/icon/item_2.png', x: 306, y: 28, width: 64, height: 64 }),
    ink({ name: 'txt_money', longest: '9999.9万', text: '0', x: 380, y: 30, height: 60, valign: 'middle', fontSize: 40, color: color.green }),
    picture(
      { name: 'box_zhe', skin: skin('tag_red'), x: 562, y: 38, width: 96, height: 44, visible: false },
      ink({ name: 'txt_zhe', longest: '-15%', width: 96, height: 40, ...centred, color: color.white }),
    ),
    press('开 拍', { name: 'btn_play', x: 340, y: 180, width: 440, height: 120 }),
    picture(
      { name: 'image_txt', skin: skin('tile'), x: 60, y: 130, width: 560, height: 100, visible: false },
      ink({ text: '点＋号，请明星来试镜！', width: 560, height: 96, ...centred, fontSize: 32 }),
    ),
  ),
);

/** The list of those who may play a role; it slides up from below. */
const choice: SceneNode = box(
  { name: 'box_list', edge: 'bottom', y: 4, width: 720, height: 1276, clickThrough: true, visible: false },
  box(
    { name: 'box_panel', width: 720, height: 1276, clickThrough: true },
    panel({ y: 572, width: 720, height: 760 }),
    ribbon('挑选演员', { x: 190, y: 534, width: 340 }),
    box(
      { x: 20, y: 628, width: 688, height: 556 },
      list('component/PaiSheT_MXXZ2', {
        name: 'list', longest: 8, width: 688, height: 556, columns: 1, spaceY: 7, elastic: 100, bar: 'auto', barSkin: 'ui/tongyong/vscrollbar_2.png',
      }),
    ),
    // What the script wants lies over it, once a star is tapped.
    note({ text: '点一位明星，看看合不合剧本', y: 1196, width: 720, height: 60, ...centred }),
    ink({ name: 'txt_limit', longest: '当前暂无满足演技派丶青春型的明星', x: 60, y: 820, width: 600, height: 60, ...centred, color: '#fa7c00' }),
  ),
);

/** Labels that the script wants, against those of the star who was tapped. */
const wanted: SceneNode[] = [
  box(
    { name: 'box_lable', edge: 'bottom', y: 1188, width: 720, height: 92, visible: false },
    picture({ skin: skin('nav'), width: 720, height: 250 }),
    bright({ text: '剧本\n想要', x: 20, y: 6, width: 70, height: 80, valign: 'middle', fontSize: type.note, leading: 2, color: color.gold }),
    ...upTo(4).map((place) =>
      box(
        { name: `box_lable${place}`, x: 98 + place * 154, y: 16, width: 146, height: 60 },
        picture({ skin: skin('price'), y: 2, width: 146, height: 56, alpha: 0.7 }),
        picture(
          { name: `image_lable${place}`, skin: skin('pill'), width: 146, height: 60 },
          picture({ skin: 'ui/tongyong/jt_2.png', x: 10, y: 14 }),
        ),
        ink({ name: `txt_lable${place}`, longest: '热搜体质', x: 38, width: 100, height: 56, ...centred, fontSize: type.note, color: '#c9e4f3' }),
      ),
    ),
  ),
  box(
    { name: 'box_no', edge: 'bottom', y: 1216, width: 720, height: 64, visible: false },
    picture({ skin: skin('nav'), width: 720, height: 220 }),
    bright({ text: '路人甲什么都会一点点，就是没有标签~', width: 720, height: 62, ...centred }),
  ),
];

/** An attribute and what it gains. */
const gain = (index: number, place: { x: number; y: number }): SceneNode[] => [
  picture({ name: `image_attr${index}`, skin: 'ui/tongyong/item_0.png', ...place, width: 50, height: 50 }),
  ink({ name: `txt_attr${index}`, longest: '气场：+20%', x: place.x + 58, y: place.y, width: 170, height: 48, valign: 'middle', color: color.green }),
];

/** The paper of a notice, and the ribbon that falls onto it. */
const notice = (index: number, skinOf: string, text: string): SceneNode[] => [
  panel({ name: `image_back${index}`, x: 360, y: 220, ...middle, width: 640, height: 300 }),
  picture(
    { name: `image_top${index}`, skin: skin(skinOf), x: 170, y: 30, width: 380, height: 84, noInput: true },
    bright({ text, width: 380, height: 78, ...centred, fontSize: type.title }),
  ),
];

/**
 * The five places form a grid of three columns: role 4 gets x = 1 * 233 and y = 1 * 341. Those
 * steps equal the size of component/PaiSheT_MXXZ, and box_base measures 3 * 233 by 2 * 341, so
 * these numbers must change together. ani_up rises from y 60 and ani_down drops from y 0, yet both
 * settle at 29, where the arrows are laid out. In FilmAttrAdd the partners' box calls gain with
 * place + 2, which yields image_attr2 and image_attr3 and keeps them apart from 0 and 1 in the
 * first box.
 */
export const scenes: Scenes = {
  // One role on the stage: a spotlight on whoever plays it, or on an empty place.
  'component/PaiSheT_MXXZ': {
    size: [233, 341],
    nodes: [
      picture({ skin: skin('spot'), x: 2, y: -56, width: 230, height: 310, alpha: 0.9, noInput: true }),
      picture({ name: 'image_guang', skin: skin('glow_gold'), x: 116, y: 130, ...middle, width: 330, height: 330, noInput: true }),
      picture({ skin: skin('podium'), x: 8, y: 206, width: 217, height: 50, noInput: true }),
      box(
        { name: 'box_add', width: 233, height: 250 },
        picture({ skin: 'ui/paishe/shape.png', x: 51, y: 0, noInput: true }),
        button(
          { name: 'btn_add', skin: skin('round_gold'), x: 116, y: 138, ...middle, width: 88, height: 88 },
          picture({ skin: 'ui/tongyong/tu_+.png', x: 48, y: 46, ...middle }),
        ),
      ),
      figure({ name: 'image_ava', x: 116, y: 236, anchorX: 0.5, anchorY: 1, width: 400, height: 450, scaleX: 0.49, scaleY: 0.49 }),
      wish('txt_type0', 10),
      wish('txt_type1', 119),
      picture({ skin: skin('ribbon'), x: 4, y: 262, width: 225, height: 66, noInput: true }),
      ink({ name: 'txt_name', longest: '不看灯的狗主人', x: 50, y: 262, width: 172, height: 62, ...centred, fontSize: type.note, color: color.white }),
      picture({ name: 'image_type', skin: 'ui/paishe/tu_type1.png', x: 10, y: 272, width: 42, height: 42 }),
      picture({ name: 'image_sex', skin: 'ui/tongyong/tu_nan.png', x: 186, y: 229, width: 38, height: 38 }),
      picture({ name: 'image_country', skin: 'ui/tongyong/tu_guoqi1.png', x: 134, y: 231, width: 48, height: 34 }),
      picture({ name: 'image_jiban', skin: 'ui/emoji/handshake.png', x: 196, y: 60, ...middle, width: 60, height: 60 }),
      picture(
        { name: 'box_longtao', skin: skin('tag_blue'), x: 66, y: 206, width: 100, height: 42, visible: false },
        ink({ text: '路人甲', width: 100, height: 40, ...centred, color: color.white }),
      ),
      picture({ name: 'image_suo', skin: skin('lock'), x: 14, y: 40, width: 52, height: 52, visible: false }),
      box(
        { name: 'box_label', x: 128, y: 92, width: 250, height: 96, anchorX: 0.2, anchorY: 1, noInput: true, visible: false },
        picture({ skin: skin('bubble'), width: 250, height: 72 }),
        picture({ skin: skin('bubble_tail'), x: 30, y: 64, width: 40, height: 30 }),
        ink({ text: '谁来演主角？', width: 250, height: 68, ...centred, fontSize: 32 }),
      ),
    ],
    animations: {
      ani1: {
        loop: true,
        tracks: {
          btn_add: { scaleX: [[0, 1], [15, 1.12, 'sineInOut'], [30, 1, 'sineInOut']], scaleY: [[0, 1], [15, 1.12, 'sineInOut'], [30, 1, 'sineInOut']] },
        },
      },
    },
  },

  PaiShe_MXXZ: {
    nodes: [
      ground('casting'),
      box(
        { x: 0, y: 98, width: 720, height: 700, clickThrough: true },
        box(
          { name: 'box_base', x: 7, y: -20, width: 699, height: 682, clickThrough: true },
          picture({ name: 'image_black', skin: skin('veil'), x: -400, y: -900, width: 1500, height: 3000, visible: false }),
          ...upTo(5).map((role) => inner('component/PaiSheT_MXXZ', { name: `player${role}`, x: (role % 3) * 233, y: Math.floor(role / 3) * 341 })),
        ),
      ),
      start,
      box({ name: 'box_touch', edge: 'fill', width: 720, height: 1280, visible: false }),
      choice,
      ...wanted,
      box(
        { name: 'box_top', width: 720, height: 80, clickThrough: true },
        press('剧本', { name: 'btn_juben', kind: 'blue', height: 60, x: 82, y: 40, width: 124 }),
        purse({ name: 'box_dollar', icon: 'ui/icon/item_2.png', value: 'txt_dollar', plus: 'img_add', x: 184, y: 14, width: 216 }),
        purse({ icon: 'ui/icon/item_56.png', value: 'txt_diamond', x: 420, y: 14, width: 160 }),
        closeButton({ name: 'btn_close1', x: 672, y: 42 }),
      ),
      picture({ name: 'image_friend', skin: 'ui/paishe/tu_weixin.png', x: 640, y: 860, ...middle, width: 90, height: 90, visible: false }),
    ],
    animations: {
      ani_all: {
        loop: true,
        tracks: {
          image_all: { scaleX: [[0, 1], [12, 1.08, 'sineInOut'], [24, 1, 'sineInOut']], scaleY: [[0, 1], [12, 1.08, 'sineInOut'], [24, 1, 'sineInOut']] },
        },
      },
      ani_up: { tracks: { image_up: { y: [[0, 60], [10, 29, 'backOut'], [20, 24, 'sineInOut'], [30, 29, 'sineInOut']], alpha: [[0, 0], [5, 1]] } } },
      ani_down: { tracks: { image_down: { y: [[0, 0], [10, 29, 'backOut'], [20, 34, 'sineInOut'], [30, 29, 'sineInOut']], alpha: [[0, 0], [5, 1]] } } },
    },
  },

  'component/PaiSheT_MXXZ2': {
    size: [680, 130],
    nodes: [
      picture({ name: 'box_back', skin: skin('row'), width: 680, height: 130 }),
      picture({ name: 'image_black1', skin: skin('row_gold'), width: 680, height: 130, noInput: true, visible: false }),
      head({ x: 18, y: 13 }),
      ink({ name: 'txt_lv', longest: 'Lv.310 奥古斯特·雷', x: 138, y: 14, width: 208, height: 46, valign: 'middle', fontSize: type.note }),
      box({ name: 'box_lv', x: 138, y: 66, width: 200, height: 40 }),
      box(
        { name: 'box_att', x: 358, width: 140, height: 130, noInput: true },
        ...upTo(2).flatMap((place) => [
          picture({ name: `image_att${place}`, skin: `ui/tongyong/item_${place}.png`, y: 14 + place * 52 }),
          ink({ name: `txt_att${place}`, longest: '99999', x: 50, y: 14 + place * 52, height: 44, valign: 'middle' }),
        ]),
      ),
      box(
        { name: 'box_money', x: 504, y: 8, width: 170, height: 46, noInput: true },
        picture({ skin: 'ui/icon/item_2.png', width: 44, height: 44 }),
        ink({ name: 'txt_money', longest: '9999.9万', x: 50, height: 44, valign: 'middle', color: color.green }),
      ),
      box(
        { name: 'box_no', x: 358, width: 300, height: 130, noInput: true, visible: false },
        note({ name: 'txt_nong_att', text: '随叫随到，分文不取', width: 300, height: 60, valign: 'middle' }),
      ),
      picture(
        { name: 'box_pick', skin: skin('price'), x: 508, y: 64, width: 152, height: 48, noInput: true },
        ink({ text: '选择', width: 152, height: 44, ...centred, fontSize: type.note }),
      ),
      picture({ name: 'image_black', skin: skin('row_done'), width: 680, height: 130, alpha: 0.72, noInput: true, visible: false }),
      ink({
        name: 'txt_flag', longest: '（已饰演男主角）', x: 470, y: 62, width: 206, height: 50, ...centred, fontSize: type.note, color: color.violet, visible: false,
      }),
      picture(
        { name: 'image_tui', skin: skin('tag_red'), x: -4, y: -4, width: 76, height: 40, visible: false },
        ink({ text: '推荐', width: 76, height: 36, ...centred, fontSize: type.note, color: color.white }),
      ),
      press('出 演', { name: 'box_play', height: 60, x: 584, y: 88, width: 168, visible: false }),
    ],
  },

  // What a star brings to the film. One of the three boxes shows at a time, over the stage.
  'component/FilmAttrAdd': {
    size: [720, 400],
    nodes: [
      box(
        { name: 'box_lable', width: 720, height: 400, clickThrough: true },
        ...notice(0, 'ribbon_pink', '本色出演！'),
        inner('component/PaiSheT_TX', { name: 'view_star0', x: 132, y: 232, ...middle, scaleX: 1.25, scaleY: 1.25 }),
        box(
          { name: 'box_badge', x: 430, y: 158, ...middle, width: 420, height: 52, noInput: true },
          ...upTo(3).map((badge) =>
            button({
              name: `txt_badge${badge}`, skin: skin('tag_pink'), x: badge * 142, width: 130, height: 52, label: '热搜体质', labelSize: 26,
              labelColors: color.white, labelStroke: 3, labelStrokeColor: color.deep,
            }),
          ),
        ),
        box(
          { name: 'box_attr0', x: 220, y: 232, width: 460, height: 60, noInput: true },
          ...upTo(2).flatMap((place) => gain(place, { x: place * 226, y: 4 })),
        ),
      ),
      box(
        { name: 'box_skill', width: 720, height: 400, clickThrough: true, visible: false },
        panel({ name: 'image_back1', x: 360, y: 220, ...middle, width: 640, height: 250 }),
        inner('component/PaiSheT_TX', { name: 'view_star1', x: 132, y: 220, ...middle, scaleX: 1.25, scaleY: 1.25 }),
        ink({ name: 'txt_skill', longest: '妙手回春', x: 224, y: 120, width: 440, fontSize: 36, color: color.brown }),
        ink({
          name: 'txt_skill_desc', longest: '参演电影时，票房增加20%，电影的持续收益增加30%', x: 224, y: 178, width: 430, height: 140, leading: 8, wordWrap: 'even',
        }),
      ),
      box(
        { name: 'box_group', width: 720, height: 400, clickThrough: true, visible: false },
        ...notice(2, 'ribbon', '默契搭档！'),
        picture({ name: 'image_mid2', skin: 'ui/emoji/handshake.png', x: 360, y: 352, ...middle, width: 84, height: 84, noInput: true }),
        box(
          { name: 'box_member', x: 210, y: 222, ...middle, width: 330, height: 112, noInput: true },
          ...upTo(3).map((member) => inner('component/PaiSheT_TX', { name: `view_member${member}`, x: member * 110 })),
        ),
        box(
          { name: 'box_attr2', x: 404, y: 166, width: 260, height: 130, noInput: true },
          ...upTo(2).flatMap((place) => gain(place + 2, { x: 0, y: place * 62 })),
        ),
      ),
    ],
  },

  // A star's head as pages of films show it; code fills it with showStarHead.
  'component/PaiSheT_TX': { size: [100, 112], nodes: [head({})] },

  PaiShe_MXXZ3: {
    nodes: [
      ...presenter({}),
      speech(
        { name: 'box_lable', x: 200, y: 560, tail: 150 },
        ink({
          name: 'lab_typer', longest: '导演，明星还没有全部到位哦~', x: 40, y: 20, width: 540, height: 180, fontSize: type.head, ...centred, leading: 8,
          wordWrap: true,
        }),
      ),
      box(
        { name: 'box_0', x: 530, y: 800, ...middle, width: 300, height: 110 },
        press('照样开拍', { name: 'btn_go', x: 150, y: 55, width: 290, height: 100 }),
      ),
      closeButton({ x: 662, y: 312 }),
    ],
  },
};
