/*
 * Builds the daily task page: a row of five chests along a points bar, and below it a scrolling
 * list of tasks. Bar and chests share one scale, as the bar runs from x = 100 to 630, 530 pixels
 * for 100 points, and a chest stands every 106 pixels or 20 points. The third chest (index 2)
 * therefore needs 60 points and sits at 206 + 212 = 418, with its 80-wide label starting at 378 to
 * be centred under it. The page refers to the task row and the chest by their scene paths, which
 * are the keys of the exported scenes.
 */
import {
  bar, box, bright, centred, color, figure, ink, inner, list, middle, panel, picture, plate, press, richInk, row, skin, speech, type, upTo,
  type Scene, type SceneNode, type Scenes,
} from '../kit';

// The tasks of the day, and chests for their points.

export const tasks: SceneNode = box(
  { name: 'box_task', edge: 'top', width: 720, height: 1280, clickThrough: true, visible: false },
  box(
    { x: 20, y: 60, width: 240, height: 246, clipped: true, noInput: true },
    figure({ name: 'image_avacom', x: 110, y: 472, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
  ),
  speech(
    { x: 266, y: 262, tail: 20, width: 420, height: 110 },
    ink({ text: '完成任务，打开宝箱吧！\n每日21:00重置，别忘了领~', x: 20, width: 380, height: 106, ...centred, leading: 8 }),
  ),
  plate({ x: 14, y: 296, width: 692, height: 150 }),
  picture({ name: 'img_huoyue', skin: 'ui/icon/item_19.png', x: 64, y: 374, ...middle, width: 76, height: 76 }),
  bar({ name: 'pro_huoyue', x: 100, y: 386, width: 530, height: 20, value: 0.4 }),
  ...upTo(5).map((chest) => inner('component/BaoXiang', { name: `view_bx${chest}`, x: 206 + 106 * chest, y: 344, anchorX: 0.5, anchorY: 0.5 })),
  ...upTo(5).map((chest) => bright({ text: `${20 * (chest + 1)}`, x: 166 + 106 * chest, y: 412, width: 80, height: 30, ...centred, fontSize: type.note })),
  box(
    { name: 'box_dian', x: 100, y: 396, ...middle, width: 58, height: 32, noInput: true },
    picture({ skin: skin('pill_light'), width: 58, height: 32 }),
    ink({ name: 'lb_huoyue', longest: '100', width: 58, height: 30, ...centred, fontSize: type.small, color: color.brown }),
  ),
  box(
    { edge: 'fill', y: 462, width: 720, height: 690, clickThrough: true },
    panel({ edge: 'fill', x: 16, width: 688, height: 690 }),
    box(
      { edge: 'fill', x: 36, y: 20, width: 648, height: 650 },
      list('activity/HuoDongShiT_MRRW', { name: 'list_task', edge: 'fill', longest: 5, width: 648, height: 650, columns: 1, spaceY: 9, elastic: 100 }),
    ),
  ),
);

/** How a task stands: its reward waits, it is not reached yet, or it is over. */
const taskState: SceneNode[] = [
  press('领 取', { name: 'btn_get', kind: 'green', x: 536, y: 78, width: 170, height: 60, visible: false }),
  ink({ name: 'img_no', text: '未达成', x: 440, y: 56, width: 190, height: 44, ...centred, fontSize: type.note, color: color.inkSoft }),
  picture(
    { name: 'img_got', skin: skin('stamp'), x: 536, y: 60, ...middle, width: 160, height: 60, angle: -6, visible: false },
    ink({ text: '已领取', width: 160, height: 56, ...centred, color: color.green }),
  ),
];

/** A task with its emblem: what it is, what it brings, and how far the player has come. */
export const taskRow = (title: string, progress: string, ...reward: SceneNode[]): Scene => ({
  size: [648, 118],
  nodes: [
    row({ name: 'img_bg', width: 648, height: 118 }),
    picture({ skin: skin('cell'), x: 18, y: 15, width: 88, height: 88 }),
    picture({ name: 'img_emblem', skin: 'ui/emoji/clapper-board.png', x: 30, y: 27 }),
    ink({ name: 'lb_title', longest: title, x: 122, y: 14, width: 318, height: 46, valign: 'middle', fontSize: 30 }),
    ...reward,
    ink({ name: 'lb_progress', longest: progress, x: 440, y: 8, width: 196, height: 38, ...centred, fontSize: type.note }),
    ...taskState,
  ],
});

/**
 * The keys must match the paths the page hands to its list and inner calls. A row's reward nodes
 * have to stay left of x = 440, where progress and state begin; here the text ends at 168 + 260 =
 * 428. The state nodes are one array shared by each row that taskRow builds, so changing a node
 * object would change it everywhere. A fresh row reads as not reached, since the button and stamp
 * start hidden. In ani1 the chest shakes for 20 frames with a shrinking swing, then rests for 20
 * before the loop repeats; its centred anchor makes it rock about its middle.
 */
export const scenes: Scenes = {
  'activity/HuoDongShiT_MRRW': taskRow(
    '推广上映中的电影8次', '30/30',
    picture({ skin: 'ui/icon/item_19.png', x: 120, y: 64, width: 42, height: 42 }),
    richInk({ name: 'lb_reward', longest: '活跃度 +15', x: 168, y: 64, width: 260, height: 42, valign: 'middle', fontSize: type.note }),
  ),
  // A chest: closed, shaking because it can be opened, or open.
  'component/BaoXiang': {
    size: [96, 96],
    nodes: [
      picture({ name: 'img_light', skin: skin('glow_gold'), x: 48, y: 48, ...middle, width: 150, height: 150, noInput: true, visible: false }),
      picture({ name: 'img_box', skin: 'ui/icon/item_10.png', x: 48, y: 48, ...middle, width: 92, height: 92 }),
      picture({ name: 'img_tick', skin: skin('tick'), x: 74, y: 74, ...middle, width: 40, height: 40, noInput: true, visible: false }),
    ],
    animations: { ani1: { loop: true, length: 40, tracks: { img_box: { angle: [[0, 0], [4, -9], [8, 9], [12, -6], [16, 6], [20, 0], [40, 0]] } } } },
  },
};
