import type { GameApp } from '../../../../GameApp';
import type { component, JiTuanUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { StringU } from '../../../../utils/StringU';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Operation_Fields as code } from '../../../../hanlder/Operation_Fields';
import { EnumToString } from '../../../data/EnumToString';
import { outranks } from '../../../data/groups/groupRules';
import { Template } from '../../../data/Template';
import { GroupMgr } from '../../../managers/GroupMgr';
import type { GroupMember } from '../../../object/GroupMember';
import { JITUAN_CEO, JITUAN_MEMBER, JITUAN_PS_MANAGER, JITUANMAIN_INT_BYTE0 } from '../../../object/JiTuanMainField';
import { QUERY_TYPE_PLAYER } from '../../../object/QueryPlayerField';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import type { PageScope } from '../../base/PageScope';
import { TabBox } from '../../base/TabBox';
import { showPlayerHead } from '../../component/playerHead';
import { slideCells, slideIn } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';

const ACTIVE = 877;
const ONLINE = 878;
const LONG_AGO = 879;
const DAYS_AGO = 880;
const TODAY = 298;
const RESIGN = 883;
const REMOVE = 884;
/** Tips: nobody allows that, when appointing and when removing. */
const NO_RIGHT = 881;
const NO_RIGHT_TO_REMOVE = 882;
/** What is asked before somebody leaves, and before somebody is removed. */
const LEAVE = 244;
const DISMISS = 245;

const DAY = Sync.DAY_SECONDS;
const WEEK = 7 * DAY;
/** What is said of somebody who isn't there. */
const AWAY = '#8a7ab0';
/** The row of the posts' table for who has none. */
const STAFF = 5;
/** Where the members begin below the upper edge, and how high one is. */
const ROW = 84;
/** The menu beside a member: as high as its buttons, three or two of them. */
const MENU = { top: 44, step: 72, edge: 20, lowest: 900 };

/** Tip: nobody leaves before a battle. */
const BATTLE_SOON = 264;

/** Shows somebody of the group, in a row or in the place of an officer. */
function showMember(app: GameApp, scope: PageScope, view: component.JiTuanT_1UI, member: GroupMember, menu: () => void): void {
  const away = app.sync.serverTimeBys - member.offlineTime;
  view.lab_job.text = GroupMgr.MEMBER_POST_NAME[member.post];
  view.lab_name.text = member.name;
  view.lab_lv.text = `Lv.${member.level}`;
  view.lab_stock.text = EnumToString.sampleNum(member.totalStock);
  view.lab_state.text = member.isOnline
    ? L.GetLang(ONLINE)
    : away > WEEK
      ? L.GetLang(LONG_AGO)
      : away > DAY
        ? L.GetLang(DAYS_AGO, Math.floor(away / DAY))
        : L.GetLang(TODAY);
  view.lab_state.color = member.isOnline ? TeaStyle.COLOR_GREEN : AWAY;
  showPlayerHead(view.img_head, member.head);
  if (member.guid === app.player?.getGuid()) view.view_light.ani1.play({ from: 1, loop: true });
  else view.view_light.ani1.gotoAndStop(0);
  scope.click(view.btn_menu, menu);
}

interface Entry {
  member: GroupMember;
  /** Place in the list. */
  place: number;
}

/** Somebody of the group in the list. */
class GroupMemberRender extends Cell('component.JiTuanT_1UI') {
  show({ member, place }: Entry): void {
    const { view, app, scope } = this;
    view.img_bg.visible = place % 2 === 1;
    showMember(app, scope, view, member, () => app.uiRoot.general.getPage(PageDef.GROUP_MAIN_PAGE)?.curTab?.showOperateBtns?.(place, member.index));
  }
}

/** Who is in the group, what they have earned there, and what can be done about them. */
export class GroupMemberTabPage extends TabBox<JiTuanUI> {
  /** Place of the member whose menu is open, -1 for none; and the post, if it is that of an officer above the list. */
  private curSelIdx = -1;
  private _managerOperateState = -1;
  private isShowGM = true;
  /** Ends with the next look at the officers. */
  private officers: PageScope | undefined;

