/*
 * Sends a typed code to the server and leaves the outcome to handlers registered in onOpen. A
 * refused code becomes a tip, while a redeemed one closes the page and shows its goods.
 */
import { Tween } from '../../../../engine';
import type { LiBaoDuiHuanUI } from '../../../../ui';
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { CODE_REDEEMED } from '../../../../hanlder/results';
import { Page } from '../../base/Page';

const { OPRATE_CD_KEY, OPRATE_CD_KEY_FAIL_IS_GET, OPRATE_CD_KEY_FAIL_KEY_ERROR } = Operation_Fields;
/** Tips: there is no code, it was used before, it is none. */
const [EMPTY, USED, WRONG] = [268, 269, 270];

/** Takes codes that bring something. */
export class GiftExchangePage extends Page<LiBaoDuiHuanUI> {
  protected override scene = 'LiBaoDuiHuanUI' as const;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { topUnder } = app.uiRoot;
    view.edit_code.restrict = '0-9a-zA-Z';
    Tween.from(view.btn_exchange, { alpha: 0 }, 300, { delay: 200, ease: 'sineOut', scope });
    scope.click(view.btn_exchange, () => {
      // Trimming comes first, so text made of blanks alone counts as empty: it gets the tip and no
      // request goes out.
      const code = view.edit_code.text.trim();
      if (code) scope.take(() => app.network.call_cdkey_award(code));
      else topUnder.showTipById(EMPTY);
    });
    scope.refusalTips(OPRATE_CD_KEY, { [OPRATE_CD_KEY_FAIL_KEY_ERROR]: WRONG, [OPRATE_CD_KEY_FAIL_IS_GET]: USED });
    scope.result(CODE_REDEEMED, (goods) => {
      this.close();
      topUnder.showReward(goods, { raw: true });
    });
  }
}
