import type { RecordedObject } from '../../src/core/obj/RecordedObject';
import { DAY } from '../calendar';
import type { Player } from '../Player';
import type { FieldNames } from './fieldNames';
import { paidBefore, type Paid } from './paidBefore';

/** Single numbers of a player's own object, by their names. */
type Numbers = FieldNames<() => number>;

/** Something that lasts for a while and then begins anew for a player, such as a season, and all that they have in it. */
export interface Period {
  name: string;
  /** Whole slots of the player's own object, or of another one. */
  slots: readonly number[];
  object?(player: Player): RecordedObject;
  numbers?: readonly Numbers[];
  /** Bits of the player. */
  bits?: readonly number[];
  /** Sends what a player has reached in a round that is over, and not taken: they have it in hand for that, once more or for the first time. */
  settle?(player: Player, time: number): void;
}

/** What players had in other rounds, by the time at which each ends or begins. */
interface Rounds {
  [time: number]: number[];
}
const noteOf = ({ id }: Player): string => `periods ${id}`;
const roundsOf = (player: Player, { name }: Period): Rounds => (player.world.note<{ [name: string]: Rounds }>(noteOf(player), {})[name] ??= {});

type Access = Record<string, (value?: number) => number>;

function read(player: Player, { slots, object, numbers = [], bits = [] }: Period): number[] {
  const { data } = player;
  const held = object?.(player) ?? data;
  return [
    ...slots.map((slot) => held.GetUInt32(slot)),
    ...numbers.map((name) => (data as unknown as Access)[`Get${name}`]()),
    ...bits.map((bit) => Number(data.GetPlayerBit(bit))),
  ];
}

function write(player: Player, { slots, object, numbers = [], bits = [] }: Period, values: readonly number[]): void {
  const { data } = player;
  const held = object?.(player) ?? data;
  const next = values.values();
  const value = (): number => next.next().value ?? 0;
  for (const slot of slots) held.SetUInt32(slot, value());
  for (const name of numbers) (data as unknown as Access)[`Set${name}`](value());
  for (const bit of bits) data.SetPlayerBit(bit, value() > 0);
}

/** In another time zone a round begins and ends by up to a day earlier or later, and with every hour that is added. */
const MOVED = 1.5 * DAY;

/** Whether two times stand for the same round. */
export const isSameRound = (one: number, other: number): boolean => Math.abs(one - other) < MOVED;

/** The rounds to which a player can come back. */
export const otherRounds = (player: Player, { name }: Period): number[] =>
  Object.keys(player.world.peek<{ [name: string]: Rounds }>(noteOf(player))?.[name] ?? {}).map(Number);

const fullness = (values: readonly number[]): number => values.filter(Boolean).length;

/**
 * One round is over for a player, and another one begins with nothing; unless they were in it before, because the clock was wrong for a while:
 * then they go on where they were. So they do when only the time has moved at which it is known. Says whether they go on.
 */
export function changeRound(player: Player, period: Period, from: number, to: number): boolean {
  const before = read(player, period);
  const known = otherRounds(player, period).find((time) => isSameRound(time, to));
  const found = known === undefined ? undefined : roundsOf(player, period)[known];
  // Saved games may have the same one twice, from two time zones.
  if (isSameRound(from, to) && (!found || fullness(found) <= fullness(before))) return true;
  const rounds = roundsOf(player, period);
  if (known !== undefined) delete rounds[known];
  if (from && fullness(before)) rounds[from] = before;
  for (const time of otherRounds(player, period)) {
    if (period.settle && time < to && !isSameRound(time, to)) {
      write(player, period, rounds[time]);
      period.settle(player, time);
      rounds[time] = read(player, period);
    }
    if (time < Math.min(from, to)) delete rounds[time];
  }
  write(player, period, found ?? []);
  return !!found;
}

// ---- What is paid once --------------------------------------------------------------------------------------------------------

/** So much is remembered of each kind. */
const MEMORY = 7;

const paidTo = (player: Player): Readonly<Paid> => player.world.peek<Paid>(`paid ${player.id}`) ?? paidBefore(player);

/** Whether something was paid to a player that came at a time, or at about that time: it may have been another time zone. */
export const wasPaid = (player: Player, what: string, time: number, within = MOVED): boolean =>
  !!paidTo(player)[what]?.some((at) => Math.abs(at - time) < within);

/** Notes that something is paid to a player that came at a time. Says whether it is the first time: when the clock was ahead, it comes again. */
export function payOnce(player: Player, what: string, time: number, within = MOVED): boolean {
  if (wasPaid(player, what, time, within)) return false;
  const paid = player.world.note<Paid>(`paid ${player.id}`, paidTo(player));
  paid[what] = [...(paid[what] ?? []), time].slice(-MEMORY);
  return true;
}

/** The same for what a day of the game brings. Its number is the same in every time zone. */
export const wasPaidOn = (player: Player, what: string, day: number): boolean => wasPaid(player, what, DAY * day, DAY);
export const payDay = (player: Player, what: string, day: number): boolean => payOnce(player, what, DAY * day, DAY);
