/*
 * Turns a star's skill into percentages for one job in a film. The skill's row gives the value,
 * and `starSkills` says when it counts and what it raises.
 */
import { starSkills, type Effects, type Job } from '../../../src/game/data/film/starSkills';
import { Template } from '../../../src/game/data/Template';

/**
 * Builds a new object on each call, because `effectsOf` writes into what it gets.
 */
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
  const skill = starSkills[(row?.id ?? 0) - 1];
  if (!star || !row || !skill || !job.level || (skill.when && !skill.when(job))) return effects;
  // Levels above 3 count as 3. A value of 20 with a gain of 10 percent becomes 22.
  const value = (star.stars > 3 ? row.skill_val_4 : row.skill_val_3)[Math.min(job.level, 3) - 1] * (1 + (job.gain ?? 0) / 100);
  for (const [what, factor = 1] of skill.gains) {
    if (what === 'all') effects.attributes = effects.attributes.map((percent) => percent + value);
    else if (typeof what === 'number') effects.attributes[what] += value * factor;
    else effects[what] += value * factor;
  }
  return effects;
}
