/*
 * Shows the winner of an award and leads to its presentation on a tap. While it is open, further
 * award popups are held back by a flag on the shared manager, and leaving in any other way resets
 * the popup status.
 */
import type { PingJiang_Tips1UI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { atlas, Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { showNominee } from './nominees';

const PAUSE = 500;
const COME = 379;

/** Invites to the presentation of an award. */
export class PJInviteSeePage extends Page<PingJiang_Tips1UI> {
  protected override scene = 'PingJiang_Tips1UI' as const;
  protected override _asset = [atlas('pingjiang')];

  /**
   * Tells the clean-up whether the player goes on to the presentation, in which case the status
   * stays as it is.
   */
  private goes = false;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { pjPresentMgr: awards, uiRoot } = app;
    // Added before the early return, so that closing for want of a presentation resets the status
    // too.
    scope.add(() => void (this.goes || awards.resetPopStatus()));
    awards.ignorePjPop = true;
    const { presentation } = awards;
    if (!presentation) return this.close();
    view.txt_desc.text = L.GetLang(COME, HtmlFormat.addHtmlColor(presentation.award.name, '#ff8501'));
    showNominee(app, view, presentation.winner);
    scope.after(PAUSE, () => void (view.box_content.visible = true));
    scope.click(view.btn_sure, () => {
      // Must be set before close, as the clean-up reads it.
      this.goes = true;
      uiRoot.general.open(PageDef.PJ_PRESENT_PAGE, (page) => page.setData(presentation));
      this.close();
    });
  }
}
