import { expect, it } from 'vitest';
import { otherServer } from './onlyOne';

it('lets one server at a time have the saved games of a folder', async () => {
  const folder = `/saves of ${process.pid}`;
  const start = (address: string, where = folder) => otherServer(where, () => address);
  expect((await Promise.all(['a', 'b', 'c'].map((address) => start(address)))).filter((other) => other === undefined).length).toBe(1);
  expect(await start('d')).toMatch(/^[abc]$/);
  expect(await start('e', `${folder}/others`)).toBeUndefined();
});
