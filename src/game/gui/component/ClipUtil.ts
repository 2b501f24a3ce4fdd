import { DigitClip, Node, Picture, runtime, type Skin } from '../../../engine';
import { loge } from '../../../utils/Log';

/** Digits that are drawn as pictures. */
export interface ClipFont {
  /** The picture with 0 to 9 side by side. */
  url: Skin;
  /** Width of a digit. */
  clipWidth: number;
  /** Pixels after each digit; below 0 they overlap. */
  space: number;
}

export interface ClipOptions {
  /** Shows a 0, too; else it is hidden. */
  showZero?: boolean;
  /** The digits turn first and come to rest one after the other. */
  rolling?: boolean;
  /** Pictures in front of the digits and behind them, and how far each is moved to the left. */
  before?: Skin;
  after?: Skin;
  shifts?: [before: number, after: number];
}

/** Milliseconds between two digits that come to rest. */
const SETTLE = 200;

/** A number in drawn digits. Its width is that of the digits alone. Tells "loaded" when a picture beside them has come and found its place. */
export class ClipUtil extends Node {
  /** The level of what can be forged. */
  static readonly FORCE_FONT: ClipFont = { url: 'ui/qipan/clip_1.png', clipWidth: 58, space: 0 };
  static readonly VIP_FONT: ClipFont = { url: 'ui/tongyong/clip_vip2.png', clipWidth: 23, space: -10 };
  static readonly CLIP_FONT_1: ClipFont = { url: 'ui/tongyong/clip_1.png', clipWidth: 47, space: -5 };
  static readonly SHOUYING_FONT: ClipFont = { url: 'ui/paishe/clip_2.png', clipWidth: 100, space: -5 };

  private font: ClipFont | undefined;
  private shifts = [0, 0];
  private readonly before = this.addChild(new Picture());
  private readonly digits = this.addChild(new DigitClip());
  private readonly after = this.addChild(new Picture());

  constructor(font?: ClipFont) {
    super();
    if (font) this.setFont(font);
    for (const picture of [this.before, this.after]) {
      picture.on('loaded', () => {
        this.place();
        this.emit('loaded' as never);
      });
    }
  }

  /** From the picture in front to the end of the one behind. */
  get fullWidth(): number {
    return this.after.x + this.after.width;
  }

  setFont(font: ClipFont): void {
    this.font = font;
    this.digits.skin = font.url;
    this.digits.space = font.space;
    this.place();
  }

  setText(text: string | number, { showZero = false, rolling = false, before = '', after = '', shifts = [0, 0] }: ClipOptions = {}): void {
    if (!this.font) return loge('Font not found!');
    const word = String(text);
    runtime.clock.clear(this);
    this.visible = word !== '' && (showZero || word > '0');
    this.digits.value = word;
    this.before.skin = before;
    this.after.skin = after;
    this.shifts = shifts;
    this.place();
    if (rolling) this.roll(this.digits.value);
  }

  /** Takes it away. */
  clear(): void {
    runtime.clock.clear(this);
    this.removeSelf();
  }

  override destroy(): void {
    runtime.clock.clear(this);
    super.destroy();
  }

  private place(): void {
    const { before, digits, after, shifts } = this;
    const { clipWidth, space } = this.font!;
    before.x = -shifts[0];
    digits.x = before.skin ? before.width + space : 0;
    this.width = digits.value.length * (clipWidth + space);
    after.x = digits.x + this.width - shifts[1];
  }

  private roll(goal: string): void {
    let passed = 0;
    runtime.clock.frame(this, (elapsed) => {
      passed += elapsed;
      const turning = this.digits.value;
      this.digits.value = [...goal].map((digit, place) => (passed < SETTLE * (place + 1) ? (Number(turning[place]) + 1) % 10 : digit)).join('');
      if (passed >= SETTLE * goal.length) runtime.clock.clear(this);
    });
  }
}
