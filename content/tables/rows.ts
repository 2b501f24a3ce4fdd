/*
 * The tables of the game, as people edit them.
 *
 * Every table is one exported list, in the file of its domain in this folder (stars.ts, films.ts, shops.ts …):
 *
 *   import type { Rows } from './rows';
 *   export const tb_area: Rows<'tb_area'> = [{ id: 1, area: '华东', save: '上海|江苏|浙江' }];
 *
 * The build collects all exports whose name begins with tb_, so a new file needs no registration; other exports (curves, helpers)
 * stay out of the game. A column that a row leaves out is 0, '' or [] in the game. schema.ts says what the columns mean and
 * limits.ts what the rows must keep to; `npm run content` names every row that does not.
 */
import type { Kind, schema } from './schema';

type Schema = typeof schema;
type Value<K extends Kind> = K extends readonly string[] ? readonly number[] : K extends 'string' ? string : number;

export type TableName = keyof Schema;

/** A row as the game reads it: every column is there. */
export type Row<Table extends TableName> = { readonly [Column in keyof Schema[Table]]: Schema[Table][Column] extends Kind ? Value<Schema[Table][Column]> : never };

/** The rows of a table as people write them: only the id is needed in each. */
export type Rows<Table extends TableName> = readonly (Partial<Row<Table>> & { readonly id: number })[];
