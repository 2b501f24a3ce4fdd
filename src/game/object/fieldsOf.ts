import { GuidObject } from '../../core/obj/GuidObject';
import type { Fields } from '../../ui/fields';
import type { Row, Slots, View } from './Slots';

interface Access {
  get(object: GuidObject, slot: number, element: number): unknown;
  set(object: GuidObject, slot: number, element: number, value: never): void;
}

/** How an element is reached from the first slot of its field. */
const VIEWS: Record<View, Access> = {
  u32: { get: (object, slot, i) => object.GetUInt32(slot + i), set: (object, slot, i, value) => object.SetUInt32(slot + i, value) },
  i32: { get: (object, slot, i) => object.GetInt32(slot + i), set: (object, slot, i, value) => object.SetInt32(slot + i, value) },
  f32: { get: (object, slot, i) => object.GetFloat(slot + i), set: (object, slot, i, value) => object.SetFloat(slot + i, value) },
  f64: { get: (object, slot, i) => object.GetDouble(slot + 2 * i), set: (object, slot, i, value) => object.SetDouble(slot + 2 * i, value) },
  half: {
    get: (object, slot, i) => object.GetUInt16(slot + (i >> 1), i & 1),
    set: (object, slot, i, value) => object.SetUInt16(slot + (i >> 1), i & 1, value),
  },
  byte: { get: (object, slot, i) => object.GetByte(slot + (i >> 2), i & 3), set: (object, slot, i, value) => object.SetByte(slot + (i >> 2), i & 3, value) },
  bit: { get: (object, slot, i) => object.GetBit(slot, i), set: (object, slot, i, value) => object.SetBit(slot, i, value) },
  text: { get: (object, slot, i) => object.GetStr(slot + i), set: (object, slot, i, value) => object.SetStr(slot + i, value) },
};

type Getter = (this: GuidObject, ...at: number[]) => unknown;
type Setter = (this: GuidObject, ...values: never[]) => void;

/** Getter and setter of one element, of any element, of one element in any record, of any element in any record. */
function accessors({ view, slot, stride }: Row, indexed: boolean, element = 0): [Getter, Setter] {
  const { get, set } = VIEWS[view];
  if (!stride && !indexed)
    return [
      function () {
        return get(this, slot, element);
      },
      function (value) {
        set(this, slot, element, value);
      },
    ];
  if (!stride)
    return [
      function (i) {
        return get(this, slot, i);
      },
      function (i, value) {
        set(this, slot, i, value);
      },
    ];
  if (!indexed)
    return [
      function (record) {
        return get(this, slot + stride * record, element);
      },
      function (record, value) {
        set(this, slot + stride * record, element, value);
      },
    ];
  return [
    function (record, i) {
      return get(this, slot + stride * record, i);
    },
    function (record, i, value) {
      set(this, slot + stride * record, i, value);
    },
  ];
}

/** All accessors of one field by name. The build tells the compiler of them: src/ui/fields.d.ts. */
export function membersOf(constant: string, prefix: string, row: Row): Record<string, Getter | Setter> {
  const words = constant.slice(`${prefix}_INT_`.length).split('_');
  const name = row.name ?? words.map((word) => word[0] + word.slice(1).toLowerCase()).join('');
  // The parts of a packed slot are named in every record; by number only those of record 0 are reached.
  const packed = row.parts.length > 0 && row.view !== 'bit';
  const [get, set] = accessors(packed ? { ...row, stride: 0 } : row, row.count > 0);
  const members: Record<string, Getter | Setter> = { [`Get${name}`]: get, [`Set${name}`]: set };
  row.parts.forEach((part, element) => {
    const [get, set] = accessors(row, false, element);
    Object.assign(members, row.view === 'bit' ? { [`Is${part}`]: get } : { [`Get${part}`]: get, [`Set${part}`]: set });
  });
  return members;
}

type Constructor<T> = new () => T;

/** A class with the fields of a table: its constants, and a getter and a setter for each field. */
export function fieldsOf<Prefix extends keyof Fields, Table extends { slots: Slots<Prefix> }, Base extends Constructor<GuidObject> = typeof GuidObject>(
  table: Table & { slots: Slots<Prefix> },
  base?: Base,
): Constructor<InstanceType<Base> & Fields[Prefix]> & Omit<Base, 'prototype'> & Table {
  const made = class extends (base ?? GuidObject) {};
  for (const [constant, value] of Object.entries(table)) {
    const row = table.slots.find(constant, value);
    if (row)
      for (const [name, value] of Object.entries(membersOf(constant, table.slots.prefix, row)))
        Object.defineProperty(made.prototype, name, { value, writable: true, configurable: true });
  }
  return Object.assign(made, table) as never;
}
