/*
 * Lays out the list of running films, the screen of a single one with its animated cinema front,
 * and the question asked before a run is ended early. The small arrays `notes` and `queue` each
 * feed two places in `PaiShe_GJ`: the pictures and the tracks that move them. Both sides build
 * names such as `_note0` or `_fan0` from the array index, so an added entry gets its picture and
 * its movement together, while a changed prefix must be changed on both sides. Running and
 * finished states are two boxes over the same rectangle, the finished one hidden at first, with
 * the total and the coin placed outside both.
 */
import {
  bar, box, bright, cells, centred, checkBox, closeButton, color, ink, list, marquee, middle, note, panel, picture, presenter, press, ribbon, sheet, skin,
  speech, type, type Scenes,
} from '../kit';
import { poster } from './filmKit';

// Films that earn by themselves.

/** Banknotes that rain before a cinema: their places, and the frames at which they set out. */
const notes = [[92, 0], [238, 24], [372, 12], [520, 38]];

/** People who want to get in. */
const queue = [7, 2, 9, 4, 0];

/**
 * In `ani1` a note falls for 56 frames: the one starting at 24 lands at 80, and the latest, at 38,
 * lands at 94. A start above 44 would overrun the loop of 100. Notes wait at y -40 and stop at
 * 380, both outside the clipped box of height 330, so their jump back is not seen. Fans hop 7
 * frames apart; the fifth rises at 28, peaks at 36, lands at 44 and is held until 100. The
 * backdrop's x -52 cancels the box's 52. `ani2` never sets `visible`, so the coin must be shown
 * before it plays. `btn_get` and `btn_get2` overlap, as do `btn_go` and `btn_share`; show one at a
 * time.
 */
