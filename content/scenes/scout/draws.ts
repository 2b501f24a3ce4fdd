/*
 * Lays out the page where stars are drawn, the page that shows what came home, and the small
 * scenes that both repeat. The helpers return nodes or lists of nodes, and the scene table spreads
 * them into place. Lists follow the order of drawing, so what must stay bright in the dark of the
 * show stands after the veil. The show itself is a pair of animations that reach their nodes by
 * name: a track for img_1 moves the spotlight called img_1, so the two must be renamed together.
 * Texts, prizes and visibility here are a first state for code to change.
 */
import {
  box, bright, cell, centred, checkBox, closeArea, color, figure, foot, ink, inner, middle, note, picture, pill, press, purse, ribbon, richInk, scenery, skin,
  speech, tapHint, turning, type, upTo, type Key, type Place, type SceneNode, type Scenes,
} from '../kit';
import { dome, scout, veil } from './scoutKit';

// The observatory from which scouts look for stars, and what they bring.

/** Somebody of the day behind the glass. Their feet stand at the middle of the lower edge; they rest at 0.8 of their size. */
const hotStar = (place: number, x: number, y: number): SceneNode =>
  figure({ name: `img_high_${place}`, x, y, ...middle, width: 240, height: 480, scaleX: place === 3 ? -0.8 : 0.8, scaleY: 0.8 });

/** What lies on the film strip counts in a measure of its own: the light finds a place there by numbers. */
const STRIP = { x: 5.5, y: 329, scaleX: 1.25, scaleY: 1.25 };

/**
 * The middle of the row of portraits in the strip's own measure, not in that of the page. STRIP
 * takes it to 329 + 305 × 1.25 = 710.25 on the page, which is the middle of the film picture: 622
 * + 176 / 2 = 710. Move the film or change the scale, and this number has to follow.
 */
const LIT = 305;

/**
 * A portrait at either end of the strip that is open to see from the start. Frame and portrait
 * share one middle, so 88 against 76 leaves a rim of 6 all round, and the portrait comes second so
 * that the frame does not cover it. The result is a list to be spread into the strip, not a box:
 * both pictures are placed by the strip's measure, where 60 comes to 5.5 + 60 × 1.25 = 80.5 on the
 * page and 502 comes to 633.
 */
const side = (place: number, x: number, portrait: string): SceneNode[] => [
  picture({ skin: skin('frame_5'), x, y: LIT, ...middle, width: 88, height: 88 }),
  picture({ name: `img_star_${place}`, skin: portrait, x, y: LIT, ...middle, width: 76, height: 76 }),
];

/**
 * A place whose portrait is there from the start but lies under a curtain, the last child and
 * therefore on top. Places are 106 apart and counted from 2: place 2 stands at 178, place 3 at
 * 284, place 4 at 390. Inside the box children count from its upper left corner, so the portrait
 * needs 6 on each side to sit in the frame, (88 - 76) / 2. The portrait shares the img_star_
 * numbering with the open places 1 and 5, so one loop can fill the whole row.
 */
const hidden = (place: number): SceneNode =>
  box(
    { name: `box_zz${place}`, x: 178 + (place - 2) * 106, y: LIT, ...middle, width: 88, height: 88 },
    picture({ skin: skin('frame_6'), width: 88, height: 88 }),
    picture({ name: `img_star_${place}`, skin: 'ui/icon/star_1.png', x: 6, y: 6, width: 76, height: 76 }),
    picture({ name: `img_zz${place}`, skin: scout('curtain.png') }),
  );

/** A photo of a star of the day on the wall. */
const photo = (place: number, x: number, y: number, angle: number): SceneNode =>
  picture(
    { skin: scout('photo.png'), x, y, ...middle, angle },
    picture({ name: `img_starbk${place}`, skin: 'ui/icon/star_1.png', x: 8, y: 8, width: 80, height: 80 }),
  );

/** One way to draw: what it costs above the button. */
const way = (name: string, place: Place, ...children: SceneNode[]): SceneNode =>
  box(
    { name, height: 158, ...place },
    picture({ skin: skin('panel'), width: place.width, height: 158, solid: true }),
    ...children,
  );

/**
 * Icon and cost, side by side, for the box above a button. Mind the order of the arguments: the
 * first name goes to the text, the second to the picture. The icon ends at 30 + 46 = 76, the text
 * starts at 84 and ends at 234, just inside the boxes of 240 that hold it. For a single draw the
 * note lb_friee starts at 148 in the same box, across the room of this text, which is why it
 * begins empty.
 */
const price = (name: string, icon: string, longest: string): SceneNode[] => [
  picture({ name: icon, skin: 'ui/icon/item_1.png', x: 30, width: 46, height: 46 }),
  ink({ name, longest, x: 84, width: 150, height: 44, valign: 'middle', color: color.green }),
];

/** Sweeps of a light along the strip: frame and place. */
const sweep = (...stops: [frame: number, x: number][]): Key[] => stops.map(([frame, x], index) => (index ? [frame, x, 'sineInOut'] : [frame, x]));

