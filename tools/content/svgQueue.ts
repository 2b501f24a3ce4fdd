import { existsSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';

/** Pictures drawn beside each other; more would only hold more memory. */
const AT_ONCE = 16;

/**
 * Hands out turns to draw. A few drawings (a clipped group that reaches far beyond its picture) make the renderer end the whole program,
 * which no error handler survives. So a file tells what is being drawn, and the build after such an end draws those one by one and names them.
 */
export class DrawingQueue {
  private drawing = new Set<string>();
  private waiting: (() => void)[] = [];
  /** What was being drawn when the last build ended. */
  private readonly suspects: Set<string>;

  constructor(private readonly file: string) {
    this.suspects = new Set(existsSync(file) ? readFileSync(file, 'utf8').split('\n') : []);
  }

  async draw<T>(name: string, work: () => Promise<T>): Promise<T> {
    while (this.drawing.size >= (this.suspects.size ? 1 : AT_ONCE)) await new Promise<void>((go) => this.waiting.push(go));
    if (this.suspects.has(name)) console.log(`The last build ended without a word, perhaps while drawing ${name}. If this is the last line, something in that picture reaches too far beyond it.`);
    this.drawing.add(name);
    this.note();
    try {
      return await work();
    } finally {
      this.drawing.delete(name);
      this.suspects.delete(name);
      this.note();
      this.waiting.shift()?.();
    }
  }

  private note(): void {
    const names = [...this.drawing, ...this.suspects];
    mkdirSync(dirname(this.file), { recursive: true });
    if (names.length) writeFileSync(this.file, names.join('\n'));
    else rmSync(this.file, { force: true });
  }
}
