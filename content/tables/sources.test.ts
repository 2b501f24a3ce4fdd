/*
 * Checks the words that tell players where an item comes from against the tables themselves. Each
 * name in `sources` stands for table columns, rows of the drop table and ids that the rules hand
 * out; `thingsOf` turns these into one set of item ids, with the contents of packs added. The test
 * then splits the `come` text of each item at "|" and collects the pairs of item and source that
 * the sets don't bear out. `Template.data` is the shared state, so the tables have to be loaded
 * before any set is built.
 */
import { beforeAll, expect, it } from 'vitest';
import { Template } from '../../src/game/data/Template';
import { loadTables } from '../../test/support/tables';
import { item, starCard } from './ids';
import { schema } from './schema';

// `thingsOf` and `dropped` read `Template.data` when called, so they may only be called inside a
// test: code at the top level runs before this hook.
beforeAll(loadTables);

/**
 * Taken from the schema, so type checking rejects a misspelt table or column in the lists below.
 */
type Table = keyof typeof schema;
/** A column of a table that names things, such as "tb_task.reward". */
type Column = { [T in Table]: `${T}.${Extract<keyof (typeof schema)[T], string>}` }[Table];

/** Where the things of a source stand. */
interface Source {
  /**
   * A cell may hold one number or a flat list of groups; the schema tells how long a group is.
   */
  columns?: readonly Column[];
  /** Rows of the table of drops, from the first to the last. */
  drops?: readonly [first: number, last: number];
  /** What no table names, since the rules give it themselves. */
  rules?: readonly number[];
}

/**
 * `as const` keeps the exact strings; as plain `string[]` the list would not fit `Column[]`.
 */
const duels = ['tb_wpdjrank.rank_reward', 'tb_wpdjscore.rank_reward'] as const;
const events = [
  'tb_cxhl.reward', 'tb_cxhl.hf_reward', 'tb_czhd.award', 'tb_hd_cjzp.reward', 'tb_hd_dbcz.reward', 'tb_hd_ljcz.reward', 'tb_hd_mrlc.reward', 'tb_hd_mxdb.award1', 'tb_hd_mxdb.award2', 'tb_hd_qmfl.award',
  'tb_hd_qmlb.item', 'tb_hd_sljb.reward', 'tb_hd_txmx.reward', 'tb_hd_xfhl.reward', 'tb_hd_xyzp.reward', 'tb_hd_zp.reward', 'tb_kf_pve.award', 'tb_kf_qmcj.award', 'tb_kf_qmcj.he_award', 'tb_kjhd.item_id', 'tb_mrcz.reward',
] as const;

/**
 * The keys must match the words in `come` letter for letter, since a name without an entry here
 * counts as wrong. The check runs one way: a source may have things whose text doesn't mention it.
 */
