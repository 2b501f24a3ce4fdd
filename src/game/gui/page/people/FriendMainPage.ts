/*
 * Lists the player's friends, with buttons for exchanging gifts, adding friends and inviting
 * somebody. Opening asks the server for fresh data but draws at once what the manager already
 * holds; later events draw the list again through updataList(). A tap on a friend only sends a
 * query, and the answer, heard here, opens the profile.
 */
import { SMSG_QUERY_PLAYER_INFO_RESULT } from '../../../../hanlder/messages';
import type { HaoYouUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { SocialMgr } from '../../../managers/SocialMgr';
import { PLAYERDATA_INT_BYTE2 } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { FriendItem } from './FriendItem';
import { friendRows, inviteSomebody } from './friendRows';
import { exchangeGifts, hearFriends } from './SocialFriendPage';

const NOBODY = 61;

/** The friends alone, as a dialog. Players see them in the hub; developers open this one by its number. */
export class FriendMainPage extends Page<HaoYouUI> {
  protected override scene = 'HaoYouUI' as const;
  protected override _asset = [atlas('haoyou')];
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { socialMgr, network, uiRoot } = app;
    const { general } = uiRoot;
    network.call_update_friend();
    view.label_empty.text = Template.getPhb_goodTempById(NOBODY)?.word ?? '';
    view.img_star.addChild(new AvatarUIShow(app)).loadSkeleton(1, view.img_star.width / 2, view.img_star.height, { poses: false });
    view.list_friend.makeCell = () => new FriendItem(app);
    scope.click(view.btn_send, () => exchangeGifts(app, scope));
    scope.click(view.btn_add, () => general.open(PageDef.FRIEDN_ADD, undefined, { previous: view }));
    scope.click(view.btn_wxSend, () => inviteSomebody(app));
    const checkRed = scope.redDot(view.btn_add, () => socialMgr.isHaveApplyFriend());
    scope.on(socialMgr, SocialMgr.FRIEND_DATA_APPLY_CHANGER, checkRed);
    // Gift states change the rows as well as the friends themselves do, so both events rebuild the
    // list.
    for (const event of [SocialMgr.FRIEND_DATA_CHANGED, SocialMgr.FRIEND_DATA_GIFT_STATE]) scope.on(socialMgr, event, () => this.updataList());
    scope.slot(app.player, PLAYERDATA_INT_BYTE2, () => this.updataList());
    hearFriends(app, scope);
    scope.message(SMSG_QUERY_PLAYER_INFO_RESULT, ({ info }) => {
      // An answer without a profile, or one that comes while a profile is open, is dropped.
      if (info && !general.isOpened(PageDef.FRIEND_INFO_XIANGQING)) {
        // The page for adding friends comes before this one as the previous view when it is there.
        general.open(PageDef.FRIEND_INFO_XIANGQING, (page) => page.setData(info), { previous: general.getPage(PageDef.FRIEDN_ADD)?.view ?? view });
      }
    });
    this.updataList();
    softEdges(scope, view.list_friend);
    slideCells(scope, view.list_friend);
  }

  override onReconnect(): void {
    super.onReconnect();
    this._app.network.call_update_friend();
    this.updataList();
  }

  /**
   * Other pages call this too, after somebody was looked at or deleted.
   */
  updataList(): void {
    const { view, _app: app } = this;
    const friends = app.socialMgr.getFirendData();
    view.list_friend.array = friendRows(friends);
    // Emptiness is judged by the friends and not by the rows, since a row may also stand for an
    // invitation.
    view.box_empty.visible = !friends.length;
    view.btn_wxSend.visible = !friends.length && app.havaShareApi;
    view.btn_send.visible = friends.length > 0;
  }
}
