import { Matrix } from 'pixi.js';
import type { LoadedPicture } from './assets/Pictures';
import type { FigureAction, FigureFile, FigureProperty } from './figureFormat';
import { Node } from './Node';
import { Picture } from './Picture';
import { runtime } from './runtime';

export interface ActionOptions {
  loop?: boolean;
  /** Milliseconds into the action to start from. An action that is under way goes on where it is when absent. */
  from?: number;
}

const properties: FigureProperty[] = ['turn', 'x', 'y', 'wide', 'high'];
const [TURN, X, Y, WIDE, HIGH] = properties.keys();
const EACH = properties.length;
/** Milliseconds in which it goes from what it did to a new action. */
const BLEND = 180;

/**
 * Somebody with joints, who can do what the file of the figure describes. It stands on its own place: 0,0 is the ground between the feet.
 * It lets touches through; whoever owns it decides where it can be tapped. Mirror it with a scaleX below 0.
 * Tells "loaded" when all its pictures are there, since nothing of it shows before, and "end", with the action's name, when one that does not loop is over.
 */
export class Figure extends Node {
  /** How fast it moves; 1 is as drawn. */
  rate = 1;

  private readonly parts: Part[];
  /** Angle, place and size of every bone, one after the other. */
  private readonly state: Float64Array;
  /** The same as of the moment when the present action began. */
  private readonly before: Float64Array;
  private readonly joints: Matrix[];
  private doing = '';
  private action: FigureAction | null = null;
  /** Its moves: the place in the state, and the values. */
  private tracks: [place: number, values: number[]][] = [];
  private loops = false;
  /** Milliseconds into the action, and since it took over. */
  private passed = 0;
  private shared = 0;
  private resting = false;
  private complete = false;

  constructor(private readonly file: FigureFile) {
    super();
    this.noInput = true;
    this.visible = false;
    this.state = new Float64Array(file.bones.length * EACH);
    this.before = new Float64Array(this.state.length);
    this.joints = file.bones.map(() => new Matrix());
    this.parts = file.slots.map(({ pictures, first, joint: [x, y] }) => this.addChild(new Part(pictures, first, x, y)));
    this.rest();
    this.place();
    const pictures = [...new Set(file.slots.flatMap((slot) => slot.pictures))];
    void Promise.all(pictures.map((picture) => runtime.pictures.get(picture))).then(() => this.dress());
  }

  /** The action that it does, or did last. */
  get current(): string {
    return this.doing;
  }

  /** True when its action is over, and before the first one. */
  get stopped(): boolean {
    return !this.action || (!this.loops && this.passed >= this.action.length);
  }

  /** Milliseconds into its action. */
  get time(): number {
    return this.passed;
  }

  /** Does something by its name. What it did before passes into it. */
  play(name: string, { loop = false, from }: ActionOptions = {}): void {
    const action = this.file.actions[name];
    if (!action) throw new RangeError(`The figure has no action "${name}", only ${Object.keys(this.file.actions).join(', ')}.`);
    this.loops = loop;
    if (name === this.doing && from === undefined && !this.stopped) return;
    this.before.set(this.state);
    this.shared = this.action ? 0 : BLEND;
    this.action = action;
    this.tracks = action.moves.map(([bone, property, ...values]) => [bone * EACH + properties.indexOf(property), values]);
    this.doing = name;
    this.passed = Math.min(from ?? 0, action.length);
    for (const part of this.parts) part.change(null);
    this.show();
    if (!this.resting) runtime.clock.frame(this, this.step);
  }

  pause(): void {
    this.resting = true;
    runtime.clock.clear(this);
  }

  resume(): void {
    if (!this.resting) return;
    this.resting = false;
    if (!this.stopped) runtime.clock.frame(this, this.step);
  }

  /** Shows another picture in the place of one of its parts, hung by the same point; null gives the part back its own. */
  setSlotSkin(slot: string, picture: string | null): void {
    this.slot(slot).wear(picture);
  }

  /** Shows one of the pictures that a part has, by its index; -1 hides it. @public */
  showSlotSkinByIndex(slot: string, index: number): void {
    this.slot(slot).choose(index);
  }

  override destroy(): void {
    runtime.clock.clear(this);
    super.destroy();
  }

  private slot(name: string): Part {
    const index = this.file.slots.findIndex((slot) => slot.name === name);
    if (index < 0) throw new RangeError(`The figure has no part "${name}", only ${this.file.slots.map((slot) => slot.name).join(', ')}.`);
    return this.parts[index];
  }

  /** Puts on all pictures at once, when they are there. */
  private dress(): void {
    if (this.destroyed) return;
    this.complete = true;
    for (const part of this.parts) part.dress();
    this.visible = true;
    this.place();
    this.emit('loaded' as never);
  }

