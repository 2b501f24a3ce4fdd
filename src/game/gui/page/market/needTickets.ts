import type { GameApp } from '../../../../GameApp';
import { PageDef } from '../../PageDef';

/** The pack of market tickets. */
export const TICKET_SHOP = 3;

/** Whether the player has so many market tickets. Who hasn't is offered more. */
export function needTickets({ marketMgr, uiRoot }: GameApp, cost: number): boolean {
  const enough = marketMgr.tickets >= cost;
  if (!enough) uiRoot.general.open(PageDef.MARKET_BUY_PAGE, (page) => page.setData(TICKET_SHOP));
  return enough;
}
