/*
 * Plays the shooting gallery as a machine of states: the rounds table says which event leads
 * where, and what a state allows. Clicks, server messages, player data and finished animations
 * raise events through go, which drops those that do not fit. open builds the theatre, panels,
 * props, field and gun on one scope. A tap goes through the gun to the field, whose hits are sent
 * to the server; points and prizes are shown when the answer returns. After the result, everything
 * returns to the choice of a round.
 */
import { Tween, type Node, type PointerHit } from '../../../../engine';
import { Operation_Fields } from '../../../../hanlder/Operation_Fields';
import { Protocols } from '../../../../hanlder/Protocols';
import type { YouXiZhongXinUI } from '../../../../ui';
import { L } from '../../../../utils/L';
import { Sync } from '../../../../utils/Sync';
import { rounds, type RoundEvent, type RoundState } from '../../../data/arcade/arcadeRound';
import { ADVANCED_ROUND, ORDINARY, type HitAnswer } from '../../../data/arcade/arcadeRules';
import { item } from '../../../data/item';
import { readRecord } from '../../../data/readRecord';
import { Template } from '../../../data/Template';
import { EffectMgr } from '../../../managers/EffectMgr';
import { ItemMgr } from '../../../managers/ItemMgr';
import {
  PLAYERDATA_INT_BYTE0,
  PLAYERDATA_INT_BYTE11,
  PLAYERDATA_INT_DIAMOND,
  PLAYERDATA_INT_UINT168,
  PLAYERDATA_STR_YXZX_JI_FEN_REWARD,
} from '../../../object/PlayerDataField';
import { numbered } from '../../base/numbered';
import { TabBox } from '../../base/TabBox';
import { AnimationFrame } from '../../component/AnimationFrame';
import { appear } from '../../component/appear';
import { PageDef } from '../../PageDef';
import { CommonShowEff } from '../common/CommonShowEff';
import type { OneButtonAlert } from '../common/OneButtonAlert';
import type { AwardItem } from './AwardItem';
import { GalleryField } from './GalleryField';
import { GalleryGun } from './GalleryGun';
import { GalleryPanels } from './GalleryPanels';
import { GalleryProps } from './GalleryProps';
import { GalleryTheatre } from './GalleryTheatre';

const { OPRATE_YXZX, OPRATE_YXZX_OUT_SUCCESS } = Operation_Fields;
const NO_TICKET = 222;
const NO_BULLETS = 220;
const OPENS = 249;
const LEAVE = 253;
const LEAVE_ANYWAY = 254;
/** Milliseconds without a shot after which a hand shows where to press. */
const IDLE = 5000;
/** Seconds that are counted aloud. */
const LAST = 6;
const WIDE = 720;
/** Sounds that answer a tap, so they must be there before it. */
const SOUNDS = ['shot', 'burst', 'crit', 'won', 'target', 'ice', 'empty', 'tick'];
const SCORE = { x: 88, y: 162 };

/** The shooting gallery, from the choice of a round to its result. */
export class GameCenterPlay extends TabBox<YouXiZhongXinUI> {
  private state: RoundState = 'start';
  /**
   * 0 is no kind of round, so the first setType always counts as a change.
   */
  private mode = 0;
  private theatre!: GalleryTheatre;
  private field!: GalleryField;
  private gun!: GalleryGun;
  private props!: GalleryProps;
  private panels!: GalleryPanels;
  /**
   * Milliseconds since the last tap, counted only in states that shoot.
   */
  private idle = 0;
  /**
   * The whole second that was handled last; it keeps updateGameTime from ticking at every frame.
   */
  private second = -1;
  private tap!: AnimationFrame;
  /** Asks whether they want to leave; it ends with the round. */
  private question: OneButtonAlert | undefined;

