/*
 * Describes the pieces around a shooting round: the target announcement, the winnings page, the
 * ranking prizes, the ammunition shop, and small components for prizes, flying scores, buffs and a
 * countdown. Dialogs pull in their list rows by scene path, so a path used in a list must be a key
 * of the same name in an exported scenes object. Texts, icons and visibility hold starting values
 * that running code replaces by node name. Animation tracks also address nodes by name, so
 * renaming a node means renaming its track. The names that begin with an underscore are used here
 * as track targets.
 */
import {
  beams, box, bright, button, cell, centred, checkBox, closeButton, color, confetti, digits, golden, ink, list, middle, panel, picture, pill, press, purse,
  ribbon, richInk, scenery, skin, tapHint, turning, type, upTo, figure, type Scenes,
} from '../kit';

// Around a round: the target, prizes and scores that fly, bullets to buy, and what was won.

const folder = 'ui/youxizhongxin';
/**
 * One call supplies both halves of the effect: the paper nodes go into box_joy of the winnings
 * page and the tracks into its fall animation. Keep them from the same call, because the tracks
 * have to name the papers that were really placed. Being a module constant, the papers are made
 * once at load and not for each opening of the page.
 */
const falling = confetti(14);
/** Where the best of the winnings fly out of the bucket: their middles, sizes and turns. */
const thrown = [[360, 214, 124, 0], [216, 250, 96, -12], [504, 250, 96, 12], [112, 352, 84, -20], [608, 352, 84, 20]];

/**
 * In JLJS the winnings are placed before the bucket, so they come out from behind it, and
 * box_empty overlaps the reward list, so show one or the other. In GMPD btn_buy and btn_fenxiang
 * share one spot, as do box_btn and box_upVip. A prize's jizhong ends at y 10 and angle 0, its
 * resting pose, so daiji can follow without a jump; jiluo ends with the icon faded out at y 250,
 * so a reused prize needs its icon reset. JF1 and JF2 both offer clip_Num and ani1, so one caller
 * can drive either.
 */
