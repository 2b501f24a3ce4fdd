/*
 * Draws a group's home screen and the three small animated components placed on it. The pieces are
 * built as constants while the module loads, from the small details up: battle and rooms go into
 * the house, house, street and task strip into the home, and the scene table stacks that with the
 * ranking, the members and the group's card. Animations find their nodes by name, so a track key
 * such as `_car1` and the `name` of its picture have to change together. Components are placed by
 * path, and that path must equal their key in the scene table.
 */
import {
  bar, bright, box, button, centred, color, foot, footTabs, ground, ink, inner, middle, picture, redDot, richInk, skin, type, type Scenes, type SceneNode,
} from '../kit';
import { members } from './members';
import { ranking, rising } from './ranking';

// The home of a group: its house, where each room leads to something that the members do together.

/** Rooms as they are drawn. */
const ROOM = { width: 340, height: 250 };

/** A room behind its window, which shows the part from `from` on; the sign below it says what it is for, and a bubble calls when something waits there. */
const room = (
  name: string, bubble: string, title: string, drawing: string, { x, y, width, from = 0 }: { x: number; y: number; width: number; from?: number },
): SceneNode =>
  box(
    { name, x: x + width / 2, y: y + 113, ...middle, width, height: 226 },
    box({ width, height: 226, clipped: true, noInput: true }, picture({ skin: `ui/jituan/room_${drawing}.jpg`, x: -from, y: -12, ...ROOM })),
    picture({ skin: 'ui/jituan/window.png', width, height: 226, noInput: true }),
    sign(title, width / 2, 218),
    inner('component/JiTuanT_QiPao', { name: bubble, x: 44, y: 196, anchorX: 0.5, anchorY: 1, scaleX: 0.8, scaleY: 0.8, noInput: true, visible: false }),
  );

/**
 * The rooms and the battle share this plate, placed by its centre. It must stay above `battle`,
 * which calls it while the module loads; `room` may stand higher up because it reaches for `sign`
 * only when `house` calls it. At y 218 in a room 226 high, the 44 high ribbon runs from 196 to 240
 * and so hangs 14 below the window. Keep that overhang in mind when moving rows closer together.
 */
const sign = (title: string, x: number, y: number): SceneNode =>
  picture(
    { skin: skin('ribbon'), x, y, ...middle, width: 148, height: 44, noInput: true },
    bright({ text: title, width: 148, height: 41, ...centred, fontSize: type.note }),
  );

/** One side of the battle: the emblem of a group in its frame. */
const side = (name: string, x: number): SceneNode =>
  box(
    { name: `box_${name}`, x, y: 100, ...middle, width: 112, height: 112, noInput: true, visible: false },
    picture({ name: `img_${name}_icon`, skin: 'ui/jituan/item_jt1.png', width: 112, height: 112 }),
    picture({ name: `img_${name}_grade`, skin: 'ui/jituan/item_jt_pz3.png', width: 112, height: 112 }),
  );

/**
 * Layers count here: the two emblems come first, the flickering screen over them, then the window
 * frame, and the dark plate with the texts on top. The emblems stand at 128 and 512, each 192 from
 * the middle of the 640 wide picture. Both emblems, the screen, the flag and the bubble start
 * hidden. `_flicker` lies inside `box_pingmu`, so its animation shows nothing until that box is
 * made visible.
 */
const battle = box(
  { name: 'box_fight', x: 360, y: 336, ...middle, width: 640, height: 246 },
  picture({ skin: 'ui/jituan/room_battle.jpg', width: 640, height: 246 }),
  side('own', 128),
  side('rival', 512),
  box(
    { name: 'box_pingmu', x: 30, y: 22, width: 580, height: 174, noInput: true, visible: false },
    picture({ name: '_flicker', skin: skin('white'), width: 580, height: 174, alpha: 0 }),
  ),
  picture({ skin: 'ui/jituan/window.png', width: 640, height: 246, noInput: true }),
  picture({ skin: skin('dark'), x: 210, y: 64, width: 220, height: 92, noInput: true }),
  bright({ name: 'txt_title', longest: '报名剩余：', x: 210, y: 68, width: 220, height: 38, ...centred, fontSize: type.note }),
  bright({ name: 'txt_time', longest: '周二08:00匹配', x: 210, y: 104, width: 220, height: 44, ...centred, fontSize: type.body, color: color.gold }),
  picture({ name: 'fight_flag', skin: 'ui/jituan/hud_sheng.png', x: 184, y: 52, ...middle, width: 80, height: 80, noInput: true, visible: false }),
  sign('集团战', 320, 236),
  inner('component/JiTuanT_QiPao', { name: 'view_fight', x: 92, y: 212, anchorX: 0.5, anchorY: 1, scaleX: 0.8, scaleY: 0.8, noInput: true, visible: false }),
);

/**
 * Battle and rooms share the outer edges 40 and 680: two rooms of 316 or three of 208 fill that
 * width with gaps of 8. The upper rooms end at 476 + 226 = 702 and their signs at 716, which
 * clears the next row at 730. `from` may be at most 340 minus the width of the window, or the
 * drawing ends before its right edge: 24 for the wide rooms, 132 for the narrow ones. The help
 * room, with 60, shows columns 60 to 268 of its drawing.
 */
