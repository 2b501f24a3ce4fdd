import { expect, it, onTestFinished } from 'vitest';
import { Beginner } from './Beginner';
import { GameServer } from './GameServer';
import { Hasty } from './Hasty';
import { openDevice } from './play';

// The first day of a new player, who taps what the tutorial shows, in a real browser against the real server.

async function begin<Kind extends Beginner>(Kind: new (...player: ConstructorParameters<typeof Beginner>) => Kind, prepare?: (beginner: Kind) => Promise<void>): Promise<Kind> {
  const server = new GameServer(true);
  onTestFinished(() => server.end());
  await server.start();
  const device = await openDevice([240, 427]);
  const beginner = new Kind(await device.newPage());
  await prepare?.(beginner);
  await beginner.page.goto(`${server.address}?account=Ada`);
  await beginner.until(() => beginner.isInGame());
  return beginner;
}

it('leads from the account to the second film', async () => {
  const beginner = await begin(Beginner);
  const steps = new Set<number>();
  while ((await beginner.posters()).length < 2) steps.add(await beginner.follow());
  // Nothing was left out on the way, but for the steps that belong to no page and pass at once.
  for (let step = 1; step <= 31; step++) if (step !== 29) expect(steps).toContain(step);
});

it('goes on after a break at any step, up to the last', async () => {
  const beginner = await begin(Beginner);
  const steps = new Set<number>();
  while (!steps.has(51)) {
    const step = await beginner.follow();
    if (steps.has(step)) continue;
    steps.add(step);
    await beginner.page.reload();
    await beginner.until(() => beginner.isInGame());
  }
  // A film that was left in the middle waits for its director.
  expect(await beginner.posters()).not.toEqual([]);
});

it.each([0, 100, 300])('leads on who is faster than the tutorial, with answers %i ms late', async (late) => {
  const hasty = await begin(Hasty, (player) => player.connect());
  await hasty.play(late);
  expect(await hasty.posters()).not.toEqual([]);
});
