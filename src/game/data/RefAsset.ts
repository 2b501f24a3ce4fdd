import type { Clock } from '../../base/Clock';
import { EventDispatcher } from '../../base/EventDispatcher';
import { loge } from '../../utils/Log';

/** What asset handles need of the engine. The start object puts it into RefAsset.host. */
export interface AssetHost {
  clock: Clock;
  loader: {
    formatURL(address: string): string;
    /** What is loaded, if it is. */
    get(address: string): unknown;
    /** Gives null when the file can't be had. */
    load(address: string, options?: { priority?: 0 | 2; progress?: (share: number) => void }): Promise<unknown>;
    cancel(address: string): void;
    free(address: string): void;
    /** Bytes of memory that freeing it would give back. */
    spare(address: string): number;
  };
  sound: { load(address: string): void; play(address: string, times?: number): void; stop(address: string): void; destroy(address: string): void };
}

/** A picture and a sound may have the same address, and neither can do what the other does. */
type Kind = 'file' | 'sound' | 'figure';

/** Milliseconds between two looks for what may go. */
const PAUSE = 1000;
/** Bytes that files may take which nobody holds any more. Whoever pages quickly leaves ten times as much behind within seconds. */
const ROOM = 48 << 20;

/** A handle on a file that several pages may show: it stays loaded while somebody holds it, and a little longer. */
export class RefAsset extends EventDispatcher {
  static readonly GENRAL = 1;
  static readonly BUFFER = 2;
  static readonly TEMPLET = 3;
  /** Milliseconds for which a file stays after nobody holds it any more. */
  static readonly MAX_FREE_TIME = 5000;
  /** Events: so much has arrived, from 0 to 1; everything has, or never will. */
  static readonly PROGRESS = 'progress';
  static readonly COMPLETE = 'complete';

  static host: AssetHost;
  private static handles = new Map<string, RefAsset>();
  private static nextSweep = 0;

  readonly kind: Kind = 'file';
  /** Somebody waits for the page that needs it, while pictures that come by themselves belong to what shows already. */
  protected readonly priority: 0 | 2 = 0;
  /** True once the file was loaded, or could not be. */
  parseComplete = false;
  /** Under which code asks for it, and for a picture that is its name. */
  private address = '';
  /** What was loaded; null when it could not be had. */
  file: unknown = null;
  private count = 0;
  /** When it may go. */
  protected releaseTime = Infinity;
  private gone = false;

  constructor(
    readonly url: string,
    private readonly addTimeOut = 0,
    private readonly tellsProgress = false,
  ) {
    super();
  }

  /** The handle on a file; it begins to load when nobody has it yet. */
  static Get(address: string, create = true, progress = false): RefAsset | null {
    return RefAsset.find(address, 'file', create ? (url) => new RefAsset(url, RefAsset.MAX_FREE_TIME, progress) : undefined);
  }

  static Set(address: string, handle: RefAsset): void {
    RefAsset.handles.set(`${handle.kind} ${address}`, handle);
  }

  /** Frees what nobody has held for long enough, or what there is no room for. Called in every frame; -1 makes it look at once. */
  static update(elapsed: number): void {
    const { clock, loader } = RefAsset.host;
    const { now } = clock;
    if (elapsed !== -1 && now < RefAsset.nextSweep) return;
    RefAsset.nextSweep = now + PAUSE;
    const idle = [...RefAsset.handles].filter(([, { releaseTime }]) => releaseTime < Infinity);
    let room = ROOM;
    // What was held last is the likeliest to be wanted again.
    for (const [key, handle] of idle.sort(([, one], [, other]) => other.releaseTime - one.releaseTime)) {
      const size = loader.spare(handle.url);
      room -= size;
      if (handle.releaseTime >= now && (!size || room >= 0)) continue;
      RefAsset.handles.delete(key);
      handle.destroy();
    }
  }

  /** Asks again for the files that could not be had while the server was away. */
  static loadMissing(): void {
    for (const handle of RefAsset.handles.values()) {
      if (!handle.parseComplete || handle.file) continue;
      handle.parseComplete = false;
      handle.init();
    }
  }

  protected static find<Handle extends RefAsset>(address: string, kind: Kind, make?: (url: string) => Handle): Handle | null {
    if (!address) return null;
    const url = RefAsset.host.loader.formatURL(address);
    let handle = RefAsset.handles.get(`${kind} ${url}`) as Handle | undefined;
    if (!handle && make) {
      handle = make(url);
      handle.address = address;
      RefAsset.Set(url, handle);
      handle.init();
    }
    return handle ?? null;
  }

  /** Begins to load. What is there already is complete at once, so look at parseComplete before listening. */
  init(): void {
    const { loader } = RefAsset.host;
    const there = loader.get(this.url);
    if (there) return this.complete(there);
    const progress = this.tellsProgress ? (share: number) => void (this.gone || this.event(RefAsset.PROGRESS, share)) : undefined;
    void loader.load(this.address, { priority: this.priority, progress }).then((file) => {
      if (this.gone) return;
      if (!file) loge('RefAsset onComplete res is null', this.url);
      this.complete(file);
    });
  }

  /** Holds it. */
  retain(): void {
    this.count++;
    this.releaseTime = Infinity;
  }

  /** Lets go of it; with the flag it needs to wait for nobody else. */
  release(now = false): void {
    if (this.count <= 0) return loge('More was released than was held of', this.url);
    this.count--;
    if (this.count) return;
    this.letGo(now ? -1 : this.addTimeOut);
  }

  /** Lets go of it for everybody. @public */
  forceMoveRef(): void {
    this.count = 0;
    this.letGo(this.addTimeOut);
  }

  /** Lets it go at the next look if nobody holds it. @public */
  checkNow(): void {
    if (!this.count) this.letGo(-1);
  }

  destroy(): void {
    const { loader } = RefAsset.host;
    this.gone = true;
    loader.cancel(this.url);
    loader.free(this.url);
  }

  protected letGo(delay: number): void {
    if (!this.count) this.releaseTime = RefAsset.host.clock.now + delay;
  }

  private complete(file: unknown): void {
    this.file = file;
    this.event(RefAsset.PROGRESS, 1);
    this.parseComplete = true;
    this.event(RefAsset.COMPLETE);
  }
}
