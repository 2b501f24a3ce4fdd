import { MathU } from './MathU';

/** A point or a direction. What changes it returns it, so that steps can be chained. */
export class Vector2 {
  /** @public */
  static readonly zero = new Vector2();
  /** For a value that is needed only for a moment: anybody may overwrite it. */
  static readonly temp = new Vector2();
  /** Takes the difference when the caller of the static sub brings no vector for it. */
  static readonly vec2 = new Vector2();

  constructor(
    public x = 0,
    public y = 0,
  ) {}

  static sub(out: Vector2 | null | undefined, a: Vector2, b: Vector2): Vector2 {
    const difference = out ?? Vector2.vec2;
    difference.x = a.x - b.x;
    difference.y = a.y - b.y;
    return difference;
  }

  get len(): number {
    return Math.hypot(this.x, this.y);
  }

  set len(length: number) {
    this.normalize().mul(length);
  }

  normalize(): this {
    const length = this.len;
    return length > 0 ? this.mul(1 / length) : this;
  }

  equal(v: Vector2): boolean {
    return Math.abs(this.x - v.x) < 0.000001 && Math.abs(this.y - v.y) < 0.000001;
  }

  dist(v: Vector2): number {
    return MathU.getDistance(this.x, this.y, v.x, v.y);
  }

  add(v: Vector2): this {
    this.x += v.x;
    this.y += v.y;
    return this;
  }

  sub(v: Vector2): this {
    this.x -= v.x;
    this.y -= v.y;
    return this;
  }

  mul(k: number): this {
    this.x *= k;
    this.y *= k;
    return this;
  }

  set(v: Vector2): void {
    this.x = v.x;
    this.y = v.y;
  }

  lerp(v: Vector2, t: number): this {
    this.x = MathU.lerp(this.x, v.x, t);
    this.y = MathU.lerp(this.y, v.y, t);
    return this;
  }

  /** Becomes the unit vector of one of so many directions. Direction 0 points right. @public */
  fromToward(k: number, count = MathU.kTowardCount): this {
    const angle = (2 * Math.PI * k) / (count || MathU.kTowardCount);
    this.x = Math.cos(angle);
    this.y = Math.sin(angle);
    return this;
  }

  /** The number of the direction that is nearest to this one. @public */
  getToward(count = MathU.kTowardCount): number {
    return Math.floor(MathU.getAngle(0, 0, this.x, this.y) / ((2 * Math.PI) / count) + 0.5) % count;
  }

  clone(): Vector2 {
    return new Vector2(this.x, this.y);
  }
}
