/*
 * Lists the givers of the pages the player has asked for, with an open place for each page still
 * to come. Everything is drawn from the player's own member record, once on opening and again on
 * either change event of groupMgr. Each drawing also stores the givers as seen and lets the hub
 * check its bubble again.
 */
import type { JiTuan_JZXQUI } from '../../../../ui';
import { EnumToString } from '../../../data/EnumToString';
import type { DonorInfo } from '../../../data/groups/groupRecords';
import { pagesNeeded } from '../../../data/groups/groupRules';
import { readRecord } from '../../../data/readRecord';
import { Template, type Row } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { GroupMgr } from '../../../managers/GroupMgr';
import { Cell } from '../../base/Cell';
import { Page } from '../../base/Page';
import { fitSheet } from '../../component/fitSheet';
import { showPlayerHead } from '../../component/playerHead';
import { TemplateGrid } from '../../component/TemplateGrid';
import { PageDef } from '../../PageDef';

/** Room for the contract above the list. */
const CONTRACT = 126;

/** Somebody who gave a page, or the place of one that is still to come. */
class GiverRender extends Cell('component.JiTuanT_JZXQUI') {
  /**
   * An entry without a donor is an open place: it shows only the open label, and the fields of the
   * giver keep what they had while their box is hidden.
   */
  override show({ donor }: { donor?: DonorInfo }): void {
    const { view } = this;
    view.box_giver.visible = !!donor;
    view.lab_open.visible = !donor;
    if (!donor) return;
    view.lab_name.text = EnumToString.getPlayerName(donor.name);
    view.lab_lv.text = `Lv.${donor.lv}`;
    showPlayerHead(view.img_head, donor.head);
  }
}

/** Who gave pages of the contract that the player has asked for. */
export class GroupHtDonateDetailPage extends Page<JiTuan_JZXQUI> {
  protected override scene = 'JiTuan_JZXQUI' as const;

  private fit!: (unused?: number) => void;
  private readonly grid = new TemplateGrid<Row<'tb_item'>>(this._app);

  override onOpen(): void {
    super.onOpen();
    const { scope, view, grid, _app: app } = this;
    grid.init(view.img_item);
    view.list_giver.makeCell = () => new GiverRender(app);
    // Has to be set before the first updateInfo, which calls it.
    this.fit = fitSheet({ whole: view.box_sheet, papers: [view.img_sheet], list: view.list_giver, raised: view.box_givers });
    scope.on(app.groupMgr, GroupMgr.CHANGED, () => this.updateInfo());
    scope.on(app.groupMgr, GroupMgr.GROUP_INFO_CHANGE, () => this.updateInfo());
    this.updateInfo();
  }

  private updateInfo(): void {
    const { view, grid, _app: app } = this;
    // Without a member record both values fall back to empty ones, and the page shows a single
    // open place.
    const { requestId = 0, donorInfo = '' } = app.groupMgr.getMyMemberInfo() ?? {};
    const donors = readRecord<DonorInfo[]>(donorInfo) ?? [];
    if (donorInfo) this.rememberSeen(donorInfo);
    const contract = Template.getItemTempById(requestId);
    // Without a contract there is no quality to tell the number of pages, so the givers themselves
    // set it, with at least one place.
    const needed = contract ? pagesNeeded(contract.quality) : Math.max(1, donors.length);
    // Givers come first and open places fill the rest: 5 needed and 2 given make five entries, the
    // last three without a donor. More givers than needed lengthen the list, so nobody is cut off.
    view.list_giver.array = Array.from({ length: Math.max(needed, donors.length) }, (_, place) => ({ donor: donors[place] }));
    grid.visible = view.lab_name.visible = view.lab_num.visible = view.pro_num.visible = !!contract;
    this.fit(contract ? 0 : CONTRACT);
    if (!contract) return;
    grid.setData(contract, 0);
    view.lab_name.text = contract.name;
    view.lab_num.text = `${donors.length}/${needed}`;
    view.pro_num.value = donors.length / needed;
  }

  /** The hub's bubble is there for givers whom the player hasn't seen yet. */
  private rememberSeen(donors: string): void {
    const { clientDataRemoteMgr, uiRoot } = this._app;
    // Stored before the hub is asked, so that a check reading this field finds the new text. The
    // hub may be closed, or its present tab may have no such check; then nothing more happens.
    clientDataRemoteMgr.setStrFieldData(ClientDataRemoteMgr.CLIENTDATA_GROUP_DONATE_DATA_STR, donors);
    uiRoot.general.getPage(PageDef.GROUP_MAIN_PAGE)?.curTab?.checkRp?.();
  }
}
