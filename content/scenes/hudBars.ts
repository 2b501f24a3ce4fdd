/*
 * Builds what is drawn over the town and hands it out in separate pieces, because hud.ts puts
 * other nodes between the bars and the menus. Small helpers make buttons, clocks and counters,
 * constants group these by region of the screen, and bars gathers the groups into boxes that can
 * be moved as a whole. Everything is evaluated once on loading, so a helper or group must stand
 * above the constant that uses it. Scenes and nodes are tied together by plain strings: list_film
 * names 'component/Hud_T', and barAnimations moves _spool0, _spool1 and image_jiantou, which stand
 * in hud.ts.
 */
import {
  box, bright, button, color, digits, ink, inner, label, list, middle, note, panel, picture, pill, type, type Animation, type Place, type Props, type SceneNode,
  type Scenes,
} from './kit';

// What lies over the town of the main screen. Places that code counts on: where boxes rest before they slide away, and the column at the right.

const hud = (name: string) => `ui/hud/${name}.png`;
/** A button by its own picture; x and y are its middle. */
const press = (name: string, x: number, y: number, more: Props<'Button'> = {}, ...children: SceneNode[]): SceneNode =>
  button({ name, skin: hud(name), x, y, ...middle, ...more }, ...children);

/** The time that an event still has, on its button. */
const clock = (name: string, longest = '00天00时'): SceneNode =>
  picture(
    { skin: 'ui/tongyong/kit_pill.png', x: 2, y: 51, width: 96, height: 25 },
    label({ name, longest, text: '', width: 96, height: 24, align: 'center', valign: 'middle', fontSize: type.small, color: color.gold }),
  );
/**
 * The size comes before more, and press in turn spreads more after its own defaults, so a caller
 * can replace anything, as btn_first does with the skin that would otherwise follow from its name.
 * Children count from the upper left corner of the button: 50, 50 is its middle, and a clock, 96
 * wide at x 2, is centred only because the button is 100 wide. With x 263 and y 50 the button
 * covers 213 to 313 across and 0 to 100 down.
 */
const event = (name: string, x: number, y: number, more: Props<'Button'> = {}, ...children: SceneNode[]): SceneNode =>
  press(name, x, y, { width: 100, height: 100, ...more }, ...children);

// ---- Who the player is and what they own ------------------------------------------------------------------------------------

/** A kind of money: its middle is where money that was won flies to. */
const counter = (icon: string, y: number, name: string, more: string, ...plus: SceneNode[]): SceneNode[] => [
  pill({ x: 350, y: y - 21, width: 216, height: 42 }),
  picture({ skin: icon, x: 358, y, width: 48, height: 48, ...middle }),
  bright({ name, longest: '8888.8万', text: '0', x: 388, y: y - 21, width: 132, height: 40, valign: 'middle', fontSize: 24 }),
  box({ name: more, x: 544, y, width: 56, height: 50, ...middle }, ...plus),
];
/**
 * Shared by the picture img_add0 and the button btn_add, so both signs stay alike. The position is
 * the middle of the 56 by 50 box at the end of counter; since that box is itself placed by its
 * middle at x 544, the sign lands at 544 on the line of its counter. The rest parameter of counter
 * has the same name but holds the finished nodes.
 */
const plus = { skin: 'ui/tongyong/kit_plus.png', x: 28, y: 25, ...middle };

/**
 * The y of 197 cancels the -197 of box_up, in which this box lies, so at rest the children's
 * coordinates are also those of the screen: the pill of the name is at -197 + 197 + 12 = 12.
 * Change one of the two numbers and the whole strip shifts. The counters at 32 and 77 have pills
 * 42 high that start 21 above their line, from 11 to 53 and from 56 to 98, which leaves 3 between
 * them.
 */
