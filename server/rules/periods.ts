import type { RecordedObject } from '../../src/core/obj/RecordedObject';
import type { Player } from '../Player';
import type { FieldNames } from './fieldNames';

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
}

/** What players had in other rounds, by the time at which each ends or begins. */
interface Rounds {
  [time: number]: number[];
}
const roundsOf = ({ world, id }: Player, { name }: Period): Rounds => (world.note<{ [name: string]: Rounds }>(`periods ${id}`, {})[name] ??= {});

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

/** The rounds to which a player can come back. */
export const otherRounds = (player: Player, period: Period): number[] => Object.keys(roundsOf(player, period)).map(Number);

/**
 * One round is over for a player, and another one begins with nothing; unless they were in it before, because the clock was wrong for a while:
 * then they go on where they were. Says whether they do.
 */
export function changeRound(player: Player, period: Period, from: number, to: number): boolean {
  const rounds = roundsOf(player, period);
  const before = read(player, period);
  if (from && before.some(Boolean)) rounds[from] = before;
  const found = rounds[to];
  delete rounds[to];
  for (const time of otherRounds(player, period)) if (time < Math.min(from, to)) delete rounds[time];
  write(player, period, found ?? []);
  return !!found;
}
