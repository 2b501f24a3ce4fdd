/*
 * Runs a developer's chat line as a change to their own money, and refuses it elsewhere.
 */
import type { Player } from '../Player';
import { Refusal } from '../Refusal';
import type { Rules } from '../Rules';

/** Lines such as "@diamond 500", typed as chat, with which developers help themselves. */
const commands: { [name: string]: (player: Player, value: number) => void } = {
  diamond: ({ data }, value) => data.SetDiamond(value),
  dollar: ({ data }, value) => data.SetDollar(value),
};

export const command: Rules = {
  gm_command(player, { gm_commands }) {
    const [, name, value] = /@(\w+) (\d{1,9})\s*$/.exec(gm_commands) ?? [];
    // Without hasOwn, a name like "toString" would find an inherited function. An unmatched line
    // leaves the name undefined and is refused.
    const run = Object.hasOwn(commands, name) ? commands[name] : undefined;
    if (!player.world.options.developer || !run) throw new Refusal();
    run(player, Number(value));
  },
};
