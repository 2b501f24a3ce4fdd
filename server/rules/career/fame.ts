import { item } from '../../../src/game/data/item';
import { FAME_GAINED } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { give } from '../items';

/** What a new level brings: tickets that promote films, diamonds, and inspiration, which the game shows on its own. */
const TICKETS = 5;
const DIAMONDS = 10;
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
