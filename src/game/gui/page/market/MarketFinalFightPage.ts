/*
 * Stages the vote of three judges over an outcome that is already fixed. The result from setData
 * has to be there before onOpen, which makes up votes to match it. The animations then call each
 * other in turn: entrance, player's side, the votes on the player, a pause, rival's side, the
 * votes on the rival, and a seal. The end of the seal opens the page for victory or defeat.
 */
import type { Skin } from '../../../../engine';
import type { ShiChangBu2_ZJSDHUI } from '../../../../ui';
import { MathU } from '../../../../utils/MathU';
import { Template } from '../../../data/Template';
import { numbered } from '../../base/numbered';
import { atlas, Page } from '../../base/Page';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { PageDef } from '../../PageDef';
import { anyStar } from './anyStar';
import { bothSides } from './bothSides';

/** Milliseconds between two flickers of a sign. */
const FLICKER = 50;
/** After so many flickers the first verdict is there. */
const TICKS = 20;
/** So many flickers the next one is spared. */
const BEFORE_NEXT = 10;

const coin = (): boolean => MathU.randomRange(0, 1) === 1;
const sign = (yes: boolean): Skin => `ui/shichangbu/${yes ? 'tu_gou' : 'tu_cha'}.png`;

/** What three judges say of both sides: the winner has one tick more. */
export function verdicts(won: boolean): { mine: boolean[]; other: boolean[] } {
  const first = coin();
  // Both sides start with the same votes, and the loser then loses one tick, so there must be one
  // to take. If the first judge says no, the other two have to say yes.
  const mine = [first, first ? coin() : true, first ? coin() : true];
  // A copy is needed, as the change below would otherwise hit both sides.
  const other = [...mine];
  // Takes away a tick that is surely there. With a victory and votes of yes, no, yes the rival
  // gets no, no, yes: 2 to 1. With no, yes, yes one of the last two turns to no, again 2 to 1.
  (won ? other : mine)[first ? 0 : MathU.randomRange(1, 2)] = false;
  return { mine, other };
}

/** The final of a city: three judges vote on the player, and then on the rival. */
export class MarketFinalFightPage extends Page<ShiChangBu2_ZJSDHUI> {
  protected override scene = 'ShiChangBu2_ZJSDHUI' as const;
  protected override _asset = [atlas('shichangbu')];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private _win = false;
  private mine!: AvatarUIShow;
  private other!: AvatarUIShow;
  /**
   * Lives in the page and not in vote, so it runs on from the votes on the player to those on the
   * rival.
   */
  private timeCount = 0;
  /** The player's star on the stage. */
  private star = 0;

  setData(marketId: number, won: boolean): void {
    this._win = won;
    bothSides(this._app, this.view, Template.getGuanqiaTempById(marketId)!);
  }

  override onOpen(): void {
    super.onOpen();
    const { scope, view, _win: won, _app: app } = this;
    const { starListUnsort: own } = app.starMgr;
    const figure = (place: typeof view.img_my_star): AvatarUIShow => place.addChild(new AvatarUIShow(app));
    const feet = [view.img_my_star.width / 2, view.img_my_star.height] as const;
    this.mine = figure(view.img_my_star);
    this.other = figure(view.img_t_star);
    this.star = own.length ? MathU.oneOf(own).starId : 0;
    this.mine.loadSkeleton(this.star, ...feet, { poses: false });
    this.other.loadSkeleton(anyStar(), ...feet, { poses: false, mirrored: true });
    numbered(view, 'img_jury_').forEach((place, judge) => {
      figure(place).loadSkeleton(0, place.width / 2, place.height, { figure: `judge_${judge}`, scale: 0.6, poses: false });
    });
    this.showSigns([true, true, true]);

    const { mine, other } = verdicts(won);
    // All links of the chain are bound before the entrance starts at the end of this method, so
    // none can miss its signal.
    scope.on(view.jinchang, 'complete', () => view.hong.play());
    scope.on(view.hong, 'complete', () =>
      this.vote(this.mine, mine, () =>
        scope.after(1500, () => {
          this.showSigns([true, true, true]);
          view.lan.play();
        }),
      ),
    );
    scope.on(view.lan, 'complete', () => this.vote(this.other, other, () => this.seal()));
    // Only the seal of the winner is played later; binding both gives either outcome the same
    // ending.
    for (const seal of [view.hongyin, view.lanyin]) {
      scope.on(seal, 'event', () => app.playSound('sounds/shot.wav'));
      scope.on(seal, 'complete', () => this.showResult());
    }
    view.jinchang.play();
  }

  /** The verdict can't be shown any more; the hall shows what was won. */
  override onReconnect(): void {
    this.close();
  }

  /** A fight goes on past midnight. */
  override newDay(): void {}

  private showSigns(votes: readonly boolean[], from = 0): void {
    // Judges before from keep the sign they have, so a verdict once given no longer flickers.
    numbered(this.view, 'img_vote_').forEach((vote, judge) => judge >= from && (vote.skin = sign(votes[judge])));
  }

  /** All signs flicker until one judge after the other has decided. */
  private vote(star: AvatarUIShow, votes: readonly boolean[], decided: () => void): void {
    const { scope, _app: app } = this;
    let judge = 0;
    let yes = false;
    const flicker = (): void => {
      yes = !yes;
      this.showSigns([yes, yes, yes], judge);
      // At 50 ms each, the first verdict falls on flicker 21, after 1050 ms. The count then goes
      // on from 10, so the following ones need 11 flickers, or 550 ms.
      if (++this.timeCount <= TICKS) return;
      this.timeCount = BEFORE_NEXT;
      // The judge whose turn it is gets the real vote, and those after keep the flickering sign.
      this.showSigns(
        votes.map((vote, place) => (place === judge ? vote : yes)),
        judge,
      );
      app.playSound(`sounds/${votes[judge] ? 'won' : 'empty'}.wav`);
      if (!votes[judge]) star.action = AvatarUIShow.FLINCH;
      if (++judge < votes.length) return;
      // Stopped before the next step is called; another flicker would look for the vote of a
      // fourth judge.
      scope.clear(flicker);
      decided();
    };
    scope.every(FLICKER, flicker);
  }

  private seal(): void {
    const { view, mine, other, _win: won } = this;
    // The same flag picks both poses and the seal, so they agree with the votes made from it.
    (won ? mine : other).action = AvatarUIShow.CHEER;
    (won ? other : mine).action = AvatarUIShow.FALL;
    (won ? view.hongyin : view.lanyin).play();
  }

  private showResult(): void {
    const { _win: won, star, _app: app } = this;
    // Here false tells the page that the whole city is won and not just a stage.
    if (won) app.uiRoot.general.open(PageDef.MARKET_FIGHT_LAST_PAGE, (page) => page.setData(false, star));
    else app.uiRoot.general.open(PageDef.MARKET_FIGHT_FAIL_PAGE, (page) => page.setData(star));
  }
}
