import { runtime } from './runtime';
import { tell } from './ControlEvents';
import { handOn } from './handOn';
import { Label } from './Label';
import { Node } from './Node';
import { Stage } from './Stage';
import { ABOVE, LINE } from './text/lines';
import { lookOf, baselineOf } from './text/look';

type Field = HTMLInputElement | HTMLTextAreaElement;

/** Pixels of the page between a field and the keyboard below it. */
const CLEARANCE = 16;

/** Keeps the browser from helping where names and codes are typed. */
const quiet = { autocomplete: 'off', autocapitalize: 'off', autocorrect: 'off', spellcheck: 'false', enterkeyhint: 'done' };

/**
 * A text that the player can change. It is drawn like a label; a tap lays a field of the browser over it,
 * so that the phone's keyboard and Chinese input methods work as everywhere.
 * Tells "focus", "change" while the player types, "key" with the name of each key, "submit" at Enter, and "blur".
 */
export class TextInput extends Node {
  /** The label that draws it while nobody types. */
  readonly caption = this.addChild(Object.assign(new Label(), { valign: 'middle' as Label['valign'] }));
  /** Most characters that it takes; 0 for any number. */
  maxChars = 0;

  private words = '';
  private hint = '';
  private hintColor = '#7a6a93';
  private ink = this.caption.color;
  private manyLines = false;
  private secret = false;
  private allowed = '';
  private field: Field | null = null;
  /** Counts the wishes to have the focus: a tap elsewhere ends it unless it brings a new one. */
  private wishes = 0;

  constructor() {
    super();
    this.clipped = true;
    this.on('click', () => this.focus());
  }

  // ---- What it holds ----------------------------------------------------------------------------------------------------

  get text(): string {
    return this.words;
  }

  set text(value: string | number | null | undefined) {
    this.words = String(value ?? '');
    if (this.field && this.field.value !== this.words) this.field.value = this.words;
    this.draw();
  }

  /** Stands there as long as it is empty. */
  get prompt(): string {
    return this.hint;
  }

  set prompt(value: string) {
    this.hint = value;
    this.draw();
  }

  get promptColor(): string {
    return this.hintColor;
  }

  set promptColor(value: string) {
    this.hintColor = value;
    this.draw();
  }

  get color(): string {
    return this.ink;
  }

  set color(value: string) {
    this.ink = value;
    this.draw();
  }

  /** The characters that it takes, such as "0-9a-z"; all but some with "^" before them; any when empty. */
  get restrict(): string {
    return this.allowed;
  }

  set restrict(value: string) {
    this.allowed = value ?? '';
  }

  /** Takes several lines and breaks them at its width. */
  get multiline(): boolean {
    return this.manyLines;
  }

  set multiline(value: boolean) {
    this.manyLines = value;
    this.caption.wordWrap = value;
    this.caption.valign = value ? 'top' : 'middle';
  }

  /** Shows dots. */
  get password(): boolean {
    return this.secret;
  }

  set password(value: boolean) {
    this.secret = value;
    this.draw();
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.caption.setSize(this.width, this.height);
  }

  private draw(): void {
    const { caption, words } = this;
    caption.visible = !this.field;
    caption.color = words ? this.ink : this.hintColor;
    caption.text = words ? (this.secret ? '•'.repeat(words.length) : words) : this.hint;
  }

