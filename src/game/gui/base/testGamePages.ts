import type { TestGame } from '../../../../server/testGame';
import { runtime, type Stage } from '../../../engine';
import { openStage } from '../../../engine/testScreen';
import { parts } from '../../../parts';
import { L } from '../../../utils/L';
import { EngineOverwrite } from '../../data/EngineOverwrite';
import { Template } from '../../data/Template';
import { PageDef } from '../PageDef';
import { TestApp } from './testApp';

/** A stage with the game's own scenes and tables, for tests of pages against the real rules; of texts only those that are given, as "id:text". */
export async function openGameStage(pages: Parameters<typeof PageDef.init>[0], texts: string[]): Promise<Stage> {
  const stage = await openStage();
  runtime.scenes = (await (await fetch('/ui.json')).json()) as typeof runtime.scenes;
  EngineOverwrite.do();
  Template.load(new Uint8Array(await (await fetch('/tw/data/template.bin')).arrayBuffer()));
  L.loadLangs(texts.join('\r\n'));
  PageDef.init(pages);
  return stage;
}

/** Gives a player without a screen one: pages open on it and reach the player's managers. */
export function screenOf(game: TestGame, stage: Stage): TestApp {
  stage.removeChildren();
  const screen = new TestApp(stage);
  for (const name of [...Object.keys(parts), 'player', 'network'] as const) Object.defineProperty(screen, name, { get: () => game.app[name as 'player'] });
  Object.assign(game.app, { uiRoot: screen.uiRoot });
  return screen;
}
