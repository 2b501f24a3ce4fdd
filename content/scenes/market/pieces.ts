/*
 * Lays out two small scenes as plain data, one a badge and the other a framed square that can
 * flash. Both are picked up elsewhere by their path string, as the page of the player's own venues
 * does when it sets five copies of the star place side by side. Nothing here runs at play time
 * except the animation, which is itself a table of tracks. The names given to the nodes are
 * therefore what ties this data to whatever shows or moves them.
 */
import { box, middle, picture, popAt, skin, upTo, type Scenes } from '../kit';

// Scenes that several pages of the market show: a tier of the duels, and the place of a star.

const MARK = 32;
/**
 * The row of stars takes its width from this: 5 marks of 32 make a box of 160, which, centred on x
 * 100 of a badge 200 wide, runs from 20 to 180. Six marks would still fit at 192, but seven would
 * need 224 and stand out on both sides. The count also fixes the names, img_star_0 to img_star_4,
 * since upTo counts from 0.
 */
const MARKS = 5;

/**
 * The tracks of ani1 find their nodes by name, so _all and _flash must be renamed in both places
 * or not at all. The flash rises from nothing to full at 4 and is gone again at 21, the length of
 * the animation, and its starting alpha of 0 keeps it unseen until then. It is 150 wide in a
 * square of 96, so it spreads 27 beyond each edge. It stands outside _all, which keeps the pop of
 * that box from scaling it too.
 */
export const scenes: Scenes = {
  'component/MarketLevelBadge': {
    size: [200, 236],
    nodes: [
      picture({ name: 'img_icon2', skin: 'ui/shichangbu/dw_da7.png', x: 100, y: 78, ...middle, width: 184, height: 156 }),
      picture({ name: 'img_icon1', skin: 'ui/shichangbu/dw_xiao7.png', x: 100, y: 174, ...middle, width: 184, height: 52 }),
      box(
        { name: 'box_star', x: 100, y: 202, anchorX: 0.5, width: MARKS * MARK, height: MARK },
        ...upTo(MARKS).map((mark) => picture({ name: `img_star_${mark}`, skin: 'ui/tongyong/tu_xing7.png', x: mark * MARK, width: MARK, height: MARK })),
      ),
    ],
  },

  'component/MarketStarPlace': {
    size: [96, 96],
    nodes: [
      box(
        { name: '_all', x: 48, y: 48, ...middle, width: 96, height: 96 },
        picture({ name: 'img_icon', skin: 'ui/tongyong/wpk_2.png', x: 3, y: 3, width: 90, height: 90 }),
        picture({ name: 'img_pz', skin: 'ui/tongyong/pzk_5.png', x: 1, y: 1, width: 94, height: 94, visible: false }),
        picture({ name: 'img_add', skin: skin('plus'), x: 48, y: 48, ...middle, width: 44, height: 44 }),
        picture({ name: 'img_mask', skin: skin('veil'), x: 4, y: 4, width: 88, height: 88, alpha: 0.6, visible: false }),
      ),
      picture({ name: '_flash', skin: skin('glow_gold'), x: 48, y: 48, ...middle, width: 150, height: 150, alpha: 0, noInput: true }),
    ],
    animations: { ani1: { length: 21, tracks: { _all: popAt(0, 9), _flash: { alpha: [[0, 0], [4, 1], [21, 0]] } } } },
  },
};
