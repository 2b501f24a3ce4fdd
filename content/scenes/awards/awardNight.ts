/*
 * Describes the screens of the award ceremony as data: the evening itself, the stage for a winner,
 * and the hall of past winners and prizes. Small helpers build the parts that recur, and the
 * scenes map puts them together under string keys. Those keys tie the map together: inner and list
 * refer to card and row components by key, and cards makes its key from a suffix, so 'Star' leads
 * to 'component/PingJiangT_Star'. The row PingJiangT_HLW1 serves both the evening and the hall, so
 * a change to it shows in both. Animation tracks reach their nodes by name, which makes renaming a
 * node a change in two places.
 */
import {
  beams, box, bright, button, cells, centred, checkBox, closeButton, color, confetti, figure, ground, ink, inner, list, marquee, middle, note, panel, picture,
  pips, playerHead, popAt, press, row, skin, tapArea, turning, type, upTo, type Place, type SceneNode, type Scenes,
} from '../kit';
import { bill } from '../film/filmKit';
import { vipTag } from '../people/peopleKit';

// The award night: five cups, those who are named, who wins, and the hall that remembers it.

const CUPS = 5;
/**
 * The papers and their movement come out of one call and are used in two places of PingJiang_ASK2:
 * papers is spread among the nodes, and tracks feeds the animation fall, which is marked auto.
 * Keep both on this one value, so that the tracks belong to the very papers that are on the stage
 * and the count of 16 is written once. The place of the spread matters too: the papers stand after
 * the beams and the two spotlights but before the barrage box, the figures and the panels, so they
 * fall behind whoever is being honoured and cover no text or button.
 */
const falling = confetti(16);

/** The cards of those who are named stand two by two. */
const cards = (name: string, kind: string, series: string): SceneNode =>
  box(
    { name, x: 27, y: 410, width: 666, height: 740, clickThrough: true, visible: false },
    ...upTo(4).map((place) =>
      inner(`component/PingJiangT_${kind}`, { name: `${series}${place}`, x: 193 + (place % 2) * 280, y: 180 + Math.floor(place / 2) * 366, ...middle }),
    ),
  );

/** Whose film it is. */
const director = (): SceneNode[] => [
  playerHead({ name: 'img_head', x: 16, y: 282, size: 60 }),
  note({ name: 'txt_name', longest: '银幕小夏小夏', x: 84, y: 282, width: 162, height: 58, valign: 'middle', fontSize: type.small }),
];

/** Gold behind the player themselves. */
const own = (place: Place): SceneNode => picture({ name: 'img_own', skin: skin('row_gold'), visible: false, ...place });

/**
 * The given place is spread last, so it wins over the default size of 70 by 82. The small cup in
 * PingJiangT_Cup passes 62 by 72 and gets that, while the list rows pass just x and y and keep the
 * default. Moving the spread forward would force the default on all of them. With middle the point
 * is the centre of the picture: at 76, 46 in a list row the cup reaches from 41 to 111 across and
 * from 5 to 87 down, which leaves the caption free to start at 88. The name is fixed, so use it
 * once per component.
 */
const cup = (place: Place): SceneNode => picture({ name: 'img_cup', skin: 'ui/pingjiang/tu_jiangbei4_2.png', ...middle, width: 70, height: 82, ...place });
/**
 * The caption belongs under the cup of a list row and is placed to suit it: it starts at x 10 and
 * is 132 wide, so its centre is 10 + 66 = 76, the x both rows give their cup. It runs from y 88 to
 * 118, below the cup's lower edge at 87 and inside the row's height of 124. The position is fixed
 * here and not passed in, so the two kinds of row, winners and prizes, stay aligned; whoever moves
 * or enlarges the cup in a row has to move this as well. The argument goes in as longest, not as
 * text.
 */
const title = (longest: string): SceneNode => ink({ name: 'txt_cup', longest, x: 10, y: 88, width: 132, height: 30, ...centred, fontSize: type.small });