  override open(): void {
    super.open();
    const { _view: view, scope, _app: app } = this;
    const { groupMgr, uiRoot } = app;
    view.box_member.visible = view.box_my_job.visible = true;
    scope.add(() => (view.box_member.visible = view.box_my_job.visible = false));
    this.hideOperate();
    scope.tap(view.img_mask, () => this.hideOperate());
    scope.click(view.btn_power, () => (view.box_power.visible = view.img_mask.visible = true));
    scope.click(view.btn_apply, () => uiRoot.general.open(PageDef.GROUP_APPLY_PAGE));
    for (const [button, act] of [
      [view.btn_commit, () => this.checkCommit()],
      [view.btn_remove, () => this.removeOperate()],
      [view.btn_look, () => this.checkMemberInfo()],
    ] as const) {
      scope.click(button, () => {
        act();
        this.hideOperate();
      });
    }
    scope.refusals(code.OPRATE_JITUAN_KICK, {
      [code.OPRATE_JITUAN_KICK_FIGHT]: 826,
      [code.OPRATE_JITUAN_KICK_PARMS_ERROR]: 874,
      [code.OPRATE_JITUAN_KICK_NOT_MASTER]: 875,
      [code.OPRATE_JITUAN_KICK_ZHIWEI_LOW]: 876,
    });
    scope.refusalTips(code.OPRATE_JITUAN_EXIT, { [code.OPRATE_JITUAN_EXIT_FIGHT]: BATTLE_SOON });
    view.list_member.makeCell = () => new GroupMemberRender(app);
    scope.on(groupMgr, GroupMgr.CHANGED, () => this.updateMembers());
    scope.slot(groupMgr, JITUANMAIN_INT_BYTE0, () => this.showApplicants());
    this.updateMembers();
    softEdges(scope, view.list_member);
    slideIn(scope, this.isShowGM ? [view.view_ceo, view.view_manager] : [view.view_ceo], { from: view.view_ceo.x - 720, to: 24, duration: 300 });
    slideCells(scope, view.list_member, { delay: 150 });
  }

  override close(): void {
    this.officers = undefined;
    super.close();
  }

  // ---- Who is there -------------------------------------------------------------------------------------------------------

  updateMembers(): void {
    const { _view: view, _app: app } = this;
    const { groupMgr, player } = app;
    if (!player?.GetJiTuanGuid()) return;
    this.showOfficers();
    const self = ({ guid }: GroupMember): number => Number(guid === player.getGuid());
    const members = groupMgr.allMemberWithoutManager.sort(
      (one, other) => self(other) - self(one) || Number(other.isOnline) - Number(one.isOnline) || other.totalStock - one.totalStock,
    );
    view.list_member.array = members.map((member, place): Entry => ({ member, place }));
    view.lab_active.text = L.GetLang(ACTIVE, groupMgr.activityNum, groupMgr.allMember.length);
    this.showPost();
  }

  private showOfficers(): void {
    const { _view: view, _app: app, scope } = this;
    const { groupMgr } = app;
    this.officers?.end();
    const officers = (this.officers = scope.part());
    const [chairman, manager] = [groupMgr.getCeoInfo(), groupMgr.getManagerInfo()];
    if (chairman) showMember(app, officers, view.view_ceo, chairman, () => this.managerOparate(0));
    if (manager) showMember(app, officers, view.view_manager, manager, () => this.managerOparate(1));
    view.view_manager.visible = !!manager;
    if (!!manager === this.isShowGM) return;
    // The list takes the place of a missing general manager.
    const by = manager ? ROW : -ROW;
    view.box_member_list.y += by;
    view.box_member_list.height -= by;
    view.list_member.height -= by;
    this.isShowGM = !!manager;
  }

  /** The player's own post, and what it allows. */
  private showPost(): void {
    const { _view: view, _app: app } = this;
    const own = app.groupMgr.getMyMemberInfo();
    if (!own) return;
    const row = Template.getJobTempById(own.post || STAFF);
    view.lab_my_job.text = GroupMgr.MEMBER_POST_NAME[own.post];
    const powers = [own.post !== JITUAN_MEMBER, row?.power_1, row?.power_2, row?.power_3];
    numbered(view, 'check_power_').forEach((mark, power) => (mark.selected = !!powers[power]));
    view.btn_apply.visible = own.post !== JITUAN_MEMBER;
    this.showApplicants();
  }

