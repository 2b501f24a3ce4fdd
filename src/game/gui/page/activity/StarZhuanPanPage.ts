/*
 * Runs the wheel with which the player wins things or favour from one of two stars, and trades
 * full favour for pages of that star's contract. spin checks and sends the request, the paid
 * diamonds start run, and won hands the prize over and lets the turn go, which comes back to hold
 * and refresh. While the turn is busy, refreshes are held back so the outcome doesn't show early.
 * index says which of stars is in front, and star, terms and the grids follow it.
 */
import type { MingXingZhuanFang_2UI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { cheerPrizes, cheerTerms } from '../../../data/activity/cheerRules';
import { EnumToString } from '../../../data/EnumToString';
import { item } from '../../../data/item';
import { Template, type Row } from '../../../data/Template';
import { PLAYERDATA_INT_CALL_COUNT, PLAYERDATA_INT_CALL_HAO_GAN, PLAYERDATA_INT_DIAMOND } from '../../../object/PlayerDataField';
import { Path } from '../../../PathConst';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { appear } from '../../component/appear';
import type { AvatarUIShow } from '../../component/AvatarUIShow';
import { addSpark } from '../../component/levelRun';
import { showPresenter } from '../../component/presenter';
import { RewardRow } from '../../component/rewards';
import { showMarks } from '../../component/starHead';
import { WheelTurn } from '../../component/WheelTurn';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { cheerClock } from './cheerClock';
import { hush, speak } from './speak';

const SLOTS = 8;
const [CLAIM, SIGN, HELD, NONE_LEFT, STOCK] = [145, 498, 500, 950, 951] as const;
/** Tips: it is over, before a turn and before a claim. */
const OVER = 138;
const TOO_LATE = 28;
/** The tab of the stars that are not signed yet. */
const ATLAS = 1;
/** What a star says who isn't signed yet, and one who is, joined by |. */
const LINES = 196;
const NAME = 8;
/** Milliseconds for which the star speaks, and the hint that there is another one; when that comes first, and how often. */
const [TITLE, HINT, ENTRY, HINTS] = [3000, 2000, 1400, 8000];

/** The two stars who can be cheered for, and which of them was chosen. */
export interface CheerChoice {
  sixingID: number;
  wuxingID: number;
  /**
   * Place of the chosen star: 0 is sixingID, 1 is wuxingID.
   */
  index: number;
}

/** Cheering for a star: each turn of the light brings things or favour, and favour brings their contract. */
export class StarZhuanPanPage extends Page<MingXingZhuanFang_2UI> {
  protected override scene = 'MingXingZhuanFang_2UI' as const;
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private stars: readonly number[] = [];
  private index = 0;
  private turn!: WheelTurn;
  /** Where the light stops that the player has paid for. */
  private landing = 0;
  private lit = 0;
  /** Pages that were asked for. */
  private claimed = 0;
  private grids: RewardRow[] = [];
  private figure: AvatarUIShow | undefined;
  private gift!: RewardRow;

  setData({ sixingID, wuxingID, index }: CheerChoice): void {
    this.stars = [sixingID, wuxingID];
    this.index = index;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _app: app } = this;
    const player = this.player;
    this.grids = this.slots.map(({ grid }) => new RewardRow(app, [grid]));
    this.gift = new RewardRow(app, [view.img_reward]);
    addSpark(scope, view.pro_haogan);
    // The bar starts empty, so the first refresh lets it grow to the favour.
    view.pro_haogan.value = 0;
    this.turn = new WheelTurn(app, scope, (on) => this.hold(on));
    scope.pick(view.panel_star2, () => this.swap());
    scope.click(view.btn_spin, () => this.spin());
    scope.click(view.btn_get, () => this.claim());
    scope.slot(player, PLAYERDATA_INT_CALL_COUNT, () => this.onClaimed());
    // Nothing is redrawn during a turn; favour that has just been won would show before the light
    // stops. hold catches up afterwards.
    const refresh = (): void => void (this.turn.isBusy || this.refresh());
    // Only what was paid has been drawn.
    scope.slot(player, PLAYERDATA_INT_DIAMOND, () => this.turn.isAsked && this.run());
    scope.slot(player, PLAYERDATA_INT_CALL_HAO_GAN, refresh);
    // Who goes for diamonds may come back with a VIP level that pays less.
    scope.money(refresh);
    scope.tap(view, () => hush(view.box_title));
    scope.after(ENTRY, () => this.hint());
    scope.every(HINTS, () => this.hint());
    cheerClock(app, scope, view.lb_countDown);
    this.slots.forEach((slot, place) => appear(scope, slot, { delay: 200 + 60 * place, duration: 200 }));
    this.showStars();
    this.refresh();
  }

  override onReconnect(): void {
    super.onReconnect();
    if (!this.turn.isBusy) this.refresh();
  }

  private get slots() {
    return numbered(this.view, 'view_slot');
  }

  private get star(): Row<'tb_star'> {
    return Template.getStarTempById(this.stars[this.index])!;
  }

  private get terms() {
    const { index } = this;
    const player = this.player;
    return { ...cheerTerms(index, player.GetCallCount(index), player.GetVip()), favour: player.GetCallHaoGan(index) };
  }

  private get pagesHeld(): number {
    return this._app.starMgr.GetStarDebris(this.star.id - 1);
  }

  /**
   * Pages alone are enough for the contract once there are star.cost of them; a star already
   * signed can't be signed again.
   */
  private get canSign(): boolean {
    return !this._app.starMgr.isHaveStarById(this.star.id) && this.pagesHeld >= this.star.cost;
  }

  private showStars(): void {
    const { scope, view, _app: app, stars, index, star } = this;
    const other = Template.getStarTempById(stars[1 - index])!;
    // The old figure has to go first, or both would stand in the box.
    this.figure?.destroy();
    this.figure = showPresenter(app, view.box_figure, star.id, 0.85);
    if (this.figure) this.figure.action = 'cheer';
    view.img_star2.skin = `${Path.icon}${other.icon}.png`;
    showMarks(app, numbered(view, 'img_star_1_'), star.stars);
    showMarks(app, numbered(view, 'img_star_2_'), other.stars);
    cheerPrizes(index).forEach(([id, count], place) => {
      this.grids[place].show([id, count]);
      this.slots[place].lb_name.text = EnumToString.getLimitStr(Template.getItemTempById(id)?.name ?? '', NAME);
    });
    // The light keeps its place when the stars swap, since run counts from lit.
    this.light(this.lit);
    const lines = (Template.getPhb_goodTempById(LINES)?.word ?? '').split('|');
    view.lb_title.text = lines[Number(app.starMgr.isHaveStarById(star.id))];
    speak(scope, view.box_title, TITLE, { delay: 400, duration: 800, ease: 'elasticOut' });
  }

  /** Whoever looks at one star can have the other. */
  private hint(): void {
    if (!this.turn.isBusy) speak(this.scope, this.view.box_hint, HINT, { duration: 200, ease: 'sineOut' });
  }

  private light(slot: number): void {
    this.lit = slot;
    this.slots.forEach(({ img_select }, place) => (img_select.visible = place === slot));
  }

  private refresh(): void {
    const { scope, view, _app: app, star, terms, canSign } = this;
    const { favour, need, cost, pages, left, stock, most } = terms;
    const isSigned = app.starMgr.isHaveStarById(star.id);
    const isReady = left > 0 && favour >= need;
    const held = HtmlFormat.addHtmlColor(`${this.pagesHeld}`, this.pagesHeld >= star.cost ? TeaStyle.COLOR_GREEN : TeaStyle.COLOR_RED);
    view.lb_starName.text = isSigned ? `${star.name}${L.GetLang(HELD)}${this.pagesHeld})` : `${star.name}(${held}/${star.cost})`;
    view.yaobai.repeat(isReady);
    // The one button signs or claims, and signing wins when both are possible. The spin box shows
    // when neither is, so the two never stand together.
    view.btn_get.visible = canSign || isReady;
    view.btn_get.label = L.GetLang(canSign ? SIGN : CLAIM);
    view.box_spin.visible = !view.btn_get.visible;
    view.lb_cost.text = `${cost}`;
    view.lb_kucun.text = L.GetLang(STOCK, stock, most);
    view.lb_kucun.color = TeaStyle.price(left > 0);
    this.gift.show([star.article, pages]);
    // While the bar moves, the number is worked back from its value: 0.5 of a need of 60 reads
    // 30/60. Rounding could miss, so the end writes the exact favour.
    const say = (): void => void (view.lb_haogan.text = `${Math.round(view.pro_haogan.value * need)}/${need}`);
    // Favour beyond the need fills the bar and no more: 70 of 60 gives 1, and the text ends at
    // 60/60.
    const part = Math.min(1, favour / need);
    scope.tween(view.pro_haogan, { value: part }, 500, { step: say, end: () => (view.lb_haogan.text = `${Math.min(favour, need)}/${need}`) });
  }

  /** The other star comes forward. */
  private swap(): void {
    const { scope, view } = this;
    // landing was noted for the star in front; a swap before the light runs would look the prize
    // up in the other's list.
    if (this.turn.isBusy) return;
    this.index = 1 - this.index;
    view.img_ring.angle = 0;
    scope.tween(view.img_ring, { angle: 360 }, 600, { ease: 'sineInOut' });
    this.slots.forEach((slot, place) => appear(scope, slot, { delay: 40 * place, duration: 200 }));
    this.showStars();
    this.refresh();
    this.hint();
  }

  private get isOver(): boolean {
    return this.player.GetCallEndTime() <= this._app.sync.serverTimeBys;
  }

  private spin(): void {
    const { view, _app: app, terms, index } = this;
    const { uiRoot, network } = app;
    const player = this.player;
    if (this.turn.isBusy) return;
    if (this.isOver) return uiRoot.topUnder.showTipById(OVER);
    if (!terms.left) return uiRoot.topUnder.showTip(L.GetLang(NONE_LEFT));
    if (player.GetDiamond() < terms.cost) return uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    // Read before the request, as the draw may already set the place for the next turn. It is
    // stored just after the turn has accepted.
    const landing = player.GetCallAwardIndex() - 1;
    if (!this.turn.ask(() => network.call_da_call(index))) return;
    this.landing = landing;
    uiRoot.top.moneyCommonEffect([item.diamonds, terms.cost], CommonShowEff.TYPE_USE_MONEY, view.btn_spin);
  }

  private run(): void {
    // lit is copied, because light changes the field with each step and the formula counts from
    // the start.
    const { index, lit, landing } = this;
    const [id, count] = cheerPrizes(index)[landing];
    // Two rounds, then the way to the landing; the added 8 keeps the remainder from going
    // negative. From 6 to 1 it is 16 + 3 = 19, and the last step, 18, lights (6 + 18 + 1) % 8 = 1.
    this.turn.run([id, count], {
      steps: 2 * SLOTS + ((landing - lit + SLOTS) % SLOTS),
      light: (step) => this.light((lit + step + 1) % SLOTS),
      blink: (on) => (this.slots[landing].img_select.visible = on),
      end: () => this.won(landing, id, count),
    });
  }

  private hold(on: boolean): void {
    const { btn_spin, btn_close } = this.view;
    // The close button is locked too, so the page stays until the prize has been handed over.
    btn_spin.disabled = btn_close.noInput = on;
    // The end of a turn draws what was held back, unless the page has closed.
    if (!on && this.isOpened) this.refresh();
  }

  private won(slot: number, id: number, count: number): void {
    const { view, _app: app } = this;
    this.light(slot);
    // Favour flies to its picture and other things show as a reward; either way the turn is let go
    // at the end, which frees the buttons.
    if (id === item.favour) app.uiRoot.top.itemCommonEffectToPos([id, count], this.slots[slot], view.img_haogan, this.turn.letGo);
    else app.uiRoot.topUnder.showReward([id, count], { closed: this.turn.letGo });
  }

  private claim(): void {
    const { scope, _app: app, terms } = this;
    if (this.turn.isBusy) return;
    // Signing happens on another page, so this one opens it and closes.
    if (this.canSign) {
      app.uiRoot.general.open(PageDef.STAR_MAIN, (page) => page.setData(ATLAS));
      return this.close();
    }
    if (this.isOver) {
      app.uiRoot.topUnder.showTipById(TOO_LATE);
      return void scope.after(500, () => this.close());
    }
    scope.take(() => {
      // The count is noted here because onClaimed runs when the terms may have moved on to the
      // next claim.
      this.claimed = terms.pages;
      app.network.call_da_call_award(this.index);
    });
  }

  /**
   * Runs on each change of the watched count; claimed is 0 when this page hasn't asked, and then
   * no reward shows. The bar falls to 0 and refresh lets it grow to the favour that is left.
   */
  private onClaimed(): void {
    const { claimed, star, _app: app } = this;
    this.claimed = 0;
    if (claimed) app.uiRoot.topUnder.showReward([star.article, claimed], { closed: () => this.isOpened && this.refresh() });
    this.view.pro_haogan.value = 0;
    this.refresh();
  }
}
