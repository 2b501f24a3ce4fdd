import { since } from '../../calendar';
import type { World } from '../../World';

/** A client asks when its own clock says so, which may be a moment early. */
export const EARLY = 2;

/**
 * What comes back by and by: how many periods have passed since it was last looked at, and from when the next one counts.
 * What was never looked at comes back whole.
 */
export function recover(world: World, at: number, period: number): { times: number; at: number } {
  if (!at) return { times: Infinity, at: world.seconds };
  const passed = since(world, at, period);
  const times = Math.max(0, Math.floor((passed + EARLY) / period));
  return { times, at: world.seconds - passed + times * period };
}
