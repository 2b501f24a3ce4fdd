// Opens and closes each shared page 200 times: no listener, timer, node or texture may stay behind.
import { spawnSync } from 'node:child_process';

const env = { ...process.env, VITE_ROUNDS: '200' };
const { status } = spawnSync(process.execPath, ['node_modules/vitest/vitest.mjs', 'run', '--project', 'screen', 'src/game/gui/base/leaks'], { env, encoding: 'utf8' });
console.log(`opening and closing each shared page 200 times ${status ? 'leaves something behind; the test "leaks" says what' : 'leaves nothing behind'}`);
process.exitCode = status ?? 1;
