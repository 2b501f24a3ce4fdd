import { open } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, sep } from 'node:path';

const TYPES: { [extension: string]: string } = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.webmanifest': 'application/manifest+json',
  '.atlas': 'application/json',
  '.txt': 'text/plain; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.mp3': 'audio/mpeg',
  '.ogg': 'audio/ogg',
  '.wav': 'audio/wav',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

/** Pictures keep the names that the game knows, whatever format they are in. */
const isWebp = (bytes: Buffer) => bytes.toString('latin1', 0, 4) === 'RIFF' && bytes.toString('latin1', 8, 12) === 'WEBP';

/** The path below the folder that an address means; nothing if it leads out of there. */
function pathOf(folder: string, url: string): string | undefined {
  let name: string;
  try {
    name = decodeURIComponent(url.split('?', 1)[0]);
  } catch {
    return undefined;
  }
  const path = join(folder, name.endsWith('/') ? `${name}index.html` : name);
  return name.includes('\0') || !path.startsWith(folder + sep) ? undefined : path;
}

/** Answers with a file of a folder, or with the compressed copy beside it. Browsers keep files, but ask each time whether they are still good. */
export async function sendFile(folder: string, request: IncomingMessage, response: ServerResponse): Promise<void> {
  const path = pathOf(folder, request.url ?? '/');
  const find = (name: string) => open(name).catch(() => undefined);
  const packed = path && /\bgzip\b/.test(`${request.headers['accept-encoding']}`) ? await find(`${path}.gz`) : undefined;
  const file = packed ?? (path ? await find(path) : undefined);
  try {
    const info = await file?.stat();
    if (!file || !info?.isFile()) {
      response.writeHead(404, { 'content-type': 'text/plain; charset=utf-8' }).end('There is nothing here.\n');
      return;
    }
    const etag = `"${info.size.toString(36)}-${Math.floor(info.mtimeMs).toString(36)}"`;
    const headers = {
      etag,
      'cache-control': 'no-cache',
      'x-content-type-options': 'nosniff',
      vary: 'accept-encoding',
      ...(packed && { 'content-encoding': 'gzip' }),
    };
    if (request.headers['if-none-match'] === etag) {
      response.writeHead(304, headers).end();
      return;
    }
    const bytes = await file.readFile();
    const type = isWebp(bytes) ? 'image/webp' : (TYPES[extname(path!).toLowerCase()] ?? 'application/octet-stream');
    response.writeHead(200, { ...headers, 'content-type': type, 'content-length': bytes.length }).end(request.method === 'HEAD' ? undefined : bytes);
  } finally {
    await file?.close();
  }
}
