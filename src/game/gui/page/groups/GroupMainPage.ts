import type { JiTuanUI } from '../../../../ui';
import { GroupMgr } from '../../../managers/GroupMgr';
import { JITUANMAIN_INT_BYTE0 } from '../../../object/JiTuanMainField';
import { PLAYERDATA_STR_JI_TUAN_GUID } from '../../../object/PlayerDataField';
import { atlas } from '../../base/Page';
import type { PageScope } from '../../base/PageScope';
import type { TabBox } from '../../base/TabBox';
import { TabPage } from '../../base/TabPage';
import { popTab } from '../../component/popTab';
import { PageDef } from '../../PageDef';
import { GroupMainTabPage } from './GroupMainTabPage';
import { GroupMemberTabPage } from './GroupMemberTabPage';
import { GroupRankTabPage } from './GroupRankTabPage';

/** Milliseconds from one car to the next. */
const TRAFFIC = 10_000;

/** A tip: the player has no group any more. */
const GONE = 426;

/** Nobody looks into dark rooms. */
const ROOMS = ['battle', 'tasks', 'research', 'invest', 'shop', 'gifts'];

/** What pages of the group ask of the tab behind them; each tab has what concerns it. */
export type GroupTab = TabBox<JiTuanUI> &
  Partial<Pick<GroupMainTabPage, 'checkTipAni' | 'checkRp' | 'updateNoticeRp' | 'updateTaskImg' | 'taskImgIn'> & Pick<GroupMemberTabPage, 'showOperateBtns'>>;

/** The home of the player's group: what the members do, all groups by rank, and who is in this one. */
export class GroupMainPage extends TabPage<JiTuanUI> {
  static readonly TYPE_MAIN = 0;
  static readonly TYPE_RANK = 1;
  static readonly TYPE_MEMBER = 2;
  static readonly MAX_TYPE = 3;

  protected override scene = 'JiTuanUI' as const;
  protected override _asset = [atlas('jituan'), ...ROOMS.map((room) => `ui/jituan/room_${room}.jpg`)];
  protected override _isTweenOpen = false;

  private chosen = -1;
  private news: PageScope | undefined;

  override get curTab(): GroupTab | undefined {
    return super.curTab as GroupTab | undefined;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { groupMgr } = app;
    const { TYPE_MAIN, TYPE_RANK, TYPE_MEMBER, MAX_TYPE } = GroupMainPage;
    this.setTabData(MAX_TYPE, view.tab);
    this.addTabPage(TYPE_MAIN, new GroupMainTabPage(app, view), view.box_group);
    this.addTabPage(TYPE_RANK, new GroupRankTabPage(app, view), view.box_rank);
    this.addTabPage(TYPE_MEMBER, new GroupMemberTabPage(app, view), view.box_member);
    groupMgr.resetRankList();
    scope.text(app.player, PLAYERDATA_STR_JI_TUAN_GUID, () => this.onGroup());
    scope.on(view.tab, 'select', (tab: number) => this.selectHandel(tab));
    view.tab.selectedIndex = TYPE_MAIN;
    this.listen();
    // After a break, or for another group, everything is told anew, and no slot of it.
    scope.on(groupMgr, GroupMgr.GROUP_INFO_CHANGE, () => this.begin());
    const drive = (): void => {
      view.che1.play();
      view.che2.play();
    };
    scope.every(TRAFFIC, drive);
    drive();
  }

  /** Whoever has no group any more leaves all its rooms, and looks for another one. */
  private onGroup(): void {
    const { player, uiRoot } = this._app;
    if (player?.GetJiTuanGuid()) return;
    uiRoot.general.closeAll();
    uiRoot.general.open(PageDef.GROUP_JOIN_PAGE);
    uiRoot.topUnder.showTipById(GONE);
  }

  /** Lets the present tab show the group as if it had just opened. */
  private begin(): void {
    this.curTab?.close();
    this.curTab?.open();
    this.listen();
  }

  /** The end of a group has ended what was heard of it. */
  private listen(): void {
    this.news?.end();
    this.news = this.scope.part();
    this.news.slot(this._app.groupMgr, JITUANMAIN_INT_BYTE0, () => this.showApplicants());
    this.showApplicants();
  }

  private selectHandel(tab: number): void {
    const { view, scope } = this;
    if (tab === this.chosen) return;
    if (this.chosen >= 0) popTab(scope, view.tab.items[tab]);
    this.chosen = tab;
    this.clearGuideEffect();
    this.selectTab(tab);
  }

  /** Who has a post sees that somebody would like to join. */
  private showApplicants(): void {
    this.view.img_member_rp.visible = this._app.groupMgr.hasApplicants;
  }
}
