import type { FilmResultInfo } from '../../../src/game/data/film/filmRecords';
import { pairsOf, sumIn } from '../../../src/game/data/pairs';
import { item } from '../../../src/game/data/item';
import { readRecord } from '../../../src/game/data/readRecord';
import { FILM_STATE_RESULT } from '../../../src/game/object/slots/playerdata';
import { SHARE_PAID } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { signedFor } from '../activity/activityRoom';
import { needTrust, useAd } from '../ads';
import { give } from '../items';

/** Diamonds for good news that friends hear of. */
const THANKS = 10;

/** More people want to see the film in hand: its dollars grow by so many percent, once. */
function advertise(player: Player, percent: number): void {
  const { data } = player;
  needTrust(player);
  const film = readRecord<FilmResultInfo>(data.GetFilmResultInfo());
  if (data.GetFilmState() !== FILM_STATE_RESULT || !film || film.advertised) throw new Refusal();
  const award = pairsOf(film.award).flatMap(([id, count]) => [id, id === item.dollars ? Math.floor((count * (100 + percent)) / 100) : count]);
  data.SetFilmResultInfo(JSON.stringify({ ...film, award, advertised: true } satisfies FilmResultInfo));
  player.tell(SHARE_PAID, [percent, sumIn(award, item.dollars)]);
}

function thank(player: Player): void {
  needTrust(player);
  give(player, [item.diamonds, THANKS]);
  player.tell(SHARE_PAID, []);
}

/** What there is for videos and for telling friends, where it belongs to no purchase. */
export const shares: Rules = {
  /** The last gift of the sign-in once more. */
  'ad_award 4'(player) {
    const signed = signedFor(player);
    needTrust(player);
    useAd(player, 4);
    if (!signed.gift.length) throw new Refusal();
    give(player, signed.gift);
    signed.gift = [];
    player.tell(SHARE_PAID, []);
  },

  /** For a film. */
  'ad_award 5'(player) {
    useAd(player, 5);
    advertise(player, 100);
  },
  'share_award 4': (player) => advertise(player, 10),

  /** For the award night, the awards of a day, and a star who was found. */
  'share_award 5': thank,
  'share_award 6': thank,
  'share_award 10': thank,
};
