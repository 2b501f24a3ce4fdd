/*
 * Builds a table of windows as plain data: the keys of `scenes` name them, and calls to the kit
 * make their nodes once, when the module loads. Nothing here answers a press or decides a state,
 * so code that works with these windows has the node names to go by, and a renamed node is a
 * changed contract. Where a window has several states, their nodes lie over the same place and the
 * later ones start with `visible: false`. The target list names its row scene by key, and that
 * string must stay equal to the key in the table.
 */
import {
  bar, box, bright, cell, cells, centred, closeArea, closeButton, color, confetti,
  golden, ink, input, list, middle, note, panel, picture, press, ribbon, richInk,
  row, scenery, sheetTabs, skin, tapHint, turning, type, upTo, type SceneNode, type Scenes,
} from '../kit';

// What is given away: at some hours, after some films, for a code or for getting far in the first week.

/** A strip on which the names of winners run by. */
const ticker = (y: number): SceneNode =>
  box(
    { name: 'box_paomadeng', x: 130, y, width: 460, height: 46, visible: false, noInput: true },
    // Light, because the amount is red.
    picture({ skin: skin('pill_light'), width: 460, height: 46 }),
    box(
      { x: 16, width: 428, height: 46, clipped: true },
      richInk({
        name: 'lb_paomadeng', longest: '诸葛小满瓜分到了888钻石', x: 460, width: 440, height: 44, fontSize: type.note,
        valign: 'middle',
      }),
    ),
  );

/**
 * A slanted stamp that starts hidden and lies where a button stands until the reward is taken.
 * `place` is spread last, so its width beats the default of 230, but the spread does not reach the
 * words inside, which work out the same width again with `??`. With a width of 170 both picture
 * and words get 170; with none both get 230. Keep the two defaults equal, or the words no longer
 * centre on the stamp. Leave `width` out rather than passing undefined: the spread would then put
 * undefined over the 230 while the words still got 230.
 */
const taken = (name: string, words: string, place: { x: number; y: number; width?: number }): SceneNode =>
  picture(
    { name, skin: skin('stamp'), ...middle, height: 72, angle: -6, visible: false, width: 230, ...place },
    ink({ text: words, width: place.width ?? 230, height: 68, ...centred, fontSize: 32, color: color.green }),
  );

/**
 * Made once and used twice in `activity/GuaFenZuanShi_HD`: `papers` are spread among its nodes and
 * `tracks` drive the `fall` animation, which starts by itself through `auto`. Both must come from
 * this one result, so that the moves belong to the papers that are there; a change of the count
 * here reaches both sides together. A scene that took the papers without the tracks would have
 * nothing to move them, and the tracks without the papers would have nothing to move. The papers
 * stand in the node list after the rays and before the diamonds, so they add to neither the title
 * nor the button.
 */
const falling = confetti(14);

/**
 * Nodes that share a place must move together: `btn_guafen` and its stamp both stand at 360, 856,
 * and `btn_buy` and `btn_Receive` at 165, 80. The three time marks take their x from a literal
 * array by index, so another mark needs another number there. In a target row the four rewards
 * start at 22, 120, 218 and 316, and the last ends at 399, clear of the text at 474. Five rows of
 * 156 with gaps of 5 take 800 of the list's 842. `ani1` finds the stamp by the name `img_got` and
 * shrinks it from 2.2 to 1 while it fades in; it does not touch `visible`.
 */
