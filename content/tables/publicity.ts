/*
 * Builds the cinema chains to invest in, one row of settings, the official letters with their
 * awards and pictures, and the gigs for stars. The ids come from the position in a list, and the
 * picture names of letters and gigs from the same position, so an entry put in the middle
 * renumbers all that follow. Costs and earnings of the chains hang on the block, through the
 * shared curves.
 */
import { handful, price, BLOCKS, usualAbility } from './curves';
import { item, lesson } from './ids';
import type { Rows } from './rows';

const { diamonds, dollars, dollarsByBlock, letter, promotion, expectationBooster, inspiration, ink, glass, loudspeaker } = item;

// ==== Cinema chains to buy ========================================================================================================

const chains = [
  '一毛钱影院', '小板凳放映队', '胡同口影厅', '天台露天影院', '渡口影院', '老火车影厅', '蜜蜂影城', '两层楼影城', '水塔影城', '木偶影院', '麦田影城', '鲸落影城',
  '旋转木马影城', '三桥影城', '晴天影城', '雨巷影城', '信天翁影城', '蓝宝石影城', '石榴影城', '半岛影城', '群星影城', '时光机影城', '赤道影城', '月背影城',
  '潮汐影城', '长颈鹿影城', '云上剧场', '七色鹿影城', '风车影城', '冰川影城', '沙海影城', '海星影城', '彗星影城', '火星一号影城', '土星环影城', '流星雨影城',
  '海豚音影城', '雪国影城', '梧桐影城', '不夜港影城', '千灯影城', '热气球影城', '云梦泽影城', '萤火虫影城', '金字塔影城', '深海影城', '虫洞影城', '平行宇宙影城',
];
/** Whom an owner likes to see at the table: each wants another mixture of country, age, acting and sex. */
const tasteOf = (index: number) => ({ country: 1 + (index % 3), age: 1 + (index % 2), star_type: 1 + (Math.floor(index / 6) % 2), sex: 1 + (Math.floor(index / 12) % 2) });

export const tb_yxtz: Rows<'tb_yxtz'> = chains.map((yx_name, index) => {
  // Behind the last block there are still some, each dearer than the one before.
  const block = Math.min(BLOCKS, 6 + index);
  // Stays 0 as long as the chain has a block of its own and then counts up by one: at index BLOCKS
  // - 5 it is 1.
  const beyond = 6 + index - block;
  // Cost and earnings share this base. Before rounding, a chain costs 2.5 times its add_money
  // while beyond is 0. After that the cost gains 30% per step and the earnings 5%, so at a beyond
  // of 10 the factors are 4 and 1.5 and the ratio is about 6.7.
  const money = handful(block);
  // The eight pictures repeat in turn. The wishes from tasteOf go through all 24 mixtures once
  // before they start again, so the 48 chains hold each mixture twice. The cost is a pair of item
  // and amount, while add_money is a bare amount.
  return {
    id: index + 1,
    yx_name,
    yx_picture: `yuanxian_${1 + (index % 8)}`,
    dw_limit: block,
    invest_limit: 100 + 20 * index,
    invest_cost: [dollars, price(2 * money * (1 + 0.3 * beyond))],
    invest_frequency: 10,
    add_money: price(0.8 * money * (1 + 0.05 * beyond)),
    buy_award: [diamonds, 20 + 2 * index, letter, 2 + Math.floor(index / 5), dollarsByBlock, 20],
    ...tasteOf(index),
    star_score: Math.round(usualAbility(block) * (1 + 0.03 * beyond)),
  };
});

/**
 * The five entries of buy_cost match buy_times, with the first at 0, and buy_tzcost and buy_number
 * are both seven long; keep lists that belong together equally long.
 */
export const tb_xcb_config: Rows<'tb_xcb_config'> = [
  {
    id: 1,
    invest_recovery: [3600, 2],
    recovery: 7200,
    buy_times: 5,
    buy_cost: [0, 10, 20, 40, 60],
    buy_tz: [1, 2, 2, 3, 3, 4, 4, 5, 5, 6, 7, 8, 9, 10, 12],
    buy_tzcost: [20, 30, 40, 50, 60, 80, 100],
    buy_number: [5, 5, 6, 6, 8, 8, 10],
    perfect_probability: 600,
    excellent_probability: 300,
    ordinary_probability: 0,
    numerical_probability: 800,
    vip_limit: 6,
  },
];

// ==== Official letters ============================================================================================================

/** Letters that invite have something to give; the others only tell and still leave a small thanks. */
export const tb_gwaward: Rows<'tb_gwaward'> = [
  [4, letter, 1], [4, promotion, 5], [5, letter, 2], [5, expectationBooster, 2], [6, diamonds, 15], [2], [3],
].map(([ts_type, ...award1], index) => ({ id: index + 1, ts_type, award1 }));

/**
 * The two tables below are both made from this list, so text and picture share an id. A
 * seventeenth letter at the end needs a picture named gongwen_17.
 */
