/*
 * Describes what the game relies on in its tables, as data that a checker can walk through. Plain
 * ranges and lists of columns cover the common cases, and functions that return true when a rule
 * holds cover the rest, with the rule's key as the wording for a message. Row rules also receive
 * their index, the whole table and all other tables, so they can compare neighbours or follow ids
 * across tables. The small helpers at the top work on flat lists, in which pairs such as item and
 * amount stand one after the other. Nothing here changes a row, and many rules depend on the order
 * in which the rows stand.
 */
import { starSkills } from '../../src/game/data/film/starSkills';
import { TOP_LEVEL } from './curves';
import type { Row, TableName } from './rows';

/** All tables as the game reads them. */
export type Tables = { readonly [Table in TableName]: readonly Row<Table>[] };

/** From and up to, both included. */
export type Span = readonly [number, number];
/**
 * keyof may also yield symbol and number keys. Leaving them out means that a column is a plain
 * string, which can be listed in filled or by and used as a key of between or size.
 */
type Column<Table extends TableName> = Exclude<keyof Row<Table>, symbol | number>;
/**
 * Columns without an entry are simply not restricted. Because the keys are the table's real
 * columns, a misspelt or renamed column shows up as a type error instead of a rule that is
 * silently never applied.
 */
type Columns<Table extends TableName, Value> = { readonly [C in Column<Table>]?: Value };

/** What the game relies on in a table, beyond what its columns hold. A table without rows is not held to it. */
export interface Limits<Table extends TableName> {
  /** Ids run 1, 2, 3 … in the order of the rows. */
  dense?: true;
  /**
   * Unlike dense, this allows gaps: tb_ad_award keeps its ids within 1 to 12, yet its needs leave
   * out 6, so that row may be absent. Use both when a range and certain ids matter.
   */
  ids?: Span;
  /** How many rows there are. */
  rows?: Span;
  /** Ids that the game asks for by number. */
  needs?: readonly number[];
  /** Columns that no row leaves empty. */
  filled?: readonly Column<Table>[];
  /** How small and large a number may be, in a list every one. */
  between?: Columns<Table, Span>;
  /** How many entries a list has; a pair counts as one. */
  size?: Columns<Table, Span>;
  /** Each of these values stands in some row. */
  every?: Columns<Table, readonly number[]>;
  /** What rises from row to row, what at least never falls, and what no two rows share: in the whole table, or among rows that are alike in these columns. */
  rising?: readonly Column<Table>[];
  /**
   * Equal neighbours are fine here but not in rising: 1, 1, 2 climbs without rising. It suits
   * tables in which several rows share a stage, such as the grades in tb_director_lv.
   */
  climbing?: readonly Column<Table>[];
  /**
   * Usually read together with by. The themed event goals, for example, may use bit 0 once in each
   * type, but two rows of one type with the same bit would break the rule.
   */
  unique?: readonly Column<Table>[];
  /**
   * The comparison starts afresh in each group. In tb_qy_jianshe the level rises by type, so level
   * 1 of the next building may follow the highest level of the one before. Without this entry that
   * step down would count as a fault.
   */
  by?: readonly Column<Table>[];
  /** Rules of single rows, in words that follow "must". */
  must?: { readonly [rule: string]: (row: Row<Table>, at: { index: number; rows: readonly Row<Table>[]; tables: Tables }) => boolean };
  /** Rules of the table as a whole, in words that follow "must". */
  whole?: { readonly [rule: string]: (rows: readonly Row<Table>[], tables: Tables) => boolean };
}

/**
 * The open end of a span, as in [1, any] for at least one entry. Every finite number is below
 * Infinity, so a range check needs no special case for a missing upper limit.
 */
const any = Infinity;
/**
 * The last number comes first in the call, and the first one is optional: upTo(6) is 1 to 6, and
 * upTo(34, 29) is 29 to 34, which makes 34 - 29 + 1 = 6 numbers. A start above the end gives an
 * empty list, and a rule that runs over it then passes.
 */
const upTo = (last: number, first = 1) => Array.from({ length: last - first + 1 }, (_, index) => first + index);
/** Every second number of flat pairs. */
const seconds = (list: readonly number[]) => list.filter((_, place) => place % 2);
/**
 * The counterpart of seconds, for the even places: [1, 50, 305, 1] gives [1, 305], which are the
 * kinds or ids, while 50 and 1 are the amounts. A list of odd length keeps its last entry here
 * without a partner in seconds. An empty list stays empty.
 */
const firsts = (list: readonly number[]) => list.filter((_, place) => place % 2 === 0);
/**
 * Strict, so equal neighbours fail: 8, 12, 20 rises and 8, 12, 12 does not. Place 0 passes at once
 * because nothing stands before it. A list that is empty or has one entry therefore counts as
 * rising, and a rule that needs entries must check the length itself.
 */
const rises = (numbers: readonly number[]) => numbers.every((number, place) => !place || number > numbers[place - 1]);
/**
 * Copies the list before turning it round, because reverse works in place and the list may belong
 * to a table that others still read. 30, 10, 0 becomes 0, 10, 30, which rises, so the original
 * falls. Equal neighbours fail here as well.
 */
const falls = (numbers: readonly number[]) => rises([...numbers].reverse());
/** Whether a table has a row; one that nobody wrote yet is given the benefit of the doubt. */
const has = (rows: readonly { readonly id: number }[], id: number) => !rows.length || rows.some((row) => row.id === id);
/**
 * Compares lengths only, never contents. It guards columns that are read side by side, such as
 * sex, age, country and star_type of a script's roles: three entries in one and two in another
 * would leave a role without a value.
 */
const equal = (...lists: (readonly unknown[])[]) => lists.every((list) => list.length === lists[0].length);
/** Places that follow each other without a gap, in pairs of the first and the last one. */
const bands = (spans: readonly (readonly number[])[], first = 1) => spans.every(([from, to], index) => to >= from && from === (index ? spans[index - 1][1] + 1 : first));
/**
 * Turns a time of four digits into minutes since midnight: "2030" gives 20 * 60 + 30 = 1230.
 * Differences between times need this, since 2100 - 2050 would be 50 although only 10 minutes
 * pass. The leading zero matters: "830" would be cut into 83 and 0 and give 4980.
 */
const minutes = (time: string) => Number(time.slice(0, 2)) * 60 + Number(time.slice(2));
/** The places 1, 2 and 3 stand alone and the others follow, in every group of rows. */
const placesAlone = <R extends { readonly rank: readonly number[] }>(group: (row: R) => unknown) => ({
  'follow the places before it, with 1, 2 and 3 alone': (row: R, { rows }: { rows: readonly R[] }) => {
    // Collects the rows of the same group in table order, so rows of other groups may stand
    // between them. A caller whose table is one single ranking passes a function that returns the
    // same value for every row, as tb_qy_paihangbang does with 0.
    const list = rows.filter((other) => group(other) === group(row));
    // Counts from 0 and looks for the very same object, so the row handed in must come from rows
    // itself. An equal copy would give -1 and spoil the look at the row before.
    const place = list.indexOf(row);
    // Three things must hold: the span does not run backwards, it starts right after the end of
    // the one before (or at 1), and the first three rows cover one place each. The spans 1-1, 2-2,
    // 3-3, 4-10, 11-20 pass, because 4 = 3 + 1 and 11 = 10 + 1. A last span of 12-20 would fail,
    // as place 11 would have no reward.
    return row.rank[1] >= row.rank[0] && row.rank[0] === (place ? list[place - 1].rank[1] + 1 : 1) && (place > 2 || row.rank[0] === row.rank[1]);
  },
});
/** Goals of the themed event: what is claimed is one bit of a number. */
const marks = { between: { bit: [0, 31] }, unique: ['bit'], by: ['type'], rising: ['goal'], filled: ['type', 'goal', 'reward'], size: { reward: [1, 4] } } as const;

