// The game's server: its page, and the world behind it. PORT chooses the first port that is tried, VELMORA_SAVES the folder of the saved games.
// With VELMORA_TUTORIAL=0 new players start after the tutorial.
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { stop } from './node/disk';
import { FileStorage } from './node/FileStorage';
import { serve } from './node/listen';
import { otherServer } from './node/onlyOne';
import { loadTables } from './node/tables';
import { PacketLog } from './PacketLog';
import { World } from './World';

const root = fileURLToPath(new URL('..', import.meta.url));
const developer = process.env.VELMORA_DEV === '1';
const saves = resolve(root, process.env.VELMORA_SAVES ?? 'saves');

let address = '';
const other = await otherServer(saves, () => address).catch(stop);
if (other !== undefined) {
  console.log(`Velmora is already running: ${other}`);
  process.exit();
}

loadTables(join(root, 'build', 'content', 'tw', 'data', 'template.bin'), developer);
const log = developer ? new PacketLog((line) => console.log(line)) : undefined;
let world: World;
try {
  world = new World({
    developer,
    tutorial: process.env.VELMORA_TUTORIAL !== '0',
    storage: new FileStorage(join(saves, 'world')),
    onPacket: log && ((...packet) => log.write(...packet)),
    onSilence: developer ? (why) => console.log(why) : undefined,
  });
} catch (error) {
  stop(error);
}
const site = join(root, 'build', 'site');
// In development the page comes from elsewhere and looks for the server at one port only: not one of those next to its own, which it takes when that is busy.
const wanted = Number(developer ? (process.env.VELMORA_SERVER_PORT ?? 8090) : (process.env.PORT ?? 8080));
const port = await serve(world, { port: wanted, exact: developer, site }).catch((error: NodeJS.ErrnoException) =>
  stop(
    error.code === 'EADDRINUSE'
      ? `Port ${wanted} is taken, and the page would play on the server behind it. Try VELMORA_SERVER_PORT=${wanted + 1} npm run dev`
      : error,
  ),
);
address = `http://127.0.0.1:${port}/`;
console.log(developer ? `Server ready on port ${port}` : `Velmora: ${address}`);
