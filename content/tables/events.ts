/*
 * Builds the tables of daily tasks, sign-in, first-week targets, the season, cheering, the film
 * challenge, recharge offers and themed events out of short lists of goals and rewards. Everything
 * is computed once, when the module loads. Many tables flatten their lists first and number the
 * rows by position last, so an entry put in the middle moves the ids after it. Rewards are flat
 * lists of thing and count in turn; wheels add a weight as a third number. The lists great and
 * draws and the helpers thanks and wheelChest feed several tables, so a change there shows in more
 * than one event.
 */
import { multiplied } from '../../src/game/data/pairs';
import { FIRST_STARS } from '../stars';
import { dayCounters as today, weekCounters as week } from './counters';
import { levelCap, takings, upTo } from './curves';
import { tb_juben } from './films';
import { contract, item, lesson, pack, starCard } from './ids';
import type { Rows } from './rows';
import { tb_star } from './stars';

/**
 * Here dollars is dollarsByBlock, not the plain item.dollars of config.ts, so amounts can't be
 * carried over between the two.
 */
const { diamonds, dollarsByBlock: dollars, filmCard, promotion, loudspeaker, searchTicket, letter, inspiration, ink, favour, activity, luckyCoin, marketTicket, wheelCoin, drawTicket, tenDrawTicket, gigInvitation, gigRefresh, popcorn, filmStub, balloon, cake, arcadeTicket, expectationBooster, cheque, carPart, carLeather, coatings, starVoucher, prestige, luckyCharm, steel } = item;

/**
 * Colours a piece of text. The placeholder {0} may stand inside it and stays there to be filled in
 * later.
 */
const number = (text: string) => `<span style='color:#fa7c00'>${text}</span>`;

// ==== Every day ===================================================================================================================

const tasks: [tips: string, counter: keyof typeof today, goal: number, points: number, reward: number[]][] = [
  ['今日登录游戏', 'login', 1, 10, [diamonds, 10]],
  ['拍摄{0}部电影', 'films', 1, 10, [dollars, 5]],
  ['拍摄{0}部电影', 'films', 3, 10, [promotion, 5]],
  ['拍出{0}部大卖电影', 'hits', 1, 10, [expectationBooster, 1]],
  ['训练明星{0}次', 'training', 10, 10, [dollars, 5]],
  ['星探中心寻星{0}次', 'draws', 1, 10, [luckyCoin, 1]],
  ['搜罗剧本{0}次', 'searches', 1, 10, [inspiration, 15]],
  ['全城选秀获胜{0}次', 'waves', 3, 10, [marketTicket, 3]],
  ['王牌对决{0}次', 'duels', 2, 10, [prestige, 30]],
  ['完成{0}个明星通告', 'gigs', 1, 10, [gigInvitation, 1]],
  ['提升导演阅历{0}次', 'experience', 5, 10, [ink, 40]],
  ['读书修养{0}次', 'reading', 3, 10, [inspiration, 15]],
  ['玩{0}次小游戏', 'arcade', 1, 10, [arcadeTicket, 1]],
  ['给排行榜点赞{0}次', 'likes', 2, 5, [loudspeaker, 1]],
  ['赠送好友礼物{0}次', 'gifts', 3, 5, [dollars, 3]],
  ['企业生产{0}次', 'production', 3, 5, [steel, 5]],
  ['推广上映中的电影{0}次', 'promotions', 3, 5, [promotion, 5]],
  ['拍摄{0}部电影', 'films', 6, 15, [filmCard, 1]],
  ['拍出{0}部大卖电影', 'hits', 3, 15, [expectationBooster, 2]],
  ['训练明星{0}次', 'training', 30, 10, [dollars, 10]],
  ['推广上映中的电影{0}次', 'promotions', 8, 10, [promotion, 10]],
];
/** The five chests at 20, 40, 60, 80 and 100 points. */
const chests = [[diamonds, 10, dollars, 10], [luckyCoin, 2, ink, 60], [diamonds, 10, drawTicket, 1], [searchTicket, 1, expectationBooster, 2], [diamonds, 20, filmCard, 1, luckyCoin, 3]];

/**
 * Tasks take ids 1 to 21 and the chests 22 to 26. A task pays its points as the first pair of its
 * reward, the activity item; a chest has type 0, the day's activity, and its goal is the sum of
 * points. The tasks give 200 points together, so half of them are enough for the last chest at
 * 100.
 */
