/*
 * Takes a title for the new film and sends it with the number of the chosen offer. setData has to
 * come before onOpen, because the opening looks up the titles, the fee and the poster by the
 * script's id. From then on the input field holds the title: typing and the button for the next
 * one both redraw the poster from it, and shoot reads it back from there.
 */
import type { PaiShe_JBGMUI } from '../../../../ui';
import { TITLE_REFUSED } from '../../../../hanlder/results';
import { L } from '../../../../utils/L';
import { LONGEST_TITLE, scriptFee } from '../../../data/film/filmRules';
import { guideSteps } from '../../../data/guide/guideSteps';
import { item } from '../../../data/item';
import { posterTitle } from '../../../data/film/posterTitle';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_DOLLAR } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import { textIn } from '../../component/NameInput';
import { posterOf } from '../../component/scriptCard';
import { showPrice } from '../../component/showPrice';
import { CommonShowEff } from '../common/CommonShowEff';

const { GUID_TYPE_10 } = guideSteps;

/** Tips: the title is too long, or not decent. */
const TOO_LONG = 80;
const REFUSED = 81;

/** Lets the player give the film a title, and pay for its script. */
export class FilmScriptChangeName extends Page<PaiShe_JBGMUI> {
  protected override scene = 'PaiShe_JBGMUI' as const;
  protected override _asset = [atlas('paishe')];
  protected override _needsData = true;

  private script = 0;
  /** Its place among the offers, from 1. */
  private offer = 0;
  /** The titles that the script comes with, and which of them was shown last. */
  private titles: string[] = [];
  private title = 0;
  private cost = 0;

  setData(script: number, offer: number, title: string): void {
    this.script = script;
    this.offer = offer;
    this.show(title);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, _app: app } = this;
    const { texIn_FilmNName: input, image_select, btn_freshen, btn_PaiShe, btn_JuBenXiangQing, btn_close, img_JuBen } = this.view;
    btn_JuBenXiangQing.visible = btn_close.visible = image_select.visible = false;
    scope.after(500, () => (btn_close.visible = true));
    const row = Template.getJubenTempById(this.script);
    if (row) {
      // One column holds all titles, parted by bars: "A|B" gives two.
      this.titles = row.name.split('|');
      this.cost = scriptFee(row, this.player.GetCurJieQu());
      img_JuBen.skin = posterOf(app, row);
    }
    scope.on(input, 'focus', () => (image_select.visible = true));
    scope.on(input, 'blur', () => (image_select.visible = false));
    scope.on(input, 'change', () => this.letter());
    scope.click(btn_freshen, () => this.nextTitle());
    scope.click(btn_PaiShe, () => this.shoot());
    // The price is shown against what the player owns, so it is drawn again when the dollars
    // change while the page is open.
    scope.slot(app.player, PLAYERDATA_INT_DOLLAR, () => this.showCost());
    scope.result(TITLE_REFUSED, () => app.uiRoot.topUnder.showTipById(REFUSED));
    this.showCost();
  }

  private show(title: string): void {
    this.view.texIn_FilmNName.text = title;
    this.letter();
  }

  /** The title stands on the poster while it is being typed. */
  private letter(): void {
    this.view.label_JuBen_Name.text = posterTitle(this.view.texIn_FilmNName.text);
  }

  private nextTitle(): void {
    // Wraps around: with three titles the index runs 0, 1, 2, 0. It starts at 0 whatever title
    // setData has shown, so the first tap brings the second of the list.
    this.title = (this.title + 1) % this.titles.length;
    this.show(this.titles[this.title]);
  }

  private get canPay(): boolean {
    return this.player.GetDollar() >= this.cost;
  }

  private showCost(): void {
    showPrice(this.view.label_coseMoney, this.cost, this.player.GetDollar());
  }

  /**
   * Checks the title before the money, and sends nothing unless both will do. A title of blanks
   * counts as none, but blanks around a title are sent along and count towards its length. Exactly
   * LONGEST_TITLE characters still pass, and so does a player who owns just the fee.
   */
  private shoot(): void {
    const { filmMgr, uiRoot, network, guideMgr } = this._app;
    const { texIn_FilmNName: input, btn_PaiShe } = this.view;
    const title = textIn(this._app, input);
    if (title === undefined) return this.letter();
    if (!title.trim()) return uiRoot.topUnder.showTip(L.GetLang(221));
    if (title.length > LONGEST_TITLE) return uiRoot.topUnder.showTipById(TOO_LONG);
    if (!this.canPay) return filmMgr.canGetFreeMoney();
    const { player } = this;
    // The money effect and the closing wait in the last callback, so a refused title leaves the
    // page open for another try.
    const isSent = this.scope.request(
      () => network.call_film_scenario(this.offer, title),
      () => player.GetFilmState(),
      () => {
        uiRoot.top.moneyCommonEffect([item.dollars, this.cost], CommonShowEff.TYPE_USE_MONEY, btn_PaiShe);
        this.close();
      },
    );
    // The guide moves on only when the request has really gone out; otherwise its step would be
    // over with no film begun.
    if (isSent && guideMgr.yindao_id === GUID_TYPE_10) guideMgr.addYinDao();
  }
}
