import type { Node } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import type { PageScope } from '../../base/PageScope';
import { CommonShowEff } from '../common/CommonShowEff';
import { needTickets } from './needTickets';

/** Milliseconds in which the fight begins: a second tap would pay for the wave after it. */
const PAUSE = 1000;

/** Pays for the next wave and fights it, if the player has the tickets; says whether they have. */
export function startFight(app: GameApp, scope: PageScope, button: Node): boolean {
  const wave = Template.getGuanqiaTempById(app.player!.GetMarketId());
  if (!wave || !needTickets(app, wave.cost) || !scope.pay(() => app.network.call_signed(0), PAUSE)) return false;
  app.uiRoot.top.moneyCommonEffect([item.marketTicket, wave.cost], CommonShowEff.TYPE_USE_MONEY, button);
  return true;
}
