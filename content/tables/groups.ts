/*
 * Builds the tables for groups of players: what each group level allows, the sciences, the posts,
 * investments, tasks with their chests, and the tools for battle. Group level and science are tied
 * together through one shared function, so the highest group level also sets how long each science
 * runs. Investments, tasks and chests all pay group shares, each beside something else. Costs and
 * awards are flat lists in which an item id is followed by its amount.
 */
import { price, upTo } from './curves';
import { item, lesson } from './ids';
import type { Rows } from './rows';

const { diamonds, dollarsByBlock: dollars, groupShares, renown, superRenown, cheque, hype, seats, veteran, drawTicket, filmCard, searchTicket, marketTicket, promotion } = item;
/**
 * With 16 group levels each science has 128 levels. A change here moves the ids of all sciences
 * but the first, because they are counted in blocks of that length.
 */
const LEVELS = 16;
/** Levels of one science skill; a group level opens eight more. */
const scienceOfLevel = (level: number) => 8 * level;

/**
 * The caps fit 16 levels: members go from 20 to exactly 50, task_lv reaches 6 and grade reaches 4
 * at the last one. With more levels these three stop growing while the rest goes on. The second
 * entry of job turns to 1 at level 3, the third at level 5. skill_lv needs one entry for each
 * science.
 */
export const tb_sociaty: Rows<'tb_sociaty'> = upTo(LEVELS).map((id) => ({
  id,
  people_quantity: Math.min(50, 18 + 2 * id),
  job: [1, id > 2 ? 1 : 0, id > 4 ? 1 : 0],
  exp: price(500 * id ** 1.8),
  limit_exp: 1000 + 250 * id,
  skill_lv: [0, 0, 0, 0, 0].map(() => scienceOfLevel(id)),
  skill_lv_show: scienceOfLevel(id),
  task_lv: Math.min(6, Math.ceil(id / 3)),
  grade: Math.min(4, Math.ceil(id / 4)),
  group_people: 4 + Math.ceil(id / 2),
}));

const sciences = ['全息布景', '智能编剧', '情绪芯片', '光影引擎', '笑点算法'];
const scienceLevels = upTo(scienceOfLevel(LEVELS));
/**
 * The gain is 2 up to level 31, 3 from level 32, and 6 at level 128.
 */
const scienceGain = (level: number) => 2 + Math.floor(level / 32);

/**
 * The second science starts at id 129, right after the 128 levels of the first. add_nature is the
 * sum of all gains including the level itself: at level 32 that is 31 times 2 plus 3, so 65.
 */
export const tb_skill: Rows<'tb_skill'> = sciences.flatMap((name, kind) =>
  scienceLevels.map((level) => ({
    id: kind * scienceLevels.length + level,
    name,
    nature: scienceGain(level),
    add_nature: scienceLevels.slice(0, level).reduce((sum, step) => sum + scienceGain(step), 0),
    cost: price(30 * level ** 0.8),
  })),
);

/** Beside these three everybody with a post may accept who would like to join. */
export const tb_job: Rows<'tb_job'> = [
  { id: 1, power_1: 1, power_2: 1, power_3: 1, describe_rough: '集团的掌舵人', describe: '可以审批成员|可以移除成员|可以任命所有职位|可以改公告、改名和布阵' },
  { id: 2, power_1: 1, power_2: 1, power_3: 0, describe_rough: '董事长的左膀右臂', describe: '可以审批成员|可以移除成员|可以任命总监' },
  { id: 3, power_1: 0, power_2: 0, power_3: 0, describe_rough: '把集团的名字喊响', describe: '可以审批成员|炒作效果提高' },
  { id: 4, power_1: 0, power_2: 0, power_3: 0, describe_rough: '让每个镜头都值钱', describe: '可以审批成员' },
  { id: 5, power_1: 0, power_2: 0, power_3: 0, describe_rough: '集团的中坚力量', describe: '可以投资、学习和参战' },
];

/**
 * Larger sums pay better in shares: 10, 12 and 13 for each diamond. Renown goes the other way,
 * with 5, 4 and 3.5.
 */
export const tb_invest: Rows<'tb_invest'> = [
  { id: 1, invest_amount: [diamonds, 10], award_amount: [groupShares, 100, renown, 50], vip_lv: 0 },
  { id: 2, invest_amount: [diamonds, 50], award_amount: [groupShares, 600, renown, 200], vip_lv: 0 },
  { id: 3, invest_amount: [diamonds, 200], award_amount: [groupShares, 2600, renown, 700], vip_lv: 4 },
  { id: 4, invest_amount: [cheque, 1], award_amount: [groupShares, 1500, superRenown, 1000], vip_lv: 0 },
];

/**
 * The numbers in braces are plain text here, not template expressions, so they reach the table as
 * placeholders to be filled in later.
 */
