/*
 * Runs the tab of the film challenge around one number, the player's PveId: zero before the start,
 * then the id of the present target, and from PASSED_TODAY on a finished state. Opening binds the
 * buttons and listeners, and show then draws the target, the cast and the reward from the row of
 * that id. Changes of the id or the gift flags redraw the whole, while changes of packs or stars
 * redraw only the cast. Requests only go out from here; the view follows when the player's data
 * comes back.
 */
import type { activity } from '../../../../ui';
import { Tween } from '../../../../engine';
import { CHALLENGE_PASSED } from '../../../../hanlder/results';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { EnumToString } from '../../../data/EnumToString';
import { challengeTicket, PASSED_ALL, PASSED_TODAY } from '../../../data/event/filmChallenge';
import { Template, type Row } from '../../../data/Template';
import { StarMgr } from '../../../managers/StarMgr';
import { BIT_IS_PVE_GIFT_1, BIT_IS_PVE_GIFT_3, PLAYERDATA_INT_BYTE14, PLAYERDATA_INT_PVE_GIFT_BYTE } from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { explainRecommended, leadNeed, shineOnPacks, showPassed, showRecommended } from '../../component/challenge';
import { RewardRow } from '../../component/rewards';
import { posterOf } from '../../component/scriptCard';
import { showRow } from '../../component/showRow';
import { slideIn } from '../../component/slideIn';
import { showMarks } from '../../component/starHead';
import { TweenBtnEff } from '../../component/TweenBtnEff';
import { EventTab } from './EventTab';

const TIME = 721;
const OVER = 288;
const [NUMBER, BLOCK] = [722, 723] as const;
const [HELP, SIGN] = [727, 498] as const;
const DONE_ALL = [716, 717] as const;
const DONE_TODAY = [718, 719] as const;
const LAST_DAY = '今天是最后一天，挑战圆满收官~';
/** Milliseconds from one step of the counting target to the next. */
const STEP = 50;

/** The film challenge: what today's film has to take, with whom, and for what. */
export class ChargeRewardPVE extends EventTab<activity.ChongXiaoHaoLi_PVEUI> {
  private rewards: RewardRow | undefined;
  /**
   * The ticket that the label counts up to. It is kept to tell a new target from a mere redraw.
   */
  private target = 0;
  /**
   * What the label shows at present; it equals the target once the counting has finished.
   */
  private counted = 0;
  /**
   * Set when the countdown ends. The three buttons look at it on each press and then give a tip
   * instead of acting.
   */
  private isOver = false;

  override open(): void {
    super.open();
    const { _view: view, scope, _app: app } = this;
    const { activityMgr, filmMgr, network } = app;
    const { player } = this;
    this.rewards ??= new RewardRow(app, numbered(view, 'img_pve_reward_'));
    view.box_roleTip.visible = view.box_roleTouch.visible = false;
    // Reset before the countdown starts, as the same tab may be opened again after an earlier one
    // ran out.
    this.isOver = false;
    scope.countDown(
      this.page.endTime,
      (left) => (view.lab_time.text = L.GetLang(TIME, Sync.getTimeShortStr10(left))),
      () => (this.isOver = true),
    );
    shineOnPacks(scope, view.btn_buy);
    const press = (button: 'btn_buy' | 'btn_pve_change' | 'btn_get', run: () => void): void =>
      scope.click(view[button], () => (this.isOver ? app.uiRoot.topUnder.showTip(L.GetLang(OVER)) : run()));
    press('btn_buy', () => activityMgr.checkPveBuy());
    // The same button starts the challenge while the id is zero, and afterwards goes to the
    // shooting.
    press('btn_pve_change', () => void (player.GetPveId() ? filmMgr.shoot() : scope.take(() => network.call_start_pve())));
    press('btn_get', () => void scope.take(() => network.call_win_pve()));
    scope.tap(view.box_roleTouch, () => (view.box_roleTouch.visible = view.box_roleTip.visible = false));
    numbered(view, 'view_star_').forEach((head, place) => scope.tap(head, () => this.explain(place)));

    // Remembers the last id seen, because the slot can change without it, and a redraw or a jump
    // to the film would then be wrong.
    let id = player.GetPveId();
    scope.slot(player, PLAYERDATA_INT_BYTE14, () => {
      if (id === player.GetPveId()) return;
      id = player.GetPveId();
      // It has just begun: on to its first film.
      if (id === 1) filmMgr.shoot();
      this.show();
    });
    scope.marks(BIT_IS_PVE_GIFT_1, BIT_IS_PVE_GIFT_3, () => this.show());
    scope.slot(player, PLAYERDATA_INT_PVE_GIFT_BYTE, () => this.showCast());
    scope.on(app.starMgr, StarMgr.CHANGED, () => this.showCast());
    scope.result(CHALLENGE_PASSED, ({ id: passed }) => showPassed(app, Template.getKf_pveTempById(passed)!));
    // Makes showTarget count up and pulse again on each opening, even when the target is the same
    // as last time.
    this.counted = 0;
    this.show();
    slideIn(scope, numbered(view, 'box_pve_'), { from: -720, step: 80, duration: 300 });
  }

