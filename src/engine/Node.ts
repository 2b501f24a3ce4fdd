import { Matrix, Point, ViewContainer, type DestroyOptions, type InstructionSet, type PointData, type Renderer, type RenderLayer } from 'pixi.js';
import type { PointerEvents } from './Input';
import { Clip, type Area } from './clip';
import { collectGrey, greyChanged } from './grey';

/** A rectangle to be hit in place of the node's own, in its coordinates. */
export interface HitArea {
  contains(x: number, y: number): boolean;
}

/** The renderer's word for a node that shows, with all that it lies in. */
const SHOWN = 0b111;

const DEGREE = Math.PI / 180;

/** Where a node keeps its centre, counted from the centre of its parent. */
type Offset = number | null;

/**
 * Everything on the stage: a place, a laid-out size, children drawn above it.
 * Its size is what the layout says and never the bounds of what it holds; x and y are where its anchor lies in the parent.
 */
export class Node extends ViewContainer {
  /** @internal A plain node draws nothing of its own. */
  override renderPipeId = '';
  /** @internal */
  batched = true;

  /** Where touches hit it; its laid-out rectangle when null. */
  override hitArea: HitArea | null = null;
  /** Its own rectangle lets touches through to what lies behind; its children take theirs. */
  clickThrough = false;
  /** Neither it nor its children take touches; what lies behind them does. */
  noInput = false;
  /** It stops touches even when nobody listens to them: a panel over a page that closes with a tap. */
  solid = false;

  private wide = 0;
  private high = 0;
  private anchorAcross = 0;
  private anchorDown = 0;
  private fromCenterX: Offset = null;
  private fromCenterY: Offset = null;
  /** Where the part of it begins that shows. */
  private scrolledX = 0;
  private scrolledY = 0;
  private clipEffect: Clip | null = null;
  private isDisabled = false;
  private isGrey = false;

  constructor() {
    super({});
    this.allowChildren = true;
    this.on('added', this.keepCentred, this);
  }

  // ---- Size and place ---------------------------------------------------------------------------------------------------

  override get width(): number {
    return this.wide;
  }

  override set width(value: number) {
    if (value !== this.wide) this.setSize(value, this.high);
  }

  override get height(): number {
    return this.high;
  }

  override set height(value: number) {
    if (value !== this.high) this.setSize(this.wide, value);
  }

  override getSize(): { width: number; height: number } {
    return { width: this.width, height: this.height };
  }

  override setSize(width: number | { width: number; height?: number }, height?: number): void {
    if (typeof width === 'object') return this.setSize(width.width, width.height);
    this.wide = width;
    this.high = height ?? width;
    this.sizeChanged();
  }

  /** Runs after the size changed, also when it follows a picture or a text. */
  protected sizeChanged(): void {
    if (this.clipEffect) this.drawAnew();
    this.placeAnchor();
    this.keepCentred();
    for (const child of this.children) if (child instanceof Node) child.keepCentred();
  }

  /** 0 left, 0.5 middle, 1 right: the point that lies at x, and around which it turns, grows and mirrors. */
  get anchorX(): number {
    return this.anchorAcross;
  }

  set anchorX(value: number) {
    this.anchorAcross = value;
    this.placeAnchor();
  }

  get anchorY(): number {
    return this.anchorDown;
  }

  set anchorY(value: number) {
    this.anchorDown = value;
    this.placeAnchor();
  }

  /** Below 0 it is mirrored. */
  get scaleX(): number {
    return this.scale.x;
  }

  set scaleX(value: number) {
    this.scale.x = value;
    this.keepCentred();
  }

  get scaleY(): number {
    return this.scale.y;
  }

  set scaleY(value: number) {
    this.scale.y = value;
    this.keepCentred();
  }

  /** Both scales at once. */
  setScale(value: number): void {
    this.scaleX = value;
    this.scaleY = value;
  }

  /** Degrees by which its vertical lines lean. */
  get skewX(): number {
    return this.skew.x / DEGREE;
  }

  set skewX(value: number) {
    this.skew.x = value * DEGREE;
  }

  /** Degrees by which its horizontal lines lean. */
  get skewY(): number {
    return this.skew.y / DEGREE;
  }

  set skewY(value: number) {
    this.skew.y = value * DEGREE;
  }

  /** Keeps its centre so far from the parent's, whatever size both take; null lets x decide again. */
  get centerX(): Offset {
    return this.fromCenterX;
  }

  set centerX(value: Offset) {
    this.fromCenterX = value;
    this.keepCentred();
  }

  get centerY(): Offset {
    return this.fromCenterY;
  }

  set centerY(value: Offset) {
    this.fromCenterY = value;
    this.keepCentred();
  }

  moveTo(x: number, y: number): void {
    this.position.set(x, y);
  }

  private placeAnchor(): void {
    this.pivot.set(this.scrolledX + this.anchorAcross * this.width, this.scrolledY + this.anchorDown * this.height);
  }

  /** Rounded, because text on half pixels blurs. */
  private keepCentred(): void {
    const parent = this.parent;
    if (!parent || (this.fromCenterX === null && this.fromCenterY === null)) return;
    const { width, height } = parent;
    if (this.fromCenterX !== null) this.x = Math.round(width / 2 + this.fromCenterX + (this.anchorAcross - 0.5) * this.width * this.scaleX);
    if (this.fromCenterY !== null) this.y = Math.round(height / 2 + this.fromCenterY + (this.anchorDown - 0.5) * this.height * this.scaleY);
  }

  /** The part of its coordinates that it shows: its laid-out rectangle, moved by how far it has scrolled. */
  get shownArea(): Area {
    return { x: this.scrolledX, y: this.scrolledY, width: this.width, height: this.height };
  }

