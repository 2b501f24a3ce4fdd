import type { RecordedObject } from '../../src/core/obj/RecordedObject';
import { DAY } from '../calendar';
import type { Player } from '../Player';
import type { FieldNames } from './fieldNames';
import { paidBefore, type Paid } from './paidBefore';

/** Single numbers and texts of a player's own object, and rows of either or of bits, by their names. */
type Numbers = FieldNames<() => number>;
type Texts = FieldNames<() => string>;
type Lists = FieldNames<(place: number) => number | string | boolean>;

/** Something that lasts for a while and then begins anew for a player, such as a season, and all that they have in it. */
export interface Period {
  name: string;
  /** Whole slots of the player's own object, or of another one. */
  slots?: readonly number[];
  object?(player: Player): RecordedObject;
  numbers?: readonly Numbers[];
  texts?: readonly Texts[];
  /** How many places of a row. */
  lists?: { readonly [Name in Lists]?: number };
  /** Bits of the player. */
  bits?: readonly number[];
  /** Sends what a player has reached in a round that is over, and not taken: they have it in hand for that, once more or for the first time. */
  settle?(player: Player, time: number): void;
}

/** What a player has in a period, by its place there. What is 0 or empty is left out. */
interface Values {
  [place: number]: number | string;
}
/** What players had in other rounds, by the time at which each ends or begins. */
interface Rounds {
  [time: number]: Values;
}
const noteOf = ({ id }: Player): string => `periods ${id}`;
const roundsOf = (player: Player, { name }: Period): Rounds => (player.world.note<{ [name: string]: Rounds }>(noteOf(player), {})[name] ??= {});

type Value = number | string | boolean;
interface Field {
  get(): Value;
  set(value: Value): void;
}

/** Everything that belongs to a period. Saved games know each by its place here. */
function fieldsOf(player: Player, { slots = [], object, numbers = [], bits = [], texts = [], lists = {} }: Period): Field[] {
  const { data } = player;
  const held = object?.(player) ?? data;
  const access = data as unknown as Record<string, (...given: Value[]) => Value>;
  const field = (name: string, ...place: number[]): Field => ({
    get: () => access[`Get${name}`](...place),
    set: (value) => void access[`Set${name}`](...place, value),
  });
  return [
    ...slots.map((slot) => ({ get: () => held.GetUInt32(slot), set: (value: Value) => held.SetUInt32(slot, Number(value)) })),
    ...numbers.map((name) => field(name)),
    ...bits.map((bit) => field('PlayerBit', bit)),
    ...texts.map((name) => field(name)),
    ...Object.entries(lists).flatMap(([name, count]) => Array.from({ length: count }, (_, place) => field(name, place))),
  ];
}

function read(player: Player, period: Period): Values {
  const values: Values = {};
  fieldsOf(player, period).forEach(({ get }, place) => {
    const value = get();
    if (value) values[place] = value === true ? 1 : value;
  });
  return values;
}

function write(player: Player, period: Period, values: Values): void {
  fieldsOf(player, period).forEach(({ get, set }, place) => {
    const value = values[place];
    const before = get();
    set(typeof before === 'boolean' ? !!value : (value ?? (typeof before === 'string' ? '' : 0)));
  });
}

/** In another time zone a round begins and ends by up to a day earlier or later, and with every hour that is added. */
const MOVED = 1.5 * DAY;

/** Whether two times stand for the same round. */
export const isSameRound = (one: number, other: number): boolean => Math.abs(one - other) < MOVED;

/** The rounds to which a player can come back. */
export const otherRounds = (player: Player, { name }: Period): number[] =>
  Object.keys(player.world.peek<{ [name: string]: Rounds }>(noteOf(player))?.[name] ?? {}).map(Number);

const fullness = (values: Values): number => Object.values(values).filter(Boolean).length;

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
  write(player, period, found ?? {});
  return !!found;
}

// ---- What a day brings --------------------------------------------------------------------------------------------------------

/** The day or week in which a player is, by its number, and what they had in others, by the names of its periods. */
interface Days {
  now: number;
  others: { [day: number]: { [name: string]: Values } };
}

/** Lets a player have what belongs to a day or week: nothing in a new one, and in one that comes again what they had in it. */
export function changeDay(player: Player, kind: string, day: number, periods: readonly Period[]): void {
  const note = `days ${player.id}`;
  if (player.world.peek<{ [kind: string]: Days }>(note)?.[kind]?.now === day) return;
  const days = (player.world.note<{ [kind: string]: Days }>(note, {})[kind] ??= { now: day, others: {} });
  const { now, others } = days;
  // In saved games of earlier versions, too, what is marked belongs to the day that goes on.
  if (day === now) return;
  const { [day]: found = {} } = others;
  days.now = day;
  others[now] = Object.fromEntries(periods.map((period) => [period.name, read(player, period)] as const).filter(([, values]) => fullness(values)));
  // The day before may come again, too, if the clock was ahead over two evenings.
  for (const other of Object.keys(others).map(Number)) if (other === day || other < Math.min(now, day) - 1) delete others[other];
  for (const period of periods) write(player, period, found[period.name] ?? {});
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