const house = box(
  { name: 'box_build', width: 720, height: 1280, clickThrough: true },
  // Higher screens show what stands on its roof.
  picture({ skin: skin('rays'), x: 360, y: 60, ...middle, width: 560, height: 560, alpha: 0.5, noInput: true }),
  picture({ name: 'img_roof_icon', skin: 'ui/jituan/item_jt0.png', x: 360, y: 86, ...middle, width: 190, height: 190, noInput: true }),
  picture({ skin: skin('dark'), x: 22, y: 196, width: 676, height: 830, noInput: true }),
  picture({ skin: skin('filling'), x: 8, y: 186, width: 704, height: 26, noInput: true }),
  battle,
  room('btn_task', 'view_task', '集团任务', 'tasks', { x: 40, y: 476, width: 316, from: 10 }),
  room('btn_tech', 'view_tech', '黑科技', 'research', { x: 364, y: 476, width: 316, from: 14 }),
  room('btn_invest', 'view_invest', '集团投资', 'invest', { x: 40, y: 730, width: 208, from: 88 }),
  room('btn_shop', 'view_shop', '集团商店', 'shop', { x: 256, y: 730, width: 208, from: 64 }),
  room('box_help', 'view_donate', '合同互赠', 'gifts', { x: 472, y: 730, width: 208, from: 60 }),
);

/**
 * Both cars wait at x 800, beyond the right edge of the 720 wide screen, so nothing is seen of
 * them until `che1` or `che2` plays. Each crosses to -160, far enough left for a picture up to 160
 * wide to be gone. The two tracks take 80 steps for the drive, but `che2` holds its car at 800 for
 * the first 70, so that it follows later if both start together.
 */
const street = box(
  { name: 'box_car_ani', y: 1014, width: 720, height: 150, noInput: true },
  picture({ skin: 'ui/jituan/street.png' }),
  picture({ name: '_car1', skin: 'ui/emoji/sport-utility-vehicle_120.png', x: 800, y: 20 }),
  picture({ name: '_car2', skin: 'ui/emoji/minibus_120.png', x: 800, y: 20 }),
);

/** The task in hand, on a strip that comes in from the right. */
const task = box(
  { name: 'box_taskIn', x: 554, y: 1030 },
  picture({ skin: skin('row_gold'), x: -132, width: 330, height: 110, solid: true }),
  inner('component/JiTuanT_RWTX', { name: 'view_eff', x: -132, noInput: true }),
  richInk({ name: 'lb_taskin', longest: '拍摄大卖的叙事电影', x: -115, y: 18, width: 192, height: 52, valign: 'middle', fontSize: type.small, noInput: true }),
  ink({ name: 'lb_taskin1', longest: '10/10', x: -115, y: 62, width: 120, height: 34, valign: 'middle', fontSize: type.body, noInput: true }),
  picture({ name: 'img_taskin', skin: 'ui/jituan/tu_1mxsz.png', x: 118, y: 54, ...middle, noInput: true }),
  picture({ name: 'img_jiantou', skin: skin('hand'), x: 24, y: 70, noInput: true, width: 60, height: 60, visible: false }),
);

/**
 * Everything in this box hangs on the bottom edge, which is why the street, the chat button and
 * the task strip keep their places relative to the house. The street reaches from y 1014 to 1164;
 * the button (1034 to 1138) and the strip (1030 to 1140) lie within that band and must come after
 * it to be drawn on top. The strip begins at 554 - 132 = 422 and ends at 752, so its right end
 * runs 32 past the screen.
 */
const home: SceneNode = box(
  { name: 'box_group', edge: 'bottom', width: 720, height: 1280, clickThrough: true },
  house,
  street,
  button(
    { name: 'btn_chat', skin: skin('shortcut'), x: 70, y: 1086, ...middle, width: 104, height: 104 },
    picture({ skin: 'ui/emoji/speech-balloon_120.png', x: 52, y: 40, ...middle, width: 60, height: 60 }),
    bright({ text: '聊天', y: 66, width: 104, height: 34, ...centred, fontSize: type.small }),
    redDot({ name: 'img_chat_rp', x: 78, y: -10 }),
  ),
  task,
);

