// npm run dev: the game with everything reloading on change: page, content and server.
import { spawn } from 'node:child_process';
import { buildContent, endWithNpm, installPackages, root } from './setup.mjs';

installPackages();
buildContent();
const script = (...args) => spawn(process.execPath, args, { cwd: root, stdio: 'inherit', env: { ...process.env, VELMORA_DEV: '1' } });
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
