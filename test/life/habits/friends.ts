import type { TestGame } from '../../support/TestGame';
import type { PersonRecord } from '../../../src/game/data/people/socialRecords';
import { MSG_COMMEND_FRIEND } from '../../../src/hanlder/messages';
import { hear } from '../hear';
import type { Habit } from '../Life';

/** With so many friends somebody stops looking for more. */
const ENOUGH = 15;
const ALL = 2;
const REFUSE = 0;

/** Asks the directors whom the game recommends. */
function findFriends(game: TestGame): void {
  const seen = hear(game, MSG_COMMEND_FRIEND, (network) => network.call_commend_friend(' ', 0));
  const people = game.app.socialMgr.getFriendDataByJson<PersonRecord>(seen?.data ?? '') ?? [];
  for (const { guid, is_apply } of people) if (!is_apply) game.ask((network) => network.call_apply_friend(guid, ''));
}

/** Makes friends, exchanges gifts with them, reads what they write, and helps in their companies. */
export const habit: Habit = {
  visit(game) {
    const { socialMgr } = game.app;
    const player = game.app.player!;
    const friends = () => socialMgr.getFirendData();
    for (const { guid } of socialMgr.getApplyFriend())
      game.ask((network) => (socialMgr.isMaxCountFriend() ? network.call_reject_friend(guid) : network.call_add_friend(guid)));
    if (friends().length < ENOUGH) findFriends(game);
    if (socialMgr.CanAcceptOrSend() || (!socialMgr.isSendMax() && friends().some(({ isGive }) => !isGive)))
      game.ask((network) => network.call_gift_friend('', ALL));
    for (const { guid } of friends().filter(({ isNewChat }) => isNewChat)) game.ask((network) => network.call_query_message(guid, ''));
    for (const { guid } of socialMgr.getQiYeHelpFriend()) {
      if (player.GetQiYeHelpCount() < player.getMaxXZSC()) game.ask((network) => network.call_qiye_xiezhu_shengchan(guid));
      // Others were faster, or there is no time for it.
      if (socialMgr.getFirendData().some((friend) => friend.guid === guid && friend.isQiYeHelp))
        game.ask((network) => network.call_qiye_request_xiezhu(REFUSE, guid));
    }
  },
  news({ app }) {
    const friends = app.socialMgr.getFirendData().length;
    return friends ? [`${5 * Math.ceil(friends / 5)} friends`] : [];
  },
};
