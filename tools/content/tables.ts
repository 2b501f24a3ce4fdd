import { readdirSync } from 'node:fs';
import { join, relative } from 'node:path';
import { pathToFileURL } from 'node:url';
import type { Tables } from '../../content/tables/limits';
import type { TableName } from '../../content/tables/rows';
import { schema } from '../../content/tables/schema';
import type { Kind } from '../../content/tables/schema';
import { isModule } from '../contentInputs.mjs';
import { textBlock } from './textBlock';
import { checkTable } from './checkTable';
import type { WrittenRow } from './checkTable';
import { root } from './Output';
import type { Output } from './Output';

const folder = join(root, 'content', 'tables');
/** What describes tables and holds none. */
const descriptions = ['rows.ts', 'schema.ts', 'limits.ts'];

/** A table as it was written, and where. */
interface Source {
  file: string;
  rows: readonly WrittenRow[];
}

/** Puts all tables together, names the rows that break a rule, and writes the file that the game reads. */
export async function buildTables(output: Output): Promise<void> {
  const sources = await readSources(output);
  const tables = completeTables(new Map([...sources].map(([table, { rows }]) => [table, rows])));
  for (const [table, { file, rows }] of sources) {
    // What is wrong with many rows is said once.
    const problems = new Map<string, number[]>();
    checkTable(table, rows, tables, (row, column, what) => {
      const problem = column ? `${column} ${what}` : what;
      problems.set(problem, [...(problems.get(problem) ?? []), ...(row === undefined ? [] : [row])]);
    });
    for (const [problem, ids] of problems) output.problem(file, [table, ids.slice(0, 9).join(', '), ids.length > 9 && `and ${ids.length - 9} more`].filter(Boolean).join(' '), problem);
  }
  // Whoever reads one finds nothing in it; a table of which only the id is known is read by nobody.
  const empty = Object.entries(schema).flatMap(([table, columns]) => (Object.keys(columns).length > 1 && !tables[table as TableName].length ? [table] : []));
  if (empty.length) console.log(`Tables without rows: ${empty.join(', ')}`);
  output.write('tw/data/template.bin', textBlock(JSON.stringify(tables)));
}

/** Every table that the content holds, by its name. */
async function readSources(output: Output): Promise<Map<TableName, Source>> {
  const sources = new Map<TableName, Source>();
  const files = readdirSync(folder).filter((name) => isModule(name) && !descriptions.includes(name));
  for (const file of files.sort().map((name) => join(folder, name))) {
    for (const [name, rows] of Object.entries((await import(pathToFileURL(file).href)) as Record<string, unknown>)) {
      if (!name.startsWith('tb_')) continue;
      const table = name as TableName;
      const twin = sources.get(table);
      if (!(table in schema)) output.problem(file, name, 'there is no such table; schema.ts names them all');
      else if (twin) output.problem(file, name, `stands in ${relative(root, twin.file)} too`);
      else sources.set(table, { file, rows: rows as WrittenRow[] });
    }
  }
  return sources;
}

/** All tables as the game reads them: every row has every column, and a table that nobody wrote is empty. */
export function completeTables(written: ReadonlyMap<TableName, readonly WrittenRow[]>): Tables {
  const nothing = (kind: Kind) => (kind === 'string' ? '' : typeof kind === 'string' ? 0 : []);
  const tables = Object.entries(schema).map(([table, columns]) => {
    const empty = Object.fromEntries(Object.entries<Kind>(columns).map(([column, kind]) => [column, nothing(kind)]));
    return [table, (written.get(table as TableName) ?? []).map((row) => ({ ...empty, ...row }))];
  });
  return Object.fromEntries(tables) as Tables;
}
