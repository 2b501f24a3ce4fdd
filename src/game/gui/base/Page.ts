import { report } from '../../../base/report';
import type { GameApp } from '../../../GameApp';
import { Picture, SceneView, type FigurePlace, type Node } from '../../../engine';
import type { AtlasName, PageTypes } from '../../../ui/names';
import type { Views } from '../../../ui';
import { logl } from '../../../utils/Log';
import { AssetsLoader } from '../../data/AssetsLoader';
import { EffectMgr } from '../../managers/EffectMgr';
import type { PlayerData } from '../../object/PlayerData';
import { Path } from '../../PathConst';
import { AnimationFrame } from '../component/AnimationFrame';
import { LoadEffect } from '../component/LoadEffect';
import { PointingHand } from '../component/PointingHand';
import type { AvatarUIShow } from '../component/AvatarUIShow';
import { showPresenter } from '../component/presenter';
import { PageDef } from '../PageDef';
import { Container } from './Container';
import { createView, FindClass, groundsOf, type SceneOf } from './createView';
import { endEntrance, enter, fadeOut } from './entrance';
import { fitView } from './fitView';
import { PageScope } from './PageScope';
import { Veil } from './Veil';

/** What a layer makes a page with: the application, and who wants to know that it opened and that it closed. */
export type PageOpener = [app: GameApp, opened?: (page: never) => void, closed?: (page: never) => void];

/** The page behind a number. One that is not built yet, or whose number only shows in play, may be given anything. */
export type PageAt<Id extends number> = number extends Id ? UnknownPage : Id extends keyof PageTypes ? PageTypes[Id] : UnknownPage;
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type UnknownPage = Page & Record<string, any>;

/** The address of a page's atlas, for its `_asset`. */
export const atlas = (name: AtlasName): string => `${Path.atlas_ui}${name}.atlas`;

/** The very highest phones reach so far beyond a ground, above and below. There the stage shows its own colour, as it does beside the game on a wide screen. */
const STRIP = 60;
/** Milliseconds for which a tap may be the second one of the double tap that opened the page, or closed the one over it. */
const DOUBLE_TAP = 300;

/** The controls that the page looks for in its view, by name. */
interface Known extends Node {
  btn_close?: Node;
  box_top?: Node;
  box_bottom?: Node;
  /** Plays once when the page opens. */
  box_tips?: SceneView & { ani1?: { play(): void } };
  /** Where somebody stands who speaks for the page. */
  image_avacom?: FigurePlace;
}

/**
 * A screen or a dialog. A layer makes it, opens it and lets it go. What it is stands in its fields: its scene, its atlases, how it opens.
 * `onOpen` wires the view, and all that went through the scope ends by itself when it closes.
 * It shows its view when its atlases and the ground of its scene are there, which may be at once or frames after it was opened.
 * Until then the player goes on seeing what lies beneath it.
 */
export class Page<View extends Node = SceneView> extends Container {
  /** The class of a view by its name. */
  static readonly FindClass = FindClass;

  /** Owns its taps, timers, tweens and listeners. */
  readonly scope: PageScope;
  /** From the moment it is opened, also while it loads. */
  isOpened = false;
  /** It lies beneath the other pages of its layer. */
  isBottom = false;

  /** What it shows. */
  protected scene?: SceneOf<View>;
  /** The atlases that it holds while it is open, and a ground that code chooses. */
  protected _asset: string[] = [];
  /** It shows what its opener gives it; without that there is nothing to see, and it closes at once. */
  protected _needsData = false;
  /** A tap beside it closes it. */
  protected _isClick_black = false;
  /** It grows when it opens; else its top and bottom bars slide in. */
  protected _isTweenOpen = true;
  /** It is heard when it opens and closes, unless the tap that it answers was. */
  protected _isPlayOCSound = true;
  /** Pages whose views change all the time: their drawing is not kept apart. */
  protected _noKey: readonly number[] = [PageDef.HUD_PAGE, PageDef.GROUP_MAIN_PAGE];

