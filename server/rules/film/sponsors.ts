import type { Effects } from '../../../src/game/data/film/starSkills';
import { wonCities, wonDays } from '../../../src/game/data/market/marketRules';
import { Template } from '../../../src/game/data/Template';
import { SPONSOR_AFTER, SPONSOR_BEFORE } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import type { Production } from './filmMaking';
import { noEffects } from './filmSkills';
import { give } from '../items';

/* Sponsors whom the market campaign has won. Each film of a day has one, beginning with the latest. */

/** What they do for a film, by their rows. The others send a gift when it is out. */
const favours: { [sponsor: number]: Partial<Effects> | undefined } = { 4: { expectation: 50 }, 7: { firstDay: 5 }, 10: { income: 5 }, 13: { ticket: 8 } };

/** The sponsor of the film in hand, 0 for none: kept, since the day may turn before it is out. */
const present = ({ world, id }: Player) => world.note(`sponsor ${id}`, { sponsor: 0 });

/** Brings the sponsor of a film that begins. */
export function inviteSponsor(player: Player): void {
  const { data } = player;
  const sponsors = wonCities(data.GetMarketId()).flatMap((city) => Template.getCityTempById(city)?.unlocking_sponsor || []);
  const sponsor = sponsors[data.GetTodayFilmCount()] ?? 0;
  present(player).sponsor = sponsor;
  if (favours[sponsor]) player.tell(SPONSOR_BEFORE, { id: sponsor });
}

/** What the campaign does for the film in hand. */
export const campaignFor = (player: Player): Production['campaign'] => ({
  effects: { ...noEffects(), ...favours[present(player).sponsor] },
  days: wonDays(player.data.GetMarketId()),
});

/** Hands over the gift of the sponsor, if there is one. */
export function thankSponsor(player: Player): void {
  const row = Template.getSponsorTempById(present(player).sponsor);
  if (!row?.reward_show.length) return;
  give(player, row.reward_show);
  player.tell(SPONSOR_AFTER, { id: row.id });
}
