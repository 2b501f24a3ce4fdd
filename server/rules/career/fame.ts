import { item } from '../../../src/game/data/item';
import { FAME_GAINED } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { give } from '../items';

/** Tickets to promote films that a new level brings. */
const TICKETS = 5;
/** Diamonds that a new level brings. */
const DIAMONDS = 10;
/** Inspiration that a new level brings; the game shows it on its own. */
const INSPIRATION = 20;
/** Where experience comes from, as clients are told. */
export const AFTER_FILM = 1;

/** Gives experience, and what new levels bring. */
export function earnExperience(player: Player, add_exp: number, type = 0): void {
  const { data } = player;
  const [old_lv, old_exp] = [data.GetLevel(), data.GetExp()];
  give(player, [item.experience, add_exp]);
  const levels = data.GetLevel() - old_lv;
  const award = levels ? [item.diamonds, DIAMONDS * levels, item.promotion, TICKETS * levels] : [];
  const money = INSPIRATION * levels;
  give(player, [...award, item.inspiration, money]);
  player.tell(FAME_GAINED, { old_lv, new_lv: data.GetLevel(), old_exp, new_exp: data.GetExp(), add_exp, money, is_lv: levels > 0, type, award });
}
