/** Describes a single value, or an array of so many, and returns its first slot. */
type Whole = (slot: number, count?: number) => number;
/** Describes an array of so many parts of slots, or the parts of one slot by name. */
type Packed = (slot: number, what: number | readonly string[]) => number;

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
export class Slots<Prefix extends string = string> {
  readonly u32: Whole = this.row('u32');
  readonly i32: Whole = this.row('i32');
  readonly f32: Whole = this.row('f32');
  readonly f64: Whole = this.row('f64');
  readonly text: Whole = this.row('text');
  readonly bytes: Packed = this.row('byte');
  readonly halves: Packed = this.row('half');
  /** A set of so many bits, of which the first may have names. */
  readonly bits: (slot: number, count: number, parts?: readonly string[]) => number = this.row('bit');

  /** All constants of the fields begin with the prefix. */
  constructor(
    readonly prefix: Prefix,
    private readonly stride = { int: 0, text: 0 },
    private readonly rows = new Map<string, Row>(),
  ) {}

  /** Fields that each record has, with so many slots and texts from one record to the next. Their accessors take the record first. */
  records(int: number, text: number): Slots<Prefix> {
    return new Slots(this.prefix, { int, text }, this.rows);
  }

  /** Gives the accessors of a field a name that does not follow from its constant. */
  named(name: string, field: number): number {
    [...this.rows.values()].at(-1)!.name = name;
    return field;
  }

  /** The field that a constant stands for; none for limits and the like. */
  find(constant: string, value: unknown): Row | undefined {
    const space = ['INT', 'STR'].find((space) => constant.startsWith(`${this.prefix}_${space}_`));
    return this.rows.get(`${space}${value}`);
  }

  private row(view: View) {
    return (slot: number, what: number | readonly string[] = 0, names: readonly string[] = []): number => {
      const [count, parts] = typeof what === 'number' ? [what, names] : [view === 'byte' ? 4 : 2, what];
      this.rows.set(`${view === 'text' ? 'STR' : 'INT'}${slot}`, { view, slot, count, parts, stride: view === 'text' ? this.stride.text : this.stride.int });
      return slot;
    };
  }
}
