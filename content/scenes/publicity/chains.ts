/*
 * Builds the page on which cinema chains are invested in and bought, the animations that play on
 * it, and the card that stands for one chain. The helpers income and paid make the repeated rows
 * and buttons, and chains puts them together with the effects, which start hidden. The tracks in
 * chainMoves reach their nodes by name, so renaming a node means renaming its track. Both are
 * exported on their own, apart from scenes, which holds only the card.
 */
import {
  amount, bar, box, bright, button, cells, centred, color, heading, ink, middle, note, panel, picture, row, scenery, skin, type, upTo, type Animation,
  type Moves,
  type SceneNode, type Scenes,
} from '../kit';

// Cinema chains: cards to turn, and what is known of the one in the middle.

const income = (title: string, name: string, x: number): SceneNode =>
  row(
    { x, y: 24, width: 314, height: 98 },
    picture({ name: `_${name}`, skin: 'ui/icon/item_2.png', x: 48, y: 48, ...middle, width: 68, height: 68 }),
    note({ text: title, x: 92, y: 10, width: 210, height: 36, valign: 'middle' }),
    ink({ name, longest: '9999.9万/小时', x: 92, y: 46, width: 214, height: 42, valign: 'middle', fontSize: 30, color: color.brown }),
  );

/** A button with its price below the word. */
const paid = (word: string, name: string, price: string, icon: string | undefined, look: { kind: string; x: number; width: number }): SceneNode =>
  button(
    { name, skin: skin(`button_${look.kind}`), x: look.x, y: 66, ...middle, width: look.width, height: 112 },
    bright({ text: word, y: 8, width: look.width, height: 46, ...centred, fontSize: 34 }),
    amount(
      icon ?? 'ui/icon/item_1.png',
      { name: price, longest: '9999.9万', text: '5000', x: look.width / 2 - 66, y: 56, width: 150, color: color.white, fontSize: 28 },
    ),
  );

/**
 * The whole page starts hidden. Its two invest buttons span 42 to 350 and 370 to 678, while the
 * talk button spans 170 to 550 at the same height, so the pair and the talk button can't be shown
 * together without overlapping. The limit text and the stamp lie in that area too and start
 * hidden. Passing undefined as the icon makes paid fall back to its default. The mask reaches 160
 * beyond the page at the top and at the bottom, from -160 to 1440.
 */
export const chains: SceneNode = box(
  { name: 'box_build', edge: 'top', width: 720, height: 1280, clickThrough: true, visible: false },
  box({ name: 'box_build_list', y: 156, width: 720, height: 470 }),
  box(
    { name: 'box_build_info', edge: 'bottom', y: 656, width: 720, height: 490 },
    panel({ x: 16, width: 688, height: 488 }),
    income('院线总收入', 'lab_build_total', 38),
    income('本院线收入', 'lab_build_income', 368),
    heading({ text: '收购奖励', x: 80, y: 130 }),
    cells('img_build_award_', 5, { name: 'box_build_award', x: 360, y: 178, scale: 0.94 }),
    ink({ name: 'lab_build_count', longest: '投资次数: 18/20 (59分30秒后恢复5次)', x: 40, y: 282, width: 570, height: 50, ...centred, fontSize: 26 }),
    button({ name: 'btn_build_help', skin: skin('help'), x: 650, y: 306, ...middle, width: 56, height: 56 }),
    ink({
      name: 'lab_build_limit', longest: '达到内蒙古自治区第5档后开启', x: 40, y: 350, width: 640, height: 110, ...centred, fontSize: 32, color: color.brown,
      visible: false,
    }),
    picture(
      { name: 'img_build_got', skin: skin('stamp'), x: 360, y: 404, ...middle, width: 240, height: 76, angle: -6, visible: false },
      ink({ text: '已收购', width: 240, height: 72, ...centred, fontSize: 36, color: color.green }),
    ),
    box(
      { name: 'box_build_btns', x: 0, y: 342, width: 720, height: 134, clickThrough: true },
      paid('投 资', 'btn_invest', 'lab_invest', 'ui/icon/item_2.png', { kind: 'gold', x: 196, width: 308 }),
      paid('投资十次', 'btn_invest_ten', 'lab_invest_ten', 'ui/icon/item_2.png', { kind: 'blue', x: 524, width: 308 }),
      paid('谈 判', 'btn_talk', 'lab_talk', undefined, { kind: 'green', x: 360, width: 380 }),
    ),
  ),
  scenery(skin('rays'), { name: '_burst', x: 360, y: 380, width: 420, height: 420, visible: false }),
  picture(
    { name: 'img_build_crit', x: 360, y: 380, ...middle, width: 300, height: 110, visible: false, noInput: true },
    bright({ text: '暴击!', width: 300, height: 110, ...centred, fontSize: 84, color: color.gold }),
  ),
  ...upTo(6).map((coin) => scenery('ui/icon/item_2.png', { name: `_coin${coin}`, x: 196, y: 1040, width: 54, height: 54, visible: false })),
  picture({ name: 'img_build_mask', y: -160, width: 720, height: 1600, visible: false }),
  box(
    { name: 'box_build_help', edge: 'bottom', x: 100, y: 720, width: 600, height: 220, visible: false },
    picture({ skin: skin('bubble'), width: 600, height: 220 }),
    note({
      text: '投资能推进收购进度，按住按钮可以连续投资。\n投资满100%后，派明星去谈判，谈成就收购！\n每家院线每小时都在赚钱，最多攒48小时，常来收取吧。', x: 30, y: 20, width: 550, height: 174, valign: 'middle',
      wordWrap: 'even', leading: 8, fontSize: type.note,
    }),
  ),
);

