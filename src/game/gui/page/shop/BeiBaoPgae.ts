/*
 * Shows the player's things in three tabs, with details and buttons for the selected one. Choosing
 * a tab, tapping a cell, a change of items and a reconnect all end in the same refresh, which
 * reads the bag anew, corrects the selection, fills the list and then the details. Buttons act on
 * the selected record at the moment of the tap. The tab, its records and the selected position are
 * the shared state, and they have to fit each other whenever the details are drawn.
 */
import type { BeiBaoUI } from '../../../../ui';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import type { Item } from '../../../object/Item';
import { BAG_TYPE_CAILIAO, BAG_TYPE_HETONG, BAG_TYPE_PACK } from '../../../object/ItemField';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { ItemGrid } from '../../component/ItemGrid';
import { popTab } from '../../component/popTab';
import { softEdges } from '../../component/softEdges';
import { PageDef } from '../../PageDef';
import { BeiBaoRender } from './BeiBaoRender';
import { ItemUsePage } from './ItemUsePage';

/** The bag behind each tab. */
const BAGS = [BAG_TYPE_PACK, BAG_TYPE_CAILIAO, BAG_TYPE_HETONG];
/** Where an empty one gets its first things. */
const EMPTY = ['还没有道具，去活动室看看吧~', '还没有材料，拍几部电影就有啦~', '还没有明星合同，星探中心里有~'];
/** Middles of the buttons for what can be done, from the right. */
const PLACES = [614, 482];
/** Milliseconds after a change of tabs in which the cells come and take no taps. */
const ENTRANCE = 600;

/** Everything that the player holds, in three tabs. @public */
export class BeiBaoPgae extends Page<BeiBaoUI> {
  protected override scene = 'BeiBaoUI' as const;
  protected override _asset = [atlas('beibao')];
  protected override _isTweenOpen = false;

  /**
   * Stays -1 until the first tab is shown; until then there is no bag to refresh.
   */
  private tab = -1;
  /** What the tab shows, and which of it is selected; -1 for nothing. */
  private records: Item[] = [];
  private selected = -1;
  private readonly icon = new ItemGrid(this._app);

  /** The place of what is selected among those of its bag; -1 when that is nothing. */
  get selectPosIndex(): number {
    // The index that the item itself carries, not its position in the list. With nothing selected
    // the lookup at -1 finds no record and falls through to -1.
    return this.records[this.selected]?.index ?? -1;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { general, top } = app.uiRoot;
    this.icon.init(view.grid);
    view.list_item.makeCell = () => new BeiBaoRender(app);
    scope.on(view.list_item, 'cellClick', (position: number) => this.select(position));
    scope.on(view.btn_tab, 'select', (tab: number) => this.showTab(tab));
    // The selection is kept as a position, not as an item: when something before it vanishes, the
    // next thing moves into its place and is selected.
    scope.on(app.itemMgr, ItemMgr.CHANGED, () => this.refresh());
    scope.click(view.btn_use, () => this.use());
    scope.click(view.btn_sell, () =>
      this.withItem((chosen) => general.open(PageDef.ITEM_USE, (page) => page.setData(ItemUsePage.TYPE_SELL, chosen), { previous: view })),
    );
    scope.click(view.btn_compose, () => this.withItem(({ oid }) => general.open(PageDef.ITEM_EXCHANGE_PAGE, (page) => page.setData(oid), { previous: view })));
    scope.click(view.btn_path, () => this.withItem(({ oid }) => top.open(PageDef.ITEM_GET_TUJING, (page) => page.setData(oid, view.btn_path))));
    // Comes after the listeners, because the selection raised here is what fills the page for the
    // first time.
    view.btn_tab.selectedIndex = 0;
    softEdges(scope, view.list_item);
  }

  override onReconnect(): void {
    super.onReconnect();
    // A reconnect can come before any tab was shown, when no bag belongs to -1.
    if (this.tab >= 0) this.refresh();
  }

  /**
   * Does nothing while nothing is selected, so the buttons need no check of their own.
   */
  private withItem(run: (item: Item) => void): void {
    const chosen = this.records[this.selected];
    if (chosen) run(chosen);
  }

