import type { List, Node } from '../../../engine';
import type { Star } from '../../object/Star';
import type { PageScope } from '../base/PageScope';
import { TweenBtnEff } from './TweenBtnEff';

/** What a cell shows of a star to tick. */
export interface TickEntry {
  star: Star;
  ticks: StarTicks;
}

export interface StarTicksOptions {
  /** How many can be ticked; then the others lock. */
  most: number;
  /** Who is ticked at first, each at a place of their own; 0 is an empty place. */
  chosen?: readonly number[];
  changed?: () => void;
}

/** A list of stars to tick. Its cells ask it who is ticked, and tell it of taps. */
export class StarTicks {
  /** Stars by their places, 0 for none: who is taken out leaves their place to the next. */
  readonly places: number[];
  private readonly changed: (() => void) | undefined;

  constructor(
    private readonly list: List,
    stars: readonly Star[],
    { most, chosen = [], changed }: StarTicksOptions,
  ) {
    this.places = Array.from({ length: most }, (_, place) => (stars.some(({ starId }) => starId === chosen[place]) ? chosen[place] : 0));
    this.changed = changed;
    list.array = stars.map((star): TickEntry => ({ star, ticks: this }));
  }

  /** Ids of the stars who are ticked. */
  get ids(): number[] {
    return this.places.filter(Boolean);
  }

  has(star: number): boolean {
    return this.places.includes(star);
  }

  /** Nobody else can be ticked. */
  isLocked(star: number): boolean {
    return !this.has(star) && !this.places.includes(0);
  }

  /** Lets taps on parts of a cell tick its star, or take them out again. */
  wire(cell: Node & { scope: PageScope }, star: number, ...parts: readonly Node[]): void {
    for (const part of parts) {
      cell.scope.pick(part, () => {
        TweenBtnEff.BtnTween(cell);
        this.toggle(star);
      });
    }
  }

  /** Ticks a star, or takes them out again. */
  toggle(star: number): void {
    if (this.isLocked(star)) return;
    const place = this.places.indexOf(this.has(star) ? star : 0);
    this.places[place] = this.places[place] ? 0 : star;
    this.list.refresh();
    this.changed?.();
  }
}
