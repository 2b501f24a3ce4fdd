import { canRise, pointsNeeded } from '../../../src/game/data/film/filmRules';
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { give } from '../items';
import { reach } from '../quest/progress';

/** From one city block to the next, and help for those who stumble in the first. */
export const career: Rules = {
  /** The points are spent; what is left of them counts for the next block. */
  jiequ_level_up(player: Player) {
    const { data } = player;
    const block = data.GetCurJieQu();
    if (!canRise(block, { fame: data.GetMingYuVal(), points: data.GetJiFenVal() })) throw new Refusal();
    data.SetCurJieQu(block + 1);
    data.SetJiFenVal(data.GetJiFenVal() - pointsNeeded(block));
    give(player, Template.getJiequTempById(block + 1)!.gear_reward);
    reach(player, 'block', block + 1);
  },

  /** The old bank card of a beginner. Who has as much as it holds needs none. */
  free_dollar(player: Player) {
    const { data } = player;
    const [, dollars, times] = Template.getConfigTempById(1).money;
    if (data.GetCurJieQu() > 1 || data.GetFreeDollarCount() >= times || data.GetDollar() >= dollars) throw new Refusal();
    data.SetFreeDollarCount(data.GetFreeDollarCount() + 1);
    give(player, [item.dollars, dollars]);
  },
};
