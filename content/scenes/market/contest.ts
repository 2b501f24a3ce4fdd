/*
 * Lays out the screen before a fight over a venue, the window for picking the stars to send, and
 * the row used in that window's list. The first screen is split in two, with the side named `t`
 * above and the side named `m` below, and both fill their row of stars through `line`. That helper
 * names the places `view_t_0` or `view_m_0` and onward, so code can reach a star by side and
 * index. Places are 116 apart and 96 remain for the last one (4 * 116 + 96 = 560); at scale 1.1
 * the row is 616 wide and still fits the 680 wide panels.
 */
import {
  box, bright, button, canopy, centred, checkBox, closeButton, color, ground, ink, inner, list, middle, panel, picture, pips, playerHead, press, ribbon,
  richInk, row, skin, type, upTo, type SceneNode, type Scenes,
} from '../kit';
import { vipTag } from '../people/peopleKit';
import { tourPurses } from './venues';

// A contest for a venue: who performs there, and who shall.

/** Five stars side by side; those that a venue has room for keep to the middle. */
const line = (side: 't' | 'm'): SceneNode =>
  box(
    { x: 360, y: 6, anchorX: 0.5, width: 560, height: 96, scaleX: 1.1, scaleY: 1.1, clickThrough: true },
    ...upTo(5).map((place) => inner('component/MarketStarPlace', { name: `view_${side}_${place}`, x: 116 * place })),
  );

/**
 * The versus picture fills the gap between the panels, which end at 540 and start again at 688. In
 * the picking window `lab_score` and `lab_end_time` have the same rectangle, so one must be hidden
 * while the other shows; the second starts hidden. A row takes 142 with its gap, so five rows use
 * 702 of the list's 750 and part of a sixth peeps out, a hint that it scrolls. Within a row the
 * order matters: `img_cover` comes after head, texts and check box and veils them, while
 * `img_tour` comes later still and stays clear on top.
 */
export const scenes: Scenes = {
  ShiChangBu2_CGZD: {
    nodes: [
      ground('versus'),
      canopy('', button({ name: 'btn_close', skin: skin('back'), x: 58, y: 52, ...middle, visible: false }), ...tourPurses()),
      panel({ x: 20, y: 176, width: 680, height: 364 }),
      box({ name: 'box_t_title', width: 720, height: 84, y: 134, noInput: true }, ribbon('', { name: 'lab_t_title', longest: '文化中心·一号厅', x: 130, width: 460 })),
      box(
        { name: 'box_t_info', y: 236, width: 720, height: 170 },
        playerHead({ name: 'img_t_head', x: 56, y: 6, size: 130 }),
        picture({ name: 'img_t_sex', skin: 'ui/tongyong/tu_nan.png', x: 210, y: 16, width: 36, height: 36 }),
        ink({ name: 'lab_t_name', longest: '银幕小夏小夏', x: 254, y: 8, width: 250, height: 52, valign: 'middle', fontSize: 34 }),
        vipTag({ end: '_t', x: 516, y: 16 }),
        ink({ name: 'lab_t_lv', longest: 'LV188', x: 210, y: 74, width: 110, height: 44, valign: 'middle' }),
        richInk({ name: 'lab_t_score', longest: '驻演明星总评分:9999.9万', x: 320, y: 76, width: 360, height: 44, valign: 'middle' }),
      ),
      box({ name: 'box_t_stars', y: 396, width: 720, height: 124 }, line('t')),
      picture({ skin: 'ui/shichangbu/versus.png', x: 360, y: 594, ...middle, width: 144, height: 104, noInput: true }),
      panel({ x: 20, y: 688, width: 680, height: 404 }),
      box({ name: 'box_m_title', width: 720, height: 84, y: 646, noInput: true }, ribbon('上阵明星', { x: 190, width: 340 })),
      box(
        { name: 'box_m_score', y: 744, width: 720, height: 50 },
        ink({ name: 'lab_m_score', longest: '上阵明星总评分:9999.9万', width: 720, height: 50, ...centred, fontSize: 30, color: color.brown }),
      ),
      box({ name: 'box_m_stars', y: 806, width: 720, height: 124 }, line('m')),
      ink({ name: 'lab_end_time', y: 928, width: 720, height: 40, ...centred, visible: false }),
      press('一键上阵', { name: 'btn_send', kind: 'blue', x: 188, y: 990, width: 260, height: 96 }),
      button(
        { name: 'btn_fight', skin: skin('button_gold'), x: 502, y: 990, ...middle, width: 320, height: 108 },
        ink({ text: '争 夺', x: 20, width: 126, height: 100, ...centred, fontSize: 40, color: color.brown }),
        picture({ name: 'img_cost', skin: 'ui/icon/item_50.png', x: 150, y: 22, width: 56, height: 56 }),
        bright({ name: 'lab_cost', longest: '9999/5', x: 210, width: 104, height: 100, valign: 'middle' }),
      ),
    ],
  },

  ShiChangBu_PQMX: {
    nodes: [
      panel({ x: 30, y: 130, width: 660, height: 1010 }),
      ribbon('选择上阵明星', { x: 130, y: 88, width: 460 }),
      closeButton({ x: 680, y: 138 }),
      box(
        { x: 50, y: 190, width: 620, height: 750 },
        list('component/ShiChangBuT_PQMX', { name: 'list_stars', longest: 6, width: 620, height: 750, columns: 1, spaceY: 8, elastic: 100 }),
      ),
      ink({ name: 'lab_score', longest: '上阵明星总评分：9999.9万', x: 60, y: 956, width: 600, height: 50, ...centred, fontSize: 30, color: color.brown }),
      ink({ name: 'lab_end_time', x: 60, y: 956, width: 600, height: 50, ...centred, visible: false }),
      press('确 定', { name: 'btn_sure', x: 360, y: 1070, width: 320 }),
    ],
  },

  'component/ShiChangBuT_PQMX': {
    size: [620, 134],
    nodes: [
      row({ name: 'img_bg', width: 620, height: 134 }),
      picture({ name: 'img_head', skin: 'ui/icon/star_1.png', x: 18, y: 14, width: 104, height: 104 }),
      ink({ name: 'lab_name', longest: 'Lv.188 奥古斯特·雷', x: 140, y: 14, width: 330, height: 46, valign: 'middle' }),
      pips({ name: 'img_stars_', x: 140, y: 74, step: 28, size: 30 }),
      ink({
        name: 'lab_score', longest: '明星评分:9999.9万', x: 320, y: 70, width: 214, height: 40, align: 'right', valign: 'middle', fontSize: type.note,
        color: color.brown,
      }),
      checkBox({ name: 'btn_check', skin: skin('check'), states: 2, x: 574, y: 66, ...middle }),
      picture({ name: 'img_cover', skin: skin('row'), width: 620, height: 134, alpha: 0.65, visible: false }),
      picture(
        { name: 'img_tour', skin: skin('tag_violet'), x: 478, y: 46, width: 128, height: 42, noInput: true, visible: false },
        bright({ text: '巡演中', width: 128, height: 38, ...centred, fontSize: type.note }),
      ),
    ],
  },
};
