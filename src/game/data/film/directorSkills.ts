import { readRecord } from '../readRecord';
import { Template, type Row } from '../Template';

/** Kinds of what a director can do on the set. */
export const SKILL = { CREW: 1, GENRE: 2, GUEST: 3, GRADE: 4, REWARDS: 5, CHARM: 6 } as const;

type Director = { GetFilmSkillInfo(): string };

/** What the director does for the film in hand, each skill at the level that they have. */
export const skillsInUse = (director: Director | undefined): Row<'tb_director_skill'>[] =>
  (readRecord<number[]>(director?.GetFilmSkillInfo()) ?? []).flatMap((id) => Template.getDirector_skillTempById(id) ?? []);

/** The one of a kind, if they use it. */
export const skillInUse = (director: Director | undefined, kind: number): Row<'tb_director_skill'> | undefined =>
  skillsInUse(director).find(({ type }) => type === kind);
