import type { GameApp } from '../../../GameApp';
import { Picture, type FigurePlace } from '../../../engine';
import { AvatarUIShow } from './AvatarUIShow';
import { directorFigure } from './directorFigure';

/** How far below the top of a figure the portrait hangs. */
const PORTRAIT = 40;

/**
 * Puts somebody who speaks for a page into their place, from where whoever stood there leaves: a star, a figure by its name, or the player for 0.
 * Nobody has a figure before they are in the game: a portrait speaks there.
 */
export function showPresenter(app: GameApp, place: FigurePlace, who: number | string, scale: number, action = AvatarUIShow.STAND): AvatarUIShow | undefined {
  const { player } = app;
  place.skin = '';
  for (const earlier of [...place.children]) if (earlier instanceof AvatarUIShow) earlier.destroy();
  if (!player && !who) {
    place.addChild(Object.assign(new Picture('ui/denglu/speaker.png'), { x: place.width / 2, y: PORTRAIT, anchorX: 0.5 }));
    return undefined;
  }
  const [star, figure] = typeof who === 'string' ? [0, who] : who ? [who] : [0, directorFigure({ sex: player!.GetSex() })];
  const presenter = place.addChild(new AvatarUIShow(app));
  presenter.loadSkeleton(star, place.width / 2, place.height, { figure, scale, action, poses: false });
  return presenter;
}
