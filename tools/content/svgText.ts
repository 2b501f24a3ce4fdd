// Checks of SVG text: much of what a browser draws the renderer leaves out without a word.

/** Words that the renderer ignores or draws wrongly, and what to write instead. */
const refused: [pattern: RegExp, instead: string][] = [
  [/style="[^"]*mask-type/, 'mask-type is known as an attribute only, not in a style'],
  [/<foreignObject/, 'foreignObject is not drawn: nest an <svg x y width height viewBox>'],
  [/drop-shadow\(|<feDropShadow/, 'shadows need feGaussianBlur, feOffset, feFlood, feComposite and feMerge (see shadow() in kit.ts)'],
  [/style="[^"]*(?<![\w-])(transform|r|x|y|cx|cy|width|height)\s*:/, 'geometry is read from attributes only, not from a style'],
  [/transform-origin/, 'transform-origin is ignored: write rotate(angle x y)'],
  [/var\(/, 'var() is ignored: write the value'],
  [/clip-path:\s*(?!url)|clip-path="(?!url|none)/, 'only <clipPath> cuts'],
  [/vector-effect/, 'vector-effect is ignored'],
  [/<(animate|set|script|style|use [^>]*href="[^#])/, 'it is not drawn'],
  [/(undefined|NaN|Infinity|\[object Object\]|=>)/, 'a value in the text is missing'],
];

/** What is wrong with a drawing; empty when all is well. */
export function svgMistakes(svg: string): string[] {
  const mistakes = refused.flatMap(([pattern, instead]) => {
    const found = pattern.exec(svg);
    return found ? [`"${found[0].slice(0, 60)}": ${instead}`] : [];
  });
  const ids = new Map<string, string>();
  for (const [whole, , id] of svg.matchAll(/<(\w+)(?=[\s/>])[^>]*?\sid="([^"]+)"[^>]*?(?:\/>|>[\s\S]*?<\/\1>)/g)) {
    if ((ids.get(id) ?? whole) !== whole) mistakes.push(`the id "${id}" names two different things`);
    ids.set(id, whole);
  }
  for (const [, id] of svg.matchAll(/(?:url\(#|href="#)([^)"]+)[)"]/g)) {
    if (!svg.includes(` id="${id}"`)) mistakes.push(`nothing has the id "${id}"`);
  }
  return [...new Set(mistakes)];
}
