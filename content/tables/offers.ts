/*
 * Builds the rows of the diamond shop, the products for money, the VIP levels, the mystery shop
 * and several gifts. Goods and rewards are mostly flat lists in which a thing and its count
 * alternate, and the small helpers turn short price or stock lists into such columns. Everything
 * is computed while the module loads, so a helper must stand above the tables that call it, and
 * tb_shop above tb_vip, which quotes its film card limits. Scripts are picked from SCRIPTS by
 * series or grade, so a change there can change what is given or sold here.
 */
import { SCRIPTS } from '../scripts';
import { price, upTo } from './curves';
import { contract, item, lesson, scriptItem, starCard } from './ids';
import type { Rows } from './rows';

const { diamonds, dollars, dollarsByBlock, filmCard, promotion, loudspeaker, searchTicket, letter, ink, inspiration, luckyCoin, marketTicket, wheelCoin, drawTicket, tenDrawTicket, gigInvitation, arcadeTicket, expectationBooster, carPart, carEngine, carLeather, coatings, prestige, luckyCharm, marble, blueprint } = item;

const VIPS = upTo(15);
/** Scripts of a series as things to give away. */
const series = (name: string) => SCRIPTS.filter((script) => script.series === name).map((script) => scriptItem(script.id));

// ==== Goods for diamonds ==========================================================================================================

/** Price of the first, the second and every later purchase of a day. */
const rising = (first: number, second: number, later: number) => [first, second, later, later, later, later].flatMap((cost, place) => [place + 1, cost]);
/**
 * The prices become pairs of place and cost: [50, 80, 120] gives 1, 50, 2, 80, 3, 120, 4, 120, 5,
 * 120, 6, 120, while cost keeps the 50 alone. The limit column has one entry per VIP level, with
 * level 1 at index 0.
 */
const limited = (id: number, goods: number[], prices: [number, number, number], limit: (vip: number) => number) => ({ id, goods, cost: prices[0], first_cost: rising(...prices), limit: VIPS.map(limit) });

/**
 * The film card must stay the first row, because tb_vip reads its limits by position and not by
 * id.
 */
export const tb_shop: Rows<'tb_shop'> = [
  // VIP levels 3 and 8 allow one film card more: the text on the empty machine names them.
  limited(1, [filmCard, 1], [50, 80, 120], (vip) => (vip < 3 ? 1 : vip < 8 ? 2 : 3)),
  limited(2, [arcadeTicket, 1], [20, 30, 40], (vip) => 1 + Math.floor(vip / 3)),
  limited(3, [marketTicket, 10], [50, 80, 100], (vip) => 2 + Math.floor(vip / 2)),
  limited(4, [ink, 200], [30, 40, 60], (vip) => 2 + Math.floor(vip / 2)),
  limited(5, [expectationBooster, 3], [50, 60, 80], (vip) => 1 + Math.floor(vip / 2)),
  { id: 6, goods: [loudspeaker, 1], cost: 10 },
  { id: 7, goods: [luckyCharm, 1], cost: 30 },
  { id: 8, goods: [carPart, 1], cost: 5 },
  { id: 9, goods: [carEngine, 1], cost: 25 },
  { id: 10, goods: [searchTicket, 1], cost: 60 },
  { id: 11, goods: [drawTicket, 1], cost: 180 },
  { id: 12, goods: [promotion, 1], cost: 2 },
];

/**
 * Two ids in a row share a cost while the dollars keep growing: ids 1 and 2 cost 10 and bring 17
 * and 19, id 20 costs 100 and brings 55.
 */
export const tb_dollars: Rows<'tb_dollars'> = upTo(20).map((id) => ({ id, cost: 10 + 10 * Math.floor((id - 1) / 2), dollars: [dollars, 15 + 2 * id] }));

// ==== Products for money ==========================================================================================================