export const scenes: Scenes = {
  YouXiZhongXin_JFMB: {
    nodes: [
      box(
        { name: 'box_content', x: 360, y: 560, ...middle, width: 680, height: 230 },
        picture({ skin: skin('dark_gold'), width: 680, height: 230 }),
        picture({ skin: `${folder}/bucket.png`, x: 12, y: -22, width: 198, height: 220 }),
        bright({ text: '积分目标', x: 214, y: 24, width: 220, height: 50, valign: 'middle', fontSize: 34 }),
        golden({ name: 'lb_score', longest: '1000', text: '0', x: 210, y: 80, width: 230, height: 120, valign: 'middle', fontSize: 84 }),
        box(
          { x: 550, y: 80, anchorX: 0.5, width: 244, height: 80 },
          ...upTo(3).map((place) => cell({ name: `img_grid${place}`, x: 4 + place * 82, width: 71 })),
        ),
      ),
    ],
  },

  YouXiZhongXin_JLJS: {
    nodes: [
      box({ name: 'box_joy', width: 720, height: 1280, noInput: true }, beams(360, 434, 1200), ...falling.papers),
      ...thrown.map(([x, y, size, angle], place) =>
        scenery('ui/icon/item_1.png', { name: `img_won${place}`, x, y, width: size, height: size, angle, visible: false })),
      scenery(`${folder}/bucket.png`, { name: '_bucket', x: 360, y: 434 }),
      panel({ x: 24, y: 600, width: 672, height: 400 }),
      box({ name: 'box_title', x: 150, y: 558, width: 420, height: 84 }, ribbon('本局战利品', {})),
      box(
        { x: 50, y: 666, width: 620, height: 228 },
        list('component/ShowGrid', {
          name: 'list_reward', longest: 12, x: 310, y: 114, ...middle, width: 620, height: 228, columns: 6, spaceX: 15, spaceY: 8, elastic: 100,
        }),
      ),
      box(
        { name: 'box_empty', x: 60, y: 640, width: 600, height: 250, visible: false },
        figure({ name: 'img_emptyStar', x: 130, y: 250, anchorX: 0.5, anchorY: 1, width: 240, height: 400, scaleX: 0.5, scaleY: 0.5 }),
        ink({ text: '这次没有打下奖品，\n再来一局吧！', x: 240, y: 70, width: 340, height: 110, ...centred, wordWrap: 'even', leading: 8, fontSize: 30 }),
      ),
      pill(
        { x: 70, y: 916, width: 580, height: 58 },
        richInk({ name: 'lb_tip', longest: '本次游戏累计获得12640积分', width: 580, height: 54, ...centred, color: color.white }),
      ),
      tapHint(),
    ],
    animations: {
      turning,
      fall: { auto: true, tracks: falling.tracks },
      enter: { tracks: { _bucket: { scaleX: [[0, 0.6], [6, 1.1, 'sineOut'], [12, 1]], scaleY: [[0, 0.4], [6, 1.14, 'sineOut'], [12, 1]] } } },
    },
  },

  YouXiZhongXin_JLYL: {
    nodes: [
      panel({ x: 50, y: 200, width: 620, height: 860 }),
      ribbon('排行奖励', { x: 150, y: 158 }),
      closeButton({ x: 660, y: 208 }),
      box(
        { x: 70, y: 270, width: 580, height: 760 },
        list('component/YouXiZhongXinT_JLYL', { name: 'list_reward', longest: 6, width: 580, height: 760, columns: 1, spaceY: 10, elastic: 100 }),
      ),
    ],
  },

  YouXiZhongXin_GMPD: {
    nodes: [
      panel({ x: 30, y: 330, width: 660, height: 600 }),
      ribbon('爆米花不够啦', { x: 130, y: 288, width: 460 }),
      closeButton({ x: 680, y: 338 }),
      purse({ name: 'box_zs', icon: 'ui/icon/item_1.png', value: 'txt_diamond', x: 250, y: 396, width: 220 }),
      box(
        { x: 48, y: 466, width: 624, height: 270 },
        list('component/YouXiZhongXinT_GMPD', { name: 'list_vip', longest: 3, width: 624, height: 270, rows: 1, spaceX: 9, elastic: 100 }),
      ),
      box(
        { name: 'box_btn', y: 750, width: 720, height: 160, clickThrough: true },
        button(
          { name: 'btn_buy', skin: skin('button_gold'), x: 360, y: 74, ...middle, width: 340, height: 96 },
          ink({ text: '购 买', x: 24, width: 140, height: 88, ...centred, fontSize: 36, color: color.brown }),
          picture({ skin: 'ui/icon/item_1.png', x: 176, y: 18, width: 52, height: 52 }),
          bright({ name: 'txt_cost', longest: '100', x: 232, width: 90, height: 88, valign: 'middle', fontSize: 30 }),
        ),
        button(
          { name: 'btn_fenxiang', skin: skin('button_green'), x: 360, y: 74, ...middle, width: 340, height: 96, visible: false },
          bright({ name: 'lb_fenxiang', longest: '免费领取', width: 340, height: 88, ...centred, fontSize: 36 }),
        ),
      ),
      checkBox({ name: 'btn_check', skin: skin('check'), states: 2, x: 140, y: 824, ...middle, visible: false }),
      box(
        { name: 'box_upVip', y: 750, width: 720, height: 160, clickThrough: true, visible: false },
        richInk({ name: 'txt_upVip', longest: '再充1234钻石可升至VIP6', x: 60, width: 600, height: 46, ...centred }),
        press('提升VIP', { name: 'btn_upVip', x: 360, y: 104, width: 300 }),
      ),
    ],
  },

  'component/YouXiZhongXinT_GMPD': {
    size: [202, 262],
    nodes: [
      box(
        { name: 'box_all', x: 101, y: 131, ...middle, width: 202, height: 262 },
        picture({ skin: skin('row'), width: 202, height: 262 }),
        picture({ name: 'selectBox', skin: skin('row_gold'), width: 202, height: 262, noInput: true, visible: false }),
        box(
          { name: 'box_vip', x: 16, y: 14, width: 120, height: 34 },
          picture(
            { skin: skin('tag_gold'), width: 58, height: 36 },
            bright({ text: 'VIP', width: 58, height: 32, ...centred, fontSize: type.small }),
          ),
          digits({ name: 'clip1', skin: 'ui/tongyong/clip_vip2.png', longest: '15', value: '1', x: 62, space: -5 }),
        ),
        picture({ name: 'img_pack', skin: `${folder}/bucket.png`, x: 101, y: 192, anchorX: 0.5, anchorY: 1 }),
        ink({ name: 'txt_name', longest: '爆米花×150', y: 192, width: 202, height: 50, ...centred, fontSize: 30, color: color.brown }),
        picture({ name: 'img_black', skin: skin('dark'), width: 202, height: 262, alpha: 0.45, noInput: true, visible: false }),
      ),
    ],
  },

  'component/ShowGrid': { size: [90, 90], nodes: [cell({ name: 'img_item', x: 5, y: 5, width: 80 })] },

  // A prize on its hook. It rides on the ropes; only what is inside swings and falls.
  'component/YouXiZhongXinT_WP': {
    size: [120, 200],
    nodes: [
      box(
        { name: 'box_Item', x: 60, y: 10, anchorX: 0.5, width: 120, height: 200 },
        picture({ name: 'image_ItemBottom', skin: `${folder}/tu_di2_1.png`, x: 60, y: -10, anchorX: 0.5 }),
        picture({ name: 'image_ItemIcon', skin: 'ui/icon/item_1.png', x: 60, y: 114, ...middle, width: 86, height: 86 }),
        box(
          { name: 'box_Star', x: 60, y: 164, anchorX: 0.5, width: 120, height: 34 },
          ...upTo(6, 1).map((star) => picture({ name: `star${star}`, skin: skin('star'), x: (star - 1) * 20, width: 34, height: 34 })),
        ),
        scenery(skin('glow'), { name: '_flash', x: 60, y: 114, width: 230, height: 230, blendMode: 'add', alpha: 0 }),
      ),
      picture({ name: 'image_Freeze', skin: `${folder}/ice.png`, x: -2, y: 44, visible: false }),
    ],
    animations: {
      daiji: {
        loop: true, length: 60, tracks: { box_Item: { angle: [[0, 0], [15, 3, 'sineOut'], [30, 0, 'sineIn'], [45, -3, 'sineOut'], [60, 0, 'sineIn']] } },
      },
      jizhong: {
        fps: 24,
        tracks: {
          box_Item: { y: [[0, -2], [2, -2], [5, 14], [8, 7], [10, 10]], angle: [[0, 9], [2, 9], [5, -7], [8, 3], [10, 0]] },
          _flash: { alpha: [[0, 1], [2, 1], [7, 0]] },
        },
      },
      jiluo: {
        fps: 24,
        tracks: {
          image_ItemIcon: { y: [[0, 114], [3, 88, 'sineOut'], [9, 250, 'sineIn']], angle: [[0, 0], [9, 200]], alpha: [[0, 1], [7, 1], [9, 0]] },
          _flash: { alpha: [[0, 0], [1, 1], [3, 1], [9, 0]] },
        },
      },
    },
  },

  'component/YouXiZhongXinT_JF1': {
    size: [180, 140],
    nodes: [golden({ name: 'clip_Num', longest: '+30', x: 90, y: 70, width: 160, height: 60, ...middle, ...centred, fontSize: 44 })],
    animations: {
      ani1: {
        length: 24,
        tracks: {
          clip_Num: {
            y: [[0, 70], [24, -10, 'sineOut']], scaleX: [[0, 0.4], [5, 1, 'backOut']], scaleY: [[0, 0.4], [5, 1, 'backOut']],
            alpha: [[0, 1], [16, 1], [24, 0]],
          },
        },
      },
    },
  },
  'component/YouXiZhongXinT_JF2': {
    size: [180, 140],
    nodes: [
      box(
        { name: '_crit', x: 90, y: 70, ...middle, width: 180, height: 140 },
        picture({ skin: `${folder}/crit.png` }),
        golden({ name: 'clip_Num', longest: '+900', width: 180, height: 136, ...centred, fontSize: 54 }),
      ),
    ],
    animations: {
      ani1: {
        length: 48,
        tracks: {
          _crit: {
            y: [[0, 70], [48, 0, 'sineOut']], scaleX: [[0, 0.2], [6, 1.2, 'backOut'], [10, 1]], scaleY: [[0, 0.2], [6, 1.2, 'backOut'], [10, 1]],
            alpha: [[0, 1], [38, 1], [48, 0]],
          },
        },
      },
    },
  },

  'component/YouXiZhongXinT_Buff': {
    size: [150, 64],
    nodes: [
      picture({ skin: skin('pill'), x: 28, y: 10, width: 122 }),
      picture({ name: 'image_Icon', skin: `${folder}/tu_daoju1.png`, width: 64, height: 64 }),
      bright({ name: 'label_Time', longest: '00:10', x: 66, y: 10, width: 80, height: 42, valign: 'middle', fontSize: 26 }),
    ],
  },
  'component/YouXiZhongXinT_DJS': {
    size: [200, 200],
    nodes: [
      box(
        { name: '_clock', x: 100, y: 100, ...middle, width: 200, height: 200 },
        picture({ skin: 'ui/emoji/alarm-clock_120.png', width: 200, height: 200 }),
        digits({ name: 'clip_PropTime', skin: 'ui/tongyong/clip_1.png', longest: '10', value: '5', x: 100, y: 112, ...middle }),
      ),
    ],
    animations: {
      naozhong: {
        length: 18,
        tracks: {
          _clock: {
            angle: [[0, 0], [3, -12], [6, 12], [9, -12], [12, 12], [18, 0]], scaleX: [[0, 0.3], [5, 1, 'backOut']], scaleY: [[0, 0.3], [5, 1, 'backOut']],
          },
        },
      },
    },
  },
};
