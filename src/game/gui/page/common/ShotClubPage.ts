import type { JuLeBuUI } from '../../../../ui';
import { Page } from '../../base/Page';

/** Invites the player into the club, where people of the game answer. */
export class ShotClubPage extends Page<JuLeBuUI> {
  protected override scene = 'JuLeBuUI' as const;

  override onOpen(): void {
    super.onOpen();
    const { btn_go } = this.view;
    this.scope.click(btn_go, () => this._app.wxTool.openCustomerServiceConversation());
    btn_go.alpha = 0;
    this.scope.tween(btn_go, { alpha: 1 }, 300, { delay: 200, ease: 'sineOut' });
  }
}
