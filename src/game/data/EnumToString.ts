import { HtmlFormat } from '../../utils/HtmlFormat';
import { L } from '../../utils/L';
import { MathU } from '../../utils/MathU';
import { StringU } from '../../utils/StringU';
import { pairsOf } from './pairs';
import { Template } from './Template';
import type { TextId } from '../../ui/names';

/** A line as the chat shows it. */
export interface ChatEntry {
  msg: string;
  id: number;
  tele: string;
  guid: string;
  groupId: string;
}

const WAN = 10 ** 4;
const YI = 10 ** 8;
const ZHAO = 10 ** 12;
/** How many emoticon words have a picture. */
const MAX_BQ_COUNT = 32;
const FACE = "<img src='ui/face/face_{0}.png' style='width:32px;height:29.6px'></img>&nbsp;";
/** A line in which tags do nothing but underline links: the game writes such lines itself, to ask for help. */
const LINK_LINE = /^(?:[^<>]|<u><span href=(['"])\d+;[^<>'"]*\1>[^<>]*<\/span><\/u>)*$/;

/** Numbers of language texts; 0 for none. */
type Text = TextId | 0;
const DIGITS = [24, 25, 26, 27, 28, 29, 30, 31, 32, 33] as const;
/** What follows a digit: nothing, ten, hundred, thousand. */
const PLACES = [0, 34, 35, 36] as const;
/** What follows a group of four digits. */
const GROUPS: readonly Text[] = [0, 37, 38, 39, 40];
const GENRES: readonly Text[] = [0, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15];
const ATTRIBUTES: readonly Text[] = [16, 17, 18, 19, 20];
const SEXES: readonly Text[] = [1, 2, 3, 4];
const UNKNOWN_SEX = 5;
const DEFAULT_BLOCKS: readonly Text[] = [0, 84, 85, 86, 87, 88, 89];
/** What texts call the regions that each player knows by their own place, from the first on, and where one stands for a step. */
const REGIONS = ['市级', '省级', '地区级'];
const STEP = new RegExp(`(?:${REGIONS.join('|')})(?=第\\d+档)`, 'g');
const SHOUTS = [91, 92, 93, 94, 95, 96, 97, 98] as const;
/** For the results of an operation, by type: the texts of the reasons from 1 on. */
const TIPS: Record<number, Text[]> = {
  1: [41, 42, 43, 44, 45, 46, 47, 48, 49],
  2: [0, 50, 51, 52, 53, 54, 55, 56, 57, 58, 59, 60, 61, 62, 63, 64],
  3: [65, 66, 67, 68, 69, 70, 71, 72, 73, 74, 75, 76, 77, 78, 79, 80, 81, 82, 83],
  100: [99],
};
const COLORS = ['#ffffff', '#00ff00', '#42deff', '#e84bff', '#ffae3a', '#ff0000'];

const text = (id: Text | undefined) => (id ? L.GetLang(id) : '');

/** Names and numbers as players read them. */
export class EnumToString {
  /** Words like [微笑12] that stand for a face. */
  static readonly LABEL_BQ = /\[[\u4e00-\u9fa5]+\d*\]/g;

  /** Whether servers were merged: then a player's name tells the server too. */
  static isMerge = false;

  /** 123456 as 12.3万. */
  static sampleNum(value: number): string {
    return value <= 99999 ? `${Math.floor(value)}` : shorten(value);
  }

  /** The same, plain up to 999999. @public */
  static sampleNum2(value: number): string {
    return value <= 999999 ? `${Math.floor(value)}` : shorten(value);
  }

  /** The same, plain below 9999. */
  static sampleNum3(value: number): string {
    return value < 9999 ? `${Math.floor(value)}` : shorten(value);
  }

  /** A number with so many decimals, in ten thousands or hundred millions if it is large. */
  static sampleNumWithPoint(value: number, decimals: number): string {
    if (value > 99999999) return decimal(value, 8, decimals) + text(38);
    if (value > 999999) return decimal(value, 4, decimals) + text(37);
    return decimal(value, 0, decimals);
  }

  /** One decimal for a number that has a fraction; a whole number as it is. @public */
  static getPointBackNum(value: number): string | number {
    return Number.isInteger(value) ? value : decimal(value, 0, 1);
  }

  /** 105 as 一百零五. */
  static getNumStr(value: number): string {
    if (value === 0) return text(DIGITS[0]);
    let written = '';
    for (let rest = value, group = 0; rest > 0; rest = Math.floor(rest / WAN), group++) {
      const four = rest % WAN;
      if (four) written = groupText(four) + text(GROUPS[group]) + written;
      if (four && four < 1000 && rest >= WAN) written = text(DIGITS[0]) + written;
    }
    return written;
  }

  /** Adds up the counts of pairs (id, count) that have the same id. */
  static arrangeArr(pairs: readonly number[]): number[] {
    const counts = new Map<number, number>();
    for (const [id, count] of pairsOf(pairs)) counts.set(id, (counts.get(id) ?? 0) + count);
    return [...counts].flat();
  }

  /** A player's name as it is shown, cut to a width. On merged servers it tells the server, unless it is to be plain. Escape it where it joins markup. */
  static getPlayerName(name: string, withServer = false, width = 12, plain = false): string {
    if (!name) return name;
    const stored = storedName(name);
    const full = (withServer || EnumToString.isMerge) && !plain;
    const shown = !stored.includes(',') ? stored : full ? `s${stored.replace(',', '.')}` : stored.split(',')[1];
    return EnumToString.getLimitStr(shown, width);
  }

  /** A player's name as markup may hold it. Whatever others have written enters markup only so. */
  static richName(name: string, width?: number): string {
    return HtmlFormat.escape(EnumToString.getPlayerName(name, false, width));
  }

  /** A player's own name, whole. */
  static getAllName(name: string): string {
    const stored = name && storedName(name);
    return stored?.includes(',') ? stored.split(',')[1] : stored;
  }

  /** Shows the names between 【 and 】 in a line of markup as players know them. */
  static getServerName(line: string): string {
    // A name is decoded on its own: what it holds must not end its brackets or become a tag.
    const whole = !line.includes('【');
    return (whole ? StringU.decodeURIComponent(line) : line).replace(/【([^]*?)】|[^【]+/g, (piece, name) => {
      if (name === undefined) return whole ? piece : StringU.decodeURIComponent(piece);
      return text(663) + EnumToString.richName(name, 30) + text(664);
    });
  }

  /** The number in the guid of a player. @public */
  static getPlayerGuid(guid: string): string {
    return guid && guid.replace('playerdata.', '');
  }

  /** Cuts a text to a width, in which a Chinese character counts 2. */
  static getLimitStr(words: string, width: number): string {
    if (!words) return '';
    let used = 0;
    let end = 0;
    for (const sign of words) {
      if (used >= width) return `${words.slice(0, end)}...`;
      used += widthOf(sign);
      end += sign.length;
    }
    return words;
  }

  /** A genre from 1 to 10. @public */
  static getFilmType(type: number): string {
    return text(GENRES[type]);
  }

  /** An attribute from 0 to 4. */
  static getAttrNameByType(type: number): string {
    return text(ATTRIBUTES[type]);
  }

  /** @public */
  static getSexName(sex: number): string {
    return text(SEXES[sex] ?? UNKNOWN_SEX);
  }

  /** A region of the career without the player's place: 火星省. */
  static getDefaultBlock(type: number): string {
    return text(DEFAULT_BLOCKS[type]);
  }

  /** A region of the career by the place where the player lives, "country|province|city". */
  static getBlockNameByType(type: number, location = ''): string {
    const usual = EnumToString.getDefaultBlock(type);
    const [country, province, city] = location.split('|');
    if (country !== text(21) || !province || !city) return usual;
    if (type === 3) return Template.data.tb_area?.find((area) => area.save.split('|').includes(province))?.area ?? usual;
    return { 1: city, 2: province, 4: country, 5: text(22), 6: text(23) }[type] ?? usual;
  }

  /** Texts for everybody name a step of the career "市级第3档". This gives them the player's own place, as all pages do: "陨石市第3档". */
  static nameSteps(text: string, location?: string): string {
    return text.replace(STEP, (region) => EnumToString.getBlockNameByType(REGIONS.indexOf(region) + 1, location));
  }

  /** What to tell of the result of an operation; empty when there is nothing. */
  static getTipsMsg(type: number, reason: number): string {
    return text(TIPS[type]?.[reason - 1]);
  }

  static getColorByQuality(quality: number): string {
    return COLORS[quality] ?? '';
  }

  /** @public */
  static randomTeleGameTip(): string {
    return text(MathU.oneOf(SHOUTS));
  }

  /** Prepares a line for the chat or the notices. What a player wrote is shown with its brackets turned into quotes; only links that the game wrote stay. */
  static getGongGaoText(line: string, byPlayer = false): ChatEntry {
    const safe = byPlayer && !LINK_LINE.test(line) ? line.replaceAll('<', '《').replaceAll('>', '》') : line;
    const faces = faceWords();
    const msg = safe.replace(EnumToString.LABEL_BQ, (word) => {
      const face = faces.indexOf(word);
      return face >= 0 && face < MAX_BQ_COUNT ? StringU.substitute(FACE, face) : word;
    });
    return { msg, id: 0, tele: '', guid: '', groupId: '' };
  }

  /** Colours the players [p name] and the items [i name] of a notice. @public */
  static getBroadcastText(line: string): string {
    return line
      .replace(/\[p (.*?)\]/g, (_, name) => HtmlFormat.addHtmlColor(HtmlFormat.escape(EnumToString.getPlayerName(name, true)), '#06ee00'))
      .replace(/\[i (.*?)\]/g, (_, item) => HtmlFormat.addHtmlColor(item, '#ffff00'));
  }

  /** Turns [p]…[/p] into lines and [c=#ff0000]…[/c] into colours. @public */
  static getItemDesc(description: string): string {
    return description
      .replace(/\[p\]([^]*?)\[\/p\]/g, (_, words) => `<span>${words}</span><br/>`)
      .replace(/\[c=(.*?)\]([^]*?)\[\/c\]/g, (_, color, words) => HtmlFormat.addHtmlColor(words, color));
  }
}

/** A large number with its unit, cut after one decimal. */
function shorten(value: number): string {
  const [unit, id] = value / WAN < WAN ? ([WAN, 37] as const) : value / YI < WAN ? ([YI, 38] as const) : ([ZHAO, 90] as const);
  return Math.floor((10 * value) / unit) / 10 + text(id);
}

/** A number divided by a power of ten, with so many decimals. It is rounded as its decimal digits say: 1.005 is half way between 1 and 1.01. */
function decimal(value: number, power: number, decimals: number): string {
  const [digits, exponent = '0'] = `${Math.abs(value)}`.split('e');
  const whole = `${Math.round(Number(`${digits}e${Number(exponent) + decimals - power}`))}`.padStart(decimals + 1, '0');
  const point = whole.length - decimals;
  return (value < 0 ? '-' : '') + whole.slice(0, point) + (decimals ? `.${whole.slice(point)}` : '');
}

/** A number from 1 to 9999 in Chinese numerals. */
function groupText(value: number): string {
  let written = '';
  let gap = false;
  for (let place = 0, rest = value; rest > 0; place++, rest = Math.floor(rest / 10)) {
    const digit = rest % 10;
    if (digit) {
      const name = place === 1 && value < 20 ? '' : text(DIGITS[digit]);
      written = name + text(PLACES[place]) + (gap && written ? text(DIGITS[0]) : '') + written;
    }
    gap = !digit;
  }
  return written;
}

/** A name as the server keeps it, without what stands in front of the first "_". */
function storedName(name: string): string {
  const decoded = StringU.decodeURIComponent(name);
  return decoded.slice(decoded.indexOf('_') + 1);
}

function widthOf(sign: string): number {
  const code = sign.charCodeAt(0);
  return (code >= 1 && code <= 126) || (code >= 0xff60 && code <= 0xff9f) ? 1 : 2 * sign.length;
}

let faces: { of: object; words: string[] } | undefined;
/** The emoticon words, in the order of their pictures. */
function faceWords(): string[] {
  const rows = Template.data.tb_expression ?? [];
  if (faces?.of !== rows) faces = { of: rows, words: rows.map((row) => row.word) };
  return faces.words;
}
