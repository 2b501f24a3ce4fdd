/*
 * Assembles the playing page of the arcade: the field with its ropes, the panel before a round,
 * the display during a round, and the animations that move them. The parts are built as constants
 * from the bottom up and joined in gallery, with the moves exported separately. The two exports
 * belong in one scene, because the moves find their nodes by name inside gallery. The paper scraps
 * tie them together: one list gives the picture names to the target box and the flight paths to
 * the mubiao animation. Their scatter comes from remainders, not from random numbers, so each
 * burst looks the same.
 */
import {
  box, bright, button, cell, centred, checkBox, color, digits, figure, golden, ink, list, middle, note, panel, picture, pill, plate, press, skin, type,
  upTo, type Animation, type SceneNode,
} from '../kit';

// The shooting gallery: prizes on two ropes, what one needs to know before a round, and what one has during it.

const folder = 'ui/youxizhongxin';

/** Paper that bursts out of a target when it is reached: where each bit flies from the middle of its box. */
const papers = upTo(12).map((bit) => ({ name: `_paper${bit}`, x: 215 + ((bit * 137) % 460) - 230, y: 170 + ((bit * 89) % 190), turn: bit % 2 ? 500 : -500 }));

/**
 * box_Things is the empty layer for prizes. It has the same origin and size as box_Scene, so a
 * position means the same in both. It comes after the ropes and before the frost, which puts
 * prizes in front of the ropes and under the frost. The first rope starts at x = 724, just past
 * the right edge, and is flipped upside down; the second starts 900 pixels left of the page.
 */
const field = box(
  { name: 'box_Scene', width: 720, height: 1280 },
  picture({ name: 'image_Line1', skin: `${folder}/tu_shengzi.png`, x: 724, y: 254, scaleY: -1, noInput: true }),
  picture({ name: 'image_Line2', skin: `${folder}/tu_shengzi.png`, x: -900, y: 453, noInput: true }),
  box({ name: 'box_Things', width: 720, height: 1280, noInput: true }),
  picture({ name: 'image_Freeze', skin: `${folder}/frost.png`, y: -160, width: 720, height: 1600, noInput: true, visible: false }),
);

/** Before a round: what can be won, a ticket, the way in. */
const start = box(
  { name: 'box_Start', edge: 'bottom', y: 780, width: 720, height: 390, clickThrough: true },
  figure({ name: 'image_avacom', x: 6, y: -40, width: 230, height: 420 }),
  box(
    { name: 'box_AwardYL', y: 0, width: 720, height: 170 },
    panel({ x: 232, width: 472, height: 164 }),
    ink({ text: '可赢好礼', x: 258, y: 10, height: 40, valign: 'middle' }),
    box(
      { x: 250, y: 54, width: 436, height: 96 },
      list('component/ShowGrid', { name: 'list_Award', longest: 5, width: 436, height: 96, rows: 1, spaceX: 2, elastic: 100 }),
    ),
    button({ name: 'image_WanFa', skin: skin('help'), x: 664, y: 30, ...middle, width: 52, height: 52 }),
  ),
  box(
    { name: 'box_Btn', y: 176, width: 720, height: 200, clickThrough: true },
    pill(
      { x: 254, width: 428, height: 54 },
      picture({ name: 'image_StartCL', skin: 'ui/icon/item_90.png', x: 8, y: -2, width: 56, height: 56 }),
      bright({ name: 'label_StartCL', longest: '12 / 12', x: 70, width: 110, height: 50, valign: 'middle' }),
      bright({ name: 'label_HFTips', longest: '下次恢复时间21点', x: 170, width: 242, height: 50, align: 'right', valign: 'middle', fontSize: 23 }),
    ),
    press('开始游戏', { name: 'btn_Start', x: 468, y: 118, width: 428, height: 100, labelSize: 42 }),
    press('VIP 3 开启', { name: 'btn_Open', kind: 'green', x: 468, y: 118, width: 428, height: 100, labelSize: 40, visible: false }),
  ),
  box(
    { name: 'box_WanFa', x: 690, y: 6, anchorX: 1, anchorY: 1, width: 560, height: 250, visible: false },
    picture({ skin: skin('bubble'), width: 560, height: 250 }),
    note({
      text: '点击奖品发射爆米花，打中就有积分，还可能把奖品打下来！\n积分达到目标有额外奖励。\n定格镜头让一切停下，散弹炮一次打出三颗。\n每天21:00，排行榜前50名有奖。', x: 28, y: 16, width: 504, height: 214, valign: 'middle',
      wordWrap: 'even', leading: 6, fontSize: 25,
    }),
  ),
);

