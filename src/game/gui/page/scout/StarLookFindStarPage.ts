import { Tween, type Node } from '../../../../engine';
import { SHARE_PAID } from '../../../../hanlder/results';
import { SHARE_SUBTYPE_GET_STAR } from '../../../../platform/shares';
import type { T_QYMXUI } from '../../../../ui';
import { guideSteps } from '../../../data/guide/guideSteps';
import { item } from '../../../data/item';
import { GREAT } from '../../../data/star/starRules';
import { Template, type Row } from '../../../data/Template';
import { StarRoster } from '../../../managers/StarRoster';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { addShareGlow, SHARED } from '../../component/boast';
import { tellFriends } from '../../component/earn';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { showMarks } from '../../component/starHead';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';

const { GUID_TYPE_SIGN_STAR, GUID_TYPE_NEW_27 } = guideSteps;

/** A star of the player's already, who brings contracts instead; 0 is somebody new. */
const KNOWN = 1;
/** The great ones stand on gold. */
const GOLD = 'ui/qianyuemingxing/tu_di1_2.png';

/** Milliseconds of the spinning card, and until parts of it show. */
const SPIN = 500;
const [TYPES, GRADE, WORDS, CLOSABLE] = [400, 500, 600, 750];
/** Somebody new is greeted, one of the great stars in any case. */
const GREETING = { great: 'sounds/fanfare.wav', other: 'sounds/won.wav' };
/** Milliseconds by which the way out waits when there is something to share. */
const TEMPTATION = 2000;

/** Feet of the star in their place. */
const FEET = [103, 260] as const;

const MIDDLE = { x: 360, y: 640 };