const number = (text: string) => `<font color='#FF8C01'>${text}</font>`;

/** What a group is asked for, by kind, with the targets of the six grades of difficulty. */
const kinds: { typ: number; describe: string; short: string; targets: number[]; genres: boolean }[] = [
  { typ: 1, describe: `拍出${number('{1}')}部大卖的${number('{0}')}电影，完成后集团积分+${number('{2}')}`, short: '拍摄大卖的{0}电影', targets: [1, 1, 2, 2, 3, 3], genres: true },
  { typ: 2, describe: `用${number('{1}')}电影拿下${number('{0}')}票房，共${number('{2}')}次，完成后集团积分+${number('{3}')}`, short: '{1}电影票房达到{0}', targets: [100_000, 500_000, 3_000_000, 20_000_000, 100_000_000, 500_000_000], genres: true },
  { typ: 3, describe: `为集团投资${number('{0}')}次，完成后集团积分+${number('{1}')}`, short: '为集团投资', targets: [1, 1, 2, 2, 3, 3], genres: false },
  { typ: 4, describe: `在集团商店购买${number('{0}')}次，完成后集团积分+${number('{1}')}`, short: '在集团商店购买', targets: [1, 1, 2, 2, 3, 4], genres: false },
  { typ: 5, describe: `训练明星${number('{0}')}次，完成后集团积分+${number('{1}')}`, short: '训练明星', targets: [5, 6, 7, 8, 9, 10], genres: false },
];

/**
 * Each difficulty has 19 rows: eight genres for each of the two kinds that ask for one, and a
 * single row with limit 0 for each of the other three. That makes 114 in all, with the easiest
 * first. Since ids are given at the end, a new kind would shift all ids from the first difficulty
 * on.
 */
export const tb_group_task: Rows<'tb_group_task'> = upTo(6)
  .flatMap((star) =>
    kinds.flatMap(({ typ, describe, short, targets, genres }) =>
      (genres ? upTo(8) : [0]).map((limit) => ({
        typ,
        limit,
        invest_amount: targets[star - 1],
        award_amount: [groupShares, 60 + 40 * star, typ === 2 ? hype : typ === 3 ? seats : dollars, typ === 2 || typ === 3 ? 1 : 4 + 2 * star],
        award_mark: 4 + star,
        star,
        describe,
        describe_show: short,
      })),
    ),
  )
  .map((task, index) => ({ id: index + 1, ...task }));

/** Four chests for every difficulty; 100 points fill the bar. */
export const tb_task_award: Rows<'tb_task_award'> = upTo(6).flatMap((level) =>
  [25, 50, 75, 100].map((factor, chest) => ({
    id: 4 * (level - 1) + chest + 1,
    factor,
    award: [
      [groupShares, 80 + 40 * level, promotion, 5 + level],
      [groupShares, 120 + 50 * level, marketTicket, 4 + level],
      [groupShares, 160 + 60 * level, lesson(level % 5, Math.min(5, 2 + Math.floor(level / 2))), 5, diamonds, 8 + 2 * level],
      [groupShares, 240 + 80 * level, searchTicket, 1 + Math.floor(level / 3), diamonds, 12 + 2 * level, ...(level > 3 ? [drawTicket, 1] : [filmCard, 1])],
    ][chest],
  })),
);

// ==== Battle ======================================================================================================================

export const tb_jt_shout_added: Rows<'tb_jt_shout_added'> = [10, 30, 60, 100, 160, 250].map((typ, index) => ({ id: index + 1, typ, prop_id: [3, 6, 10, 15, 20, 30][index] }));

/**
 * The length of parameter is also the number of uses, and cost holds a pair of item and amount for
 * each use. The price rises every second time: six uses cost 1, 1, 2, 2, 3, 3.
 */
const tool = (id: number, prop_id: string, thing: number, parameter: number[], describe: string) => ({ id, prop_id, parameter, describe, max_count: parameter.length, cost: parameter.flatMap((_, use) => [thing, 1 + Math.floor(use / 2)]) });

/**
 * Each parameter is the total after that many uses, not what one use adds: the second use of the
 * first tool brings the bonus to 10, not to 15.
 */
export const tb_jt_tools: Rows<'tb_jt_tools'> = [
  tool(1, '炒作大师', hype, [5, 10, 15, 20, 25, 30], `票房加成${number('{0}%')}，再用一次提高到${number('{1}%')}`),
  tool(2, '增援部队', seats, [1, 2, 3, 4, 5], `增加${number('{0}')}个参战名额，再用一次增加到${number('{1}')}个`),
  tool(3, '久战不败', veteran, [1, 2, 3], `${number('{0}')}部影片连胜次数+1，再用一次增加到${number('{1}')}部`),
];

