import type { Button } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { SHARE_SUBTYPE_INVATE_FRIEND, SHARE_TYPE_NORMAL } from '../../../../platform/shares';
import { L } from '../../../../utils/L';
import type { FriendData } from '../../../managers/SocialMgr';
import { Path } from '../../../PathConst';
import type { PageScope } from '../../base/PageScope';
import { PageDef } from '../../PageDef';

/** Kinds of requests about gifts. */
export const TAKE = 0;
export const GIVE = 1;
export const ALL = 2;

const ENOUGH_GIVEN = 1101;
/** A tip: no room for another friend. */
const FULL = 56;

/** A friend of a list, or somebody who is still to come. */
export type FriendRow = FriendData | 1;

/** The friends of the highest blocks first, of one block those of the highest level; behind them a place for more. */
export function friendRows(friends: readonly FriendData[]): FriendRow[] {
  const sorted = [...friends].sort((one, other) => other.jiequ - one.jiequ || other.lv - one.lv);
  return sorted.length ? [...sorted, 1] : [];
}

/** Shows what can be done about gifts, and lets the button do it: take one that waits, give one, or rest until tomorrow. */
export function giftButton(app: GameApp, scope: PageScope, button: Button, { guid, isAccept, isGive }: FriendData): void {
  const { socialMgr, network, uiRoot } = app;
  const waits = isAccept && !socialMgr.isAcceptMax();
  const show = (look: number): void => {
    button.skin = `${Path.ui}haoyou/tu_liwu${look}.png`;
    button.disabled = look === 3;
  };
  show(waits ? 1 : isGive ? 3 : 2);
  scope.click(button, () => {
    if (!waits && socialMgr.isSendMax()) return uiRoot.topUnder.showTip(L.GetLang(ENOUGH_GIVEN));
    scope.take(() => network.call_gift_friend(guid, waits ? TAKE : GIVE));
  });
}

/** Asks somebody to become a friend. Who has no room for one reads so, and asks nobody. */
export function askFriend({ socialMgr, network, uiRoot }: GameApp, scope: PageScope, guid: string): boolean {
  const isFull = socialMgr.isMaxCountFriend();
  if (isFull) uiRoot.topUnder.showTipById(FULL);
  else if (guid) scope.take(() => network.call_apply_friend(guid, ''));
  return !isFull;
}

/** Players tell friends outside of the game. Where they can't, they meet somebody inside. */
export function inviteSomebody({ havaShareApi, wxTool, uiRoot }: GameApp): void {
  if (havaShareApi) wxTool.shareFriend(SHARE_TYPE_NORMAL, SHARE_SUBTYPE_INVATE_FRIEND);
  else uiRoot.general.open(PageDef.FRIEDN_ADD);
}
