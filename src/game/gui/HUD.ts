import { PageContainer } from './base/PageContainer';
import { PageDef } from './PageDef';

/** The lowest layer, which holds the main screen. */
export class HUD extends PageContainer {
  /** A page that covers everything hides the main screen meanwhile. */
  set isShowMain(value: boolean) {
    const main = this.getPage(PageDef.HUD_PAGE);
    if (main) main.visible = value;
  }
}
