import { BIT_IS_PVE_GIFT_1, BIT_IS_PVE_GIFT_2, BIT_IS_PVE_GIFT_3, SYSTEM_HD_TYPE_MERGE } from '../../object/slots/playerdata';
import type { Performer } from '../film/filmCast';
import type { FilmScenarioInfo } from '../film/filmRecords';
import { usualStage } from '../growth';
import { valueIn } from '../pairs';
import { readRecord } from '../readRecord';
import { levelCap, performer } from '../star/starRules';
import { Template, type Row } from '../Template';

/* The film challenge: a film a day that has to take so much. The game shows it, and the server goes by it. */

type Challenge = Row<'tb_kf_pve'>;

/** City block from which on there is a challenge. */
const FIRST_BLOCK = 3;
/** Stands for no challenge: that of today is passed. */
export const PASSED_TODAY = 254;
/** Stands for no challenge: all are passed. */
export const PASSED_ALL = 255;
/** Packs that take a tenth off what the film has to take. */
const GIFTS = [BIT_IS_PVE_GIFT_1, BIT_IS_PVE_GIFT_2, BIT_IS_PVE_GIFT_3];

/** What it looks at in a player's record. */
interface Challenger {
  GetPveId(): number;
  GetCurJieQu(): number;
  GetSystemHuoDongState(): number;
  GetCXEndTime(): number;
}

/** Whether a player can take part. */
export const isChallengeOpen = (player: Challenger, now: number): boolean =>
  player.GetCurJieQu() >= FIRST_BLOCK &&
  player.GetSystemHuoDongState() !== SYSTEM_HD_TYPE_MERGE &&
  player.GetPveId() <= Template.data.tb_kf_pve.length &&
  now < player.GetCXEndTime();

/** The challenge that a player has taken on. */
export const challengeOf = (player: Challenger, now: number): Challenge | null =>
  isChallengeOpen(player, now) ? Template.getKf_pveTempById(player.GetPveId()) : null;

/** The challenge to which the film in hand belongs: that for which its script was chosen, even if it is over by now. */
export function challengeOfFilm(player: Challenger & { GetCurFilmJuBenId(): number; GetFilmScenarioInfo(): string }, now: number): Challenge | undefined {
  const { challenge = 0 } = readRecord<FilmScenarioInfo>(player.GetFilmScenarioInfo()) ?? {};
  const row = Template.getKf_pveTempById(challenge) ?? challengeOf(player, now);
  return row?.juben_id === player.GetCurFilmJuBenId() ? row : undefined;
}

/** What the film has to take. In tenths, since three times 0.1 is a little more than 0.3. */
export const challengeTicket = ({ ticket }: Challenge, player: { GetPlayerBit(bit: number): boolean }): number =>
  (ticket * (10 - GIFTS.filter((gift) => player.GetPlayerBit(gift)).length)) / 10;

/** Whether the film of the challenge is out, and the day has brought enough. */
export const isChallengeWon = (
  challenge: Challenge,
  player: { GetPveFilmId(): number; GetTodayTicket(): number; GetPlayerBit(bit: number): boolean },
): boolean => player.GetPveFilmId() === challenge.juben_id && player.GetTodayTicket() >= challengeTicket(challenge, player);

/** The star whom the studio lends for a role, from 0; 0 for none. */
export const lentFor = ({ npc_id }: Challenge, role: number): number => valueIn(npc_id, role + 1);

/** A lent star as they play: trained as is usual where the challenge is at home. */
export const lentStar = ({ recommend }: Challenge, star: number): Performer => performer(star, levelCap(recommend), usualStage(recommend));

/** What can be asked of the lead. */
export const LEAD = { LEVEL: 1, STAGE: 2, FONDNESS: 3 } as const;

/** Whether the lead is so great that nobody has to see the film. */
export function isLeadReady({ ticket_1: [kind, value] }: Challenge, lead: { level: number; stage: number; fondness: number }): boolean {
  const reached: Record<number, number | undefined> = { [LEAD.LEVEL]: lead.level, [LEAD.STAGE]: lead.stage, [LEAD.FONDNESS]: lead.fondness };
  return (reached[kind] ?? Infinity) >= value;
}