/**
 * Both shows start with this. The veil goes from clear to 0.8 within 8 frames, a third of a second
 * at their 24 frames a second. There is no later key, so neither show brings the light back by
 * itself. The first key agrees with the alpha 0 that the veil has in the layout, so nothing jumps
 * when a show starts.
 */
const darkness: Key[] = [[0, 0], [8, 0.8]];

/** Above the strip, where lights hang. */
const hanging: Key[] = [[0, 210]];

/** A card that turns up. Its places are counted from the upper left corner of the band in which they all lie. */
const found = (card: number): SceneNode =>
  inner('component/T_HDJL_T', { name: `box_${card}`, x: 94 + ((card - 1) % 5) * 133, y: card > 5 ? 250 : 82, ...middle });

/**
 * The spotlights are hidden in the layout and need to be shown before a show can be seen. Their
 * sweeps are in the strip's measure; in the long show the two start by crossing, one from -40 to
 * 396, the other from 396 to -40. Seven prizes of 104 stand in a window of 624, room for six: the
 * last starts at 1 + 6 × 104 = 625, just outside. On the page of finds, cards 1 to 5 form the
 * upper row and 6 to 10 the lower, so card 6 is back at x 94 with y 250.
 */
export const scenes: Scenes = {
  XingTan: {
    nodes: [
      dome(),
      picture({ skin: scout('glass.png'), x: 138, y: 96 }),
      scenery(skin('rays'), { name: '_rays', x: 360, y: 340, width: 420, height: 420, alpha: 0.5 }),
      box(
        { x: 146, y: 96, width: 428, height: 430, clipped: true, noInput: true },
        hotStar(1, 100, 368),
        hotStar(3, 328, 368),
        hotStar(2, 214, 384),
      ),
      picture({ skin: scout('lens.png'), x: 70, y: 58, noInput: true }),
      picture({ skin: scout('film.png'), y: 622, height: 176 }),
      ribbon('本期热门明星', { name: 'img_title', x: 170, y: 520, width: 380 }),
      // Seven prizes are a little wider than what shows of them: one comes in while another leaves.
      box(
        { y: 802, width: 720, height: 100, clipped: true },
        picture({ name: 'box_running', skin: scout('belt.png'), x: -2 }),
      ),
      box(
        { x: 48, y: 802, width: 624, height: 100, clipped: true },
        ...upTo(7).map((place) => inner('component/XingTan_T', { name: `item_${place}`, x: 1 + place * 104 })),
      ),
      ...[0, 720].map((x) => picture({ skin: scout('reel.png'), x, y: 802, scaleX: x ? -1 : 1 })),
      veil({ name: '_dark', alpha: 0 }),
      // She stands on the strip, before the dark of the show, and so has her place on every screen.
      figure({ name: 'image_scout', x: 82, y: 634, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
      scenery('ui/emoji/telescope_130.png', { x: 636, y: 566, scaleX: -1 }),
      // The wall behind the buttons, which are away for the show. Code shows it then.
      box(
        { name: 'box_wall', y: 904, width: 720, height: 376, clickThrough: true, visible: false },
        photo(2, 216, 136, -6),
        photo(3, 360, 138, 4),
        photo(4, 504, 136, -3),
        picture({ skin: skin('podium'), x: 30, y: 204, width: 660, height: 136 }),
      ),
      box(
        { ...STRIP, width: 576, height: 400, noInput: true },
        ...side(1, 60, 'ui/icon/star_26.png'),
        ...side(5, 502, 'ui/icon/star_16.png'),
        ...upTo(3, 2).map(hidden),
        ...upTo(2, 1).map((light) => picture({ name: `img_${light}`, skin: scout('spotlight.png'), x: -40, y: 210, visible: false })),
      ),
      box(
        { name: 'box_btn', edge: 'bottom', y: 1010, width: 720, height: 150, clickThrough: true },
        box(
          { name: 'box_times', x: 352, y: -86, width: 352, height: 50 },
          pill({ width: 352, height: 50 }),
          richInk({ name: 'lb_TimesTips', longest: "再抽80次必出<font color='#ff8501'>五星明星</font>", width: 352, height: 48, color: color.white, ...centred }),
        ),
        way(
          'box_one',
          { x: 16, y: -14, width: 322 },
          box(
            { x: 75, y: 12, width: 240, height: 46 },
            ...price('label_oneLookCost', 'img_zsone', '99/1'),
            note({ name: 'lb_friee', longest: '观看免费', text: '', x: 148, width: 96, height: 44, valign: 'middle' }),
          ),
          checkBox({ name: 'btn_check', skin: skin('check'), states: 2, x: 46, y: 35, ...middle, selected: true, visible: false }),
          ink({
            name: 'label_nextFreeTime', longest: '12:34:56后免费', text: '', x: 0, y: -58, width: 322, height: 36, ...centred, fontSize: type.note,
            color: color.white,
          }),
          press('寻星1次', { name: 'btn_oneLook', kind: 'green', x: 161, y: 103, width: 286, height: 84 }),
        ),
        way(
          'box_ten',
          { x: 350, y: -14, width: 354 },
          box(
            { x: 82, y: 12, width: 240, height: 46 },
            ...price('label_tenLookCost', 'img_zsten', '99/1'),
          ),
          press('寻星10次', { name: 'btn_tenLook', x: 177, y: 103, width: 318, height: 84 }),
        ),
        speech(
          { name: 'box_ad_tip', x: 62, y: -12, tail: 46, width: 316, height: 54, visible: false },
          ink({ text: '勾上它，看段视频就能抽！', width: 316, height: 52, ...centred, fontSize: type.note }),
        ),
      ),
      foot(press('明星预览', { name: 'btn_yulan', kind: 'blue', height: 72, x: 580, y: 60, width: 220 })),
      press('跳 过', { name: 'btn_skipAni', edge: 'bottom', visible: false, kind: 'blue', height: 60, x: 630, y: 1230, width: 140 }),
      box(
        { name: 'box_top', width: 720, height: 80, clickThrough: true },
        purse({ name: 'box_addmj', icon: 'ui/icon/item_2.png', value: 'txt_dollar', plus: 'add_mj', x: 16, y: 18, width: 204 }),
        purse({ icon: 'ui/icon/item_1.png', value: 'txt_diamond', x: 500, y: 18, width: 204 }),
        box(
          { name: 'box_cz', x: 500, y: 18, width: 204, height: 50 },
          picture({ skin: skin('plus'), x: 162, y: 7 }),
        ),
      ),
    ],
    animations: {
      danchou: {
        fps: 24,
        length: 59,
        tracks: { _dark: { alpha: darkness }, img_1: { y: hanging, x: sweep([0, -40], [15, 396], [29, 30], [42, 330], [59, 140]) } },
      },
      shilian: {
        fps: 24,
        length: 93,
        tracks: {
          _dark: { alpha: darkness },
          img_1: { y: hanging, x: sweep([0, -40], [18, 396], [36, -20], [54, 360], [74, 60], [93, 250]) },
          img_2: { y: hanging, x: sweep([0, 396], [18, -40], [36, 380], [54, 10], [74, 330], [93, 120]) },
        },
      },
      turn: turning,
    },
  },

  // Something that scouts may bring home.
  'component/XingTan_T': {
    size: [104, 100],
    nodes: [
      picture({ name: 'img_quality', skin: scout('pz_3.png'), x: 10, y: 8, width: 84, height: 84 }),
      box(
        { name: 'panel_role', x: 16, y: 14, width: 72, height: 72, clipped: true },
        picture({ name: 'img_role', skin: 'ui/icon/star_1.png', width: 72, height: 72 }),
      ),
      picture({ name: 'img_icon', skin: 'ui/icon/item_1.png', x: 18, y: 16, width: 68, height: 68 }),
    ],
  },

  T_HDJL: {
    nodes: [
      dome(),
      veil({ alpha: 0.5 }),
      scenery(skin('rays'), { name: '_rays', x: 360, y: 470, width: 1300, height: 1300, alpha: 0.35 }),
      closeArea(),
      scenery('ui/emoji/glowing-star_160.png', { x: 360, y: 96 }),
      ribbon('恭喜获得', { x: 160, y: 160, width: 400 }),
      picture({ skin: scout('film.png'), y: 272, height: 400 }),
      box(
        { name: 'box_cards', y: 306, width: 720, height: 332, noInput: true },
        ...upTo(10, 1).map(found),
      ),
      picture({ skin: skin('podium'), x: 30, y: 1030, width: 660, height: 140, noInput: true }),
      scenery('ui/emoji/telescope_240.png', { x: 500, y: 966, scaleX: -1 }),
      figure({ name: 'image_scout', x: 216, y: 1094, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
      speech(
        { x: 366, y: 790, tail: 44, width: 360, height: 76 },
        ink({ text: '看看星探带回了什么！', width: 360, height: 72, ...centred, fontSize: 30 }),
      ),
      tapHint(),
    ],
    animations: { turn: turning },
  },

  'component/T_HDJL_T': {
    size: [132, 160],
    nodes: [
      scenery(skin('glow_gold'), { name: 'img_glow', x: 66, y: 56, width: 190, height: 190 }),
      cell({ x: 16, y: 6, width: 100 }),
      picture({ name: 'image_head', skin: 'ui/icon/star_1.png', x: 21, y: 11, width: 90, height: 90 }),
      picture({ name: 'image_q', skin: 'ui/tongyong/pzk_3.png', x: 16, y: 6, width: 100, height: 100 }),
      bright({ name: 'txt_num', longest: '9999.9万', x: 10, y: 74, width: 100, height: 32, align: 'right', valign: 'middle', fontSize: type.note }),
      box({ name: 'box_star', visible: false }),
      bright({
        name: 'txt_name', longest: '亚历山德拉·雷合同', x: 4, y: 108, width: 124, height: 52, align: 'center', fontSize: type.small, wordWrap: 'even', leading: -2,
      }),
    ],
  },
};
