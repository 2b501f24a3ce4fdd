import { shareList } from '../../content/share';
import type { Output } from './Output';

/** Writes the cards that friends see, once their pictures are drawn. */
export function buildShareList(output: Output): void {
  const drawn = output.addresses();
  for (const { des, url } of shareList) if (!drawn.includes(`common/share/${url}`)) output.problem('content/share.ts', des, `there is no picture "share/${url}"`);
  output.write('common/share/sharelist.json', JSON.stringify(shareList));
}
