/*
 * Builds the member page of a group as one tree of nodes that starts hidden, plus a table of
 * scenes for its rows and for the window that gives out posts. The page and the table meet by key:
 * component/JiTuanT_1 stands twice as a fixed row and once more as the item of list_member, so a
 * change to that one definition shows in all three places. component/JiTuanT_RM serves list_job
 * inside JiTuan_RM in the same way. Nodes are told apart by their name strings, so a rename has to
 * reach everything that looks the node up.
 */
import {
  box, bright, bubble, button, centred, checkBox, closeButton, color, ink, inner, list, middle, note, panel, picture, playerHead, press, redDot, ribbon, skin,
  type, upTo, type SceneNode, type Scenes,
} from '../kit';

// Who is in the group, and who does what there.

/** Where the members begin, and how high one is. */
const TOP = 168;
/**
 * The fixed rows, the list below them and the size of component/JiTuanT_1 all use this height,
 * which keeps them in line. The first row stands at 62, the second at 62 + 84 = 146 and the list
 * at 62 + 168 = 230. The background of a row begins at 1 and is 82 high, so neighbours are 2 units
 * apart although list_member sets no spacing. A new height also needs that 82 changed, and the y
 * values inside the row, which are plain numbers.
 */
const ROW = 84;

/** What a post allows, as its marks say it. */
const POWERS = ['审批成员', '移除成员', '任命职位', '公告与布阵'];

/**
 * Later children are drawn over earlier ones, so img_mask must stay after the page boxes and
 * before box_power and box_operate: it covers the page and leaves the popups on top. It reaches
 * 160 beyond the 1280 high page at both ends, from -160 to 1440. The marks in box_power step by 51
 * (18, 69, 120, 171), and the last ends at 215 within 238. A fifth power needs a longer POWERS, a
 * larger upTo and a taller bubble. The buttons of box_operate are placed by their centres: x 98 is
 * half of 196.
 */
export const members: SceneNode = box(
  { name: 'box_member', edge: 'top', width: 720, height: 1280, clickThrough: true, visible: false },
  box(
    { name: 'box_people', edge: 'fill', y: TOP, width: 720, height: 984, clickThrough: true },
    panel({ edge: 'fill', x: 12, width: 696, height: 984 }),
    ink({ text: '集团成员', x: 36, y: 12, width: 200, height: 44, valign: 'middle' }),
    note({ name: 'lab_active', longest: '活跃：50/50', x: 440, y: 12, width: 244, height: 44, align: 'right', valign: 'middle' }),
    inner('component/JiTuanT_1', { name: 'view_ceo', x: 24, y: 62 }),
    inner('component/JiTuanT_1', { name: 'view_manager', x: 24, y: 62 + ROW }),
    // The list moves up when there is no general manager.
    box(
      { name: 'box_member_list', edge: 'fill', x: 24, y: 62 + 2 * ROW, width: 672, height: 736 },
      list('component/JiTuanT_1', { name: 'list_member', edge: 'fill', longest: 8, width: 672, height: 736, columns: 1, elastic: 100 }),
    ),
  ),
  box(
    { name: 'box_my_job', width: 720, height: 160, clickThrough: true, visible: false },
    picture({ skin: skin('dark'), x: 12, y: 10, width: 696, height: 142, solid: true }),
    picture({ skin: 'ui/emoji/identification-card_120.png', x: 84, y: 82, ...middle, width: 100, height: 100 }),
    bright({ text: '我的职位', x: 160, y: 26, width: 200, height: 40, valign: 'middle', fontSize: type.note }),
    bright({ name: 'lab_my_job', longest: '市场总监', x: 160, y: 70, width: 170, height: 56, valign: 'middle', fontSize: 36, color: color.gold }),
    press('权 限', { name: 'btn_power', kind: 'blue', x: 414, y: 82, width: 140, height: 70 }),
    press('申请列表', { name: 'btn_apply', x: 590, y: 82, width: 190, height: 70 }, redDot({ name: 'img_apply_rp', x: 160, y: -10 })),
  ),
  box({ name: 'img_mask', y: -160, width: 720, height: 1600, visible: false }),
  box(
    { name: 'box_power', x: 360, y: 150, width: 320, height: 238, noInput: true, visible: false },
    bubble({ width: 320, height: 238 }),
    ...upTo(4).flatMap((power) => [
      checkBox({ name: `check_power_${power}`, skin: skin('check'), states: 2, noInput: true, x: 26, y: 18 + 51 * power }),
      ink({ text: POWERS[power], x: 84, y: 18 + 51 * power, width: 220, height: 44, valign: 'middle' }),
    ]),
  ),
  box(
    { name: 'box_operate', x: 440, y: 300, width: 196, height: 236, visible: false },
    picture({ name: 'img_operate', skin: skin('bubble'), width: 196, height: 236, solid: true }),
    press('任 命', { name: 'btn_commit', x: 98, y: 44, width: 160, height: 60 }),
    press('移除', { name: 'btn_remove', kind: 'red', x: 98, y: 116, width: 160, height: 60 }),
    press('查 看', { name: 'btn_look', kind: 'blue', x: 98, y: 188, width: 160, height: 60 }),
  ),
);

