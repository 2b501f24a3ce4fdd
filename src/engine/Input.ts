import { Point } from 'pixi.js';
import type { Clock } from '../base/Clock';
import { Node } from './Node';

/** What the nodes of the stage hear. Each event starts at the node that was hit and travels up to the stage. */
export interface PointerEvents {
  /** A finger or the mouse goes down on it. */
  press: PointerHit;
  /** It goes up over the node. */
  release: PointerHit;
  /** It goes up elsewhere, after a press on the node. */
  releaseOutside: PointerHit;
  /** It moves over the node, pressed or not. */
  move: PointerHit;
  /** It comes onto the node, or onto one of its children; does not travel. */
  enter: PointerHit;
  /** It leaves the node and all its children; does not travel. */
  leave: PointerHit;
  /** Pressed and let go on the same node, which was at rest, without scrolling anything in between. */
  click: PointerHit;
  /** Pressed for half a second without moving away; no click follows. */
  hold: PointerHit;
  /** The mouse wheel turns over it. */
  wheel: PointerHit;
}

const types: (keyof PointerEvents)[] = ['press', 'release', 'releaseOutside', 'move', 'enter', 'leave', 'click', 'hold', 'wheel'];

/** Follows a finger wherever it goes, from a press on: a slider's knob, a list that scrolls. */
export interface Follower {
  move(hit: PointerHit): void;
  /** The finger is gone; cancelled when somebody else took it over, or the system did. */
  end(hit: PointerHit, cancelled: boolean): void;
}

/** One event of a finger or of the mouse. */
export class PointerHit {
  /** The node that is being told; it changes while the event travels up. */
  current: Node;
  stopped = false;
  /** How far a wheel turned, in pixels. */
  deltaX = 0;
  deltaY = 0;

  constructor(
    readonly type: keyof PointerEvents,
    /** The node that was hit. */
    readonly target: Node,
    readonly finger: Finger,
    /** Where, on the stage. */
    readonly stageX: number,
    readonly stageY: number,
  ) {
    this.current = target;
  }

  /** Keeps the event from the parents of the node that is being told. */
  stop(): void {
    this.stopped = true;
  }

  /** Where, in the coordinates of a node; of the one being told unless another is given. */
  at(node: Node = this.current): Point {
    return node.fromStage({ x: this.stageX, y: this.stageY });
  }
}

/** One finger, or the mouse, from its press to its end. */
export class Finger {
  /** Where it went down. */
  startX = 0;
  startY = 0;
  /** The node it went down on. */
  pressed: Node | null = null;
  /** The nodes under it, from the one hit up to the stage. */
  over: Node[] = [];
  private followers: Follower[] = [];
  /** The one that alone goes on following. */
  private owner: Follower | null = null;
  /** No click comes of this press any more. */
  spent = false;
  /** What it was pressed on had only just come there: the tap was meant for something else, and no click comes of it either. */
  strays = false;
  /** When it did what it did last, in milliseconds. Several things may happen between two frames. */
  time = 0;

  constructor(readonly id: number) {}

  follow(follower: Follower): void {
    if (!this.owner) this.followers.push(follower);
  }

  /** Takes the finger over: the other followers end, and no click comes of this press. False when another one was first. */
  claim(follower: Follower, hit: PointerHit): boolean {
    if (this.owner) return this.owner === follower;
    this.owner = follower;
    this.spent = true;
    const others = this.followers.filter((other) => other !== follower);
    this.followers = [follower];
    for (const other of others) other.end(hit, true);
    return true;
  }

  /** @internal */
  tell(hit: PointerHit, end?: 'end' | 'cancel'): void {
    for (const follower of [...this.followers]) {
      if (!this.followers.includes(follower)) continue;
      if (end) follower.end(hit, end === 'cancel');
      else follower.move(hit);
    }
    if (end) this.followers = [];
  }

  /** @internal */
  start(node: Node | null, x: number, y: number): void {
    this.pressed = node;
    this.startX = x;
    this.startY = y;
    this.spent = false;
    this.owner = null;
    this.followers = [];
  }
}

/** Finds out which node a finger means, and tells it. */
export class Input {
  /** Pixels that a pressed finger may move and still hold or click. */
  static readonly SLACK = 10;
  /** Milliseconds after which a press becomes a hold. */
  static readonly HOLD = 500;

  private fingers = new Map<number, Finger>();

  constructor(
    private readonly root: Node,
    private readonly clock: Clock,
  ) {}

  press(id: number, x: number, y: number, time = this.clock.now): void {
    const finger = this.finger(id, time);
    const target = this.find(x, y);
    this.setOver(finger, target, x, y);
    finger.start(target, x, y);
    if (!target) return;
    finger.strays = line(target).some((node) => !node.rests);
    this.travel('press', target, finger, x, y);
    this.clock.once(finger, Input.HOLD, () => {
      if (finger.spent || finger.pressed !== target || target.destroyed || !this.listened(target, 'hold')) return;
      finger.spent = true;
      this.travel('hold', target, finger, x, y);
    });
  }

