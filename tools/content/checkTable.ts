/*
 * Checks a table in two passes and hands each mistake to a callback, so that one run names many.
 * The first pass takes the rows as written and compares ids, columns and values with the schema.
 * Only if it has nothing to say does the second take the same table from the completed ones and
 * apply its limits. That order lets the second pass use lists and numbers without asking what they
 * are.
 */
import { limits } from '../../content/tables/limits';
import type { Span, Tables } from '../../content/tables/limits';
import type { TableName } from '../../content/tables/rows';
import { schema } from '../../content/tables/schema';
import type { Kind } from '../../content/tables/schema';

type Cell = number | string | readonly number[];
/** A row as it was written: it may leave columns out, and nothing has checked it yet. */
export type WrittenRow = { readonly id: number; readonly [column: string]: Cell };
/** Says what is wrong: in the row with this id or in the whole table, in this column or in all of it. */
type Complain = (row: number | undefined, column: string, what: string) => void;

/** What limits say of any table, without its types. */
interface AnyLimits {
  dense?: true;
  ids?: Span;
  rows?: Span;
  /**
   * Ids that must be there, whatever other rows there are.
   */
  needs?: readonly number[];
  /**
   * Columns in which 0, '' and [] are mistakes.
   */
  filled?: readonly string[];
  /**
   * Both ends belong to the span; in a list it holds for each number.
   */
  between?: Record<string, Span>;
  /**
   * Counts groups, not numbers: six numbers in a column of pairs are 3 entries.
   */
  size?: Record<string, Span>;
  /**
   * Values that must each stand in at least one row.
   */
  every?: Record<string, readonly Cell[]>;
  /**
   * Strictly above the row before in the same group; climbing also allows the same value.
   */
  rising?: readonly string[];
  climbing?: readonly string[];
  unique?: readonly string[];
  /**
   * Columns whose values together make the group for rising, climbing and unique. Without them the
   * whole table is one group.
   */
  by?: readonly string[];
  /**
   * The key is the end of the complaint, after "must"; the function returns true when the row is
   * right.
   */
  must?: Record<string, (row: WrittenRow, at: { index: number; rows: readonly WrittenRow[]; tables: Tables }) => boolean>;
  whole?: Record<string, (rows: readonly WrittenRow[], tables: Tables) => boolean>;
}

const within = (value: number, [from, to]: Span) => value >= from && value <= to;
const span = ([from, to]: Span) => (from === to ? `${from}` : to === Infinity ? `${from} or more` : `${from} to ${to}`);
/**
 * A column that was left out counts too, but [0] does not: it has an entry.
 */
const isEmpty = (value: Cell) => !value || (typeof value === 'object' && !value.length);

/** Checks the rows of a table as they were written, among all tables as the game reads them. */
export function checkTable(table: TableName, written: readonly WrittenRow[], tables: Tables, complain: Complain): void {
  // A table without rows passes, even where limits ask for some.
  if (!written.length) return;
  let sound = true;
  // Any complaint of this pass, even about an unused column, holds the limits back.
  checkValues(table, written, tables, (...problem) => {
    sound = false;
    complain(...problem);
  });
  // Rules may take it for granted that a list is a list.
  if (sound) checkLimits(schema[table], (limits[table] ?? {}) as AnyLimits, rowsOf(tables, table), tables, complain);
}

/** What holds for every table: ids, kinds of values, rows of other tables that are named. */
function checkValues(table: TableName, rows: readonly WrittenRow[], tables: Tables, complain: Complain): void {
  const columns: Record<string, Kind> = schema[table];
  const ids = new Set<number>();
  for (const row of rows) {
    if (!(Number.isInteger(row.id) && row.id > 0)) complain(row.id, 'id', 'must be a whole number above 0, or nobody finds the row');
    if (ids.has(row.id)) complain(row.id, 'id', 'is that of another row too');
    ids.add(row.id);
    for (const [column, value] of Object.entries(row)) {
      const wrong = columns[column] ? wrongValue(columns[column], value, tables) : 'is no column of this table';
      if (wrong) complain(row.id, column, wrong);
    }
  }
  // Being written is enough, whatever the value. A column misspelt in all rows is named twice: as
  // unknown, and here under its right name.
  const unused = Object.keys(columns).filter((column) => !rows.some((row) => column in row));
  if (unused.length) complain(undefined, unused.join(', '), "stands in no row; if that is meant, write its 0, '' or [] in one of them");
}