const packs: [name: string, yuan: number, diamonds: number][] = [['一把钻石', 6, 60], ['一捧钻石', 30, 300], ['一袋钻石', 68, 680], ['一箱钻石', 198, 1980], ['一车钻石', 328, 3280], ['一屋钻石', 648, 6480]];
/** What a first-recharge offer gives in the first week; later weeks bring another star's contract and more of everything. */
const offers: Record<number, [name: string, yuan: number, stars: number[], extra: number[]]> = {
  8: ['编剧的心意', 6, [17, 35, 25, 12, 42, 48, 68, 59], [searchTicket, 3, ink, 200]],
  9: ['明星进修班', 30, [27, 19, 28, 33, 37, 46, 50, 56], [lesson(2, 4), 6, lesson(1, 4), 6]],
  10: ['大片启动金', 68, [9, 22, 15, 3, 62, 17, 35, 25], [filmCard, 2, expectationBooster, 10]],
  11: ['市场先锋包', 98, [13, 20, 57, 60, 69, 71, 10, 30], [marketTicket, 50, prestige, 500]],
  12: ['传奇签约包', 128, [6, 8, 44, 45, 49, 51, 53, 55], [tenDrawTicket, 1, letter, 20]],
};
/**
 * Odd places in extra are counts and grow by a tenth of the first week's value per week; even
 * places are item ids and must pass unchanged. In the eighth week 200 ink become 340 and 3 search
 * tickets become 5, as 5.1 is rounded. The contract count stays 40. The keys run from reward1 up
 * to the number of stars.
 */
const weeks = (stars: number[], extra: number[]) => Object.fromEntries(stars.map((star, week) => [`reward${week + 1}`, [contract(star), 40, ...extra.map((value, place) => (place % 2 ? Math.round(value * (1 + 0.1 * week)) : value))]]));

const others: Record<number, [name: string, yuan: number, diamonds: number, card?: true]> = {
  7: ['拍摄券补给', 12, 120], 13: ['小吃铺礼包', 18, 180], 14: ['探班礼包', 45, 450], 15: ['杀青礼包', 88, 880],
  16: ['月卡', 30, 300, true], 17: ['至尊卡', 68, 680, true], 18: ['双卡同享', 88, 980, true], 19: ['投资基金', 98, 0], 20: ['明星基金', 128, 1280], 21: ['豪华明星基金', 328, 3280], 22: ['明星基金二号', 128, 1280],
  23: ['解锁进阶', 68, 680], 24: ['季卡', 78, 780, true],
};

/**
 * The id decides the source: 1 to 6 come from packs, an id found in offers from there, the rest
 * from others. An id in neither list makes the destructuring throw while the module loads, so
 * raising the 24 needs an entry for each new id.
 */
export const tb_recharge: Rows<'tb_recharge'> = upTo(24).map((id) => {
  if (id <= 6) {
    const [name, cost, zizuan] = packs[id - 1];
    // Only these packs have a first other than 0, and it equals zizuan: the pack for 30 has 300 in
    // both.
    return { id, name, cost, zizuan, first: zizuan, type: 1 };
  }
  if (offers[id]) {
    const [name, cost, stars, extra] = offers[id];
    // Ten diamonds per yuan, the same rate as in packs, so the offer for 6 has 60. The weekly
    // rewards are spread in as columns of their own.
    return { id, name, cost, zizuan: 10 * cost, first: 0, type: 2, ...weeks(stars, extra) };
  }
  // The diamonds are written out in others because not all products follow the rate of ten: 18
  // costs 88 and has 980, 19 has 0. Without the card mark the type falls back to 1.
  const [name, cost, zizuan, card] = others[id];
  return { id, name, cost, zizuan, first: 0, type: card ? 3 : 1 };
});

export const tb_shouchong: Rows<'tb_shouchong'> = [{ id: 1, reward: [starCard(54), 1, drawTicket, 5, filmCard, 2, lesson(3, 4), 5, dollarsByBlock, 100] }];

/** Month, supreme and quarter card: what they bring every day. */
export const tb_yueka: Rows<'tb_yueka'> = [
  { id: 1, privilege_2: [diamonds, 80, promotion, 5] },
  { id: 2, privilege_2: [diamonds, 120, drawTicket, 1, expectationBooster, 1] },
  { id: 3, privilege_2: [diamonds, 100, searchTicket, 1] },
];

