import { adsLeft, canBuyDollars, dollarPurchase, dollarPurchases } from '../../src/game/data/moneyRules';
import { Template } from '../../src/game/data/Template';
import { MONEY_TYPE_DIAMOND, MONEY_TYPE_DOLLAR } from '../../src/game/object/slots/playerdata';
import { since } from '../calendar';
import type { Player } from '../Player';
import { Refusal } from '../Refusal';
import type { Rules } from '../Rules';
import type { Hooks } from './hooks';
import { give, pay } from './items';
import { needPlace } from './stars';
import { sendScouts } from './scouts';
import { needSystem } from './systems';

/** Seconds between two videos for diamonds. */
const VIDEO_PAUSE = 300;
/** Kinds of videos with a count for the day. */
const AD_KINDS = 12;

/** The dollars that a player's next purchase of the day brings, and what it costs. */
const nextPurchase = ({ data }: Player) => dollarPurchase(data.GetBuyDollarCount() + 1, data.GetCurJieQu());

/** What somebody gets for watching a video or for sharing, by its kind. The day's allowance is checked before. */
const adRewards: { [kind: number]: (player: Player) => void } = {
  1(player) {
    const { data, world } = player;
    if (since(world, data.GetAdLimitTime(), VIDEO_PAUSE) < 0) throw new Refusal();
    data.SetAdLimitTime(world.seconds + VIDEO_PAUSE);
    give(player, Template.getAd_awardTempById(1)!.award);
  },
  3(player) {
    needSystem(player, 'SYS_OPEN_XINGTAN');
    needPlace(player);
    sendScouts(player, 1);
  },
  7(player) {
    give(player, [MONEY_TYPE_DOLLAR, nextPurchase(player).dollars]);
  },
};

export const money: Rules = {
  ad_award(player, { ad_type: kind }) {
    const { data } = player;
    const reward = adRewards[kind];
    if (!reward || !adsLeft(kind, data.GetAdLimitCount(kind - 1))) throw new Refusal();
    data.SetAdLimitCount(kind - 1, data.GetAdLimitCount(kind - 1) + 1);
    reward(player);
  },

  buy_dollar(player) {
    const { data } = player;
    const bought = data.GetBuyDollarCount();
    if (!canBuyDollars(data.GetCurJieQu()) || bought >= dollarPurchases(data.GetVip())) throw new Refusal();
    const { diamonds, dollars } = nextPurchase(player);
    pay(player, [MONEY_TYPE_DIAMOND, diamonds]);
    give(player, [MONEY_TYPE_DOLLAR, dollars]);
    data.SetBuyDollarCount(bought + 1);
  },
};

export const moneyHooks: Hooks = {
  turns: [
    {
      hour: 0,
      begin({ data }) {
        for (let kind = 0; kind < AD_KINDS; kind++) data.SetAdLimitCount(kind, 0);
      },
    },
    { hour: 21, begin: ({ data }) => data.SetBuyDollarCount(0) },
  ],
};
