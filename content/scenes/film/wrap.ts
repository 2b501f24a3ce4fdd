/*
 * Lays out the end of a film's production: its ability rating, the aims it has reached, the wrap
 * party and the press report. Builders for the genre bar, the expectation tile and a target return
 * ready groups of nodes, and the two result windows share the first two of them at different
 * heights. The scenes table joins these with entrance animations, which find their nodes by name
 * and mostly end on the position the node was given, so moving a node means changing its last key
 * as well. Confetti and the party's pictures are defined once above the table, because both the
 * node lists and the tracks draw on them.
 */
import {
  bar, beams, box, bright, centred, color, confetti, figure, grid, ground, ink, inner, label, marquee, middle, note, panel, picture, popAt, press, skin, speech,
  turning, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { poster } from './filmKit';

// The last day on the set: what the film can do, its aims, the party.

/** How well the player knows the genre by now: its level bar, with what this film has added riding on its end. */
const genre = (y: number): SceneNode =>
  box(
    { x: 40, y, width: 580, height: 190 },
    picture({ skin: skin('tile'), width: 580, height: 190 }),
    picture({ name: 'image_head', skin: 'ui/tongyong/item_leixing0.png', x: 16, y: 36, width: 116, height: 116 }),
    picture({ name: 'image_type', skin: 'ui/paishe/tu_lxdj1.png', x: 174, y: 34, ...middle, width: 56, height: 56 }),
    ink({ name: 'txt_exp', longest: 'LV.30', x: 212, y: 12, width: 120, height: 42, valign: 'middle', fontSize: 32 }),
    box(
      { x: 148, y: 106, width: 405, height: 80 },
      bar({ name: 'pro', width: 405, height: 28, value: 0.4 }),
      box(
        { name: 'box_per', x: 5, y: 0, anchorX: 0.5, anchorY: 1, width: 96, height: 44 },
        picture({ skin: skin('tag_green'), width: 96, height: 36 }),
        ink({ name: 'txt_per', longest: '+9999', width: 96, height: 34, ...centred, fontSize: type.note, color: color.white }),
      ),
      note({ name: 'txt_p_exp', longest: '9999/9999', y: 34, width: 405, height: 36, ...centred }),
    ),
  );

/** How much the audience looks forward to the film by now. */
const expected = (y: number): SceneNode =>
  box(
    { name: 'box_qidai', x: 40, y, width: 580, height: 104 },
    picture({ skin: skin('tile'), width: 580, height: 104 }),
    note({ text: '观众期待', x: 24, y: 12 }),
    ink({ name: 'txt_qidai', longest: '万众瞩目', x: 24, y: 46, width: 150, height: 44, valign: 'middle', fontSize: 32 }),
    bar({ name: 'pro_qidai', skin: skin('filling_pink'), x: 190, y: 24, width: 363, height: 26, value: 0.5 }),
    note({ name: 'txt_exp_qidai', longest: '1000/1000', x: 190, y: 56, width: 363, height: 36, ...centred }),
  );

/** One of the script's targets, and whether the film has reached it. */
const target = (place: number): SceneNode =>
  box(
    { name: `box_${place}`, x: place * 187, width: 187, height: 130 },
    picture({ skin: skin('tile'), x: 6, width: 175, height: 130 }),
    picture({ name: `image_attri${place}`, skin: `ui/tongyong/item_${place}.png`, x: 94, y: 42, ...middle, width: 62, height: 62 }),
    ink({ name: `txt_attri${place}`, longest: '99999/99999', x: 6, y: 80, width: 175, height: 38, ...centred, fontSize: type.note, color: color.green }),
    picture({ name: `image_enough${place}`, skin: 'ui/tongyong/tu_gou.png', x: 152, y: 22, ...middle, width: 56, height: 56 }),
  );

/** As much as the press ever writes. */
const longest = '《末班车只等一分钟》杀青宴上，橘子导演橘子...向大家敬了一杯凉白开。';

/**
 * Holds the papers and the tracks that move them as one result. PaiShe_PSMBDC puts the papers into
 * box_win and the tracks into its fall animation, and both must come from this same object: a
 * second call with another count could leave papers without a track or tracks without a paper.
 * They stand before the sheet in the list of nodes, so they fall behind it.
 */
const falling = confetti(26);
/**
 * A separate, denser set for PaiShe_SQ, which likewise takes papers and tracks from one object.
 * Here they lie above the backdrop but under the party's pictures, the clapper and the sign, since
 * they are spread into box1 before those. The count can be changed here alone, as nothing below
 * repeats it.
 */
const wrapped = confetti(30);

/** Things that fly up around the last clap: name, icon, place and turn. */
const party = [
  ['_popper0', 'party-popper', 110, 440, 0],
  ['_popper1', 'party-popper', 610, 440, 0],
  ['_flowers', 'bouquet', 150, 650, -12],
  ['_bottle', 'bottle-with-popping-cork', 580, 650, 10],
] as const;

/**
 * In PaiShe_SQ the numbers depend on each other. The clap event fires at 12, when the clapper
 * reaches 560 and its arm closes to 0; shift one and the others must follow. The arm turns about a
 * point 24 from its left edge and 40 down. The party's pictures set out from 360, 560 three frames
 * apart. The right popper is mirrored, so its scaleX track is written after popAt to replace it
 * and end at -1; its frames 8 and 16 are fixed numbers that fit place 1 (5 + 3 * 1), so reordering
 * party means changing them.
 */
export const scenes: Scenes = {
  PaiShe_NLPJ2: {
    nodes: [
      ground('gala'),
      marquee(
        { name: '_sign', x: 360, y: 124, ...middle, width: 640, height: 166 },
        ink({ text: '影片能力评定', x: 32, y: 24, width: 576, height: 40, ...centred, color: color.brown }),
        ink({ name: 'lab_name', longest: '《末班车只等一分钟》', x: 32, y: 64, width: 576, height: 70, ...centred, fontSize: 46, color: '#c9234f' }),
      ),
      poster({ frame: '_poster', name: 'img_icon', width: 240, x: 172, y: 424, ...middle }),
      box(
        { x: 326, y: 234, width: 376, height: 390 },
        bright({ text: '主演阵容', x: 16, height: 50, valign: 'middle', fontSize: 30, color: color.gold }),
        ...upTo(5).map((place) =>
          inner('component/PaiSheT_TX', { name: `icon${place}`, ...grid(place, { x: 66, y: 126, columns: 3, stepX: 122, stepY: 152 }), ...middle }),
        ),
      ),
      box(
        { name: 'box_attr', x: 20, y: 644, width: 680, height: 470 },
        panel({ width: 680, height: 470 }),
        note({ text: '剧本需求', x: 548, y: 14, height: 36, valign: 'middle' }),
        picture({ skin: skin('down'), x: 506, y: 22 }),
        ...upTo(5).map((type) => inner('component/PaiSheT_NLPJ', { name: `box_${type}`, x: 36, y: 52 + type * 80 })),
      ),
      press('继 续', { name: 'btn_close', x: 360, y: 1190, width: 360, height: 100 }),
    ],
    animations: {
      ani1: {
        tracks: {
          _sign: popAt(0),
          _poster: { ...popAt(4, 10), angle: [[4, -24], [16, -4, 'backOut']] },
          ...Object.fromEntries(upTo(5).map((place) => [`icon${place}`, popAt(7 + 2 * place, 7)])),
        },
      },
    },
  },

  'component/PaiSheT_NLPJ': {
    size: [608, 76],
    nodes: [
      picture({ name: 'image_icon', skin: 'ui/tongyong/item_0.png', y: 10, width: 56, height: 56 }),
      ink({ name: 'txt_name', longest: '气场', x: 68, width: 76, height: 74, valign: 'middle', fontSize: 30 }),
      label({ name: 'txt_num' }),
      bar({ name: 'pro', x: 150, y: 26, width: 428, height: 30, value: 0.7 }),
      box(
        { name: 'box0', x: 364, y: 8, anchorX: 0.5, width: 34, height: 22 },
        picture({ skin: skin('down') }),
      ),
    ],
  },

  PaiShe_PSMBDC: {
    nodes: [
      box(
        { name: 'box_win', width: 720, height: 1280, noInput: true },
        beams(360, 300, 1300),
        ...falling.papers,
      ),
      box(
        { name: '_paper', x: 360, y: 630, ...middle, width: 660, height: 880 },
        picture({ name: 'image_back', skin: 'ui/tongyong/tu_di8.png', width: 660, height: 880, solid: true }),
        ink({ name: 'lab_typer', longest: '我们非常完美地完成了目标！', x: 30, y: 76, width: 600, height: 56, ...centred, fontSize: 32, color: color.brown }),
        box(
          { name: 'box_target', x: 36, y: 150, width: 561, height: 160 },
          box(
            { name: 'box_attri', x: 280, anchorX: 0.5, width: 561, height: 130 },
            ...upTo(3).map(target),
          ),
        ),
        genre(320),
        expected(534),
        press('继 续', { name: 'btn_close', x: 330, y: 754, width: 340, height: 100 }),
      ),
      picture({ name: 'image_title', skin: 'ui/paishe/tu_psmbdc.png', x: 360, y: 190, ...middle }),
    ],
    animations: {
      ani1: { tracks: { _paper: popAt(0, 9), image_title: { y: [[0, 60], [6, 60], [15, 190, 'backOut']], alpha: [[0, 0], [6, 0], [10, 1]] } } },
      turn: turning,
      fall: { auto: true, tracks: falling.tracks },
    },
  },

  PaiShe_PSMBDC2: {
    nodes: [
      box(
        { name: '_paper', x: 360, y: 610, ...middle, width: 660, height: 600 },
        panel({ width: 660, height: 600 }),
        genre(90),
        expected(304),
        press('继 续', { name: 'btn_close', x: 330, y: 500, width: 340, height: 100 }),
      ),
      picture(
        { name: '_title', skin: skin('ribbon'), x: 360, y: 316, ...middle, width: 420, height: 84 },
        bright({ text: '类型心得', x: 20, width: 380, height: 78, ...centred, fontSize: 42 }),
      ),
    ],
    animations: { ani1: { tracks: { _paper: popAt(0, 9), _title: { y: [[0, 180], [6, 180], [15, 316, 'backOut']], alpha: [[0, 0], [6, 0], [10, 1]] } } } },
  },

  PaiShe_SQ: {
    nodes: [
      ground('set'),
      // The set where it was shot shimmers through the curtain.
      picture({ skin: 'ui/backdrop/gala.jpg', y: -160, width: 720, height: 1600, alpha: 0.82 }),
      box(
        { name: 'box1', width: 720, height: 1280, noInput: true },
        beams(360, 520, 1400, 0.7),
        ...wrapped.papers,
        ...party.map(([name, icon, x, y, angle]) =>
          picture({ name, skin: `ui/emoji/${icon}_150.png`, x, y, ...middle, angle, scaleX: x > 360 && icon === 'party-popper' ? -1 : 1 }),
        ),
        box(
          { name: '_clapper', x: 360, y: 560, ...middle, width: 360, height: 310 },
          picture({ skin: skin('slate'), y: 60 }),
          picture({ name: '_arm', skin: skin('slate_arm'), x: 24, y: 44, anchorX: 24 / 360, anchorY: 40 / 56 }),
        ),
        marquee(
          { name: '_sign', x: 360, y: 270, ...middle, width: 600, height: 190 },
          ink({ text: '杀 青 啦！', x: 30, y: 20, width: 540, height: 146, ...centred, fontSize: 88, color: '#c9234f' }),
        ),
      ),
      box(
        { name: 'box_ava', width: 720, height: 1280, noInput: true },
        figure({ name: 'image_avacom', x: 140, y: 1230, anchorX: 0.5, anchorY: 1, width: 240, height: 400, scaleX: 1.3, scaleY: 1.3 }),
        speech(
          { name: 'box_label', x: 262, y: 960, tail: 46, width: 450, height: 150 },
          ink({
            name: 'lab_typer', longest: '没关系，大师的第一部戏也没几个人看。', x: 28, y: 10, width: 394, height: 126, fontSize: 30, valign: 'middle',
            leading: 8, wordWrap: true,
          }),
        ),
      ),
      press('去看首映', { name: 'btn_close', x: 500, y: 1160, width: 330, height: 100 }),
    ],
    animations: {
      ani1: {
        events: { 12: 'clap' },
        tracks: {
          _clapper: {
            y: [[0, -260], [12, 560, 'sineIn'], [16, 520, 'sineOut'], [20, 560, 'sineIn']],
            angle: [[0, -40], [12, -10], [16, 8], [22, -6, 'backOut']],
          },
          // Open as it falls, it claps as it lands, and once more for joy.
          _arm: { angle: [[0, -34], [9, -34], [12, 0, 'sineIn'], [18, -24, 'sineOut'], [22, 0, 'sineIn']] },
        },
      },
      ani2: {
        tracks: {
          _sign: { scaleX: [[0, 2.4], [9, 1, 'backOut']], scaleY: [[0, 2.4], [9, 1, 'backOut']], alpha: [[0, 0], [4, 1]] },
          ...Object.fromEntries(
            party.map(([name, icon, x, y], place) => [
              name,
              {
                ...popAt(5 + 3 * place),
                ...(x > 360 && icon === 'party-popper' && { scaleX: [[8, 0], [16, -1, 'backOut']] }),
                x: [[5 + 3 * place, 360], [13 + 3 * place, x, 'sineOut']],
                y: [[5 + 3 * place, 560], [13 + 3 * place, y, 'sineOut']],
              },
            ]),
          ),
        },
      },
      turn: turning,
      fall: { auto: true, tracks: wrapped.tracks },
    },
  },

  PaiShe_BZ: {
    nodes: [
      box(
        { x: 360, y: 590, ...middle, angle: -2, width: 620, height: 760 },
        picture({ skin: skin('panel'), width: 620, height: 760, solid: true }),
        ink({ text: '星 河 日 报', y: 34, width: 620, height: 80, ...centred, fontSize: 60, color: color.brown }),
        ...[120, 130].map((y) => picture({ skin: skin('line'), x: 30, y, width: 560 })),
        picture(
          { skin: skin('tag_red'), x: 36, y: 150, width: 120, height: 42 },
          ink({ text: '头 条', width: 120, height: 38, ...centred, color: color.white }),
        ),
        picture({ skin: skin('inset'), x: 36, y: 206, width: 548, height: 296 }),
        poster({ width: 168, x: 160, y: 354, ...middle, angle: -4 }),
        ...[['camera-with-flash_150', 400, 296, 8], ['megaphone_120', 486, 416, -10]].map(([icon, x, y, angle]) =>
          picture({ skin: `ui/emoji/${icon}.png`, x: Number(x), y: Number(y), ...middle, angle: Number(angle) }),
        ),
        ink({ name: 'lab_typer', longest, x: 40, y: 516, width: 540, height: 220, fontSize: 32, leading: 12, wordWrap: true }),
      ),
      press('知道了', { name: 'btn_close', x: 360, y: 1080, width: 320 }),
    ],
  },

  PaiShe_BZ2: {
    nodes: [
      box(
        { x: 360, y: 560, ...middle, width: 480, height: 860 },
        picture({ skin: skin('dark_gold'), width: 480, height: 860, solid: true }),
        picture({ skin: skin('row'), x: 20, y: 56, width: 440, height: 750 }),
        picture({ skin: skin('pill'), x: 180, y: 18, width: 120, height: 24 }),
        picture({ skin: 'ui/icon/head_jizhe.png', x: 44, y: 84, width: 92, height: 92 }),
        ink({ text: '娱乐记者', x: 154, y: 84, height: 46, valign: 'middle', fontSize: 30 }),
        note({ text: '刚刚', x: 154, y: 130, height: 40, valign: 'middle' }),
        ink({ name: 'lab_typer', longest, x: 44, y: 192, width: 392, height: 190, fontSize: 30, leading: 8, wordWrap: true }),
        poster({ width: 176, x: 240, y: 538, ...middle }),
        picture({ skin: skin('line'), x: 40, y: 696, width: 400 }),
        ...['thumbs-up', 'red-heart', 'speech-balloon', 'face-with-tears-of-joy'].map((icon, place) =>
          picture({ skin: `ui/emoji/${icon}.png`, x: 62 + place * 98, y: 716 }),
        ),
      ),
      press('知道了', { name: 'btn_close', x: 360, y: 1080, width: 320 }),
    ],
  },
};
