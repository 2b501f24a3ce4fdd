import type { GameApp } from '../../../../GameApp';

const TOO_SOON = 261;

/** Whether the player can join or found a group. Who has just left one reads that it is too soon. */
export function mayJoin({ player, sync, uiRoot }: GameApp): boolean {
  if ((player?.GetJiTuanJoinCd() ?? 0) <= sync.serverTimeBys) return true;
  uiRoot.topUnder.showTipById(TOO_SOON);
  return false;
}