/** A star steps into the light: newly signed, or with contracts when the player has them already. */
export class StarLookFindStarPage extends Page<T_QYMXUI> {
  protected override scene = 'T_QYMXUI' as const;
  protected override _asset = [atlas('xingtanzhongxin'), atlas('qianyuemingxing')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private id = 0;
  private _type = 0;
  /** Cards of a draw wait behind this page. */
  private _isinStar = true;
  private _temp: Row<'tb_star'> | null = null;
  private _ishoiwshar = false;
  private readonly fireworks = new LiHuaEffect();

  override init(): void {
    super.init();
    const { view } = this;
    view.box_ChangeName.visible = view.box_ToDiamond.visible = false;
    view.txt_name.text = ' ';
    view.addChild(this.fireworks);
  }

  /** Shows a star, by their id, as newly signed (0) or known (1). */
  setData(id: number, type: number, backToDraw = true): void {
    Object.assign(this, { id, _type: type, _isinStar: backToDraw });
    this._temp = Template.getStarTempById(id);
    if (!this._temp) return;
    if (this.isGreat) this.view.img_bg.skin = GOLD;
    this.view.txt_name.text = this._temp.name;
  }

  /** What the star adds to the ability of all is told afterwards: it would lie over their face. */
  override open(key: number, previous?: Node): void {
    const tell = this._app.uiRoot.top.getPage(PageDef.COMMON_NENGLI_EFF)?.keepSecret();
    if (tell) this.scope.add(tell);
    super.open(key, previous);
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    this._ishoiwshar = this.canShare;
    this.comeIn();
    this.updataInfo();
    scope.click(view.btn_changeName, () => this.changeName());
    scope.pick(view.btn_close1, () => this.onTap());
    scope.pick(view.box_tip, () => this.onTap());
    scope.tap(view.btn_share, () => this.onShare());
    scope.result(SHARE_PAID, () => this.thank());
    scope.on(app.starMgr, StarRoster.CHANGED, () => (view.txt_name.text = app.starMgr.getStarBYIndex(this.id - 1)?.starName || view.txt_name.text));
    scope.add(() => this.goOn());
  }

  private get isGreat(): boolean {
    return (this._temp?.stars ?? 0) >= GREAT;
  }

  private get canShare(): boolean {
    const { passExamine, isDebug, guideMgr, havaShareApi } = this._app;
    return this._type !== KNOWN && (passExamine || isDebug) && guideMgr.yindao_id !== GUID_TYPE_SIGN_STAR && havaShareApi;
  }

  // ---- The card ---------------------------------------------------------------------------------------------------------

  /** Parts of the card that follow it, in their order. */
  private get parts() {
    const { box_0, box_1, image_country, box_star, box_sign } = this.view;
    return [box_0, box_1, image_country, box_star, box_sign];
  }

  private comeIn(): void {
    const { view, scope } = this;
    const { box_all, btn_share, btn_close1, box_tip, box_0, box_1, image_country, box_sign } = view;
    for (const part of [...this.parts, btn_close1, btn_share]) part.visible = false;
    box_all.setScale(0);
    scope.tween(box_all, { scaleX: 1, scaleY: 1, angle: 360 }, SPIN, { ease: 'sineOut' });
    scope.after(TYPES, () => (box_0.visible = box_1.visible = image_country.visible = true));
    scope.after(GRADE, () => this.greet());
    scope.after(WORDS, () => {
      box_sign.visible = true;
      box_tip.visible = false;
    });
    scope.after(CLOSABLE, () => this.offer());
  }

  /** The card has landed, and the marks fall into their places. */
  private greet(): void {
    const { view, _app: app, isGreat } = this;
    view.box_star.visible = true;
    view.landing.play();
    view.img_aura.visible = view.box_party.visible = isGreat;
    if (isGreat) this.fireworks.Play(false);
    if (isGreat || this._type !== KNOWN) app.playSound(isGreat ? GREETING.great : GREETING.other);
  }

  /** Offers to share the news, and a way out. */
  private offer(): void {
    const { btn_share, btn_close1 } = this.view;
    const { _ishoiwshar: shares } = this;
    btn_share.visible = shares;
    if (!shares) btn_close1.visible = true;
    else this.scope.after(TEMPTATION, () => (btn_close1.visible = true));
    if (!shares) return;
    addShareGlow(btn_share);
  }

  private updataInfo(): void {
    const { view, _temp: row, _app: app } = this;
    if (!row) return;
    const { starMgr } = app;
    const [country, age, acting] = row.base;
    view.image_country.skin = `${Path.ui}tongyong/tu_guoqi${country}.png`;
    view.txt_type0.text = starMgr.getActingSkill(acting);
    view.txt_type1.text = starMgr.getAge(age);
    showMarks(app, numbered(view, 'star'), row.stars);
    view.image_ava.addChild(new AvatarUIShow(app)).loadSkeleton(row.id, ...FEET, { action: AvatarUIShow.POSE });
    const isKnown = this._type === KNOWN;
    view.box_ToDiamond.visible = isKnown;
    view.box_ChangeName.visible = !isKnown;
    view.btn_changeName.visible = app.passExamine;
    if (!isKnown) return;
    view.label_NumDiiamond.text = `${row.cost / 2}`;
    view.img_icon.skin = `${Path.icon}${Template.getItemTempById(row.article)?.icon}.png`;
  }

  // ---- Taps -------------------------------------------------------------------------------------------------------------

  /** Shows the whole card to somebody who can't wait, else closes. */
  private onTap(): void {
    const { view, scope, _app: app } = this;
    if (!view.box_tip.visible || app.guideMgr.yindao_id === GUID_TYPE_SIGN_STAR) return this.close();
    scope.clock.clear(scope);
    Tween.stop(view.box_all);
    view.box_tip.visible = false;
    Object.assign(view.box_all, { scaleX: 1, scaleY: 1, angle: 0 });
    const hasLanded = view.box_star.visible;
    for (const part of this.parts) part.visible = true;
    if (!hasLanded) this.greet();
    this.offer();
  }

  private changeName(): void {
    const { starMgr, uiRoot } = this._app;
    uiRoot.general.open(PageDef.STAR_CHANGE_NAME, (page) => page.setData(starMgr.getStarBYIndex(this.id - 1)!));
  }

  private onShare(): void {
    tellFriends(this._app, SHARE_SUBTYPE_GET_STAR, () => {
      if (this.isOpened) this.view.btn_share.visible = false;
      this._app.network.call_share_award(SHARE_SUBTYPE_GET_STAR);
    });
  }

  private thank(): void {
    const { top, topUnder } = this._app.uiRoot;
    top.moneyCommonEffect([item.diamonds, 1], CommonShowEff.TYPE_GET_MONEY, MIDDLE);
    topUnder.showTipById(SHARED);
    this.fireworks.Play(false);
  }

  /** What comes after this page: the next card, or a word of the tutorial. */
  private goOn(): void {
    const { uiRoot, guideMgr } = this._app;
    const { general } = uiRoot;
    if (this._isinStar && general.isOpened(PageDef.STAR_LOOK_RESULT)) {
      const cards = general.open(PageDef.STAR_LOOK_RESULT);
      cards?.cardShowTimeResert();
      cards?.GoCardAim();
    }
    if (guideMgr.yindao_id === GUID_TYPE_NEW_27) guideMgr.updataTalkModel(GUID_TYPE_NEW_27);
  }
}