/**
 * Each coin sets off one frame after the one before and flies for ten. Coin 0 shows at 1 and is
 * gone at 11; coin 5 shows at 6, lands at x 390 and is gone at 16, just inside the 17 frames of
 * touzi. More coins or a longer flight need a longer animation. The start matches where the coin
 * nodes are placed, and x 196 is also that of the invest button. Different easing for x and y
 * bends the path, which would otherwise be straight.
 */
const flying = (coin: number): Moves => ({
  visible: [[0, false], [coin + 1, true], [coin + 11, false, 'step']],
  x: [[coin + 1, 196], [coin + 11, 330 + 12 * coin, 'sineOut']],
  y: [[coin + 1, 1040], [coin + 11, 420, 'sineIn']],
});

/**
 * In baoji the word shrinks from 2.4 to its size by frame 6, swells to 1.12 and settles at 12,
 * while the rays start at 5, just before it lands. Both are hidden again by their own tracks, so
 * nothing is left behind. Change scaleX and scaleY together, or the shapes distort. In jinbi only
 * scaleX moves, down to 0.1 and back by 16, which looks like a coin turning, then rests until 45
 * and loops. Its key is the name income gives the icon: an underscore before the label's name.
 */
export const chainMoves: Record<string, Animation> = {
  /** A lucky investment bursts up. */
  baoji: {
    length: 24,
    tracks: {
      img_build_crit: {
        visible: [[0, true], [24, false, 'step']],
        scaleX: [[0, 2.4], [6, 1, 'quadIn'], [9, 1.12], [12, 1]],
        scaleY: [[0, 2.4], [6, 1, 'quadIn'], [9, 1.12], [12, 1]],
        alpha: [[0, 0], [4, 1], [18, 1], [24, 0]],
      },
      _burst: {
        visible: [[0, false], [5, true], [18, false, 'step']],
        scaleX: [[5, 0.3], [18, 1.4, 'sineOut']],
        scaleY: [[5, 0.3], [18, 1.4, 'sineOut']],
        alpha: [[5, 1], [18, 0]],
      },
    },
  },
  /** Coins fly into the chain's card. */
  touzi: { length: 17, tracks: Object.fromEntries(upTo(6).map((coin) => [`_coin${coin}`, flying(coin)])) },
  /** Coins of the income turn. */
  jinbi: { loop: true, length: 45, tracks: { _lab_build_total: { scaleX: [[0, 1], [8, 0.1], [16, 1], [45, 1]] } } },
};

/**
 * The glow is larger than the card on purpose: 40 wider on either side and 30 higher at the top
 * and bottom, so a rim shows around the panel. The stamp lies across the progress bar and the
 * percentage, from 287 to 349, and starts hidden, as does the veil over the whole card. The size
 * of 246 by 380 is repeated in the panel and the veil and has to change in all three.
 */
export const scenes: Scenes = {
  'component/XuanChuanBuT_YXTZ': {
    size: [246, 380],
    nodes: [
      picture({ name: 'img_sel', skin: skin('glow_gold'), x: -40, y: -30, width: 326, height: 440, noInput: true }),
      panel({ width: 246, height: 380 }),
      picture({ skin: 'ui/xuanchuanbu/night.jpg', x: 12, y: 12, width: 222, height: 204 }),
      picture({ name: 'img_icon', skin: 'ui/icon/yuanxian_1.png', x: 18, y: 14, width: 210, height: 200 }),
      ink({ name: 'lab_name', longest: '小板凳放映队', x: 6, y: 224, width: 234, height: 48, ...centred, fontSize: 28 }),
      bar({ name: 'pro_exp', x: 22, y: 284, width: 202, height: 32, value: 0.5 }),
      ink({ name: 'lab_exp', longest: '46.25%', x: 10, y: 322, width: 226, height: 40, ...centred, fontSize: type.note }),
      picture(
        { name: 'img_got', skin: skin('stamp'), x: 123, y: 318, ...middle, width: 180, height: 62, angle: -6, visible: false },
        ink({ text: '已收购', width: 180, height: 58, ...centred, fontSize: 30, color: color.green }),
      ),
      picture({ name: 'img_mask', skin: skin('veil'), width: 246, height: 380, alpha: 0.55, noInput: true, visible: false }),
    ],
  },
};