/** Who has won, on paper that slides in. */
const winner = (name: string, ...nodes: SceneNode[]): SceneNode =>
  box({ name, width: 720, height: 1280, noInput: true, visible: name === 'box_star_info' }, panel({ x: 30, y: 790, width: 660, height: 170 }, ...nodes));

/**
 * Only x varies; y is fixed at 974, counted from the top of a full-screen parent, so put the
 * result into a box that starts at 0, 0. That height fits the gap between the winner's paper,
 * which ends at 790 + 170 = 960, and the claim button, whose top is at 1066; the gift itself ends
 * at 1064. Two gifts at 266 and 366 leave 10 between them, and a single one at 315 has its centre
 * at 360, the middle of the screen. The count comes after the icon because it overlaps the icon's
 * lower edge.
 */
const gift = (name: string, icon: string, count: string, x: number): SceneNode =>
  box(
    { name, x, y: 974, width: 90, height: 90 },
    picture({ skin: skin('cell'), width: 90, height: 90 }),
    picture({ name: icon, skin: 'ui/icon/item_1.png', x: 45, y: 40, ...middle, width: 66, height: 66 }),
    bright({ name: count, longest: 'x200', y: 56, width: 86, height: 30, align: 'right', valign: 'middle', fontSize: type.small }),
  );

/**
 * Several parts share one spot and are told apart by visible. In PingJiang_ASK2 winner shows a
 * paper at the start only if its name is 'box_star_info', which matches box_star being the figure
 * that starts visible; rename one and the test in winner must follow. box_zhuhe lies hidden over
 * box_receive, and in the hall list_award lies hidden over list_last. The grids are reckoned from
 * the index: card 3 stands at 193 + 280 = 473 and 180 + 366 = 546, and cup 4 at 50 + 4 * 124 =
 * 546, ending at 666 inside the strip that ends at 680. A sixth cup would not fit.
 */
