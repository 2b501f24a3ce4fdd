import type { Sides } from './assets/atlasFormat';
import { tell } from './ControlEvents';
import { Picture } from './Picture';
import { SelfSized } from './SelfSized';
import type { Skin } from './skin';

/** A bar that fills from the left. Tells "change" whenever its value does. */
export class ProgressBar extends SelfSized {
  private readonly ground = this.addChild(new Picture());
  private readonly filling = this.addChild(new Picture());
  private part = 0;

  constructor() {
    super();
    for (const picture of [this.ground, this.filling]) picture.on('loaded', () => this.contentChanged());
  }

  /** From 0 to 1; what lies beyond is cut off. */
  get value(): number {
    return this.part;
  }

  set value(value: number) {
    const part = Math.min(1, Math.max(0, value || 0));
    if (part === this.part) return;
    this.part = part;
    this.place();
    tell(this, 'change');
  }

  /** Where the filled part ends. */
  get headX(): number {
    return this.width * this.part;
  }

  /** The picture of the filled part. */
  get skin(): Skin {
    return this.filling.skin;
  }

  set skin(name: Skin) {
    this.filling.skin = name;
    this.contentChanged();
  }

  get sizeGrid(): Sides | null {
    return this.filling.sizeGrid;
  }

  set sizeGrid(value: Sides | null) {
    this.filling.sizeGrid = value;
  }

  /** The picture that it fills. */
  get groove(): Skin {
    return this.ground.skin;
  }

  set groove(name: Skin) {
    this.ground.skin = name;
    this.contentChanged();
  }

  protected override contentSize(): { width: number; height: number } {
    const { sourceWidth, sourceHeight } = this.ground.skin ? this.ground : this.filling;
    return { width: sourceWidth, height: sourceHeight };
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    this.place();
  }

  private place(): void {
    this.ground.setSize(this.width, this.height);
    // Its round ends need some room.
    this.filling.setSize(Math.max(this.headX, Math.min(this.height, this.width)), this.height);
    this.filling.visible = this.part > 0;
  }
}
