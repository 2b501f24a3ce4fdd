/*
 * Lays out the listing of the company, the change of its emblem, the congratulation, the reward
 * and the preview of the stages. Each window is a tree of named nodes whose sample texts and
 * pictures stand where real values go. The conditions for a listing come from one helper that
 * takes the names of the text and the tick, so a row is addressed by those two names. Emblem, bell
 * and rays are moved by tracks keyed with node names, and a renamed node must be renamed in its
 * track too. The stars come from one shared helper, placed by centre and size.
 */
import {
  box, bright, celebration, cells, centred, closeButton, color, ink, middle, note, panel, picture, press, ribbon, richInk, row, skin, type, type Scenes,
} from '../kit';
import { stageStars } from './companyKit';

// The company goes public, and climbs from stage to stage.

/** Something that a listing asks for, and whether it is there. */
const condition = (text: string, tick: string, longest: string, y: number) =>
  row(
    { x: 80, y, width: 560, height: 84 },
    richInk({ name: text, longest, x: 30, width: 420, height: 78, valign: 'middle', fontSize: 30 }),
    picture({ name: tick, skin: 'ui/tongyong/tu_gou.png', x: 480, y: 18 }),
  );

/**
 * The bell hangs from anchorY 0.05, near its top, so it swings like a real one, and it ends at
 * -14, the angle it began with. In dianji the emblem shakes ever wider, then shrinks to scale 0 at
 * frame 17, about 0.7 seconds in at 24 fps. That is the moment to change its picture unseen; its
 * angle is back at 0 there, so the new emblem grows upright. In daiji the rays turn 36 degrees per
 * loop, which is seamless only if their picture repeats at that angle. In QiYe_JJCG, box_grade and
 * box_step fill the same rectangle, so show one at a time.
 */
