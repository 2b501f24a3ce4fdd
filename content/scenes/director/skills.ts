/*
 * Lays out one full-height tab of the director screen as plain node data: a card with the skill's
 * name and effect, two shortcut buttons, and a bottom panel with four books, a price and the
 * button beneath them. The exported tree is built once, while the module loads, and calls the two
 * helpers with an index for each book and each bonus, so both must be defined above it. No logic
 * runs here. Nodes carry names, numbered where they repeat, and alternative states lie on top of
 * one another with some hidden at the start, for the code that drives the screen to switch.
 */
import {
  amount, bar, box, button, centred, color, grid, heading, ink, middle, panel, picture, plate, press, richInk, skin, type, upTo, bright, type SceneNode,
} from '../kit';

// The skill that comes next, and the books that teach it.

const book = (index: number): SceneNode =>
  box(
    { name: `box_book_${index}`, x: index * 160, width: 152, height: 306 },
    picture({ name: `img_select_${index}`, skin: skin('row_gold'), width: 152, height: 306, visible: index === 0 }),
    picture({ skin: `ui/emoji/${['blue', 'green', 'orange', 'closed'][index]}-book_120.png`, x: 76, y: 74, ...middle, width: 116, height: 116 }),
    ink({ name: `txt_name_${index}`, longest: '《一张分镜救了我》', x: 6, y: 136, width: 140, height: 62, ...centred, fontSize: type.small, wordWrap: 'even' }),
    box(
      { name: `box_next_${index}`, x: 16, y: 200, width: 120, height: 44 },
      picture({ name: `img_next_${index}`, skin: 'ui/tongyong/item_0.png', width: 42, height: 42 }),
      ink({ name: `txt_next_${index}`, longest: '+1%', x: 48, width: 72, height: 42, valign: 'middle', fontSize: type.note, color: color.green }),
    ),
    bar({ name: `prg_book_${index}`, x: 12, y: 254, width: 128, height: 30, value: 0.5 }),
    ink({ name: `txt_book_${index}`, longest: '100%', x: 12, y: 254, width: 128, height: 28, ...centred, fontSize: type.small, color: color.brown }),
    box(
      { name: `img_mask_${index}`, width: 152, height: 306, visible: false, noInput: true },
      picture({ skin: skin('dark'), width: 152, height: 306, alpha: 0.55 }),
      picture({ skin: skin('lock'), x: 76, y: 76, ...middle }),
    ),
  );

/**
 * Returns an icon and its text as two loose siblings, not a box, so the caller has to flatten the
 * result (flatMap) before spreading it into the panel. Indices 0 to 4 take a numbered item
 * picture, and 5 to 7 take one of the three emoji by index - 5; an index of 8 would put
 * "undefined" into the path, so a ninth bonus needs a fourth emoji name. The icon is placed by its
 * middle, hence the 22, half of its 44, added to the grid position. In two columns the last entry
 * starts at 210, 182 and ends at 390, 226, inside the panel of 440 by 256.
 */
const gain = (index: number): SceneNode[] => {
  const { x, y } = grid(index, { x: 20, y: 20, columns: 2, stepX: 190, stepY: 54 });
  return [
    picture({
      name: `img_xy_attr_${index}`, skin: index < 5 ? `ui/tongyong/item_${index}.png` : `ui/emoji/${['calendar', 'star', 'money-bag'][index - 5]}.png`,
      x: x + 22, y: y + 22, ...middle, width: 44, height: 44,
    }),
    ink({ name: `txt_xy_attr_${index}`, longest: '+999%', x: x + 54, y, width: 126, height: 44, valign: 'middle' }),
  ];
};

/**
 * Starts hidden, as a tab that is shown on demand. The buttons btn_xuexi and btn_zd occupy the
 * same spot, so whoever shows one must hide the other; the hint line likewise crosses the cost
 * box, and the diploma lies over the whole third row. Books stand 160 apart and are 152 wide, so
 * four end at 632 of the 640 available, and the emoji list in the book helper also has just four
 * names. The bonus panel spans 404 to 660 and so overlaps the bottom panel, which begins at 545;
 * it comes last to be drawn above it.
 */
