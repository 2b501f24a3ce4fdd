import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, realpathSync, rmSync } from 'node:fs';
import { connect, createServer } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { onDisk } from './disk';

/** A place that a process holds until it ends, however it ends. On Linux and Windows nothing of it stays behind. */
function placeOf(folder: string): string {
  // A folder may have several names.
  const name = `velmora-${createHash('sha1').update(realpathSync.native(folder)).digest('hex').slice(0, 16)}`;
  if (process.platform === 'win32') return `\\\\.\\pipe\\${name}`;
  return process.platform === 'linux' ? `\0${name}` : join(tmpdir(), `${name}.sock`);
}

/** The address of the server that has the saved games of a folder, as far as it knows it; nothing when there is none. */
export function serverAt(folder: string): Promise<string | undefined> {
  return new Promise((resolve) => {
    let answer = '';
    if (!existsSync(folder)) return resolve(undefined);
    connect(placeOf(folder))
      .on('data', (data) => (answer += data))
      .on('end', () => resolve(answer))
      .on('error', () => resolve(undefined));
  });
}

/**
 * Two servers on the same saved games would spoil them. Resolves with nothing when this process is the only one there, otherwise with
 * the address of the other. Whoever asks later is told this one's address.
 */
export async function otherServer(folder: string, address: () => string): Promise<string | undefined> {
  onDisk(folder, () => mkdirSync(folder, { recursive: true }));
  const place = placeOf(folder);
  const listen = () =>
    new Promise<boolean>((resolve, reject) => {
      const server = createServer((socket) => socket.on('error', () => {}).end(address()));
      server.once('error', (error: NodeJS.ErrnoException) => (error.code === 'EADDRINUSE' ? resolve(false) : reject(error)));
      server.listen(place, () => resolve(true)).unref();
    });
  // Asked first, since not every system keeps a second server from listening there.
  let other = await serverAt(folder);
  while (other === undefined && !(await listen())) {
    other = await serverAt(folder);
    // Left behind by a process that was killed: only a file can be.
    if (other === undefined && place.endsWith('.sock')) rmSync(place, { force: true });
  }
  return other;
}
