import { expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { Protocols } from '../../src/hanlder/Protocols';
import { World } from '../World';
import { serve } from './listen';

it('cuts the line of a client who never reads', { timeout: 120000 }, async () => {
  const world = new World();
  const port = await serve(world, { port: 0, exact: true, site: '.' });
  const client = new WebSocket(`ws://127.0.0.1:${port}`);
  await vi.waitFor(() => expect(world.sessions.size).toBe(1), 60000);
  client.pause();
  const [session] = world.sessions;
  const info = 'x'.repeat(60000);
  await vi.waitFor(() => {
    for (let line = 0; line < 20; line++) world.act(() => session.answer(Protocols.SMSG_QUERY_PLAYER_INFO_RESULT, { info }));
    expect(world.sessions.size).toBe(0);
  }, 60000);
  client.terminate();
});
