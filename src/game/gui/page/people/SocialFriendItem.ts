/*
 * Draws one cell of the friend list: a friend, or an invitation when the row is the number 1. A
 * friend's row fills the player fields and ties the taps to a profile query, the talk, the gift
 * and the intimacy rewards.
 */
import { Cell } from '../../base/Cell';
import { playerRow } from '../../component/playerRow';
import { PageDef } from '../../PageDef';
import { giftButton, inviteSomebody, type FriendRow } from './friendRows';

/** A friend: who they are, how close, a talk, a gift. */
export class SocialFriendItem extends Cell('component.SheJiaoT_1UI') {
  override show(friend: FriendRow): void {
    const { view, scope, app } = this;
    const { general } = app.uiRoot;
    view.box_friend.visible = friend !== 1;
    view.box_invite.visible = friend === 1;
    // Leaves before the fields are read, because the number 1 has neither a guid nor anything else
    // to show.
    if (friend === 1) return scope.click(view.btn_yq, () => inviteSomebody(app));
    const { guid, qm, isNewChat } = friend;
    playerRow(view, friend);
    view.lab_qm.text = `${qm}`;
    view.image_chatRed.visible = isNewChat;
    giftButton(app, scope, view.btn_send1, friend);
    scope.tap(view.box_icon, () => app.network.call_query_player_info(guid, 0, '', ''));
    scope.click(view.image_chat, () => general.open(PageDef.SOCIAL_CHAT_PAGE, (page) => page.setData(guid)));
    scope.click(view.box_qm, () => general.open(PageDef.SOCIAL_INTIMACY_REWARD_PRE_PAGE));
  }
}