/** The investment fund pays back from the ninth step on. */
export const tb_jijin: Rows<'tb_jijin'> = upTo(20).map((id) => ({ id, level: 3 * id, reward: [diamonds, 60 + 14 * id] }));

/**
 * Each reward has seven pairs, and diamonds and the star's contract come up in several of them, so
 * merging equal things would shift the later pairs. In total a row with pay 128 holds 640 diamonds
 * and 40 contracts, one with pay 328 holds 1640 and 80.
 */
export const tb_star_jijin: Rows<'tb_star_jijin'> = [[1, 54, 128], [1, 32, 128], [1, 30, 128], [2, 6, 328], [2, 49, 328], [2, 63, 328], [2, 55, 328], [2, 8, 328]].map(([star_type, star, pay], index) => ({
  id: index + 1,
  star_type,
  star_id: starCard(star),
  pay,
  reward: [diamonds, 3 * pay, contract(star), star_type * 10, drawTicket, 2 * star_type, diamonds, 2 * pay, contract(star), star_type * 10, lesson(2, 4), 5 * star_type, contract(star), star_type * 20],
}));

// ==== VIP =========================================================================================================================

/** Diamonds recharged at which a level rises to the next. */
const points = [60, 300, 1000, 1800, 3000, 4800, 7200, 10400, 14500, 29800, 45800, 68800, 98800, 148800, 228800];
/**
 * An even rise: prices(4, 20, 10) gives 20, 30, 40, 50, which is qiye_common_time1 at level 4.
 */
const prices = (length: number, first: number, step: number) => upTo(length).map((n) => first + step * (n - 1));
/**
 * Gives pairs, so a length of 12 makes 24 numbers. The first two pairs are 2, 100000 and 2,
 * 200000; from the third on they start with 1 and rise by ten, from 1, 10 to 1, 100.
 */
const inDiamonds = (length: number) => upTo(length).flatMap((n) => [n < 3 ? 2 : 1, n < 3 ? 100_000 * n : 10 * (n - 2)]);

function gift(vip: number): number[] {
  // Levels 10 to 13 take one script each by its place in the series, so that series needs at least
  // four scripts and its order in SCRIPTS decides who gets which. Levels 14 and 15 take a whole
  // series.
  const scripts = vip >= 10 && vip <= 13 ? [series('教主登场')[vip - 10], 1] : vip === 14 ? series('贺岁').flatMap((script) => [script, 1]) : vip === 15 ? series('我要大卖').flatMap((script) => [script, 1]) : [];
  const more = [drawTicket, 1 + Math.floor(vip / 2), dollarsByBlock, 20 + 10 * vip, ...(vip > 4 ? [lesson(vip % 5, 4), 4 + vip] : [searchTicket, vip])];
  // More than two numbers means more than one script, and then the scripts replace the tickets,
  // dollars and lessons. Level 10 has a single script and gets both: 500 diamonds, the script, 6
  // draw tickets, 120 of dollarsByBlock and 14 lessons.
  return [diamonds, 50 * vip, ...(scripts.length > 2 ? scripts : [...scripts, ...more])];
}

const number = (value: number | string) => `<span style='color:#fa7c00'>${value}</span>`;

