/*
 * Lets the player fill the places of a gig with stars and send them off. After setData has made an
 * empty line-up, each change goes through draw(): the picker's choice by way of setSendData, the
 * automatic one from autoFill. draw() keeps two lists in step by place, who goes and who is merely
 * suggested. start() sends only a full line-up, and the page closes once its slot reports that the
 * gig runs.
 */
import type { TongGao_JQUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { item } from '../../../data/item';
import { fitsGig, GIG_RUNS } from '../../../data/publicity/publicityRules';
import { Template, type Row } from '../../../data/Template';
import { BAG_TYPE_CAILIAO } from '../../../object/ItemField';
import { PLAYERDATA_INT_TONG_GAO_STATE } from '../../../object/PlayerDataField';
import type { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { showRow } from '../../component/showRow';
import { slideIn } from '../../component/slideIn';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { boardOf } from './boardOf';

/** Pixels from one place to the next. */
const STEP = 136;
/** How wide all places may be. */
const WIDE = 616;
/** How wide the wishes may be. */
const WISHES = 485;
/** Room between two wishes. */
const GAP = 60;
/** Texts of what a gig may ask for, by the value in its row. */
const SEXES = [2, 3] as const;
const COUNTRIES = [21, 494, 495] as const;
const AGES = [148, 149] as const;
const ACTINGS = [146, 147] as const;
const ANYBODY = 496;

const EMPTY_PLACE = 123;
const NO_INVITATION = 124;
const NOBODY_FITS = 126;
const ALL_FULL = 127;
const TOO_FEW = 946;
const GO = 947;
const NOT_SIGNED = 948;

/** Puts stars into the places of a gig, and sends them off. */
export class StarTellRecivePage extends Page<TongGao_JQUI> {
  protected override scene = 'TongGao_JQUI' as const;
  protected override _asset = [atlas('tonggao')];
  protected override _needsData = true;

  private slot = 0;
  private gig!: Row<'tb_tonggao'>;
  /** Who goes, by place; 0 for nobody yet. */
  private sent: number[] = [];
  /** Who could go if they were signed, by place. */
  private suggested: number[] = [];

  setData(slot: number, id: number): void {
    this.slot = slot;
    this.gig = Template.getTonggaoTempById(id)!;
    // One entry per place: gig.star is the number of places, while gig.stars is the rating drawn
    // as pips.
    this.sent = new Array<number>(this.gig.star).fill(0);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app, gig, places } = this;
    const { starMgr, itemMgr } = app;
    const { player } = this;
    view.lab_name.text = gig.name;
    view.lab_time.text = Sync.getTimeShortStr11(gig.time);
    view.img_poster.skin = `${Path.ui}tonggao/${gig.posters}.jpg`;
    const pips = numbered(view, 'img_star_');
    for (const pip of pips) pip.skin = starMgr.getskinByTonggaostar(gig.stars);
    showRow(pips, gig.stars);
    this.showWishes();
    numbered(view, 'view_star_').forEach((place, index) => {
      place.visible = index < gig.star;
      // Centres the row of places. With 3 of them it starts at (616 - 408 + 46) / 2 = 127, and the
      // others follow at 263 and 399.
      place.x = (WIDE - STEP * gig.star + 46) / 2 + STEP * index;
    });
    // Passes the current line-up itself, so no place counts as changed and the opening plays no
    // effect.
    this.draw(this.sent);
    const held = itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.gigInvitation);
    view.lab_invite.text = `${held}/1`;
    view.lab_invite.color = TeaStyle.price(held > 0);

    const parts = [view.box_tonggao, view.box_tiaojian, view.box_require, view.box_send, view.box_addsend, view.box_time];
    // Each part comes in from 720 pixels to the left, 80 ms after the one before it, so the sixth
    // starts at 400 ms.
    parts.forEach((part, index) => slideIn(scope, [part], { from: part.x - 720, to: part.x, delay: 80 * index, duration: 200 }));
    // The gig runs: nothing more to ask.
    scope.until(
      player,
      [0, 1].map((slot) => PLAYERDATA_INT_TONG_GAO_STATE + slot),
      () => player.GetTongGaoState(this.slot) === GIG_RUNS,
      () => this.close(),
    );
    places.forEach((place, index) => scope.tap(place.btn_add, () => this.toSelectPage(index)));
    scope.click(view.btn_auto, () => this.autoFill());
    scope.click(view.btn_send, () => this.start());
  }

  /** The player's stars who suit the gig, the best first. */
  get fitting(): Star[] {
    return this._app.starMgr.starList.filter(({ starTemp }) => starTemp && fitsGig(this.gig, starTemp));
  }

  /** Takes who was chosen, by place. */
  setSendData(chosen: readonly number[]): void {
    this.draw(chosen);
  }

  private get places() {
    return numbered(this.view, 'view_star_').slice(0, this.gig.star);
  }

  private showWishes(): void {
    const { view, gig } = this;
    const wishes = [
      [view.lab_sex, SEXES, gig.sex],
      [view.lab_country, COUNTRIES, gig.country],
      [view.lab_age, AGES, gig.age],
      [view.lab_type, ACTINGS, gig.type],
    ] as const;
    // Values count from 1 and 0 means no wish: a sex of 2 takes SEXES[1], text 3. The texts must
    // be set before the widths are read below.
    for (const [label, texts, value] of wishes) {
      label.visible = !!value;
      if (value) label.text = L.GetLang(texts[value - 1]);
    }
    const shown = wishes.map(([label]) => label).filter(({ visible }) => visible);
    if (!shown.length) {
      // Without any wish the age label is borrowed for one general text.
      Object.assign(view.lab_age, { visible: true, text: L.GetLang(ANYBODY), x: 190 });
      return;
    }
    // The sum starts at -GAP because there is one gap fewer than labels. Widths of 100 and 80 give
    // 240, so the first label stands at 122.5 and the second at 282.5.
    let x = (WISHES - shown.reduce((sum, { width }) => sum + width + GAP, -GAP)) / 2;
    for (const label of shown) {
      label.x = x;
      x += label.width + GAP;
    }
  }

  /** Shows who goes. Where all of the player's who suit are too few, others are suggested whom scouts could find. */
  private draw(chosen: readonly number[], suggest = chosen.some(Boolean) && chosen.includes(0) && chosen.filter(Boolean).length >= this.fitting.length): void {
    const { scope, places, sent, _app: app, gig } = this;
    const signed = new Set(app.starMgr.starList.map(({ starId }) => starId));
    // Unless told otherwise, suggestions need somebody chosen, a free place, and no fitting star
    // left over. With 3 places and 2 fitting stars, both chosen, the third place gets one; with 4
    // fitting stars it stays empty.
    const others = suggest
      ? app.starMgr
          .allStars()
          .filter(({ id, temp }) => !signed.has(id) && fitsGig(gig, temp))
          .map(({ id }) => id)
      : [];
    // Each suggestion is taken off the list, so nobody is suggested for two places. Filled places
    // get 0, and so do free ones when the list runs out.
    this.suggested = chosen.map((star) => (star ? 0 : (others.shift() ?? 0)));
    places.forEach((place, index) => {
      const star = Template.getStarTempById(chosen[index] || this.suggested[index]);
      place.img_icon.visible = place.img_quality.visible = !!star;
      place.img_add.visible = !star;
      place.img_find.visible = this.suggested[index] > 0;
      if (star) {
        place.img_icon.skin = `${Path.icon}${star.icon}.png`;
        place.img_quality.skin = app.starMgr.getQualityBystarNum(star.stars);
      }
      // Here sent is still the line-up from before this call, so the effect plays only where a
      // star is new to its place. Suggestions never play it.
      if (!chosen[index] || chosen[index] === sent[index]) return;
      place.box_eff.visible = true;
      place.ani1.play();
      scope.after(700, () => (place.box_eff.visible = false));
    });
    // Keeps a copy, so later changes to the caller's array cannot reach the line-up. Suggested
    // stars are not part of it, and their places still count as empty for start().
    this.sent = [...chosen];
  }

  private toSelectPage(place: number): void {
    const { general } = this._app.uiRoot;
    // A suggested star is not among the player's own, so a tap on it leads towards finding stars
    // instead of the picker. The picker itself gets the whole line-up, not just the tapped place.
    if (this.suggested[place]) this.guideToStarLook(L.GetLang(NOT_SIGNED));
    else if (!this.fitting.length) this.guideToStarLook(Template.getPhb_goodTempById(NOBODY_FITS)?.word ?? '');
    else general.open(PageDef.STAR_TELL_CHOOSE_STAR_PAGE, (page) => page.setData(this.sent), { previous: this.view });
  }

  private guideToStarLook(text: string): void {
    const { uiRoot } = this._app;
    uiRoot.alert(text, () => uiRoot.general.open(PageDef.STAR_LOOK_MAIN_PAGE), L.GetLang(GO));
  }

  private autoFill(): void {
    const { fitting, gig, sent, scope } = this;
    // Takes the fitting stars in their order and pads with 0: ids 7 and 9 for 3 places give 7, 9,
    // 0.
    const best = Array.from({ length: gig.star }, (_, place) => fitting[place]?.starId ?? 0);
    // Must be worked out before draw() replaces the line-up. When stars move in, the message waits
    // 300 ms instead of 1, which leaves their effect a moment to be seen.
    const changes = best.some((star, place) => star && star !== sent[place]);
    if (fitting.length < gig.star) scope.after(changes ? 300 : 1, () => this.guideToStarLook(L.GetLang(TOO_FEW)));
    else if (!sent.includes(0)) this._app.uiRoot.topUnder.showTipById(ALL_FULL);
    // Also runs when the places were full already, so a line-up picked by hand can give way to the
    // first fitting stars. Suggestions are asked for outright because the default in draw() gives
    // none when nobody is chosen, as happens without a single fitting star.
    this.draw(best, fitting.length < gig.star);
  }

  private start(): void {
    const { scope, view, slot, sent, _app: app } = this;
    const { uiRoot, itemMgr, network } = app;
    // Disabled before the checks, so refused clicks wait out the 800 ms as well and quick clicks
    // cannot send the stars twice.
    view.btn_send.disabled = true;
    scope.after(800, () => (view.btn_send.disabled = false));
    if (sent.includes(0)) return uiRoot.topUnder.showTipById(EMPTY_PLACE);
    if (itemMgr.getItemCount(BAG_TYPE_CAILIAO, item.gigInvitation) < 1) return uiRoot.topUnder.showTipById(NO_INVITATION);
    // The ids go out as one text with a leading space and a comma after each: 7 and 9 become "
    // 7,9,". Closing is left to the watcher set up in onOpen.
    if (!scope.pay(() => network.call_start_tonggao(slot, ` ${sent.map((star) => `${star},`).join('')}`))) return;
    uiRoot.top.moneyCommonEffect([item.gigInvitation, 1], CommonShowEff.TYPE_USE_MONEY, view.btn_send);
    // Does nothing when the board is not the current tab.
    boardOf(app)?.setType('change', slot);
  }
}
