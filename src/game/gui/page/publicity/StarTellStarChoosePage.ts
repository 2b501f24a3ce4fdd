/*
 * Lets the player tick stars for the gig dialog that opened it. The fitting stars are read from
 * that dialog at opening, and the ticked ones go back to it by place through setSendData. If
 * nobody fits or the dialog is gone, only the empty notice and its button are set up.
 */
import type { TongGao_MXXZUI } from '../../../../ui';
import { Template } from '../../../data/Template';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { softEdges } from '../../component/softEdges';
import { StarTicks } from '../../component/StarTicks';
import { PageDef } from '../../PageDef';
import { StarTellChooseRender } from './StarTellChooseRender';
import type { StarTellRecivePage } from './StarTellRecivePage';

const NOBODY_CHOSEN = 129;
const NOBODY_FITS = 130;

/** Chooses who goes to a gig, among those who suit it. */
export class StarTellStarChoosePage extends Page<TongGao_MXXZUI> {
  protected override scene = 'TongGao_MXXZUI' as const;
  protected override _asset = [atlas('tonggao')];

  private chosen: readonly number[] = [];

  setData(chosen: readonly number[]): void {
    this.chosen = chosen;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, gig } = this;
    const stars = gig?.fitting ?? [];
    view.box_star.visible = stars.length > 0;
    view.box_empty.visible = !stars.length;
    view.lab_empty.text = Template.getPhb_goodTempById(NOBODY_FITS)?.word ?? '';
    scope.click(view.btn_empty, () => this.close());
    if (!stars.length) return;
    view.list_star.makeCell = () => new StarTellChooseRender(app);
    // The line-up has an entry for each place, free ones included, so its length is the limit: 7,
    // 0, 0 allows three ticks.
    const ticks = new StarTicks(view.list_star, stars, { most: this.chosen.length, chosen: this.chosen });
    softEdges(scope, view.list_star);
    view.list_star.cells.forEach((cell, place) => appear(scope, cell, { delay: 300 + 15 * place, duration: 80, ease: 'sineOut' }));
    scope.click(view.btn_sure, () => {
      // An empty choice is refused and the page stays open, but fewer stars than places are
      // accepted.
      if (!ticks.ids.length) return app.uiRoot.topUnder.showTipById(NOBODY_CHOSEN);
      // The dialog must exist here, since without it the list would be empty and onOpen would have
      // returned. It reads its line-up by place, so it gets places and not the bare ids.
      gig!.setSendData(ticks.places);
      this.close();
    });
  }

  /** The dialog that asks. */
  private get gig(): StarTellRecivePage | undefined {
    return this._app.uiRoot.general.getPage(PageDef.STAR_TELL_RECIVE_PAGE) as StarTellRecivePage | undefined;
  }
}
