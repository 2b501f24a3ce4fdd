import type { Skin } from '../../../../engine';
import type { ManHuaUI } from '../../../../ui';
import { AssetsLoader } from '../../../data/AssetsLoader';
import { numbered } from '../../base/numbered';
import { Page } from '../../base/Page';
import { Path } from '../../../PathConst';

/** Pictures of the comic. */
const PICTURES = 5;
const pictureOf = (number: number): Skin => `${Path.ui}manhua/timg_${number}.jpg`;

/** How it all began, in five pictures. Behind the last one the new player comes into being. */
export class CartoonPage extends Page<ManHuaUI> {
  protected override scene = 'ManHuaUI' as const;

  /** Makes the player. */
  dataSource: (() => void) | undefined;
  private picture = 1;
  private readonly shown = new AssetsLoader();

  override init(): void {
    super.init();
    const { view } = this;
    for (const caption of numbered(view, 'txt_')) caption.visible = false;
    this.show();
  }

  override onOpen(): void {
    super.onOpen();
    this.scope.click(this.view.btn_next, () => this.next());
    // Whoever looks at a picture taps it.
    this.scope.tap(this.view.img, () => this.next());
    this.scope.add(() => this.shown.clear(true));
  }

  private next(): void {
    if (this.picture > PICTURES) return;
    this.picture++;
    if (this.picture <= PICTURES) this.show();
    else this.dataSource?.();
  }

  private show(): void {
    this.view.img.skin = pictureOf(this.picture);
    // Each fills a tenth of what a phone has for pictures: the next one arrives while this one is read, and the last one goes.
    this.shown.clear(true);
    this.shown.load([this.picture, this.picture + 1].filter((number) => number <= PICTURES).map(pictureOf), () => {});
  }
}
