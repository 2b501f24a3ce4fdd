import { expect, it } from 'vitest';
import { begin } from './begin';
import { Beginner } from './Beginner';

// The first day of a new player, who taps what the tutorial shows, in a real browser against the real server.

it('leads from the account to the second film', async () => {
  const beginner = await begin(Beginner);
  const steps = new Set<number>();
  while ((await beginner.posters()).length < 2) steps.add(await beginner.follow());
  // Nothing was left out on the way, but for the steps that belong to no page and pass at once.
  for (let step = 1; step <= 31; step++) if (step !== 29) expect(steps).toContain(step);
});
