import { expect, it } from 'vitest';
import type { Launch } from '../src/Launch';
import { begin } from './support/begin';
import { Beginner } from './support/Beginner';

declare const main: Launch;
declare const steps: number[];

// The first day of a new player, who taps what the tutorial shows, in a real browser against the real server.

it('leads from the account to the end of the tutorial', async () => {
  const beginner = await begin(Beginner);
  // A step may come and go while somebody looks elsewhere.
  await beginner.page.evaluate(() => {
    const { guideMgr } = main.gameApp!;
    Object.assign(globalThis, { steps: [guideMgr.yindao_id] });
    guideMgr.on('evend_guid', () => void steps.push(guideMgr.yindao_id));
  });
  while (!(await beginner.page.evaluate(() => main.gameApp!.guideMgr.is_over))) await beginner.follow();
  const taken = await beginner.page.evaluate(() => steps);
  // Nothing was left out on the way, but for the steps that belong to no page and pass at once.
  for (let step = 1; step <= 51; step++) if (step !== 29 && step !== 39) expect(taken).toContain(step);
});
