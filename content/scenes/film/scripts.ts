/*
 * Builds the way from choosing a script to naming the film: a table of cards with a bar of actions
 * for the chosen one, a scrolling page of details, and a form for title and cost. The card is a
 * component of its own, so the choice shows it in a grid while the details show it smaller through
 * the shared scriptHead. The details page mixes sections from scriptParts with sections written
 * here, and both use the same heading to look alike. Tips, the mark of a chosen card and the
 * action bar start out hidden, and are reached by name when they are needed.
 */
import {
  box, bright, button, centred, closeButton, color, figure, grid, ground, ink, inner, input, lettering, middle, note, panel, picture, plate, press, purse,
  ribbon, scrollPanel, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { expectation, fan } from './filmKit';
import { goalsAsked, heading, rolesAsked, scriptHead } from './scriptParts';

// Scripts: the hand of cards, one of them in full, the title of the film.

/** A tip that code lets grow out of its tail, which points down at x. */
const hint = ({
  name,
  text,
  words,
  tail = 40,
  width = 300,
  x = 0,
  y = 0,
}: {
  /**
   * Name of the whole tip, bubble and tail together. The box is created with visible set to false,
   * so this name is the handle for showing it and for scaling it. Scaling has to be applied to
   * this box and not to the bubble inside, because the anchor that keeps the tip of the tail in
   * place is set here.
   */
  name: string;
  /**
   * Fixed wording for a tip that does not change. With text alone the ink node gets neither a name
   * nor a sample for its longest content, so it cannot be looked up and refilled later. For
   * wording that depends on the chosen script, pass words instead, as hot_tips does.
   */
  text?: string;
  /**
   * Node name of the text inside the bubble, not the wording itself. Giving it also hands the ink
   * a sample of its longest content; without it, longest stays undefined. The call for hot_tips
   * passes txt_hot_tips and no text, so its bubble has no words until they are set through that
   * name, which has to happen before the tip is shown.
   */
  words?: string;
  /**
   * Distance from the bubble's left edge to the tip of its tail. Divided by width it becomes the
   * horizontal anchor, so the tip stays put while the box grows: 60 / 320 = 0.1875 for hot_tips.
   * The tail picture is 40 wide and begins at tail - 23, here at 37, so values below 23 or above
   * width - 17 would let it stick out past the side of the bubble.
   */
  tail?: number;
  /**
   * Shared by the box, the bubble and the centred text, and the divisor for the anchor, so it must
   * not be 0. As the left edge lies at x - tail whatever the width, a wider tip grows to the right
   * only: hot_tips reaches from 87 - 60 = 27 to 347. Check that side against the page when making
   * one longer.
   */
  width?: number;
  /**
   * Where the tail points, not where the bubble begins, measured in the parent of the tip. For
   * hot_tips it is 87, the centre of the img_hor picture: fit gets 47 as its left edge and puts
   * the picture's centre 40 further on. If that column is moved, this number has to follow by
   * hand.
   */
  x?: number;
  /**
   * Bottom end of the tip, as the box is anchored at its lower edge; the bubble stands above it.
   * With 14 for hot_tips the 84 high box starts at -70 in the action bar. The img_hor picture is
   * centred at 58 - 14 = 44 and 54 high, so its top is at 17 and the tail ends 3 above it.
   */
  y?: number;
}): SceneNode =>
  box(
    { name, x, y, width, height: 84, anchorX: tail / width, anchorY: 1, visible: false },
    picture({ skin: skin('bubble'), width, height: 62 }),
    picture({ skin: skin('bubble_tail'), x: tail - 23, y: 54, width: 40, height: 30 }),
    ink({ name: words, text, longest: words && '最近的观众不太想看这个~', width, height: 58, fontSize: type.note, ...centred }),
  );

/** How well the chosen script suits market or stars; a tap tells. */
const fit = (name: string, picked: string, words: string, x: number): SceneNode[] => [
  picture({ skin: skin('tile'), x, y: -44, width: 80, height: 88 }),
  picture({ name, skin: picked, x: x + 40, y: -14, ...middle, width: 54, height: 54 }),
  ink({ text: words, x, y: 14, width: 80, fontSize: type.small, align: 'center', color: color.brown }),
];

/**
 * Cards are numbered from 1 but laid out by an index from 0: view_4 has index 3 and opens the
 * second row at 111, 264 + 348 = 612. These points are centres, and a step of 236 leaves 14
 * between cards 222 wide. In the details the sections are stacked by hand, with y as the sum of
 * the heights above: 221, 221 + 205 = 426, 426 + 210 = 636 and 636 + 230 = 866. A taller section
 * therefore shifts those below it and the height of box_panel. On the title form, maxChars matches
 * the eight characters of the sample title.
 */
export const scenes: Scenes = {
  // A script's poster with its grade. The page of the details lies a smaller one over a larger poster.
  'component/PaiSheT_JB': {
    size: [222, 340],
    nodes: [
      picture({ name: 'img_bg', skin: 'ui/tongyong/tu_jb2_1.png', x: 1, y: 14, width: 206, height: 308 }),
      picture({ name: 'img_JuBen', skin: 'ui/icon/juben_1.jpg', x: 8, y: 21, width: 192, height: 294 }),
      picture({ name: 'image_bg1', skin: 'ui/tongyong/tu_jb2_2.png', x: 1, y: 14, width: 206, height: 308, noInput: true }),
      lettering({ name: 'label_JuBen_Name', x: 104, y: 192, height: 90 }, 38),
      box(
        { name: 'box_stars', x: 104, y: 295, ...middle, width: 168, height: 28 },
        ...upTo(6, 1).map((star) => picture({ name: `img_ShuLianDu_${star}`, skin: 'ui/tongyong/tu_xing1.png', x: (star - 1) * 28, width: 28, height: 28 })),
      ),
      picture(
        { name: 'img_Click', skin: 'ui/tongyong/tu_jb1_2.png', x: -5, y: 8, width: 218, height: 320, noInput: true, visible: false },
        picture({ skin: skin('tick'), x: 162, y: -18, width: 62, height: 62 }),
      ),
      picture({ name: 'img_JuBen_tab', skin: 'ui/paishe/tu_xb3.png', x: -12, y: 26 }),
      picture(
        { name: 'img_challenge', skin: skin('tag_violet'), x: 126, y: 74, width: 84, height: 40 },
        ink({ text: '挑战', width: 84, height: 38, ...centred, color: color.white }),
      ),
    ],
  },

  PaiShe_JBXZ: {
    nodes: [
      ground('foyer'),
      box(
        { name: 'box_top', width: 720, height: 220, clickThrough: true },
        bright({ text: '选择剧本', x: 24, y: 10, height: 54, valign: 'middle', fontSize: 44 }),
        purse({ name: 'box_dollar', icon: 'ui/icon/item_2.png', value: 'label_num_gold', plus: 'img_add', x: 228, y: 14, width: 216 }),
        purse({ icon: 'ui/icon/item_56.png', value: 'label_num_jewel', x: 460, y: 14, width: 160 }),
        closeButton({ x: 672, y: 42 }),
        plate(
          { name: 'box_hot', x: 20, y: 84, width: 440, height: 124 },
          bright({ text: '今日观众', x: 20, y: 10, fontSize: type.note }),
          ...['label_hot_man', 'label_hot_women', 'label_hot_child'].flatMap((name, group) => [
            fan(group, 60, { x: 18 + group * 138, y: 48 }),
            bright({ name, longest: '100%', x: 80 + group * 138, y: 56, height: 44, valign: 'middle', color: color.gold }),
          ]),
        ),
        expectation({ x: 476, y: 84 }),
        box(
          { name: 'tips_hot', x: 240, y: 214, width: 400, height: 96, anchorX: 0.5, visible: false },
          picture({ skin: skin('bubble_tail'), x: 222, y: 26, angle: 180, width: 40, height: 30 }),
          picture({ skin: skin('bubble'), y: 18, width: 400, height: 72 }),
          ink({ text: '观众合剧本的口味，票房更高！', y: 18, width: 400, height: 68, fontSize: type.note, ...centred }),
        ),
      ),
      // A single row of posters leaves room above and below it.
      box(
        { name: 'box_sign', width: 720, height: 1280, noInput: true },
        picture({ skin: 'ui/tongyong/kuang7.png', x: 150, y: 266, width: 420, height: 110 }),
        ink({ text: '今晚，谁来当主角？', x: 150, y: 266, width: 420, height: 106, ...centred, fontSize: 36, color: '#c9234f' }),
        ...[['film-projector', 16], ['popcorn', 548]].map(([thing, x]) => picture({ skin: `ui/emoji/${thing}_156.png`, x: Number(x), y: 908 })),
      ),
      box(
        { name: 'box_root', x: 20, y: 158, width: 680, height: 800, clickThrough: true, visible: false },
        ...upTo(6, 1).map((card, index) =>
          inner('component/PaiSheT_JB', { name: `view_${card}`, ...grid(index, { x: 111, y: 264, columns: 3, stepX: 236, stepY: 348 }), ...middle }),
        ),
      ),
      box(
        { name: 'box_bottom', y: 1115, width: 720, height: 165, clickThrough: true },
        box(
          { name: 'box_Tips', x: 110, y: -126, width: 500, height: 60 },
          picture({ skin: skin('toast'), width: 500, height: 60 }),
          bright({ text: '点一张海报，看看合不合适', width: 500, height: 58, ...centred }),
        ),
        ink({ name: 'txt_vip', longest: 'VIP 9 后可刷出 6 本剧本', x: 110, y: -170, width: 500, height: 40, ...centred, fontSize: type.note, color: color.white }),
        box(
          { name: 'img_allBtn', x: 360, y: -97, width: 688, height: 116, ...middle, visible: false },
          panel({ width: 688, height: 116 }),
          box(
            { x: 0, y: 58 },
            ...fit('img_hor', 'ui/tongyong/item_redu2.png', '热门', 47),
            ...fit('img_team', 'ui/tongyong/item_zhenrong2.png', '契合', 137),
          ),
          press('详情', { name: 'btn_JuBenXiangQing', kind: 'blue', height: 72, x: 306, y: 57, width: 144 }),
          press('就拍这部', { name: 'btn_JuBenXuanZe', x: 528, y: 57, width: 280 }),
          hint({ name: 'hot_tips', words: 'txt_hot_tips', x: 87, y: 14, width: 320, tail: 60 }),
        ),
        figure({ name: 'image_avacom', x: 84, y: 158, anchorX: 0.5, anchorY: 1, width: 140, height: 170, scaleX: 0.86, scaleY: 0.86 }),
        box(
          { name: 'box_Say', x: 156, y: 58, width: 326, height: 104, anchorX: 0, anchorY: 0.5 },
          picture({ skin: skin('bubble_tail'), x: 24, y: 34, angle: 90, width: 36, height: 30 }),
          picture({ skin: skin('bubble'), x: 18, width: 308, height: 100 }),
          ink({ name: 'txt_say', text: '导演，今天我们\n讲哪个故事？', x: 18, width: 308, height: 96, fontSize: type.note, leading: 6, ...centred }),
        ),
        box(
          { name: 'box_rank', x: 600, y: 60, ...middle, width: 200, height: 108 },
          // Light, because the number of the block is green.
          picture({ skin: skin('row'), width: 200, height: 108 }),
          note({ name: 'txt_rank', longest: '目前排名:9999', y: 14, width: 200, align: 'center' }),
          ink({ name: 'txt_dang', longest: '北京10档', y: 50, width: 200, height: 40, ...centred }),
        ),
      ),
    ],
  },

  'component/PaiSheT_JBXQ': {
    size: [118, 160],
    nodes: [
      picture({ skin: skin('tile'), x: 3, width: 112, height: 150 }),
      ink({ name: 'txt_name', longest: '男主角', y: 12, width: 118, align: 'center', fontSize: type.note }),
      picture({ name: 'image_country', skin: 'ui/paishe/tu_guoqi1.png', x: 94, y: -18 }),
      picture({ name: 'image_type', skin: 'ui/paishe/tu_type0.png', x: 59, y: 64, ...middle, width: 42, height: 42 }),
      note({ name: 'txt_type0', longest: '演技派', y: 86, width: 118, height: 28, ...centred }),
      note({ name: 'txt_type1', longest: '青春型', y: 112, width: 118, height: 28, ...centred }),
    ],
  },

  PaiShe_JBXQ: {
    nodes: [
      panel(
        { x: 24, y: 96, width: 672, height: 1088 },
        ...scriptHead,
        box(
          { x: 16, y: 376, width: 640, height: 694 },
          scrollPanel(
            { name: 'panel_jb', width: 640, height: 694, barSkin: 'ui/tongyong/vscrollbar_2.png', bar: 'auto' },
            box(
              { name: 'box_panel', width: 640, height: 1010 },
              rolesAsked({ name: 'box0' }),
              box(
                { name: 'box1', y: 221, width: 640, height: 205 },
                ...heading('观 众'),
                ...upTo(3).map((group) =>
                  box(
                    { name: `box_people${group}`, x: 31 + group * 78, y: 56, width: 78, height: 120 },
                    fan(group, 64, { x: 7 }),
                    ink({ name: `lb_goal${group + 1}`, longest: '55%', y: 72, width: 78, align: 'center', fontSize: type.note }),
                  ),
                ),
                picture({ skin: skin('line_v'), x: 282, y: 54, height: 124 }),
                note({ text: '今日观众都达标，再奖', x: 306, y: 62 }),
                picture({ name: 'image_add', skin: 'ui/tongyong/item_2.png', x: 306, y: 106, width: 56, height: 56 }),
                ink({ name: 'txt_add', longest: '演技+20%', x: 374, y: 106, height: 54, valign: 'middle', fontSize: 32, color: color.green }),
              ),
              box(
                { name: 'box2', y: 426, width: 640, height: 210 },
                ...heading('属性目标'),
                ...upTo(3).flatMap((target) => [
                  picture({
                    name: `image_target${target}`, skin: `ui/tongyong/item_${target}.png`, ...grid(target, { x: 24, y: 58, columns: 3, stepX: 204 }), width: 48,
                    height: 48,
                  }),
                  ink({
                    name: `txt_target${target}`, longest: '气场+99999', ...grid(target, { x: 78, y: 58, columns: 3, stepX: 204 }), height: 46, valign: 'middle',
                    fontSize: type.note,
                  }),
                ]),
                note({ text: '全部达成，下部电影', x: 24, y: 130, height: 48, valign: 'middle' }),
                picture({ name: 'image_target_qidai', skin: 'ui/icon/item_56.png', x: 250, y: 128, width: 50, height: 50 }),
                ink({ name: 'txt_target_qidai', longest: '期待值+200', x: 308, y: 130, height: 48, valign: 'middle', color: color.green }),
              ),
              goalsAsked({ name: 'box3', y: 636 }),
              box(
                { name: 'box4', y: 866, width: 640, height: 150 },
                ...heading('剧情简介'),
                ink({ name: 'txt_tips', longest: '台下只剩一个听众，他把一生最好的故事讲给了那把空椅子旁的孩子。', x: 28, y: 56, width: 584, leading: 8, wordWrap: 'even' }),
              ),
            ),
          ),
        ),
      ),
      closeButton({ x: 676, y: 110 }),
    ],
  },

  PaiShe_JBGM: {
    nodes: [
      panel(
        { x: 60, y: 190, width: 600, height: 880 },
        picture({ skin: skin('rays'), x: 300, y: 290, ...middle, width: 620, height: 620, alpha: 0.5, noInput: true }),
        picture({ skin: 'ui/tongyong/tu_jb2_3.png', x: 170, y: 74, width: 260, height: 384 }),
        picture({ name: 'img_JuBen', skin: 'ui/icon/juben_1.jpg', x: 178, y: 82, width: 244, height: 366 }),
        picture({ skin: 'ui/tongyong/tu_jb2_4.png', x: 170, y: 74, width: 260, height: 384 }),
        lettering({ name: 'label_JuBen_Name', x: 300, y: 316, height: 110 }, 46),
        note({ text: '给你的电影起个响亮的名字', y: 482, width: 600, align: 'center' }),
        picture({ skin: skin('field'), x: 60, y: 524, width: 400, height: 84 }),
        picture({ name: 'image_select', skin: 'ui/tongyong/wpk_2.png', x: 56, y: 520, width: 408, height: 92, visible: false, noInput: true }),
        input({
          name: 'texIn_FilmNName', longest: '末班车只等一分钟', x: 76, y: 530, width: 368, height: 72, fontSize: 38, color: color.ink, align: 'center', maxChars: 8,
          prompt: '片名',
        }),
        button({ name: 'btn_freshen', skin: skin('refresh'), x: 506, y: 566, ...middle, width: 72, height: 72 }),
        box(
          { x: 190, y: 630, width: 220, height: 48 },
          note({ text: '开拍费用', height: 48, valign: 'middle' }),
          picture({ skin: 'ui/icon/item_2.png', x: 102, width: 46, height: 46 }),
          ink({ name: 'label_coseMoney', longest: '9999.9万', x: 152, height: 46, valign: 'middle', fontSize: 30, color: color.green }),
        ),
        press('开 拍', { name: 'btn_PaiShe', x: 300, y: 764, width: 360, height: 104 }),
        button({ name: 'btn_JuBenXiangQing', visible: false }),
      ),
      ribbon('定片名', { x: 150, y: 148 }),
      closeButton({ x: 648, y: 204 }),
    ],
  },
};