  /** Shows another part of its coordinates in the same place. */
  protected showFrom(x: number, y: number): void {
    this.scrolledX = x;
    this.scrolledY = y;
    this.placeAnchor();
  }

  // ---- Look -------------------------------------------------------------------------------------------------------------

  /** Whatever it holds is cut off at its edges, for the eye and for the finger. */
  get clipped(): boolean {
    return !!this.clipEffect;
  }

  set clipped(value: boolean) {
    if (value === !!this.clipEffect) return;
    if (this.clipEffect) this.removeEffect(this.clipEffect);
    this.clipEffect = value ? new Clip(this) : null;
    if (this.clipEffect) this.addEffect(this.clipEffect);
  }

  /** Grey, and taps on it do nothing; they don't reach what lies behind it either. */
  get disabled(): boolean {
    return this.isDisabled;
  }

  set disabled(value: boolean) {
    if (value === this.isDisabled) return;
    this.isDisabled = value;
    greyChanged(this);
  }

  /** Drawn without colour, with all it holds. */
  get grey(): boolean {
    return this.isGrey;
  }

  set grey(value: boolean) {
    if (value === this.isGrey) return;
    this.isGrey = value;
    greyChanged(this);
  }

  /** Keeps the drawing of what it holds apart from the rest of the page: for many nodes that move as one, or one that is drawn anew all the time. */
  get drawCache(): boolean {
    return this.isRenderGroup;
  }

  set drawCache(value: boolean) {
    if (value) this.enableRenderGroup();
    else this.disableRenderGroup();
  }

  /** @internal */
  override collectRenderablesSimple(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer | null): void {
    if (this.drawnGrey) collectGrey(() => super.collectRenderablesSimple(instructions, renderer, layer!));
    else super.collectRenderablesSimple(instructions, renderer, layer!);
  }

  /** A node that is collected by itself, apart from its parents, has to ask them. */
  private get drawnGrey(): boolean {
    if (this.isGrey || this.isDisabled) return true;
    return !!this.renderGroup && ((this.parent as Node | null)?.drawnGrey ?? false);
  }

  /** Whether the last frame showed it, and nothing that it lies in was hidden or covered. What nobody sees stands still. */
  get isShown(): boolean {
    if (this.globalDisplayStatus !== SHOWN) return false;
    // Within what is drawn apart, the renderer counts anew.
    const apart = this.parentRenderGroup?.root as Node | undefined;
    return !apart || apart.isShown;
  }

  /** Has the next frame drawn: for what looks different though no place, size or picture has changed. */
  drawAnew(): void {
    this._onUpdate();
  }

  // ---- The tree ---------------------------------------------------------------------------------------------------------

  /** True while it hangs on the stage, be it visible or not. */
  get onStage(): boolean {
    return (this.parent as Node | null)?.onStage ?? false;
  }

  removeSelf(): this {
    this.removeFromParent();
    return this;
  }

  /** Ends it and, unless told otherwise, its children. Their pictures stay loaded for others. */
  override destroy(options: DestroyOptions = { children: true }): void {
    if (!this.destroyed) super.destroy(options);
  }

  // ---- Points -----------------------------------------------------------------------------------------------------------

  /** A point of this node in the coordinates of its parent. */
  toParent(point: PointData): Point {
    this.updateLocalTransform();
    return this.localTransform.apply(point);
  }

  /** A point of the parent in the coordinates of this node. */
  fromParent(point: PointData): Point {
    this.updateLocalTransform();
    return this.localTransform.applyInverse(point);
  }

  /** A point of this node in the coordinates of the stage, or of an ancestor. It is right at once, before anything is drawn. */
  toStage(point: PointData, ancestor?: Node): Point {
    return this.matrixTo(ancestor).apply(point);
  }

  /** A point of the stage, or of an ancestor, in the coordinates of this node. */
  fromStage(point: PointData, ancestor?: Node): Point {
    return this.matrixTo(ancestor).applyInverse(point);
  }

  /** @internal */
  matrixTo(ancestor?: Node): Matrix {
    if (this === ancestor || this.isStage) return new Matrix();
    this.updateLocalTransform();
    const above = (this.parent as Node | null)?.matrixTo(ancestor) ?? new Matrix();
    return above.append(this.localTransform);
  }

  /** @internal True for the root of everything. */
  get isStage(): boolean {
    return false;
  }

  // ---- Touches ----------------------------------------------------------------------------------------------------------

  /** Whether a tap on it, or on anything in it, can be meant for it: it didn't come under the finger just now. */
  get rests(): boolean {
    return true;
  }

  /** Whether a point, in its coordinates, lies on it. */
  hits(x: number, y: number): boolean {
    if (this.hitArea) return this.hitArea.contains(x, y);
    return x >= this.scrolledX && y >= this.scrolledY && x < this.scrolledX + this.width && y < this.scrolledY + this.height;
  }

  /** @internal */
  protected override updateBounds(): void {
    this._bounds.set(0, 0, this.width, this.height);
  }

  /** @internal What is hidden gets its place in the drawing when it shows. The renderer would look for the present one and fall over it. */
  override onViewUpdate(): void {
    if (this.globalDisplayStatus === SHOWN) return super.onViewUpdate();
    this._boundsDirty = true;
    this.didViewUpdate = true;
  }
}

export interface Node {
  on<Type extends keyof PointerEvents>(type: Type, listener: (event: PointerEvents[Type]) => void, context?: unknown): this;
  on(type: string | symbol, listener: (...data: never[]) => void, context?: unknown): this;
}
