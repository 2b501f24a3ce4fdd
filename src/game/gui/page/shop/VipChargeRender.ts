import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';

/** The first time a pack brings twice as much. */
const DOUBLE = 962;

/** A pack of diamonds, and for whose sake it is bought. */
export interface Pack {
  id: number;
  star: number;
}

/** A pack of diamonds. A tap buys it. */
export class VipChargeRender extends Cell('component.VIP_T2UI') {
  override show({ id, star }: Pack): void {
    const { view, app } = this;
    const row = Template.getRechargeTempById(id)!;
    const known = app.player?.GetFirstRechargeBit(id - 1) ?? false;
    view.img_icon.skin = `${Path.ui}vip/tu_zs${id}.png`;
    view.img_cost.skin = `${Path.ui}vip/tu_qian${id}.png`;
    view.lab_stone.text = `X${row.zizuan + (known ? 0 : row.first) || (known ? '000' : '')}`;
    view.box_double.visible = !known;
    view.lab_double.text = L.GetLang(DOUBLE);
    this.scope.click(this, () => app.wxTool.gotoRecharge(id, '', '', '', star));
  }
}
