import { CSprite } from './CSprite';
import { WaveShader, type PictureShader } from './shaders';

/** How far the water moves from one frame to the next. */
const STEP = 0.05;

/** A picture that ripples, as if it lay under water. */
export class WaveSprite extends CSprite {
  private isMoving = true;
  private motion = 0;

  constructor(picture = '') {
    super(picture, WaveShader);
  }

  /** Without waves it stays as it looks. */
  get needWave(): boolean {
    return this.isMoving;
  }

  set needWave(value: boolean) {
    this.isMoving = value;
    if (!value) this.motion = 0;
  }

  override update(values: PictureShader['values']): void {
    super.update(values);
    if (!this.isMoving) return;
    Object.assign(values, { motion: this.motion });
    this.motion += STEP;
  }
}
