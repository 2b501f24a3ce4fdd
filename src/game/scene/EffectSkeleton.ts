import { Figure, type ActionOptions, type FigureFile } from '../../engine';
import { RefAsset } from '../data/RefAsset';
import { RefTemplet } from '../data/RefTemplet';
import { Effect } from './Effect';

/** A figure from its file. What it is to do and to wear can be said before the file is there. Mirror it with a scaleX below 0. */
export class EffectSkeleton extends Effect {
  /** The figure itself, once it is built. */
  armature: Figure | undefined;

  private readonly file: RefTemplet | null;
  private action: [name: string, options: ActionOptions] = ['stand', {}];
  private readonly skins = new Map<string, string>();
  private built: (() => void) | undefined;

  constructor(address: string) {
    super();
    this.file = RefTemplet.Get(address);
    this.file?.retain();
  }

  /** Builds the figure as soon as its file is there, and runs the callback then. */
  build(built?: () => void): void {
    this.built = built;
    // It may come at the second time of asking.
    this.file?.on(RefAsset.COMPLETE, this.make);
    this.make();
  }

  play(name: string, options: ActionOptions = {}): void {
    this.action = [name, options];
    this.armature?.play(name, options);
  }

  /** Puts another picture in the place of a part; an empty name gives the part back its own. */
  setSlotSkin(slot: string, picture: string): void {
    this.skins.set(slot, picture);
    this.armature?.setSlotSkin(slot, picture || null);
  }

  override destroy(): void {
    if (this.destroyed) return;
    this.file?.off(RefAsset.COMPLETE, this.make);
    this.file?.release();
    super.destroy();
  }

  private readonly make = (): void => {
    if (this.armature || !this.file?.file) return;
    this.armature = this.show(new Figure(this.file.file as FigureFile));
    for (const [slot, picture] of this.skins) this.armature.setSlotSkin(slot, picture || null);
    this.armature.play(...this.action);
    this.built?.();
  };
}
