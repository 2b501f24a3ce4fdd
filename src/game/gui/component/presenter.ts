import type { GameApp } from '../../../GameApp';
import { Picture, type FigurePlace } from '../../../engine';
import { SEX_MAN } from '../../object/PlayerDataField';
import { AvatarUIShow } from './AvatarUIShow';

/** Puts somebody who speaks for a page into their place, from where whoever stood there leaves: a star, or the player for 0. Nobody has a figure before they are in the game. */
export function showPresenter(app: GameApp, place: FigurePlace, star: number, scale: number): AvatarUIShow | undefined {
  const { player } = app;
  place.skin = '';
  for (const earlier of [...place.children]) if (earlier instanceof AvatarUIShow) earlier.destroy();
  if (!player && !star) {
    const side = place.width;
    place.addChild(Object.assign(new Picture('ui/icon/star_nan.png'), { y: place.height - side, width: side, height: side }));
    return undefined;
  }
  const figure = star ? undefined : player!.GetSex() === SEX_MAN ? 'nanzhujue_daiji' : 'nvzhujue_daiji';
  const presenter = place.addChild(new AvatarUIShow(app));
  presenter.loadSkeleton(star, place.width / 2, place.height, { figure, scale, poses: false });
  return presenter;
}
