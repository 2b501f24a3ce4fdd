/*
 * Describes, purely as data, the screens where a star or director skills are picked, along with
 * the cells they repeat and the banner shown for a skill. The two star screens are put together
 * from the same three pieces, `chosen`, `choice` and `go`, and differ in their header, list cell,
 * list length and button name. `chosen` is a single array spread into both, so its node objects
 * are shared and a change to one of them shows in both screens. Cells and components are tied to
 * their users by string key alone, so renaming a key in `scenes` means changing the matching
 * `list` or `inner` call too.
 */
import {
  beams, box, bright, canopy, centred, checkBox, color, figure, ground, ink, inner, list, middle, note, panel, picture, presenter, press, purse, richInk,
  ribbon, scenery, skin, speech, turning, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { head } from './filmKit';

// Who and what joins a film before its genre is chosen: a friend's star, the director's skills, one more star.

/** The stage for whoever is chosen, with their name. */
const chosen: SceneNode[] = [
  picture({ skin: skin('spot'), x: 200, y: 60, width: 320, height: 520, alpha: 0.8, noInput: true }),
  picture({ skin: skin('podium'), x: 230, y: 500, width: 260, height: 60, noInput: true }),
  figure({ name: 'image_ava', x: 360, y: 540, anchorX: 0.5, anchorY: 1, width: 246, height: 310, scaleX: 0.95, scaleY: 0.95 }),
  picture({ skin: skin('ribbon'), x: 200, y: 548, width: 320, height: 72, noInput: true }),
  bright({ name: 'txt_name', longest: '不看灯的狗主人', x: 220, y: 548, width: 280, height: 66, ...centred, fontSize: 32 }),
];

/** The list of those who can be chosen, above a button. */
const choice = (cell: string, longest: number, bar?: string): SceneNode =>
  box(
    { edge: 'bottom', y: 640, width: 720, height: 640, clickThrough: true },
    panel({ width: 720, height: 720 }),
    box(
      { x: 20, y: 28, width: 688, height: 480 },
      list(cell, { name: 'list', longest, width: 688, height: 480, columns: 1, spaceY: 12, elastic: 100, bar: 'auto', ...(bar ? { barSkin: bar } : {}) }),
    ),
  );

/**
 * Takes the button's name from the caller, because the two screens use different ones, `btn_enter`
 * and `btn_sure`. The strip covers y 1150 to 1280 and fits just under the list of `choice`, which
 * starts at 640 + 28 and ends 480 further down, at 1148. Making the list taller would push its
 * last rows beneath the button. The panel in `choice` is 720 high from y 640 and so runs on behind
 * this strip, which is why `go` comes after `choice` in the node lists. Both have `edge: 'bottom'`
 * and should keep the same edge, or the gap of 2 no longer holds.
 */
const go = (name: string, text: string): SceneNode =>
  box({ edge: 'bottom', y: 1150, width: 720, height: 130, clickThrough: true }, press(text, { name, x: 360, y: 62, width: 420, height: 96 }));

/**
 * Repeated parts follow the size of their component. Skill cards are 222 wide and step by 222, so
 * three end at 666 inside a row of 668, whose middle is 58 + 334 = 392, or 360 on screen after the
 * -32 of its parent. Seven stars step by 67 from 18, and the last ends at 420 + 62 = 482, leaving
 * 18 on the right as well. In `ani1` the star shrinks from 3 to 1 by frame 10, exactly when
 * `_flash` reaches full alpha, so move both keys together. `btn_sure` and `btn_skip` share one
 * place and only the second starts visible, so showing one requires hiding the other.
 */
export const scenes: Scenes = {
  PaiShe_MXXZ1: {
    nodes: [
      ground('casting'),
      ...chosen,
      box(
        { name: 'box_top', width: 720, height: 80, clickThrough: true },
        bright({ text: '好友客串', x: 24, y: 10, height: 60, valign: 'middle', fontSize: 36 }),
        purse({ name: 'box_dollar', icon: 'ui/icon/item_2.png', value: 'txt_dollar', plus: 'img_add', x: 290, y: 14, width: 216 }),
        purse({ icon: 'ui/icon/item_1.png', value: 'txt_diamon', x: 526, y: 14, width: 180 }),
      ),
      choice('component/PaiSheT_MXXZ3', 3),
      go('btn_enter', '请TA客串'),
    ],
  },

  'component/PaiSheT_MXXZ3': {
    size: [680, 140],
    nodes: [
      picture({ name: 'box_back', skin: skin('row'), width: 680, height: 140 }),
      picture({ name: 'image_select', skin: skin('row_gold'), width: 680, height: 140, noInput: true, visible: false }),
      head({ x: 18, y: 16 }),
      ink({ name: 'txt_star', longest: '不看灯的狗主人', x: 140, y: 22, width: 290, height: 48, valign: 'middle', fontSize: 32 }),
      picture({ name: 'image_friend', skin: 'ui/paishe/tu_weixin.png', x: 138, y: 76, width: 36, height: 36, noInput: true }),
      note({ name: 'txt_f_name', longest: '星光大道星光大道的明星', x: 180, y: 76, width: 250, height: 36, valign: 'middle' }),
      ...upTo(2).flatMap((row) => [
        picture({ name: `image_att${row}`, skin: `ui/tongyong/item_${row}.png`, x: 436, y: 20 + row * 52 }),
        ink({ name: `txt_att${row}`, longest: '99999', x: 488, y: 20 + row * 52, width: 90, height: 44, valign: 'middle', color: color.green }),
      ]),
      ink({ name: 'txt_select', longest: '已选择', x: 572, y: 46, width: 100, height: 48, ...centred, fontSize: type.note, color: color.brown }),
    ],
  },

  PaiShe_ZRJC: {
    nodes: [
      ground('casting'),
      ...chosen,
      canopy('特邀出演'),
      choice('component/PaiSheT_MXXZ2', 6, 'ui/tongyong/vscrollbar_2.png'),
      go('btn_sure', '请TA助阵'),
    ],
  },

  FilmDaoYanSkill: {
    nodes: [
      ground('study'),
      canopy('大显身手'),
      // Code keeps the row around x 392.
      box(
        { x: -32, y: 150, width: 752, height: 330, clickThrough: true },
        box(
          { name: 'box_skill', x: 58, width: 668, height: 330, clickThrough: true },
          ...upTo(3).map((index) => inner('component/FilmDaoYanSkill', { name: `view_${index}`, x: index * 222 })),
        ),
      ),
      ...presenter({ x: 360, y: 1110, size: 1.1 }),
      speech(
        { name: 'box_lable', x: 360, y: 660, width: 600, height: 116, tail: 300 },
        ink({ name: 'lab_typer', longest: '点击选择自己的才能尽情发挥吧！', x: 20, width: 560, height: 112, ...centred, fontSize: 32 }),
      ),
      box(
        { name: 'box_bottom', y: 1150, width: 720, height: 130, clickThrough: true },
        press('就用它们！', { name: 'btn_sure', x: 360, y: 62, width: 420, height: 96, visible: false }),
        press('这次不用', { name: 'btn_skip', kind: 'blue', x: 360, y: 62, width: 420, height: 96 }),
      ),
    ],
  },

  'component/FilmDaoYanSkill': {
    size: [222, 330],
    nodes: [
      picture({ name: 'image_back', skin: 'ui/paishe/tu_dyjnxz.png', x: 6, width: 210, height: 330 }),
      picture({ skin: skin('frame_5'), x: 56, y: 20, width: 110, height: 110, noInput: true }),
      picture({ name: 'image_icon', skin: 'ui/icon/daoyan_1.png', x: 64, y: 28, width: 94, height: 94, noInput: true }),
      checkBox({ name: 'btn_check', skin: skin('check'), states: 2, x: 178, y: 40, ...middle, noInput: true }),
      picture(
        { skin: skin('tag_gold'), x: 72, y: 114, width: 78, height: 36, noInput: true },
        ink({ name: 'txt_lv', longest: 'Lv.5', width: 78, height: 32, ...centred, fontSize: type.small, color: color.brown }),
      ),
      bright({ name: 'txt_name', longest: '小宇宙爆发', x: 6, y: 154, width: 210, height: 40, ...centred, fontSize: 30 }),
      picture({ skin: skin('tile'), x: 18, y: 198, width: 186, height: 84, noInput: true }),
      richInk({
        name: 'txt_desc', longest: '拍摄时导演属性提高<span style="color:#fa7c00">75%</span>', x: 26, y: 202, width: 170, height: 76, ...centred,
        fontSize: type.small, leading: 4, wordWrap: 'even',
      }),
      bright({ name: 'txt_num', longest: '今日 5/5', x: 6, y: 284, width: 210, height: 38, ...centred, fontSize: type.note }),
    ],
  },

  // The banner of a skill that takes effect. It goes by itself.
  FilmDaoYanSkillEffect: {
    nodes: [
      beams(360, 620, 1300, 0.5),
      box(
        { name: 'box_skill', x: 360, y: 620, ...middle, width: 660, height: 300, noInput: true },
        picture({ skin: skin('glow_gold'), x: 330, y: 130, ...middle, width: 860, height: 460 }),
        panel({ y: 20, width: 660, height: 270 }),
        picture({ skin: skin('frame_5'), x: 36, y: 66, width: 178, height: 178 }),
        picture({ name: 'image_icon', skin: 'ui/icon/daoyan_1.png', x: 48, y: 78, width: 154, height: 154 }),
        ribbon('', { name: 'txt_name', longest: '小宇宙爆发 Lv.5', x: 130, y: -26, width: 400 }),
        richInk({
          name: 'txt_desc', longest: '效果：拍摄时导演属性提高<span style="color:#fa7c00">75%</span>', x: 240, y: 72, width: 384, height: 166,
          valign: 'middle', fontSize: 34, leading: 12, wordWrap: 'even',
        }),
      ),
      box(
        { name: 'box_juben', x: 110, y: 580, width: 500, height: 500, noInput: true, visible: false },
        panel({ x: 120, width: 260, height: 378 }),
        picture({ name: 'image_juben', skin: 'ui/icon/juben_1.jpg', x: 132, y: 12, width: 236, height: 354 }),
        picture({ skin: skin('pill'), y: 396, width: 500, height: 84 }),
        ...upTo(7).map((index) => inner('component/FilmDaoYanSkillStar', { name: `star${index}`, x: 18 + index * 67, y: 406 })),
      ),
    ],
    animations: { turning },
  },

  'component/FilmDaoYanSkillStar': {
    size: [62, 62],
    nodes: [
      scenery(skin('glow_gold'), { name: '_flash', x: 31, y: 31, width: 220, height: 220, alpha: 0 }),
      picture({ name: 'image_star', skin: skin('star'), x: 31, y: 31, ...middle, width: 62, height: 62 }),
    ],
    animations: {
      ani1: {
        tracks: {
          image_star: {
            scaleX: [[0, 3], [10, 1, 'quadIn'], [14, 1.25, 'sineOut'], [20, 1, 'sineInOut']],
            scaleY: [[0, 3], [10, 1, 'quadIn'], [14, 1.25, 'sineOut'], [20, 1, 'sineInOut']],
            alpha: [[0, 0], [4, 1]],
          },
          _flash: { alpha: [[0, 0], [9, 0], [10, 1], [26, 0]], scaleX: [[10, 0.4], [26, 1.4, 'sineOut']], scaleY: [[10, 0.4], [26, 1.4, 'sineOut']] },
        },
      },
    },
  },
};