/** Which group it is. */
const card: SceneNode = box(
  { name: 'box_top', width: 720, height: 180, clickThrough: true },
  picture({ name: 'img_info_bg', skin: skin('dark_gold'), x: 12, y: 10, width: 696, height: 166 }),
  picture({ name: 'img_icon', skin: 'ui/jituan/item_jt0.png', x: 34, y: 26, width: 130, height: 130, noInput: true }),
  picture({ name: 'img_grade', skin: 'ui/jituan/item_jt_pz3.png', x: 34, y: 26, width: 130, height: 130, noInput: true }),
  bright({ name: 'lab_name', longest: '星光大道星光大道', x: 188, y: 24, height: 46, valign: 'middle', fontSize: type.head, noInput: true }),
  button({ name: 'btn_rename', skin: 'ui/emoji/pencil_44.png', x: 480, y: 47, anchorY: 0.5, visible: false }),
  picture(
    { skin: skin('button_gold'), x: 188, y: 78, width: 84, height: 38, noInput: true },
    ink({ name: 'lab_lv', longest: 'Lv.16', width: 84, height: 35, ...centred, fontSize: type.small, color: color.brown }),
  ),
  picture({ skin: 'ui/emoji/identification-card_44.png', x: 288, y: 78, width: 38, height: 38, noInput: true }),
  bright({ name: 'lab_member', longest: '50/50', x: 332, y: 78, width: 90, height: 38, valign: 'middle', fontSize: type.note, noInput: true }),
  picture({ skin: 'ui/emoji/trophy_44.png', x: 428, y: 78, width: 38, height: 38, noInput: true }),
  bright({ name: 'lab_rank', longest: '100+', x: 472, y: 78, width: 80, height: 38, valign: 'middle', fontSize: type.note, noInput: true }),
  bar({ name: 'pro_exp', x: 188, y: 126, width: 340, height: 32, value: 0.6, noInput: true }),
  ink({
    name: 'lab_pro_exp', longest: '63200/74000', x: 188, y: 126, width: 340, height: 30, ...centred, fontSize: type.small, color: color.brown,
    noInput: true,
  }),
  picture(
    { skin: skin('pill'), x: 562, y: 30, width: 128, height: 46, noInput: true },
    bright({ name: 'lab_detail', text: '详情', x: 16, width: 70, height: 43, ...centred, fontSize: type.note }),
    picture({ skin: skin('arrow'), x: 92, y: 7, width: 20, height: 31 }),
  ),
);

/**
 * The card and the foot come after the ranking and the members, and so stay on top of either. In
 * the animations, a key holds a time, a value and sometimes an easing, and a repeated value makes
 * a pause: `pingmu` flashes twice by 14 and then stays dark until 70, and the bubble hops twice by
 * 28 and rests until 50. The glow over the task strip is 160 wide and travels from -120 to 460, so
 * at both ends it lies wholly outside the clipped width of 330, and the loop restarts without a
 * visible jump.
 */
export const scenes: Scenes = {
  JiTuan: {
    nodes: [
      ground('premiere'),
      home,
      ranking,
      members,
      card,
      foot(...footTabs('jituan', 3, 194, [['img_member_rp', 2]], 'tab')),
    ],
    animations: {
      che1: { tracks: { _car1: { x: [[0, 800], [80, -160, 'sineInOut']] } } },
      che2: { tracks: { _car2: { x: [[0, 800], [70, 800], [150, -160, 'sineInOut']] } } },
      jiantou: {
        loop: true,
        tracks: { img_jiantou: { scaleX: [[0, 1], [10, 0.8, 'sineInOut'], [20, 1, 'sineInOut']], scaleY: [[0, 1], [10, 0.8], [20, 1]] } },
      },
      pingmu: { loop: true, tracks: { _flicker: { alpha: [[0, 0], [3, 0.35], [6, 0], [9, 0.2], [14, 0], [70, 0]] } } },
      ani1: rising,
    },
  },
  // Calls to a room where something waits.
  'component/JiTuanT_QiPao': {
    size: [76, 84],
    nodes: [
      box(
        { name: '_bubble', width: 76, height: 84 },
        picture({ skin: skin('bubble_tail'), x: 24, y: 58, width: 28, height: 24 }),
        picture({ skin: skin('round_gold'), x: 38, y: 34, ...middle, width: 66, height: 66 }),
        bright({ text: '!', x: 4, y: 4, width: 68, height: 60, ...centred, fontSize: 42 }),
      ),
    ],
    animations: {
      qipao: { loop: true, length: 50, tracks: { _bubble: { y: [[0, 0], [8, -12, 'sineOut'], [16, 0, 'sineIn'], [22, -5], [28, 0], [50, 0]] } } },
    },
  },
  // Runs over the strip of the task.
  'component/JiTuanT_RWTX': {
    size: [330, 110],
    nodes: [
      box(
        { width: 330, height: 110, clipped: true, noInput: true },
        picture({ name: '_shine', skin: skin('glow'), x: -120, y: 55, ...middle, width: 160, height: 260, alpha: 0.5, blendMode: 'add' }),
      ),
    ],
    animations: { ani1: { loop: true, length: 80, tracks: { _shine: { x: [[0, -120], [34, 460, 'sineInOut'], [80, 460]] } } } },
  },
  // The player's own row, or their group's.
  'component/JiTuanT_Light': {
    size: [672, 84],
    nodes: [picture({ name: '_light', skin: skin('row_gold'), width: 672, height: 84, alpha: 0, noInput: true })],
    animations: { ani1: { loop: true, tracks: { _light: { alpha: [[0, 0], [1, 0.75], [22, 1, 'sineInOut'], [44, 0.75, 'sineInOut']] } } } },
  },
};
