/*
 * Describes the pages for a day's earnings: yesterday's ranking rewards to collect, a preview of
 * today's, and a slot machine that pays out the cinemas' money. Both reward lists draw their items
 * with category, which differs only in the width it is given. The machine page holds five empty,
 * clipped windows, and DuanWeiT_YXZZ is the strip of digits with the same width of 98. Windows are
 * numbered from the right: reel 0 stands at x 475.6 and reel 4 at 66. category calls lines, which
 * is declared after it; this works because category first runs when scenes is built further down.
 */
import {
  box, bright, cells, centred, checkBox, closeAnywhere, closeButton, digits, figure, ground, ink, inner, list, marquee, middle, note, panel, picture, press,
  ribbon, row, skin, speech, type, upTo, type Place, type SceneNode, type Scenes,
} from '../kit';

// What a day has earned: rewards of the five rankings, and the money of the cinemas.

/** What a category asks for, and how far the player has come. */
const category = (wide: number): SceneNode =>
  box({ name: 'box_lines', width: 24 + wide, height: 130, noInput: true }, ...lines(wide));
/**
 * The width passed in rules just txt_desc, txt_film and txt_none; the title and the percentage
 * keep fixed widths and end at x 350 whatever is passed. txt_none lies on the same spot as
 * txt_desc and starts hidden, so when a player has no rank, txt_desc has to be hidden or emptied
 * as txt_none is shown, or the two texts overlap.
 */
const lines = (wide: number): SceneNode[] => [
  ink({ name: 'txt_title', longest: '票房目标', x: 24, y: 12, width: 130, height: 40, valign: 'middle' }),
  note({ name: 'txt_per', longest: '（完成度:100%)', x: 150, y: 12, width: 200, height: 40, valign: 'middle' }),
  ink({ name: 'txt_desc', longest: '第10名(9999.9万票房)', x: 24, y: 54, width: wide, height: 36, valign: 'middle', fontSize: type.note }),
  note({ name: 'txt_film', longest: '《末班车只等一分钟》', x: 24, y: 92, width: wide, height: 34, valign: 'middle' }),
  note({ name: 'txt_none', text: '未上榜', x: 24, y: 54, width: wide, height: 36, valign: 'middle', visible: false }),
];

/** A window of the machine, behind which a reel turns. The units are the last one. */
const reel = (place: number): SceneNode =>
  box({ name: `box_reel_${place}`, x: 66 + (4 - place) * 102.4, y: 150, width: 98, height: 180, clipped: true, noInput: true });

/**
 * A digit is centred on x 49, half of the 98 that both the strip and its window measure. The strip
 * places item0 in its middle at y 96, item1 below at 198 and item2 above at 5, so at rest the
 * neighbours are cut by the edges and a digit can roll in from either side.
 */
const digit = (place: number, y: number): SceneNode =>
  digits({ name: `item${place}`, skin: 'ui/duanwei/clip_1.png', x: 49, y, ...middle });

/**
 * This place is centred on the panel behind it: 12 plus half of 602 is 313. The height is that of
 * a cinema at its scale, 150 × 0.92 = 138. Four cinemas at steps of 146 reach 3 × 146 + 128.8 =
 * 566.8, which fits the 578; a fifth would not.
 */
const sponsors: Place = { x: 313, y: 119, width: 578, height: 138, anchorX: 0.5 };

/**
 * On the machine page btn_get and btn_double meet at the same spot, since 780 + 53 = 833, and both
 * start out of sight, so show just one. lagan moves the hand down from 470 to 700 and fades it out
 * there. daiji and zhongjiang both write the alpha of _shine, so stop one before playing the
 * other. In zhongjiang the notes hop one after another: note 0 peaks at frame 5 and lands at 20,
 * note 4 peaks at 17 and lands at 32. Landing must stay within the length of 40 for the loop to
 * close without a jump.
 */
