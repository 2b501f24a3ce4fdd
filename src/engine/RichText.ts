import { tell } from './ControlEvents';
import { Node } from './Node';
import { Picture } from './Picture';
import { MIDDLE, type Piece } from './text/lines';
import type { Look } from './text/look';
import { readMarkup } from './text/markup';
import { TextBox } from './text/TextBox';

/** How far beside a link a finger may tap. */
const REACH = 8;

/**
 * A text with colours, sizes, pictures and links, written with a few tags: span, font, a, img, b, i, u, br.
 * A tap on a link is told as "link".
 */
export class RichText extends TextBox {
  /** Pictures and the places of links, where they lie in the text. */
  private parts: { node: Node; x: number; y: number }[] = [];

  constructor(text = '') {
    super();
    this.text = text;
  }

  /** The size of what it shows, whatever size it has itself. */
  get contentWidth(): number {
    return this.textWidth;
  }

  get contentHeight(): number {
    return this.textHeight;
  }

  protected override piecesOf(text: string, look: Look): Piece[] {
    return readMarkup(text, look);
  }

  protected override refresh(): void {
    for (const { node } of this.parts) node.destroy();
    this.parts = [];
    super.refresh();
    for (const { x, y, width, look, link, picture } of this.block.placed) {
      const middle = y - look.size * MIDDLE;
      const high = picture?.height ?? look.size;
      if (picture) this.add(Object.assign(new Picture(picture.skin), { width, height: high }), x, middle - high / 2);
      if (link === undefined) continue;
      const area = this.add(Object.assign(new Node(), { width: width + 2 * REACH, height: high + 2 * REACH }), x - REACH, middle - high / 2 - REACH);
      area.on('click', () => tell(this, 'link', link));
    }
    this.place();
  }

  protected override place(): void {
    super.place();
    for (const { node, x, y } of this.parts) node.moveTo(Math.round(this.blockAt.x + x), Math.round(this.blockAt.y + y));
  }

  private add(node: Node, x: number, y: number): Node {
    this.parts.push({ node, x, y });
    return this.addChild(node);
  }
}
