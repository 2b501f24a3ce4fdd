/*
 * Puts a heap of scripts and three flying sheets in front of a person who digs with both arms. The
 * heap and sheets are a rig of their own, whose movement is sampled once when the module loads.
 * together keeps only actions that both figures have, so of all that the person can do, stand and
 * pose remain.
 */
import type { Person } from '../people';
import { icon, put } from '../pictures/shapes';
import type { Moment } from './gestures';
import { mix } from './motion';
import { personFigure } from './people';
import { record } from './record';
import { type Figure, rig, type RigPart, together } from './rig';

/** Milliseconds in which everything comes round again. */
const LENGTH = 1500;

/**
 * The icon is first shifted by half its size, so that place and turn refer to its middle.
 */
const sheet = (name: string, size: number, x: number, y: number, turn: number) => put(x, y, put(-size / 2, -size / 2, icon(name, size)), { turn });
/** Where all the scripts lie. */
const heap =
  '<ellipse cy="-4" rx="172" ry="20" fill="#2b1a66" fill-opacity=".25"/>' +
  sheet('closed-book', 104, -118, -38, -76) + sheet('page-facing-up', 96, 118, -40, 62) + sheet('blue-book', 108, 70, -34, 82) + sheet('page-with-curl', 104, -66, -54, -28) + sheet('green-book', 100, -18, -36, -84) +
  sheet('scroll', 100, 112, -66, -18) + sheet('page-facing-up', 100, 30, -70, 14) + sheet('orange-book', 92, -112, -76, 12) + sheet('page-with-curl', 96, 74, -96, 34) + sheet('scroll', 84, -34, -96, -34);

const flying: RigPart = { x: 0, y: -150, room: [-40, -40, 80, 80], drawings: [sheet('page-facing-up', 70, 0, 0, 0)] };
/**
 * The sheets share one part, and rig files their equal drawings as a single picture.
 */
const parts: Record<string, RigPart> = { sheet0: flying, sheet1: flying, sheet2: flying, heap: { x: 0, y: 0, room: [-190, -160, 380, 184], drawings: [heap] } };
/**
 * The heap is drawn last and hides the sheets as they sink.
 */
const order = ['sheet0', 'sheet1', 'sheet2', 'heap'];

/** Sheets are thrown up, to the left and to the right by turns, and sink into the heap. */
const thrown = {
  ...record(parts, LENGTH, 60, (share) =>
    Object.fromEntries(
      [0, 1, 2].map((i) => {
        const way = i % 2 ? 1 : -1;
        // Each sheet runs 0.34 of the round ahead of the one before. Shares 0 and 1 give the same
        // value, so the loop closes without a jump.
        const at = (share + i * 0.34) % 1;
        // Sheet 0 starts at y -130, is at -335 halfway and ends at -40, inside the heap.
        return [`sheet${i}`, { x: way * mix(50, 150 + i * 14, at), y: -130 - Math.sin(at * Math.PI) * (250 + i * 26) + at * 90, turn: way * (at * 330 - 30) }];
      }),
    ),
  ),
  changes: [],
};

/**
 * The times add up to 1500, the same as LENGTH; together keeps only the length of the person's
 * action.
 */
const digging: Moment[] = [
  { after: 190, armL: [30, 30, 0], armR: [150, 20, 10], torso: 9, head: -8, x: 8 },
  { after: 190, armL: [18, -70, 0], armR: [70, 60, 0], torso: 4, head: 2, x: 2, bend: 12 },
  { after: 370, armL: [150, 20, 10], armR: [26, -40, 0], torso: -9, head: 9, x: -8, bend: 4 },
  { after: 190, armL: [70, 60, 0], armR: [18, -70, 0], torso: -4, head: 6, x: -2, bend: 12 },
  { after: 370, armL: [20, -60, 0], armR: [110, 50, 0], torso: 5, head: -4, x: 4, bend: 8 },
  { after: 190, back: true },
];

/** Somebody who looks for one script in a heap of them. */
export const searching = (name: string, person: Person): Figure =>
  together(personFigure(name, person, { stance: { armL: [24, -50, 0], armR: [60, 60, 0], handL: 'open', handR: 'open', bend: 10, head: 4 }, stand: digging, pose: digging }), rig(name, parts, order, { stand: thrown, pose: thrown }));
