import type { Label } from '../../../engine';

/** Nobody reads smaller letters. */
const SMALLEST = 20;

/** The sizes that the scenes give. */
const sizes = new WeakMap<Label, number>();

/** Writes a name whole, in smaller letters where its place asks for them. What is too long even then ends in dots. */
export function fitName(label: Label, name: string): void {
  const size = sizes.get(label) ?? label.fontSize;
  sizes.set(label, size);
  Object.assign(label, { fontSize: size, text: name });
  if (label.textWidth > label.width) label.fontSize = Math.max(SMALLEST, Math.floor((size * label.width) / label.textWidth));
  for (const letters = [...name]; label.textWidth > label.width && letters.length > 1;) {
    letters.pop();
    label.text = `${letters.join('')}...`;
  }
}
