/*
 * Checks the texts that EnumToString makes of numbers, names, places and chat lines, with the
 * words of the game and two small tables. Each row of cases names a method, its calls and their
 * results in the same order. The tests after it cover merged servers and markup.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { words } from '../../../content/texts/words';
import { L } from '../../utils/L';
import { EnumToString } from './EnumToString';
import { Template } from './Template';
import type { TableData } from './Template';

beforeAll(() => {
  L.loadLangs(
    Object.entries(words)
      .map((entry) => entry.join(':'))
      .join('\r\n'),
  );
  // 33 words are one more than there are pictures, so [笑32], at index 32, has none. The index
  // picks the picture, not the id, which is one higher.
  const tb_expression = Array.from({ length: 33 }, (_, face) => ({ id: face + 1, word: `[笑${face}]` }));
  Template.setData({ tb_expression, tb_area: [{ id: 1, area: '华东', save: '上海|江苏' }] } as unknown as TableData);
});
// The flag is static and would change the names in later tests.
afterEach(() => void (EnumToString.isMerge = false));

// prettier-ignore
it.each<[keyof typeof EnumToString, unknown[][], unknown[]]>([
  ['sampleNum', [[5.7], [-5.5], [99999], [100000], [123456], [99999999], [1e8], [123456e6], [1e12 - 1], [1e12]], ['5', '-6', '99999', '10万', '12.3万', '9999.9万', '1亿', '1234.5亿', '9999.9亿', '1兆']],
  ['sampleNum2', [[123456], [1234567]], ['123456', '123.4万']],
  ['sampleNum3', [[9998], [9999], [10000]], ['9998', '0.9万', '1万']],
  ['sampleNumWithPoint', [[1234567, 1], [1e8, 1], [999999, 1], [1000500, 1], [1.005, 2], [12.5, 0], [1e-7, 1]], ['123.5万', '1.0亿', '999999.0', '100.1万', '1.01', '13', '0.0']],
  ['getPointBackNum', [[5], [5.25]], [5, '5.3']],
  ['getNumStr', [[0], [10], [15], [105], [110], [1005], [10005], [150000], [1e8 + 5], [20340]], ['零', '十', '十五', '一百零五', '一百一十', '一千零五', '一万零五', '十五万', '一亿零五', '二万零三百四十']],
  ['arrangeArr', [[[1, 5, 2, 1, 1, 3]]], [[1, 8, 2, 1]]],
  ['getLimitStr', [['abcdef', 3], ['abc', 3], ['ab中文', 3], ['一二三四五六', 12], ['a', 0], ['', 5], ['🎬🎬', 3]], ['abc...', 'abc', 'ab中...', '一二三四五六', '...', '', '🎬...']],
  ['getPlayerName', [['%E5%BD%B1'], ['p_3,Bo'], ['p_3,Bo', true], ['p_3,Bo', true, 12, true], [''], ['100%']], ['影', 'Bo', 's3.Bo', 'Bo', '', '100%']],
  ['getAllName', [['p_3,aVeryVeryLongName,x'], ['a_b']], ['aVeryVeryLongName', 'b']],
  ['getBlockNameByType', [[2, '华人|江苏|苏州'], [3, '华人|江苏|苏州'], [3, '华人|西藏|x'], [2, '美国|x|y'], [1], [7, '']], ['江苏', '华东', '太阳区', '火星省', '陨石市', '']],
  ['nameSteps', [['升到市级第3档'], ['省级第1档、地区级第5档', '华人|江苏|苏州'], ['省级第一']], ['升到陨石市第3档', '江苏第1档、华东第5档', '省级第一']],
  ['getFilmType', [[1], [10], [11]], ['谍战片', '战争片', '']],
  ['getTipsMsg', [[2, 9], [2, 1], [9, 9]], ['参数错误', '', '']],
])('%s', (name, calls, results) => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Cutting and rounding differ: 123456 gives floor(123.456) / 10 = 12.3, while 1.005 with two
  // decimals becomes 100.5, rounds to 101 and reads 1.01.
  expect(calls.map((call) => (EnumToString[name] as (...call: unknown[]) => unknown)(...call))).toEqual(results);
});

it('tells the server of a player once servers are merged', () => {
  EnumToString.isMerge = true;
  // The fourth argument asks for the plain name and outweighs the merge.
  expect([EnumToString.getPlayerName('12,Anna'), EnumToString.getPlayerName('12,Anna', false, 12, true)]).toEqual(['s12.Anna', 'Anna']);
});

it('lets no player write markup, and keeps the links of the game', () => {
  const link = "我正在请求<u><span href='1;playerdata.7'>协助生产胶片</span></u>,劳烦大家帮帮忙呀~";
  const shown = (line: string) => EnumToString.getGongGaoText(line, true).msg;
  expect([shown(link), shown('1 < 2'), shown("<a href='x'>href</a>")]).toEqual([link, '1 《 2', "《a href='x'》href《/a》"]);
  // One foreign tag inside the link makes the whole line fail the pattern, so the link's own
  // brackets become quotes too.
  expect(shown(link.replace('胶片', "<img src='x'>"))).not.toContain('<');
  expect(shown('[笑1][笑32]')).toBe("<img src='ui/face/face_1.png' style='width:32px;height:29.6px'></img>&nbsp;[笑32]");
  expect(EnumToString.getGongGaoText('<b>1</b>').msg).toBe('<b>1</b>');
});

it('shows names in notices as names, whatever they hold', () => {
  // The name is decoded after the line was split at its brackets, so the 】 and the tag in it show
  // as text, while the tag around 恭喜 stays markup.
  expect(EnumToString.getServerName('<b>恭喜</b>【3,%E3%80%91%3Cb%3E】获奖')).toBe('<b>恭喜</b>【】&lt;b&gt;】获奖');
  // Without a plain 【 the whole line is decoded first, and only then are names looked for.
  expect(EnumToString.getServerName(encodeURIComponent('恭喜【3,Bo】'))).toBe('恭喜【Bo】');
  expect(EnumToString.getBroadcastText('[p 3,%3CBo]得[i 钻石]')).toBe("<span style='color:#06ee00'>s3.&lt;Bo</span>得<span style='color:#ffff00'>钻石</span>");
  expect(EnumToString.getItemDesc('[p]一[c=#ff0000]二[/c][/p]')).toBe("<span>一<span style='color:#ff0000'>二</span></span><br/>");
});
