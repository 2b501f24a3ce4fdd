/*
 * Draws one row of the friends list: a friend with a gift button and an icon that asks the server
 * for their profile, or an invitation.
 */
import { Cell } from '../../base/Cell';
import { playerRow } from '../../component/playerRow';
import { giftButton, inviteSomebody, type FriendRow } from './friendRows';

/** A friend with a gift button. */
export class FriendItem extends Cell('component.HaoYou_TUI') {
  override show(friend: FriendRow): void {
    const { view, scope, app } = this;
    view.box_friend.visible = friend !== 1;
    view.box_invite.visible = friend === 1;
    // A row of 1 is no friend, so nothing below may run for it.
    if (friend === 1) return scope.click(view.btn_yq, () => inviteSomebody(app));
    playerRow(view, friend);
    giftButton(app, scope, view.btn_send1, friend);
    scope.tap(view.box_icon, () => app.network.call_query_player_info(friend.guid, 0, '', ''));
  }
}
