/*
 * Puts together a line-up of five for duels and shows its score under the theme of the moment. An
 * empty place holds 0. A star arrives through setData() for the place tapped last, or
 * oneKeyDispatch() fills all five; both then announce talents, roll the score and redraw the
 * places. The line-up is sent when the scope ends, while confirm() sends it at once and closes as
 * soon as marketMgr holds the same one.
 */
import type { ShiChangBu2_PQMXUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Template } from '../../../data/Template';
import { EffectMgr } from '../../../managers/EffectMgr';
import { GLOBALOBJECT_INT_TRUMP_CARD_THEME } from '../../../object/GlobalObjectField';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AnimationFrame } from '../../component/AnimationFrame';
import { sexSign } from '../../component/playerRow';
import { showStarPlace } from '../../component/starPlace';
import { slideIn } from '../../component/slideIn';
import { StarTalentAddPage } from '../../component/StarTalentAddPage';
import { TextEff } from '../../component/TextEff';
import { PageDef } from '../../PageDef';
import { asksOf } from './duelTheme';

const NOTHING = 1020;
const SCORE = 1022;
const BONUS = 1021;
const PLACES = [0, 1, 2, 3, 4];
/** The kind of wish that has a sign of its own. */
const SEX = 3;
const ROLL = 200;
/** Where talents are announced: below the line-up. */
const BANNER = 950;

/** Who is sent to duels. The server hears of it when the page closes. */
export class MarketDuelDispatchStarPage extends Page<ShiChangBu2_PQMXUI> {
  protected override scene = 'ShiChangBu2_PQMXUI' as const;
  protected override _asset = [atlas('shichangbu')];

  private lineUp = PLACES.map(() => 0);
  private place = 0;
  private score = 0;
  /** The line-up that was there does not have to be honoured. */
  private isFirst = true;
  private flash!: AnimationFrame;
  private banner: StarTalentAddPage | undefined;

  /** Takes a star into the place that was tapped. The theme is always that of the present. */
  setData(star: number, _theme?: number): void {
    // With 0 no star is taken and the places are just redrawn. The place was noted by onClick()
    // when the selection was opened.
    if (star) {
      this.lineUp[this.place] = star;
      this.announce([star]);
      this.updateScore();
    }
    this.updateStars();
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    this.lineUp = app.marketMgr.duelLineUp;
    view.lab_score.text = L.GetLang(NOTHING);
    this.flash = view.lab_score.addChild(
      Object.assign(new AnimationFrame(EffectMgr.EFFECT_QDD, true), { x: view.lab_score.width / 2, y: view.lab_score.height / 2, blendMode: 'add' }),
    );
    numbered(view, 'view_star_').forEach((place, index) => scope.click(place, () => this.onClick(index)));
    scope.click(view.btn_one_key, () => this.oneKeyDispatch());
    scope.click(view.btn_sure, () => this.confirm());
    scope.add(() => this.send());
    // A theme that changes while the page is open changes both what is asked for and what the
    // stars score.
    scope.slot(app.globalMgr.globalObj, GLOBALOBJECT_INT_TRUMP_CARD_THEME, () => {
      this.showTheme();
      this.updateScore();
    });
    this.showTheme();
    this.updateScore();
    this.updateStars();
    [view.box_0, view.box_1, view.box_2].forEach((part, index) => {
      const { x } = part;
      // The parts take 200, 280 and 360 ms from the same start, so they arrive one after another.
      slideIn(scope, [part], { from: x - 720, to: x, delay: 300, duration: 200 + 80 * index });
    });
    for (const button of [view.btn_one_key, view.btn_sure]) {
      button.alpha = 0;
      scope.tween(button, { alpha: 1 }, 300, { delay: 600 });
    }
  }