export const tb_mrrw: Rows<'tb_mrrw'> = [
  ...tasks.map(([tips, counter, goal, points, reward]) => ({ type: today[counter], goal, tips, reward: [activity, points, ...reward] })),
  ...chests.map((reward, index) => ({ type: 0, goal: 20 * (index + 1), tips: '活跃点达到{0}', reward })),
].map((task, index) => ({ id: index + 1, ...task }));

/** Two weeks of sign-in; each round ends with another star. */
const signIn = [
  [dollars, 20], [promotion, 10], [drawTicket, 1], [marketTicket, 10], [diamonds, 50], [searchTicket, 2], [filmCard, 1], [lesson(2, 3), 10], [expectationBooster, 3], [coatings, 50], [inspiration, 150], [luckyCoin, 5], [drawTicket, 3],
];
/**
 * Each round starts the same thirteen gifts three places further on, so that rounds differ without
 * lists of their own. In round 2 the first day takes signIn[3], the ten market tickets, and the
 * remainder wraps the end of the list to its start. Day 14 is written apart, because it alone
 * depends on the star.
 */
export const tb_qrqd: Rows<'tb_qrqd'> = [48, 35, 9, 42, 68, 27].map((star, index) => ({
  id: index + 1,
  ...Object.fromEntries(signIn.map((_, day) => [`reward_${day + 1}`, signIn[(day + 3 * index) % signIn.length]])),
  reward_14: [contract(star), 40, diamonds, 100],
}));

// ==== The first seven days ========================================================================================================

const aims: [day: number, tips: string, counter: keyof typeof week, goals: number[], reward: number[]][] = [
  [1, '累计拍摄{0}部电影', 'films', [2, 5, 10], [promotion, 5, dollars, 10]],
  [1, '升到{0}', 'block', [2, 3, 4], [diamonds, 10, filmCard, 1]],
  [2, '拥有{0}位明星', 'stars', [5, 8, 12], [drawTicket, 1, dollars, 10]],
  [2, '任意明星达到{0}级', 'topLevel', [20, 30, 40], [lesson(2, 3), 4, dollars, 10]],
  [3, '明星累计进修{0}次', 'advancement', [3, 8, 15], [lesson(0, 3), 4, lesson(1, 3), 4]],
  [3, '全城选秀获胜{0}次', 'waves', [3, 10, 20], [marketTicket, 8, dollars, 10]],
  [4, '拥有{0}个剧本', 'scripts', [12, 18, 26], [searchTicket, 1, inspiration, 40]],
  [4, '提升导演阅历{0}次', 'experience', [20, 60, 120], [ink, 100, letter, 1]],
  [5, '拍出{0}部大卖电影', 'hits', [5, 12, 20], [expectationBooster, 2, dollars, 15]],
  [5, '完成{0}个明星通告', 'gigs', [3, 8, 15], [gigInvitation, 2, gigRefresh, 1]],
  [6, '王牌对决达到{0}', 'duelRank', [2, 4, 6], [prestige, 100, luckyCharm, 1]],
  [6, '提升明星好感{0}次', 'likability', [5, 12, 24], [contract(48), 2, contract(27), 2]],
  [7, '座驾进阶到{0}星', 'carStage', [2, 3, 5], [carPart, 20, coatings, 40]],
  [7, '升到{0}', 'block', [7, 9, 11], [diamonds, 30, drawTicket, 2]],
];

/** What a block is called for everybody: players read the name of their own place instead of the first word. */
const blockName = (block: number) => `${['市级', '省级', '地区级'][Math.ceil(block / 5) - 1]}第${((block - 1) % 5) + 1}档`;

/**
 * Each aim becomes three rows, one for each goal, with the reward scaled by 1, 2 and 3. For blocks
 * the name is written into the text at once: goal 7 lies in the second group of five, at its
 * second place. Other tips keep {0} within the colour. blockName knows three groups, so block
 * goals must stay within 1 to 15.
 */
