import type { GameApp } from '../../../GameApp';
import type { Label, Node, Picture, Skin } from '../../../engine';
import { Path } from '../../PathConst';
import { FightxtDrawtor } from '../../scene/FightxtDrawtor';
import type { PageScope } from '../base/PageScope';
import { appear } from './appear';
import { FlyingNumbers } from './FlyingNumbers';
import { pairsOf } from '../../data/pairs';

export const attributePicture = (type: number): Skin => `${Path.ui}tongyong/item_${type}.png`;

/** Where an attribute shows. Its type may change with what the page shows; -1 for none at present. */
export interface AttributePlace {
  type: number;
  icon: Picture;
  label: Label;
}

export interface AttributeGainsOptions {
  places: AttributePlace[];
  /** Where numbers set out, as a point of the view: those that fly together stand side by side. */
  from: { x: number; y: number };
  /** How they fly: a kind of FightxtDrawtor. */
  kind?: number;
  /** What a label says; else "name+value". */
  write?: (type: number, value: number) => string;
  /** Runs when a number has landed. */
  landed?: () => void;
}

/** Pixels from one number to the next. */
const STEP = 120;
/** Milliseconds from one sound to the next: a star who is trained without a pause does not rattle. */
const SOUND = 180;

/** Attributes that grow before the player's eyes: gains fly into their labels, which count up as they land. */
export class AttributeGains {
  /** What the labels show, by attribute. */
  private values: number[] = [];
  /** What they will show once all numbers have landed. */
  private coming: number[] = [];
  private nextSound = 0;
  private readonly numbers: FlyingNumbers;

  constructor(
    private readonly app: GameApp,
    private readonly scope: PageScope,
    private readonly view: Node,
    private readonly options: AttributeGainsOptions,
  ) {
    this.numbers = view.addChild(new FlyingNumbers(app, scope, (type, gain) => this.land(type, gain)));
    scope.add(() => this.numbers.destroy());
  }

  /** Shows values by attribute. Numbers that still fly are forgotten: they belong to others, or are in these already. */
  show(values: readonly number[]): void {
    this.numbers.drop();
    this.values = [...values];
    this.coming = [...values];
    for (const { type, icon, label } of this.options.places) {
      icon.visible = type >= 0;
      if (icon.visible) icon.skin = attributePicture(type);
      label.text = icon.visible ? this.write(type) : '';
    }
  }

  /** Lets gains fly to their labels, given as pairs of attribute and value. */
  fly(pairs: readonly number[], from = this.options.from): void {
    const { view, numbers, options } = this;
    let flying = 0;
    for (const [type, gain] of pairsOf(pairs)) {
      const icon = options.places.find((place) => place.type === type)?.icon;
      if (!gain || !icon) continue;
      this.coming[type] = (this.coming[type] ?? 0) + gain;
      const goal = icon.toStage({ x: icon.width / 2, y: icon.height / 2 }, view);
      numbers.show(options.kind ?? FightxtDrawtor.FLY_STAR, gain, { x: from.x + STEP * flying++, y: from.y }, goal, type);
    }
    const { now } = this.scope.clock;
    if (!flying || now < this.nextSound) return;
    this.nextSound = now + SOUND;
    this.app.playSound('sounds/won.wav');
  }

  /** The same up to new values by attribute. Says whether any number flies. */
  flyTo(values: { readonly [type: number]: number }): boolean {
    const pairs = Object.entries(values).flatMap(([type, value]) =>
      Math.floor(value) === this.coming[Number(type)] ? [] : [Number(type), Math.floor(value) - this.coming[Number(type)]],
    );
    this.fly(pairs);
    return pairs.length > 0;
  }

  private land(type: number, gain: number): void {
    const place = this.options.places.find((one) => one.type === type);
    if (!place) return;
    this.values[type] = (this.values[type] ?? 0) + gain;
    place.label.text = this.write(type);
    appear(this.scope, place.icon, { from: 1.35, duration: 260 });
    this.options.landed?.();
  }

  private write(type: number): string {
    const value = Math.floor(this.values[type] ?? 0);
    return this.options.write?.(type, value) ?? `${this.app.starMgr.getAttrLable(type)}+${value}`;
  }
}
