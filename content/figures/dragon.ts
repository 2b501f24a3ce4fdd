/*
 * Draws a dragon from a few jointed parts and gives it two movements. The shapes are SVG strings
 * placed round their own joints; parts hangs them together, and order says which lies over which.
 * at turns a phase of the cycle into moves, record samples it over a length of time, and rig takes
 * parts, order and actions together. The face changes separately, by a timed choice among the
 * head's drawings.
 */
import type { FigureAction } from '../../src/engine/figureFormat';
import { blob, both, dots, pair, path, type Point, shade, stroke } from './draw';
import { eases, mix } from './motion';
import { type Moves, record } from './record';
import { type Figure, rig, type RigPart } from './rig';

// A small dragon who stands in for people when the game shows no real ones.

const [jade, deep, belly, horn, mane] = ['#3fc9a0', '#1f9c80', '#fff1c4', '#ffc83d', '#ff7a5c'];

const tail =
  blob([[-30, -20], [20, -26], [70, -4], [104, -50], [112, -96], [134, -110], [140, -60], [116, 6], [60, 36], [-10, 30]], jade) + shade('M-20 14Q60 30 112 -20L116 6Q90 34 30 36L-10 30Z', 0.14) +
  blob([[112, -92, true], [92, -128], [112, -160, true], [128, -134], [156, -146, true], [154, -112], [136, -88, true]], mane) + stroke('M116 -104L114 -136M126 -102L142 -128', '#fff', 3, 0.4);
const wing = blob([[0, 0], [18, -38], [62, -66, true], [60, -44], [82, -32, true], [66, -16], [74, 4, true], [40, 6], [8, 16]], '#8ae6d0') + stroke('M6 2L58 -60M8 6L78 -30M10 10L70 4', deep, 3);
const foot = blob([[-30, 0], [-30, -18], [-6, -34], [22, -26], [28, 0], [0, 4]], jade) + dots([[-22, -3], [-6, 0], [10, 0]], 11, horn) + shade('M6 -30Q28 -24 28 0H12Q20 -14 6 -30Z', 0.12);
const trunk =
  both([[0, -150], [44, -136], [66, -84], [68, -34], [44, -6], [0, 0]], jade) + shade('M50 -120Q72 -70 62 -26Q50 -4 20 -2Q56 -40 50 -120Z', 0.12) + both([[0, -132], [32, -116], [46, -70], [42, -26], [0, -10]], belly) +
  stroke('M-38 -92Q0 -82 38 -92M-44 -66Q0 -54 44 -66M-42 -40Q0 -28 42 -40', '#e8c878', 4);
const arm = blob([[-13, 2], [-8, -12], [8, -12], [14, 4], [12, 34], [0, 46], [-12, 36]], jade) + dots([[-7, 40], [1, 44], [9, 39]], 8, horn);
type Eyes = 'open' | 'shut' | 'happy';
/**
 * Describes one eye, 46 to the side, which head hands to pair. The shut curve is pulled down from
 * -92 towards -78, the happy one up from -84 towards -106.
 */
const eye = (eyes: Eyes) =>
  eyes !== 'open'
    ? stroke(eyes === 'shut' ? 'M30 -92Q46 -78 62 -92' : 'M28 -84Q46 -106 64 -84', '#1a3a34', 7)
    : `<ellipse cx="46" cy="-92" rx="21" ry="25" fill="#ffffff" stroke="#1a0a30" stroke-opacity=".55"/><circle cx="43" cy="-89" r="16" fill="#2b1a3a"/><circle cx="37" cy="-96" r="6.500" fill="#ffffff"/><circle cx="49" cy="-82" r="3.500" fill="#ffffff" fill-opacity=".7"/>`;
const locks: Point[] = [[0, -192, true], [20, -170], [52, -186, true], [54, -158], [88, -154, true], [78, -126], [60, -140], [0, -150]];
/**
 * Horns, mane and ears come before the face so that it covers their roots: the locks end at -150,
 * the face begins at -158.
 */
const head = (eyes: Eyes) =>
  pair(blob([[40, -138], [48, -176], [38, -204], [52, -212], [64, -190], [84, -206], [92, -196], [74, -168], [66, -136]], horn) + stroke('M54 -150Q62 -170 54 -196', '#fff', 4, 0.5)) +
  both(locks, mane) + pair(blob([[84, -88, true], [126, -108, true], [118, -76], [128, -54, true], [88, -58, true]], '#8ae6d0')) +
  both([[0, -158], [56, -148], [94, -108], [96, -62], [70, -24], [0, -6]], jade) + shade('M72 -130Q104 -90 88 -44Q66 -12 16 -8Q84 -42 72 -130Z', 0.12) + stroke('M-56 -130Q-30 -146 0 -147', '#fff', 8, 0.3) +
  both([[0, -68], [40, -64], [60, -42], [44, -18], [0, -10]], '#c9f5e2') + pair(`<ellipse cx="16" cy="-54" rx="5" ry="7" fill="${deep}"/><ellipse cx="72" cy="-60" rx="14" ry="9" fill="#ff9db4" fill-opacity=".9"/>${eye(eyes)}`) +
  path('M-24 -38Q0 -22 24 -38Q18 -14 0 -14T-24 -38Z', '#8c2438') + path('M-10 -22Q0 -30 10 -22Q6 -15 0 -15T-10 -22Z', '#ff7a8c', '') + path('M-15 -34.500L-9 -32L-13 -26Z', '#ffffff', '') + path('M15 -34.500L9 -32L13 -26Z', '#ffffff', '') +
  pair(stroke('M52 -44Q86 -44 98 -16Q104 0 118 -4', horn, 6));

