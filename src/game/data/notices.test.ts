/*
 * Checks at which second notices appear and vanish, and their order.
 */
import { expect, it } from 'vitest';
import { currentNotices } from './notices';
import { Template } from './Template';

it('shows notices from their first day to a minute before the end of their last', () => {
  const notice = (id: number, begin_time: string, end_time: string) => ({ id, title: '', notice: '', begin_time, end_time });
  // The third begins on a date without a day, so it never shows.
  Template.setData({ tb_version: [notice(1, '2019-3-20', '2019-3-22'), notice(2, '2019-3-22', '2019-4-1'), notice(3, '2019-3', '2019-4-1')] } as never);
  const at = (...time: [number, number, number, number, number, number]) => currentNotices(new Date(...time).getTime() / 1000).map(({ id }) => id);
  // Months count from 0, so 2 is March; midnight itself is still too early, and later rows come
  // first.
  expect([at(2019, 2, 20, 0, 0, 0), at(2019, 2, 20, 0, 0, 1), at(2019, 2, 22, 23, 58, 59), at(2019, 2, 22, 23, 59, 0)]).toEqual([[], [1], [2, 1], [2]]);
});
