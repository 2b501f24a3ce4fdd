import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template, type Row } from '../../../data/Template';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { Cell } from '../../base/Cell';
import { TemplateInfoGrid } from '../../component/TemplateInfoGrid';
import type { TextId } from '../../../../ui/names';

/** Texts: how often a day, and a week; too few points. */
const LIMITS: { [kind: number]: TextId } = { 1: 1102, 2: 1103 };
const TOO_FEW = 1105;
const INK = '#4a2596';

/** Something that the points of friendship buy. */
export class SocialStoreItem extends Cell('component.SheJiaoT_3UI') {
  private grid: TemplateInfoGrid<Row<'tb_item'>> | undefined;
  /** The goods that were asked for, until the server has counted them. */
  private asked = -1;

  override show({ id, goods, cost, name, limit }: Row<'tb_friendly_shop'>): void {
    const { view, scope, app } = this;
    const { player, itemMgr, uiRoot, network } = app;
    const [kind, most] = limit;
    const bought = player?.GetFriendShipBuyCount(id - 1) ?? 0;
    const isEmpty = bought >= most;
    if (!this.grid) {
      this.grid = new TemplateInfoGrid<Row<'tb_item'>>(app).init(view.image_Grid);
    }
    this.grid.setData(Template.getItemTempById(goods[0]), goods[1]);
    view.lab_name.text = name;
    view.lab_cost.text = `${cost[1]}`;
    view.lab_limit.visible = kind in LIMITS;
    if (kind in LIMITS) view.lab_limit.text = L.GetLang(LIMITS[kind], bought, most);
    view.lab_limit.color = isEmpty ? TeaStyle.COLOR_RED : INK;
    view.image_Empty.visible = isEmpty;
    view.btn_Buy.disabled = isEmpty;
    // What was bought shows when the server has counted it.
    if (this.asked === id * 1000 + bought) uiRoot.topUnder.showReward(goods);
    this.asked = -1;
    scope.click(view.btn_Buy, () => {
      if (!itemMgr.checkItemCount(cost, BAG_TYPE_CAILIAO)) return uiRoot.topUnder.showTip(L.GetLang(TOO_FEW));
      if (scope.pay(() => network.call_friendship_buy(id))) this.asked = id * 1000 + bought + 1;
    });
  }
}
