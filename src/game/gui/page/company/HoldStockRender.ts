import { EnumToString } from '../../../data/EnumToString';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import type { StockInfo } from '../../../managers/StockInfo';
import { Cell } from '../../base/Cell';
import { showPlayerHead } from '../../component/playerHead';

/** How wide a name may be. */
const NAME = 8;

/** The stage of a company before the name of its owner. */
export const companyName = (stage: string, owner: string): string => `<font color='#FF8C01'>【${stage}】</font>${owner}`;
/** What a company is worth, and what its next stage asks for. */
export const companyWorth = ({ totalMoney, tempData }: StockInfo): string =>
  `${EnumToString.sampleNum(totalMoney)}/${EnumToString.sampleNum(tempData?.numerical[0] ?? 0)}`;

/** A row of what the player holds. */
export interface HeldRow {
  shares: StockInfo;
  isSelected(): boolean;
}

/** A company that the player holds shares of, or their own. */
export class HoldStockRender extends Cell('component.QiYeT_DQCYUI') {
  private row!: HeldRow;

  override show(row: HeldRow): void {
    const { view, app } = this;
    const { shares } = row;
    const stage = shares.tempData?.name ?? '';
    const isOwn = app.stockMgr.isOwn(shares);
    this.row = row;
    this.mark();
    view.label_Name.visible = isOwn;
    view.box_Other.visible = !isOwn;
    view.label_Name.text = companyName(stage, '我的股票');
    view.label_OtherName.text = companyName(stage, HtmlFormat.escape(EnumToString.getPlayerName(shares.name, true, NAME)));
    view.progress_SZ.value = Math.min(1, shares.totalMoney / (shares.tempData?.numerical[0] ?? Infinity));
    view.label_SZ.text = companyWorth(shares);
    view.label_Profit.text = shares.getProfitStr;
    showPlayerHead(view.image_Head, shares.head);
  }

  mark(): void {
    this.view.image_Select.visible = this.row.isSelected();
  }
}
