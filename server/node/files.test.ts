/*
 * Asks a real HTTP server on a temporary folder for files through sendFile, and compares status
 * and headers. Beside the site lie files that must not be reachable from it. The tests share the
 * folder and depend on their order: the second changes index.html, and the third adds a compressed
 * copy after the table has asked for the plain file.
 */
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { createServer, request, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { sendFile } from './files';

const root = mkdtempSync(join(tmpdir(), 'velmora-files-'));
const site = join(root, 'site');
mkdirSync(join(site, 'data'), { recursive: true });
// Its name begins like that of the site, so comparing only the beginnings of paths would let it
// through.
mkdirSync(join(root, 'site-other'));
writeFileSync(join(root, 'secret.txt'), 'secret');
writeFileSync(join(root, 'site-other', 'a.txt'), 'secret');
writeFileSync(join(site, 'index.html'), '<p>');
// The bytes are WebP under a .png name, and the table expects the type of the content.
writeFileSync(join(site, 'data', '图 1.png'), 'RIFF1234WEBPVP8 ');
writeFileSync(join(site, 'data', 'hud.atlas'), '{}');
writeFileSync(join(site, 'data', 'template.bin'), '1234');

const server = createServer((request, response) => sendFile(site, request, response)).listen(0, '127.0.0.1');
afterAll(() => {
  server.close();
  rmSync(root, { recursive: true });
});

/** Unlike fetch, it asks for an address as it is written. */
const get = (path: string, headers = {}) =>
  new Promise<IncomingMessage>((resolve) =>
    request({ port: (server.address() as AddressInfo).port, host: '127.0.0.1', path, headers }, (answer) => resolve(answer.resume())).end(),
  );

// These paths arrive unresolved, dots included. %2f becomes a slash only by decoding, a lone %
// can't be decoded, and %00 is a zero byte. Rows without a type expect plain text.
it.each([
  ['/', 200, 'text/html; charset=utf-8'],
  ['/?debug=1', 200, 'text/html; charset=utf-8'],
  ['/data/%E5%9B%BE%201.png?v=2', 200, 'image/webp'],
  ['/data/hud.atlas', 200, 'application/json'],
  ['/data/template.bin', 200, 'application/octet-stream'],
  ['/data', 404],
  ['/nothing.js', 404],
  ['/../secret.txt', 404],
  ['/data/..%2f..%2fsecret.txt', 404],
  ['/../site-other/a.txt', 404],
  ['/%', 404],
  ['/index.html%00.png', 404],
])('%s', async (path, status, type = 'text/plain; charset=utf-8') => {
  const { statusCode, headers } = await get(path);
  expect([statusCode, headers['content-type']]).toEqual([status, type]);
});

it('sends a file again only when it has changed', async () => {
  const { etag } = (await get('/')).headers;
  expect((await get('/', { 'if-none-match': etag })).statusCode).toBe(304);
  writeFileSync(join(site, 'index.html'), '<p>new');
  expect((await get('/', { 'if-none-match': etag })).statusCode).toBe(200);
});

it('sends the compressed copy to whoever can read it', async () => {
  writeFileSync(join(site, 'data', 'hud.atlas.gz'), 'packed');
  const encodings = await Promise.all(['gzip, br', 'br', ''].map(async (accepted) => (await get('/data/hud.atlas', { 'accept-encoding': accepted })).headers));
  // The lengths tell which file was sent: 'packed' has 6 bytes, '{}' has 2. The type stays that of
  // the file asked for.
  expect(encodings.map((headers) => [headers['content-encoding'], headers['content-length'], headers['content-type']])).toEqual([
    ['gzip', '6', 'application/json'],
    [undefined, '2', 'application/json'],
    [undefined, '2', 'application/json'],
  ]);
});