/**
 * box_MB starts with alpha 0, so the target stays unseen, even though it is visible as a node,
 * until shuaxin or other code raises its alpha. box_MBScore and box_MBSucc cover the same 430 by
 * 106 area and are meant to take turns, as are the three prize cells and image_AwardSucc. The
 * paper pictures get no position here, since the mubiao tracks supply it. The clock digits count
 * from 1, hence place - 1 in the list of x values, whose wider step from 44 to 94 leaves room for
 * the colon.
 */
const hudTop = box(
  { name: 'box_HudTop', edge: 'top', y: 0, width: 720, height: 260, clickThrough: true },
  box(
    { name: 'box_MB', x: 14, y: 112, width: 430, height: 112, alpha: 0 },
    picture({ name: 'image_MBBG', skin: skin('dark_gold'), width: 430, height: 106, visible: false }),
    plate({ width: 430, height: 106 }),
    box(
      { name: 'box_MBScore', width: 430, height: 106 },
      golden({ name: 'label_MBScore', longest: '12640', text: '0', x: 16, y: 33, anchorY: 0.5, width: 150, height: 50, valign: 'middle', fontSize: 40 }),
      bright({ name: 'label_MB', longest: '目标: 9000分', x: 18, y: 60, width: 170, height: 36, valign: 'middle', fontSize: type.note }),
      box(
        { name: 'box_MBAward', x: 196, y: 14, width: 230, height: 80 },
        ...upTo(3, 1).map((place) => cell({ name: `image_MBGrid${place}`, x: 4 + (place - 1) * 76, y: 4, width: 67 })),
      ),
      bright({ name: 'image_AwardSucc', text: '全部达成!', x: 200, width: 210, height: 102, ...centred, fontSize: 34, color: color.gold, visible: false }),
    ),
    box(
      { name: 'box_MBSucc', width: 430, height: 106, visible: false },
      picture({ skin: skin('dark_gold'), width: 430, height: 106 }),
      ...papers.map(({ name }, bit) => picture({ name, skin: skin(`confetti_${bit % 6}`), ...middle, width: 30, height: 30, noInput: true })),
      golden({ name: '_reached', text: '目标达成!', x: 215, y: 53, ...middle, width: 400, height: 100, ...centred, fontSize: 52 }),
    ),
    box(
      { name: 'box_MBTips', x: 60, y: 112, width: 360, height: 62, visible: false },
      picture({ skin: skin('bubble'), width: 360, height: 62 }),
      ink({ name: 'label_MBTips', longest: '积分达9000可获奖励', width: 360, height: 58, ...centred, fontSize: type.note }),
    ),
  ),
  box(
    { name: 'box_Time', x: 456, y: 112, width: 176, height: 106 },
    plate({ width: 176, height: 106 }),
    ...upTo(4, 1).map((place) => digits({
      name: `clip_Time${place}`, skin: 'ui/tongyong/clip_1.png', longest: '0', value: '0', x: [8, 44, 94, 130][place - 1], y: 24, scaleX: 0.8, scaleY: 0.8,
    })),
    golden({ text: ':', x: 76, y: 20, width: 24, height: 60, ...centred, fontSize: 44 }),
  ),
  button({ name: 'btn_Back', skin: skin('back'), x: 676, y: 164, ...middle, width: 76, height: 76 }),
);

