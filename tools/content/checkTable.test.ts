/*
 * Hands rows with known mistakes to the checker and compares its complaints, as lines and in their
 * order, with those expected. One test breaks kinds and references, the next the limits of single
 * tables, which are looked at only when the first pass finds nothing. The last sends texts through
 * writing and reading.
 */
import { expect, it } from 'vitest';
import type { TableName } from '../../content/tables/rows';
import { L } from '../../src/utils/L';
import { checkTable } from './checkTable';
import type { WrittenRow } from './checkTable';
import { completeTables } from './tables';
import { textLines } from './texts';

/**
 * Empty parts drop out of a line: a missing id or column, but also the id 0, so lines about that
 * row begin with the column.
 */
function problems(table: TableName, rows: WrittenRow[], others: [TableName, WrittenRow[]][] = []): string[] {
  const found: string[] = [];
  checkTable(table, rows, completeTables(new Map([[table, rows], ...others])), (id, column, what) => found.push([id, column, what].filter(Boolean).join(' ')));
  return found;
}

it('names rows whose values are not what their columns hold', () => {
  const rows: WrittenRow[] = [{ id: 1, name: '合影', need_collection: [1, 9], add_att: [0] }, { id: 1, name: 5, need_collection: 3 }, { id: 0, nmae: 'x', add_att: [0, NaN] }];
  expect(problems('tb_colleciton_group', rows, [['tb_collection', [{ id: 1 }]]])).toEqual([
    '1 need_collection names row 9 of tb_collection, which does not exist',
    '1 add_att has 1 numbers, which makes no groups of 2',
    '1 id is that of another row too',
    '1 name must be a text, not 5',
    '1 need_collection must be a list, not 3',
    'id must be a whole number above 0, or nobody finds the row',
    'nmae is no column of this table',
    'add_att must be a number, not NaN',
  ]);
});

it('names rows that break a rule of their table', () => {
  // The stars become 0, 6 and 12; the first rank_diff is 0, which counts as empty.
  const ranks = [0, 10, 10].map((rank_score, index) => ({ id: index + 1, rank_score, rank_name: '新人', rank_icon1: 'a', rank_icon2: 'b', all_star: 6 * index, rank_star: 0, rank_reward: [], rank_diff: index, rank_float: 1, rank_base: 1 }));
  expect(problems('tb_wpdjrank', ranks)).toEqual(['1 rank_diff must not be empty', '2 all_star must be 0 to 5, not 6', '3 all_star must be 0 to 5, not 12', '3 rank_score must be above the 10 of row 2']);
  // 50, 52 and 5 make 107, and 52 is no multiple of 5, yet the rule complains once.
  const people = [{ id: 2, pro: [50, 52, 5] }];
  expect(problems('tb_people', people)).toEqual(['lacks the rows 1, for which the game asks', '2 must share out 100 percent in steps of 5']);
});

it('writes texts that the game reads back as they were', () => {
  const texts = new Map([[2, 'a:b\nc'], [1, '\r\n服']]);
  L.loadLangs(textLines(texts));
  expect(([1, 2] as const).map((id) => L.GetLang(id))).toEqual([texts.get(1), texts.get(2)]);
});
