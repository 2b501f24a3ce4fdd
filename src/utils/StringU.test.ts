/*
 * Checks placeholders, address coding, query parameters and time masks, with odd input in each
 * group.
 */
import { expect, it, vi } from 'vitest';
import { StringU } from './StringU';

it('fills placeholders one after the other, or all at once', () => {
  // In the third case {0} becomes {1}, which the next value then fills; substitute1 leaves such a
  // value alone.
  const filled = [
    StringU.substitute('{0}/{1}', 3),
    StringU.substitute('{1}{0}', ['a', 'b']),
    StringU.substitute('{0} {1}', '{1}', 'x'),
    StringU.substitute('{0}', '$& $1'),
    StringU.substitute(null, 1),
    StringU.substitute1('{0} {01} {2}', '{1}', 0.1),
  ];
  expect(filled).toEqual(['3/{1}', 'ba', 'x x', '$& $1', '', '{1} 0.1 {2}']);
});

it('codes and decodes for addresses, whatever players write', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // The apostrophe first becomes %27, whose percent sign is then coded as %25.
  expect(StringU.encodeURIComponent("it's 影")).toBe('it%2527s%20%E5%BD%B1');
  expect(StringU.encodeURIComponent('\ud83d')).toBe('%EF%BF%BD');
  expect(['%E5%BD%B1', '100%', '%E5'].map(StringU.decodeURIComponent)).toEqual(['影', '100%', '%E5']);
});

it('finds parameters of an address', () => {
  const address = 'http://game/?Log=3&x=a=b&alone&__proto__=1';
  // A piece without an equals sign is stored under the empty name, so asking for '' finds "alone".
  expect(['LOG', 'x', 'none', '', '__proto__'].map((name) => StringU.getParameter(address, name))).toEqual(['3', 'a=b', '', 'alone', '1']);
  expect(StringU.getParameter('x=1', 'x')).toBe('1');
});

it('writes times into masks', () => {
  const date = new Date(2019, 7, 30, 9, 5, 7, 42);
  // Each letter fills its first run only, so the last mm stays.
  expect(StringU.formatDate(date, 'yyyy-M-dd h:mm:ss q S mm')).toBe('19-8-30 9:05:07 3 42 mm');
  expect(StringU.formatDiff(((2 * 24 + 3) * 60 + 4) * 60_000, 'd hh mm ss')).toBe('2 03 04 00');
  expect(StringU.formatDiff(0)).toBeNull();
});
