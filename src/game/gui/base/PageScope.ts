import type { Source } from '../../../base/Scope';
import type { GuidObject } from '../../../core/obj/GuidObject';
import type { Kind } from '../../../hanlder/kind';
import { CheckBox, Picture, Tween, type Node, type PointerHit, type TweenOptions } from '../../../engine';
import type { RefAsset } from '../../data/RefAsset';
import { RefSound } from '../../data/RefSound';
import { result } from '../../../hanlder/results';
import type { TextId } from '../../../ui/names';
import { L } from '../../../utils/L';
import { Sync } from '../../../utils/Sync';
import { TweenBtnEff } from '../component/TweenBtnEff';
import type { RedPointCheckInfo } from '../../managers/RedPointCheckMgr';
import { PLAYERDATA_INT_DIAMOND, PLAYERDATA_INT_DOLLAR, PLAYERDATA_INT_PLAYER_BIT } from '../../object/PlayerDataField';
import type { Proof } from '../Till';
import { GameScope, type Hear } from './GameScope';
import { RECONNECTED } from './pageEvents';

const DOT = 'ui/tongyong/tishi_2.png';
/** Milliseconds in which a second tap is one too many. */
const PAUSE = 400;

/** Milliseconds after which a button shows that it waits for an answer. */
const WAITING = 300;

/** What controls tell of a finger. */
const TOUCHES = new Set(['click', 'press']);

export interface RedDotOptions extends Pick<RedPointCheckInfo, 'period' | 'cover'> {
  /** Its place on the button. */
  x?: number;
  y?: number;
}

/** What a page, a tab or a cell starts and what ends with it: taps, tweens, timers, listeners. */
export class PageScope extends GameScope {
  private busyUntil = 0;
  /** The button that the player has tapped last; nothing after a tap on something else. */
  private tapped: Node | undefined;
  /** Until when controls take no tap that have just got another meaning. */
  private fresh = new WeakMap<Node, number>();
  /** Whether the server has not answered yet what was taken here. */
  private takes = (): boolean => false;

  /** Runs at a tap, after which the control pops and clicks. */
  click(control: Node, run: (hit: PointerHit) => void): void {
    this.tap(control, (hit) => {
      TweenBtnEff.BtnTween(control);
      this._app.playTap('btnClick');
      this.tapped = control;
      run(hit);
    });
  }

  /** Runs at a tap on something that stays still: an area of the page, a picture. */
  tap(control: Node, run: (hit: PointerHit) => void): void {
    const rests = (): boolean => this.clock.now < (this.fresh.get(control) ?? 0);
    this.on(control, 'click', (hit: PointerHit) => void (rests() || this._app.uiRoot.till.wish(() => run(hit))));
  }

  /** A control means something else from now on. For a moment it takes no tap: that may be the second one of a double tap on what it was. */
  turned(control: Node): void {
    this.fresh.set(control, this.clock.now + PAUSE);
  }

  /** Runs at a tap on one of several things to choose from. It ticks, as lists and tabs do. */
  pick(control: Node, run: (hit: PointerHit) => void): void {
    this.tap(control, (hit) => {
      this._app.playTap('tick');
      run(hit);
    });
  }

  /** Whether a tap counts: after one that did, none does for so many milliseconds. Taps that pay ask `pay` instead. */
  accepts(pause = PAUSE): boolean {
    const { now } = this.clock;
    if (now < this.busyUntil) return false;
    this.busyUntil = now + pause;
    return true;
  }

  /**
   * Sends a request that costs something, and says whether it did: `scope.pay(() => network.call_buy_dollar())`. It doesn't for so many
   * milliseconds after the last one, nor before the server is done with that.
   */
  pay(request: () => void, pause?: number): boolean {
    const { till } = this._app.uiRoot;
    return till.pay(request, pause) && this.showWait(till.wait);
  }

  /**
   * Sends a request like `pay`, and runs `done` once the server has done it, which shows in a result, or in something that reads differently
   * then: `scope.request(() => network.call_open_grid(0), () => player.GetStarGrid(), () => this.close())`. What is refused, or lost with the
   * line, leaves the page with all that was typed or chosen.
   */
  request(send: () => void, proof: Proof, done: () => void): boolean {
    const { till } = this._app.uiRoot;
    return till.request(send, proof, done) && this.showWait(till.wait);
  }

