/*
 * Lays out the stage on which a battle is replayed and the animations that play on it. The
 * builders take a side, 'm' for the lower half and 't' for the upper, and put that letter into the
 * node names; the animation builders form the same names again, so a renamed node needs its track
 * renamed as well. Directors and cards sit inside _field, which the camera moves, while headers,
 * queues and marks lie outside it and keep still. The positions in NEXT, STAGE and MEETING tie
 * layout and movement together.
 */
import { camera, clash, flash, lights } from '../clash';
import {
  box, bright, centred, color, digits, figure, filmPoster, golden, ground, ink, inner, lettering, list, middle, picture, pill, playerHead, press, progressBar,
  skin, type, upTo, type Animation, type Moves, type Place, type SceneNode, type Scenes,
} from '../kit';
import { emblem } from './battleKit';

// A battle of groups as it was fought: the rival above, the own group below, the films on the stage in between.

type Side = 'm' | 't';

/** Where cards lie on the page; others fly there and away. */
const NEXT = { m: { x: 570, y: 961 }, t: { x: 570, y: 147 } };
/**
 * Upper left corners of cards 106 by 159, so their middles lie at about (360, 784) and (360, 482).
 * MEETING is the point halfway between, 633, written out by hand like the ways in fighter. Whoever
 * moves a card here has to work out both again.
 */
const STAGE = { m: { x: 307, y: 704 }, t: { x: 307, y: 402 } };

/**
 * Stroke colours that tell the two sides apart in the names and in the line of numbers beside the
 * stage.
 */
const outline = { m: color.deep, t: '#5c0618' };
/**
 * The position in this array is the tool's number, which also goes into the names box_my_buff0,
 * box_t_buff0 and so on. Another order would put a picture on a different tool's count. Number 2,
 * the fire, stands at x 140 below and 136 above.
 */
const tools = ['chart-increasing', 'seat', 'fire'];

/** The films still to come, the next one beside its card: the list is laid the other way round. */
const queue = (side: Side, cell: string): SceneNode =>
  list(cell, {
    name: `list_${side}`, longest: 5, x: 556, y: NEXT[side].y + 26, width: 410, height: 112, rows: 1, direction: 'across', spaceX: 8, bar: 'none', scaleX: -1,
    noInput: true,
  });

/** A poster with the film's title over its lower part: in letters a little narrower than others, so that five stand within the frame. */
const titled = (title: string, names: Parameters<typeof filmPoster>[0] = {}): SceneNode[] => [
  filmPoster(names),
  lettering({ name: title, x: 53, y: 97, height: 55, scaleX: 0.92, bold: true }, type.small),
];

/** What a group has, above or below the stage. */
const group = (side: Side): SceneNode[] => {
  // The green tag goes to x + 7, y - 24, exactly where the gold tag lies within the next card's
  // box. Coming later, it covers the gold one when shown. It is a box of its own, so it can stand
  // there while the next card is hidden.
  const { x, y } = NEXT[side];
  // Page height of the row with box office, films left and tools, on the side of the cards that
  // faces the stage. The box office text is a child of the next card's box, hence line - y: 898 -
  // 961 = -63 puts it above the lower card, 320 - 147 = 173 puts it 14 under the upper one. As a
  // child it also slides in with the card.
  const line = side === 'm' ? 898 : 320;
  return [
    queue(side, side === 'm' ? 'component/JiTuanZhanT2_3' : 'component/JiTuanZhanT2_1'),
    box(
      { name: `box_${side}_next`, x, y, width: 106, height: 159, noInput: true },
      picture({ skin: skin('glow_gold'), x: 53, y: 80, ...middle, width: 230, height: 280 }),
      ...titled(`txt_${side}_next_film`, { icon: `image_${side}_next`, frame: `image_${side}_next_kuang` }),
      picture({ skin: skin('tag_gold'), x: 7, y: -24, width: 92 }, bright({ text: '下一部', width: 92, height: 33, ...centred, fontSize: type.small })),
      bright({
        name: `txt_${side}_next_piao`, longest: '票房：9999.9万', x: -90, y: line - y, width: 226, height: 36, align: 'right', valign: 'middle',
        fontSize: type.note, color: color.gold, strokeColor: outline[side],
      }),
    ),
    box(
      { name: `box_${side}_next1`, x: x + 7, y: y - 24, width: 92, height: 36, noInput: true, visible: false },
      picture({ skin: skin('tag_green'), width: 92 }, bright({ text: '守擂中', width: 92, height: 33, ...centred, fontSize: type.small })),
    ),
    bright({
      name: `txt_${side}_left`, longest: '剩余：12/15', x: 300, y: line, width: 190, height: 36, align: 'right', valign: 'middle', fontSize: type.note,
      strokeColor: outline[side],
    }),
    ...upTo(3).map((tool) =>
      box(
        { name: `box_${side === 'm' ? 'my' : 't'}_buff${tool}`, x: (side === 'm' ? 40 : 36) + 50 * tool, y: line - 4, width: 46, height: 46 },
        picture({ skin: skin('cell'), width: 46, height: 46 }),
        picture({ skin: `ui/emoji/${tools[tool]}_40.png`, x: 3, y: 2 }),
        bright({
          name: `txt_${side === 'm' ? 'my' : 't'}_buff${tool}`, longest: 'x6', y: 22, width: 44, height: 28, align: 'right', valign: 'middle',
          fontSize: type.small,
        }),
      ),
    ),
  ];
};

