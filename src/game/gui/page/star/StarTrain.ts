/*
 * Runs the tab that raises a star's level for dollars. open() reads the city block and the level
 * cap once, and each drawing then sets buttons, prices and the two flags that tell whether the
 * dollars suffice. The single button, the button for ten and the hold all end in sendInfo(), which
 * checks those flags and the limits before it asks the server. The TRAINED answer starts the
 * celebration, while new levels reach the labels through the star's change event that StarTab
 * listens to.
 */
import type { Button } from '../../../../engine';
import { TRAINED } from '../../../../hanlder/results';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { guideSteps } from '../../../data/guide/guideSteps';
import { levelCap, MAX_LV, trainCost, trainMany } from '../../../data/star/starRules';
import { pairsOf } from '../../../data/pairs';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_DOLLAR } from '../../../object/PlayerDataField';
import type { Star } from '../../../object/Star';
import { numbered } from '../../base/numbered';
import { AttributeGains } from '../../component/AttributeGains';
import { showPrice } from '../../component/showPrice';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { slideIn } from '../../component/slideIn';
import { showHeading } from './starLook';
import { StarTab, type TabParts } from './StarTab';
import { TrainHold } from '../../component/TrainHold';

const { GUID_TYPE_NEW_38 } = guideSteps;

const TOP_REACHED = '当前已训练至满级';
const CAP_REACHED = '已达当前段位最高等级，请提升段位';
const NEXT_BLOCK = '升至{0}，可继续训练';
const MANY = '连训{0}级';
const NO_NEXT_BLOCK = '明星已经训练到顶啦！';

/** What the request asks for: one level, or up to ten. */
const ONE = 0;
const TEN = 1;
/** Milliseconds after an accepted tap. */
const PAUSE = 100;
/** Where the button stands beside the other one, and alone. */
const BESIDE = 218;
const ALONE = 357;

/** Where gains set out, at the star's feet: higher up the plate with the ability would hide them. */
const FEET = { x: 200, y: 470 };

/** The level from which on the tutorial lets the player go. */
const GUIDE_LEVEL = 9;

/** Makes the star better for dollars: by one level, by ten, or as long as the button is held. */
export class StarTrain extends StarTab {
  /**
   * Both flags are written by updataMoney() alone, and sendInfo() reads them without working out
   * the prices again. Whatever changes a price or the dollars therefore has to lead to
   * updataMoney().
   */
  private _isEnought = false;
  private _isEnought_ten = false;
  /**
   * The highest level that the current city block allows. It is read when the tab opens.
   */
  private _limit_lv = 0;
  private _cur_jiequ = 0;
  private gains!: AttributeGains;
  private hold!: TrainHold;
  private readonly places = numbered(this._view, 'image_train_att').map((icon, place) => ({
    type: -1,
    icon,
    label: numbered(this._view, 'txt_train_att')[place],
  }));

