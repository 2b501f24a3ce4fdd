import type { GameApp } from '../../../../GameApp';
import { PLAYERDATA_STR_TOUR_INFO } from '../../../object/PlayerDataField';
import type { PageScope } from '../../base/PageScope';

/** Places that the server has for venues; players have half of them. */
const PLACES = 10;

/** Runs whenever one of the player's venues changes. */
export function hearVenues({ player }: GameApp, scope: PageScope, run: () => void): void {
  for (let place = 0; place < PLACES; place++) scope.text(player, PLAYERDATA_STR_TOUR_INFO + place, run);
}
