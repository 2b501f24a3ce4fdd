import type { LoadedPicture } from './assets/Pictures';
import { cellsOf } from './cells';
import { Picture } from './Picture';
import { SelfSized } from './SelfSized';
import type { Skin } from './skin';

/** Digits from a picture that holds 0 to 9 side by side: one by its index, or a whole number. */
export class DigitClip extends SelfSized {
  private readonly strip = new Strip(() => this.refresh());
  private digits: Picture[] = [];
  private shown = [0];
  private count = 10;
  private gap = 0;

  /** The picture that is cut. */
  get skin(): Skin {
    return this.strip.skin;
  }

  set skin(name: Skin) {
    this.strip.skin = name;
  }

  /** How many cells the picture has. */
  get cells(): number {
    return this.count;
  }

  set cells(value: number) {
    this.count = value;
    this.refresh();
  }

  /** The cell that is shown. */
  get index(): number {
    return this.shown[0] ?? 0;
  }

  set index(value: number) {
    this.shown = [value];
    this.refresh();
  }

  /** A number, digit by digit; other signs are left out. */
  get value(): string {
    return this.shown.join('');
  }

  set value(value: string | number) {
    this.shown = [...String(value ?? '')].filter((sign) => sign >= '0' && sign <= '9').map(Number);
    this.refresh();
  }

  /** Pixels between two digits; below 0 they overlap. */
  get space(): number {
    return this.gap;
  }

  set space(value: number) {
    this.gap = value;
    this.refresh();
  }

  override destroy(): void {
    this.strip.destroy();
    super.destroy();
  }

  protected override contentSize(): { width: number; height: number } {
    const { width, height } = this.cell;
    return { width: Math.max(0, this.shown.length * (width + this.gap) - this.gap), height };
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.place();
  }

  private get cell(): { width: number; height: number } {
    const { whole } = this.strip;
    return { width: (whole?.width ?? 0) / this.count, height: whole?.height ?? 0 };
  }

  private refresh(): void {
    const { whole } = this.strip;
    const cells = whole && cellsOf(whole, this.count, 1);
    for (const digit of this.digits.splice(this.shown.length)) digit.destroy();
    while (this.digits.length < this.shown.length) this.digits.push(this.addChild(new Picture()));
    this.digits.forEach((digit, place) => digit.show(cells?.[this.shown[place]] ?? null));
    this.contentChanged();
  }

  private place(): void {
    const { width, height } = this.contentSize();
    const across = width ? this.width / width : 1;
    const down = height ? this.height / height : 1;
    this.digits.forEach((digit, place) => {
      digit.setSize(this.cell.width * across, this.cell.height * down);
      digit.moveTo(place * (this.cell.width + this.gap) * across, 0);
    });
  }
}

/** Holds the uncut picture in memory, without being shown. */
class Strip extends Picture {
  whole: LoadedPicture | null = null;

  constructor(private readonly changed: () => void) {
    super();
  }

  override show(picture: LoadedPicture | null): void {
    super.show(picture);
    this.whole = picture;
    this.changed();
  }
}
