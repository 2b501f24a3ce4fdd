import { guideSteps } from '../../../src/game/data/guide/guideSteps';
import { item } from '../../../src/game/data/item';
import { FIRST_STARS } from '../../../src/game/data/star/starRules';
import { STAR_SIGNED } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import { give } from '../items';
import type { Rules } from '../rule';
import { signedStars, signStar } from '../star/starRecords';

const { GUID_TYPE_22, GUID_TYPE_END } = guideSteps;

/** What the guide leaves behind, as he says. */
const FAREWELL = [item.filmCard, 2];

/** After the first film somebody joins the first star. Who goes through the step again meets nobody new. */
function sendFriend(player: Player): void {
  const signed = signedStars(player);
  const friend = FIRST_STARS.find((id) => !signed.includes(id));
  if (signed.length > 1 || !friend) return;
  signStar(player, friend);
  player.tell(STAR_SIGNED, friend);
}

export const guide: Rules = {
  /** The game names the step with which it wants to go on: as a rule the next one, after a break also an earlier one. */
  complete_yindao(player, { id }) {
    const { data } = player;
    if (!id || id > GUID_TYPE_END || data.GetNewYinDaoId() >= GUID_TYPE_END) throw new Refusal();
    if (id === GUID_TYPE_22 && data.GetNewYinDaoId() !== id) sendFriend(player);
    data.SetNewYinDaoId(id);
    // Its films have used up all cards, and now the player wants to make one of their own.
    if (id === GUID_TYPE_END) give(player, FAREWELL);
  },
};
