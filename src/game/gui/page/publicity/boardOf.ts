import type { GameApp } from '../../../../GameApp';
import { PageDef } from '../../PageDef';
import { PublicityNoticePage } from './PublicityNoticePage';

/** The board of gigs, if it is open behind a dialog. */
export function boardOf({ uiRoot }: GameApp): PublicityNoticePage | undefined {
  const tab = uiRoot.general.getPage(PageDef.STAR_TELL_MAIN_PAGE)?.curTab as object | undefined;
  return tab instanceof PublicityNoticePage ? tab : undefined;
}
