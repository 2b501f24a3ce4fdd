/*
 * Draws one silhouette as a single picture of 130 × 236. The neck, head, ears, body and shoes are
 * separate paths that take their fill from the group around them, so changing the two colours of
 * the run recolours the whole figure at once.
 */
import type { Recipes } from './recipe';
import { run } from './shapes';

/** Nobody yet: the shape of somebody who waits for their part, 130 × 236, feet on its lower edge. */
function shape(): string {
  const [defs, fill] = run(['#8f5be0', '#4a2490'], 0, 236);
  const body = 'M44 86Q65 78 86 86Q98 90 101 106L107 150Q107 160 99 159Q93 158 92 150L87 118L88 158L84 224H68L65 168L62 224H46L42 158L43 118L38 150Q37 158 31 159Q23 160 23 150L29 106Q32 90 44 86Z';
  return `${defs}<g fill="${fill}"><path d="M55 66h20v22h-20z"/><path d="M33 38Q31 4 65 3Q99 4 97 38Q97 72 65 75Q33 72 33 38Z"/><path d="M30 34Q24 34 26 44Q28 52 34 50ZM100 34Q106 34 104 44Q102 52 96 50Z"/><path d="${body}"/><path d="M44 222h20v6q0 6 -6 6h-18q-4 0 -3 -5q1 -5 7 -7ZM86 222h-20v6q0 6 6 6h18q4 0 3 -5q-1 -5 -7 -7Z"/></g>`;
}

export const pictures: Recipes = { 'ui/paishe/shape.png': { size: [130, 236], svg: shape() } };
