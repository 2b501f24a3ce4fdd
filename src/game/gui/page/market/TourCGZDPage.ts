/*
 * Runs a contest for a venue: it shows the holder's stars and score, lets the player fill a
 * line-up, and sends the attack. setdata resets the state for a target. Both ways of filling the
 * line-up, by single places or all at once, end in updateUI, which redraws the places and the
 * scores. The line-up array is shared with the page that chooses stars, which writes into its
 * entries. The answer to an attack arrives in onOptHandler1 and leads to the battle or explains a
 * refusal.
 */
import { VENUE_CONTESTED } from '../../../../hanlder/results';
import type { ShiChangBu2_CGZDUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { contestCost } from '../../../data/market/marketRules';
import { Template } from '../../../data/Template';
import type { LineUpEntry, TourAttackResult, TourGymInfo } from '../../../data/market/tourRecords';
import { ItemMgr } from '../../../managers/ItemMgr';
import { MarketMgr } from '../../../managers/MarketMgr';
import { PLAYERDATA_INT_BYTE17 } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { headOf, showPlayerHead } from '../../component/playerHead';
import { sexSign, showVip } from '../../component/playerRow';
import { showRow } from '../../component/showRow';
import { slideIn } from '../../component/slideIn';
import { showStarPlace } from '../../component/starPlace';
import { StarTalentAddPage } from '../../component/StarTalentAddPage';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { needTickets } from './needTickets';
import { attemptsLeft, tourPurses } from './tourPurses';

/**
 * Line-ups are built this long whatever the venue's limit is, so that a place can be looked up by
 * its index.
 */
const PLACES = 5;
const HELD_SCORE = 1072;
const OWN_SCORE = 1073;
const MORE_STARS = 1074;
const FUND = 1075;
const NOBODY = 1076;
const NOT_SIGNED = 948;
const GO = 947;
/** The second tab of the funds is that of the stars. */
const STAR_FUND = 1;
/** Tips: nobody is free, and why a venue can't be contested. */
const NO_STAR = 126;
/**
 * Keyed by the opt_type of the answer. An accepted contest has 0 and needs no tip.
 */
const refusals = { 1: 281, 2: 282, 3: 283, 4: 284 };
/** Where talents are announced: below both sides. */
const BANNER = 1050;
/** A second tap on the button means the same contest. */
const PAUSE = 1000;

/**
 * Makes a new entry each time. Entries are changed in place, so a shared one would put the same
 * star into all empty places.
 */
const nobody = (): LineUpEntry => ({ id: 0, score: 0 });

/** A contest for a venue: the stars who perform there, and those who shall. */
export class TourCGZDPage extends Page<ShiChangBu2_CGZDUI> {
  protected override scene = 'ShiChangBu2_CGZDUI' as const;
  protected override _asset = [atlas('shichangbu')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private _t_info: TourGymInfo | undefined;
  private _limit = PLACES;
  /**
   * An empty place stays in the array with id 0, so that the others keep their index.
   */
  private _sendArraym: LineUpEntry[] = [];
  /** Ids as they were shown last: those that are new flash, and tell of their talents. */
  private shown: number[] = [];
  /** Stars who aren't signed yet, in the places for which nobody is free. */
  private suggested: number[] = [];
  /**
   * The player's stars who aren't on tour, with their scores. The button that fills the line-up
   * takes them from the front.
   */
  private _canSendStar: LineUpEntry[] = [];
  private talentPage: StarTalentAddPage | undefined;

  /**
   * Also called while the page is open, with the record that came with a refusal. It therefore
   * replaces the line-up and the free stars along with the target.
   */
  setdata(target?: TourGymInfo): void {
    const venue = target && Template.getXhycTempById(target.id);
    if (!venue) return this.close();
    const { _app: app } = this;
    const { starMgr, marketMgr } = app;
    const stars = starMgr.starList.filter(({ index }) => !starMgr.IsStarTour(index));
    // The scores are matched to the stars by position below, so the list must not be sorted or
    // filtered in between.
    const scores = marketMgr.calcStarScore(stars, true, (_, value) => value);
    this._t_info = target;
    this._limit = venue.star_limit;
    this._canSendStar = stars.map(({ starId }, place) => ({ id: starId, score: scores[place] }));
    this._sendArraym = Array.from({ length: PLACES }, nobody);
    this.shown = [];
    this.iniTargetStar(target);
    this.updateUI(false);
    this.updataCount();
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    tourPurses(app, scope, view);
    scope.slot(app.player, PLAYERDATA_INT_BYTE17, () => this.updataCount());
    scope.on(app.itemMgr, ItemMgr.CHANGED, () => this.updataCount());
    scope.result(VENUE_CONTESTED, (result) => result && this.onOptHandler1(result));
    scope.click(view.btn_send, () => this.oneKeySend());
    scope.click(view.btn_fight, () => this.fight());
    numbered(view, 'view_m_').forEach((place, index) => scope.click(place, () => this.toChooseStar(index)));
    // Looks the banner up when it runs, because updateUI may have replaced it several times by
    // then.
    scope.add(() => this.talentPage?.close());
    this.openeff();
  }

  private openeff(): void {
    const { scope, view } = this;
    const blocks = [view.box_t_title, view.box_t_info, view.box_t_stars, view.box_m_title, view.box_m_score, view.box_m_stars, view.lab_end_time];
    slideIn(scope, blocks, { from: -view.width, delay: 50, step: 50, duration: 150 });
    // The seventh block sets off at 50 + 6 * 50 = 350, just as the buttons begin to appear.
    for (const button of [view.btn_fight, view.btn_send]) appear(scope, button, { delay: 350, duration: 200 });
    scope.after(425, () => (view.btn_close.visible = true));
  }

  // ---- Both sides ---------------------------------------------------------------------------------------------------------

  private iniTargetStar(target: TourGymInfo): void {
    const { view } = this;
    // setdata has made sure that the template exists before it calls this.
    const { gym_name, session } = Template.getXhycTempById(target.id)!;
    view.lab_t_title.text = `${gym_name}·${session}`;
    showPlayerHead(view.img_t_head, headOf(target));
    // Sex and level may be missing from the record. The sign is then hidden and the level left
    // blank, instead of showing a default as if it were known.
    view.img_t_sex.visible = target.sex !== undefined;
    view.img_t_sex.skin = sexSign(target.sex ?? 0);
    view.lab_t_lv.text = target.lv === undefined ? '' : `LV${target.lv}`;
    view.lab_t_name.text = EnumToString.getPlayerName(target.name);
    showVip(view.box_vip_t, view.clip_vip_t, target.vip, view.lab_t_name);
    const places = numbered(view, 'view_t_');
    places.forEach((place, index) => showStarPlace(place, target.star_info[index]?.id ?? 0));
    showRow(places, target.star_info.length);
  }

  /** Shows the line-up, and announces the talents of who is new in it. After a tap on the button that fills it, of all. */
  updateUI(oneKey: boolean): void {
    const { view, shown, _limit: limit, _app: app } = this;
    const { starMgr } = app;
    const ids = this._sendArraym.map(({ id }) => id);
    // Empty places have id 0 and don't count as new.
    const fresh = ids.filter((id) => id && !shown.includes(id));
    // The button announces the whole line-up, but only if somebody in it is new. Tapping it twice
    // with the same stars gives an empty list the second time, and no banner.
    const talents = starMgr.getStarTalentShowData(fresh.length && oneKey ? ids : fresh);
    if (talents.ids.length) {
      // The former banner goes first, or the two would lie over each other.
      this.talentPage?.close();
      this.talentPage = view.addChild(Object.assign(new StarTalentAddPage(app, talents), { y: BANNER }));
    }
    const others = oneKey ? starMgr.getstarListById(false).map(({ id }) => id) : [];
    // Each empty place takes the next unsigned star. Ids 7, 0, 0 with 11 and 12 on offer give 0,
    // 11, 12; once the offer runs out, the rest stay 0. Without the button there are no
    // suggestions at all.
    this.suggested = ids.map((id) => (id ? 0 : (others.shift() ?? 0)));
    const places = numbered(view, 'view_m_');
    places.forEach((place, index) => {
      showStarPlace(place, ids[index] || this.suggested[index]);
      place.img_mask.visible = !!this.suggested[index];
      // Compared place by place, so a star who has moved to another place flashes too, though the
      // talents aren't announced again.
      if (ids[index] && ids[index] !== shown[index]) place.ani1.play();
    });
    showRow(places, limit);
    // Replaced only now, because the comparisons above need the former ids.
    this.shown = ids;
    this.showScores();
  }

  private get score(): number {
    return this._sendArraym.reduce((sum, { score }) => sum + score, 0);
  }

  private showScores(): void {
    const { view, score } = this;
    const theirs = this._t_info?.score ?? 0;
    view.lab_m_score.text = L.GetLang(OWN_SCORE) + EnumToString.sampleNum(score);
    // Only a higher score counts as ahead; an equal one doesn't, in keeping with the result page,
    // where a tie is lost.
    view.lab_t_score.text = L.GetLang(HELD_SCORE) + HtmlFormat.addHtmlColor(EnumToString.sampleNum(theirs), TeaStyle.verdict(score > theirs));
  }

  /**
   * Worked out at each use, so that it follows the player's count of contests while the page stays
   * open.
   */
  private get cost(): number {
    return contestCost(this.player.GetTourCount());
  }

  private updataCount(): void {
    const { view, cost } = this;
    const { tickets } = this._app.marketMgr;
    view.lab_cost.text = `${tickets}/${cost}`;
    view.lab_cost.color = TeaStyle.price(tickets >= cost);
  }

  // ---- What the player does -----------------------------------------------------------------------------------------------

  private toChooseStar(place: number): void {
    const { uiRoot } = this._app;
    // A suggested star is only drawn in the place and isn't part of the line-up, so the tap offers
    // the way to signing instead of the choice.
    if (this.suggested[place]) uiRoot.alert(L.GetLang(NOT_SIGNED), () => void uiRoot.general.open(PageDef.STAR_LOOK_MAIN_PAGE), L.GetLang(GO));
    else {
      const choose = PageDef.MARKET_TOUR_CGZD_CHOOSE_STAR_PAGE;
      // Hands over the line-up itself and not a copy. The ticks are written into its entries, so
      // nothing has to be returned and a redraw is enough afterwards.
      uiRoot.general.open(choose, (page) => page.setdata(this._sendArraym, this._canSendStar, this._limit), {
        // This page may have closed in the meantime, and then there is nothing left to redraw.
        closed: () => this.scope.open && this.updateUI(false),
        previous: this.view,
      });
    }
  }

  private oneKeySend(): void {
    const { uiRoot } = this._app;
    const free = this._canSendStar.slice(0, this._limit);
    // The entries are copied because the choosing page writes into the line-up, and would
    // otherwise change the free stars as well. With 2 free stars and a limit of 3, this gives 2
    // copies and 3 empty entries.
    this._sendArraym = Array.from({ length: PLACES }, (_, place) => ({ ...(free[place] ?? nobody()) }));
    this.updateUI(true);
    // Asked after the line-up is drawn. With nobody free the way leads to the stars, with too few
    // to the fund; a line-up that reaches the limit raises no question.
    if (!free.length) uiRoot.alert(Template.getPhb_goodTempById(NO_STAR)!.word, () => void uiRoot.general.open(PageDef.STAR_LOOK_MAIN_PAGE), L.GetLang(GO));
    else if (free.length < this._limit) {
      uiRoot.alert(L.GetLang(MORE_STARS), () => void uiRoot.general.open(PageDef.LICAIJIJIN_PAGE, (page) => page.setSelectHander(STAR_FUND)), L.GetLang(FUND));
    }
  }

  private fight(): void {
    const { _app: app, _t_info: target, scope } = this;
    // Empty places are left out of the request, so it doesn't tell which place a star had.
    const stars = this._sendArraym.filter(({ id }) => id);
    if (!stars.length) return app.uiRoot.topUnder.showTip(L.GetLang(NOBODY));
    // The first condition that fails ends the attempt: stars first, then tickets, then attempts.
    // An attack is only sent when all three are met.
    if (!needTickets(app, this.cost)) return;
    if (attemptsLeft(app) < 1) return void app.uiRoot.general.open(PageDef.MARKET_TOUR_BUY_TIMES_PAGE);
    if (target) scope.pay(() => app.network.call_tour_attack(target.id, target.guid, JSON.stringify(stars)), PAUSE);
  }

  private onOptHandler1(result: TourAttackResult): void {
    const { view, _app: app } = this;
    const { uiRoot, marketMgr, sync } = app;
    if (result.opt_type === 0) {
      // The contest is counted already.
      const cost = contestCost(this.player.GetTourCount() - 1);
      // The price shown is the one for the contest just begun: if the count is now 4, that is the
      // cost at 3.
      uiRoot.top.moneyCommonEffect([item.marketTicket, cost], CommonShowEff.TYPE_USE_MONEY, view.btn_fight);
      uiRoot.general.open(PageDef.MARKET_NEW_BATTLE, (page) => page.setData(result, MarketMgr.BUTTEL_TYPE_CGZD));
      return this.close();
    }
    // After a refusal the tour list is asked for again, since what this page was opened with may
    // be out of date.
    marketMgr.sendUpdateTourList();
    // Only refusal 4 has a time to tell. A protection that has run out meanwhile gives 0 and not a
    // negative time.
    const left = result.opt_type === 4 ? Sync.getTimeShortStr9(Math.max(0, result.t_info.protect_time - sync.serverTimeBys)) : '';
    uiRoot.topUnder.showTipById(refusals[result.opt_type], left);
    // Refusal 2 ends the contest, and 3 starts over with the record from the answer and an empty
    // line-up. After 1 and 4 the page stays as it is.
    if (result.opt_type === 2) this.close();
    if (result.opt_type === 3) this.setdata(result.t_info);
  }
}