/**
 * The columns of a member row are fitted edge to edge: the name ends at 92 + 210 = 302, just where
 * the violet tag begins, since that is centred on 360 and 116 wide. Widening one means moving the
 * next. In JiTuan_RM five jobs fill the list without scrolling: 5 * 130 + 4 * 8 = 682 of 690. In a
 * job row img_sel lies above the plain row but below the words, and box_lock comes last so that
 * its dark sheet dims everything else. box_tip starts at alpha 0, not hidden, so raising its alpha
 * is what shows it.
 */
export const scenes: Scenes = {
  'component/JiTuanT_1': {
    size: [672, ROW],
    nodes: [
      picture({ name: 'img_bg', skin: skin('row'), y: 1, width: 672, height: 82 }),
      inner('component/JiTuanT_Light', { name: 'view_light', noInput: true }),
      playerHead({ name: 'img_head', x: 14, y: 9, size: 66 }),
      ink({ name: 'lab_name', longest: '喊卡太早了呀', x: 92, y: 4, width: 210, height: 42, valign: 'middle', fontSize: 26 }),
      note({ name: 'lab_lv', longest: 'Lv.120', x: 92, y: 42, width: 84, height: 34, valign: 'middle', fontSize: type.small }),
      note({ name: 'lab_state', longest: '12天前', x: 178, y: 42, width: 120, height: 34, valign: 'middle', fontSize: type.small }),
      picture(
        { skin: skin('tag_violet'), x: 360, y: 42, ...middle, width: 116, height: 38, noInput: true },
        bright({ name: 'lab_job', longest: '市场总监', width: 116, height: 35, ...centred, fontSize: type.small }),
      ),
      picture({ skin: 'ui/icon/item_95.png', x: 428, y: 22, width: 42, height: 42, noInput: true }),
      ink({ name: 'lab_stock', longest: '9999.9万', x: 476, y: 20, width: 112, height: 44, valign: 'middle', fontSize: type.note, color: color.brown }),
      button(
        { name: 'btn_menu', skin: skin('round_violet'), x: 628, y: 42, ...middle, width: 60, height: 60 },
        picture({ skin: skin('down'), x: 30, y: 31, ...middle, noInput: true }),
      ),
    ],
  },

  JiTuan_RM: {
    nodes: [
      panel({ x: 20, y: 190, width: 680, height: 900 }),
      ribbon('任命职位', { x: 150, y: 148 }),
      closeButton({ x: 674, y: 202 }),
      box(
        { x: 36, y: 250, width: 648, height: 690 },
        list('component/JiTuanT_RM', { name: 'list_job', longest: 5, width: 648, height: 690, columns: 1, spaceY: 8, elastic: 60 }),
      ),
      press('任 命', { name: 'btn_sure', x: 360, y: 1014, width: 300 }),
    ],
  },
  'component/JiTuanT_RM': {
    size: [648, 130],
    nodes: [
      picture({ skin: skin('row'), width: 648, height: 130, solid: true }),
      picture({ name: 'img_sel', skin: skin('row_gold'), width: 648, height: 130, noInput: true, visible: false }),
      picture({ name: 'img_frame', skin: 'ui/tongyong/tu_zhiwei1.png', x: 76, y: 65, ...middle, width: 104, height: 104, noInput: true }),
      picture({ name: 'img_head', skin: 'ui/head/q_head_0.jpg', x: 76, y: 65, ...middle, width: 84, height: 84, noInput: true }),
      ink({ name: 'lab_job', longest: '市场总监', x: 146, y: 18, width: 200, height: 46, valign: 'middle', fontSize: 32 }),
      note({ name: 'lab_rough', longest: '让每个镜头都值钱', x: 146, y: 66, width: 330, height: 40, valign: 'middle' }),
      ink({ name: 'lab_detail', text: '详情 >', x: 520, y: 40, width: 110, height: 50, ...centred, fontSize: type.note, color: '#3a6ad8' }),
      box(
        { name: 'box_tip', x: 200, y: -4, width: 316, height: 138, noInput: true, alpha: 0 },
        bubble({ width: 316, height: 138 }),
        ...upTo(4).map((line) =>
          ink({ name: `lab_tip_${line}`, longest: '可以改公告、改名和布阵', x: 18, y: 6 + 31 * line, width: 290, height: 31, valign: 'middle', fontSize: type.small }),
        ),
      ),
      box(
        { name: 'box_lock', width: 648, height: 130, noInput: true, visible: false },
        picture({ skin: skin('dark'), width: 648, height: 130, alpha: 0.82 }),
        picture({ skin: skin('lock'), x: 200, y: 64, ...middle }),
        bright({ name: 'lab_lock', longest: '集团到达16级解锁', x: 236, width: 330, height: 126, valign: 'middle' }),
      ),
    ],
  },
};
