import type { Clock } from '../base/Clock';
import { EventDispatcher } from '../base/EventDispatcher';
import { report } from '../base/report';

/** What a client needs of a WebSocket: the browser's has it, and so has the one that a test puts in its place. */
export interface Socket {
  binaryType: string;
  onopen: ((event: never) => void) | null;
  onmessage: ((event: { data: never }) => void) | null;
  onclose: ((event: never) => void) | null;
  onerror: ((event: never) => void) | null;
  send(data: Uint8Array): void;
  close(): void;
}

export interface SocketOptions {
  /** Opens a socket; the browser's unless something else is given. */
  open?: (url: string) => Socket;
  /** Tells when a socket that never opens is to be given up. Without a clock it is waited for. */
  clock?: Clock;
}

/** Milliseconds after which a socket that has not opened is given up. */
const PATIENCE = 10000;

/** A WebSocket that can be opened again and again. It tells 'open', 'message' with the data, 'close' and 'error'. */
export class SocketClient extends EventDispatcher {
  /** Whether data can be sent. */
  connected = false;
  /** Address of the present socket. */
  url = '';

  /** Whether a socket is on its way to being open. */
  protected opening = false;
  private socket: Socket | undefined;

  constructor(protected readonly options: SocketOptions = {}) {
    super();
  }

  /** Opens a socket without encryption, as a server on the own machine wants it. */
  connectByHost(host: string, port: number): void {
    this.connectByUrl(`ws://${host}:${port}`);
  }

  /** Opens a socket and forgets a former one, whatever that still has to tell. */
  connectByUrl(url: string): void {
    this.cleanSocket();
    this.url = url;
    const socket = (this.options.open ?? ((url) => new WebSocket(url) as Socket))(url);
    this.socket = socket;
    this.opening = true;
    socket.binaryType = 'arraybuffer';
    const hear =
      <Event>(listener: (event: Event) => void) =>
      (event: Event) => {
        if (this.socket !== socket) return;
        try {
          listener(event);
        } catch (error) {
          // One bad message must not keep the next from being read.
          report(error);
        }
      };
    socket.onopen = hear((event: unknown) => {
      this.options.clock?.clear(this);
      this.opening = false;
      this.connected = true;
      this.event('open', event);
    });
    socket.onmessage = hear(({ data }: { data: unknown }) => this.event('message', data));
    socket.onerror = hear((event: unknown) => this.event('error', event));
    socket.onclose = hear((event: unknown) => this.lose(event));
    this.options.clock?.once(this, PATIENCE, () => this.lose());
  }

  /** Sends one message. */
  send(data: Uint8Array): void {
    this.socket?.send(data);
  }

  /** Closes the socket, which then tells so. Nothing can be sent any more. */
  close(): void {
    this.connected = this.opening = false;
    this.socket?.close();
  }

  /** Counts the line as broken, and tells so at once. A socket that has gone silent would do it much later. */
  lose(event?: unknown): void {
    this.cleanSocket();
    this.event('close', event);
  }

  /** Lets go of the socket without another word from it. */
  cleanSocket(): void {
    const { socket } = this;
    this.forget();
    socket?.close();
  }

  private forget(): void {
    this.options.clock?.clear(this);
    this.socket = undefined;
    this.connected = this.opening = false;
  }
}
