import { expect, it, onTestFinished } from 'vitest';
import { Director } from './support/Director';
import { GameServer } from './support/GameServer';
import { openDevice } from './support/play';

// Films from the card to their posters on the main screen, tap by tap, in a real browser against the real server.

it('makes a film while the server dies in each of its states, and another one while the player leaves in each', async () => {
  const server = new GameServer();
  onTestFinished(() => server.end());
  await server.start();
  const device = await openDevice([240, 427]);
  const director = new Director(await device.newPage());
  await director.page.goto(`${server.address}?account=Ada`);
  await director.arrive();

  const disasters = [
    async () => {
      await server.kill();
      // A skill that brings one star more into a film.
      server.change(({ data }) => data.SetSkillId(7));
      await server.start();
      await director.arrive();
    },
    async () => {
      await director.page.reload();
      await director.arrive();
    },
  ];
  for (const [films, strike] of disasters.entries()) {
    const struck: number[] = [];
    while ((await director.posters()).length === films) {
      const state = await director.shoot();
      if (struck.includes(state)) continue;
      struck.push(state);
      await strike();
    }
    // Only the first film of a day has a guest, and a skill does not work twice.
    expect(struck).toEqual(
      [
        [0, 1, 2, 3, 4, 5, 6, 7, 8],
        [0, 1, 2, 4, 6, 7, 8],
      ][films],
    );
  }
  expect(await director.posters()).toHaveLength(2);
});
