import { type Body, LENGTH } from './body';

/** Upper part, lower part and hand in degrees; positive is outwards. */
export type Arm = [upper: number, lower: number, hand: number];
/** Where a foot stands from the middle, how high, and how far its toes are raised. */
export type Foot = [out: number, up: number, turn: number];

/** How somebody holds himself: degrees, and lengths in the bodies' measures. L and R as one sees them. */
export interface Pose {
  /** The hips to the right, and how far the knees bend. */
  x: number;
  bend: number;
  /** Off the ground, feet and all. */
  jump: number;
  hips: number;
  torso: number;
  head: number;
  armL: Arm;
  armR: Arm;
  footL: Foot;
  footR: Foot;
  /** The angle of what the right hand holds, upright at 0 however the hand turns. */
  prop: number;
  /** How far cape, skirt and hair are blown to a side. */
  wind: number;
}

export const mix = (a: number, b: number, share: number) => a + (b - a) * share;
const mixAll = <T extends number[]>(a: T, b: T, share: number) => a.map((value, i) => mix(value, b[i], share)) as T;
/** The pose on the way from a to b. */
export const between = (a: Pose, b: Pose, share: number): Pose => ({
  ...(Object.fromEntries((['x', 'bend', 'jump', 'hips', 'torso', 'head', 'prop', 'wind'] as const).map((key) => [key, mix(a[key], b[key], share)])) as unknown as Pose),
  armL: mixAll(a.armL, b.armL, share), armR: mixAll(a.armR, b.armR, share), footL: mixAll(a.footL, b.footL, share), footR: mixAll(a.footR, b.footR, share),
});

/** How a movement gets from one moment to the next. */
export const eases = {
  even: (t: number) => t,
  soft: (t: number) => (1 - Math.cos(Math.PI * t)) / 2,
  slowing: (t: number) => 1 - (1 - t) ** 2,
  falling: (t: number) => t * t,
  /** A little too far, and back. */
  snap: (t: number) => 1 + 2.4 * (t - 1) ** 3 + 1.4 * (t - 1) ** 2,
};

const degrees = 180 / Math.PI;

/** A bone's joint on the bone that carries it; the far side of the body is drawn as a mirror image. */
export interface Bone {
  on?: BoneName;
  x: number;
  y: number;
  mirrored?: true;
}
export type BoneName = 'shadow' | 'hips' | 'skirt' | 'torso' | 'cape' | 'head' | 'fall' | 'prop' | `${'upperArm' | 'lowerArm' | 'hand' | 'thigh' | 'shin' | 'foot'}${'L' | 'R'}`;

/** The joints of a body, each after the one that carries it. */
export function skeleton(f: Body): Record<BoneName, Bone> {
  const side = (s: 'L' | 'R') => {
    const [way, mirrored] = s === 'L' ? [-1, undefined] : [1, true as const];
    return {
      [`thigh${s}`]: { on: 'hips', x: way * f.hip[0], y: f.hip[1], mirrored },
      [`shin${s}`]: { on: `thigh${s}`, x: 0, y: LENGTH.thigh },
      [`foot${s}`]: { on: `shin${s}`, x: 0, y: LENGTH.shin },
      [`upperArm${s}`]: { on: 'torso', x: way * f.shoulder[0], y: f.shoulder[1], mirrored },
      [`lowerArm${s}`]: { on: `upperArm${s}`, x: 0, y: LENGTH.upperArm },
      [`hand${s}`]: { on: `lowerArm${s}`, x: 0, y: LENGTH.lowerArm },
    };
  };
  return {
    shadow: { x: 0, y: 0 },
    hips: { x: 0, y: 0 },
    skirt: { on: 'hips', x: 0, y: 0 },
    torso: { on: 'hips', x: 0, y: 0 },
    cape: { on: 'torso', x: 0, y: -100 },
    head: { on: 'torso', x: 0, y: LENGTH.neck },
    fall: { on: 'head', x: 0, y: -30 },
    ...side('L'),
    ...side('R'),
    prop: { on: 'handR', x: 0, y: 12, mirrored: true },
  } as Record<BoneName, Bone>;
}

/** What one moment of a pose makes of the bones: turns in degrees, and where the hips are. */
export type Turns = Record<BoneName, number> & { hipsX: number; hipsY: number };

/** Works out the joints. The feet stay where the pose puts them; the legs follow. */
export function turnsOf(f: Body, pose: Pose): Turns {
  const reach = LENGTH.thigh + LENGTH.shin - 0.6;
  const lean = pose.hips / degrees;
  const legs = ([['L', -1, pose.footL], ['R', 1, pose.footR]] as const).map(([s, way, [out, up, turn]]) => {
    // The joint of the leg from the hips' joint, and the ankle, both on the ground's axes.
    const jointX = pose.x + way * f.hip[0] * Math.cos(lean) - f.hip[1] * Math.sin(lean);
    const jointY = way * f.hip[0] * Math.sin(lean) + f.hip[1] * Math.cos(lean);
    return { s, way, turn, jointY, dx: way * out - jointX, ankle: -LENGTH.ankle - up };
  });
  const hipsY = Math.max(...legs.map(({ dx, ankle, jointY }) => ankle - Math.sqrt(reach ** 2 - Math.min(dx ** 2, reach ** 2 / 2)) - jointY)) + pose.bend;
  const turns = { shadow: 0, hips: pose.hips, torso: pose.torso, head: pose.head, skirt: -pose.hips * 0.6 + pose.wind * 0.4, cape: pose.wind, fall: -pose.head * 0.4 + pose.wind * 0.5, hipsX: pose.x, hipsY: hipsY - pose.jump } as Turns;
  for (const { s, way, turn, jointY, dx, ankle } of legs) {
    const dy = ankle - hipsY - jointY;
    const far = Math.min(Math.hypot(dx, dy), reach);
    const straight = Math.atan2(way * dx, dy);
    const knee = Math.acos((LENGTH.thigh ** 2 + far ** 2 - LENGTH.shin ** 2) / (2 * LENGTH.thigh * far));
    const heel = Math.acos((LENGTH.shin ** 2 + far ** 2 - LENGTH.thigh ** 2) / (2 * LENGTH.shin * far));
    const thigh = (straight + knee) * degrees + way * pose.hips;
    const shin = -(knee + heel) * degrees;
    turns[`thigh${s}`] = thigh;
    turns[`shin${s}`] = shin;
    turns[`foot${s}`] = turn - thigh - shin + way * pose.hips;
  }
  for (const s of ['L', 'R'] as const) [turns[`upperArm${s}`], turns[`lowerArm${s}`], turns[`hand${s}`]] = pose[`arm${s}`];
  turns.prop = pose.prop - pose.hips - pose.torso + turns.upperArmR + turns.lowerArmR + turns.handR;
  return turns;
}
