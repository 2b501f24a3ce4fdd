/*
 * Shows the player's current target as a rival film and offers one button at a time: accept the
 * rival, or have it made easier by the free way or for diamonds. A press sends a request and draws
 * nothing itself; when the target record changes, onTarget reads it again and repaints. The shared
 * state is set in showState and read by lower, hint and the tap outside the page, so showState has
 * to run before any of them can judge rightly. Without a target the page closes itself.
 */
import { Tween } from '../../../../engine';
import type { JinRiMuBiao2UI } from '../../../../ui';
import { SHARE_SUBTYPE_FILM_TARGET } from '../../../../platform/shares';
import { WXTool } from '../../../../platform/WXTool';
import { L } from '../../../../utils/L';
import { EnumToString } from '../../../data/EnumToString';
import { posterTitle } from '../../../data/film/posterTitle';
import { Template } from '../../../data/Template';
import { vipRow } from '../../../data/shop/vipRow';
import { PLAYERDATA_INT_BYTE14, PLAYERDATA_STR_TARGET_INFO } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { appear } from '../../component/appear';
import { earn } from '../../component/earn';
import { headOf, showPlayerHead } from '../../component/playerHead';
import { RewardRow } from '../../component/rewards';
import { showPoster } from '../../component/scriptCard';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { CommonUsePage } from '../common/CommonUsePage';
import { targetReward } from './targetReward';
import { Path } from '../../../PathConst';

/** The rival waits for an answer. */
const STATE_RECEIPT = 0;
/** The rival can be made easier for nothing … */
const STATE_FREE = 1;
/** … for diamonds … */
const STATE_PAY = 2;
/** … or no more today. */
const STATE_NONE = 3;
/** Operations of the target. */
const ACCEPT = 0;
/**
 * Sent with a second argument that tells the two ways apart: 1 for the free one, 0 for diamonds.
 */
const LOWER = 2;
/**
 * Not an operation but a value of the target's state, compared in showState.
 */
const ACCEPTED = 1;

/**
 * Numbers of texts; this one takes the lowerings left and the lowerings allowed.
 */
const LIMIT = 925;
const TITLE = 926;
const LOWER_TEXT = 927;
/** Milliseconds from one step of a number that runs up to the next, and how far it goes. */
const COUNT = 50;
/**
 * The stride is never larger than the gap, so the number can't overshoot. From 0 to 1000 it adds
 * 500, 250, 125, 62, 25 and 38: big leaps first, then a short finish.
 */
const strideOf = (gap: number): number => (gap > 100 ? Math.floor(gap / 2) : gap > 50 ? 25 : gap);
/** Milliseconds for which the hint at the free way stays. */
const HINT = 2000;
/** Milliseconds in which the page shrinks into its button. */
const LEAVING = 200;

/** The rival of the day: a film whose takings the player's films of today have to beat. */
export class NewTodayAimPage extends Page<JinRiMuBiao2UI> {
  protected override scene = 'JinRiMuBiao2UI' as const;
  protected override _asset = [atlas('duanwei')];
  protected override _isClick_black = true;

  /**
   * Starts as the state that can't be tapped away, until showState has read the target.
   */
  private state = STATE_RECEIPT;
  private rewards!: RewardRow;
  /** The number that shows, while it runs up. */
  private count = 0;
  /**
   * Set by the first tap that closes, so that a second one during the shrinking starts nothing.
   */
  private leaving = false;

  override onOpen(): void {
    super.onOpen();
    const { view, scope, _app: app } = this;
    const { player, network } = app;
    // Leaves before anything is registered or drawn, because showTarget takes the target for
    // granted.
    if (!player?.target()) return this.close();
    this.rewards = new RewardRow(app, numbered(view, 'image_Grid'));
    view.box_ad_tip.visible = false;
    scope.click(view.btn_challenge, () => scope.take(() => network.call_today_target(ACCEPT, 0)));
    scope.click(view.btn_JiangDi, () => this.lower());
    // The free way goes through earn first, and lower is its callback. The page may be gone by
    // then, hence the look at scope.open.
    scope.click(
      view.btn_LingQu,
      () => scope.accepts() && earn(app, () => scope.open && this.lower(), { unit: WXTool.VIDEO_IOS_ID, share: SHARE_SUBTYPE_FILM_TARGET }),
    );
    // What accepting and lowering have changed comes back here, through the target record.
    scope.text(player, PLAYERDATA_STR_TARGET_INFO, () => this.onTarget());
    scope.slot(player, PLAYERDATA_INT_BYTE14, () => this.showLimit());
    scope.money(() => this.showState());
    scope.add(() => app.uiRoot.checkFirstRecharge());
    this.pulse();
    this.showTarget();
    this.showState();
    // Comes last: it picks the button to bring in by the visibility that showState has just set.
    this.comeIn();
  }

