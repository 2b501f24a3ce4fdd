/*
 * Claims folders from a single process under made-up addresses; a claim lasts as long as the
 * process, so later tries meet the winner of the first.
 */
import { mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { otherServer } from './onlyOne';

const root = mkdtempSync(join(tmpdir(), 'velmora-one-'));
afterAll(() => rmSync(root, { recursive: true }));

it('lets one server at a time have the saved games of a folder', async () => {
  const folder = join(root, 'saves');
  const start = (address: string, where = folder) => otherServer(where, () => address);
  expect((await Promise.all(['a', 'b', 'c'].map((address) => start(address)))).filter((other) => other === undefined).length).toBe(1);
  expect(await start('d')).toMatch(/^[abc]$/);
  symlinkSync(folder, join(root, 'link'));
  // The place is named after the real path, so a link leads to the same one.
  expect(await start('e', join(root, 'link'))).toMatch(/^[abc]$/);
  expect(await start('f', join(folder, 'others'))).toBeUndefined();
});