const sources: { readonly [name: string]: Source } = {
  拍摄电影: { drops: [500, 599], columns: ['tb_hd_qmfl.need'], rules: [item.dollars, item.experience, item.fame, item.points, item.expectation] },
  主线任务: { columns: ['tb_task.reward'] },
  每日任务: { columns: ['tb_mrrw.reward'] },
  七日目标: { columns: ['tb_qrmb.reward'] },
  挑战目标: { columns: ['tb_target.reward_1', 'tb_target.reward_2', 'tb_target.reward_3', 'tb_target.reward_4', 'tb_target.reward_5'] },
  升档奖励: { columns: ['tb_jiequ.gear_reward'] },
  星探中心: { drops: [601, 601] },
  搜罗剧本: { drops: [602, 602] },
  幸运转盘: { drops: [603, 604] },
  限时活动: { columns: events },
  大奖转盘: { columns: ['tb_hd_cjzp.reward'] },
  全民抽奖: { drops: [417, 422], columns: ['tb_kf_qmcj.award', 'tb_kf_qmcj.he_award'] },
  明星打Call: { columns: ['tb_call.call_star_4', 'tb_call.call_star_5'] },
  钻石购买: { columns: ['tb_shop.goods'] },
  神秘商店: { columns: ['tb_mystery_shop.goods'] },
  购买美金: { columns: ['tb_dollars.dollars'] },
  购买声望: { columns: ['tb_shengwang.award'] },
  充值: { columns: ['tb_recharge.reward1', 'tb_shouchong.reward'], rules: [item.diamonds] },
  灵感批发: { rules: [item.inspiration] },
  期待值道具: { rules: [item.expectation] },
  每20分钟恢复: { rules: [item.filmCard] },
  活动室领取: { rules: [item.filmCard] },
  每日补充: { rules: [item.gigInvitation, item.marketTicket] },
  定时补充: { rules: [item.arcadeTicket] },
  六星签约书: { rules: [starCard(41)] },
  永远在你身边: { rules: [starCard(1)] },
  材料合成: { columns: ['tb_item.compose'] },
  游戏中心: { columns: ['tb_game_reward.reward_goods', 'tb_jifen_reward.reward', 'tb_jifen_rank.rank_reward'] },
  宣传部: { columns: ['tb_tonggao.reward', 'tb_gwaward.award1', 'tb_yxtz.buy_award'], rules: [item.dollars] },
  市场部: { columns: ['tb_guanqia.reward', 'tb_xhyc.goods_award', 'tb_sponsor.reward_show', ...duels], rules: [item.dollars] },
  王牌对决: { columns: duels },
  电影节: { columns: ['tb_ranking_award.award1', 'tb_ranking_award.award2', 'tb_ranking_award.award3'] },
  // They are sold opened.
  座驾补给站: { columns: ['tb_bujizhan.show'], rules: [item.chest1, item.chest2, item.chest3] },
  企业生产: { columns: ['tb_qy_shengchan.award'] },
  规模奖励: { columns: ['tb_qy_guimo.award'] },
  集团投资: { columns: ['tb_invest.award_amount'] },
  集团任务: { columns: ['tb_group_task.award_amount', 'tb_task_award.award'], rules: [item.gigRefresh] },
  集团商店: { rules: [item.hype, item.seats, item.veteran] },
  集团战: { rules: [item.superRenown, item.veteran] },
  好友赠礼: { columns: ['tb_friend_preview.kc_award'] },
  好友协作: { rules: [item.intimacy, item.cooperation] },
  // Members give each other what scouts find.
  合同互赠: { drops: [601, 601] },
};

/** Every so many numbers of a list that is read in groups, from the first on. */
const every = (list: readonly number[], count: number): number[] => list.filter((_, place) => place % count === 0);
/**
 * `round` is read in threes with the id in front: of [a, b, c, d, e, f] only a and d are kept.
 */
const dropped = (isMeant: (row: number) => boolean): number[] => Template.data.tb_drop.filter(({ id }) => isMeant(id)).flatMap(({ round }) => every(round, 3));

/** All that a source has, also what comes out of its packs. */
function thingsOf({ columns = [], drops: [first, last] = [1, 0], rules = [] }: Source): Set<number> {
  const named = columns.flatMap((name) => {
    const [table, column] = name.split('.') as [Table, string];
    // A schema entry is one string or a list of them, and `flat` makes a list of either. Its
    // length is the group size: 1 for a single string, 2 for a pair.
    const { length } = [(schema[table] as unknown as { [column: string]: string | readonly string[] })[column]].flat();
    // With pairs, a cell [7, 100, 8, 50] gives 7 and 8; without the right length, amounts would
    // pass for ids.
    return (Template.data[table] as unknown as { [column: string]: number | number[] }[]).flatMap((row) => every([row[column]].flat(), length));
  });
  // A source without `drops` has the range 1 to 0, which no row fits; [601, 601] takes just that
  // row.
  const things = [...named, ...dropped((row) => row >= first && row <= last), ...rules];
  // Ids without a template or without `id_drops` add nothing.
  const packs = things.flatMap((thing) => Template.getItemTempById(thing)?.id_drops ?? []);
  // Packs are opened once: a pack found inside another counts as a thing, but its own contents are
  // not added.
  return new Set([...things, ...dropped((row) => packs.includes(row))]);
}

/** Of what nobody can have so far. */
const LEGEND = '至今无人得到';

it('names only sources of a thing that have it', () => {
  // All sets are built first, because the legend case has to look through every one of them.
  const known = new Map(Object.entries(sources).map(([name, source]) => [name, thingsOf(source)]));
  // The legend words hold only while no source has the thing, so a new reward in any listed column
  // can make them wrong.
  const isTrue = (thing: number, source: string): boolean =>
    source === LEGEND ? ![...known.values()].some((things) => things.has(thing)) : !!known.get(source)?.has(thing);
  // Gathering "name: source" for each mismatch lets one run show all of them instead of stopping
  // at the first.
  const wrong = Template.data.tb_item.flatMap(({ id, name, come }) => come.split('|').flatMap((source) => (isTrue(id, source) ? [] : `${name}: ${source}`)));
  expect(wrong).toEqual([]);
});