/**
 * The place number goes into the node names and into the picture file names alike, so a new prop
 * needs both its own number and its own pair of pictures. The caller chooses y: 8 and 140 leave 4
 * pixels between boxes 128 high, and the second ends at 268 inside the 276-high column.
 */
const prop = (place: number, y: number): SceneNode =>
  box(
    { name: `box_Prop${place}`, x: 8, y, width: 96, height: 128 },
    picture({ name: `image_Icon${place}`, skin: `${folder}/tu_daoju${place}.png`, x: 8, y: 2, width: 100, height: 100, scaleX: 0.8, scaleY: 0.8 }),
    picture({ name: `image_Money${place}`, skin: `${folder}/item_${place}.png`, x: 0, y: 90, width: 30, height: 30 }),
    bright({ name: `label_Count${place}`, longest: '999/1', x: 33, y: 86, width: 68, height: 38, valign: 'middle', fontSize: type.small }),
  );

/**
 * The gun's home is 376 wide at x = 172, so its middle, where the gun stands, is 172 + 188 = 360,
 * the middle of the page. Its bottom is flush with this bar (-166 + 282 = 116). box_Gun sits at
 * the home's origin, so it can be moved within the home and put back at 0, 0. The gun's anchor is
 * at 0.84 of its height, so the recoil in pao squeezes the barrel towards the base and does not
 * shift the whole gun. The plates follow the gun and are drawn over it.
 */
const hudBottom = box(
  { name: 'box_HudBottom', edge: 'bottom', y: 1164, width: 720, height: 116, clickThrough: true },
  box({ name: 'box_GunHome', x: 172, y: -166, width: 376, height: 282, noInput: true, clipped: false }, box(
    { name: 'box_Gun', width: 376, height: 282 },
    picture({ name: 'image_Gun', skin: `${folder}/tu_pao3.png`, x: 188, y: 200, anchorX: 0.5, anchorY: 0.84 }),
    picture({ name: 'image_GunBottom', skin: `${folder}/tu_pao4.png`, x: 188, y: 176, anchorX: 0.5 }),
  )),
  picture({ skin: skin('nav'), y: 52, width: 720, height: 220, alpha: 0.001, noInput: true }),
  plate(
    { x: 14, y: 20, width: 190, height: 84 },
    picture({ skin: `${folder}/zidan_1.png`, x: 10, y: 6 }),
    golden({ name: 'label_Bullet', longest: '270', x: 84, width: 100, height: 78, ...centred, fontSize: 42 }),
  ),
  plate(
    { x: 516, y: 20, width: 190, height: 84 },
    bright({ name: 'label_Rate', longest: 'x10', text: 'x1', x: 14, width: 76, height: 78, ...centred, fontSize: 36, color: color.gold }),
    checkBox({ name: 'btn_ChangeRate', skin: skin('switch'), states: 2, x: 138, y: 42, ...middle }),
  ),
  box(
    { name: 'box_GunTips', x: 700, y: 10, anchorX: 1, anchorY: 1, width: 330, height: 74, visible: false },
    picture({ skin: skin('bubble'), width: 330, height: 74 }),
    ink({ text: '一次打出10颗，威力十倍！', width: 330, height: 70, ...centred, fontSize: type.note }),
  ),
);

/**
 * Hidden until a round begins. box_Buff is an empty container for the running effects, and
 * box_Clock, in the middle of the page, has its own hidden flag, so showing the hud does not show
 * the clock. The side columns end at 780 + 380 = 1160, just above the bottom bar at 1164. The
 * pointing hand comes last so that nothing in the hud covers it; ani1 changes just its scale, so
 * it must also be made visible.
 */
