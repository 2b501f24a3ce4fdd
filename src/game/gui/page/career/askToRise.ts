import type { GameApp } from '../../../../GameApp';
import { questKinds } from '../../../data/quest/questRules';
import { lackFor } from '../../../managers/questNeeds';

/** Asks the server for the next block, and says whether it did: whoever lacks something for it hears what. */
export function askToRise(app: GameApp): boolean {
  const { network, uiRoot } = app;
  const lack = lackFor(questKinds.TIER, app);
  if (lack) uiRoot.topUnder.showTip(lack);
  return !lack && uiRoot.till.pay(() => network.call_jiequ_level_up());
}
