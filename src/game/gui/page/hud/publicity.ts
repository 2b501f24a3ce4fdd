/*
 * Finds out whether gigs, letters or cinema chains wait for the player. Each of the three counts
 * only if its own system is open. tongGaoTops reduces them to one answer and asks for
 * SYS_OPEN_XUANCHUAN first, so letters or chains alone do not count while that is closed.
 */
import type { GameApp } from '../../../../GameApp';
import { item } from '../../../data/item';
import { chainWaits, gigWaits, letterWaits } from '../../../data/publicity/publicityRules';
import { systems } from '../../../data/systemRules';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';

/** What waits in the publicity department: gigs, letters, a cinema chain. */
export function publicityWaits({ player, sync, guideMgr, itemMgr }: GameApp): [gigs: boolean, letters: boolean, chains: boolean] {
  // Without a player the answer keeps its three places, so callers can take it apart as usual.
  if (!player) return [false, false, false];
  const now = sync.serverTimeBys;
  return [
    guideMgr.isSysOpen(systems.SYS_OPEN_XUANCHUAN) && gigWaits(player, now, itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.gigInvitation)),
    guideMgr.isSysOpen(systems.SYS_OPEN_UN_LOCK_GW) && letterWaits(player, now),
    guideMgr.isSysOpen(systems.SYS_OPEN_UN_LOCK_YXTZ) && chainWaits(player, now),
  ];
}

/** Whether something can be done in the publicity department. */
export const tongGaoTops = (app: GameApp): boolean => app.guideMgr.isSysOpen(systems.SYS_OPEN_XUANCHUAN) && publicityWaits(app).includes(true);
