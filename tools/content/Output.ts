import { mkdirSync, readFileSync, rmSync, statSync, writeFileSync, readdirSync, existsSync } from 'node:fs';
import { dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('../..', import.meta.url));

/** Where a build puts its files, and where it says what is wrong with the content. */
export class Output {
  /** The folder that the game reads. */
  readonly folder = join(root, 'build', 'content');
  /** Kept between builds: what was drawn once need not be drawn again. */
  readonly cache = join(root, 'build', 'cache');
  private problems: string[] = [];
  private written = new Set<string>();

  /** Notes a mistake in the content: the file as people edit it, the entry in it, what is wrong. The build goes on, to name them all, and fails at its end. */
  problem(file: string, entry: string, what: string): void {
    this.problems.push(`${relative(root, file) || file}: ${entry}: ${what}`);
  }

  /** Writes a file for the game, by its address, unless it stands there already. */
  write(address: string, data: string | Uint8Array): void {
    this.keep(address);
    writeChanged(join(this.folder, address), data);
  }

  /** Says that a file of an earlier build is still wanted. */
  keep(address: string): void {
    this.written.add(address);
  }

  /** Does a piece of work, unless the last build did it from the same: then what it wrote still stands. It may leave a file in the cache for others. */
  async once(name: string, state: string, work: () => void | Promise<void>, leaves?: string): Promise<void> {
    const path = join(this.cache, 'steps', `${name}.json`);
    const before = readStep(path);
    const stands = () => before!.addresses.every((address) => isWritten(join(this.folder, address))) && (!leaves || isWritten(join(this.cache, leaves)));
    if (before?.state === state && stands()) {
      before.addresses.forEach((address) => this.keep(address));
      return;
    }
    const [written, problems] = [new Set(this.written), this.problems.length];
    await work();
    if (this.problems.length === problems) writeChanged(path, JSON.stringify({ state, addresses: this.addresses().filter((address) => !written.has(address)) }));
  }

  /** Every address written so far, sorted. */
  addresses(): string[] {
    return [...this.written].sort();
  }

  /** Removes files that no longer come from anything, and ends with an error if there were mistakes. */
  finish(): void {
    if (this.problems.length) throw new ContentError(this.problems);
    for (const file of existsSync(this.folder) ? readdirSync(this.folder, { recursive: true, withFileTypes: true }) : []) {
      const path = join(file.parentPath, file.name);
      if (file.isFile() && !this.written.has(relative(this.folder, path).replaceAll('\\', '/'))) rmSync(path);
    }
  }
}

export class ContentError extends Error {
  constructor(readonly problems: string[]) {
    super(`The content has ${problems.length} mistake${problems.length > 1 ? 's' : ''}:\n${problems.join('\n')}`);
  }
}

/** What a step has noted. A file that can't be read is none. */
function readStep(path: string): { state: string; addresses: string[] } | undefined {
  try {
    return JSON.parse(readFileSync(path, 'utf8'));
  } catch {
    return undefined;
  }
}

/** Whether a file has been written. A machine that goes out may leave empty ones. */
export const isWritten = (path: string): boolean => Boolean(statSync(path, { throwIfNoEntry: false })?.size);

/** Writes a file only when its content differs, so that nothing that watches it wakes for nothing. */
export function writeChanged(path: string, data: string | Uint8Array): void {
  const bytes = Buffer.from(data);
  if (existsSync(path) && readFileSync(path).equals(bytes)) return;
  mkdirSync(dirname(path), { recursive: true });
  try {
    writeFileSync(path, bytes);
  } catch (error) {
    // Whoever finds a file takes it for whole.
    rmSync(path, { force: true });
    throw error;
  }
}
