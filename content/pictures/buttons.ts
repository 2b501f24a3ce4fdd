/*
 * Makes finished button pictures as recipes, each stored under the path of its file. Three
 * builders share the work: tabButton stacks the two states of a tab in one picture, press sets a
 * word on a button of the kit, and gift adds a tick, an arrow or a star to a wrapped present. The
 * table of tabs and the single entries at the end only supply words, icons, colours and sizes. All
 * of it is worked out once, when the module is loaded.
 */
import { button, buttonColors, type ButtonKind } from './kit';
import { star, tick } from './marks';
import { paints, type Paint } from './props';
import type { Recipe, Recipes } from './recipe';
import { box, color, icon, lettering, put } from './shapes';

// Buttons whose word is part of the picture, because the game changes the picture and not a label.

/** A tab with an icon over its name, 150 × 116: at rest and, below it in the same picture, chosen. */
function tabButton(emblem: string, word: string): Recipe {
  // Draws one state in its own 150 × 116 field. Plate, icon and word keep their places in both
  // states, so only colours and lettering change when a tab is chosen. The icon is 58 wide and
  // starts at 46, which puts its middle at 75, the same as the word.
  const state = (chosen: boolean) =>
    put(5, 3, box(140, 106, 20, chosen ? ['#ffe98a', '#ffb02e'] : [color.violetLight, color.violet], { edge: [4, chosen ? color.white : color.lilac], drop: [3, 5, 0.3] })) +
    icon(emblem, 58, 46, 10) +
    (chosen ? put(0, 0, plainWord(word, 75, 97, 24, color.brown)) : lettering(word, 75, 97, 24, { weight: 0.18 }));
  // The height is two fields of 116, and the second state is moved down by exactly one of them;
  // change these numbers together.
  return { size: [150, 232], svg: state(false) + put(0, 116, state(true)), whole: true };
}
/** A word without an edge. */
function plainWord(word: string, x: number, y: number, size: number, paint: string): string {
  // The x is the middle of the word and y its baseline. For press at 140 × 60 that gives 70 and
  // 39.6, with a font size of 26. The word enters the markup as it is, so an ampersand or an angle
  // bracket would have to be given as an entity.
  return `<text x="${x}" y="${y}" font-size="${size}" text-anchor="middle" font-family="'Baloo 2','ZCOOL KuaiLe'" fill="${paint}">${word}</text>`;
}

/** A button of the kit with its word. */
const press = (word: string, kind: ButtonKind, w = 140, h = 60): Recipe => ({
  size: [w, h],
  svg: button(kind, w, h) + plainWord(word, w / 2, h * 0.66, Math.round(h * 0.43), kind === 'gold' ? color.brown : color.white),
  room: [8, 12, 16, 12],
});

/**
 * The key is the path below ui without its ending, so a new row here is enough to get another tab.
 */
const tabs: Record<string, [emblem: string, word: string]> = {
  'chongxiaohaoli/btn_czhl': ['gem-stone', '充值豪礼'], 'chongxiaohaoli/btn_dbcz': ['money-bag', '单笔充值'], 'chongxiaohaoli/btn_fhb': ['crown', '富豪榜'], 'chongxiaohaoli/btn_mrcz2': ['spiral-calendar', '每日充值'],
  'chongxiaohaoli/btn_qmcj': ['ferris-wheel', '全民抽奖'], 'chongxiaohaoli/btn_tzhl': ['crossed-swords', '挑战豪礼'], 'chongxiaohaoli/btn_xfhl': ['shopping-bags', '消费豪礼'],
  'huodong/btn_cjzp': ['ferris-wheel', '大奖转盘'], 'huodong/btn_czdj': ['gem-stone', '累计充值'], 'huodong/btn_dbzx': ['money-bag', '单笔尊享'], 'huodong/btn_jbdh': ['scroll', '剧本搜罗'], 'huodong/btn_jbkh': ['magnifying-glass-tilted-left', '剧本狂欢'], 'huodong/btn_mrlc': ['spiral-calendar', '每日累充'],
  'huodong/btn_mxdb': ['trophy', '明星打榜'], 'huodong/btn_qmfl': ['popcorn', '全民福利'], 'huodong/btn_qmlb': ['wrapped-gift', '精美礼包'], 'huodong/btn_tgfl': ['shopping-cart', '团购福利'], 'huodong/btn_yrdh': ['telescope', '明星招募'], 'huodong/btn_zpfl': ['bullseye', '转盘福利'],
};

/** Gift buttons beside a friend: 76 × 66. */
const gift = (paint: Paint, done: boolean, arrow: boolean): Recipe => ({
  size: [76, 66],
  svg: `${box(76, 62, 24, done ? buttonColors.grey : paints[paint], { light: [3, 0.5, color.white], shade: [5, 0.2, '#3c0030'], drop: [4, 8, 0.35] })}<g${done ? ' filter="grayscale(1)" opacity="0.7"' : ''}>${icon('wrapped-gift', 44, 16, 6)}</g>${done ? put(46, 34, tick(26)) : arrow ? put(48, 32, `<path d="M14 2L26 15H19V27H9V15H2Z" fill="#4cc22a" stroke="#ffffff" stroke-width="3" stroke-linejoin="round"/>`) : put(44, 30, star(32))}`,
  room: [6, 10, 12, 10],
});

/**
 * In gift, done goes before everything else: tu_liwu3 turns grey and gets the tick, and its
 * 'silver' is never looked up. An entry written below the spread replaces a tab of the same path.
 */
export const pictures: Recipes = {
  ...Object.fromEntries(Object.entries(tabs).map(([name, [emblem, word]]) => [`ui/${name}.png`, tabButton(emblem, word)])),
  'ui/qiye/btn_paiming.png': tabButton('chart-increasing', '市值排行'),
  'ui/qiye/btn_paiming2.png': tabButton('office-building', '等级排行'),
  'ui/qiye/btn_jiangli.png': tabButton('wrapped-gift', '排名奖励'),
  'ui/haoyou/btn_tongguo.png': press('通过', 'green'),
  'ui/haoyou/btn_yaoqing.png': press('邀请', 'gold'),
  'ui/haoyou/tu_liwu1.png': gift('gold', false, false),
  'ui/haoyou/tu_liwu2.png': gift('pink', false, true),
  'ui/haoyou/tu_liwu3.png': gift('silver', true, false),
  'ui/qiye/btn_jxjy.png': press('继续交易', 'gold', 180, 66),
  'ui/qiye/btn_jxzk.png': press('继续做空', 'blue', 180, 66),
  'ui/qiye/btn_qianwang.png': press('前往', 'gold'),
  'ui/qiye/btn_qiuzhu.png': press('求助', 'blue'),
  'ui/qiye/btn_yqz.png': press('已求助', 'grey'),
  'ui/qiye/huiji.png': press('回击', 'red'),
  'ui/pingjiang/btn_jltl.png': press('奖励一览', 'gold', 180, 66),
  'ui/pingjiang/btn_zrhj.png': press('昨日获奖', 'blue', 180, 66),
  // The game colours the label of the first one #ac5d10.
  'ui/tongyong/btn_1.png': { size: [96, 72], svg: button('gold', 96, 72), room: [8, 12, 18, 12], slice: [0, 44, 0, 44] },
  'ui/tongyong/btn_2.png': { size: [96, 88], svg: button('gold', 96, 88), room: [8, 12, 18, 12], slice: [0, 46, 0, 46] },
};
