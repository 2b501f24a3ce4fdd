/*
 * Builds the lower part of the main screen and puts the whole frame together, taking the films,
 * events, present, notice and player from their own modules. Everything ends up in two exports: a
 * list of layers in drawing order, and the pop-up menus, kept apart because they belong above the
 * rest. Wide boxes let taps through to the town, and pictures marked solid hold them back.
 * Positions inside a layer count from that layer's corner, so a node that moves to another one may
 * need new numbers.
 */
import { box, bright, button, centred, color, ink, middle, panel, picture, pill, type, type Place, type SceneNode } from '../kit';
import { events, notice, present } from './events';
import { films } from './films';
import { hud, press } from './hudKit';
import { player } from './player';

// The foot of the screen with its menus, and what lies above it: awards, chat, the quest.

const award: SceneNode = box(
  { name: 'box_award', x: 80, y: 843, width: 330, height: 130, clickThrough: true },
  press('btn_pj', -16, 46, { skin: hud('prize') }),
  picture({ name: 'btn_pjtm', skin: hud('clock'), x: 8, y: 62 }),
  picture(
    { name: 'img_nominate', skin: hud('nominee'), x: 43, y: 98, width: 226, height: 38, anchorY: 0.5, visible: false },
    bright({ name: 'lab_nominate', longest: '最佳导演提名', x: 20, width: 196, height: 36, ...centred, fontSize: type.note }),
  ),
  pill(
    { name: 'box_pj_time', x: -74, y: 87, width: 116, height: 36 },
    bright({ name: 'lab_award_time', longest: '00时00分', width: 116, height: 34, ...centred, fontSize: type.small }),
  ),
);

/**
 * The short pill and its word are always laid out; box_xiezhuInfo starts from the same corner, is
 * 206 wide instead of 106, and covers them once shown. The hands are drawn after both and so stay
 * visible in either state. With the anchor at half the height, y 995 is the middle of the row,
 * which spans 976 to 1014.
 */
const partner: SceneNode = box(
  { name: 'box_xiezhu', x: 13, y: 995, width: 206, height: 38, anchorY: 0.5 },
  // Whoever has no partner yet reads what the hands are about.
  pill(
    { width: 106, height: 38 },
    bright({ text: '协作', x: 42, width: 54, height: 36, valign: 'middle', fontSize: type.small }),
  ),
  box(
    { name: 'box_xiezhuInfo', width: 206, height: 38, visible: false },
    pill({ width: 206, height: 38 }),
    bright({ name: 'label_XZState', longest: '阶段2:10/10', x: 42, width: 156, height: 36, valign: 'middle', fontSize: type.small }),
  ),
  picture({ skin: hud('mark_partner'), x: 2, y: 0, width: 36, height: 36 }),
  picture({ name: 'image_XZRed', skin: 'ui/tongyong/tishi_2.png', x: 188, y: -8, visible: false }),
);

/**
 * The row begins 40 left of the screen, so the round end of the pill is cut off and it seems to
 * come out of the edge. Its visible part runs from 0 to 356, and the mark at 50 appears at 10.
 */
const chat: SceneNode = box(
  { name: 'box_chat', x: -40, y: 1043, width: 396, height: 42, anchorY: 0.5 },
  pill({ name: 'img_chat_content', width: 396, height: 42 }),
  picture({ skin: hud('mark_chat'), x: 50, y: 5, width: 32, height: 32 }),
  ink({
    name: 'lab_chat_content', longest: '【世界】s1.星光..:新片首映啦新..', text: '现在还没有人讲话哦~', x: 86, width: 304, height: 40, valign: 'middle', fontSize: type.small,
    color: color.white,
  }),
);

/**
 * box_main and box_today take the same ground, so only one of them should be visible at a time.
 * Centred at 187 and 206 wide, box_main starts at 84, right of the gift; txt_aimjindu is the
 * narrower line and ends at 268, about where the arrow begins. The box spans 417 to 720 and so
 * touches the right edge.
 */
const quest: SceneNode = box(
  { name: 'box_quest', x: 417, y: 943, width: 303, height: 88, clickThrough: true },
  box(
    { name: 'box_Reward', width: 295, height: 88, clickThrough: true },
    picture({ name: 'img_Rd', skin: hud('quest'), x: 148, y: 44, width: 295, height: 88, ...middle }),
    box(
      { name: 'box_main', x: 187, y: 44, width: 206, height: 88, ...middle },
      ink({ name: 'txt_main', longest: '把一位明星训练到80级', x: 0, y: 13, width: 206, height: 32, fontSize: type.small, color: color.brown }),
      ink({ name: 'txt_aimjindu', longest: '(99999/99999)', x: 0, y: 47, width: 184, height: 30, fontSize: type.small, color: color.white }),
    ),
    button({ name: 'btn_Rd', skin: 'ui/tongyong/kit_arrow.png', x: 274, y: 62, width: 16, height: 24, ...middle }),
    // The gift lies on its own light, which is added below this copy.
    picture(
      { name: 'image_gift', skin: hud('btn_jl'), x: 43, y: 40, ...middle, noInput: true },
      picture({ skin: hud('btn_jl') }),
    ),
    box(
      { name: 'box_today', x: 100, visible: false },
      ink({ name: 'lb_Rd_Title', y: 12, fontSize: type.note }),
      ink({ name: 'lb_Rd_aim', y: 48, fontSize: type.note }),
    ),
  ),
);

