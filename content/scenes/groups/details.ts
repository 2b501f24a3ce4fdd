/*
 * Describes three dialogs: the full view of a group, the one for a new name and the one for a new
 * notice. The full view is a single scroll panel 640 wide, and seat and level place their boxes in
 * its coordinates, with their heights fixed inside the helpers and just the x passed in. Pencils,
 * locks and the waiting time for a new name start hidden, so the dialogs open in their plainest
 * form until these nodes are shown. Node names built from a prefix or a number link the repeated
 * parts to their data, and the order of the titles decides which number a post gets.
 */
import {
  bar, box, bright, button, centred, closeButton, color, ink, input, label, middle, note, panel, picture, playerHead, press, ribbon, scrollPanel, skin, type,
  type SceneNode, type Scenes,
} from '../kit';

// A group in full, and what only its chairman changes: its name and its notice.

/** Somebody's seat: their picture under the title of the post, their name below. */
const seat = (title: string, x: number, face: SceneNode, name: SceneNode, ...over: SceneNode[]): SceneNode =>
  box(
    { x, y: 384, width: 150, height: 180 },
    picture({ skin: skin('tile'), width: 150, height: 180 }),
    face,
    picture(
      { skin: skin('tag_violet'), x: 75, y: 122, ...middle, width: 124, height: 36, noInput: true },
      bright({ text: title, width: 124, height: 33, ...centred, fontSize: type.small }),
    ),
    name,
    ...over,
  );
/**
 * Fits the strip that seat leaves free: the title tag ends at 140, the name takes 142 to 176, and
 * the tile closes at 180. The text spans the whole tile and is centred, so short and long names
 * both sit under the face. The node is made outside seat because the chairman's name,
 * lab_ceo_name, does not follow the numbered pattern of the others, lab_job_name_0 to
 * lab_job_name_2. Whatever is passed after it is drawn on top, which lets the dark mask and then
 * the lock cover face, title and name.
 */
const seatName = (name: string): SceneNode => ink({ name, longest: '喊卡太早了呀', y: 142, width: 150, height: 34, ...centred, fontSize: type.small });

/** What a level brings: its number over five lines, some of them with an arrow that says "more". */
const level = (name: string, begin: string, x: number, title: string, arrows = false): SceneNode =>
  box(
    { name, x, y: 632, width: 296, height: 262 },
    picture({ skin: skin(arrows ? 'row_gold' : 'row'), width: 296, height: 262 }),
    note({ text: title, x: 20, y: 10, width: 130, height: 40, valign: 'middle', fontSize: type.small }),
    ink({ name: `lab_${begin}_lv`, longest: 'LV.16', x: 146, y: 10, width: 130, height: 40, align: 'right', valign: 'middle', color: '#c8440e' }),
    ...['num', 'attr', 'tech', 'task', 'grade'].flatMap((line, place) => [
      ink({ name: `lab_${begin}_${line}`, longest: '黑 科 技：128', x: 20, y: 52 + place * 39, width: 230, height: 38, valign: 'middle', fontSize: type.note }),
      ...(arrows ? [picture({ name: `img_up_${place}`, skin: skin('up_green'), x: 262, y: 71 + place * 39, ...middle })] : []),
    ]),
  );

/** What the chairman may change has a pencil. */
const pencil = (name: string, x: number, y: number): SceneNode => button({ name, skin: 'ui/emoji/pencil_44.png', x, y, anchorY: 0.5, visible: false });

/**
 * Four seats of 150 with gaps of 8 start at 8, 166, 324 and 482 and end at 632, so a fifth would
 * not fit in the row. The level boxes end at 894, inside the panel's 914. Their arrows are named
 * by line alone, img_up_0 to img_up_4, which stays unique as long as one box has arrows. The
 * limits of 8 and 50 characters stand both in maxChars and in the notes below the fields, and must
 * be changed together. In the rename dialog lab_limit lies over the input, so it takes the field's
 * place when shown.
 */
