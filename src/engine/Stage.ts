import {
  AlphaMask,
  BufferImageSource,
  CanvasSource,
  ColorMask,
  extensions,
  GlLimitsSystem,
  GlStateSystem,
  ImageSource,
  StencilMask,
  WebGLRenderer,
  type Renderer,
} from 'pixi.js';
import type { Clock } from '../base/Clock';
import { differs } from './differs';
import { drawGrey } from './grey';
import { Input } from './Input';
import { Node } from './Node';
import { runtime } from './runtime';

// The parts of the renderer that the game draws with; the rest of the library stays out of the program.
extensions.add(AlphaMask, ColorMask, StencilMask, ImageSource, CanvasSource, BufferImageSource);

/** Pictures that are drawn in one go come from so many textures at most: each pixel looks through them, and with eight a frame takes a seventh longer. */
const TEXTURES = 4;
const { contextChange } = GlLimitsSystem.prototype;
GlLimitsSystem.prototype.contextChange = function () {
  contextChange.call(this);
  this.maxBatchableTextures = Math.min(this.maxBatchableTextures, TEXTURES);
};

/** The library paints black with the blend mode "none". Here it puts a picture over whatever lies below, without a look at that. */
interface Blending {
  blendModesMap: { none: number[] };
  contextChange(gl: WebGLRenderingContext): void;
}
const blending = GlStateSystem.prototype as unknown as Blending;
const { contextChange: startBlending } = blending;
blending.contextChange = function (gl) {
  startBlending.call(this, gl);
  this.blendModesMap.none = [gl.ONE, gl.ZERO];
};

/** Phones of so many gigabytes, or fewer, get no more than two pixels for each of the page's. Many don't say how many they have; those count as small. */
const SMALL_MEMORY = 4;
const isSmall = (): boolean => {
  const { maxTouchPoints, deviceMemory } = navigator as Navigator & { deviceMemory?: number };
  return deviceMemory ? deviceMemory <= SMALL_MEMORY : maxTouchPoints > 0;
};

export interface StageOptions {
  /** The element that the stage fills. */
  host: HTMLElement;
  /** The clock that everything on it lives by; the page's own unless a test brings one. */
  clock?: Clock;
  /** Whether the browser's frames drive it; a test steps by hand instead. */
  driven?: boolean;
  /** Colour where nothing is drawn. */
  background?: string;
  /** The area that always fits, in design pixels. */
  design?: [width: number, height: number];
}

/**
 * The root of all nodes, filling an element of the page. It measures in design pixels: the design area always fits,
 * and one of its sides is longer when the element has another shape.
 */
export class Stage extends Node {
  /** The longest pause that play makes up for, in milliseconds; after a longer one it goes on from where it was. */
  static readonly LONGEST_STEP = 250;

  readonly input: Input;
  readonly clock: Clock;
  readonly canvas: HTMLCanvasElement;
  private frameRequest = 0;
  private lastFrame = 0;
  /** What the canvas shows is the last drawing. */
  private drawn = false;
  private readonly watch: ResizeObserver;
  private readonly undo: (() => void)[] = [];

  static async create(options: StageOptions): Promise<Stage> {
    const renderer = new WebGLRenderer();
    await renderer.init({
      // With a size that changes later the drawing surface would be made twice.
      ...measure(options),
      backgroundColor: options.background ?? '#1e1e1e',
      antialias: true,
      skipExtensionImports: true,
    });
    return new Stage(renderer as Renderer, options);
  }

  private constructor(
    /** @internal */
    readonly renderer: Renderer,
    private readonly options: StageOptions,
  ) {
    super();
    this.clock = runtime.clock = options.clock ?? runtime.clock;
    this.canvas = renderer.canvas as HTMLCanvasElement;
    this.canvas.style.cssText = 'display:block;width:100%;height:100%;touch-action:none;user-select:none;-webkit-user-select:none;outline:none';
    options.host.append(this.canvas);
    drawGrey(renderer);
    this.input = new Input(this, this.clock);
    this.listen();
    this.watch = new ResizeObserver(() => this.fit());
    this.watch.observe(options.host);
    this.fit();
    if (options.driven !== false) this.frameRequest = requestAnimationFrame(this.frame);
  }

  /** Device pixels of one design pixel. */
  get density(): number {
    return this.renderer.resolution;
  }

