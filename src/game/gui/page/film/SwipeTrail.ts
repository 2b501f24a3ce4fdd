import type { Drawing } from '../../../../engine';

interface Point {
  x: number;
  y: number;
}

const DOT = 'ui/paishe/tu_yuan.png';
/** How large the picture is. */
const SIZE = 44;
/** Pixels from one dot to the next. */
const GAP = 2;
/** How many dots there are at most. */
const MOST = 200;
/** So many of the oldest go with each frame. */
const FADE = 3;

/** The light that a finger leaves behind: it thins out towards its end. */
export class SwipeTrail {
  private pressed = false;
  private finger: Point | undefined;
  /** Where the line ends so far. */
  private last: Point | undefined;
  private points: Point[] = [];

  constructor(private readonly surface: Drawing) {}

  /** The finger is down, and here. */
  press(point: Point): void {
    this.pressed = true;
    this.finger = point;
  }

  /** Forgets the line. */
  release(): void {
    this.pressed = false;
    this.finger = this.last = undefined;
    this.points = [];
    this.surface.clear();
  }

  /** Takes the line on to the finger, and draws it. */
  draw(): void {
    const { surface, finger, points } = this;
    surface.clear();
    if (!this.pressed || !finger) return;
    if (points.length >= FADE) points.splice(0, FADE);
    this.reach(finger);
    for (const [place, { x, y }] of points.entries()) {
      const size = (SIZE * (place + 1)) / MOST;
      surface.picture(DOT, x - size / 2, y - size / 2, size, size);
    }
  }

  private reach(to: Point): void {
    const from = this.last ?? to;
    this.last = to;
    const distance = Math.hypot(to.x - from.x, to.y - from.y);
    for (let along = GAP; along <= distance; along += GAP)
      this.points.push({ x: from.x + ((to.x - from.x) * along) / distance, y: from.y + ((to.y - from.y) * along) / distance });
    this.points = this.points.slice(-MOST);
  }
}