  private readonly step = (elapsed: number) => {
    // Nobody misses a pose because the pictures came late.
    if (!this.complete || (this.loops && !this.isShown)) return;
    const { length } = this.action!;
    this.passed += elapsed * this.rate;
    this.shared += elapsed;
    const over = this.passed >= length && !this.loops;
    if (over) this.passed = length;
    else if (this.passed >= length) this.passed %= length;
    this.show();
    if (!over) return;
    runtime.clock.clear(this);
    this.emit('end' as never, this.doing as never);
  };

  /** Brings bones and pictures to the present moment. */
  private show(): void {
    const { changes, length } = this.action!;
    this.rest();
    for (const [place, values] of this.tracks) this.state[place] = valueAt(values, this.passed / length);
    if (this.shared < BLEND) {
      const share = this.shared / BLEND;
      for (let i = 0; i < this.state.length; i++) this.state[i] = this.before[i] + (this.state[i] - this.before[i]) * share * (2 - share);
    }
    for (const [slot, ...steps] of changes) {
      const step = steps.findLast(([time]) => time <= this.passed);
      this.parts[slot].change(step ? step[1] : null);
    }
    // Off the stage nobody sees it; only its last pose must be right when it comes back.
    if (this.complete && (this.onStage || this.stopped)) this.place();
  }

  private rest(): void {
    this.file.bones.forEach(({ x, y }, bone) => {
      const at = bone * EACH;
      this.state[at + TURN] = 0;
      this.state[at + X] = x;
      this.state[at + Y] = y;
      this.state[at + WIDE] = this.state[at + HIGH] = 1;
    });
  }

  /** Lays the pictures where the bones are. */
  private place(): void {
    const { bones, slots } = this.file;
    bones.forEach(({ on, mirrored }, i) => {
      const at = i * EACH;
      const angle = (this.state[at + TURN] * Math.PI) / 180;
      const cos = Math.cos(angle);
      const sin = Math.sin(angle);
      const way = mirrored ? -1 : 1;
      const joint = this.joints[i].set(way * cos, sin, -way * sin, cos, this.state[at + X], this.state[at + Y]);
      if (on !== undefined) joint.prepend(this.joints[on]);
    });
    slots.forEach(({ bone }, i) => {
      const at = bone * EACH;
      this.parts[i].place(this.joints[bone], this.state[at + WIDE], this.state[at + HIGH]);
    });
  }
}

/** The value at a share of an action, on a smooth line through its samples. */
function valueAt(values: number[], share: number): number {
  const last = values.length - 1;
  if (!last) return values[0];
  const at = share * last;
  const i = Math.min(Math.floor(at), last - 1);
  const t = at - i;
  const b = values[i];
  const c = values[i + 1];
  // An action that ends as it began is smooth across its ends, too.
  const round = values[0] === values[last];
  const a = i > 0 ? values[i - 1] : round ? values[last - 1] : b;
  const d = i + 1 < last ? values[i + 2] : round ? values[1] : c;
  return b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
}

/** One drawing of a figure. */
class Part extends Picture {
  private own: (LoadedPicture | null)[] = [];
  /** The picture that the action wants, that its owner wants, and that shows. */
  private changed: number | null = null;
  private chosen: number | null = null;
  private shownIndex = NaN;
  /** What it was dressed with from outside. */
  private worn: string | null = null;

  constructor(
    private readonly pictures: string[],
    private readonly first: number,
    jointX: number,
    jointY: number,
  ) {
    super();
    this.anchorX = jointX;
    this.anchorY = jointY;
  }

  dress(): void {
    this.own = this.pictures.map((name) => runtime.pictures.find(name) ?? null);
    // People are shown at all sizes: without smaller copies of its pictures a small figure has ragged edges.
    for (const picture of this.own) if (picture) picture.texture.source.autoGenerateMipmaps = true;
    this.look();
  }

  change(index: number | null): void {
    if (index === this.changed) return;
    this.changed = index;
    this.look();
  }

  choose(index: number): void {
    this.chosen = index;
    this.look();
  }

  /** A picture that can't be had changes nothing. */
  wear(name: string | null): void {
    this.worn = name;
    this.shownIndex = NaN;
    if (!name) return this.look();
    void Promise.resolve(runtime.pictures.get(name)).then((picture) => {
      if (!picture || this.destroyed || this.worn !== name) return;
      this.visible = true;
      this.show(picture);
    });
  }

  place({ a, b, c, d, tx, ty }: Matrix, wide: number, high: number): void {
    const way = a * d - b * c < 0 ? -1 : 1;
    this.position.set(tx, ty);
    this.rotation = Math.atan2(way * b, way * a);
    this.scale.set(way * wide, high);
  }

  private look(): void {
    if (this.worn || !this.own.length) return;
    const index = this.chosen ?? this.changed ?? this.first;
    if (index === this.shownIndex) return;
    this.shownIndex = index;
    this.visible = index >= 0;
    if (index >= 0) this.show(this.own[index] ?? null);
  }
}
