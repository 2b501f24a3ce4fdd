import {
  Button,
  CheckBox,
  Label,
  List,
  Node,
  Picture,
  ProgressBar,
  RichText,
  runtime,
  SceneView,
  TabBar,
  TextInput,
  type Skin,
  type Stage,
} from '../../src/engine';
import type { NodeData } from '../../src/engine/scene/format';
import { contrastFor, contrastOf } from '../../src/engine/text/readable';
import type { Screen } from '../../src/game/gui/base/fitView';
import type { GalleryIndex } from '../content/scenes';

/** The shapes of phones and windows that every page must suit. */
export const screens: Record<string, Screen> = {
  '720 × 1280': { width: 720, height: 1280, top: 0, bottom: 0 },
  '720 × 1600': { width: 720, height: 1600, top: 160, bottom: 160 },
  '960 × 1280': { width: 960, height: 1280, top: 0, bottom: 0 },
};

const flatten = (nodes: NodeData[]): NodeData[] => nodes.flatMap((node) => [node, ...flatten(node.children ?? [])]);

/** Fills a view with the longest texts that code puts there, and its lists with cells. */
export function fill(view: SceneView, samples: GalleryIndex['samples']): void {
  for (const data of flatten(runtime.scenes[view.sceneName].nodes)) {
    const control = data.name ? view.controls.get(data.name) : undefined;
    const sample = samples[view.sceneName]?.[data.name ?? ''];
    if (control instanceof List && data.scene) {
      control.makeCell = () => {
        const cell = new SceneView(data.scene!);
        fill(cell, samples);
        return cell;
      };
      control.render = () => {};
      control.array = Array.from({ length: Number(sample ?? 12) });
    } else if (sample === undefined) continue;
    else if (control instanceof Label || control instanceof RichText || control instanceof TextInput) control.text = String(sample);
    else if (control instanceof Button) control.label = String(sample);
    else if (control instanceof ProgressBar) control.value = Number(sample);
    else if (control instanceof Picture) control.skin = String(sample) as Skin;
  }
  for (const child of nodesIn(view)) if (child instanceof SceneView && child !== view) fill(child, samples);
}

/** Boxes with words that code shows in the place of others, such as tabs: each is a state of its scene. */
export const statesOf = (view: SceneView): string[] =>
  [...view.controls]
    .filter(
      ([, node]) =>
        !node.visible &&
        !(node instanceof Label || node instanceof Button) &&
        [...nodesIn(node, true)].some((inside) => inside instanceof Label && inside.text.trim()),
    )
    .map(([name]) => name);

/** Shows such a box, and hides what lies in its place; the result undoes it. */
export function showState(view: SceneView, name: string): () => void {
  const box = view.controls.get(name)!;
  const changed: Node[] = [];
  const set = (node: Node, visible: boolean) => {
    if (node.visible === visible) return;
    node.visible = visible;
    changed.push(node);
  };
  const area = areaOf(box);
  for (const other of (box.parent as Node).children as Node[]) {
    if (
      other !== box &&
      !(other instanceof Picture) &&
      [...view.controls.values()].includes(other) &&
      covers(area, areaOf(other)) &&
      covers(areaOf(other), area)
    )
      set(other, false);
  }
  for (let node: Node | null = box; node && node !== view; node = node.parent as Node | null) set(node, true);
  return () => changed.forEach((node) => (node.visible = !node.visible));
}

const areaOf = ({ x, y, width, height, anchorX, anchorY }: Node) => ({ left: x - width * anchorX, top: y - height * anchorY, width, height });
/** Whether one lies on more than half of another. */
function covers(one: ReturnType<typeof areaOf>, other: typeof one): boolean {
  const wide = Math.min(one.left + one.width, other.left + other.width) - Math.max(one.left, other.left);
  const high = Math.min(one.top + one.height, other.top + other.height) - Math.max(one.top, other.top);
  return wide > 0 && high > 0 && wide * high > (other.width * other.height) / 2;
}

/** A node and everything visible in it. */
export function* nodesIn(node: Node, evenHidden = false): Generator<Node> {
  if (!evenHidden && (!node.visible || node.alpha < 0.05)) return;
  yield node;
  for (const child of node.children) if (child instanceof Node) yield* nodesIn(child);
}

