/*
 * Describes as plain data the pages that follow a film's release: the premiere with its takings,
 * the marks from the audience, and the hall where the takings grow day by day. An entry of the
 * exported table pairs a tree of nodes with optional movement tracks, and the two meet by node
 * name, so renaming a node means renaming its track as well. Entries under component/ carry a size
 * of their own and are placed through inner with a name and an anchor. Siblings later in a list
 * are drawn over earlier ones, which the hall relies on to let its paper cover the lower edge of
 * the audience.
 */
import {
  box, bright, centred, color, figure, golden, ground, ink, inner, label, marquee, middle, note, panel, picture, popAt, press, purse, richInk,
  scrollPanel, skin, speech, tapAnywhere, tapArea, tapHint, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { carpet, cheering, flashing } from './carpet';
import { poster, scoreStars } from './filmKit';

// The premiere, what the audience says, the first days at the box office.

const seat = (place: number) => Math.round(66 + place * 117.6);

/** Where the part with the audience begins: code places thoughts from there. */
const HALL = 150;

/** A thought of somebody in the audience. It grows out of the tip of its tail, which code puts over a head. */
const thought = (name: string, bubble: string, width: number, ...children: SceneNode[]): SceneNode =>
  box(
    { name, x: 360, y: 253, width: 0, height: 0, noInput: true, visible: false },
    picture({ name: bubble, skin: skin('bubble'), x: -width / 2, y: -84, width, height: 60 }, ...children),
    picture({ skin: skin('bubble_tail'), x: -18, y: -31, width: 36, height: 30 }),
  );

/**
 * In the hall, seats, faces and paper are given as page heights minus HALL: faces end at 584 - 150
 * = 434 inside box_root, 8 below the paper's top edge at 426. The player box and the thoughts use
 * local heights, so a new HALL moves those on the page. Cinemas are anchored at 20 / 150, which
 * puts the left edge of the 110 wide picture at 205 and 405, and the pair ends up centred on 360.
 * The slides of box_0 and box_1 start at 760, beyond the 720 wide page, and their last key has to
 * repeat the node's own x, 224.
 */
export const scenes: Scenes = {
  PaiShe_SYPF: {
    nodes: tapAnywhere(
      ground('premiere'),
      tapArea('btn_close1'),
      ...carpet,
      box(
        { name: 'box_suoying', y: 203, width: 720, height: 400, noInput: true },
        picture({ skin: skin('glow_gold'), x: 360, y: 0, ...middle, width: 900, height: 480, alpha: 0.8 }),
        marquee(
          { x: 60, y: -120, width: 600, height: 236 },
          ink({ text: '首映票房', x: 30, y: 28, width: 540, height: 56, ...centred, fontSize: 38, color: color.brown }),
        ),
        // The same number once more is its shadow.
        label(
          {
            name: 'txt_num0', longest: '99999.9万', x: 90, y: -42, width: 540, height: 130, align: 'center', valign: 'middle', fontSize: 100, color: color.amber,
            stroke: 12, strokeColor: color.white,
          },
          ink({
            name: 'txt_num1', longest: '99999.9万', x: 0, y: 9, width: 540, height: 130, ...centred, fontSize: 100, color: '#b0600a', stroke: 12,
            strokeColor: '#b0600a',
          }),
        ),
      ),
      box(
        { name: 'box_yx', y: 336, width: 720, height: 410, noInput: true },
        box(
          { name: 'box_yx0', width: 720, height: 220 },
          picture(
            { skin: skin('ribbon'), x: 210, width: 300, height: 56 },
            bright({ text: '上映院线', width: 300, height: 50, ...centred, fontSize: 30 }),
          ),
          ...upTo(2).map((place) => inner('component/PaiSheT_YX', { name: `box${place}`, x: 205 + place * 200, y: 66, anchorX: 20 / 150 })),
        ),
        box(
          { name: 'box_yx1', y: 232, width: 720, height: 150 },
          panel({ x: 50, width: 620, height: 142 }),
          richInk({
            name: 'txt_desc', longest: '我们的电影在街角放映室、红砖影厅上映，旗下约有9999家影院，想必会对我们的电影票房大有帮助！', x: 80, y: 16, width: 560, height: 110, fontSize: 26,
            leading: 8, wordWrap: 'even',
          }),
        ),
      ),
      tapHint('点击任意处继续'),
    ),
    animations: { cheering, flashing },
  },

  // A chain of cinemas that shows the film. Its place is that of its picture; the name is wider.
  'component/PaiSheT_YX': {
    size: [150, 150],
    nodes: [
      picture({ name: 'image_quality', skin: 'ui/tongyong/wpk_yx3.png', x: 20, width: 110, height: 110 }),
      picture({ name: 'image_icon', skin: 'ui/icon/yuanxian_1.png', x: 27, y: 7, width: 96, height: 96 }),
      bright({ name: 'txt_name', longest: '宇宙尽头影院', y: 112, width: 150, height: 38, ...centred, fontSize: type.note }),
    ],
  },

  PaiShe_GZPJ: {
    nodes: [
      ground('gala'),
      box(
        { name: 'box_root', width: 720, height: 1280 },
        box(
          { edge: 'top', width: 720, height: 1050, clickThrough: true },
          poster({ frame: '_poster', width: 156, x: 116, y: 160, ...middle }),
          box(
            { name: 'box_0', x: 224, y: 40, width: 480, height: 70 },
            bright({ name: 'lab_name', longest: '《末班车只等一分钟》', width: 480, height: 66, valign: 'middle', fontSize: 42 }),
          ),
          box(
            { name: 'box_1', x: 224, y: 118, width: 480, height: 160 },
            picture({ skin: skin('dark_gold'), width: 470, height: 150 }),
            bright({ text: '观众评分', x: 28, y: 12, fontSize: type.note }),
            golden({ name: 'lab_score', longest: '10.0', x: 24, y: 44, width: 150, height: 96, valign: 'middle', fontSize: 76 }),
            scoreStars({ x: 186, y: 64 }, 50, 54),
          ),
          box(
            { y: 296, width: 720, height: 750 },
            scrollPanel({
              name: 'panel_rating', edge: 'fill', x: 48, width: 640, height: 750, barSkin: 'ui/tongyong/vscrollbar_2.png', bar: 'auto', elastic: 100,
            }),
          ),
        ),
        box(
          { name: 'box_qidai', edge: 'bottom', x: 360, y: 1082, ...middle, width: 440, height: 54 },
          picture({ skin: skin('pill'), y: 4, width: 440 }),
          bright({ name: 'lab_forward', longest: '观众期待：万众瞩目', y: 4, width: 440, height: 44, ...centred, color: color.gold }),
        ),
        press('看看票房', { name: 'btn_sure', edge: 'bottom', x: 360, y: 1180, width: 360, height: 100 }),
      ),
    ],
    animations: {
      ani1: {
        tracks: {
          _poster: { ...popAt(0, 10), angle: [[0, -24], [12, -5, 'backOut']] },
          box_0: { x: [[0, 760], [10, 224, 'sineOut']] },
          box_1: { x: [[4, 760], [14, 224, 'sineOut']] },
        },
      },
      ani2: { tracks: { box_qidai: popAt(0, 9) } },
    },
  },

  // What somebody from the audience writes.
  'component/PaiSheT_GZPJ': {
    size: [624, 145],
    nodes: [
      picture({ skin: skin('row'), width: 624, height: 137 }),
      picture({ name: 'image_head', skin: 'ui/q_head/head_3.jpg', x: 16, y: 18, width: 100, height: 100 }),
      picture({ skin: 'ui/tongyong/pzk_4.png', x: 13, y: 15, width: 106, height: 106 }),
      note({ name: 'lab_name', longest: '欧阳铁柱', x: 134, y: 10, width: 180, height: 36, valign: 'middle' }),
      scoreStars({ x: 372, y: 10 }, 30, 32),
      ink({ name: 'lab_score', longest: '10.0', x: 542, y: 8, width: 66, height: 36, align: 'right', valign: 'middle', color: color.amber }),
      ink({ name: 'lab_comment', longest: '散场了还坐着不想走，保洁阿姨陪我哭', x: 134, y: 46, width: 474, height: 46, valign: 'middle' }),
      ...[['lab_zan', 'thumbs-up'], ['lab_talk', 'speech-balloon'], ['lab_share', 'megaphone']].flatMap(([name, icon], place) => [
        picture({ skin: `ui/emoji/${icon}.png`, x: 134 + place * 158, y: 96, width: 30, height: 30 }),
        note({ name, longest: '99999.9万', x: 170 + place * 158, y: 93, width: 116, height: 34, valign: 'middle' }),
      ]),
    ],
  },

  PaiShe_DYSY: {
    nodes: [
      ground('cinema'),
      box(
        { name: 'box_root', edge: 'bottom', y: HALL, width: 720, height: 1130, clickThrough: true },
        ...upTo(6).map((place) => picture({ skin: 'ui/paishe/seat.png', x: seat(place) - 57, y: 452 - HALL })),
        ...upTo(6).map((place) => inner('component/PaiSheT_DYSY', { name: `face_${place}`, x: seat(place), y: 584 - HALL, anchorX: 0.5, anchorY: 1 })),
        box(
          { name: 'box_player', y: 100, width: 720, height: 500, noInput: true },
          figure({ name: 'image_avacom', x: 104, y: 470, anchorX: 0.5, anchorY: 1, width: 240, height: 400, scaleX: 1.25, scaleY: 1.25 }),
          speech(
            { name: 'box_label', x: 216, y: 180, tail: 46, width: 500, height: 112 },
            ink({
              name: 'lab_typer', longest: '没关系，大师的第一部戏也没几个人看。', x: 24, y: 8, width: 452, height: 92, valign: 'middle', leading: 6,
              wordWrap: true,
            }),
          ),
        ),
        thought(
          'box_txt0',
          'img_txt0',
          260,
          ink({ name: 'txt_0', longest: '导演收下我的膝盖', width: 260, height: 56, ...centred, fontSize: type.note }),
        ),
        thought(
          'box_txt1',
          'img_txt1',
          260,
          ink({ name: 'txt_1', longest: '今年最佳，不接受反驳', width: 260, height: 56, ...centred, fontSize: type.note }),
        ),
        thought(
          'box_face',
          'img_face',
          84,
          picture({ name: 'image_face', skin: 'ui/face/face_3.png', x: 14, y: 1, width: 56, height: 52 }),
        ),
        // It goes on below the page for higher screens.
        panel(
          { name: 'img_paper', x: -4, y: 576 - HALL, width: 728, height: 1100 },
          note({ text: '累计票房', x: 44, y: 18, fontSize: type.body }),
          golden({
            name: 'txt_piaofang', longest: '99999.9万', x: 38, y: 50, width: 420, height: 104, valign: 'middle', fontSize: 78, color: color.amber,
            strokeColor: color.white,
          }),
          ink({
            name: 'txt_add', longest: '+99999.9万', x: 688, y: 106, anchorX: 1, anchorY: 0.5, width: 230, height: 60, align: 'right', valign: 'middle',
            fontSize: 38, color: color.green,
          }),
          ink({ name: 'lab_day_booking', longest: '第30天: +99999.9万', x: 44, y: 196, anchorY: 0.5, width: 380, height: 44, valign: 'middle' }),
          picture(
            { skin: skin('pill'), x: 484, y: 173, width: 204 },
            bright({ name: 'lab_day_remain', longest: '还将上映30天', width: 204, height: 42, ...centred, fontSize: type.note }),
          ),
        ),
      ),
      picture(
        { name: 'pan_booking', edge: 'bottom', skin: skin('dark'), x: 36, y: 816, width: 648, height: 280 },
        ...upTo(3).map((line) => picture({ skin: skin('white'), x: 6, y: 62 + line * 73, width: 636, height: 2, alpha: 0.12 })),
        box(
          { name: 'box_bars', x: 6, y: 6, width: 636, height: 268, clipped: true },
          picture({ name: 'image_new', skin: skin('glow_gold'), x: 604, y: 150, ...middle, width: 220, height: 420, visible: false }),
        ),
      ),
      box(
        { name: 'box_top', width: 720, height: 250, clickThrough: true },
        purse({ name: 'box_dollar', icon: 'ui/icon/item_2.png', value: 'lab_dollar', plus: 'img_add', x: 286, y: 14, width: 220 }),
        purse({ name: 'box_stone', icon: 'ui/icon/item_1.png', value: 'lab_stone', x: 520, y: 14, width: 180 }),
        marquee(
          { x: 56, y: 84, width: 608, height: 156 },
          ink({ name: 'lab_name', longest: '《末班车只等一分钟》', x: 30, y: 24, width: 548, height: 66, ...centred, fontSize: 42, color: '#c9234f' }),
          ink({ name: 'txt_name', longest: '导演：橘子导演橘...', x: 30, y: 84, width: 548, height: 40, ...centred, fontSize: type.note, color: color.brown }),
        ),
      ),
      box(
        { name: 'box_bottom', y: 1112, width: 720, height: 168, clickThrough: true },
        press('返 回', { name: 'btn_back', kind: 'blue', x: 140, y: 72, width: 208 }),
        press('跳 过', { name: 'btn_skip', x: 478, y: 72, width: 412 }),
      ),
    ],
  },

  // Somebody in the audience, and how they like the film.
  'component/PaiSheT_DYSY': {
    size: [124, 150],
    nodes: [
      picture({ name: 'image_fan', skin: 'ui/paishe/fan_0.png', y: 26 }),
      picture({ name: 'image_face', skin: 'ui/face/face_3.png', x: 78, y: 84, width: 46, height: 43 }),
    ],
  },
};