const letters = [
  '棉花糖小学想借您的新片，在操场上办一场露天放映会。孩子们的爆米花都备好啦，盼您批准！',
  '老剧院的座椅要翻新，恳请您派几位明星剪彩。椅子很软，坐过的都说好。',
  '城北养老院来信：大家想看您的片子，请把字幕放大一点，把结局讲快一点。',
  '动物园的企鹅馆开馆，想请您的明星当一天饲养员。提醒：企鹅比较爱抢镜。',
  '消防队拍宣传片，缺一位会爬梯子的主角。安全帽由我们提供。',
  '图书馆举办静音电影节，邀请您的作品参展。鼓掌请用手语。',
  '邮局想发行您的电影邮票，请选一张最上镜的脸。',
  '公交公司申请在车上播放您的预告片，司机保证不回头看。',
  '气象台来函：想请您的明星播报天气，下雨也要笑得好看。',
  '美食街评选代言人，要求：能吃，爱吃，吃完还能说台词。',
  '古镇灯会需要一位开灯嘉宾，开关在左边，不是右边那个。',
  '环卫处感谢剧组把片场打扫得比开机前还干净，特此表扬。',
  '太空馆请您审阅月球布景，专家说月亮上真的没有路灯。',
  '戏曲学校招生，恳请您的老戏骨讲一堂课，学费用瓜子结算。',
  '体育局通知：您的动作戏被选为广播体操备选方案。',
  '花鸟市场来信：有只鹦鹉会背您的全部台词，求见偶像。',
];
/**
 * The column shot_recovery carries the text of the letter, whatever its name suggests.
 */
export const tb_gwwz: Rows<'tb_gwwz'> = letters.map((shot_recovery, index) => ({ id: index + 1, shot_recovery }));
/** Each has its own picture. */
export const tb_gwtp: Rows<'tb_gwtp'> = letters.map((_, index) => ({ id: index + 1, gw_picture: `gongwen_${index + 1}` }));

// ==== Star gigs ===================================================================================================================

type Gig = [name: string, wanted?: { type?: number; age?: number; country?: number; sex?: number }];
/** Gigs by grade; better ones want more stars and take longer. Each has its own picture. */
const gigs: Gig[][] = [
  [['商场开业剪彩'], ['奶茶店一日店长', { age: 1 }], ['社区广场舞嘉宾', { sex: 2 }], ['校园歌会评委'], ['菜市场代言', { type: 1 }], ['宠物店合影', { type: 2 }], ['地铁站唱歌', { age: 1 }]],
  [['汽水广告', { type: 2 }], ['杂志封面拍摄', { sex: 2 }], ['早餐节目客串'], ['球赛中场表演', { sex: 1 }], ['电台深夜访谈', { age: 2 }], ['游乐园花车'], ['古镇灯会', { country: 1 }]],
  [['综艺飞行嘉宾', { type: 2 }], ['时装周走秀', { country: 2 }], ['跑步机广告', { age: 1 }], ['纪录片旁白', { type: 1 }], ['动漫展见面会', { country: 3 }], ['跨年倒数主持']],
  [['环球旅行真人秀', { country: 2 }], ['演唱会特邀嘉宾', { type: 2 }], ['名导大师课', { type: 1, age: 2 }], ['奢华腕表代言', { sex: 1 }], ['电影节红毯', { sex: 2 }]],
  [['全球巡回见面会'], ['跨国大片客串', { type: 1 }], ['国民春晚压轴', { country: 1 }], ['太空站连线直播', { age: 1 }]],
];
/**
 * Looked up by grade, like contracts below; a further grade in gigs needs an entry in both.
 */
const minutes = [30, 60, 120, 240, 360];
/** Stars whose contract pages gigs pay, by grade of the gig; the numbers are drops. */
const contracts = [[2, 4, 7, 11], [14, 16, 18, 21], [9, 19, 22, 28], [5, 10, 20, 30], [6, 49, 63, 67]];

/**
 * The wishes are spread after the zeros, so a gig without a wish keeps 0 there. Gigs at odd places
 * ask for a little more: in the second grade star is 1 at even places and 2 at odd ones, and the
 * last grade is held at 4. The second reward takes item and count from two lists by the same
 * index, so they must stay in step; the first gig gives 20 ink. Only even places pay contract
 * pages. Ids are given after flattening, so they run on through the grades.
 */
export const tb_tonggao: Rows<'tb_tonggao'> = gigs
  .flatMap((list, index) =>
    list.map(([name, wanted = {}], place) => ({
      name,
      stars: index + 1,
      star: Math.min(4, 1 + Math.floor((index + (place % 2)) * 0.8)),
      type: 0, age: 0, country: 0, sex: 0,
      ...wanted,
      time: minutes[index],
      reward: [
        [lesson(place % 5, Math.min(5, 2 + Math.floor(index / 2) + (index > 3 ? 1 : 0))), 2 + index],
        [[ink, inspiration, promotion, glass, loudspeaker][(place + index) % 5], [20, 10, 3, 3, 1][(place + index) % 5] * (index + 1)],
      ].flat(),
      contract: place % 2 ? 0 : 1000 + contracts[index][place % contracts[index].length],
    })),
  )
  .map((gig, index) => ({ id: index + 1, ...gig, posters: `tonggao_${index + 1}` }));