/**
 * room is left, top, width and height around the joint and has to hold the drawing: the trunk
 * reaches 68 to each side, its room 74. The feet hang on no other part, so they don't follow the
 * body by themselves.
 */
const parts: Record<string, RigPart> = {
  body: { x: 0, y: -14, room: [-74, -156, 148, 160], drawings: [trunk] },
  tail: { on: 'body', x: 44, y: -22, room: [-40, -170, 206, 214], drawings: [tail] },
  wingR: { on: 'body', x: 40, y: -110, room: [-6, -72, 94, 94], drawings: [wing] },
  wingL: { on: 'body', x: -40, y: -110, mirrored: true, room: [-6, -72, 94, 94], drawings: [wing] },
  footL: { x: -36, y: -2, room: [-36, -40, 70, 50], drawings: [foot] },
  footR: { x: 36, y: -2, mirrored: true, room: [-36, -40, 70, 50], drawings: [foot] },
  head: { on: 'body', x: 0, y: -128, room: [-134, -220, 268, 230], drawings: [head('open'), head('shut'), head('happy')] },
  armL: { on: 'body', x: -56, y: -102, room: [-18, -18, 38, 72], drawings: [arm] },
  armR: { on: 'body', x: 56, y: -102, mirrored: true, room: [-18, -18, 38, 72], drawings: [arm] },
};
const order = ['tail', 'wingL', 'wingR', 'footL', 'footR', 'body', 'armL', 'armR', 'head'];
/**
 * The place in order, not in parts; changes names the head by it.
 */
const HEAD = order.indexOf('head');

/** Breathes, wags its tail and beats its wings; up is how high it hovers, wave how far an arm is raised. */
function at(turn: number, beats: number, up = 0, wave = 0): Moves<string> {
  // breath goes from 0 to 1 and back twice in a cycle. beats has to be whole, or the wings would
  // not end as they began. The -14, -128 and -2 below repeat the resting heights in parts and must
  // change with them; up is given to body and feet alike.
  const [slow, breath, beat] = [Math.sin(turn), (1 - Math.cos(turn * 2)) / 2, Math.sin(turn * beats)];
  return {
    body: { y: -14 - up, turn: slow * 1.5, high: 1 + breath * 0.02, wide: 1 + breath * 0.012 },
    head: { turn: Math.sin(turn - 0.6) * 3.5 - wave * 0.05, y: -128 - breath * 3 },
    tail: { turn: Math.sin(turn * 2 - 0.5) * 7 },
    wingL: { turn: beat * (6 + up * 0.5) }, wingR: { turn: beat * (6 + up * 0.5) },
    footL: { y: -2 - up, turn: up * 0.4 }, footR: { y: -2 - up, turn: up * 0.4 },
    armL: { turn: 28 + slow * 4 + up * 0.5 }, armR: { turn: 28 - slow * 4 + wave },
  };
}

/**
 * After HEAD come pairs of time and drawing, counted as in parts: 0 open, 1 shut, 2 happy. The
 * eyes are shut from 1500 to 1620 ms and from 3100 to 3210.
 */
const stand: FigureAction = { ...record(parts, 3600, 120, (share) => at(share * Math.PI * 2, 4)), changes: [[HEAD, [1500, 1], [1620, 0], [3100, 1], [3210, 0]]] };
/** Takes off for a moment and waves. */
const pose: FigureAction = {
  ...record(parts, 2200, 60, (share) => {
    // Rises during the first quarter, until 550 ms, stays up until 1650 and comes down by 2200.
    // high scales hovering and waving alike; at its full 1 the dragon is 46 up and wave swings
    // between 96 and 140.
    const high = eases.soft(Math.min(1, share * 4, (1 - share) * 4));
    return at(share * Math.PI * 2, 12, high * 46, high * (118 + Math.sin(share * 38) * mix(0, 22, high)));
  }),
  changes: [[HEAD, [300, 2], [1800, 0]]],
};

export const dragon = (name: string): Figure => rig(name, parts, order, { stand, pose, talk: stand, act: pose, cheer: pose });
