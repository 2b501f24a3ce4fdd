/*
 * Lays out a panel for daily recharging: a poster and countdown on top, today's goal with four
 * rewards and a button, and a line of seven chests joined by a progress bar. The frame, poster and
 * countdown come from the goals module, so it shares its size and look with the other event
 * panels. Chests, labels, bar and marker are placed from the same two constants and therefore move
 * together.
 */
import {
  bar, box, bright, cell, centred, color, ink, inner, middle, picture, plate, press, row, skin, type, upTo, type Scenes,
} from '../kit';
import { panel, poster, timeLeft } from './goals';
import { PANEL } from './pages';

// A box a day for recharging.

/** The first chest of the week, and the step to the next. */
const FIRST = 54;
/**
 * Distance between the middles of neighbouring chests. Seven chests have six gaps, so the bar is 6
 * * 86 = 516 long and ends at 54 + 516 = 570, under the middle of the last one. The day labels are
 * 86 wide too, so they touch without overlapping; a smaller step would make them collide, and a
 * larger one soon pushes the last past the 624 of the plate.
 */
const STEP = 86;

/**
 * The recharge button and both stamps share one place, and the stamps are told apart by a single
 * capital, img_done for reached and img_Done for collected, so the case of the name matters. The
 * last box moves back by PANEL.x so that its children can use screen coordinates; it is just 1
 * high, and they extend beyond it. In the tip four cells at steps of 75 run from 15 to 304, inside
 * its 320.
 */
export const scenes: Scenes = {
  'activity/ChongXiaoHaoLi_MRCZ': panel(
    poster('每天充一点\n天天开宝箱'),
    timeLeft('lb_time_title', 178),
    row(
      { y: 240, width: 624, height: 230 },
      ink({ name: 'lb_aim', longest: '今日累计充值420钻石', x: 26, y: 16, width: 400, height: 48, valign: 'middle', fontSize: 30 }),
      ...upTo(4).map((place) => cell({ name: `img_reward${place}`, x: 26 + 100 * place, y: 92, width: 83 })),
      ink({ name: 'lb_jindu', longest: '360/420', x: 430, y: 16, width: 180, height: 48, ...centred }),
      press('充值', { name: 'btn_tocost', x: 520, y: 134, width: 170, height: 72 }),
      picture(
        { name: 'img_done', skin: skin('stamp'), x: 520, y: 130, ...middle, width: 170, height: 64, angle: -6, visible: false },
        ink({ text: '已达成', width: 170, height: 60, ...centred, color: color.green }),
      ),
      picture(
        { name: 'img_Done', skin: skin('stamp'), x: 520, y: 130, ...middle, width: 170, height: 64, angle: -6, visible: false },
        ink({ text: '已领取', width: 170, height: 60, ...centred, color: color.green }),
      ),
    ),
    plate(
      { y: 490, width: 624, height: 300 },
      bright({ text: '七天宝箱', y: 14, width: 624, height: 48, ...centred, fontSize: 32 }),
      bar({ name: 'prg_bar', x: FIRST, y: 196, width: 6 * STEP, height: 22, value: 0.4 }),
      picture({ name: 'img_jiantou', skin: skin('glow_gold'), x: FIRST, y: 140, ...middle, width: 150, height: 150, noInput: true }),
      ...upTo(7).flatMap((day) => [
        inner('component/BaoXiang', { name: `view_sevenReward${day}`, x: FIRST + STEP * day, y: 140, ...middle, scaleX: 0.82, scaleY: 0.82 }),
        bright({ name: `lb_danNum${day}`, longest: '第七天', x: FIRST + STEP * day, y: 250, ...middle, width: 86, height: 40, ...centred, fontSize: type.small }),
      ]),
    ),
    // Counted from the edge of the screen.
    box(
      { x: -PANEL.x, width: 720, height: 1, clickThrough: true },
      box({ name: 'box_text', y: -600, width: 720, height: 2000, visible: false }),
      box(
        { name: 'box_rewardtip', y: 460, anchorX: 0.5, width: 320, height: 110, visible: false },
        picture({ name: 'img_rewardtip_bg0', skin: skin('bubble'), x: 160, anchorX: 0.5, width: 324, height: 106 }),
        ...upTo(4).map((place) => cell({ name: `img_rewardtip${place}`, x: 15 + place * 75, y: 20, width: 64 })),
      ),
    ),
  ),
};
