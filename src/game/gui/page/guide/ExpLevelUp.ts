/*
 * Shows what the player gained in fame, either as a bar that fills within one level or as a run
 * through new levels with rewards at its end. setData stores the result, and onOpen picks one of
 * these two courses from it, or neither if the tables don't know the old level. The page can't be
 * closed until the chosen course has finished. What follows in the game, such as the next step of
 * the tutorial, waits for the end of the page's scope.
 */
import type { ProgressBar } from '../../../../engine';
import type { AddExpResult } from '../../../../hanlder/results';
import type { T_GXSJUI } from '../../../../ui';
import { HtmlFormat } from '../../../../utils/HtmlFormat';
import { L } from '../../../../utils/L';
import { TeaStyle } from '../../../../utils/TeaStyle';
import { guideSteps } from '../../../data/guide/guideSteps';
import { item } from '../../../data/item';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { LiHuaEffect } from '../../component/LiHuaEffect';
import { addSpark, runLevels } from '../../component/levelRun';
import { RewardRow } from '../../component/rewards';
import { CommonShowEff } from '../common/CommonShowEff';

/**
 * The type of gain after which goOn may open the push offer.
 */
const AFTER_FILM = 1;
/** Steps in which the fame counts up. */
const STEPS = 15;
/** Milliseconds between them. */
const STEP = 50;
/**
 * Milliseconds in which the bar fills. The number beside it takes 16 calls at 50 ms, so both end
 * at about the same time.
 */
const FILL = 800;
/** Milliseconds before the bar runs through new levels. */
const PAUSE = 300;
/** Milliseconds in which the rewards appear. */
const FADE = 300;
const MISSING = 167;
/** Where the inspiration flies from, and to the director. */
const HERE = { x: 367, y: 730 };
const DIRECTOR = { x: 208, y: 1213, edge: 'bottom' } as const;

/**
 * Gives 0 for a level without a row. That would be a divisor of zero in start and showFame, so
 * onOpen sorts out such an old level first.
 */
const needOf = (level: number): number => Template.getLevelTempById(level)?.next_exp ?? 0;

/** The player became better known: how much, and what a new level brings. */
export class ExpLevelUp extends Page<T_GXSJUI> {
  protected override scene = 'T_GXSJUI' as const;
  protected override _asset = [atlas('zhimingduzengjia'), atlas('celebration')];
  protected override _needsData = true;

  /**
   * Has no default, so setData must have run before onOpen reads it.
   */
  private gain!: AddExpResult;

  setData(gain: AddExpResult): void {
    this.gain = gain;
  }

  override onOpen(): void {
    super.onOpen();
    const { view, gain, scope } = this;
    this.allowClose(false);
    view.box_exp.visible = !gain.is_lv;
    view.box_lv.visible = gain.is_lv;
    // Added before the course is chosen, so it applies to each of them, even when nothing is
    // shown.
    scope.add(() => this.goOn());
    // Nobody must be held by a level that the tables don't know.
    if (!needOf(gain.old_lv)) this.allowClose(true);
    else if (gain.is_lv) this.showLevels();
    else this.showFame();
  }

  private allowClose(may: boolean): void {
    this.view.btn_close.visible = this.view.txt_close.visible = may;
  }

  private start(bar: ProgressBar): void {
    // The bar takes a share from 0 to 1: 30 points of 120 needed start it at 0.25.
    bar.value = this.gain.old_exp / needOf(this.gain.old_lv);
    addSpark(this.scope, bar);
  }

  // ---- Fame within a level ------------------------------------------------------------------------------------------------

  private showFame(): void {
    const { view, scope, gain } = this;
    const need = needOf(gain.old_lv);
    this.start(view.prg_exp);
    scope.tween(view.prg_exp, { value: gain.new_exp / need }, FILL);
    // At a full level nothing is missing, so the line about missing points is hidden.
    view.txt_desc.visible = gain.new_exp < need;
    view.txt_desc.text = L.GetLang(MISSING, HtmlFormat.addHtmlColor(Math.floor(need - gain.new_exp), TeaStyle.COLOR_GREEN));
    view.txt_exp.text = '0';
    let step = 0;
    // Runs for steps 0 to 15. With a gain of 40 it shows 0, then 2 (40 / 15 rounded down), and at
    // step 15 exactly 40. The comparison uses the step before it is raised, so the whole amount is
    // on screen before the counting stops and closing is allowed.
    const count = (): void => {
      view.txt_exp.text = `${Math.floor((step * gain.add_exp) / STEPS)}`;
      if (step++ < STEPS) return;
      scope.clear(count);
      this.allowClose(true);
    };
    scope.every(STEP, count);
  }

  // ---- New levels ---------------------------------------------------------------------------------------------------------

  private showLevels(): void {
    const { view, scope, gain } = this;
    view.box_reward.visible = false;
    // Both numbers start at the old level, and only clip_next_lv counts up during the run.
    view.clip_lv.value = view.clip_next_lv.value = `${gain.old_lv}`;
    view.txt_add.text = `+${gain.add_exp}`;
    view.addChild(new LiHuaEffect()).Play();
    this.start(view.prg_lv);
    scope.after(PAUSE, () =>
      runLevels(scope, view.prg_lv, {
        from: gain.old_lv,
        to: gain.new_lv,
        exp: gain.new_exp,
        needOf,
        level: (level) => (view.clip_next_lv.value = `${level}`),
        end: () => this.showRewards(),
      }),
    );
  }

  private showRewards(): void {
    const { view, scope, _app: app, gain } = this;
    const { box_reward } = view;
    // Closing is allowed as soon as the run is over and doesn't wait for the rewards to fade in.
    this.allowClose(true);
    new RewardRow(app, numbered(view, 'img_reward_')).show(gain.award);
    box_reward.visible = true;
    // Fully transparent before the tween starts, or the rewards would flash up at once.
    box_reward.alpha = 0;
    scope.tween(box_reward, { alpha: 1 }, FADE, { ease: 'sineOut' });
  }

  // ---- Afterwards ---------------------------------------------------------------------------------------------------------

  private goOn(): void {
    const { guideMgr, uiRoot, filmMgr } = this._app;
    const { is_lv, money, type } = this.gain;
    // Moves the tutorial on only from this one step, so a gain at another time leaves it alone.
    if (guideMgr.yindao_id === guideSteps.GUID_TYPE_NEW_44) guideMgr.addYinDao();
    if (is_lv) uiRoot.top.moneyCommonEffect([item.inspiration, money], CommonShowEff.TYPE_GET_MONEY2, HERE, { to: DIRECTOR });
    // checkTodayWin is asked only after a film, and the offer opens only if it returns false.
    if (type === AFTER_FILM && !uiRoot.checkTodayWin()) filmMgr.openPushPay();
  }
}
