/*
 * Builds the made-up players, the goods and levels of friendship, the tasks two players do
 * together and the rewards for invitations. Most rows are computed from short lists, with the id
 * taken from the position, so new entries belong at the end. The robots draw on SCRIPTS and
 * FIRST_STARS, and since the lengths of those lists enter the dice, adding a script or a star can
 * change robots that already exist.
 */
import { EMOTICONS } from '../pictures/emoticons';
import { SCRIPTS } from '../scripts';
import { FIRST_STARS } from '../stars';
import { upTo } from './curves';
import { contract, item, lesson, starCard } from './ids';
import type { Rows } from './rows';

/**
 * In this file dollars is another name for dollarsByBlock, not for the item dollars that offers.ts
 * uses beside it. A reward list copied from one file to the other therefore changes what it gives.
 */
const { diamonds, dollarsByBlock: dollars, friendship, drawTicket, searchTicket, marketTicket, promotion, expectationBooster, filmCard, ink, inspiration, coatings, loudspeaker, gigInvitation, arcadeTicket, luckyCoin, letter } = item;

// ==== Made-up players =============================================================================================================

const families = '陈 林 黄 赵 钱 孙 李 周 吴 郑 王 冯 褚 卫 蒋 沈 韩 杨 朱 秦 许 何 吕 张 孔 曹 严 华 金 魏 陶 姜 戚 谢 邹 喻 柏 水 窦 章 云 苏 潘 葛 范 彭 鲁 韦 马 苗 凤 花 方 俞 任 袁 柳 唐 罗 薛'.split(' ');
const men = '大宝 阿福 小树 铁柱 板凳 石头 二狗 墩墩 阿勇 火柴 土豆 松果 鹏鹏 小北 木头 阿虎 航航 豆包 竹竿 大海 阿泰 乐乐 磊磊 小满 阿旺 胖墩 麦子 南瓜 山药 小风 阿杰 毛豆 栗子 天天 多多 阿宽 小舟 核桃 大力 阿亮 轩轩 子弹 小武 跳跳 阿光 椰子 小城 大为 冬瓜 阿森 柚子 星星 小雷 大山 阿诚 年糕 小五 烧饼 阿飞 小溪'.split(' ');
const women = '小满 糖糖 团子 朵朵 果果 阿彩 月牙 铃铛 小夏 棉花 樱桃 晚晚 星星 橘子 阿茶 小禾 布丁 雪球 可可 甜甜 小鹿 阿桃 芝麻 柚子 暖暖 小雨 米粒 苹果 阿珍 叮当 小莲 奶糖 泡泡 安安 小鱼 芋圆 阿柔 悠悠 桂圆 小鹊 薄荷 圆圆 阿云 蜜桃 小北 茉莉 冰糖 笑笑 阿宁 荔枝 小暖 珍珠 青青 豆花 阿麦 贝壳 小月 杏仁 灵灵 小七'.split(' ');

/**
 * One row per family name, with the given names taken from the same place. All three lists have 60
 * entries; a shorter list of given names would leave undefined in the last rows.
 */
export const tb_name: Rows<'tb_name'> = families.map((family_name, index) => ({ id: index + 1, family_name, name_male: men[index], name_female: women[index] }));

const stars = FIRST_STARS.filter((star) => star.id > 1 && star.id !== 41);
/** A number from 0 up to a limit that looks random and is the same in every build. */
const dice = (seed: number, limit: number) => Math.floor((Math.abs(Math.sin(seed * 127.1) * 43758.5453) % 1) * limit);

/**
 * Each column feeds the dice another seed made from the id, so that its values do not simply
 * follow each other. Changing a factor or an offset rerolls that column for all hundred robots.
 */
