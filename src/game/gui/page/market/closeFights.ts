import type { GameApp } from '../../../../GameApp';
import { PageDef } from '../../PageDef';

/** Closes the fight that lies beneath its result. */
export function closeFights({ uiRoot }: GameApp): void {
  uiRoot.general.getPage(PageDef.MARKET_FIGHT_PAGE)?.close();
  uiRoot.general.getPage(PageDef.MARKET_FIGHT_FINAL_PAGE)?.close();
}
