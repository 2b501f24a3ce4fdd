/*
 * Builds the council tab of the company page, the seat it repeats, and two dialogs: one to appoint
 * a member from a list, one to show the rewards of the seats. The exported node starts hidden and
 * stands in the QiYe page beside the other tabs. Seats and list rows are joined to their layouts
 * by key, such as component/QiYeT_RM, so a key has to change in both places. Heights in the tab
 * count from TOP where they belong to the hall, and from the full page in the band at the foot.
 */
import {
  box, bright, button, cells, centred, checkBox, closeButton, color, figure, grid, ink, inner, list, middle, note, panel, picture, plate, playerHead,
  press, redDot, ribbon, row, sheetTabs, skin,
  type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { nothing, TOP } from './companyKit';

// The council of the stock market around its table: the chairman, and six members.

/** A sign at the side of the hall. */
const side = (name: string, emblem: string, word: string, x: number, ...children: SceneNode[]): SceneNode =>
  button(
    { name, skin: skin('shortcut'), x, y: TOP + 200, ...middle, width: 104, height: 104 },
    picture({ skin: emblem, x: 22, y: 6, width: 60, height: 60 }),
    bright({ text: word, y: 66, width: 104, height: 30, ...centred, fontSize: type.small }),
    ...children,
  );

/**
 * The table, the chairman and the seats carry no edge, so they keep their places towards one
 * another while the top and bottom bands follow the screen. The bottom band is as high as the page
 * and drawn after the seats; clickThrough keeps it from taking their taps. In it box_zjh_award
 * spans x 86 to 366 and box_zjh_zh 96 to 276, two fillings for the same place. The hidden
 * img_click reaches from y -160 to 1540, past both ends of the page, and comes just before
 * box_zjh_tip, so it covers everything except the tip.
 */
export const council: SceneNode = box(
  { name: 'box_council', width: 720, height: 1280, clickThrough: true, visible: false },
  // On a tall phone the table stands further down, on its carpet.
  picture({ skin: 'ui/qiye/table.png', x: 360, y: TOP + 584, ...middle, width: 400, height: 700 }),
  box(
    { name: 'box_council_top', edge: 'top', width: 720, height: 360, clickThrough: true },
    box(
      { name: 'box_zjh_time', width: 720, height: 240, clickThrough: true },
      plate({ x: 14, y: TOP + 4, width: 692, height: 116 }),
      picture({ skin: 'ui/emoji/alarm-clock_120.png', x: 100, y: TOP + 62, ...middle, width: 84, height: 84 }),
      bright({ name: 'lab_zjh_time_title', longest: '任期倒计时', x: 164, y: TOP + 14, width: 440, height: 40, valign: 'middle', fontSize: 26 }),
      bright({
        name: 'lab_zjh_time', longest: '6天23小时59分钟59秒', x: 164, y: TOP + 54, width: 440, height: 54, valign: 'middle', fontSize: 34, color: color.gold,
      }),
    ),
    side('btn_zjh_rank', 'ui/emoji/trophy.png', '市值榜', 76, redDot({ name: 'img_zjh_rank_red', x: 86, y: -8 })),
    side('btn_search', 'ui/emoji/wrapped-gift.png', '奖励', 644),
    button({ name: 'btn_record', skin: skin('help'), x: 650, y: TOP + 62, ...middle, width: 56, height: 56 }),
  ),
  box(
    { name: 'box_sz', x: 360, y: TOP + 268, ...middle, width: 190, height: 236, scaleX: 1.2, scaleY: 1.2 },
    picture({ skin: 'ui/emoji/crown_120.png', x: 95, y: 0, ...middle, width: 64, height: 64 }),
    picture({ skin: 'ui/qiye/throne.png', x: 10, y: 10 }),
    box(
      { name: 'box_sz_head', width: 190, height: 200 },
      picture({ name: 'img_sz_head', skin: 'ui/head/q_head_0.jpg', x: 40, y: 40, width: 110, height: 110 }),
    ),
    picture({ name: 'img_sz_none', skin: 'ui/emoji/red-question-mark_120.png', x: 95, y: 96, ...middle, width: 80, height: 80 }),
    plate({ x: 0, y: 150, width: 190, height: 88 }),
    bright({ text: '会长', y: 156, width: 190, height: 34, ...centred, fontSize: type.small, color: color.gold }),
    bright({ name: 'lab_sz_name', longest: '喊卡太早...', y: 188, width: 190, height: 40, ...centred, fontSize: type.small }),
  ),
  ...upTo(6).map((member) => {
    // Members fill the rows from left to right: 0 stands at x 112, y 534, 1 at x 608 on the same
    // row, and 5 at x 608, y 938. The columns mirror each other about the middle of the page,
    // since 112 + 608 = 720. A row step of 202 leaves 2 between seats 200 high.
    const { x, y } = grid(member, { x: 112, y: TOP + 434, columns: 2, stepX: 496, stepY: 202 });
    // The point from the grid is the seat's middle, so seat 0 covers x 14 to 210; without the
    // anchors it would move right and down by half its size. Names count from 0 here, view_zjh_0
    // to view_zjh_5, unlike the rooms of the tower.
    return inner('component/EnterpriseCouncilSeat', { name: `view_zjh_${member}`, x, y, ...middle });
  }),
  box(
    { name: 'box_council_bottom', edge: 'bottom', width: 720, height: 1280, clickThrough: true },
    picture({ skin: skin('pill'), x: 60, y: 1042, width: 600, height: 92 }),
    box({ name: 'box_zjh_award', x: 226, y: 1054, anchorX: 0.5, width: 280, height: 70 }, cells('img_zjh_award_', 4, { x: 140, scale: 0.62 })),
    box(
      { name: 'box_zjh_zh', x: 96, y: 1050, width: 180, height: 76 },
      picture({ name: 'img_zjh_zh', skin: 'ui/icon/item_1.png', x: 20, width: 72, height: 72 }),
      bright({ name: 'lab_zjh_zh', longest: 'X9999', x: 98, width: 90, height: 72, valign: 'middle' }),
    ),
    press('祝 贺', { name: 'btn_zh', x: 514, y: 1084, width: 260, height: 76 }),
  ),
  picture({ name: 'img_click', y: -160, width: 720, height: 1700, visible: false }),
  box(
    { name: 'box_zjh_tip', edge: 'top', x: 170, y: TOP + 130, width: 530, height: 330, visible: false },
    picture({ name: 'img_zjh_tip', skin: skin('bubble'), width: 530, height: 330 }),
  ),
);

/**
 * In a seat, img_head, img_none and img_appoint share one spot around x 98, y 78, and none of them
 * starts hidden, so whatever fills a seat has to choose between them. In QiYeT_RM the check box
 * carries noInput, which leaves the tap to the whole row. The reward list is 896 high, exactly
 * seven rows of 128, so a different row height shows a cut row or a gap. In QiYe_RM the box_none
 * notice starts hidden through its helper and lies over the list's area, for when there is nobody
 * to appoint.
 */
export const scenes: Scenes = {
  // A member of the council, or a free seat.
  'component/EnterpriseCouncilSeat': {
    size: [196, 200],
    nodes: [
      box(
        { name: 'box_0', width: 196, height: 200 },
        picture({ skin: 'ui/qiye/throne.png', x: 22, y: 0, width: 152, height: 170 }),
        box({ name: 'box_head', width: 196, height: 150 }, picture({ name: 'img_head', skin: 'ui/head/q_head_0.jpg', x: 49, y: 28, width: 98, height: 98 })),
        picture({ name: 'img_none', skin: 'ui/emoji/white-question-mark_120.png', x: 98, y: 78, ...middle, width: 66, height: 66 }),
        picture({ name: 'img_appoint', skin: skin('plus'), x: 98, y: 78, ...middle, width: 66, height: 66 }),
        plate({ x: 4, y: 124, width: 188, height: 74 }),
        bright({ name: 'lab_title', longest: '首席委员', x: 4, y: 126, width: 188, height: 32, ...centred, fontSize: type.small, color: color.gold }),
        bright({ name: 'lab_name', longest: '喊卡太早...', x: 4, y: 156, width: 188, height: 34, ...centred, fontSize: type.small }),
      ),
    ],
  },

  QiYe_RM: {
    nodes: [
      panel({ x: 30, y: 190, width: 660, height: 920 }),
      ribbon('', { name: 'lab_title', longest: '首席委员', x: 150, y: 148 }),
      closeButton({ x: 680, y: 198 }),
      picture({ skin: skin('inset'), x: 54, y: 252, width: 612, height: 154 }),
      figure({ name: 'img_star', x: 130, y: 400, anchorX: 0.5, anchorY: 1, width: 120, height: 200, scaleX: 0.72, scaleY: 0.72 }),
      note({ text: '任命奖励', x: 200, y: 262, width: 440, height: 36, align: 'center', valign: 'middle' }),
      cells('img_reward_', 4, { name: 'box_award', x: 420, y: 304, scale: 0.8 }),
      sheetTabs({ name: 'btn_tab', x: 70, y: 424, width: 580, space: 12, labels: '好友,集团成员', selectedIndex: 0 }),
      picture({ skin: skin('inset'), x: 48, y: 504, width: 624, height: 460 }),
      box(
        { x: 52, y: 512, width: 616, height: 444 },
        list('component/QiYeT_RM', { name: 'list_member', longest: 4, width: 616, height: 444, columns: 1, elastic: 100 }),
      ),
      nothing('box_none', '暂无可任命集团成员~', { x: 360, y: 720, ...middle }, 'lab_none'),
      press('任 命', { name: 'btn_appoint', x: 360, y: 1036, width: 300 }),
    ],
  },

  'component/QiYeT_RM': {
    size: [616, 112],
    nodes: [
      picture({ name: 'img_bg', skin: skin('row'), x: 6, width: 604, height: 104 }),
      playerHead({ name: 'img_head', x: 24, y: 10, size: 82 }),
      ink({ name: 'lab_name', longest: 's1.喊卡太早...', x: 126, width: 370, height: 100, valign: 'middle', fontSize: 30 }),
      checkBox({ name: 'btn_check', skin: skin('check'), states: 2, x: 554, y: 50, ...middle, noInput: true }),
    ],
  },

  QiYe_JLYL: {
    nodes: [
      panel({ x: 30, y: 150, width: 660, height: 1000 }),
      ribbon('席位奖励', { x: 150, y: 108 }),
      closeButton({ x: 680, y: 158 }),
      picture({ skin: skin('inset'), x: 48, y: 208, width: 624, height: 912 }),
      box(
        { x: 52, y: 216, width: 616, height: 896 },
        list('component/QiYeT_JLYL', { name: 'list_job', longest: 7, width: 616, height: 896, columns: 1, elastic: 100 }),
      ),
    ],
  },

  'component/QiYeT_JLYL': {
    size: [616, 128],
    nodes: [
      row({ x: 6, width: 604, height: 120 }),
      ink({ name: 'lab_job', longest: '首席委员', x: 26, width: 150, height: 114, valign: 'middle', fontSize: 32, color: color.brown }),
      cells('img_reward_', 4, { name: 'box_award', x: 392, y: 16, scale: 0.9 }),
    ],
  },
};
