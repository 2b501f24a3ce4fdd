/*
 * Lays out the duel tab as three layers that cope with different screen heights. The tier panel
 * hangs from the top edge, the line-up and its buttons stand on the bottom edge, and the rivals
 * with their refresh button are tied to neither. The tab is exported as one hidden node to be
 * embedded elsewhere, while a rival's card is a component in the scene table, placed three times
 * by its key. `tile` and `under` give the two square buttons a common shape.
 */
import {
  bar, box, bright, button, cells, centred, color, figure, ink, inner, middle, note, panel, picture, pill, press, redDot, scenery, skin, type, upTo,
  type SceneNode, type Scenes,
} from '../kit';
import { explained } from './marketKit';

// The duel tab: the player's tier, three rivals to choose from, and the line-up.

/** A large button of one's own with an icon over a word. */
const tile = (name: string, icon: string, x: number, word: SceneNode, ...children: SceneNode[]): SceneNode =>
  button(
    { name, skin: skin('shortcut'), x, y: 142, ...middle, width: 108, height: 108 },
    picture({ skin: icon, x: 24, y: 10, width: 60, height: 60 }),
    word,
    ...children,
  );
/**
 * Starts at 70, where the icon of a `tile` ends (10 + 60), and spans the full width of the button
 * so that the word is centred under it.
 */
const under = { y: 70, width: 108, height: 32, ...centred, fontSize: type.small };

/**
 * The rivals stand at 14, 247 and 480: a card is 226 wide, which leaves 7 between them and 14 at
 * either side. They fill 364 to 788, between the top box, which ends at 360, and the refresh
 * button, which starts at 798. The upper 74 of the bottom box is empty and lies over that button,
 * hence `clickThrough` on it and on the box within, so that a tap gets past them. In the lower
 * panel the tiles end at 130 and 246 and the start button begins at 264, so a wider tile would run
 * into its neighbour.
 */
export const duel: SceneNode = box(
  { name: 'box_dj', width: 720, height: 1280, clickThrough: true, visible: false },
  ...upTo(3).map((rival) => inner('component/MarketDuelRival', { name: `view_rival_${rival}`, x: 14 + rival * 233, y: 364 })),
  // Close to those whom it sends away, also on a tall phone.
  button(
    { name: 'box_renovate', skin: skin('button_blue'), x: 250, y: 830, ...middle, width: 260, height: 64 },
    bright({ text: '换一批', x: 18, width: 110, height: 58, ...centred, fontSize: 28 }),
    picture({ name: 'img_duel_refresh', skin: 'ui/icon/item_1.png', x: 132, y: 10, width: 42, height: 42 }),
    bright({ name: 'lab_duel_refresh', longest: '免费', x: 176, width: 70, height: 58, ...centred, fontSize: 28 }),
  ),
  bright({ name: 'lab_duel_refresh_time', longest: '下次免费:01:59:59', x: 396, y: 806, width: 300, height: 48, valign: 'middle', fontSize: type.note }),
  box(
    { edge: 'top', width: 720, height: 360, clickThrough: true },
    panel(
      { name: 'box_duel_top', x: 12, y: 100, width: 696, height: 252 },
      scenery(skin('rays'), { x: 108, y: 92, width: 200, height: 200, alpha: 0.5 }),
      inner('component/MarketLevelBadge', { name: 'view_duel_level', x: 8, y: 8 }),
      ink({ name: 'lab_duel_theme', longest: '欧美老戏骨', x: 222, y: 14, width: 390, height: 46, valign: 'middle', fontSize: 38, color: color.pink }),
      note({ name: 'lab_duel_theme_time', longest: '更换主题：28天23小时59分钟59秒', x: 222, y: 62, width: 450, height: 32, valign: 'middle', fontSize: type.small }),
      bar({ name: 'pro_duel_level', x: 220, y: 100, width: 456, height: 38 }),
      ink({ name: 'lab_duel_level', longest: '段位积分:9999/9999', x: 220, y: 100, width: 456, height: 36, ...centred, fontSize: type.note, color: color.brown }),
      box(
        { name: 'box_duel_first', x: 222, y: 150, width: 466, height: 84 },
        ink({
          name: 'lab_duel_first', longest: '票房猛将3星奖励', width: 100, height: 84, valign: 'middle', fontSize: type.note, wordWrap: true, leading: 4,
          color: color.brown,
        }),
        cells('img_duel_first_', 4, { x: 282, y: 2, scale: 0.8 }),
      ),
    ),
    ...explained(
      { button: 'img_tip', catcher: 'box_click', bubble: 'box_duel_tip' },
      '派出五位明星，合主题的评分更高！\n赢了涨积分、升段位，输了掉一点。\n每月换主题，新赛季保留六成积分。',
      { x: 664, y: 142 },
      { y: 180, height: 210 },
    ),
  ),
  box(
    { edge: 'bottom', y: 796, width: 720, height: 350, clickThrough: true },
    box(
      { name: 'box_duel_bottom', width: 720, height: 350, clickThrough: true },
      panel(
        { x: 12, y: 74, width: 696, height: 260 },
        ink({ name: 'lab_duel_score', longest: '我的明星总评分:99999', x: 28, y: 14, width: 430, height: 62, valign: 'middle', fontSize: 30 }),
        press('派遣明星', { name: 'btn_dispatch', kind: 'blue', x: 578, y: 46, width: 200, height: 68 }),
        tile('box_rank', 'ui/emoji/trophy_120.png', 76, bright({ name: 'lab_duel_rank', text: '排行榜', longest: '第199名', ...under })),
        tile(
          'btn_record', 'ui/emoji/scroll_120.png', 192, bright({ text: '对决记录', ...under }),
          redDot({ name: 'img_duel_record_red', x: 78, y: -8 }),
        ),
        button(
          { name: 'btn_duijue', skin: skin('button_gold'), x: 470, y: 136, ...middle, width: 412, height: 96 },
          ink({ text: '开始对决', x: 24, width: 200, height: 86, ...centred, fontSize: 44, color: color.brown }),
          picture({ name: 'img_duel_ticket', skin: 'ui/icon/item_50.png', x: 232, y: 18, width: 54, height: 54 }),
          ink({ name: 'lab_duel_ticket', longest: '9999/2', x: 290, width: 110, height: 86, valign: 'middle', fontSize: 30 }),
        ),
        note({ name: 'lab_duel_times', longest: '今日剩余对决次数:20/20', x: 268, y: 194, width: 340, height: 48, align: 'right', valign: 'middle' }),
        button({ name: 'btn_addBattle', skin: skin('plus'), x: 640, y: 218, ...middle, width: 46, height: 46 }),
      ),
    ),
  ),
);