  private showTheme(): void {
    const { view, _app: app } = this;
    const theme = Template.getWpdjztTempById(app.globalMgr.globalObj?.GetTrumpCardTheme() ?? 0);
    const asks = asksOf(app, theme);
    const labels = numbered(view, 'lab_ask_');
    numbered(view, 'img_ask_').forEach((tag, index) => {
      tag.visible = !!asks[index];
      labels[index].text = asks[index]?.name ?? '';
    });
    // The tags above are already brought up to date; without a theme its name, bonus and sign keep
    // what they showed.
    if (!theme) return;
    view.lab_theme.text = theme.name;
    view.lab_add.text = L.GetLang(BONUS, theme.star_add[1], theme.star_add[3]);
    view.img_sex.visible = asks.some(({ place }) => place === SEX);
    view.img_sex.skin = sexSign(theme.sex);
  }

  private updateStars(): void {
    numbered(this.view, 'view_star_').forEach((place, index) => showStarPlace(place, this.lineUp[index]));
  }

  private updateScore(): void {
    // The old values are taken out first, since both fields are overwritten before they are
    // compared.
    const { scope, view, score, isFirst } = this;
    this.score = this._app.marketMgr.getScoreByStars(this.lineUp);
    this.isFirst = false;
    // A first score of 0 ends here too, which leaves the text for an empty line-up standing.
    if (this.score === score) return;
    TextEff.roll(view.lab_score, scope, score, this.score, ROLL, L.GetLang(SCORE));
    // Opening with 5000 rolls up without a flash; going on to 6000 flashes, and falling back to
    // 5500 only rolls.
    if (this.score > score && !isFirst) this.flash.play();
  }

  private onClick(place: number): void {
    const theme = this._app.globalMgr.globalObj?.GetTrumpCardTheme() ?? 0;
    this.place = place;
    this._app.uiRoot.general.open(PageDef.MARKET_DUEL_SELECTSTAR_PAGE, (page) => page.setData(this.lineUp, theme, place), { previous: this.view });
  }

  private send(): void {
    // Empty places are left out, so 7, 0, 9, 0, 0 is sent as [7,9].
    this._app.network.call_trump_card_detach(JSON.stringify(this.lineUp.filter(Boolean)));
  }

  /** The page closes when the server has the new line-up. */
  private confirm(): void {
    const { marketMgr } = this._app;
    const chosen = this.lineUp.filter(Boolean).join();
    // Gaps don't matter but order does: 7,9 and 9,7 count as different line-ups.
    const isThere = (): boolean => marketMgr.duelLineUp.filter(Boolean).join() === chosen;
    // With the same line-up already there, no change would come to wait for.
    if (isThere()) this.close();
    else
      this.scope.take(
        () => this.send(),
        isThere,
        () => this.close(),
      );
  }

  /** Sends the five who count most. */
  private oneKeyDispatch(): void {
    const { marketMgr, starMgr } = this._app;
    const stars = starMgr.starList.map(({ starId }) => starId);
    // With true the scores come one for each star, in the order of `stars`, which the index below
    // relies on.
    const scores = marketMgr.getScoreByStars(stars, true);
    const best = stars.map((star, index) => ({ star, score: scores[index] })).sort((one, other) => other.score - one.score);
    // With only three stars the last two places get 0.
    const lineUp = PLACES.map((place) => best[place]?.star ?? 0);
    // Compared place by place: the same five in another order still count as new.
    if (lineUp.every((star, place) => star === this.lineUp[place])) return;
    this.lineUp = lineUp;
    this.announce(lineUp);
    this.updateScore();
    this.updateStars();
  }

  /** Says which talents have joined. */
  private announce(stars: readonly number[]): void {
    const { _app: app, view, scope } = this;
    const talents = app.starMgr.getStarTalentShowData(stars);
    // The old banner goes even when the new stars bring no talents, so it never speaks for a
    // line-up that has changed.
    this.banner?.close();
    if (!talents.ids.length) return;
    const banner = (this.banner = view.addChild(Object.assign(new StarTalentAddPage(app, talents), { y: BANNER })));
    scope.add(() => banner.close());
  }
}
