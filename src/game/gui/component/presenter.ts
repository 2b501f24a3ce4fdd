import type { GameApp } from '../../../GameApp';
import { Picture, type FigurePlace } from '../../../engine';
import { AvatarUIShow } from './AvatarUIShow';
import { directorFigure } from './directorFigure';

/**
 * Puts somebody who speaks for a page into their place, from where whoever stood there leaves: a star, a figure by its name, or the player for 0.
 * Nobody has a figure before they are in the game.
 */
export function showPresenter(app: GameApp, place: FigurePlace, who: number | string, scale: number, action = AvatarUIShow.STAND): AvatarUIShow | undefined {
  const { player } = app;
  place.skin = '';
  for (const earlier of [...place.children]) if (earlier instanceof AvatarUIShow) earlier.destroy();
  if (!player && !who) {
    const side = place.width;
    place.addChild(Object.assign(new Picture('ui/icon/star_nan.png'), { y: place.height - side, width: side, height: side }));
    return undefined;
  }
  const [star, figure] = typeof who === 'string' ? [0, who] : who ? [who] : [0, directorFigure({ sex: player!.GetSex() })];
  const presenter = place.addChild(new AvatarUIShow(app));
  presenter.loadSkeleton(star, place.width / 2, place.height, { figure, scale, action, poses: false });
  return presenter;
}
