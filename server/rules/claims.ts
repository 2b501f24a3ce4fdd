import type { Telling } from '../../src/hanlder/results';
import type { Player } from '../Player';
import { Refusal } from '../Refusal';
import type { FieldNames } from './fieldNames';
import { give, pay } from './items';

/** Rows of bits in a player's own object, by their names. */
type Bits = FieldNames<(place: number) => boolean>;

/** Something that waits for a player and can be taken once. */
export interface Claim<Request, Row> {
  /** What is asked for; nothing if there is no such thing. */
  row(request: Request, player: Player): Row | null | undefined;
  /** It is earned, and it is the time for it. It may throw a more exact refusal. */
  ready(player: Player, row: Row): boolean;
  /** A row of bits by name and the place in it; or counts, marks in other objects, claims in order. */
  mark: [bits: Bits, place: (row: Row) => number] | { has(player: Player, row: Row): boolean; set(player: Player, row: Row): void };
  cost?(player: Player, row: Row): readonly number[];
  reward(player: Player, row: Row): readonly number[];
  /** What the client hears, with all that was given; or how it is told. Without it only its slots change. */
  told?: Telling<number[]> | ((player: Player, got: number[], row: Row) => void);
  /** Why nothing is given, in the words of the client; silent where it has none. */
  refused?: { type: number; row?: number; taken?: number; ready?: number };
}

/** The rule for a claim. A refusal is silent unless the claim names it. */
export function claim<Request, Row>({ row: find, ready, mark, cost, reward, told, refused }: Claim<Request, Row>): (player: Player, request: Request) => void {
  const [has, set] = Array.isArray(mark) ? marksIn(...mark) : [mark.has, mark.set];
  const refusal = (why: 'row' | 'taken' | 'ready') => (refused?.[why] === undefined ? new Refusal() : new Refusal(refused.type, refused[why]));
  return (player, request) => {
    const row = find(request, player);
    if (!row) throw refusal('row');
    if (has(player, row)) throw refusal('taken');
    if (!ready(player, row)) throw refusal('ready');
    if (cost) pay(player, cost(player, row));
    // First the mark: whatever the reward sets off finds it taken.
    set(player, row);
    const got = give(player, reward(player, row));
    if (typeof told === 'function') told(player, got, row);
    else if (told) player.tell(told, got);
  };
}

function marksIn<Row>(bits: Bits, place: (row: Row) => number) {
  type Marks = { [accessor: string]: (place: number, taken?: boolean) => boolean };
  return [
    ({ data }: Player, row: Row): boolean => (data as unknown as Marks)[`Get${bits}`](place(row)),
    ({ data }: Player, row: Row): void => void (data as unknown as Marks)[`Set${bits}`](place(row), true),
  ] as const;
}
