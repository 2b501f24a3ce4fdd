import { item } from '../../../src/game/data/item';
import { canBuyDollars, dollarPurchase, dollarPurchases } from '../../../src/game/data/shop/moneyRules';
import { Template } from '../../../src/game/data/Template';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { needTrust, useAd } from '../ads';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';

/** Seconds between two videos for diamonds. */
const VIDEO_PAUSE = 300;
/** Kinds of videos with a count for the day. */
const AD_KINDS = 12;

/** The dollars that a player's next purchase of the day brings, and what it costs. */
const nextPurchase = ({ data }: Player) => dollarPurchase(data.GetBuyDollarCount() + 1, data.GetCurJieQu());

export const money: Rules = {
  /** Diamonds for a video. */
  'ad_award 1'(player) {
    const { data, world } = player;
    needTrust(player);
    useAd(player, 1);
    if (data.GetAdLimitTime() > world.seconds) throw new Refusal();
    data.SetAdLimitTime(world.seconds + VIDEO_PAUSE);
    give(player, Template.getAd_awardTempById(1)!.award);
  },

  /** Dollars for telling a friend. */
  'ad_award 7'(player) {
    needTrust(player);
    useAd(player, 7);
    give(player, [item.dollars, nextPurchase(player).dollars]);
  },

  buy_dollar(player) {
    const { data } = player;
    const bought = data.GetBuyDollarCount();
    if (!canBuyDollars(data.GetCurJieQu()) || bought >= dollarPurchases(data.GetVip())) throw new Refusal();
    const { diamonds, dollars } = nextPurchase(player);
    pay(player, [item.diamonds, diamonds]);
    give(player, [item.dollars, dollars]);
    data.SetBuyDollarCount(bought + 1);
  },
};

export const moneyHooks: Hooks = {
  ahead: { AdLimitTime: VIDEO_PAUSE },
  turns: [
    { hour: 0, clears: { name: 'videos', lists: { AdLimitCount: AD_KINDS } } },
    { hour: 21, clears: { name: 'dollars', numbers: ['BuyDollarCount'] } },
  ],
};
