/*
 * Describes pages and list rows as plain data: nested nodes with positions, skins and names,
 * gathered in `scenes` under the key of each page or row. A list names its row by one of the
 * `component/…` keys, so the key and the string given to `list` must stay equal, and the row's
 * `size` has to suit the list's width and columns. The hub `SheJiao` stacks three full-size tabs
 * in one box, with just the first visible at the start. Nothing here switches states: many
 * alternatives lie on the same spot, with one of them starting hidden.
 */
import {
  box, bright, button, canopy, centred, closeButton, color, figure, foot, footTabs, ground, ink, input, list, middle, note, panel, picture, pips, press,
  purse, ribbon, row, scrollPanel, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { helpBubble, helpButton, personRow } from './peopleKit';

// Friends: the hub with its three tabs, the search for new ones, what a friendship is worth.

/** Behind the last friend: somebody who is still to come. */
const invitation = (width: number): SceneNode =>
  box(
    { name: 'box_invite', width, height: 124, visible: false },
    row({ x: 4, width: width - 8, height: 116 }),
    picture({ skin: 'ui/emoji/love-letter_72.png', x: 34, y: 20 }),
    ink({ text: '叫上好朋友一起拍电影~', x: 130, y: 32, width: 330, height: 50, valign: 'middle' }),
    press('邀 请', { name: 'btn_yq', x: width - 96, y: 58, width: 150, height: 66 }),
  );

/** A place of the corners around the guest star: what the star adds there. */
const badge = (place: number, x: number, y: number): SceneNode =>
  picture(
    { name: `image_Attr${place}`, skin: skin('pill'), x, y, ...middle, width: 180, height: 56 },
    picture({ name: `image_Icon${place}`, skin: 'ui/tongyong/item_0.png', x: 6, y: 3, width: 48, height: 48 }),
    bright({ name: `label_Attr${place}`, longest: '+99999', x: 60, width: 112, height: 52, valign: 'middle' }),
  );

/**
 * The figure stands with its feet at 590 and is 400 high, so it spans 190 to 590; the panel comes
 * later in the order and starts at 340, covering the lower part, so swapping them would put the
 * figure in front. Five rows of 126 with gaps of 4 take 646 of the 664 the list has, and the list
 * ends at 340 + 20 + 664 = 1024, just above the button bar at 1040. `btn_send` and `btn_wxSend`
 * share one place, so show one at a time. `image_addRed` takes no input, which leaves taps to the
 * button.
 */
const friendsTab = box(
  { name: 'box_HY', width: 720, height: 1280, clickThrough: true },
  figure({ name: 'img_star', x: 160, y: 590, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
  picture({ skin: skin('bubble'), x: 300, y: 196, width: 360, height: 110 }),
  ink({ text: '今天也给朋友们\n送份小礼物吧！', x: 300, y: 196, width: 360, height: 104, ...centred, leading: 6 }),
  box(
    { edge: 'top', y: 340, width: 720, height: 830, clickThrough: true },
    picture({ edge: 'fill', skin: skin('panel'), x: 10, width: 700, height: 870, solid: true }),
    box(
      { x: 28, y: 20, width: 664, height: 664 },
      list('component/SheJiaoT_1', { name: 'list_friend', edge: 'fill', longest: 5, width: 664, height: 664, columns: 1, spaceY: 4, elastic: 100 }),
    ),
  ),
  box(
    { name: 'box_empty', x: 60, y: 560, width: 600, height: 200, noInput: true, visible: false },
    picture({ skin: 'ui/emoji/smiling-face-with-hearts_120.png', x: 240 }),
    note({ text: '还没有好友，去认识几位导演吧~', y: 136, width: 600, height: 50, ...centred, fontSize: type.body }),
  ),
  box(
    { edge: 'bottom', y: 1040, width: 720, height: 110, clickThrough: true },
    press('添加好友', { name: 'btn_add', kind: 'blue', x: 156, y: 44, width: 240 }),
    picture({ name: 'image_addRed', skin: 'ui/tongyong/tishi_2.png', x: 256, y: 0, noInput: true, visible: false }),
    press('一键送礼', { name: 'btn_send', x: 488, y: 44, width: 390 }),
    press('分享邀请', { name: 'btn_wxSend', x: 488, y: 44, width: 390, visible: false }),
  ),
);

/**
 * The order of the four pairs sets the badge numbers: index 0 becomes `image_Attr1` at upper left,
 * then 2 below it, 3 at upper right and 4 under that. Reordering the pairs moves the numbers to
 * other corners. `image_Star` and `image_Empty` share spot and size, and the hint `box_EmptyTips`
 * (592 to 652) overlaps the name and the stars, so the page reads well only with one set shown.
 * Six stars at steps of 36 take 5 × 36 + 38 = 218 of the 220 in `box_Star`. Three tiles of 218
 * with two gaps of 4 take 662 of 664.
 */
const guestTab = box(
  { name: 'box_KC', width: 720, height: 1280, clickThrough: true, visible: false },
  picture({ skin: skin('floor'), x: 360, y: 560, ...middle, scaleX: 1.6, scaleY: 1.2 }),
  figure({ name: 'image_Star', x: 360, y: 566, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
  figure({ name: 'image_Empty', x: 360, y: 566, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
  box(
    { name: 'box_EmptyTips', x: 170, y: 592, width: 380, height: 60 },
    picture({ skin: skin('pill'), width: 380, height: 60 }),
    bright({ text: '选一位明星去朋友那里客串吧', width: 380, height: 56, ...centred, fontSize: type.note }),
  ),
  ...[[150, 250], [150, 400], [570, 250], [570, 400]].map(([x, y], place) => badge(place + 1, x, y)),
  bright({ name: 'label_Name', longest: 'Lv.120奥古斯特·雷', x: 160, y: 574, width: 400, height: 44, ...centred }),
  box(
    { name: 'box_Star', x: 360, y: 618, anchorX: 0.5, width: 220, height: 40 },
    ...upTo(6).map((mark) => picture({ name: `star${mark}`, skin: skin('star'), x: mark * 36, width: 38, height: 38 })),
  ),
  box(
    { edge: 'top', y: 668, width: 720, height: 500, clickThrough: true },
    picture({ edge: 'fill', skin: skin('panel'), x: 10, width: 700, height: 540, solid: true }),
    box(
      { x: 28, y: 20, width: 664, height: 474 },
      list('component/SheJiaoT_2', { name: 'list_star', edge: 'fill', longest: 9, width: 664, height: 474, columns: 3, spaceX: 4, spaceY: 4, elastic: 100 }),
    ),
  ),
);

/**
 * Same build as the other two tabs: a box that ends at about 1170 and a panel picture 40 higher
 * than that box (940 against 900), so its lower edge runs on past the end of the list. Change one
 * height and the other has to follow. The awning comes first, so the panel from 270 on lies over
 * it. Three tiles of 218 and two gaps of 4 fill 662 of 664, and three rows of 268 with gaps of 6
 * take 816 of 868; a wider tile or gap would leave no room for the third column.
 */
const shopTab = box(
  { name: 'box_SD', width: 720, height: 1280, clickThrough: true, visible: false },
  picture({ skin: 'ui/tongyong/awning.png', x: 0, y: 182 }),
  box(
    { edge: 'top', y: 270, width: 720, height: 900, clickThrough: true },
    picture({ edge: 'fill', skin: skin('panel'), x: 10, width: 700, height: 940, solid: true }),
    box(
      { x: 28, y: 26, width: 664, height: 868 },
      list('component/SheJiaoT_3', { name: 'list_shop', edge: 'fill', longest: 9, width: 664, height: 868, columns: 3, spaceX: 4, spaceY: 6, elastic: 100 }),
    ),
  ),
);

/**
 * Goes into the `result` section of the search page and no other, through the `name === 'result'`
 * test there. Each section is built by the same loop, so adding this box to all of them would put
 * three nodes named `box_empty` on one page. It follows the list in the section, and at y 120 it
 * lies over the list, which begins at 50; placed before the list it could end up under the rows.
 * It starts hidden and is separate from the list, so an empty result does not bring it up by
 * itself: it has to be shown, and hidden again for the next search.
 */
const nobodyFound = box(
  { name: 'box_empty', y: 120, width: 664, height: 80, visible: false },
  note({ name: 'label_empty', longest: '翻遍了通讯录，没有找到~', width: 664, height: 60, ...centred, fontSize: type.body }),
);

/**
 * Both friend rows hold `box_friend` and the hidden `box_invite`, so one list can also end in an
 * invitation; a reused row needs both set every time. On the search page the three sections carry
 * no y of their own and would overlap if shown together; `tuijian` starts visible. Its 8 rows of
 * 121 take 968 of the 972 its list has, while 10 rows in `apply` need 1210. In the search row,
 * `img_refuse` and `img_past` cover the place of `box_invite` and `box_hasInvited`: show the pair
 * or one of the boxes. Help bubbles come last, to lie over the page.
 */
export const scenes: Scenes = {
  SheJiao: {
    nodes: [
      ground('people'),
      box({ name: 'box_Root', edge: 'top', width: 720, height: 1280, clickThrough: true }, friendsTab, guestTab, shopTab),
      canopy(
        '好友',
        purse({ name: 'box_Qm', icon: 'ui/icon/item_1039.png', value: 'label_Qm', x: 400, y: 100, width: 220 }),
        helpButton({ x: 670, y: 126 }),
      ),
      foot(...footTabs('haoyou', 3, 194, [['image_HYRed', 0]], 'tab_Type')),
      ...helpBubble('每天给好友送礼，亲密度会越来越高，对方也能收到友情点。\n友情点可以在商店里换好东西。\n派一位明星去客串，朋友拍片用到时会写信感谢你！', { x: 676, y: 166, height: 250 }),
    ],
  },

  'component/SheJiaoT_1': {
    size: [664, 126],
    nodes: [
      box(
        { name: 'box_friend', width: 664, height: 126 },
        row({ x: 4, width: 656, height: 118 }),
        ...personRow({ name: 150 }),
        box(
          { name: 'box_qm', x: 396, y: 22, width: 76, height: 76 },
          picture({ skin: 'ui/emoji/red-heart_72.png', x: 2, y: 2 }),
          bright({ name: 'lab_qm', longest: '9999', width: 76, height: 70, ...centred, fontSize: type.small }),
        ),
        picture({ name: 'image_chat', skin: skin('round_blue'), x: 514, y: 60, ...middle }, picture({ skin: 'ui/emoji/speech-balloon_44.png', x: 14, y: 13 })),
        picture({ name: 'image_chatRed', skin: 'ui/tongyong/tishi_2.png', x: 530, y: 16, noInput: true, visible: false }),
        button({ name: 'btn_send1', skin: 'ui/haoyou/tu_liwu2.png', x: 604, y: 60, ...middle }),
      ),
      invitation(664),
    ],
  },

  'component/SheJiaoT_2': {
    size: [218, 152],
    nodes: [
      picture({ skin: skin('tile'), x: 3, width: 212, height: 148 }),
      picture({ name: 'image_KC', skin: 'ui/tongyong/wpk_2.png', x: 0, y: -2, width: 218, height: 154, noInput: true, visible: false }),
      picture({ name: 'img_icon', skin: 'ui/icon/star_12.png', x: 64, y: 6, width: 90, height: 90 }),
      pips({ name: 'star', x: 109, y: 86, anchorX: 0.5, step: 18, size: 22 }),
      ink({ name: 'lab_name', longest: '奥古斯特·雷', y: 110, width: 218, height: 34, ...centred, fontSize: type.note }),
      note({ name: 'lab_lv', longest: 'Lv.340', x: 144, y: 8, width: 68, height: 30, align: 'right', valign: 'middle', fontSize: type.small }),
      picture(
        { name: 'image_KCing', skin: skin('tag_green'), x: 8, y: 6, width: 84, height: 36, noInput: true },
        bright({ text: '客串中', width: 84, height: 33, ...centred, fontSize: type.small }),
      ),
      press('去客串', { name: 'btn_KC', x: 109, y: 56, width: 200, height: 88, visible: false }),
    ],
  },

  'component/SheJiaoT_3': {
    size: [218, 268],
    nodes: [
      picture({ skin: skin('tile'), x: 3, width: 212, height: 262 }),
      ink({ name: 'lab_name', longest: '市场入场券', y: 8, width: 218, height: 36, ...centred, fontSize: type.note }),
      picture({ name: 'image_Grid', skin: skin('cell'), x: 61, y: 48, width: 96, height: 96 }),
      ink({ name: 'lab_limit', longest: '每日限购：3/3', y: 148, width: 218, height: 34, ...centred, fontSize: type.small }),
      button(
        { name: 'btn_Buy', skin: skin('button_gold'), x: 109, y: 222, ...middle, width: 180, height: 64 },
        picture({ skin: 'ui/icon/item_1039.png', x: 30, y: 9, width: 44, height: 44 }),
        ink({ name: 'lab_cost', longest: '120', x: 80, width: 80, height: 58, valign: 'middle', color: color.brown }),
      ),
      picture(
        { name: 'image_Empty', skin: skin('stamp'), x: 109, y: 100, ...middle, angle: -12, width: 130, height: 58, noInput: true, visible: false },
        ink({ text: '售罄', width: 130, height: 54, ...centred, color: '#38a05a' }),
      ),
    ],
  },

  HaoYou: {
    nodes: [
      figure({ name: 'img_star', x: 130, y: 480, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
      panel({ x: 14, y: 240, width: 692, height: 900 }),
      ribbon('好友', { x: 220, y: 198, width: 280 }),
      closeButton({ x: 676, y: 250 }),
      box(
        { x: 28, y: 300, width: 664, height: 700 },
        list('component/HaoYou_T', { name: 'list_friend', longest: 5, width: 664, height: 700, columns: 1, spaceY: 4, elastic: 100 }),
      ),
      box(
        { name: 'box_empty', x: 60, y: 520, width: 600, height: 100, visible: false },
        note({ name: 'label_empty', longest: '还没有好友，去认识几位导演吧~', width: 600, height: 60, ...centred, fontSize: type.body }),
      ),
      press('添加好友', { name: 'btn_add', kind: 'blue', x: 170, y: 1070, width: 240 }),
      press('一键送礼', { name: 'btn_send', x: 496, y: 1070, width: 360 }),
      press('分享邀请', { name: 'btn_wxSend', x: 496, y: 1070, width: 360, visible: false }),
    ],
  },

  'component/HaoYou_T': {
    size: [664, 126],
    nodes: [
      box(
        { name: 'box_friend', width: 664, height: 126 },
        row({ x: 4, width: 656, height: 118 }),
        ...personRow(),
        button({ name: 'btn_send1', skin: 'ui/haoyou/tu_liwu2.png', x: 592, y: 60, ...middle }),
      ),
      invitation(664),
    ],
  },

  HaoYou_TJHY: {
    nodes: [
      ground('people'),
      box(
        { edge: 'top', y: 84, width: 720, height: 1080, clickThrough: true },
        picture({ edge: 'fill', skin: skin('panel'), x: 10, y: 16, width: 700, height: 1110, solid: true }),
        picture({ skin: skin('field'), x: 34, y: 40, width: 440, height: 76 }),
        input({ name: 'txtin_name', longest: '可输入昵称或#+ID搜索', x: 52, y: 46, width: 404, height: 64, fontSize: type.body, color: color.ink, maxChars: 32 }),
        press('搜 索', { name: 'btn_StartFind', x: 588, y: 78, width: 190, height: 76 }),
        box(
          { x: 28, y: 132, width: 664, height: 940 },
          scrollPanel(
            { name: 'panel_find', edge: 'fill', width: 664, height: 940 },
            ...[['apply', '想和你做朋友', 10], ['tuijian', '推荐好友', 8], ['result', '', 8]].map(([name, title, copies]) =>
              box(
                { name: `box_${name}`, width: 664, height: 1030, visible: name === 'tuijian' },
                ink({
                  ...(name === 'result' ? { name: 'lb_result', longest: '搜索结果' } : { text: `${title}` }), width: 664, height: 44, ...centred,
                  color: color.brown,
                }),
                box(
                  { y: 50, width: 664, height: 972 },
                  list('component/HaoYouT_TJHY', { name: `list_${name}`, longest: Number(copies), width: 664, height: 972, columns: 1, elastic: 0 }),
                ),
                ...(name === 'result' ? [nobodyFound] : []),
              ),
            ),
          ),
        ),
      ),
      canopy('认识新朋友'),
      foot(
        press('换一批', { name: 'btn_change', x: 440, y: 58, width: 320, height: 84 }),
        press('返回推荐', { name: 'btn_return', kind: 'blue', x: 440, y: 58, width: 320, height: 84, visible: false }),
      ),
    ],
  },

  'component/HaoYouT_TJHY': {
    size: [664, 121],
    nodes: [
      row({ x: 4, width: 656, height: 115 }),
      ...personRow({ y: 5 }),
      picture(
        { name: 'img_refuse', skin: skin('button_grey'), x: 500, y: 56, ...middle, width: 104, height: 60, visible: false },
        bright({ text: '忽略', width: 104, height: 55, ...centred, fontSize: type.note }),
      ),
      picture(
        { name: 'img_past', skin: skin('button_green'), x: 604, y: 56, ...middle, width: 96, height: 60, visible: false },
        bright({ text: '通过', width: 96, height: 55, ...centred, fontSize: type.note }),
      ),
      box(
        { name: 'box_invite', x: 576, y: 56, ...middle, width: 150, height: 64 },
        picture({ skin: skin('button_gold'), width: 150, height: 64 }),
        ink({ text: '加好友', width: 150, height: 59, ...centred, color: color.brown }),
      ),
      box(
        { name: 'box_hasInvited', x: 576, y: 56, ...middle, width: 150, height: 64, visible: false },
        picture({ skin: skin('button_grey'), width: 150, height: 64 }),
        bright({ name: 'lab_hasInvited', text: '已申请', width: 150, height: 59, ...centred }),
      ),
    ],
  },

  SheJiao_JLYL1: {
    nodes: [
      panel({ x: 24, y: 170, width: 672, height: 960 }),
      ribbon('亲密度奖励', { x: 150, y: 128 }),
      closeButton({ x: 670, y: 180 }),
      helpButton({ x: 76, y: 236 }),
      picture({ skin: skin('inset'), x: 40, y: 280, width: 640, height: 830 }),
      box(
        { x: 46, y: 288, width: 628, height: 814 },
        list('component/SheJiaoT_JLYL1', { name: 'list_reward', longest: 6, width: 628, height: 814, columns: 1, elastic: 100 }),
      ),
      ...helpBubble('送礼、聊天、一起做协作任务，都会增加亲密度。\n亲密度越高，协作、客串和每天第一份礼物的奖励就越好！', { x: 600, y: 272, height: 214 }),
    ],
  },

  'component/SheJiaoT_JLYL1': {
    size: [628, 166],
    nodes: [
      row({ x: 4, width: 620, height: 158 }),
      picture({ skin: 'ui/emoji/red-heart_88.png', x: 14, y: 30 }),
      bright({ name: 'lab_qm', longest: '99999', x: 10, y: 30, width: 96, height: 84, ...centred, fontSize: type.note }),
      box(
        { name: 'box_xz', x: 112, y: 8, width: 270, height: 140 },
        note({ text: '协作奖励', width: 270, height: 34, ...centred, fontSize: type.small }),
        ...upTo(3).map((place) => picture({ name: `img_xz${place}`, skin: skin('cell'), x: 9 + place * 90, y: 47, width: 72, height: 72 })),
      ),
      ...[['kc', '客串感谢'], ['hz', '每日首礼']].map(([name, title], place) =>
        box(
          { name: `box_${name}`, x: 388 + place * 114, y: 8, width: 112, height: 140 },
          note({ text: title, width: 112, height: 34, ...centred, fontSize: type.small }),
          picture({ name: `img_${name}`, skin: skin('cell'), x: 20, y: 47, width: 72, height: 72 }),
        ),
      ),
    ],
  },
};
