/*
 * Describes the pages of the blocks as data: the studio page with its present block, the next one
 * and a history, the celebration after a rise, and the components that fill the lists and the
 * cinema places. The builders rewards, way and steps return nodes that are placed in the panels,
 * and callers pass rewards and way their node names, so two panels can hold the same parts without
 * sharing a name. rewards makes four cells for two places: cells 2 and 3 start hidden exactly on
 * top of 0 and 1, so showing all four at once would stack them.
 */
import {
  bar, box, bright, button, celebration, cell, centred, color, grid, ground, ink, label, list, marquee, middle, note, panel, picture,
  press, sheetTabs, skin, type, upTo, winnings, type Place, type SceneNode, type Scenes,
} from '../kit';
import { cinemas } from './cinemas';

// The blocks of the studio: what the present one gives, and the way to the next.

const rewards = (name: string, place: Place): SceneNode =>
  box(
    { width: 216, height: 96, ...place },
    ...upTo(4).map((item) => cell({ name: `${name}${item}`, x: (item % 2) * 120, visible: item < 2 })),
  );

/**
 * The text is centred between x and x + width, so a caller picks the span whose middle is that of
 * the column below. 350 with a width of 300 has its middle at 500, which is the x given to
 * cinemas, whose box is anchored at its own middle. In the celebration 0 and 320 give 160, again
 * the x of the cinemas there. rewards is placed by its left edge instead: 64 plus half of 216 is
 * 172, close to the 170 of its heading. Moving a heading means moving the column with it.
 */
const heading = (text: string, x: number, y: number, width: number): SceneNode => ink({ text, x, y, width, height: 40, ...centred, color: color.brown });

/** How many points there are, and the way up. */
const way = (progress: string, points: string, way: string, y: number): SceneNode[] => [
  note({ text: '街区积分', x: 40, y, height: 40, valign: 'middle', fontSize: type.body }),
  ink({ name: points, longest: '99999/99999', x: 340, y, width: 300, height: 40, align: 'right', valign: 'middle' }),
  bar({ name: progress, x: 40, y: y + 46, width: 600, height: 32, value: 0.6 }),
  press('升 档', { name: way, x: 340, y: y + 148, width: 380, height: 104 }),
];

/** A step, and the one that it leads to. */
const steps = (left: SceneNode[], right: SceneNode[], y: number, height: number): SceneNode[] => [
  picture({ skin: skin('tile'), x: 30, y, width: 280, height }, ...left),
  picture({ skin: skin('row_gold'), x: 370, y, width: 280, height }, ...right),
  picture({ skin: skin('next'), x: 340, y: y + height / 2, ...middle, width: 64, height: 64 }),
];

/**
 * In DuanWei_PHB, box_stage_show and the hidden box_his_stage match the two tabs, with tab 0
 * selected at first. box_gear_up and box_block_up fill the same 680 × 730 place, so only one may
 * show. Inside the former, box_peak lies over box_step, while the rows from way belong to neither
 * and stay when those two are swapped. DuanWeiT_yx is 140 wide and cinemas sets two of them 156
 * apart, which makes its 296; change these together. In DuanWeiT_dw the cell is 146 wide in a size
 * of 176, so it can grow about 1.2 times before it leaves its item.
 */
