/*
 * Gathers each distinct bracketed word of the chat lines and compares the unknown ones with an
 * empty list, so a failure prints them.
 */
import { expect, it } from 'vitest';
import { CHATTER } from './chatter';
import { tb_expression } from './tables/social';

it('puts only words into brackets that the chat shows as faces', () => {
  const lines = Object.values(CHATTER).flat();
  const written = new Set(lines.flatMap((line) => line.match(/\[.*?\]/g) ?? []));
  expect([...written].filter((word) => !tb_expression.some((face) => face.word === word))).toEqual([]);
});
