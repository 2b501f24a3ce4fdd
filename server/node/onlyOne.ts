import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, realpathSync, unlinkSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { onDisk } from './disk';

/** A place that a process holds until it ends, however it ends. On Linux and Windows nothing of it stays behind. */
function placeOf(folder: string): string {
  const name = `velmora-${createHash('sha1').update(folder).digest('hex').slice(0, 16)}`;
  if (process.platform === 'win32') return `\\\\.\\pipe\\${name}`;
  return process.platform === 'linux' ? `\0${name}` : join(tmpdir(), `${name}.sock`);
}

/**
 * Two servers on the same saved games would spoil them. Resolves with nothing when this process is the only one there, otherwise with
 * the address of the other. Whoever asks later is told this one's address.
 */
export async function otherServer(folder: string, address: () => string): Promise<string | undefined> {
  onDisk(folder, () => mkdirSync(folder, { recursive: true }));
  // A folder may have several names.
  const place = placeOf(realpathSync.native(folder));
  const listen = () =>
    new Promise<boolean>((resolve, reject) => {
      const server = createServer((socket) => socket.on('error', () => {}).end(address()));
      server.once('error', (error: NodeJS.ErrnoException) => (error.code === 'EADDRINUSE' ? resolve(false) : reject(error)));
      server.listen(place, () => resolve(true)).unref();
    });
  const ask = () =>
    new Promise<string | undefined>((resolve) => {
      let answer = '';
      connect(place)
        .on('data', (data) => (answer += data))
        .on('end', () => resolve(answer))
        .on('error', () => resolve(undefined));
    });
  while (!(await listen())) {
    const other = await ask();
    if (other !== undefined) return other;
    // Left behind by a process that was killed.
    if (existsSync(place)) unlinkSync(place);
  }
  return undefined;
}
