import { BuildAttrKind, companyBonus, type Company } from '../company/companyRules';
import { pairsOf } from '../pairs';
import { item } from '../item';
import { Template, type Row } from '../Template';
import { vipRow } from '../shop/vipRow';

/* Gigs, official letters and cinema chains: what the pages show, and the server goes by. */

/** Gigs that stars can have at a time. */
export const GIGS = 5;
export const GIG_IDLE = 0;
export const GIG_RUNS = 1;
/** Seconds before its end in which a gig counts as done. */
export const GIG_DONE = 2;
/** Income of cinema chains waits for so many seconds, not longer. */
export const MOST_INCOME = 48 * 3600;
/** Stars at a negotiation. */
export const TALKERS = 5;
/** What one of them adds to the chance at most, in percent. */
const MOST_OF_ONE = 40;

const settings = () => Template.getXcb_configTempById(1);

// ---- What is asked for: country, age, acting and sex, as a star's row has them; 0 is anybody --------------------------------

type Wishes = readonly [country: number, age: number, acting: number, sex: number];
type Gig = Row<'tb_tonggao'>;
type Chain = Row<'tb_yxtz'>;

const wishesOfGig = ({ country, age, type, sex }: Gig): Wishes => [country, age, type, sex];
const wishesOfChain = ({ country, age, star_type, sex }: Chain): Wishes => [country, age, star_type, sex];
const met = (wishes: Wishes, { base }: Row<'tb_star'>): number => wishes.filter((wish, place) => !wish || wish === base[place]).length;

export const fitsGig = (gig: Gig, star: Row<'tb_star'>): boolean => met(wishesOfGig(gig), star) === 4;
/** Whether enough of these stars suit a gig. */
export const canPlayGig = (gig: Gig, stars: readonly Row<'tb_star'>[]): boolean => stars.filter((star) => fitsGig(gig, star)).length >= gig.star;

// ---- Gigs -------------------------------------------------------------------------------------------------------------------

/** Diamonds for the next refresh, once the free ones of the day are used up. */
export function refreshPrice(refreshes: number, vip: number): number {
  const { notice_price: prices } = Template.getConfigTempById(1);
  const paid = refreshes - vipRow(vip).notice_refresh + 1;
  return (pairsOf(prices).findLast(([first]) => first <= paid) ?? prices)[1];
}

/** Diamonds to finish a gig that has so many seconds to go. */
export function hurryPrice(left: number): number {
  return pairsOf(Template.getConfigTempById(1).notice_finish).find(([minutes]) => minutes < left / 60)?.[1] ?? 0;
}

/** What a gig pays: a page of a contract, its own things, and dollars by the city block. */
export function gigReward({ stars, contract, reward }: Gig, player: Company & { GetCurJieQu(): number }): number[] {
  const page = stars < 5 && contract ? Template.getDropTempById(contract)?.round[0] : undefined;
  const pay = Template.getMeijinTempById(player.GetCurJieQu())?.[`star_${stars}` as 'star_1'] ?? 0;
  return [...(page ? [page, 1] : []), ...reward, item.dollars, Math.floor(pay * (1 + companyBonus(player, BuildAttrKind.PUBLICITY) / 100))];
}

// ---- Cinema chains ----------------------------------------------------------------------------------------------------------

/** The chain that is for sale; nothing when all are bought. */
export const nextChain = (bought: number): Chain | null => Template.getYxtzTempById(bought + 1);

/** What a star adds to the chance of a negotiation, in percent. */
export function talkChance(chain: Chain, star: Row<'tb_star'>, ability: number): number {
  const { perfect_probability, excellent_probability, ordinary_probability, numerical_probability } = settings();
  const fitting = met(wishesOfChain(chain), star);
  const fit = fitting >= 2 ? perfect_probability : fitting === 1 ? excellent_probability : 0;
  return Math.min(MOST_OF_ONE, (fit + Math.floor(ordinary_probability + (ability / chain.star_score) * numerical_probability)) / 100);
}

/** The chance of all who talk, in percent. */
export const chanceOf = (chances: readonly number[]): number =>
  Math.min(
    100,
    chances.reduce((sum, chance) => sum + chance, 0),
  );

/** Dollars an hour from a chain, with what the player's department adds. */
export const chainIncome = ({ add_money }: Chain, company: Company): number => add_money * (1 + companyBonus(company, BuildAttrKind.PUBLICITY) / 100);

/** The same from all chains that a player has bought. */
export const chainsIncome = (player: Company & { GetXcbYxShouGouId(): number }): number =>
  Template.data.tb_yxtz.filter(({ id }) => id <= player.GetXcbYxShouGouId()).reduce((sum, chain) => sum + chainIncome(chain, player), 0);

/** What an investment brings a chain further. */
export const INVESTMENT = 5;
/** Investments of a request for many. */
const MANY = 10;

/** Investments that such a request takes at most: with luck fewer bring a chain to the table. */
export const manyInvestments = ({ invest_limit }: Chain, exp: number): number => Math.min(MANY, Math.ceil((invest_limit - exp) / INVESTMENT));

/** One more lot of investments: its price, how many it brings, and how many lots a day may be bought. */
export function investmentLot(bought: number, vip: number): { price: number; count: number; most: number } {
  const { buy_tz, buy_tzcost, buy_number } = settings();
  return {
    price: buy_tzcost[bought] ?? buy_tzcost.at(-1)!,
    count: buy_number[bought] ?? buy_number.at(-1)!,
    most: buy_tz[Math.max(1, vip) - 1] ?? buy_tz.at(-1)!,
  };
}

// ---- What waits on each tab -------------------------------------------------------------------------------------------------

interface Publicity {
  GetTongGaoState(gig: number): number;
  GetTongGaoTime(gig: number): number;
  GetXcbGwCount(): number;
  GetXcbGwTime(): number;
  GetXcbYxShouGouId(): number;
  GetXcbYxExp(): number;
  GetXcbYxTouZi(): number;
  GetXcbYxTouZiTime(): number;
  GetXcbYxTanPanCount(): number;
  GetCurJieQu(): number;
  GetDollar(): number;
  GetDiamond(): number;
}

/** A gig can begin, or is done. */
export const gigWaits = (player: Publicity, now: number, invitations: number): boolean =>
  Array.from({ length: GIGS }, (_, gig) => player.GetTongGaoState(gig)).some((state, gig) =>
    state === GIG_IDLE ? invitations > 0 : state === GIG_RUNS && player.GetTongGaoTime(gig) < now,
  );

/** A letter waits, or has come by now. */
export const letterWaits = (player: Publicity, now: number): boolean => player.GetXcbGwCount() > 0 || now - player.GetXcbGwTime() >= settings().recovery;

/** The next chain can be invested in, or talked about. */
export function chainWaits(player: Publicity, now: number): boolean {
  const chain = nextChain(player.GetXcbYxShouGouId());
  if (!chain || chain.dw_limit > player.GetCurJieQu()) return false;
  const { invest_recovery, buy_cost } = settings();
  if (player.GetXcbYxExp() >= chain.invest_limit) return player.GetDiamond() >= buy_cost[player.GetXcbYxTanPanCount()];
  return player.GetDollar() >= chain.invest_cost[1] && (player.GetXcbYxTouZi() > 0 || player.GetXcbYxTouZiTime() + invest_recovery[0] < now);
}