  /** Whether the graphics memory was taken away and nothing can be drawn until it is back. */
  get dark(): boolean {
    return (this.renderer as WebGLRenderer).gl.isContextLost();
  }

  override get isStage(): boolean {
    return true;
  }

  override get onStage(): boolean {
    return true;
  }

  /** Lets time pass and draws, as one frame of the browser does. */
  step(elapsed: number): void {
    this.clock.advance(elapsed);
    this.draw();
  }

  draw(): void {
    this.renderer.render(this);
    this.drawn = true;
  }

  /** Whether a frame would look different from the last one. */
  get isStale(): boolean {
    return !this.drawn || differs(this);
  }

  /** Sizes the drawing to the element, once it changed; the stage tells with "resize". */
  fit(): void {
    const size = measure(this.options);
    if (!size) return;
    const { width, height, resolution } = size;
    this.renderer.resize(width, height, resolution);
    this.drawn = false;
    if (width === this.width && height === this.height) return;
    this.setSize(width, height);
    this.emit('resize' as never);
    this.draw();
  }

  override destroy(): void {
    cancelAnimationFrame(this.frameRequest);
    this.watch.disconnect();
    for (const undo of this.undo) undo();
    super.destroy();
    this.renderer.destroy({ removeView: true });
  }

  private readonly frame = (at: number) => {
    this.frameRequest = requestAnimationFrame(this.frame);
    const elapsed = this.lastFrame ? at - this.lastFrame : 0;
    this.lastFrame = at;
    this.clock.advance(Math.min(elapsed, Stage.LONGEST_STEP), Date.now());
    // A page at rest costs a phone nothing.
    if (this.isStale) this.draw();
  };

  private listen(): void {
    const listen = <Type extends keyof WindowEventMap>(target: EventTarget, type: Type, act: (event: WindowEventMap[Type]) => void) => {
      target.addEventListener(type, act as EventListener, { passive: false });
      this.undo.push(() => target.removeEventListener(type, act as EventListener));
    };
    const place = (event: PointerEvent): [id: number, x: number, y: number, time: number] => {
      const box = this.canvas.getBoundingClientRect();
      const x = ((event.clientX - box.left) * this.width) / box.width;
      const y = ((event.clientY - box.top) * this.height) / box.height;
      return [event.pointerId, x, y, event.timeStamp];
    };
    listen(this.canvas, 'pointerdown', (event) => {
      if (event.button > 0) return;
      // What the finger does next is told here, also outside the canvas.
      if (event.isTrusted) this.canvas.setPointerCapture(event.pointerId);
      this.input.press(...place(event));
    });
    listen(this.canvas, 'pointermove', (event) => this.input.move(...place(event)));
    listen(this.canvas, 'pointerup', (event) => event.button <= 0 && this.input.release(...place(event)));
    listen(this.canvas, 'pointercancel', (event) => this.input.cancel(event.pointerId));
    listen(this.canvas, 'pointerleave', (event) => this.input.leave(event.pointerId));
    listen(this.canvas, 'contextmenu', (event) => event.preventDefault());
    listen(window, 'blur', () => this.input.cancelAll());
    // A browser may have thrown away what the canvas showed, with the page or with the graphics memory.
    const forget = (): void => void (this.drawn = false);
    listen(window, 'pageshow', forget);
    listen(window, 'visibilitychange' as never, forget);
    listen(this.canvas, 'webglcontextrestored' as never, forget);
    listen(this.canvas, 'wheel', (event) => {
      event.preventDefault();
      const [, x, y] = place(event as unknown as PointerEvent);
      this.input.wheel(x, y, event.deltaX, event.deltaY);
    });
  }
}

/** The element's size in design pixels, and device pixels of each; nothing while it has none. */
function measure({ host, design: [designWidth, designHeight] = [720, 1280] }: StageOptions): { width: number; height: number; resolution: number } | undefined {
  const { width, height } = host.getBoundingClientRect();
  if (!width || !height) return undefined;
  const scale = Math.min(width / designWidth, height / designHeight);
  const pixels = Math.min(globalThis.devicePixelRatio || 1, isSmall() ? 2 : Infinity);
  return { width: Math.round(width / scale), height: Math.round(height / scale), resolution: scale * pixels };
}
