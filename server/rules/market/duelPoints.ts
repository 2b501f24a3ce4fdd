import type { Player } from '../../Player';
import type { World } from '../../World';

/* Each new season leaves a part of the points. Players who are away keep theirs until they come back: only the comparison knows how many seasons have passed. */

/** The part of the points that a new season leaves. */
export const KEPT = 0.6;

/** Seasons that have ended since these are counted, and the last of them, by their numbers. */
interface Past {
  ended: number;
  seasons: number[];
}
export const pastOf = (world: World): Past => world.note<Past>('duel seasons', { ended: 0, seasons: [] });
export const endedIn = (world: World): number => world.peek<Past>('duel seasons')?.ended ?? 0;

/** How many of them had ended when a player's points were written last. */
export const endedFor = ({ world, id }: Player): number => world.peek<{ ended?: number }>(`duels ${id}`)?.ended ?? 0;

/** Points so that they compare, whichever season they are of. */
export const comparablePoints = (points: number, ended: number): number => points / KEPT ** ended;

/** Points of the present season in that measure. */
export const worthNow = (world: World, points: number): number => comparablePoints(points, endedIn(world));

/** A player's points, as they are when they come back. */
export const pointsOf = (player: Player): number => Math.floor(player.data.GetTrumpCardScore() * KEPT ** (endedIn(player.world) - endedFor(player)));
