/*
 * Lists friends in one of two kinds: those the player can ask for help with a product, or those
 * who ask for it themselves. setData stores the kind and the product, and fill builds the rows
 * from them, so it needs them set. Friend news, an invitation sent or a reconnect runs fill again,
 * while the count of turns left is written apart by tellLeft.
 */
import type { QiYe_YQZLUI } from '../../../../ui';
import { SocialMgr } from '../../../managers/SocialMgr';
import { StockMgr } from '../../../managers/StockMgr';
import { PLAYERDATA_INT_BYTE21 } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { fitSheet } from '../../component/fitSheet';
import { myFriends } from './companions';
import { InviteRender, type InviteRow } from './InviteRender';

const TYPE_YQ = 0;
const TYPE_XZ = 1;
/** Room for what is said when nobody asks. */
const SAID = 240;

/** Friends who can be asked for help with the production, or who ask for it. */
export class EnterpriseInvitePage extends Page<QiYe_YQZLUI> {
  protected override scene = 'QiYe_YQZLUI' as const;
  protected override _asset = [atlas('qiye')];
  protected override _isClick_black = true;
  protected override _needsData = true;

  static readonly TYPE_YQ = TYPE_YQ;
  static readonly TYPE_XZ = TYPE_XZ;

  private kind = TYPE_YQ;
  private product = 0;
  /** Friends whom the player has asked since the page opened. */
  private readonly asked = new Set<string>();
  private fit!: () => void;

  /**
   * Sets the title and the turns left but doesn't touch the list, which fill alone builds.
   */
  setData(kind: number, product = 0): void {
    this.kind = kind;
    this.product = product;
    this.view.img_title.skin = `ui/qiye/bt_${kind === TYPE_YQ ? 'yqzl' : 'xzsc'}.png`;
    this.tellLeft();
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    view.list_friends.makeCell = () => new InviteRender(app);
    // Keeps the function that fits the sheet to its list; fill calls it, so it has to be set
    // before the first fill.
    this.fit = fitSheet({ whole: view.box_sheet, papers: [view.img_sheet, view.img_inset], list: view.list_friends, empty: SAID });
    scope.on(app.socialMgr, SocialMgr.FRIEND_DATA_GIFT_STATE, () => this.fill());
    scope.slot(app.player, PLAYERDATA_INT_BYTE21, () => this.tellLeft());
    scope.on(app.stockMgr, StockMgr.ENENT_CLICK_INVITE, (place: number) => {
      const row = view.list_friends.array[place] as InviteRow | undefined;
      // The place is an index into the rows now shown. The row for the group's chat has no friend
      // and so is never remembered as asked.
      if (row?.friend) this.asked.add(row.friend.guid);
      this.fill();
    });
    this.fill();
  }

  override onReconnect(): void {
    super.onReconnect();
    this.fill();
  }

  /** Says how often the player may still produce today, or help others. */
  private tellLeft(): void {
    const isInvite = this.kind === TYPE_YQ;
    const player = this.player;
    // Left is the most minus what is used: 3 of 10 used reads 7/10. Producing and helping have
    // separate counts.
    const [left, most] = isInvite
      ? [player.getMaxKSC() - player.GetQiYeCount(), player.getMaxKSC()]
      : [player.getMaxXZSC() - player.GetQiYeHelpCount(), player.getMaxXZSC()];
    this.view.lab_tips.text = `今日剩余${isInvite ? '生产' : '协助'}次数：${left}/${most}次`;
  }

  private fill(): void {
    const { view, kind, product, _app: app } = this;
    const isInvite = kind === TYPE_YQ;
    // For inviting, all friends pass; for helping, only those who are asking.
    const friends = myFriends(app).filter(({ isAsking }) => isInvite || isAsking);
    // The group's chat stands behind the friends who can be asked.
    const rows = [...friends, ...(isInvite ? [undefined] : [])].map((friend, index): InviteRow => ({
      friend,
      isInvite,
      product,
      index,
      state: !!friend && this.asked.has(friend.guid),
    }));
    view.list_friends.array = rows;
    // Can show only for helping, because the list for inviting holds at least the chat's row.
    view.box_none.visible = !rows.length;
    // Last, so that the sheet is fitted to the rows just set.
    this.fit();
  }
}
