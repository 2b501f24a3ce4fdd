import { spawn, type ChildProcess } from 'node:child_process';
import { once } from 'node:events';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { FileStorage } from '../../server/node/FileStorage';
import { loadTables } from '../../server/node/tables';
import type { Player } from '../../server/Player';
import { World } from '../../server/World';

/** The game's server as players run it, on saved games of its own. It can be killed and started again at any moment. */
export class GameServer {
  address = '';
  private readonly saves = mkdtempSync(join(tmpdir(), 'velmora-road-'));
  private process: ChildProcess | undefined;

  /** New players start after the tutorial unless a test is about it. */
  constructor(private readonly tutorial = false) {}

  /** Starts it, at the same address each time. */
  async start(): Promise<void> {
    const env = {
      ...process.env,
      PORT: this.address ? new URL(this.address).port : '0',
      VELMORA_DEV: '',
      VELMORA_SAVES: this.saves,
      VELMORA_TUTORIAL: this.tutorial ? '' : '0',
    };
    const server = (this.process = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], { env, stdio: ['ignore', 'pipe', 'inherit'] }));
    for (let printed = ''; !(this.address = /http:\S+/.exec(printed)?.[0] ?? '');) printed += (await once(server.stdout!, 'data'))[0];
  }

  /** Ends it without a word to anybody. */
  async kill(): Promise<void> {
    const { process } = this;
    if (!process || process.exitCode !== null || process.signalCode) return;
    process.kill('SIGKILL');
    await once(process, 'exit');
  }

  /** Changes all who are saved. Nobody else may hold the saves: kill the server first. */
  change(run: (player: Player) => void): void {
    loadTables(join('build', 'content', 'tw', 'data', 'template.bin'), false);
    const world = new World({ storage: new FileStorage(join(this.saves, 'world')) });
    world.act(() => world.everybody().forEach(run));
  }

  async end(): Promise<void> {
    await this.kill();
    rmSync(this.saves, { recursive: true, force: true });
  }
}
