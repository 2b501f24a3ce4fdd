import {
  BatcherPipe,
  colorBitGl,
  compileHighShaderGlProgram,
  DefaultBatcher,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  roundPixelsBitGl,
  Shader,
  type BatchableElement,
  type BatcherOptions,
  type Renderer,
} from 'pixi.js';
import type { Node } from './Node';

// Grey controls are common, a filter for each costs a pass over the screen. So grey pictures and letters go through a batch of
// their own, whose shader is the ordinary one with a last line that takes the colour out.

/** How many grey nodes lie around what is being collected at this moment. */
let depth = 0;

const greyBit = {
  name: 'grey-bit',
  fragment: { end: /* glsl */ `finalColor.rgb = vec3(dot(finalColor.rgb, vec3(0.3086, 0.6094, 0.0820)));` },
};

class GreyBatcher extends DefaultBatcher {
  static override readonly extension = { type: [ExtensionType.Batcher], name: 'grey' } as never;

  constructor(options: BatcherOptions) {
    super(options);
    const { maxTextures } = options;
    this.name = 'grey' as never;
    this.shader = greyShader ??= new Shader({
      glProgram: compileHighShaderGlProgram({ name: 'grey-batch', bits: [colorBitGl, generateTextureBatchBitGl(maxTextures), roundPixelsBitGl, greyBit] }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(maxTextures) },
    });
  }
}
let greyShader: Shader | null = null;
extensions.add(GreyBatcher);

/** Lets a renderer draw grey nodes. */
export function drawGrey(renderer: Renderer): void {
  const pipe = renderer.renderPipes.batch as BatcherPipe;
  const add = pipe.addToBatch;
  pipe.addToBatch = function (element: BatchableElement, instructions) {
    element.batcherName = depth > 0 ? 'grey' : 'default';
    add.call(this, element, instructions);
  };
}

/** Collects a node as grey, with everything in it. */
export function collectGrey(collect: () => void): void {
  depth++;
  try {
    collect();
  } finally {
    depth--;
  }
}

/** Has what changed its colour collected anew. */
export function greyChanged(node: Node): void {
  const visit = (at: Node) => {
    if (at.renderGroup) at.renderGroup.structureDidChange = true;
    for (const child of at.children) visit(child as Node);
  };
  if (node.parentRenderGroup) node.parentRenderGroup.structureDidChange = true;
  visit(node);
}
