/*
 * Holds isDecent to sample names that must pass and others that must not.
 */
import { expect, it } from 'vitest';
import { isDecent } from './words';

it('lets everyday sentences pass, and no abuse, however it is written', () => {
  const everyday = [
    '妈妈的味道',
    '我妈的生日',
    '我妈妈的票房',
    '他妈妈来了',
    '其他妈妈都说好',
    '昨天体操你看了吗',
    '曹操你选谁',
    '眼保健操你做了吗',
    '其他妈咪',
    '姨妈的红包',
    '参加微信群的举手',
    'Push it!',
    '👨‍👩‍👧 一起看',
  ];
  const abuse = ['操你妈', '去你妈的', '他妈的', '真 他-妈 烂', 'ＦＵＣＫ', 's.h.i.t', '加微信领钻石', '体操，操你', '官方客服', 'a\u200bb'];
  // Both filters keep the misjudged texts, so a failure shows them.
  expect([everyday.filter((line) => !isDecent(line)), abuse.filter(isDecent)]).toEqual([[], []]);
});