/**
 * Carries no x of its own and so rests at 0, where the track in chuchang ends. That track starts
 * at -500, which hides the full width of 480 beyond the left edge. A wider header needs a start
 * further out.
 */
const header = (side: Side, place: Place): SceneNode =>
  box(
    { name: `_group_${side}`, width: 480, height: 120, noInput: true, ...place },
    emblem('', { grade: `image_${side}_grade`, icon: `image_${side}_icon`, x: 18, y: 12, size: 100 }),
    bright({ name: `txt_${side}_name`, longest: '爆米花大王集团', x: 136, y: 32, width: 330, height: 60, valign: 'middle', fontSize: 38, strokeColor: outline[side] }),
  );

/** Whose film is on the stage, or comes next: in full length, over a tag with face and name. */
const director = (side: Side): SceneNode =>
  box(
    { name: `box_${side}_director`, x: side === 'm' ? 500 : 16, y: side === 'm' ? 624 : 404, width: 204, height: 262, noInput: true, visible: false },
    picture({ skin: skin('podium'), x: 32, y: 192, width: 140, height: 34 }),
    figure({ name: `image_${side}_figure`, x: 2, width: 200, height: 210 }),
    pill({ y: 218, width: 204 }, bright({ name: `txt_${side}_own`, longest: '喊卡太早了', x: 48, width: 148, height: 43, ...centred, fontSize: type.small })),
    playerHead({ name: `image_${side}_head`, size: 52, x: -2, y: 212 }),
  );

/** The film on the stage, and what it has left. */
const card = (side: Side): SceneNode => {
  // The two cards are laid out crosswise: the lower one has its bar on the left and the winning
  // streak at its right edge, the upper one the reverse. The directors stand on the side away from
  // the bar, so bar and figure do not collide.
  const own = side === 'm';
  // Counted from the card's left edge. On the page the lower bar covers 22 to 292 and the upper
  // one 437 to 707, on either side of the poster at 307 to 413.
  const bar = own ? -285 : 130;
  return box(
    { name: `box_${side}_card`, ...STAGE[side], width: 106, height: 159, noInput: true, visible: false },
    box(
      { x: bar, y: 92, width: 270, height: 46 },
      progressBar({ name: `pro_${side}`, skin: skin(own ? 'filling_green' : 'filling'), groove: skin('groove'), width: 270, height: 42, value: 1 }),
      bright({ name: `txt_${side}_pro`, longest: '9999.9万/9999.9万', width: 270, height: 40, ...centred, fontSize: type.note }),
    ),
    box(
      { name: `_poster_${side}`, x: 53, y: 80, ...middle, width: 106, height: 159 },
      ...titled(`txt_${side}_film`, { icon: `image_${side}_card`, frame: `image_${side}_card_kuang` }),
    ),
    box(
      { name: `box_${side}_win`, x: own ? 116 : -10, y: 30, ...middle, width: 200, height: 190, visible: false },
      picture({ name: `_flame_${side}`, skin: 'ui/emoji/fire_120.png', x: 100, y: 86, ...middle, width: 170, height: 170 }),
      digits({ name: `clip_${side}_win`, skin: 'ui/duanwei/clip_1.png', longest: '3', x: 76, y: 70, ...middle, value: '1' }),
      bright({ text: '连胜', x: 100, y: 76, width: 90, height: 50, valign: 'middle', fontSize: 34, strokeColor: '#8a1010' }),
    ),
  );
};

