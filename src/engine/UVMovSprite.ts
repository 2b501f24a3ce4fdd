import { CSprite } from './CSprite';
import { runtime } from './runtime';
import { UVMovShader, type PictureShader } from './shaders';

/** A picture that repeats itself, and moves on without end. */
export class UVMovSprite extends CSprite {
  /** Pictures a second, to the right and up. */
  speedX = 1;
  speedY = 1;
  /** Size of one of the pictures; as large as the sprite when 0. */
  unitWidth = 0;
  unitHeight = 0;

  private readonly born = runtime.clock.now;

  constructor(picture = '') {
    super(picture, UVMovShader);
  }

  override update(values: PictureShader['values']): void {
    super.update(values);
    const seconds = (runtime.clock.now - this.born) / 1000;
    Object.assign(values, {
      mov_x: (seconds * this.speedX) % 1,
      mov_y: (seconds * this.speedY) % 1,
      ratio_x: this.unitWidth ? this.width / this.unitWidth : 1,
      ratio_y: this.unitHeight ? this.height / this.unitHeight : 1,
    });
  }
}
