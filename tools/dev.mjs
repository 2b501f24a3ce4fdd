// npm run dev: the game with everything reloading on change: page, content and server.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { buildContent, endWithNpm, installPackages, readSettings, root, stop } from './setup.mjs';

/** A port for the server, which only the page has to know. */
async function freePort() {
  const probe = createServer().listen(0, '127.0.0.1');
  await once(probe, 'listening');
  const { port } = probe.address();
  await new Promise((done) => probe.close(done));
  return port;
}

readSettings('saves', 'tutorial', 'platform');
installPackages();
buildContent();
const { register } = await import('tsx/esm/api');
register();
const { serverAt } = await import('../server/node/onlyOne.ts');
const { savesFolder } = await import('../server/node/settings.ts');
// The page would come, and find no server.
const other = await serverAt(savesFolder());
if (other !== undefined) stop(`Velmora is already running with these games: ${other}\nEnd it first, or take others: npm run dev -- saves=saves/dev`);

const env = { ...process.env, VELMORA_DEV: '1', VELMORA_SERVER_PORT: `${await freePort()}` };
const script = (...args) => spawn(process.execPath, args, { cwd: root, stdio: 'inherit', env });
const children = [
  script('--import', 'tsx', 'tools/content.ts', '--watch'),
  script('node_modules/tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'server/main.ts'),
  script('node_modules/vite/bin/vite.js', '--clearScreen', 'false'),
];
const end = () => {
  for (const child of children) child.kill();
  process.exit();
};
endWithNpm(end);
process.on('SIGINT', end).on('SIGTERM', end);
children[2].on('exit', end);
