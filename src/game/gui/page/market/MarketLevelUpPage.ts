/*
 * Shows how a player's tier changed: a bar runs from the old points to the new ones, tier by tier,
 * and then the rewards are offered. onOpen sets the starting picture and run calls itself for each
 * tier until arrive shows the result. A season's reward comes in through setData; for a rise, the
 * rewards are taken one by one, and the player's field tells when the next may be shown. The field
 * claimed ties this together, as goods is worked out from it.
 */
import { PLAYERDATA_INT_BYTE17 } from '../../../object/PlayerDataField';
import type { ShiChangBu2_DWUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { pairsOf } from '../../../data/pairs';
import { tierName } from '../../../data/market/marketRules';
import { Template } from '../../../data/Template';
import { MarketMgr } from '../../../managers/MarketMgr';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { showLevelBadge, tierProgress } from '../../component/levelBadge';
import { addSpark } from '../../component/levelRun';
import { celebrate } from '../../component/LiHuaEffect';
import { RewardRow } from '../../component/rewards';

const INHERITED = 1058;
const FIRST = 1059;
const OF_SEASON = 1026;
/** Milliseconds before the bar sets out, and for each tier. */
const BEGIN = 500;
const STEP = 500;
/** How high the paper is with a reward on it, and without. */
const TALL = 740;
const LOW = 480;
/** Where a tier stands that a new season brings. */
const MIDDLE = 92;
/** Where it comes from. */
const LEFT = -500;
/** Where the old one goes. */
const RIGHT = 600;

/** Another tier: risen, fallen, or what a new season leaves of it. */
export class MarketLevelUpPage extends Page<ShiChangBu2_DWUI> {
  protected override scene = 'ShiChangBu2_DWUI' as const;
  protected override _asset = [atlas('shichangbu')];
  protected override _needsData = true;

  private points: readonly [old: number, now: number] = [0, 0];
  private isSeason = false;
  private reward: readonly number[] = [];
  /** The last tier whose reward was taken, as this page knows it. */
  private claimed = 0;
  private rewards!: RewardRow;

  /**
   * Just one kind is told apart, the inherited result of a season. With it, reward is the whole
   * gift; otherwise it is what rewardOf adds to the fixed reward of a tier.
   */
  setData(points: readonly [old: number, now: number], kind: number, reward: readonly number[] = []): void {
    this.points = points;
    this.isSeason = kind === MarketMgr.LEVEL_RESULT_TYPE_INHERIT;
    this.reward = reward;
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, isSeason, points, _app: app } = this;
    const [old, now] = points;
    const [from, to] = this.tiers;
    const rises = now > old;
    // Has to be set before goods is read further down, or the paper gets its height from the wrong
    // tier.
    this.claimed = this.player.GetTrumpCardFirstId();
    this.rewards = new RewardRow(app, numbered(view, 'img_reward_'));
    addSpark(scope, view.pro_level);
    scope.slot(app.player, PLAYERDATA_INT_BYTE17, () => this.receive());
    scope.click(view.btn_sure, () => this.onClick());

    showLevelBadge(view.view_old, from);
    // The new badge starts with the old tier as well; run changes it as the bar passes from tier
    // to tier.
    showLevelBadge(view.view_new, from);
    view.pro_level.value = tierProgress(old, from).part;
    view.lab_level.text = tierProgress(now, to).words;
    // These wait for the bar: arrive shows the words, and showFirst chooses between the reward and
    // the close button.
    view.lab_level.visible = view.box_first.visible = view.btn_close.visible = false;
    view.box_up.visible = view.img_up.visible = rises;
    view.box_down.visible = !rises;
    view.img_down.visible = !rises && !isSeason;
    view.btn_sure.visible = rises && !isSeason && to > this.claimed;
    view.img_paper.height = this.goods.length ? TALL : LOW;
    view.lab_change.text = `${rises ? '+' : '-'}${Math.floor(Math.abs(now - old))}`;
    view.lab_change.color = TeaStyle.verdict(rises);
    if (isSeason) {
      view.lab_down.text = L.GetLang(INHERITED);
      view.box_old.x = MIDDLE;
      view.box_new.x = LEFT;
    }
    if (rises) celebrate(app, view);
    // The old tier is part of the list, so it has at least one entry. From 3 up to 5 gives 3, 4,
    // 5; from 5 down to 3 gives 5, 4, 3; staying in 3 gives 3.
    const steps = Array.from({ length: Math.abs(to - from) + 1 }, (_, step) => (rises ? from + step : from - step));
    scope.after(BEGIN, () => this.run(steps, rises));
  }

  private get tiers(): [from: number, to: number] {
    const { marketMgr } = this._app;
    return [marketMgr.getLevelIdByScore(this.points[0]), marketMgr.getLevelIdByScore(this.points[1])];
  }

  /** Lets the bar run through the tiers, one after the other. */
  private run([tier, ...rest]: number[], rises: boolean): void {
    const { scope, view, points } = this;
    const [empty, full] = rises ? [0, 1] : [1, 0];
    const bar = view.pro_level;
    // The step before has left the bar at its end, so it jumps back to the start for the next
    // tier. A bar that stands part of the way, as on the first step, goes on from there.
    if (bar.value === full) bar.value = empty;
    showLevelBadge(view.view_new, tier);
    // Only the last tier stops at the player's own points. Rising from 3 to 5, the bar fills in 3,
    // fills again in 4, and ends in 5 at the part reached.
    const goal = rest.length ? full : tierProgress(points[1], tier).part;
    scope.tween(bar, { value: goal }, STEP, { end: () => (rest.length ? this.run(rest, rises) : this.arrive()) });
  }

  private arrive(): void {
    const { scope, view } = this;
    view.lab_level.visible = true;
    this.showFirst();
    if (!this.isSeason) return;
    scope.tween(view.box_old, { x: RIGHT, alpha: 0 }, STEP);
    // The delay is as long as the tween of the old badge, so the new one sets out when the old one
    // has gone.
    scope.tween(view.box_new, { x: MIDDLE }, STEP, { ease: 'sineOut', delay: STEP });
  }

  /** What the next tier brings that was reached, or what the season has brought. */
  private get goods(): readonly number[] {
    const { isSeason, reward, claimed, points } = this;
    if (isSeason) return reward;
    // One tier at a time: with 2 claimed and 5 reached, this gives the reward of 3, and after that
    // is taken, of 4. Points that have not risen bring nothing here.
    return this.tiers[1] > claimed && points[1] > points[0] ? this.rewardOf(claimed + 1) : [];
  }

  private showFirst(): void {
    const { scope, view, isSeason, claimed, goods } = this;
    const [from] = this.tiers;
    // Read before the box is switched on, so that it fades in once and later rewards just replace
    // what it shows.
    const shown = view.box_first.visible;
    view.box_first.visible = view.btn_sure.visible = goods.length > 0;
    view.btn_close.visible = !goods.length;
    view.img_paper.height = goods.length ? TALL : LOW;
    if (!goods.length) return;
    // A season's reward is named after the tier held before, not the one it leaves the player in.
    view.lab_first.text = L.GetLang(isSeason ? OF_SEASON : FIRST, tierName(isSeason ? from : claimed + 1));
    this.rewards.show(goods);
    if (shown) return;
    view.box_first.alpha = 0;
    scope.tween(view.box_first, { alpha: 1 }, 300, { ease: 'sineOut' });
  }

  /** The reward of a tier, with one for the rank. */
  private rewardOf(tier: number): number[] {
    const { reward } = this;
    // The counts are joined into one entry under the first id: pairs of 7 with 10 and 7 with 20
    // add 7 with 30. An empty reward adds nothing.
    const more = pairsOf(reward).reduce((sum, [, count]) => sum + count, 0);
    return [...(Template.getWpdjrankTempById(tier)?.rank_reward ?? []), ...(more ? [reward[0], more] : [])];
  }

  private onClick(): void {
    const { isSeason, reward, scope, _app: app } = this;
    if (!isSeason) return void scope.take(() => app.network.call_trump_card_dan());
    // Nothing is asked of the server for a season. Emptying the field makes showFirst swap the
    // reward for the close button, while the local copy still holds what showReward needs.
    this.reward = [];
    this.showFirst();
    app.uiRoot.topUnder.showReward(reward);
  }

  /** A reward was taken; the next one may wait. */
  private receive(): void {
    const { _app: app, claimed } = this;
    const now = this.player.GetTrumpCardFirstId();
    // A change of the field that doesn't raise the tier is no claim, and must not show a reward
    // again.
    if (now <= claimed) return;
    this.claimed = now;
    if (!this.isSeason) app.uiRoot.topUnder.showReward(this.rewardOf(now));
    this.showFirst();
  }
}
