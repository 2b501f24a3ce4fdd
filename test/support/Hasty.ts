import type { WebSocketRoute } from 'playwright';
import type { Launch } from '../../src/Launch';
import { Beginner } from './Beginner';
import type { Place } from './eyes';

declare const main: Launch;

/** Milliseconds of play in which every step ends: a film takes less. */
const STUCK = 300_000;

/** A new player who taps whatever comes next before anybody points at it, and again where they tapped last when nothing is there yet. */
export class Hasty extends Beginner {
  protected override readonly pause = 30;
  protected override readonly patience = 0;
  private last = { x: 0, y: 0 };

  /** Answers of the server on their way, and the moment of play at which each arrives. */
  private readonly answers: { at: number; deliver: () => void }[] = [];
  private late = 0;
  private now = 0;

  /** Sets up the line before the game opens it. */
  async connect(): Promise<void> {
    await this.page.routeWebSocket(/./, (client: WebSocketRoute) => {
      const server = client.connectToServer();
      server.onMessage((message) => {
        const deliver = (): void => client.send(message);
        if (this.late) this.answers.push({ at: this.now + this.late, deliver });
        else deliver();
      });
    });
  }

  /** Plays to the end of the tutorial, with answers that come so many milliseconds late. Throws when nothing goes on any more. */
  async play(late: number): Promise<void> {
    this.late = late;
    for (let step = -1, since = this.now; step < 51;) {
      const present = await this.follow();
      if (present !== step) since = this.now;
      step = present;
      if (this.now - since > STUCK) throw new Error(`Nothing goes on at step ${step}. ${await this.sight()}`);
    }
  }

  override async tapAt(place: Place): Promise<void> {
    this.last = place;
    await super.tapAt(place);
  }

  protected override async idle(): Promise<void> {
    if (this.last.x) await this.page.mouse.click(this.last.x, this.last.y);
    await this.pass(200);
  }

  override async pass(time: number): Promise<void> {
    await super.pass(time);
    this.now = await this.page.evaluate(() => main.clock.now);
    while (this.answers.length && this.answers[0].at <= this.now) this.answers.shift()!.deliver();
  }
}
