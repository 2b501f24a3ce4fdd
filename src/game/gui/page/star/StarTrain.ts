import type { PointerHit, Label, Picture } from '../../../../engine';
import { SMSG_OPERATION_FAILED } from '../../../../hanlder/messages';
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { StringU } from '../../../../utils/StringU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { EnumToString } from '../../../data/EnumToString';
import { guideSteps } from '../../../data/guideSteps';
import { levelCap, MAX_LV, trainCost, trainMany } from '../../../data/starRules';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_DOLLAR } from '../../../object/PlayerDataField';
import type { Star } from '../../../object/Star';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { appear } from '../../component/appear';
import { FlyingNumbers } from '../../component/FlyingNumbers';
import { showMarks } from '../../component/starHead';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { slideIn } from './slideIn';
import { sexPicture, showAttributes, titleOf, writeFitting } from './starLook';
import { StarTab, type TabParts } from './StarTab';

const { OPRATE_STAR, OPRATE_STAR_SHENGJI_SUCCESS } = Operation_Fields;
const { GUID_TYPE_NEW_38 } = guideSteps;

const TOP_REACHED = '当前已训练至满级';
const CAP_REACHED = '已达当前段位最高等级，请提升段位';
const NEXT_BLOCK = '升至{0}，可继续训练';
const NO_NEXT_BLOCK = '明星已经训练到顶啦！';

/** What the request asks for: one level, or up to ten. */
const ONE = 0;
const TEN = 1;
/** Milliseconds for which the button is held before it repeats, and from one repetition to the next. */
const HOLD = 1000;
const REPEAT = 100;
/** Milliseconds of a tick, and after an accepted tap. */
const TICK = 18;
const PAUSE = 100;
/** The button while it repeats. */
const HELD = 0.75;
/** Where the button stands beside the other one, and alone. */
const BESIDE = 218;
const ALONE = 357;

/** Where numbers set out over the star's head, and where the labels of the attributes are. */
const START = { x: 200, y: 400, step: 120 };
const _end_pos = [119, 705, 389, 705, 110, 840, 385, 840];
/** The level from which on the tutorial lets the player go. */
const GUIDE_LEVEL = 9;

/** Makes the star better for dollars: by one level, by ten, or as long as the button is held. */
export class StarTrain extends StarTab {
  private _isEnought = false;
  private _isEnought_ten = false;
  private _is_auto = false;
  private _limit_lv = 0;
  private _cur_jiequ = 0;
  /** What the labels show; it grows as the numbers land. */
  private _total_arr = [0, 0, 0, 0, 0];
  private _cd_diff = REPEAT;
  private numbers!: FlyingNumbers;

