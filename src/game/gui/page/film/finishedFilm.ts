import type { GameApp } from '../../../../GameApp';
import type { Picture } from '../../../../engine';
import { litStars } from '../../../data/film/filmPages';
import type { FilmResultInfo, FilmScenarioInfo } from '../../../data/film/filmRecords';
import { readRecord } from '../../../data/readRecord';
import { Template, type Row } from '../../../data/Template';
import { numbered } from '../../base/numbered';

/** Everything that the pages of the release show of the film in hand. */
export interface FinishedFilm {
  readonly script: Row<'tb_juben'>;
  readonly title: string;
  readonly cast: readonly number[];
  readonly result: FilmResultInfo;
}

/** The film in hand, once it is shot. */
export function finishedFilm({ player }: GameApp): FinishedFilm | undefined {
  const info = readRecord<FilmScenarioInfo>(player?.GetFilmScenarioInfo());
  const result = readRecord<FilmResultInfo>(player?.GetFilmResultInfo());
  const script = info && Template.getJubenTempById(info.id);
  if (!script || !result) return undefined;
  return { script, title: info.name, cast: readRecord<number[]>(player!.GetFilmStarInfo()) ?? [], result };
}

/** The five marks of a score. */
type ScoreStars = Record<`img_star_${0 | 1 | 2 | 3 | 4}`, Picture>;

export function showScore(view: ScoreStars, score: number): void {
  const lit = litStars(score);
  numbered(view, 'img_star_').forEach((star, place) => (star.skin = `ui/paishe/tu_xing${place < lit ? 1 : 2}.png`));
}