export const tb_qrmb: Rows<'tb_qrmb'> = aims
  .flatMap(([day, tips, counter, goals, reward]) =>
    goals.map((goal, step) => ({
      day,
      type: week[counter],
      goal,
      tips: tips.replace('{0}', number(counter === 'block' ? blockName(goal) : '{0}')),
      reward: multiplied(reward, step + 1),
    })),
  )
  .map((aim, index) => ({ id: index + 1, ...aim }));

// ==== Word-of-mouth season ========================================================================================================

const seasons = upTo(3);
/**
 * The order matters: seasons 1 to 3 take the first three, tb_hd_zp takes places 1 to 4, and thanks
 * goes round all eight by remainder. If the length changes, the 8 in thanks must change with it.
 */
const great = [63, 49, 8, 55, 45, 67, 53, 64];

/**
 * Every level carries both award columns for all three seasons. Levels ending in 4 or 9 give 3
 * pages of the season's star in jinjie_award and every tenth level 30, which makes 10 x 3 + 5 x 30
 * = 180 pages over the fifty levels.
 */
export const tb_kb: Rows<'tb_kb'> = upTo(50).map((id) => {
  // Tenth levels must be split off first: their id % 5 is 0 as well, and they would otherwise get
  // the plain gift of levels 5, 15 and so on. It also keeps id / 10 a whole number of tickets, 1
  // to 5.
  const special = id % 10 === 0;
  return {
    id,
    kb_level: id,
    experience: 1000,
    special_frame8: special ? 1 : 0,
    ...Object.fromEntries(seasons.map((season) => [`base_award${season}`, special ? [drawTicket, id / 10, diamonds, 50] : [[dollars, 10 + id], [promotion, 5], [lesson((id + season) % 5, 3), 3], [ink, 60], [diamonds, 20]][id % 5]])),
    ...Object.fromEntries(seasons.map((season) => [`jinjie_award${season}`, special ? [contract(great[season - 1]), 30, diamonds, 100] : [[diamonds, 40], [expectationBooster, 2], [lesson((id + season) % 5, 4), 2], [searchTicket, 1], [contract(great[season - 1]), 3]][id % 5]])),
  };
});

/**
 * The type is one higher than the number in seasonCounters: investments are 0 there and 1 here,
 * gigs 8 and 9. Type 2, dollars spent, has no name in that list. The points are tripled at the
 * end, so a 60 in the list is stored as 180.
 */
export const tb_kbrw: Rows<'tb_kbrw'> = (
  [
    [1, 5, '投资院线{0}次', 60], [1, 20, '投资院线{0}次', 120], [2, 50, '消费美金{0}', 60], [2, 300, '消费美金{0}', 120], [3, 500, '消费钻石{0}', 80], [3, 2000, '消费钻石{0}', 160],
    [4, 5, '拍出{0}部大卖电影', 60], [4, 20, '拍出{0}部大卖电影', 120], [5, 1, '拍出{0}部超卖电影', 80], [5, 8, '拍出{0}部超卖电影', 160], [6, 200, '期待值累计提高{0}', 60], [6, 800, '期待值累计提高{0}', 120],
    [7, 5, '用四星剧本拍摄{0}部电影', 80], [8, 5, '用五星剧本拍摄{0}部电影', 120], [9, 5, '完成{0}个明星通告', 60], [9, 20, '完成{0}个明星通告', 120],
  ] as const
).map(([type, goal, tips, add_ex], index) => ({ id: index + 1, type, goal, tips, add_ex: 3 * add_ex }));

// ==== Cheering for a star =========================================================================================================

/** Things, how many, and how often the light stops there. */
const wheel = (plain: number) => [
  favour, 10, 100, lesson(2, plain), 3, 100, favour, 20, 100, dollars, 10, 100, favour, 10, 100, drawTicket, 1, 20, favour, 30, 100, lesson(0, plain), 3, 100,
];

/**
 * Both wheels differ only in the quality of their lessons, 3 for call_star_4 and 4 for
 * call_star_5. The weights add up to 720, so the draw ticket with its 20 comes up once in 36 turns
 * on average.
 */
export const tb_call: Rows<'tb_call'> = [
  {
    id: 1,
    call_cost_4: [1, 20, 3, 30, 6, 40],
    call_cost_5: [1, 40, 3, 60, 6, 80],
    call_star_4: wheel(3),
    call_star_5: wheel(4),
    call_count: [10, 10],
    call_reward: [1, 8, 6, 10],
    call_favor: [1, 50, 2, 60, 3, 80, 4, 100],
  },
];

