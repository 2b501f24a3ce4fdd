import type { GameApp } from '../../../../GameApp';
import type { FigurePlace } from '../../../../engine';
import type { PageScope } from '../../base/PageScope';
import { appear } from '../../component/appear';
import { AvatarUIShow } from '../../component/AvatarUIShow';

/** The star who is chosen on a page, in full length. Another choice brings another star. */
export class ChosenStar {
  private readonly figure: AvatarUIShow;

  constructor(
    app: GameApp,
    private readonly scope: PageScope,
    private readonly place: FigurePlace,
  ) {
    this.figure = place.addChild(new AvatarUIShow(app));
  }

  show(star: number, action = AvatarUIShow.STAND): void {
    const { figure, place, scope } = this;
    figure.clear();
    figure.loadSkeleton(star, place.width / 2, place.height, { action });
    appear(scope, place, { ease: 'sineOut' });
  }
}
