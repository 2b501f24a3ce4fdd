/*
 * Lays out the public talk, the talk between two friends and the dialog for the loudspeaker, along
 * with the scene of a single line. Both talks have a scroll panel named panel_chat that is 676
 * wide, the width of a line's scene, and both build their writing row from the same helpers. A
 * line's scene holds every form it can take, one over the other, and visibility decides which is
 * seen. Most of the difference between the player's own lines and those of others comes from one
 * flag in the builder.
 */
import {
  box, bright, button, canopy, centred, closeButton, color, foot, ground, input, middle, note, panel, picture, playerHead, press, ribbon, richInk,
  scrollPanel, skin, tabBar, type, type Scenes, type SceneNode,
} from '../kit';
import { faceBox, vipTag, writing } from './peopleKit';

// What is said in the town, in the world and in the group, and what friends tell each other alone.

/** Somebody's line: their picture at one side, the bubble beside it. */
const speaker = (end: 'other' | 'own'): SceneNode => {
  // One flag mirrors the whole line. The head goes from x 8 to 572, which leaves the same 8 at the
  // right: 572 + 96 + 8 is 676. The bubble goes from 112 to 262, where it ends at 562, just short
  // of the head. The text keeps its 22 inside the bubble in either case, 134 against 112 and 284
  // against 262, so the x of bubble and text must be moved together.
  const own = end === 'own';
  // Both forms are built at the same spot of the same scene, and the player's own starts hidden,
  // so switching means setting both boxes. The suffix from end is put on the named nodes, and
  // handed to vipTag with its underscore, to keep the two sets apart: lab_text_other and
  // lab_text_own can then be reached separately. A node added here without the suffix would occur
  // twice under one name.
  return box(
    { name: `box_${end}`, width: 676, height: 110, visible: !own },
    box(
      { x: own ? 572 : 8, width: 96, height: 104 },
      playerHead({ name: `img_head_${end}`, size: 80, x: 8 }),
      picture(
        { skin: skin('tag_violet'), x: 48, y: 84, ...middle, width: 90, height: 30, noInput: true },
        bright({ name: `lab_lv_${end}`, longest: 'Lv.120', width: 90, height: 27, ...centred, fontSize: type.small }),
      ),
    ),
    picture({ name: `img_sex_${end}`, skin: 'ui/tongyong/tu_nan.png', x: own ? 532 : 112, y: 2, width: 30, height: 30 }),
    note({ name: `lab_name_${end}`, longest: 's1.喊卡太早了', x: own ? 380 : 148, y: 0, height: 34, valign: 'middle' }),
    vipTag({ end: `_${end}`, x: own ? 280 : 300, y: 0 }),
    picture({ name: `img_bubble_${end}`, skin: `ui/liaotian/l_wbk_${own ? 2 : 1}.png`, x: own ? 262 : 112, y: 40, width: 300, height: 56 }),
    richInk({
      name: `lab_text_${end}`, longest: own ? '今晚请吃糯米团' : '新片首映，求大家来捧个场！', x: own ? 284 : 134, y: 49, width: 400, wordWrap: 'even', leading: 5,
      color: own ? color.brown : color.ink,
    }),
  );
};

/** The row in which a line is written, at the foot of the talk. */
const row = (send: number): SceneNode[] => [
  button({ name: 'btn_face', skin: 'ui/emoji/grinning-face_64.png', x: send - 122, y: 38, ...middle }),
  press('发 送', { name: 'btn_send', x: send, y: 38, width: 160, height: 76 }),
];

/**
 * The emoji box opens upwards in the talks: its y of -296 or -300 is measured from the writing
 * row, so it lies above it, whereas the dialog places it on the page itself. In the row, the face
 * button stands 122 left of the send button, at 498 for 620 and at 484 for 606. A line's time,
 * speakers and notice all begin at the top of the scene, so a visible time of 40 needs the rest
 * moved down. The dialog's limit of 50 stands in maxChars and again in the sample of lab_left, so
 * change both.
 */