// ==== Film challenge of a new server ==============================================================================================

/** Script, lead, and what passes the lead at once: a stage of advancement or fondness, else a level above what can be reached there. */
const challenges: [script: number, lead: number, need?: [kind: number, value: number]][] = [
  [18, 17], [35, 17], [51, 35, [2, 6]], [70, 12], [87, 12, [2, 7]], [23, 56], [39, 52, [3, 6]],
  [52, 54, [2, 10]], [71, 10], [92, 30, [2, 12]], [28, 6], [44, 67, [3, 12]], [60, 49, [2, 14]], [128, 63],
];
/** Pages show the first four of a cast: the lead and the star on loan are among them. */
const SHOWN = 4;

/** Somebody for every part, the lead in the first that fits; nobody is greater than the lead. */
function castFor(script: number, lead: number, turn: number): number[] {
  // Rows are found by position, so script n must stand at index n - 1; the same holds for tb_star
  // below. A column that the script leaves out becomes an empty list and asks for nothing.
  const { sex = [], age = [], country = [], star_type = [] } = tb_juben[script - 1];
  // The order country, age, star_type, sex must match the order of the values in a star's base. A
  // 0 or a missing entry in the script accepts anybody.
  const fits = ({ base = [] }: (typeof tb_star)[number], part: number) => [country, age, star_type, sex].every((wanted, place) => !wanted[part] || wanted[part] === base[place]);
  const star = tb_star[lead - 1];
  // When no part fits the lead, findIndex gives -1 and the lead takes part 0 all the same, so that
  // no film is without them.
  const leading = Math.max(0, sex.findIndex((_, part) => fits(star, part)));
  // 0 marks a part still open. The lead is entered before the others are chosen, which keeps them
  // from being cast twice.
  const cast = sex.map((_, part) => (part === leading ? lead : 0));
  sex.forEach((_, part) => {
    if (part === leading) return;
    // Leaves out stars 1 and 41, as the signable stars of drops.ts do, and whoever already has a
    // part. Since cast fills up as the loop runs, each part sees the choices made before it.
    const others = tb_star.slice(0, FIRST_STARS.length).filter((other) => other.id > 1 && other.id !== 41 && !cast.includes(other.id) && other.stars! <= star.stars! && fits(other, part));
    // A fixed choice instead of a random one, so each build gives the same cast: with turn 2, part
    // 1 and ten candidates it is 19 % 10, the last of them. At least one candidate must remain for
    // each part, otherwise reading the id throws while the module loads.
    cast[part] = others[(turn * 7 + part * 5) % others.length].id;
  });
  // Cut only after the whole cast is filled; later parts never influence the earlier ones, so the
  // cut changes nobody in front.
  return cast.slice(0, SHOWN);
}

/** The lead's card by their grade: much less than elsewhere, and yet worth a few weeks of pocket money. */
const leadPrices: Record<number, number> = { 4: 480, 5: 2980, 6: 9980 };

export const tb_kf_pve: Rows<'tb_kf_pve'> = challenges.map(([juben_id, role_id, need], index) => {
  // The fourteen films climb from block 3 to block 16, one block each. The takings to reach, the
  // level and the recommendation all follow from this number.
  const block = 3 + index;
  const cast = castFor(juben_id, role_id, index);
  // The studio lends the last one of them.
  const lent = cast.findLastIndex((star) => star !== role_id);
  // For the first film ticket is 75 handfuls of 1900, or 142500, and without a need of its own
  // ticket_1 asks for level 30 + 10 = 40, above the cap of that block. In npc_id the place counts
  // from 1, hence lent + 1. A lead's grade must have an entry in leadPrices, or the first price is
  // undefined.
  return {
    id: index + 1,
    juben_id,
    role_id,
    stars: 2 + (index % 5),
    ticket: takings(block)[2],
    ticket_1: need ?? [1, levelCap(block) + 10],
    recommend: block,
    star_list: cast,
    npc_id: [lent + 1, cast[lent]],
    // Every fifth film turns its script to gold instead.
    award: index % 5 === 4 ? [] : [diamonds, 25 + 4 * index, dollars, 20 + 2 * index, expectationBooster, 2],
    gift_1: [starCard(role_id), 1],
    gift_2: [lesson(0, 4), 8, lesson(1, 4), 8],
    gift_3: [expectationBooster, 10, promotion, 50],
    gift_4: [filmCard, 2, tenDrawTicket, 1],
    gift_price: [leadPrices[tb_star[role_id - 1].stars!], 300, 200, 980],
  };
});

