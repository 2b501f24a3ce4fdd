/*
 * Shows one building with its bonus, the levels that unlock something, and the materials for the
 * next level. Setting the building draws the page, and changes of level, company size or bag draw
 * it again through the same method. That method places things from top to bottom, since the height
 * of the bonus text decides where the unlocks and the materials stand. It also notes whether the
 * materials suffice, which the build button reads when tapped.
 */
import type { QiYe_JZUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { unlockedBy } from '../../../data/company/companyRules';
import { systems } from '../../../data/systemRules';
import { Template, type Row } from '../../../data/Template';
import { ItemMgr } from '../../../managers/ItemMgr';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { PLAYERDATA_INT_QI_YE_BUILD_LEVEL, PLAYERDATA_INT_QI_YE_GUI_MO_FLAG } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { ItemMaterialGrid } from '../../component/ItemMaterialGrid';
import { rewardsOf } from '../../component/rewards';
import { showRow } from '../../component/showRow';
import { EnterpriseTool } from './EnterpriseTool';

/** A quest still keeps the door closed. */
const QUEST_LOCKED = 305;
/** Milliseconds from one level to the next. */
const PAUSE = 300;
/** Pixels between what levels unlock. */
const LINE = 10;
/** Between the bonus and the edge of its paper. */
const MARGIN = 18;

const green = (text: string): string => HtmlFormat.addHtmlColor(text, TeaStyle.COLOR_GREEN);

/** One building of the company: what it brings, and what its next level costs. */
export class EnterpriseBuildInfo extends Page<QiYe_JZUI> {
  protected override scene = 'QiYe_JZUI' as const;
  protected override _asset = [atlas('qiye')];

  private _buildIndex = 0;
  /** All that the shown level costs is there. */
  private isEnoughL = false;
  private cells: ItemMaterialGrid<Row<'tb_item'>>[] = [];

  override init(): void {
    super.init();
    const { view } = this;
    // The cells are made once, and their number limits how many materials can be shown.
    this.cells = numbered(view, 'img_cost_').map((place) => new ItemMaterialGrid<Row<'tb_item'>>(this._app).init(place));
  }

  setData(building: number): void {
    this._buildIndex = building;
    this.updateBuildingInfo();
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const redraw = (): void => this.updateBuildingInfo();
    scope.click(view.btn_build, () => {
      // The answer was worked out at the last drawing. The listener on the bag keeps it current
      // while the page is open.
      if (!this.isEnoughL) return app.uiRoot.topUnder.showTip('材料不足~');
      scope.pay(() => app.network.call_qiye_build(this._buildIndex), PAUSE);
    });
    scope.slots(app.player, PLAYERDATA_INT_QI_YE_BUILD_LEVEL, PLAYERDATA_INT_QI_YE_GUI_MO_FLAG, redraw);
    scope.on(app.itemMgr, ItemMgr.CHANGED, redraw);
  }

  override onReconnect(): void {
    super.onReconnect();
    this.updateBuildingInfo();
  }

  private updateBuildingInfo(): void {
    const { view, _buildIndex: type } = this;
    const level = this.player.GetQiYeBuildLevel(type);
    const next = EnterpriseTool.getBuildTemp(type, level + 1);
    // An unbuilt room has no bonus yet, so it shows what level 1 will bring.
    const row = EnterpriseTool.getBuildTemp(type, Math.max(1, level));
    // Has to come before showUnlocks, which measures the bonus text written here.
    if (row) this.showLevel(row, level, next);
    this.showUnlocks(level);
    view.box_cost.visible = !!next;
    view.img_max.visible = !next;
    // Button and limit are both hidden first, and showNext brings back exactly one of them. At the
    // highest level there is no next row, and both stay hidden.
    view.btn_build.visible = false;
    view.box_limit.visible = false;
    if (next) this.showNext(next, level ? '升级' : '建造');
  }

  private showLevel({ add_atr }: Row<'tb_qy_jianshe'>, level: number, next: Row<'tb_qy_jianshe'> | null): void {
    const { view, _buildIndex: type } = this;
    const name = EnterpriseTool.getBuildName(type);
    view.img_build.skin = EnterpriseTool.getBuildURL(type, level);
    view.lab_title.text = level ? `Lv.${level} ${name}${next ? ` ${HtmlFormat.addHtmlColor('+1', '#a6ff7a')}` : ''}` : name;
    // The gain is the difference between two levels: a bonus of 20 now and 35 next gives +15. At
    // level 0 the shown row is already that of level 1, so there is no difference to write, and at
    // the top there is no next row.
    const rise =
      level && next
        ? green(`&nbsp;&nbsp;(&nbsp;+&nbsp;${EnterpriseTool.getBuildAttrStr1([add_atr[0], next.add_atr[1] - add_atr[1]], false).replaceAll('&nbsp;', '')})`)
        : '';
    // A line break at the end would count as an empty line in the measured height, so it is cut
    // off.
    view.lab_attr.text = StringU.substitute(EnterpriseTool.getBuildAttrStr(add_atr), rise, rise).replace(/<br>$/, '');
  }

  /** Lists what the levels of the building unlock, one line below the other. */
  private showUnlocks(level: number): void {
    const { view, _buildIndex: type } = this;
    // Only levels with an explanation unlock something worth a line.
    const opening = Template.data.tb_qy_jianshe.filter((row) => row.type === type && row.explain);
    let end = view.lab_attr.y + view.lab_attr.contentHeight + MARGIN;
    view.img_attr.height = end - view.img_attr.y;
    const [boxes, signs] = [numbered(view, 'box_open_'), numbered(view, 'img_open_')];
    numbered(view, 'lab_open_').forEach((line, place) => {
      const row = opening[place];
      const box = boxes[place];
      box.visible = !!row;
      if (!row) return;
      const isOpen = level >= row.level;
      line.text = `Lv.${row.level} ${row.explain} ${isOpen ? green('(已解锁)') : HtmlFormat.addHtmlColor('(未解锁)', TeaStyle.COLOR_GRAY)}`;
      signs[place].skin = isOpen ? 'ui/emoji/unlocked.png' : 'ui/emoji/locked.png';
      // Each box hangs below the one before, and end carries the lower edge along. From 200 with
      // boxes 40 high, the first stands at 210 and the second at 260. Places without a row are
      // hidden and leave end as it is.
      box.y = end + LINE;
      end = box.y + box.height;
    });
    view.box_desc.height = end;
    // The materials stand half way to the button.
    const below = view.box_desc.y + end;
    // Halves the free room between the text and the upper edge of the button, whose y is taken as
    // its middle. Text down to 300, a button at 500 that is 60 high and a box of 70 give (300 +
    // 500 - 30 - 70) / 2 = 350, which leaves 50 on either side.
    view.box_cost.y = (below + view.btn_build.y - view.btn_build.height / 2 - view.box_cost.height) / 2;
  }

  private showNext(next: Row<'tb_qy_jianshe'>, action: string): void {
    const { view, _buildIndex: type, _app: app } = this;
    const { itemMgr, guideMgr, stageMgr } = app;
    const { player } = this;
    const costs = rewardsOf(next.add_cost).slice(0, this.cells.length);
    // Cells beyond the last material get id 0 and no amount, so nothing stays from a building
    // shown earlier.
    this.cells.forEach((cell, place) => cell.setData(Template.getItemTempById(costs[place]?.id ?? 0), costs[place]?.num));
    showRow(this.cells, costs.length);
    this.isEnoughL = itemMgr.checkItemCount(next.add_cost, BAG_TYPE_CAILIAO);
    view.lab_cost.text = `${action}材料`;
    // Puts a space between the two characters of the action, so a longer word would lose its end.
    view.btn_build.label = `${action[0]} ${action[1]}`;
    const system = unlockedBy[type];
    // A limit in the row decides alone, by district. Without one the system tied to the building
    // decides, and a building that has neither stays closed.
    const isOpen = next.dw_limt ? player.GetCurJieQu() >= next.dw_limt : !!system && guideMgr.isSysOpen(systems[system]);
    view.btn_build.visible = isOpen;
    view.box_limit.visible = !isOpen;
    if (isOpen) return;
    view.lab_limit.text = next.dw_limt
      ? `升至${green(stageMgr.getBlockGearName(next.dw_limt))}，可进行${action}`
      : (Template.getPhb_goodTempById(QUEST_LOCKED)?.word ?? '');
  }
}