  override onReconnect(): void {
    this.show();
  }

  /** The present target, or the first one before it has begun. */
  private get row(): Row<'tb_kf_pve'> | null {
    // An id of zero falls back to row 1. The result is null for an id that has no row, which is
    // why the callers check it.
    return Template.getKf_pveTempById(this.player.GetPveId() || 1);
  }

  private show(): void {
    const { _view: view, row } = this;
    const id = this.player.GetPveId();
    // The finished states lie above the ids of the targets, so one comparison tells whether to
    // show the closing words or a target.
    view.box_done.visible = id >= PASSED_TODAY;
    view.box_target.visible = !view.box_done.visible;
    [view.lab_done0.text, view.lab_done1.text] = (id === PASSED_ALL ? DONE_ALL : DONE_TODAY).map((text) => L.GetLang(text));
    // The coming midnight: the start of the present day plus one day.
    const midnight = Sync.getDayZeroTime(this._app.sync.serverTimeBys) + Sync.DAY_SECONDS;
    // If the event ends no later than that, no further film can follow, so the second line says
    // goodbye instead of speaking of the next day.
    if (id === PASSED_TODAY && this.page.endTime <= midnight) view.lab_done1.text = LAST_DAY;
    // The boxes are already switched by now, so a state without a row can stop here.
    if (!row) return;
    this.showTarget(row);
    this.showCast();
    this.showReward(row);
  }

  private showTarget(row: Row<'tb_kf_pve'>): void {
    const { _view: view, _app: app, scope } = this;
    // The number in the title is one less than the stars: a row with 3 stars is titled 2.
    view.lab_title.text = L.GetLang(NUMBER, row.stars - 1);
    // The stars that are reached take the picture for the row's full number, and the rest take the
    // empty one.
    numbered(view, 'star').forEach((star, place) => (star.skin = place < row.stars ? app.starMgr.getskinByTonggaostar(row.stars) : 'ui/tongyong/tu_xing7.png'));
    view.img_juben.skin = posterOf(app, Template.getJubenTempById(row.juben_id)!);
    this.showBlock(row.recommend);
    const target = challengeTicket(row, this.player);
    // A redraw with an unchanged target that is fully counted must not start the animation again.
    if (target === this.target && this.counted === target) return;
    this.target = target;
    this.counted = 0;
    // Removes a count that may still run before a new one starts, so that a target that changes
    // midway has only one timer.
    scope.clear(this.count);
    scope.every(STEP, this.count);
    const { lab_pve_target: label } = view;
    // Stops a pulse in progress and restores the size, or else the new one would start from a
    // label that is already enlarged.
    Tween.stop(label);
    label.setScale(1);
    scope.tween(label, { scaleX: 1.25, scaleY: 1.25 }, 500, {
      ease: 'sineOut',
      // The second half of the pulse: back to normal size once it has grown.
      end: () => scope.tween(label, { scaleX: 1, scaleY: 1 }, 500, { ease: 'sineOut' }),
    });
  }

