/*
 * Opens one celebration page in three layers at once and follows the queue they share, from the
 * first page to an empty queue and a new start.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { runtime, type Stage } from '../../../engine';
import { openStage } from '../../../../test/support/screen';
import { Template } from '../../data/Template';
import { TestApp } from '../../../../test/support/TestApp';
import { SysOpenPage } from '../page/guide/SysOpenPage';
import { PageDef } from '../PageDef';

let stage: Stage;

beforeAll(async () => {
  stage = await openStage();
  runtime.scenes = (await (await fetch('/ui.json')).json()) as typeof runtime.scenes;
  Template.setData({ tb_open: [] } as never);
  PageDef.init({ SysOpenPage });
});
afterAll(() => stage.destroy());

test('celebrations come one after another; one that waits takes no taps, and nobody waits for one that is gone', async () => {
  const app = new TestApp(stage);
  const { general, top, topUnder } = app.uiRoot;
  const pages = [general, top, topUnder].map((layer) => layer.open(PageDef.SYS_OPEN)!);
  const shown = async () => {
    await app.arrive('.atlas');
    // A waiting page opens only on a later turn of the clock, so time must pass before the pages
    // are looked at.
    stage.step(1000);
    return pages.map((page) => !!page.view && page.isOpened);
  };
  expect([await shown(), pages[1].children]).toEqual([[true, false, false], []]);
  // The second leaves the queue while it still waits, so closing the first has to bring on the
  // third.
  pages[1].cancel();
  pages[0].close();
  expect(await shown()).toEqual([false, false, true]);
  pages[2].close();
  // The fourth is opened after the other three have been looked at.
  expect((await shown()).concat(!!general.open(PageDef.SYS_OPEN))).toEqual([false, false, false, true]);
  await app.arrive('.atlas');
  expect(general.getPage(PageDef.SYS_OPEN)!.view).toBeDefined();
});
