/*
 * Lays out the screens for getting into a group: a searchable list of groups to apply to, a form
 * for founding one, the celebration after it, and the list of applicants with its two answers. The
 * list screens carry an empty-state box in the same area as the list, and one of the two has to be
 * hidden when the other shows. `part` builds the sections of the founding form; its number only
 * ends the name, as in `box_act_2`, while the place on the page comes from `y`.
 */
import {
  boasting, box, bright, button, canopy, celebration, centred, closeButton, color, foot, ground, ink, input, label, list, middle, note, panel, picture,
  playerHead, press, purse, ribbon, row, sheet, skin, tapHint, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { vipTag } from '../people/peopleKit';

// The way into a group: find one, found one, and let others in.

/** Where the parts of a new group are filled in; each slides in. */
const part = (place: number, y: number, height: number, ...nodes: SceneNode[]): SceneNode =>
  box({ name: `box_act_${place}`, x: 52, y, width: 548, height, clickThrough: true }, ...nodes);

/**
 * The search screen opens on its empty state with the list hidden, the applicants' screen the
 * other way round. `box_create` holds the button `btn_join`; `btn_create` stands beside it. In a
 * group's row, the stamp `img_state` shares its centre with `btn_apply` and takes its place. In
 * the form, badges stand four to a row: badge 5 gets x 40 + 124 = 164 and y 76 + 122 = 198.
 * `img_sel` starts around badge 0, 13 left of it and 12 above, so for badge 5 it belongs at 151,
 * 186. The limit of eight characters stands in both the note and `maxChars`.
 */
export const scenes: Scenes = {
  JiTuan_JR: {
    nodes: [
      ground('groups'),
      box(
        { name: 'box_group', edge: 'top', y: 168, width: 720, height: 996, clickThrough: true },
        picture({ name: 'img_bg', edge: 'fill', skin: skin('panel'), x: 10, width: 700, height: 1030, solid: true }),
        picture({ skin: skin('field'), x: 30, y: 26, width: 400, height: 76 }),
        input({
          name: 'input_search', longest: '可输入集团名称或#+ID进行搜索', x: 46, y: 32, width: 370, height: 64, fontSize: type.note, color: color.ink, maxChars: 8,
        }),
        press('搜 索', { name: 'btn_search', kind: 'blue', x: 496, y: 64, width: 118, height: 72 }),
        press('换一批', { name: 'btn_change', kind: 'blue', x: 628, y: 64, width: 118, height: 72 }),
        box(
          { name: 'box_list', x: 28, y: 118, width: 664, height: 872, visible: false },
          list('component/JiTuanT_JR', { name: 'list_group', edge: 'fill', longest: 7, width: 664, height: 872, columns: 1, spaceY: 4, elastic: 100 }),
        ),
        box(
          { name: 'box_no_list', x: 60, y: 300, width: 600, height: 220, noInput: true },
          picture({ skin: 'ui/emoji/magnifying-glass-tilted-left_120.png', x: 300, ...middle, y: 60 }),
          note({ name: 'lab_no_list_tip', longest: '没有能加入的集团，去创建自己的集团吧', text: '正在寻找合适的集团…', y: 140, width: 600, height: 60, ...centred, fontSize: type.body }),
        ),
      ),
      canopy('加入集团', purse({ name: 'box_stone', icon: 'ui/icon/item_1.png', value: 'lab_stone', plus: 'img_add', x: 496, y: 96, width: 210 })),
      foot(
        press('创建集团', { name: 'btn_create', x: 566, y: 58, width: 250, height: 84 }),
        box(
          { name: 'box_create', x: 150, y: 10, width: 270, height: 96, clickThrough: true, visible: false },
          press('一键申请', { name: 'btn_join', kind: 'green', x: 136, y: 48, width: 250, height: 84 }),
        ),
      ),
    ],
  },

  'component/JiTuanT_JR': {
    size: [664, 132],
    nodes: [
      row({ x: 4, width: 656, height: 124 }),
      picture({ name: 'img_icon', skin: 'ui/jituan/item_jt0.png', x: 18, y: 14, width: 96, height: 96 }),
      picture(
        { skin: skin('tag_violet'), x: 132, y: 18, width: 86, height: 36 },
        bright({ name: 'lab_lv', longest: 'Lv.16', width: 86, height: 33, ...centred, fontSize: type.small }),
      ),
      ink({ name: 'lab_name', longest: '星光大道星光', x: 228, y: 14, width: 270, height: 44, valign: 'middle' }),
      note({ text: '董事长', x: 132, y: 66, height: 40, valign: 'middle', fontSize: type.small }),
      note({ name: 'lab_ceo', longest: '喊卡太早了呀', x: 204, y: 66, width: 158, height: 40, valign: 'middle', fontSize: type.small, color: color.ink }),
      picture({ skin: 'ui/emoji/identification-card_44.png', x: 372, y: 66, width: 36, height: 36 }),
      note({ name: 'lab_member', longest: '50/50', x: 414, y: 66, width: 90, height: 40, valign: 'middle' }),
      press('申 请', { name: 'btn_apply', x: 576, y: 62, width: 146, height: 68 }),
      picture(
        { name: 'img_state', skin: skin('stamp'), x: 576, y: 62, ...middle, angle: -8, width: 146, height: 58, noInput: true, visible: false },
        ink({ text: '已申请', width: 146, height: 54, ...centred, color: '#38a05a' }),
      ),
    ],
  },

  JiTuan_CJ: {
    size: [652, 1280],
    nodes: [
      ribbon('创建集团', { x: 116, y: 150 }),
      part(
        0, 250, 156,
        panel({ width: 548, height: 150 }),
        playerHead({ name: 'img_playerIconBg', x: 30, y: 24, size: 100 }),
        note({ text: '董事长', x: 152, y: 26, height: 40, valign: 'middle' }),
        ink({ name: 'lb_playerName', longest: '喊卡太早了呀', x: 152, y: 68, width: 360, height: 50, valign: 'middle', fontSize: type.head }),
      ),
      part(
        1, 418, 186,
        panel({ width: 548, height: 180 }),
        ink({ text: '集团名称', x: 32, y: 18, height: 40, valign: 'middle' }),
        note({ text: '最多8个字', x: 316, y: 18, width: 200, height: 40, align: 'right', valign: 'middle' }),
        picture({ skin: skin('field'), x: 28, y: 68, width: 492, height: 82 }),
        picture({ name: 'image_select', skin: 'ui/tongyong/wpk_2.png', x: 24, y: 64, width: 500, height: 90, visible: false, noInput: true }),
        input({
          name: 'texIn_FilmNName', longest: '点击输入集团名称', x: 44, y: 74, width: 460, height: 70, fontSize: type.head, color: color.ink, align: 'center',
          maxChars: 8,
        }),
      ),
      part(
        2, 616, 340,
        panel({ width: 548, height: 334 }),
        ink({ text: '选一枚徽章', x: 32, y: 18, height: 40, valign: 'middle' }),
        ...upTo(8).map((place) =>
          picture({
            name: `img_icon_${place}`, skin: `ui/jituan/item_jt${place}.png`, x: 40 + (place % 4) * 124, y: 76 + Math.floor(place / 4) * 122, width: 96,
            height: 96,
          }),
        ),
        picture(
          { name: 'img_sel', skin: 'ui/tongyong/pzk_5.png', x: 27, y: 64, width: 122, height: 120, noInput: true },
          picture({ skin: skin('tick'), x: 84, y: 82, width: 40, height: 40 }),
        ),
      ),
      button(
        { name: 'btn_create', skin: skin('button_gold'), x: 326, y: 1020, ...middle, width: 340, height: 96 },
        picture({ skin: 'ui/icon/item_1.png', x: 40, y: 18, width: 54, height: 54 }),
        label({
          name: 'lab_cost', longest: '500', x: 98, width: 90, height: 88, valign: 'middle', fontSize: type.body, bold: true, stroke: 4,
          strokeColor: color.deep,
        }),
        ink({ text: '创 建', x: 186, width: 120, height: 88, valign: 'middle', fontSize: 36, color: color.brown }),
      ),
      closeButton({ x: 606, y: 200 }),
      tapHint('点击空白处关闭', { x: 326, y: 1140 }),
    ],
  },

  // A group has been founded, or has another name: its emblem stands in the wreath.
  JiTuan_CJCG: celebration(
    {
      title: { name: 'lab_title', longest: '创建成功' },
      emblem: { name: 'img_icon', skin: 'ui/jituan/item_jt0.png', width: 160, height: 160 },
      words: { name: 'lab_name', longest: '星光大道星光大道' },
    },
    panel(
      { x: 60, y: 660, width: 600, height: 130 },
      ink({ name: 'lab_desc', longest: '恭喜你的集团落成！现在就开始经营吧！', x: 20, width: 560, height: 122, ...centred }),
    ),
    boasting({ y: 870 }),
  ),

  JiTuan_SQLB: {
    nodes: [
      sheet(
        panel({ name: 'img_sheet', x: 20, y: 180, width: 680, height: 940 }),
        ribbon('申请列表', { x: 150, y: 138 }),
        closeButton({ x: 674, y: 192 }),
        box(
          { x: 36, y: 244, width: 648, height: 730 },
          list('component/JiTuanT_SQLB', { name: 'list_apply', longest: 6, width: 648, height: 730, columns: 1, spaceY: 4, elastic: 100 }),
        ),
        box(
          { name: 'box_no_list', x: 60, y: 264, width: 600, height: 220, noInput: true, visible: false },
          picture({ skin: 'ui/emoji/open-mailbox-with-lowered-flag_120.png', x: 300, y: 60, ...middle }),
          note({ text: '还没有人申请加入~', y: 140, width: 600, height: 50, ...centred, fontSize: type.body }),
        ),
        press('全部通过', { name: 'btn_change', kind: 'green', x: 360, y: 1040, width: 280 }),
        box(
          { name: 'box_invite', x: 520, y: 996, width: 170, height: 90, visible: false },
          press('邀 请', { name: 'btn_invite', kind: 'blue', x: 80, y: 44, width: 150, height: 72 }),
        ),
      ),
    ],
  },

  'component/JiTuanT_SQLB': {
    size: [648, 128],
    nodes: [
      row({ x: 2, width: 644, height: 120 }),
      playerHead({ name: 'img_icon', x: 18, y: 14, size: 90 }),
      ink({ name: 'lb_name', longest: '喊卡太早了呀', x: 124, y: 14, height: 44, valign: 'middle' }),
      vipTag({ x: 290, y: 18 }),
      note({ name: 'lb_lv', longest: 'LV:120', x: 124, y: 62, width: 96, height: 40, valign: 'middle', fontSize: type.small }),
      note({ name: 'lb_time', longest: '内蒙古自治区5档', x: 220, y: 62, width: 196, height: 40, valign: 'middle', fontSize: type.small }),
      press('拒 绝', { name: 'img_refuse', kind: 'grey', x: 476, y: 58, width: 104, height: 64 }),
      press('通 过', { name: 'img_past', kind: 'green', x: 588, y: 58, width: 104, height: 64 }),
    ],
  },
};
