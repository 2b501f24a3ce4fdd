import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { placeCost } from '../../../data/star/starRules';
import { Template } from '../../../data/Template';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { PageDef } from '../../PageDef';

const ALL_BOUGHT = 485;
const QUESTION = 486;
const BUTTON = 487;
/** What CommonUsePage is to buy. */
const PLACE = 0;

/** Offers a place for one more star. Sparks run from the button to the count when it is bought. */
export function buyPlace({ player, uiRoot }: GameApp): void {
  if (player!.GetStarGrid() >= Template.getConfigTempById(1).star_max) return uiRoot.topUnder.showTip(L.GetLang(ALL_BOUGHT));
  const done = (): void => uiRoot.top.moneyCommonEffect([0, 5], CommonShowEff.TYPE_GET_MONEY2, { x: 503, y: 613 }, { to: { x: 186, y: 50, edge: 'top' } });
  const cost = placeCost(player!.GetStarGridBuyCount());
  uiRoot.general.open(PageDef.COMMON_USE, (page) =>
    page.setInfo(L.GetLang(QUESTION), PLACE, { currency: CommonUsePage.TYPE_DIAMOND, cost, button: L.GetLang(BUTTON), done }),
  );
}
