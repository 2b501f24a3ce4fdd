/*
 * Checks two conditions for going public, a built room and a reached rank, and takes the payment
 * for the listing. Both are read when the page opens and shown with a tick each; the button then
 * tests them together, and after them the money. The page does not close on the click but when the
 * stock record carries an id.
 */
import type { Skin } from '../../../../engine';
import type { QiYe_GPSSUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { listingTerms } from '../../../data/company/stockRules';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { STOCK_INT_STOCK_BYTE0 } from '../../../object/StockField';
import { Path } from '../../../PathConst';
import { atlas, Page } from '../../base/Page';
import { PageDef } from '../../PageDef';

/** Lists the player's company on the stock market. */
export class EnterpriseSSPage extends Page<QiYe_GPSSUI> {
  protected override scene = 'QiYe_GPSSUI' as const;
  protected override _asset = [atlas('qiye')];

  private isReady = false;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { stageMgr, stockMgr, network, uiRoot } = app;
    const { player } = this;
    // The second stock factor is the rank that is needed. The cost is a pair of currency and
    // amount.
    const {
      stock_factor: [, block],
      stock_cost: [currency, cost],
    } = Template.getConfigTempById(1);
    const { isBuilt, isFar } = listingTerms(player);
    this.isReady = isBuilt && isFar;
    const say = (text: string, isMet: boolean): string => HtmlFormat.addHtmlColor(text, TeaStyle.verdict(isMet));
    // A met condition takes the plain tick, an unmet one the picture ending in 2.
    const tick = (isMet: boolean): Skin => `ui/tongyong/tu_gou${isMet ? '' : 2}.png`;
    view.lb_totalLevel.text = `建造${say('财务室', isBuilt)}`;
    view.lb_duanwei.text = `段位达到${say(stageMgr.getBlockGearName(block), isFar)}`;
    view.img_gou0.skin = tick(isBuilt);
    view.img_gou1.skin = tick(isFar);
    view.img_cost.skin = `${Path.icon}item_${currency}.png`;
    view.lab_cost.text = EnumToString.sampleNum(cost);

    scope.click(view.btn_create, () => {
      if (!this.isReady) return uiRoot.topUnder.showTip('条件未满足');
      // Without enough money nothing is sent, and the page for buying dollars opens instead.
      if (player.GetDollar() >= cost) scope.pay(() => network.call_stock_creation());
      else uiRoot.general.open(PageDef.BUY_DOLLAR_PAGE);
    });
    // An id above 0 means that the company is listed. The film plays if the main page exists, and
    // this page closes either way.
    scope.until(
      stockMgr,
      STOCK_INT_STOCK_BYTE0,
      () => stockMgr.GetStockId() > 0,
      () => {
        app.playSound('sounds/fanfare.wav');
        uiRoot.general.getPage(PageDef.ENTERPRISE_MAIN)?.openCG();
        this.close();
      },
    );
  }
}
