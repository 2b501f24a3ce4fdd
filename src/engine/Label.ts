import type { InstructionSet, Renderer, RenderLayer } from 'pixi.js';
import type { Piece } from './text/lines';
import type { Look } from './text/look';
import { TextBox } from './text/TextBox';

/** A plain text. It may hold other nodes; a label that is its first child is its shadow and lies behind its letters. */
export class Label extends TextBox {
  constructor(text: string | number = '') {
    super();
    this.text = text;
  }

  protected override piecesOf(text: string, look: Look): Piece[] {
    return [{ text, look }];
  }

  /** @internal */
  override collectRenderablesSimple(instructions: InstructionSet, renderer: Renderer, layer: RenderLayer | null): void {
    const shadow = this.children[0];
    if (!(shadow instanceof Label)) return super.collectRenderablesSimple(instructions, renderer, layer);
    shadow.collectRenderables(instructions, renderer, layer!);
    shadow.includeInBuild = false;
    super.collectRenderablesSimple(instructions, renderer, layer);
    shadow.includeInBuild = true;
  }
}
