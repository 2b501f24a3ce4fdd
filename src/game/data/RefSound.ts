import { RefAsset } from './RefAsset';

/** A sound effect: it stays loaded for a while after it was last started, whoever did. */
export class RefSound extends RefAsset {
  static readonly MAX_FREE_TIME1 = 20000;

  override readonly kind = 'sound';

  static override Get(address: string): RefSound | null {
    return RefAsset.find(address, 'sound', (url) => new RefSound(url));
  }

  /** It loads when it is first played. */
  override init(): void {}

  /** Plays it, once or so many times; 0 is without end. */
  playSound(times = 1): void {
    RefAsset.host.sound.play(this.url, times);
    this.letGo(RefSound.MAX_FREE_TIME1);
  }

  stopSound(): void {
    RefAsset.host.sound.stop(this.url);
    this.forceMoveRef();
  }

  override destroy(): void {
    RefAsset.host.sound.destroy(this.url);
  }
}
