/*
 * Draws one pack with its discount, the number bought and the mark of the choice. The choice
 * itself is kept by the owner of the entry, who passes it in as isChosen and hears of taps through
 * choose; the cell remembers only whether it was chosen at the last drawing.
 */
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { Template, type Row } from '../../../data/Template';
import { Path } from '../../../PathConst';
import { Cell } from '../../base/Cell';
import { TweenBtnEff } from '../../component/TweenBtnEff';

const DISCOUNT = 772;
const LIMIT = 377;

export interface PackEntry {
  pack: Row<'tb_hd_qmlb'>;
  bought: number;
  isChosen: boolean;
  choose(): void;
}

/** A pack of a themed event. */
export class GiftPack extends Cell('activity.ZhuTiHuoDongT_LBUI') {
  private wasChosen = false;

  show({ pack, bought, isChosen, choose }: PackEntry): void {
    const { view, scope } = this;
    const item = Template.getItemTempById(pack.item);
    view.img_icon_0.skin = `${Path.icon}${item?.icon}.png`;
    view.lb_name.text = item?.name ?? '';
    // A rebate of 85 is handed on as 8.5.
    view.lab_sale.text = L.GetLang(DISCOUNT, EnumToString.getNumStr(pack.rebate / 10));
    // The verdict is true while more can be bought: 2/3 passes and 3/3 does not.
    view.lab_num.text = L.GetLang(LIMIT) + HtmlFormat.addHtmlColor(`${bought}/${pack.time}`, TeaStyle.verdict(bought < pack.time));
    view.img_bg.skin = `ui/huodong/tu_di3_${isChosen ? 3 : 1}.png`;
    // Pops only when the choice arrives here, not on a redraw of a chosen pack; wasChosen must
    // therefore be updated after this test.
    if (isChosen && !this.wasChosen) TweenBtnEff.BtnTween(view.box_all);
    this.wasChosen = isChosen;
    scope.pick(view.box_all, () => void (isChosen || choose()));
  }
}
