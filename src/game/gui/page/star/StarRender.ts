import { SceneView } from '../../../../engine';
import type { component } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { guideSteps } from '../../../data/guideSteps';
import { returnCost } from '../../../data/starRules';
import type { Star } from '../../../object/Star';
import { STATE_TYPE_HIDE } from '../../../object/StarField';
import { Path } from '../../../PathConst';
import type { PageAt } from '../../base/Page';
import { attributePicture } from '../../component/AttributeGains';
import { showStarHead } from '../../component/starHead';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { PageDef } from '../../PageDef';
import { countryPicture, gradeGround, showBadge, showCar } from './starLook';

/** Grounds of ordinary and of super stars. */
const GROUNDS = ['mingxingliebiao/wpk_1di.png', 'mingxingliebiao/wpk_2di.png'];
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

export interface StarRender extends component.MingXingLieBiaoT_1UI {}

/** A star in a list of the player's stars. One who is nobody yet leads to the scouts. */
export class StarRender extends SceneView {
  private star!: Star;

  constructor() {
    super('component/MingXingLieBiaoT_1');
    this.anchorX = this.anchorY = 0.5;
    this.box_star.on('click', () => this.choose());
    this.btn_look.on('click', () => {
      TweenBtnEff.BtnTween(this.btn_look);
      this.goOn(PageDef.STAR_LOOK_MAIN_PAGE);
    });
  }

  set dataSource(star: Star | undefined) {
    if (!star) return;
    this.star = star;
    const known = !!star.starTemp;
    this.box_star.visible = known;
    this.box_look.visible = !known;
    this.img_car.visible = this.img_badge.visible = this.img_badge_red.visible = false;
    for (const point of this.redPoints) point.visible = false;
    if (known) this.show(star);
  }

  private show(star: Star): void {
    const { app } = star;
    const { starMgr } = app;
    const row = star.starTemp!;
    this.img_bg.skin = Path.ui + GROUNDS[row.super_type ? 1 : 0];
    this.img_country.skin = countryPicture(star);
    showStarHead(app, this, row.id);
    this.image_q.skin = gradeGround(row.stars);
    this.txt_name.text = `Lv.${star.starLv} ${star.starAllName}${star.starStage > 0 ? ` +${star.starStage}` : ''}`;
    this.txt_acting.text = starMgr.getActingSkill(row.base[2]);
    this.txt_age.text = starMgr.getAge(row.base[1]);
    const icons = [this.img_attr_0, this.img_attr_1, this.img_attr_2, this.img_attr_3];
    const values = [this.txt_attr_0, this.txt_attr_1, this.txt_attr_2, this.txt_attr_3];
    [this.box_attr_0, this.box_attr_1, this.box_attr_2, this.box_attr_3].forEach((box, place) => {
      const type = row.attr[2 * place];
      box.visible = type !== undefined;
      if (!box.visible) return;
      icons[place].skin = attributePicture(type);
      values[place].text = `${star.starAttrByType(type)}`;
    });
    showCar(app, star, this.img_car);
    showBadge(app, star, this.img_badge);
    this.img_badge.visible = true;
    this.img_badge.x = this.img_car.visible ? BADGE_BESIDE : BADGE;
    this.img_badge_red.visible = starMgr.checkHuiZhang(star);
    this.img_badge_red.x = this.img_badge.x + 36;
    this.showRedPoints(star);
  }

  /** What can be done with the star now, from above: training, advancement, likability, the car. */
  private showRedPoints(star: Star): void {
    const { starMgr } = star.app;
    const waiting = [starMgr.starCanTrain(star), starMgr.starCanJinXiu(star), starMgr.starCanShenZao(star), starMgr.checkCar(star)];
    let { y } = POINTS;
    this.redPoints.forEach((point, place) => {
      point.visible = waiting[place];
      if (!point.visible) return;
      point.y = y;
      y += POINTS.step;
    });
  }

  get redPoints() {
    return [this.img_red_0, this.img_red_1, this.img_red_2, this.img_red_3];
  }

  private choose(): void {
    const { star } = this;
    const { app, index } = star;
    TweenBtnEff.BtnTweenThree(this);
    if (star.starState === STATE_TYPE_HIDE) return this.takeBack();
    this.goOn(PageDef.STAR_INFO, (page) => page.setData(BASE_TAB, index));
    const { guideMgr, uiRoot } = app;
    if (guideMgr.yindao_id === guideSteps.GUID_TYPE_NEW_36) guideMgr.addYinDao();
    uiRoot.general.getPage(PageDef.STAR_MAIN)?.clearGuideEffect();
  }

  /** Opens a page over the roster. */
  private goOn<Id extends number>(id: Id, opened?: (page: PageAt<Id>) => void): void {
    const { app } = this.star;
    const roster = app.uiRoot.general.getPage(PageDef.STAR_MAIN);
    if (roster) app.uiRoot.general.goTo(id, opened, roster.view);
  }

  /** Asks whether a shelved star shall work again. */
  private takeBack(): void {
    const { app, starId, starLv, starXing, starName } = this.star;
    const name = HtmlFormat.addHtmlColor(HtmlFormat.escape(starName), TeaStyle.COLOR_GREEN);
    app.uiRoot.general.open(PageDef.COMMON_USE, (page) => page.setInfo(L.GetLang(TAKE_BACK, name), RETURN, { cost: returnCost(starLv, starXing), button: L.GetLang(TAKE_BACK_BUTTON), data: starId }));
  }
}
