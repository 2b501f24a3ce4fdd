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
  /** When all that is under way has arrived, in the time of the clock. */
  private free = 0;

  constructor(
    private readonly world: World,
    /** Milliseconds that each kilobyte takes, one packet after the other. */
    private readonly pace = 0,
  ) {
    this.soon(() => {
      if (this.closed) return;
      this.session = new Session(world, {
        send: (packet) => this.soon(() => this.closed || this.onmessage?.({ data: new Uint8Array(packet) as never }), packet.length),
        close: () => this.soon(() => this.end()),
      });
      this.onopen?.(undefined as never);
    });
  }

  send(data: Uint8Array): void {
    const packet = new Uint8Array(data);
    this.soon(() => this.session?.receive(packet), data.length);
  }

  close(): void {
    this.soon(() => this.end());
  }

  /** Cuts the line, with all that is under way. When a network dies, an end of it may not hear of that for minutes. */
  end({ client = true, server = true } = {}): void {
    if (this.closed) return;
    this.closed = true;
    if (server) this.session?.end();
    this.session = undefined;
    if (client) this.onclose?.(undefined as never);
  }

  private soon(run: () => void, size = 0): void {
    const { clock } = this.world;
    this.free = Math.max(this.free, clock.now) + this.pace * Math.ceil(size / 1024);
    clock.once(this, this.free - clock.now, run);
  }
}
