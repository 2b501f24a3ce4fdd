import type { GameApp } from '../../../../GameApp';

/** The ground on which the film in hand is shot: each genre has a set of its own. */
export const filmSet = ({ player }: GameApp): string => `ui/backdrop/set_${player!.GetCurFilmJuBenLike()}.jpg`;
