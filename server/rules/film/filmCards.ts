import { item } from '../../../src/game/data/item';
import type { Player } from '../../Player';
import type { Rules } from '../rule';
import type { Hooks } from '../hooks';
import { fillUp, pay } from '../items';

/** Film cards come back by themselves up to so many, one after so many seconds. */
const FULL = 3;
const PERIOD = 1200;

/** Gives the cards whose time has come. The game counts whole seconds down, and asks when less than one is left. */
function refill(player: Player): void {
  const { data, world } = player;
  const due = data.GetFilmCardReplyTime();
  const late = world.seconds - due;
  if (!due || late < -1) return;
  const cards = 1 + Math.floor(Math.max(0, late) / PERIOD);
  fillUp(player, item.filmCard, FULL, cards);
  data.SetFilmCardReplyTime(data.GetFilmCard() < FULL ? world.seconds - late + cards * PERIOD : 0);
}

/** Takes the card with which a film begins. The next one is on its way from then on. */
export function useFilmCard(player: Player): void {
  const { data, world } = player;
  refill(player);
  pay(player, [item.filmCard, 1]);
  if (data.GetFilmCard() < FULL && !data.GetFilmCardReplyTime()) data.SetFilmCardReplyTime(world.seconds + PERIOD);
}

export const filmCards: Rules = { reply_film_card: refill };

export const filmCardHooks: Hooks = {
  ahead: { FilmCardReplyTime: PERIOD },
  enter: refill,
};
