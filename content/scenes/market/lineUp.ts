import {
  bar, box, bright, cells, centred, closeButton, color, golden, ink, inner, list, middle, note, panel, picture, pips, popAt, press, ribbon, richInk, row,
  scenery, skin, type, upTo, type Scenes,
} from '../kit';
import { contender } from '../career/duels';
import { victory } from './marketKit';

// Before and after a duel: who is sent, how it has ended, and another tier.

export const scenes: Scenes = {
  ShiChangBu2_PQMX: {
    nodes: [
      panel({ x: 16, y: 300, width: 688, height: 680 }),
      ribbon('派遣明星', { x: 150, y: 258 }),
      closeButton({ x: 676, y: 308 }),
      box(
        { name: 'box_0', x: 40, y: 364, width: 640, height: 180, noInput: true },
        picture({ skin: skin('inset'), width: 640, height: 180 }),
        ink({ name: 'lab_theme', longest: '欧美老戏骨', x: 24, y: 12, width: 400, height: 54, valign: 'middle', fontSize: 38, color: color.pink }),
        ...upTo(4).map((ask) =>
          picture(
            { name: `img_ask_${ask}`, skin: skin('tag_violet'), x: 24 + 132 * ask, y: 74, width: 124, height: 42 },
            bright({ name: `lab_ask_${ask}`, longest: '青春型', width: 124, height: 38, ...centred, fontSize: type.note }),
          ),
        ),
        picture({ name: 'img_sex', skin: 'ui/tongyong/tu_nan.png', x: 570, y: 40, ...middle, width: 56, height: 56, visible: false }),
        note({ name: 'lab_add', longest: '满足一个要求明星评分:+20%(满足两个+50%)', x: 24, y: 128, width: 592, height: 40, valign: 'middle' }),
      ),
      box(
        { name: 'box_1', x: 40, y: 574, width: 640, height: 118 },
        ...upTo(5).map((place) => inner('component/MarketStarPlace', { name: `view_star_${place}`, x: 7 + 130 * place, y: 6, scaleX: 1.1, scaleY: 1.1 })),
      ),
      box(
        { name: 'box_2', x: 40, y: 722, width: 640, height: 76, noInput: true },
        picture({ skin: skin('row_gold'), width: 640, height: 76 }),
        ink({ name: 'lab_score', longest: '明星总评分:99999', width: 640, height: 72, ...centred, fontSize: 38, color: color.brown }),
      ),
      press('一键派遣', { name: 'btn_one_key', kind: 'blue', x: 206, y: 890, width: 280 }),
      press('确 定', { name: 'btn_sure', x: 514, y: 890, width: 280 }),
    ],
  },

  ShiChangBu2_XZMX: {
    nodes: [
      panel({ x: 14, y: 130, width: 692, height: 1010 }),
      ribbon('选择明星', { x: 150, y: 88 }),
      closeButton({ x: 676, y: 138 }),
      ink({ text: '主题要求', x: 50, y: 186, width: 150, height: 56, valign: 'middle', fontSize: 30, color: color.brown }),
      ...upTo(2).map((ask) =>
        picture(
          { name: `img_ask_${ask}`, skin: 'ui/shichangbu/tu_di10_1.png', x: 206 + 170 * ask, y: 186, width: 156, height: 56 },
          ink({ name: `lab_ask_${ask}`, longest: '青春型', width: 156, height: 54, ...centred, color: '#6e97ad' }),
        ),
      ),
      box(
        { x: 28, y: 258, width: 664, height: 858 },
        list('component/ShiChangBu2T_XZMX', {
          name: 'list_stars', longest: 9, width: 664, height: 858, columns: 3, spaceX: 8, spaceY: 8, elastic: 100, bar: 'auto',
          barSkin: 'ui/tongyong/vscrollbar_2.png',
        }),
      ),
    ],
  },

  'component/ShiChangBu2T_XZMX': {
    size: [216, 280],
    nodes: [
      row({ width: 216, height: 280 }),
      picture({ name: 'img_star', skin: 'ui/icon/star_1.png', x: 43, y: 16, width: 130, height: 130 }),
      pips({ name: 'img_stars_', x: 108, y: 152, anchorX: 0.5, step: 24, size: 26 }),
      ink({ name: 'lab_name', longest: 'Lv.188奥古斯特', x: 4, y: 184, width: 208, height: 40, ...centred, fontSize: type.note }),
      ink({ name: 'lab_score', longest: '评分:99999', x: 4, y: 226, width: 208, height: 38, ...centred, fontSize: type.note, color: color.brown }),
      picture({ name: 'img_select', skin: skin('row_gold'), width: 216, height: 280, alpha: 0.75, visible: false }),
      picture(
        { name: 'img_send', skin: skin('veil'), x: 6, y: 6, width: 204, height: 266, alpha: 0.75, visible: false },
        picture(
          { skin: skin('stamp'), x: 102, y: 133, ...middle, width: 164, height: 66, angle: -8 },
          ink({ text: '已派遣', width: 164, height: 62, ...centred, fontSize: 32, color: color.green }),
        ),
      ),
      press('派 遣', { name: 'btn_sure', kind: 'green', x: 108, y: 140, width: 280, height: 120, visible: false }),
    ],
  },

  ShiChangBu2_JS5: {
    nodes: [
      picture({ name: 'img_light', skin: skin('rays'), x: 190, y: 360, ...middle, width: 900, height: 900, alpha: 0.6, noInput: true }),
      box({ name: '_mine', x: 32, y: 190, width: 316, height: 380, noInput: true }, contender('my')),
      box({ name: '_other', x: 372, y: 190, width: 316, height: 380, noInput: true }, contender('t')),
      golden({ name: '_versus', text: 'VS', x: 360, y: 380, ...middle, width: 130, height: 100, fontSize: 72, ...centred }),
      picture({ name: 'img_crown', skin: 'ui/emoji/crown_120.png', x: 190, y: 190, ...middle, noInput: true, visible: false }),
      box(
        { name: 'box_win', width: 720, height: 1280, clickThrough: true, visible: false },
        panel({ x: 60, y: 630, width: 600, height: 420 }),
        victory('对决胜利', { y: 588 }),
        richInk({
          name: 'lab_win', longest: '战胜s1.银幕小夏,段位积分+40', x: 84, y: 692, width: 552, height: 90, ...centred, fontSize: 30, wordWrap: 'even', leading: 8,
        }),
      ),
      box(
        { name: 'box_fail', width: 720, height: 1280, clickThrough: true, visible: false },
        panel({ x: 60, y: 630, width: 600, height: 260 }),
        ribbon('对决失败', { x: 150, y: 588 }),
        richInk({
          name: 'lab_fail', longest: '战败 s1.银幕小夏, 积分-20', x: 84, y: 692, width: 552, height: 90, ...centred, fontSize: 30, wordWrap: 'even', leading: 8,
        }),
        note({ text: '符合主题的明星评分更高，换换阵容再来！', x: 84, y: 790, width: 552, height: 60, ...centred, fontSize: 26 }),
      ),
      cells('img_reward_', 2, { name: 'box_reward', x: 360, y: 800 }),
      press('收 下', { name: 'btn_sure', x: 360, y: 976, width: 300 }),
      closeButton({ x: 646, y: 640 }),
    ],
    animations: {
      clash: {
        tracks: { _mine: { x: [[0, -340], [10, 32, 'backOut']] }, _other: { x: [[0, 740], [10, 372, 'backOut']] }, _versus: popAt(8) },
      },
    },
  },

  ShiChangBu2_DW: {
    nodes: [
      scenery(skin('rays'), { x: 360, y: 520, width: 1100, height: 1100, alpha: 0.5 }),
      panel({ name: 'img_paper', x: 30, y: 280, width: 660, height: 740 }),
      victory('段位晋级', { name: 'box_up', y: 238 }),
      box(
        { name: 'box_down', x: 150, y: 238, width: 420, height: 84, noInput: true, visible: false },
        picture({ skin: skin('ribbon'), width: 420, height: 84 }),
        bright({ name: 'lab_down', text: '段位下降', longest: '段位继承', width: 420, height: 78, ...centred, fontSize: type.title }),
      ),
      box(
        { y: 340, width: 720, height: 256, noInput: true },
        box({ name: 'box_old', x: -88, width: 536, height: 256 }, inner('component/MarketLevelBadge', { name: 'view_old', x: 168, y: 10 })),
        box({ name: 'box_new', x: 272, width: 536, height: 256 }, inner('component/MarketLevelBadge', { name: 'view_new', x: 168, y: 10 })),
        picture({ name: 'img_up', skin: skin('next'), x: 360, y: 110, ...middle, width: 60, height: 74 }),
        picture({ name: 'img_down', skin: skin('next'), x: 360, y: 110, ...middle, width: 60, height: 74, visible: false }),
      ),
      ink({ name: 'lab_change', longest: '+9999', x: 60, y: 606, width: 600, height: 60, ...centred, fontSize: 46 }),
      bar({ name: 'pro_level', x: 90, y: 674, width: 540, height: 40 }),
      ink({ name: 'lab_level', longest: '段位积分:9999/9999', x: 90, y: 674, width: 540, height: 38, ...centred, fontSize: 26, color: color.brown }),
      box(
        { name: 'box_first', x: 60, y: 736, width: 600, height: 160 },
        ink({ name: 'lab_first', longest: '首次达到王牌导演3星奖励', width: 600, height: 44, ...centred, color: color.brown }),
        cells('img_reward_', 4, { x: 300, y: 52 }),
      ),
      press('领 取', { name: 'btn_sure', x: 360, y: 956, width: 300 }),
      closeButton({ x: 676, y: 290 }),
    ],
  },
};
