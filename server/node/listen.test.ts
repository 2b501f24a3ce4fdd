/*
 * Starts real servers on free ports and talks to them over real connections, since sockets, clock
 * and request headers have to work together here. Each test has a world of its own; its sessions
 * show when the server has taken a client or dropped one. What takes time is asked for again until
 * it holds, not after a fixed delay.
 */
import { once } from 'node:events';
import { request } from 'node:http';
import { beforeAll, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import type { Socket } from '../../src/core/SocketClient';
import { Protocols } from '../../src/hanlder/Protocols';
import { loadTables } from '../../test/support/tables';
import { TestClient } from '../../test/support/TestClient';
import { World } from '../World';
import { addressesOf, serve } from './listen';

beforeAll(loadTables);

it('cuts the line of a client who never reads', async () => {
  const world = new World();
  const port = await serve(world, { port: 0, exact: true, site: '.' });
  const client = new WebSocket(`ws://127.0.0.1:${port}`);
  // One that isn't open yet can't be told to stop reading.
  await once(client, 'open');
  client.pause();
  const [session] = world.sessions;
  const info = 'x'.repeat(60000);
  // The line is cut only when more than 4 MiB wait in the server, and the buffers of the system
  // fill up first. Packets leave through a promise, so one long loop wouldn't see the end: each
  // try adds 20 and lets the sockets work in between.
  await vi.waitFor(() => {
    for (let line = 0; line < 20; line++) world.act(() => session.answer(Protocols.SMSG_QUERY_PLAYER_INFO_RESULT, { info }));
    expect(world.sessions.size).toBe(0);
  }, 200_000);
  client.terminate();
});

it('tells pages the time when the clock of the machine jumps: theirs does too', async () => {
  const world = new World();
  const port = await serve(world, { port: 0, exact: true, site: '.' });
  const client = new TestClient({ open: (url) => new WebSocket(url) as unknown as Socket });
  const told: number[] = [];
  client.network.addHanlder(Protocols.MSG_SYNC_MSTIME, told, (_, { time_now }) => void told.push(time_now));
  client.network.setRemotePoint('127.0.0.1', port, 1);
  client.network.connect();
  await vi.waitFor(() => expect(world.sessions.size).toBe(1), 200_000);
  const before = world.seconds;
  // Bound before the spy takes its place; a mock that asked Date.now itself would call itself
  // without end.
  const now = Date.now.bind(Date);
  vi.spyOn(Date, 'now').mockImplementation(() => now() + 86_400_000);
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  await vi.waitFor(() => expect(told).toHaveLength(1), 200_000);
  expect(log).toHaveBeenCalledWith(expect.stringContaining('24.0 hours'));
  vi.restoreAllMocks();
  // A day has 86,400 seconds, so a world that followed the jump would fail here; an hour leaves
  // room for a slow run.
  expect(told[0] - before).toBeLessThan(3600);
  client.network.close();
});

it('answers only its own page, at an address of this machine', async () => {
  const port = await serve(new World(), { port: 0, exact: true, site: '.', host: '0.0.0.0' });
  // The address that is dialled and the Host header are given apart, because the server compares
  // them. A refusal is a 403 and counts as false.
  const ask = (address: string, host: string, origin = '') =>
    new Promise<boolean>((resolve, reject) => {
      const headers = { host, ...(origin && { origin }) };
      const asked = request({ host: address, port, method: 'POST', path: '/adapter/get_game_config', headers }, ({ statusCode }) =>
        resolve(statusCode === 200),
      );
      asked.on('error', reject).end();
    });
  const [own, ...others] = addressesOf('0.0.0.0');
  expect(await ask(own, `localhost:${port}`)).toBe(true);
  expect(await ask(own, `localhost:${port}`, 'http://127.0.0.1:8080')).toBe(true);
  expect(await ask(own, `evil.test:${port}`)).toBe(false);
  expect(await ask(own, `localhost:${port}`, 'http://evil.test')).toBe(false);
  for (const address of others) {
    const here = `${address}:${port}`;
    expect(await ask(address, here, `http://${here}`)).toBe(true);
    // Host and origin agree, but the host isn't the address that was reached.
    expect(await ask(address, `evil.test:${port}`, `http://evil.test:${port}`)).toBe(false);
    expect(await ask(address, here, `http://${address}:1`)).toBe(false);
    expect(await ask(address, here, 'http://localhost:8080')).toBe(false);
  }
});