  /** A dark ground takes all taps beside it. */
  protected _isModal = true;
  /** How dark that ground is, from 0 to 1. */
  protected _blackSpriteAlpha = 0.8;
  /** Taps beside the controls of its view reach what lies behind. */
  protected _mouseThrough = true;

  /** The star who speaks for it, 0 for the player's own figure; and their size. */
  protected _avaID: number | string = 0;
  protected _avaScale = 0.8;
  protected presenter: AvatarUIShow | undefined;

  protected _key = -1;
  protected _view: View | undefined;
  protected readonly _assetsLoader = new AssetsLoader();

  /** When it came to the top: it showed, or what lay over it has closed. */
  private topSince = 0;
  private _prev_View: Node | undefined;
  private veil: Veil | undefined;
  private _loadEffect: LoadEffect | undefined;
  private _guideEffect: PointingHand | undefined;
  private _quest_guid: PointingHand | undefined;
  private _effectRechargeBtn: AnimationFrame | undefined;
  private readonly _onOpenFunc: ((page: this) => void) | undefined;
  private readonly _onCloseFunc: ((page: this) => void) | undefined;
  /** Its view is being wired. Who closes it meanwhile closes it right after that. */
  private opening = false;
  private closeNext = false;

  constructor(...[app, opened, closed]: PageOpener) {
    super(app);
    this._onOpenFunc = opened as ((page: this) => void) | undefined;
    this._onCloseFunc = closed as ((page: this) => void) | undefined;
    this.scope = new PageScope(app);
    this.clickThrough = true;
  }

  /** The player of this device. Whatever is shown to them finds them there. */
  protected get player(): PlayerData {
    return this._app.player!;
  }

  // ---- What a page overrides --------------------------------------------------------------------------------------------

  /** Builds the view from its scene. Pages override it to prepare more than that before the view is laid out. */
  init(): void {
    if (this.scene) this.addChild(this.createView(this.scene));
  }

  /** Wires the view. The base part comes first; it also runs what the opener had to say. */
  onOpen(): void {
    this._onOpenFunc?.(this);
    const view = this._view as Known | undefined;
    if (!view) return;
    const opener = this._prev_View?.parent;
    // A page that fills the screen stays behind a dialog. Without it there would be the empty town.
    if (opener && (this.covers || !(opener instanceof Page && opener.covers))) opener.visible = false;
    if (view.btn_close) this.scope.tap(view.btn_close, () => this.close());
    enter(view, this._isTweenOpen && !this.covers, this._app.bottom_offsetY);
    this.veil?.fall();
    view.box_tips?.ani1?.play();
    if (view.image_avacom) this.presenter = showPresenter(this._app, view.image_avacom, this._avaID, this._avaScale);
  }

  /** Fits the view to the screen. The base part comes first. */
  layout(): void {
    if (!this._view) return;
    fitView(this._view, { width: this._clientWidth, height: this._clientHeight, top: this._app.top_offsetY, bottom: this._app.bottom_offsetY });
    this.drawBlack();
  }

  /** Whether a tap is meant for it, and isn't the second one of a double tap on what lay there before. */
  override get rests(): boolean {
    return this.scope.clock.now - this.topSince >= DOUBLE_TAP;
  }

  /** A day has begun. What is true then is found as after a break. */
  newDay(): void {
    this.onReconnect();
  }

  /** What lay over it has gone: a page, or a list of its own. */
  uncovered(): void {
    this.topSince = this.scope.clock.now;
  }

  onBlackSpriteClick(): void {
    if (this._isClick_black) this.close();
  }

  // ---- Its life ---------------------------------------------------------------------------------------------------------

  override resize(width: number, height: number, relayout = true): void {
    super.resize(width, height);
    if (!relayout) return;
    if (this._view) {
      endEntrance(this._view);
      this.layout();
    } else if (this._key >= 0) this.drawBlack();
    this._loadEffect?.fit();
  }

