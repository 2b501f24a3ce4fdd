// The game's server: its page, and the world behind it. PORT chooses the first port that is tried, VELMORA_SAVES the folder of the saved games.
// With VELMORA_TUTORIAL=0 new players start after the tutorial. VELMORA_HOST=0.0.0.0 lets in who is on the same network.
import { join } from 'node:path';
import { stop } from './node/disk';
import { FileStorage } from './node/FileStorage';
import { addressesOf, LOCAL, serve } from './node/listen';
import { otherServer } from './node/onlyOne';
import { portSetting, root, savesFolder, setting } from './node/settings';
import { loadTables } from './node/tables';
import { PacketLog } from './PacketLog';
import { World } from './World';

const developer = setting('VELMORA_DEV') === '1';
const saves = savesFolder();
// In development the page comes from elsewhere and looks for the server at one port only: not one of those next to its own, which it takes when that is busy.
const wanted = developer ? portSetting('VELMORA_SERVER_PORT', 8090) : portSetting('PORT', 8080);
const host = (!developer && setting('VELMORA_HOST')) || LOCAL;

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
    tutorial: setting('VELMORA_TUTORIAL') !== '0',
    storage: new FileStorage(join(saves, 'world')),
    onPacket: log && ((...packet) => log.write(...packet)),
    onSilence: developer ? (why) => console.log(why) : undefined,
  });
} catch (error) {
  stop(error);
}
const site = join(root, 'build', 'site');
const notHere = `VELMORA_HOST=${host} is no address of this machine.`;
const problems: { [code: string]: string | undefined } = {
  EADDRINUSE: `Port ${wanted} was taken meanwhile, and the page would play on the server behind it. Start again.`,
  EADDRNOTAVAIL: notHere,
  ENOTFOUND: notHere,
  EAI_AGAIN: notHere,
  EACCES: `This user may not open port ${wanted}: most systems keep those below 1024. Another one will do: npm start -- port=8080`,
};
const port = await serve(world, { port: wanted, exact: developer, site, host }).catch((error: NodeJS.ErrnoException) =>
  stop(problems[error.code ?? ''] ?? error),
);
const [own, ...others] = addressesOf(host).map((name) => `http://${name}:${port}/`);
address = own;
console.log(developer ? `Server ready on port ${port}` : `Velmora: ${address}`);
if (others.length) console.log(`On a phone in the same network: ${others.join(' or ')}`);
if (host !== LOCAL) console.log('Anybody in that network can play, and as any player: accounts have no passwords.');