const player: SceneNode = box(
  { name: 'box_player', y: 197, width: 720, height: 200, clickThrough: true },
  pill(
    { x: 84, y: 12, width: 244, height: 46 },
    bright({ name: 'lab_name', longest: '星光大道星光..', x: 36, width: 200, height: 44, valign: 'middle', fontSize: 24 }),
  ),
  pill(
    { x: 84, y: 60, width: 186, height: 40 },
    picture({ skin: hud('mark_crown'), x: 34, y: 3, width: 32, height: 32 }),
    bright({ name: 'lab_rank', longest: '第99999名', x: 70, width: 110, height: 38, valign: 'middle', fontSize: 22 }),
  ),
  box(
    { name: 'box_ability', x: 206, y: 122, width: 244, height: 42, ...middle },
    pill({ width: 244, height: 40 }),
    picture({ skin: hud('mark_star'), x: 34, y: 3, width: 32, height: 32 }),
    bright({ text: '能力', x: 70, width: 50, height: 38, valign: 'middle', fontSize: 22 }),
    bright({ name: 'lab_ability', longest: '8888.8万', text: '0', x: 120, width: 92, height: 38, valign: 'middle', fontSize: 22, color: color.gold }),
    inner('component/Effect_JT', { name: 'view_ability_up', x: 208, y: 4 }),
  ),
  box(
    { name: 'box_head', x: 58, y: 58, width: 104, height: 104, ...middle },
    picture({ skin: 'ui/head/q_head_0.jpg', x: 5, y: 5, width: 94, height: 94 }),
    picture({ name: 'image_head', x: 5, y: 5, width: 94, height: 94 }),
    picture({ skin: 'ui/tongyong/tu_dyjj3.png', width: 104, height: 104 }),
  ),
  picture(
    { skin: 'ui/tongyong/kit_tag_red.png', x: 14, y: 96, width: 88, height: 34 },
    bright({ name: 'txt_lv', longest: 'LV.100', text: 'LV.1', width: 88, height: 31, align: 'center', valign: 'middle', fontSize: type.small }),
  ),
  ...counter(
    hud('item_jb'),
    32,
    'txt_dollar',
    'box_add0',
    picture({ name: 'img_add0', ...plus }),
  ),
  ...counter(
    hud('item_zs'),
    77,
    'txt_diamond',
    'box_add1',
    button({ name: 'btn_add', ...plus }),
  ),
  // The badge leads to its street, the name of the place to its rankings.
  picture({ skin: 'ui/tongyong/kit_dark_gold.png', x: 576, y: 11, width: 138, height: 88 }),
  box(
    { name: 'box_my_info_1', x: 608, y: 55, width: 58, height: 84, ...middle },
    picture({ name: 'img_block', skin: 'ui/tongyong/item_yx1.png', x: 29, y: 42, width: 54, height: 54, ...middle }),
  ),
  box(
    { name: 'box_my_info', x: 674, y: 55, width: 76, height: 84, ...middle },
    bright({ name: 'lab_block', longest: '火星省', x: 0, y: 8, width: 74, height: 34, align: 'center', valign: 'middle', fontSize: 21 }),
    bright({ name: 'txt_dang', longest: '10', text: '1', y: 42, width: 34, height: 34, align: 'right', valign: 'middle', fontSize: 26, color: color.gold }),
    bright({ text: '档', x: 38, y: 42, width: 34, height: 34, valign: 'middle', fontSize: 22 }),
  ),
  picture(
    { name: 'img_vip', skin: hud('vip'), x: 72, y: 172, ...middle },
    digits({ name: 'clip_vip', skin: 'ui/tongyong/clip_vip2.png', longest: '10', x: 83, y: 8, value: '1', space: -5, scaleX: 0.86, scaleY: 0.86 }),
  ),
  box(
    { name: 'box_abitity_tip', x: 146, y: 152, visible: false },
    picture({ skin: hud('tail'), x: 40, y: -6, scaleY: -1 }),
    panel({ width: 520, height: 104 }),
    ink({ text: '能力是全部明星的实力总和。', x: 26, y: 18, fontSize: 24 }),
    note({ text: '训练明星、提升导演，都能让它变高。', x: 26, y: 56, fontSize: 22 }),
  ),
);