/** What is wrong with a value; nothing when it is of its kind. */
function wrongValue(kind: Kind, value: Cell, tables: Tables): string | undefined {
  // The kinds of a list repeat: with two of them, places 0, 2, 4 have the first and 1, 3, 5 the
  // second. An empty list passes, and only the first wrong number is told.
  if (typeof kind === 'object') {
    if (typeof value !== 'object') return `must be a list, not ${JSON.stringify(value)}`;
    if (value.length % kind.length) return `has ${value.length} numbers, which makes no groups of ${kind.length}`;
    return value.map((number, place) => wrongValue(kind[place % kind.length], number, tables)).find(Boolean);
  }
  if (kind === 'string') {
    if (typeof value !== 'string') return `must be a text, not ${JSON.stringify(value)}`;
    return value.includes("\\'") ? 'must not have a backslash before an apostrophe, which the game takes for one sign' : undefined;
  }
  // JSON would write NaN as null, so numbers are shown as they are.
  if (typeof value !== 'number' || !Number.isFinite(value)) return `must be a number, not ${typeof value === 'number' ? value : JSON.stringify(value)}`;
  // Any other kind is the name of a table. 0 names no row and passes, and so does every number
  // while that table is empty.
  const known = value && kind !== 'number' ? idsOf(tables, kind as TableName) : undefined;
  return known?.size && !known.has(value) ? `names row ${value} of ${kind}, which does not exist` : undefined;
}

/** The rows of any table, without their types: the compiler would compare those of all tables. */
const rowsOf = (tables: object, table: TableName) => (tables as Record<TableName, WrittenRow[]>)[table];

/**
 * Ids are collected once for each array of rows, so rows must not change after the first look.
 */
const knownIds = new WeakMap<object, Set<number>>();
function idsOf(tables: Tables, table: TableName): Set<number> {
  const rows = rowsOf(tables, table);
  let ids = knownIds.get(rows);
  if (!ids) knownIds.set(rows, (ids = new Set(rows.map((row) => row.id))));
  return ids;
}

/** What the game relies on in this one table. */
function checkLimits(columns: Record<string, Kind>, limits: AnyLimits, rows: readonly WrittenRow[], tables: Tables, complain: Complain): void {
  if (limits.rows && !within(rows.length, limits.rows)) complain(undefined, '', `has ${rows.length} rows and needs ${span(limits.rows)}`);
  const missing = (limits.needs ?? []).filter((id) => !rows.some((row) => row.id === id));
  if (missing.length) complain(undefined, '', `lacks the rows ${missing.join(', ')}, for which the game asks`);
  for (const [column, values] of Object.entries(limits.every ?? {})) {
    for (const value of values) if (!rows.some((row) => row[column] === value)) complain(undefined, column, `is ${value} in no row`);
  }

  const seen = new Set<string>();
  const latest = new Map<string, WrittenRow>();
  rows.forEach((row, index) => {
    const wrong = (column: string, what: string) => complain(row.id, column, what);
    if (limits.dense && row.id !== index + 1) wrong('id', `must be ${index + 1}: ids run 1, 2, 3 … in the order of the rows`);
    if (limits.ids && !within(row.id, limits.ids)) wrong('id', `must be ${span(limits.ids)}`);
    for (const column of limits.filled ?? []) if (isEmpty(row[column])) wrong(column, 'must not be empty');
    for (const [column, bounds] of Object.entries(limits.between ?? {})) {
      // flat() makes a single number and a list alike: 6 becomes [6], and [1, 2] stays.
      for (const value of [row[column]].flat() as number[]) if (!within(value, bounds)) wrong(column, `must be ${span(bounds)}, not ${value}`);
    }
    for (const [column, bounds] of Object.entries(limits.size ?? {})) {
      // Needs a column whose kind is a list; the first pass has made sure that the division leaves
      // no rest.
      const entries = (row[column] as readonly number[]).length / columns[column].length;
      if (!within(entries, bounds)) wrong(column, `has ${entries} entries and needs ${span(bounds)}`);
    }

    const group = (limits.by ?? []).map((column) => row[column]).join(' ');
    // The last row of the same group, which need not be the one directly above. It must be read
    // before this row takes its place.
    const before = latest.get(group);
    latest.set(group, row);
    // Compares with that one row, not with the highest so far: of 0, 10, 5, 7 only the 5 is wrong.
    for (const column of limits.rising ?? []) if (before && row[column] <= before[column]) wrong(column, `must be above the ${before[column]} of row ${before.id}`);
    for (const column of limits.climbing ?? []) if (before && row[column] < before[column]) wrong(column, `must not fall below the ${before[column]} of row ${before.id}`);
    for (const column of limits.unique ?? []) {
      // The column is part of the key, since one set serves all columns.
      const key = `${column} ${group} ${row[column]}`;
      if (seen.has(key)) wrong(column, `must not be ${row[column]}, like that of another row`);
      seen.add(key);
    }
    for (const [rule, holds] of Object.entries(limits.must ?? {})) if (!holds(row, { index, rows, tables })) wrong('', `must ${rule}`);
  });
  for (const [rule, holds] of Object.entries(limits.whole ?? {})) if (!holds(rows, tables)) complain(undefined, '', `must ${rule}`);
}