/** What a film has lost, and marks that stay on the stage after a duel. */
const marks = (side: Side): SceneNode[] => {
  // These nodes are placed on the page itself and not inside the card, so hiding the card leaves
  // them standing and the camera does not shake them. The lost amount is centred over the bar of
  // its side: 158 against a bar from 22 to 292, 572 against one from 437 to 707.
  const own = side === 'm';
  // Page coordinates of the card, from which the marks find its middle. The words of the tool are
  // 300 by 120, so x - 97 and y + 20 give 210 + 150 = 360 across and y + 80 down, the centre of
  // the poster.
  const { x, y } = STAGE[side];
  return [
    box(
      { name: `box_${side}_count`, x: own ? 432 : 200, y: y + 110, width: 90, height: 56, noInput: true, visible: false },
      picture({ skin: 'ui/emoji/fire_50.png', y: -2 }),
      bright({
        name: `txt_${side}_count`, longest: '12', x: 44, width: 50, height: 52, valign: 'middle', fontSize: 34, color: color.gold, strokeColor: '#8a1010',
      }),
    ),
    picture(
      { name: `image_${side}_max`, skin: skin('tag_red'), x: x + 53, y: y + 134, ...middle, width: 170, height: 50, angle: -6, noInput: true, visible: false },
      bright({ text: '功成身退', width: 170, height: 46, ...centred }),
    ),
    inner('component/JiTuanZhanT2_LianSheng', { name: `view_${side}_ls`, x: x - 97, y: y + 20, visible: false }),
    golden({
      name: `txt_${side}_sub`, longest: '-9999.9万', x: own ? 158 : 572, y: y + 40, ...middle, width: 300, height: 80, ...centred, fontSize: 54,
      color: color.white, strokeColor: '#b3102e', noInput: true, visible: false,
    }),
  ];
};

/** A tool explains itself. */
const tip = (name: string, x: number, y: number): SceneNode =>
  box(
    { name: `box_${name}_tip`, x, y, anchorY: 1, width: 300, height: 64, noInput: true, visible: false },
    picture({ skin: skin('bubble'), width: 300, height: 64 }),
    ink({ name: `txt_${name}_tip`, longest: '当前票房加成+30%', width: 300, height: 58, ...centred, fontSize: type.note }),
  );

/** A number bursts in, stands, rises and fades: 0.8 seconds. */
const lost = (side: Side): Animation => {
  // Has to equal the height that marks gives the same text, 744 below and 442 above, or the number
  // would jump as the animation begins. It holds there until frame 15, then climbs 90 while it
  // fades from frame 17. The text starts out hidden, which is why the first key makes it visible.
  const y = STAGE[side].y + 40;
  return {
    length: 24,
    tracks: {
      [`txt_${side}_sub`]: {
        visible: [[0, true]], scaleX: [[0, 2.2], [3, 1, 'quadIn']], scaleY: [[0, 2.2], [3, 1, 'quadIn']], alpha: [[0, 1], [17, 1], [24, 0]],
        y: [[0, y], [15, y], [24, y - 90, 'quadIn']],
      },
    },
  };
};
/** A winner's poster stays larger until the next round. */
const GREAT = 1.3;
/**
 * One set of keys for both axes keeps the poster's proportions. In won it grows to GREAT, and ju
 * begins at the same GREAT and brings it back to 1 by frame 9, so there is no jump between the
 * two.
 */
const bigger = (keys: NonNullable<Moves['scaleX']>): Moves => ({ scaleX: keys, scaleY: keys });

/** The winner's flame shoots up, and the number bursts: 0.7 seconds. */
const won = (side: Side): Animation => ({
  length: 21,
  tracks: {
    [`box_${side}_win`]: { scaleX: [[0, 0.3], [7, 0.8, 'backOut'], [12, 0.7]], scaleY: [[0, 0], [7, 0.9, 'backOut'], [12, 0.7]], alpha: [[0, 0], [3, 1]] },
    [`clip_${side}_win`]: { scaleX: [[0, 0], [6, 0], [11, 0.85, 'backOut']], scaleY: [[0, 0], [6, 0], [11, 0.85, 'backOut']] },
    [`_flame_${side}`]: { angle: [[0, 0], [7, -5], [12, 5], [17, -3], [21, 0]] },
    [`_poster_${side}`]: bigger([[0, 1], [8, GREAT, 'backOut']]),
  },
});

/** Falls from three times its size. */
const slam = (at: number): Moves => ({ scaleX: [[at, 3], [at + 5, 1, 'quadIn']], scaleY: [[at, 3], [at + 5, 1, 'quadIn']] });

/** Where the two films meet, in the field; and the way of each to there. */
const MEETING = { x: 360, y: 633 };
/**
 * Repeats the poster's resting place inside its card, 53 and 80, and must follow if card changes
 * it. The lower poster goes up 66, from 784 to 718, the upper one down from 482 to 548. Both
 * middles then lie 85 from the meeting point, which leaves 11 between two posters 159 high. The 8
 * sideways sets them slightly apart.
 */
const fighter = (side: Side) => ({ name: `_poster_${side}`, x: 53, y: 80, way: side === 'm' ? { x: 8, y: -66 } : { x: -8, y: 66 } });

/**
 * The sign of the round overshoots to 1.4, holds for three frames so that it can be read, and
 * settles at its true size on frame 15, the last of ju. A shorter ju would cut it off while still
 * too large.
 */