  /** Shows the page, or what tells that it loads. A view of the opener's page may be given, which makes room meanwhile. */
  open(key: number, previous?: Node): void {
    this._key = key;
    this._prev_View = previous;
    this.isOpened = true;
    if (this._needsData && !this._onOpenFunc) return this.end();
    this.drawBlack();
    logl('Page open:', key);
    this.playSound('btnClick');
    let loaded = false;
    this.load(() => {
      loaded = true;
      this.onLoaded();
    });
    if (!loaded && key !== PageDef.LOADING) this._loadEffect = new LoadEffect(this);
  }

  /** Does nothing while the page loads. */
  close(): void {
    if (!this._view || !this.isOpened) return;
    if (this.opening) this.closeNext = true;
    else this.end();
  }

  /** Ends it in any state. One that still loads has never opened, so its opener hears nothing. */
  cancel(): void {
    if (this._view) return Page.prototype.close.call(this);
    if (!this.isOpened) return;
    this.isOpened = false;
    this.scope.end();
    this.dispose();
  }

  /** Runs a function once all is there that the page shows, which may be at once. */
  protected load(ready: () => void): void {
    this._assetsLoader.load([...this._asset, ...(this.scene ? groundsOf(this.scene) : [])], ready);
  }

  override dispose(): void {
    this._loadEffect?.destroy();
    this._view?.destroy();
    super.dispose();
  }

  override destroy(): void {
    this.scope.clock.clear(this);
    this._assetsLoader.clear();
    super.destroy();
  }

  private onLoaded(): void {
    this.opening = true;
    this.uncovered();
    try {
      logl('Page onLoaded1:', this._key);
      this.init();
      this.layout();
      this.onOpen();
      this.settle();
    } catch (error) {
      // Half a page with a dark screen behind it would leave the player no way on.
      report(error);
      this.closeNext = true;
    }
    this.opening = false;
    if (this.closeNext) this.end();
  }

  private settle(): void {
    const view = this._view;
    if (view instanceof SceneView) {
      view.clickThrough = this._mouseThrough;
      view.drawCache = !this._noKey.includes(this._key);
      view.centerX = 0;
      view.centerY = 0;
    }
    this._loadEffect?.destroy();
    this._loadEffect = undefined;
  }

  private end(): void {
    this.playSound('close');
    if (this._view) endEntrance(this._view);
    this.scope.end();
    if (this._prev_View?.parent) this._prev_View.parent.visible = true;
    this._prev_View = undefined;
    this.clearEffectRecherge();
    this.clearGuideEffect();
    this.clearQuestGuid();
    this.isOpened = false;
    this._onCloseFunc?.(this);
    // Whoever heard of it may have left the game, and taken all pages along.
    if (this.destroyed) return;
    const { _view: view, veil } = this;
    // For everybody else it is gone.
    this.noInput = true;
    if (this.covers) return this.stay(() => this.dispose());
    if (!view?.visible || !veil?.share || !this.visible) return this.dispose();
    // A dialog that was seen is seen to go. Its dark stays for the page that follows.
    fadeOut(view, this._isTweenOpen, () => (view.visible = false));
    this.stay(() => veil.lift(() => this.dispose()));
  }

  /** Waits until the page that follows has a picture, lest the town flashes up between the two. */
  protected stay(go: () => void): void {
    const { clock } = this.scope;
    clock.frame(this, () => {
      const pages = this.parent?.parent?.children.flatMap((layer) => layer.children) ?? [];
      // Whoever pages quickly leaves several behind; only the uppermost is still to be seen.
      if (this.renderable && pages.some((page) => page instanceof Page && page.isOpened && !page._view)) return;
      clock.clear(this);
      go();
    });
  }

  private playSound(name: 'btnClick' | 'close'): void {
    if (this._isPlayOCSound) this._app.playTap(name);
  }

  // ---- The view and what lies behind it ---------------------------------------------------------------------------------

  /** Its view; there from `init` on. */
  get view(): View {
    return this._view!;
  }

  /** Builds the view by its name, once; or takes a node that is to be the view. */
  createView<Name extends keyof Views>(name: Name): Views[Name];
  createView<Ready extends Node>(view: Ready): Ready;
  createView(view: keyof Views | Node): Node {
    // By way of unknown: the compiler would compare every view of the game.
    this._view ??= (typeof view === 'object' ? view : (createView(view) as unknown as Node)) as View;
    return this._view;
  }

