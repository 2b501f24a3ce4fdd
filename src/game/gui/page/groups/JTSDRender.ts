import type { GameApp } from '../../../../GameApp';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { showGood } from '../../component/showGood';
import { showPrice } from '../../component/showPrice';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';

const LIMIT = 377;
/** Where a name stands. */
const NAME = 22;
/** Tip: too few shares. */
const TOO_FEW = 248;

/** A place on the shelf of the group's shop. */
export interface GroupGood {
  /** Place on the shelf, from 0. */
  index: number;
  id: number;
  count: number;
  bought: number;
  /** How often a member may buy it; 0 for ever. */
  limit: number;
  costId: number;
  cost: number;
}

/** A good of the group's shop. Its price is the button. */
export class JTSDRender extends Cell('component.JiTuanT_SDUI') {
  private readonly grid = new TemplateInfoGrid<Row<'tb_item'>>(this.app);

  constructor(app: GameApp) {
    super(app);
    this.grid.init(this.view.img_icon_limit);
    // The mystery shop shows these in the same cell, and its names stand below them.
    this.view.img_zk.visible = this.view.lab_old.visible = false;
    this.view.lb_name_limit.y = NAME;
  }

  override show({ index, id, count, bought, limit, costId, cost }: GroupGood): void {
    const { view, scope, grid, app } = this;
    const row = Template.getItemTempById(id);
    if (!row) return;
    const script = showGood(app, view, grid, row, count);
    if (script) view.img_quality.skin = `${Path.ui}tongyong/pzk_${script.stars}.png`;
    const isGone = limit > 0 && bought >= limit;
    const canPay = showPrice(view.txt_dollar, cost, app.groupMgr.getGufenByIndex());
    view.img_cost.skin = `${Path.icon}${Template.getItemTempById(costId)?.icon}.png`;
    view.lb_limit.visible = limit > 0;
    view.lb_limit.text = L.GetLang(LIMIT) + HtmlFormat.addHtmlColor(`${bought}/${limit}`, TeaStyle.verdict(!isGone));
    view.img_none.visible = isGone || (!!script && bought > 0);
    view.box_cost.grey = isGone;
    if (isGone) return;
    scope.click(view.box_cost, () => {
      if (!canPay) app.uiRoot.topUnder.showTipById(TOO_FEW);
      else scope.pay(() => app.network.call_jituan_buy_shop(index + 1, 1));
    });
  }
}
