import type { Clock } from '../base/Clock';

interface Point {
  x: number;
  y: number;
}

/** The whole numbers from one up to another, which is left out. */
const range = (min: number, max: number) => Array.from({ length: Math.max(0, max - min) }, (_, index) => min + index);

/** Random numbers, angles, distances, colours. */
export class MathU {
  /** Into how many directions a circle is divided unless the caller says otherwise. */
  static readonly kTowardCount = 8;

  /** A whole number from min to max, both included. */
  static randomRange(min: number, max: number): number {
    return Math.floor((max - min + 1) * Math.random()) + min;
  }

  /** One of several things. There has to be one. */
  static oneOf<Thing>(things: readonly Thing[]): Thing {
    return things[MathU.randomRange(0, things.length - 1)];
  }

  /** So many different whole numbers from min to below max, in random order. */
  static randomRangeArr(min: number, max: number, count: number): number[] {
    const numbers = range(min, max);
    for (let last = numbers.length - 1; last > 0; last--) {
      const other = MathU.randomRange(0, last);
      [numbers[last], numbers[other]] = [numbers[other], numbers[last]];
    }
    return numbers.slice(0, count);
  }

  /** A whole number from min to below max that is not the excluded one; nothing when none is left. */
  static randomRangeNum(min: number, max: number, excluded: number): number | undefined {
    return MathU.randomRangeArr2(min, max, [excluded]);
  }

  static randomRangeArr2(min: number, max: number, excluded: readonly number[]): number | undefined {
    const numbers = range(min, max).filter((number) => !excluded.includes(number));
    return numbers[MathU.randomRange(0, numbers.length - 1)];
  }

  /** @public */
  static randomPointInCicle(centre: Point, rMin: number, rMax: number): Point {
    const distance = MathU.randomRange(rMin, rMax);
    const angle = MathU.getAngleByRotaion(360 * Math.random());
    return { x: centre.x + Math.sin(angle) * distance, y: centre.y + Math.cos(angle) * distance };
  }

  /** @public */
  static randomBoolen(): boolean {
    return Math.random() < 0.5;
  }

  static parseInt(x: number): number {
    return Math.trunc(x);
  }

  /** The low 32 bits as a signed number. */
  static toInt(x: number): number {
    return x | 0;
  }

  static getDistance(x1: number, y1: number, x2: number, y2: number): number {
    return Math.hypot(x2 - x1, y2 - y1);
  }

  /** An angle that climbs from 0 towards half a turn and starts again after each period, in milliseconds. @public */
  static getAngleTimeT(period: number, clock: Clock): number {
    return ((clock.now % period) / period) * Math.PI;
  }

  static getAngleByRotaion(degrees: number): number {
    return (Math.PI * degrees) / 180;
  }

  /** The direction from one point to another, from 0 to below a full turn. */
  static getAngle(x1: number, y1: number, x2: number, y2: number): number {
    const angle = Math.atan2(y2 - y1, x2 - x1);
    return angle < 0 ? angle + 2 * Math.PI : angle;
  }

  /** @public */
  static getRotation(radians: number): number {
    return Math.round((180 * radians) / Math.PI);
  }

  /** A colour matrix that first brightens and then adds contrast. Both are 0 for no change. @public */
  static colorMatrix_adjust(contrast: number, brightness: number): number[] {
    const scaled = (factor: number, offset: number) =>
      [0, 1, 2].flatMap((row) => [0, 1, 2, 3, 4].map((column) => (column === 4 ? offset : column === row ? factor : 0))).concat(0, 0, 0, 1, 0);
    return MathU.colorMatrix_concat(scaled(1 + contrast, -128 * contrast), scaled(1, brightness * 255));
  }

  /** One matrix that does what m2 and then m1 do. Each has four rows of four factors and an offset. */
  static colorMatrix_concat(m1: readonly number[], m2: readonly number[]): number[] {
    return m1.map((_, index) => {
      const row = index - (index % 5);
      const column = index % 5;
      const sum = [0, 1, 2, 3].reduce((total, step) => total + m1[row + step] * m2[step * 5 + column], 0);
      return column === 4 ? sum + m1[row + 4] : sum;
    });
  }

  /** Hexadecimal digits of a number above 0. */
  static toHex(n: number): string {
    return n > 0 ? n.toString(16) : '';
  }

  static lerp(a: number, b: number, t: number): number {
    return a + t * (b - a);
  }

  /** Radius of the circle that frames a box: its corners keep 25 pixels from the edge. */
  static getRadiusByBox(width: number, height: number): number {
    return Math.hypot(width, height) / 2 + 25;
  }
}