  /**
   * Handled like a changed target: the page closes if there is none any more, and otherwise the
   * takings run up again.
   */
  override onReconnect(): void {
    super.onReconnect();
    this.onTarget();
  }

  /** Only who has answered the rival can leave. */
  override onBlackSpriteClick(): void {
    if (this.state === STATE_RECEIPT || this.leaving || !this._view) return;
    this.leaving = true;
    const { view, scope } = this;
    view.label_close.visible = false;
    scope.tween(view.box_all, { x: 670, y: 1000, scaleX: 0, scaleY: 0 }, LEAVING);
    // A little longer than the tween, so that the shrinking ends before the page goes.
    scope.after(LEAVING + 20, () => this.close());
  }

  /**
   * The state comes before the hint, which shows itself in the free state alone.
   */
  private onTarget(): void {
    if (!this._app.player?.target()) return this.close();
    this.showState();
    this.showTarget(true);
    this.hint();
  }

  // ---- The rival ----------------------------------------------------------------------------------------------------------

  private showTarget(counts = false): void {
    const { view, _app: app } = this;
    const player = this.player;
    const target = player.target()!;
    const number = player.GetTodayTargetId() + 1;
    view.txt_title.text = L.GetLang(TITLE) + number;
    numbered(view, 'img_star_').forEach((star, place) => (star.skin = `${Path.ui}tongyong/tu_xing${place <= number ? `_jb${number}` : 7}.png`));
    showPlayerHead(view.img_head, headOf(target));
    // The head of a robot stays hidden unless passExamine is set.
    view.img_head.visible = app.passExamine || target.guid !== 'robot';
    view.txt_name.text = L.GetLang(213) + EnumToString.getPlayerName(target.name);
    const script = Template.getJubenTempById(target.juben_id);
    // The name may hold several parts: 'A|B' gives 'A'. An unknown script gives an empty title,
    // and its poster is left as it was.
    const title = script?.name.split('|')[0] ?? '';
    view.txt_film.text = L.GetLang(186, posterTitle(title));
    if (script) showPoster(app, view.img_poster, view.txt_poster, { script, title });
    this.rewards.show(targetReward(player));
    // The takings run up after a change; on opening they stand there at once.
    if (counts) this.countUp(target.ticket);
    else view.lab_film_bk.text = EnumToString.sampleNum(target.ticket);
  }

  /**
   * Runs the takings up from 0. A run still going is cleared first, or two steps would add to the
   * same count. The step lives in a field because clearing needs the very function that was
   * registered. A goal of 0 ends after one step.
   */
  private countUp(goal: number): void {
    const { view, scope } = this;
    this.count = 0;
    scope.clear(this.step);
    this.step = () => {
      this.count += strideOf(goal - this.count);
      view.lab_film_bk.text = EnumToString.sampleNum(this.count);
      if (this.count >= goal) scope.clear(this.step);
    };
    scope.every(COUNT, this.step);
  }

  /**
   * Does nothing until the first countUp, which clears it before setting its own.
   */
  private step = (): void => {};

  private pulse(): void {
    const { scope, view } = this;
    // Each tween starts the next from its end: up to 1.2, back to 1, and so on, 400 milliseconds
    // for a whole beat.
    const beat = (size: number): void => void scope.tween(view.lab_film_bk, { scaleX: size, scaleY: size }, 200, { end: () => beat(size > 1 ? 1 : 1.2) });
    beat(1.2);
  }

