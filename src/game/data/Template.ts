import type { Row, TableName } from '../../../content/tables/rows';
import { ByteArray } from '../../core/obj/ByteArray';
import type { Bytes } from '../../core/obj/ByteArray';
import type { Getters } from '../../ui/getters';
import { StringU } from '../../utils/StringU';

export type { Row, TableName };

/** All tables by name, in the order of the file. */
export type TableData = { readonly [Table in TableName]: readonly Row<Table>[] };

/** A number, or its digits as messages and texts carry them. */
type Id = number | string;

class TableStore {
  /** Every table. Callers read its rows and never change them. */
  data = {} as TableData;
  /** Tables whose rows are found at the place of their id. */
  private byId = new Map<TableName, { readonly id: number }[]>();
  private getters = new Map<string, (id: Id) => object | null>();

  /** Takes in the file that holds all tables. */
  load(file: Bytes): void {
    this.setData(JSON.parse(StringU.readZlibData(new ByteArray(file)).replaceAll("\\'", "'")));
  }

  setData(data: TableData): void {
    this.data = data;
    for (const [table, list] of this.byId) {
      for (const row of data[table] ?? []) if (row?.id) list[row.id] = row;
      Object.assign(data, { [table]: list });
    }
  }

  /** From now on the rows of these tables are kept in a list with gaps, each at the place of its id, and found at once. */
  keepById(...tables: TableName[]): void {
    for (const table of tables) this.byId.set(table, []);
  }

  /** The first row of a table with this id, or null. */
  getSingeTempDataById<Table extends TableName>(table: Table, id: Id): Row<Table> | null {
    const wanted = Number(id);
    if (!(wanted > 0)) return null;
    const rows: readonly Row<Table>[] = this.data[table] ?? [];
    if (this.byId.has(table)) return rows[wanted] ?? null;
    // Most tables are numbered from 1 on.
    const likely = rows[wanted - 1];
    return likely?.id === wanted ? likely : (rows.find((row) => row?.id === wanted) ?? null);
  }

  /** The getter with this name, if it names a table: there is one for each, and none is written down. */
  getter(name: string): ((id: Id) => object | null) | undefined {
    const known = this.getters.get(name);
    if (known) return known;
    const [, first, rest] = /^get([A-Z])(\w*)TempById$/.exec(name) ?? [];
    if (!first) return undefined;
    const table = `tb_${first.toLowerCase()}${rest}` as TableName;
    const getter = (id: Id) => this.getSingeTempDataById(table, id);
    this.getters.set(name, getter);
    return getter;
  }
}

/** The tables of the game: Template.getStarTempById(3) gives row 3 of tb_star. */
export const Template = new Proxy(new TableStore(), {
  get: (store, name) => (name in store ? Reflect.get(store, name) : store.getter(String(name))),
}) as TableStore & Getters;
