/*
 * Announces the coming award in two steps, first its content and then the means to close, and
 * counts down to the naming of its nominees. When the time is up it gives way to PJNominatePage.
 */
import type { PingJiang_XJYGUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { atlas, Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { Path } from '../../../PathConst';

/** Milliseconds until it shows, and until it can be closed. */
const PAUSE = 500;
/**
 * Counted from opening like PAUSE, so closing is offered 400 ms after the content shows.
 */
const STAY = 900;
const BEGINS = 388;

/** The next award, and how long until its nominees are named. */
export class PJPreviewPage extends Page<PingJiang_XJYGUI> {
  protected override scene = 'PingJiang_XJYGUI' as const;
  protected override _asset = [atlas('pingjiang')];
  protected override _isTweenOpen = false;
  protected override _isClick_black = true;

  override onOpen(): void {
    super.onOpen();
    const { view, scope } = this;
    view.btn_close.visible = view.txt_close.visible = false;
    scope.after(PAUSE, () => this.fill());
    scope.after(STAY, () => void (view.btn_close.visible = view.txt_close.visible = true));
  }

  private fill(): void {
    const { view, scope, _app: app } = this;
    const { pjPresentMgr: awards } = app;
    const { describe, item, nomination_time } = awards.getCurAward();
    view.box_content.visible = true;
    view.txt_title.text = describe;
    view.img_title.skin = `${Path.ui}pingjiang/${item}.png`;
    // Reckoned from nextPresentation, whereas PJNominatePage passes the server time for its own
    // countdown.
    scope.countDown(
      Sync.getDaySomeTimeString(nomination_time, awards.nextPresentation),
      (left) => (view.txt_time.text = L.GetLang(BEGINS) + Sync.getTimeShortStr9(left)),
      () => {
        // PJNominatePage closes at once if it finds no nominees, so it is opened a second late.
        scope.after(1000, () => {
          app.uiRoot.general.open(PageDef.PJ_NOMINATE_PAGE);
          this.close();
        });
      },
    );
  }
}