interface Text {
  node: Label | RichText;
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** How large letters are on the stage. */
export function sizeOf(text: Label | RichText): number {
  const [start, end] = [text.toStage({ x: 0, y: 0 }), text.toStage({ x: 0, y: 1 })];
  return text.fontSize * Math.hypot(end.x - start.x, end.y - start.y);
}

/** Letters fill less than their line: so much of their size lies free above and below. */
const FREE = 0.2;
/** Nothing a player must read is smaller. */
const SMALLEST = 22;

/** What a player couldn't read or reach: texts that are cut off, lie over another one or are too small, and whatever leaves the screen. */
export function layoutFaults(view: Node, { width, height }: Pick<Screen, 'width' | 'height'> = { width: Infinity, height: Infinity }): string[] {
  const faults: string[] = [];
  const texts: Text[] = [];
  for (const node of nodesIn(view)) {
    if (controls.some((kind) => node instanceof kind) && !clippedBy(node)) {
      const { shownArea: area } = node;
      const [from, to] = [node.toStage(area), node.toStage({ x: area.x + area.width, y: area.y + area.height })];
      const beyond = Math.max(-Math.min(from.x, to.x), -Math.min(from.y, to.y), Math.max(from.x, to.x) - width, Math.max(from.y, to.y) - height);
      if (beyond > 2) faults.push(`a ${node.constructor.name} at ${Math.round(from.x)}, ${Math.round(from.y)} lies ${Math.round(beyond)} px beyond the edge`);
    }
    if (!(node instanceof Label || node instanceof RichText) || !node.text.trim()) continue;
    const { block, blockAt } = node;
    const [from, to] = [node.toStage(blockAt), node.toStage({ x: blockAt.x + block.width, y: blockAt.y + block.height })];
    const size = sizeOf(node);
    const free = size * FREE;
    const text = { node, left: Math.min(from.x, to.x), right: Math.max(from.x, to.x), top: from.y + free, bottom: to.y - free };
    if (size < SMALLEST - 0.5) faults.push(`${say(node)} is ${size.toFixed(0)} px small`);
    if (block.width > node.width + 2) faults.push(`${say(node)} is ${Math.ceil(block.width)} wide in a place of ${node.width}`);
    if (block.height - 2 * FREE * node.fontSize > node.height + 2) faults.push(`${say(node)} is ${Math.ceil(block.height)} high in a place of ${node.height}`);
    if (clippedBy(node)) continue;
    if (text.left < -1 || text.top < -1 || text.right > width + 1 || text.bottom > height + 1) faults.push(`${say(node)} leaves the screen`);
    for (const other of texts) {
      const across = Math.min(text.right, other.right) - Math.max(text.left, other.left);
      const down = Math.min(text.bottom, other.bottom) - Math.max(text.top, other.top);
      // A shadow lies under its own text on purpose.
      if (across > 3 && down > 3 && node.parent !== other.node && other.node.parent !== node) faults.push(`${say(node)} lies over ${say(other.node)}`);
    }
    texts.push(text);
  }
  return faults;
}

/** What players touch, and heads and posters that they look at. */
const controls = [Button, CheckBox, TabBar, TextInput, ProgressBar];

function clippedBy(node: Node): boolean {
  for (let at = node.parent as Node | null; at; at = at.parent as Node | null) if (at.clipped) return true;
  return false;
}

/** Whether the middle of a node lies beyond the edge of a list. */
function isCutOff(node: Node): boolean {
  for (let at = node.parent as Node | null; at; at = at.parent as Node | null) {
    if (!at.clipped) continue;
    const { x, y } = node.toStage({ x: node.width / 2, y: node.height / 2 }, at);
    const area = at.shownArea;
    if (x < area.x || y < area.y || x > area.x + area.width || y > area.y + area.height) return true;
  }
  return false;
}

const say = (node: Label | RichText) => `"${node.text.replace(/\s+/g, ' ').slice(0, 24)}"`;

/** Where nothing is drawn, or nothing of the scene itself, nobody knows what letters lie on. */
const NOTHING = '#1e1e1e';

/** Letters without an outline that look too much like what they lie on. The view hangs on the stage. */
export function paleTexts(stage: Stage, view: Node): string[] {
  const texts = [...nodesIn(view)].filter((node) => (node instanceof Label || node instanceof RichText) && !!node.text.trim() && !isCutOff(node)) as (
    Label | RichText
  )[];
  for (const text of texts) text.renderable = false;
  stage.draw();
  const pen = new OffscreenCanvas(stage.width, stage.height).getContext('2d', { willReadFrequently: true })!;
  pen.drawImage(stage.canvas, 0, 0, stage.width, stage.height);
  for (const text of texts) text.renderable = true;
  const { data } = pen.getImageData(0, 0, stage.width, stage.height);
  const colorAt = (x: number, y: number): string => {
    const at = 4 * (Math.round(y) * stage.width + Math.round(x));
    return `#${[...data.subarray(at, at + 3)].map((part) => part.toString(16).padStart(2, '0')).join('')}`;
  };
  return texts.flatMap((text) => {
    const faults = new Set<string>();
    for (const { look, x, y, width, text: letters } of text.block.placed) {
      if (look.stroke || !letters.trim() || !/^#[0-9a-f]{6}$/i.test(look.color)) continue;
      const { x: left, y: middle } = text.toStage({ x: text.blockAt.x + x, y: text.blockAt.y + y - look.size / 3 });
      const right = text.toStage({ x: text.blockAt.x + x + width, y: 0 }).x;
      const colors = [0.1, 0.5, 0.9].map((share) => [left + (right - left) * share, middle] as const);
      if (colors.some(([x, y]) => x < 0 || y < 0 || x >= stage.width || y >= stage.height)) continue;
      const found = colors.map((place) => colorAt(...place));
      if (found.includes(NOTHING)) continue;
      // A line of a drawing may cross one of the places.
      const [, contrast] = found.map((ground) => contrastOf(look.color, ground)).sort((one, other) => one - other);
      if (contrast < contrastFor(look.size) - 0.3) faults.add(`"${letters.slice(0, 16)}" in ${look.color} is pale on ${found[1]}: ${contrast.toFixed(1)}`);
    }
    return [...faults];
  });
}
