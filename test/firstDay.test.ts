import { expect, it } from 'vitest';
import { tb_guide_msg } from '../content/tables/guide';
import type { Launch } from '../src/Launch';
import { begin } from './support/begin';
import { Beginner } from './support/Beginner';

declare const main: Launch;
declare const steps: number[];
declare const talks: number[];

// The first day of a new player, who taps what the tutorial shows, in a real browser against the real server.

it('leads from the account to the end of the tutorial', async () => {
  const beginner = await begin(Beginner);
  // A step may come and go while somebody looks elsewhere.
  await beginner.page.evaluate(() => {
    const { guideMgr } = main.gameApp!;
    Object.assign(globalThis, { steps: [guideMgr.yindao_id], talks: [] });
    guideMgr.on('evend_guid', () => void steps.push(guideMgr.yindao_id));
    const { updataTalkModel } = guideMgr;
    guideMgr.updataTalkModel = (step, ...then) => {
      talks.push(step);
      updataTalkModel.call(guideMgr, step, ...then);
    };
  });
  while (!(await beginner.page.evaluate(() => main.gameApp!.guideMgr.is_over))) await beginner.follow();
  const [taken, said] = await beginner.page.evaluate(() => [steps, talks]);
  // Nothing was left out on the way, but for the steps that belong to no page and pass at once.
  for (let step = 1; step <= 51; step++) if (step !== 29 && step !== 39) expect(taken).toContain(step);
  // Whatever somebody has to say is said, once and in its order. The first words may have come before anybody listened.
  const later = (step: number): boolean => step > taken[0] && step <= 51;
  expect(said.filter(later)).toEqual([...new Set(tb_guide_msg.map(({ yindao_id }) => yindao_id!))].filter(later));
});