  // ---- What can be done ---------------------------------------------------------------------------------------------------

  private get lowerings(): number {
    // Depends on the VIP level; showState and showLimit both measure the lowerings used against
    // it.
    return vipRow(this.player.GetVip()).challenge_times;
  }

  /** Diamonds for making it easier. */
  private get price(): number {
    return Template.getConfigTempById(1).challenge_cost[1];
  }

  /**
   * Picks the state, then sets the buttons by it. The target's state must be read anew here
   * because accepting changes it.
   */
  private showState(): void {
    const { view, _app: app } = this;
    const player = this.player;
    const { challenge_free_reduce } = Template.getConfigTempById(1);
    const used = player.GetSubDifficulty();
    const state = player.target()?.state;
    // With 5 lowerings allowed and 2 of them free, 0 or 1 used means free, 2 to 4 means diamonds,
    // and 5 means none. The limit is tested first, so it wins over the free share. Without
    // havaShareApi the free way is skipped. Any other state of the target keeps the page's state
    // as it is.
    if (state === 0) this.state = STATE_RECEIPT;
    else if (state === ACCEPTED) this.state = used >= this.lowerings ? STATE_NONE : used >= challenge_free_reduce || !app.havaShareApi ? STATE_PAY : STATE_FREE;
    const open = this.state !== STATE_RECEIPT;
    view.btn_challenge.visible = !open;
    view.btn_LingQu.visible = this.state === STATE_FREE;
    // One button serves both states; when nothing is left it stays in sight but disabled.
    view.btn_JiangDi.visible = this.state === STATE_PAY || this.state === STATE_NONE;
    view.btn_JiangDi.disabled = this.state === STATE_NONE;
    view.label_Limit.visible = view.label_close.visible = open;
    view.label_Price.text = `${this.price}`;
    view.btn_LingQu.label = L.GetLang(LOWER_TEXT);
    view.image_Way.visible = player.getIsFuFei();
    this.showLimit();
  }

  private showLimit(): void {
    const { view, lowerings } = this;
    const left = lowerings - this.player.GetSubDifficulty();
    view.label_Limit.text = L.GetLang(LIMIT, left, lowerings);
    view.label_Limit.color = left > 0 ? '#ffffff' : '#ff0000';
  }

  /**
   * Both buttons end here. Who lacks diamonds is led to the recharge page instead of sending a
   * request; having exactly the price is enough.
   */
  private lower(): void {
    const { network, uiRoot } = this._app;
    const { player } = this;
    if (this.state === STATE_PAY && player.GetDiamond() < this.price) uiRoot.top.gotoRechage(CommonUsePage.TYPE_DIAMOND);
    else if (this.state !== STATE_RECEIPT) this.scope.pay(() => network.call_today_target(LOWER, this.state === STATE_FREE ? 1 : 0));
  }

  /**
   * Called when the button has come in and after each change of the target, so it checks for
   * itself whether the free way is open.
   */
  private hint(): void {
    const { view, scope } = this;
    if (this.state !== STATE_FREE || this.player.getIsFuFei()) return;
    view.box_ad_tip.visible = true;
    TweenBtnEff.openBox(view.box_ad_tip);
    scope.after(HINT, () => void (view.box_ad_tip.visible = false));
  }

  /** The parts come in one after the other. */
  private comeIn(): void {
    // The boxes start after 400, 500 and 600 milliseconds and the button after 700. Each box is
    // made transparent at once, or it would stand there before its turn.
    const { view, scope } = this;
    appear(scope, view.btn_Hua, { from: 2, duration: 200, delay: 200 });
    [view.box_1, view.box_2, view.box_reward].forEach((part, place) => {
      part.alpha = 0;
      scope.after(400 + 100 * place, () => {
        part.alpha = 1;
        Tween.from(part, { alpha: 0, y: part.y - 20 }, 200, { scope });
      });
    });
    // showState leaves one of the three visible, so the first found is the one that counts.
    const button = [view.btn_challenge, view.btn_JiangDi, view.btn_LingQu].find(({ visible }) => visible);
    if (button) appear(scope, button, { duration: 200, delay: 700, end: () => this.hint() });
  }
}