const swell: Moves['scaleX'] = [[0, 0.2], [6, 1.4, 'backOut'], [9, 1.4], [15, 1, 'sineInOut']];

/**
 * In chuchang the versus sign starts to fall at 16 and lands five frames later, so flash and
 * camera are both given 21; shift one and the other two must follow. The next cards wait at 760,
 * outside the page of 720, and stop at NEXT. The numbers at the end of the names cross over:
 * piaozi1 is the loss of 'm' and liansheng1 the win of 't', so equal numbers belong to the same
 * outcome. In the queues, a cell of 74 plus a gap of 8 makes 410 for five films.
 */
export const scenes: Scenes = {
  JiTuanZhan_2: {
    nodes: [
      ground('arena'),
      box(
        { name: '_field', x: 360, y: 640, ...middle, width: 720, height: 1280, noInput: true },
        director('t'),
        director('m'),
        card('t'),
        card('m'),
        ...lights(MEETING),
      ),
      header('t', { y: 10 }),
      header('m', { y: 1150 }),
      ...group('t'),
      ...group('m'),
      ...marks('t'),
      ...marks('m'),
      picture({ name: '_versus', skin: 'ui/shichangbu/versus.png', x: 360, y: 632, ...middle, width: 220, height: 160, noInput: true, alpha: 0 }),
      box(
        { name: 'box_vs', x: 360, y: 632, ...middle, width: 220, height: 66, noInput: true, visible: false },
        picture({ skin: skin('ribbon'), width: 220, height: 66 }),
        bright({ name: 'txt_vs', longest: '第12局', width: 220, height: 62, ...centred, fontSize: 34 }),
      ),
      tip('t', 36, 314),
      tip('my', 40, 892),
      press('跳 过', { name: 'btn_skip', edge: 'bottom', kind: 'blue', x: 598, y: 1212, width: 196, height: 84, visible: false }),
    ],
    animations: {
      chuchang: {
        length: 36,
        tracks: {
          _group_t: { x: [[0, -500], [9, 0, 'sineOut']] },
          _group_m: { x: [[0, -500], [9, 0, 'sineOut']] },
          list_t: { alpha: [[0, 0], [6, 0], [14, 1]] },
          list_m: { alpha: [[0, 0], [6, 0], [14, 1]] },
          box_t_next: { x: [[0, 760], [6, 760], [14, NEXT.t.x, 'backOut']] },
          box_m_next: { x: [[0, 760], [6, 760], [14, NEXT.m.x, 'backOut']] },
          _versus: { ...slam(16), alpha: [[0, 0], [16, 0], [18, 1], [28, 1], [36, 0]] },
          ...flash(21),
          _field: camera(21),
        },
      },
      ju: {
        length: 15,
        tracks: {
          box_vs: { scaleX: swell, scaleY: swell },
          ...Object.fromEntries((['m', 't'] as const).map((side) => [`_poster_${side}`, bigger([[0, GREAT], [9, 1, 'sineInOut']])])),
        },
      },
      duikang: clash(fighter('m'), fighter('t'), MEETING),
      piaozi1: lost('m'),
      piaozi2: lost('t'),
      liansheng1: won('t'),
      liansheng2: won('m'),
    },
  },

  // Films that are still to come. Their list runs the other way, so they are turned back.
  ...Object.fromEntries(
    ['component/JiTuanZhanT2_1', 'component/JiTuanZhanT2_3'].map((name) => [
      name, { size: [74, 112] as [number, number], nodes: [box({ x: 74, width: 74, height: 112, scaleX: -1 }, filmPoster({ x: 6, y: 9, width: 62 }))] },
    ]),
  ),

  // A film that flies onto the stage or off it.
  'component/JiTuanZhanT2_2': { size: [106, 159], nodes: titled('txt_film') },

  // A tool lets the film stay: its words slam over the card.
  'component/JiTuanZhanT2_LianSheng': {
    size: [300, 120],
    nodes: [
      picture({ name: '_glow', skin: skin('glow_gold'), x: 150, y: 60, ...middle, width: 360, height: 220, noInput: true }),
      box(
        { name: '_words', x: 150, y: 60, ...middle, width: 300, height: 84, noInput: true },
        picture({ skin: skin('ribbon_pink'), width: 300, height: 84 }),
        golden({ text: '久战不败', width: 300, height: 78, ...centred, fontSize: 46 }),
      ),
    ],
    animations: {
      liansheng: {
        length: 27,
        tracks: { _words: { ...slam(0), angle: [[0, 0], [5, -6]], alpha: [[0, 0], [2, 1], [22, 1], [27, 0]] }, _glow: { alpha: [[0, 0], [5, 1], [27, 0]] } },
      },
    },
  },
};
