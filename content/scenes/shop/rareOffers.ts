/*
 * Lays out windows for bargains, invitations, topping up and entering from one's own list, as data
 * keyed by scene name. The constants ahead of the table feed it: `rules`, `lines` and `above`
 * stack the help text of the inviter's window, while `steps` and `hand` serve the last window.
 * Larger windows pull in smaller scenes by key, either repeated through `list` or placed singly
 * through `inner`, so a key and the strings that refer to it change together. Those smaller scenes
 * state a `size`, and the spacing in the lists is reckoned from it.
 */
import {
  bar, box, bright, button, cell, centred, closeButton, color, digits, figure, golden, inner, ink, list, middle, note, panel, picture, press, ribbon,
  skin, type, upTo, type Animation, type Scenes,
} from '../kit';

// Offers without a button of their own in the town: bargains, what guests bring, the platform's purse, the game in one's own list.

const rules = [
  '1、未拥有游戏数据的小伙伴通过你的游戏链接进入你所在的游戏区服即可成为绑定关系',
  '2、创角时间未满2天的新玩家可在邀请码界面输入邀请码绑定关系',
  '3、邀请码只能绑定本区服玩家',
  '4、当你邀请的玩家达到指定条件时，你可增加10点推广员积分，积分将用于提升推广员等级',
  '5、绑定的小伙伴每充值1元，你再得1点推广员积分',
  '6、推广员等级提升将可领取等级礼包',
  '7、邀请人数达到一定程度时，还可领取邀请奖励',
  '8、前20位小伙伴升到街区第2档后，每充值10钻石，你得1钻石回馈',
];
/** Lines that a rule takes. */
const lines = [2, 2, 1, 2, 2, 1, 1, 2];
/**
 * How far down a rule starts, from the heights of the rules before it: 30 for each line and a gap
 * of 8 after each rule. The slice leaves out the rule itself, so rule 0 gives 0. For rule 3 the
 * lines before are 2, 2 and 1, which gives 68 + 68 + 38 = 174, and with the margin of 18 its y is
 * 192. The last rule starts at 404 and ends at 464, inside a bubble 510 high. `lines` is counted
 * by hand and needs one entry per rule, in the same order; a missing one makes that rule's height
 * NaN.
 */
const above = (rule: number): number => lines.slice(0, rule).reduce((sum, count) => sum + count * 30 + 8, 0);

/**
 * Sways the pointing hand sideways from 560 to 580 and back over a length of 30. The first and
 * last values are equal, so the loop closes without a jump, and they equal the x of the node
 * itself, so the hand does not leap when the animation begins. If the hand is moved, change the
 * node's x and these three numbers together; y has no track and stays with the node. The last key
 * sits at 30 to match `length`. The track finds its node by name, so the spelling `iamge_shou` has
 * to be the same in both places.
 */
const hand: Animation = { loop: true, length: 30, tracks: { iamge_shou: { x: [[0, 560], [15, 580, 'sineInOut'], [30, 560, 'sineInOut']] } } };
/**
 * What the player has to do, in order: the index gives both the printed number, from 1, and the
 * place of the strip. Strips are 70 high and 82 apart, so they start at 366, 448, 530 and 612, and
 * the last ends at 682, just above the gifts at 700. A fifth would start at 694 and run into the
 * gifts, so adding one means moving the gifts and making the panel taller. The text has a single
 * strip 66 high and 430 wide, without word wrap, so keep the wording short.
 */
const steps = ['点击右上角的三个点', '选择「添加到我的小程序」', '点击右上角的圆圈离开', '从「我的小程序」里再进来'];

/**
 * In `activity/ShouCangYouLi` the index of the name is the state: 0 gives `box_my`, shown at first
 * with the steps, and 1 gives `box_reward`, hidden, with a taller panel and the button. Their gift
 * cells are named `grid0` to `grid2` and `reward0` to `reward2`, so the names differ between
 * states. The bargain cards are listed 0, 2, 1, with 1 in the middle at full size; at 0.8 the
 * outer ones are 168 wide, which leaves gaps of 6. `box_reward` of the inviter's window hangs by
 * its bottom edge at 536, just above the gift button, whose top is at 540.
 */
