import type { FigureAction } from '../../src/engine/figureFormat';
import type { Body } from './body';
import type { Expression, Moment, Stance } from './gestures';
import type { Hand } from './hands';
import { between, type BoneName, eases, mix, type Pose, skeleton, turnsOf } from './motion';
import { type Moves, record } from './record';

/** Standing without a thought. */
const atEase: Pose = { x: 0, bend: 0, jump: 0, hips: 2, torso: -3, head: 2, armL: [11, -13, 0], armR: [13, -17, 4], footL: [19, 0, 0], footR: [30, 0, 0], prop: 0, wind: 0 };

/** How much a full breath lifts the chest. */
const CHEST = 0.016;

/** What the bones of a body do in a pose, the chest so full of air. */
function movesOf(f: Body, size: number, pose: Pose, breath = 0): Moves<BoneName> {
  const { hipsX, hipsY, ...turns } = turnsOf(f, pose);
  const bones = skeleton(f);
  const moves = Object.fromEntries(Object.entries(turns).map(([bone, turn]) => [bone, { turn }])) as Record<BoneName, { turn: number; x?: number; y?: number; wide?: number; high?: number }>;
  for (const bone of ['head', 'upperArmL', 'upperArmR'] as const) moves[bone].y = bones[bone].y * size * (1 + CHEST * breath);
  Object.assign(moves.torso, { high: 1 + CHEST * breath, wide: 1 + CHEST * 0.7 * breath });
  Object.assign(moves.hips, { x: hipsX * size, y: hipsY * size });
  const low = 1 - pose.jump * 0.005;
  Object.assign(moves.shadow, { x: hipsX * size * 0.7, wide: low, high: low });
  return moves;
}

/** The joints in design pixels. */
export const bonesOf = (f: Body, size: number) =>
  Object.fromEntries(Object.entries(skeleton(f)).map(([name, bone]) => [name, { ...bone, x: +(bone.x * size).toFixed(1), y: +(bone.y * size).toFixed(1) }])) as ReturnType<typeof skeleton>;

/** Breathes and shifts the weight from one foot to the other. Everybody does so in his own time, so that a row of people never moves as one. */
export function standing(f: Body, size: number, id: number, stance: Stance): Pick<FigureAction, 'length' | 'moves'> {
  const rest: Pose = { ...atEase, ...stance };
  return record(bonesOf(f, size), 4400 + ((id * 370) % 1500), 220, (share) => {
    const at = ((share % 1) + (id % 7) / 7) * Math.PI * 2;
    const [slow, late, breath] = [Math.sin(at), Math.sin(at - 0.7), (1 - Math.cos(at * 2)) / 2];
    const arm = ([upper, lower, hand]: Pose['armL'], way: number): Pose['armL'] => [upper + way * late * 1.2 + breath * 1.4, lower + breath * 1.6, hand + late * 2.5];
    const pose: Pose = {
      ...rest, x: rest.x + slow * 3, hips: rest.hips + slow * 1.3, torso: rest.torso - slow * 1.6, head: rest.head + late * 2.4,
      armL: arm(rest.armL, 1), armR: arm(rest.armR, -1), prop: rest.prop + late * 2.5, wind: late * 3,
    };
    return movesOf(f, size, pose, breath);
  });
}

export interface Gesture extends Pick<FigureAction, 'length' | 'moves'> {
  /** The shapes of the hands, from a time on. */
  hands: { time: number; handL: Hand; handR: Hand }[];
  /** The faces, from a time on. */
  faces: { time: number; face: Expression }[];
}

const known = new Map<string, Gesture>();

/** Goes from moment to moment. Most people who hold themselves alike do it alike: it is worked out once. */
export function gesture(f: Body, size: number, stance: Stance, moments: Moment[]): Gesture {
  const key = JSON.stringify([f.man, size, stance, moments]);
  const present = known.get(key) ?? workOut(f, size, stance, moments);
  known.set(key, present);
  return present;
}

function workOut(f: Body, size: number, stance: Stance, moments: Moment[]): Gesture {
  const rest = { ...atEase, ...stance, handL: stance.handL ?? 'relaxed', handR: stance.handR ?? 'relaxed' } as Pose & { handL: Hand; handR: Hand };
  const keys = [{ time: 0, pose: rest, ease: eases.even }];
  const faces: Gesture['faces'] = [];
  for (const { after, ease = 'soft', back, face, ...change } of moments) {
    const { time, pose } = keys.at(-1)!;
    keys.push({ time: time + after, pose: { ...(back ? rest : pose), ...change }, ease: eases[ease] });
    faces.push({ time: time + Math.round(after / 3), face: back ? 'usual' : (face ?? faces.at(-1)?.face ?? 'usual') });
  }
  const { time: length } = keys.at(-1)!;
  const action = record(bonesOf(f, size), length, 70, (share) => {
    const time = share * length;
    const next = Math.max(1, keys.findIndex((key) => key.time >= time - 0.001));
    const [a, b] = [keys[next - 1], keys[next]];
    return movesOf(f, size, between(a.pose, b.pose, b.ease((time - a.time) / (b.time - a.time))));
  });
  // A hand takes its new shape on the way.
  return { ...action, faces, hands: keys.map(({ time, pose: { handL, handR } }, i) => ({ time: i ? Math.round(mix(keys[i - 1].time, time, 0.5)) : 0, handL, handR })) };
}
