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
  private isBack = (): boolean => true;

  constructor(private readonly app: GameApp) {}

  /** The server would not hear a request, or has not yet said what the last line has swallowed. */
  get isAway(): boolean {
    const { network, isReconnect } = this.app;
    return !network.connected || isReconnect || !this.isBack();
  }

  /** The server has not answered the last request, or would not hear the next one. */
  get isBusy(): boolean {
    return this.isAway || !this.isDone();
  }

  /** Says whether the last request still waits for its answer, also when others have followed. */
  get wait(): () => boolean {
    const { isDone } = this;
    return () => !isDone();
  }

  /** Nothing was paid a moment ago: who taps means what they see now. */
  get isFree(): boolean {
    return this.app.clock.now >= this.busyUntil && !this.isBusy;
  }

  /** Sends a request that pays, after which no other one is sent for so many milliseconds, nor before it is answered. Says whether it was sent. */
  pay(request: () => void, pause = PAUSE): boolean {
    if (!this.isFree) return false;
    this.busyUntil = this.app.clock.now + pause;
    this.wish(request);
    this.follow();
    return true;
  }

  /** Runs what the player has tapped for: of what it asks the server they want to know if it isn't done. */
  wish(run: () => void): void {
    const { network } = this.app;
    const { isWish } = network;
    network.isWish = true;
    try {
      run();
    } finally {
      network.isWish = isWish;
    }
  }

  /** Nothing is paid until the server is done with all that it was sent. */
  follow(): void {
    this.isDone = this.app.network.follow();
  }

  /** The line is there again. Nothing is asked before the server has said again what the last one has swallowed. */
  comeBack(): void {
    this.app.network.call_repeat();
    this.isBack = this.app.network.follow();
  }

  /**
   * The same for what somebody waits for: `done` runs when the server has done it, also where only the answer was lost with the line. Whoever
   * taps after that has seen it, and means the next thing.
   */
  request(send: () => void, proof: Proof, done: () => void): boolean {
    if (!this.isFree) return false;
    const waits = this.ask(send, proof, done);
    this.isDone = () => !waits();
    return true;
  }

  /**
   * The same for what costs nothing: it waits for nothing else, and nothing else waits for it. Returns what says whether it still waits; nothing
   * when it can't be sent.
   */
  take(send: () => void, proof: Proof, done: () => void): (() => boolean) | undefined {
    return this.isAway ? undefined : this.ask(send, proof, done);
  }

  /** The server answers in order: what it says between two pings is about what was sent between them. */
  private ask(send: () => void, proof: Proof, done: () => void): () => boolean {
    const { app } = this;
    const wait = new GameScope(app);
    let isTold = false;
    const read = typeof proof === 'function' ? proof : () => isTold;
    let before = read();
    let isDone: boolean | undefined;
    if (typeof proof === 'object') wait.result(proof, () => (isTold = true));
    app.network.follow(() => {
      isTold = false;
      before = read();
    });
    this.wish(send);
    const isOver = app.network.follow(() => (isDone = read() !== before));
    wait.frame(() => {
      // Who leaves the game waits for nothing.
      if (app.player && (this.isAway || !isOver())) return;
      wait.end();
      if (app.player && (isDone ?? read() !== before)) done();
    });
    return () => wait.open;
  }
}
