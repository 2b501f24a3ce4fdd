/*
 * Shows the badge with the prestige that was spent on it, and asks the server to take it off.
 * `open` draws the tab and listens for the result; `takeOff` only sends the request, so the page
 * changes when the answer arrives.
 */
import { BADGE_TAKEN_OFF } from '../../../../hanlder/results';
import { item } from '../../../data/item';
import { prestigeSpent } from '../../../data/star/starRules';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { RewardRow } from '../../component/rewards';
import { slideIn } from '../../component/slideIn';
import { PageDef } from '../../PageDef';
import { BadgeTab, describeBadge, NO_BADGE, showBadgeRow } from './BadgeTab';

/** Takes the badge off, and gives back what it has cost. */
export class BadgeCZ extends BadgeTab {
  private refund: RewardRow | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app, badge } = this;
    attach(scope, view, view.box_cz);
    showBadgeRow(view.image_cz_icon, numbered(view, 'image_cz_star'), badge);
    view.txt_cz_lv.text = `Lv:${badge.streng_id}`;
    describeBadge(view.txt_cz_desc, badge);
    // The row is built at the first opening and kept; later ones only show a new amount.
    this.refund ??= new RewardRow(app, numbered(view, 'image_cz_grid'));
    this.refund.show([item.prestige, prestigeSpent(this.level)]);
    scope.click(view.btn_cz, () => this.takeOff());
    scope.result(BADGE_TAKEN_OFF, (back) => {
      const { general } = app.uiRoot;
      // The badge page is closed first, then the reset page opens with what the server gave back.
      general.close(PageDef.STAR_BADGE_PAGE);
      general.open(PageDef.STAR_RESET_PAGE, (page) => page.setData(back));
    });
    slideIn(scope, [view.box_cz0, view.box_cz1], { from: -600 });
  }

  private takeOff(): void {
    const { uiRoot, network } = this._app;
    // At level 0 there is nothing to take off, so a tip takes the place of the request.
    if (this.level) this.scope.take(() => network.call_star_badge_relieve(this.star.starId));
    else uiRoot.topUnder.showTip(NO_BADGE);
  }
}
