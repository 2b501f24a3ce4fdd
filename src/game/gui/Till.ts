import type { GameApp } from '../../GameApp';
import type { Told } from '../../hanlder/results';
import { GameScope } from './base/GameScope';

/** Milliseconds in which a second tap is one too many. */
const PAUSE = 400;

/** What tells that the server has done something: a result, or whatever reads differently then. */
export type Proof = Told<unknown> | (() => unknown);

/** Where everything is paid, one thing after the other: whoever taps twice, or again because the server is slow, pays once. */
export class Till {
  private busyUntil = 0;
  private isDone = (): boolean => true;

  constructor(private readonly app: GameApp) {}

  /** The server has not answered the last request, or would not hear the next one. */
  get isBusy(): boolean {
    const { network, isReconnect } = this.app;
    return !network.connected || isReconnect || !this.isDone();
  }

  /** Nothing was paid a moment ago: who taps means what they see now. */
  get isFree(): boolean {
    return this.app.clock.now >= this.busyUntil && !this.isBusy;
  }

  /** Sends a request that pays, after which no other one is sent for so many milliseconds, nor before it is answered. Says whether it was sent. */
  pay(request: () => void, pause = PAUSE): boolean {
    if (!this.isFree) return false;
    this.busyUntil = this.app.clock.now + pause;
    request();
    this.follow();
    return true;
  }

  /** Nothing is paid until the server is done with all that it was sent. */
  follow(): void {
    this.isDone = this.app.network.follow();
  }

  /**
   * The same for what somebody waits for: `done` runs when the server has done it, also where only the answer was lost with the line. Whoever
   * taps after that has seen it, and means the next thing.
   */
  request(send: () => void, proof: Proof, done: () => void): boolean {
    const { app } = this;
    let isTold = false;
    const read = typeof proof === 'function' ? proof : () => isTold;
    const before = read();
    if (!this.pay(send, 0)) return false;
    const wait = new GameScope(app);
    if (typeof proof === 'object') wait.result(proof, () => (isTold = true));
    wait.frame(() => {
      // Who leaves the game waits for nothing.
      const isDone = !!app.player && read() !== before;
      if (!isDone && app.player && this.isBusy) return;
      wait.end();
      if (isDone) done();
    });
    return true;
  }
}
