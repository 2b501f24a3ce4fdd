import type { ByteArray } from '../core/obj/ByteArray';

declare const layout: unique symbol;

/** Number of a kind of message. The compiler also knows its fields. */
export type Kind<Layout = unknown> = number & { readonly [layout]: Layout };

type ValueOf<Type> = Type extends 'string' ? string : number;
type Named<Field> = Field extends `${infer Name}:${infer Type}` ? { [N in Name]: ValueOf<Type> } : {};
type Record<Fields> = Fields extends `${infer Field} ${infer Rest}` ? Named<Field> & Record<Rest> : Named<Fields>;

/** The fields of a kind by name; the stream itself for a kind that has none and is read by its handlers. */
export type RecordOf<K> =
  K extends Kind<infer Layout> ? (Layout extends string ? { [Field in keyof Record<Layout>]: Record<Layout>[Field] } : ByteArray) : never;

/** How a kind of message is read and written. */
export interface Codec {
  /** A new record with all fields empty. */
  Record: new () => object;
  /** Fills a record from a stream. */
  read(record: object, stream: ByteArray): void;
  /** Makes one from a stream at once, which is faster. */
  take(stream: ByteArray): object;
  /** Writes the fields of a record behind the number of the kind. */
  write(stream: ByteArray, record: object): void;
  /** The same for fields in their order. */
  writeFields(stream: ByteArray, ...fields: unknown[]): void;
  /** Names of the fields in their order. */
  fields: string[];
}

const TYPES: { [type: string]: { method: string; empty: string } } = {
  uint8: { method: 'Uint8', empty: '0' },
  uint16: { method: 'Uint16', empty: '0' },
  uint32: { method: 'Uint32', empty: '0' },
  string: { method: 'String', empty: "''" },
};

/** Codecs of all kinds that have records, by number. */
export const codecs: (Codec | undefined)[] = [];

/** Describes a kind of message: its number, and its fields such as 'id:uint16 name:string'. */
export function kind<const Fields extends string = ''>(number: number, fields?: Fields): Kind<Fields> {
  codecs[number] = compile(number, fields);
  return number as Kind<Fields>;
}

/** Describes a kind without fields whose handlers read the stream themselves. */
export function raw(number: number): Kind<ByteArray> {
  codecs[number] = undefined;
  return number as Kind<ByteArray>;
}

/**
 * Makes plain code for a layout, which is several times as fast as a loop over its fields. Nothing but the table of messages gets in.
 * Each part is made when it is first called: all of them would hold up the start, and most are never needed.
 */
function compile(number: number, layout = ''): Codec {
  const fields = layout
    .split(' ')
    .filter(Boolean)
    .map((field) => {
      const [name, type] = field.split(':');
      return { name, ...TYPES[type] };
    });
  const names = fields.map(({ name }) => name);
  type Made = ((...values: unknown[]) => unknown) & (new () => object);
  const codec: { [part: string]: Made | string[] } = { fields: names };
  const part = (name: string, parameters: string[], line: (field: (typeof fields)[number]) => string, first = '', last = '') => {
    const make = function (...values: unknown[]) {
      if (codec[name] === make) codec[name] = new Function(...parameters, [first, ...fields.map(line), last].join('\n')) as Made;
      const made = codec[name] as Made;
      return new.target ? new made() : made(...values);
    } as Made;
    codec[name] = make;
  };
  part('Record', [], ({ name, empty }) => `this.${name} = ${empty};`);
  part('read', ['record', 'stream'], ({ name, method }) => `record.${name} = stream.read${method}();`);
  part('take', ['stream'], ({ name, method }) => `${name}: stream.read${method}(),`, 'return {', '};');
  part('write', ['stream', 'record'], ({ name, method }) => `stream.write${method}(record.${name});`, `stream.writeUint16(${number});`);
  part('writeFields', ['stream', ...names], ({ name, method }) => `stream.write${method}(${name});`, `stream.writeUint16(${number});`);
  return codec as unknown as Codec;
}
