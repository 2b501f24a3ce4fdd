import { opensSystem, progressOf, systems } from '../../src/game/data/systemRules';
import { Template } from '../../src/game/data/Template';
import type { Player } from '../Player';
import { Refusal } from '../Refusal';

/** Refuses what belongs to a system that the player has not opened. Developers have opened them all. */
export function needSystem({ data, world }: Player, system: keyof typeof systems): void {
  const row = Template.getOpenTempById(systems[system]);
  if (!world.options.developer && row && !opensSystem(row, progressOf(data))) throw new Refusal();
}
