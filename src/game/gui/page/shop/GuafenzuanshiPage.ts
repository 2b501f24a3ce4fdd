/*
 * Shows one of three states, which showState derives from the day's hit count and the award bit,
 * and redraws when the player's data changes. A timer refreshes the number of people each second.
 * A successful claim opens the page with the amount, passing this view along as the previous one.
 */
import type { activity } from '../../../../ui';
import { DIAMONDS_SHARED } from '../../../../hanlder/results';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { nextEvening } from '../../../data/career/careerRules';
import { Template } from '../../../data/Template';
import { BIT_GUAFEN_AWARD, PLAYERDATA_INT_BYTE5 } from '../../../object/PlayerDataField';
import { Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { tellWinners } from './winners';

const [RULE, HIT, ALREADY, PEOPLE] = [279, 280, 281, 282] as const;
const HOUR = 3600;

/** Shares out diamonds among those who had a hit today. */
export class GuafenzuanshiPage extends Page<activity.GuaFenZuanShiUI> {
  protected override scene = 'activity.GuaFenZuanShiUI' as const;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player, network, uiRoot, filmMgr } = app;
    tellWinners(scope, view);
    view.lb_title.text = L.GetLang(RULE, HtmlFormat.addHtmlColor(L.GetLang(HIT), TeaStyle.COLOR_ORANGE));
    scope.every(1000, () => this.showCount());
    this.showCount();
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

  /** More come with every hour of the game's day. */
  private showCount(): void {
    const now = this._app.sync.serverTimeBys;
    // Taking the time left until the next evening from a whole day gives the seconds since the
    // last one. With 20 hours left, 4 have passed, so the number is base + 4 * step; a part of an
    // hour adds nothing.
    const since = Sync.DAY_SECONDS - (nextEvening(now) - now);
    const [base, step] = Template.getConfigTempById(1).zuojia;
    this.view.lb_guafenInfo.text = L.GetLang(ALREADY) + (base + Math.max(0, Math.floor(since / HOUR)) * step) + L.GetLang(PEOPLE);
  }

  /**
   * Exactly one of the three parts is visible. Without a hit the award bit does not matter, and a
   * missing player counts as having no hit.
   */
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
