import type { PaiShe_BZUI } from '../../../../ui';
import { NewsPage } from './NewsPage';

/** News of a film in the paper. */
export class FilmRandomNews extends NewsPage<PaiShe_BZUI> {
  override init(): void {
    this.addChild(this.createView('PaiShe_BZUI'));
  }
}
