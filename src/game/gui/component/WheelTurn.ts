import type { GameApp } from '../../../GameApp';
import type { PageScope } from '../base/PageScope';
import { runLight, type LightRun } from './runLight';

/** Milliseconds after which a turn is given up that the server has refused without a word, or lost with the line. */
const PATIENCE = 4000;

/**
 * The turns of a wheel, one after the other. Its light runs when the server has drawn, never before, and whoever leaves while it runs sees at once
 * what they have won.
 */
export class WheelTurn {
  /** The player has asked for a turn, and has not seen the end of it. */
  isBusy = false;
  /** The server has not drawn yet. */
  isAsked = false;
  private won: readonly number[] | undefined;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    /** Holds whatever has to wait for a turn, and lets it go. */
    private readonly hold: (on: boolean) => void,
  ) {
    scope.add(() => {
      const { won, isBusy } = this;
      if (isBusy) this.letGo();
      if (won) app.uiRoot.topUnder.showReward(won);
    });
  }

  /** Sends a request that pays for a turn, and says whether it did. */
  ask(request: () => void): boolean {
    if (this.isBusy || !this.scope.pay(request)) return false;
    this.isBusy = this.isAsked = true;
    this.hold(true);
    this.scope.after(PATIENCE, this.giveUp);
    return true;
  }

  /** The server has drawn. The owner lets go when the player has seen what came of it. */
  drawn(): void {
    this.scope.clear(this.giveUp);
    this.isBusy = true;
    this.isAsked = false;
  }

  /** The same, with a light that runs to what was won. */
  run(won: readonly number[], light: LightRun): void {
    this.drawn();
    this.won = won;
    const end = (): void => {
      this.won = undefined;
      light.end();
    };
    runLight(this.scope, { ...light, end });
  }

  private readonly giveUp = (): void => {
    if (this.app.uiRoot.till.isBusy) this.scope.after(PATIENCE, this.giveUp);
    else this.letGo();
  };

  readonly letGo = (): void => {
    this.scope.clear(this.giveUp);
    this.isBusy = this.isAsked = false;
    this.won = undefined;
    this.hold(false);
  };
}
