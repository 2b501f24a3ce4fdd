/*
 * Slides one line of text after another across a page, each naming somebody, an item and a count.
 * The constructor starts the loop and next() keeps it going: it takes the oldest win that add()
 * has queued, or else draws a random one, moves the line and calls itself again after a pause. An
 * own win therefore waits until the line under way has passed.
 */
import { Tween, type Label, type RichText } from '../../../engine';
import type { GameApp } from '../../../GameApp';
import { HtmlFormat } from '../../../utils/HtmlFormat';
import { L } from '../../../utils/L';
import { TeaStyle } from '../../../utils/TeaStyle';
import { EnumToString } from '../../data/EnumToString';
import { Template } from '../../data/Template';
import type { PageScope } from '../base/PageScope';

const WON = 302;
const WAY = 500;
const TIME = 5500;
const PAUSE = 1000;

/** Who has won what, one line after the other: the player's own wins, and those of the town. */
export class WinnerLines {
  private readonly own: string[] = [];

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly line: Label | RichText,
    /** What can be won, as pairs of item and count. */
    private readonly prizes: () => readonly (readonly [item: number, count: number])[],
  ) {
    this.next();
    scope.add(() => Tween.stop(line));
  }

  /** The player has won something. */
  add(item: number, count: number): void {
    this.own.push(this.write(EnumToString.richName(this.app.player!.GetName()), item, count));
  }

  private write(name: string, id: number, count: number): string {
    const row = Template.getItemTempById(id);
    // Qualities count from 1, the colours from 0. An unknown id gives an empty name in the first
    // colour.
    return L.GetLang(WON, name, HtmlFormat.addHtmlColor(row?.name ?? '', TeaStyle.LIGHT_QUALITYS[(row?.quality ?? 1) - 1]), EnumToString.sampleNum(count));
  }

  /** A line of the town. */
  private madeUp(): string | undefined {
    const prizes = this.prizes();
    const names = Template.data.tb_name;
    const place = Math.floor(Math.random() * names.length);
    const { family_name, name_male, name_female } = names[place];
    // Without prizes the index is 0 and the prize undefined, so next() gets undefined instead of a
    // line.
    const prize = prizes[Math.floor(Math.random() * prizes.length)];
    return prize && this.write(family_name + (place % 2 ? name_female : name_male), ...prize);
  }

  private next(): void {
    const { scope, line } = this;
    const text = this.own.shift() ?? this.madeUp();
    if (!text) return;
    line.text = text;
    line.x = WAY;
    scope.tween(line, { x: -WAY }, TIME, { end: () => scope.after(PAUSE, () => this.next()) });
  }
}
