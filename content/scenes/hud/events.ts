/*
 * Places the event buttons at the right edge, a present and a running notice, as three separate
 * nodes that the foot of the screen puts together in one layer. Loose events stand in a grid left
 * of the column, with centres about 105 apart, and the lasting ones in the column itself, whose
 * places come from one formula. Many entries start hidden and some share a place, so whatever
 * shows them has to choose between those. Timers are children of their buttons or boxes and so
 * move and hide with them.
 */
import { box, bright, middle, picture, type, type Props, type SceneNode } from '../kit';
import { clock, hud, press } from './hudKit';

// Events at the right edge, and the notice that runs above them.

const event = (name: string, x: number, y: number, more: Props<'Button'> = {}, ...children: SceneNode[]): SceneNode =>
  press(name, x, y, { width: 100, height: 100, ...more }, ...children);

/** The n-th place of the column. */
const column = (place: number) => [336, 50 + 107 * place] as const;

/**
 * The box ends at 337 + 383 = 720, the right edge of the layout. Places of the column are centres:
 * place 0 is at y 50, place 5 at 50 + 5 * 107 = 585, and x 336 is the middle of the background,
 * 298 + 76 / 2. Place 5 belongs to both box_mrtz and btn_friend_rank, which start hidden and would
 * cover each other. In box_fuli the four hidden buttons likewise lie exactly on btn_zuanshi. Its
 * background is turned by 90 degrees about its top left corner and therefore spreads to the left,
 * which is why it starts at x 148, the right side of the menu.
 */
export const events: SceneNode = box(
  { name: 'box_right', x: 337, y: 142, width: 383, height: 698, clickThrough: true },
  picture({ name: 'img_rightBg', skin: hud('column'), x: 298, width: 76, height: 698 }),
  event(
    'btn_first',
    158,
    50,
    { skin: '' },
    picture({ name: 'img_scicon', skin: hud('tu_sc1'), x: 50, y: 50, ...middle }),
  ),
  event('btn_yueka', 252, 50),
  event(
    'btn_qiri',
    53,
    50,
    {},
    clock('lab_qiri_timer'),
  ),
  event(
    'btn_dacall',
    -52,
    50,
    { visible: false },
    clock('lb_countdown'),
  ),
  event(
    'btn_charge_reward',
    252,
    155,
    { skin: '' },
    picture({ name: 'img_xshl', skin: hud('btn_kfyl') }),
    clock('txt_k_time'),
  ),
  box(
    { name: 'box_filian', x: 158, y: 200, width: 100, height: 100, ...middle, visible: false },
    press('btn_fulian', 50, 50, { skin: hud('btn_hfhl') }),
    clock('lb_fulian'),
  ),
  event('btn_yaoqingma', 252, 260),
  press(
    'btn_top',
    ...column(0),
    { skin: '', width: 76, height: 96 },
    picture({ name: 'img_chongB_type', skin: hud('tu_phb1') }),
  ),
  press('btn_huodong', ...column(1)),
  press('btn_fuli', ...column(2)),
  press('btn_licai', ...column(3)),
  press('btn_kb', ...column(4)),
  box(
    { name: 'box_mrtz', x: column(5)[0], y: column(5)[1], width: 76, height: 96, ...middle, visible: false },
    press('btn_jrmb', 38, 48),
    box(
      { name: 'box_tzhl_time', x: -14, y: 50, visible: false, noInput: true },
      clock('lab_tzhl_time'),
    ),
  ),
  press('btn_friend_rank', ...column(5), { skin: '', visible: false }),
  box(
    { name: 'box_fuli', x: 146, y: 276, width: 148, height: 221, anchorY: 0.5, visible: false },
    picture({ name: 'img_flBg', skin: hud('side_menu'), x: 148, angle: 90, solid: true }),
    press('btn_zuanshi', 61, 61),
    press('btn_gfzs', 61, 159),
    ...['btn_club', 'btn_kanjia', 'btn_gzh', 'btn_fxhl'].map((name) => press(name, 61, 61, { skin: '', visible: false })),
  ),
);

/** A present for the third film. It has all the screen to slide across, so the box is as wide; only its picture takes taps. */
export const present: SceneNode = box(
  { name: 'box_haoli', x: 158, y: 192, width: 600, height: 100, anchorX: 28 / 600, anchorY: 0.5, clickThrough: true },
  picture(
    { name: 'img_haoli', skin: hud('btn_haoli'), x: 58, y: 50, ...middle, solid: true },
    clock('lab_haoli', '次日开启'),
  ),
);

/** Runs through a slit at the top of the screen. */
export const notice: SceneNode = box(
  { name: 'box_laba', x: 151, y: 249, width: 380, height: 40, visible: false, noInput: true },
  picture({ skin: hud('notice'), width: 380, height: 40 }),
  box(
    { name: 'box_notice', x: 0, y: 0, width: 372, height: 40 },
    bright({ name: 'txt_notice', y: 5, height: 30, fontSize: type.note }),
  ),
  picture({ skin: hud('notice_sign') }),
);
