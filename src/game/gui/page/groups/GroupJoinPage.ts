import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { APPLICATION_SENT, GROUPS_FOUND, GROUPS_LISTED } from '../../../../hanlder/results';
import type { JiTuan_JRUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { isEvening } from '../../../data/career/careerRules';
import type { GroupListEntry } from '../../../data/groups/groupRecords';
import { GroupMgr } from '../../../managers/GroupMgr';
import { Page } from '../../base/Page';
import { moneyBar } from '../../component/moneyBar';
import { nameInput } from '../../component/NameInput';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { GroupJoinRender, isFull } from './GroupJoinRender';
import { mayJoin } from './mayJoin';
import type { TextId } from '../../../../ui/names';

const { OPRATE_JITUAN_APPLY, OPRATE_JITUAN_APPLY_CANT_FIND, OPRATE_JITUAN_APPLY_HAS, OPRATE_JITUAN_APPLY_JUEQU, OPRATE_JITUAN_APPLY_MEMBER_FULL } =
  Operation_Fields;
/** Tips: nothing to look for, no seat left. */
const NOTHING = 63;
const FULL = 238;
/** Texts: what the field says, signs that no name has, no number, nothing found, nothing to join, nobody left to ask. */
const HINT = 862;
const BAD_NAME = 267;
const BAD_NUMBER = 866;
const NOT_FOUND = 867;
const NONE_LEFT = 868;
const ALL_ASKED = 869;
/** Kinds of lists: the first groups to join, and others. */
const FIRST = 0;
const OTHERS = 1;
const RANKING = 2;

/** For who belongs to no group: find one, ask to join, or go on to found one. */
export class GroupJoinPage extends Page<JiTuan_JRUI> {
  protected override scene = 'JiTuan_JRUI' as const;
  protected override _isTweenOpen = false;

  private groups: GroupListEntry[] = [];

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { groupMgr, uiRoot } = app;
    view.list_group.makeCell = () => new GroupJoinRender(app);
    moneyBar(app, scope, { diamonds: view.lab_stone, buyDiamonds: view.img_add });
    nameInput(scope, { field: view.input_search, prompt: L.GetLang(HINT) });
    scope.on(view.input_search, 'submit', () => this.StarFind());
    scope.click(view.btn_search, () => this.StarFind());
    scope.click(view.btn_change, () => this.askForOthers());
    scope.click(view.btn_join, () => this.onApplyAll());
    scope.click(view.btn_create, () => uiRoot.general.open(PageDef.GROUP_CREATE_PAGE));
    // The ranking comes by itself every hour, and must not take the place of what the player reads.
    scope.result(GROUPS_LISTED, (groups, { typ }) => typ !== RANKING && this.setListData(groups));
    // Some may have become full since they were listed, and were passed over.
    scope.result(APPLICATION_SENT, (groups) => {
      for (const guid of groups.split('|')) groupMgr.setApplyGroupTime(guid);
      view.list_group.refresh();
    });
    scope.result(GROUPS_FOUND, (groups) => this.setListData(groups));
    scope.refusals(OPRATE_JITUAN_APPLY, { [OPRATE_JITUAN_APPLY_CANT_FIND]: 863, [OPRATE_JITUAN_APPLY_HAS]: 864, [OPRATE_JITUAN_APPLY_JUEQU]: 865 });
    scope.refusalTips(OPRATE_JITUAN_APPLY, { [OPRATE_JITUAN_APPLY_MEMBER_FULL]: FULL });
    scope.on(groupMgr, GroupMgr.GROUP_INFO_CHANGE, () => {
      uiRoot.general.open(PageDef.GROUP_MAIN_PAGE);
      this.close();
    });
    softEdges(scope, view.list_group);
    this.ask();
  }

  /** The groups of the town change with it, in the evening. What the player has searched for stays. */
  override newDay(): void {
    super.newDay();
    if (!this.view.input_search.text && isEvening(this._app.sync.serverTimeBys)) this.ask();
  }

  private ask(): void {
    this.scope.ask(GROUPS_LISTED.kind, () => this._app.network.call_jituan_get_list(FIRST, 0, ''));
  }

  /** Shows the groups of an answer, whatever was asked. One without any says why in words. */
  private setListData(groups: GroupListEntry[] | undefined): void {
    if (!groups) return;
    const { view, scope } = this;
    this.groups = groups;
    view.box_no_list.visible = !groups.length;
    view.box_list.visible = view.box_create.visible = groups.length > 0;
    view.list_group.array = groups;
    view.list_group.scrollTo(0);
    slideCells(scope, view.list_group);
  }

  private StarFind(): void {
    const { view, _app: app } = this;
    const { topUnder } = app.uiRoot;
    const text = view.input_search.text.replaceAll(' ', '');
    const refuse = (reason: TextId): void => {
      view.input_search.text = '';
      topUnder.showTip(L.GetLang(reason));
    };
    view.lab_no_list_tip.text = L.GetLang(NOT_FOUND);
    if (!text) return topUnder.showTipById(NOTHING);
    if (app.starMgr.checkNickName(text)) return app.network.call_jituan_search(0, text, '');
    if (!text.startsWith('#')) return refuse(BAD_NAME);
    const id = Number(text.slice(1));
    if (!id) return refuse(BAD_NUMBER);
    app.network.call_jituan_search(id, '', '');
  }

  private askForOthers(): void {
    this.view.lab_no_list_tip.text = L.GetLang(NONE_LEFT);
    this._app.network.call_jituan_get_list(OTHERS, 0, '');
  }

  /** Asks every group of the list that has a seat and wasn't asked lately. */
  private onApplyAll(): void {
    const { _app: app } = this;
    const { groupMgr, network, uiRoot } = app;
    if (!mayJoin(app)) return;
    const asked = this.groups.filter((group) => groupMgr.checkApply(group.guid) && !isFull(group)).map(({ guid }) => guid);
    if (!asked.length) return uiRoot.topUnder.showTip(L.GetLang(ALL_ASKED));
    this.scope.take(() => network.call_jituan_apply(asked.join('|')));
  }
}
