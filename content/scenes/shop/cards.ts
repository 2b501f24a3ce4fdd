/*
 * Lays out the shop page for daily-reward cards and the screen that celebrates an activated card.
 * One builder makes each card from a number, a prefix for its three reward cells, a stamp name and
 * a vertical position, and the number is worked into both the background path and the node names.
 * The page stacks three such cards above a row that sells two of them together. The celebration
 * takes its paper nodes and their animation tracks from a single shared confetti result.
 */
import {
  box, bright, cells, centred, closeArea, closeButton, color, confetti, golden, ink, middle, note, panel, picture, pill, press, ribbon, scenery, skin, tapHint,
  turning, type, type SceneNode, type Scenes,
} from '../kit';

// Cards that bring something every day.

/** What is bought, left and taken of a card; its stamp is spelled in its own way. */
const pass = (n: number, name: string, emblem: string, day: string, stamp: string, y: number): SceneNode =>
  picture(
    { skin: `ui/yueka/di_${n}.png`, x: 24, y, width: 632, height: 250, solid: true },
    picture({ skin: skin('pill_light'), x: 22, y: 18, width: 92, height: 92 }),
    picture({ skin: `ui/emoji/${emblem}.png`, x: 68, y: 64, ...middle, width: 66, height: 66 }),
    golden({ text: name, x: 128, y: 26, width: 180, height: 76, valign: 'middle', fontSize: 52, color: color.white }),
    box(
      { name: `box_leave_${n}`, x: 306, y: 42, width: 120, height: 46 },
      pill({ width: 120 }),
      bright({ name: `lb_leave_${n}`, longest: '剩119天', width: 120, height: 43, ...centred, fontSize: type.note }),
    ),
    picture({ skin: skin('tile'), x: 20, y: 124, width: 410, height: 110 }),
    ink({ text: '每日\n可领', x: 30, y: 124, width: 60, height: 106, ...centred, fontSize: type.note }),
    cells(day, 3, { x: 258, y: 134, scale: 0.92 }),
    press('购 买', { name: `btn_buy_${n}`, x: 532, y: 80, width: 172, height: 84 }),
    press('续 费', { name: `btn_xu_${n}`, kind: 'blue', x: 532, y: 186, width: 148, height: 60 }),
    picture(
      { name: stamp, skin: skin('stamp'), x: 532, y: 80, ...middle, width: 160, height: 62, angle: -6, visible: false },
      ink({ text: '已领取', width: 160, height: 58, ...centred, fontSize: 28, color: color.green }),
    ),
  );

/**
 * Called once and kept because the scene below needs both halves of the same result: papers go
 * into its nodes and tracks into its fall animation. Separate calls for the two could leave tracks
 * that don't match the papers. It must stay above scenes, whose initializer reads it at module
 * load.
 */
const falling = confetti(14);

/**
 * The cards are numbered 1, 2 and 4 because btn_buy_3 belongs to the combined row; a new card
 * needs an unused number and its own ui/yueka/di_ picture. Cards are 250 high and start 264 apart
 * (62, 326, 590), which leaves gaps of 14, and the last ends at 840, above the row at 858. Each
 * stamp starts hidden on the same centre as its buy button. In YueKa_JH, img_1 and img_2 also
 * share one place and both start hidden, so one of them has to be chosen and shown.
 */
export const scenes: Scenes = {
  'activity/YueKa': {
    nodes: [
      panel(
        { x: 20, y: 130, width: 680, height: 1040 },
        pass(1, '月卡', 'spiral-calendar', 'img_month_', 'img_yilinqu_1', 62),
        pass(2, '至尊卡', 'crown', 'img_supreme_', 'img_yilinqu_2', 326),
        pass(4, '季卡', 'cherry-blossom', 'img_quarter_', 'img_yilingqu_4', 590),
        picture({ skin: skin('row'), x: 24, y: 858, width: 632, height: 152 }),
        picture({ skin: 'ui/emoji/spiral-calendar.png', x: 90, y: 934, ...middle, width: 70, height: 70 }),
        ink({ text: '+', x: 124, y: 904, width: 40, height: 60, ...centred, fontSize: 40 }),
        picture({ skin: 'ui/emoji/crown.png', x: 200, y: 934, ...middle, width: 70, height: 70 }),
        ink({ text: '双卡同享', x: 252, y: 890, width: 170, height: 46, valign: 'middle', fontSize: 32 }),
        note({ text: '每天领双份', x: 252, y: 936, width: 170, height: 40, valign: 'middle' }),
        press('一起购买', { name: 'btn_buy_3', x: 532, y: 934, width: 214 }),
      ),
      ribbon('超值特权卡', { x: 150, y: 88 }),
      closeButton({ x: 680, y: 142 }),
    ],
  },

  // A card that was just bought spins in.
  'activity/YueKa_JH': {
    nodes: [
      closeArea(),
      scenery(skin('rays'), { name: '_rays', x: 360, y: 540, width: 1200, height: 1200, alpha: 0.6 }),
      ...falling.papers,
      picture({ name: 'img_1', skin: 'ui/yueka/tu_yueka1.png', x: 366, y: 540, ...middle, visible: false, noInput: true }),
      picture({ name: 'img_2', skin: 'ui/yueka/tu_yueka2.png', x: 366, y: 540, ...middle, visible: false, noInput: true }),
      picture(
        { name: 'img_jihuo', skin: skin('ribbon_pink'), x: 360, y: 760, ...middle, width: 440, height: 84, visible: false, noInput: true },
        bright({ text: '恭喜激活', x: 20, width: 400, height: 78, ...centred, fontSize: type.title }),
      ),
      tapHint('点击空白处关闭', { visible: false }),
    ],
    animations: { turn: turning, fall: { auto: true, tracks: falling.tracks } },
  },
};