/**
 * A table without an entry has no extra rules. Mind the two ways of counting: size counts a pair
 * as one, so a reward of [1, 4] means 2 to 8 numbers, whereas rules that read length themselves
 * count single numbers. That is why tb_guanqia compares with 8 and 12 for 4 and 6 rewards. Each
 * entry is typed by its own table, so its rules see the right columns.
 */
export const limits: { readonly [Table in TableName]?: Limits<Table> } = {
  tb_ad_award: { ids: [1, 12], needs: [1, 2, 3, 4, 5, 7, 8, 9, 10, 11, 12], filled: ['count'] },
  tb_area: { filled: ['area', 'save'] },
  tb_billboard_award: {
    ids: [1, 255],
    size: { interval: [1, 1], award: [1, 2] },
    every: { gear: [1, 2, 3, 4, 5] },
    between: { interval: [1, 20] },
    must: {
      'begin with the places 1, 2 and 3 alone in each gear': (row, { rows }) => {
        // Numbers the row within its own gear, starting from 1. Filtering first matters: the first
        // row of gear 2 may stand anywhere in the table and must still count as place 1.
        const place = rows.filter((other) => other.gear === row.gear).indexOf(row) + 1;
        // The interval is one pair, from and up to. The second row of a gear has to hold 2 and 2,
        // so 2 and 3 would fail. From the fourth row on this rule accepts anything, so gaps or
        // overlaps further down are not noticed here, unlike in placesAlone.
        return place > 3 || (row.interval[0] === place && row.interval[1] === place);
      },
    },
  },
  tb_book_achievement: {
    dense: true,
    every: { calss: [1, 2, 3] },
    climbing: ['calss'],
    filled: ['reward', 'parameter'],
    must: { 'have a higher parameter than the step before': (row, { index, rows }) => !index || rows[index - 1].calss !== row.calss || row.parameter > rows[index - 1].parameter },
  },
  tb_book_lv: { ids: [1, 20] },
  tb_book_series: { dense: true, rows: [1, 320], size: { book_id: [0, 5] }, filled: ['calss'] },
  tb_bujizhan: { ids: [1, 4], needs: [1, 2, 3], size: { cost: [1, 1], show: [1, 6] }, filled: ['name'] },
  tb_call: {
    needs: [1],
    size: { call_star_4: [8, 8], call_star_5: [8, 8], call_count: [2, 2], call_reward: [1, any], call_favor: [1, any] },
    must: { 'count claims from 1': (row) => [row.call_cost_4, row.call_cost_5, row.call_reward].every((list) => list[0] === 1) },
  },
  tb_city: {
    filled: ['name'],
    must: {
      'have a sponsor or a wave that adds days': (row, { tables }) =>
        !!row.unlocking_sponsor || !tables.tb_guanqia.length || tables.tb_guanqia.some((wave) => wave.id_city === row.id && wave.add_days > 0),
    },
  },
  tb_colleciton_group: { dense: true, rows: [1, 96], size: { need_collection: [1, 3], add_att: [1, any] }, filled: ['name'] },
  tb_collect: { ids: [1, 640], between: { star_type: [0, 40] }, size: { star_friendly: [1, 3], add_attr: [1, any] }, filled: ['name'] },
  tb_collection: {
    ids: [1, 96],
    filled: ['name', 'icon', 'wp_id'],
    between: { star: [1, 6], att_type: [0, 4], add_type: [1, 2] },
    size: { att_type: [1, 3] },
    must: { 'have three equally long lists of attributes': (row) => equal(row.att_type, row.att_base, row.add_type) },
  },
  tb_collection_lock: { needs: upTo(6), rows: [6, 10] },
  tb_collection_up: { dense: true, size: { att_0: [3, 3], att_1: [3, 3], att_2: [3, 3], att_3: [3, 3], att_4: [3, 3], att_5: [3, 3] }, climbing: ['limit_jianzhu'] },
  tb_config: {
    needs: [1],
    size: {
      film_quality_fee: [6, 6],
      look_forward: [6, 6],
      news_workdone: [10, 10],
      news_play: [6, 6],
      money: [3, 3],
      show_star: [7, any],
      boos_prower: [6, 6],
      zt_tg_discount: [5, 5],
      rotary_cost: [8, 8],
      label_add: [1, any],
      lottery: [2, 2],
      star_num_info: [6, any],
      star_return_info: [6, any],
      book_cost: [1, 1],
      bargain: [3, 3],
      gift_max: [2, 2],
      zuojia: [2, 2],
      film_card: [3, 3],
      film_card_cost: [2, any],
      stock_factor: [2, 2],
      excellent: [2, 2],
      comment: [2, 2],
      transmit: [2, 2],
    },
    must: {
      'add something for every label level that stars have': (row, { tables }) =>
        tables.tb_star.every((star) => seconds(star.label).every((level) => level <= row.label_add.length)),
      'pay a script search with item 7': (row) => row.book_cost[0] === 7,
      'thank with diamonds in prize_reward and click_rank_reward': (row) => row.prize_reward[0] === 1 && row.click_rank_reward[0] === 1,
      'name a level of building 5 in stock_factor': (row) => row.stock_factor[0] > 100 && row.stock_factor[0] <= 120,
      'ask for dollars in stock_cost': (row) => row.stock_cost[0] === 2,
      'price the gig refreshes from the first one on': (row) => row.notice_price[0] === 1 && rises(firsts(row.notice_price)),
      'let the minutes of notice_finish fall to 0': (row) => falls(firsts(row.notice_finish)) && firsts(row.notice_finish).at(-1) === 0,
      'fill the group shop at rising hours': (row) => row.group_shop.length > 0 && rises(row.group_shop),
      'lower the price of the group purchase as purchases rise': (row) => rises(firsts(row.zt_tg_discount)) && falls(seconds(row.zt_tg_discount)),
      'hand out film cards at rising times before 21:00': (row) => rises(row.film_card) && row.film_card[2] < 2100,
      'begin rotary_refresh with a free first replacement': (row) => row.rotary_refresh[0] === 1 && row.rotary_refresh[1] === 0 && rises(firsts(row.rotary_refresh)),
      'leave a bargain above 0 percent': (row) => row.bargain[0] - 10 * row.bargain[2] > 0,
      'give 50 diamonds and a rare star in buding_award, as its page says': (row) => row.buding_award[0] === 1 && row.buding_award[1] === 50 && row.buding_award.length === 4,
    },
  },
  tb_cxhl: {
    ids: [1, 255],
    every: { type: [0, 1, 2] },
    by: ['type', 'show'],
    unique: ['bit'],
    size: { reward: [1, 4], hf_reward: [0, 4] },
    must: {
      'have a bit up to 31, up to 11 for single recharges': (row) => row.bit <= (row.type === 2 ? 11 : 31),
      'ask for the price of a product': (row, { tables }) =>
        row.type === 1 || !tables.tb_recharge.length || row.type === 0 || tables.tb_recharge.some((product) => product.cost === row.goal),
    },
  },
  tb_czhd: {
    dense: true,
    size: { interval: [1, 1], award: [1, 3] },
    whole: { 'cover the places 1 to 20 without a gap': (rows) => bands(rows.map((row) => row.interval)) && rows.at(-1)!.interval[1] >= 20 },
  },
  tb_director_grade: {
    dense: true,
    rows: [25, 25],
    filled: ['name', 'word', 'describe'],
    climbing: ['skill_id'],
    must: { 'have five grades to a title': (row, { index }) => row.grade === Math.floor(index / 5) + 1 },
    whole: { 'open every skill with its last grade': (rows, { tb_director_skill }) => tb_director_skill.every((skill) => skill.id <= rows.at(-1)!.skill_id) },
  },
  tb_director_lv: {
    dense: true,
    climbing: ['grade'],
    must: { 'list the same attributes as the first level': (row, { rows }) => `${firsts(row.array_up)}` === `${firsts(rows[0].array_up)}` },
    whole: { 'have levels for every grade': (rows, { tb_director_grade }) => tb_director_grade.every((grade) => rows.some((row) => row.grade === grade.id)) },
  },
  tb_director_skill: {
    dense: true,
    rows: [1, 255],
    needs: [1, 3, 5, 7],
    filled: ['icon', 'describe', 'cost1'],
    between: { type: [0, 31], quality: [1, 6] },
    size: { cost1: [1, 99], cost2: [0, 99], cost3: [0, 99], cost4: [0, 99] },
    must: {
      'have exactly one blank in its name': (row) => row.name.split(' ').length === 2,
      'name four books': (row) => row.book_name.split('|').length === 4,
      'gain something with every reading step': (row) =>
        [
          [row.cost1, row.attr1],
          [row.cost2, row.attr2],
          [row.cost3, row.attr3],
          [row.cost4, row.attr4],
        ].every(([cost, gain]) => gain.length === 2 * cost.length),
      'gain of the kinds 0 to 8': (row) => [row.attr1, row.attr2, row.attr3, row.attr4, row.auto_attr].every((gains) => firsts(gains).every((kind) => kind >= 0 && kind <= 8)),
      'be of the type that its banner shows': (row) => (row.id !== 3 || row.type === 2) && (row.id !== 5 || row.type === 4),
    },
  },
  tb_dollars: { dense: true, filled: ['cost'], size: { dollars: [1, 1] } },
  tb_drop: { filled: ['round'] },
  tb_dyj_level: {
    dense: true,
    size: { level_interval: [1, 1] },
    whole: { 'cover every level': (rows) => upTo(TOP_LEVEL).every((level) => rows.some(({ level_interval: [first, end] }) => first <= level && level < end)) },
  },
  tb_expression: {
    dense: true,
    rows: [32, any],
    unique: ['word'],
    must: { 'be Chinese characters, and digits if any, in brackets': (row) => /^\[[\u4e00-\u9fa5]+\d*\]$/.test(row.word) },
  },
  tb_friend_preview: { rising: ['intimacy'] },
  tb_friendly: {
    dense: true,
    climbing: ['friendly_level'],
    filled: ['name'],
    must: { 'ask for no more than block 1 in row 1': (row) => row.id > 1 || row.limit <= 1 },
    whole: {
      'have 5 rows in the first stage and at most 6 in later ones': (rows) =>
        rows.every((row) => rows.filter((other) => other.friendly_level === row.friendly_level).length <= (row.friendly_level === rows[0].friendly_level ? 5 : 6)),
    },
  },
  tb_friendly_shop: {
    ids: [1, 20],
    rows: [1, 20],
    filled: ['name', 'goods', 'cost'],
    size: { limit: [1, 1] },
    must: { 'have a limit above 0, or it is always sold out': (row) => row.limit[1] > 0 },
  },
  tb_game_config: {
    needs: [1],
    filled: ['game_time', 'gift_CD', 'low_showreward', 'high_showreward', 'bullets'],
    size: { buy_bullet: [3, 3], buy_bullet1: [3, 3], play_deplete: [1, 1] },
    must: {
      'have weights that add up to 10000': (row) =>
        [row.low_show1, row.low_show2, row.tall_show1, row.tall_show2].every((list) => seconds(list).reduce((sum, weight) => sum + weight, 0) === 10000),
      'be played with item 90': (row) => row.play_deplete[0] === 90,
      'give out tickets at hours of the day': (row) => row.gift_CD.every((hour) => hour >= 0 && hour < 24),
      'list qualities that have prizes': (row, { tables }) =>
        !tables.tb_game_reward.length ||
        [row.low_show1, row.low_show2, row.tall_show1, row.tall_show2].every((list, place) =>
          firsts(list).every((quality) =>
            tables.tb_game_reward.some(
              (prize) =>
                prize.game_type === (place < 2 ? 1 : 2) &&
                prize.reward_type === (place % 2) + 1 &&
                tables.tb_item.some((item) => item.id === prize.reward_goods && item.quality === quality),
            ),
          ),
        ),
    },
  },
  tb_game_reward: { ids: [1, 255], between: { game_type: [1, 2], reward_type: [1, 2] }, filled: ['reward_goods', 'count', 'worth'] },
  tb_group: {
    needs: [...upTo(34, 29), 39, 40, 41, ...upTo(48, 43)],
    filled: ['name', 'tips', 'lottery'],
    size: { attr: [1, 2] },
    must: {
      'name each star once': ({ lottery }) => new Set(lottery).size === lottery.length,
      'raise something that all of its stars have, and no other bond of theirs': (row, { rows, tables }) =>
        firsts(row.attr).every((type) =>
          row.lottery.every((star) => {
            // Within this function the name hides the helper of the same name above: here it is
            // the star's row, or undefined when tb_star has no such id. The next line tests it as
            // a value, so do not call it like the helper.
            const has = tables.tb_star.find(({ id }) => id === star);
            // A star without a row passes the first half, so bonds can be written before their
            // stars. The second half compares with all other bonds: if star 5 belonged to two
            // bonds that both raise attribute 2, both would fail. Two bonds may share a star as
            // long as they raise different attributes, and two may raise the same attribute as
            // long as they share no star.
            return (!has || firsts(has.attr).includes(type)) && rows.every((other) => other === row || !other.lottery.includes(star) || !firsts(other.attr).includes(type));
          }),
        ),
    },
  },
  tb_group_task: {
    ids: [1, 65535],
    filled: ['describe', 'describe_show', 'award_mark', 'invest_amount'],
    size: { award_amount: [1, 2] },
    between: { typ: [1, 5], star: [0, 6] },
    must: { 'name a genre from 1 to 8 when it asks for films': (row) => row.typ > 2 || (row.limit >= 1 && row.limit <= 8) },
  },
  tb_guanqia: {
    dense: true,
    filled: ['cost', 'pingfen', 'meijin', 'army_level'],
    between: { id_guanqia: [1, 5] },
    by: ['id_city', 'id_guanqia'],
    must: {
      'follow the wave before it': (row, { index, rows }) => {
        // Each row is judged against its direct neighbour, so the order of the table is itself
        // part of the rule. A wave that is inserted in the wrong spot usually makes the row after
        // it fail as well.
        const before = rows[index - 1];
        // The first row has no neighbour, and this exit keeps the lines below from reading a
        // column of undefined. It must be wave 1 of stage 1, while its city is not restricted
        // here.
        if (!before) return row.id_guanqia === 1 && row.num === 1;
        // The stage still has waves to come, so this row has to continue it: after wave 1 of 3
        // comes wave 2 of 3 in the same city and stage. Comparing all_num as well keeps the total
        // from changing halfway, which would move the end of the stage.
        if (before.num < before.all_num)
          return row.id_city === before.id_city && row.id_guanqia === before.id_guanqia && row.num === before.num + 1 && row.all_num === before.all_num;
        // The stage before is complete, so a new one begins at wave 1. After stage 2 comes stage 3
        // of the same city, and after stage 5 comes stage 1 of another city. That city only has to
        // differ from the one before, so its id need not be higher. Nothing here looks past the
        // last row, so a table that stops in the middle of a city still passes.
        return (
          row.num === 1 &&
          (before.id_guanqia < 5 ? row.id_city === before.id_city && row.id_guanqia === before.id_guanqia + 1 : row.id_city !== before.id_city && row.id_guanqia === 1)
        );
      },
      'be alone when it is the final of its city': (row) => row.id_guanqia < 5 || row.all_num === 1,
      'have at most 4 rewards, 6 in finals': (row) => row.reward.length <= (row.id_guanqia < 5 ? 8 : 12),
      'preview a reward with the last wave of its stage': (row) => row.num < row.all_num || row.reward_show !== 0,
    },
    whole: { 'have two cities or more': (rows) => new Set(rows.map((row) => row.id_city)).size > 1 },
  },
  tb_guide: {
    needs: upTo(51),
    must: {
      'be of the type that its step is': (row) => {
        // These seven steps must have type 3, and the function returns here so that the last line
        // can forbid that type to all others. Four of them, 24, 33, 45 and 51, are also the steps
        // by which tb_open opens its rows 1 to 4, so renumbering steps means changing both places.
        if ([2, 24, 29, 33, 39, 45, 51].includes(row.id)) return row.type === 3;
        // The steps that are dialogues. Adding an id here forces its row to type 1 or 4, and the
        // limits of tb_guide_msg then ask for at least one line whose yindao_id is that step, so
        // the two tables have to change together.
        const talk = [1, 3, 6, 8, 14, 17, 20, 21, 23, 27, 30, 32, 35, 40, 42, 43, 44, 46, 48, 50].includes(row.id);
        // The comparison works both ways: a listed step must have type 1 or 4, and any other step
        // must have neither. Step 4 is not listed, so type 2 passes, type 1 fails in the first
        // half and type 3 fails in the second. Rows beyond step 51 are treated like step 4.
        return talk === (row.type === 1 || row.type === 4) && row.type !== 3;
      },
    },
  },
  tb_guide_msg: {
    between: { chat: [0, 1] },
    filled: ['yindao_id', 'content'],
    every: { yindao_id: upTo(1014, 1001) },
    whole: {
      'have a line for every dialogue of tb_guide': (rows, { tb_guide }) =>
        tb_guide.every((step) => (step.type !== 1 && step.type !== 4) || rows.some((row) => row.yindao_id === step.id)),
    },
  },
  tb_gwaward: {
    ids: [1, 255],
    filled: ['ts_type'],
    whole: { 'have letters that invite and letters that only tell': (rows) => rows.some((row) => row.award1.length) && rows.some((row) => !row.award1.length) },
  },
  tb_gwtp: { ids: [1, 255], filled: ['gw_picture'] },
  tb_gwwz: { ids: [1, 255], filled: ['shot_recovery'] },
  tb_gzlb: { needs: [1], size: { reward: [1, 3] } },
  tb_hd_cjzp: {
    ids: [1, 32],
    by: ['type'],
    rising: ['goal'],
    size: { reward: [1, 2] },
    whole: { 'have seven chests or more in every set': (rows) => rows.every((row) => rows.filter((other) => other.type === row.type).length >= 7) },
  },
  tb_hd_dbcz: { ...marks, between: { bit: [0, 11] }, filled: [...marks.filled, 'time'] },
  tb_hd_ljcz: marks,
  tb_hd_mrlc: marks,
  tb_hd_mxdb: { dense: true, size: { award1: [0, 2], award2: [0, 2] }, whole: { 'have 50 places in every set': (rows) => rows.length % 50 === 0 } },
  tb_hd_qmfl: { size: { need: [1, 4], award: [1, 1] }, filled: ['type'] },
  tb_hd_qmlb: {
    dense: true,
    between: { bit: [0, 15] },
    filled: ['type', 'item', 'price', 'rebate', 'time'],
    must: { 'count its bit from 0 within its set': (row, { rows }) => rows.filter((other) => other.type === row.type).indexOf(row) === row.bit },
  },
  tb_hd_sljb: marks,
  tb_hd_txmx: marks,
  tb_hd_type: {
    filled: ['icon', 'name_picture', 'hd_type'],
    must: {
      'have keys up to 13, each once': (row) => new Set(firsts(row.hd_type)).size === row.hd_type.length / 2 && firsts(row.hd_type).every((key) => key >= 0 && key <= 13),
      'have no set 0': (row) => !seconds(row.hd_type).includes(0),
    },
  },
  tb_hd_xfhl: marks,
  tb_hd_xyzp: marks,
  tb_hd_zp: { size: { reward: [8, 8] } },
  tb_hot_star: { between: { round: [105, 304] }, size: { round: [4, any] } },
  tb_init: { needs: [1], size: { director_property: [5, 5] } },
  tb_invest: {
    dense: true,
    rows: [4, 4],
    size: { invest_amount: [1, 1], award_amount: [2, 2] },
    must: { 'open at once or from VIP 2 on': (row) => row.vip_lv !== 1, 'cost cheques if it is the fourth': (row) => row.id !== 4 || row.invest_amount[0] === 97 },
  },
  tb_item: {
    ids: [1, 9999],
    needs: [
      1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16, 17, 18, 19, 20, 50, 53, 54, 55, 56, 60, 90, 92, 93, 94, 95, 96, 97, 98, 99, 100, 101, 1010, 1011, 1017, 1039, 1040,
      1041, 1043, 1044, 1045,
    ],
    filled: ['name', 'icon', 'quality'],
    between: { type: [0, 10], quality: [1, 6] },
    size: { compose: [0, 1] },
    must: {
      'have the icon item_ and its id': (row) => row.type === 4 || row.type === 10 || row.icon === `item_${row.id}`,
      'tell what it is and where it comes from': (row) => ![1, 2, 7, 14, 16].includes(row.id) || (row.itemdesc !== '' && row.come !== ''),
      'have a quality from 3 to 6 and an id below 65536, being a contract': (row) => row.type !== 6 || (row.quality >= 3 && row.id < 65536),
      'have a price in diamonds, being the coin of the wheels': (row) => row.id !== 20 || row.buy_price > 0,
      'name its star in pos': (row, { tables }) => ![2, 3].includes(row.type) || has(tables.tb_star, row.pos),
      'name its script in pos': (row, { tables }) => row.type !== 4 || has(tables.tb_juben, row.pos),
      'have an id from 105 to 304, being a star card, and only then': (row) => (row.type === 2) === (row.id >= 105 && row.id <= 304),
      'stand for the star of id - 303, being one of 305 to 504': (row) => row.id < 305 || row.id > 504 || row.pos === row.id - 303,
      'have an id from 505 on, being a script': (row) => row.type !== 4 || row.id >= 505,
    },
  },
  tb_jiequ: {
    dense: true,
    rows: [30, 30],
    climbing: ['type', 'man_lv', 'direct_lv'],
    filled: ['gear', 'money', 'base_target', 'screen_fee', 'man_lv', 'clear_icon', 'gear_reward'],
    between: { type: [1, 6] },
    size: {
      integration: [6, 6],
      clear_number: [2, 2],
      sponsor: [2, 2],
      aosika_reward_1: [1, 2],
      aosika_reward_2: [1, 2],
      aosika_reward_3: [1, 2],
      aosika_reward_4: [1, 2],
      aosika_reward_5: [1, 2],
      prize_reward1: [1, 2],
      prize_reward2: [1, 2],
      prize_reward3: [1, 2],
      prize_reward4: [1, 2],
      prize_reward5: [1, 2],
      prize_reward11: [1, 2],
    },
    must: {
      'ask for block points first, save at the top': (row, { index, rows }) => index === rows.length - 1 || row.integral[0] === 9,
      'name one or two cinema chains of three fields': (row) => [3, 6].includes(row.clear_icon.split('|').length),
      'name two stars to cheer for, from row 2 on': (row) => row.id < 2 || row.call_man.length === 2,
    },
  },
  tb_jifen_rank: {
    dense: true,
    size: { rank_reward: [1, 2] },
    whole: { 'cover the places 1 to 50 without a gap': (rows) => bands(rows.map((row) => [row.rank_min, row.rank_max])) && rows.at(-1)!.rank_max >= 50 },
  },
  tb_jifen_reward: { ids: [1, 254], every: { jifen_type: [1, 2] }, by: ['jifen_type'], rising: ['id', 'grade_need'], size: { reward: [1, 3] } },
  tb_jijin: { dense: true, rows: [1, 127], climbing: ['level'], size: { reward: [1, 1] } },
  tb_jinjie: {
    dense: true,
    filled: ['name'],
    size: { cailiao: [0, 4] },
    must: { 'be stage id - 1': (row) => row.level === row.id - 1, 'ask for diamonds first': (row) => !row.cailiao.length || row.cailiao[0] === 1 },
  },
  tb_job: { needs: upTo(5), filled: ['describe_rough', 'describe'] },
  tb_jt_shout_added: { dense: true, rows: [6, 6], rising: ['typ', 'prop_id'] },
  tb_jt_tools: {
    ids: [1, 20],
    needs: [1, 2, 3],
    between: { max_count: [1, 255] },
    filled: ['describe', 'prop_id'],
    must: { 'have a price and an effect for every use': (row) => row.cost.length === 2 * row.max_count && row.parameter.length === row.max_count },
  },
  tb_juben: {
    dense: true,
    rows: [124, 250],
    filled: ['icon', 'icon_real', 'tips', 'like'],
    between: { stars: [1, 6], sex: [0, 2], age: [0, 2], star_type: [0, 2] },
    size: { sex: [2, 5], label: [0, 4], target: [0, 3], goal: [1, 3], people_pro: [3, 3], people_add: [0, 1], extra_star: [2, 2] },
    must: {
      'have three titles': (row) => row.name.split('|').length === 3,
      'break its titles into one or two lines of up to five signs': (row) =>
        row.lettering.split('|').every((title) => /^.{1,5}(\n.{1,5})?$/u.test(title)),
      'say everything for each of its roles': (row) =>
        equal(row.sex, row.age, row.country, row.star_type) && row.attr.length === 2 * row.sex.length && row.star_pos.split('|').length === 2 * row.sex.length,
    },
  },
  tb_kb: { dense: true, rows: [3, 128], climbing: ['kb_level'], filled: ['experience'], size: { base_award1: [1, 2], jinjie_award1: [1, 2] } },
  tb_kbrw: { ids: [1, 32], between: { type: [1, 9] }, filled: ['goal', 'tips', 'add_ex'] },
  tb_kf_pve: {
    dense: true,
    rows: [1, 253],
    filled: ['juben_id', 'ticket', 'role_id', 'gift_price'],
    between: { stars: [2, 6] },
    must: {
      'show its lead': ({ star_list, role_id }) => star_list.includes(role_id),
      'lend stars for the parts in which it shows them': ({ star_list, npc_id }) => npc_id.every((star, place) => place % 2 === 0 || star_list[npc_id[place - 1] - 1] === star),
    },
    size: { award: [0, 4], star_list: [1, 4], gift_1: [1, any], gift_2: [1, 2], gift_3: [1, 2], gift_4: [1, 2], gift_price: [4, 4], ticket_1: [1, 1] },
  },
  tb_kf_qmcj: { ids: [1, 32], rows: [7, any], rising: ['time'], size: { award: [1, 2], he_award: [1, 2] } },
  tb_kjhd: { rows: [3, any], filled: ['item_id', 'number', 'price'] },
  tb_level: { dense: true, filled: ['next_exp'] },
  tb_meijin: {
    dense: true,
    filled: ['star_1', 'star_2', 'star_3', 'star_4', 'star_5'],
    whole: { 'have a row for every block of tb_jiequ': (rows, { tb_jiequ }) => tb_jiequ.every((block) => rows.some((row) => row.id === block.id)) },
  },
  tb_mfhl: { needs: [1], size: { reward: [1, 5] } },
  tb_move_style: { dense: true, rows: [8, 8], filled: ['class', 'word'] },
  tb_mrcz: { dense: true, rows: [7, 7], rising: ['need_money'], size: { reward: [1, 4] }, filled: ['tips'] },
  tb_mrrw: {
    ids: [1, 96],
    between: { type: [0, 29] },
    filled: ['tips'],
    must: { 'have a goal': (row) => row.type === 0 || row.goal > 0, 'have at most three rewards': (row) => row.reward.length >= 2 && row.reward.length <= 6 },
    whole: {
      'have five chests': (rows) => rows.filter((row) => row.type === 0).length === 5,
      'give 100 activity points or more with all tasks': (rows) => rows.filter((row) => row.type).reduce((sum, row) => sum + row.reward[1], 0) >= 100,
    },
  },
  tb_mystery_shop: {
    between: { shiop_type: [1, 3] },
    size: { goods: [9, any] },
    must: { 'have a price and a limit for every good': (row) => equal(row.goods, row.cost) && row.limit.length * 2 === row.goods.length },
  },
  tb_name: { dense: true, rows: [39, any], filled: ['family_name', 'name_male', 'name_female'] },
  tb_open: {
    dense: true,
    rows: [25, 95],
    filled: ['icon', 'name', 'describe'],
    between: { condition: [1, 4] },
    must: {
      'open with the tutorial step that introduces it': (row) => {
        // Looks up the step by the id of the row and gives undefined for rows that no tutorial
        // step introduces. The steps do not follow the order of the ids: row 2 opens at step 45,
        // later than row 3 at step 33.
        const step = { 1: 24, 2: 45, 3: 33, 4: 51 }[row.id];
        // A missing step lets the row pass, and no real step is 0, so the short test is enough.
        // The other rows need both halves: with condition 1 but a different guide the feature
        // would open at another step than the one that presents it.
        return !step || (row.condition === 1 && row.guide === step);
      },
      'be open by the quest that leads to it': (row) => {
        // The latest quest by which the rows 5 to 10 may open. For example, row 6 must be open by
        // quest 8 and row 9 by quest 15. Other ids find nothing and pass.
        const quest = { 5: 2, 6: 8, 7: 12, 8: 25, 9: 15, 10: 20 }[row.id];
        // Only rows that open by a quest are measured, those with condition 2. Row 6 passes with
        // task 8 or less and fails with 9, since quest 8 would then lead to something still
        // closed. A row that opens in another way passes untested, so changing the condition also
        // switches this check off.
        return !quest || row.condition !== 2 || row.task <= quest;
      },
      'open with a city block, being the groups': (row) => row.id !== 12 || row.condition === 3,
      'name a building and its level': (row) => row.condition !== 4 || row.js_id.length === 2,
    },
  },
  tb_people: {
    ids: [1, 255],
    needs: [1],
    size: { pro: [3, 3] },
    must: { 'share out 100 percent in steps of 5': (row) => row.pro.reduce((sum, share) => sum + share, 0) === 100 && row.pro.every((share) => share % 5 === 0) },
  },
  tb_phb_comment: { dense: true, rows: [5, any], filled: ['good_word', 'medium_word', 'nomal_word'] },
  tb_phb_good: {
    filled: ['word'],
    must: {
      'have several lines joined by |': (row) => ![16, ...upTo(27, 20), ...upTo(40, 35), 107, 111, 119, 140, 285, 196].includes(row.id) || row.word.includes('|'),
      'have exactly two lines': (row) => ![140, 196].includes(row.id) || row.word.split('|').length === 2,
    },
    whole: { 'have the tips that tb_open names': (rows, { tb_open }) => tb_open.every(({ ts_id }) => !ts_id || rows.some((row) => row.id === ts_id)) },
  },
  tb_pingfen: { dense: true, rows: [20, any], filled: ['bili'] },
  tb_prize: {
    ids: [1, 20],
    needs: upTo(11),
    filled: ['name', 'describe', 'item'],
    must: {
      'have times of four digits': (row) => (row.id >= 6 && row.id <= 10) || [row.prize_time, row.nomination_time].every((time) => /^([01]\d|2[0-3])[0-5]\d$/.test(time)),
      'name the nominees 10 minutes before the ceremony or earlier': (row) => (row.id >= 6 && row.id <= 10) || minutes(row.prize_time) - minutes(row.nomination_time) >= 10,
    },
    whole: {
      'hold its daily ceremonies in rising order, the first and the last row among them': (rows) => {
        // An empty time marks a prize that has no daily ceremony. The rule on four digits exempts
        // the ids 6 to 10, so those rows may leave it out and do not disturb the order that is
        // tested next.
        const daily = rows.filter((row) => row.prize_time);
        // Compares objects, not values, so the first and the last row of the table must themselves
        // have a time. Times and ids both rise strictly: two ceremonies in the same minute fail,
        // and so does one after midnight, because 2330 is 1410 minutes and 0030 only 30. A new
        // ceremony therefore has to be inserted by its time and take an id that fits between its
        // neighbours.
        return daily[0] === rows[0] && daily.at(-1) === rows.at(-1) && rises(daily.map((row) => minutes(row.prize_time))) && rises(daily.map((row) => row.id));
      },
    },
  },
  tb_qrmb: { ids: [1, 192], every: { day: upTo(7) }, between: { type: [0, 29] }, filled: ['goal', 'tips'], size: { reward: [1, 4] } },
  tb_qrqd: {
    ids: [1, 255],
    size: { ...Object.fromEntries(upTo(13).map((day) => [`reward_${day}`, [1, 1]])), reward_14: [2, 2] },
    must: { 'end with a star': (row) => row.reward_14[0] >= 305 && row.reward_14[0] <= 504 },
  },
  tb_qy_duanweipaihang: { size: { rank: [1, 1], award: [1, 4] }, must: placesAlone<Row<'tb_qy_duanweipaihang'>>((row) => row.class) },
  tb_qy_guimo: { ids: [1, 31], rising: ['id', 'target'], filled: ['name'], size: { award: [1, 4] } },
  tb_qy_jianshe: {
    filled: ['name', 'picture', 'jz_picture'],
    between: { type: [0, 7], level: [1, 20] },
    every: { type: upTo(7, 0) },
    by: ['type'],
    rising: ['level'],
    size: { add_cost: [1, 5], add_atr: [1, any] },
    must: {
      'have the id 20 x type + level': (row) => row.id === 20 * row.type + row.level,
      'follow the level before it': (row, { rows }) => row.level === 1 || rows.some((other) => other.type === row.type && other.level === row.level - 1),
      'need a city block, except as the first level of the buildings 2, 3 and 4': (row) => row.dw_limt > 0 !== (row.level === 1 && [2, 3, 4].includes(row.type)),
    },
  },
  tb_qy_jingjichang: {
    dense: true,
    rows: [1, 31],
    climbing: ['grade'],
    filled: ['name', 'photo', 'describe', 'max_price', 'min_price', 'show'],
    between: { star: [1, 6] },
    size: { reward: [0, 5], condition: [1, any], myseself_place: [2, 2] },
    must: {
      'begin its conditions with a market value above 0': (row) => equal(row.condition, row.numerical) && row.condition[0] === 1 && row.numerical[0] > 0,
      'have one star more than the stage before, or begin a grade': (row, { index, rows }) => row.star === (rows[index - 1]?.grade === row.grade ? rows[index - 1].star + 1 : 1),
      'have prices that a 32-bit number holds exactly': (row) => [row.min_price, row.max_price].every((price) => Math.fround(price) === price),
    },
    whole: { 'have grades up to 8, the second from row 4 on': (rows) => rows.at(-1)!.grade >= 8 && rows[3]?.grade === 2 },
  },
  tb_qy_paihangbang: { dense: true, size: { rank: [1, 1], award: [1, 4] }, must: placesAlone<Row<'tb_qy_paihangbang'>>(() => 0) },
  tb_qy_shengchan: { ids: [1, 255], filled: ['target'], size: { award: [1, 1] } },
  tb_qy_word: {
    needs: [9, 10, 11, 18, 19],
    filled: ['word'],
    must: {
      'ask for values that the news has': (row) =>
        row.para
          .split('|')
          .every((name) =>
            [
              '',
              'id',
              'diff',
              'stockID',
              'time',
              'price',
              'count',
              'pName',
              'fName',
              'money',
              'blockID',
              'getDiff',
              'getPrice',
              'getCount',
              'getPName',
              'getStockName',
              'getStockStar',
              'getBlockName',
            ].includes(name),
          ),
    },
    whole: { 'tell of a rise and of a fall': (rows) => [0, 1].every((show) => rows.some((row) => row.class === 0 && row.show === show)) },
  },
  tb_qy_zhengjianhui: {
    dense: true,
    rows: [8, 8],
    filled: ['job'],
    size: { award: [1, 4] },
    must: { 'give one thing for congratulating': (row) => row.id !== 8 || row.award.length === 2 },
  },
  tb_rank_award: {
    between: { gear: [1, 30], type: [1, 5] },
    by: ['gear'],
    unique: ['type'],
    size: { award_1: [1, 3], award_2: [0, 3], award_3: [0, 3], award_4: [0, 3], award_5: [0, 3], award_6: [0, 3], award_7: [0, 3], award_8: [0, 3], award_show: [1, 3] },
    whole: { 'have a row for each block from 1 to 30 and category from 1 to 5': (rows) => rows.length === 150 },
  },
  tb_ranking_award: { dense: true, rows: [5, 5], size: { award1: [1, 4], award2: [1, 4], award3: [1, 4] } },
  tb_recharge: {
    dense: true,
    rows: [24, 255],
    filled: ['name', 'cost'],
    must: {
      'be a first-recharge offer if it is 8 to 12, and only then': (row) => (row.type === 2) === [8, 9, 10, 11, 12].includes(row.id),
      'be a card if it is 16, 17, 18 or 24, and only then': (row) => (row.type === 3) === [16, 17, 18, 24].includes(row.id),
      'have one to five rewards a week': (row) =>
        row.type !== 2 ||
        [row.reward1, row.reward2, row.reward3, row.reward4, row.reward5, row.reward6, row.reward7, row.reward8].every((reward) => reward.length >= 2 && reward.length <= 10),
    },
  },
  tb_refit: {
    dense: true,
    size: { cost: [0, 1] },
    climbing: ['lim_jinjie'],
    must: { 'cost coatings, and nothing at the top': (row, { index, rows }) => (index === rows.length - 1 ? !row.cost.length : row.cost[0] === 1017) },
  },
  tb_robot: { needs: upTo(100), filled: ['playerId'], size: { trophy_info: [5, 5], ticket_info: [6, 6] } },
  tb_rw: {
    ids: [1, 32],
    filled: ['task'],
    size: { target: [4, 4], add_jf: [4, 4] },
    must: {
      'have at most three rewards, four without points': (row) =>
        [row.rw_award1, row.rw_award2, row.rw_award3, row.rw_award4].every((reward, stage) => reward.length <= (row.add_jf[stage] ? 6 : 8)),
    },
  },
  tb_shengwang: {
    dense: true,
    size: { cost: [1, 1], award: [1, 1] },
    whole: { 'have a row for every purchase that a VIP level allows': (rows, { tb_vip }) => tb_vip.every((level) => level.mxhz_buy <= rows.length) },
  },
  tb_shoot_play: { every: { class: upTo(4, 0) }, size: { play: [1, 28] }, must: { 'add up to its gains': (row) => row.play.reduce((sum, gain) => sum + gain, 0) === row.add } },
  tb_shop: {
    ids: [1, 100],
    needs: [1, 3, 4, 5],
    filled: ['goods'],
    must: {
      'have a limit for each of the 15 VIP levels, or none': (row) => [0, 15].includes(row.limit.length),
      'have a price': (row) => row.cost > 0 || row.first_cost.length > 0,
      'have 6 prices when its purchases are limited': (row) => !row.limit.length || row.first_cost.length === 12,
    },
  },
  tb_shouchong: { needs: [1], size: { reward: [1, 5] } },
  tb_skill: {
    dense: true,
    filled: ['name', 'nature', 'cost'],
    must: { 'add the gains of its skill so far': (row, { index, rows }) => row.add_nature === row.nature + (index % (rows.length / 5) ? rows[index - 1].add_nature : 0) },
    whole: { 'have equally many levels for the five skills': (rows) => rows.length % 5 === 0 },
  },
  tb_skin: { dense: true, rows: [1, 32], filled: ['name', 'figure', 'quality'], size: { cailiao: [0, 4] }, between: { add_type: [1, 2] } },
  tb_sociaty: {
    dense: true,
    filled: ['exp', 'limit_exp'],
    between: { people_quantity: [1, 50] },
    size: { job: [3, 3], skill_lv: [5, 5] },
    climbing: ['people_quantity', 'task_lv'],
    must: {
      'open science from the start': (row) => row.skill_lv[0] > 0,
      'keep its posts': (row, { index, rows }) => !index || row.job.every((post, place) => post || !rows[index - 1].job[place]),
    },
  },
  tb_sponsor: { filled: ['name', 'photo', 'real_photo'], must: { 'give something or tell of its effect': (row) => row.reward_show.length > 0 || row.describe_0 !== '' } },
  tb_star: {
    dense: true,
    rows: [67, 100],
    filled: ['figure', 'action_zoom', 'name', 'icon', 'tips', 'item_id'],
    between: { stars: [3, 6], course_name: [0, 5], shenzao_attr_type: [0, 4] },
    every: { stars: [3, 4, 5, 6] },
    size: { base: [4, 4], attr: [1, 4], label: [0, 6], shenzao_attr_type: [4, 4] },
    must: {
      'have two names to choose from': (row) => row.random_name.split('|').length > 1,
      'raise attributes that it has with its car': (row) => [row.major_attr, row.fu_attr].every((type) => firsts(row.attr).includes(type)),
      'be listed in its bonds': (row, { tables }) => row.groups.every((id) => tables.tb_group.find((group) => group.id === id)?.lottery.includes(row.id) ?? true),
      'be signed with a contract': (row) => row.id === 1 || row.id === 41 || (row.article > 0 && row.cost > 0),
    },
  },
  tb_star_advance: {
    filled: ['cost'],
    size: { attr: [2, 2], attr_all: [2, 2] },
    whole: {
      'have 25 stages for every star that can be signed': (rows, { tb_star }) => {
        // Collected once for the table, because the next line asks for 25 ids per star. Searching
        // all rows for each of them would take far longer.
        const ids = new Set(rows.map((row) => row.id));
        // Ids are laid out in blocks of 25 per star, with stages counted from 1: star 2 has 26 to
        // 50 and star 3 has 51 to 75. Star 1 would own 1 to 25 but cannot be signed, so its block
        // may stay empty. Only missing ids are noticed, so extra rows do no harm, but a different
        // number of stages would shift the ids of every later star.
        return tb_star.every((star) => star.id === 1 || upTo(25).every((stage) => ids.has((star.id - 1) * 25 + stage)));
      },
    },
  },
  tb_star_fee: { whole: { 'have a row for every star level in use': (rows, { tb_jiequ }) => rows.length >= Math.max(0, ...tb_jiequ.map((block) => block.man_lv)) } },
  tb_star_jijin: {
    every: { star_type: [1] },
    size: { reward: [7, 7] },
    must: { 'sell a star': (row, { tables }) => !tables.tb_item.length || tables.tb_item.some((item) => item.id === row.star_id && item.type === 2) },
  },
  tb_star_level: {
    dense: true,
    rows: [1, 998],
    whole: { 'have a row for every star level that can be trained': (rows, { tb_jiequ }) => tb_jiequ.every((block) => block.man_lv <= rows.length) },
  },
  tb_star_skill: {
    dense: true,
    filled: ['name', 'icon', 'tips'],
    needs: [29],
    between: { number: [1, 2] },
    size: { skill_val_3: [3, 3], skill_val_4: [3, 3] },
    must: { 'do something, which src/game/data/film/starSkills.ts says': ({ id }) => id <= starSkills.length },
  },
  tb_star_tips: { filled: ['tips'] },
  tb_star_title: {
    filled: ['title', 'quality'],
    must: { 'begin its tier at the stages 5, 10, 15, 20 and 23': (row) => row.quality === 1 + [5, 10, 15, 20, 23].filter((stage) => row.id >= stage).length },
  },
  tb_streng: {
    dense: true,
    rows: [260, 260],
    filled: ['hz_id', 'name', 'icon'],
    between: { hz_id: [1, 6], star: [0, 4] },
    must: {
      'count its steps from 0': (row) => row.streng_id === row.id - 1,
      'cost prestige first': (row, { index, rows }) => index === rows.length - 1 || row.ascend === 1 || row.cost[0] === 1044,
      'ask for lucky charms in a special step': (row) => !row.special_cost.length || row.special_cost[0] === 1045,
    },
  },
  tb_talent: { filled: ['name', 'icon', 'tips'] },
  tb_target: { size: { reward_1: [1, 4], reward_2: [1, 4], reward_3: [1, 4], reward_4: [1, 4], reward_5: [1, 4] }, needs: upTo(30, 3) },
  tb_task: {
    dense: true,
    rows: [50, 50],
    filled: ['describe'],
    between: { type: [0, 31], big_type: [0, 11] },
    size: { reward: [1, 4], part: [1, 1] },
    must: {
      'lead to the place where it is done, or to films and stars as long as that is closed': (row) => {
        // Maps the id of a task to the big_type it should lead to. The keys are positions in the
        // fixed list of 50 tasks, so moving a task to another id means moving its entry here as
        // well.
        const place = { 1: 0, 2: 0, 25: 0, 8: 1, 10: 1, 11: 1, 12: 1, 15: 7, 30: 7, 20: 8, 35: 8, 7: 3, 14: 3, 19: 3, 24: 3, 29: 3, 34: 3, 42: 6 }[row.id];
        // Compares with undefined because 0 is a real place and a plain truth test would skip
        // those tasks. Task 8 passes with its own place 1 and also with 0, 2 or 4 as a detour, but
        // not with 3. Tasks 1 and 2 get no detour and must have exactly 0. A task without an entry
        // passes with whatever big_type it has.
        return place === undefined || row.big_type === place || (row.id > 2 && [0, 2, 4].includes(row.big_type));
      },
    },
  },
  tb_task_award: {
    dense: true,
    rows: [4, 255],
    filled: ['factor'],
    size: { award: [1, 4] },
    must: { 'need a higher score than the chest before': (row, { index, rows }) => index % 4 === 0 || row.factor > rows[index - 1].factor },
    whole: { 'have four chests for every task level': (rows) => rows.length % 4 === 0 },
  },
  tb_tglevel: { dense: true, rows: [6, 11], climbing: ['jifen'], size: { award: [1, 3] } },
  tb_tonggao: {
    ids: [1, 255],
    filled: ['name', 'time', 'posters'],
    every: { stars: upTo(5) },
    between: { stars: [1, 5], star: [1, 4], type: [0, 2], age: [0, 2], country: [0, 3], sex: [0, 2] },
    must: {
      'have a name without _ , and %': (row) => !/[_,%]/.test(row.name),
      'have at most four rewards, with its contract and dollars': (row) => row.reward.length / 2 + (row.contract ? 1 : 0) + 1 <= 4,
    },
  },
  tb_type_exp: { dense: true, rows: [1, 30], filled: ['photo'], climbing: ['exp'] },
  tb_version: {
    dense: true,
    filled: ['title', 'notice'],
    must: { 'have days like 2030-1-31': (row) => [row.begin_time, row.end_time].every((day) => /^\d{4}-\d{1,2}-\d{1,2}$/.test(day)) },
  },
  tb_vip: {
    dense: true,
    rows: [15, 15],
    filled: ['book_number', 'vip_integra', 'qiye_common_time1', 'qiye_common_time2', 'qiye_special_time1', 'qiye_special_time2', 'qiye_special_time3'],
    rising: ['vip_integra'],
    climbing: ['dollars_buy', 'mxhz_buy', 'wpdj_PK', 'notice_refresh', 'xcb_gwsx', 'group_invest', 'task_amount', 'game_goods_star'],
    size: { lim_driver: [3, 3], light_buy: [4, 4], qiye_special_time: [3, 3], qiye_special_effect: [2, 2], pve_vip: [4, 4], vip_gift: [1, 5] },
    must: {
      'repeat its level in vip_level': (row) => row.vip_level === row.id,
      'have price lists that never get shorter': (row, { index, rows }) =>
        !index ||
        (['qiye_common_time1', 'qiye_common_time2', 'qiye_special_time1', 'qiye_special_time2', 'qiye_special_time3'] as const).every(
          (list) => row[list].length >= rows[index - 1][list].length,
        ),
    },
  },
  tb_wpdjpz: { needs: [1], size: { pk_consume: [1, 1], f5_consume: [1, 1] }, must: { 'cost market tickets and diamonds': (row) => row.pk_consume[0] === 50 && row.f5_consume[0] === 1 } },
  tb_wpdjrank: {
    dense: true,
    rows: [2, 255],
    rising: ['rank_score'],
    filled: ['rank_name', 'rank_icon1', 'rank_icon2', 'rank_diff'],
    between: { all_star: [0, 5] },
    size: { rank_reward: [0, 4] },
    whole: { 'begin at 0 points': (rows) => rows[0].rank_score === 0 },
  },
  tb_wpdjscore: {
    size: { rank_reward: [1, 4] },
    whole: { 'have the places 1, 2 and 3 alone and leave no gap': (rows) => bands(rows.map((row) => [row.rank_first, row.rank_over])) && rows[2]?.rank_over === 3 },
  },
  tb_wpdjzt: {
    filled: ['name'],
    size: { star_add: [2, 2] },
    must: { 'ask for one or two things': (row) => [1, 2].includes([row.country, row.age, row.star_type, row.sex].filter(Boolean).length) },
  },
  tb_wyzs_time: {
    dense: true,
    rows: [4, 4],
    filled: ['award'],
    whole: {
      'open its windows at 8, one after the other': (rows) =>
        rows[1]?.start_time === 8 && rows.slice(1).every((row, index) => row.ent_time > row.start_time && (!index || row.start_time >= rows[index].ent_time)),
    },
  },
  tb_xcb_config: {
    needs: [1],
    filled: ['invest_recovery', 'recovery', 'buy_number', 'buy_tzcost'],
    size: { buy_tz: [15, 15] },
    must: { 'have a price for every negotiation': (row) => row.buy_cost.length === row.buy_times },
  },
  tb_xhyc: {
    filled: ['gym_name', 'gym_page', 'ditu', 'session', 'award_time'],
    between: { level_type: [1, 8], gym_star: [0, 6], star_limit: [1, 5] },
    size: { goods_award: [0, 4] },
    whole: {
      'have 6 or 10 kinds of venue in every level, numbered in order, of 5 rows or more each': (rows) =>
        [...new Set(rows.map((row) => row.level_type))].every((level) => {
          // Keeps one entry per row of this level, repeats included, since the count of rows per
          // kind is needed two lines further on. The table order is kept too.
          const kinds = rows.filter((row) => row.level_type === level).map((row) => row.gym_type);
          // A Set keeps the order in which values first appear. If a row of kind 3 stands before
          // the first one of kind 2, this gives 1, 3, 2, and the numbering test below fails.
          const order = [...new Set(kinds)];
          // The kinds must be 1, 2, 3 and so on up to 6 or 10, each with five rows or more, so a
          // level has at least 6 * 5 = 30 or 10 * 5 = 50 rows. Only first appearances are ordered:
          // later rows of a kind may stand among those of another. A level with 7 kinds fails even
          // when each is complete.
          return [6, 10].includes(order.length) && order.every((kind, index) => kind === index + 1 && kinds.filter((other) => other === kind).length >= 5);
        }),
    },
  },
  tb_xhycconfig: {
    needs: [1],
    filled: ['consume', 'zd_limit', 'buy_cost'],
    between: { up_limit: [1, 8] },
    size: { kw_limit: [5, 5], buy_zd: [15, 15] },
    must: {
      'open higher tours with higher blocks': (row) => rises(firsts(row.level_limit)) && rises(seconds(row.level_limit)),
      'never sell fewer attempts to a higher VIP level': (row) => row.buy_zd.every((count, place) => !place || count >= row.buy_zd[place - 1]),
    },
  },
  tb_xzrw: {
    dense: true,
    rows: [5, 5],
    size: { task_number: [1, any], xz_award: [1, 4] },
    must: { 'show four rewards in its overview': (row) => row.id > 1 || row.xz_award.length === 8 },
  },
  tb_yqhl: { dense: true, rising: ['number'], size: { reward: [1, 1] } },
  tb_yueka: { dense: true, rows: [3, 3], filled: ['privilege_2'] },
  tb_yxtz: {
    dense: true,
    rows: [1, 255],
    filled: ['invest_limit', 'yx_name', 'yx_picture', 'add_money', 'star_score'],
    size: { invest_cost: [1, 1], buy_award: [1, 5] },
    climbing: ['dw_limit'],
    must: { 'be paid in dollars': (row) => row.invest_cost[0] === 2 },
  },
};
