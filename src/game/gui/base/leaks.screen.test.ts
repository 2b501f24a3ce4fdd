/*
 * Opens and closes five pages over and over and expects that nothing piles up. One stage and one
 * app, set up with scenes, templates and atlases, serve all of them. For each page a single round
 * sets the measure, and more rounds are then compared with it. Both measures come from `traces`,
 * which reaches through casts into the renderer, the picture store and the guide manager, so it
 * depends on how these keep their data.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { Loader, runtime, type Node, type Stage } from '../../../engine';
import { openStage } from '../../../../test/support/screen';
import { EngineOverwrite } from '../../data/EngineOverwrite';
import { Template } from '../../data/Template';
import { L } from '../../../utils/L';
import { LocalStorageMgr } from '../../../utils/LocalStorageMgr';
import { PageDef } from '../PageDef';
import { NoticePage } from '../page/common/NoticePage';
import { OneButtonAlert } from '../page/common/OneButtonAlert';
import { SettingPage } from '../page/common/SettingPage';
import { ShotClubPage } from '../page/common/ShotClubPage';
import { Tips } from '../page/common/Tips';
import { TestApp } from '../../../../test/support/TestApp';

/** A few show any leak; the bench weighs what many leave. */
const ROUNDS = 14;

let stage: Stage;
let app: TestApp;

beforeAll(async () => {
  stage = await openStage();
  const loader = new Loader();
  loader.formatURL = (address) => `/common/${address}`;
  runtime.scenes = (await (await fetch('/ui.json')).json()) as typeof runtime.scenes;
  EngineOverwrite.do();
  L.loadLangs('');
  Template.load(new Uint8Array(await (await fetch('/tw/data/template.bin')).arrayBuffer()));
  for (const atlas of ['tongyong', 'light', 'emoji', 'icon']) await loader.load(`res/atlas/ui/${atlas}.atlas`);
  PageDef.init({ NoticePage, OneButtonAlert, SettingPage, ShotClubPage, Tips });
  app = Object.assign(new TestApp(stage), {
    sync: { serverTimeBys: 1_800_000_000 },
    localStorageMgr: new LocalStorageMgr(),
    activityMgr: { readNotices: () => {} },
  });
  const { general } = app.uiRoot;
  // These two are opened ahead so that the atlases they wait for arrive here. Later `open` has to
  // return a page that already has its view.
  const first = [general.open(PageDef.ONEBUTTONEALERT)!, general.open(PageDef.Notice_Page)!];
  for (const atlas of ['tongyong', 'emoji']) await app.arrive(atlas);
  for (const page of first) page.close();
});
afterAll(() => stage.destroy());

const nodes = (node: Node): number => node.children.reduce((sum, child) => sum + nodes(child as Node), 1);

/** Everything that a page could leave behind. */
function traces(): object {
  // Two seconds let the closing tweens and other short timers run out, so that they don't count as
  // left behind.
  stage.step(2000);
  const { renderer } = stage as unknown as { renderer: { texture: { managedTextures: unknown[] } } };
  const groups = [...(runtime.pictures as unknown as { groups: Map<string, { users: number }> }).groups.values()];
  return {
    timers: stage.clock.waiting(),
    nodes: nodes(stage),
    listeners: (app.guideMgr as unknown as { listeners: Map<string, unknown[]> }).listeners.size + stage.listenerCount('resize'),
    textures: renderer.texture.managedTextures.length,
    pictures: groups.reduce((sum, { users }) => sum + users, 0),
  };
}

test.each(['TIPS', 'ONEBUTTONEALERT', 'Notice_Page', 'SETTING_PAGE', 'SHOT_CLUB_PAGE'] as const)(`%s leaves nothing behind, however often it opens`, (name) => {
  const play = (rounds: number) => {
    for (let round = 0; round < rounds; round++) {
      const page = app.uiRoot.general.open(PageDef[name])!;
      // One that still loads would not close.
      expect(page.view).toBeDefined();
      // Rounds 0 and 7 last 700 ms, longer than an entrance. The others close after 16 ms, while
      // tweens of 240 or 400 ms are still under way.
      stage.clock.advance(round % 7 === 0 ? 700 : 16);
      if (round % 10 === 0) stage.draw();
      page.close();
    }
    return traces();
  };
  // Whatever the first opening keeps for good belongs to the measure; 14 more rounds must not add
  // to it.
  const first = play(1);
  expect(play(ROUNDS)).toEqual(first);
});