export const skills: SceneNode = box(
  { name: 'box_xiuyang', width: 720, height: 1280, clickThrough: true, visible: false },
  plate(
    { x: 20, y: 166, width: 680, height: 230 },
    picture({ name: 'img_xy_frame', skin: 'ui/tongyong/pzk_2.png', x: 24, y: 34, width: 156, height: 156 }),
    picture({ name: 'img_xy_icon', skin: 'ui/icon/daoyan_1.png', x: 36, y: 46, width: 132, height: 132 }),
    bright({ name: 'txt_xy_name', longest: '小宇宙爆发 Lv.5', x: 204, y: 24, width: 340, height: 48, valign: 'middle', fontSize: 32, color: color.gold }),
    bright({ name: 'txt_xy_lv', longest: '已学会25项', x: 530, y: 24, width: 132, height: 48, align: 'right', valign: 'middle', fontSize: type.small }),
    richInk({
      name: 'txt_xy_desc', longest: '效果:拍摄时触发一次超级大爆发', x: 204, y: 80, width: 452, height: 130, color: color.white, wordWrap: 'even', fontSize: type.note,
    }),
  ),
  button(
    { name: 'btn_jnxq', skin: skin('shortcut'), x: 82, y: 464, ...middle, width: 110, height: 110 },
    picture({ skin: 'ui/emoji/clapper-board.png', x: 23, y: 8 }),
    bright({ text: '全部技能', y: 72, width: 110, height: 30, ...centred, fontSize: type.small }),
  ),
  button(
    { name: 'btn_xy_more', skin: skin('shortcut'), x: 638, y: 464, ...middle, width: 110, height: 110 },
    picture({ skin: 'ui/emoji/bar-chart.png', x: 23, y: 8 }),
    bright({ text: '总加成', y: 72, width: 110, height: 30, ...centred, fontSize: type.small }),
  ),
  panel(
    { name: 'box_xy_panel', edge: 'bottom', x: 3, y: 545, width: 714, height: 700 },
    box({ name: 'box_xy_row_0', x: 37, y: 16, width: 640, height: 44 }, heading({ name: 'txt_xy_title', text: '读完这些书，就能学会', width: 640 })),
    box(
      { name: 'box_xy_row_1', x: 37, y: 74, width: 640, height: 310 },
      box({ name: 'box_xy_glow', x: 320, y: 140, noInput: true }),
      box({ name: 'box_xy_books', width: 640, height: 310 }, ...upTo(4).map(book)),
      picture({ name: 'img_xy_shelf', skin: 'ui/daoyan/library.png', noInput: true, visible: false }),
    ),
    box(
      { name: 'box_xy_row_2', x: 37, y: 396, width: 640, height: 200 },
      richInk({ name: 'txt_xy_hint', visible: false, longest: '导演等阶需要达到金牌导演5', y: 20, width: 640, height: 50, ...centred }),
      box(
        { name: 'box_xy_cost', x: 190, y: 14, width: 260, height: 46 },
        amount('ui/icon/item_14.png', { name: 'txt_xy_cost', longest: '9999.9万/999', width: 260 }),
      ),
      press('阅 读', { name: 'btn_xuexi', x: 320, y: 116, width: 320, height: 92 }),
      press('学 会', { name: 'btn_zd', kind: 'green', x: 320, y: 116, width: 320, height: 92, visible: false }),
      picture(
        { name: 'img_xy_max', skin: 'ui/daoyan/diploma.png', x: 20, y: 4, visible: false },
        ink({ text: '毕业证书', x: 170, y: 34, width: 390, height: 60, ...centred, fontSize: type.title, color: color.brown }),
        ink({ text: '所有技能都学会啦！', x: 170, y: 100, width: 390, height: 52, ...centred, fontSize: 32 }),
      ),
    ),
  ),
  panel({ name: 'box_xy_attr', x: 110, y: 404, width: 440, height: 256, visible: false }, ...upTo(8).flatMap(gain)),
);
