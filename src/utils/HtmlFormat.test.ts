/*
 * Checks the exact markup that HtmlFormat builds and how TextFormat turns bracket codes into it
 * and shortens names.
 */
import { expect, it } from 'vitest';
import { HtmlFormat } from './HtmlFormat';
import { TextFormat } from './TextFormat';

it('builds markup', () => {
  // Underline goes innermost, then bold, the link and the colour; an empty colour falls back to
  // green.
  expect(HtmlFormat.addHtmlLink('go', 'open', '', 0, true, true)).toBe("<span style='color:#07ab6b'><a href='event:open'><b><u>go</u></b></a></span>");
  expect(HtmlFormat.addHtmlLink('go', '', '#fff', 2)).toBe('[go]');
  expect([HtmlFormat.addHtmlText(5), HtmlFormat.addHtmlColor(5), HtmlFormat.addHtmlBracket('x', 3), HtmlFormat.addHtmlBracket('x', 9)]).toEqual([
    "<span style='color:#ffffff'>5</span>",
    '5',
    '{x}',
    'x',
  ]);
  // Money becomes words whatever its size. The last picture is empty because width and height are
  // missing.
  expect([
    HtmlFormat.addHtmlImg('ui/hud/item_jb.png', 28, 28),
    HtmlFormat.addHtmlImg('ui/emoji/fire.png', 30, 28.5),
    // @ts-expect-error A picture that nobody has drawn.
    HtmlFormat.addHtmlImg('ui/emoji/fir.png'),
  ]).toEqual([' 美金x', "<img src='ui/emoji/fire.png' style='width:30;height:28.5'></img>", '']);
  expect(HtmlFormat.escape('<b>&')).toBe('&lt;b&gt;&amp;');
});

it('reads codes in brackets and cuts names', () => {
  expect(TextFormat.analysisColor('a[color]ff0000|Hi[/color]')).toBe("a<span style='color:#ff0000'>Hi</span>");
  expect(TextFormat.analysisEmName('<b>[em]e1[/em]')).toBe("&lt;b&gt;<img src='e1.png' style='width:24px;height:24px'></img>");
  // A Chinese character counts as two, so ab四 is 4 wide and just fits.
  expect([TextFormat.getLimitStr('一二三四', 6), TextFormat.getLimitStr('ab四', 4), TextFormat.getBytesLength('ab四')]).toEqual(['一二...', 'ab四', 4]);
  // Passed on bare, setName has to work without this.
  expect(['abcdefg', '[em]x[/em]二三四', '一二三'].map(TextFormat.setName)).toEqual(['abcdef...', '[em]x[/em]二三...', '一二三']);
});
