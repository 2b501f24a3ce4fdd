import type { GameApp } from '../../../../GameApp';
import type { FigurePlace } from '../../../../engine';
import type { Star } from '../../../object/Star';
import type { PageScope } from '../../base/PageScope';
import { AvatarUIShow } from '../../component/AvatarUIShow';

/** How far stars slide aside. */
const OFF_WIDTH = 350;
/** Milliseconds in which they do. */
const SLIDE = 300;

/** Where a star stands. When another one comes, both slide on. */
export class StarFigures {
  private shown: AvatarUIShow;
  private other: AvatarUIShow;
  /** Whoever is on their way stays, whatever becomes of the star before. */
  private sliding = false;

  constructor(
    app: GameApp,
    private readonly scope: PageScope,
    place: FigurePlace,
    /** Where their feet are in the place. */
    private readonly x: number,
    private readonly y: number,
  ) {
    place.skin = '';
    [this.other, this.shown] = [0, 1].map(() => {
      const figure = place.addChild(new AvatarUIShow(app));
      scope.add(() => figure.destroy());
      return figure;
    });
  }

  show(star: Star): void {
    if (this.sliding) return;
    this.other.clear();
    this.shown.loadSkeleton(star.starTemp?.id ?? 0, this.x, this.y);
  }

  /** The star before comes from the left, the next one from the right. */
  change(star: Star, before: boolean, end: () => void): void {
    const { x, y, scope } = this;
    this.sliding = true;
    const side = before ? -OFF_WIDTH : OFF_WIDTH;
    [this.shown, this.other] = [this.other, this.shown];
    const { shown, other } = this;
    shown.loadSkeleton(star.starTemp?.id ?? 0, x + side, y);
    shown.alpha = 0;
    scope.tween(shown, { x, alpha: 1 }, SLIDE);
    scope.tween(other, { x: x - side, alpha: 0 }, SLIDE, {
      end: () => {
        other.clear();
        other.alpha = 1;
        this.sliding = false;
        end();
      },
    });
  }
}
