import type { LoadedPicture } from './assets/Pictures';
import type { Sides } from './assets/atlasFormat';
import { cellsOf } from './cells';
import { handOn } from './handOn';
import type { PointerHit } from './Input';
import { Label } from './Label';
import type { Node } from './Node';
import { Picture } from './Picture';
import { Tween } from './Tween';

/** The looks of a button, in the order in which its picture holds them and its colours are named. */
const REST = 0;
const PRESSED = 1;
const DISABLED = 2;

/** How small a pressed button becomes, and how long it takes to get there and back, in milliseconds. */
const SQUEEZE = { size: 0.94, in: 60, out: 180 };

/** Something to tap: a picture with one to three states and words on it. It listens like every node: "click". */
export class Button extends Picture {
  /** It keeps its size when pressed, like a tab that stands on a panel. */
  still = false;

  /** Its picture with all states, and the part that is shown. */
  private whole: LoadedPicture | null = null;
  private cell: LoadedPicture | null = null;
  private stateCount: 1 | 2 | 3 = 1;
  private isSelected = false;
  private pressed = false;
  private colors: string[] = [];
  private padding: Sides = [0, 0, 0, 0];
  private words: Label | null = null;
  /** Apart from the scale, which belongs to pages and their animations. */
  private readonly squeeze = { size: 1 };

  constructor() {
    super();
    this.on('press', this.follow, this);
  }

  /** How many states its picture holds, one below the other: at rest, pressed or chosen, disabled. */
  get states(): 1 | 2 | 3 {
    return this.stateCount;
  }

  set states(value: 1 | 2 | 3) {
    this.stateCount = value;
    this.showState();
  }

  /** Chosen: it looks pressed until something else is. */
  get selected(): boolean {
    return this.isSelected;
  }

  set selected(value: boolean) {
    this.isSelected = !!value;
    this.showState();
  }

  override get disabled(): boolean {
    return super.disabled;
  }

  override set disabled(value: boolean) {
    super.disabled = value;
    this.showState();
  }

  // ---- Words ------------------------------------------------------------------------------------------------------------

  /** The label that shows its words. */
  get caption(): Label {
    if (!this.words) {
      this.words = Object.assign(new Label(), { align: 'center', valign: 'middle' });
      this.addChildAt(this.words, 0);
      this.placeWords();
      this.showState();
    }
    return this.words;
  }

  override get label(): string {
    return this.words?.text ?? '';
  }

  override set label(value: string | number | null | undefined) {
    if (this.words || (value ?? '') !== '') this.caption.text = value;
  }

  /** One colour for each state, joined by commas; the first serves where others are missing. */
  get labelColors(): string {
    return this.colors.join(',');
  }

  set labelColors(value: string) {
    this.colors = value ? value.split(',') : [];
    this.showState();
  }

  /** Room around the words: above, right, below, left. */
  get labelPadding(): Sides {
    return this.padding;
  }

  set labelPadding(value: Sides) {
    this.padding = value;
    this.placeWords();
  }

  // ---- Drawing ----------------------------------------------------------------------------------------------------------

  override show(picture: LoadedPicture | null): void {
    this.whole = picture;
    this.showState();
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.placeWords();
  }

  private showState(): void {
    const state = this.disabled ? DISABLED : this.pressed || this.isSelected ? PRESSED : REST;
    const count = this.stateCount;
    const picture = this.whole && count > 1 ? cellsOf(this.whole, 1, count)[state < count ? state : REST] : this.whole;
    if (picture !== this.cell) super.show((this.cell = picture));
    if (this.words) this.words.color = this.colors[state] ?? this.colors[REST];
  }

  private placeWords(): void {
    const [top, right, bottom, left] = this.padding;
    this.words?.moveTo(left, top);
    this.words?.setSize(this.width - left - right, this.height - top - bottom);
  }

  // ---- Touches ----------------------------------------------------------------------------------------------------------

  private follow({ finger }: PointerHit): void {
    this.press(true);
    finger.follow({ move: ({ target }) => this.press(isIn(target, this)), end: () => this.press(false) });
  }

  private press(pressed: boolean): void {
    if (pressed === this.pressed || this.destroyed) return;
    this.pressed = pressed;
    this.showState();
    if (this.still) return;
    Tween.stop(this.squeeze);
    Tween.to(this.squeeze, { size: pressed ? SQUEEZE.size : 1 }, pressed ? SQUEEZE.in : SQUEEZE.out, {
      ease: pressed ? 'quadOut' : 'backOut',
      step: () => this._onUpdate(),
    });
  }

  /** A finger on its edge stays on it while it is smaller. */
  override hits(x: number, y: number): boolean {
    const { size } = this.squeeze;
    return super.hits(this.width / 2 + (x - this.width / 2) * size, this.height / 2 + (y - this.height / 2) * size);
  }

  /** @internal */
  override updateLocalTransform(): void {
    const { size } = this.squeeze;
    if (size === 1) return super.updateLocalTransform();
    // What was squeezed before is reckoned anew from its scale.
    (this as unknown as { _didLocalTransformChangeId: number })._didLocalTransformChangeId = -1;
    super.updateLocalTransform();
    const matrix = this.localTransform;
    const { x, y } = matrix.apply({ x: this.width / 2, y: this.height / 2 });
    matrix.translate(-x, -y).scale(size, size).translate(x, y);
  }

  override destroy(): void {
    Tween.stop(this.squeeze);
    super.destroy();
  }
}

const isIn = (node: Node | null, outer: Node): boolean => !!node && (node === outer || isIn(node.parent as Node | null, outer));

export interface Button {
  labelSize: number;
  labelBold: boolean;
  labelStroke: number;
  labelStrokeColor: string;
}
handOn(Button, (button) => button.caption, { labelSize: 'fontSize', labelBold: 'bold', labelStroke: 'stroke', labelStrokeColor: 'strokeColor' });
