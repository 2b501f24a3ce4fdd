import type { GameApp } from '../../../GameApp';
import { Label, Node, Picture, type Skin } from '../../../engine';
import { Path } from '../../PathConst';

/** How much of its cell an icon fills. */
const ICON = 100 / 106;

/** A square cell for a thing that the player owns, needs or can win: its icon on a ground, in the frame of its quality. */
export class Grid extends Node {
  /** The quality whose frame it shows; -1 for none. */
  protected quality = -1;
  protected ground: Picture | undefined;
  private picture: Picture | undefined;
  private frame: Picture | undefined;
  private groundLabel: Label | undefined;

  constructor(protected readonly _app: GameApp) {
    super();
  }

  /** Takes the place of a picture in a view, and that picture as its ground. */
  init(place: Picture): this {
    const { parent, x, y, width, height, anchorX, anchorY, scaleX, scaleY } = place;
    if (!parent) return this;
    place.visible = false;
    this.setBgSkin(Object.assign(new Picture(place.skin), { width, height }));
    Object.assign(this, { x, y, anchorX, anchorY, scaleX, scaleY });
    return parent.addChildAt(this, parent.getChildIndex(place));
  }

  /** Lays it on a picture, by its name or as a control. It becomes as large as that. */
  setBgSkin(ground: Skin | Picture): void {
    if (typeof ground !== 'string') {
      this.ground?.destroy();
      this.ground = ground;
    } else if (this.ground) this.ground.skin = ground;
    else this.ground = new Picture(ground);
    Object.assign(this.ground!, { visible: true, anchorX: 0, anchorY: 0, scaleX: 1, scaleY: 1, centerX: 0, centerY: 0 });
    this.addChildAt(this.ground!, 0);
    this.setSize(this.ground!.width, this.ground!.height);
  }

  /** Writes a text on the ground. @public */
  setBgLabel(text: string): void {
    if (!this.ground) return;
    this.groundLabel ??= this.ground.addChild(Object.assign(new Label(), { x: 16, y: 28, color: '#90b9c6', fontSize: 20 }));
    this.groundLabel.text = text;
  }

  /** Shows the picture of the thing; an empty name takes it away. */
  setIcon(skin: Skin): void {
    if (!this.picture) {
      if (!skin) return;
      this.picture = this.addChildAt(Object.assign(new Picture(), { centerX: 0, centerY: 0 }), this.ground ? 1 : 0);
      this.sizeChanged();
    }
    this.picture.skin = skin;
  }

  get icon(): Picture | undefined {
    return this.picture;
  }

  /** Shows the frame of a quality from 0 to 6; any other number takes it away. */
  setQuality(quality: number): void {
    this.quality = quality >= 0 && quality <= 6 ? quality : -1;
    if (!this.frame) {
      if (this.quality < 0) return;
      const below = this.picture ?? this.ground;
      this.frame = this.addChildAt(Object.assign(new Picture(), { centerX: 0, centerY: 0 }), below ? this.getChildIndex(below) + 1 : 0);
      this.sizeChanged();
    }
    this.frame.skin = this.quality < 0 ? '' : `${Path.ui}tongyong/pzk_${quality}.png`;
  }

  /** Shows nothing but its ground. */
  clear(): void {
    this.setIcon('');
    this.setQuality(-1);
  }

  protected override sizeChanged(): void {
    super.sizeChanged();
    const { width, height } = this;
    if (!width) return;
    this.ground?.setSize(width, height);
    this.frame?.setSize(width, height);
    this.picture?.setSize(width * ICON, height * ICON);
  }
}
