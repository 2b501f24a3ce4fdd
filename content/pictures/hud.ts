import { STARS } from '../stars';
import { directorsChair } from './exhibits';
import { headIn } from './faces-icons';
import { star } from './marks';
import { chest, paints, type Paint } from './props';
import type { Recipe, Recipes } from './recipe';
import { box, color, disc, glow, icon, lettering, mix, put, shadowed } from './shapes';

/*
 * Buttons of the main screen, "ui/hud/<name>.png", their names in the picture.
 *
 * 76 × 96, for the column at the right                btn_top btn_huodong btn_fuli btn_licai btn_kb btn_jrmb btn_tzhl, tu_phb1 tu_phb2 as the states of btn_top
 * 92 × 96, for the menus                               btn_zuanshi btn_gfzs btn_friend btn_jituan btn_bag btn_mail btn_setting btn_gonggao btn_exchange
 * 100 × 100, round, for events, with room for a clock  btn_yueka btn_qiri btn_dacall btn_kfyl btn_hfhl btn_yaoqingma btn_haoli, tu_sc1 … 7 for the first recharge
 * 130 × 130, for the foot of the screen                btn_star btn_daoyan btn_qiye btn_social; btn_shot 220 × 220 shoots a film
 * 140 × 92                                             btn_jl, the gift of a quest
 */

const label = (text: string, x: number, y: number, size = 22) => lettering(text, x, y, size, { edge: color.deep, weight: 0.22 });

/** An icon, or a drawing of 64 × 64, over its name. */
const plain = (emblem: string, word: string, wide = 92): Recipe => ({ size: [wide, 96], svg: shadowed(wide, 96, put(wide / 2 - 32, 2, emblem.startsWith('<') ? emblem : icon(emblem, 64))) + label(word, wide / 2, 88), room: [2, 10, 6, 10] });
const narrow = (emblem: string, word: string) => plain(emblem, word, 76);

/** A round ground of 72 × 72 with a golden edge. */
const ground = ([light, dark]: readonly string[]) => box(72, 72, 36, [light, mix(dark, '#1b0b3a', 0.12)], { rings: [[5, '#b96a10'], [4, color.gold]], light: [4, 0.4, color.white], drop: [4, 8, 0.4] });
/** An icon on it, its name below. The time that an event still has goes between them. */
export const medallion = (emblem: string, paint: Paint, word: string): Recipe => ({ size: [100, 100], svg: put(14, 4, ground(paints[paint])) + icon(emblem, 52, 24, 12) + label(word, 50, 97, word.length > 3 ? 20 : 22), room: [8, 8, 10, 8] });
/** A large one without a name. */
export const medal = (emblem: string, paint: Paint): Recipe => ({ size: [92, 92], svg: put(4, 4, ground(paints[paint]), { scale: 84 / 72 }) + icon(emblem, 62, 15, 13), room: [8, 10, 12, 10] });

/** One of the four ways at the foot of the screen, standing on a soft light. */
const way = (drawing: string, word: string): Recipe => ({
  size: [130, 130],
  svg: `<ellipse cx="65" cy="88" rx="54" ry="14" fill="#1b0b3a" opacity="0.35"/>${shadowed(130, 130, drawing)}${label(word, 65, 122, 28)}`,
  room: [2, 6, 8, 6],
});

/** The big button that shoots a film. */
function shoot(): Recipe {
  const [defs, gold] = glow(['#fff6c4', '#ffc23d', '#f07f13'], 110, 70, 130);
  return {
    size: [220, 220],
    svg: `${defs}${put(10, 10, box(200, 200, 100, '#f07f13', { rings: [[10, color.gold], [6, color.violet]], drop: [8, 20, 0.55] }))}${disc(110, 110, 97, gold, ' stroke="#fff6d6" stroke-width="7"')}${shadowed(220, 220, icon('movie-camera', 122, 49, 26), { down: 6 })}${lettering('开拍', 110, 172, 50, { edge: '#8a3208' })}`,
    room: [10, 24, 32, 24],
  };
}

