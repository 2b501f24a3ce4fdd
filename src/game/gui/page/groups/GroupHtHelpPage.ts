/*
 * Shows the members with an open request and offers a button to make one's own. The list is built
 * anew from groupMgr on either of its change events and when the stars change, so the cells follow
 * both. A page that was given is answered with a tip and, if there is one, a reward.
 */
import { GROUP_ITEM_GIVEN } from '../../../../hanlder/results';
import type { JiTuan_HTHZUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { GroupMgr } from '../../../managers/GroupMgr';
import { StarMgr } from '../../../managers/StarMgr';
import { Page } from '../../base/Page';
import { fitSheet } from '../../component/fitSheet';
import { helpBox } from '../../component/HelpBox';
import { slideCells } from '../../component/slideIn';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { HelpRender } from './HelpRender';

const GIVEN = 1006;
/** Room for what is said when nobody asks. */
const SAID = 250;

/** Members who ask for a star's contract: give them a page, or ask for one. */
export class GroupHtHelpPage extends Page<JiTuan_HTHZUI> {
  protected override scene = 'JiTuan_HTHZUI' as const;

  private fit!: () => void;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { groupMgr, starMgr, uiRoot } = app;
    view.list_help.makeCell = () => new HelpRender(app);
    // Needed before the first updateListData, which fits the sheet to the list.
    this.fit = fitSheet({ whole: view.box_sheet, papers: [view.img_sheet], list: view.list_help, below: [view.btn_request], empty: SAID });
    helpBox(scope, { button: view.btn_help, box: view.box_help, catcher: view.img_mask });
    scope.click(view.btn_request, () => uiRoot.general.open(PageDef.GROUP_HETONG_REQUEST_PAGE));
    scope.on(groupMgr, GroupMgr.CHANGED, () => this.updateListData());
    scope.on(groupMgr, GroupMgr.GROUP_INFO_CHANGE, () => this.updateListData());
    scope.on(starMgr, StarMgr.CHANGED, () => this.updateListData());
    scope.result(GROUP_ITEM_GIVEN, (reward) => {
      uiRoot.topUnder.showTip(L.GetLang(GIVEN));
      if (reward) uiRoot.topUnder.showReward(reward);
    });
    // The list is filled first, so that there are cells to slide in.
    this.updateListData();
    slideCells(scope, view.list_help, { delay: 200 });
    softEdges(scope, view.list_help);
  }

  private updateListData(): void {
    const { view, _app: app } = this;
    // A requestId of 0 means no request. The player's own request isn't left out, so it stands
    // among the others.
    const members = app.groupMgr.allMember.filter(({ requestId }) => requestId);
    view.list_help.array = members;
    view.box_no_list.visible = !members.length;
    // The fit comes after the new array, as the height depends on how many members are listed.
    this.fit();
    // One request at a time: the button stays disabled while the player's own record has a
    // requestId.
    view.btn_request.disabled = !!app.groupMgr.getMyMemberInfo()?.requestId;
  }
}