export const tb_vip: Rows<'tb_vip'> = VIPS.map((id) => {
  // Kept apart from the returned object because the description quotes these numbers, so text and
  // columns come from one value. The bounds on promotion and mxhz_buy do not bite within 15
  // levels: level 15 has 125 and 17.
  const row = {
    dollars_buy: 3 + id,
    promotion: Math.max(100, 200 - 5 * id),
    mxhz_buy: Math.min(20, 2 + id),
    lim_driver: [3 + id, 2 + Math.floor(id / 2), 1 + Math.floor(id / 3)],
    challenge_times: 2 + Math.floor(id / 3),
    book_number: 3 + id,
    wpdj_PK: 8 + id,
    notice_refresh: 1 + Math.floor(id / 3),
    notice_max: 5 + Math.floor(id / 2),
    xcb_gwsx: 3 + Math.floor(id / 2),
    group_invest: 2 + Math.floor(id / 4),
    task_amount: 3 + Math.floor(id / 4),
    publicize_time: 2 + Math.floor(id / 3),
    game_goods_star: 5 + Math.floor(id / 2),
  };
  // Every column but the id is optional in Rows, hence the exclamation mark; the film card row has
  // to keep its limit.
  const filmCards = tb_shop[0].limit![id - 1];
  // The texts are joined with '|', so none of them may contain that sign. The threshold of 3
  // stands again in open_10gun below; change both together.
  const lines = [
    `每日可购买拍摄券${number(filmCards)}次`,
    `每日可购买美金${number(row.dollars_buy)}次`,
    `每日可搜罗剧本${number(row.book_number)}次`,
    `每日王牌对决${number(row.wpdj_PK)}次`,
    `每日免费刷新通告${number(row.notice_refresh)}次`,
    `每日集团投资${number(row.group_invest)}次`,
    ...(id >= 3 ? [`游戏中心开启${number('十连发')}`] : []),
    ...(id >= 6 ? [`公文可${number('自动批阅')}`] : []),
  ];
  // Points are looked up by level, so a new level needs an entry there too. In light_buy the
  // percentage and the factor in the price repeat the same steps at levels 5 and 10: level 5 has
  // 90 and price(108), from 120 times 0.9. For bullets_limit only levels 1, 3 and 6 have a value;
  // the others get 0.
  return {
    id,
    vip_level: id,
    vip_integra: points[id - 1],
    vip_gift: gift(id),
    desction: lines.join('|'),
    ...row,
    add_sc: Math.floor(id / 3),
    light_buy: [1 + Math.floor(id / 3), 100 + 20 * id, id < 5 ? 100 : id < 10 ? 90 : 80, price((60 + 12 * id) * (id < 5 ? 1 : id < 10 ? 0.9 : 0.8))],
    add_invest_frequency: Math.floor(id / 4),
    pve_vip: [1, 1, id > 3 ? 1 : 0, id > 6 ? 1 : 0],
    open_10gun: id >= 3 ? 1 : 0,
    bullets_limit: { 1: 1, 3: 2, 6: 3 }[id] ?? 0,
    shop_open: Math.min(4, Math.ceil(id / 4)),
    // Stock market.
    qiye_common_mine: 1 + Math.floor(id / 3),
    qiye_common_buy: 1 + Math.floor(id / 2),
    qiye_common_time1: prices(2 + Math.floor(id / 2), 20, 10),
    qiye_common_time2: prices(2 + Math.floor(id / 2), 20, 10),
    qiye_special_time: [1 + Math.floor(id / 4), 1 + Math.floor(id / 3), 1 + Math.floor(id / 3)],
    qiye_special_time1: prices(1 + Math.floor(id / 3), 30, 20),
    qiye_special_time2: prices(1 + Math.floor(id / 3), 30, 20),
    qiye_special_time3: prices(1 + Math.floor(id / 3), 40, 20),
    qiye_special_effect: [id, id],
    qiye_special_more: inDiamonds(12),
    qiye_special_mine: inDiamonds(12),
    qiye_special_down: inDiamonds(12),
    qiye_special_jianmian: 2 * id,
  };
});

// ==== Mystery shop ================================================================================================================

type Stock = [thing: number, count: number, cost: number, limit: number];
/**
 * Splits the list into parallel columns: an entry fills two numbers in goods, two in cost and one
 * in limit, so the same order must hold in all three.
 */
const stock = (id: number, shiop_type: number, list: Stock[]) => ({ id, shiop_type, goods: list.flatMap(([thing, count]) => [thing, count]), cost: list.flatMap(([, , cost]) => [diamonds, cost]), limit: list.map(([, , , limit]) => limit) });
/**
 * Here n counts from 0 among the scripts of that grade, in the order of SCRIPTS; too few of them
 * makes this throw on loading. The grade is the index into the costs, so grade 3 costs 180 and the
 * leading 0 only fills the unused place.
 */
