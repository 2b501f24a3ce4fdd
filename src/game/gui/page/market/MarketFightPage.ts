/*
 * Plays one wave whose outcome is already known; the animation only shows it. Each wave enters
 * through setData, also while the page stays open, so setData puts back what the last wave has
 * moved or hidden. From there one step starts the next: the entrance ends, the stars fly off, the
 * clash drains both bars, the winner lands, and the result page opens. The choice to go on
 * automatically is stored outside the page and handed to the page of a won wave.
 */
import { Tween, type Label, type ProgressBar } from '../../../../engine';
import type { ShiChangBu2_ZDDHUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { MathU } from '../../../../utils/MathU';
import { EnumToString } from '../../../data/EnumToString';
import { Template } from '../../../data/Template';
import { ClientDataRemoteMgr } from '../../../managers/ClientDataRemoteMgr';
import { EffectMgr } from '../../../managers/EffectMgr';
import { atlas, Page } from '../../base/Page';
import { AnimationFrame } from '../../component/AnimationFrame';
import { AvatarUIShow } from '../../component/AvatarUIShow';
import { PageDef } from '../../PageDef';
import { anyStar } from './anyStar';
import { bothSides } from './bothSides';

const DOLLARS = 1051;
const NO_DOLLARS = 1052;
const WAVE = 1053;
/** How large the clash is. */
const CLASH = 1.7;
/** Milliseconds into the clash until the winner comes down again. */
const LANDING = 560;
/** Pixels of that fall. */
const DROP = 420;
/** Milliseconds of that fall. */
const FALL = 220;
const HALLS = ['ui/tongyong/tu_di4.jpg', 'ui/shichangbu/tu_di4.jpg'] as const;

/** How a wave was fought, as the server tells it. */
export interface MarketSignedResult {
  id: number;
  /**
   * Any value but 0 means that the player has won.
   */
  flag: number;
  /**
   * The two money fields hold what a side brings into the wave, the two fight fields what it loses
   * there.
   */
  my_money: number;
  fight_money: number;
  rival_money: number;
  rival_fight_money: number;
}

/**
 * What setData needs for a wave. Leaving out auto keeps the mode the page is in.
 */
export interface WaveFight {
  /** The next waves follow by themselves. */
  auto?: boolean;
  marketId: number;
  data?: MarketSignedResult;
}

/** A wave: two stars clash, and both sides lose dollars. The page of the result lies over it and may hand it the next wave. */
export class MarketFightPage extends Page<ShiChangBu2_ZDDHUI> {
  protected override scene = 'ShiChangBu2_ZDDHUI' as const;
  protected override _asset = [atlas('shichangbu'), 'res/atlas/effect/shichangbu_duijue.atlas', ...HALLS];
  protected override _isTweenOpen = false;
  protected override _needsData = true;

  private _auto = false;
  /**
   * Replaced as a whole by each setData. The listeners of the bars read it anew at every change,
   * so they needn't be bound again for the next wave.
   */
  private fight!: { marketId: number; data: MarketSignedResult };
  private mine!: AvatarUIShow;
  private other!: AvatarUIShow;
  private clash!: AnimationFrame;
  /**
   * Where the scene puts both stars; the flight moves them away, so each wave and each landing
   * needs these places.
   */
  private starts!: { mine: { x: number; y: number }; other: { x: number; y: number } };
  /** The player's star in this wave. */
  private star = 0;

  override init(): void {
    super.init();
    const { view, _app: app } = this;
    const { img_my_star: mine, img_t_star: other } = view;
    // Taken before any tween has moved the stars; read later, it could record a place off the
    // stage.
    this.starts = { mine: { x: mine.x, y: mine.y }, other: { x: other.x, y: other.y } };
    this.mine = mine.addChild(new AvatarUIShow(app));
    this.other = other.addChild(new AvatarUIShow(app));
    this.clash = view.addChild(
      Object.assign(new AnimationFrame(EffectMgr.EFFECT_MARKET_FIGHT, true), { x: view.width / 2, y: view.height / 2, scaleX: CLASH, scaleY: CLASH }),
    );
    this.clash.blendMode = 'add';
  }

  override onOpen(): void {
    const { scope, view, _app: app } = this;
    // Ties the label to its bar, so the number runs down with it: a value of 0.25 with a total of
    // 2000 shows 500. The total is a function because the next wave brings another one.
    const follow = (bar: ProgressBar, label: Label, total: () => number): void => {
      scope.on(bar, 'change', () => void (label.text = L.GetLang(DOLLARS, EnumToString.sampleNum(bar.value * total()))));
    };
    follow(view.pro_my, view.lab_my_money, () => this.fight.data.my_money);
    follow(view.pro_t, view.lab_t_money, () => this.fight.data.rival_money);
    scope.click(view.btn_auto, () => this.setAuto(true));
    scope.click(view.btn_cancle_auto, () => this.setAuto(false));
    scope.on(view.ruchang, 'complete', () => this.interludeEnd());
    scope.on(view.wo, 'event', () => app.playSound('sounds/shot.wav'));
    // The mode chosen last is kept by the manager and holds for a fight opened later.
    this._auto = app.clientDataRemoteMgr.getMarketState(ClientDataRemoteMgr.AUTO_FIGHT_BIT);
    super.onOpen();
  }

  /** The result can't come any more; the hall shows what was won. */
  override onReconnect(): void {
    this.close();
  }

  /** A fight goes on past midnight. */
  override newDay(): void {}

  /** Without a result there is nothing to see. */
  setData({ auto = this._auto, marketId, data }: WaveFight): void {
    if (!data) return this.close();
    const { view, _app: app } = this;
    const { marketMgr } = app;
    const wave = Template.getGuanqiaTempById(marketId)!;
    // Waves are numbered in a row, so the next one is marketId + 1; after the last there is none.
    const next = Template.getGuanqiaTempById(marketId + 1);
    this.fight = { marketId, data };
    this._auto = auto;
    // Even ids take the first hall and odd ones the second: wave 7 gives 7 % 2 = 1.
    view.image_back.skin = HALLS[marketId % 2];
    view.lab_my_delta.visible = view.lab_t_delta.visible = false;
    bothSides(app, view, wave);
    view.lab_num.text = L.GetLang(WAVE, wave.num, wave.all_num);
    view.lab_ticket.text = next ? `${marketMgr.tickets}/${next.cost}` : `${marketMgr.tickets}`;
    // Going on needs a next wave and the tickets for it: 3 tickets against a cost of 5 switch it
    // off. This has to come before setAuto, which shows the buttons and stores the mode.
    if (!next || marketMgr.tickets < next.cost) this._auto = false;
    this.setAuto(this._auto);
    // Has to follow setAuto, which has just made the button visible because the mode is off.
    if (!next) view.btn_auto.visible = false;
    view.pro_my.value = view.pro_t.value = 1;
    // Written directly as well, so the labels are right even if a bar already stood at 1 and
    // reports no change.
    view.lab_my_money.text = L.GetLang(DOLLARS, EnumToString.sampleNum(data.my_money));
    view.lab_t_money.text = L.GetLang(DOLLARS, EnumToString.sampleNum(data.rival_money));
    this.changeEnemyAva();
    view.ruchang.play();
  }

  private setAuto(auto: boolean): void {
    const { view, _app: app } = this;
    this._auto = auto;
    view.btn_auto.visible = !auto;
    view.btn_cancle_auto.visible = auto;
    // Stores every switch, also the one setData makes when the tickets run out.
    app.clientDataRemoteMgr.setMarketState(ClientDataRemoteMgr.AUTO_FIGHT_BIT, auto);
  }

  /** Brings two other stars to their places. */
  private changeEnemyAva(): void {
    const { view, mine, other, starts, _app: app } = this;
    const { starListUnsort: own } = app.starMgr;
    // The last wave has left the places moved and, for the loser, shrunk to nothing. The negative
    // scaleX keeps the rival mirrored.
    Object.assign(view.img_my_star, starts.mine, { scaleX: 1, scaleY: 1 });
    Object.assign(view.img_t_star, starts.other, { scaleX: -1, scaleY: 1 });
    // The figures stand on the middle of the lower edge: a place of 200 by 300 gives 100 and 300.
    // Both sides use the size of the player's place.
    const feet = [view.img_my_star.width / 2, view.img_my_star.height] as const;
    const look = { poses: false, action: AvatarUIShow.STAND };
    // Drawn at random from the player's stars, with 0 if there are none. It is kept so that the
    // result page shows the same star.
    this.star = own.length ? MathU.oneOf(own).starId : 0;
    mine.loadSkeleton(this.star, ...feet, look);
    other.loadSkeleton(anyStar(), ...feet, look);
    // One who is drawn again is still there as the last fight has left them.
    mine.action = other.action = AvatarUIShow.STAND;
  }

  /** The stars fly at each other. */
  private interludeEnd(): void {
    const { scope, view, mine, other } = this;
    mine.action = other.action = AvatarUIShow.STRIKE;
    scope.tween(view.img_my_star, { x: 519, y: -454, scaleX: 0, scaleY: 0 }, 500, { ease: 'sineOut' });
    scope.tween(view.img_t_star, { x: -65, y: 680, scaleX: 0, scaleY: 0 }, 500, { ease: 'sineOut' });
    // The flight takes 500 ms, so the clash begins while the stars are still under way.
    scope.after(300, () => this.starFight());
  }

  private starFight(): void {
    const { scope, view, clash } = this;
    const { my_money, fight_money, rival_money, rival_fight_money } = this.fight.data;
    const lose = (bar: ProgressBar, label: Label, money: number, loss: number): void => {
      label.text = `-${EnumToString.sampleNum(loss)}`;
      // The bar ends at the share that is left: 1000 with a loss of 250 gives 0.75. A side without
      // money goes to 0, as a division by 0 would give no usable value.
      scope.tween(bar, { value: money ? (money - loss) / money : 0 }, 1000);
    };
    clash.play(true);
    // A loss can't exceed what the side has: 300 against 200 counts as 200, so the bar stops at 0
    // and the label doesn't overstate it.
    lose(view.pro_my, view.lab_my_delta, my_money, Math.min(fight_money, my_money));
    lose(view.pro_t, view.lab_t_delta, rival_money, Math.min(rival_fight_money, rival_money));
    view.wo.play();
    view.di.play();
    // The winner is down after 560 + 220 = 780 ms, which leaves 220 ms to be seen before the
    // result opens.
    scope.after(LANDING, () => this.land());
    scope.after(1000, () => this.showResult());
  }

  /** Out of the thunder comes who has won. */
  private land(): void {
    const { scope, view, starts, mine, other } = this;
    // Place, start and figure are chosen together, so that they belong to the same side.
    const [place, start, figure] = this.fight.data.flag ? [view.img_my_star, starts.mine, mine] : [view.img_t_star, starts.other, other];
    const way = place === view.img_t_star ? -1 : 1;
    // A flight still running would pull the star away from the place it gets next.
    Tween.stop(place);
    // Starts above the old place and falls back to it: with a start.y of 600 the star begins at
    // 180. The sign of scaleX keeps the rival mirrored here too.
    Object.assign(place, { ...start, y: start.y - DROP, scaleX: way, scaleY: 1 });
    figure.action = AvatarUIShow.CHEER;
    scope.tween(place, { y: start.y }, FALL, { ease: 'quadIn' });
  }

  private showResult(): void {
    const { view, clash, _auto: auto, _app: app } = this;
    const { marketId, data } = this.fight;
    const { star } = this;
    const { general } = app.uiRoot;
    const { num, all_num } = Template.getGuanqiaTempById(marketId)!;
    clash.clear();
    // The loser is shown with nothing left, whatever the amounts add up to. The text has to follow
    // the value, since a change of the bar makes the listener from onOpen write an amount into the
    // same label.
    const [bar, label] = data.flag ? [view.pro_t, view.lab_t_money] : [view.pro_my, view.lab_my_money];
    bar.value = 0;
    label.text = L.GetLang(NO_DOLLARS);
    // A defeat opens the fail page. A victory in the last wave, such as 5 of 5, ends the stage; 3
    // of 5 opens the page that leads to the next wave and passes on the mode and the star.
    if (!data.flag) general.open(PageDef.MARKET_FIGHT_FAIL_PAGE, (page) => page.setData(star));
    else if (num === all_num) general.open(PageDef.MARKET_FIGHT_LAST_PAGE, (page) => page.setData(true, star));
    else general.open(PageDef.MARKET_FIGHT_WIN_PAGE, (page) => page.setData({ auto, id: marketId, star }));
  }
}
