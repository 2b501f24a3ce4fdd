/*
 * Sets up the shared purchase page to ask for a cost in diamonds, and runs the caller's step once
 * the player agrees.
 */
import { L } from '../../../../utils/L';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';

const SURE = 306;
const TOO_FEW = 163;

/** Asks whether diamonds may stand in for missing coins. */
export class HuoDongShiSureUse extends CommonUsePage {
  setData(cost: number, done: () => void): void {
    const { uiRoot } = this._app;
    // The diamonds fly from the button before the caller's step runs, as that step may change the
    // page.
    const pay = (): void => {
      uiRoot.top.moneyCommonEffect([item.diamonds, cost], CommonShowEff.TYPE_USE_MONEY, this.view.btn_sure);
      done();
    };
    this.setInfo(Template.getPhb_goodTempById(TOO_FEW)?.word ?? '', 2, { currency: CommonUsePage.TYPE_DIAMOND, cost, button: L.GetLang(SURE), done: pay });
  }
}
