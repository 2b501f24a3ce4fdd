import { EnumToString } from '../../../src/game/data/EnumToString';
import { pairsOf } from '../../../src/game/data/pairs';
import { MAIL_STATE_NEW, MAIL_STATE_NULL, MAX_MAIL } from '../../../src/game/object/slots/mail';
import { DAY } from '../../calendar';
import type { Player } from '../../Player';
import { canHold, give } from '../items';

export interface Letter {
  /** Both may hold markup: escape what players wrote. */
  title: string;
  text: string;
  /** Pairs of item and count. */
  goods?: readonly number[];
  /** How long it stays; 0 = for ever. Goods wait until somebody takes them. */
  days?: number;
}

/** Days for which a letter stays that holds nothing. */
const STAY = 7;
/** Things for which an envelope has room. */
const ROOM = 14;

/** Whether a letter holds something that nobody has taken. */
export const hasGoods = ({ mail }: Player, letter: number): boolean => !!mail.GetMailItems(letter) && mail.GetMailState(letter) !== MAIL_STATE_NULL;

/** Takes what there is room for out of a letter. Returns what has to stay. */
export function empty(player: Player, letter: number): number[] {
  const { mail } = player;
  const rest: number[] = [];
  for (const pair of pairsOf(mail.GetMailItems(letter).split(',').map(Number))) {
    if (canHold(player, pair[0])) give(player, pair);
    else rest.push(...pair);
  }
  if (rest.length) mail.SetMailItems(letter, rest.join());
  else mail.SetMailState(letter, MAIL_STATE_NULL);
  return rest;
}

/**
 * Writes to a player, and more letters than one when there is too much to put in. In a full box a letter takes the place of one that is over or has
 * nothing left to say, then of one that holds nothing, or else of the oldest, whose goods the player gets.
 */
export function post(player: Player, { title, text, goods = [], days }: Letter): void {
  const { mail, world } = player;
  const now = world.seconds;
  const worth = (place: number): number => {
    if (!mail.GetMailTitle(place)) return 0;
    if (hasGoods(player, place)) return 3;
    const end = mail.GetMailEndTime(place);
    return (end && end <= now) || mail.GetMailState(place) !== MAIL_STATE_NEW ? 1 : 2;
  };
  const places = Array.from({ length: MAX_MAIL }, (_, place) => place);
  const [place] = places.sort((one, other) => worth(one) - worth(other) || mail.GetMailBeginTime(one) - mail.GetMailBeginTime(other) || one - other);
  // What finds no room goes on in the new one.
  const isFull = worth(place) === 3;
  const all = isFull ? [...goods, ...empty(player, place)] : goods;
  const held = isFull ? all : all.slice(0, 2 * ROOM);
  const stay = days ?? (all.length ? 0 : STAY);
  mail.SetMailTitle(place, title);
  mail.SetMailDetail(place, text);
  mail.SetMailItems(place, held.join(','));
  mail.SetMailBeginTime(place, now);
  mail.SetMailEndTime(place, stay && now + stay * DAY);
  mail.SetMailState(place, MAIL_STATE_NEW);
  if (held.length < all.length) post(player, { title, text, goods: all.slice(held.length), days });
}

/** Sends pairs of item and count that somebody has earned and not taken: of each thing all at once, and no letter where there is nothing. */
export function sendGoods(player: Player, title: string, text: string, goods: readonly number[]): void {
  if (goods.length) post(player, { title, text, goods: EnumToString.arrangeArr(goods) });
}

/** No letter is hidden by its date, whatever the clock said when it came. */
export function keepLetters(player: Player): void {
  const { mail, world } = player;
  const now = world.seconds;
  for (let place = 0; place < MAX_MAIL; place++) {
    if (!mail.GetMailTitle(place)) continue;
    mail.SetMailBeginTime(place, Math.min(mail.GetMailBeginTime(place), now));
    mail.SetMailEndTime(place, hasGoods(player, place) ? 0 : Math.min(mail.GetMailEndTime(place) || Infinity, now + STAY * DAY));
  }
}