// ==== Recharge event ==============================================================================================================

/** What recharging and spending bring, the more the better. */
const thanks = (size: number, place: number): number[] => [drawTicket, 1 + Math.floor(size / 2), [lesson(place % 5, 4), expectationBooster, searchTicket][place % 3], 2 + size, dollars, 10 + 10 * size, ...(size > 3 ? [contract(great[place % 8]), 5 * (size - 2)] : [])];

/**
 * The bit counts from 0 again within each type, while the id runs through all 22 rows. In type 0
 * hf_reward has the same size with the next place, so its second thing and its star differ: for
 * goal 98 reward holds 6 boosters and 10 pages of star 45, hf_reward 6 search tickets and 10 pages
 * of star 67.
 */
export const tb_cxhl: Rows<'tb_cxhl'> = [
  ...[6, 12, 30, 60, 98, 140, 200, 300].map((goal, bit) => ({ type: 0, show: 0, goal, bit, time: 0, reward: thanks(bit, bit), hf_reward: thanks(bit, bit + 1) })),
  ...[100, 300, 600, 1000, 2000, 3500, 6000].map((goal, bit) => ({ type: 1, show: 0, goal, bit, time: 0, reward: thanks(bit, bit + 2), hf_reward: [] })),
  // Single recharges; each stands for a quality of lessons that players may be short of.
  ...[6, 30, 68, 98, 198, 328, 648].map((goal, bit) => {
    // Two steps share a quality: 2, 2, 3, 3, 4, 4, 5. The upper bound matters once more steps are
    // added, as lessons end at quality 5 in these tables. The two lessons of a reward are two
    // attributes apart, so they are never the same one.
    const show = Math.min(5, 2 + Math.floor(bit / 2));
    return { type: 2, show, goal, bit, time: 3, reward: [lesson(bit % 5, show), 6 + 4 * bit, lesson((bit + 2) % 5, show), 6 + 4 * bit, dollars, 20 + 10 * bit], hf_reward: [] };
  }),
].map((offer, index) => ({ id: index + 1, ...offer }));

/**
 * The intervals are first and last rank, and the awards are matched to them by place. Both lists
 * need the same length; an interval without its award would get undefined.
 */
export const tb_czhd: Rows<'tb_czhd'> = [[1, 1], [2, 2], [3, 3], [4, 5], [6, 10], [11, 20]].map((interval, place) => ({
  id: place + 1,
  interval,
  award: [[starVoucher, 1, tenDrawTicket, 3, diamonds, 2000], [contract(8), 80, tenDrawTicket, 2, diamonds, 1200], [contract(8), 50, tenDrawTicket, 1, diamonds, 800], [contract(8), 30, drawTicket, 8, diamonds, 500], [drawTicket, 6, diamonds, 300], [drawTicket, 3, diamonds, 150]][place],
}));

/** Chests of a wheel by the number of draws. */
const draws = [3, 8, 15, 25, 40, 80, 200];
/**
 * Runs parallel to draws, one chest for each of its seven entries, so the two must grow together.
 * The list is built anew on each call, so no two rows share an array.
 */
const wheelChest = (place: number) => [[diamonds, 1], [drawTicket, 2, expectationBooster, 3], [cheque, 2, dollars, 50], [tenDrawTicket, 1, diamonds, 2], [contract(49), 40, cheque, 3], [carLeather, 3, diamonds, 3], [starVoucher, 1, diamonds, 5]][place];

/**
 * he_award departs from award only in the fifth chest, at 40 draws, where the pages belong to star
 * 63 instead of 49.
 */
export const tb_kf_qmcj: Rows<'tb_kf_qmcj'> = draws.map((time, place) => ({ id: place + 1, time, award: wheelChest(place), he_award: place === 4 ? [contract(63), 40, cheque, 3] : wheelChest(place) }));

/**
 * Pages of a star come only with a size above 3, so they begin with the fifth row, at 30: 10 pages
 * of star 67.
 */
