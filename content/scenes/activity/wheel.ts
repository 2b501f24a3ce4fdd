/*
 * Draws the lucky wheel page and the cabin scene that it repeats eight times. The cabins are
 * placed by angle on a circle around CENTRE, and the draw button sits on that same point, so
 * moving CENTRE carries wheel, cabins and button along. Below them are a marquee and the buttons
 * for refreshing and for taking everything.
 */
import {
  box, bright, button, cell, centred, color, golden, inner, middle, panel, picture, pill, richInk, scrollPanel, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';

// The wheel with eight cabins.

const CENTRE = { x: 360, y: 590 };
/** Cabins hang so far from the middle. */
const REACH = 246;

/**
 * Children are drawn in order: backdrop, wheel, then cabins on top of it. The backdrop reaches 160
 * pixels past the page above and below (-160 to 1440). The marquee text starts at x = 500, exactly
 * the width of its scroll panel, so it is out of view until something moves it left.
 */
export const wheel: SceneNode = box(
  { name: 'box_wheel', width: 720, height: 1280, clickThrough: true, visible: false },
  picture({ skin: 'ui/backdrop/fair.jpg', y: -160, width: 720, height: 1600 }),
  golden({ text: '幸运转盘', y: 108, width: 720, height: 110, ...centred, fontSize: 84 }),
  pill({ x: 210, y: 226, width: 300, height: 50 }, bright({ name: 'lb_count', longest: '第8/8次后换一批', width: 300, height: 46, ...centred })),
  picture({ skin: 'ui/huodongshi/wheel.png', x: CENTRE.x, y: CENTRE.y - 4, anchorX: 0.5, anchorY: 0.47, scaleX: 1.12, scaleY: 1.12, noInput: true }),
  ...upTo(8).map((slot) => {
    // Subtracting 90 degrees puts slot 0 at the top. As y grows downwards, higher slots go
    // clockwise: slot 2 gets angle 0 and lands on the right at (606, 590), slot 4 at the bottom.
    const angle = ((slot * 45 - 90) * Math.PI) / 180;
    // The middle anchor puts the cabin's centre on the circle, not its corner. Rounding keeps
    // positions on whole pixels: slot 1 comes to about (533.95, 416.05) and is placed at (534,
    // 416).
    return inner(
      'component/HuoDongShi_ZP',
      { name: `view_slot${slot}`, x: Math.round(CENTRE.x + REACH * Math.cos(angle)), y: Math.round(CENTRE.y + REACH * Math.sin(angle)), ...middle },
    );
  }),
  button(
    { name: 'btn_once', skin: skin('round_gold'), ...CENTRE, ...middle, width: 218, height: 218 },
    golden({ text: '抽一次', y: 44, width: 218, height: 70, ...centred, fontSize: 46 }),
    box(
      { x: 40, y: 120, width: 140, height: 44 },
      pill({ width: 140, height: 42 }),
      picture({ name: 'img_once', skin: 'ui/icon/item_20.png', x: 2, y: 0, width: 42, height: 42 }),
      bright({ name: 'lb_once', longest: '12/12', x: 46, width: 94, height: 40, valign: 'middle', fontSize: type.note }),
    ),
  ),
  box(
    { edge: 'bottom', y: 960, width: 720, height: 190, clickThrough: true },
    panel({ x: 16, y: 26, width: 688, height: 160 }),
    pill(
      { x: 90, width: 540, height: 50 },
      scrollPanel(
        { name: 'box_marquee', x: 20, width: 500, height: 46 },
        richInk({ name: 'lb_marquee', longest: '奥古斯特抽到了星探券*12', x: 500, width: 500, height: 46, valign: 'middle', fontSize: type.note, color: color.white }),
      ),
    ),
    button(
      { name: 'btn_change', skin: skin('button_green'), x: 154, y: 118, ...middle, width: 232, height: 88 },
      bright({ text: '刷新', x: 16, width: 92, height: 80, ...centred, fontSize: 32 }),
      picture({ name: 'img_change', skin: 'ui/icon/item_1.png', x: 108, y: 20, width: 42, height: 42 }),
      bright({ name: 'lb_change', longest: '免费', x: 152, width: 72, height: 80, valign: 'middle' }),
    ),
    button(
      { name: 'btn_all', skin: skin('button_blue'), x: 482, y: 118, ...middle, width: 398, height: 88 },
      bright({ text: '一键领取', x: 20, width: 170, height: 80, ...centred, fontSize: 34 }),
      picture({ name: 'img_all', skin: 'ui/icon/item_1.png', x: 206, y: 18, width: 46, height: 46 }),
      bright({ name: 'lb_all', longest: '9999/37', x: 256, width: 130, height: 80, valign: 'middle' }),
      picture(
        { skin: skin('tag_red'), x: -10, y: -18, width: 84, height: 40, angle: -8 },
        bright({ text: '八折', width: 84, height: 36, ...centred, fontSize: type.note }),
      ),
    ),
  ),
);

/**
 * Order matters inside a cabin: the gold highlight lies behind the prize, the veil covers the
 * prize, and the tick comes last so that the veil does not dim it. Highlight, veil and tick start
 * hidden and can be shown independently.
 */
export const scenes: Scenes = {
  'component/HuoDongShi_ZP': {
    size: [130, 150],
    nodes: [
      picture({ name: 'img_cabin', skin: 'ui/huodongshi/cabin.png' }),
      picture({ name: 'img_select', skin: skin('row_gold'), x: 16, y: 32, width: 98, height: 94, noInput: true, visible: false }),
      cell({ name: 'grid', x: 25, y: 40, width: 81 }),
      bright({ name: 'lb_name', longest: '高级剧情', y: 122, width: 130, height: 32, ...centred, fontSize: type.small }),
      picture({ name: 'img_mask', skin: skin('veil'), x: 18, y: 34, width: 94, height: 90, alpha: 0.75, visible: false }),
      picture({ name: 'img_got', skin: skin('tick'), x: 65, y: 80, ...middle, width: 66, height: 66, noInput: true, visible: false }),
    ],
  },
};
