import { expect, test } from 'vitest';
import { posterTitle } from './posterTitle';

test.each([
  ['哑巴歌王', '哑巴歌王'],
  ['失忆请谨慎恋爱', '失忆请\n谨慎恋爱'],
  // Nobody knows a word in it, or none ends near enough to the middle.
  ['ABCDEFGHIJKLMNOP', 'ABCDEFGH\nIJKLMNOP'],
])('the title %s stands on its poster in whole words', (title, lettering) => expect(posterTitle(title)).toBe(lettering));