  override open(): void {
    super.open();
    const { scope, _view: view, _app: app } = this;
    const { player, network, itemMgr, uiRoot } = app;
    view.box_Play.visible = true;
    // What flies comes and goes all the time; the rest of the page is not drawn anew for it.
    view.box_Things.drawCache = true;
    for (const name of SOUNDS) scope.holdSound(`sounds/${name}.wav`);
    scope.add(() => (view.box_Play.visible = false));
    this.state = 'start';
    this.mode = 0;
    this.theatre = new GalleryTheatre(scope, view);
    this.panels = new GalleryPanels(app, scope, view);
    this.props = new GalleryProps(app, scope, view);
    // The field comes before the gun, which needs it. The hit callback reads this.gun only when
    // something is hit, and by then it is there.
    this.field = new GalleryField(app, scope, view.box_Things, {
      hit: ({ row, oid }) => network.call_shooting_fire_at(row.id, this.gun.rate, `${oid}`),
      missed: () => network.call_shooting_fire_at(0, 0, ''),
    });
    this.gun = new GalleryGun(app, scope, view, this.field);
    this.tap = view.box_PlayHud.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_DIANJI, true), { blendMode: 'add' }));
    scope.add(() => this.tap.destroy());
    const { VIP_level } = Template.getGame_configTempById(1);
    view.btn_Open.label = `VIP ${VIP_level}${L.GetLang(OPENS)}`;
    view.box_WanFa.visible = false;
    view.image_TiaoFu.visible = true;

    scope.click(view.btn_Start, () => this.gameStart());
    scope.click(view.btn_Open, () => uiRoot.general.open(PageDef.VIP_PRIVILEGE_PAGE));
    scope.click(view.btn_Back, () => void (this.question = uiRoot.alert(L.GetLang(LEAVE), () => this.gameOver(), L.GetLang(LEAVE_ANYWAY))));
    scope.click(view.image_WanFa, () => this.toggleRules());
    // A click would come a tenth of a second later, when the finger lifts.
    scope.on(view.box_Scene, 'press', (hit: PointerHit) => this.onClickScene(hit));
    scope.slot(player, PLAYERDATA_INT_UINT168, () => this.isPlaying && this.panels.updateGameInfo());
    scope.slot(player, PLAYERDATA_INT_BYTE11, () => this.isPlaying && this.panels.updateGameData());
    scope.slot(player, PLAYERDATA_INT_DIAMOND, () => this.props.updatePropView());
    scope.slot(player, PLAYERDATA_INT_BYTE0, () => this.showButtons());
    // New target rewards are the sign that the server has begun the round. go lets this pass only
    // in a state that waits for it.
    scope.text(player, PLAYERDATA_STR_YXZX_JI_FEN_REWARD, () => this.go('begun', () => this.gameStartEff(true)));
    scope.on(itemMgr, ItemMgr.CHANGED, () => {
      this.props.updatePropView();
      this.panels.updateTicketView();
    });
    scope.message(Protocols.MSG_SHOOTING_FIRE_AT, ({ data }) => this.onGetFireResult(readRecord<HitAnswer>(data)));
    // Leaving a round is confirmed by this message as well, with a reason that stands for success.
    scope.message(Protocols.SMSG_OPERATION_FAILED, ({ type, reason }) => {
      if (type === OPRATE_YXZX && reason === OPRATE_YXZX_OUT_SUCCESS) this.showResult();
    });
    scope.frame((elapsed) => this.update(elapsed));
  }

  /** The line is back: nobody knows which answers were lost. */
  override onReconnect(): void {
    const { state, mode } = this;
    this.field.forgetAnswers();
    if (state === 'start' && !this.player.GetYxzxBeginTm()) this.showButtons();
    else if (state === 'start' || state === 'waiting') {
      // Without this, setType would see the same kind as before and return at once.
      this.mode = 0;
      this.setType(mode);
    } else if (state === 'ended') {
      // The request to leave may have been lost. A begin time that still stands means that the
      // round is open on the server, so it is sent again; otherwise the result can be shown.
      if (this.player.GetYxzxBeginTm()) this._app.network.call_shooting_out_game();
      else this.showResult();
    } else this.readAll();
  }

  /** A round goes on past midnight. */
  override newDay(): void {}

  /** Chooses the kind of round; one that runs already goes on. */
  setType(mode: number): void {
    if (mode === this.mode || (mode !== ORDINARY && mode !== ADVANCED_ROUND)) return;
    this.mode = mode;
    this.field.setMode(mode);
    this._view.box_WanFa.visible = false;
    if (this.player.GetYxzxBeginTm()) {
      // Set directly and not through go, because a round that runs already is entered without the
      // steps of joining.
      this.state = 'entering';
      this.gameStartEff(false);
    } else {
      this.state = 'start';
      this.changeTypeEff();
    }
  }

  /** Whether the round fills the screen: the page's own bar is away then. */
  get isPlaying(): boolean {
    return !['start', 'waiting'].includes(this.state);
  }

  // ---- Where the round is ---------------------------------------------------------------------------------------------------

  private go(event: RoundEvent, then: () => void = () => {}): void {
    // An event that the present state does not know is dropped together with its follow-up, so
    // late or repeated calls do nothing.
    const next = rounds[this.state].next[event];
    if (!next) return;
    // Changed before the follow-up runs, which may ask for the state or raise the next event
    // itself.
    this.state = next;
    then();
  }

  private get endTime(): number {
    return this.player.getGameCenterEndTime(this.mode);
  }

  /** One frame of everything. */
  private update(elapsed: number): void {
    const { state, field, props, _app: app, _view: view } = this;
    if (!app.player) return;
    // Read once, so the whole frame goes by the state it started with, even if checkGameOver ends
    // the round in between.
    const rules = rounds[state];
    if (rules.shoots) this.checkGameOver();
    // Acts only when the buff and the field disagree, that is, once when the freeze starts and
    // once when it ends.
    if (this.isPlaying && props.isFrozen !== field.isFrozen) {
      field.freeze(props.isFrozen);
      view.image_Freeze.visible = props.isFrozen;
    }
    if (rules.rides) field.update(elapsed, !!rules.hits);
    // The clock's digits stand still while the field is frozen.
    if (rules.clock && !field.isFrozen) this.updateGameTime();
    if (this.isPlaying) props.update();
    this.idle = rules.shoots ? this.idle + elapsed : 0;
    this.showHand();
  }

  /** Points at a prize as long as nobody shoots. */
  private showHand(): void {
    const { field, _view: view } = this;
    const { image_Hand: hand, ani1 } = view;
    const prize = this.idle > IDLE ? field.easiest : undefined;
    if (prize) {
      // Followed at every frame, since the prize may be moving under the hand.
      const { x, y } = view.box_PlayHud.fromStage(this.heartOf(prize), view);
      hand.moveTo(x, y);
    }
    // The animation is switched only when the hand comes or goes; otherwise it would be started
    // anew at each frame.
    if (hand.visible === !!prize) return;
    hand.visible = !!prize;
    ani1.repeat(!!prize);
  }

  private updateGameTime(): void {
    const { _app: app, _view: view } = this;
    const left = Math.max(0, this.endTime - app.sync.serverTimeBys);
    // Leaves one digit for each clip: 01:05 becomes 0105. Clips without a digit show 0.
    const digits = Sync.getTimeShortStr3(left).replace(':', '').slice(-4);
    numbered(view, 'clip_Time').forEach((clip, place) => (clip.value = digits[place] ?? '0'));
    const second = Math.floor(left);
    view.box_Clock.visible = second <= LAST;
    // From here on things happen once a second: the number is set, springs from 1.8 to its size,
    // and ticks.
    if (second === this.second) return;
    this.second = second;
    if (!view.box_Clock.visible) return;
    view.clip_ClockTime.value = `${second}`;
    view.clip_ClockTime.setScale(1.8);
    this.scope.tween(view.clip_ClockTime, { scaleX: 1, scaleY: 1 }, 300, { ease: 'backOut' });
    app.playSound('sounds/tick.wav');
  }

  private checkGameOver(): void {
    const { sync } = this._app;
    const { player } = this;
    const isOver = this.endTime <= sync.serverTimeBys;
    // Without bullets the round ends only if more were bought already and the field is quiet. If
    // none were bought, it stays open, as the next tap offers them.
    if (isOver || (!player.GetYxzxBullet() && player.GetYxzxBuyBulletCount() && this.field.isQuiet)) this.gameOver();
  }

  private gameOver(): void {
    // The first call leaves the shooting state, so the server is asked only once, although
    // checkGameOver runs at every frame.
    this.go('over', () => {
      this._app.network.call_shooting_out_game();
      this.clearGame();
      this.question?.close();
    });
  }

  /**
   * Runs at the end of a round, before one is shown and before the choice is shown, so each step
   * must bear being repeated.
   */
  private clearGame(): void {
    const { _view: view } = this;
    this.field.clear();
    this.field.freeze(false);
    this.props.clear();
    this.panels.reset();
    this.gun.reset();
    view.image_Freeze.visible = view.box_Clock.visible = view.image_Hand.visible = false;
    // Makes the first second of the next round count as new.
    this.second = -1;
  }

  // ---- Before a round -------------------------------------------------------------------------------------------------------

  private showButtons(): void {
    const { btn_Open, btn_Start } = this._view;
    const isLocked = this.mode === ADVANCED_ROUND && this.player.GetVip() < Template.getGame_configTempById(1).VIP_level;
    btn_Open.visible = isLocked;
    btn_Start.visible = !isLocked;
    this.panels.updateTicketView();
  }

  private changeTypeEff(): void {
    const { scope, _view: view, panels } = this;
    this.clearGame();
    this.theatre.show(this.mode, false);
    view.box_PlayHud.visible = false;
    view.box_Start.visible = view.box_title.visible = view.box_Diamond.visible = true;
    // gameStart disabled it for the round that is now over.
    view.btn_Start.disabled = false;
    panels.updateAwardPreview(this.mode);
    this.showButtons();
    this.theatre.bringRopes(this.mode, 400, () => this.field.open());
    // Who is quick must not join the other kind of round meanwhile.
    view.btn_tab.noInput = true;
    // After 1200 ms the last part has arrived: box_Btn starts at 800 and takes 400.
    scope.after(1200, () => (view.btn_tab.noInput = false));
    const come = (part: Node, delay: number): void => {
      part.x = -WIDE;
      scope.tween(part, { x: 0 }, 400, { ease: 'sineOut', delay });
    };
    come(view.box_AwardYL, 700);
    come(view.box_Btn, 800);
  }

  private toggleRules(): void {
    const { scope, _view: view } = this;
    if (!view.box_WanFa.visible) return appear(scope, view.box_WanFa, { duration: 200 });
    scope.tween(view.box_WanFa, { scaleX: 0, scaleY: 0 }, 200, { ease: 'backIn', end: () => (view.box_WanFa.visible = false) });
  }

  private gameStart(): void {
    const { scope, _view: view, _app: app, mode } = this;
    const [, price] = Template.getGame_configTempById(1).play_deplete;
    // Checked before the tickets, so a click in another state does not even bring up the tip.
    if (this.state !== 'start') return;
    if (this.panels.tickets < price) return app.uiRoot.topUnder.showTipById(NO_TICKET);
    this.go('join', () => {
      // sellBullets goes on counting from the stored pause, so what an earlier round left there
      // must go.
      this.player.setGameCenterPauseTime(0);
      app.uiRoot.top.moneyCommonEffect([item.arcadeTicket, price], CommonShowEff.TYPE_USE_MONEY, view.btn_Start);
      view.btn_Start.disabled = view.btn_tab.noInput = true;
      scope.after(500, () => app.network.call_shooting_join_game(mode));
      // Frees the tabs even if no answer comes; a round that begins sooner frees them in
      // gameStartEff.
      scope.after(3000, () => (view.btn_tab.noInput = false));
    });
  }

  // ---- Into a round, and out of it ------------------------------------------------------------------------------------------

  private gameStartEff(announced: boolean): void {
    const { _view: view, _app: app, mode, panels } = this;
    const { general } = app.uiRoot;
    this.clearGame();
    this.theatre.show(mode, true);
    view.btn_Start.disabled = view.btn_tab.noInput = false;
    view.box_Start.visible = view.box_title.visible = false;
    view.box_PlayHud.visible = true;
    // Hidden until showPlayHud, which may wait for the announcement to finish.
    for (const part of this.hud) part.visible = false;
    view.box_MB.alpha = 0;
    this.theatre.hideRopes();
    this.theatre.moveBar(false);
    // An announced round begins through the page's callback and shows the target tips when the
    // page closes; one that was running goes straight to the field. Both callbacks ask isTabOpen,
    // because the player may have left by then.
    if (announced)
      general.open(PageDef.GAME_CENTER_JFMB, (page) => page.setData(mode, () => this.isTabOpen && this.showPlayHud()), {
        closed: () => this.isTabOpen && panels.showTargetTips(),
      });
    else this.showPlayHud();
  }

  private get hud() {
    const { box_Time, box_Prop, box_Pack, box_HudBottom } = this._view;
    return [box_Time, box_Prop, box_Pack, box_HudBottom];
  }

  private readAll(): void {
    // Comes first so that all values count as not shown: they are written anew, and the target
    // appears without being celebrated.
    this.panels.reset();
    this.panels.updatePack();
    this.panels.updateGameInfo();
    this.panels.updateGameData();
    this.props.updatePropView();
  }

  private showPlayHud(): void {
    const { scope, _view: view } = this;
    this.readAll();
    view.shuaxin.play({ from: 10 });
    for (const part of this.hud) part.visible = true;
    view.box_Time.alpha = 0;
    scope.tween(view.box_Time, { alpha: 1 }, 450, { ease: 'sineOut' });
    Tween.from(view.box_Prop, { x: -view.box_Prop.width }, 450, { ease: 'sineOut' });
    Tween.from(view.box_Pack, { x: WIDE }, 450, { ease: 'sineOut' });
    Tween.from(view.box_HudBottom, { y: view.box_HudBottom.y + view.box_HudBottom.height + 60 }, 450, { ease: 'sineOut', delay: 50 });
    this.theatre.bringRopes(this.mode, 150, () => this.field.open());
    // Only the raised barrel makes the round ready: it waits 550 ms and rises for 200, so this
    // comes after 750.
    this.gun.rise(() => this.go('ready'));
  }

  /**
   * Reached by the server's message and by a reconnect; go sees to it that the result opens once.
   */
  private showResult(): void {
    this.go('confirmed', () => {
      this._app.uiRoot.general.open(PageDef.GAME_CENTER_RESULT, undefined, { closed: () => this.isTabOpen && this.go('seen', () => this.gameOverEff()) });
    });
  }

  private gameOverEff(): void {
    const { scope, _view: view } = this;
    this.gun.sink();
    this.theatre.takeRopes();
    scope.tween(view.box_MB, { alpha: 0 }, 450, { delay: 200 });
    // Longer than all that leaves: the gun needs 200 ms, the second rope 600, and box_MB 650.
    scope.after(700, () =>
      this.go('gone', () => {
        this.theatre.moveBar(true);
        this.changeTypeEff();
      }),
    );
  }

  // ---- Shooting -------------------------------------------------------------------------------------------------------------

  private onClickScene({ stageX: x, stageY: y }: PointerHit): void {
    const { _view: view, _app: app, gun } = this;
    const { network, uiRoot } = app;
    const { player } = this;
    // accepts stands last because it stores the time of the shot; a press refused for another
    // reason must not start the pause.
    if (!rounds[this.state].shoots || !network.connected || !gun.accepts()) return;
    this.tap.moveTo(view.box_PlayHud.fromStage({ x, y }).x, view.box_PlayHud.fromStage({ x, y }).y);
    this.tap.play();
    this.idle = 0;
    if (player.GetYxzxBullet() >= gun.rate) return gun.fire({ x, y }, this.props.isShotgun);
    app.playSound('sounds/empty.wav');
    // Who has bought already gets no second offer: a remainder smaller than the rate brings a tip,
    // while with no bullets checkGameOver ends the round.
    if (player.GetYxzxBuyBulletCount()) return void (player.GetYxzxBullet() && uiRoot.topUnder.showTipById(NO_BULLETS));
    this.go('short', () => this.sellBullets());
  }

  /** The clock stands while the player chooses bullets, also for who reloads the game meanwhile. */
  private sellBullets(): void {
    const { sync, uiRoot } = this._app;
    const { player } = this;
    // Carries on from the pause stored so far: with 20 stored at second 1000, since is 980, and at
    // 1007 the pause becomes 27.
    const since = sync.serverTimeBys - player.getGameCenterPauseTime();
    // A part of its own, so the timer can stop when the page closes while the tab's scope lives
    // on.
    const wait = this.scope.part();
    const pause = (): void => player.setGameCenterPauseTime(Math.ceil(sync.serverTimeBys - since));
    // Stored every second, so a reload in the middle loses about a second of the pause at most.
    wait.every(1000, pause);
    uiRoot.general.open(PageDef.GAME_CENTER_BUY_BOOM, undefined, {
      closed: () => {
        wait.end();
        // Written once more for the time since the last full second, before bought sets the round
        // going again.
        pause();
        this.go('bought');
      },
    });
  }

  private onGetFireResult(answer: HitAnswer | undefined): void {
    const { field, scope, panels, _view: view, _app: app } = this;
    if (!answer || !rounds[this.state].hits) return;
    // Target rewards are handled before the prize is looked up, so they arrive even if the field
    // no longer knows it.
    if (answer.jifen_rewards.length) this.flyHome(answer.jifen_rewards, view.box_MB.toStage({ x: 330, y: 76 }, view));
    // The id went out as text and is turned back into a number to find the prize. Without a match
    // there is nothing to animate.
    const prize = field.answered(Number(answer.oid));
    if (!prize) return;
    const goal = view.box_Things.fromStage(view.box_MB.toStage({ x: SCORE.x - 14, y: 40 }));
    if (answer.jifen) field.showScore(prize, answer.jifen, answer.crit, goal, () => panels.pulse());
    if (answer.crit > 1) {
      app.playSound('sounds/crit.wav');
      this.theatre.shake();
    }
    // A hit that wins nothing leaves the prize hanging; only one with rewards lets it fall.
    if (!answer.isHit || !answer.hit_rewards.length) return prize.hit();
    prize.fall();
    app.playSound('sounds/won.wav');
    // The place is read after the 375 ms, so the winnings start from where the falling prize is by
    // then.
    scope.after(375, () => this.flyHome(answer.hit_rewards, this.heartOf(prize)));
  }

  /**
   * A point 60 to the right and 120 below the prize's own position, in the view's coordinates;
   * both the hand and the winnings use it.
   */
  private heartOf(prize: AwardItem): { x: number; y: number } {
    return this._view.box_Things.toStage({ x: prize.x + 60, y: prize.y + 120 }, this._view);
  }

  /** What was won flies to the winnings. */
  private flyHome(things: readonly number[], from: { x: number; y: number }): void {
    const { _app: app, _view: view, panels } = this;
    // The list is refreshed when the things arrive, and only the first of them is pointed out as
    // new.
    app.uiRoot.top.itemCommonEffectToPos(things, from, view.box_Pack, () => this.isTabOpen && panels.updatePack(things[0]));
  }
}
