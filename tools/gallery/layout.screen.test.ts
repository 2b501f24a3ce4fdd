/*
 * Builds every scene without the running game and asserts that its texts can be read, that its
 * cells can show large counts and that taps are heard. The setup opens one stage and fills
 * runtime.scenes; the tests share both, so it must end before a view is made. The scene tests
 * gather faults as strings and compare them with an empty list, so that a failure names them all
 * at once. The last test tries layoutFaults itself on texts made for it.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { Label, Loader, loadFonts, Node, Picture, runtime, SceneView, type Stage } from '../../src/engine';
import type { SceneFile } from '../../src/engine/scene/format';
import { openStage } from '../../test/support/screen';
import { StackGrid } from '../../src/game/gui/component/StackGrid';
import type { GameApp } from '../../src/GameApp';
import { fitView } from '../../src/game/gui/base/fitView';
import type { GalleryIndex } from '../content/scenes';
import { fill, layoutFaults, nodesIn, paleTexts, screens, showState, sizeOf, statesOf } from './layout';

let stage: Stage;
let index: GalleryIndex;
let loader: Loader;

beforeAll(async () => {
  stage = await openStage();
  loader = new Loader();
  // Addresses under common/ or build/, and ui.json, are taken from the root, all others from
  // /common/: ui/a.png becomes /common/ui/a.png.
  loader.formatURL = (address) => (/^(common\/|ui\.json|build\/)/.test(address) ? `/${address}` : `/common/${address}`);
  await loadFonts(loader);
  index = (await loader.load('build/gallery.json')) as GalleryIndex;
  runtime.scenes = { ...((await loader.load('ui.json')) as SceneFile), ...index.scenes };
});
afterAll(() => stage.destroy());

/** Waits until no picture is on its way, since some controls take their size from one. */
async function settle(): Promise<void> {
  // Waits before the first look at busy, so that loads which begin a moment later count too.
  do await new Promise((resolve) => setTimeout(resolve, 100));
  while (loader.busy);
}

test('every text of every scene can be read on every shape of screen', async () => {
  const views = Object.keys(runtime.scenes).map((name) => new SceneView(name));
  for (const view of views) fill(view, index.samples);
  await settle();
  const faults = views.flatMap((view) => {
    const found = new Set<string>();
    const place = stage.addChild(new Node());
    place.addChild(view);
    for (const screen of Object.values(screens)) {
      // Only views of full height are fitted to the screen. A smaller one is held against its own
      // size: at 600 × 400, its texts must stay within 600 × 400.
      const full = view.height >= 1280;
      if (full) fitView(view, screen);
      const area = full ? screen : { width: view.width, height: view.height };
      for (const fault of layoutFaults(view, area)) found.add(`${view.sceneName}: ${fault}`);
      for (const state of statesOf(view)) {
        const back = showState(view, state);
        // For a smaller view no limits are passed, so layoutFaults takes Infinity and nothing is
        // too far right or down.
        for (const fault of layoutFaults(view.controls.get(state)!, full ? screen : undefined)) found.add(`${view.sceneName}, ${state}: ${fault}`);
        // Restores what showState changed, so that the next state starts from the scene as it
        // rests.
        back();
      }
    }
    place.destroy();
    return [...found];
  });
  expect(faults).toEqual([]);
});

test('in every cell one can read how many there are of a thing', () => {
  const faults = Object.keys(runtime.scenes).flatMap((name) => {
    const view = new SceneView(name);
    const cells = [...nodesIn(view, true)].filter((node): node is Picture => node instanceof Picture && node.skin === 'ui/tongyong/kit_cell.png');
    const sizes = cells.map((cell) => {
      const grid = new StackGrid({} as GameApp).init(cell);
      grid.setCount(99999);
      return Math.min(...[...nodesIn(grid)].flatMap((node) => (node instanceof Label ? sizeOf(node) : [])));
    });
    view.destroy();
    // A scene without such cells has no sizes and passes. The bound lies just under 20, so 19.95
    // passes too.
    return sizes.some((size) => size < 19.9) ? [`${name}: ${Math.min(...sizes).toFixed(1)}`] : [];
  });
  expect(faults).toEqual([]);
});

test('no letters are pale on what they lie on', async () => {
  const views = Object.keys(runtime.scenes).map((name) => new SceneView(name));
  for (const view of views) fill(view, index.samples);
  await settle();
  const faults = views.flatMap((view) => {
    // paleTexts draws the stage and reads its pixels, so the view must hang there, and alone.
    stage.addChild(view);
    const found = paleTexts(stage, view);
    view.destroy();
    return found.map((fault) => `${view.sceneName}: ${fault}`);
  });
  expect(faults).toEqual([]);
});

test('where a tap anywhere goes on, one on the words that say so does too, on the highest phones', () => {
  const deaf = Object.keys(runtime.scenes).flatMap((name) => {
    const view = stage.addChild(new SceneView(name));
    fitView(view, { width: 720, height: 1760, top: 240, bottom: 240 });
    const hint = view.controls.get('txt_close');
    const areas = ['btn_close', 'btn_close1', 'box_close1'].flatMap((area) => view.controls.get(area) ?? []).filter(({ width }) => width >= 720);
    const { y } = hint?.toStage({ x: 0, y: hint.height }) ?? { y: 0 };
    // Each wide closing area must span from the top of the stage to the lower edge of the hint:
    // with a hint that ends at 1500 and an area that ends at 1280, the scene is named. Without
    // such an area it passes.
    const hears = areas.every((area) => area.toStage({ x: 0, y: 0 }).y <= 0 && area.toStage({ x: 0, y: area.height }).y >= y);
    view.destroy();
    return hears ? [] : [name];
  });
  expect(deaf).toEqual([]);
});

test('texts that nobody could read are named', () => {
  const view = stage.addChild(new Node());
  const text = (props: Partial<Label>) => view.addChild(Object.assign(new Label('一二三四五'), props));
  text({ x: 0, y: 0 });
  text({ x: 60, y: 10 });
  text({ x: 680, y: 100 });
  text({ x: 0, y: 200, width: 50 });
  text({ x: 0, y: 300, fontSize: 14 });
  text({ x: 0, y: 310, visible: false });
  // Without the quoted texts and the numbers, the result doesn't depend on how wide the font turns
  // out.
  const kinds = layoutFaults(view, { width: 720, height: 1280 }).map((fault) => fault.replace(/"[^"]*"|\d+/g, '').trim());
  expect(kinds).toEqual(['lies over', 'leaves the screen', 'is  wide in a place of', 'is  px small']);
  view.destroy();
});
