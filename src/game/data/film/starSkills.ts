/** The work of a star in a film, as far as skills ask for it. */
export interface Job {
  star: number;
  /** Level of the star's skill; 0 = not learned. */
  level: number;
  /** Percent that their car adds to it. */
  gain?: number;
  /** Place among the roles, and kind of role. */
  role: number;
  kind: number;
  genre: number;
}

/** What skills do to a film, in percent; expectation is in points. Attributes are those of the star alone. */
export interface Effects {
  attributes: number[];
  costars: number;
  bursts: number;
  expectation: number;
  ticket: number;
  firstDay: number;
  /** Like ticket, for films that few people praise. */
  weakTicket: number;
  income: number;
  award: number;
}

type Gain = [what: Exclude<keyof Effects, 'attributes'> | 'all' | number, factor?: number];
interface StarSkill {
  when?: (job: Job) => boolean;
  /** What it raises: an effect, all attributes, or one attribute by its number; and how many times its value. */
  gains: Gain[];
}

const VILLAIN = 6;
const SUPPORTING = [3, 4, 5];
const SECOND = 1.5;

const five = [0, 1, 2, 3, 4];
/** What each skill does in a film, in the order of their table. */
export const starSkills: readonly StarSkill[] = [
  ...[1, 2, 3, 4, 5, 6, 7, 8].map((genre): StarSkill => ({ when: (job) => job.genre === genre, gains: [['all']] })),
  ...five.map((type): StarSkill => ({ gains: [[type]] })),
  ...five.map((type): StarSkill => ({ gains: [[type], [(type + 1) % 5, SECOND]] })),
  { gains: [['ticket']] },
  { gains: [['firstDay']] },
  { gains: [['expectation']] },
  { gains: [['bursts']] },
  { gains: [['costars']] },
  { gains: [['weakTicket']] },
  { gains: [['income']] },
  { gains: [['award']] },
  { when: ({ kind }) => kind === VILLAIN, gains: [['all']] },
  { when: ({ role }) => role === 0, gains: [['all'], ['ticket', SECOND]] },
  { gains: [['ticket']] },
  { when: ({ kind }) => SUPPORTING.includes(kind), gains: [['all']] },
];