export const tb_robot: Rows<'tb_robot'> = upTo(100).map((id) => {
  // Runs from 0 to 9. Values of 7, 8 and 9 give VIP 3, 4 and 5, the lower ones 0 to 2; 8 and 9
  // also lift the second number of each film by 2.
  const rich = dice(id, 10);
  // A film takes three numbers, and a robot has three to five films. The stars start at a rolled
  // place and go on in steps of 13, so the five differ unless the length of stars divides 13, 26,
  // 39 or 52. The last ticket count is always 0, because a limit of 1 leaves the dice nothing
  // else.
  return {
    id,
    vip: rich > 6 ? rich - 4 : rich % 3,
    playerId: String(100000 + dice(id + 0.5, 899999)),
    movie: upTo(3 + dice(id + 1, 3)).flatMap((film) => [1 + dice(id * 7 + film, SCRIPTS.length), dice(id * 3 + film, 4) + (rich > 7 ? 2 : 0), 60 + dice(id * 5 + film, 90)]),
    trophy_info: upTo(5).flatMap((kind) => {
      // Rolls 0 to 5, and the lower half counts as nothing won: a 2 gives 0, 0, a 4 gives 1, 2.
      const won = dice(id * 11 + kind, 6);
      return [won > 2 ? 1 : 0, won > 2 ? won - 2 : 0];
    }),
    star_info: upTo(5).flatMap((place) => [stars[(dice(id, stars.length) + 13 * place) % stars.length].id, 55 + dice(id * 13 + place, 45), 40 + dice(id * 17 + place, 60)]),
    ticket_info: [30, 20, 12, 6, 2, 1].map((films, type) => dice(id * 19 + type, films) + (type < 3 ? 2 : 0)),
  };
});

/** Face words; a word's place is the number of its picture. */
export const tb_expression: Rows<'tb_expression'> = EMOTICONS.slice(0, 32).map(([word], index) => ({ id: index + 1, word: `[${word}]` }));

// ==== Friends =====================================================================================================================

const goods: [name: string, goods: number[], price: number, limit: [kind: number, count: number]][] = [
  ['拍摄券', [filmCard, 1], 120, [2, 2]],
  ['星探券', [drawTicket, 1], 100, [2, 3]],
  ['搜罗券', [searchTicket, 1], 50, [1, 1]],
  ['预告片', [expectationBooster, 1], 30, [1, 3]],
  ['市场入场券', [marketTicket, 2], 20, [1, 5]],
  ['通告邀请函', [gigInvitation, 1], 30, [1, 2]],
  ['推广券', [promotion, 5], 20, [1, 5]],
  ['游戏门票', [arcadeTicket, 1], 20, [1, 2]],
  ['墨水', [ink, 50], 20, [1, 5]],
  ['灵感', [inspiration, 20], 25, [1, 5]],
  ['涂装', [coatings, 20], 30, [1, 3]],
  ['大喇叭', [loudspeaker, 1], 15, [1, 5]],
  ['米粒合同', [contract(2), 2], 40, [2, 5]],
  ['许小愿合同', [contract(23), 2], 40, [2, 5]],
  ['沈听风合同', [contract(27), 2], 80, [2, 5]],
  ['尹初夏合同', [contract(35), 2], 80, [2, 5]],
];
/**
 * The price in the list is a bare number and becomes a pair with friendship here, so the first row
 * costs [friendship, 120].
 */
export const tb_friendly_shop: Rows<'tb_friendly_shop'> = goods.map(([name, list, cost, limit], index) => ({ id: index + 1, name, goods: list, cost: [friendship, cost], limit }));

/** Intimacy levels; the guest a friend lends and the cooperation are worth more with them. */
export const tb_friend_preview: Rows<'tb_friend_preview'> = [0, 50, 150, 300, 600, 1000, 1600, 2500].map((intimacy, index) => ({
  id: index + 1,
  intimacy,
  xz_award: [diamonds, 30 + 15 * index, dollars, 10 + 5 * index, ...(index > 2 ? [drawTicket, Math.floor(index / 3)] : [])],
  kc_award: [friendship, 10 + 5 * index],
  hz_award: index ? [dollars, 5 * index] : [],
}));