  get parts(): TabParts {
    const { box_train, box_train_kuang, btn_prv_tarin, btn_next_tarin } = this._view;
    return { box: box_train, paper: box_train_kuang, before: btn_prv_tarin, next: btn_next_tarin };
  }

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    this.gains = new AttributeGains(app, scope, view, { places: this.places, from: FEET });
    view.view_upLvSuccess.visible = false;
    // Must be there before updataInfo() runs below, because a star at the top level makes
    // updataAtr() stop the hold.
    this.hold = new TrainHold(scope, view.btn_train, () => this.sendInfo());
    scope.on(view.btn_train, 'click', () => this.train(view.btn_train, false));
    scope.on(view.btn_ten, 'click', () => this.train(view.btn_ten, true));
    scope.result(TRAINED, (gains) => this.celebrate(gains));
    // Dollars can change without any change of the star, so the prices need a signal of their own.
    scope.slot(app.player, PLAYERDATA_INT_DOLLAR, () => this.updataMoney());
    // Runs when the tab's scope ends: leaving during this tutorial step moves the tutorial on.
    scope.add(() => void (app.guideMgr.yindao_id === GUID_TYPE_NEW_38 && app.guideMgr.addYinDao()));
    this._cur_jiequ = this.player.GetCurJieQu();
    // Set before the first drawing, which uses the cap for the buttons and for the price of many
    // levels. If levelCap() gives 0, the earlier value stays.
    this._limit_lv = levelCap(this._cur_jiequ) || this._limit_lv;
    this.updataInfo(this.star);
    this.openEff(true);
  }

  updataInfo(star: Star): void {
    const { _view: view, _app: app } = this;
    const row = star.starTemp;
    if (!row) return;
    this.figures.show(star);
    showHeading(app, star, { name: view.txt_train_name, sex: view.image_train_sex, marks: numbered(view, 'train_star'), crown: view.img_crown_train });
    this.showLimit(star.starLv);
    this.updataAtr();
  }

  /** Shows the buttons, or which city block lets the star go on. */
  private showLimit(level: number): void {
    const { box_limit, btn_train, btn_ten, txt_limit, box_cost_one, box_cost_ten } = this._view;
    const { guideMgr, stageMgr } = this._app;
    // With a cap of 30 below MAX_LV, a star of level 29 still has its buttons, and one of level 30
    // gets this box instead. At MAX_LV the box stays away, since no city block would help.
    box_limit.visible = level >= this._limit_lv && level < MAX_LV;
    btn_train.visible = level < this._limit_lv;
    // The button for ten and its price wait until the tutorial is over, and they vanish together
    // with the single button.
    btn_ten.visible = box_cost_ten.visible = btn_train.visible && guideMgr.is_over;
    btn_train.x = btn_ten.visible ? BESIDE : ALONE;
    box_cost_one.visible = btn_train.visible;
    // The price keeps 35 pixels left of its button: at 183 beside the other one, at 322 alone. The
    // button's place must be set first.
    box_cost_one.x = btn_train.x - 35;
    if (!box_limit.visible) return;
    const next = this._cur_jiequ + 1;
    const name = HtmlFormat.addHtmlColor(stageMgr.getBlockGearName(next), TeaStyle.COLOR_GREEN);
    // Without a row for the next city block there is nothing to name, so the other text is used.
    txt_limit.text = Template.getJiequTempById(next) ? StringU.substitute(NEXT_BLOCK, name) : NO_NEXT_BLOCK;
  }

  private updataAtr(): void {
    const { box_train_cost, box_train_max } = this._view;
    const top = this.star.starLv >= MAX_LV;
    box_train_cost.visible = !top;
    box_train_max.visible = top;
    // Otherwise a button that is still held would go on sending requests at the top level.
    if (top) this.hold.stop();
    else this.updataMoney();
  }

  private updataMoney(): void {
    const { star, _view: view } = this;
    // The dollar signal calls this directly, past the check in updataAtr(), so the top level is
    // tested here again.
    if (star.starLv >= MAX_LV) return;
    const dollars = this.player.GetDollar();
    this._isEnought = showPrice(view.txt_train_cost, trainCost(star.starLv, star.starXing), dollars);
    // The price is for the levels that there are until the cap.
    const { levels, cost } = trainMany(star.starLv, star.starXing, this._limit_lv);
    // The label names the levels that the price covers, which can be fewer than ten close to the
    // cap.
    view.btn_ten.label = StringU.substitute(MANY, levels);
    this._isEnought_ten = showPrice(view.btm_ten_cost, cost, dollars);
  }

  // ---- Training -----------------------------------------------------------------------------------------------------------

  private train(button: Button, ten: boolean): void {
    TweenBtnEff.BtnTweenThree(button);
    this.sendInfo(ten);
  }

  private sendInfo(ten = false): void {
    const { star, _app: app } = this;
    const { guideMgr, uiRoot, network } = app;
    if (guideMgr.yindao_id === GUID_TYPE_NEW_38 && star.starLv >= GUIDE_LEVEL) guideMgr.clearMask();
    const refuse = (run: () => void): void => {
      // A refusal ends the hold first, so that holding the button doesn't repeat the same tip or
      // page.
      this.hold.stop();
      run();
    };
    // The order decides which reason the player sees: missing dollars come before the top level,
    // and that before the cap of the city block.
    if (!(ten ? this._isEnought_ten : this._isEnought)) refuse(() => uiRoot.top.gotoRechage(CommonUsePage.TYPE_DOLLAR));
    else if (star.starLv >= MAX_LV) refuse(() => uiRoot.topUnder.showTip(TOP_REACHED));
    else if (star.starLv >= this._limit_lv) refuse(() => uiRoot.topUnder.showTip(CAP_REACHED));
    else this.scope.pay(() => network.call_shengji_star(star.starId, ten ? TEN : ONE), PAUSE);
  }

  private celebrate(gains: readonly number[]): void {
    const { view_upLvSuccess } = this._view;
    this.gains.fly(gains);
    view_upLvSuccess.visible = true;
    view_upLvSuccess.gxsj.play();
  }

  protected override openEff(first: boolean): void {
    super.openEff(first);
    const { _view: view, scope, star } = this;
    const delay = first ? 250 : 0;
    const types = pairsOf(star.starTemp?.attr ?? []).map(([type]) => type);
    // Places beyond the star's attributes get -1, so no type of the star shown before stays
    // behind.
    this.places.forEach((place, at) => (place.type = types[at] ?? -1));
    // The list is indexed by attribute type, 0 to 4, and not by place.
    this.gains.show([0, 1, 2, 3, 4].map((type) => star.starAttrByType(type)));
    slideIn(scope, numbered(view, 'box_train_'), { from: -570, to: 50, delay });
    // The price and the note about the top level both slide in 300 ms after the attributes start;
    // updataAtr() decides which of them is visible.
    slideIn(scope, [view.box_train_cost], { from: -500, to: 35, delay: delay + 300 });
    slideIn(scope, [view.box_train_max], { from: -270, to: 171, delay: delay + 300 });
  }
}
