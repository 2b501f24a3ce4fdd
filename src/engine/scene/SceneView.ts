import { Node } from '../Node';
import { runtime } from '../runtime';
import type { Edge, NodeData, SceneData } from './format';
import { Timeline } from './Timeline';
import { widgets } from './widgets';

/** A node that keeps to an edge of the screen. */
export interface EdgeNode {
  node: Node;
  edge: Edge;
  /** The edge with which it moves already, since what it lies in keeps to it. */
  within?: Edge;
}

/**
 * A scene, built from its description. Its named controls and animations are its members;
 * `src/ui` has a type for each scene that says which ones.
 */
export class SceneView extends Node {
  /** Name of the scene that it shows. */
  readonly sceneName: string;
  /** Every named control, also one that was taken out of the view meanwhile. */
  readonly controls = new Map<string, Node>();
  /** Its own animations by name; scenes inside it keep theirs. */
  readonly animations = new Map<string, Timeline>();
  /** Its nodes that keep to edges, for whoever fits it to a screen. */
  readonly edges: EdgeNode[] = [];

  constructor(sceneName: string) {
    super();
    this.sceneName = sceneName;
    const data: SceneData | undefined = runtime.scenes[sceneName];
    if (!data) throw new Error(`There is no scene "${sceneName}".`);
    this.setSize(...data.size);
    const nodes: Node[] = [];
    for (const child of data.nodes) this.addChild(this.build(child, nodes));
    for (const [name, animation] of Object.entries(data.animations ?? {})) {
      const timeline = new Timeline(animation, nodes, this);
      this.animations.set(name, timeline);
      this.offer(name, timeline);
      if (animation.auto) timeline.play({ loop: true });
    }
  }

  /** Ends the view with everything that it named, wherever it hangs by now. */
  override destroy(): void {
    for (const animation of this.animations.values()) animation.stop();
    super.destroy();
    for (const control of this.controls.values()) control.destroy();
  }

  private build(data: NodeData, nodes: Node[], within?: Edge): Node {
    const node = data.type === 'Scene' ? new SceneView(data.scene!) : new widgets[data.type]();
    nodes.push(node);
    Object.assign(node, data.props);
    if (data.name) {
      this.controls.set(data.name, node);
      this.offer(data.name, node);
    }
    if (data.edge) this.edges.push({ node, edge: data.edge, within });
    for (const child of data.children ?? []) node.addChild(this.build(child, nodes, data.edge && data.edge !== 'fill' ? data.edge : within));
    return node;
  }

  private offer(name: string, member: Node | Timeline): void {
    (this as unknown as Record<string, unknown>)[name] = member;
  }
}