  private showApplicants(): void {
    this._view.img_apply_rp.visible = this._app.groupMgr.hasApplicants;
  }

  // ---- The menu -----------------------------------------------------------------------------------------------------------

  /** Opens the menu of somebody in the list, beside their row. */
  showOperateBtns(place: number, index: number): void {
    const { list_member: list, box_member_list, box_people } = this._view;
    this.curSelIdx = index;
    this.openMenu(box_people.y + box_member_list.y + place * ROW - list.scrollBar.value);
  }

  /** The same for the chairman (0) and the general manager (1). */
  managerOparate(panel: number): void {
    const { view_ceo, box_people } = this._view;
    this._managerOperateState = panel ? JITUAN_PS_MANAGER : JITUAN_CEO;
    this.openMenu(box_people.y + view_ceo.y + panel * ROW);
  }

  private openMenu(y: number): void {
    const { _view: view } = this;
    const target = this.target;
    if (!target) return this.hideOperate();
    const isSelf = this.isSelf(target);
    view.btn_commit.visible = !isSelf;
    view.btn_remove.label = L.GetLang(isSelf ? RESIGN : REMOVE);
    const buttons = isSelf ? [view.btn_remove, view.btn_look] : [view.btn_commit, view.btn_remove, view.btn_look];
    buttons.forEach((button, place) => (button.y = MENU.top + MENU.step * place));
    view.img_operate.height = view.box_operate.height = MENU.step * buttons.length + MENU.edge;
    view.box_operate.y = Math.min(y, MENU.lowest);
    view.box_operate.visible = view.img_mask.visible = true;
  }

  hideOperate(): void {
    const { _view: view } = this;
    view.box_operate.visible = view.box_power.visible = view.img_mask.visible = false;
    this.curSelIdx = this._managerOperateState = -1;
  }

  private get target(): GroupMember | null {
    const { groupMgr } = this._app;
    return this._managerOperateState < 0 ? groupMgr.getMemberByIdx(this.curSelIdx) : groupMgr.getInfoByPost(this._managerOperateState);
  }

  private isSelf({ guid }: GroupMember): boolean {
    return guid === this._app.player?.getGuid();
  }

  /** Looks at somebody. */
  checkMemberInfo(): void {
    const { uiRoot, network } = this._app;
    const { target } = this;
    if (!target) return;
    if (this.isSelf(target)) uiRoot.general.open(PageDef.PLAYER_INFO_PAGE);
    else network.call_query_player_info(target.guid, QUERY_TYPE_PLAYER, '', '');
  }

  /** Gives somebody a post, if the player may. */
  checkCommit(): void {
    const { uiRoot, groupMgr } = this._app;
    const { target } = this;
    const own = groupMgr.getMyMemberInfo();
    if (!target) return;
    if (!own || own.post === JITUAN_MEMBER || outranks(target.post, own.post)) uiRoot.topUnder.showTip(L.GetLang(NO_RIGHT));
    else uiRoot.general.open(PageDef.GROUP_COMMIT_PAGE, (page) => page.setData(target.index));
  }

  /** Lets somebody go, or the player themselves. */
  removeOperate(): void {
    const { uiRoot, groupMgr, network } = this._app;
    const { target } = this;
    const own = groupMgr.getMyMemberInfo();
    if (!target) return;
    const ask = (id: number, act: () => void): void =>
      void uiRoot.alert(StringU.substitute1(Template.getPhb_goodTempById(id)?.word, HtmlFormat.escape(target.name)), act);
    if (this.isSelf(target)) return ask(LEAVE, () => network.call_jituan_exit());
    const mayRemove = (own?.post === JITUAN_CEO || own?.post === JITUAN_PS_MANAGER) && !outranks(target.post, own.post);
    const { guid } = target;
    // Somebody else may have taken the place meanwhile.
    if (mayRemove) ask(DISMISS, () => target.guid === guid && network.call_jituan_kick(target.index));
    else uiRoot.topUnder.showTip(L.GetLang(NO_RIGHT_TO_REMOVE));
  }
}
