/*
 * Holds one handle per address, so files stay loaded until clear lets go of them. A file that
 * could not be had counts as there too, so waiting for the total can end.
 */
import { EventDispatcher } from '../../base/EventDispatcher';
import { RefAsset } from './RefAsset';
import { RefTemplet } from './RefTemplet';

/** Loads several files ahead and counts those that are there. */
export class PreLoad extends EventDispatcher {
  /** Event: one more is there. */
  static readonly CHANGE = 'change';

  private files = new Map<string, RefAsset>();

  get loadCount(): number {
    return [...this.files.values()].filter((file) => file.parseComplete).length;
  }

  get totalCount(): number {
    return this.files.size;
  }

  load(address: string, kind: number = RefAsset.GENRAL): void {
    if (this.files.has(address)) return;
    // Other kinds, such as BUFFER, give no handle and are not counted.
    const file = kind === RefAsset.GENRAL ? RefAsset.Get(address) : kind === RefAsset.TEMPLET ? RefTemplet.Get(address) : null;
    if (!file) return;
    file.retain();
    this.files.set(address, file);
    // clear leaves this listener on the handle, so it looks whether the map still holds that
    // handle before it tells.
    if (!file.parseComplete) file.once(RefAsset.COMPLETE, () => void (this.files.get(address) === file && this.event(PreLoad.CHANGE)));
  }

  clear(address: string, now = false): void {
    this.files.get(address)?.release(now);
    this.files.delete(address);
  }
}
