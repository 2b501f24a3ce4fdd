import type { TableName } from '../../../content/tables/rows';
import { completeTables } from '../../../tools/content/tables';
import { EngineOverwrite } from './EngineOverwrite';
import { Template, type TableData } from './Template';

const files = import.meta.glob<Record<string, never>>(['../../../content/tables/*.ts', '!**/*.test.ts'], { eager: true });

/** Lets a test play with the tables of the game, as they are written now. */
export function loadTables(): void {
  const tables = Object.values(files).flatMap((file) => Object.entries(file).filter(([name]) => name.startsWith('tb_')));
  EngineOverwrite.do();
  Template.setData(completeTables(new Map(tables as [TableName, never][])) as TableData);
}