  move(id: number, x: number, y: number, time = this.clock.now): void {
    const finger = this.finger(id, time);
    const target = this.find(x, y);
    this.setOver(finger, target, x, y);
    if (finger.pressed && Math.hypot(x - finger.startX, y - finger.startY) > Input.SLACK) this.clock.clear(finger);
    finger.tell(new PointerHit('move', target ?? this.root, finger, x, y));
    if (target) this.travel('move', target, finger, x, y);
  }

  release(id: number, x: number, y: number, time = this.clock.now): void {
    this.end(this.finger(id, time), x, y, 'end');
  }

  /** The system took the finger away: a call, a gesture, a lost window. Nothing was clicked. */
  cancel(id: number): void {
    const finger = this.fingers.get(id);
    if (finger) this.end(finger, finger.startX, finger.startY, 'cancel');
  }

  /** The mouse left the page, or a finger that was let go; the next touch has another id. */
  leave(id: number): void {
    const finger = this.fingers.get(id);
    if (!finger || finger.pressed) return;
    this.setOver(finger, null, -1, -1);
    this.fingers.delete(id);
  }

  wheel(x: number, y: number, deltaX: number, deltaY: number): void {
    const target = this.find(x, y);
    if (target) this.travel('wheel', target, new Finger(-1), x, y, { deltaX, deltaY });
  }

  cancelAll(): void {
    for (const id of [...this.fingers.keys()]) this.cancel(id);
  }

  /** The front node that takes touches at a point of the stage. */
  find(x: number, y: number): Node | null {
    return this.search(this.root, new Point(x, y));
  }

  private finger(id: number, time: number): Finger {
    const finger = this.fingers.get(id) ?? new Finger(id);
    this.fingers.set(id, finger);
    finger.time = time;
    return finger;
  }

  private end(finger: Finger, x: number, y: number, how: 'end' | 'cancel'): void {
    const pressed = finger.pressed;
    const target = how === 'end' ? this.find(x, y) : null;
    this.clock.clear(finger);
    finger.pressed = null;
    finger.tell(new PointerHit('release', target ?? this.root, finger, x, y), how);
    const over = target ? line(target) : [];
    if (target) this.travel('release', target, finger, x, y);
    for (const node of pressed && !pressed.destroyed ? line(pressed) : []) {
      if (!over.includes(node)) this.tell(new PointerHit('releaseOutside', pressed!, finger, x, y), node);
    }
    if (target && target === pressed && !finger.spent && !finger.strays && !target.destroyed) this.travel('click', target, finger, x, y);
    if (how === 'cancel') this.setOver(finger, null, x, y);
  }

  private search(node: Node, inParent: Point): Node | null {
    if (!node.visible || node.noInput) return null;
    const point = node.fromParent(inParent);
    const inside = node.hits(point.x, point.y);
    if (node.clipped && !inside) return null;
    for (let index = node.children.length - 1; index >= 0; index--) {
      const child = node.children[index];
      // What is no node draws a part of its parent, and is hit as its parent is.
      const found = child instanceof Node ? this.search(child, point) : null;
      if (found) return found;
    }
    return inside && !node.clickThrough && (node.solid || node.disabled || types.some((type) => node.listenerCount(type) > 0)) ? node : null;
  }

  private setOver(finger: Finger, target: Node | null, x: number, y: number): void {
    const now = target ? line(target) : [];
    const before = finger.over;
    if (now[0] === before[0] && now.length === before.length) return;
    finger.over = now;
    for (const node of before) if (!now.includes(node) && !node.destroyed) this.tell(new PointerHit('leave', node, finger, x, y), node);
    for (const node of now) if (!before.includes(node)) this.tell(new PointerHit('enter', node, finger, x, y), node);
  }

  private travel(type: keyof PointerEvents, target: Node, finger: Finger, x: number, y: number, more: Partial<PointerHit> = {}): void {
    const hit = Object.assign(new PointerHit(type, target, finger, x, y), more);
    for (const node of line(target)) {
      if (hit.stopped) return;
      this.tell(hit, node);
    }
  }

  private tell(hit: PointerHit, node: Node): void {
    if (node.destroyed || node.disabled) return;
    hit.current = node;
    node.emit(hit.type as never, hit as never);
  }

  private listened(target: Node, type: keyof PointerEvents): boolean {
    return line(target).some((node) => node.listenerCount(type) > 0);
  }
}

/** A node and everything it lies in. */
function line(node: Node): Node[] {
  const nodes: Node[] = [];
  for (let at: Node | null = node; at; at = at.parent as Node | null) nodes.push(at);
  return nodes;
}
