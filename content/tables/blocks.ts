import { handful, levelCap, price, takings, BLOCKS, TOP_LEVEL, upTo, usualAttribute } from './curves';
import { featureOfBlock } from './guide';
import { contract, item, lesson, starCard } from './ids';
import type { Rows } from './rows';

const { diamonds, dollarsByBlock: dollars, filmCard, drawTicket, searchTicket, expectationBooster, promotion, prestige, letter, inspiration, ink, fame, coatings, carPart, carEngine, luckyCoin, marketTicket } = item;

/** The first blocks fly by; from this one on each takes days. */
const LONG = 9;
/** Films that a player needs at a block, all of them hits. */
const films = (block: number) => Math.round(1.6 + block * 0.63 + (block % 5 === 0 ? 1 : 0) + 3 * Math.max(0, block - LONG) ** 0.9);
/** Points of a film by box-office class; they grow with the career, so that numbers stay exciting. */
const points = (block: number) => [40, 85, 95, 135, 175, 215].map((part) => Math.round((part * (9 + block)) / 100) * 10);

/** What scripts ask for at a block, as a part of what is usual there. Beginners choose among few stars: in their first two cities it is less. */
const asked = (block: number) => [0.39, 0.22, 0.29, 0.37, 0.35, 0.35, 0.41, 0.48, 0.55][block - 1] ?? 0.62;
/** How spoilt the audience is, in the same way: the first ones have not seen many films yet. Those of the first block belong to the tutorial. */
const spoilt = (block: number) => [1, 0.75, 0.8, 0.85, 0.95][block - 1] ?? 1;

/** One new chain a block: picture, quality, name. */
const chains = [
  '街角放映室', '红砖影厅', '老码头影院', '向日葵影城', '蓝鲸影城', '云梯影院', '金麦影城', '星河影城', '大象影都', '飞鱼影院', '灯塔影城', '北斗影城', '彩虹影都', '白鹭影城', '银杏影院',
  '长虹影城', '百川影都', '凤羽影城', '龙门影城', '万象影都', '珊瑚影城', '极光影城', '季风影都', '琥珀影城', '沙漏影都', '环球影廊', '月台影城', '星轨影都', '深空影城', '宇宙尽头影院',
];
/** The pictures of chains repeat: eight buildings, richer with the block. */
const chain = (block: number) => `yuanxian_${1 + ((block - 1) % 8)}|${Math.min(6, 1 + Math.ceil(block / 5))}|${chains[block - 1]}`;

/** Two stars to cheer for: a great one for the wheel's left side, a greater one for its right. */
const cheered = [[48, 5], [27, 32], [9, 54], [19, 30], [12, 10], [28, 40], [42, 52], [59, 57], [68, 69], [50, 60], [25, 71], [37, 47]];