export const scenes: Scenes = {
  QiYe_GPSS: {
    nodes: [
      picture({ skin: skin('rays'), x: 360, y: 330, ...middle, width: 900, height: 900, alpha: 0.5, noInput: true }),
      panel({ x: 40, y: 330, width: 640, height: 650 }),
      picture({ name: '_bell', skin: 'ui/emoji/bell_240.png', x: 360, y: 160, anchorX: 0.5, anchorY: 0.05, width: 240, height: 240, noInput: true }),
      ribbon('敲钟上市', { x: 130, y: 390, width: 460 }),
      closeButton({ x: 670, y: 338 }),
      note({ text: '上市以后，全城都能投资你的公司！', x: 80, y: 494, width: 560, height: 40, align: 'center', fontSize: type.body }),
      condition('lb_totalLevel', 'img_gou0', '建造财务室', 552),
      condition('lb_duanwei', 'img_gou1', '段位达到呼和浩特第5档', 650),
      press(
        '上 市',
        { name: 'btn_create', x: 360, y: 856, width: 330, height: 132, labelSize: 38, labelPadding: [0, 0, 54, 0] },
        picture({ skin: skin('price'), x: 60, y: 72, width: 210 }),
        picture({ name: 'img_cost', skin: 'ui/icon/item_2.png', x: 74, y: 72, width: 42, height: 42 }),
        ink({ name: 'lab_cost', longest: '9999.9万', x: 122, y: 72, width: 136, height: 42, ...centred, color: color.brown }),
      ),
    ],
    animations: { ring: { auto: true, length: 40, tracks: { _bell: { angle: [[0, -14], [20, 14, 'sineInOut'], [40, -14, 'sineInOut']] } } } },
  },

  // The old emblem breaks up, and the new one shines.
  QiYe_JJ: {
    nodes: [
      picture({ name: '_rays', skin: skin('rays'), x: 360, y: 560, ...middle, width: 1200, height: 1200, alpha: 0, noInput: true }),
      picture({ name: '_glow', skin: skin('glow_gold'), x: 360, y: 560, ...middle, width: 620, height: 620, alpha: 0.4, noInput: true }),
      picture({ name: 'img_stage', skin: 'ui/qiye/gushi_1.png', x: 360, y: 560, ...middle, width: 300, height: 300 }),
      stageStars({ x: 360, y: 740, size: 72 }),
    ],
    animations: {
      dianji: {
        fps: 24,
        length: 34,
        tracks: {
          img_stage: {
            angle: [[0, 0], [3, -8], [6, 8], [9, -12], [12, 12], [17, 0], [34, 0]],
            scaleX: [[0, 1], [12, 1.15], [17, 0, 'quadIn'], [24, 1.25, 'backOut'], [30, 1]],
            scaleY: [[0, 1], [12, 1.15], [17, 0, 'quadIn'], [24, 1.25, 'backOut'], [30, 1]],
          },
          _glow: { scaleX: [[0, 1], [17, 2], [34, 1.2]], scaleY: [[0, 1], [17, 2], [34, 1.2]], alpha: [[0, 0.4], [17, 1], [34, 0.8]] },
        },
      },
      daiji: { loop: true, length: 60, tracks: { _rays: { alpha: [[0, 0.6], [60, 0.6]], angle: [[0, 0], [60, 36]] } } },
    },
  },

  QiYe_JJCG: celebration(
    { title: '公司进阶', emblem: { name: 'img_stage', skin: 'ui/qiye/gushi_1.png', width: 170, height: 170 }, words: { name: 'lab_stage', longest: '龙头4阶' } },
    panel(
      { x: 60, y: 646, width: 600, height: 150 },
      box(
        { name: 'box_grade', x: 140, y: 14, width: 320, height: 70 },
        picture({ name: 'img_old', skin: 'ui/qiye/gushi_1.png', x: 30, width: 70, height: 70 }),
        picture({ skin: skin('arrow'), x: 160, y: 35, ...middle }),
        picture({ name: 'img_new', skin: 'ui/qiye/gushi_2.png', x: 220, width: 70, height: 70 }),
      ),
      box({ name: 'box_step', x: 140, y: 14, width: 320, height: 70 }, stageStars({ x: 160, y: 8, size: 52 })),
      note({ name: 'lab_old_price', longest: '股价：9999.9万', x: 20, y: 92, width: 250, height: 42, align: 'right', valign: 'middle', fontSize: type.body }),
      picture({ name: 'img_rise', skin: skin('up_green'), x: 300, y: 112, ...middle }),
      ink({ name: 'lab_price', longest: '股价：9999.9万', x: 330, y: 92, width: 250, height: 42, valign: 'middle', color: '#d01818' }),
    ),
    panel(
      { x: 60, y: 816, width: 600, height: 150 },
      richInk({ name: 'lab_desc', longest: '可持有10只股票<br>每日可买入其他股票9次', x: 20, width: 560, height: 146, ...centred, fontSize: 30 }),
    ),
  ),

  QiYe_JJJL: {
    nodes: [
      panel({ x: 40, y: 400, width: 640, height: 440 }),
      ribbon('', { name: 'lab_title', longest: '进阶奖励', x: 150, y: 358 }),
      box(
        { name: 'box_tips', x: 70, y: 462, width: 580, height: 60 },
        picture({ skin: skin('inset'), width: 580, height: 60 }),
        ink({ name: 'lab_tips', longest: '本阶的结算收益会一起发给你~', width: 580, height: 58, ...centred, fontSize: 26 }),
      ),
      ink({ name: 'lab_money', x: 70, y: 700, width: 100, visible: false }),
      box({ name: 'box_reward_place', x: 60, y: 400, width: 600, height: 300 }, cells('img_reward_', 5, { name: 'box_reward', x: 300, y: 146 })),
      press('领 取', { name: 'btn_LQ', x: 360, y: 750, width: 300 }),
    ],
  },

  QiYe_JJYL: {
    nodes: [
      ribbon('全部阶段', { x: 130, y: 190, width: 460 }),
      closeButton({ x: 660, y: 234 }),
      box({ name: 'box_list', y: 320, width: 720, height: 700 }),
      bright({ name: 'lab_tips', longest: '公司进阶后开放股票市场~', x: 60, y: 1050, width: 600, height: 50, ...centred, fontSize: 30 }),
    ],
  },

  'component/QiYeT_JJYL': {
    size: [440, 620],
    nodes: [
      panel({ width: 440, height: 620 }),
      picture({ skin: skin('glow_gold'), x: 220, y: 110, ...middle, width: 300, height: 300, noInput: true }),
      picture({ name: 'img_stage', skin: 'ui/qiye/gushi_1.png', x: 220, y: 104, ...middle, width: 150, height: 150 }),
      ink({ name: 'lab_name', longest: '萌芽1阶', y: 184, width: 440, height: 46, ...centred, fontSize: 34, color: color.brown }),
      stageStars({ x: 220, y: 234, size: 40 }),
      richInk({ name: 'lab_desc', longest: '可持有10只股票<br>每日可买入其他股票9次', x: 30, y: 292, width: 380, height: 100, ...centred }),
      note({ text: '进阶奖励', y: 404, width: 440, height: 36, align: 'center' }),
      cells('img_reward_', 4, { x: 220, y: 452, scale: 0.82 }),
      picture(
        { name: 'img_got', skin: skin('stamp'), x: 344, y: 60, ...middle, width: 150, height: 60, angle: 12 },
        ink({ text: '已达成', width: 150, height: 56, ...centred, fontSize: 30, color: color.green }),
      ),
    ],
  },
};
