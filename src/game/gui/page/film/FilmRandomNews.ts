import type { PaiShe_BZUI } from '../../../../ui';
import { NewsPage } from './NewsPage';

/** News of a film in the paper. */
export class FilmRandomNews extends NewsPage<PaiShe_BZUI> {
  protected override scene = 'PaiShe_BZUI' as const;
}