  /** @public */
  setMouseThrough(through: boolean): void {
    this._mouseThrough = through;
    if (this._view) this._view.clickThrough = through;
  }

  get isModal(): boolean {
    return this._isModal;
  }

  set isModal(value: boolean) {
    this._isModal = value;
    this.clearBlack();
  }

  get blackSpriteAlpha(): number {
    return this._blackSpriteAlpha;
  }

  set blackSpriteAlpha(value: number) {
    this._blackSpriteAlpha = value;
    if (this.veil) this.veil.dark = value;
  }

  /** Whether nothing shows of what lies beneath it: the ground of its view stands in its place and fills the screen. */
  get covers(): boolean {
    const view = this._view;
    if (!view?.visible || view.alpha < 1 || !this.visible) return false;
    const { y, scaleY } = view;
    // These files have no transparent parts. What a wide screen shows beside the view has a border over it.
    const fills = (part: Node): boolean =>
      part instanceof Picture &&
      part.skin.endsWith('.jpg') &&
      part.visible &&
      part.alpha === 1 &&
      part.sourceWidth > 0 &&
      part.x <= 0 &&
      part.x + part.width >= view.width &&
      y + part.y * scaleY <= STRIP &&
      y + (part.y + part.height) * scaleY >= this._clientHeight - STRIP;
    return (view.children as Node[]).some(fills);
  }

  /** Darkens what lies behind it, if it may, where so much light comes through the pages above. The result is what comes through this one as well. */
  dim(light: number, may: boolean): number {
    return this.veil?.dim(light, may && !!this._view && this.visible) ?? light;
  }

  clearBlack(): void {
    this.veil?.destroy();
    this.veil = undefined;
  }

  private drawBlack(): void {
    if (!this._isModal) return;
    if (!this.veil) {
      this.veil = this.addChildAt(new Veil(this._blackSpriteAlpha), 0);
      this.veil.on('click', () => this.onBlackSpriteClick());
    }
    this.veil.cover(this._clientWidth, this._clientHeight);
  }

  // ---- Pointing at controls ---------------------------------------------------------------------------------------------

  /** Lets the hand of the tutorial point at a control. */
  addGuideEffect(control: Node): void {
    if (this._guideEffect?.control === control) return;
    this.clearGuideEffect();
    if (this._view) this._guideEffect = new PointingHand(this._app, this._view, control);
  }

  clearGuideEffect(): void {
    this._guideEffect?.destroy();
    this._guideEffect = undefined;
  }

  /** Lets the hand of the main quest point at a control, and no other one. */
  addQuestGuid(control: Node): void {
    this.clearQuestGuid();
    this.clearGuideEffect();
    if (this._view) this._quest_guid = new PointingHand(this._app, this._view, control);
  }

  /** Something is pointed at, and the player has not tapped anything since. */
  get hasQuestGuid(): boolean {
    return this._quest_guid !== undefined;
  }

  clearQuestGuid(): void {
    this._quest_guid?.destroy();
    this._quest_guid = undefined;
  }

  // ---- Somebody who speaks, something that glows ------------------------------------------------------------------------

  setAvaID(star: number): void {
    this._avaID = star;
  }

  /** @public */
  setAvaScale(scale: number): void {
    this._avaScale = scale;
  }

  /** Lets a recharge button glow. A page has one glow. */
  addEffectRecherge(button: Node, x = 0, y = 0): void {
    if (this._effectRechargeBtn) return;
    const place = { x: button.anchorX === 0.5 ? button.width / 2 : x, y: button.anchorY === 0.5 ? button.height / 2 : y };
    this._effectRechargeBtn = button.addChild(Object.assign(new AnimationFrame(EffectMgr.EFFECT_RECHARGE_BTN, true), place, { blendMode: 'add' }));
    this._effectRechargeBtn.play(true);
  }

  clearEffectRecherge(): void {
    this._effectRechargeBtn?.destroy();
    this._effectRechargeBtn = undefined;
  }
}
