/*
 * Runs a short swiping game and reports what it brought. After a countdown, moves of the finger
 * over the ball count as swipes; each adds a gain to one of two attributes and sends a number
 * flying to its box. The game ends when the swipes are used up, which the frame handler notices,
 * or when the seconds are, which the tick notices. Both ways meet in isEnd, which sends the totals
 * and closes the page. setData has to be called before the countdown starts, as the count reads
 * the game.
 */
import { Drawing, Node, Tween, type PointerHit } from '../../../../engine';
import type { FilmPaiSheBigBaoFaUI } from '../../../../ui';
import { MathU } from '../../../../utils/MathU';
import { noGains, writeGains } from '../../../data/film/filmRecords';
import { swipeGame, type SwipeGame } from '../../../data/film/filmShooting';
import { EffectMgr } from '../../../managers/EffectMgr';
import { FightxtDrawtor } from '../../../scene/FightxtDrawtor';
import { atlas, Page } from '../../base/Page';
import { AnimationFrame } from '../../component/AnimationFrame';
import { appear } from '../../component/appear';
import { filmSet } from './filmSet';
import { SwipeTrail } from './SwipeTrail';
import { Path } from '../../../PathConst';
import { pairsOf } from '../../../data/pairs';

/** Seconds in which the ball has to break. */
const SECONDS = 7;
/** Milliseconds: until the count begins, until it shows 2 and 1, until the game starts; a movement; and from the end until the page goes. */
const WAIT = 300;
/**
 * Both this and START are measured from count(), not from opening: 3 shows at once, 2 after 1500
 * ms, 1 after 2500 ms, and play begins at 3500 ms.
 */
const COUNT = [1500, 2500];
const START = 3500;
const SLIDE = 500;
const LEAVE = 2000;
/** Between two moves of the finger that count. */
const SWIPE = 150;
/** Milliseconds by which numbers move on in a frame. */
const STEP = 18;
/** Swipes that crack the ball a first and a second time. */
const CRACKS = [6, 11];
const SOUNDS = ['tick', 'burst', 'crit', 'boom', 'applause'];
/** Where the numbers come from. */
const SOURCE = { x: 370, y: 642 };
/** The arc that tells how much of the ball still holds, in degrees. */
const ARC = { x: 139, y: 131, radius: 155, from: -150, to: -36 };

/** The whole crew outdoes itself: a ball of energy that the player breaks by swiping over it. */
export class FilmPaiSheBigBaoFa extends Page<FilmPaiSheBigBaoFaUI> {
  protected override scene = 'FilmPaiSheBigBaoFaUI' as const;
  /**
   * Has to stand above _asset, which reads it: fields are initialised from top to bottom.
   */
  private readonly set = filmSet(this._app);
  protected override _asset = [atlas('paishe'), this.set];
  protected override _isTweenOpen = false;

  private game!: SwipeGame;
  private left = SECONDS;
  private swipes = 0;
  /** What was won, and what of it has arrived: for the two attributes. */
  private readonly sent = [0, 0];
  private readonly shown = [0, 0];
  /**
   * running lets swipes count once the countdown is over. ended is set once and never taken back,
   * so that the result goes out a single time.
   */
  private running = false;
  private ended = false;

  /**
   * NaN equals nothing, so the first swipe is never taken for a repeat of the last position.
   */
  private lastX = NaN;
  private nextSwipe = 0;

  private readonly touch = Object.assign(new Node(), { y: -160, width: 720, height: 1600 });
  private readonly surface = Object.assign(new Drawing(), { noInput: true });
  /**
   * Draws on surface, which therefore has to be declared before it.
   */
  private readonly numbers = new FightxtDrawtor(this._app, this.surface);
  private trail!: SwipeTrail;
  private energy: AnimationFrame | undefined;

  /** Takes the five attributes of the film: the greater it is, the more there is to win. */
  setData(total: readonly number[]): void {
    this.game = swipeGame(total);
  }

  override init(): void {
    super.init();
    this.view.addChild(this.touch, this.surface);
  }

  override onOpen(): void {
    super.onOpen();
    const { view, scope, touch, numbers } = this;
    view.image_back.skin = this.set;
    for (const sound of SOUNDS) scope.holdSound(`sounds/${sound}.wav`);
    numbers.onResComplete();
    numbers.on(FightxtDrawtor.FIGHTXT_END, (attribute: number, value: number) => this.onArrtiChange(attribute, value));
    // Drops the numbers still in flight when the page's scope ends.
    scope.add(() => numbers.clear());
    this.trail = new SwipeTrail(view.sprite_trail);
    view.box_game.visible = view.box_ready.visible = false;
    scope.on(touch, 'press', (hit: PointerHit) => this.trail.press(hit.at(view)));
    for (const end of ['release', 'releaseOutside']) scope.on(touch, end, () => this.trail.release());
    scope.on(touch, 'move', (hit: PointerHit) => this.onMouseMove(hit));
    scope.frame(() => this.updataFrame());
    scope.after(WAIT, () => this.count());
  }

