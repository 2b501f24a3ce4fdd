import type { ShiChangBu2_JS3UI } from '../../../../ui';
import { atlas, Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { closeFights } from './closeFights';

/** A fight is lost: two ways to do better the next time. */
export class MarketFightFailPage extends Page<ShiChangBu2_JS3UI> {
  protected override scene = 'ShiChangBu2_JS3UI' as const;
  protected override _asset = [atlas('shichangbu')];

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const { general } = app.uiRoot;
    scope.click(view.lab_star, () => {
      this.close();
      general.getPage(PageDef.MARKET_NEW_MAIN_PAGE)?.close();
      general.open(PageDef.STAR_MAIN);
    });
    scope.click(view.lab_money, () => {
      this.close();
      general.open(PageDef.BUY_DOLLAR_PAGE);
    });
    scope.add(() => closeFights(app));
  }
}
