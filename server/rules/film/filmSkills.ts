import { Template } from '../../../src/game/data/Template';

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
interface Skill {
  when?: (job: Job) => boolean;
  /** What it raises: an effect, all attributes, or one attribute by its number; and how many times its value. */
  gains: Gain[];
}

const VILLAIN = 6;
const SUPPORTING = [3, 4, 5];
const SECOND = 1.5;

const five = [0, 1, 2, 3, 4];
/** In the order of the table of skills, from 1. */
const skills: Skill[] = [
  ...[1, 2, 3, 4, 5, 6, 7, 8].map((genre): Skill => ({ when: (job) => job.genre === genre, gains: [['all']] })),
  ...five.map((type): Skill => ({ gains: [[type]] })),
  ...five.map((type): Skill => ({ gains: [[type], [(type + 1) % 5, SECOND]] })),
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

export const noEffects = (): Effects => ({
  attributes: [0, 0, 0, 0, 0],
  costars: 0,
  bursts: 0,
  expectation: 0,
  ticket: 0,
  firstDay: 0,
  weakTicket: 0,
  income: 0,
  award: 0,
});

/** What the skill of a star does in a film. */
export function effectsOf(job: Job): Effects {
  const effects = noEffects();
  const star = Template.getStarTempById(job.star);
  const row = Template.getStar_skillTempById(star?.skill ?? 0);
  const skill = skills[(row?.id ?? 0) - 1];
  if (!star || !row || !skill || !job.level || (skill.when && !skill.when(job))) return effects;
  const value = (star.stars > 3 ? row.skill_val_4 : row.skill_val_3)[Math.min(job.level, 3) - 1] * (1 + (job.gain ?? 0) / 100);
  for (const [what, factor = 1] of skill.gains) {
    if (what === 'all') effects.attributes = effects.attributes.map((percent) => percent + value);
    else if (typeof what === 'number') effects.attributes[what] += value * factor;
    else effects[what] += value * factor;
  }
  return effects;
}
