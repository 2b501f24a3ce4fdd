import type { Label, Node } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { EnumToString } from '../../../data/EnumToString';
import { ItemMgr } from '../../../managers/ItemMgr';
import { MarketMgr } from '../../../managers/MarketMgr';
import type { PageScope } from '../../base/PageScope';
import { PageDef } from '../../PageDef';
import { TICKET_SHOP } from './needTickets';

/** Controls of a page that shows tickets, and attempts at venues. */
interface Purses {
  box_ticket: Node;
  lab_ticket: Label;
  box_times: Node;
  lab_times: Label;
}

/** Attempts at venues that are left today, as the hall counts them. */
export const attemptsLeft = ({ uiRoot }: GameApp): number => uiRoot.general.getPage(PageDef.MARKET_NEW_MAIN_PAGE)?.getcurtimes() ?? 0;

/** Shows how many tickets and attempts there are; a tap on either sells more. */
export function tourPurses(app: GameApp, scope: PageScope, view: Purses): void {
  const { uiRoot, itemMgr, marketMgr } = app;
  const showTickets = (): void => void (view.lab_ticket.text = EnumToString.sampleNum(marketMgr.tickets));
  scope.click(view.box_ticket, () => void uiRoot.general.open(PageDef.MARKET_BUY_PAGE, (page) => page.setData(TICKET_SHOP)));
  scope.click(view.box_times, () => void uiRoot.general.open(PageDef.MARKET_TOUR_BUY_TIMES_PAGE));
  scope.on(itemMgr, ItemMgr.CHANGED, showTickets);
  scope.on(marketMgr, MarketMgr.EVENT_TOUR_TIMES_CHANGE, (left: number) => (view.lab_times.text = `${left}`));
  showTickets();
  view.lab_times.text = `${attemptsLeft(app)}`;
}
