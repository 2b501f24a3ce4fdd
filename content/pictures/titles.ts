/*
 * Turns words into pictures whose size follows from the word. An estimate of the word's width in
 * letter sizes gives the picture's width, and the lettering is centred in it, either bare or on a
 * ribbon. Most words come from the table here, but the weekly offers take theirs from the recharge
 * table, so a changed name there changes the picture and its width.
 */
import { tb_recharge } from '../tables/offers';
import type { Recipe, Recipes } from './recipe';
import { color, lettering, put, run, type LetteringLook } from './shapes';

// Titles and short words that the game shows as pictures.

/** Colours of a title: its letters and the edge around them. */
const looks = {
  gold: { fill: ['#fffbe0', '#ffdc5e', '#ff9d2e'], edge: '#7d2460' },
  white: { fill: ['#ffffff', '#f0e2ff'], edge: color.deep },
  pink: { fill: ['#ffffff', '#ffd0e4'], edge: '#b0246a' },
  green: { fill: ['#fbffe0', '#a8f07c'], edge: '#1f6b3a' },
  grey: { fill: ['#ffffff', '#cfc8de'], edge: '#5a5172' },
} satisfies Record<string, LetteringLook>;
/**
 * Taken from the table above, so a new pair of colours can be used as a look at once, and a
 * misspelt one fails to compile.
 */
type Look = keyof typeof looks;

/** About how many sizes wide a word is: Chinese characters fill a square, Latin ones half of it. */
const widthOf = (word: string) => [...word].reduce((sum, letter) => sum + (letter > '\u2fff' ? 1 : 0.62), 0);

/** A word as a picture that fits it, as high as its letters ask for. */
export function title(word: string, size = 52, look: Look = 'gold'): Recipe {
  // Adds 0.4 of a size for the edges and rounds up to an even number, so that the middle is whole.
  // "VIP特权" at 36 is 3.86 sizes wide: 138.96 + 14.4 = 153.36, which becomes 154.
  const width = Math.ceil((widthOf(word) * size + size * 0.4) / 2) * 2;
  const height = Math.ceil((size * 1.3) / 2) * 2;
  return { size: [width, height], svg: lettering(word, width / 2, +(size * 0.98).toFixed(1), size, looks[look]), room: [4, 4, 4, 4] };
}
/** A word on a ribbon with swallow tails. */
export function banner(word: string, size = 44, look: Look = 'white'): Recipe {
  // The 2.6 sizes beside the word make room for the tails: four characters at 44 give 176 + 114.4
  // = 290.4, so 292.
  const width = Math.ceil((widthOf(word) * size + size * 2.6) / 2) * 2;
  const h = Math.round(size * 1.5);
  // Only the grey look gets a grey ribbon; all others share the pink one.
  const bright = look !== 'grey';
  const [defs, cloth] = run(bright ? ['#f27bb0', '#b83a7d'] : ['#a59cc0', '#7c7296'], 0, h);
  // Runs outward by one size, notches inward by 14 at half height and comes back; turn mirrors it
  // for the left side. It starts 10 lower than the body, which is why the picture is 16 higher
  // than the ribbon.
  const tail = (x: number, turn: 1 | -1) => `<path d="M${x} 12h${turn * size}l${-turn * 14} ${h / 2}l${turn * 14} ${h / 2}h${-turn * size}Z" fill="${bright ? '#8c2a6e' : '#5f5678'}" stroke="${color.gold}" stroke-width="3" stroke-linejoin="round"/>`;
  const body = `<rect x="${size * 0.6}" y="2" width="${width - size * 1.2}" height="${h}" rx="10" fill="${cloth}" stroke="${color.gold}" stroke-width="4"/>`;
  // The tails come before the body, which hides their inner ends. They reach 2 past the picture on
  // each side, into the room.
  return { size: [width, h + 16], svg: `${defs}${tail(width - size + 2, 1)}${tail(size - 2, -1)}${body}${put(0, 0, lettering(word, width / 2, h / 2 + size * 0.38, size, looks[look]))}`, room: [4, 6, 6, 6] };
}

/**
 * Each entry is spread into the arguments of title, so the order must stay word, size, look;
 * without a look the word is gold.
 */
const words: Record<string, [word: string, size?: number, look?: Look]> = {
  'chongxiaohaoli/bt_hfhl': ['富豪盛典', 60], 'chongxiaohaoli/bt_kfyl': ['开服有礼', 60],
  'dianyingjie/tu_pmss': ['排名上升', 56, 'green'], 'dianyingjie/tu_pmxj': ['排名下降', 56, 'grey'], 'dianyingjie/tu_sb': ['荣登榜单', 56],
  'paihangbang/tu_cbgs': ['冲榜公示', 36, 'white'], 'paihangbang/tu_cbph': ['冲榜排行', 36, 'white'],
  'qiye/bt_phb': ['市值排行榜', 42, 'white'], 'qiye/bt_phb2': ['等级排行榜', 42, 'white'], 'qiye/bt_ptjy': ['普通交易', 42, 'white'], 'qiye/bt_qhjy': ['期货交易', 42, 'white'], 'qiye/bt_xzsc': ['协助生产', 42, 'white'], 'qiye/bt_yqzl': ['邀请助力', 42, 'white'],
  'shichangbu/bt_hx': ['海选', 56], 'shichangbu/bt_cx': ['初选', 56], 'shichangbu/bt_fx': ['复选', 56], 'shichangbu/bt_bjs': ['半决赛', 56], 'shichangbu/bt_zjs': ['总决赛', 56],
  'shouchonghaoli/bt_schl': ['首充豪礼', 64],
  'tongyong/bt_plcs': ['批量出售', 42, 'white'], 'tongyong/bt_plsy': ['批量使用', 42, 'white'],
  'vip/tu_chongzhi': ['充值中心', 36, 'white'], 'vip/tu_viptequan': ['VIP特权', 36, 'white'],
  'woyaozuanshi/tu_lb_1': ['登录礼包', 50], 'woyaozuanshi/tu_lb_2': ['限时礼包', 50],
  'mingxingliebiao/tu_mxdj_1': ['三星明星', 34, 'white'], 'mingxingliebiao/tu_mxdj_2': ['四星明星', 34, 'white'], 'mingxingliebiao/tu_mxdj_3': ['五星明星', 34, 'white'], 'mingxingliebiao/tu_mxdj_4': ['六星明星', 34, 'gold'],
};

/** The weekly offers, products 8 to 12, are numbered 2 to 6 here. */
const offers = tb_recharge.filter(({ id }) => id >= 8 && id <= 12);

export const pictures: Recipes = {
  ...Object.fromEntries(offers.map(({ id, name = '' }) => [`ui/shouchonghaoli/bt_yylb${id - 6}.png`, title(name, 60)])),
  ...Object.fromEntries(Object.entries(words).map(([name, word]) => [`ui/${name}.png`, title(...word)])),
  'ui/paishe/tu_psmbdc.png': banner('目标达成'),
  'ui/paishe/tu_psmbdc3.png': banner('目标未达成', 44, 'grey'),
};
