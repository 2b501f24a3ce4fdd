import type { activity } from '../../../../ui';
import { DIAMONDS_SHARED } from '../../../../hanlder/results';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template } from '../../../data/Template';
import { BIT_GUAFEN_AWARD, PLAYERDATA_INT_BYTE5 } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { tellWinners } from './winners';

const [RULE, HIT, ALREADY, PEOPLE] = [279, 280, 281, 282] as const;
const EVENING = '2100';
const HOUR = 3600;

/** Shares out diamonds among those who had a hit today. */
export class GuafenzuanshiPage extends Page<activity.GuaFenZuanShiUI> {
  protected override scene = 'activity.GuaFenZuanShiUI' as const;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player, network, uiRoot, filmMgr, sync } = app;
    tellWinners(scope, view);
    view.lb_title.text = L.GetLang(RULE, HtmlFormat.addHtmlColor(L.GetLang(HIT), TeaStyle.COLOR_ORANGE));
    const turn = Sync.getDaySomeTimeString(EVENING, sync.serverTimeBys);
    const since = sync.serverTimeBys - (sync.serverTimeBys > turn ? turn : turn - Sync.DAY_SECONDS);
    const [base, step] = Template.getConfigTempById(1).zuojia;
    view.lb_guafenInfo.text = L.GetLang(ALREADY) + (base + Math.floor(since / HOUR) * step) + L.GetLang(PEOPLE);
    scope.slot(player, PLAYERDATA_INT_BYTE5, () => this.showState());
    scope.mark(BIT_GUAFEN_AWARD, () => this.showState());
    this.showState();
    scope.click(view.btn_guafen, () => scope.take(() => network.call_fuli_lingqu(0, 0)));
    scope.click(view.btn_paishe, () => {
      this.close();
      filmMgr.shoot();
    });
    scope.result(DIAMONDS_SHARED, (goods) => {
      if (goods) uiRoot.general.open(PageDef.GUAFENZUANSHIHD_PAGE, (page) => page.setData(goods[1]), { previous: view });
    });
  }

  private showState(): void {
    const { box_paishe, btn_guafen, img_yiguafen } = this.view;
    const { player } = this._app;
    const hit = (player?.GetTodayDaMaiCount() ?? 0) > 0;
    const taken = player?.GetPlayerBit(BIT_GUAFEN_AWARD) ?? false;
    box_paishe.visible = !hit;
    btn_guafen.visible = hit && !taken;
    img_yiguafen.visible = hit && taken;
  }
}
