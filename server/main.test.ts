/*
 * Runs the server as a process of its own, kills it without warning, and checks that a second one
 * on the same folder still knows what the first had told a client. A player logs in by HTTP, opens
 * a socket with the key from there, creates a character and gets 500 diamonds. Both servers share
 * the saves folder. What the latest one prints gathers in one string, from which its port is read
 * and its log checked.
 */
import { spawn, type ChildProcess } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import type { Socket } from '../src/core/SocketClient';
import { TestClient } from '../test/support/TestClient';

const saves = mkdtempSync(join(tmpdir(), 'velmora-test-'));
/** Milliseconds after which something hangs: no machine is so slow. */
const PATIENCE = 200_000;
const running: ChildProcess[] = [];
let printed = '';

async function start(): Promise<number> {
  // Emptied first, or the second start would find the port of the first server.
  printed = '';
  const server = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], {
    env: { ...process.env, VELMORA_DEV: '1', VELMORA_SERVER_PORT: '0', VELMORA_SAVES: saves },
  });
  running.push(server);
  server.stdout.on('data', (data) => (printed += data));
  // Until the line is there, exec gives null, reading [1] throws, and waitFor tries again.
  return vi.waitFor(() => Number(/ready on port (\d+)/.exec(printed)![1]), PATIENCE);
}

afterAll(() => {
  running.forEach((server) => server.kill('SIGKILL'));
  rmSync(saves, { recursive: true, force: true });
});

const post = async (port: number, step: string, form: string) =>
  (await fetch(`http://127.0.0.1:${port}/adapter/wx/${step}`, { method: 'POST', body: form })).json();

async function connect(port: number, { sessionkey, sign }: { sessionkey: string; sign: string }): Promise<TestClient> {
  const client = new TestClient({ open: (url) => new WebSocket(url) as unknown as Socket });
  client.network.setRemotePoint('127.0.0.1', port, 1);
  client.network.connect();
  await vi.waitFor(() => expect(client.network.connected).toBe(true), PATIENCE);
  client.network.call_get_session(sessionkey, sign, '');
  await vi.waitFor(() => expect(client.results.length).toBe(1), PATIENCE);
  return client;
}

it('keeps what it has confirmed when it is killed', async () => {
  const port = await start();
  const { auth } = await post(port, 'login', 'code=Ada&debug=1');
  const openId = atob(auth).split('=')[1];
  const { info, login_record } = await post(port, 'get_server_info', `open_id=${openId}`);
  expect(login_record).toEqual([]);
  const key = await post(port, 'get_session_key', `open_id=${openId}&toserver=&sid=${info.server[0].sid}`);
  expect([key.port, key.wss_port]).toEqual([port, port]);

  const client = await connect(port, key);
  expect(client.results).toEqual(['LOGIN_ACCEPTED 0']);
  client.network.call_create_char('Ada', '', '', '', '', 2, 255, '', '', '', '', '', 0);
  await vi.waitFor(() => expect(client.player).toBeDefined(), PATIENCE);
  client.network.call_gm_command('@diamond 500');
  await vi.waitFor(() => expect(client.diamonds).toBe(500), PATIENCE);
  running[0].kill('SIGKILL');
  // A server ends early when it finds another one on the same saves, so the old one has to be gone
  // before the next start.
  await vi.waitFor(() => expect(client.network.connected).toBe(false), PATIENCE);
  expect(printed).toContain('get_session sessionkey=*** sign=***');
  expect(printed).toContain('DIAMOND=500');
  expect(printed).not.toContain(key.sign);

  // The key from the first server opens the second, without another login step. The answer ends in
  // 1 now, after the character was created, where it was 0.
  const back = await connect(await start(), key);
  expect(back.results).toEqual(['LOGIN_ACCEPTED 1']);
  back.network.call_login(255, '', '', '', '');
  await vi.waitFor(() => expect(back.diamonds).toBe(500), PATIENCE);
  back.network.close();
});
