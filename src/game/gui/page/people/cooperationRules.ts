import type { GameApp } from '../../../../GameApp';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { COOPERATIONS } from '../../../data/people/socialRules';

const ENOUGH = 1003;
const WAIT = 999;

/** Tells how long the player has to wait after a cooperation that they have left. */
export function tellCooling({ player, sync, uiRoot }: GameApp): void {
  const minutes = Math.ceil((player!.GetCanXieZuoTime() - sync.serverTimeBys) / 60);
  uiRoot.topUnder.showTip(L.GetLang(WAIT, Sync.getTimeShortStr11(minutes)));
}

/** Whether the player may begin to work with somebody. If not they read why. */
export function mayCooperate(app: GameApp): boolean {
  const { player, sync, uiRoot } = app;
  if (player!.GetXieZuoCount() >= COOPERATIONS) uiRoot.topUnder.showTip(L.GetLang(ENOUGH));
  else if (sync.serverTimeBys < player!.GetCanXieZuoTime()) tellCooling(app);
  else return true;
  return false;
}