export const tb_mrcz: Rows<'tb_mrcz'> = [6, 12, 18, 24, 30, 36, 42].map((need_money, place) => ({ id: place + 1, need_money, tips: '今日累计充值{0}钻石', reward: thanks(place, place + 1) }));

// ==== Themed events ===============================================================================================================

/** Each panel has a set of rows for each event. */
const SETS = upTo(3);
/**
 * One step of a themed panel: type is the set from 1 to 3, bit the step within it from 0.
 */
interface Goal {
  type: number;
  goal: number;
  bit: number;
  reward: number[];
}
/**
 * Numbers the rows only after the sets are joined, so ids are unique across the table: with seven
 * steps, set 2 begins at id 8. The callback gets the step first and the set second, the reverse of
 * the order of the loops.
 */
const goals = (steps: number[], reward: (step: number, set: number) => number[]): (Goal & { id: number })[] =>
  SETS.flatMap((type) => steps.map((goal, bit) => ({ type, goal, bit, reward: reward(bit, type) }))).map((row, index) => ({ id: index + 1, ...row }));
/** What an event collects, by its set. */
const token = (set: number) => [popcorn, filmStub, balloon][set - 1];

/**
 * The cut keeps the first two pairs of thanks, draw tickets and the changing thing, and drops
 * dollars and star pages. The last step of set 1 gives 4 draw tickets, 8 boosters and 35 popcorn.
 */
export const tb_hd_ljcz: Rows<'tb_hd_ljcz'> = goals([6, 12, 30, 50, 80, 120, 200], (step, set) => [...thanks(step, step + set).slice(0, 4), token(set), 5 + 5 * step]);
/**
 * The column time is added afterwards because goals doesn't know it; single recharges in tb_cxhl
 * carry the same 3.
 */
export const tb_hd_dbcz: Rows<'tb_hd_dbcz'> = goals([6, 30, 68, 198, 328, 648], (step, set) => [token(set), 6 + 6 * step, drawTicket, 1 + step]).map((row) => ({ ...row, time: 3 }));
export const tb_hd_mrlc: Rows<'tb_hd_mrlc'> = goals([6, 12, 18, 30], (step, set) => [token(set), 4 + 4 * step, expectationBooster, 1 + step]);
export const tb_hd_xyzp: Rows<'tb_hd_xyzp'> = goals([3, 8, 15, 25, 40], (step, set) => [token(set), 3 + 3 * step, wheelCoin, 1 + step]);
export const tb_hd_sljb: Rows<'tb_hd_sljb'> = goals([3, 8, 15, 25, 40], (step, set) => [token(set), 3 + 3 * step, searchTicket, 1 + step]);
export const tb_hd_txmx: Rows<'tb_hd_txmx'> = goals([3, 8, 15, 25, 40], (step, set) => [token(set), 3 + 3 * step, drawTicket, 1 + step]);
/**
 * One pass through these six steps yields 84 of the event's token, and the richest panel,
 * tb_hd_ljcz, yields 140. The dearest wish below takes 300, so no single panel pays for it in one
 * pass.
 */
export const tb_hd_xfhl: Rows<'tb_hd_xfhl'> = goals([100, 300, 600, 1200, 2000, 3500], (step, set) => [token(set), 4 + 4 * step, dollars, 20 + 20 * step]);

/**
 * Doesn't use goals, since these rows have no bit. The steps come from draws, so changing that
 * list alters this table and tb_kf_qmcj together.
 */
export const tb_hd_cjzp: Rows<'tb_hd_cjzp'> = SETS.flatMap((type) => draws.map((goal, place) => ({ type, goal, reward: wheelChest(place).slice(0, 4) }))).map((row, index) => ({ id: index + 1, ...row }));

/**
 * Triples of thing, count and weight. The weights add up to 10000, so a 10 is one chance in a
 * thousand; a changed weight should be balanced by another. The fourth row collects cake, which
 * token doesn't cover, hence the list of its own.
 */
export const tb_hd_zp: Rows<'tb_hd_zp'> = upTo(4).map((id) => ({
  id,
  reward: [diamonds, 20, 10, starCard(great[id]), 1, 10, carLeather, 1, 10, tenDrawTicket, 1, 150, diamonds, 2, 800, [popcorn, filmStub, balloon, cake][id - 1], 10, 2000, expectationBooster, 3, 3300, lesson(id % 5, 4), 3, 3720],
}));

