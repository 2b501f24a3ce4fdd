import type { Player } from './Player';

type Errand = (player: Player) => void;

/** Milliseconds after which the others have to wait again. */
const LONGEST = 15;

/** What is to be done for many players, a few at a time: between them the game goes on, and whoever asks for something comes first. */
export class Errands {
  private readonly waiting = new Map<Player, Set<Errand>>();

  /** Lets something be done soon for somebody in the game: once, however often it was asked for until then. */
  add(player: Player, errand: Errand): void {
    const errands = this.waiting.get(player);
    if (errands) errands.add(errand);
    else this.waiting.set(player, new Set([errand]));
  }

  /** Goes on with those who have waited longest. */
  goOn(): void {
    const end = performance.now() + LONGEST;
    for (const player of this.waiting.keys()) {
      this.finish(player);
      if (performance.now() > end) break;
    }
  }

  /** Does at once what waits for a player, in acts of its own. Whoever has left the game finds it done when they come back. */
  finish(player: Player): void {
    const errands = this.waiting.get(player);
    if (!errands) return;
    this.waiting.delete(player);
    for (const errand of errands) if (player.session) player.world.act(() => errand(player));
  }
}
