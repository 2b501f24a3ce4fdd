import { MAIL_STATE_NEW, MAIL_STATE_NULL, MAIL_STATE_OPEN, MAX_MAIL } from '../../../src/game/object/slots/mail';
import { DAY } from '../../calendar';
import type { Player } from '../../Player';

export interface Letter {
  /** Both may hold markup: escape what players wrote. */
  title: string;
  text: string;
  /** Pairs of item and count. */
  goods?: readonly number[];
  /** How long it stays; 0 = for ever. */
  days?: number;
}

/** Writes to a player. In a full box the letter takes the place of one that is over or has nothing left to give, or else of the oldest. */
export function post({ mail, world }: Player, { title, text, goods = [], days = 7 }: Letter): void {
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
