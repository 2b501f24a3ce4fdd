import { MathU } from '../../../utils/MathU';
import { noGains, type FilmResultInfo } from './filmRecords';
import { pairsOf } from '../pairs';
import { Template } from '../Template';

/* How the shooting plays: when points fly in, when somebody bursts, and what taps bring. */

/** Points that fly from an actor to a counter. */
export interface FlyIn {
  /** Milliseconds of shooting until then. */
  due: number;
  type: number;
  value: number;
}

/** A moment at which taps bring points. */
export interface Burst {
  due: number;
  /** Number of the role; -1 for the whole crew. */
  role: number;
}

/** The part of the film's attributes that all bursts of a kind can bring together. */
const BURST = 0.04;
/** Taps of a long burst that bring it. */
const TAPS = 15;
/** Milliseconds of a burst that takes the stage. */
export const STAGE = 5000;
/** Milliseconds between two taps that count. */
export const TAP = 200;
/** Lights that fly out of a ball, at most. */
const LIGHTS = 4;
const LONG_EVERY = 8000;
const CREW_AT = 19000;

/** The attributes in the order of their counters: those of the targets first. */
export const counterOrder = (targets: readonly number[]): number[] => [...new Set([...pairsOf(targets).map(([type]) => type), 0, 1, 2, 3, 4])];

/** When the points of a role fly in, by its gains and the number of labels that fit. */
export function flyInsOf(gains: readonly number[], matches: number): FlyIn[] {
  const [first, second] = gains
    .map((value, type) => ({ type, value }))
    .filter(({ value }) => value > 0)
    .sort((one, other) => other.value - one.value);
  const plays = Template.data.tb_shoot_play.filter((row) => row.class === matches);
  if (!first || !plays.length) return [];
  const { add, play } = MathU.oneOf(plays);
  const few = Math.floor(add * (0.2 + 0.3 * Math.random()));
  const pieces = [{ ...first, count: few }, ...(second ? [{ ...second, count: add - few }] : [])];
  const flights = pieces.flatMap(({ type, value, count }) => Array.from({ length: count }, (): FlyIn => ({ due: 0, type, value: value / count })));
  const order = MathU.randomRangeArr(0, flights.length, flights.length);
  const seconds = play.flatMap((count, second) => Array<number>(count).fill(1000 * (second + 1)));
  return order.map((place, turn) => ({ ...flights[place], due: seconds[turn] === undefined ? 0 : seconds[turn] + MathU.randomRange(0, 600) }));
}

/** When the balls of a role rise, by how many it has. */
export function shortBursts(role: number, count: number): Burst[] {
  const longest = count === 1 ? 20000 : count === 2 ? 10000 : 7000;
  let due = 0;
  return Array.from({ length: count }, () => ({ due: (due += MathU.randomRange(1000, longest)), role }));
}

/** When roles take the stage, and then when the whole crew bursts. */
export function longBursts(byRole: readonly number[], crew: number): Burst[] {
  const roles = byRole.flatMap((count, role) => Array<number>(count).fill(role));
  return [...roles.map((role, place) => ({ due: LONG_EVERY * (place + 1), role })), ...Array.from({ length: crew }, () => ({ due: CREW_AT, role: -1 }))];
}

const sum = (values: readonly number[]): number => values.reduce((total, value) => total + value, 0);

/** What a ball brings to one of the two attributes of a role: one to four pairs of the attribute and its gain. */
export function shortBurstGains(types: readonly [number, number], total: readonly number[], bursts: number): number[] {
  const type = types[MathU.randomRange(0, 1)];
  const pieces = MathU.randomRange(1, LIGHTS);
  return Array.from({ length: pieces }, () => [type, Math.max(1, Math.floor((BURST * sum(total)) / bursts / pieces))]).flat();
}

/** What a tap of a long burst brings: one such pair. */
export const longBurstGain = (types: readonly [number, number], total: readonly number[]): number[] => [
  types[MathU.randomRange(0, 1)],
  Math.max(1, Math.floor((BURST * sum(total)) / TAPS)),
];

/** Adds lists of five. */
export const addGains = (...lists: readonly (readonly number[])[]): number[] =>
  noGains().map((_, type) => lists.reduce((total, gains) => total + gains[type], 0));

// ---- The ball that the crew breaks --------------------------------------------------------------------------------------------

/** How often it has to be swiped, and what that brings. */
export interface SwipeGame {
  swipes: number;
  /** The two attributes that are won, and the chance of the first, in percent. */
  types: readonly [number, number];
  rate: number;
  /** What each swipe brings to one of them. */
  gain: number;
  /** What the pieces of the broken ball bring: four pairs of attribute and gain. */
  bonus: number[];
}

/** The part of the film's attributes that all swipes bring together. */
const SWIPES = 0.03;
/** How many pieces there are; together they bring as much again. */
const PIECES = 4;
/** How far a piece can be worth more or less than that. */
const LUCK = 0.05;
const MOST_SWIPES = 20;
const whole = (value: number): number => Math.max(1, Math.floor(value));

export function swipeGame(total: readonly number[]): SwipeGame {
  const swipes = MathU.randomRange(17, MOST_SWIPES);
  const [first, second] = MathU.randomRangeArr(0, 5, 2);
  const rate = MathU.randomRange(40, 50);
  const worth = SWIPES * sum(total);
  const ofFirst = MathU.randomRange(1, PIECES - 1);
  const piece = (share: number, pieces: number): number => whole(((Math.floor(worth) * share) / 100 / pieces) * (1 - LUCK + 2 * LUCK * Math.random()));
  const bonus = Array.from({ length: PIECES }, (_, place) =>
    place < ofFirst ? [first, piece(rate, ofFirst)] : [second, piece(100 - rate, PIECES - ofFirst)],
  ).flat();
  return { swipes, types: [first, second], rate, gain: whole(worth / swipes), bonus };
}

// ---- What a server believes -----------------------------------------------------------------------------------------------------

type Bursts = Pick<FilmResultInfo, 'total_attr' | 'small_break_info' | 'big_break_info' | 'super_break' | 'skill_super_break'>;

/** All that taps can bring in a film with these bursts. What they bring is at least a point each, however poor the film is. */
export function mostTapped({ total_attr, small_break_info, big_break_info, super_break, skill_super_break }: Bursts): number {
  const all = sum(total_attr);
  const balls = small_break_info.filter((count) => count > 0).length * BURST * all + LIGHTS * sum(small_break_info);
  const stages = sum(big_break_info) * (1 + STAGE / TAP) * whole((BURST * all) / TAPS);
  const crews = (super_break + (skill_super_break > 0 ? 1 : 0)) * (SWIPES * all * (2 + LUCK) + MOST_SWIPES + PIECES);
  return Math.ceil(balls + stages + crews);
}
