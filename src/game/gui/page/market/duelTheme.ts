import type { GameApp } from '../../../../GameApp';
import type { Row } from '../../../data/Template';

/** What a theme of the duels asks for: the place among the kinds of a star, the kind, and its name. */
export interface Ask {
  place: number;
  kind: number;
  name: string;
}

/** The wishes of a theme: country, age, acting and sex, as far as it has any. */
export function asksOf({ marketMgr, starMgr }: GameApp, theme: Row<'tb_wpdjzt'> | null): Ask[] {
  if (!theme) return [];
  const kinds = [theme.country, theme.age, theme.star_type, theme.sex];
  const names = [marketMgr.getCountry(theme.country), starMgr.getAge(theme.age), starMgr.getActingSkill(theme.star_type), marketMgr.getSex(theme.sex)];
  return kinds.flatMap((kind, place) => (kind ? [{ place, kind, name: names[place] }] : []));
}
