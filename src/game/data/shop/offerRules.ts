import { Sync } from '../../../utils/Sync';
import { BIT_FIRST_RECHARGE_AWARD } from '../../object/slots/playerdata';
import { Template } from '../Template';

/* What is sold for money, and when. The game shows it, and the server goes by it. */

/** The first recharge, and the offers that follow it, one at a time. */
const FIRST_OFFER = 6;
const OFFERS = [8, 9, 10, 11, 12];
/** Rewards of an offer change every week, in turn. */
const REWARDS = 8;
/** Yuan that a new player may spend, and that every day adds. Nobody pays, but diamonds without an end would end the game. */
const POCKET_MONEY = { first: 100, daily: 20 };
/** Cards can be renewed while at most so many whole days are left. */
const LONGEST_CARD = 30;
/** Diamonds, and units of the platform's own currency, for a yuan. */
export const PER_YUAN = 10;
/** Why nothing was bought: the pocket money is not enough. No platform can help, since nobody pays real money. */
export const POCKET_EMPTY = 1006;

/** Pocket money that is left, in yuan. */
export function pocketMoney(player: { GetOnlineTime(): number; GetTotalRecharge(): number }): number {
  return POCKET_MONEY.first + POCKET_MONEY.daily * Math.floor(player.GetOnlineTime() / Sync.DAY_SECONDS) - player.GetTotalRecharge();
}

/** The recharge that is offered next; 0 when nothing is left. */
export function nextOffer(player: { GetPlayerBit(bit: number): boolean; GetFirstRechargeBit(bit: number): boolean }): number {
  if (!player.GetPlayerBit(BIT_FIRST_RECHARGE_AWARD)) return FIRST_OFFER;
  return OFFERS.find((offer) => !player.GetFirstRechargeBit(offer - 1)) ?? 0;
}

/** What an offer brings in the week that it is, counted from the day on which the server opened. */
export function offerReward(offer: number, opened: number, now: number): readonly number[] {
  const weeks = Math.floor((Sync.getDayZeroTime(now) - Sync.getDayZeroTime(opened)) / (7 * Sync.DAY_SECONDS));
  return Template.getRechargeTempById(offer)?.[`reward${(weeks % REWARDS) + 1}` as 'reward1'] ?? [];
}

/** Whether a card that ends then may be bought once more. */
export const canRenew = (end: number, now: number): boolean => Math.floor((end - now) / Sync.DAY_SECONDS) <= LONGEST_CARD;

/** Diamonds for new goods in the mystery shop. */
export function resetPrice(vip: number): number {
  const step = Template.getVipTempById(vip)?.shop_open;
  return step ? Template.getConfigTempById(1).shop_refresh[step - 1] : 0;
}

/** Percent of the price that so many friends leave of a bargain, and how many of them count. */
export const bargainPercent = (friends: number): number => {
  const [first, , most] = Template.getConfigTempById(1).bargain;
  return first - 10 * Math.min(friends, most);
};
