import { expect, it } from 'vitest';
import { begin } from './support/begin';
import { Beginner } from './support/Beginner';

it('goes on after a break at any step of the tutorial, up to the last', async () => {
  const beginner = await begin(Beginner);
  const steps = new Set<number>();
  while (!steps.has(51)) {
    const step = await beginner.follow();
    if (steps.has(step)) continue;
    steps.add(step);
    await beginner.page.reload();
    await beginner.arrive();
  }
  // A film that was left in the middle waits for its director.
  expect(await beginner.posters()).not.toEqual([]);
});
