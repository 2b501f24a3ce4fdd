/*
 * Builds three dialogs around a battle: the rival that was found, the order of the films, and the
 * result. Nodes and animations meet only by name: a track moves the node that bears its name, so a
 * node and its track must be renamed together. The result has one animation for victory and one
 * for defeat, both made by ending(), which counts the seal, the points and the winners from the
 * frame SEAL.
 */
import {
  beams, box, bright, centred, closeArea, closeButton, color, confetti, figure, golden, ink, list, middle, panel, picture, pill, press, ribbon, skin, speech,
  tapAnywhere, tapArea, tapHint, type, upTo, type Animation, type Moves, type SceneNode, type Scenes,
} from '../kit';
import { emblem, sides } from './battleKit';

// Around the battle: the rival is found, the order is set, the result is there.

// ---- The rival ------------------------------------------------------------------------------------------------------------------

const BAND = 580;
/**
 * Emblem and figure share one centre line: 106 + 132 / 2 = 172, measured from x. The figure is 400
 * high and stands on y 560 of a box only 380 high, so the clipping leaves its upper 220 and cuts
 * the legs at the lower edge of the band.
 */
const found = (n: 0 | 1, x: number): SceneNode[] => [
  emblem(n, { x: 106 + x, y: 66, size: 132 }),
  box(
    { x, y: 200, width: 340, height: BAND - 200, clipped: true },
    figure({ name: `image_figure${n}`, x: 172, y: 560, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
  ),
];
/**
 * Kept apart from found() so that the scene can put the names after the shade at the foot of the
 * band; inside the halves they would lie under it. For the same reason they stand still while the
 * halves slide in.
 */
const naming = (n: 0 | 1, x: number): SceneNode =>
  bright({ name: `txt_name${n}`, longest: '爆米花大王集团LV.16', x, y: 516, width: 352, height: 50, ...centred, fontSize: type.body });
/**
 * With BAND as height the halves end where the band ends. The rival's 50 comes on top of the
 * half's own 320, so its figure is centred at 320 + 50 + 172 = 542, close to the centre of its
 * name, 368 + 352 / 2 = 544.
 */
const match = sides(found(0, 0), found(1, 50), BAND);
/**
 * Made once and kept, because the scene needs both parts of the same result: the papers as nodes
 * and the tracks that move them.
 */
const papers = confetti(8);

// ---- The result -----------------------------------------------------------------------------------------------------------------

/** Frames at which the seal falls, and both groups come to rest. */
const SEAL = 20;

/**
 * x is the centre of the plate, not its left edge: 190 and 530 give plates from 35 to 345 and from
 * 375 to 685. The tracks of _group0 and _group1 in ending() come to rest at the same two numbers,
 * so a new place has to be entered there too, or the plate slides back to the old one.
 */
const group = (n: 0 | 1, x: number, ...points: SceneNode[]): SceneNode =>
  box(
    { name: `_group${n}`, x, y: 590, ...middle, width: 310, height: 390, noInput: true },
    picture({ skin: skin(n ? 'dark' : 'dark_gold'), width: 310, height: 390 }),
    emblem(n, { x: 80, y: 40, size: 150 }),
    bright({ name: `txt_name${n}`, longest: '爆米花大王集团', x: 10, y: 206, width: 290, height: 44, ...centred }),
    ...points,
  );
/**
 * ending() lets the numbers pop up by name, the own group's at frame 24 and the rival's at 27, so
 * that they are read one after the other.
 */
const points = (n: 0 | 1): SceneNode[] => [
  bright({ text: '积分', y: 262, width: 310, height: 36, ...centred, fontSize: type.note }),
  golden({ name: `txt_num${n}`, longest: '1600', y: 296, width: 310, height: 70, ...centred, fontSize: 54 }),
];

/** Falls into its place from above the page, and everything feels it. */
const fall = (at: number, from: number): Moves => ({
  scaleX: [[0, from], [at, from], [at + 6, 1, 'quadIn'], [at + 8, 1.06, 'sineOut'], [at + 12, 1, 'sineInOut']],
  scaleY: [[0, from], [at, from], [at + 6, 1, 'quadIn'], [at + 8, 0.96, 'sineOut'], [at + 12, 1, 'sineInOut']],
  alpha: [[0, 0], [at, 0], [at + 3, 1]],
});
/** The end of a battle in 1.2 seconds: groups, then the seal, then the points. */
const ending = (seal: string, more: Animation['tracks'] = {}): Animation => ({
  length: 36,
  events: { [SEAL]: 'seal' },
  tracks: {
    _group0: { x: [[0, -200], [10, 190, 'backOut']] },
    _group1: { x: [[0, 920], [10, 530, 'backOut']] },
    [seal]: { visible: [[0, true]], ...fall(SEAL - 6, 3) },
    txt_num0: { scaleX: [[0, 0], [SEAL + 4, 0], [SEAL + 12, 1, 'backOut']], scaleY: [[0, 0], [SEAL + 4, 0], [SEAL + 12, 1, 'backOut']] },
    txt_num1: { scaleX: [[0, 0], [SEAL + 7, 0], [SEAL + 15, 1, 'backOut']], scaleY: [[0, 0], [SEAL + 7, 0], [SEAL + 15, 1, 'backOut']] },
    box_gain: { scaleX: [[0, 0], [SEAL + 8, 0], [SEAL + 16, 1, 'backOut']], scaleY: [[0, 0], [SEAL + 8, 0], [SEAL + 16, 1, 'backOut']] },
    _winners: { y: [[0, 60], [SEAL, 60], [SEAL + 8, -20, 'sineOut'], [SEAL + 14, 0, 'quadIn']], alpha: [[0, 0], [SEAL, 0], [SEAL + 4, 1]] },
    ...more,
  },
});

/**
 * Starts hidden; the track in ending() makes it visible at frame 0, yet its alpha stays 0 until
 * frame 14, when it starts to fall from three times its size. It lands at 20, which is SEAL. The
 * ribbon comes after the flag and covers its lower edge, from y 176 to 205.
 */
const seal = (name: string, flag: string, words: string, ribbonSkin: string): SceneNode =>
  box(
    { name, x: 360, y: 230, ...middle, width: 460, height: 260, noInput: true, visible: false },
    picture({ skin: `ui/jituan/${flag}.png`, x: 230, y: 100, ...middle, width: 210, height: 210 }),
    picture({ skin: skin(ribbonSkin), y: 176, width: 460, height: 84 }, bright({ text: words, width: 460, height: 78, ...centred, fontSize: type.title })),
  );

/**
 * In the first dialog _versus is copied with a new place and size but keeps its name, so the track
 * of match still finds it; that track changes only the scale. In the result, box_pi and txt_no
 * take the same place, so one must be hidden while the other shows. _lost lies in box_fail, which
 * is hidden as well and which no track shows: it has to be made visible besides playing shibai. If
 * SEAL grows, the length of 36 must grow too, since box_gain comes to rest at SEAL + 16 = 36.
 */
export const scenes: Scenes = {
  JiTuanZhan_PPJG: {
    nodes: [
      closeArea(),
      ...tapAnywhere(
        picture({ skin: skin('white'), y: 282, width: 720, height: 8 }),
        box(
          { y: 290, width: 720, height: BAND, clipped: true },
          ...match.nodes.map((node) => (node.props.name === '_versus' ? { ...node, props: { ...node.props, y: 330, width: 230, height: 168 } } : node)),
          picture({ skin: skin('shade_up'), y: BAND - 150, width: 720, height: 150 }),
          naming(0, 0),
          naming(1, 368),
          ...papers.papers,
        ),
        picture({ skin: skin('white'), y: 290 + BAND, width: 720, height: 8 }),
        ribbon('匹配成功', { x: 190, y: 246, width: 340 }),
        picture({ skin: skin('pill_light'), x: 90, y: 916, width: 540, height: 84 }),
        ink({ name: 'txt_desc', longest: '我们比起对方仿佛更占优势', x: 90, y: 916, width: 540, height: 80, ...centred }),
      ),
      tapHint(),
    ],
    animations: { honglan: { length: 18, tracks: match.tracks }, fall: { auto: true, tracks: papers.tracks } },
  },

  JiTuanZhan_BS: {
    nodes: [
      panel({ x: 24, y: 110, width: 672, height: 1096 }),
      ribbon('', { name: 'txt_title', longest: '选中需要移动的影片', x: 130, y: 68, width: 460 }),
      closeButton({ x: 684, y: 122 }),
      picture({ skin: skin('inset'), x: 44, y: 246, width: 632, height: 804 }),
      box(
        { x: 60, y: 256, width: 600, height: 784 },
        list('component/JiTuanZhanT_BS', {
          name: 'list_bu', longest: 16, width: 600, height: 784, columns: 4, spaceX: 8, elastic: 100, bar: 'auto', barSkin: 'ui/tongyong/vscrollbar_2.png',
        }),
      ),
      ink({ name: 'txt_piao', longest: '总票房:9999.9万', x: 60, y: 1056, width: 320, height: 44, valign: 'middle', color: color.brown }),
      ink({ name: 'txt_num', longest: '参战人数：12/15', x: 380, y: 1056, width: 280, height: 44, align: 'right', valign: 'middle' }),
      press('确定布阵', { name: 'btn_enter', x: 360, y: 1150, width: 320 }),
      speech(
        { name: 'box_hint', x: 172, y: 263, tail: 60, width: 290, height: 58, visible: false },
        ink({ name: 'txt_hint', longest: '选择需要移动的位置', width: 290, height: 52, ...centred, fontSize: type.note }),
      ),
    ],
  },

  JiTuanZhan_JS: {
    nodes: [
      tapArea('btn_close1'),
      ...tapAnywhere(
        { ...beams(360, 230, 900, 0.8), props: { ...beams(360, 230, 900, 0.8).props, name: 'image_guang' } },
        group(0, 190, ...points(0)),
        group(
          1,
          530,
          box({ name: 'box_pi', width: 310, height: 390 }, ...points(1)),
          bright({ name: 'txt_no', text: '没有得分', y: 290, width: 310, height: 60, ...centred, fontSize: 30, visible: false }),
        ),
        picture({ name: '_versus', skin: 'ui/shichangbu/versus.png', x: 360, y: 570, ...middle, width: 170, height: 124, noInput: true }),
        pill(
          { name: 'box_gain', x: 360, y: 842, ...middle, width: 430, height: 76 },
          picture({ skin: 'ui/icon/item_95.png', x: 46, y: 6, width: 60, height: 60 }),
          bright({ text: '集团股份', x: 114, width: 150, height: 72, valign: 'middle', fontSize: 30 }),
          golden({ name: 'txt_gain', longest: '+600', x: 262, width: 140, height: 72, valign: 'middle', fontSize: 40 }),
        ),
        // The winners jump onto their stage.
        box(
          { name: 'box_winners', y: 890, width: 720, height: 290, noInput: true },
          picture({ skin: skin('podium'), x: 20, y: 170, width: 680, height: 124 }),
          box(
            { name: '_winners', width: 720, height: 240 },
            ...upTo(5).map((place) => figure({ name: `image_winner${place}`, x: 360, y: 226, anchorX: 0.5, anchorY: 1, width: 120, height: 220 })),
          ),
        ),
        seal('_won', 'hud_sheng', '集团战获胜', 'ribbon_pink'),
        box({ name: 'box_fail', width: 720, height: 560, noInput: true, visible: false }, seal('_lost', 'hud_bai', '惜败，下次再来', 'ribbon')),
      ),
      tapHint(),
    ],
    animations: {
      ani1: ending('_won', { image_guang: { alpha: [[0, 0], [SEAL, 0], [SEAL + 8, 0.8]] } }),
      shibai: ending('_lost'),
      ani3: { loop: true, length: 72, tracks: { image_guang: { angle: [[0, 0], [72, 20]] } } },
    },
  },
};
