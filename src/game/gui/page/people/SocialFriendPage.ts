import { FRIEND_DELETED, GIFT_GIVEN, GIFTS_EXCHANGED, GIFTS_TAKEN } from '../../../../hanlder/results';
import type { SheJiaoUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { SocialMgr } from '../../../managers/SocialMgr';
import { PLAYERDATA_INT_BYTE2 } from '../../../object/PlayerDataField';
import type { PageScope } from '../../base/PageScope';
import type { GameApp } from '../../../../GameApp';
import { hang } from '../../base/attach';
import { TabBox } from '../../base/TabBox';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { ALL, friendRows, inviteSomebody } from './friendRows';
import { SocialFriendItem } from './SocialFriendItem';

/** Tips: a friend who is gone, a gift on its way, nothing to give or to take. */
const GONE = 89;
const SENT = 90;
const NOTHING = 60;
/** Where the way to more friends stands: beside another button, or alone. */
const BESIDE = 156;
const MIDDLE = 360;

/** Tells what became of requests about friends. */
export function hearFriends({ uiRoot }: GameApp, scope: PageScope): void {
  const { topUnder } = uiRoot;
  scope.result(GIFT_GIVEN, () => topUnder.showTipById(SENT));
  scope.result(FRIEND_DELETED, (name) => topUnder.showTipById(GONE, EnumToString.richName(name)));
  for (const told of [GIFTS_TAKEN, GIFTS_EXCHANGED]) scope.result(told, (got) => void (got[1] && topUnder.showReward(got)));
}

/** Gives and takes what the day still allows. What was taken shows by itself. */
export function exchangeGifts({ socialMgr, network, uiRoot }: GameApp, scope: PageScope): void {
  const canGive = !socialMgr.isSendMax() && socialMgr.getFirendData().some(({ isGive }) => !isGive);
  if (!canGive && !socialMgr.CanAcceptOrSend()) return uiRoot.topUnder.showTipById(NOTHING);
  scope.take(
    () => network.call_gift_friend('', ALL),
    GIFTS_EXCHANGED,
    () => canGive && uiRoot.topUnder.showTipById(SENT),
  );
}

/** The friends, what they give each other, and ways to more of them. */
export class SocialFriendPage extends TabBox<SheJiaoUI> {
  /** Looks again whether a gift waits, which the button for gifts tells. */
  private showGifts!: () => void;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { socialMgr, network, uiRoot } = app;
    hang(scope, view.box_Root, view.box_HY);
    network.call_update_friend();
    const host = view.img_star.addChild(new AvatarUIShow(app));
    host.loadSkeleton(1, view.img_star.width / 2, view.img_star.height, { poses: false, action: AvatarUIShow.TALK });
    scope.add(() => host.destroy());
    view.list_friend.makeCell = () => new SocialFriendItem(app);
    scope.click(view.btn_wxSend, () => inviteSomebody(app));
    scope.click(view.btn_add, () => uiRoot.general.open(PageDef.FRIEDN_ADD, undefined, { previous: view }));
    scope.click(view.btn_send, () => exchangeGifts(app, scope));
    for (const event of [SocialMgr.FRIEND_DATA_CHANGED, SocialMgr.FRIEND_DATA_GIFT_STATE]) scope.on(socialMgr, event, () => this.fill());
    scope.on(socialMgr, SocialMgr.FRIEND_DATA_APPLY_CHANGER, () => this.fill());
    scope.slot(app.player, PLAYERDATA_INT_BYTE2, () => this.fill());
    hearFriends(app, scope);
    this.showGifts = scope.redDot(view.btn_send, () => socialMgr.CanAcceptOrSend());
    this.fill();
    softEdges(scope, view.list_friend);
    slideCells(scope, view.list_friend);
  }

  /** Friends get on overnight, too. */
  override onReconnect(): void {
    this._app.network.call_update_friend();
    this.fill();
  }

  private fill(): void {
    const { _view: view, _app: app } = this;
    const friends = app.socialMgr.getFirendData();
    view.list_friend.array = friendRows(friends);
    view.list_friend.elastic = friends.length ? 100 : 0;
    view.box_empty.visible = !friends.length;
    view.btn_wxSend.visible = !friends.length && app.havaShareApi;
    view.btn_send.visible = friends.length > 0;
    // The only button stands in the middle.
    const isAlone = !view.btn_send.visible && !view.btn_wxSend.visible;
    view.btn_add.x = isAlone ? MIDDLE : BESIDE;
    view.image_addRed.x = view.btn_add.x + view.btn_add.width / 2 - 20;
    view.image_addRed.visible = app.socialMgr.isHaveApplyFriend();
    this.showGifts();
  }
}
