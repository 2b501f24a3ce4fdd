import { L } from './L';
import { TeaStyle } from './TeaStyle';
import type { PictureName } from '../ui/names';

type Value = string | number;

/** Pictures that texts name instead of showing them. */
const MONEY: Record<string, string> = { 'ui/hud/item_zs.png': ' 钻石x', 'ui/icon/item_1.png': ' 钻石x', 'ui/hud/item_jb.png': ' 美金x' };
const ESCAPES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** Puts the first {0}, {1} and {2} of a pattern in place. */
const fill = (pattern: string, ...values: Value[]) => values.reduce<string>((text, value, index) => text.replace(`{${index}}`, () => `${value}`), pattern);

/** Builds the markup that rich texts are made of. What players wrote goes through escape first. */
export class HtmlFormat {
  static readonly HTML_COLOR = "<span style='color:{1}'>{0}</span>";
  static readonly HTML_SIZE = "<font style='font-size:{1}px'>{0}</font>";
  static readonly HTML_LINK = "<a href='event:{1}'>{0}</a>";
  static readonly HTML_IMG = "<img src='{0}' style='width:{1};height:{2}'></img>";
  static readonly HTML_B = '<b>{0}</b>';
  static readonly HTML_U = '<u>{0}</u>';
  static readonly HTML_I = '<i>{0}</i>';
  static readonly HTML_BR = '<br>';
  static readonly HTML_SML = '({0})';
  static readonly HTML_MID = '[{0}]';
  static readonly HTML_BIG = '{{0}}';
  static readonly HTML_ANG = '<{0}>';
  static readonly HTML_MID_R = '[/{0}]';
  static readonly HTML_ANG_R = '</{0}>';

  static get HTML_THK(): string {
    return L.GetLang(618);
  }

  /** Makes a text safe to stand between tags: it shows as it was written. */
  static escape(text: string): string {
    return text.replace(/[&<>]/g, (sign) => ESCAPES[sign]);
  }

  static addHtmlSingle(text: Value, pattern?: string): string {
    return pattern?.includes('{0}') ? fill(pattern, text) : `${text}`;
  }

  static addHtmlColor(text: Value, color?: string): string {
    return color ? fill(HtmlFormat.HTML_COLOR, text, color) : `${text}`;
  }

  /** @public */
  static addHtmlSize(text: Value, size?: number): string {
    return size ? fill(HtmlFormat.HTML_SIZE, text, size) : `${text}`;
  }

  /** Puts round, square, curly, thick or angle brackets (1 to 5) around a text. */
  static addHtmlBracket(text: Value, style: number): string {
    const { HTML_SML, HTML_MID, HTML_BIG, HTML_ANG } = HtmlFormat;
    const pattern = style === 4 ? HtmlFormat.HTML_THK : { 1: HTML_SML, 2: HTML_MID, 3: HTML_BIG, 5: HTML_ANG }[style];
    return HtmlFormat.addHtmlSingle(text, pattern);
  }

  /** A text that can be tapped, green unless it has a colour. Without an event it is only framed. @public */
  static addHtmlLink(text: Value, event?: string, color?: string, bracket = 0, underline = false, bold = false): string {
    const framed = frame(text, bracket, underline, bold);
    return event ? HtmlFormat.addHtmlColor(fill(HtmlFormat.HTML_LINK, framed, event), color || TeaStyle.COLOR_GREEN) : framed;
  }

  /** A coloured text, white unless it has a colour. @public */
  static addHtmlText(text: Value, color?: string, bracket = 0, underline = false, bold = false): string {
    return HtmlFormat.addHtmlColor(frame(text, bracket, underline, bold), color || TeaStyle.COLOR_WHITE);
  }

  /** A picture among the words. Money is named instead. */
  static addHtmlImg(path?: PictureName | '', width?: Value, height?: Value): string {
    if (path && MONEY[path]) return MONEY[path];
    return path && width && height ? fill(HtmlFormat.HTML_IMG, path, width, height) : '';
  }
}

function frame(text: Value, bracket: number, underline: boolean, bold: boolean): string {
  let framed = `${text}`;
  if (underline) framed = fill(HtmlFormat.HTML_U, framed);
  if (bold) framed = fill(HtmlFormat.HTML_B, framed);
  return HtmlFormat.addHtmlBracket(framed, bracket);
}
