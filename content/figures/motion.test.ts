/*
 * Checks that turnsOf and skeleton agree, by chaining the bones' transforms from the hips outwards
 * and reading places and angles off the resulting matrices. Each pose runs on both bodies.
 */
import { expect, test } from 'vitest';
import { bodies, LENGTH } from './body';
import { type BoneName, type Pose, skeleton, turnsOf } from './motion';

type Matrix = [a: number, b: number, c: number, d: number, x: number, y: number];
const times = ([a, b, c, d, x, y]: Matrix, [e, f, g, h, i, j]: Matrix): Matrix => [a * e + c * f, b * e + d * f, a * g + c * h, b * g + d * h, a * i + c * j + x, b * i + d * j + y];

/** Where the joints of a body lie in a pose. */
function joints(sex: keyof typeof bodies, pose: Pose): Record<BoneName, Matrix> {
  const turns = turnsOf(bodies[sex], pose);
  const placed = {} as Record<BoneName, Matrix>;
  for (const [name, { on, x, y, mirrored }] of Object.entries(skeleton(bodies[sex])) as [BoneName, ReturnType<typeof skeleton>[BoneName]][]) {
    const [angle, way] = [(turns[name] * Math.PI) / 180, mirrored ? -1 : 1];
    // Turns first, then flips x for a mirrored bone, so a positive angle swings a limb outwards on
    // either side.
    const own: Matrix = [way * Math.cos(angle), Math.sin(angle), -way * Math.sin(angle), Math.cos(angle), x, y];
    // Relies on skeleton listing a bone after its carrier; otherwise placed[on] would still be
    // undefined.
    placed[name] = times(on ? placed[on] : [1, 0, 0, 1, name === 'hips' ? turns.hipsX : 0, name === 'hips' ? turns.hipsY : 0], own);
  }
  return placed;
}

const still: Pose = { x: 0, bend: 0, jump: 0, hips: 0, torso: 0, head: 0, armL: [0, 0, 0], armR: [0, 0, 0], footL: [18, 0, 0], footR: [18, 0, 0], prop: 0, wind: 0 };

test.each<[string, Partial<Pose>]>([
  ['upright', {}],
  ['leaning to a side', { x: 9, hips: 8, torso: -12 }],
  ['with bent knees and feet apart', { bend: 24, footL: [44, 0, 0], footR: [58, 0, 0] }],
  ['on one foot', { x: -12, hips: -6, footR: [40, 14, 20] }],
  ['in the air', { jump: 40, footL: [10, 6, 30] }],
])('feet stay where the pose puts them, %s', (_, change) => {
  const pose = { ...still, ...change };
  for (const sex of ['man', 'woman'] as const) {
    // A bent arm and a tilted prop show whether turnsOf cancels the angles in between: when
    // leaning, prop turns by 25 - 8 + 12 + 130 = 159 and still ends at 25.
    const { footL, footR, prop } = joints(sex, { ...pose, prop: 25, armR: [40, 100, -10] });
    for (const [foot, way, [out, up, turn]] of [[footL, -1, pose.footL], [footR, 1, pose.footR]] as const) {
      // Precision 0 allows a difference below 0.5.
      expect(foot[4]).toBeCloseTo(way * out, 0);
      expect(foot[5]).toBeCloseTo(-LENGTH.ankle - up - pose.jump, 0);
      // Mirroring changes only the x row of a matrix, so this reads the same turn from either
      // foot.
      expect((Math.atan2(foot[1], foot[3]) * 180) / Math.PI).toBeCloseTo(turn, 3);
    }
    // What a hand holds keeps its own angle, and is no mirror image.
    expect([(Math.atan2(prop[1], prop[0]) * 180) / Math.PI, prop[0] * prop[3] - prop[1] * prop[2]]).toEqual([expect.closeTo(25, 3), expect.closeTo(1, 3)]);
  }
});
