import {
  extensions,
  Filter,
  FilterPipe,
  FilterSystem,
  GlProgram,
  Matrix,
  Rectangle,
  type Effect,
  type RenderSurface,
  type Sprite,
  type Texture,
} from 'pixi.js';
import { Clip, type Area } from './clip';
import type { Node } from './Node';

extensions.add(FilterSystem, FilterPipe);

/** How deep what a node holds fades out towards the edges of an area, in pixels. Beyond them nothing shows. */
export interface EdgeFades {
  /** In the node's coordinates; its own rectangle when absent. */
  area?: Area;
  top?: number;
  right?: number;
  bottom?: number;
  left?: number;
}

const vertex = /* glsl */ `
in vec2 aPosition;
out vec2 vTextureCoord;
out vec2 vPlace;

uniform highp vec4 uInputSize;
uniform highp vec4 uOutputFrame;
uniform highp vec4 uOutputTexture;
uniform mat3 uToNode;

void main() {
  vec2 position = aPosition * uOutputFrame.zw + uOutputFrame.xy;
  position = vec2(position.x * 2.0 / uOutputTexture.x - 1.0, (position.y * 2.0 / uOutputTexture.y - 1.0) * uOutputTexture.z);
  gl_Position = vec4(position, 0.0, 1.0);
  vTextureCoord = aPosition * (uOutputFrame.zw * uInputSize.zw);
  vPlace = (uToNode * vec3(vTextureCoord, 1.0)).xy;
}`;

const fragment = /* glsl */ `
in vec2 vTextureCoord;
in vec2 vPlace;
out vec4 finalColor;

uniform sampler2D uTexture;
uniform vec4 uArea;
uniform vec4 uDepth;

void main() {
  vec2 fromStart = vPlace - uArea.xy;
  vec2 fromEnd = uArea.xy + uArea.zw - vPlace;
  vec4 shown = clamp(vec4(fromStart, fromEnd) / uDepth, 0.0, 1.0);
  finalColor = texture(uTexture, vTextureCoord) * shown.x * shown.y * shown.z * shown.w;
}`;

/** Draws a node with fading edges, on its way from a surface of its own to the screen. */
class FadeFilter extends Filter {
  constructor(private readonly node: Node) {
    super({
      glProgram: GlProgram.from({ vertex, fragment, name: 'fade-edges' }),
      resources: {
        fade: {
          uToNode: { value: new Matrix(), type: 'mat3x3<f32>' },
          uArea: { value: new Float32Array(4), type: 'vec4<f32>' },
          uDepth: { value: new Float32Array(4), type: 'vec4<f32>' },
        },
      },
      resolution: 'inherit',
    });
  }

  set(area: Area, { left = 0, top = 0, right = 0, bottom = 0 }: EdgeFades): void {
    const { uniforms } = this.resources.fade;
    uniforms.uArea.set([area.x, area.y, area.width, area.height]);
    // A depth of almost nothing cuts off.
    uniforms.uDepth.set([left, top, right, bottom].map((depth) => Math.max(depth, 0.01)));
  }

  override apply(system: FilterSystem, input: Texture, output: RenderSurface, clear: boolean): void {
    const { worldTransform, renderGroup, parentRenderGroup } = this.node;
    // The library finds the coordinates of a picture; one of 1 × 1 pixels gives those of the node.
    const pixel = { worldTransform, renderGroup, parentRenderGroup, texture: { orig: { width: 1, height: 1 } }, anchor: { x: 0, y: 0 } };
    system.calculateSpriteMatrix(this.resources.fade.uniforms.uToNode, pixel as unknown as Sprite);
    system.applyFilter(this, input, output, clear);
  }
}

class Fade implements Effect {
  readonly pipe = 'filter';
  readonly priority = 1;
  readonly filters: [FadeFilter];
  readonly filterArea = new Rectangle();

  constructor(node: Node) {
    this.filters = [new FadeFilter(node)];
  }

  set(area: Area, fades: EdgeFades): void {
    this.filters[0].set(area, fades);
    Object.assign(this.filterArea, area);
  }

  destroy(): void {
    this.filters[0].destroy();
  }
}

const faded = new WeakMap<Node, Fade | Clip>();

/** Lets what a node holds fade out towards the edges of an area; null shows all of it again. */
export function fadeEdges(node: Node, fades: EdgeFades | null): void {
  const before = faded.get(node);
  const soft = !!fades && !!(fades.top || fades.right || fades.bottom || fades.left);
  let effect = soft && before instanceof Fade ? before : null;
  if (before && before !== effect) {
    node.removeEffect(before);
    faded.delete(node);
  }
  if (!fades) return;
  const area = fades.area ?? node.shownArea;
  // Without a fade it is cut off, which costs no drawing of its own.
  if (!soft) return void show(node, new Clip(node, area));
  effect ??= show(node, new Fade(node));
  effect.set(area, fades);
}

function show<Kind extends Fade | Clip>(node: Node, effect: Kind): Kind {
  faded.set(node, effect);
  node.addEffect(effect);
  return effect;
}