const scriptOf = (grade: number, n: number): Stock => [scriptItem(SCRIPTS.filter((script) => script.grade === grade)[n].id), 1, [0, 60, 100, 180, 320, 580, 980][grade], 1];
/** Goods that every keeper has, cheaper when the keeper is in the mood. */
const usual: Stock[] = [[drawTicket, 1, 180, 3], [searchTicket, 2, 120, 3], [expectationBooster, 5, 100, 2], [promotion, 30, 60, 0], [lesson(2, 4), 5, 150, 2], [lesson(0, 4), 5, 150, 2]];

/**
 * Each keeper has twelve entries, six usual and six of their own. No two calls share both grade
 * and place, which keeps a script from being sold twice.
 */
export const tb_mystery_shop: Rows<'tb_mystery_shop'> = [
  stock(1, 1, [...usual, scriptOf(3, 2), scriptOf(4, 3), [contract(35), 5, 250, 2], [filmCard, 1, 120, 1], [luckyCoin, 5, 100, 2], [coatings, 50, 80, 2]]),
  stock(2, 1, [...usual, scriptOf(3, 11), scriptOf(5, 1), [contract(30), 5, 480, 2], [inspiration, 100, 120, 2], [gigInvitation, 3, 90, 2], [arcadeTicket, 3, 60, 2]]),
  stock(3, 2, [...usual, scriptOf(4, 9), scriptOf(5, 5), [contract(49), 5, 880, 1], [carEngine, 8, 200, 2], [letter, 5, 150, 2], [marketTicket, 20, 200, 2]]),
  stock(4, 2, [...usual, scriptOf(4, 15), scriptOf(6, 2), [contract(63), 5, 880, 1], [prestige, 200, 160, 2], [luckyCharm, 5, 150, 2], [marble, 10, 120, 2]]),
  stock(5, 3, [...usual, scriptOf(5, 11), scriptOf(6, 8), [contract(8), 5, 880, 1], [carLeather, 2, 400, 1], [blueprint, 3, 240, 2], [tenDrawTicket, 1, 1680, 1]]),
];

/** What friends help to bargain for. */
export const tb_kjhd: Rows<'tb_kjhd'> = [[drawTicket, 5, 900], [searchTicket, 10, 600], [tenDrawTicket, 1, 1680], [filmCard, 3, 300], [contract(54), 20, 1200], [wheelCoin, 10, 1000]].map(([item_id, count, full], index) => ({ id: index + 1, item_id, number: count, price: full }));

// ==== Free gifts ==================================================================================================================

const ads: Record<number, number> = { 1: 5, 2: 1, 3: 1, 4: 5, 5: 5, 6: 1, 7: 2, 8: 2, 9: 1, 10: 1, 11: 1, 12: 1 };
/**
 * Object.entries turns the ids into strings, hence the comparison with '1' and the way back
 * through Number.
 */
export const tb_ad_award: Rows<'tb_ad_award'> = Object.entries(ads).map(([id, count]) => ({ id: Number(id), count, award: id === '1' ? [diamonds, 10] : [] }));

/**
 * The first span covers the whole day and overlaps the other three, which follow each other
 * without a gap from 8 to 22.
 */
export const tb_wyzs_time: Rows<'tb_wyzs_time'> = [[0, 24], [8, 12], [12, 18], [18, 22]].map(([start_time, ent_time], index) => ({ id: index + 1, start_time, ent_time, award: [diamonds, 10] }));

export const tb_gzlb: Rows<'tb_gzlb'> = [{ id: 1, reward: [diamonds, 50, drawTicket, 1, dollarsByBlock, 20] }];
export const tb_mfhl: Rows<'tb_mfhl'> = [{ id: 1, reward: [diamonds, 100, drawTicket, 2, searchTicket, 1, expectationBooster, 3, dollarsByBlock, 20] }];

