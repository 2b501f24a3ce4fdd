import { Button, Label, List, Node, ProgressBar, RichText, runtime, SceneView, TextInput } from '../../src/engine';
import type { NodeData } from '../../src/engine/scene/format';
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
  }
  for (const child of nodesIn(view)) if (child instanceof SceneView && child !== view) fill(child, samples);
}

/** A node and everything visible in it. */
function* nodesIn(node: Node): Generator<Node> {
  if (!node.visible || node.alpha < 0.05) return;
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

/** Letters fill less than their line: so much of its height lies free above and below. */
const FREE = 0.14;
/** Nothing a player must read is smaller. */
const SMALLEST = 20;

/** What a player couldn't read: texts that are cut off, lie over another one, leave the screen or are too small. */
export function layoutFaults(view: Node, { width, height }: Pick<Screen, 'width' | 'height'>): string[] {
  const faults: string[] = [];
  const texts: Text[] = [];
  for (const node of nodesIn(view)) {
    if (!(node instanceof Label || node instanceof RichText) || !node.text.trim()) continue;
    const { block, blockAt } = node;
    const [from, to] = [node.toStage(blockAt), node.toStage({ x: blockAt.x + block.width, y: blockAt.y + block.height })];
    const free = (to.y - from.y) * FREE;
    const text = { node, left: Math.min(from.x, to.x), right: Math.max(from.x, to.x), top: from.y + free, bottom: to.y - free };
    const size = (node.fontSize * (to.y - from.y)) / block.height;
    if (size < SMALLEST - 0.5) faults.push(`${say(node)} is ${size.toFixed(0)} px small`);
    if (block.width > node.width + 2) faults.push(`${say(node)} is ${Math.ceil(block.width)} wide in a place of ${node.width}`);
    if (block.height * (1 - 2 * FREE) > node.height + 2) faults.push(`${say(node)} is ${Math.ceil(block.height)} high in a place of ${node.height}`);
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

function clippedBy(node: Node): boolean {
  for (let at = node.parent as Node | null; at; at = at.parent as Node | null) if (at.clipped) return true;
  return false;
}

const say = (node: Label | RichText) => `"${node.text.replace(/\s+/g, ' ').slice(0, 24)}"`;
