import { fitsRole, matchedRoles } from './filmCast';
import type { FilmScenarioInfo } from './filmRecords';
import { metShares } from './filmRules';
import { Template, type Row } from '../Template';

/* What the pages of a film work out before they show it. */

type Script = Row<'tb_juben'>;

// ---- The choice of the script -----------------------------------------------------------------------------------------------

/** A script as its card shows it. */
export interface ScriptCard {
  id: number;
  temp: Script;
  /** Title that the server proposes, and the script's place among the offers, from 1. */
  name: string;
  pos: number;
  challenge: boolean;
  /** Audience groups that the market satisfies, and roles that the player's stars fill well. */
  hot_num: number;
  qihe_num: number;
  /** One card suits the stars, another one the market. */
  mark: 'match' | 'hot' | '';
}

/** From so many groups or roles on a script suits the market, or the stars. */
export const SUITS = 3;

/** The cards of the scripts on offer: that of the challenge first, then the greatest. */
export function scriptCards(
  offers: readonly FilmScenarioInfo[],
  { shares, stars, challenge = 0 }: { shares: readonly number[]; stars: readonly number[]; challenge?: number },
): ScriptCard[] {
  const known = offers.flatMap(({ id, name }, place) => {
    const temp = Template.getJubenTempById(id);
    return temp ? [{ id, name, temp, pos: place + 1 }] : [];
  });
  const matches = matchedRoles(
    known.map(({ temp }) => temp),
    stars,
  );
  const cards = known
    .map((offer, place): ScriptCard => ({
      ...offer,
      challenge: offer.id === challenge,
      hot_num: metShares(offer.temp, shares).filter((met) => met).length,
      qihe_num: matches[place],
      mark: '',
    }))
    .sort((one, other) => Number(other.challenge) - Number(one.challenge) || other.temp.stars - one.temp.stars || other.id - one.id);
  for (const card of cards) {
    const free = (mark: ScriptCard['mark']): boolean => !cards.some((other) => other.mark === mark);
    const [hot, match] = [card.hot_num >= SUITS, card.qihe_num >= SUITS];
    if (hot && match && free('match')) card.mark = 'match';
    else if (hot && free('hot')) card.mark = 'hot';
    else if (match && free('match')) card.mark = 'match';
  }
  return cards;
}

// ---- The casting ------------------------------------------------------------------------------------------------------------

/** What lists of stars are sorted by. */
interface Candidate {
  readonly starId: number;
  readonly starTemp: Row<'tb_star'> | null;
  readonly starXing: number;
  readonly starStage: number;
  readonly starLv: number;
  readonly starCountry: number;
}

/** The stars who fit a role: the recommended one first, then the best. */
export function candidatesFor<Star extends Candidate>(
  script: Script,
  role: number,
  stars: readonly Star[],
  isRecommended: (star: number) => boolean = () => false,
): Star[] {
  const first = ({ starId }: Star): number => (isRecommended(starId) ? 1 : 0);
  return stars
    .filter(({ starTemp }) => starTemp && fitsRole(script, role, starTemp))
    .sort(
      (one, other) =>
        first(other) - first(one) ||
        other.starXing - one.starXing ||
        other.starStage - one.starStage ||
        other.starLv - one.starLv ||
        one.starCountry - other.starCountry,
    );
}

/** Whether the extra joins them: for an empty role for which nobody is left. Without candidates there is always the extra. */
export const needsExtra = (candidates: readonly number[], cast: readonly number[], isEmpty: boolean): boolean =>
  !candidates.length || (isEmpty && candidates.every((star) => cast.includes(star)));

/** The genres of a film, the one that suits its script best first. */
export const genreOrder = ({ like }: Script): Row<'tb_move_style'>[] => {
  const genres = Template.data.tb_move_style;
  const best = genres[like[0] - 1];
  return best ? [best, ...genres.filter((genre) => genre !== best)] : [...genres];
};

// ---- The release ------------------------------------------------------------------------------------------------------------

/** How much of the roles' attributes is of a type, from 0 to 1; one that no role has counts as if one had it. */
export const demandFor = ({ attr }: Script, type: number): number => Math.max(1, attr.filter((other) => other === type).length) / attr.length;

/** One run of a level bar: the level that shows, what it asks for, and how far the bar fills. */
export interface LevelFill {
  level: number;
  need: number;
  part: number;
}

/** How a level bar runs through all levels that were passed, and stops in the last one. */
export function levelFills(from: number, to: number, exp: number, needOf: (level: number) => number): LevelFill[] {
  return Array.from({ length: to - from + 1 }, (_, step) => {
    const level = from + step;
    const need = needOf(level);
    return { level, need, part: level < to || !need ? 1 : exp / need };
  });
}

/** Marks of five that a score from 0 to 10 lights. */
export const litStars = (score: number): number => Math.round(score / 2);

/** What a number was before a skill raised it by so many percent. */
export const beforeSkill = (value: number, percent: number): number => (value * 100) / (100 + percent);
