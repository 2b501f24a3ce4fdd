/*
 * Asks the server who would like to join, lists them and sends the officer's answers. The list is
 * asked for on opening and again when the group reports more applicants than are shown. Answers
 * come back one by one with a guid; those that settle an applicant remove the row, and the sheet
 * is fitted anew whenever the list changes.
 */
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { APPLICANTS_LISTED, APPLICATION_ANSWERED } from '../../../../hanlder/results';
import { SHARE_SUBTYPE_GROUP_INVITE, SHARE_TYPE_NORMAL } from '../../../../platform/shares';
import type { JiTuan_SQLBUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import type { GroupApplyEntry } from '../../../data/groups/groupRecords';
import { GroupMgr } from '../../../managers/GroupMgr';
import { Page } from '../../base/Page';
import { fitSheet } from '../../component/fitSheet';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { RenderApply } from './RenderApply';

const { OPRATE_JITUAN_AGREE_APPLY_HAS_JITUAN, OPRATE_JITUAN_AGREE_APPLY_JOIN_CD, OPRATE_JITUAN_AGREE_APPLY_MEMBER_FULL, OPRATE_JITUAN_AGREE_APPLY_NOT_MASTER } =
  Operation_Fields;
/** Tips: no seat left, already in another group. Texts: left one just now, no officer. */
const FULL = 238;
const TAKEN = 239;
const RESTING = 777;
const NO_OFFICER = 778;
const YES = 1;
/** Room for what is said when there is nobody, and that of the button below, which isn't there then. */
const SAID = 230;
const BUTTON = 120;

/** Those who would like to join the group, for its officers to answer. */
export class GroupApplyPage extends Page<JiTuan_SQLBUI> {
  protected override scene = 'JiTuan_SQLBUI' as const;

  private people: GroupApplyEntry[] = [];
  /**
   * False until the first list has come, so that the rows slide in once and not after every later
   * refresh.
   */
  private hasAnswer = false;
  private fit!: (unused?: number) => void;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { network, groupMgr } = app;
    view.list_apply.makeCell = () => new RenderApply(app);
    // Must be set before the first update, which calls it.
    this.fit = fitSheet({ whole: view.box_sheet, papers: [view.img_sheet], list: view.list_apply, below: [view.btn_change, view.box_invite], empty: SAID });
    scope.click(view.btn_change, () => scope.take(() => network.call_jituan_agree_apply('', YES)));
    view.box_invite.visible = app.havaShareApi;
    scope.click(view.btn_invite, () => app.wxTool.shareFriend(SHARE_TYPE_NORMAL, SHARE_SUBTYPE_GROUP_INVITE));
    scope.result(APPLICANTS_LISTED, (people) => this.showList(people));
    // The reason is the place in this list plus one, so the first entry stands for 1. The order of
    // the list has to match the codes compared in answered.
    APPLICATION_ANSWERED.forEach((answer, place) => scope.result(answer, (guid) => this.answered(place + 1, guid)));
    this.update();
    // Asked again when the count outgrows the list: with two rows shown and a count of three it
    // asks, with a count of two it doesn't.
    const ask = (): void => network.call_jituan_get_apply_list('');
    scope.ask(APPLICANTS_LISTED.kind, ask);
    // Somebody else would like to join.
    scope.on(groupMgr, GroupMgr.CHANGED, () => void (groupMgr.hasApplicants && groupMgr.GetApplyCount() > this.people.length && ask()));
  }

  private showList(people: GroupApplyEntry[] | undefined): void {
    if (!people) return;
    this.people = people;
    this.update();
    if (!this.hasAnswer) {
      softEdges(this.scope, this.view.list_apply);
      slideCells(this.scope, this.view.list_apply, { delay: 80 });
    }
    this.hasAnswer = true;
  }

  /**
   * With no seat left, a recent departure or no right to answer, the applicant stays listed. Any
   * other reason removes the row, also when the applicant has found another group.
   */
  private answered(reason: number, guid: string): void {
    const { topUnder } = this._app.uiRoot;
    if (reason === OPRATE_JITUAN_AGREE_APPLY_MEMBER_FULL) return topUnder.showTipById(FULL);
    if (reason === OPRATE_JITUAN_AGREE_APPLY_JOIN_CD) return topUnder.showTip(L.GetLang(RESTING));
    if (reason === OPRATE_JITUAN_AGREE_APPLY_NOT_MASTER) return topUnder.showTip(L.GetLang(NO_OFFICER));
    this.checkRemove(guid);
    if (reason === OPRATE_JITUAN_AGREE_APPLY_HAS_JITUAN) topUnder.showTipById(TAKEN);
  }

  private checkRemove(guid: string): void {
    this.people = this.people.filter((person) => person.guid !== guid);
    this.update();
  }

  private update(): void {
    const { view, people } = this;
    view.list_apply.array = people;
    view.list_apply.visible = view.btn_change.visible = people.length > 0;
    view.box_no_list.visible = !people.length;
    // With applicants or the invitation box the space below is used, and nothing is given back.
    // With neither, the room of the button goes to the sheet.
    this.fit(people.length || view.box_invite.visible ? 0 : BUTTON);
  }
}
