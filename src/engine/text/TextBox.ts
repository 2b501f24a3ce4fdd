import type { TextProps } from '../scene/format';
import { Lettering } from './Lettering';
import { layOut, writeBreaks, type Piece } from './lines';
import { loadLetters } from './fonts';
import { lookOf, widthOf, type Look } from './look';

/** How texts look unless they are told: light letters of the ordinary size, without an outline. */
const standard = {
  color: '#ffffff',
  fontSize: 26,
  bold: false,
  stroke: 0,
  strokeColor: '#3a1c7a',
  align: 'left',
  valign: 'top',
  leading: 0,
  wordWrap: false,
  ground: '',
} as const satisfies TextProps;

type Style = Required<Omit<TextProps, 'text'>>;

const before = { left: 0, center: 0.5, right: 1, top: 0, middle: 0.5, bottom: 1 };

/** What plain and rich texts have in common. Its measures are right at once; without a size of its own it takes that of its text. */
export abstract class TextBox extends Lettering {
  /** What it says. */
  protected words = '';
  private readonly style: Style = { ...standard };

  /** The parts of a text, in the look of the box where they have none of their own. */
  protected abstract piecesOf(text: string, look: Look): Piece[];

  get text(): string {
    return this.words;
  }

  /** Numbers are written as they are; null and undefined show nothing. */
  set text(value: string | number | null | undefined) {
    const words = String(value ?? '');
    if (words === this.words) return;
    this.words = words;
    this.refresh();
  }

  get color(): string {
    return this.style.color;
  }
  set color(value: string) {
    this.change('color', value);
  }

  get fontSize(): number {
    return this.style.fontSize;
  }
  set fontSize(value: number) {
    this.change('fontSize', value);
  }

  get bold(): boolean {
    return this.style.bold;
  }
  set bold(value: boolean) {
    this.change('bold', value);
  }

  /** Width of the outline; half of it lies outside the letters. */
  get stroke(): number {
    return this.style.stroke;
  }
  set stroke(value: number) {
    this.change('stroke', value);
  }

  get strokeColor(): string {
    return this.style.strokeColor;
  }
  set strokeColor(value: string) {
    this.change('strokeColor', value);
  }

  get align(): Style['align'] {
    return this.style.align;
  }
  set align(value: Style['align']) {
    this.change('align', value);
  }

  /** Where the text lies in a height that was set. */
  get valign(): Style['valign'] {
    return this.style.valign;
  }
  set valign(value: Style['valign']) {
    this.change('valign', value);
  }

  /** Pixels between two lines. */
  get leading(): number {
    return this.style.leading;
  }
  set leading(value: number) {
    this.change('leading', value);
  }

  /** Breaks lines at the width that was set; "even" ones are about equally long, so that none holds a lone letter. Not for texts that grow. */
  get wordWrap(): Style['wordWrap'] {
    return this.style.wordWrap;
  }
  set wordWrap(value: Style['wordWrap']) {
    this.change('wordWrap', value);
  }

  /** Width of the longest line, without outline. */
  get textWidth(): number {
    return Math.ceil(this.block.width);
  }

  get textHeight(): number {
    return Math.ceil(this.block.height);
  }

  override setSize(width: number | { width: number; height?: number }, height?: number): void {
    const { room, most } = this;
    super.setSize(width, height);
    if (this.room !== room || (this.wordWrap === 'even' && this.most !== most)) this.refresh();
  }

  /** Lays the text out anew. */
  protected refresh(): void {
    const { align, wordWrap } = this.style;
    this.setBlock(this.words ? layOut(this.piecesOf(this.words, this.look), { ...this.space, even: wordWrap === 'even', align, widthOf }) : nothing);
    this.contentChanged();
    void loadLetters(this.words)?.then(() => !this.destroyed && this.refresh());
  }

  protected override contentSize(): { width: number; height: number } {
    return { width: this.textWidth, height: this.textHeight };
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.place();
  }

  /** A plain text with its breaks written out, as `wordWrap: 'even'` would set them: for one that is about to be written letter by letter. */
  breaksOf(text: string): string {
    return writeBreaks(text, this.look, { ...this.space, widthOf });
  }

  private get look(): Look {
    const { color, fontSize: size, bold, stroke, strokeColor, ground } = this.style;
    return lookOf({ color, size, bold, stroke, strokeColor, ground });
  }

  /** Width at which lines are broken. */
  private get room(): number {
    return this.wordWrap && this.hasWidth ? this.width : Infinity;
  }

  /** How high its lines may be together. */
  private get most(): number {
    return this.hasHeight ? this.height : Infinity;
  }

  private get space() {
    return { width: this.room, height: this.most, leading: this.style.leading };
  }

  /** Puts the text where the size and the alignment want it. */
  protected place(): void {
    const { block, style } = this;
    this.moveBlock((this.width - block.width) * before[style.align], (this.height - block.height) * before[style.valign]);
  }

  /** What it lies on: colours that can't be read there are drawn darker or lighter. */
  get ground(): Style['ground'] {
    return this.style.ground;
  }
  set ground(value: Style['ground']) {
    this.change('ground', value);
  }

  private change<Key extends keyof Style>(key: Key, value: Style[Key] | undefined): void {
    const wanted = value ?? (standard as Style)[key];
    if (wanted === this.style[key]) return;
    this.style[key] = wanted;
    this.refresh();
  }
}

const nothing = { width: 0, height: 0, placed: [] };
