/*
 * Holds the tabs for friends, guest star and shop in one view, along with what stays visible
 * beside them: the red mark on the friends tab and the balance of friendship points. setData
 * chooses the tab, either ahead of opening or while the page is open. Changes in socialMgr and in
 * the player's fields redraw mark and balance, and so does a reconnect.
 */
import type { SheJiaoUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import { SocialMgr } from '../../../managers/SocialMgr';
import { PLAYERDATA_INT_BYTE2, PLAYERDATA_INT_FRIEND_SHIP } from '../../../object/PlayerDataField';
import { atlas } from '../../base/Page';
import { TabPage } from '../../base/TabPage';
import { helpBox } from '../../component/HelpBox';
import { popTab } from '../../component/popTab';
import { TextEff } from '../../component/TextEff';
import { SocialFriendPage } from './SocialFriendPage';
import { SocialStarPage } from './SocialStarPage';
import { SocialStorePage } from './SocialStorePage';

const TAB_HY = 0;
const TAB_KC = 1;
const TAB_SD = 2;
const MAX_TAB = 3;
/** Milliseconds in which a balance runs down. */
const COUNTING = 400;

/** Everything about friends: the friends, the star whom they may borrow, the shop for their points. */
export class SocialMainPage extends TabPage<SheJiaoUI> {
  protected override scene = 'SheJiaoUI' as const;
  protected override _asset = [atlas('haoyou'), atlas('mingxingxinxi')];
  protected override _isTweenOpen = false;

  static readonly TAB_HY = TAB_HY;
  static readonly TAB_KC = TAB_KC;
  static readonly TAB_SD = TAB_SD;
  static readonly MAX_TAB = MAX_TAB;

  private tab = TAB_HY;
  /** The points that the page shows. */
  private points = 0;

  override init(): void {
    super.init();
    const { box_HY, box_KC, box_SD } = this.view;
    // Each tab's box starts outside the view; SocialFriendPage and SocialStarPage hang theirs into
    // box_Root when they open.
    for (const box of [box_HY, box_KC, box_SD]) box.removeSelf();
  }

  setData(tab: number): void {
    this.tab = tab;
    // Before a tab is selected, the number just waits for onOpen. Afterwards the strip is switched
    // at once, which takes the same way as a tap.
    if (this.selectIdx >= 0) this.view.tab_Type.selectedIndex = tab;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { socialMgr, player } = app;
    this.setTabData(MAX_TAB, view.tab_Type);
    // The place in this array is the tab number, so the order has to follow TAB_HY, TAB_KC and
    // TAB_SD.
    [new SocialFriendPage(app, view), new SocialStarPage(app, view), new SocialStorePage(app, view)].forEach((content, tab) => this.addTabPage(tab, content));
    scope.on(view.tab_Type, 'select', (tab: number) => {
      if (this.selectIdx >= 0) popTab(scope, view.tab_Type.items[tab]);
      this.onTabSelect(tab);
    });
    // Comes after the listener and the contents are in place, since the selection needs both.
    view.tab_Type.selectedIndex = this.tab;
    helpBox(scope, { button: view.btn_Help, box: view.box_TipsBG, catcher: view.box_help_touch, grows: true });
    for (const event of [SocialMgr.FRIEND_DATA_APPLY_CHANGER, SocialMgr.FRIEND_DATA_GIFT_STATE]) scope.on(socialMgr, event, () => this.checkRed());
    scope.slot(player, PLAYERDATA_INT_BYTE2, () => this.checkRed());
    this.checkRed();
    scope.slot(player, PLAYERDATA_INT_FRIEND_SHIP, () => this.countPoints());
    this.countPoints();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.checkRed();
    this.countPoints();
  }

  private checkRed(): void {
    const { socialMgr } = this._app;
    // One reason is enough for the mark: a request for friendship, a new chat, or a gift to accept
    // or send.
    this.view.image_HYRed.visible = socialMgr.isHaveApplyFriend() || socialMgr.isHaveNewChat() || socialMgr.CanAcceptOrSend();
  }

  private countPoints(): void {
    const { view, points: before, _app: app } = this;
    this.points = app.player?.GetFriendShip() ?? 0;
    // Only a falling balance is animated: 120 to 80 runs down, 80 to 120 appears at once. The old
    // value starts at 0, so the first balance appears directly too.
    if (this.points < before) TextEff.runNum_2(view.label_Qm, this.scope, before, this.points, COUNTING);
    else view.label_Qm.text = EnumToString.sampleNum(this.points);
  }
}