  /**
   * The same for what costs nothing, such as a reward: it waits only for what was taken in this scope before. So a list whose rows have scopes
   * of their own takes one after the other as fast as somebody taps. Where the page shows by itself what has changed, sending is all.
   */
  take(send: () => void, proof: Proof = () => undefined, done: () => void = () => {}): boolean {
    if (this.takes()) return false;
    const takes = this._app.uiRoot.till.take(send, proof, done);
    if (!takes) return false;
    this.takes = takes;
    return this.showWait(takes);
  }

  /** Ends, and gives a cell another one for what it shows next. Answers to other rows draw it anew, too: it still waits for its own. */
  renew(): PageScope {
    const next = new PageScope(this._app);
    next.fresh = this.fresh;
    this.end();
    if (this.takes()) {
      next.takes = this.takes;
      next.tapped = this.tapped;
      next.showWait(this.takes);
    }
    return next;
  }

  /** Lets the button that was tapped look pale until the server has answered. */
  private showWait(waits: () => boolean): true {
    const { tapped } = this;
    const wait = this.part();
    wait.after(WAITING, () => {
      if (!tapped || tapped.destroyed) return;
      const { alpha } = tapped;
      const pale = (tapped.alpha = alpha / 2);
      // Who has drawn it anew meanwhile knows better.
      wait.add(() => void (tapped.destroyed || tapped.alpha !== pale || (tapped.alpha = alpha)));
    });
    wait.frame(() => void (waits() || wait.end()));
    return true;
  }

  /** Tells the player why something was refused, by a text for each reason: `scope.refusals(OPRATE_JITUAN_KICK, { [OPRATE_JITUAN_KICK_FIGHT]: 826 })`. */
  refusals(type: number, texts: { readonly [reason: number]: TextId }): void {
    const { topUnder } = this._app.uiRoot;
    for (const [reason, text] of Object.entries(texts)) this.result(result(type, Number(reason)), () => topUnder.showTip(L.GetLang(text)));
  }

  /** The same with tips, which are rows of a table. */
  refusalTips(type: number, tips: { readonly [reason: number]: number }): void {
    const { topUnder } = this._app.uiRoot;
    for (const [reason, tip] of Object.entries(tips)) this.result(result(type, Number(reason)), () => topUnder.showTipById(tip));
  }

  /** Keeps a file or a sound at hand until the scope ends, for the moment in which it is needed. */
  hold(asset: RefAsset | null): void {
    asset?.retain();
    this.add(() => asset?.release());
  }

  holdSound(address: string): void {
    this.hold(RefSound.Get(address));
  }

  /** Runs whenever the server changes a number of an object, and after a break in which it has changed. */
  override slot(object: GuidObject | undefined, slot: number, run: Hear): void {
    this.hear(
      run,
      () => object?.GetUInt32(slot),
      (listen) => super.slot(object, slot, listen),
    );
  }

  /** The same for a text. */
  override text(object: GuidObject | undefined, slot: number, run: Hear): void {
    this.hear(
      run,
      () => object?.GetStr(slot),
      (listen) => super.text(object, slot, listen),
    );
  }

  /** Runs whenever a mark of the player changes, after a break too: one of those that `GetPlayerBit` reads. */
  mark(bit: number, run: () => void): void {
    this.marks(bit, bit, run);
  }

  /** The same for all marks from the first to the last. */
  marks(first: number, last: number, run: () => void): void {
    const { player } = this._app;
    const read = (): string => Array.from({ length: last - first + 1 }, (_, index) => Number(player?.GetPlayerBit(first + index))).join('');
    let known = read();
    const look = (): void => {
      if (known === read()) return;
      known = read();
      run();
    };
    // Whichever of them changes, the server tells it at the first slot.
    super.slot(player, PLAYERDATA_INT_PLAYER_BIT, look);
    this.on(this._app.uiRoot, RECONNECTED, look);
  }

  /** Runs once, as soon as the player has this mark. */
  marked(bit: number, run: () => void): void {
    const { player } = this._app;
    this.until(player, PLAYERDATA_INT_PLAYER_BIT, () => player?.GetPlayerBit(bit) ?? false, run);
  }

