import { Button, Node, Tween, type PointerHit } from '../../../engine';
import { logd } from '../../../utils/Log';

/** So many entries of the list belong to an option: name, words, picture, a mark for a picture with two states, colours of the words. */
const ENTRIES = 5;
/** Colours of the words of an option that names none. */
const COLORS = '#ffffff,#ffffff,#ffffff';

const rootOf = (node: Node): Node => (node.parent ? rootOf(node.parent as Node) : node);

/** One of several buttons shows. A tap on it unfolds the others upwards, or moves on to the next one. @public */
export class MyComboBox extends Node {
  /** Its buttons by the names of the options. */
  readonly named: Record<string, Button> = {};

  private readonly buttons: Button[] = [];
  private chosen: number;
  private isUnfolded = false;
  private onSelect: ((index: number) => void) | undefined;
  private onClick: ((unfolded: boolean) => void) | undefined;
  /** The root of the nodes, which hears taps beside the menu while it is unfolded. */
  private around: Node | undefined;

  constructor(
    selected = 0,
    options: readonly (string | undefined)[] = [],
    private readonly unfolds = true,
    private readonly speed = 100,
  ) {
    super();
    if (options.length % ENTRIES) logd('combox 数据不合法');
    else for (let place = 0; place < options.length; place += ENTRIES) this.addOption(options.slice(place, place + ENTRIES));
    this.chosen = Math.max(0, Math.min(selected, this.buttons.length - 1));
    this.showChosen();
  }

  get selectedIndex(): number {
    return this.chosen;
  }

  /** Nobody is told of it. */
  set selectedIndex(index: number) {
    this.chosen = Math.max(0, Math.min(index, this.buttons.length - 1));
    this.showChosen();
  }

  /** Hears each option that the player chooses. @public */
  setSelectHandler(handler: (index: number) => void): void {
    this.onSelect = handler;
  }

  /** Hears whether the menu unfolds or folds. @public */
  setclicktHandler(handler: (unfolded: boolean) => void): void {
    this.onClick = handler;
  }

  override destroy(): void {
    this.listenAround(false);
    for (const button of this.buttons) Tween.stop(button);
    super.destroy();
  }

  private addOption([name = '', label = '', skin = '', twoStates, colors]: readonly (string | undefined)[]): void {
    const button = Object.assign(new Button(), { skin, states: twoStates ? 2 : 1 });
    if (label) Object.assign(button, { label, labelSize: 16, labelColors: colors || COLORS, labelStroke: 2, labelStrokeColor: '#444444' });
    this.named[name] = button;
    const index = this.buttons.push(this.addChild(button)) - 1;
    button.on('click', (hit: PointerHit) => {
      hit.stop();
      this.press(index);
    });
  }

  /** The others, in their order. */
  private get others(): Button[] {
    return this.buttons.filter((_, index) => index !== this.chosen);
  }

  private showChosen(): void {
    const button = this.buttons[this.chosen];
    if (!button) return;
    for (const other of this.others) other.visible = false;
    Object.assign(button, { visible: true, y: 0 });
    this.addChild(button);
  }

  private select(index: number): void {
    this.chosen = index;
    this.showChosen();
    this.onSelect?.(index);
  }

  private press(index: number): void {
    if (!this.unfolds) this.select((this.chosen + 1) % this.buttons.length);
    else if (this.isUnfolded) this.fold(index);
    else this.unfold();
  }

  private unfold(): void {
    this.isUnfolded = true;
    this.others.forEach((button, place) => {
      button.visible = true;
      Tween.to(button, { y: -button.height * (place + 1) }, this.speed * (place + 1));
    });
    this.listenAround(true);
    this.onClick?.(true);
  }

  private fold(index = this.chosen): void {
    const { others } = this;
    this.isUnfolded = false;
    this.listenAround(false);
    others.forEach((button, place) => {
      const end = (): void => {
        button.visible = false;
        if (place === others.length - 1 && index !== this.chosen) this.select(index);
      };
      Tween.to(button, { y: 0 }, this.speed * (place + 1), { end });
    });
    this.onClick?.(false);
  }

  private readonly tapBeside = (): void => this.fold();

  private listenAround(listens: boolean): void {
    this.around?.off('click' as never, this.tapBeside as never);
    this.around = undefined;
    if (!listens) return;
    this.around = rootOf(this).on('click', this.tapBeside);
  }
}
