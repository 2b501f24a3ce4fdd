import { readFileSync, watchFile } from 'node:fs';
import { EngineOverwrite } from '../../src/game/data/EngineOverwrite';
import { Template } from '../../src/game/data/Template';

/** Reads the tables of the game, and again whenever somebody who edits them has built them anew. */
export function loadTables(file: string, follow: boolean): void {
  EngineOverwrite.do();
  const load = () => Template.load(readFileSync(file));
  load();
  if (follow) watchFile(file, { interval: 500 }, load);
}
