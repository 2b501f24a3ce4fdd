import {
  Bounds,
  ExtensionType,
  extensions,
  Matrix,
  type Container,
  type Effect,
  type Instruction,
  type InstructionSet,
  type RenderTarget,
  type WebGLRenderer,
} from 'pixi.js';
import type { Node } from './Node';

// Lists are everywhere, so cutting off what lies beyond an edge must cost next to nothing. The graphics card can confine drawing
// to a rectangle of pixels; that needs neither a mask's own drawing nor a node for it. A turned node is cut along the screen's axes.

/** A rectangle in a node's own coordinates. */
export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Cuts off what a node holds beyond an area, or beyond its own edges. */
export class Clip implements Effect {
  /** @internal */
  readonly pipe = 'clip';
  /** @internal */
  readonly priority = 0;

  constructor(
    private readonly node: Node,
    private readonly fixed?: Area,
  ) {}

  get area(): Area {
    return this.fixed ?? this.node.shownArea;
  }

  /** @internal */
  addBounds(bounds: Bounds): void {
    bounds.addBoundsMask(this.boundsBy(this.node.worldTransform));
  }

  /** @internal */
  addLocalBounds(bounds: Bounds, root: Container): void {
    bounds.addBoundsMask(this.boundsBy(this.node.matrixTo(root as Node)));
  }

  destroy(): void {}

  private boundsBy(matrix: Matrix): Bounds {
    const { x, y, width, height } = this.area;
    const bounds = new Bounds();
    bounds.addFrame(x, y, x + width, y + height, matrix);
    return bounds;
  }
}

interface ClipInstruction extends Instruction {
  /** Null where the clip ends. */
  clip: Clip | null;
  node: Node;
}

/** Pixels of the surface that is drawn on: x, y, width, height, from its lower left corner. */
type Pixels = [number, number, number, number];

class ClipPipe {
  static readonly extension = { type: [ExtensionType.WebGLPipes], name: 'clip' };

  /** The clips around what is being drawn, each with the surface that it belongs to. */
  private clips: { surface: RenderTarget; pixels: Pixels }[] = [];

  constructor(private readonly renderer: WebGLRenderer) {
    // A filter inside a clip first draws on a surface of its own, to which the clip does not apply.
    const { renderTarget } = renderer;
    const bind = renderTarget.bind;
    renderTarget.bind = (...options: unknown[]) => {
      renderer.gl.disable(renderer.gl.SCISSOR_TEST);
      const bound = bind.apply(renderTarget, options as Parameters<typeof bind>);
      this.apply();
      return bound;
    };
    renderer.runners.prerender.add(this);
  }

  /** Forgets what a drawing that failed has left. */
  prerender(): void {
    this.clips = [];
  }

  push(clip: Clip, node: Node, instructions: InstructionSet): void {
    this.add(clip, node, instructions);
  }

  pop(_clip: Clip, node: Node, instructions: InstructionSet): void {
    this.add(null, node, instructions);
  }

  execute({ clip, node }: ClipInstruction): void {
    if (clip) {
      const surface = this.renderer.renderTarget.renderTarget;
      const around = this.clips.at(-1);
      const pixels = this.pixelsOf(clip.area, node);
      this.clips.push({ surface, pixels: around?.surface === surface ? overlap(pixels, around.pixels) : pixels });
    } else {
      this.clips.pop();
    }
    this.apply();
  }

  destroy(): void {}

  private add(clip: Clip | null, node: Node, instructions: InstructionSet): void {
    this.renderer.renderPipes.batch.break(instructions);
    instructions.add({ renderPipeId: 'clip', canBundle: false, clip, node } as ClipInstruction);
  }

  private apply(): void {
    const { gl, renderTarget } = this.renderer;
    const clip = this.clips.at(-1);
    if (clip?.surface !== renderTarget.renderTarget) return gl.disable(gl.SCISSOR_TEST);
    gl.enable(gl.SCISSOR_TEST);
    gl.scissor(...clip.pixels);
  }

  private pixelsOf({ x, y, width, height }: Area, node: Node): Pixels {
    const { globalUniforms, renderTarget } = this.renderer;
    const { uProjectionMatrix, uWorldTransformMatrix } = globalUniforms.uniformGroup.uniforms as Record<string, Matrix>;
    const toSurface = new Matrix().copyFrom(uProjectionMatrix).append(uWorldTransformMatrix);
    if (!node.renderGroup) toSurface.append(node.relativeGroupTransform);
    const corners = [
      [x, y],
      [x + width, y],
      [x, y + height],
      [x + width, y + height],
    ].map(([x, y]) => toSurface.apply({ x, y }));
    const { viewport } = renderTarget;
    const across = corners.map((corner) => Math.round(viewport.x + ((corner.x + 1) / 2) * viewport.width));
    const up = corners.map((corner) => Math.round(viewport.y + ((corner.y + 1) / 2) * viewport.height));
    const [left, bottom] = [Math.min(...across), Math.min(...up)];
    return [left, bottom, Math.max(...across) - left, Math.max(...up) - bottom];
  }
}
extensions.add(ClipPipe);

function overlap([x, y, width, height]: Pixels, [otherX, otherY, otherWidth, otherHeight]: Pixels): Pixels {
  const left = Math.max(x, otherX);
  const bottom = Math.max(y, otherY);
  return [left, bottom, Math.max(0, Math.min(x + width, otherX + otherWidth) - left), Math.max(0, Math.min(y + height, otherY + otherHeight) - bottom)];
}