/** The offers of the first recharge, from the smallest gift to a chest full of gold. */
const offers = ['red-envelope', 'wrapped-gift', 'money-bag', 'gem-stone', 'crown', 'trophy'];

const small = (emblem: string): Recipe => ({ size: [32, 32], svg: icon(emblem, 32) });

/** Two people one knows, their heads side by side. */
export function friends(size: number): string {
  const head = (star: number, x: number, y: number, r: number, ground: string) =>
    `<clipPath id="friend-${star}"><circle cx="${x}" cy="${y}" r="${r}"/></clipPath>${disc(x, y, r + 4, color.white)}${disc(x, y, r, ground)}<g clip-path="url(#friend-${star})">${headIn(r * 2.2, STARS[star], undefined, x - r * 1.1, y - r * 1.02)}</g>`;
  return put(0, 0, head(4, 32, 56, 27, '#ffd0e0') + head(2, 68, 36, 30, '#bfe3ff'), { scale: size / 100 });
}

export const pictures: Recipes = {
  ...named({
    btn_huodong: narrow('admission-tickets', '活动室'), btn_fuli: narrow('wrapped-gift', '福利'), btn_licai: narrow('chart-increasing', '基金'), btn_kb: narrow('thumbs-up', '口碑'),
    btn_jrmb: narrow('bullseye', '目标'), btn_tzhl: narrow('crossed-swords', '挑战'), tu_phb1: narrow('rocket', '冲榜'), tu_phb2: narrow('trophy', '公示'),
    btn_zuanshi: plain('gem-stone', '免费钻石'), btn_gfzs: plain('red-envelope', '瓜分钻石'), btn_friend: plain(friends(64), '好友'), btn_jituan: plain('office-building', '集团'),
    btn_bag: plain('backpack', '背包'), btn_mail: plain('envelope', '邮件'), btn_setting: plain('gear', '设置'), btn_gonggao: plain('newspaper', '公告'), btn_exchange: plain('ticket', '激活码'),
    btn_yueka: medallion('credit-card', 'blue', '月卡'), btn_qiri: medallion('spiral-calendar', 'teal', '七日目标'), btn_dacall: medallion('clapping-hands', 'violet', '打Call'),
    btn_kfyl: medallion('gem-stone', 'pink', '开服有礼'), btn_hfhl: medallion('crown', 'orange', '富豪盛典'), btn_haoli: medallion('wrapped-gift', 'green', '三片好礼'), btn_yaoqingma: medallion('love-letter', 'pink', '邀请码'),
    btn_star: way(put(13, -4, star(104)), '明星'), btn_daoyan: way(put(20, 4, directorsChair, { scale: 0.9 }), '导演'), btn_qiye: way(icon('department-store', 98, 16, 0), '企业'), btn_social: way(put(16, -2, friends(100)), '社交'), btn_shot: shoot(),
    // Wider than the gift: the glow behind it is put at a place counted from this corner.
    btn_jl: { size: [140, 92], svg: shadowed(140, 92, icon('wrapped-gift', 84, 28, 4)), room: [4, 0, 10, 0] },
    ...Object.fromEntries(offers.map((emblem, i) => [`tu_sc${i + 1}`, medallion(emblem, i % 2 ? 'violet' : 'red', i ? '超值礼包' : '首充')])),
    tu_sc7: { size: [100, 100], svg: put(14, 4, shadowed(100, 100, chest(3, 'open')), { scale: 0.72 }) + label('超值礼包', 50, 97), room: [4, 8, 10, 8] },
    item_jb: small('dollar-banknote'), item_zs: small('gem-stone'),
    tu_jdt: { size: [20, 24], svg: box(20, 24, 6, ['#ffe07a', '#ff9d2e'], { foot: 0 }), slice: [8, 0, 4, 0] },
  }),
};

function named(recipes: Record<string, Recipe>): Recipes {
  return Object.fromEntries(Object.entries(recipes).map(([name, recipe]) => [`ui/hud/${name}.png`, recipe]));
}
