// The game's server: its page, and the world behind it. PORT chooses the first port that is tried, VELMORA_SAVES the folder of the saved games.
// With VELMORA_TUTORIAL=0 new players start after the tutorial. VELMORA_HOST=0.0.0.0 lets in who is on the same network.
import { join, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { stop } from './node/disk';
import { FileStorage } from './node/FileStorage';
import { addressesOf, LOCAL, serve } from './node/listen';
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
const host = (!developer && process.env.VELMORA_HOST) || LOCAL;
const problems: { [code: string]: string | undefined } = {
  EADDRINUSE: `Port ${wanted} is taken, and the page would play on the server behind it. Try VELMORA_SERVER_PORT=${wanted + 1} npm run dev`,
  EADDRNOTAVAIL: `VELMORA_HOST=${host} is no address of this machine.`,
};
const port = await serve(world, { port: wanted, exact: developer, site, host }).catch((error: NodeJS.ErrnoException) =>
  stop(problems[error.code ?? ''] ?? error),
);
const [own, ...others] = addressesOf(host).map((name) => `http://${name}:${port}/`);
address = own;
console.log(developer ? `Server ready on port ${port}` : `Velmora: ${address}`);
if (others.length) console.log(`On a phone in the same network: ${others.join(' or ')}`);
if (host !== LOCAL) console.log('Anybody in that network can play, and as any player: accounts have no passwords.');