  // ---- Before the game ----------------------------------------------------------------------------------------------------

  private count(): void {
    const { view, scope } = this;
    const { box_game, box_ready, txt_ready, image_crack0, image_crack1, image_combo, txt_combo } = view;
    box_game.visible = box_ready.visible = true;
    box_game.alpha = 0;
    scope.tween(box_game, { alpha: 1 }, WAIT);
    image_crack0.visible = image_crack1.visible = image_combo.visible = false;
    txt_combo.text = '';
    view.txt_time.text = `${SECONDS}`;
    box_ready.x = -720;
    scope.tween(box_ready, { x: 0 }, SLIDE, { ease: 'sineOut' });
    const tell = (seconds: number): void => {
      txt_ready.text = `${seconds}`;
      this._app.playSound('sounds/tick.wav');
    };
    tell(3);
    COUNT.forEach((delay, step) => scope.after(delay, () => tell(2 - step)));
    view.ani1.play({ loop: true });
    this.updataAttrInfo();
    this.energy = view.box_effect.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_PAISHE_QIU), { blendMode: 'add', alpha: 0.45 }));
    this.energy.play(true);
    scope.after(START, () => this.onStart());
  }

  /** Shows what there is to win. */
  private updataAttrInfo(): void {
    const { view, game } = this;
    for (const [place, attribute] of game.types.entries()) {
      // The cast only satisfies the type of the view's keys; place is really 0 or 1.
      view[`image_attr${place as 0}`].skin = `${Path.ui}tongyong/item_${attribute}.png`;
      view[`txt_attr${place as 0}`].text = '0';
    }
    pairsOf(game.bonus).forEach(([attribute, value], piece) => {
      view[`image_bonus${piece as 0}`].skin = `${Path.ui}tongyong/item_${attribute}.png`;
      view[`txt_bonus${piece as 0}`].text = `+${value}`;
    });
    view.txt_hp.text = `${game.swipes}`;
    this.drawHealth('#129eec', ARC.to);
  }

  private drawHealth(color: string, to: number): void {
    this.view.sprite_hp.clear().pie(ARC.x, ARC.y, ARC.radius, ARC.from, to, color);
  }

  private onStart(): void {
    const { view, scope } = this;
    scope.tween(view.box_ready, { x: -720 }, SLIDE, { ease: 'sineOut', end: () => (view.box_ready.visible = false) });
    view.ani1.stop();
    view.ani2.play({ loop: true });
    this.running = true;
    scope.every(1000, this.tick);
  }

  /**
   * An arrow function in a field, so that isEnd can hand the very same function to scope.clear. It
   * counts from 7 down, and the seventh call reaches 0 and ends the game.
   */
  private readonly tick = (): void => {
    this.left--;
    if (this.left >= 0) this.view.txt_time.text = `${this.left}`;
    this.view.box_time.visible = this.left > 0;
    if (this.left <= 0) this.isEnd();
  };

  // ---- The game -----------------------------------------------------------------------------------------------------------

  private onMouseMove(hit: PointerHit): void {
    const { view, scope } = this;
    const { x, y } = hit.at(view);
    const { now } = scope.clock;
    // A finger may have been down before the page came.
    if (!hit.finger.pressed || this.ended) return;
    // The trail follows the finger even during the countdown; only the swipes wait for running.
    this.trail.press({ x, y });
    if (!this.running || now < this.nextSwipe) return;
    // Taken before the ball is tested, so a move beside the ball also uses up the 150 ms.
    this.nextSwipe = now + SWIPE;
    const { box_ball, ani3 } = view;
    const inside = x >= box_ball.x && y >= box_ball.y && x < box_ball.x + box_ball.width && y < box_ball.y + box_ball.height;
    // x has to differ from that of the last swipe that counted: holding still or moving straight
    // up and down brings nothing.
    if (!inside || x === this.lastX) return;
    this.lastX = x;
    if (!ani3.isPlaying) ani3.play();
    this.onChange();
  }

  /** A swipe has hit the ball. */
  private onChange(): void {
    const { view, game } = this;
    // The game ends in the frame handler, so a move may still come in after the last swipe; it
    // must not count.
    if (this.swipes >= game.swipes) return;
    const swipes = ++this.swipes;
    const { image_combo, txt_combo, ani4 } = view;
    image_combo.visible = true;
    txt_combo.text = `${swipes}`;
    // A tween left from the previous swipe would go on changing the scale set in the next line.
    Tween.stop(image_combo);
    image_combo.setScale(1.35);
    this.scope.tween(image_combo, { scaleX: 1, scaleY: 1 }, 200, { ease: 'backOut' });
    if (swipes >= game.swipes / 3 && !ani4.isPlaying) ani4.play({ loop: true });
    // The arc shrinks from its right end towards ARC.from. With 12 swipes, the sixth draws it to
    // -35 - 56.5 = -91.5 degrees and the last to -148, a sliver short of nothing.
    this.drawHealth('#ff0000', -35 - (113 * swipes) / game.swipes);
    view.txt_hp.text = `${game.swipes - swipes}`;
    this._app.playSound(`sounds/${CRACKS.includes(swipes) ? 'crit' : 'burst'}.wav`);
    view.image_crack0.visible = swipes >= CRACKS[0];
    view.image_crack1.visible = swipes >= CRACKS[1];
    // A roll below the rate gives the gain to place 0, any other to place 1, so a higher rate
    // favours the first attribute.
    this.attrFly(MathU.randomRange(1, 100) < game.rate ? 0 : 1, game.gain);
  }

  /** Throws a gain to one of the two attributes. */
  private attrFly(place: number, value: number): void {
    // Credited at the throw and not on arrival, so the result does not depend on numbers still in
    // the air.
    this.sent[place] += value;
    this.fly(place, value);
  }

  private fly(place: number, value: number): void {
    const box = this.view[`box_attr${place as 0}`];
    const from = { x: SOURCE.x + MathU.randomRange(-50, 50), y: SOURCE.y };
    this.numbers.show(FightxtDrawtor.FLY_LIZI, value, from, box.toStage({ x: 40, y: 46 }, this.view), this.game.types[place]);
  }

  private onArrtiChange(attribute: number, value: number): void {
    const place = this.game.types.indexOf(attribute);
    const { view } = this;
    this.shown[place] += value;
    // The sum keeps its fractions and only the label is rounded down: two gains of 1.5 show as 1
    // and then 3.
    view[`txt_attr${place as 0}`].text = `${Math.floor(this.shown[place])}`;
    const bump = place ? view.ani6 : view.ani5;
    if (!bump.isPlaying) bump.play();
  }

  private updataFrame(): void {
    this.surface.clear();
    // Runs even after the end, so that numbers already thrown can still reach their boxes.
    this.numbers.onDraw(STEP);
    if (this.ended || !this.game) return;
    if (this.swipes >= this.game.swipes) {
      // Has to come before isEnd, which reads sent: the bonus would otherwise be missing from the
      // result. The ended flag that isEnd sets keeps the ball from breaking again in the next
      // frame.
      this.poAttrFly();
      this.isEnd();
    } else this.trail.draw();
  }

  // ---- The end ------------------------------------------------------------------------------------------------------------

  /** The ball breaks: its pieces bring more. */
  private poAttrFly(): void {
    const { view, scope, game } = this;
    pairsOf(game.bonus).forEach(([attribute, value], piece) => {
      // The index picks the total, so each attribute of the bonus has to be one of game.types.
      const place = game.types.indexOf(attribute);
      this.sent[place] += value;
      // Only the flight is staggered, by 100 ms a piece; the amount above is added at once.
      scope.after(100 * piece, () => this.fly(place, value));
    });
    view.image_hp.visible = view.box_hp.visible = view.image_combo.visible = view.box_bonus.visible = false;
    view.image_crack0.visible = view.image_crack1.visible = false;
    this.energy?.clear();
    appear(scope, view.image_great, { delay: 200 });
    view.shatter.play();
    for (const sound of ['boom', 'applause']) this._app.playSound(`sounds/${sound}.wav`);
    scope.tween(view.image_ball, { scaleX: 2, scaleY: 2, alpha: 0 }, 300, { ease: 'backOut', end: () => (view.image_ball.visible = false) });
  }

  private isEnd(): void {
    if (this.ended) return;
    this.ended = true;
    this.scope.clear(this.tick);
    this.trail.release();
    this.view.box_hint.visible = false;
    const gains = noGains();
    // The totals are filed under the attribute's number, not its place. With types [2, 4] and sent
    // [30, 12], gains[2] becomes 30 and gains[4] becomes 12.
    this.game.types.forEach((attribute, place) => (gains[attribute] = this.sent[place]));
    const info = writeGains(gains);
    this._app.network.call_filming_opt(0, JSON.stringify(info));
    this._app.filmMgr.big_attr = info;
    // The wait leaves time for the ball to burst and for the last numbers to land.
    this.scope.after(LEAVE, () => this.close());
  }
}
