import { ImageSource, type ImageResource } from 'pixi.js';
import { runtime } from '../runtime';
import { PICTURE_DENSITY, type AtlasFile, type PictureIndex } from './atlasFormat';
import type { Pictures, PictureSource } from './Pictures';

export type LoadKind = 'json' | 'binary' | 'picture' | 'atlas';

/** Loads of a smaller number go first. */
export type Priority = 0 | 1 | 2 | 3 | 4;

export interface LoadOptions {
  /** What the file is; its ending says so when absent. */
  kind?: LoadKind;
  priority?: Priority;
  /** Hears the share that has arrived, from 0 to 1. */
  progress?: (share: number) => void;
}

interface Job {
  address: string;
  /** What is fetched. */
  url: string;
  kind: LoadKind;
  priority: Priority;
  listeners: ((share: number) => void)[];
  done: Promise<unknown>;
  finish: (result: unknown) => void;
  /** Nobody waits for it any more. */
  givenUp: boolean;
  /** Ends the try that runs. */
  line: AbortController;
}

const kinds: Record<string, LoadKind> = {
  json: 'json',
  part: 'json',
  sk: 'json',
  bin: 'binary',
  data: 'binary',
  atlas: 'atlas',
  png: 'picture',
  jpg: 'picture',
  jpeg: 'picture',
  webp: 'picture',
};

/** Fetches files, a few at a time, and keeps what it fetched until it is told to let go. A file that can't be had gives null and one line in the log. */
export class Loader implements PictureSource {
  /** Loads of the game's own files that run at once. */
  static readonly AT_ONCE = 5;
  /** Further tries of a load that failed, and the pause before each. */
  static readonly RETRIES = 3;
  static readonly RETRY_PAUSE = 200;
  /** Milliseconds without a byte after which a server counts as failed. A slow one may take as long as it wants. */
  static readonly PATIENCE = 20_000;
  /** Milliseconds between two looks whether anything is on its way. */
  static readonly CALM = 500;
  /** Milliseconds between two looks for pictures that nobody shows any more. */
  static readonly SWEEP = 5000;

  /** Turns the address that code uses into the one that is fetched. */
  formatURL: (address: string) => string = (address) => address;

  private waiting: Job[] = [];
  private jobs = new Map<string, Job>();
  private kept = new Map<string, unknown>();
  private running = 0;
  private index: Promise<PictureIndex> | null = null;
  /** The same, once it is there. */
  private places: PictureIndex = {};

  constructor(
    private readonly pictures: Pictures = runtime.pictures,
    private readonly log: (line: string) => void = runtime.log,
  ) {
    pictures.source = this;
    runtime.clock.loop(this, Loader.SWEEP, () => pictures.sweep());
  }

  /** Whether anything is on its way. */
  get busy(): boolean {
    return this.jobs.size > 0;
  }

  /** Lets something begin that can wait, once none of the game's own files is on its way, which somebody wants to see. */
  whenIdle(begin: () => void): void {
    const look = (): void => (this.running ? wait() : begin());
    const wait = (): void => runtime.clock.once(look, Loader.CALM, look);
    wait();
  }

  /** What a load brought, while it is kept: the data of a file, or true for pictures. */
  get(address: string): unknown {
    return this.kept.get(this.formatURL(address));
  }

  /** Loads a file and keeps it until it is freed; joins a load of it that is under way. */
  async load(address: string, options: LoadOptions = {}): Promise<unknown> {
    const url = this.formatURL(address);
    if (!this.kept.has(url)) {
      // Single pictures may have a density of their own. A load under way must not wait for the index: it might hold up the index itself.
      if (address.endsWith('.png')) await this.readIndex();
      const result = this.pictures.group(url) ? true : await this.fetch(address, url, options);
      const group = this.pictures.group(url);
      if (group) group.kept = true;
      if (result) this.kept.set(url, result);
    }
    return this.kept.get(url) ?? null;
  }

  /** Gives up a load that nobody waits for any more; whoever does gets null, and whoever comes next a load of their own. */
  cancel(address: string): void {
    const url = this.formatURL(address);
    const job = this.jobs.get(url);
    if (!job) return;
    job.givenUp = true;
    job.line.abort();
    this.jobs.delete(url);
  }

  /** Lets go of a file. Its pictures leave memory once nobody shows them. */
  free(address: string): void {
    const url = this.formatURL(address);
    this.kept.delete(url);
    this.pictures.free(url);
  }

  /** Bytes of memory that freeing a file would give back: those of its pictures, unless somebody shows them. */
  spare(address: string): number {
    const group = this.pictures.group(this.formatURL(address));
    return group && !group.users ? group.size : 0;
  }

  /** Loads the atlas or the file that holds a picture; it stays for as long as somebody shows one of its pictures. */
  async bring(name: string, isWanted = () => true): Promise<void> {
    const outside = name.endsWith('.jpg') || isOutside(name);
    const place = outside ? undefined : (await this.readIndex())[name];
    const alone = outside || typeof place === 'object';
    const address = alone ? name : (place ?? `res/atlas/${name.slice(0, name.lastIndexOf('/'))}.atlas`);
    const url = this.formatURL(address);
    // A file that can't be had has been told of already.
    const there = this.pictures.group(url) ?? (await this.fetch(address, url, { kind: alone ? 'picture' : 'atlas', priority: 1 }));
    // Somebody else gave the load up.
    if (there === undefined) return isWanted() ? this.bring(name, isWanted) : undefined;
    if (there && !this.pictures.find(name)) this.log(`There is no picture "${name}".`);
  }