export const scenes: Scenes = {
  PaiShe_GJSY: {
    nodes: [
      sheet(
        panel(
          { name: 'img_sheet', x: 24, y: 170, width: 672, height: 920 },
          box(
            { name: 'box_max', x: 26, y: 58, width: 620, height: 64 },
            picture({ skin: skin('pill_light'), width: 620, height: 60 }),
            ink({ name: 'txt_max', longest: '影院排片满啦，先领走放完影片的收益吧~', width: 620, height: 60, ...centred, color: color.brown }),
          ),
          box(
            { name: 'box_list', x: 26, y: 136, width: 620, height: 758 },
            list('component/PaiSheT_GJSY', { name: 'list', longest: 7, width: 620, height: 758, columns: 1, elastic: 100 }),
          ),
        ),
        ribbon('放映中的电影', { x: 150, y: 128 }),
        closeButton({ x: 672, y: 190 }),
      ),
    ],
  },

  'component/PaiSheT_GJSY': {
    size: [620, 156],
    nodes: [
      picture({ skin: skin('row'), width: 620, height: 146 }),
      picture({ name: 'img_film', skin: 'ui/icon/juben_1.jpg', x: 18, y: 13, width: 80, height: 120 }),
      picture({ name: 'image_piaofang', skin: 'ui/tongyong/item_piaofang3.png', x: 112, y: 32, width: 78, height: 78 }),
      ink({ name: 'txt_name', longest: '《末班车只等一分钟》', x: 200, y: 12, width: 260, height: 40, valign: 'middle', fontSize: type.note }),
      picture({ skin: 'ui/icon/item_2.png', x: 202, y: 52, width: 40, height: 40 }),
      ink({ name: 'txt_rate', longest: '9999.9万/分钟', x: 248, y: 52, width: 210, height: 38, valign: 'middle', color: color.green }),
      note({ name: 'txt_time', longest: '剩余 01:59:59', x: 204, y: 94, width: 256, height: 38, valign: 'middle' }),
      press('提前结束', { name: 'btn_get', x: 532, y: 72, width: 146, height: 72, labelSize: 26 }),
    ],
  },

  PaiShe_GJ: {
    nodes: [
      // Before the cinema people queue for the film.
      box(
        { name: 'box_front', x: 52, y: 226, width: 616, height: 330, clipped: true, noInput: true },
        picture({ skin: 'ui/backdrop/foyer.jpg', x: -52, y: -520, width: 720, height: 1600 }),
        ...queue.map((fan, place) =>
          picture({ name: `_fan${place}`, skin: `ui/paishe/fan_${fan}.png`, x: 268 + place * 74, y: 330, anchorX: 0.5, anchorY: 1, width: 110, height: 110 }),
        ),
        ...notes.map(([x], place) => picture({ name: `_note${place}`, skin: 'ui/icon/item_2.png', x, y: -40, ...middle, width: 48, height: 48 })),
      ),
      poster({ width: 150, x: 142, y: 408, ...middle }),
      marquee(
        { x: 40, y: 112, width: 640, height: 166 },
        ink({ name: 'txt_name', longest: '《末班车只等一分钟》', x: 32, y: 26, width: 576, height: 66, ...centred, fontSize: 42, color: '#c9234f' }),
        ink({ name: 'txt_time', longest: '距离结束 01:59:59', x: 32, y: 90, width: 576, height: 42, ...centred, color: color.brown }),
      ),
      panel({ x: 30, y: 548, width: 660, height: 576 }),
      box(
        { name: 'box_run', x: 30, y: 548, width: 660, height: 576, clickThrough: true },
        picture({ name: 'image_piaofang0', skin: 'ui/tongyong/item_piaofang3.png', x: 40, y: -240, ...middle, width: 108, height: 108 }),
        box(
          { name: 'box_rate', x: 468, y: -224, ...middle, width: 300, height: 58 },
          picture({ skin: skin('pill'), y: 4, width: 300, height: 50 }),
          picture({ skin: 'ui/icon/item_2.png', x: 8, y: 4, width: 50, height: 50 }),
          bright({ name: 'txt_rate', longest: '9999.9万/分钟', x: 64, width: 224, height: 56, valign: 'middle', color: color.gold }),
        ),
        picture({ skin: skin('tile'), x: 24, y: 24, width: 612, height: 190 }),
        ink({ name: 'txt_lv', longest: '等级：20级', x: 48, y: 34, width: 200, height: 46, valign: 'middle', fontSize: 30 }),
        picture({ skin: 'ui/icon/item_5.png', x: 258, y: 36, width: 42, height: 42 }),
        ink({ name: 'txt_quan', longest: '99999', x: 306, y: 34, width: 110, height: 46, valign: 'middle' }),
        bar({ name: 'pro', x: 48, y: 94, width: 360, height: 30, value: 0.6 }),
        note({ name: 'txt_note', longest: '（等级越高，持续收益越高）', x: 40, y: 146, width: 380, height: 40, valign: 'middle' }),
        box(
          { x: 446, y: 40, width: 170, height: 48 },
          picture({ name: 'image_cost', skin: 'ui/icon/item_5.png', x: 24, width: 46, height: 46 }),
          ink({ name: 'txt_cost', longest: '9999', x: 78, width: 92, height: 46, valign: 'middle', fontSize: 30 }),
        ),
        press('推 广', { name: 'btn_tui', kind: 'blue', x: 530, y: 146, width: 180, height: 88 }),
        cells('image_grid', 3, { name: 'box_grid', x: 330, y: 292 }),
        press('提前结束', { name: 'btn_over', kind: 'red', x: 130, y: 486, width: 204, height: 88, labelSize: 34 }),
        press(
          '',
          { name: 'btn_get', x: 442, y: 486, width: 388, height: 104 },
          ink({ name: 'txt_total', longest: '领取（99999.9万）', width: 388, height: 94, ...centred, fontSize: 38, color: color.brown }),
        ),
        press('领 取', { name: 'btn_get2', x: 442, y: 486, width: 388, height: 104, visible: false }),
      ),
      box(
        { name: 'box_over', x: 30, y: 548, width: 660, height: 576, clickThrough: true, visible: false },
        picture({ name: 'image_piaofang1', skin: 'ui/tongyong/item_piaofang3.png', x: 40, y: -240, ...middle, width: 108, height: 108 }),
        ink({ text: '完美收官！把全部收益带回家吧~', y: 28, width: 660, height: 56, ...centred, fontSize: 32 }),
        picture({ skin: 'ui/emoji/clapping-hands_120.png', x: 330, y: 152, ...middle }),
        cells('image_over_grid', 3, { name: 'box_over_grid', x: 330, y: 292 }),
        press('全部领取', { name: 'btn_get1', kind: 'green', x: 330, y: 486, width: 400, height: 104 }),
      ),
      ink({ name: 'txt_money', longest: '当前收益：99999.9万', x: 30, y: 772, width: 660, height: 56, ...centred, fontSize: 38, color: color.brown }),
      picture({ name: 'image_coin', skin: 'ui/icon/item_2.png', x: 322, y: 833, ...middle, width: 64, height: 64, noInput: true, visible: false }),
      closeButton({ x: 664, y: 126 }),
    ],
    animations: {
      ani1: {
        loop: true,
        length: 100,
        tracks: {
          ...Object.fromEntries(
            notes.map(([, start], place) => [
              `_note${place}`,
              { y: [[start, -40], [start + 56, 380]], angle: [[start, 0], [start + 56, place % 2 ? 200 : -160]] },
            ]),
          ),
          ...Object.fromEntries(
            queue.map((_, place) => [`_fan${place}`, { y: [[place * 7, 330], [place * 7 + 8, 316, 'sineOut'], [place * 7 + 16, 330, 'sineIn'], [100, 330]] }]),
          ),
        },
      },
      ani2: {
        tracks: {
          image_coin: {
            x: [[0, 322], [20, 448, 'sineIn']],
            y: [[0, 800], [6, 760, 'sineOut'], [20, 340, 'sineIn']],
            scaleX: [[0, 0.3], [6, 1, 'backOut'], [20, 0.6]],
            scaleY: [[0, 0.3], [6, 1, 'backOut'], [20, 0.6]],
            alpha: [[0, 1], [14, 1], [20, 0]],
          },
        },
      },
    },
  },

  PaiShe_GJTS: {
    nodes: [
      ...presenter({}),
      speech(
        { name: 'box0', x: 200, y: 560, tail: 150 },
        ink({
          name: 'lab_typer', longest: '挂机尚未结束，确认提前结束挂机？（后续收益只会得到其中的50%）', x: 40, y: 20, width: 540, height: 180, fontSize: 32, ...centred,
          leading: 8, wordWrap: true,
        }),
      ),
      box(
        { name: 'box1', x: 530, y: 790, ...middle, width: 320, height: 360 },
        picture({ skin: skin('pill'), x: 20, y: 60, width: 280, height: 60 }),
        picture({ skin: 'ui/icon/item_2.png', x: 24, y: 58, width: 62, height: 62 }),
        ink({ name: 'txt_money', longest: '99999.9万', x: 92, y: 60, width: 200, height: 56, valign: 'middle', fontSize: 34, color: color.gold }),
        press('结束放映', { name: 'btn_go', kind: 'red', x: 160, y: 190, width: 290 }),
        press(
          '',
          { name: 'btn_share', kind: 'blue', x: 160, y: 190, width: 310, visible: false },
          picture({ name: 'image_share', skin: 'ui/tongyong/tu_fenxiang1.png', x: 16, y: 22 }),
          bright({ name: 'txt_share', longest: '观看获得剩余奖励', x: 64, width: 238, height: 82, ...centred }),
        ),
        checkBox(
          { name: 'btn_check', skin: skin('check'), states: 2, x: 60, y: 290, ...middle },
          bright({ text: '拿到全部收益', x: 56, height: 44, valign: 'middle', fontSize: type.note }),
        ),
      ),
      closeButton({ x: 662, y: 312 }),
    ],
  },
};
