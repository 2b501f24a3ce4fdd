import { device } from '../../../../platform/device';
import type { DengLu_2UI } from '../../../../ui';
import { LocalStorageMgr } from '../../../../utils/LocalStorageMgr';
import { Overlay } from '../../base/Overlay';
import { atlas } from '../../base/Page';
import { PageDef } from '../../PageDef';

/** Asks for the account, where no platform knows it. It closes when the account was let in. */
export class LoginAccount extends Overlay<DengLu_2UI> {
  protected override scene = 'DengLu_2UI' as const;
  protected override _asset = [atlas('denglu')];

  override onOpen(): void {
    super.onOpen();
    const { input_ZhangHao: input, btn_QueDing: sure } = this.view;
    input.restrict = 'a-zA-Z0-9_';
    this.setInfo(LocalStorageMgr.getItem(LocalStorageMgr.ACCOUNT));
    this.scope.click(sure, () => this.confirm());
    this.scope.on(input, 'submit', () => this.confirm());
    // Where there is a keyboard one types at once, and comes back with Enter. On a phone it would cover half of the screen.
    if (device.onPC) this.scope.later(() => input.focus());
  }

  setInfo(account: string): void {
    this.view.input_ZhangHao.text = account;
  }

  private confirm(): void {
    const { input_ZhangHao: input } = this.view;
    // An alert wants its answer first.
    if (this._app.uiRoot.top.isOpened(PageDef.ONEBUTTONEALERT)) return;
    const account = input.text.trim();
    if (!account) return input.focus();
    input.blur();
    LocalStorageMgr.setItem(LocalStorageMgr.ACCOUNT, account);
    this._app.uiRoot.loadTemplate(account);
  }
}
