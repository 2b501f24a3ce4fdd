import './canvas';
import type { Node } from '../../src/engine';
import { PointingHand } from '../../src/game/gui/component/PointingHand';

/** What somebody sees on a page: for each place, what is written and shown there. */
export type Reading = Map<string, string>;

/** Whatever a control may say or show. */
type Control = Node & {
  text?: unknown;
  label?: unknown;
  skin?: unknown;
  value?: unknown;
  selected?: boolean;
  disabled?: boolean;
  grey?: boolean;
};

const names = new WeakMap<Node, Map<unknown, string>>();

/** What the scene around a node calls it. */
export function nameOf(node: Node): string | undefined {
  for (let scene = node.parent as Node | null; scene; scene = scene.parent as Node | null) {
    let known = names.get(scene);
    // The first name counts: what begins with a line is nobody's business.
    if (!known) names.set(scene, (known = new Map(Object.entries(scene).flatMap(([name, part]) => (/^[a-z]/.test(name) ? [[part, name]] : [])))));
    const name = known.get(node);
    if (name && name !== 'parent') return name;
  }
  return undefined;
}

/** Everything that can be seen below a node, by names and places. */
export function read(top: Node): Reading {
  const seen: Reading = new Map();
  const look = (node: Node, place: string): void => {
    (node.children as Control[]).forEach((child, index) => {
      // Hands point only into the page that lies on top.
      if (!child.visible || child.alpha === 0 || child instanceof PointingHand) return;
      const { text, label, skin, value, selected, disabled, grey } = child;
      const words = [text, label, skin, value].filter((word) => (typeof word === 'string' && word) || typeof word === 'number');
      const marks = Object.entries({ selected, disabled, grey }).flatMap(([mark, is]) => (is ? [mark] : []));
      const own = `${place}/${nameOf(child) ?? index}`;
      if (words.length + marks.length) seen.set(own, [...words, ...marks].join(' '));
      look(child, own);
    });
  };
  look(top, '');
  return seen;
}

/** Times that run. */
const CLOCK = /\d+[:：]\d\d|秒|分|小时|天/;

/** The same time, some seconds apart. */
function isNear(one: string, other: string): boolean {
  if (!CLOCK.test(one) || !CLOCK.test(other)) return false;
  const [a, b] = [one, other].map((text) => (text.match(/\d+/g) ?? []).reduce((sum, part) => 60 * sum + Number(part), 0));
  return Math.abs(a - b) <= 60;
}

/** Places at which two readings differ, with what stands there in each. */
export const differences = (one: Reading, other: Reading): [place: string, one: string, other: string][] =>
  [...new Set([...one.keys(), ...other.keys()])].flatMap((place) => {
    const [a, b] = [one.get(place) ?? '', other.get(place) ?? ''];
    return a === b || isNear(a, b) ? [] : [[place, a, b] as [string, string, string]];
  });
