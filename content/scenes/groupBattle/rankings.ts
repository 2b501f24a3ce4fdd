/*
 * Builds two pages of the group battle, the standings and the record of past fights, as trees of
 * named nodes, together with the row component that each page's list draws. Both pages start
 * hidden. In the standings, step lays out one place of the podium, and ranking stacks three of
 * them over the scrolling list, the own group's line and the tip about points. The lists name
 * their rows by component path, and scenes holds those rows under the same paths, so a path has to
 * change in both places.
 */
import {
  box, button, centred, color, figure, golden, ink, list, middle, note, panel, picture, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { podium, PODIUM, podiumRises } from '../groups/groupKit';
import { emblem, explained, FOOT, mask, TOP } from './battleKit';

// The points of all groups with the best three on a podium, and the battles of the past.

/** Where the list of the others begins, and the podium over it. */
const LIST = 404;
/**
 * Measured upwards from the list, so the podium keeps 8 above it: with LIST at 404 a podium 300
 * high would begin at 96. Both step and podiumMoves use this value, which keeps the drawn place
 * and the animated one the same.
 */
const PODIUM_TOP = LIST - PODIUM.height - 8;
/** The own group's line, above the foot. */
const OWN = 92;

/** A group on the podium with its points and likes. */
const step = (place: number): SceneNode =>
  podium(
    place, { box: 'box_rank_', icon: 'image_rank_icon', grade: 'image_rank_grade', name: 'txt_rank_name' }, PODIUM_TOP,
    picture({ name: `image_no_${place}`, skin: 'ui/emoji/chair_120.png', x: 108, y: 72, ...middle, width: 90, height: 90, alpha: 0.6, visible: false }),
    box(
      { name: `box_ji_${place}`, y: 200, width: 216, height: 34, noInput: true },
      ink({ name: `txt_ji_${place}`, longest: '评分：1600', width: 216, height: 34, ...centred, fontSize: type.small, color: color.brown }),
    ),
    box(
      { name: `box_zhan${place}`, x: 60, y: 234, width: 150, height: 50, clickThrough: true },
      button({ name: `btn_zhan${place}`, skin: 'ui/jituanzhan/btn_zan.png', states: 2, x: 30, y: 25, ...middle, width: 48, height: 48 }),
      ink({ name: `txt_zhan${place}`, longest: '9999', x: 62, y: 2, width: 88, height: 44, valign: 'middle', fontSize: type.note }),
    ),
  );

/**
 * Takes the same name prefix and the same top that step hands to podium. If one of the two changes
 * alone, the movement no longer fits the boxes that step has built.
 */
export const podiumMoves = podiumRises('box_rank_', PODIUM_TOP);

/**
 * The panel begins at 390, 14 above the list, and reaches 46 below FOOT. The list fills 404 to
 * 1064, about nine rows of 71. The tip's holder starts 270 above the own line and is 260 high, so
 * it ends 10 short of that line. The scoring in the tip is plain text: by its words a group that
 * beats three films and wins gets 100 + 300 + 300 = 700. New scoring rules need this text edited
 * too.
 */
export const ranking: SceneNode = box(
  { name: 'box_1', edge: 'top', width: 720, height: FOOT, visible: false },
  box({ name: 'box_1_rank', width: 720, height: LIST, clickThrough: true }, ...upTo(3).map(step)),
  panel({ name: 'image_1_bottom', edge: 'fill', y: LIST - 14, width: 720, height: FOOT - LIST + 60 }),
  box(
    { x: 14, y: LIST, width: 692, height: 660 },
    list('component/JiTuanZhanT_JF', { name: 'list_rank', edge: 'fill', longest: 9, width: 692, height: 660, columns: 1, elastic: 100 }),
  ),
  box(
    { name: 'box_no_rank', y: 560, width: 720, height: 240, noInput: true, visible: false },
    picture({ skin: 'ui/emoji/trophy_120.png', x: 360, y: 60, ...middle, alpha: 0.8 }),
    note({ name: 'txt_rank_desc', longest: '快开始集团战吧！', y: 136, width: 720, height: 50, ...centred, fontSize: type.body }),
  ),
  box(
    { name: 'box_jifen', edge: 'bottom', y: FOOT - OWN, width: 720, height: OWN, clickThrough: true },
    picture({ skin: skin('row_gold'), x: 14, width: 692, height: 82 }),
    ink({ name: 'txt_my_rank', longest: '我的集团：未上榜', x: 40, width: 300, height: 78, valign: 'middle' }),
    ink({ name: 'txt_my_jifen', longest: '评分：1600', x: 340, width: 270, height: 78, align: 'right', valign: 'middle', color: color.brown }),
    button({ name: 'btn_jifen_tips', skin: skin('help'), x: 660, y: 40, ...middle }),
  ),
  box(
    { edge: 'bottom', x: 0, y: FOOT - OWN - 270, width: 720, height: 260, clickThrough: true },
    mask('img_jifen_mask'),
    explained('box_jifen_tip', '每场集团战后，按评分重新排名。\n参战得100分，每打败一部影片得100分，获胜再得300分。\n每期可以给前三名里的一个集团点赞，有钻石拿~', { x: 700, y: 260, anchorY: 1, height: 250 }),
  ),
);

/**
 * Positions count from TOP, so the negative ones reach above it. The panel runs from TOP - 34 to
 * FOOT + 40, and the list lies inside it from TOP - 16 to FOOT - 6. For a group without battles
 * there is box_h_no, hidden at first: its figure is anchored at the feet, at 520, and so stands 30
 * above the note whatever its height.
 */
export const history: SceneNode = box(
  { name: 'box_2', edge: 'top', y: TOP, width: 720, height: FOOT - TOP, clickThrough: true, visible: false },
  panel({ name: 'image_2_bottom', edge: 'fill', y: -34, width: 720, height: FOOT - TOP + 74 }),
  box(
    { x: 14, y: -16, width: 692, height: FOOT - TOP + 10 },
    list('component/JiTuanZhanT_LS', { name: 'list_history', edge: 'fill', longest: 5, width: 692, height: FOOT - TOP + 10, columns: 1, elastic: 100 }),
  ),
  box(
    { name: 'box_h_no', y: 20, width: 720, height: 640, noInput: true, visible: false },
    figure({ name: 'image_ava', x: 360, y: 520, anchorX: 0.5, anchorY: 1, width: 240, height: 420 }),
    note({ text: '还没有打过集团战，快叫上大家报名吧~', y: 550, width: 720, height: 50, ...centred, fontSize: type.body }),
  ),
);

/**
 * Rows are as wide as their lists, 692, and a little taller than their picture, which makes the
 * gap between them: 71 against 67 for the points, 148 against 140 for the history. In the points
 * row box_ani lies over the plain background but under the texts, so showing it turns the row gold
 * without hiding a word. Its glow goes from 0.35 to 1 and back in 60 frames; equal first and last
 * values let the loop run without a jump.
 */
export const scenes: Scenes = {
  'component/JiTuanZhanT_JF': {
    size: [692, 71],
    nodes: [
      picture({ name: 'image_bg', skin: 'ui/tongyong/kuang5_1.png', x: 2, width: 688, height: 67 }),
      box(
        { name: 'box_ani', width: 692, height: 71, visible: false, noInput: true },
        picture({ skin: skin('row_gold'), x: 2, width: 688, height: 67 }),
        picture({ name: '_glow', skin: skin('glow_gold'), x: 346, y: 34, ...middle, width: 680, height: 90 }),
      ),
      ink({ name: 'txt_rank', longest: '100', x: 10, width: 74, height: 65, ...centred, fontSize: 32 }),
      emblem('', { x: 96, y: 8, size: 52 }),
      ink({ name: 'txt_name', longest: '爆米花大王集团', x: 166, width: 300, height: 65, valign: 'middle', fontSize: 26 }),
      ink({ name: 'txt_jifen', longest: '1600', x: 470, width: 196, height: 65, align: 'right', valign: 'middle', fontSize: 30, color: color.brown }),
    ],
    animations: { ani1: { loop: true, length: 60, tracks: { _glow: { alpha: [[0, 0.35], [30, 1, 'sineInOut'], [60, 0.35, 'sineInOut']] } } } },
  },

  'component/JiTuanZhanT_LS': {
    size: [692, 148],
    nodes: [
      picture({ skin: skin('row'), x: 2, width: 688, height: 140 }),
      picture({ name: 'image_flag', skin: 'ui/jituan/hud_sheng.png', x: 66, y: 68, ...middle, width: 92, height: 92 }),
      ink({ name: 'txt_id', longest: '20', x: 122, y: 14, width: 60, height: 44, ...centred, fontSize: 32 }),
      note({ name: 'txt_date', longest: '12月30日', x: 186, y: 14, width: 180, height: 44, valign: 'middle' }),
      ink({ name: 'txt_rival', longest: '对手：爆米花大王集团', x: 136, y: 63, width: 360, height: 44, valign: 'middle', fontSize: 26 }),
      note({ text: '我方', x: 500, y: 10, width: 60, height: 50, valign: 'middle', fontSize: type.small }),
      golden({ name: 'txt_jifen', longest: '1600', x: 556, y: 10, width: 116, height: 50, align: 'right', valign: 'middle', fontSize: 32 }),
      note({ name: 'txt_rival_jifen', longest: '1600', x: 556, y: 72, width: 116, height: 44, align: 'right', valign: 'middle', fontSize: 28 }),
    ],
  },
};