export const scenes: Scenes = {
  // Friends make one of three things cheaper.
  'activity/KanJiaHuoDong': {
    nodes: [
      panel({ x: 20, y: 190, width: 680, height: 900 }),
      picture({ skin: skin('ribbon'), x: 130, y: 148, width: 460, height: 84 }),
      bright({ name: 'lb_title', longest: '好友砍价', x: 130, y: 148, width: 460, height: 78, ...centred, fontSize: type.title }),
      note({ name: 'lb_title_min', longest: '每位好友帮砍一成，砍到低价就出手！', x: 40, y: 242, width: 640, height: 40, ...centred }),
      picture({ skin: skin('inset'), x: 40, y: 296, width: 640, height: 300 }),
      box(
        { x: 40, y: 306, width: 640, height: 290, clickThrough: true },
        inner('activity/KanJiaHuoDong_SP', { name: 'box_itemInfo_0', x: 125, y: 140, ...middle, scaleX: 0.8, scaleY: 0.8 }),
        inner('activity/KanJiaHuoDong_SP', { name: 'box_itemInfo_2', x: 515, y: 140, ...middle, scaleX: 0.8, scaleY: 0.8 }),
        inner('activity/KanJiaHuoDong_SP', { name: 'box_itemInfo_1', x: 320, y: 140, ...middle }),
      ),
      picture({ skin: skin('row'), x: 40, y: 614, width: 640, height: 214 }),
      figure({ name: 'img_star', x: 112, y: 816, anchorX: 0.5, anchorY: 1, width: 120, height: 190 }),
      ink({ name: 'lb_zhekou', longest: '最低折', text: '当前折扣', x: 196, y: 628, width: 150, height: 60, valign: 'middle', fontSize: 30 }),
      digits({ name: 'clip_sw', skin: 'ui/tongyong/clip_vip2.png', longest: '9', x: 352, y: 632, value: '9', scaleX: 1.4, scaleY: 1.4 }),
      ink({ text: '.', x: 387, y: 630, width: 14, height: 60, valign: 'middle', fontSize: 44, color: color.brown }),
      digits({ name: 'clip_gw', skin: 'ui/tongyong/clip_vip2.png', longest: '0', x: 404, y: 632, value: '0', scaleX: 1.4, scaleY: 1.4 }),
      ink({ text: '折', x: 446, y: 628, width: 50, height: 60, valign: 'middle', fontSize: 34, color: color.brown }),
      note({ name: 'lb_help', text: '帮忙的好友', x: 196, y: 688, width: 470, height: 36 }),
      box(
        { x: 192, y: 724, width: 480, height: 90 },
        list('activity/KanJiaHuoDong_T', { name: 'list_zhuli', longest: 5, width: 480, height: 90, rows: 1, spaceX: 6, elastic: 100 }),
      ),
      press('邀请砍价', { name: 'btn_sure', x: 360, y: 886, width: 320 }),
      ink({ name: 'lb_purchase', text: '直接购买', x: 260, y: 940, width: 200, height: 50, ...centred, color: color.brown }),
      picture(
        { name: 'img_purchased', skin: skin('stamp'), x: 360, y: 896, ...middle, width: 240, height: 80, angle: -6, visible: false },
        ink({ text: '已购买', width: 240, height: 76, ...centred, fontSize: 38, color: color.green }),
      ),
      note({ name: 'lb_once', text: '每天只能买1个哦~', x: 40, y: 994, width: 640, height: 36, ...centred }),
      note({ name: 'lb_left', text: '剩余时间', x: 200, y: 1034, width: 130, height: 36, align: 'right', valign: 'middle' }),
      ink({ name: 'lb_countDown', longest: '23:59:59', x: 346, y: 1034, width: 180, height: 36, valign: 'middle', fontSize: type.note }),
      closeButton({ x: 676, y: 204 }),
    ],
  },

  'activity/KanJiaHuoDong_SP': {
    size: [210, 270],
    nodes: [
      picture({ skin: skin('row_gold'), width: 210, height: 270 }),
      cell({ name: 'img_item0', x: 49, y: 16, width: 112 }),
      ink({ name: 'lb_itemName', longest: '高级搜罗券', y: 134, width: 210, height: 42, ...centred, fontSize: type.body }),
      note({ text: '原价', x: 30, y: 176, width: 66, height: 36, valign: 'middle', fontSize: type.body }),
      note({ name: 'lb_itemOriginalCost', longest: '1680', x: 102, y: 176, width: 96, height: 36, valign: 'middle', fontSize: type.body }),
      picture({ skin: 'ui/icon/item_1.png', x: 30, y: 214, width: 44, height: 44 }),
      ink({ name: 'lb_itemCurPrice', longest: '1512', x: 82, y: 212, width: 110, height: 48, valign: 'middle', fontSize: 34, color: color.brown }),
    ],
  },

  'activity/KanJiaHuoDong_T': {
    size: [88, 88],
    nodes: [
      picture({ skin: skin('frame_5'), x: 5, y: 5, width: 78, height: 78 }),
      picture({ name: 'img_head', skin: 'ui/tongyong/wpk_3.png', x: 11, y: 11, width: 66, height: 66 }),
      picture({ name: 'img_plus', skin: skin('plus'), x: 44, y: 44, ...middle, width: 48, height: 48, visible: false }),
    ],
  },

  // What players get for those whom they have brought along.
  'activity/TuiGuangYuan': {
    nodes: [
      box(
        { name: 'box_root', width: 720, height: 1280 },
        panel({ x: 20, y: 174, width: 680, height: 906 }),
        ribbon('推广员', { x: 150, y: 132 }),
        button({ name: 'btn_tips', skin: skin('help'), x: 76, y: 264, ...middle, width: 60, height: 60 }),
        ink({ text: '我的邀请码', x: 130, y: 246, width: 170, height: 44, valign: 'middle' }),
        golden({ name: 'txt_code', longest: '100001', x: 296, y: 236, width: 220, height: 60, ...centred, fontSize: 44 }),
        press('复 制', { name: 'btn_copy', kind: 'blue', x: 590, y: 266, width: 140, height: 60 }),
        note({ name: 'txt_desc', longest: '受邀者达到街区2档数:255', x: 44, y: 316, width: 632, height: 40, valign: 'middle' }),
        note({ name: 'txt_yao', longest: '受邀者充值总额：99999钻石', x: 44, y: 356, width: 632, height: 40, valign: 'middle' }),
        picture({ skin: skin('row'), x: 40, y: 408, width: 640, height: 110 }),
        picture({ skin: 'ui/icon/item_1.png', x: 62, y: 430, width: 64, height: 64 }),
        ink({ text: '待提取返利', x: 140, y: 418, width: 170, height: 90, valign: 'middle' }),
        ink({ name: 'txt_num', longest: '99999', text: '0', x: 316, y: 418, width: 160, height: 90, valign: 'middle', fontSize: 40, color: color.brown }),
        press('提 取', { name: 'btn_get', kind: 'green', x: 580, y: 462, width: 160, height: 72 }),
        picture({ skin: skin('row'), x: 40, y: 532, width: 640, height: 120 }),
        ink({ text: '推广等级', x: 62, y: 546, width: 130, height: 44, valign: 'middle' }),
        ink({ name: 'txt_lv', longest: '12', x: 196, y: 546, width: 60, height: 44, valign: 'middle', fontSize: 34, color: color.brown }),
        bar({ name: 'pro_exp', x: 62, y: 604, width: 440, height: 28, value: 0.5 }),
        note({ name: 'txt_exp', longest: '2000/9999999', x: 270, y: 552, width: 232, height: 40, align: 'right', valign: 'middle' }),
        button({ name: 'btn_reward', skin: 'ui/emoji/wrapped-gift_120.png', x: 590, y: 588, ...middle, width: 96, height: 96 }),
        ink({ text: '邀请礼包', x: 44, y: 668, width: 300, height: 44, valign: 'middle' }),
        box(
          { x: 40, y: 718, width: 640, height: 330 },
          list('activity/TuiGuangYuan_T', { name: 'list_gift', longest: 3, width: 640, height: 330, rows: 1, spaceX: 12, elastic: 100 }),
        ),
        closeButton({ x: 676, y: 184 }),
        box(
          { name: 'box_reward', x: 590, y: 536, anchorX: 0.8, anchorY: 1, width: 320, height: 126, visible: false },
          picture({ name: 'box_r_back', skin: skin('bubble'), width: 320, height: 126 }),
          ...upTo(3).map((reward) => cell({ name: `grid${reward}`, x: 18 + reward * 98, y: 16, width: 81 })),
        ),
        box(
          { name: 'box_tips', x: 76, y: 300, width: 580, height: 510, visible: false },
          picture({ skin: skin('bubble'), width: 580, height: 510 }),
          ...rules.map((text, rule) =>
            note({
              name: `lb_rule${rule + 1}`, text, x: 24, y: 18 + above(rule), width: 532, height: lines[rule] * 30, fontSize: type.small, wordWrap: 'even',
              leading: 4,
            }),
          ),
        ),
      ),
    ],
  },

  'activity/TuiGuangYuan_T': {
    size: [200, 320],
    nodes: [
      picture({ skin: skin('row'), width: 200, height: 320 }),
      ink({ name: 'txt_title', longest: '邀请20名玩家', y: 12, width: 200, height: 44, ...centred, fontSize: type.note }),
      cell({ name: 'img_item', x: 44, y: 64, width: 112 }),
      note({ name: 'txt_name', longest: '高级搜罗券', y: 186, width: 200, height: 40, ...centred }),
      press('领 取', { name: 'btn_get', kind: 'green', x: 100, y: 272, width: 150, height: 64 }),
      picture(
        { name: 'box_get', skin: skin('stamp'), x: 100, y: 268, ...middle, width: 150, height: 60, angle: -6, visible: false },
        ink({ text: '已领取', width: 150, height: 56, ...centred, fontSize: 26, color: color.green }),
      ),
      note({ name: 'box_no', text: '未完成', y: 246, width: 200, height: 50, ...centred, fontSize: type.body, visible: false }),
    ],
  },

  // The purse that the platform keeps.
  MiDaShiChongZhi: {
    nodes: [
      panel({ x: 70, y: 220, width: 580, height: 860 }),
      ribbon('平台余额', { x: 150, y: 178 }),
      golden({ name: 'txt_mi', longest: '9999999钻石', x: 80, y: 276, width: 560, height: 70, ...centred, fontSize: 50 }),
      box(
        { x: 96, y: 360, width: 530, height: 700 },
        list('component/MiDaShiChongZhi_T', { name: 'list_cz', longest: 7, width: 530, height: 700, columns: 1, spaceY: 8, elastic: 100 }),
      ),
    ],
  },

  'component/MiDaShiChongZhi_T': {
    size: [528, 92],
    nodes: [
      picture({ skin: skin('row'), width: 528, height: 92 }),
      picture({ skin: 'ui/icon/item_1.png', x: 20, y: 16, width: 60, height: 60 }),
      ink({ name: 'txt', longest: '充值6480钻石', x: 98, width: 250, height: 88, valign: 'middle' }),
      press('充 值', { name: 'btn', x: 438, y: 46, width: 150, height: 64 }),
    ],
  },

  // A gift for entering from one's own list of games.
  'activity/ShouCangYouLi': {
    nodes: [
      ...['box_my', 'box_reward'].map((name, state) =>
        box(
          { name, width: 720, height: 1280, clickThrough: true, visible: !state },
          panel({ x: 60, y: 300, width: 600, height: state ? 640 : 530 }),
          ribbon('收藏有礼', { x: 150, y: 258 }),
          ...(state
            ? [
                picture({ skin: 'ui/emoji/wrapped-gift_240.png', x: 360, y: 480, ...middle }),
                press('领 取', { name: 'btn_get', kind: 'green', x: 360, y: 860, width: 300 }),
              ]
            : steps.map((text, step) =>
                box(
                  { x: 100, y: 366 + step * 82, width: 520, height: 70 },
                  picture({ skin: skin('row'), width: 520, height: 70 }),
                  ink({ text: `${step + 1}`, x: 14, width: 50, height: 66, ...centred, fontSize: 34, color: color.brown }),
                  ink({ text, x: 76, width: 430, height: 66, valign: 'middle' }),
                ),
              )),
          box({ x: 200, y: 700, width: 320, height: 100 }, ...upTo(3).map((gift) => cell({ name: `${state ? 'reward' : 'grid'}${gift}`, x: gift * 112 }))),
        ),
      ),
      picture({ name: 'iamge_shou', skin: 'ui/emoji/backhand-index-pointing-up.png', x: 560, y: 32, width: 64, height: 64, noInput: true }),
      closeButton({ x: 648, y: 314 }),
    ],
    animations: { ani1: hand },
  },
};