export const scenes: Scenes = {
  PingJiang_ASK: {
    nodes: [
      ground('gala'),
      picture({ name: 'img_curtain', skin: skin('rays'), x: 360, y: 120, ...middle, width: 900, height: 900, alpha: 0.4, noInput: true }),
      box({ name: 'box_effect', x: 360, y: 90, width: 1, height: 1, noInput: true }),
      picture({ name: 'img_statue', skin: 'ui/pingjiang/tu_jiangbei4_2.png', x: 360, y: 84, ...middle }),
      box(
        { name: 'box_notice', x: 120, y: 160, width: 480, height: 140 },
        marquee(
          { name: '_notice', x: 240, y: 70, ...middle, width: 480, height: 140 },
          ink({ name: 'txt_cup', longest: '最受欢迎影片', y: 22, width: 480, height: 54, ...centred, fontSize: 38, color: '#c9234f' }),
          ink({ name: 'txt_notice', longest: '获得本届提名有', y: 74, width: 480, height: 40, ...centred }),
        ),
      ),
      picture({ name: '_cups', skin: skin('dark_gold'), x: 40, y: 304, width: 640, height: 106 }),
      ...upTo(CUPS).map((place) => inner('component/PingJiangT_Cup', { name: `view_cup_${place}`, x: 50 + place * 124, y: 306 })),
      cards('box_star', 'Star', 'view_star_'),
      cards('box_dir', 'Dir', 'view_dir_'),
      cards('box_film', 'Film', 'view_film_'),
      box(
        { name: 'box_winner', x: 30, y: 424, width: 660, height: 720, visible: false },
        list('component/PingJiangT_HLW1', { name: 'list_winner', longest: 5, width: 660, height: 720, columns: 1 }),
      ),
      button({ name: 'btn_home', edge: 'bottom', skin: skin('back'), x: 62, y: 1216, ...middle }),
      box(
        { name: 'box_bottom', y: 1164, width: 720, height: 116, clickThrough: true },
        press('跳 过', { name: 'btn_skip', kind: 'blue', x: 590, y: 54, width: 200, height: 80 }),
      ),
    ],
    animations: {
      tou: { tracks: { img_statue: popAt(0, 12) } },
      jiangbei: { tracks: { _cups: { alpha: [[0, 0], [12, 1]] } } },
      timing: { tracks: { _notice: popAt(0, 10) } },
      gongbu: { tracks: { _notice: popAt(0, 14) } },
      zhi: { tracks: { _notice: popAt(0, 10) } },
    },
  },

  'component/PingJiangT_Cup': {
    size: [120, 104],
    nodes: [
      picture({ name: 'img_light', skin: skin('glow_gold'), x: 60, y: 40, ...middle, width: 120, height: 110, visible: false }),
      cup({ x: 60, y: 38, width: 62, height: 72 }),
      bright({ name: 'txt_name', longest: '最受欢迎', y: 72, width: 120, height: 30, ...centred, fontSize: type.small }),
    ],
  },

  'component/PingJiangT_Star': {
    size: [256, 354],
    nodes: [
      panel({ width: 256, height: 354 }),
      own({ width: 256, height: 354 }),
      picture({ skin: 'ui/pingjiang/tu_star.png', x: 8, y: 8 }),
      picture({ name: 'img_car', skin: 'ui/zuojia_che/che_1.png', x: 128, y: 160, ...middle, width: 210, height: 120, visible: false }),
      figure({ name: 'image_ava', x: 128, y: 212, anchorX: 0.5, anchorY: 1, width: 150, height: 200 }),
      ink({ name: 'txt_star', longest: '罗莎·蜜糖', y: 224, width: 256, height: 34, ...centred }),
      pips({ x: 128, y: 254, anchorX: 0.5, step: 26, size: 28 }),
      ...director(),
    ],
  },
  'component/PingJiangT_Dir': {
    size: [256, 354],
    nodes: [
      panel({ width: 256, height: 354 }),
      own({ width: 256, height: 354 }),
      playerHead({ name: 'img_head', x: 38, y: 50, size: 180 }),
      ink({ name: 'txt_name', longest: '银幕小夏小夏', y: 256, width: 256, height: 50, ...centred }),
    ],
  },
  'component/PingJiangT_Film': {
    size: [256, 354],
    nodes: [
      panel({ width: 256, height: 354 }),
      own({ width: 256, height: 354 }),
      ...bill({ x: 62, y: 14, width: 132 }),
      ink({ name: 'txt_film', longest: '末班车只等一分钟', x: 8, y: 216, width: 240, height: 36, ...centred, fontSize: type.note }),
      pips({ x: 128, y: 252, anchorX: 0.5, step: 26, size: 28 }),
      ...director(),
    ],
  },

  PingJiang_ASK2: {
    nodes: [
      beams(360, 470, 1300, 0.6),
      ...[0, 1].map((side) =>
        picture({ name: `img_light_${side}`, skin: skin('spot'), x: side ? 380 : -60, y: -160, width: 400, height: 900, alpha: 0.5, noInput: true }),
      ),
      ...falling.papers,
      box({ name: 'box_barrage', y: 180, width: 720, height: 420, noInput: true }),
      box(
        { name: 'box_star', width: 720, height: 1280, noInput: true },
        picture({ name: 'img_stage', skin: 'ui/pingjiang/disc.png', x: 360, y: 730, ...middle, width: 540, height: 190 }),
        figure({ name: 'image_star_ava', x: 360, y: 716, anchorX: 0.5, anchorY: 1, width: 300, height: 480 }),
      ),
      winner(
        'box_star_info',
        ink({ name: 'txt_star_name', longest: 'LV.120 罗莎·蜜糖', x: 30, y: 16, width: 350, height: 50, valign: 'middle', fontSize: 32 }),
        pips({ x: 32, y: 68, step: 34, size: 34 }),
        ink({ name: 'txt_star_film', longest: '《末班车只等一分钟》', x: 30, y: 108, width: 370, height: 44, valign: 'middle', color: '#c9234f' }),
        playerHead({ name: 'img_star_head', x: 380, y: 28, size: 100 }),
        note({ name: 'txt_star_dir', longest: '导演:\n银幕小夏小夏', x: 488, y: 28, width: 160, height: 100, valign: 'middle' }),
      ),
      box(
        { name: 'box_dir', width: 720, height: 1280, noInput: true, visible: false },
        picture({ skin: 'ui/pingjiang/disc.png', x: 360, y: 730, ...middle, width: 540, height: 190 }),
        figure({ name: 'image_dir_ava', x: 360, y: 716, anchorX: 0.5, anchorY: 1, width: 300, height: 480 }),
        box({ name: 'box_dir_ava', x: 580, y: 380, ...middle, width: 150, height: 150 }, playerHead({ name: 'img_dir_head', size: 150 })),
      ),
      winner(
        'box_dir_info',
        ink({ name: 'txt_dir_name', longest: 'LV.120 银幕小夏小夏', x: 30, y: 16, width: 420, height: 50, valign: 'middle', fontSize: 32 }),
        vipTag({ x: 396, y: 23 }),
        ink({ name: 'txt_dir_film', longest: '《末班车只等一分》', x: 30, y: 66, width: 420, height: 44, valign: 'middle', color: '#c9234f' }),
        ink({ name: 'txt_dir_ticket', longest: '票房：9999.9万', x: 30, y: 110, width: 420, height: 44, valign: 'middle', color: color.brown }),
        picture({ name: 'img_dir_poster', skin: 'ui/icon/juben_1.jpg', x: 548, y: 12, width: 92, height: 138 }),
      ),
      box(
        { name: 'box_film', width: 720, height: 1280, noInput: true, visible: false },
        box(
          { name: 'box_film_ava', x: 360, y: 530, ...middle, width: 300, height: 430 },
          panel({ width: 300, height: 430 }),
          ...bill({ name: 'img_film_poster', title: 'txt_film_poster', x: 26, y: 14, width: 248 }),
          pips({ name: 'star_f', x: 150, y: 386, anchorX: 0.5, step: 32, size: 34 }),
        ),
      ),
      winner(
        'box_film_info',
        ink({ name: 'txt_film_name', longest: '《末班车只等一分钟》', x: 30, y: 16, width: 600, height: 50, valign: 'middle', fontSize: 32 }),
        playerHead({ name: 'img_film_head', x: 30, y: 72, size: 80 }),
        note({ name: 'txt_film_dir', longest: '导演:银幕小夏小夏', x: 126, y: 72, width: 500, height: 80, valign: 'middle', fontSize: 28 }),
      ),
      picture({ name: 'img_badge', skin: 'ui/pingjiang/tu_gxzh1.png', x: 360, y: 140, ...middle }),
      closeButton({ x: 664, y: 56 }),
      box(
        { name: 'box_award', width: 720, height: 1280, noInput: true },
        gift('box_award_0', 'img_award_0', 'txt_award_0', 266),
        gift('box_award_1', 'img_award_1', 'txt_award_1', 366),
      ),
      box({ name: 'box_award_zhuhe', width: 720, height: 1280, noInput: true }, gift('_gift', 'img_zhuhe', 'txt_zhuhe', 315)),
      box(
        { name: 'box_receive', x: 360, y: 1140, ...middle, width: 400, height: 160 },
        press('领 取', { name: 'btn_receive', x: 200, y: 54, width: 340, height: 96 }),
        box(
          { name: 'box_share', x: 80, y: 108, width: 260, height: 50 },
          checkBox({ name: 'btn_check', skin: skin('check'), states: 2, x: 24, y: 24, ...middle, noInput: true }),
          bright({ text: '同时分享喜讯', x: 54, width: 200, height: 46, valign: 'middle', fontSize: type.note }),
        ),
      ),
      box(
        { name: 'box_zhuhe', x: 360, y: 1140, ...middle, width: 400, height: 110, visible: false },
        press('祝 贺', { name: 'btn_zhuhe', x: 200, y: 54, width: 340, height: 96 }),
      ),
    ],
    animations: { ani1: { tracks: { img_stage: { alpha: [[0, 0], [10, 1]] } } }, turn: turning, fall: { auto: true, tracks: falling.tracks } },
  },

  PingJiang_HLW: {
    nodes: [
      ground('gala'),
      picture({ name: '_glow', skin: skin('rays'), x: 360, y: 210, ...middle, width: 800, height: 800, alpha: 0.4, noInput: true }),
      box({ name: 'box_effect', x: 360, y: 210, width: 1, height: 1, noInput: true }),
      picture({ name: 'img_statue', skin: 'ui/pingjiang/tu_jiangbei4_2.png', x: 360, y: 200, ...middle, width: 200, height: 234 }),
      marquee(
        { x: 130, y: 350, width: 460, height: 90 },
        ink({ name: 'txt_tip', longest: '昨日获奖名单', width: 460, height: 86, ...centred, fontSize: 36, color: '#c9234f' }),
      ),
      bright({ text: '距离颁奖之夜', x: 60, y: 452, width: 280, height: 44, align: 'right', valign: 'middle' }),
      bright({ name: 'txt_time', longest: '23时59分', x: 356, y: 452, width: 300, height: 44, valign: 'middle', color: color.gold }),
      box(
        { x: 30, y: 508, width: 660, height: 640 },
        list('component/PingJiangT_HLW1', { name: 'list_last', longest: 5, width: 660, height: 640, columns: 1 }),
      ),
      box(
        { x: 30, y: 508, width: 660, height: 640 },
        list('component/PingJiangT_HLW2', { name: 'list_award', longest: 5, width: 660, height: 640, columns: 1, visible: false }),
      ),
      button({ name: 'btn_back', edge: 'bottom', skin: skin('back'), x: 62, y: 1216, ...middle }),
      button({ name: 'btn_preview', edge: 'bottom', skin: 'ui/pingjiang/btn_jltl.png', x: 590, y: 1216, ...middle }),
      tapArea('box_touch', { visible: false }),
      ...['', '_1'].map((which) =>
        box(
          { name: `box_desc${which}`, x: 140, y: 575, width: 360, height: 70, noInput: true, visible: false },
          picture({ skin: skin('bubble'), width: 360, height: 70 }),
          ink({ name: `txt_desc${which}`, longest: '颁给最好的导演', width: 360, height: 66, ...centred }),
        ),
      ),
    ],
  },

  'component/PingJiangT_HLW1': {
    size: [660, 128],
    nodes: [
      row({ x: 4, width: 652, height: 124 }),
      own({ x: 4, width: 652, height: 124 }),
      cup({ x: 76, y: 46 }),
      title('最受欢迎影'),
      playerHead({ name: 'img_head', x: 156, y: 20, size: 88 }),
      ink({ name: 'txt_film', longest: '《末班车只等一分钟》', x: 256, y: 20, width: 300, height: 46, valign: 'middle' }),
      note({ name: 'txt_name', longest: '银幕小夏小夏', x: 256, y: 66, width: 270, height: 40, valign: 'middle' }),
      box(
        { name: 'box_star', x: 540, y: 14, width: 104, height: 110, visible: false },
        picture({ skin: skin('frame_3'), x: 8, width: 88, height: 88 }),
        picture({ name: 'img_star', skin: 'ui/icon/star_1.png', x: 14, y: 6, width: 76, height: 76 }),
        pips({ x: 52, y: 82, anchorX: 0.5, step: 16, size: 20 }),
      ),
    ],
  },
  'component/PingJiangT_HLW2': {
    size: [660, 128],
    nodes: [row({ x: 4, width: 652, height: 124 }), cup({ x: 76, y: 46 }), title('最受欢迎影'), cells('img_item_', 3, { x: 400, y: 14 })],
  },
};
