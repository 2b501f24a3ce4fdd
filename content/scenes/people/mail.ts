/*
 * Lays out the letter box with its list row, and the page of a single letter, as node trees under
 * their keys in `scenes`. Both pages build an envelope from layers: the flap first, then the paper
 * and its content, then the pocket, whose picture hides the lower end of the paper. That look
 * rests wholly on the order of the nodes. `envelope` supplies just the flap, 168 above the given
 * y, and passes the content through; the pocket is added by each page itself. The letter page
 * doesn't use the helper and places its own flap.
 */
import {
  box, centred, figure, ink, list, middle, note, panel, picture, press, ribbon, richInk, row, scrollPanel, sheet, skin, tapHint, type, upTo, type SceneNode,
  type Scenes,
} from '../kit';

// The letter box, and a letter.

/** The letter lies in the pocket of an open envelope. */
const envelope = (y: number, ...inside: SceneNode[]): SceneNode[] => [
  picture({ skin: 'ui/youjian/flap.png', x: 30, y: y - 168, width: 660 }),
  ...inside,
];

/**
 * In `YouJian` the list runs from 316 to 926 and the pocket starts at 900, so the last 26 slip
 * behind it. Five rows of 122 with gaps of 8 need 642 of the 610 there, so five letters already
 * scroll. The buttons follow the pocket because they lie on it. In `YouJian_NR` the paper ends at
 * 850 behind a pocket from 770, and the date ends at 730 to stay clear. The awards step by 100:
 * places 0 to 5 end at 596 inside the 600 wide box, later ones lie beyond it. Each tick follows
 * its mask, so it isn't dimmed.
 */
export const scenes: Scenes = {
  YouJian: {
    nodes: [
      sheet(
        ...envelope(
          250,
          picture({ name: 'img_back', skin: skin('dark'), x: 30, y: 244, width: 660, height: 800 }),
          panel({ name: 'img_sheet', x: 50, y: 262, width: 620, height: 760 }),
          box(
            { x: 64, y: 316, width: 592, height: 610 },
            list(
              'component/MailRender',
              {
                name: 'list_mail', longest: 5, width: 592, height: 610, columns: 1, spaceY: 8, elastic: 100, bar: 'auto',
                barSkin: 'ui/tongyong/vscrollbar_2.png',
              },
            ),
          ),
          box(
            { name: 'box_empty', x: 60, y: 330, width: 600, height: 620, visible: false },
            figure({ name: 'img_star', x: 300, y: 580, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
            ink({ name: 'lab_empty', longest: '信箱空空，连广告都没有~', x: 20, y: 20, width: 560, height: 60, ...centred }),
          ),
        ),
        picture({ name: 'img_pocket', skin: 'ui/youjian/pocket.png', x: 30, y: 900, width: 660, height: 260, solid: true }),
        ribbon('邮件', { x: 220, y: 212, width: 280 }),
        press('删除已读', { name: 'btn_delAll', kind: 'blue', x: 182, y: 1082, width: 230, height: 76 }),
        press('一键领取', { name: 'btn_getAll', x: 478, y: 1080, width: 330 }),
      ),
      tapHint(),
    ],
  },

  'component/MailRender': {
    size: [592, 122],
    nodes: [
      row({ x: 4, width: 584, height: 116 }),
      picture({ name: 'img_icon', skin: 'ui/youjian/tu_youjian1.png', x: 84, y: 58, ...middle }),
      richInk({ name: 'lab_title', longest: '月亮邮差的感谢信', x: 160, y: 14, width: 350, height: 46, valign: 'middle' }),
      picture({ name: 'img_clock', skin: 'ui/emoji/alarm-clock_30.png', x: 158, y: 66 }),
      note({ name: 'lab_time', longest: '剩余59分钟', x: 194, y: 62, width: 260, height: 38, valign: 'middle' }),
      picture({ skin: 'ui/tongyong/kit_arrow.png', x: 546, y: 58, ...middle, scaleX: 0.8, scaleY: 0.8 }),
    ],
  },

  YouJian_NR: {
    nodes: [
      picture({ skin: 'ui/youjian/flap.png', x: 30, y: 560, width: 660, alpha: 0.9 }),
      picture(
        { name: 'img_bg', skin: skin('panel'), x: 74, y: 170, width: 572, height: 680, solid: true },
        picture(
          { skin: skin('stamp'), x: 486, y: 56, ...middle, angle: -8, width: 110, height: 56 },
          ink({ text: '已送达', width: 110, height: 52, ...centred, fontSize: type.note, color: '#38a05a' }),
        ),
      ),
      richInk({ name: 'lab_title', longest: '集团战胜利奖励', x: 112, y: 196, width: 390, height: 60, valign: 'middle', fontSize: type.head }),
      box(
        { x: 112, y: 276, width: 496, height: 400 },
        scrollPanel(
          { name: 'panel_text', width: 496, height: 400 },
          richInk({ name: 'lab_text', longest: '昨晚的片子太精彩了！大家把票房冲到了八千万。奖励已经装进信封，快拿去给明星们加个鸡腿吧！', width: 490, wordWrap: 'even', leading: 14 }),
        ),
      ),
      note({ name: 'lab_date', longest: '2024年05月01日', x: 112, y: 690, width: 496, height: 40, align: 'right', valign: 'middle' }),
      picture({ name: 'img_pocket', skin: 'ui/youjian/pocket.png', x: 30, y: 770, width: 660, height: 360, solid: true }),
      box(
        { name: 'box_award', x: 60, y: 900, width: 600, height: 100 },
        ...upTo(14).map((place) =>
          box(
            { name: `box_award${place}`, x: place * 100, width: 96, height: 96 },
            picture({ name: `img_grid${place}`, skin: skin('cell'), width: 96, height: 96 }),
            picture({ name: `img_mask${place}`, skin: skin('dark'), width: 96, height: 96, alpha: 0.55, noInput: true, visible: false }),
            picture({ name: `img_got${place}`, skin: skin('tick'), x: 48, y: 48, ...middle, noInput: true, visible: false }),
          ),
        ),
      ),
      press('删除', { name: 'btn_get', x: 360, y: 1062, width: 320 }),
      tapHint(),
    ],
  },
};
