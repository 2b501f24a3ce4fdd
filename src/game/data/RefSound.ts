import { RefAsset } from './RefAsset';

/** A sound effect: it stays loaded for a while after it was last started, whoever did. */
export class RefSound extends RefAsset {
  static readonly MAX_FREE_TIME1 = 20000;

  override readonly kind = 'sound';

  static override Get(address: string): RefSound | null {
    return RefAsset.find(address, 'sound', (url) => new RefSound(url, RefSound.MAX_FREE_TIME1));
  }

  /** It loads when it is first held or played. */
  override init(): void {}

  /** Holds it, so that it sounds at once. */
  override retain(): void {
    RefAsset.host.sound.load(this.url);
    super.retain();
  }

  /** Plays it, once or so many times; 0 is without end. */
  playSound(times = 1): void {
    RefAsset.host.sound.play(this.url, times);
    this.letGo(RefSound.MAX_FREE_TIME1);
  }

  /** Stops it; whoever holds it can play it again at once. */
  stopSound(): void {
    RefAsset.host.sound.stop(this.url);
    this.letGo(RefSound.MAX_FREE_TIME1);
  }

  override destroy(): void {
    RefAsset.host.sound.destroy(this.url);
  }
}