export const scenes: Scenes = {
  DuanWei_JLLQ: {
    nodes: [
      panel({ x: 20, y: 170, width: 680, height: 900 }),
      ribbon('昨日榜单奖励', { x: 140, y: 128, width: 440 }),
      closeButton({ x: 680, y: 182 }),
      box(
        { x: 32, y: 220, width: 656, height: 830 },
        list('component/DuanWeiT_JLLQ', { name: 'list_award', longest: 5, width: 656, height: 830, columns: 1, spaceY: 10 }),
      ),
    ],
  },

  'component/DuanWeiT_JLLQ': {
    size: [656, 156],
    nodes: [
      row({ x: 4, width: 648, height: 152 }),
      category(262),
      cells('img_item_', 3, { x: 394, y: 46, scale: 0.62 }),
      press('领 取', { name: 'btn_get', x: 576, y: 76, width: 132, height: 72 }),
      picture({ name: 'img_got', skin: skin('tick'), x: 576, y: 76, ...middle, width: 64, height: 64, visible: false }),
    ],
  },

  DuanWei_JLYL: {
    nodes: closeAnywhere(
      '点击空白处关闭',
      panel({ x: 8, y: 170, width: 704, height: 900 }),
      ribbon('今日奖励预览', { x: 140, y: 128, width: 440 }),
      box(
        { x: 16, y: 220, width: 688, height: 830 },
        list('component/DuanWeiT_JLYL', { name: 'list_award', longest: 5, width: 688, height: 830, columns: 1, spaceY: 10 }),
      ),
    ),
  },

  'component/DuanWeiT_JLYL': {
    size: [688, 156],
    nodes: [row({ x: 4, width: 680, height: 152 }), category(320), cells('img_item_', 4, { x: 500, y: 37, scale: 0.8 })],
  },

  DuanWei_YXZZ: {
    nodes: [
      ground('foyer'),
      marquee({ x: 103, y: 4, width: 420, height: 90 }, ink({ text: '今日影院赞助', width: 420, height: 86, ...centred, fontSize: 42, color: '#c9234f' })),
      panel({ x: 12, y: 98, width: 602, height: 160 }),
      box(
        sponsors,
        ...upTo(4).map((place) => inner('component/DuanWeiT_yx', { name: `view_yx_${place}`, x: place * 146, scaleX: 0.92, scaleY: 0.92 })),
      ),
      box(
        { x: 12, y: 262, width: 640, height: 870, scaleX: 0.94, scaleY: 0.94 },
        picture({ skin: 'ui/duanwei/machine.png' }),
        ...upTo(5).map(reel),
        picture({ name: '_shine', skin: skin('glow_gold'), x: 320, y: 240, ...middle, width: 760, height: 360, alpha: 0, noInput: true }),
        picture(
          { name: 'img_wan', skin: skin('tag_red'), x: 520, y: 416, width: 84, height: 56, visible: false },
          bright({ text: '万', width: 84, height: 50, ...centred, fontSize: 34 }),
        ),
        ...upTo(5).map((place) => picture({
          name: `_note${place}`, skin: 'ui/icon/item_2.png', x: 180 + place * 70, y: 432, ...middle, width: 64, height: 64, alpha: 0,
        })),
      ),
      picture({ skin: 'ui/duanwei/track.png', x: 655, y: 580, ...middle }),
      picture({ name: '_hint', skin: skin('hand'), x: 676, y: 500, ...middle, noInput: true }),
      picture({ name: 'img_lever', skin: 'ui/duanwei/ball.png', x: 655, y: 430, ...middle }),
      press('领 取', { name: 'btn_get', x: 322, y: 833, width: 360, height: 96, visible: false }),
      box(
        { name: 'box_double', y: 780, width: 720, height: 200, clickThrough: true, visible: false },
        press(
          '领取双倍',
          { name: 'btn_double', x: 322, y: 53, width: 360, height: 96 },
          picture({ name: 'img_share', skin: 'ui/tongyong/tu_fenxiang2.png', x: 24, y: 26, visible: false }),
        ),
        checkBox({ name: 'check_double', skin: skin('check'), states: 2, x: 250, y: 140, ...middle, selected: true }),
        bright({ name: 'txt_double', longest: '领取双倍', x: 284, y: 120, width: 150, height: 40, valign: 'middle' }),
      ),
      box(
        { name: 'box_ad_tip', x: 440, y: 890, width: 250, height: 60, visible: false, noInput: true },
        picture({ skin: skin('bubble'), width: 250, height: 60 }),
        ink({ text: '奖金多一倍哦！', width: 250, height: 56, ...centred, fontSize: type.note }),
      ),
      picture({ skin: skin('floor'), x: 20, y: 1228 }),
      figure({ name: 'image_avacom', x: 130, y: 1250, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
      speech(
        { x: 262, y: 1116, tail: 40, width: 440, height: 130 },
        ink({ text: '您的新片场场爆满，\n这点心意请收下！', width: 440, height: 124, ...centred, leading: 8 }),
      ),
    ],
    animations: {
      lagan: { length: 40, tracks: { _hint: { y: [[0, 470], [26, 700, 'sineInOut'], [34, 700]], alpha: [[0, 0], [6, 1], [26, 1], [34, 0], [40, 0]] } } },
      daiji: { loop: true, length: 40, tracks: { _shine: { alpha: [[0, 0], [20, 0.25, 'sineInOut'], [40, 0, 'sineInOut']] } } },
      zhongjiang: {
        loop: true,
        length: 40,
        tracks: {
          _shine: { alpha: [[0, 0.2], [10, 0.7, 'sineInOut'], [20, 0.2, 'sineInOut'], [30, 0.7, 'sineInOut'], [40, 0.2, 'sineInOut']] },
          ...Object.fromEntries(upTo(5).map((place) => [`_note${place}`, {
            alpha: [[0, 1]],
            y: [[0, 432], [5 + place * 3, 412, 'sineOut'], [20 + place * 3, 432, 'sineIn'], [40, 432]],
          }])),
        },
      },
    },
  },

  'component/DuanWeiT_YXZZ': {
    size: [98, 192],
    nodes: [digit(0, 96), digit(1, 198), digit(2, 5)],
  },
};
