import { closeSync, existsSync, mkdirSync, openSync, readFileSync, readdirSync, rmSync, writeSync } from 'node:fs';
import { join } from 'node:path';

/** Pictures drawn beside each other; more would only hold more memory. */
const AT_ONCE = 16;

/**
 * Hands out turns to draw, and keeps a log of what began and ended: a few drawings make the renderer end the whole program,
 * which no error handler survives, and then the next build can name them.
 */
export class DrawingQueue {
  private drawing = 0;
  private log = 0;
  private waiting: (() => void)[] = [];

  /** One for each build, since two may run at a time. */
  private readonly file: string;

  constructor(private readonly folder: string) {
    this.file = join(folder, `${process.pid}.txt`);
    // Whoever ends in good order has not been ended by a drawing.
    process.once('exit', () => rmSync(this.file, { force: true }));
  }

  async draw<T>(name: string, work: () => Promise<T>): Promise<T> {
    while (this.drawing >= AT_ONCE) await new Promise<void>((go) => this.waiting.push(go));
    if (!this.drawing++) {
      mkdirSync(this.folder, { recursive: true });
      this.log = openSync(this.file, 'w');
    }
    writeSync(this.log, `${name}\n`);
    try {
      return await work();
    } finally {
      writeSync(this.log, `${name}\n`);
      if (!--this.drawing) {
        closeSync(this.log);
        rmSync(this.file, { force: true });
      }
      this.waiting.shift()?.();
    }
  }

  /** What builds were drawing that ended without a word; it is told only once. */
  lastWords(): string[] {
    const files = existsSync(this.folder) ? readdirSync(this.folder).filter((file) => !isRunning(parseInt(file))) : [];
    return files.flatMap((file) => {
      const names = readFileSync(join(this.folder, file), 'utf8').trim().split('\n');
      rmSync(join(this.folder, file));
      // What stands there once has begun and not ended.
      return names.filter((name) => names.indexOf(name) === names.lastIndexOf(name));
    });
  }
}

function isRunning(id: number): boolean {
  try {
    return process.kill(id, 0);
  } catch {
    return false;
  }
}
