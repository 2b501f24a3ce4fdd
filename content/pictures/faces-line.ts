/** x, y and, for a corner, true. */
export type Point = [x: number, y: number, corner?: boolean];

const round = (v: number) => Math.round(v * 10) / 10;

/** A smooth run through points, without its first move; a closed one returns to its start. */
export function curve(points: Point[], closed = false): string {
  const n = points.length;
  const at = (i: number) => points[closed ? (i + n) % n : Math.max(0, Math.min(n - 1, i))];
  const along = (i: number): [number, number] => {
    if (at(i)[2]) return [0, 0];
    const [a, b] = [at(i - 1), at(i + 1)];
    const length = Math.hypot(b[0] - a[0], b[1] - a[1]) || 1;
    return [(b[0] - a[0]) / length, (b[1] - a[1]) / length];
  };
  return points
    .slice(closed ? 0 : 1)
    .map((_, i) => {
      const [a, b, u, v] = [at(i), at(i + 1), along(i), along(i + 1)];
      const third = Math.hypot(b[0] - a[0], b[1] - a[1]) / 3;
      return `C${[a[0] + u[0] * third, a[1] + u[1] * third, b[0] - v[0] * third, b[1] - v[1] * third, b[0], b[1]].map(round).join(' ')}`;
    })
    .join('');
}

/** A closed outline through points. */
export const closed = (points: Point[]) => `M${points[0][0]} ${points[0][1]}${curve(points, true)}Z`;

/** The right half of an outline from top to bottom, with its mirror image on the left. */
export const mirrored = (right: Point[]): Point[] => [
  ...right,
  ...right.filter(([x]) => x > 0.01).reverse().map(([x, y, corner]): Point => [-x, y, corner]),
];

/** A drawing and its mirror image about x 0. */
export const pair = (svg: string) => `${svg}<g transform="scale(-1 1)">${svg}</g>`;