// ---- Films ------------------------------------------------------------------------------------------------------------------

const films: SceneNode = box(
  { name: 'box_left', x: -1, y: 205, width: 122, height: 530, clickThrough: true },
  box(
    { name: 'box_film_list', width: 122, height: 530, clickThrough: true, visible: false },
    picture({ name: 'image_film_back', skin: hud('film_strip'), width: 122, height: 240, solid: true }),
    box(
      { name: 'box_list', y: 75, width: 122, height: 380, clickThrough: true },
      list('component/Hud_T', { name: 'list_film', longest: 4, width: 116, height: 380, columns: 1, spaceY: 10, elastic: 100, bar: 'none' }),
    ),
  ),
);

/**
 * The keys are the names under which other scenes ask for these, so renaming one means changing
 * its users too. The strip's holes come from four rows and two columns, eight pictures at y 3, 28,
 * 53 and 78, within the height of 90. The animation ani1 has a track for iamge_hon alone, which
 * starts hidden and is not shown by any key; it pulses unseen until something else makes it
 * visible. Its first and last keys are equal, so the loop has no jump.
 */
export const film: Scenes = {
  // A film in the cinemas: the reel turns as long as it runs.
  'component/Hud_T': {
    size: [116, 90],
    nodes: [
      ...[0, 1, 2, 3].flatMap((hole) => [7, 100].map((x) => picture({ skin: hud('film_hole'), x, y: 3 + hole * 25, alpha: 0.75 }))),
      picture({ name: 'image_head', skin: 'ui/icon/juben_1.jpg', x: 58, y: 45, width: 60, height: 90, ...middle }),
      picture({ name: 'image_eff', skin: hud('film_reel'), x: 82, y: 73, width: 38, height: 38, ...middle, noInput: true }),
      picture({ name: 'iamge_hon', skin: hud('film_earned'), x: 58, y: 45, ...middle, visible: false, noInput: true }),
    ],
    animations: {
      ani1: {
        loop: true,
        tracks: {
          iamge_hon: {
            scaleX: [[0, 1], [20, 1.05, 'sineInOut'], [40, 1, 'sineInOut']],
            scaleY: [[0, 1], [20, 1.05, 'sineInOut'], [40, 1, 'sineInOut']],
            alpha: [[0, 1], [20, 0.8, 'sineInOut'], [40, 1, 'sineInOut']],
          },
        },
      },
    },
  },
  // The takings of a new film, day by day, while its page is away.
  OfficeBookingpillar: {
    size: [114, 148],
    nodes: [
      bright({ name: 'lab_name', longest: '《星河..', x: 2, width: 110, height: 24, align: 'center', valign: 'middle', fontSize: type.small }),
      picture({ name: 'img_pillar_vector', skin: 'ui/tongyong/kit_dark.png', x: 2, y: 25, width: 110, height: 57 }),
      label({
        name: 'lab_office_booking', longest: '第10天: +8888.8万', x: 57, y: 103, ...middle, width: 110, height: 42, align: 'center', valign: 'middle',
        fontSize: type.small, leading: -4, wordWrap: true, color: color.gold,
      }),
      label({
        name: 'lab_day_remain', longest: '还将上映30天', x: 0, y: 123, width: 114, height: 24, align: 'center', valign: 'middle', fontSize: type.small,
        color: color.white,
      }),
    ],
  },
};

// ---- Events -----------------------------------------------------------------------------------------------------------------

/** The n-th place of the column. */
const column = (place: number) => [336, 50 + 107 * place] as const;

/**
 * Coordinates count from this box, whose right edge is that of the screen (337 + 383 = 720).
 * Events stand 105 apart at x 53, 158 and 263, which leaves 5 between buttons of 100; btn_dacall
 * goes one step further, to -52, outside the box. The column at the right has its middle at 298 +
 * 76 / 2 = 336. Its place 5, at y 585, belongs to both box_mrtz and btn_friend_rank, and in
 * box_fuli five buttons share 61, 61: of those that share a place, only one can show without
 * covering another.
 */