export const scenes: Scenes = {
  // Diamonds at some hours of the day.
  WoYaoZuanShi: {
    nodes: [
      box({ name: 'box_eff_pos', x: 360, y: 390, noInput: true }),
      panel({ x: 50, y: 320, width: 620, height: 640 }),
      picture({ name: 'img_type_name', skin: 'ui/woyaozuanshi/tu_lb_1.png', x: 360, y: 320, ...middle }),
      box(
        { name: 'box_Content', x: 50, y: 390, width: 620, height: 230 },
        picture({ skin: skin('frame_4'), x: 40, width: 540, height: 224 }),
        picture({ skin: skin('glow_gold'), x: 190, y: 110, ...middle, width: 300, height: 300, noInput: true }),
        picture({ skin: 'ui/vip/tu_zs3.png', x: 190, y: 110, ...middle }),
        golden({ name: 'lb_num', longest: '100', text: '20', x: 320, y: 40, width: 240, height: 140, valign: 'middle', fontSize: 110 }),
      ),
      ink({
        name: 'lb_login', visible: false, text: '每天登录都有一份，\n早晚还有限时礼包等你来拿！', x: 50, y: 644, width: 620, height: 130, ...centred, fontSize: 30, leading: 10,
      }),
      picture({ name: 'img_fl_pro_bg', skin: skin('tile'), x: 90, y: 636, width: 540, height: 92 }),
      box(
        { name: 'box_fl_pro', x: 110, y: 652, width: 500, height: 60 },
        bar({ name: 'pro_fl_time', y: 19, width: 500, value: 0.5 }),
        ...upTo(3).map((mark) => picture({ name: `img_time_node_${mark}`, skin: 'ui/woyaozuanshi/tu_dian_1.png', x: [45, 265, 490][mark], y: 30, ...middle })),
      ),
      ink({ name: 'lab_limit', longest: '领取时间:12:00 - 18:00', x: 50, y: 742, width: 620, height: 52, ...centred, fontSize: 32 }),
      // Where the button is when there is something to take.
      ink({
        name: 'lab_time_limit', longest: '12:00 后开始派发', x: 50, y: 818, width: 620, height: 100, ...centred, fontSize: 36, color: color.brown, visible: false,
      }),
      box(
        { name: 'box_btn', x: 50, y: 812, width: 620, height: 110, clickThrough: true },
        press('领 取', { name: 'btn_Get', kind: 'green', x: 310, y: 56, width: 340, height: 96 }),
      ),
      closeButton({ x: 658, y: 334 }),
    ],
  },

  // Diamonds for watching a video.
  WoyaozhuanshiShare: {
    nodes: [
      panel({ x: 50, y: 380, width: 620, height: 480 }),
      ribbon('免费钻石', { x: 150, y: 338 }),
      box(
        { name: 'box_Content', x: 50, y: 450, width: 620, height: 170 },
        picture({ skin: skin('inset'), x: 40, width: 540, height: 160 }),
        picture({ skin: 'ui/icon/item_1.png', x: 150, y: 20, width: 120, height: 120 }),
        golden({ name: 'lb_num', longest: '100', text: '10', x: 300, y: 20, width: 220, height: 120, valign: 'middle', fontSize: 80 }),
      ),
      ink({ name: 'lab_limit', longest: '限制次数：5/5', x: 50, y: 634, width: 620, height: 48, ...centred }),
      press(
        '免费获取',
        { name: 'btn_Get', kind: 'green', x: 360, y: 760, width: 340 },
        picture({ name: 'image_Way', skin: 'ui/tongyong/tu_fenxiang1.png', x: 24, y: 20 }),
      ),
      box({ name: 'box_ad_tip', visible: false }),
      closeButton({ x: 658, y: 394 }),
    ],
  },

  // The film of the day was a hit: everybody who had one gets a share.
  'activity/GuaFenZuanShi': {
    nodes: [
      scenery(skin('rays_violet'), { name: '_rays', x: 360, y: 470, width: 1100, height: 1100, alpha: 0.6 }),
      panel({ x: 50, y: 330, width: 620, height: 640 }),
      ribbon('瓜分钻石', { x: 150, y: 288 }),
      picture({ skin: skin('inset'), x: 90, y: 396, width: 540, height: 220 }),
      picture({ skin: 'ui/vip/tu_zs6.png', x: 360, y: 506, ...middle, scaleX: 1.1, scaleY: 1.1 }),
      richInk({ name: 'lb_title', longest: '拍摄大卖电影，即可参与（每日1次）', x: 60, y: 636, width: 600, height: 44, ...centred, fontSize: 28 }),
      note({ name: 'lb_guafenInfo', longest: '已有18780人成功瓜分钻石', x: 60, y: 686, width: 600, height: 40, ...centred }),
      ticker(738),
      box({ name: 'box_paishe', x: 50, y: 800, width: 620, height: 110, clickThrough: true }, press('前往拍摄', { name: 'btn_paishe', x: 310, y: 56, width: 320 })),
      press('瓜 分', { name: 'btn_guafen', kind: 'green', x: 360, y: 856, width: 320, visible: false }),
      taken('img_yiguafen', '已瓜分', { x: 360, y: 856 }),
      note({ text: '每日21:00重置', x: 60, y: 922, width: 600, height: 36, ...centred }),
      closeButton({ x: 658, y: 344 }),
    ],
    animations: { turn: turning },
  },

  'activity/GuaFenZuanShi_HD': {
    nodes: [
      closeArea(),
      scenery(skin('rays'), { name: '_rays', x: 360, y: 520, width: 1200, height: 1200, alpha: 0.6 }),
      ...falling.papers,
      picture({ skin: 'ui/vip/tu_zs6.png', x: 360, y: 440, ...middle, scaleX: 1.5, scaleY: 1.5, noInput: true }),
      picture(
        { skin: skin('ribbon_pink'), x: 140, y: 600, width: 440, height: 84, noInput: true },
        bright({ text: '瓜分成功', width: 440, height: 78, ...centred, fontSize: type.title }),
      ),
      golden({ name: 'lb_zuanshiNum', longest: '1776', text: '88', x: 160, y: 700, width: 400, height: 130, ...centred, fontSize: 96 }),
      ticker(850),
      press(
        '领取双倍',
        { name: 'btn_share', kind: 'blue', x: 360, y: 970, width: 320, visible: false },
        picture({ name: 'img_ad', skin: 'ui/tongyong/tu_fenxiang2.png', x: 26, y: 22 }),
      ),
      box({ name: 'box_ad_tip', visible: false }),
      tapHint('点击任意处收下'),
    ],
    animations: { turn: turning, fall: { auto: true, tracks: falling.tracks } },
  },

  // A present for three films.
  'activity/MianFeiHaoLi': {
    nodes: [
      box(
        { name: 'box_banner', width: 720, height: 640, clickThrough: true },
        scenery(skin('rays'), { x: 360, y: 430, width: 760, height: 760, alpha: 0.6 }),
        picture({ skin: 'ui/emoji/wrapped-gift_240.png', x: 360, y: 430, ...middle, scaleX: 1.3, scaleY: 1.3 }),
        golden({ text: '三片好礼', x: 110, y: 170, width: 500, height: 110, ...centred, fontSize: 76 }),
      ),
      box(
        { name: 'box_guanzhu', x: 68, y: 640, width: 584, height: 330 },
        panel({ x: -38, width: 660, height: 330 }),
        ink({ text: '拍满三部电影，大礼直接带走！', y: 18, width: 584, height: 44, ...centred }),
      ),
      box({ name: 'box_row', y: 712, width: 720, height: 110, clickThrough: true }, cells('img_prize_', 5, { name: 'box_prize', x: 360 })),
      box(
        { name: 'box_btn', x: 195, y: 834, width: 330, height: 130, clickThrough: true },
        note({ name: 'lab_count', longest: '拍摄 3/3', width: 330, height: 36, ...centred }),
        ink({ name: 'lab_open', text: '次日开启', y: 36, width: 330, height: 70, ...centred, fontSize: 36, color: color.brown, visible: false }),
        press('立即前往', { name: 'btn_buy', x: 165, y: 80, width: 300, height: 80 }),
        press('领取奖励', { name: 'btn_Receive', kind: 'green', x: 165, y: 80, width: 300, height: 80, visible: false }),
      ),
      closeButton({ x: 672, y: 654 }),
    ],
  },

  // A code that brings something.
  LiBaoDuiHuan: {
    nodes: [
      panel(
        { x: 60, y: 420, width: 600, height: 400 },
        picture({ skin: 'ui/emoji/wrapped-gift_120.png', x: 240, y: 46 }),
        picture({ skin: skin('field'), x: 50, y: 184, width: 500, height: 84 }),
        input({
          name: 'edit_code', longest: 'VELMORA666VELMORA', prompt: '点击输入激活码', promptColor: '#9a86c0', x: 70, y: 190, width: 460, height: 72,
          fontSize: 32, color: color.ink, align: 'center', valign: 'middle', maxChars: 24,
        }),
        press('兑 换', { name: 'btn_exchange', kind: 'green', x: 300, y: 328, width: 300 }),
      ),
      ribbon('激活码', { x: 150, y: 378 }),
      closeButton({ x: 648, y: 434 }),
    ],
  },

  // Who has invited the player.
  'activity/TuiGuangYuan_BD': {
    nodes: [
      panel(
        { x: 60, y: 400, width: 600, height: 450 },
        ink({ name: 'lb_gift', text: '绑定好友邀请码，即可获赠50个钻石及稀有明星合同！', x: 40, y: 70, width: 520, height: 90, ...centred, wordWrap: 'even', leading: 6 }),
        ink({ name: 'lb_code', text: '邀请码：', x: 44, y: 186, width: 130, height: 84, valign: 'middle' }),
        picture({ skin: skin('field'), x: 170, y: 186, width: 380, height: 84 }),
        input({
          name: 'input_name', longest: '800888', text: '', x: 186, y: 192, width: 348, height: 72, fontSize: 32, color: color.ink, align: 'center',
          valign: 'middle', maxChars: 12, restrict: '0-9',
        }),
        note({ name: 'lb_note', text: '（绑定成功后无法解除绑定）', y: 282, width: 600, height: 36, ...centred, fontSize: type.small }),
        press('立即绑定', { name: 'btn_bind', x: 300, y: 376, width: 300 }),
      ),
      ribbon('邀请码', { x: 150, y: 358 }),
      closeButton({ x: 648, y: 414 }),
    ],
  },

  // Targets of the first week, a tab for each day.
  'activity/QiRiMuBiao': {
    nodes: [
      panel({ x: 6, y: 130, width: 708, height: 1060 }),
      ribbon('七日目标', { x: 150, y: 88 }),
      note({ name: 'lab_timer', longest: '活动倒计时：6天23时59分59秒', x: 60, y: 178, width: 600, height: 40, ...centred }),
      sheetTabs({
        name: 'tab_day', x: 16, y: 226, labels: '第1天,第2天,第3天,第4天,第5天,第6天,第7天', width: 688, labelSize: type.note,
        labelColors: `${color.white},${color.ink}`,
      }),
      picture({ skin: skin('inset'), x: 16, y: 306, width: 688, height: 862 }),
      box(
        { x: 22, y: 316, width: 676, height: 842 },
        list('activity/QiRiMuBiao_T', { name: 'list_target', longest: 5, width: 676, height: 842, columns: 1, spaceY: 5, elastic: 100, bar: 'auto' }),
      ),
      closeButton({ x: 674, y: 150 }),
    ],
  },

  'activity/QiRiMuBiao_T': {
    size: [676, 156],
    nodes: [
      row({ x: 4, width: 668, height: 156 }),
      richInk({ name: 'lab_desc', longest: '任意明星累计进修达到<b>999</b>次', x: 22, y: 8, width: 450, height: 40, valign: 'middle', fontSize: 26 }),
      ...upTo(4).map((reward) => cell({ name: `img_reward_${reward}`, x: 22 + reward * 98, y: 52, width: 83 })),
      ink({ name: 'lab_target', longest: '12.3万/20万', x: 474, y: 14, width: 190, height: 40, ...centred, fontSize: type.note }),
      note({ name: 'lab_limit', text: '未达成', x: 474, y: 70, width: 190, height: 50, ...centred, fontSize: type.body }),
      press('领 取', { name: 'btn_get', kind: 'green', x: 570, y: 98, width: 164, height: 72, visible: false }),
      taken('img_got', '已领取', { x: 570, y: 84, width: 170 }),
    ],
    animations: { ani1: { tracks: { img_got: { scaleX: [[0, 2.2], [8, 1, 'quadIn']], scaleY: [[0, 2.2], [8, 1, 'quadIn']], alpha: [[0, 0], [6, 1]] } } } },
  },
};
