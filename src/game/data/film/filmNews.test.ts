/*
 * Checks the press, audience and cinema rules of filmNews at their limits. Picking a text or a
 * tone and splitting the cinema text work on plain arguments, while the audience comments draw on
 * tables that the second test fills anew for each case.
 */
import { expect, test } from 'vitest';
import { audienceComments, cinemasOf, newsText, toneOf } from './filmNews';
import { Template } from '../Template';

test('the press and the audience speak as the film deserves', () => {
  const finished = (score: number) => newsText(1, { score, type: 1 });
  const running = (type: number) => newsText(2, { score: 10, type });
  expect([[4.5, 5, 7, 7.5].map(finished), [2, 3, 4, 5].map(running)]).toEqual([
    [35, 36, 36, 37],
    [38, 39, 39, 40],
  ]);
  expect([7, 6.9, 3, 2.9].map(toneOf)).toEqual(['good_word', 'medium_word', 'medium_word', 'nomal_word']);
});

test('nobody writes twice, and fewer write where there are fewer', () => {
  const people = (count: number) => Array.from({ length: count }, (_, index) => ({ id: index + 1, family_name: `${index}`, name_male: '', name_female: '' }));
  const words = (count: number) => people(count).map(({ id }) => ({ id, good_word: `${id}`, medium_word: '', nomal_word: '' }));
  const commentsOf = (names: number, texts: number) => {
    // Equal bounds take the chance out of the counts: 5 percent of 1050 is 52.5, floored to 52,
    // and 1 percent gives 10.
    Template.setData({
      tb_name: people(names),
      tb_phb_comment: words(texts),
      tb_config: [{ id: 1, excellent: [5, 5], comment: [1, 1], transmit: [0, 0] }],
    } as never);
    return audienceComments({ score: 9, total_box_office: 1050 });
  };
  const five = commentsOf(6, 5);
  expect([new Set(five.map(({ name }) => name)).size, new Set(five.map(({ rate }) => rate)).size, five[0]]).toMatchObject([
    5,
    5,
    { zan: 52, ping: 10, zhuan: 0 },
  ]);
  // The shorter table sets the number: three texts serve three of the six names, and no names mean
  // no comments.
  expect([commentsOf(6, 3).length, commentsOf(2, 5).length, commentsOf(0, 5).length]).toEqual([3, 2, 0]);
});

test('cinemas come in threes', () => {
  const cinemas = (clear_icon: string) => cinemasOf({ clear_icon }).map(({ picture, quality, name }) => [picture, quality, name]);
  expect([cinemas('a|3|甲|b|4|乙'), cinemas('')]).toEqual([
    [
      ['a', 3, '甲'],
      ['b', 4, '乙'],
    ],
    [],
  ]);
});
