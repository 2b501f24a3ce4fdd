/*
 * Sends the code of an inviter to the server. The button and the submit event of the input share
 * one bind function, which answers an empty code or the player's own with a tip and makes no
 * request. Success closes the page and shows the reward; the refusal listed at the end of onOpen
 * appears as a tip.
 */
import type { activity } from '../../../../ui';
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { INVITER_NAMED } from '../../../../hanlder/results';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { Page } from '../../base/Page';

const { OPRATE_INVITE, OPRATE_INVITE_BANGDING_FAIL } = Operation_Fields;
/** Tips: it can't be, nothing was typed, it is the player's own. */
const [REFUSED, EMPTY, OWN] = [227, 228, 229];
const DONE = 969;

/** Lets new players say who has invited them. */
export class YaoQingMaBind extends Page<activity.TuiGuangYuan_BDUI> {
  protected override scene = 'activity.TuiGuangYuan_BDUI' as const;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { topUnder } = app.uiRoot;
    const bind = (): void => {
      const code = view.input_name.text;
      if (!code) topUnder.showTipById(EMPTY);
      else if (code === app.player?.GetPlayerId()) topUnder.showTipById(OWN);
      else
        scope.take(
          () => app.network.call_binding_invite(code),
          INVITER_NAMED,
          () => {
            // The tip and the reward belong to topUnder of the app, not to this page, so they can
            // still be shown after it has closed.
            this.close();
            topUnder.showTip(L.GetLang(DONE));
            topUnder.showReward(Template.getConfigTempById(1).buding_award, { raw: true, isFly: false });
          },
        );
    };
    scope.click(view.btn_bind, bind);
    scope.on(view.input_name, 'submit', bind);
    scope.refusalTips(OPRATE_INVITE, { [OPRATE_INVITE_BANGDING_FAIL]: REFUSED });
    scope.later(() => view.input_name.focus());
  }
}
