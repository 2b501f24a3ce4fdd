/*
 * Draws one cell of the roster list and turns its taps into page openings. show() decides by
 * starTemp between two faces: a star with a row is filled in by showStar(), while one without a
 * row only offers the button to the scouts. Taps on a known star go through choose(), which asks
 * about taking back a hidden star and opens the star's page for any other. That page and the
 * scouting page both go through goOn().
 */
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { guideSteps } from '../../../data/guide/guideSteps';
import { returnCost } from '../../../data/star/starRules';
import type { Star } from '../../../object/Star';
import { STATE_TYPE_HIDE } from '../../../object/StarField';
import { Cell } from '../../base/Cell';
import { numbered } from '../../base/numbered';
import type { PageAt } from '../../base/Page';
import { attributePicture } from '../../component/AttributeGains';
import { showStarHead } from '../../component/starHead';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';
import { countryPicture, gradeGround, showBadge, showCar } from './starLook';

/** Grounds of ordinary and of super stars. */
const GROUNDS = ['ui/mingxingliebiao/wpk_1di.png', 'ui/mingxingliebiao/wpk_2di.png'] as const;
/** Where the badge is, without a car and beside one. */
const BADGE = 340;
const BADGE_BESIDE = 427;
/** Red points below each other. */
const POINTS = { y: 29, step: 43 };
const TAKE_BACK = 488;
const TAKE_BACK_BUTTON = 489;
/** What CommonUsePage is to pay for. */
const RETURN = 1;
/** The tab of the star's page that shows first. */
const BASE_TAB = 0;

/** A star in a list of the player's stars. One who is nobody yet leads to the scouts. */
export class StarRender extends Cell('component.MingXingLieBiaoT_1UI') {
  show(star: Star): void {
    const { view, scope } = this;
    const known = !!star.starTemp;
    view.box_star.visible = known;
    view.box_look.visible = !known;
    // A star without a row never reaches showStar(), so these parts have to be switched off here.
    // For a known star the later steps turn on what applies.
    for (const part of [view.img_car, view.img_badge, view.img_badge_red, ...this.redPoints]) part.visible = false;
    if (known) this.showStar(star);
    scope.tap(view.box_star, () => this.choose(star));
    scope.click(view.btn_look, () => this.goOn(PageDef.STAR_LOOK_MAIN_PAGE));
  }

  private showStar(star: Star): void {
    const { view, app } = this;
    const { starMgr } = app;
    // The assertion holds because show() calls this only when starTemp is there.
    const row = star.starTemp!;
    view.img_bg.skin = GROUNDS[row.super_type ? 1 : 0];
    view.img_country.skin = countryPicture(star);
    showStarHead(app, view, row.id);
    view.image_q.skin = gradeGround(row.stars);
    // A star of level 12 at stage 2 gets "Lv.12", the name and "+2"; at stage 0 the last part is
    // left out.
    view.txt_name.text = `Lv.${star.starLv} ${star.starAllName}${star.starStage > 0 ? ` +${star.starStage}` : ''}`;
    view.txt_acting.text = starMgr.getActingSkill(row.base[2]);
    view.txt_age.text = starMgr.getAge(row.base[1]);
    const icons = numbered(view, 'img_attr_');
    const values = numbered(view, 'txt_attr_');
    numbered(view, 'box_attr_').forEach((box, place) => {
      // Types stand at the even indexes of attr, so boxes 0, 1 and 2 read indexes 0, 2 and 4. Past
      // the end the type is undefined and the box hides.
      const type = row.attr[2 * place];
      box.visible = type !== undefined;
      if (!box.visible) return;
      icons[place].skin = attributePicture(type);
      values[place].text = `${star.starAttrByType(type)}`;
    });
    showCar(app, star, view.img_car);
    showBadge(app, star, view.img_badge);
    view.img_badge.visible = true;
    // Has to come after showCar(), because the car's visibility decides the place.
    view.img_badge.x = view.img_car.visible ? BADGE_BESIDE : BADGE;
    view.img_badge_red.visible = starMgr.checkHuiZhang(star);
    view.img_badge_red.x = view.img_badge.x + 36;
    this.showRedPoints(star);
  }

  /** What can be done with the star now, from above: training, advancement, likability, the car. */
  private showRedPoints(star: Star): void {
    const { starMgr } = this.app;
    const waiting = [starMgr.starCanTrain(star), starMgr.starCanJinXiu(star), starMgr.starCanShenZao(star), starMgr.checkCar(star)];
    // Moves down only for points that show, so no gaps appear: if just the second and the fourth
    // wait, they stand at 29 and 72.
    let { y } = POINTS;
    this.redPoints.forEach((point, place) => {
      point.visible = waiting[place];
      if (!point.visible) return;
      point.y = y;
      y += POINTS.step;
    });
  }

  get redPoints() {
    return numbered(this.view, 'img_red_');
  }

  private choose(star: Star): void {
    const { guideMgr, uiRoot } = this.app;
    TweenBtnEff.BtnTweenThree(this);
    // A hidden star leaves here, before the tutorial step and the guide effect are touched.
    if (star.starState === STATE_TYPE_HIDE) return this.takeBack(star);
    this.goOn(PageDef.STAR_INFO, (page) => page.setData(BASE_TAB, star.index));
    if (guideMgr.yindao_id === guideSteps.GUID_TYPE_NEW_36) guideMgr.addYinDao();
    uiRoot.general.getPage(PageDef.STAR_MAIN)?.clearGuideEffect();
  }

  /** Opens a page over the roster. */
  private goOn<Id extends number>(id: Id, opened?: (page: PageAt<Id>) => void): void {
    const { general } = this.app.uiRoot;
    const roster = general.getPage(PageDef.STAR_MAIN);
    // The roster's view is handed on as the previous one, so nothing opens while the roster page
    // is absent.
    if (roster) general.open(id, opened, { previous: roster.view });
  }

  /** Asks whether a shelved star shall work again. */
  private takeBack({ starId, starLv, starXing, starName }: Star): void {
    // Escaping comes first; the other way round the colour tags would be escaped as well.
    const name = HtmlFormat.addHtmlColor(HtmlFormat.escape(starName), TeaStyle.COLOR_GREEN);
    this.app.uiRoot.general.open(PageDef.COMMON_USE, (page) =>
      page.setInfo(L.GetLang(TAKE_BACK, name), RETURN, { cost: returnCost(starLv, starXing), button: L.GetLang(TAKE_BACK_BUTTON), data: starId }),
    );
  }
}
