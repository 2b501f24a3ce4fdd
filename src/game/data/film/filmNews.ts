import { MathU } from '../../../utils/MathU';
import type { FilmResultInfo } from './filmRecords';
import { Template, type Row } from '../Template';

/* What people say about a finished film, and where it runs. None of it changes what the film brings. */

const linesOf = (text: number): string[] => (Template.getPhb_goodTempById(text)?.word ?? '').split('|');

/** One of the lines of a short text. */
export const someLine = (text: number): string => MathU.oneOf(linesOf(text));

/** The director's words on a film, by its box-office class: others each time they speak of it. */
export function remarkOn({ type, total_box_office }: Pick<FilmResultInfo, 'type' | 'total_box_office'>, turn: number): string {
  const lines = linesOf(19 + type);
  return lines[(Math.floor(total_box_office) + turn) % lines.length];
}

// ---- The press --------------------------------------------------------------------------------------------------------------

/** The press writes about a film when it is finished (1), and while it runs (2). */
export type NewsKind = 1 | 2;

/** Number of the short text from which its lines come. */
export function newsText(kind: NewsKind, { score, type }: { score: number; type: number }): number {
  if (kind === 2) return type <= 2 ? 38 : type <= 4 ? 39 : 40;
  return score > 7 ? 37 : score >= 5 ? 36 : 35;
}

// ---- The audience -----------------------------------------------------------------------------------------------------------

/** What somebody writes who has seen the film, and how many like, answer and share that. */
export interface AudienceComment {
  name: string;
  rate: string;
  /** May lie above 10. */
  score: number;
  zan: number;
  ping: number;
  zhuan: number;
}

/** Comments on a film. */
export const MAX_APPRAISE = 5;

/** Which words suit a film. */
export const toneOf = (score: number): 'good_word' | 'medium_word' | 'nomal_word' => (score >= 7 ? 'good_word' : score >= 3 ? 'medium_word' : 'nomal_word');

/** Five people and what they think, or fewer where there are not enough of them. */
export function audienceComments({ score, total_box_office: takings }: { score: number; total_box_office: number }): AudienceComment[] {
  const { tb_name: names, tb_phb_comment: words } = Template.data;
  const { excellent, comment, transmit } = Template.getConfigTempById(1);
  const some = <Thing>(rows: readonly Thing[]): Thing[] => MathU.randomRangeArr(0, rows.length, MAX_APPRAISE).map((place) => rows[place]);
  const part = ([least, most]: readonly number[]): number => Math.floor((takings * MathU.randomRange(least, most)) / 100);
  const texts = some(words);
  return some(names)
    .slice(0, texts.length)
    .map(({ family_name, name_male, name_female }, place) => ({
      name: family_name + MathU.oneOf([name_male, name_female]),
      rate: texts[place][toneOf(score)],
      score: (score * MathU.randomRange(90, 105)) / 100,
      zan: part(excellent),
      ping: part(comment),
      zhuan: part(transmit),
    }));
}

// ---- The cinemas ------------------------------------------------------------------------------------------------------------

/** A chain of cinemas that a city block has won over. */
export interface Cinema {
  picture: string;
  quality: number;
  name: string;
}

export function cinemasOf({ clear_icon }: Pick<Row<'tb_jiequ'>, 'clear_icon'>): Cinema[] {
  const parts = clear_icon ? clear_icon.split('|') : [];
  return Array.from({ length: Math.floor(parts.length / 3) }, (_, place) => ({
    picture: parts[3 * place],
    quality: Number(parts[3 * place + 1]),
    name: parts[3 * place + 2],
  }));
}
