import { Label } from '../../../engine/Label';
import { RichText } from '../../../engine/RichText';

type Size = [width: number, height: number];

/** A tag or the code of a sign. Whatever else stands between "<" and ">" is shown as it is. */
const MARKUP = /<[^]*>|&(nbsp|amp|lt|gt);/;

/** Labels that follow the size of their text. While a rich text lies over one, it takes the size of that. */
const lent = new WeakMap<Label, { width: boolean; height: boolean }>();

/** Puts texts with markup into labels: a rich text lies over the label and looks like it. */
export class TextFieldU {
  /** Shows a text, with or without markup; returns how large it is, or the size of its box. */
  static setHtmlText(field: Label | null | undefined, text: string | number | null, measure = true, wrap = true): Size | undefined {
    if (!(field instanceof Label)) return undefined;
    const words = `${text ?? ''}`;
    if (!MARKUP.test(words)) return setPlain(field, words, measure);
    const block = cover(field, words, { wordWrap: wrap && (field.wordWrap || true) });
    centre(field, block);
    return sizeOf(block, measure);
  }

  /** Lays a new rich text over a label, for whoever listens to its links or moves it. @public */
  static createHtmlText(field: Label | null | undefined, text = ''): RichText | undefined {
    if (!(field instanceof Label)) return undefined;
    clear(field);
    const block = openBlock(field, { wordWrap: field.wordWrap, valign: field.valign });
    block.text = text;
    return block;
  }

  /** Like setHtmlText, but also a plain text goes into the rich text. @public */
  static setHtmlEmName(field: Label | null | undefined, text: string | null, measure = true): Size | undefined {
    if (!(field instanceof Label)) return undefined;
    if (!text) return setPlain(field, '', measure);
    return sizeOf(cover(field, text, { wordWrap: field.wordWrap, valign: field.valign }), measure);
  }

  /** Gives a label a coloured copy of its text behind it, a little to the right and down. @public */
  static setTextShadow(label: Label, text: string, color = '#1adb76'): void {
    const shadow = TextFieldU.findText(label) ?? (text ? label.addChildAt(copyOf(label, color), 0) : undefined);
    if (shadow && text) shadow.text = text;
    else shadow?.destroy();
    label.text = text;
  }

  /** The rich text that lies over a label. */
  static findHtmlDiv(field: Label): RichText | undefined {
    return field.children.find((child) => child instanceof RichText);
  }

  /** The label inside a label: its shadow. */
  static findText(label: Label): Label | undefined {
    return label.children.find((child) => child instanceof Label);
  }
}

const styleOf = ({ color, stroke, strokeColor, fontSize, leading, bold, align }: Label) => ({ color, stroke, strokeColor, fontSize, leading, bold, align });
/** Without its text a label has the size that was given to it, or none. */
const ownSize = (field: Label) => ({ ...(field.width && { width: field.width }), ...(field.height && { height: field.height }) });
const sizeOf = (block: RichText, measure: boolean): Size => (measure ? [block.contentWidth, block.contentHeight] : [block.width, block.height]);

function copyOf(label: Label, color: string): Label {
  const { text, valign, wordWrap } = label;
  label.text = '';
  const copy = Object.assign(new Label(), styleOf(label), { valign, wordWrap, color, x: 2, y: 2 }, ownSize(label));
  label.text = text;
  return copy;
}

function setPlain(field: Label, text: string, measure: boolean): Size {
  const block = TextFieldU.findHtmlDiv(field);
  if (block) block.text = '';
  if (!text) block?.removeSelf();
  clear(field);
  field.text = text;
  return measure ? [field.textWidth + 8, field.textHeight + 5] : [field.width, field.height];
}

/** Shows a text in the rich text over a label, which is made if there is none. */
function cover(field: Label, text: string, more: Partial<RichText>): RichText {
  clear(field);
  const block = TextFieldU.findHtmlDiv(field) ?? openBlock(field, more);
  if (field.width) block.width = field.width;
  block.text = text;
  // A label without a size of its own would shrink to nothing, and no longer stay in the middle of its parent.
  lent.set(field, { width: !field.width, height: !field.height });
  if (!field.width) field.width = block.contentWidth;
  if (!field.height) field.height = block.contentHeight;
  return block;
}

function openBlock(field: Label, more: Partial<RichText>): RichText {
  return field.addChild(Object.assign(new RichText(), styleOf(field), { ground: field.ground }, more, ownSize(field)));
}

/** Takes a label's own text away, and the size that it had from a rich text. */
function clear(field: Label): void {
  const { width, height } = lent.get(field) ?? {};
  lent.delete(field);
  if (width) field.width = NaN;
  if (height) field.height = NaN;
  field.text = '';
}

function centre(field: Label, block: RichText): void {
  if (field.valign === 'middle') block.y = Math.max(0, (field.height - block.contentHeight) / 2);
}
