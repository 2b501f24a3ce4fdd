/*
 * Lets the player pick one star and ask the group for pages of its contract. Opening collects the
 * candidates once; choose() then keeps the picked place, rebuilds the list so that the mark moves,
 * and sets text and button to match. The request button reads that place back when it is clicked.
 * The page closes once the player's own member entry carries a request.
 */
import type { JiTuan_QZUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { pagesNeeded } from '../../../data/groups/groupRules';
import { Template, type Row } from '../../../data/Template';
import { GroupMgr } from '../../../managers/GroupMgr';
import { Cell } from '../../base/Cell';
import { Page } from '../../base/Page';
import { softEdges } from '../../component/softEdges';
import { TemplateGrid } from '../../component/TemplateGrid';

/** Texts: done, what is asked for. */
const ASKED = 1009;
const WANTED = 1010;

/** A star whose contract can be asked for. */
class WantedRender extends Cell('component.BeiBao_TUI') {
  private readonly grid = new TemplateGrid<Row<'tb_item'>>(this.app).init(this.view.grid);

  override show({ star, chosen }: { star: Row<'tb_star'>; chosen: boolean }): void {
    this.grid.setData(Template.getItemTempById(star.item_id), 0);
    this.view.image_select.visible = chosen;
  }
}

/** Chooses the star whose contract the group is asked for. */
export class GroupRequestHelpPage extends Page<JiTuan_QZUI> {
  protected override scene = 'JiTuan_QZUI' as const;

  private stars: Row<'tb_star'>[] = [];
  private chosen = 0;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { groupMgr, starMgr, network, uiRoot } = app;
    // Stars with neither a sui_count nor is_have never reach the list. It isn't collected again
    // while the page is open, so a place keeps meaning the same star.
    this.stars = starMgr
      .allStars()
      .filter(({ sui_count, is_have }) => sui_count || is_have)
      .map(({ temp }) => temp);
    view.list_star.makeCell = () => new WantedRender(app);
    scope.on(view.list_star, 'cellClick', (place: number) => this.choose(place));
    scope.click(view.btn_request, () => {
      const star = this.stars[this.chosen];
      if (star) scope.take(() => network.call_jituan_please_give(star.article));
    });
    scope.on(groupMgr, GroupMgr.CHANGED, () => {
      // CHANGED doesn't tell what changed, so the player's own entry decides whether the request
      // has arrived.
      if (!groupMgr.getMyMemberInfo()?.requestId) return;
      uiRoot.topUnder.showTip(L.GetLang(ASKED));
      this.close();
    });
    this.choose(0);
    softEdges(scope, view.list_star);
  }

  private choose(place: number): void {
    const { view, stars } = this;
    this.chosen = place;
    view.list_star.array = stars.map((star, index) => ({ star, chosen: index === place }));
    // With no candidates, choose(0) looks up item 0. If no item is found, the text stays empty and
    // the button is disabled.
    const contract = Template.getItemTempById(stars[place]?.article ?? 0);
    view.lab_desc.text = contract ? L.GetLang(WANTED, contract.name, pagesNeeded(contract.quality)) : '';
    view.btn_request.disabled = !contract;
  }
}
