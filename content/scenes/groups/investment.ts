/*
 * Lays out the page for investing in the group: the player's figure with a speech bubble, two
 * purses, four counters and a strip with the day's count. The counters come from one loop, whose
 * index `kind` picks the picture and the title and also ends the names of the nodes that differ by
 * counter.
 */
import {
  box, centred, closeButton, color, figure, grid, ink, middle, note, panel, picture, press, purse, ribbon, richInk, skin, speech, type, upTo, type Scenes,
} from '../kit';

// Members put something into their group, and get shares of it.

/** What lies on the four counters. */
const HEAPS = ['coin', 'money-bag', 'gem-stone', 'receipt'];
/**
 * Runs parallel to `HEAPS`: entry 3 here goes with the receipt there. Reorder both together, and
 * mind that the gold row is tied to index 3.
 */
const NAMES = ['小小心意', '大力支持', '豪气一掷', '支票投资'];

/**
 * The figure's feet are at y 370 in a box clipped at 170, so only its upper part shows. That box
 * ends at 240, and the panel, drawn later from 230 on, covers the cut.
 */
export const scenes: Scenes = {
  JiTuan_TZ: {
    nodes: [
      box(
        { x: 30, y: 70, width: 220, height: 170, clipped: true, noInput: true },
        figure({ name: 'image_avacom', x: 110, y: 370, anchorX: 0.5, anchorY: 1, width: 240, height: 400 }),
      ),
      speech(
        { x: 252, y: 188, tail: 20, width: 420, height: 80 },
        ink({ text: '投得越多，集团越强，股份越多！', x: 16, width: 388, height: 76, ...centred, fontSize: type.note }),
      ),
      panel({ x: 16, y: 230, width: 688, height: 900 }),
      ribbon('集团投资', { x: 150, y: 188 }),
      closeButton({ x: 678, y: 242 }),
      purse({ icon: 'ui/icon/item_1.png', value: 'lab_diamond', plus: 'btn_diamond', x: 116, y: 290, width: 230 }),
      purse({ icon: 'ui/icon/item_97.png', value: 'lab_cheque', plus: 'btn_cheque', x: 374, y: 290, width: 230 }),
      ...upTo(4).map((kind) => {
        // Steps of 330 and 312 leave gaps of 8 and 10 between counters. The second row ends at 356
        // + 312 + 302 = 970, just above the strip at 990.
        const place = grid(kind, { x: 34, y: 356, columns: 2, stepX: 330, stepY: 312 });
        // The button's own title is empty because icon and cost are its children. The cost label
        // must also have room for an unlock text, not just a number.
        return box(
          { ...place, width: 322, height: 302 },
          picture({ skin: skin(kind === 3 ? 'row_gold' : 'row'), width: 322, height: 302 }),
          ink({ text: NAMES[kind], y: 10, width: 322, height: 40, ...centred }),
          picture({ skin: `ui/emoji/${HEAPS[kind]}_120.png`, x: 161, y: 98, ...middle, width: 100, height: 100, noInput: true }),
          note({ name: `lab_share_${kind}`, longest: '集团股份x2600', y: 148, width: 322, height: 34, ...centred }),
          note({ name: `lab_exp_${kind}`, longest: '集团超级经验x1000', y: 180, width: 322, height: 34, ...centred }),
          press(
            '', { name: `btn_kind_${kind}`, x: 161, y: 256, width: 230, height: 72 },
            picture({ name: `img_cost_${kind}`, skin: 'ui/icon/item_1.png', x: 54, y: 33, ...middle, width: 52, height: 52 }),
            ink({ name: `lab_cost_${kind}`, longest: 'VIP4解锁', x: 80, width: 140, height: 67, valign: 'middle', color: color.brown }),
          ),
        );
      }),
      picture({ skin: skin('inset'), x: 32, y: 990, width: 656, height: 112 }),
      richInk({ name: 'lab_count', longest: '今日投资：2/2', x: 56, y: 1002, width: 380, height: 46, valign: 'middle' }),
      note({ name: 'lab_vip', longest: 'VIP提升至12级可提升投资次数', x: 56, y: 1048, width: 400, height: 40, valign: 'middle', fontSize: type.small }),
      press('提升次数', { name: 'btn_vip', kind: 'blue', x: 580, y: 1046, width: 180, height: 70 }),
    ],
  },
};