export const scenes: Scenes = {
  JiTuan_XX: {
    nodes: [
      panel({ x: 20, y: 150, width: 680, height: 990 }),
      ribbon('集团详情', { x: 150, y: 108 }),
      closeButton({ x: 674, y: 162 }),
      box(
        { x: 40, y: 206, width: 640, height: 914 },
        scrollPanel(
          { name: 'panel_info', width: 640, height: 914 },
          picture({ name: 'img_group_icon', skin: 'ui/jituan/item_jt0.png', x: 24, y: 26, width: 130, height: 130 }),
          picture({ name: 'img_grade', skin: 'ui/jituan/item_jt_pz1.png', x: 24, y: 26, width: 130, height: 130, noInput: true }),
          ink({ name: 'lab_group_name', longest: '星光大道星光大道', x: 184, y: 8, height: 52, valign: 'middle', fontSize: type.head }),
          pencil('btn_rename', 480, 34),
          picture(
            { skin: skin('tag_violet'), x: 184, y: 64, width: 92, height: 38 },
            bright({ name: 'lab_lv', longest: 'Lv.16', width: 92, height: 35, ...centred, fontSize: type.small }),
          ),
          note({ name: 'lab_group_id', longest: 'ID:100012', x: 290, y: 64, width: 130, height: 38, valign: 'middle', fontSize: type.small }),
          picture({ skin: 'ui/emoji/identification-card_44.png', x: 424, y: 64, width: 36, height: 36 }),
          note({ name: 'lab_mem', longest: '50/50', x: 464, y: 64, width: 76, height: 38, valign: 'middle', fontSize: type.small }),
          picture({ skin: 'ui/emoji/trophy_44.png', x: 540, y: 64, width: 36, height: 36 }),
          note({ name: 'lab_rank', longest: '100+', x: 580, y: 64, width: 60, height: 38, valign: 'middle', fontSize: type.small }),
          bar({ name: 'pro_exp', x: 184, y: 116, width: 440, height: 38, value: 0.5 }),
          ink({ name: 'lab_pro_exp', longest: '63200/74000', x: 184, y: 116, width: 440, height: 35, ...centred, fontSize: type.small }),
          picture({ skin: skin('inset'), x: 8, y: 182, width: 624, height: 176 }),
          ink({ text: '集团公告', x: 28, y: 192, height: 40, valign: 'middle', color: color.brown }),
          pencil('btn_edit_notice', 150, 212),
          note({
            name: 'lab_notice', longest: '每天记得投资、做任务，周二周四周六晚上一起打集团战，缺合同的说一声，大家帮你凑！新人多多关照呀', x: 28, y: 236, width: 584, height: 110, leading: 6,
            wordWrap: 'even',
          }),
          seat('董事长', 8, playerHead({ name: 'img_ceo_icon', x: 31, y: 14, size: 88 }), seatName('lab_ceo_name')),
          ...['总经理', '市场总监', '特效总监'].map((title, place) =>
            seat(
              title,
              166 + place * 158,
              playerHead({ name: `img_icon_${place}`, x: 31, y: 14, size: 88 }),
              seatName(`lab_job_name_${place}`),
              picture({ name: `img_mask_${place}`, skin: skin('dark'), width: 150, height: 180, alpha: 0.72, visible: false }),
              picture({ name: `img_lock_${place}`, skin: skin('lock'), x: 75, y: 76, ...middle, noInput: true, visible: false }),
            ),
          ),
          ink({ text: '集团等级', y: 584, width: 640, height: 40, ...centred, color: color.brown }),
          level('box_cur', 'cur', 12, '现在'),
          level('box_up', 'next', 332, '下一级', true),
        ),
      ),
    ],
  },

  JiTuan_GM: {
    nodes: [
      panel({ x: 60, y: 430, width: 600, height: 400 }),
      ribbon('集团改名', { x: 150, y: 388 }),
      closeButton({ x: 648, y: 444 }),
      picture({ skin: skin('field'), x: 110, y: 520, width: 500, height: 92 }),
      input({
        name: 'input_name', longest: '点击输入集团名称', x: 126, y: 526, width: 468, height: 80, fontSize: type.head, color: color.ink, align: 'center', maxChars: 8,
      }),
      ink({ name: 'lab_limit', longest: '改名冷却：6天23小时', x: 110, y: 520, width: 500, height: 88, ...centred, visible: false }),
      note({ text: '最多8个字，改名后七天内不能再改', x: 110, y: 618, width: 500, height: 44, ...centred }),
      button(
        { name: 'btn_sure', skin: skin('button_gold'), x: 360, y: 738, ...middle, width: 320, height: 92 },
        picture({ skin: 'ui/icon/item_1.png', x: 34, y: 17, width: 52, height: 52 }),
        label({
          name: 'lab_cost', longest: '500', x: 90, width: 86, height: 84, valign: 'middle', fontSize: type.body, bold: true, stroke: 4,
          strokeColor: color.deep,
        }),
        ink({ text: '改 名', x: 176, width: 120, height: 84, valign: 'middle', fontSize: 36, color: color.brown }),
      ),
    ],
  },

  JiTuan_GXGG: {
    nodes: [
      panel({ x: 60, y: 400, width: 600, height: 450 }),
      ribbon('修改公告', { x: 150, y: 358 }),
      closeButton({ x: 648, y: 414 }),
      picture({ skin: skin('field'), x: 96, y: 480, width: 528, height: 200 }),
      input({
        name: 'txt_input', longest: '请输入公告', x: 118, y: 498, width: 484, height: 166, fontSize: type.body, color: color.ink, maxChars: 50, multiline: true,
      }),
      note({ text: '最多50个字', x: 96, y: 686, width: 528, height: 40, align: 'right', valign: 'middle' }),
      press('发 布', { name: 'btn_send', x: 360, y: 776, width: 280 }),
    ],
  },
};
