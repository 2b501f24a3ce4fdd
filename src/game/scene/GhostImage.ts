import { runtime, type Drawing } from '../../engine';
import type { LoadedPicture } from '../../engine/assets/Pictures';

/** How large the copies are beside what they follow. */
const SIZE = 0.7;

/** Pictures that something leaves behind while it moves. @public */
export class GhostImage {
  private copies: { picture: LoadedPicture; x: number; y: number; alpha: number }[] = [];
  private last = -Infinity;
  private rate = 60;
  private most = 4;
  private alphaMin = 0.2;
  private alphaMax = 0.6;

  get count(): number {
    return this.copies.length;
  }

  /** Milliseconds between two copies, how many there are at most, and how clear the clearest and the faintest are. @public */
  setting(rate = 60, count = 4, alphaMax = 0.6, alphaMin = 0.2): void {
    Object.assign(this, { rate, most: count, alphaMax, alphaMin });
  }

  /** Tells where it is now. */
  input(x: number, y: number, picture: LoadedPicture | null | undefined, alpha: number): void {
    const { now } = runtime.clock;
    if (!picture || now - this.last < this.rate) return;
    this.last = now;
    this.copies.push({ picture, x, y, alpha });
    if (this.copies.length > this.most) this.copies.shift();
  }

  output(graphics: Drawing): void {
    const step = (this.alphaMax - this.alphaMin) / this.most;
    this.copies.forEach(({ picture, x, y, alpha }, index) =>
      graphics.picture(picture, x, y, picture.width * SIZE, picture.height * SIZE, (this.alphaMin + step * (this.most - index)) * alpha),
    );
  }

  free(): void {
    this.copies = [];
    this.last = -Infinity;
  }
}