  /** What remains of a text that is typed or pasted. */
  private accepted(text: string): string {
    const { allowed, maxChars } = this;
    const signs = allowed.replace(/^\^/, '').replace(/[\\\]]/g, '\\$&');
    const taken = signs ? text.replace(new RegExp(`[${allowed.startsWith('^') ? '' : '^'}${signs}]`, 'gu'), '') : text;
    return maxChars && taken.length > maxChars ? taken.slice(0, maxChars).replace(/[\ud800-\udbff]$/, '') : taken;
  }

  // ---- Typing -----------------------------------------------------------------------------------------------------------

  /** Whether the player types in it. */
  get focused(): boolean {
    return !!this.field;
  }

  focus(): void {
    this.wishes++;
    const stage = rootOf(this);
    if (this.field || this.disabled || !(stage instanceof Stage)) return;
    const field = document.createElement(this.manyLines ? 'textarea' : 'input');
    this.field = field;
    if (field instanceof HTMLInputElement && this.secret) field.type = 'password';
    if (/^[0-9-]+$/.test(this.allowed)) field.inputMode = 'numeric';
    field.style.cssText =
      'position:absolute;transform-origin:0 0;margin:0;padding:0;border:0;outline:0;background:none;resize:none;overflow:hidden;border-radius:0;paint-order:stroke fill';
    for (const [name, value] of Object.entries(quiet)) field.setAttribute(name, value);
    field.value = this.words;
    // Not every browser says so with the input itself.
    let composing = false;
    field.addEventListener('compositionstart', () => (composing = true));
    field.addEventListener('input', () => this.take(composing));
    field.addEventListener('compositionend', () => this.take((composing = false)));
    field.addEventListener('keydown', (event) => this.key(event as KeyboardEvent));
    field.addEventListener('blur', () => this.blur());
    this.place(field, stage);
    stage.canvas.after(field);
    field.focus();
    field.setSelectionRange(field.value.length, field.value.length);
    this.leaveWithTaps(stage.canvas);
    runtime.clock.frame(this, () => {
      if (!isSeen(this)) return this.blur();
      this.place(field, stage);
      liftAbove(field, stage);
    });
    this.draw();
    tell(this, 'focus');
  }

  blur(): void {
    if (!this.field) return;
    this.take();
    this.removeField();
    this.draw();
    tell(this, 'blur');
  }

  override destroy(): void {
    this.removeField();
    super.destroy();
  }

  private removeField(): void {
    const { field } = this;
    if (!field) return;
    this.field = null;
    runtime.clock.clear(this);
    field.parentElement!.style.transform = '';
    // Not every browser says that a field that is gone has lost the focus.
    field.blur();
    field.remove();
    // Phones move the page for their keyboard, and some leave it there.
    window.scrollTo(0, 0);
  }

  /** Takes over what was typed. As long as an input method puts letters together, the field itself is left alone. */
  private take(composing = false): void {
    const { field } = this;
    if (!field) return;
    const taken = this.accepted(field.value);
    if (taken !== field.value && !composing) {
      const caret = this.accepted(field.value.slice(0, field.selectionStart ?? undefined)).length;
      field.value = taken;
      field.setSelectionRange(caret, caret);
    }
    if (taken === this.words) return;
    this.words = taken;
    this.draw();
    tell(this, 'change');
  }

  private key(event: KeyboardEvent): void {
    // What is typed here is nobody else's key.
    event.stopPropagation();
    tell(this, 'key', event.key);
    // 229: some browsers say only so that the key belongs to an input method.
    if (event.key !== 'Enter' || event.isComposing || event.keyCode === 229) return;
    const heard = this.listenerCount('submit') > 0;
    if (this.manyLines && !heard) return;
    event.preventDefault();
    if (heard) tell(this, 'submit');
    else this.blur();
  }

  /** Ends the typing after a tap beside it. Not at the press: the page moves when the keyboard goes, and the tap would miss. */
  private leaveWithTaps(canvas: HTMLCanvasElement): void {
    const { field } = this;
    let wishes = this.wishes;
    const press = () => (wishes = this.wishes);
    const release = () => {
      if (field === this.field && wishes === this.wishes) this.blur();
      if (this.field === field) return;
      canvas.removeEventListener('pointerdown', press);
      canvas.removeEventListener('pointerup', release);
    };
    canvas.addEventListener('pointerdown', press);
    canvas.addEventListener('pointerup', release);
  }

  /** Lays the field over the label, scaled as the canvas is. */
  private place(field: Field, { canvas, width }: Stage): void {
    const { fontSize: size, bold, align, valign, stroke, strokeColor, leading } = this.caption;
    const look = lookOf({ color: this.ink, size, bold });
    const line = LINE * size + (this.manyLines ? leading : 0);
    const high = this.manyLines ? this.height : line;
    const top = (this.height - high) * { top: 0, middle: 0.5, bottom: 1 }[valign];
    const { a, b, c, d, tx, ty } = this.matrixTo();
    const scale = canvas.clientWidth / width;
    Object.assign(field.style, {
      left: `${canvas.offsetLeft}px`,
      top: `${canvas.offsetTop}px`,
      width: `${this.width}px`,
      height: `${high}px`,
      transform: `scale(${scale}) matrix(${a},${b},${c},${d},${tx},${ty}) translateY(${top + ABOVE * size - baselineOf(look, line)}px)`,
      font: look.font,
      lineHeight: `${line}px`,
      color: this.ink,
      textAlign: align,
      WebkitTextStroke: stroke ? `${stroke}px ${strokeColor}` : '',
    });
  }
}

/** Moves the whole stage up while the keyboard covers the field. Some browsers do it by themselves; then nothing is left to do. */
function liftAbove(field: Field, { canvas }: Stage): void {
  const host = canvas.parentElement!;
  const { offsetTop, height } = visualViewport!;
  const lifted = Number(/-([\d.]+)px/.exec(host.style.transform)?.[1] ?? 0);
  const { top, bottom } = field.getBoundingClientRect();
  const lift = Math.max(0, Math.min(bottom + CLEARANCE - offsetTop - height, top - offsetTop) + lifted);
  if (Math.abs(lift - lifted) >= 1) host.style.transform = lift ? `translateY(${-lift}px)` : '';
}

const rootOf = (node: Node): Node => (node.parent ? rootOf(node.parent as Node) : node);
/** Whether it can be seen, with all it lies in. */
const isSeen = (node: Node | null): boolean => !!node && node.visible && (node.isStage || isSeen(node.parent as Node | null));

export interface TextInput extends Pick<Label, 'fontSize' | 'bold' | 'stroke' | 'strokeColor' | 'align' | 'valign' | 'leading' | 'wordWrap'> {}
handOn(TextInput, (input) => input.caption, {
  fontSize: 'fontSize',
  bold: 'bold',
  stroke: 'stroke',
  strokeColor: 'strokeColor',
  align: 'align',
  valign: 'valign',
  leading: 'leading',
  wordWrap: 'wordWrap',
});
