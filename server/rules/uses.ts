import { BOOST, BOOSTER, expectationTier } from '../../src/game/data/filmRules';
import { ITEM_USED } from '../../src/hanlder/results';
import type { Player } from '../Player';
import { Refusal } from '../Refusal';
import type { Rules } from '../Rules';
import { raiseExpectation } from './expectation';
import { pay } from './items';

/** Nobody can look forward to a film more than that. */
const TOP_TIER = 6;

/** What a player gets who uses things, by item: pairs of item and count. The things are gone by then; a refusal brings them back. */
export const uses: { [item: number]: ((player: Player, count: number) => readonly number[]) | undefined } = {
  [BOOSTER](player, count) {
    if (expectationTier(player.data.GetCurExpectation()) === TOP_TIER) throw new Refusal();
    raiseExpectation(player, BOOST * count);
    return [];
  },
};

export const itemUses: Rules = {
  'item_opt 2'(player, { entry, count }) {
    const use = uses[entry];
    if (!use || !count) throw new Refusal();
    pay(player, [entry, count]);
    const got = use(player, count);
    if (got.length) player.tell(ITEM_USED, [...got]);
  },
};
