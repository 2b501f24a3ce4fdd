import type { Tips_2UI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { someLine } from '../../../data/film/filmNews';
import { guideSteps } from '../../../data/guide/guideSteps';
import { item } from '../../../data/item';
import { PLAYERDATA_INT_BYTE1 } from '../../../object/PlayerDataField';
import { atlas } from '../../base/Page';
import { TyperPage } from '../../base/TyperPage';
import { appear } from '../../component/appear';
import { TextFieldU } from '../../component/TextFieldU';
import { CommonShowEff } from '../common/CommonShowEff';

const { GUID_TYPE_FILM_STAR } = guideSteps;
/** Milliseconds until somebody comes and speaks. */
const PAUSE = 500;

/** What is said: before a new film, and when it comes too late for the ranking of the day. */
const WORDS = {
  0: { line: () => someLine(18) || L.GetLang(176), button: 177 },
  2: { line: () => L.GetLang(179, HtmlFormat.addHtmlColor(L.GetLang(180), TeaStyle.COLOR_RED)), button: 181 },
} as const;

/** The small dialog with which a new film begins: it spends one film card. */
export class FilmEntrancePage extends TyperPage<Tips_2UI> {
  protected override scene = 'Tips_2UI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _isTweenOpen = false;
  protected override _isClick_black = true;

  private filmState: keyof typeof WORDS = 0;

  override init(): void {
    super.init();
    const { lab_max, lab_limit, btn_check, btn_go } = this.view;
    // Other dialogs of this scene have more to say.
    for (const part of [lab_max, lab_limit, btn_check, btn_go]) part.visible = false;
  }

  /** 0 for a new film, 2 to warn that it counts no more today. */
  setData(mode: keyof typeof WORDS): void {
    this.filmState = mode;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, _app: app } = this;
    const { btn_sure, btn_close, image_type, txt_cost, image_avacom, box_lable } = this.view;
    image_type.skin = `ui/icon/item_${item.filmCard}.png`;
    txt_cost.text = '1';
    for (const part of [btn_close, btn_sure, image_avacom, box_lable]) part.visible = false;
    scope.after(PAUSE, () => this.speak());
    scope.click(btn_sure, () => this.spendCard());
    // The server moves the film on; the film manager then opens the next page.
    scope.slot(app.player, PLAYERDATA_INT_BYTE1, () => this.close());
  }

  /** From now on a film counts again. */
  override newDay(): void {
    super.newDay();
    if (!this.filmState) return;
    this.filmState = 0;
    this.speak();
  }

  /** A tap that comes too early must not end what the tutorial begins here. */
  override onBlackSpriteClick(): void {
    if (this._app.guideMgr.is_over) super.onBlackSpriteClick();
  }

  private speak(): void {
    const { scope } = this;
    const { btn_sure, btn_close, image_avacom, box_lable, lab_typer } = this.view;
    const { line, button } = WORDS[this.filmState];
    btn_close.visible = true;
    btn_sure.label = L.GetLang(button);
    appear(scope, btn_sure, { ease: 'sineOut' });
    for (const part of [image_avacom, box_lable]) appear(scope, part);
    TextFieldU.setHtmlText(lab_typer, this.filmState ? line() : '');
    if (!this.filmState) this.typerTxt(line());
  }

  private spendCard(): void {
    const { uiRoot, network, guideMgr } = this._app;
    const { player } = this;
    const isSent = this.scope.request(
      () => network.call_film_ready(),
      () => player.GetFilmState(),
      () => uiRoot.top.moneyCommonEffect([item.filmCard, 1], CommonShowEff.TYPE_USE_MONEY, this.view.btn_sure),
    );
    if (isSent && guideMgr.yindao_id === GUID_TYPE_FILM_STAR) guideMgr.addYinDao();
  }
}
