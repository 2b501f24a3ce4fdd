/*
 * Draws one member's request for contract pages and decides what the player can do about it. From
 * the member's record, the item table and the player's own pages show() works out whether the
 * request is the player's own, already served, full or out of reach, and these answers set which
 * label or button is visible. Giving sends a call; tapping one's own request only brings a tip.
 */
import { L } from '../../../../utils/L';
import type { DonorInfo } from '../../../data/groups/groupRecords';
import { readRecord } from '../../../data/readRecord';
import { Template, type Row } from '../../../data/Template';
import type { GroupMember } from '../../../object/GroupMember';
import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import { PageDef } from '../../PageDef';
import { pagesNeeded } from '../../../data/groups/groupRules';

const PROGRESS = 1008;
const NOT_YOURSELF = 1007;

/** Somebody who asks for pages of a star's contract. */
export class HelpRender extends Cell('component.JiTuanT_HTHZUI') {
  private readonly grid = new TemplateInfoGrid<Row<'tb_item'>>(this.app).init(this.view.img_item);

  override show({ index, guid, name, head, level, requestId, acceptCount, donorInfo }: GroupMember): void {
    const { view, scope, grid, app } = this;
    const { player, starMgr, network, uiRoot } = app;
    const row = Template.getItemTempById(requestId);
    // Without a known item the need is endless: the progress becomes 0 and the request never
    // counts as full.
    const needed = row ? pagesNeeded(row.quality) : Infinity;
    view.lab_name.text = name;
    view.lab_lv.text = `Lv.${level}`;
    showPlayerHead(view.img_head, head);
    if (row) grid.setData(row, 0);
    else grid.clear();
    view.pro_num.visible = view.lab_num.visible = !!row;
    view.pro_num.value = acceptCount / needed;
    view.lab_num.text = L.GetLang(PROGRESS, acceptCount, needed);

    const isMine = guid === player?.getGuid();
    // A missing donor record counts as nobody having given.
    const isSent = !isMine && !!readRecord<DonorInfo[]>(donorInfo)?.some((donor) => donor.guid === player?.getGuid());
    const isFull = acceptCount >= needed;
    const canGive = starMgr.getSuipianCountById(requestId) > 0;
    view.box_my.visible = isMine;
    view.img_sent.visible = isSent;
    view.btn_giver.visible = isMine && acceptCount > 0;
    view.lab_less.visible = !isMine && !isSent && !isFull && !canGive;
    // What remains if no other sign fits: the player can give, the request is full, or it is the
    // player's own and still empty.
    view.btn_give.visible = !view.btn_giver.visible && !isSent && !view.lab_less.visible;
    // One's own request is grey but stays enabled, because its click has to bring the tip.
    // Somebody else's full request is disabled.
    view.btn_give.disabled = !isMine && isFull;
    view.btn_give.grey = isMine || isFull;
    scope.click(view.btn_giver, () => uiRoot.general.open(PageDef.GROUP_HETONG_DONATE_DETAIL_PAGE));
    scope.click(view.btn_give, () => {
      if (isMine) uiRoot.topUnder.showTip(L.GetLang(NOT_YOURSELF));
      else scope.pay(() => network.call_jituan_donor(index, 1));
    });
  }
}