export const tb_jiequ: Rows<'tb_jiequ'> = upTo(BLOCKS).map((id) => {
  const type = Math.ceil(id / 5);
  const money = handful(id);
  const attribute = usualAttribute(id);
  const quality = Math.min(5, 2 + Math.floor(id / 8));
  const daily = (attributeType: number, coins: number) => [lesson(attributeType, quality), 4 + (id % 8), dollars, coins];
  return {
    id,
    type,
    gear: ((id - 1) % 5) + 1,
    money,
    // From the second block on the last step of a block asks for some fame as well: the day's targets and awards bring it.
    integral: id === BLOCKS ? [] : [item.points, films(id) * points(id)[2], fame, id % 5 === 0 && id > 5 ? 3 * id : 0],
    integration: points(id),
    base_target: Math.round(attribute * asked(id)),
    screen_fee: price(5 * money),
    attr: [1.3, 1.2, 1.1, 1, 0.9].map((part) => Math.round(attribute * part * 2.4 * spoilt(id))),
    clear_icon: id % 5 === 1 && id > 1 ? `${chain(id)}|${chain(id - 1)}` : chain(id),
    clear_number: [price(6 * 1.33 ** id), price(10 * 1.33 ** id)],
    man_lv: id === BLOCKS ? TOP_LEVEL : levelCap(id),
    gear_reward: id === 1 ? [dollars, 10] : [filmCard, id % 5 === 1 ? 3 : 2, diamonds, 15 + 2 * id, drawTicket, 1 + Math.floor(id / 10), dollars, 15 + id],
    clear_function: featureOfBlock(id),
    add_ticket: 2 * (id - 1),
    days: Math.floor((id - 1) / 3),
    add_day: Math.floor((id - 1) / 3),
    add_premiere: 3 * (id - 1),
    add_profit: 2 * (id - 1),
    propose_lv: Math.round(levelCap(id) * 0.8),
    direct_lv: Math.min(25, Math.max(1, Math.ceil(id * 0.85))),
    compose_cost: price(0.2 * money),
    market_ticket: takings(id),
    robot_lv: Math.round(3 + 1.35 * id),
    call_man: id === 1 ? [] : cheered[(id - 2) % cheered.length],
    sponsor: [5 * money, 20 * money],
    aosika_reward_1: [diamonds, 10 + Math.ceil(id / 2), prestige, 50 + 10 * id],
    aosika_reward_2: [diamonds, 10 + Math.ceil(id / 2), lesson(2, quality), 10],
    aosika_reward_3: [diamonds, 10 + Math.ceil(id / 2), letter, 2 + Math.floor(id / 6)],
    aosika_reward_4: [diamonds, 15 + Math.ceil(id / 2), filmCard, 1],
    aosika_reward_5: [diamonds, 10 + Math.ceil(id / 2), searchTicket, 2 + Math.floor(id / 10)],
    prize_reward1: daily(1, 10),
    prize_reward2: daily(4, 10),
    prize_reward3: daily(0, 12),
    prize_reward4: daily(2, 12),
    prize_reward5: daily(3, 15),
    prize_reward11: [diamonds, 20 + 2 * id, fame, 20],
  };
});

/** Fame levels; a film brings enough of it for one of the first levels. */
export const tb_level: Rows<'tb_level'> = upTo(120).map((id) => ({ id, next_exp: price(60 + 35 * id ** 1.45) }));

/** What a gig pays at a block, by its grade. */
export const tb_meijin: Rows<'tb_meijin'> = upTo(BLOCKS).map((id) => {
  const money = handful(id);
  return { id, star_1: price(3 * money), star_2: price(5 * money), star_3: price(8 * money), star_4: price(13 * money), star_5: price(20 * money) };
});

export const tb_area: Rows<'tb_area'> = [
  { id: 1, area: '华东', save: '上海|江苏|浙江|安徽|福建|江西|山东|台湾' },
  { id: 2, area: '华北', save: '北京|天津|河北|山西|内蒙古' },
  { id: 3, area: '华中', save: '河南|湖北|湖南' },
  { id: 4, area: '华南', save: '广东|广西|海南|香港|澳门' },
  { id: 5, area: '西南', save: '重庆|四川|贵州|云南|西藏' },
  { id: 6, area: '西北', save: '陕西|甘肃|青海|宁夏|新疆' },
  { id: 7, area: '东北', save: '辽宁|吉林|黑龙江' },
];

// ==== Rankings and targets of the day ==============================================================================================

/** Rewards by category, from the best step down to the last for places, upwards for counts. */
const categories: { type: number; steps: number; best: 'first' | 'last'; reward: (step: number, block: number) => number[] }[] = [
  { type: 1, steps: 8, best: 'first', reward: (step, block) => [diamonds, 2 * step + Math.floor(block / 3), dollars, 4 * step, lesson(2, 2 + Math.min(3, Math.floor(block / 8))), 2 * step] },
  { type: 2, steps: 8, best: 'first', reward: (step, block) => [diamonds, step + Math.floor(block / 3), dollars, 5 * step, lesson(1, 2 + Math.min(3, Math.floor(block / 8))), 2 * step] },
  { type: 3, steps: 5, best: 'last', reward: (step) => [promotion, 4 * step, dollars, 3 * step] },
  { type: 4, steps: 6, best: 'last', reward: (step) => [expectationBooster, step, dollars, 4 * step, ink, 20 * step] },
  { type: 5, steps: 5, best: 'last', reward: (step, block) => [inspiration, 15 * step + block, dollars, 4 * step] },
];

