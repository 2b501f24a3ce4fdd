/*
 * Checks how texts are broken into lines, without a browser's canvas: a stand-alone measure gives
 * each letter a fixed width, so every expected break can be worked out by hand. Most tests go
 * through a helper that calls layOut and joins what shares a baseline into one string; two call
 * writeBreaks, which always makes even lines. Names to keep whole and the global Intl outlast a
 * test, so whoever changes them restores them when it finishes.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { keepWhole } from './breaks';
import { layOut, writeBreaks, type Piece } from './lines';
import type { Look } from './look';

/**
 * Line breaking reads nothing but the size; at 10, a line of letters is 12.5 high.
 */
const look = { size: 10 } as Look;
/** Latin letters are half as wide as Chinese ones. */
const widthOf = (text: string) => [...text].reduce((sum, letter) => sum + (letter === '\u200d' ? 0 : letter < '\u2000' ? 5 : 10), 0);
const lines = (pieces: Piece[], width?: number, even?: boolean, height?: number) => {
  // Pieces of one line share their y, and a Map keeps the order in which lines came.
  const rows = new Map<number, string>();
  for (const { y, text, picture } of layOut(pieces, { width, height, even, widthOf }).placed) rows.set(y, (rows.get(y) ?? '') + (picture ? '#' : text));
  return [...rows.values()];
};

test.each([
  ['Chinese breaks anywhere', '今天拍什么电影', 40, ['今天拍什', '么电影']],
  ['no line starts with a closing sign', '今天开机，大卖', 40, ['今天开', '机，大卖']],
  ['no line ends with an opening one', '我们看《夜城》吧', 40, ['我们看', '《夜城》', '吧']],
  ['words and numbers stay whole', '获得 12,345 金币', 40, ['获得', '12,345', '金币']],
  ['a number keeps its unit', '票房收入100万元', 60, ['票房收入', '100万元']],
  ['no letter stands alone on the last line', '就这样吧，明天见！', 80, ['就这样吧，', '明天见！']],
  ['a word longer than a line is cut', 'abcdefghij好', 30, ['abcdef', 'ghij好']],
  ['spaces at the start of a text indent it', '　　导演你好', 40, ['　　导演', '你好']],
  ['line breaks and empty lines stay', 'a\n\nb', undefined, ['a', '', 'b']],
  ['a family of faces is one letter', '好👨‍👩‍👧好', 35, ['好', '👨‍👩‍👧', '好']],
])('%s', (_, text, width, expected) => {
  // An empty line places no piece and so yields no row: blanks are dropped on both sides.
  expect(lines([{ text, look }], width).filter(Boolean)).toEqual(expected.filter(Boolean));
});

test('even lines are about equally long, no more than they were, and end behind a sign, or at least behind a word', () => {
  const rows = (text: string, even = true) => lines([{ text, look }], 70, even);
  expect(rows('今天拍什么电影，大卖', false)).toEqual(['今天拍什么电', '影，大卖']);
  // In the fourth text, 20 and 70 pixels would cost 2 × (25/70)², about 0.26; 40 and 50 cost 0.01
  // plus 0.18 for ending behind a word, and win.
  expect(['今天拍什么电影呀', '就要开始了大家快来', '好，大家一起完成吧', '嗯，大家早一点来吧', '好呀'].map((text) => rows(text))).toEqual([
    ['今天拍什么', '电影呀'],
    ['就要开始了', '大家快来'],
    ['好，大家', '一起完成吧'],
    ['嗯，大家', '早一点来吧'],
    ['好呀'],
  ]);
});

test.each([
  ['a word that the dictionary has only in part', '推荐信还不够，去宣传部处理公文吧', 110, ['推荐信还不够，', '去宣传部处理公文吧']],
  ['a number and what it counts', '有人卖出6600股吃火锅去', 70, ['有人卖出', '6600股吃火锅去']],
  ['the name of a star', '签下林遇鹿合同', 50, ['签下林遇鹿', '合同']],
  ['a title', '你的新片《月亮欠我一个你》大卖啦', 130, ['你的新片', '《月亮欠我一个你》大卖啦']],
  ['a title with a sign in it', '大家看完《千与千寻：归来》，决定先睡三天', 130, ['大家看完', '《千与千寻：归来》，', '决定先睡三天']],
  ['what somebody has set apart with a space', '爱情公寓 大电影', 50, ['爱情公寓', '大电影']],
])('even lines keep together %s', (_, text, width, expected) => {
  keepWhole(['林遇鹿']);
  // The list belongs to the module, and would change the breaks of later tests.
  onTestFinished(() => keepWhole([]));
  expect(lines([{ text, look }], width, true)).toEqual(expected);
});

test('even lines are one more where a word would break and the height allows it', () => {
  // Three lines need 3 × 12.5 = 37.5: 38 has room for them, 37 falls back to two.
  const rows = (height: number) => lines([{ text: '在操场上看电影，带上爆米花', look }], 70, true, height);
  expect([rows(25), rows(37), rows(38)]).toEqual([
    ['在操场上看电', '影，带上爆米花'],
    ['在操场上看电', '影，带上爆米花'],
    ['在操场上', '看电影，', '带上爆米花'],
  ]);
});

test('where a browser knows no words, even lines end behind a sign or anywhere', () => {
  // Without words, each place not behind a sign costs the same 0.18 here, so equal length decides:
  // 40 and 40.
  vi.stubGlobal('Intl', {});
  onTestFinished(() => void vi.unstubAllGlobals());
  expect(['今天拍什么电影呀', '今天休息，明天拍戏'].map((text) => writeBreaks(text, look, { width: 70, widthOf }))).toEqual([
    '今天拍什\n么电影呀',
    '今天休息，\n明天拍戏',
  ]);
});

test('a text that is written letter by letter knows its even lines before', () => {
  expect(writeBreaks('今天拍什么电影呀\n\n好呀', look, { width: 70, widthOf })).toBe('今天拍什么\n电影呀\n\n好呀');
});

test('a word of several looks stays whole', () => {
  // A copy is another look, though it measures the same.
  const bold = { ...look };
  expect(
    lines(
      [
        { text: '新 Vel', look },
        { text: 'mora', look: bold },
      ],
      45,
    ),
  ).toEqual(['新', 'Velmora']);
});

test('a row of pictures stays whole', () => {
  const picture = { skin: 'star' as never, width: 10, height: 10 };
  const star = { text: '', look, picture };
  // Three stars are one unit of 30; behind 30 of letters they exceed 50, so all move down.
  expect(lines([{ text: '当前有', look }, star, star, star, { text: '通告', look }], 50)).toEqual(['当前有', '###通告']);
});

test('pictures and letters of other sizes make their line higher and share its middle', () => {
  const picture = { skin: 'gem' as never, width: 30, height: 40 };
  const { width, height, placed } = layOut(
    [
      { text: '一', look },
      { text: '', look, picture },
      { text: '\n二', look },
    ],
    { widthOf, align: 'right' },
  );
  expect([width, height]).toEqual([40, 52.5]);
  expect(placed.map(({ x }) => x)).toEqual([0, 10, 30]);
});
