/*
 * Plays a short search animation and then moves on to another page. The timer and a tap both do no
 * more than close the page; the next page is opened by the function left with the scope, so either
 * way out leads to the same place.
 */
import type { DaoYan_SXUI } from '../../../../ui';
import { Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { PageDef } from '../../PageDef';

/** Milliseconds of searching. */
const SHOW = 1500;

/** Somebody searches through old papers, until it shows what was found. */
export class DirectSearchPage extends Page<DaoYan_SXUI> {
  protected override scene = 'DaoYan_SXUI' as const;
  protected override _isTweenOpen = false;
  protected override _isClick_black = true;

  /** Item and count. */
  private found: readonly number[] | undefined;

  /**
   * Optional: without a call to it, found stays undefined and the achievement page opens instead
   * of the page for the item.
   */
  setData(found: readonly number[]): void {
    this.found = found;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { general } = app.uiRoot;
    const place = view.image_search;
    place.skin = '';
    place.addChild(new AvatarUIShow(app)).loadSkeleton(0, place.width / 2, place.height, { figure: 'zhaojuben', scale: 1, poses: false });
    scope.after(SHOW, () => this.close());
    scope.tap(view, () => this.close());
    scope.add(() => {
      const { found } = this;
      if (found) general.open(PageDef.DIRECTOR_HDJB_PAGE, (page) => page.setData(found));
      else general.open(PageDef.DIRECTOR_ACHIEV_REWAR_PAGE);
    });
  }
}