export const tb_rank_award: Rows<'tb_rank_award'> = upTo(BLOCKS).flatMap((gear) =>
  categories.map(({ type, steps, best, reward }, index) => ({
    id: (gear - 1) * categories.length + index + 1,
    gear,
    type,
    ...Object.fromEntries(upTo(steps).map((step) => [`award_${step}`, reward(best === 'first' ? steps + 1 - step : step, gear)])),
    award_show: reward(1, gear),
  })),
);

/** Beating the day's five rivals, one after the other. */
export const tb_target: Rows<'tb_target'> = upTo(BLOCKS).map((id) => ({
  id,
  ...Object.fromEntries(upTo(5).map((target) => [`reward_${target}`, [fame, 4 + 2 * target, diamonds, 2 * target, dollars, 5 + 3 * target, ...(target === 5 ? [filmCard, 1] : target === 3 ? [letter, 1 + Math.floor(id / 10)] : [])]])),
}));

// ==== Awards =====================================================================================================================

const daily = (id: number, name: string, hour: number, describe: string, duixiang: string) => ({ id, name, describe, duixiang, type: 1, item: `tu_jiang${id}`, prize_time: `${hour}00`, nomination_time: `${hour - 1}50`.padStart(4, '0') });
const cup = (id: number, name: string, duixiang: string) => ({ id, name, describe: name, duixiang, type: 2, item: `tu_jiang${id}`, prize_time: '', nomination_time: '' });

export const tb_prize: Rows<'tb_prize'> = [
  daily(1, '金句奖', 10, '最佳台词', '导演'),
  daily(2, '笑果奖', 12, '最佳喜感', '导演'),
  daily(3, '大场面奖', 14, '最佳场面', '导演'),
  daily(4, '戏骨奖', 16, '最佳表演', '导演'),
  daily(5, '画卷奖', 18, '最佳画面', '导演'),
  cup(6, '最佳主演', '明星'),
  cup(7, '最佳新星', '明星'),
  cup(8, '最佳导演', '导演'),
  cup(9, '最佳影片', '电影'),
  cup(10, '最受欢迎影片', '电影'),
  daily(11, '今日之星奖', 20, '今日最佳影片', '导演'),
];

// ==== Film festival and seasons ===================================================================================================

/** Bands of levels, the highest first: whoever is in one meets people from it, also those a good deal above them. */
export const tb_dyj_level: Rows<'tb_dyj_level'> = [[40, 400], [30, 50], [20, 40], [10, 30], [1, 20]].map((level_interval, index) => ({ id: index + 1, level_interval }));

export const tb_ranking_award: Rows<'tb_ranking_award'> = upTo(5).map((id) => {
  const award = (rich: number) => [carPart, (6 - id) * 6 * rich, coatings, (6 - id) * 15 * rich, ...(id < 4 ? [carEngine, (4 - id) * 2 * rich] : []), ...(id === 1 ? [diamonds, 100 * rich] : [])];
  return { id, award1: award(1), award2: award(2), award3: award(3) };
});

/** Places 1, 2 and 3 alone, then three ranges. */
const brackets = [[1, 1], [2, 2], [3, 3], [4, 5], [6, 10], [11, 20]];
const seasonPrizes = [contract(63), contract(8), contract(49), starCard(54), contract(55)];

export const tb_billboard_award: Rows<'tb_billboard_award'> = upTo(5).flatMap((gear) =>
  brackets.map((interval, place) => ({
    id: (gear - 1) * brackets.length + place + 1,
    gear,
    interval,
    award: place === 0 ? [diamonds, 50, seasonPrizes[gear - 1], gear === 4 ? 1 : 50] : [diamonds, [0, 40, 30, 20, 15, 10][place], [luckyCoin, marketTicket, searchTicket, drawTicket, promotion][gear - 1], 20 - 3 * place],
  })),
);
