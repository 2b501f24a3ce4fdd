import type { PaiShe_BZ2UI } from '../../../../ui';
import { NewsPage } from './NewsPage';

/** News of a film on a phone. */
export class FilmRandomPhoneNews extends NewsPage<PaiShe_BZ2UI> {
  protected override scene = 'PaiShe_BZ2UI' as const;
}
