/*
 * Checks that no two stars share cut, fall, beard, hair colour and marks at once; skin, iris,
 * clothes and mood do not count as differences.
 */
import { expect, it } from 'vitest';
import { STARS } from '../stars';
import { lookOf } from './faces-look';

it('gives every star a face of its own', () => {
  const seen = new Map<string, string>();
  const alike = STARS.flatMap((star) => {
    const { cut, fall, beard, hair, marks } = lookOf(star);
    const key = [cut, fall, beard, hair, ...marks].join(' ');
    const twin = seen.get(key);
    seen.set(key, star.name);
    return twin ? [`${twin} and ${star.name}`] : [];
  });
  expect(alike).toEqual([]);
});
