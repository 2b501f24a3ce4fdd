import { RefAsset } from './RefAsset';

/** Holds a group of files for its owner and says when all of them are there. */
export class AssetsLoader {
  private readonly _list: RefAsset[] = [];
  private ready: (() => void) | undefined;

  /** Lets go of what it holds and takes these files instead. The callback runs at once when they are there already. */
  load(addresses: readonly string[] | null | undefined, ready: () => void): void {
    this.clear();
    this.ready = ready;
    for (const address of addresses ?? []) {
      const file = RefAsset.Get(address);
      if (!file) continue;
      file.retain();
      this._list.push(file);
      if (!file.parseComplete) file.once(RefAsset.COMPLETE, this.check);
    }
    this.check();
  }

  /** Lets go of one file; with the flag it needs to wait for nobody else. */
  release(address: string, force = false): void {
    const url = RefAsset.host.loader.formatURL(address);
    for (const file of this._list.filter((held) => held.url === url)) this.drop(file, force);
  }

  /** Lets go of everything. A callback that still waits never runs. */
  clear(force = false): void {
    this.ready = undefined;
    for (const file of [...this._list]) this.drop(file, force);
  }

  private drop(file: RefAsset, force: boolean): void {
    this._list.splice(this._list.indexOf(file), 1);
    file.off(RefAsset.COMPLETE, this.check);
    file.release(force);
  }

  private readonly check = (): void => {
    const { ready } = this;
    if (!ready || this._list.some((file) => !file.parseComplete)) return;
    this.ready = undefined;
    ready();
  };
}
