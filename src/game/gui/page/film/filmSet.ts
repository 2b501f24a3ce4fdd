import type { Skin } from '../../../../engine';
import type { GameApp } from '../../../../GameApp';
import { Path } from '../../../PathConst';

/** The ground on which the film in hand is shot: each genre has a set of its own. */
export const filmSet = ({ player }: GameApp): Skin => `${Path.ui}backdrop/set_${player!.GetCurFilmJuBenLike()}.jpg`;
