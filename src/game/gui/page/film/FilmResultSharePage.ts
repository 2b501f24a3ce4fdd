/*
 * Tells how much sharing has added to a film: setData fills in the percentage and the profit,
 * while onOpen handles the timing. The contents stay hidden from init until PAUSE has passed after
 * opening. The result page stays underneath and is closed together with this one, when the money
 * effect starts from the profit shown.
 */
import type { PaiShe_FXUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { Page } from '../../base/Page';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';

const PAUSE = 500;

/** How much more a film brings because the player has told others about it. */
export class FilmResultSharePage extends Page<PaiShe_FXUI> {
  protected override scene = 'PaiShe_FXUI' as const;
  protected override _needsData = true;

  override init(): void {
    super.init();
    const { view } = this;
    view.box_0.visible = view.btn_close.visible = view.txt_close.visible = false;
  }

  /** Takes the extra percent and the whole profit. */
  setData(paid: readonly number[]): void {
    // An empty list leaves both labels as they are.
    if (!paid.length) return;
    const [percent, profit] = paid.map(Math.trunc);
    // The film's own profit counts as 100, so an extra 50 reads 150%.
    this.view.lab_typer.text = L.GetLang(220) + HtmlFormat.addHtmlColor(`${100 + percent}%`, TeaStyle.COLOR_GREEN);
    this.view.txt_num.text = EnumToString.sampleNum(profit);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    scope.after(PAUSE, () => (view.box_0.visible = view.btn_close.visible = view.txt_close.visible = true));
    scope.add(() => {
      app.uiRoot.top.moneyCommonEffect([item.dollars, 1], CommonShowEff.TYPE_GET_MONEY, view.txt_num);
      app.uiRoot.general.close(PageDef.FILM_RESULT_PAGE);
    });
  }
}
