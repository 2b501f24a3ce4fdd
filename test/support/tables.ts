import type { TableName } from '../../content/tables/rows';
import { completeTables } from '../../tools/content/tables';
import { L } from '../../src/utils/L';
import { EngineOverwrite } from '../../src/game/data/EngineOverwrite';
import { Template, type TableData } from '../../src/game/data/Template';

const files = import.meta.glob<Record<string, never>>(['../../content/tables/*.ts', '!../../content/tables/*.test.ts'], { eager: true });

/** Lets a test play with the tables of the game, as they are written now. Its texts are empty, but for those that a test loads. */
export function loadTables(): void {
  const tables = Object.values(files).flatMap((file) => Object.entries(file).filter(([name]) => name.startsWith('tb_')));
  EngineOverwrite.do();
  L.loadLangs('');
  Template.setData(completeTables(new Map(tables as [TableName, never][])) as TableData);
}