export const scenes: Scenes = {
  DuanWei_PHB: {
    nodes: [
      ground('sky'),
      box(
        { name: 'box_stage_show', width: 720, height: 1280, clickThrough: true },
        box(
          { name: 'box_block', x: 250, y: 300, ...middle, width: 460, height: 460, clickThrough: true },
          picture({ skin: skin('glow_gold'), x: 230, y: 180, ...middle, width: 460, height: 420, noInput: true }),
          picture({ name: 'img_block', skin: 'ui/tongyong/item_yx1.png', x: 230, y: 146, ...middle, width: 190, height: 190 }),
          marquee(
            { x: 100, y: 230, width: 260, height: 84 },
            ink({ name: 'txt_block', longest: '呼和浩特', x: 14, y: 10, width: 232, height: 60, ...centred, fontSize: 34, color: '#c9234f' }),
          ),
        ),
        label({ name: 'txt_block_gear' }),
        box(
          { name: 'box_next_block', x: 566, y: 252, ...middle, width: 200, height: 220 },
          picture({ skin: skin('dark_gold'), width: 200, height: 220 }),
          bright({ text: '下一站', y: 8, width: 200, height: 40, ...centred, fontSize: type.note }),
          picture({ name: 'img_next', skin: 'ui/tongyong/item_yx2.png', x: 100, y: 104, ...middle, width: 104, height: 104 }),
          bright({ name: 'txt_next', longest: '内蒙古自治区', y: 164, width: 200, height: 44, ...centred, color: color.gold }),
        ),
        box(
          { name: 'box_gear_up', x: 20, y: 412, width: 680, height: 730, clickThrough: true },
          panel({ width: 680, height: 716 }),
          box(
            { name: 'box_step', width: 680, height: 440, clickThrough: true },
            ...steps(
              [
                ink({ name: 'txt_gear_0', longest: '第4档', y: 14, width: 280, height: 50, ...centred, fontSize: 34 }),
                note({ name: 'txt_ticket_0', longest: '票房加成    +58%', y: 70, width: 280, height: 36, ...centred }),
                note({ name: 'txt_days_0', longest: '放映天数    +9天', y: 108, width: 280, height: 36, ...centred }),
              ],
              [
                ink({ name: 'txt_gear_1', longest: '第5档', y: 14, width: 280, height: 50, ...centred, fontSize: 34, color: color.brown }),
                ink({ name: 'txt_ticket_1', longest: '票房加成    +58%', y: 70, width: 280, height: 36, ...centred, fontSize: type.note, color: color.green }),
                ink({ name: 'txt_days_1', longest: '放映天数    +9天', y: 108, width: 280, height: 36, ...centred, fontSize: type.note, color: color.green }),
              ],
              30,
              164,
            ),
            heading('升档奖励', 30, 216, 280),
            rewards('img_gear_reward_', { x: 64, y: 266 }),
            heading('新开影院', 350, 216, 300),
            cinemas('view_gear_yx_', { x: 500, y: 262 }),
          ),
          // Nothing is higher: what the top is like.
          box(
            { name: 'box_peak', width: 680, height: 620, noInput: true, visible: false },
            picture({ skin: skin('glow_gold'), x: 340, y: 140, ...middle, width: 420, height: 320 }),
            picture({ skin: 'ui/emoji/trophy_200.png', x: 340, y: 140, ...middle }),
            ink({ text: '已升到最高一档！', y: 254, width: 680, height: 56, ...centred, fontSize: 42, color: color.brown }),
            note({ text: '整个宇宙都在为你的电影排队', y: 316, width: 680, height: 40, ...centred, fontSize: type.body }),
            note({ text: '更高的舞台，敬请期待', y: 572, width: 680, height: 44, ...centred, fontSize: type.body }),
            ink({ name: 'txt_peak', longest: '票房加成    +58%      放映天数    +9天', y: 364, width: 680, height: 40, ...centred, color: color.green }),
          ),
          ...way('prg_gear', 'txt_gear_prg', 'btn_gear_up', 450),
        ),
        box(
          { name: 'box_block_up', x: 20, y: 412, width: 680, height: 730, clickThrough: true, visible: false },
          panel({ width: 680, height: 716 }),
          ...upTo(2).map((block) =>
            box(
              { name: `box_blk_${block}`, x: 40 + block * 350, y: 18, width: 250, height: 76 },
              picture({ name: `img_blk_${block}`, skin: 'ui/tongyong/item_yx1.png', width: 72, height: 72 }),
              ink({ name: `txt_blk_${block}`, longest: '内蒙古自治区', x: 82, width: 170, height: 72, valign: 'middle' }),
              label({ name: `txt_blk_gear_${block}` }),
            ),
          ),
          picture({ skin: skin('arrow'), x: 340, y: 54, ...middle }),
          ...upTo(4).map((bonus) =>
            picture(
              { name: `box_add_${bonus}`, skin: skin('tile'), ...grid(bonus, { x: 30, y: 104, columns: 2, stepX: 314, stepY: 66 }), width: 306, height: 58 },
              note({ name: `txt_add_name_${bonus}`, longest: '票房加成', x: 14, width: 110, height: 54, valign: 'middle' }),
              ink({ name: `txt_add_cur_${bonus}`, longest: '+87%', x: 126, width: 80, height: 54, valign: 'middle', fontSize: type.note }),
              box(
                { name: `box_add_up_${bonus}`, x: 206, width: 98, height: 54 },
                picture({ skin: skin('up_green'), y: 14 }),
                ink({ name: `txt_add_up_${bonus}`, longest: '+3%', x: 32, width: 66, height: 54, valign: 'middle', fontSize: type.note, color: color.green }),
              ),
            ),
          ),
          heading('升档奖励', 30, 240, 280),
          rewards('img_block_reward_', { x: 64, y: 286 }),
          heading('新开影院', 350, 240, 300),
          cinemas('view_block_yx_', { x: 500, y: 284 }),
          ...way('prg_block', 'txt_block_prg', 'btn_block_up', 450),
        ),
      ),
      box(
        { name: 'box_his_stage', edge: 'top', width: 720, height: 1280, clickThrough: true, visible: false },
        box(
          { y: 100, width: 720, height: 220 },
          list('component/DuanWeiT_dw', { name: 'list_block', longest: 6, x: 10, width: 700, height: 220, rows: 1, elastic: 100 }),
        ),
        panel({ name: 'img_detail_bg', x: 4, y: 330, width: 712, height: 863 }),
        box(
          { name: 'box_list_gear', x: 16, y: 350, width: 688, height: 814 },
          list('component/DuanWeiT_dw3', { name: 'list_gear', longest: 5, width: 688, height: 814, columns: 1, elastic: 100 }),
        ),
        box(
          { name: 'box_no_detail', x: 16, y: 480, width: 688, height: 300, noInput: true, visible: false },
          picture({ skin: 'ui/emoji/popcorn_160.png', x: 264, y: 0 }),
          note({ text: '这里还没有走过的档位，升档以后就会记下来~', y: 190, width: 688, align: 'center', fontSize: type.body }),
        ),
      ),
      box(
        { name: 'box_top', width: 720, height: 84, clickThrough: true },
        picture({ skin: skin('canopy') }),
        bright({ text: '我的街区', y: 6, width: 720, height: 54, ...centred, fontSize: 40 }),
      ),
      box(
        { name: 'box_bottom', y: 1164, width: 720, height: 116, clickThrough: true },
        picture({ skin: skin('nav'), width: 720, height: 116 }),
        button({ name: 'btn_close', skin: skin('back'), x: 64, y: 62, ...middle }),
        sheetTabs({ name: 'btn_tab', x: 150, y: 24, width: 540, labels: '升 档,历 程', labelSize: 34, space: 12, selectedIndex: 0 }),
      ),
    ],
  },

  // The studio has risen: the city block and its step, what is better from now on, what has opened, what was won.
  DuanWei_DWTS: celebration(
    {
      title: { name: 'txt_title', longest: '升 档' },
      emblem: { name: 'img_block', skin: 'ui/tongyong/item_yx1.png', width: 176, height: 176 },
      words: { name: 'txt_gear', longest: '内蒙古自治区 第5档' },
    },
    panel(
      { x: 30, y: 744, width: 660, height: 206 },
      box(
        { name: 'box_cinemas', x: 20, width: 320, height: 206 },
        heading('新开影院', 0, 8, 320),
        cinemas('view_yx_', { x: 160, y: 50 }),
      ),
      box(
        { name: 'box_system', x: 360, width: 280, height: 206 },
        heading('新功能', 0, 8, 280),
        picture({ name: 'img_system', skin: 'ui/hud/xt_1.png', x: 140, y: 102, ...middle, width: 104, height: 104 }),
        ink({ name: 'txt_system', longest: '市场部大楼', y: 158, width: 280, height: 36, ...centred, fontSize: type.note }),
      ),
    ),
    winnings(4, { y: 960 }),
    box(
      { x: 20, y: 636, width: 680, height: 96 },
      ...upTo(4).map((bonus) =>
        box(
          { name: `box_add_${bonus}`, ...grid(bonus, { x: 120, columns: 2, stepX: 230, stepY: 48 }), width: 210, height: 44 },
          picture({ skin: skin('pill'), width: 210, height: 44 }),
          picture({ skin: skin('up_green'), x: 8, y: 7 }),
          bright({ name: `txt_add_${bonus}`, longest: '票房加成:58%', x: 42, width: 160, height: 42, valign: 'middle', fontSize: type.small }),
        ),
      ),
    ),
  ),

  'component/DuanWeiT_yx': {
    size: [140, 150],
    nodes: [
      picture({ name: 'img_frame', skin: 'ui/tongyong/wpk_yx3.png', x: 19, width: 102, height: 102 }),
      picture({ name: 'img_icon', skin: 'ui/icon/yuanxian_1.png', x: 70, y: 51, ...middle, width: 88, height: 88 }),
      ink({ name: 'txt_name', longest: '宇宙尽头影院', x: 70, y: 126, ...middle, width: 156, height: 36, ...centred, fontSize: type.note }),
    ],
  },

  // A block; it grows when it is chosen.
  'component/DuanWeiT_dw': {
    size: [176, 220],
    nodes: [
      box(
        { name: 'box_cell', x: 88, y: 110, ...middle, width: 146, height: 176 },
        picture({ name: 'img_bg', skin: 'ui/duanwei/tu_di2_1.png', width: 146, height: 176 }),
        picture({ name: 'img_sel', skin: skin('row_gold'), width: 146, height: 176, visible: false }),
        picture({ name: 'img_block', skin: 'ui/tongyong/item_yx1.png', x: 73, y: 66, ...middle, width: 100, height: 100 }),
        picture({ name: 'img_base', skin: 'ui/duanwei/tu_dangweidi2.png', x: 8, y: 124, width: 130, height: 44 }),
        ink({ name: 'txt_name', longest: '内蒙古自治', x: 8, y: 124, width: 130, height: 42, ...centred, fontSize: type.note, color: color.brown }),
        picture({ name: 'img_lock', skin: skin('lock'), x: 98, y: 82 }),
      ),
    ],
  },

  // A step that lies behind the player, and the cinemas that it has opened.
  'component/DuanWeiT_dw3': {
    size: [688, 176],
    nodes: [
      picture({ skin: skin('row'), x: 8, width: 672, height: 166 }),
      picture({ skin: skin('tick'), x: 36, y: 58, width: 48, height: 48 }),
      ink({ name: 'txt_gear', longest: '第5档', x: 104, width: 160, height: 160, valign: 'middle', fontSize: 40 }),
      cinemas('view_yx_', { x: 500, y: 12 }),
    ],
  },
};
