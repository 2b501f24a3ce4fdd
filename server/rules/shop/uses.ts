import { BOOST, BOOSTER, expectationTier } from '../../../src/game/data/film/filmRules';
import { Template } from '../../../src/game/data/Template';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import { dropsOf } from '../drops';
import { raiseExpectation } from '../film/expectation';
import { give } from '../items';

/** Nobody can look forward to a film more than that. */
const TOP_TIER = 6;

/** Returns what a player gets for using so many, as pairs of item and count. The things are gone by then; a refusal brings them back. */
type Use = (player: Player, count: number) => readonly number[];

/** What things are good for, by item; packs and chests are opened. */
const uses: { [item: number]: Use | undefined } = {
  [BOOSTER](player, count) {
    if (expectationTier(player.data.GetCurExpectation()) === TOP_TIER) throw new Refusal();
    raiseExpectation(player, BOOST * count);
    return [];
  },
};

/** Everything is in a pack that the table lists: nothing is left to luck. */
const open =
  (drops: readonly number[]): Use =>
  (player, count) =>
    give(
      player,
      drops.flatMap((drop) => dropsOf(drop)).flatMap((lot) => [lot.item, lot.count * count]),
    );

/** How an item is used; nothing if it has no use. */
export function useOf(id: number): Use | undefined {
  const drops = Template.getItemTempById(id)?.id_drops ?? [];
  return uses[id] ?? (drops.length ? open(drops) : undefined);
}
