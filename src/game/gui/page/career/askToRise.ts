import type { GameApp } from '../../../../GameApp';
import { fameMissing } from '../../../data/film/filmRules';

/** Asks the server for the next block, and says whether it did: whoever lacks fame hears how much. */
export function askToRise({ player, network, uiRoot }: GameApp): boolean {
  const missing = fameMissing(player?.GetCurJieQu() ?? 0, player?.GetMingYuVal() ?? 0);
  if (missing) uiRoot.topUnder.showTip(`名誉还差${missing}，拍出超卖的电影就会涨~`);
  return !missing && uiRoot.till.pay(() => network.call_jiequ_level_up());
}
