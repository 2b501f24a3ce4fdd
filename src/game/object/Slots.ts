declare const shape: unique symbol;

/** What the compiler knows of a field: what its accessors take and give, and the names of its parts. */
interface Shape {
  /** What the accessors of the whole field take ahead of the value. */
  at: readonly number[];
  value: unknown;
  /** Names of single bytes, halves or bits. */
  parts: string;
  /** What the accessors of the parts take: nothing, or the record. */
  partAt: readonly number[];
  /** Name of the accessors where it does not follow from the constant. */
  name: string;
}

/** Number of the first slot of a field. */
export type Field<S extends Shape = Shape> = number & { readonly [shape]: S };

type Plain<At extends readonly number[], Value> = Field<{ at: At; value: Value; parts: never; partAt: []; name: '' }>;
type Word<Of extends readonly number[], Name extends string> = Field<{ at: [index: number]; value: number; parts: Name; partAt: Of; name: '' }>;

/** Describes a single value, or an array of so many. */
interface Whole<Of extends readonly number[], Value> {
  (slot: number): Plain<Of, Value>;
  (slot: number, count: number): Plain<[...Of, index: number], Value>;
}

/** Describes an array of so many parts of slots, or the parts of one slot by name. */
interface Packed<Of extends readonly number[]> {
  (slot: number, count: number): Plain<[...Of, index: number], number>;
  <const Name extends string>(slot: number, parts: readonly Name[]): Word<Of, Name>;
}

/** How a field lies in its slots. f64 takes two slots for each value. */
export type View = 'u32' | 'i32' | 'f32' | 'f64' | 'half' | 'byte' | 'bit' | 'text';

/** One field of a kind of object. */
export interface Row {
  readonly view: View;
  /** First slot; in records that of record 0. */
  readonly slot: number;
  /** Elements of an array, 0 for a single value, Infinity for as many as the server sends. */
  readonly count: number;
  /** Slots from one record to the next, 0 outside of records. */
  readonly stride: number;
  /** Names of the first bytes, halves or bits. */
  readonly parts: readonly string[];
  /** Name of the accessors where it does not follow from the constant. */
  name?: string;
}

/**
 * The table of one kind of object. Each method describes a field and returns its first slot, which becomes the field's constant:
 *
 *   export const PLAYERDATA_INT_DIAMOND = slots.u32(31);
 *
 * fieldsOf makes GetDiamond and SetDiamond of it.
 */
export class Slots<Of extends readonly number[] = []> {
  readonly u32 = this.row('u32') as Whole<Of, number>;
  readonly i32 = this.row('i32') as Whole<Of, number>;
  readonly f32 = this.row('f32') as Whole<Of, number>;
  readonly f64 = this.row('f64') as Whole<Of, number>;
  readonly text = this.row('text') as Whole<Of, string>;
  readonly bytes = this.row('byte') as Packed<Of>;
  readonly halves = this.row('half') as Packed<Of>;
  /** A set of so many bits, of which the first may have names. */
  readonly bits = this.row('bit') as <const Name extends string = never>(
    slot: number,
    count: number,
    parts?: readonly Name[],
  ) => Field<{ at: [...Of, bit: number]; value: boolean; parts: Name; partAt: Of; name: '' }>;

  /** All constants of the fields begin with the prefix. */
  constructor(
    readonly prefix: string,
    private readonly stride = { int: 0, text: 0 },
    private readonly rows = new Map<string, Row>(),
  ) {}

  /** Fields that each record has, with so many slots and texts from one record to the next. Their accessors take the record first. */
  records(int: number, text: number): Slots<[record: number]> {
    return new Slots(this.prefix, { int, text }, this.rows);
  }

  /** Gives the accessors of a field a name that does not follow from its constant. */
  named<const Name extends string, S extends Shape>(name: Name, field: Field<S>): Field<Omit<S, 'name'> & { name: Name }> {
    [...this.rows.values()].at(-1)!.name = name;
    return field as never;
  }

  /** The field that a constant stands for; none for limits and the like. */
  find(constant: string, value: unknown): Row | undefined {
    const space = ['INT', 'STR'].find((space) => constant.startsWith(`${this.prefix}_${space}_`));
    return this.rows.get(`${space}${value}`);
  }

  private row(view: View): unknown {
    return (slot: number, what: number | readonly string[] = 0, names: readonly string[] = []) => {
      const [count, parts] = typeof what === 'number' ? [what, names] : [view === 'byte' ? 4 : 2, what];
      this.rows.set(`${view === 'text' ? 'STR' : 'INT'}${slot}`, { view, slot, count, parts, stride: view === 'text' ? this.stride.text : this.stride.int });
      return slot;
    };
  }
}
