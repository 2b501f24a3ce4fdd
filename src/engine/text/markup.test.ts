/*
 * Checks how markup becomes pieces of text, links and pictures. Each result is flattened to a
 * short string that names only what differs from the base look, so a case shows at once which tag
 * changed what, and where pieces were merged or split.
 */
import { expect, test } from 'vitest';
import { lookOf } from './look';
import { readMarkup } from './markup';

/**
 * Made by lookOf because readMarkup compares looks by identity: plain text around an ignored tag
 * joins into one piece only then.
 */
const look = lookOf({ color: '#111111', size: 20 });

/** Each piece as its text with what makes it differ from the others. */
const read = (text: string) =>
  readMarkup(text, look).map(({ text, look: { color, size, bold, italic, underline }, link, picture }) => {
    // Color and size must match the base look above, or every piece would carry them.
    const marks = [
      color !== '#111111' && color,
      size !== 20 && size,
      bold && 'b',
      italic && 'i',
      underline && 'u',
      link !== undefined && `→${link}`,
      picture && Object.values(picture).join(' '),
    ];
    return [text, ...marks.filter(Boolean)].join('|');
  });

// prettier-ignore
test.each([
  ['colours and sizes', `到期<span style='color:#d01818'>3天</span>,<font color="#FF8C01">剩<font style='font-size:30px'>2</font></font>`, ['到期', '3天|#d01818', ',', '剩|#FF8C01', '2|#FF8C01|30']],
  ['letters', '<b>粗<u>线</u></b><i>斜</i>', ['粗|b', '线|b|u', '斜|i']],
  ['breaks and signs', '一<br>二<br/>&lt;b&gt;&nbsp;&amp;&copy;', ['一\n二\n<b>\u00a0&&copy;']],
  ['links', `<span style='color:#07ab6b'><a href='event:open'><b>去</b></a></span><span href='shop'>店</span>`, ['去|#07ab6b|b|→event:open', '店|→shop']],
  ['pictures', `<img src='ui/icon/item_6.png' style='width:30;height:28.5'></img><img src="ui/a.png" width="24px" height="20px">`, ['|ui/icon/item_6.png 30 28.5', '|ui/a.png 24 20']],
  ['a stray sign is text', '1 < 2 > 0 <3 <div>x</div> a<b', ['1 < 2 > 0 <3 <div>x</div> a<b']],
  ['so is what only sounds like a tag', '<constructor>&toString;', ['<constructor>&toString;']],
  ['tags that never end or never began', '</b>一<b>二<i>三</b>四', ['一', '二|b', '三|b|i', '四']],
  ['nothing from elsewhere', `<img src='https://example.org/a.png'><img src='//example.org/a.png'><img src='data:image/png;base64,AA'><img src=x onerror=alert(1)><script>alert(1)</script>`, ['<script>alert(1)</script>']],
])('%s', (_, text, pieces) => {
  // A closing tag also ends what was opened inside it: </b> drops the open <i>, so 四 is plain
  // again.
  expect(read(text)).toEqual(pieces);
});