  protected get parts(): TabParts {
    const { box_train, box_train_kuang, btn_prv_tarin, btn_next_tarin, image_train_ava } = this._view;
    return { box: box_train, paper: box_train_kuang, before: btn_prv_tarin, next: btn_next_tarin, place: image_train_ava, feet: [123, 310] };
  }

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    view.view_upLvSuccess.visible = false;
    this.numbers = view.addChild(new FlyingNumbers(app, scope, (attribute, value) => this.onArrtiChange(attribute, value)));
    scope.add(() => this.numbers.destroy());
    scope.on(view.btn_train, 'press', (hit: PointerHit) => this.onHanderDown(hit));
    scope.on(view.btn_train, 'click', () => this.train(view.btn_train, false));
    scope.on(view.btn_ten, 'click', () => this.train(view.btn_ten, true));
    scope.message(SMSG_OPERATION_FAILED, ({ type, reason, data }) => {
      if (type === OPRATE_STAR && reason === OPRATE_STAR_SHENGJI_SUCCESS) this.celebrate(JSON.parse(data) as number[]);
    });
    scope.slot(app.player, PLAYERDATA_INT_DOLLAR, () => this.updataMoney());
    scope.every(TICK, () => this.updataTime());
    scope.add(() => void (app.guideMgr.yindao_id === GUID_TYPE_NEW_38 && app.guideMgr.addYinDao()));
    this._cur_jiequ = app.player!.GetCurJieQu();
    this._limit_lv = levelCap(this._cur_jiequ) || this._limit_lv;
    this._is_auto = false;
    this.updataInfo(this.star);
    this.openEff(true);
  }

  updataInfo(star: Star): void {
    const { _view: view, _app: app } = this;
    const row = star.starTemp;
    if (!row) return;
    this.figures.show(star);
    const width = writeFitting(view.txt_train_name, titleOf(star, star.starAllName), 30);
    view.image_train_sex.skin = sexPicture(star);
    view.image_train_sex.x = (277 - width) / 2 - 40;
    showMarks(app, [view.train_star0, view.train_star1, view.train_star2, view.train_star3, view.train_star4, view.train_star5], row.stars);
    view.box_train_star.x = 254 + (221 - 34 * row.stars) / 2;
    view.img_crown_train.visible = row.super_type !== 0;
    this.showLimit(star.starLv);
    this.updataAtr();
  }

  /** Shows the buttons, or which city block lets the star go on. */
  private showLimit(level: number): void {
    const { box_limit, btn_train, btn_ten, txt_limit, box_cost_one, box_cost_ten } = this._view;
    const { guideMgr, stageMgr } = this._app;
    box_limit.visible = level >= this._limit_lv && level < MAX_LV;
    btn_train.visible = level < this._limit_lv;
    btn_ten.visible = box_cost_ten.visible = btn_train.visible && guideMgr.is_over;
    btn_train.x = btn_ten.visible ? BESIDE : ALONE;
    box_cost_one.x = btn_train.x - 35;
    if (!box_limit.visible) return;
    const next = this._cur_jiequ + 1;
    const name = HtmlFormat.addHtmlColor(stageMgr.getBlockGearName(next), TeaStyle.COLOR_GREEN);
    txt_limit.text = Template.getJiequTempById(next) ? StringU.substitute(NEXT_BLOCK, name) : NO_NEXT_BLOCK;
  }

  private updataAtr(): void {
    const { box_train_cost, box_train_max } = this._view;
    const top = this.star.starLv >= MAX_LV;
    box_train_cost.visible = !top;
    box_train_max.visible = top;
    if (top) this._is_auto = false;
    else this.updataMoney();
  }

  private updataMoney(): void {
    const { star, _view: view } = this;
    if (star.starLv >= MAX_LV) return;
    const dollars = this._app.player!.GetDollar();
    const show = (label: Label, cost: number): boolean => {
      label.text = EnumToString.sampleNum(cost);
      label.color = dollars >= cost ? TeaStyle.COLOR_GREEN : TeaStyle.COLOR_RED;
      return dollars >= cost;
    };
    this._isEnought = show(view.txt_train_cost, trainCost(star.starLv, star.starXing));
    this._isEnought_ten = show(view.btm_ten_cost, trainMany(star.starLv, star.starXing, this._limit_lv).cost);
  }

  // ---- Training -----------------------------------------------------------------------------------------------------------

  private train(button: typeof this._view.btn_train, ten: boolean): void {
    if (!this.accepts(PAUSE)) return;
    TweenBtnEff.BtnTweenThree(button);
    this.sendInfo(ten);
  }

  private sendInfo(ten = false): void {
    const { star, _app: app } = this;
    const { guideMgr, uiRoot, network } = app;
    if (guideMgr.yindao_id === GUID_TYPE_NEW_38 && star.starLv >= GUIDE_LEVEL) guideMgr.clearMask();
    const refuse = (run: () => void): void => {
      this._is_auto = false;
      run();
    };
    if (!(ten ? this._isEnought_ten : this._isEnought)) refuse(() => uiRoot.top.gotoRechage(CommonUsePage.TYPE_DOLLAR));
    else if (star.starLv >= MAX_LV) refuse(() => uiRoot.topUnder.showTip(TOP_REACHED));
    else if (star.starLv >= this._limit_lv) refuse(() => uiRoot.topUnder.showTip(CAP_REACHED));
    else network.call_shengji_star(star.starId, ten ? TEN : ONE);
  }

  /** Repeats when the button is held, until the finger is lifted wherever it is by then. */
  private onHanderDown({ finger }: PointerHit): void {
    const { scope, _view: view } = this;
    const repeat = (): void => {
      this._is_auto = true;
      view.btn_train.setScale(HELD);
    };
    scope.after(HOLD, repeat);
    finger.follow({
      move: () => {},
      end: () => {
        scope.clear(repeat);
        this._is_auto = false;
        if (!view.btn_train.destroyed) view.btn_train.setScale(1);
      },
    });
  }

  private updataTime(): void {
    if (!this._is_auto) return;
    if (this._cd_diff < 0) {
      this.sendInfo();
      this._cd_diff = REPEAT;
    }
    this._cd_diff -= TICK;
  }

  // ---- What it brings -----------------------------------------------------------------------------------------------------

  /** Lets the gains fly into their labels, side by side. */
  private celebrate(gains: readonly number[]): void {
    const { view_upLvSuccess } = this._view;
    const own = this.star.starTemp?.attr ?? [];
    let flying = 0;
    for (let place = 0; place < gains.length; place += 2) {
      const [type, gain] = gains.slice(place, place + 2);
      if (!gain) continue;
      const at = Math.max(0, placeOf(own, type));
      const goal = { x: _end_pos[2 * at] + 40, y: _end_pos[2 * at + 1] + 50 + this._app.bottom_offsetY };
      this.numbers.show(FightxtDrawtor.FLY_STAR, gain, { x: START.x + START.step * flying, y: START.y }, goal, type);
      flying++;
    }
    view_upLvSuccess.visible = true;
    view_upLvSuccess.gxsj.play();
  }

  private onArrtiChange(type: number, gain: number): void {
    const place = placeOf(this.star.starTemp?.attr ?? [], type);
    if (place < 0) return;
    this._total_arr[type] += gain;
    this.texts[place].text = `${this._app.starMgr.getAttrLable(type)}+${Math.floor(this._total_arr[type])}`;
    appear(this.scope, this.icons[place], { from: 1.35, duration: 260 });
  }

  protected override openEff(first: boolean): void {
    super.openEff(first);
    const { _view: view, star, scope } = this;
    const delay = first ? 250 : 0;
    this.numbers.drop();
    slideIn(scope, [view.box_train_0, view.box_train_1], { from: -570, to: 50, delay });
    slideIn(scope, [view.box_train_cost], { from: -500, to: 35, delay: delay + 300 });
    slideIn(scope, [view.box_train_max], { from: -270, to: 171, delay: delay + 300 });
    showAttributes(this._app, star, this.icons, this.texts);
    this._total_arr = this._total_arr.map((_, type) => star.starAttrByType(type));
  }

  private get icons(): Picture[] {
    const { image_train_att0, image_train_att1, image_train_att2, image_train_att3 } = this._view;
    return [image_train_att0, image_train_att1, image_train_att2, image_train_att3];
  }

  private get texts(): Label[] {
    const { txt_train_att0, txt_train_att1, txt_train_att2, txt_train_att3 } = this._view;
    return [txt_train_att0, txt_train_att1, txt_train_att2, txt_train_att3];
  }
}

/** Place of an attribute among pairs of attribute and value; -1 when it is not there. */
function placeOf(pairs: readonly number[], type: number): number {
  const at = pairs.findIndex((id, index) => index % 2 === 0 && id === type);
  return at < 0 ? at : at / 2;
}