  private readIndex(): Promise<PictureIndex> {
    return (this.index ??= this.load('pictures.json').then((index) => {
      // Whoever comes next asks again.
      if (!index) this.index = null;
      return (this.places = (index as PictureIndex) ?? {});
    }));
  }

  private fetch(address: string, url: string, { kind, priority = 2, progress }: LoadOptions): Promise<unknown> {
    let job = this.jobs.get(url);
    if (!job) {
      let finish!: (result: unknown) => void;
      const done = new Promise<unknown>((resolve) => (finish = resolve));
      kind ??= kinds[/\.(\w+)(\?|$)/.exec(address)?.[1] ?? ''] ?? 'binary';
      job = { address, url, kind, priority, listeners: [], done, finish, givenUp: false, line: new AbortController() };
      this.jobs.set(url, job);
      // A host elsewhere that does not answer must not keep the game's own files waiting.
      if (isOutside(address)) void this.carryOut(job);
      else {
        this.waiting.push(job);
        this.next();
      }
    }
    if (progress) job.listeners.push(progress);
    return job.done;
  }

  /** Starts the most urgent loads that wait, as many as may run. */
  private next(): void {
    while (this.running < Loader.AT_ONCE && this.waiting.length) {
      const urgent = this.waiting.reduce((first, job) => (job.priority < first.priority ? job : first));
      this.waiting.splice(this.waiting.indexOf(urgent), 1);
      this.running++;
      void this.carryOut(urgent).then(() => {
        this.running--;
        this.next();
      });
    }
  }

  private async carryOut(job: Job): Promise<void> {
    const result = await this.run(job);
    if (this.jobs.get(job.url) === job) this.jobs.delete(job.url);
    job.finish(result);
  }

  private async run(job: Job): Promise<unknown> {
    for (let tries = 0; !job.givenUp; tries++) {
      const line = (job.line = new AbortController());
      this.wait(line);
      try {
        return await this.read(job);
      } catch (error) {
        if (job.givenUp) break;
        if (tries === Loader.RETRIES) {
          this.log(`"${job.address}" could not be loaded: ${(error as Error).message}`);
          return null;
        }
      } finally {
        runtime.clock.clear(line);
        // Another part of the file may still be on its way.
        line.abort();
      }
      await new Promise<void>((resolve) => runtime.clock.once(job, Loader.RETRY_PAUSE, resolve));
    }
    return undefined;
  }

  /** Ends a try unless something arrives in time. */
  private wait(line: AbortController): void {
    runtime.clock.clear(line);
    runtime.clock.once(line, Loader.PATIENCE, () => line.abort(new Error('the server fell silent')));
  }

  private async read(job: Job): Promise<unknown> {
    const bytes = await this.download(job.url, job);
    if (job.kind === 'binary') return bytes;
    if (job.kind === 'picture') {
      const name = this.nameOf(job);
      const place = this.places[name];
      this.pictures.addFile(name, await decode(bytes, typeof place === 'object' ? place : isOutside(name) ? { density: 1 } : {}), job.url);
      return true;
    }
    const data: unknown = JSON.parse(new TextDecoder().decode(bytes));
    if (job.kind === 'json') return data;
    const atlas = data as AtlasFile;
    const folder = job.url.slice(0, job.url.lastIndexOf('/') + 1);
    const sheets = await Promise.all(atlas.sheets.map(async (sheet) => decode(await this.download(folder + sheet, job), atlas)));
    this.pictures.addAtlas(job.url, atlas, sheets);
    return true;
  }

  /** The name of a single picture: its address, without the folder that the address formatter puts in front. */
  private nameOf({ address, url }: Job): string {
    const short = address.slice(address.indexOf('/') + 1);
    return !isOutside(address) && this.formatURL(short) === url ? short : address;
  }

  private async download(url: string, { line, listeners }: Job): Promise<ArrayBuffer> {
    const response = await fetch(url, { signal: line.signal });
    if (!response.ok) throw new Error(`the server answered ${response.status}`);
    const size = Number(response.headers.get('content-length'));
    const parts: Uint8Array<ArrayBuffer>[] = [];
    let arrived = 0;
    for (const reader = response.body!.getReader(); ;) {
      const { done, value } = await reader.read();
      if (done) return new Blob(parts).arrayBuffer();
      this.wait(line);
      parts.push(value);
      arrived += value.length;
      if (size) for (const listener of listeners) listener(Math.min(1, arrived / size));
    }
  }
}

const isOutside = (address: string) => /^(https?:|data:|blob:|\/\/)/.test(address);

async function decode(bytes: ArrayBuffer, { density: resolution = PICTURE_DENSITY, light }: Pick<AtlasFile, 'density' | 'light'>): Promise<ImageSource> {
  const bitmap = await createImageBitmap(new Blob([bytes]), { premultiplyAlpha: 'premultiply' });
  return new ImageSource({ resource: light ? clearDark(bitmap) : bitmap, resolution, alphaMode: 'premultiplied-alpha' });
}

/** Light on black becomes light on nothing: it covers as much as its strongest colour shines. */
function clearDark(bitmap: ImageBitmap): ImageResource {
  const { width, height } = bitmap;
  const pen = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d', { willReadFrequently: true })!;
  pen.drawImage(bitmap, 0, 0);
  bitmap.close();
  const image = pen.getImageData(0, 0, width, height);
  const { data } = image;
  for (let i = 0; i < data.length; i += 4) data[i + 3] = Math.max(data[i], data[i + 1], data[i + 2]);
  // The colours are as strong as their alpha already. A bitmap made of them would be divided by it in some browsers; the card takes them as they are.
  return image as unknown as ImageResource;
}
