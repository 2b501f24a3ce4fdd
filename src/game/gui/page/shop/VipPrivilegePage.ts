/*
 * Switches one scene between diamond packs and the cards of the VIP levels, and sets it up again
 * when the player's VIP points change. switchView is the hinge: it takes _isPrivilege as the view
 * to show now, flips it for the next call, and replaces the scope that owns the timers and tweens
 * of the former view. The red dots are kept as functions in dots, which lookAgain runs after a
 * swipe, a claim or a switch. setData has to come before onOpen, because the first switch happens
 * there.
 */
import type { VIPUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { Template } from '../../../data/Template';
import { PLAYERDATA_INT_FIRST_RECHARGE_BIT, PLAYERDATA_INT_VIP_AWARD_BIT, PLAYERDATA_INT_VIP_JI_FEN } from '../../../object/PlayerDataField';
import { atlas, Page } from '../../base/Page';
import type { PageScope } from '../../base/PageScope';
import { appear } from '../../component/appear';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { addSpark } from '../../component/levelRun';
import { celebrate } from '../../component/LiHuaEffect';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { VipCards } from './VipCards';
import { VipChargeRender, type Pack } from './VipChargeRender';

const PACKS = [1, 2, 3, 4, 5, 6];
/** Who sells. */
const SELLER = 6;
/** Tips: what she says in turn, and that a level is still to come. */
const WORDS = 16;
const TOO_LOW = 43;
const WORDS_PERIOD = 20_000;
const CLOSABLE = 900;
const AT_TOP = 508;

/** Sells diamonds, and shows what each VIP level gives. */
export class VipPrivilegePage extends Page<VIPUI> {
  protected override scene = 'VIPUI' as const;
  protected override _asset = [atlas('vip')];
  protected override _isTweenOpen = false;

  /** The view that shows next: the packs, or the cards of the levels. */
  private _isPrivilege = true;
  /** For whose sake diamonds are bought. */
  private _starID = 0;
  private words = 0;
  private cards!: VipCards;
  private seller: AvatarUIShow | undefined;
  /** What the present view has started. */
  private showing: PageScope | undefined;
  private readonly dots: (() => void)[] = [];

  /** Opens on the packs, or on the levels; the purchases may be for a star. */
  setData(packs = true, star = 0): void {
    this._isPrivilege = packs;
    this._starID = star;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player, activityMgr } = app;
    // Leaves before the cards, the dots and the slots are set up.
    if (!app.passExamine) return this.close();
    view.list_charge.makeCell = () => new VipChargeRender(app);
    this.cards = new VipCards(app, scope, view, () => this.lookAgain());
    addSpark(scope, view.pro_exp);
    for (const button of [view.btn_charge, view.btn_viptq]) scope.click(button, () => this.switchView());
    for (const card of [view.view_tq_0, view.view_tq_1, view.view_tq_2]) {
      // Each of the three buttons claims for the card in the middle, whichever card it sits on.
      scope.click(card.btn_get, () => this.claim());
      // The middle card gets no dot; one on a side card tells that a gift waits in that direction.
      // The level is asked for at each look, because a swipe moves the views to other places.
      this.dots.push(
        scope.redDot(card, () => this.cards.levelOf(card) !== this.cards.level && activityMgr.isVipAwardByLv(this.cards.levelOf(card)), {
          x: card.width - 20,
          y: -8,
        }),
      );
    }
    this.dots.push(scope.redDot(view.btn_viptq, () => activityMgr.isVipAward(), { x: view.btn_viptq.width - 20, y: -8 }));
    scope.slot(player, PLAYERDATA_INT_VIP_AWARD_BIT, () => this.onRecaive());
    scope.slot(player, PLAYERDATA_INT_FIRST_RECHARGE_BIT, () => view.list_charge.refresh());
    // Holds the level as of the last change of points. Going from 2 to 3 celebrates once and
    // stores 3; more points within level 3 set up the page without celebrating.
    let { level } = this;
    scope.slot(player, PLAYERDATA_INT_VIP_JI_FEN, () => {
      this.intiUI();
      if (this.level > level) this.celebrate();
      ({ level } = this);
    });
    this.intiUI();
    // Has to follow intiUI, since switchView makes the close button visible and would undo this. A
    // switch by the player within the 900 ms also brings the button back early.
    view.btn_close.visible = false;
    scope.after(CLOSABLE, () => (view.btn_close.visible = true));
  }

  override onReconnect(): void {
    super.onReconnect();
    this.refresh();
  }

  private get level(): number {
    return this._app.player?.GetVip() ?? 0;
  }

  /**
   * Redraws in place after a reconnect. It doesn't go through switchView, so the open view stays
   * and the cards keep the level the player has swiped to.
   */
  private refresh(): void {
    this.setVipGrade();
    this.cards.fill();
    this.view.list_charge.refresh();
    this.lookAgain();
  }

  /** Sets everything up: at first, and whenever the player has bought something. */
  private intiUI(): void {
    const { view, scope } = this;
    view.list_charge.array = PACKS.map((id): Pack => ({ id, star: this._starID }));
    view.clip_vip.value = `${this.level}`;
    // intiUI runs again with each change of points, so the former figure has to go or they would
    // pile up in img_star.
    this.seller?.destroy();
    this.seller = view.img_star.addChild(new AvatarUIShow(this._app));
    this.seller.loadSkeleton(SELLER, view.img_star.width / 2, view.img_star.height, { scale: 0.74 });
    appear(scope, view.box_tips);
    this.switchView();
  }

  /** The player has risen to another level. */
  private celebrate(): void {
    const { view, scope, _app: app } = this;
    celebrate(app, view);
    appear(scope, view.clip_vip, { from: 2.5, duration: 400 });
  }

  private switchView(): void {
    const { view } = this;
    const packs = this._isPrivilege;
    this._isPrivilege = !packs;
    // Ends the former view's tip timer and entrance tweens before new ones start; otherwise each
    // switch would add another timer that changes the words.
    this.showing?.end();
    this.showing = this.scope.part();
    view.btn_close.visible = true;
    view.img_title.skin = `ui/vip/${packs ? 'tu_chongzhi' : 'tu_viptequan'}.png`;
    view.btn_charge.visible = view.panel_tq.visible = !packs;
    view.btn_viptq.visible = view.box_charge.visible = packs;
    TweenBtnEff.BtnTweenTwo(packs ? view.btn_viptq : view.btn_charge);
    this.setVipGrade();
    // Cards begin at level 1, so a player at level 0 sees that one in the middle.
    this.cards.show(Math.max(1, this.level));
    this.setTips();
    this.showing.every(WORDS_PERIOD, () => this.setTips());
    if (packs) view.list_charge.cells.forEach((cell, place) => appear(this.showing!, cell, { duration: 200, delay: 200 + 80 * place }));
    else this.cards.enter(this.showing);
    this.lookAgain();
  }

  /** How far it is to the next level. */
  private setVipGrade(): void {
    const { pro_exp, lab_desc } = this.view;
    const rows = Template.data.tb_vip;
    const points = this._app.player?.GetVipJiFen() ?? 0;
    const level = Math.max(1, this.level);
    // The second to last row holds the points that open the last level, so from there on nothing
    // is left to reach. This needs at least two rows.
    if (points >= rows[rows.length - 2].vip_integra) {
      pro_exp.value = 1;
      lab_desc.text = L.GetLang(AT_TOP);
      return;
    }
    // Row level - 1 holds the points at which a level ends, and the row before it those at which
    // it began. At level 3, with 100 and 300 in rows 1 and 2, 150 points give 50 / 200 = 0.25, and
    // the text asks for 150 more to level 4.
    const [lower, upper] = [level > 1 ? rows[level - 2].vip_integra : 0, rows[level - 1].vip_integra];
    const part = (points - lower) / (upper - lower);
    // Points exactly on the upper bound draw an empty bar, as at the start of the next level.
    pro_exp.value = part === 1 ? 0 : part;
    const framed = (value: number, color: string): string => HtmlFormat.addHtmlColor(`&nbsp;${value}&nbsp;`, color);
    lab_desc.text = L.GetLang(246) + framed(Math.ceil(upper - points), '#8ff08a') + L.GetLang(247) + framed(level + 1, TeaStyle.COLOR_ORANGE);
  }

  /** Says something else than before. */
  private setTips(): void {
    const words = (Template.getPhb_goodTempById(WORDS)?.word ?? '').split('|');
    // A step between 1 and length - 1, taken modulo the length, can't land on the same words: with
    // 4 of them at index 3, a step of 2 gives 5 % 4 = 1. With a single one the index stays.
    if (words.length > 1) this.words = (this.words + MathU.randomRange(1, words.length - 1)) % words.length;
    this.view.lb_tips.text = words[this.words];
  }

  /** Takes the gift of the level in the middle. */
  private claim(): void {
    const { activityMgr, network, uiRoot } = this._app;
    if (activityMgr.isVipAwardByLv(this.cards.level)) this.scope.take(() => network.call_vip_award(this.cards.level));
    else uiRoot.topUnder.showTipById(TOO_LOW);
  }

  private onRecaive(): void {
    const { level } = this.cards;
    // Bits count from 0 and levels from 1, so level 3 is bit 2. Without that bit no reward is
    // shown, but the dots are looked at either way.
    if (this._app.player?.GetVipAwardBit(level - 1)) {
      this.cards.fill();
      this._app.uiRoot.topUnder.showReward(Template.getVipTempById(level)?.vip_gift);
    }
    this.lookAgain();
  }

  private lookAgain(): void {
    for (const look of this.dots) look();
  }
}
