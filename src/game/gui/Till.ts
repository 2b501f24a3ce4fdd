import type { GameApp } from '../../GameApp';

/** Milliseconds in which a second tap is one too many. */
const PAUSE = 400;

/** Where everything is paid, one thing after the other: whoever taps twice, or again because the server is slow, pays once. */
export class Till {
  private busyUntil = 0;
  private isDone = (): boolean => true;

  constructor(private readonly app: GameApp) {}

  /** The server has not answered the last request. */
  get isBusy(): boolean {
    return !this.isDone();
  }

  /** Nothing was paid a moment ago: who taps means what they see now. */
  get isFree(): boolean {
    return this.app.clock.now >= this.busyUntil && !this.isBusy;
  }

  /** Sends a request that pays, after which no other one is sent for so many milliseconds, nor before it is answered. Says whether it was sent. */
  pay(request: () => void, pause = PAUSE): boolean {
    const { clock, network } = this.app;
    if (!network.connected || !this.isFree) return false;
    this.busyUntil = clock.now + pause;
    request();
    this.isDone = network.follow();
    return true;
  }
}