  /** Takes half of what is left, until it is there. */
  private readonly count = (): void => {
    const left = this.target - this.counted;
    // Large gaps are halved, middle ones shrink by 25, and the last 50 go at once. A target of
    // 1000 shows 500, 750, 875, 937, 962 and 1000. The final jump is needed because half of 1,
    // rounded down, is 0 and the count would never arrive.
    this.counted = left > 100 ? this.counted + Math.floor(left / 2) : left > 50 ? this.counted + 25 : this.target;
    this._view.lab_pve_target.text = EnumToString.sampleNum(this.counted);
    // The method is an arrow function in a field, so the timer can be cleared by the very same
    // function that was passed to it, and this stays bound.
    if (this.counted === this.target) this.scope.clear(this.count);
  };

  /** How far the player has come on the way to the city block that is recommended. */
  private showBlock(recommended: number): void {
    const { _view: view } = this;
    const wanted = Template.getJiequTempById(recommended);
    const present = Template.getJiequTempById(this.player.GetCurJieQu());
    view.lab_block.visible = wanted !== null;
    // If only the present block is unknown, the label remains visible with the text it had.
    if (!wanted || !present) return;
    // The last row of the wanted type gives its highest gear, provided that the table rises by
    // gear within a type.
    const last = Template.data.tb_jiequ.findLast(({ type }) => type === wanted.type)!;
    // Progress is measured within the wanted type. If that is type 3, a player in type 4 counts as
    // having its last gear, one in type 2 has 0, and one in type 3 has their own.
    const gear = present.type > wanted.type ? last.gear : present.type < wanted.type ? 0 : present.gear;
    view.lab_block.text = L.GetLang(BLOCK, EnumToString.getBlockNameByType(wanted.type, this.player.GetArea()), gear, wanted.gear);
    // The colour compares ids and not gears, so the ids have to rise along the way through the
    // blocks.
    view.lab_block.color = present.id >= recommended ? '#9cf06a' : '#ff9a8a';
  }

  private showCast(): void {
    const { _view: view, _app: app, row } = this;
    if (!row) return;
    const heads = numbered(view, 'view_star_');
    // The number of heads follows the row, and only as many as star_list names are filled below.
    showRow(heads, row.star_list.length);
    row.star_list.forEach((star, place) => showRecommended(app, heads[place], row, star));
    const { ready, text } = leadNeed(app, row);
    view.lab_need.text = text;
    // The two buttons share one condition, so the reward can be claimed just when the lead's need
    // is met, and until then the other button stands there.
    view.btn_get.visible = ready;
    view.btn_pve_change.visible = !ready;
    // The wording depends on whether the player already has the star that the first pack offers.
    view.lab_btn_buy.text = L.GetLang(app.starMgr.isHaveStarById(row.role_id) ? HELP : SIGN);
  }

  private showReward({ award, juben_id }: Row<'tb_kf_pve'>): void {
    const { _view: view, _app: app } = this;
    view.box_reward.visible = award.length > 0;
    view.box_up.visible = !award.length;
    // A row without an award shows the script itself instead: the same poster and the same stars
    // on both sides.
    if (award.length) return this.rewards!.show(award);
    const script = Template.getJubenTempById(juben_id)!;
    view.img_up0.skin = view.img_up1.skin = posterOf(app, script);
    for (const marks of [numbered(view, 'star0_'), numbered(view, 'star1_')]) showMarks(app, marks, script.stars);
  }

  private explain(place: number): void {
    const { _view: view, _app: app, row } = this;
    const head = numbered(view, 'view_star_')[place];
    const { box_roleTip: tip, box_stars: stars } = view;
    // Handed over rather than called, so explainRecommended decides whether the tip for this head
    // appears.
    const tellLent = (): void => {
      // The x of box_stars is treated as its middle, so half the width leads back to its left
      // edge, from where the head's own x counts.
      tip.moveTo(stars.x - stars.width / 2 + head.x + 41, view.box_pve_1.y + stars.y);
      // The touch area comes up together with the tip, and a tap on it hides both again.
      tip.visible = view.box_roleTouch.visible = true;
      TweenBtnEff.openBox(tip);
    };
    explainRecommended(app, head, row!, row!.star_list[place], tellLent);
  }
}
