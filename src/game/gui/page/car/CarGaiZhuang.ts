/*
 * Offers a car that the player does not have yet, and raises its level for coatings once they do.
 * Level 0 means no car, and this one number decides the title, the grey icons, the button's words
 * and which price counts. A tap sends a request; the new level arrives as a change of the star,
 * upon which gains fly from the car to the attribute labels. Coatings, money and the star each
 * redraw the button, so that its colour keeps up with what the player can pay.
 */
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { carStage } from '../../../data/car/carRules';
import { valueIn } from '../../../data/pairs';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_COATINGS } from '../../../object/PlayerDataField';
import { Star } from '../../../object/Star';
import { Path } from '../../../PathConst';
import { attach } from '../../base/attach';
import { numbered } from '../../base/numbered';
import { AttributeGains } from '../../component/AttributeGains';
import { CommonUsePage } from '../common/CommonUsePage';
import { carPicture, driveIn, showStageMarks } from './carLook';
import { CarTab } from './CarTab';
import type { TextId } from '../../../../ui/names';

const BUY = 199;
const POOR = 697;
const TOP = 698;
const NOT_OWNED = 699;
const OWNED = 700;
const TOP_REACHED = 701;
const MODIFY = 702;
const STARS = 703;
const STAGE_NEEDED = 704;
/** The skin with which every car is sold. */
const FIRST_SKIN = 1;
/** Where the car stands. */
const REST = 182;
/** Where gains set out. */
const CAR = { x: 180, y: 430 };

/** Sells the car, and then modifies it step by step. */
export class CarGaiZhuang extends CarTab {
  /**
   * Built at each opening, as it belongs to that opening's scope.
   */
  private gains!: AttributeGains;
  /** The level that shows. */
  private _curGZLevel = 0;
  /**
   * The types are unknown until opening fills them in from the star; -1 marks a place without an
   * attribute.
   */
  private readonly places = numbered(this._view, 'image_GZAttr').map((icon, place) => ({ type: -1, icon, label: numbered(this._view, 'label_GZAttr')[place] }));

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    attach(scope, view, view.box_GZ);
    this.gains = new AttributeGains(app, scope, view, { places: this.places, from: CAR });
    // The star's attributes are a flat list of types and values, so types stand at 0, 2, 4 and so
    // on. A list that is too short leaves -1.
    this.places.forEach((place, at) => (place.type = this._temp.attr[2 * at] ?? -1));
    view.image_GZSucc.visible = false;
    scope.click(view.btn_GZ, () => this.onClick());
    scope.on(this.star, Star.CHANGED, () => this.updateGZLevel());
    scope.slot(app.player, PLAYERDATA_INT_COATINGS, () => this.updateGZBtn());
    scope.money(() => this.updateGZBtn());
    this._curGZLevel = this.level;
    this.gains.show(this.values);
    this.updateInfo();
    driveIn(scope, view.image_GZShow, REST);
  }

  /** What the car adds, by attribute; without one, what a new one would. */
  private get values(): number[] {
    const pairs = this.star.getCarAttr();
    // The index in the result is the attribute type itself, which is how the places find their
    // value.
    return [0, 1, 2, 3, 4].map((type) => valueIn(pairs, type));
  }

  private updateGZLevel(): void {
    const { level, values, places, _view: view } = this;
    // A star can change without its level, and then nothing is gained and nothing flies. On a new
    // level the gain is that level's own step: with a value of 120 and a step of 20, the labels
    // set out from 100.
    const gain = level === this._curGZLevel ? 0 : (Template.getRefitTempById(level)?.attr ?? 0);
    this._curGZLevel = level;
    // The labels count up to what the car adds by now.
    this.gains.show(values.map((value) => value - gain));
    if (gain) {
      // Pairs of type and gain in one flat list: places of type 1, 3 and -1 with a gain of 20 give
      // 1, 20, 3, 20.
      this.gains.fly(places.flatMap(({ type }) => (type < 0 ? [] : [type, gain])));
      view.image_GZSucc.visible = true;
      view.image_GZSucc.gxsj.play();
    }
    this.updateInfo();
  }

  private updateInfo(): void {
    const { _view: view, _app: app, level } = this;
    // A car not yet owned may have no skin, 0, and is then shown in the one it is sold with.
    const skin = Template.getSkinTempById(this.skin || FIRST_SKIN);
    const stage = carStage(this.stage);
    if (!skin || !stage) return;
    view.label_GZName.text = level
      ? L.GetLang(OWNED, skin.name, stage.name, Template.getRefitTempById(level)?.level ?? 0)
      : L.GetLang(NOT_OWNED, skin.name, stage.name);
    view.image_GZShow.skin = carPicture(skin.id);
    showStageMarks(app, numbered(view, 'image_GZStar'), stage.stars);
    for (const { icon } of this.places) icon.grey = !level;
    this.updateGZBtn();
  }

  private updateGZBtn(): void {
    const { _view: view, level } = this;
    // Level 0 has no step of its own, so a car not yet bought is judged by the limits of row 1.
    const row = Template.getRefitTempById(Math.max(1, level));
    if (!row) return;
    const late = this.stage < row.lim_jinjie;
    // An empty cost marks the top level. The button goes then, or while the stage is too low, and
    // the limit box takes its place with the matching words.
    view.btn_GZ.visible = row.cost.length > 0 && !late;
    view.box_GZLimit.visible = !view.btn_GZ.visible;
    if (!view.btn_GZ.visible) {
      // Rows count one above their stage, so a limit of 2 is named by row 3.
      const stage = Template.getJinjieTempById(row.lim_jinjie + 1);
      const name = stage ? HtmlFormat.addHtmlColor(`${stage.stars}${L.GetLang(STARS)}${stage.name}`, TeaStyle.COLOR_GREEN) : '';
      view.label_GZLimit.text = row.cost.length ? L.GetLang(STAGE_NEEDED, name) : L.GetLang(TOP_REACHED);
      return;
    }
    view.btn_GZ.label = L.GetLang(level ? MODIFY : BUY);
    // The first purchase has its price in the configuration; later steps have it in the row of the
    // present level.
    const [id, count] = level ? row.cost : this.price;
    const coatings = this.player.GetCoatings();
    view.image_GZIcon.skin = `${Path.icon}item_${id}.png`;
    // A step shows what the player holds against the need, as in 30/50, red or not by the same
    // comparison; the car's purchase shows its price alone.
    view.label_GZPrice.text = level ? `${coatings}/${count}` : `${count}`;
    view.label_GZPrice.color = TeaStyle.price(level ? coatings >= count : this.canBuy);
  }

  private get price(): readonly number[] {
    return Template.getConfigTempById(1).mx_zj_jihuo;
  }

  private get canBuy(): boolean {
    return this._app.itemMgr.checkItemCount(this.price, 0);
  }

  private onClick(): void {
    const { _app: app, scope, level, index } = this;
    const { network, uiRoot } = app;
    const { player } = this;
    const tell = (text: TextId): void => uiRoot.topUnder.showTip(L.GetLang(text));
    // Without a car the tap buys one, or leads to the recharge page when the price is not met.
    // What follows can therefore count on a level above 0.
    if (!level) return this.canBuy ? void scope.pay(() => network.call_activate_mount(index)) : uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    const cost = Template.getRefitTempById(level)?.cost ?? [];
    // The top level is sorted out first, since its empty cost has no count to compare with.
    if (!cost.length) tell(TOP);
    else if (player.GetCoatings() < cost[1]) tell(POOR);
    else scope.pay(() => network.call_upgrade_mount(index));
  }
}
