import { ATTRIBUTES, isSetReady } from '../../../src/game/data/star/starRules';
import { Template } from '../../../src/game/data/Template';
import { GATHERED } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { Hooks } from '../hooks';
import { isSigned, setAttributes, signedStars } from './starRecords';
import { needSystem } from '../systems';

/** A point of the screen is no longer, as clients write it. */
const POINT = 50;

/** Adds up what all the sets that a player has completed give to every star. */
function addUp(player: Player): void {
  const { data } = player;
  const sums = new Array<number>(ATTRIBUTES).fill(0);
  for (const {
    id,
    add_attr: [attribute, value],
  } of Template.data.tb_collect)
    if (data.GetGatherStarFlag(id - 1)) sums[attribute] += value;
  sums.forEach((sum, attribute) => data.SetGatherStarAttr(attribute, sum));
  for (const star of signedStars(player)) setAttributes(player, star);
}

export const starSets: Rules = {
  /** Takes the gift for a complete set of stars. */
  shouji_star(player, { id, data: point }) {
    needSystem(player, 'SYS_OPEN_STAR');
    const { data, star } = player;
    const set = Template.getCollectTempById(id);
    const roster = { isSigned: (id: number) => isSigned(player, id), fondnessOf: (id: number) => star.GetStarFriendlyLv(id - 1) };
    if (!set || data.GetGatherStarFlag(id - 1) || !isSetReady(set, roster) || point.length > POINT) throw new Refusal();
    data.SetGatherStarFlag(id - 1, true);
    addUp(player);
    player.tell(GATHERED, { reward: set.add_attr, other: point });
  },
};

/** What sets give may have changed since a player was last here. */
export const starSetHooks: Hooks = { enter: addUp };