const events: SceneNode = box(
  { name: 'box_right', x: 337, y: 142, width: 383, height: 698, clickThrough: true },
  picture({ name: 'img_rightBg', skin: hud('column'), x: 298, width: 76, height: 698 }),
  event(
    'btn_first',
    158,
    50,
    { skin: '' },
    picture({ name: 'img_scicon', skin: hud('tu_sc1'), x: 50, y: 50, ...middle }),
  ),
  event('btn_yueka', 263, 50),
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
    263,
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
  event('btn_yaoqingma', 263, 260),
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
const present: SceneNode = box(
  { name: 'box_haoli', x: 158, y: 192, width: 600, height: 100, anchorX: 28 / 600, anchorY: 0.5, clickThrough: true },
  // Clear of the VIP sign and its red point.
  picture(
    { skin: hud('btn_haoli'), x: 16, solid: true },
    clock('lab_haoli', '次日开启'),
  ),
);

/** Runs through a slit at the top of the screen. */
const notice: SceneNode = box(
  { name: 'box_laba', x: 151, y: 249, width: 380, height: 40, visible: false, noInput: true },
  picture({ skin: hud('notice'), width: 380, height: 40 }),
  box(
    { name: 'box_notice', x: 0, y: 0, width: 372, height: 40 },
    bright({ name: 'txt_notice', y: 5, height: 30, fontSize: 22 }),
  ),
  picture({ skin: hud('notice_sign') }),
);

// ---- Above the foot of the screen -------------------------------------------------------------------------------------------

const award: SceneNode = box(
  { name: 'box_award', x: 80, y: 843, width: 330, height: 130, clickThrough: true },
  press('btn_pj', -16, 46, { skin: hud('prize') }),
  picture({ name: 'btn_pjtm', skin: hud('clock'), x: 8, y: 62 }),
  picture(
    { name: 'img_nominate', skin: hud('nominee'), x: 43, y: 98, width: 226, height: 38, anchorY: 0.5, visible: false },
    bright({ name: 'lab_nominate', longest: '最佳导演提名', x: 20, width: 196, height: 36, align: 'center', valign: 'middle', fontSize: 22 }),
  ),
  pill(
    { name: 'box_pj_time', x: -74, y: 87, width: 116, height: 36 },
    bright({ name: 'lab_award_time', longest: '00时00分', width: 116, height: 34, align: 'center', valign: 'middle', fontSize: type.small }),
  ),
);

/**
 * With anchorY at 0.5, y is the middle of the line: it covers 976 to 1014, and a change of height
 * grows both ways. The pill and its text have a box of their own, so hiding or moving
 * box_xiezhuInfo leaves the mark and the red point where they are. The text starts at 42 because
 * the mark, drawn over the pill, ends at 38.
 */
const partner: SceneNode = box(
  { name: 'box_xiezhu', x: 13, y: 995, width: 206, height: 38, anchorY: 0.5 },
  box(
    { name: 'box_xiezhuInfo', width: 206, height: 38 },
    pill({ width: 206, height: 38 }),
    bright({ name: 'label_XZState', longest: '阶段2:10/10', x: 42, width: 156, height: 36, valign: 'middle', fontSize: type.small }),
  ),
  picture({ skin: hud('mark_partner'), x: 2, y: 0, width: 36, height: 36 }),
  picture({ name: 'image_XZRed', skin: 'ui/tongyong/tishi_2.png', x: 188, y: -8, visible: false }),
);

/**
 * The pill starts 40 to the left of the screen, so its left end is cut off and it seems to come
 * out of the edge; it ends at -40 + 396 = 356. Whatever must be seen therefore needs an x above
 * 40: the mark at 50 shows at 10, and the text at 86 starts at 46. Its y is a middle too, so the
 * line covers 1022 to 1064, 8 below the partner's.
 */
const chat: SceneNode = box(
  { name: 'box_chat', x: -40, y: 1043, width: 396, height: 42, anchorY: 0.5 },
  pill({ name: 'img_chat_content', width: 396, height: 42 }),
  picture({ skin: hud('mark_chat'), x: 50, y: 5, width: 32, height: 32 }),
  label({
    name: 'lab_chat_content', longest: '【世界】s1.星光..:新片首映啦新..', text: '现在还没有人讲话哦~', x: 86, width: 304, height: 40, valign: 'middle', fontSize: type.small,
    color: color.white,
  }),
);

/**
 * The glow box_ani_quest in hud.ts is placed apart from this box, with its middle at 564, 987.
 * That is the middle of img_Rd give or take one (417 + 148 = 565, 943 + 44 = 987), so the two must
 * be moved together. The lower text is 184 wide and not 206 because the arrow, from 266 to 282,
 * shares its row. box_today starts at 100, on top of box_main, which begins at 84; whoever shows
 * one has to hide the other, or their texts overlap.
 */
const quest: SceneNode = box(
  { name: 'box_quest', x: 417, y: 943, width: 303, height: 88, clickThrough: true },
  box(
    { name: 'box_Reward', width: 295, height: 88, clickThrough: true },
    picture({ name: 'img_Rd', skin: hud('quest'), x: 148, y: 44, width: 295, height: 88, ...middle }),
    box(
      { name: 'box_main', x: 187, y: 44, width: 206, height: 88, ...middle },
      label({ name: 'txt_main', longest: '把一位明星训练到80级', x: 0, y: 13, width: 206, height: 32, fontSize: type.small, color: color.brown }),
      label({ name: 'txt_aimjindu', longest: '(2000000/2000000)', x: 0, y: 47, width: 184, height: 30, fontSize: type.small }),
    ),
    button({ name: 'btn_Rd', skin: 'ui/tongyong/kit_arrow.png', x: 274, y: 62, width: 16, height: 24, ...middle }),
    // The gift lies on its own light, which is added below this copy.
    picture(
      { name: 'image_gift', skin: hud('btn_jl'), x: 43, y: 40, ...middle, noInput: true },
      picture({ skin: hud('btn_jl') }),
    ),
    box(
      { name: 'box_today', x: 100, visible: false },
      ink({ name: 'lb_Rd_Title', y: 12, fontSize: 22 }),
      ink({ name: 'lb_Rd_aim', y: 48, fontSize: 22 }),
    ),
  ),
);

// ---- The foot of the screen and its menus -----------------------------------------------------------------------------------

const foot: SceneNode = box(
  { name: 'box_ddown', y: 864, width: 720, height: 416, clickThrough: true },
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
      bright({ name: 'txt_pai', longest: '3/3', text: '3/3', x: 42, width: 46, height: 40, valign: 'middle', fontSize: 22 }),
    ),
    box(
      { name: 'box_time', x: 300, y: 131, visible: false, noInput: true },
      pill(
        { width: 120, height: 36 },
        bright({ name: 'txt_pai_cd', longest: '00:20:00', width: 120, height: 34, align: 'center', valign: 'middle', fontSize: type.small }),
      ),
    ),
  ),
);