const hud = box(
  { name: 'box_PlayHud', width: 720, height: 1280, clickThrough: true, visible: false },
  hudTop,
  box(
    { name: 'box_Clock', x: 360, y: 640, ...middle, width: 150, height: 150, noInput: true, visible: false },
    picture({ skin: `${folder}/leader.png` }),
    digits({ name: 'clip_ClockTime', skin: 'ui/duanwei/clip_1.png', longest: '6', value: '6', x: 75, y: 75, ...middle }),
  ),
  box({
    name: 'box_Sides', edge: 'bottom', y: 780, width: 720, height: 380, clickThrough: true,
  }, box({ name: 'box_Buff', x: 14, y: -20, width: 400, height: 72, noInput: true }),
    box({ name: 'box_Prop', y: 70, width: 114, height: 276 }, picture({ skin: skin('dark'), x: -20, width: 134, height: 276 }), prop(1, 8), prop(2, 140)),
    box(
      { name: 'box_Pack', x: 610, y: -30, width: 110, height: 376 },
      picture({ skin: skin('dark'), width: 130, height: 376 }),
      bright({ text: '战利品', width: 110, height: 46, ...centred, fontSize: type.note }),
      box(
        { x: 14, y: 48, width: 90, height: 314 },
        list('component/ShowGrid', { name: 'list_Pack', longest: 4, width: 90, height: 314, columns: 1, spaceY: 4, elastic: 100 }),
      ),
    ),
  ),
  hudBottom,
  picture({ name: 'image_Hand', skin: 'ui/emoji/backhand-index-pointing-up_120.png', x: 380, y: 560, width: 90, height: 90, noInput: true, visible: false }),
);

/**
 * The order is from back to front: field, banner strip, round display, start panel. On load the
 * start panel is visible and the hud is not, so beginning a round means hiding box_Start and
 * showing box_PlayHud, and ending it means the reverse. The field stays in view behind both.
 */
export const gallery: SceneNode = box(
  { name: 'box_Play', width: 720, height: 1280, clickThrough: true },
  field,
  picture({ name: 'image_TiaoFu', skin: `${folder}/tu_di4.png`, y: 140, noInput: true, visible: false }),
  hud,
  start,
);

/**
 * In shuaxin the box is fully faded from frame 7 to 10, about an eighth of a second at 24 fps,
 * which is the moment to swap in the next target unseen. mubiao sends each paper from (215, 53),
 * the middle of the target box, to its spot by frame 10, then drops it 130 while it fades: paper 5
 * goes to (210, 235) and ends at y 365. It leaves the words at scale 1, where mubiao_dj starts and
 * ends, so the pulse can follow without a jump. pao lasts 6 frames, a quarter of a second.
 */
export const galleryMoves: Record<string, Animation> = {
  /** The target's box goes, and comes back with the next one. */
  shuaxin: {
    fps: 24,
    tracks: { box_MB: { y: [[0, 112], [7, -20, 'sineIn'], [10, -20], [20, 120, 'sineOut'], [26, 112]], alpha: [[0, 1], [7, 0], [10, 0], [16, 1]] } },
  },
  mubiao: {
    fps: 24,
    tracks: {
      _reached: { scaleX: [[0, 0], [9, 1.15, 'backOut'], [14, 1]], scaleY: [[0, 0], [9, 1.15, 'backOut'], [14, 1]] },
      ...Object.fromEntries(papers.map(({ name, x, y, turn }) => [name, {
        x: [[0, 215], [10, x, 'quartOut'], [30, x]], y: [[0, 53], [10, y, 'quartOut'], [30, y + 130, 'quadIn']],
        angle: [[0, 0], [30, turn]], alpha: [[0, 1], [22, 1], [30, 0]],
      }])),
    },
  },
  mubiao_dj: { fps: 24, loop: true, length: 24, tracks: { _reached: { scaleX: [[0, 1], [12, 1.06], [24, 1]], scaleY: [[0, 1], [12, 1.06], [24, 1]] } } },
  /** It draws breath for two frames, kicks in the third, and is home before the next shot. */
  pao: { fps: 24, tracks: { image_Gun: { scaleY: [[0, 1], [2, 1.06], [3, 0.78], [6, 1, 'sineOut']] } } },
  ani1: {
    loop: true, length: 30, tracks: { image_Hand: { scaleX: [[0, 1], [10, 0.82], [20, 1], [30, 1]], scaleY: [[0, 1], [10, 0.82], [20, 1], [30, 1]] } },
  },
};