/**
 * The layer ends at 864 + 416 = 1280, and box_down starts at 1110. Its background is 232 high in a
 * box of 170, so it hangs 62 below the layout and covers the ground there. The side buttons mirror
 * each other around 360, as in 66 and 654, with btn_shot in the middle and 20 higher. The tag with
 * the card count overlaps that button's surroundings and takes no input, so it does not catch taps
 * itself.
 */
const foot: SceneNode = box(
  { name: 'box_ddown', edge: 'bottom', y: 864, width: 720, height: 416, clickThrough: true },
  box(
    { name: 'box_down', y: 246, width: 720, height: 170, clickThrough: true },
    picture({ skin: hud('foot'), width: 720, height: 232, solid: true }),
    press('btn_star', 66, 82),
    press('btn_daoyan', 188, 82),
    press('btn_qiye', 532, 82),
    press('btn_social', 654, 82),
    press('btn_shot', 360, 62),
    picture(
      { skin: 'ui/tongyong/kit_tag_red.png', x: 428, y: -42, width: 92, height: 44, noInput: true },
      picture({ skin: hud('mark_card'), x: 6, y: 5, width: 34, height: 34 }),
      bright({ name: 'txt_pai', longest: '3/3', text: '3/3', x: 42, width: 46, height: 40, valign: 'middle', fontSize: type.note }),
    ),
    box(
      { name: 'box_time', x: 300, y: 131, visible: false, noInput: true },
      pill(
        { width: 120, height: 36 },
        bright({ name: 'txt_pai_cd', longest: '00:20:00', width: 120, height: 34, ...centred, fontSize: type.small }),
      ),
    ),
  ),
);

/** A sheet with buttons over the button that opens it; the tail points down to that one. */
const menu = (name: string, { right, y, tail, buttons }: Record<'right' | 'y' | 'tail', number> & { buttons: string[] }): SceneNode => {
  // Each button takes 96, and 20 is a margin of 10 at both ends: five buttons give 500, two give
  // 212. The first centre at 58 is that margin plus half a button.
  const width = buttons.length * 96 + 20;
  // The right side is fixed and the sheet grows to the left, so box_more starts at 710 - 500 =
  // 210. The tail is given as a place on the screen and is turned into one on the sheet: 682 - 210
  // - 20 = 452. Adding a button therefore moves neither the right side nor the tail.
  const at: Place = { name, x: right - width, y, visible: false };
  return box(
    { ...at, width, height: 120 },
    panel({ width, height: 120 }),
    picture({ skin: hud('tail'), x: tail - (right - width) - 20, y: 117 }),
    ...buttons.map((button, index) => press(button, 58 + index * 96, 60)),
  );
};

/**
 * Later layers are drawn over earlier ones, so the foot lies above the chat and the quest. box_low
 * and the foot name the same edge, which keeps the distance between them when the screen is not
 * 1280 high; changing one edge alone would pull them apart.
 */
export const bars: SceneNode[] = [
  box({ name: 'box_high', edge: 'top', width: 720, height: 1280, clickThrough: true }, films, events, present, notice),
  box({ name: 'box_low', edge: 'bottom', width: 720, height: 1280, clickThrough: true }, award, partner, chat, quest),
  box({ name: 'box_up', edge: 'top', y: -197, width: 720, height: 400, clickThrough: true }, player),
  foot,
];

/** Above everything, also above what points at the quest. */
export const menus: SceneNode = box(
  { name: 'box_menus', edge: 'bottom', width: 720, height: 1280, clickThrough: true },
  box(
    { name: 'btn_more', x: 641, y: 1038, width: 80, height: 84 },
    picture({ skin: hud('btn_gd') }),
  ),
  menu('box_more', { right: 710, y: 898, tail: 682, buttons: ['btn_bag', 'btn_mail', 'btn_setting', 'btn_gonggao', 'btn_exchange'] }),
  menu('box_social', { right: 640, y: 984, tail: 614, buttons: ['btn_friend', 'btn_jituan'] }),
);