/** Exchanges: what is collected for what is wanted. */
const wishes: [need: number[], award: [thing: number, count: number]][] = [
  [[5], [dollars, 20]], [[10], [drawTicket, 1]], [[10], [searchTicket, 1]], [[15], [expectationBooster, 3]], [[20], [filmCard, 1]], [[60, 8], [tenDrawTicket, 1]], [[300, 80], [starVoucher, 1]],
];
/**
 * The first amount is paid in the set's own token, a second one in cake whatever the set: [60, 8]
 * in set 2 means 60 film stubs and 8 cakes.
 */
export const tb_hd_qmfl: Rows<'tb_hd_qmfl'> = SETS.flatMap((type) => wishes.map(([need, award]) => ({ type, need: need.flatMap((count, place) => [place ? cake : token(type), count]), award }))).map((row, index) => ({ id: index + 1, ...row }));

/**
 * By pack number, beginning with pack 1. The lookup below subtracts pack(1), so it relies on packs
 * having consecutive item numbers.
 */
const packPrices = [300, 200, 200, 480, 980, 600, 500, 680, 300, 380, 560, 3280];
/**
 * Each set shows six packs and starts three further on: 1 to 6, 4 to 9, then 7 to 11 and 1 again.
 * The remainder is 11, so pack 12 with its price of 3280 isn't offered here. The rebate goes 80,
 * 70, 60 and repeats.
 */
export const tb_hd_qmlb: Rows<'tb_hd_qmlb'> = SETS.flatMap((type) => upTo(6).map((place) => ({ type, item: pack(((place + 3 * (type - 1) - 1) % 11) + 1), bit: place - 1 }))).map((row, index) => ({
  id: index + 1,
  ...row,
  price: packPrices[row.item - pack(1)],
  rebate: 80 - 10 * (index % 3),
  time: 3,
}));

/** Fifty places of a star's supporters in each set. */
export const tb_hd_mxdb: Rows<'tb_hd_mxdb'> = SETS.flatMap((set) =>
  upTo(50).map((place) => {
    // The rewards all scale with this one number. First place has 10 and so gets 600 diamonds and
    // 10 tickets in award1, 1000 and 20 in award2; from place 21 on it is 60 and 1, 100 and 2.
    const worth = place === 1 ? 10 : place === 2 ? 8 : place === 3 ? 6 : place <= 10 ? 4 : place <= 20 ? 2 : 1;
    return { id: place + 50 * (set - 1), award1: [diamonds, 60 * worth, drawTicket, worth], award2: [diamonds, 100 * worth, drawTicket, 2 * worth], award3: 10 * worth };
  }),
);

/**
 * The numbers in hd_type go in pairs. The second of a pair equals the row's id, except after 4 and
 * 11 in the third row, where it is 1.
 */
export const tb_hd_type: Rows<'tb_hd_type'> = [
  { id: 1, icon: 'hd_baomihua', name_picture: 'bt_baomihua', hd_type: [0, 1, 1, 1, 3, 1, 12, 1, 5, 1, 9, 1, 13, 1] },
  { id: 2, icon: 'hd_jinianzhou', name_picture: 'bt_jinianzhou', hd_type: [2, 2, 6, 2, 3, 2, 12, 2, 5, 2, 8, 2, 10, 2] },
  { id: 3, icon: 'hd_qingdian', name_picture: 'bt_qingdian', hd_type: [0, 3, 4, 1, 5, 3, 7, 3, 9, 3, 11, 1, 13, 3] },
];

// ==== Notices =====================================================================================================================

export const tb_version: Rows<'tb_version'> = [
  {
    id: 1,
    title: '欢迎来到星光大道',
    notice: `各位导演好！<br><br>灯光已经就位，爆米花刚刚出锅，就等你喊开机。<br><br>${number('每天三次')}，活动室会送出免费的拍摄券；${number('每晚九点')}，排行榜结算奖励。<br><br>见面礼已经备好：点开“更多”里的“激活码”，输入${number('VELMORA666')}就能领。<br><br>祝你的第一部电影，场场爆满！`,
    begin_time: '2024-1-1',
    end_time: '2099-12-31',
  },
];
