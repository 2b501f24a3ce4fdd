import { ExtensionType, extensions, Geometry, State, type Instruction, type InstructionSet, type WebGLRenderer } from 'pixi.js';
import type { LoadedPicture } from './assets/Pictures';
import { Node } from './Node';
import { runtime } from './runtime';
import { shaderFor, UIShader, type PictureShader, type Program } from './shaders';

/** The corners of every quad: where it lies, and what of the picture is there. */
let quad: Geometry | undefined;
const quadOf = (): Geometry =>
  (quad ??= new Geometry({
    attributes: { place: new Float32Array([-1, 1, 1, 1, 1, -1, -1, -1]), corner: new Float32Array([0, 0, 1, 0, 1, 1, 0, 1]) },
    indexBuffer: new Uint32Array([0, 1, 2, 0, 2, 3]),
  }));

/** Draws sprites with programs of their own, one after the other. */
class QuadPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'quad' };
  private readonly state = State.for2d();

  constructor(private readonly renderer: WebGLRenderer) {}

  validateRenderable(): boolean {
    return false;
  }

  addRenderable(sprite: CSprite, instructions: InstructionSet): void {
    this.renderer.renderPipes.batch.break(instructions);
    instructions.add(sprite as unknown as Instruction);
  }

  updateRenderable(): void {}

  execute(sprite: CSprite): void {
    const { drawn } = sprite;
    if (!drawn || !sprite.isRenderable) return;
    sprite.update(drawn.values);
    this.state.blendMode = sprite.groupBlendMode;
    this.renderer.encoder.draw({ geometry: quadOf(), shader: drawn.shader, state: this.state });
  }

  destroy(): void {}
}
extensions.add(QuadPipe);

const DEGREE = Math.PI / 180;

/** A picture that the graphics card draws by a program. It lies right on the screen itself, not within what is drawn apart, for a filter. */
export class CSprite extends Node {
  /** @internal */
  override renderPipeId = 'quad';
  /** @internal */
  override batched = false;
  /** @internal The program at work, once the picture is there. */
  drawn: PictureShader | null = null;

  private shown: LoadedPicture | null = null;

  constructor(picture = '', program: Program = UIShader) {
    super();
    // Its program may draw something else each time.
    runtime.clock.frame(this, () => this.drawAnew());
    const found = picture ? runtime.pictures.get(picture) : null;
    if (found instanceof Promise) void found.then((loaded) => this.destroyed || this.show(loaded, program));
    else this.show(found, program);
  }

  private show(picture: LoadedPicture | null, program: Program): void {
    if (!picture) return;
    runtime.pictures.hold(picture);
    this.shown = picture;
    const { texture } = picture;
    const { x0, y0, x2, y2 } = texture.uvs;
    this.drawn = shaderFor(program, texture.source);
    this.drawn.values.UV.set([x0, y0, x2, y2]);
    if (!this.width) this.setSize(texture.width, texture.height);
    this.onViewUpdate();
  }

  /** @internal Tells the program where it lies on the stage; what moves goes on here, too. */
  update(values: PictureShader['values']): void {
    const parent = this.parent as Node;
    const { width, height } = rootOf(parent);
    const { a, b, c, d } = parent.matrixTo();
    const across = (this.width * this.scaleX * Math.hypot(a, b)) / width;
    const up = (this.height * this.scaleY * Math.hypot(c, d)) / height;
    const { x, y } = parent.toStage(this.position);
    values.v_size.set([across, up]);
    values.pos.set([(2 * x) / width - 1 + (0.5 - this.anchorX) * 2 * across, 1 - (2 * y) / height + (this.anchorY - 0.5) * 2 * up]);
    values.pivot.set([this.anchorX, this.anchorY]);
    Object.assign(values, { angle: 2 * Math.PI - this.angle * DEGREE, v_alpha: this.groupAlpha, aspect_ratio: height / width });
  }

  override destroy(): void {
    runtime.clock.clear(this);
    runtime.pictures.release(this.shown);
    this.drawn?.shader.destroy();
    this.drawn = this.shown = null;
    super.destroy();
  }
}

const rootOf = (node: Node): Node => (node.isStage || !node.parent ? node : rootOf(node.parent as Node));
