import type { activity } from '../../../../ui';
import { Template } from '../../../data/Template';
import { PageDef } from '../../PageDef';
import { EventTab } from './EventTab';

/** The tab of the director's works. */
const TYPE_ZUOPING = 2;

/** Scripts can be searched more often during the event: a poster, and the way there. */
export class ActivityJuBenKH extends EventTab<activity.ZhuTiHuoDong_JBKHUI> {
  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { general } = app.uiRoot;
    view.lab_more.text = `+${Template.getConfigTempById(1).zt_lbpd_give}`;
    this.showTimeLeft(view.lab_remain_time);
    scope.click(view.btn_go, () =>
      general.open(PageDef.DIRECTOR_MAIN_PAGE, (page) => {
        page.setData(TYPE_ZUOPING);
        this.page.close();
      }),
    );
  }
}