  /** After a break objects come anew, and tell nobody what is different. */
  private hear(run: Hear, read: () => unknown, listen: (run: Hear) => void): void {
    let known = read();
    const changed: Hear = (change) => {
      known = read();
      run(change);
    };
    listen(changed);
    this.on(this._app.uiRoot, RECONNECTED, () => void (read() === known || changed()));
  }

  /** Listens to a control, or to anything else that tells of events, until the scope ends. */
  override on<Data extends unknown[]>(source: Source | Node, type: string, listener: (...data: Data) => void): () => void {
    const hear = (...data: Data): void => {
      if (isChoice(source, type, data)) this._app.playTap('tick');
      if (TOUCHES.has(type)) this.tapped = undefined;
      listener(...data);
    };
    return super.on(source as Source, type, hear);
  }

  /** Moves numbers of a control or of any object, until they arrive or the scope ends. */
  tween<Target extends object>(target: Target, goal: { [Key in keyof Target]?: number }, duration: number, options: TweenOptions = {}): Tween {
    return Tween.to(target, goal, duration, { ...options, scope: this });
  }

  /** Shows the whole seconds that are left until a moment in server time: at once, then every second. The returned function stops it. */
  countDown(end: number, show: (left: number) => void, over?: () => void): () => void {
    const tick = (): void => {
      const left = Math.max(0, Math.ceil(end - this._app.sync.serverTimeBys));
      if (!left) this.clear(tick);
      show(left);
      if (!left) over?.();
    };
    this.every(1000, tick);
    tick();
    return () => this.clear(tick);
  }

  /** Runs whenever a day begins by the server's clock: at midnight, unless the owner counts days in another way. Open pages turn with it. */
  newDay(run: () => void, today = (): number => Sync.getDayZeroTime(this._app.sync.serverTimeBys)): void {
    let day = today();
    this.every(1000, () => {
      if (day === today()) return;
      day = today();
      run();
    });
  }

  /** Runs once, as soon as it holds: now, after a change of any of the slots, or after a break in which they may have changed. */
  until(object: GuidObject | undefined, slots: number | readonly number[], holds: () => boolean, run: () => void): void {
    const wait = this.part();
    const look = (): void => {
      if (!wait.open || !holds()) return;
      wait.end();
      run();
    };
    for (const slot of [slots].flat()) wait.slot(object, slot, look);
    wait.on(this._app.uiRoot, RECONNECTED, look);
    look();
  }

  /** Runs whenever the player's dollars or diamonds are others. Who finds a price too high goes for more money, and comes back to the same page. */
  money(run: () => void): void {
    for (const slot of [PLAYERDATA_INT_DOLLAR, PLAYERDATA_INT_DIAMOND]) this.slot(this._app.player, slot, run);
  }

  /** Asks the server something that a message of this kind answers. A break may swallow either: then it asks again. */
  ask(answer: Kind, question: () => void): void {
    const wait = this.part();
    wait.message(answer, () => wait.end());
    wait.on(this._app.uiRoot, RECONNECTED, question);
    question();
  }

  /**
   * Lets a button carry a red dot as long as something waits behind it: looks every hour and whenever the returned function is called,
   * which belongs to every change that matters. The dot lies near the upper right corner unless a place is given.
   */
  redDot(button: Node, check: () => boolean, { x = button.width - 38, y = 0, period = 3600, cover }: RedDotOptions = {}): () => void {
    const { redPoint } = this._app;
    let dot: Picture | undefined;
    const show = (on: boolean): void => {
      if (on) button.addChild((dot ??= Object.assign(new Picture(DOT), { x: x - 10, y: y + 10, noInput: true })));
      else dot?.removeSelf();
    };
    const index = redPoint.addCheckInfo({ button, check, show, period, cover });
    this.add(() => {
      redPoint.removeCheckInfo(index);
      dot?.destroy();
    });
    return () => redPoint.checkTargetNow(index);
  }

  override part(): PageScope {
    return this.adopt(new PageScope(this._app));
  }
}

/** Whether an event tells that a finger has chosen something, in a list, a bar of tabs or a box to check. Code does so in silence. */
function isChoice(source: Source | Node, type: string, [, byFinger]: unknown[]): boolean {
  return type === 'cellClick' || (type === 'select' && byFinger === true) || (type === 'change' && source instanceof CheckBox);
}
