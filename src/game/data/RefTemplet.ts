import { RefAsset } from './RefAsset';

/** The file of a figure, from which any number of figures can be made. */
export class RefTemplet extends RefAsset {
  override readonly kind = 'figure';
  /** Figures come after their page. */
  protected override readonly priority = 2;

  static override Get(address: string): RefTemplet | null {
    return RefAsset.find(address, 'figure', (url) => new RefTemplet(url));
  }
}