// ==== Cooperation of two players ==================================================================================================

export const tb_xzrw: Rows<'tb_xzrw'> = [
  // The best of what all four stages bring.
  { id: 1, task_number: [0], xz_award: [diamonds, 250, drawTicket, 2, searchTicket, 2, promotion, 20], qmd_award: 0, open_limit: 0, intimacy: 0 },
  ...upTo(4).map((stage) => ({
    id: stage + 1,
    task_number: [100 * stage],
    xz_award: [diamonds, 25 * stage, [marketTicket, promotion, searchTicket, drawTicket][stage - 1], [10, 20, 2, 2][stage - 1], dollars, 10 * stage],
    qmd_award: 10 * stage,
    // Days open them, not closeness.
    open_limit: 0,
    intimacy: stage,
  })),
];

/** Text, what the four stages ask for, where its button leads, what it gives. */
const together: [task: string, target: number[], type: number, reward: [item: number, count: number]][] = [
  ['全城选秀获胜{0}次', [3, 6, 10, 15], 1, [marketTicket, 2]],
  ['完成{0}个明星通告', [2, 3, 5, 8], 3, [gigInvitation, 1]],
  ['搜罗剧本{0}次', [2, 3, 4, 6], 4, [inspiration, 15]],
  ['训练明星{0}次', [10, 20, 30, 50], 5, [lesson(2, 3), 2]],
  ['明星进修{0}次', [1, 2, 3, 5], 6, [lesson(0, 3), 2]],
  ['星探中心寻星{0}次', [2, 3, 5, 10], 7, [expectationBooster, 1]],
  ['玩{0}次小游戏', [2, 3, 4, 6], 8, [arcadeTicket, 1]],
  ['提升导演阅历{0}次', [10, 20, 30, 50], 9, [ink, 40]],
  ['读书修养{0}次', [5, 8, 12, 20], 10, [inspiration, 20]],
  ['领取每日任务奖励{0}次', [4, 6, 8, 10], 14, [luckyCoin, 1]],
  ['拍摄{0}部电影', [2, 4, 6, 8], 24, [promotion, 5]],
  ['拍出{0}部大卖电影', [1, 2, 3, 5], 24, [letter, 1]],
];
/**
 * The four stages multiply the reward: the first task gives 2, 4, 6 and 8 market tickets, with as
 * many dollars. Each target needs four numbers, one per stage, to match rw_award1 to rw_award4.
 * The task_type is the place in the list, while type comes from the entry and may repeat, as 24
 * does.
 */
export const tb_rw: Rows<'tb_rw'> = together.map(([task, target, type, [thing, count]], index) => ({
  id: index + 1,
  task,
  target,
  task_type: index + 1,
  type,
  ...Object.fromEntries(upTo(4).map((stage) => [`rw_award${stage}`, [thing, count * stage, dollars, 2 * stage]])),
  add_jf: [5, 8, 12, 16],
}));

// ==== Invitations =================================================================================================================

export const tb_yqhl: Rows<'tb_yqhl'> = [[1, diamonds, 100], [3, drawTicket, 3], [5, searchTicket, 5], [10, diamonds, 500], [20, starCard(32), 1]].map(([number, ...reward], index) => ({ id: index + 1, number, reward }));

/**
 * Every level brings 50 diamonds more than the last, but a further draw ticket only every second
 * one: the first gives 50 diamonds, 1 ticket and 20 dollars, the eleventh 550, 6 and 120.
 */
export const tb_tglevel: Rows<'tb_tglevel'> = [10, 20, 40, 70, 120, 200, 320, 500, 800, 1200, 2000].map((jifen, index) => ({ id: index + 1, jifen, award: [diamonds, 50 * (index + 1), drawTicket, 1 + Math.floor(index / 2), dollars, 20 + 10 * index] }));