/** A sheet with buttons over the button that opens it; the tail points down to that one. */
const menu = (name: string, { right, y, tail, buttons }: Record<'right' | 'y' | 'tail', number> & { buttons: string[] }): SceneNode => {
  // Buttons stand 96 apart with the first middle at 58, so this formula leaves 58 after the last
  // middle as well: five buttons give 500, with middles from 58 to 442, and two give 212, with
  // middles at 58 and 154. The 96 is used again where the buttons are placed and has to change in
  // both. In that loop the word button is a name from the list, not the function from the kit.
  const width = buttons.length * 96 + 20;
  // The right edge is fixed and the sheet grows to the left: box_more starts at 710 - 500 = 210,
  // and a sixth button would move that to 114. The tail is given in the same coordinates as right,
  // so the left edge is taken off again to place it inside the sheet: 682 - 210 - 20 = 452. It
  // thus keeps pointing at the same spot however many buttons there are.
  const at: Place = { name, x: right - width, y, visible: false };
  return box(
    { ...at, width, height: 120 },
    panel({ width, height: 120 }),
    picture({ skin: hud('tail'), x: tail - (right - width) - 20, y: 117 }),
    ...buttons.map((button, index) => press(button, 58 + index * 96, 60)),
  );
};

/**
 * Later boxes are drawn over earlier ones and are asked first for taps. The strip of the player
 * reaches down to 200 and the events begin at 142, so clickThrough on box_up and box_player is
 * what lets taps through to the upper part of the first row of events. The same goes for the two
 * boxes as large as the screen, which would otherwise keep taps from the houses. They have no
 * offset, so their groups use the coordinates of the screen; the foot ends at 864 + 416 = 1280.
 */
