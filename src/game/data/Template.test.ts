/*
 * Checks lookups by id in searched and in id-placed tables, on one shared Template whose state
 * carries over from step to step.
 */
import { afterAll, expect, it } from 'vitest';
import { textBlock } from '../../../tools/content/textBlock';
import { EngineOverwrite } from './EngineOverwrite';
import { Template } from './Template';

afterAll(() => Template.setData({} as never));

it('finds rows by id, in some tables without a search', () => {
  expect(Template.getConfigTempById(1)).toBeNull();
  EngineOverwrite.do();
  const rows = [{ id: 4, name: 'a' }, { id: 0 }, { id: 4, name: 'b' }, { id: 7 }];
  Template.load(textBlock(JSON.stringify({ tb_item: rows, tb_star: rows, tb_area: [{ id: 1, area: "it's" }] }).replace("'", "\\'")));
  // Id 4 comes twice: the search in tb_star stops at the first row, while in tb_item the later one
  // overwrites place 4.
  expect([Template.getStarTempById(4)?.name, Template.getItemTempById('4')?.name, Template.getAreaTempById(1)?.area]).toEqual(['a', 'b', "it's"]);
  expect([0, -3, 9, 'x'].flatMap((id) => [Template.getStarTempById(id), Template.getItemTempById(id)])).toEqual(Array(8).fill(null));
  expect([Template.data.tb_item.length, 3 in Template.data.tb_item]).toEqual([8, false]);

  // The list kept by id outlives new data: row 4 is replaced, row 7 stays.
  Template.setData({ tb_item: [{ id: 4, name: 'c' }] } as never);
  expect([Template.getItemTempById(4)?.name, Template.getItemTempById(7)?.id, Template.getStarTempById(4)]).toEqual(['c', 7, null]);
});
