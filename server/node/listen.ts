import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo, Socket } from 'node:net';
import { networkInterfaces } from 'node:os';
import { type WebSocket, WebSocketServer } from 'ws';
import { adapt } from '../adapter';
import { Session } from '../Session';
import { tellTimeToAll } from '../rules/login/door';
import type { World } from '../World';
import { stop } from './disk';
import { sendFile } from './files';
import { TimeOfDay } from './TimeOfDay';

/** Where nobody but this machine finds the server. */
export const LOCAL = '127.0.0.1';
/** No honest request is larger, neither a form nor a packet. */
const LARGEST = 1 << 18;
/** Bytes that wait for a client who doesn't read them; with more its line is cut. */
const UNREAD = 4 << 20;
/** Milliseconds between two questions whether a client is still there. Browsers answer them by themselves. */
const ASK = 60000;
/** Milliseconds between two looks at the clock while nothing else happens. */
const TICK = 50;
/** The most milliseconds that pass at once. */
const LONGEST = 1000;
/** Milliseconds after which every page has noticed that the clock was set. */
const SOON = 1000;

/** The address of this machine that a client has reached, as it stands in a URL. */
function hostOf({ localAddress = '' }: Socket): string {
  const address = localAddress.replace('::ffff:', '');
  return address.includes(':') ? `[${address}]` : address;
}

/** Addresses at which a server is found that listens to one of them or to all: first by this machine, then by others. */
export function addressesOf(host: string): string[] {
  if (!['0.0.0.0', '::'].includes(host)) return [host];
  const others = Object.values(networkInterfaces()).flatMap((all) => all ?? []);
  return [LOCAL, ...others.filter(({ internal, family }) => !internal && family === 'IPv4').map(({ address }) => address)];
}

/** Whether an address names this machine for itself. */
const isOwn = (host: string) => /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/i.test(host);
/** Whether a request comes from the game's own page, at an address of this machine. Other names, and pages of other sites, are somebody's attempt to reach the games through a browser. */
function isWelcome({ headers: { host = '', origin }, socket }: IncomingMessage): boolean {
  const here = hostOf(socket);
  // In development the page and the server have a port each.
  if (isOwn(here)) return isOwn(host) && (!origin || isOwn(origin.replace(/^https?:\/\//, '')));
  return host.replace(/:\d+$/, '') === here && (!origin || origin === `http://${host}`);
}

async function bodyOf(request: IncomingMessage): Promise<string> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of request) {
    size += part.length;
    if (size > LARGEST) throw new RangeError('The form is too large.');
    parts.push(part);
  }
  return Buffer.concat(parts).toString();
}

/** Lets time pass in the world; the returned function does so at once. */
function run(world: World): () => void {
  let last = performance.now();
  const tellAll = (): void => void world.act(() => tellTimeToAll(world));
  const time = new TimeOfDay(world.clock.time, 1000 * world.config.GetOpenTime(), (line) => {
    console.log(line);
    // Pages on this machine have jumped too, as soon as they look at its clock.
    world.clock.once(world, SOON, tellAll);
  });
  const step = () => {
    const now = performance.now();
    // Where the machine slept the time of day jumps at once: nothing happens at hours that nobody lived through. Some systems count them.
    const passed = Math.min(now - last, LONGEST);
    world.clock.time = time.now - passed;
    world.clock.advance(passed);
    last = now;
  };
  setInterval(step, TICK);
  return step;
}

/** Waits, in the order of the calls, until everything that was kept before a call is safe. */
function safety(world: World): () => Promise<unknown> {
  let last: Promise<unknown> = Promise.resolve();
  // What the disk has refused once may be lost, although it says nothing the next time.
  return () => (last = Promise.all([last, world.settle().catch(stop)]));
}

/** Cuts the lines of clients who have not been heard of since they were last asked. */
function watch(sockets: WebSocketServer): void {
  const silent = new WeakSet<WebSocket>();
  sockets.on('connection', (socket) => {
    for (const sign of ['message', 'pong']) socket.on(sign, () => silent.delete(socket));
  });
  setInterval(() => {
    for (const socket of sockets.clients) {
      if (silent.has(socket)) socket.terminate();
      silent.add(socket);
      socket.ping();
    }
  }, ASK).unref();
}

export interface Place {
  /** The port that is tried first. */
  port: number;
  /** Whether only that port will do. */
  exact: boolean;
  /** Folder with the page of the game. */
  site: string;
  /** The address of this machine that is listened to. By default nobody else can reach it. */
  host?: string;
}

/** Serves a world and the page of the game; resolves with the port. */
export async function serve(world: World, { port, exact, site, host = LOCAL }: Place): Promise<number> {
  const step = run(world);
  const safe = safety(world);
  const server = createServer(async (request, response) => {
    try {
      if (!isWelcome(request)) response.writeHead(403).end();
      else if (request.method === 'GET' || request.method === 'HEAD') await sendFile(site, request, response);
      else {
        const body = await bodyOf(request);
        step();
        const reply = request.url!.startsWith('/adapter/')
          ? adapt(world, request.url!, body, { host: hostOf(request.socket), port: request.socket.localPort! })
          : undefined;
        await safe();
        response.writeHead(reply ? 200 : 404, { 'content-type': 'application/json', 'cache-control': 'no-store' }).end(JSON.stringify(reply ?? {}));
      }
    } catch {
      // The client has gone, or sent too much.
      response.destroy();
    }
  });
  const sockets = new WebSocketServer({ server, maxPayload: LARGEST, verifyClient: ({ req }: { req: IncomingMessage }) => isWelcome(req) });
  sockets.on('connection', (socket) => {
    const send = (packet: Uint8Array) => {
      if (socket.bufferedAmount > UNREAD) socket.terminate();
      else socket.send(packet);
    };
    const session = new Session(world, { send: (packet) => void safe().then(() => send(packet)), close: () => void safe().then(() => socket.close()) });
    socket.on('message', (data: Buffer, isBinary) => {
      if (!isBinary) return;
      step();
      session.receive(data);
    });
    socket.on('close', () => session.end());
    // A broken frame; the end follows.
    socket.on('error', () => {});
  });
  watch(sockets);
  // It repeats the errors of the server.
  sockets.on('error', () => {});
  for (let next = port; ; next++) {
    try {
      await new Promise<void>((resolve, reject) => void server.once('error', reject).listen(next, host, resolve));
      return (server.address() as AddressInfo).port;
    } catch (error) {
      if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE' || exact) throw error;
    }
  }
}
