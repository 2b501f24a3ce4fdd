import { expect, it } from 'vitest';
import { tb_star } from '../tables/stars';
import { sounds } from './sounds';

it('every star has a voice', () => {
  expect(tb_star.filter((star) => !(star.sounds! in sounds)).map(({ name }) => name)).toEqual([]);
});