  private use(): void {
    const { general } = this._app.uiRoot;
    this.withItem((chosen) => {
      // Both lead to pages of their own.
      if (chosen.oid === item.expectationBooster) {
        // The bag closes before the next page opens and is not handed on as the previous one,
        // unlike in the two other cases.
        this.close();
        general.open(PageDef.QIDAI_UP_PAGE as number);
      } else if (chosen.oid === item.starVoucher) general.open(PageDef.EXCHANGE_STAR as number, undefined, { previous: this.view });
      else general.open(PageDef.ITEM_USE, (page) => page.setData(ItemUsePage.TYPE_USE, chosen), { previous: this.view });
    });
  }

  private showTab(tab: number): void {
    const { list_item, btn_tab } = this.view;
    // The first tab appears together with the page and doesn't pop; only later changes do.
    if (this.tab >= 0) popTab(this.scope, btn_tab.items[tab]);
    this.tab = tab;
    // In an empty bag, refresh turns this into -1.
    this.selected = 0;
    list_item.scrollTo(0);
    this.refresh();
    // The cells start 15 ms after one another, from 200 ms on, and take 80 ms each. The cell at
    // place 21 is done after 200 + 315 + 80 = 595 ms, just before taps count again.
    list_item.noInput = true;
    this.scope.after(ENTRANCE, () => (list_item.noInput = false));
    // Has to follow the refresh, so that the cells coming in already show the new bag.
    list_item.cells.forEach((cell, place) => appear(this.scope, cell, { duration: 80, ease: 'sineOut', delay: 200 + 15 * place }));
  }

  /** Shows the bag as it is now. Who stood behind the last thing goes back to the first. */
  private refresh(): void {
    const { itemMgr, starMgr } = this._app;
    const bag = BAGS[this.tab];
    const room = itemMgr.getBagSizeByType(bag);
    // Contracts come from the stars' own list, other things from the item manager. Whatever
    // exceeds the room of the bag is not shown.
    this.records = (bag === BAG_TYPE_HETONG ? starMgr.itemStarSuiPianList : itemMgr.getItems(bag)).slice(0, room);
    // With five things and the last selected, using it up leaves four records; position 4 is then
    // out of range and becomes 0. An emptied bag gives -1, and the first thing to arrive later is
    // selected at once.
    if (this.selected < 0 || this.selected >= this.records.length) this.selected = this.records.length ? 0 : -1;
    // There is a cell for each place, not for each thing: a room of 20 with 3 records gives 17
    // cells without an item.
    this.view.list_item.array = Array.from({ length: room }, (_, place) => ({ item: this.records[place], chosen: place === this.selected }));
    this.showDetails();
  }

  private select(position: number): void {
    // Empty places can't be selected, so the selection points to a record or is -1.
    if (position === this.selected || !this.records[position]) return;
    this.selected = position;
    this.refresh();
  }

  private showDetails(): void {
    const { view, icon } = this;
    const chosen = this.records[this.selected];
    // Stays undefined without a selection, and the hint of the tab then takes the place of the
    // details.
    const row = chosen && Template.getItemTempById(chosen.oid);
    view.box_info.visible = !!row;
    view.box_none.visible = !row;
    view.lb_none.text = EMPTY[this.tab];
    if (!row) return;
    icon.setData(chosen);
    view.lb_name.text = row.name;
    view.lb_desc.text = row.itemdesc;
    const composes = row.compose.length === 2;
    view.btn_use.visible = row.use === 1;
    // What can be composed is not offered for sale. So at most two of the three buttons show, as
    // many as there are places for them.
    view.btn_sell.visible = row.sell === 1 && !composes;
    view.btn_compose.visible = composes;
    // Visible buttons close up from the right: using and selling lie at 614 and 482, but selling
    // alone moves to 614.
    [view.btn_use, view.btn_sell, view.btn_compose].filter(({ visible }) => visible).forEach((button, place) => (button.x = PLACES[place]));
  }
}
