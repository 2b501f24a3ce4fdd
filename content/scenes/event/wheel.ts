/*
 * Lays out a prize wheel with its draw button, a jackpot, a strip of chests that scrolls sideways,
 * a line of running news and a tip for the chests. The wheel, the marker on it, the eight prizes
 * and the button are all placed from CENTRE, while the chests and their labels are counted from
 * BAR in steps of CHEST. Order in the node list is order of drawing, so the prizes lie over the
 * marker, and the tip, which comes last, lies over everything else in the panel.
 */
import {
  box, bright, button, cell, centred, color, golden, ink, inner, marquee, middle, note, picture, pill, plate, progressBar, richInk, scrollPanel,
  skin, type, upTo, type Scenes,
} from '../kit';
import { panel } from './goals';
import { PANEL } from './pages';

// The wheels of the events, with a jackpot that all players feed, and chests for those who draw often.

const WHOLE = { width: PANEL.width, height: PANEL.height };
/**
 * Half the panel's width, 624 / 2 = 312, so the wheel stands in the middle; y is measured from the
 * panel's top. REACH counts in the same units and isn't multiplied by SIZE, so a wheel drawn at
 * another scale needs a new REACH as well, or the prizes slip off their fields.
 */
const CENTRE = { x: 312, y: 376 };
/** The wheel is drawn larger than it shows. */
const SIZE = 0.84;
/** From the middle to that of a prize. */
const REACH = 147;
/** From one chest to the next; the bar grows in the gaps between them. */
const CHEST = 110;
/**
 * Where the bar starts inside the scrolling strip. Chest centres lie at BAR + 75 + CHEST * chest:
 * 111 for the first, 221 for the next and 771 for the seventh, which is why the strip is 860 wide
 * in a window of 604. A label starts 50 further left and is 100 wide, so it's centred under its
 * chest and leaves a gap of 10 to its neighbour.
 */
const BAR = 36;

/**
 * The marker image_z is hung near its lower end, at 252 / 260 of its height, and that point lies
 * on CENTRE, so a change of angle swings it round the wheel's middle. txt_gonggao starts at x 500
 * in a window 440 wide, out of sight on the right. The tip counts from the screen's left edge and
 * the chests from their strip: unscrolled, the first chest is at 111 + 10 = 121 in the panel and
 * 121 + 48 = 169 for box_tips. box_closeTip comes before box_tips so that it doesn't cover the
 * tip.
 */