export const bars: SceneNode[] = [
  // What keeps its distance to the upper and to the lower edge of the screen.
  box({ name: 'box_high', width: 720, height: 1280, clickThrough: true }, films, events, present, notice),
  box({ name: 'box_low', width: 720, height: 1280, clickThrough: true }, award, partner, chat, quest),
  box({ name: 'box_up', y: -197, width: 720, height: 400, clickThrough: true }, player),
  foot,
];

/** Above everything, also above what points at the quest. */
export const menus: SceneNode = box(
  { name: 'box_menus', width: 720, height: 1280, clickThrough: true },
  box(
    { name: 'btn_more', x: 641, y: 1038, width: 80, height: 84 },
    picture({ skin: hud('btn_gd') }),
  ),
  menu('box_more', { right: 710, y: 898, tail: 682, buttons: ['btn_bag', 'btn_mail', 'btn_setting', 'btn_gonggao', 'btn_exchange'] }),
  menu('box_social', { right: 640, y: 984, tail: 614, buttons: ['btn_friend', 'btn_jituan'] }),
);

// ---- What glints and turns --------------------------------------------------------------------------------------------------

export const barAnimations: Record<string, Animation> = {
  sheyingji: { loop: true, length: 60, tracks: { _spool0: { angle: [[0, 0], [60, 360]] }, _spool1: { angle: [[0, 0], [60, 360]] } } },
  jiantou: { loop: true, length: 24, tracks: { image_jiantou: { x: [[0, 352], [12, 338, 'sineInOut'], [24, 352, 'sineInOut']] } } },
};

/**
 * Two of these loop and end on the value they began with, so nothing jumps at the seam. The one in
 * HudT_g runs once per start: its keys show the glint, carry it from 0 to 100 in place of its
 * resting x of -20, and hide it at frame 23. Its alpha is 0 at both ends, so neither the appearing
 * nor the hiding is seen. At the 30 frames a second by which town.ts reckons, that pass takes 0.8
 * seconds and one breath of the quest's ring takes 2.
 */
export const glints: Scenes = {
  'component/Effect_JT': {
    size: [30, 30],
    nodes: [picture({ name: '_up', skin: 'ui/tongyong/kit_up_green.png', noInput: true })],
    animations: { ani1: { loop: true, length: 45, tracks: { _up: { y: [[0, 5], [20, -4, 'sineOut'], [45, 5, 'sineInOut']] } } } },
  },
  'component/HudT_g': {
    size: [140, 44],
    nodes: [picture({ name: '_glint', skin: hud('glint'), x: -20, y: 2, visible: false })],
    animations: {
      ani1: {
        length: 24,
        tracks: { _glint: { visible: [[0, true], [23, false]], x: [[0, 0], [23, 100, 'sineInOut']], alpha: [[0, 0], [6, 1], [17, 1], [23, 0]] } },
      },
    },
  },
  'component/HudT_rw_g': {
    size: [296, 100],
    nodes: [picture({ name: '_ring', skin: hud('quest_glow'), width: 307, height: 100, x: -6 })],
    animations: { ani1: { loop: true, length: 60, tracks: { _ring: { alpha: [[0, 0.2], [30, 0.95, 'sineInOut'], [60, 0.2, 'sineInOut']] } } } },
  },
};
