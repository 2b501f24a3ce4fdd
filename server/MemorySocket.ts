import type { Socket } from '../src/core/SocketClient';
import { Session } from './Session';
import type { World } from './World';

/** A client's socket to a world in the same program. Everything takes a moment on the world's clock, so a test can step through it. */
export class MemorySocket implements Socket {
  binaryType = '';
  onopen: Socket['onopen'] = null;
  onmessage: Socket['onmessage'] = null;
  onclose: Socket['onclose'] = null;
  onerror: Socket['onerror'] = null;

  private session: Session | undefined;
  private closed = false;

  constructor(private readonly world: World) {
    this.soon(() => {
      if (this.closed) return;
      this.session = new Session(world, {
        send: (packet) => this.soon(() => this.onmessage?.({ data: new Uint8Array(packet) as never })),
        close: () => this.soon(() => this.end()),
      });
      this.onopen?.(undefined as never);
    });
  }

  send(data: Uint8Array): void {
    const packet = new Uint8Array(data);
    this.soon(() => this.session?.receive(packet));
  }

  close(): void {
    this.soon(() => this.end());
  }

  /** Cuts the line without a word, as a dead network does. */
  end(): void {
    if (this.closed) return;
    this.closed = true;
    this.session?.end();
    this.session = undefined;
    this.onclose?.(undefined as never);
  }

  private soon(run: () => void): void {
    this.world.clock.once(this, 0, run);
  }
}
