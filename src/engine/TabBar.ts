import { Button } from './Button';
import { tell } from './ControlEvents';
import { Node } from './Node';
import type { Skin } from './skin';

/** What the bar hands on to each of its buttons. */
const shared = ['skin', 'sizeGrid', 'states', 'labelSize', 'labelColors', 'labelBold', 'labelStroke', 'labelStrokeColor', 'labelPadding'] as const;
type Shared = Pick<Button, (typeof shared)[number]>;

/**
 * Buttons of which one is chosen. They share the size of the bar; without one each is as large as its picture.
 * Tells "select" whenever another one is chosen, also by code.
 */
export class TabBar extends Node {
  /** Its buttons in their order. */
  readonly items: Button[] = [];

  private readonly look: Partial<Shared> = {};
  private words: string[] = [];
  private pictures: Skin[] = [];
  private chosen = -1;
  private telling = false;
  private isColumn = false;
  private gap = 0;

  /** -1 for none. A listener of "select" that puts it back is not told again. */
  get selectedIndex(): number {
    return this.chosen;
  }

  set selectedIndex(index: number) {
    this.choose(index, false);
  }

  /** Words of the buttons, joined by commas. */
  get labels(): string {
    return this.words.join(',');
  }

  set labels(value: string) {
    this.words = value ? value.split(',') : [];
    this.fill();
  }

  /** Pictures of the buttons, joined by commas, where they have different ones. */
  get skins(): string {
    return this.pictures.join(',');
  }

  set skins(value: string) {
    this.pictures = value ? (value.split(',') as Skin[]) : [];
    this.fill();
  }

  get direction(): 'row' | 'column' {
    return this.isColumn ? 'column' : 'row';
  }

  set direction(value: 'row' | 'column') {
    this.isColumn = value === 'column';
    this.arrange();
  }

  /** Pixels between two buttons. */
  get space(): number {
    return this.gap;
  }

  set space(value: number) {
    this.gap = value;
    this.arrange();
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.arrange();
  }

  private choose(index: number, byFinger: boolean): void {
    if (index === this.chosen) return;
    this.chosen = index;
    this.items.forEach((item, place) => (item.selected = place === index));
    if (this.telling) return;
    this.telling = true;
    try {
      tell(this, 'select', index, byFinger);
    } finally {
      this.telling = false;
    }
  }

  private fill(): void {
    const count = Math.max(this.words.length, this.pictures.length);
    for (const item of this.items.splice(count)) item.destroy();
    while (this.items.length < count) this.items.push(this.button(this.items.length));
    this.items.forEach((item, index) => {
      item.label = this.words[index];
      if (this.pictures[index]) item.skin = this.pictures[index];
    });
    this.arrange();
  }

  private button(index: number): Button {
    const item = new Button();
    Object.assign(item, this.look, { still: true, selected: index === this.chosen });
    item.on('click', () => this.choose(index, true));
    item.on('loaded', () => this.arrange());
    return this.addChild(item);
  }

  private arrange(): void {
    const across = !this.isColumn;
    const room = across ? this.width : this.height;
    const thick = across ? this.height : this.width;
    const long = (room + this.gap) / this.items.length - this.gap;
    let place = 0;
    for (const item of this.items) {
      const size = [room ? long : NaN, thick || NaN];
      item.setSize(size[across ? 0 : 1], size[across ? 1 : 0]);
      item.moveTo(across ? place : 0, across ? 0 : place);
      place += (across ? item.width : item.height) + this.gap;
    }
  }
}

export interface TabBar extends Shared {}
for (const key of shared) {
  Object.defineProperty(TabBar.prototype, key, {
    get(this: { look: Record<string, unknown> }) {
      return this.look[key];
    },
    set(this: { look: Record<string, unknown>; items: Record<string, unknown>[] }, value: unknown) {
      this.look[key] = value;
      for (const item of this.items) item[key] = value;
    },
  });
}
