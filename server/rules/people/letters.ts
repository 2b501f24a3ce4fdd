import { EnumToString } from '../../../src/game/data/EnumToString';
import { MAIL_STATE_NEW, MAIL_STATE_NULL, MAIL_STATE_OPEN, MAX_MAIL } from '../../../src/game/object/slots/mail';
import { DAY } from '../../calendar';
import type { Player } from '../../Player';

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

/** Writes to a player. In a full box the letter takes the place of one that is over or has nothing left to give, or else of the oldest. */
export function post({ mail, world }: Player, { title, text, goods = [], days = goods.length ? 0 : STAY }: Letter): void {
  const now = world.seconds;
  const worth = (place: number): number => {
    if (!mail.GetMailTitle(place)) return 0;
    const end = mail.GetMailEndTime(place);
    const used = mail.GetMailState(place) === (mail.GetMailItems(place) ? MAIL_STATE_NULL : MAIL_STATE_OPEN);
    return (end && end <= now) || used ? 1 : 2;
  };
  const places = Array.from({ length: MAX_MAIL }, (_, place) => place);
  const [place] = places.sort((one, other) => worth(one) - worth(other) || mail.GetMailBeginTime(one) - mail.GetMailBeginTime(other) || one - other);
  mail.SetMailTitle(place, title);
  mail.SetMailDetail(place, text);
  mail.SetMailItems(place, goods.join(','));
  mail.SetMailBeginTime(place, now);
  mail.SetMailEndTime(place, days && now + days * DAY);
  mail.SetMailState(place, MAIL_STATE_NEW);
}

/** Sends pairs of item and count that somebody has earned and not taken: of each thing all at once, and no letter where there is nothing. */
export function sendGoods(player: Player, title: string, text: string, goods: readonly number[]): void {
  if (goods.length) post(player, { title, text, goods: EnumToString.arrangeArr(goods) });
}

/** No letter is hidden by its date, whatever the clock said when it came. */
export function keepLetters({ mail, world }: Player): void {
  const now = world.seconds;
  for (let place = 0; place < MAX_MAIL; place++) {
    if (!mail.GetMailTitle(place)) continue;
    const isFull = mail.GetMailItems(place) && mail.GetMailState(place) !== MAIL_STATE_NULL;
    mail.SetMailBeginTime(place, Math.min(mail.GetMailBeginTime(place), now));
    mail.SetMailEndTime(place, isFull ? 0 : Math.min(mail.GetMailEndTime(place) || Infinity, now + STAY * DAY));
  }
}