/**
 * The golden `img_select` has the same rectangle as the dark base and comes right after it, so it
 * marks the chosen rival without hiding portrait or texts, which follow later. The figure is
 * anchored at its bottom middle: its feet stand at 113, 300, close to the centre of the disc
 * below, and a figure of another height would grow upward from there. At 240 high it reaches up to
 * 60, just under the tier's name, which ends at 58. A change of the card's 226 by 424 affects the
 * spacing in `duel`.
 */
export const scenes: Scenes = {
  'component/MarketDuelRival': {
    size: [226, 424],
    nodes: [
      picture({ skin: skin('dark'), width: 226, height: 424 }),
      picture(
        { name: 'img_select', skin: skin('dark_gold'), width: 226, height: 424, visible: false },
        scenery(skin('glow_gold'), { x: 113, y: 260, width: 300, height: 330, alpha: 0.8 }),
      ),
      scenery(skin('spot'), { x: 113, y: 170, width: 220, height: 330, alpha: 0.55 }),
      picture({ skin: 'ui/shichangbu/disc_blue.png', x: 13, y: 268, width: 200, height: 71 }),
      figure({ name: 'img_star', x: 113, y: 300, anchorX: 0.5, anchorY: 1, width: 200, height: 240 }),
      picture({ name: 'img_level', skin: 'ui/shichangbu/dw_da7.png', x: 6, y: 10, width: 66, height: 56 }),
      bright({ name: 'lab_level', longest: '王牌导演', x: 76, y: 14, width: 140, height: 44, valign: 'middle', fontSize: 26 }),
      bright({ name: 'lab_name', longest: 's1.袁南瓜袁南', x: 8, y: 334, width: 210, height: 38, ...centred, fontSize: type.note }),
      pill(
        { x: 12, y: 372, width: 202, height: 42 },
        bright({ name: 'lab_score', longest: '胜利：+40积分', width: 202, height: 40, ...centred, fontSize: type.small }),
      ),
    ],
  },
};