export const scenes: Scenes = {
  LiaoTian: {
    nodes: [
      ground('people'),
      box(
        { name: 'box_lines', edge: 'top', y: 84, width: 720, height: 1086, clickThrough: true },
        picture({ edge: 'fill', skin: skin('panel'), x: 8, y: 16, width: 704, height: 1110, solid: true }),
        box({ x: 22, y: 32, width: 676, height: 934 }, scrollPanel({ name: 'panel_chat', edge: 'fill', width: 676, height: 934 })),
      ),
      canopy('聊天'),
      box(
        { name: 'box_writing', edge: 'bottom', y: 1070, width: 720, height: 90, clickThrough: true },
        picture({ skin: skin('inset'), x: 12, y: -12, width: 696, height: 110 }),
        ...writing({ x: 24 }),
        box(
          { name: 'box_laba', x: 20, y: -4, width: 90, height: 84, visible: false },
          button({ name: 'btn_laba', skin: 'ui/emoji/loudspeaker_72.png', x: 44, y: 42, ...middle }),
          picture(
            { skin: skin('tag_red'), x: 64, y: 4, ...middle, width: 60, height: 34, noInput: true },
            bright({ name: 'lab_laba', longest: 'x999', width: 60, height: 31, ...centred, fontSize: type.small }),
          ),
        ),
        button({ name: 'btn_notice', skin: 'ui/emoji/memo_64.png', x: 62, y: 38, ...middle, visible: false }),
        ...row(620),
        faceBox({ x: 116, y: -296 }),
      ),
      foot(
        tabBar({ name: 'tab_type', x: 130, y: -18, skins: [0, 1, 2].map((tab) => `ui/liaotian/tab_${tab}.png`).join(), states: 2, width: 582, height: 134 }),
      ),
    ],
  },

  'component/LiaoTian_T': {
    size: [676, 110],
    nodes: [
      box(
        { name: 'box_time', width: 676, height: 40, visible: false },
        note({ name: 'lab_time', longest: '12月30日 20:16', width: 676, height: 34, ...centred, fontSize: type.small }),
      ),
      speaker('other'),
      speaker('own'),
      box(
        { name: 'box_notice', width: 676, height: 90, visible: false },
        picture({ name: 'img_notice', skin: skin('dark'), x: 8, width: 660, height: 80 }),
        picture({ skin: 'ui/emoji/megaphone_40.png', x: 24, y: 20, noInput: true }),
        richInk({
          name: 'lab_notice', longest: '银幕小夏的新片票房突破2000万！', x: 78, y: 24, width: 570, wordWrap: 'even', leading: 5, fontSize: type.note, color: color.white,
        }),
      ),
    ],
  },

  LiaoTian_LBFY: {
    nodes: [
      panel(
        { x: 40, y: 420, width: 640, height: 470 },
        picture({ skin: skin('field'), x: 30, y: 70, width: 580, height: 190 }),
        input({
          name: 'txt_input', longest: '点击输入聊天内容', x: 46, y: 84, width: 550, height: 160, fontSize: type.body, color: color.ink, multiline: true, maxChars: 50,
        }),
        richInk({
          name: 'lab_left', longest: '还可以输入50字', x: 30, y: 270, width: 580, height: 36, align: 'right', valign: 'middle', fontSize: type.note,
          color: color.inkSoft,
        }),
        button({ name: 'btn_face', skin: 'ui/emoji/grinning-face_64.png', x: 76, y: 372, ...middle }),
        picture({ skin: skin('pill'), x: 130, y: 348, width: 170, height: 50 }),
        picture({ skin: 'ui/icon/item_6.png', x: 118, y: 346, width: 54, height: 54 }),
        bright({ name: 'lab_cost', longest: '1', text: '1', x: 180, y: 348, width: 60, height: 46, valign: 'middle' }),
        button({ name: 'btn_buy', skin: skin('plus'), x: 280, y: 372, ...middle }),
        press('发 布', { name: 'btn_send', x: 470, y: 372, width: 260 }),
      ),
      ribbon('大喇叭', { x: 180, y: 378, width: 360 }),
      closeButton({ x: 668, y: 432 }),
      faceBox({ x: 72, y: 456 }),
    ],
  },

  SheJiao_SL: {
    nodes: [
      panel({ x: 8, y: 130, width: 704, height: 1020 }),
      ribbon('', { name: 'lab_friend', longest: '喊卡太早了呀', x: 130, y: 88, width: 460 }),
      closeButton({ x: 680, y: 144 }),
      picture({ skin: skin('inset'), x: 22, y: 184, width: 676, height: 830 }),
      note({ name: 'lab_empty', text: '还没有聊过天，先打个招呼吧~', x: 22, y: 520, width: 676, height: 60, ...centred, fontSize: type.body, visible: false }),
      box({ x: 22, y: 194, width: 676, height: 810 }, scrollPanel({ name: 'panel_chat', width: 676, height: 810 })),
      box({ x: 0, y: 1040, width: 720, height: 90, clickThrough: true }, ...writing({ x: 34 }), ...row(606), faceBox({ x: 100, y: -300 })),
    ],
  },
};
