/*
 * Runs the dialog in which a group gets a new name. Opening it ties the name field, the price and
 * the waiting time to the page's scope. The confirm button leads to rename(), which checks the
 * wait, then the money, then the name, and sends the call only if all three hold. Sending doesn't
 * close the page: that happens when the group's stored name changes.
 */
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { GROUP_RENAMED } from '../../../../hanlder/results';
import type { JiTuan_GMUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template } from '../../../data/Template';
import { JITUANMAIN_STR_NAME } from '../../../object/JiTuanMainField';
import { Page } from '../../base/Page';
import { nameIn, nameInput } from '../../component/NameInput';
import { PageDef } from '../../PageDef';

const { OPRATE_JITUAN_RENAME, OPRATE_JITUAN_RENAME_ERROR, OPRATE_JITUAN_RENAME_REPEAT } = Operation_Fields;
/** Texts: what the field says, how long to wait, done, taken. */
const HINT = 266;
const WAIT = 888;
const DONE = 886;
const TAKEN = 887;
/** Tips: no name, one that nobody may have, too early for another. */
const NAMELESS = 262;
const INDECENT = 232;
const TOO_SOON = 233;

/** Lets the chairman give the group another name. */
export class GroupRenamePage extends Page<JiTuan_GMUI> {
  protected override scene = 'JiTuan_GMUI' as const;

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { groupMgr, uiRoot } = app;
    const { general, topUnder } = uiRoot;
    nameInput(scope, { field: view.input_name, prompt: L.GetLang(HINT) });
    scope.money(() => this.showCost());
    this.showCost();
    // GetRenameCd() is a moment on the server's clock, as rename() compares it with serverTimeBys,
    // so the countdown gets an end and not a length. While time is left the waiting text replaces
    // the input field.
    scope.countDown(groupMgr.GetRenameCd(), (left) => {
      view.input_name.visible = !left;
      view.lab_limit.visible = left > 0;
      view.lab_limit.text = L.GetLang(WAIT, Sync.getTimeShortStr9(left));
    });
    scope.click(view.btn_sure, () => this.rename());
    scope.result(GROUP_RENAMED, () => topUnder.showTip(L.GetLang(DONE)));
    scope.refusals(OPRATE_JITUAN_RENAME, { [OPRATE_JITUAN_RENAME_REPEAT]: TAKEN });
    scope.refusalTips(OPRATE_JITUAN_RENAME, { [OPRATE_JITUAN_RENAME_ERROR]: INDECENT });
    // Hangs on the stored name and not on the answer to the call, so the success page shows once
    // the new name has really arrived.
    scope.text(groupMgr, JITUANMAIN_STR_NAME, () => {
      general.open(PageDef.GROUP_CREATE_SUCC_PAGE, (page) => page.setData(1));
      this.close();
    });
  }

  private get cost(): number {
    return Template.getConfigTempById(1).group_name;
  }

  private showCost(): void {
    const { lab_cost } = this.view;
    lab_cost.text = `${this.cost}`;
    lab_cost.color = TeaStyle.price(this.canPay);
  }

  private get canPay(): boolean {
    // Without a player the balance counts as 0.
    return (this._app.player?.GetDiamond() ?? 0) >= this.cost;
  }

  private rename(): void {
    const { view, _app: app } = this;
    const { groupMgr, sync, network, uiRoot } = app;
    // The countdown hides the field but not the button, so the wait has to be checked again here.
    if (groupMgr.GetRenameCd() > sync.serverTimeBys) return uiRoot.topUnder.showTipById(TOO_SOON);
    if (!this.canPay) return void uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE);
    const name = nameIn(app, view.input_name, NAMELESS);
    // An undefined name ends the attempt before anything is paid or sent.
    if (name !== undefined) this.scope.pay(() => network.call_jituan_rename(name));
  }
}
