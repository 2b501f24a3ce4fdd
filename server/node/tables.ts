import { readdirSync, readFileSync, watchFile } from 'node:fs';
import { join } from 'node:path';
import { EngineOverwrite } from '../../src/game/data/EngineOverwrite';
import { Template } from '../../src/game/data/Template';
import { L } from '../../src/utils/L';

/** Reads the tables of the game and the texts of their language, of which the server writes some too; the tables again whenever somebody who edits them has built them anew. */
export function loadTables(file: string, follow: boolean): void {
  EngineOverwrite.do();
  const load = () => Template.load(readFileSync(file));
  load();
  if (follow) watchFile(file, { interval: 500 }, load);
  const language = join(file, '../..');
  L.loadPack(
    readFileSync(
      join(
        language,
        readdirSync(language).find((name) => name.startsWith('langpack'))!,
      ),
    ),
  );
}