export const scenes: Scenes = {
  'activity/ChongXiaoHaoLi_ZP': panel(
    box(
      { name: 'box_ZP', ...WHOLE, clickThrough: true },
      picture({ skin: 'ui/emoji/alarm-clock.png', x: 4, y: 4, width: 40, height: 40 }),
      richInk({
        name: 'txt_z_time', longest: '活动剩余：6天23时56分56秒(今日00:00刷新转盘)', x: 52, width: 560, height: 48, valign: 'middle', fontSize: type.note,
      }),
      picture({ skin: 'ui/chongxiaohaoli/wheel.png', ...CENTRE, ...middle, scaleX: SIZE, scaleY: SIZE, noInput: true }),
      picture({
        name: 'image_z', skin: 'ui/chongxiaohaoli/field.png', ...CENTRE, anchorX: 0.5, anchorY: 252 / 260, scaleX: SIZE, scaleY: SIZE, noInput: true,
        visible: false,
      }),
      ...upTo(8).map((slot) => {
        // Eight slots are 45 degrees apart. Taking off 90 puts slot 0 at the top instead of the
        // right, and as y grows downwards, higher slots follow clockwise: slot 2 gets 0 degrees
        // and stands at the right, slot 4 gets 90 and stands at the bottom. Math.cos and Math.sin
        // need radians, hence the factor.
        const angle = ((slot * 45 - 90) * Math.PI) / 180;
        // The point is the prize's middle, not its corner, because of the anchors in middle. Slot
        // 0 comes to (312, 229) and slot 2 to (459, 376); slot 1 would fall at about (415.9,
        // 272.1) and is rounded to (416, 272), so that prizes stand on whole units.
        return inner(
          'activity/ChongXiaoHaoLiT_ZP',
          { name: `box_z_${slot}`, x: Math.round(CENTRE.x + REACH * Math.cos(angle)), y: Math.round(CENTRE.y + REACH * Math.sin(angle)), ...middle },
        );
      }),
      button(
        { name: 'btn_chou', skin: skin('round_gold'), ...CENTRE, ...middle, width: 150, height: 150 },
        golden({ text: '抽 奖', y: 24, width: 150, height: 56, ...centred, fontSize: 38 }),
        box(
          { x: 21, y: 82, width: 108, height: 40 },
          picture({ skin: skin('pill_light'), width: 108, height: 40 }),
          picture({ name: 'image_z_icon', skin: 'ui/icon/item_51.png', x: 4, y: 1, width: 38, height: 38 }),
          ink({ name: 'txt_z_cost', longest: '99/1', x: 44, width: 60, height: 38, valign: 'middle', fontSize: type.note }),
        ),
      ),
      marquee(
        { x: 312, y: 100, ...middle, width: 380, height: 96 },
        ink({ text: '奖池', x: 34, width: 76, height: 96, ...centred, fontSize: type.head, color: '#a3163f' }),
        picture({ skin: 'ui/icon/item_1.png', x: 114, y: 22, width: 54, height: 54 }),
      ),
      golden({ name: 'txt_jiang', longest: '20000', x: 400, y: 99, ...middle, width: 180, height: 70, ...centred, fontSize: 44 }),
      note({ name: 'lab_drawn', text: '当前已抽取', y: 552, width: 130, height: 32 }),
      ink({ name: 'txt_num', longest: '200次', y: 580, width: 130, height: 40, fontSize: type.head }),
      plate({ y: 630, width: 624, height: 134 }),
      box(
        { x: 10, y: 630, width: 604, height: 132 },
        scrollPanel(
          { name: 'pnl_box', width: 604, height: 132, direction: 'across', elastic: 100, bar: 'none' },
          box(
            { name: 'box_all', width: 860, height: 132 },
            progressBar({ name: 'pro_zp', skin: skin('filling'), groove: skin('groove'), x: BAR, y: 82, width: 690, height: 18 }),
            picture({ name: 'image_dian', skin: 'ui/chongxiaohaoli/tu_dian1.png', x: BAR - 16, y: 75 }),
            ...upTo(7).flatMap((chest) => [
              inner('component/BaoXiang', { name: `view_zp${chest}`, x: BAR + 75 + CHEST * chest, y: 48, ...middle, scaleX: 0.9, scaleY: 0.9 }),
              bright({
                name: `txt_zp_num${chest}`, longest: '200次', x: BAR + 25 + CHEST * chest, y: 98, width: 100, height: 30, ...centred,
                fontSize: type.small,
              }),
            ]),
            box(
              { name: 'box_zp_num', y: 91, ...middle, width: 60, height: 36, noInput: true },
              picture({ skin: skin('pill_light'), width: 60, height: 36 }),
              ink({ name: 'txt_z_num', longest: '200', width: 60, height: 34, ...centred, fontSize: type.small, color: color.brown }),
            ),
          ),
        ),
      ),
      pill(
        { x: 52, y: 770, width: 520 },
        picture({ skin: 'ui/emoji/loudspeaker.png', x: 10, y: 3, width: 38, height: 38 }),
        scrollPanel(
          { x: 56, width: 440, height: 44 },
          richInk({
            name: 'txt_gonggao', longest: '奥古斯特抽到了星探券*12', x: 500, width: 500, height: 44, valign: 'middle', fontSize: type.note, color: color.white,
          }),
        ),
      ),
      box(
        // As wide as the screen: the tip of the last chest may reach beyond the paper.
        { name: 'box_z_reward', x: -PANEL.x, width: 720, height: 816, clickThrough: true },
        box({ name: 'box_closeTip', y: -600, width: 720, height: 2000, visible: false }),
        box(
          { name: 'box_tips', x: 200, y: 640, anchorX: 0.5, anchorY: 1, width: 180, height: 120, visible: false },
          picture({ name: 'image_z_back', skin: skin('bubble'), x: 90, anchorX: 0.5, width: 180, height: 110 }),
          box(
            { name: 'box_t_reward', x: 90, y: 20, anchorX: 0.5, width: 149, height: 66 },
            ...upTo(2).map((place) => cell({ name: `grid_z${place}`, x: 4 + 75 * place, width: 66 })),
          ),
        ),
      ),
    ),
  ),

  'activity/ChongXiaoHaoLiT_ZP': {
    size: [120, 96],
    nodes: [
      picture({ name: 'image_q', skin: 'ui/chongxiaohaoli/q_wpk_5.png', x: 28, width: 64, height: 64, noInput: true }),
      picture({ name: 'grid', x: 28, width: 96, height: 96, scaleX: 0.67, scaleY: 0.67 }),
      bright({ name: 'txt_num', longest: '20%', x: 20, y: 40, width: 80, height: 28, align: 'center', valign: 'middle', fontSize: type.small }),
      bright({ name: 'txt_name', longest: '十连星探券', y: 66, width: 120, height: 30, ...centred, fontSize: type.small }),
    ],
  },
};
