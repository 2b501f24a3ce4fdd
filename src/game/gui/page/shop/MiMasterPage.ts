/*
 * Shows the player's balance and a list of amounts to pay in. Opening the page asks the server for
 * the balance, and the reply fills the text; a reconnect asks again. Each cell turns its amount
 * into units and starts the platform's payment for them.
 */
import type { MiDaShiChongZhiUI } from '../../../../ui';
import { MSG_QUERY_MI_MASTER } from '../../../../hanlder/messages';
import { answer } from '../../../../hanlder/results';
import { L } from '../../../../utils/L';
import { PER_YUAN } from '../../../data/shop/offerRules';
import { Cell } from '../../base/Cell';
import { Page } from '../../base/Page';

const BALANCE = answer(MSG_QUERY_MI_MASTER, 'data').of<{ msg?: { balance?: number } }>();
const AMOUNTS = [1, 3, 6, 8, 12, 18, 25, 30, 40, 45, 50, 60, 68, 73, 78, 88, 98, 108, 118, 128, 148, 168, 188, 198, 328, 648];
const [PAY, DIAMONDS, DONE] = [375, 111, 376] as const;

class MiMasterRender extends Cell('component.MiDaShiChongZhi_TUI') {
  override show(yuan: number): void {
    // The same `units` value is shown and paid, so label and charge cannot drift apart.
    const units = PER_YUAN * yuan;
    this.view.txt.text = L.GetLang(PAY) + units + L.GetLang(DIAMONDS);
    this.scope.click(this.view.btn, () => this.app.wxTool.callMidasPay(units, undefined, L.GetLang(DONE)));
  }
}

/** What the player has in the purse of the platform, and the way to put more into it. */
export class MiMasterPage extends Page<MiDaShiChongZhiUI> {
  protected override scene = 'MiDaShiChongZhiUI' as const;
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    view.txt_mi.text = '';
    // Listen before the query below goes out, so the handler is in place when the reply comes.
    scope.result(BALANCE, (reply) => {
      const balance = reply?.msg?.balance;
      // Only a missing balance leaves the text empty; a balance of 0 is shown as a number.
      view.txt_mi.text = balance === undefined ? '' : balance + L.GetLang(DIAMONDS);
    });
    app.network.call_query_mi_master('');
    view.list_cz.makeCell = () => new MiMasterRender(app);
    view.list_cz.array = AMOUNTS;
  }

  override onReconnect(): void {
    super.onReconnect();
    // Pocket money comes every day.
    this._app.network.call_query_mi_master('');
  }
}
