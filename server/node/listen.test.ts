import { once } from 'node:events';
import { expect, it, vi } from 'vitest';
import { WebSocket } from 'ws';
import { Protocols } from '../../src/hanlder/Protocols';
import { World } from '../World';
import { serve } from './listen';

it('cuts the line of a client who never reads', async () => {
  const world = new World();
  const port = await serve(world, { port: 0, exact: true, site: '.' });
  const client = new WebSocket(`ws://127.0.0.1:${port}`);
  // One that isn't open yet can't be told to stop reading.
  await once(client, 'open');
  client.pause();
  const [session] = world.sessions;
  const info = 'x'.repeat(60000);
  await vi.waitFor(() => {
    for (let line = 0; line < 20; line++) world.act(() => session.answer(Protocols.SMSG_QUERY_PLAYER_INFO_RESULT, { info }));
    expect(world.sessions.size).toBe(0);
  }, 200_000);
  client.terminate();
});
