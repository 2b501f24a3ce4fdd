/*
 * Gives the running test its own server and browser page, and hands back the caller's kind of
 * beginner once it has arrived.
 */
import { onTestFinished } from 'vitest';
import type { Beginner } from './Beginner';
import { GameServer } from './GameServer';
import { openDevice } from './play';

/** Lets somebody into the game who has never played it. */
export async function begin<Kind extends Beginner>(
  Kind: new (...player: ConstructorParameters<typeof Beginner>) => Kind,
  prepare?: (beginner: Kind) => Promise<void>,
): Promise<Kind> {
  // Its end is registered before it starts, so `end` is called even when the start fails.
  const server = new GameServer(true);
  onTestFinished(() => server.end());
  await server.start();
  const device = await openDevice([240, 427]);
  const beginner = new Kind(await device.newPage());
  await prepare?.(beginner);
  await beginner.page.goto(`${server.address}?account=Ada`);
  await beginner.arrive();
  return beginner;
}
