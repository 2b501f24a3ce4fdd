import { item } from '../../../src/game/data/item';
import {
  chainsIncome,
  chanceOf,
  INVESTMENT,
  investmentLot,
  manyInvestments,
  MOST_INCOME,
  nextChain,
  talkChance,
  TALKERS,
} from '../../../src/game/data/publicity/publicityRules';
import { Template, type Row } from '../../../src/game/data/Template';
import { vipRow } from '../../../src/game/data/shop/vipRow';
import { INCOME_COLLECTED, INVESTED, NEGOTIATED } from '../../../src/hanlder/results';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { Hooks } from '../hooks';
import { give, pay } from '../items';
import { numbersOf } from '../numbersOf';
import { count } from '../quest/progress';
import { EARLY, recover } from './recover';
import { actorOf } from '../star/starRecords';
import { starAt } from '../star/stars';
import { needSystem } from '../systems';

/** What a lucky investment brings a chain further. */
const LUCKY_STEP = 15;
/** One investment in so many is lucky. */
const LUCK = 10;
/** So many diamonds a lucky one brings. */
const DIAMONDS = 2;
const HOUR = 3600;
/** Income of less than so many seconds is paid without a word. */
const WORTH_TELLING = 60;
/** What an owner takes back of an investment after the last failure: one part in so many. */
const TAKEN_BACK = 4;

const lucky = (): boolean => Math.random() * LUCK < 1;

/** The chain that the player may deal with. */
function chainOf(player: Player): Row<'tb_yxtz'> {
  needSystem(player, 'SYS_OPEN_UN_LOCK_YXTZ');
  const { data } = player;
  const chain = nextChain(data.GetXcbYxShouGouId());
  if (!chain || chain.dw_limit > data.GetCurJieQu()) throw new Refusal();
  return chain;
}

/** Brings back the investments that are due. Bought ones may lie above the usual number. */
function recoverInvestments(player: Player): void {
  const { data, world } = player;
  const [period, each] = Template.getXcb_configTempById(1).invest_recovery;
  const most = nextChain(data.GetXcbYxShouGouId())?.invest_frequency ?? 0;
  const { times, at } = recover(world, data.GetXcbYxTouZiTime(), period);
  const back = times ? times * (each + vipRow(data.GetVip()).add_invest_frequency) : 0;
  data.SetXcbYxTouZi(Math.max(data.GetXcbYxTouZi(), Math.min(most, data.GetXcbYxTouZi() + back)));
  data.SetXcbYxTouZiTime(at);
}

/** Dollars that the chains have earned since they last paid, and for how long that was. */
function incomeOf({ data, world }: Player): { money: number; time: number } {
  const time = data.GetXcbYxShouYiTime() ? Math.min(MOST_INCOME, world.seconds - data.GetXcbYxShouYiTime()) : 0;
  return { money: Math.floor((chainsIncome(data) * time) / HOUR), time };
}

/** What a star is worth at the table, as the page shows it. */
function worthAtTable(player: Player, star: number): number {
  const actor = actorOf(player, star);
  const sum = [0, 1, 2, 3, 4].reduce((total, type) => total + actor.starAttrByType(type) + player.data.GetDirectorAttr(type) / 5, 0);
  return Math.floor(sum);
}

/** Cinema chains: invested in step by step, then won at the table; from then on they earn by the hour. */
export const cinemaChains: Rules = {
  xcb_touzi_time(player) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_YXTZ');
    recoverInvestments(player);
  },

  xcb_touzi(player, { speedy }) {
    const chain = chainOf(player);
    const { data } = player;
    let exp = data.GetXcbYxExp();
    let [times, crit, diamonds] = [0, 0, 0];
    for (const most = speedy ? manyInvestments(chain, exp) : 1; times < most && exp < chain.invest_limit; times++) {
      const isLucky = lucky();
      if (isLucky) crit = 1;
      exp += isLucky ? LUCKY_STEP : INVESTMENT;
      if (lucky()) diamonds += DIAMONDS;
    }
    const left = data.GetXcbYxTouZi() - times;
    if (!times || left < 0) throw new Refusal();
    pay(player, [item.dollars, times * chain.invest_cost[1]]);
    data.SetXcbYxTouZi(left);
    data.SetXcbYxExp(exp);
    count(player, 'investments', times);
    player.tell(INVESTED, { award: give(player, [item.diamonds, diamonds]), crit, exp });
  },

  xcb_buy_touzi_count(player) {
    needSystem(player, 'SYS_OPEN_UN_LOCK_YXTZ');
    const { data } = player;
    const bought = data.GetXcbYxBuyTouZi();
    const { price, count: more, most } = investmentLot(bought, data.GetVip());
    if (bought >= most) throw new Refusal();
    pay(player, [item.diamonds, price]);
    data.SetXcbYxTouZi(data.GetXcbYxTouZi() + more);
    data.SetXcbYxBuyTouZi(bought + 1);
  },

  xcb_tanpan(player, { star }) {
    const chain = chainOf(player);
    const { data, world } = player;
    const { buy_cost, buy_times } = Template.getXcb_configTempById(1);
    const talkers = numbersOf(star, 1, TALKERS);
    const attempts = data.GetXcbYxTanPanCount();
    if (data.GetXcbYxExp() < chain.invest_limit || new Set(talkers).size !== talkers.length) throw new Refusal();
    const chance = chanceOf(talkers.map((id) => talkChance(chain, starAt(player, id), worthAtTable(player, id))));
    pay(player, [item.diamonds, buy_cost[Math.min(attempts, buy_times - 1)]]);
    for (let place = 0; place < TALKERS; place++) data.SetXcbTxTanPanStarId(place, talkers[place] ?? 0);

    if (Math.random() * 100 >= chance) {
      const isLast = attempts + 1 >= buy_times;
      const sub_exp = isLast ? Math.floor(chain.invest_limit / TAKEN_BACK) : 0;
      data.SetXcbYxTanPanCount(isLast ? 0 : attempts + 1);
      if (isLast) data.SetXcbYxExp(chain.invest_limit - sub_exp);
      player.tell(NEGOTIATED, { succeed: 0, reward: [], money: 0, time: 0, sub_exp });
      return;
    }
    // What the other chains have earned is paid before the new one joins them.
    const { money, time } = incomeOf(player);
    give(player, [item.dollars, money]);
    data.SetXcbYxShouYiTime(world.seconds);
    data.SetXcbYxExp(0);
    data.SetXcbYxTanPanCount(0);
    data.SetXcbYxShouGouId(chain.id);
    player.tell(NEGOTIATED, { succeed: 1, reward: give(player, chain.buy_award), money: time < WORTH_TELLING ? 0 : money, time, sub_exp: 0 });
  },

  xcb_yx_guaji(player) {
    const { data, world } = player;
    const { money, time } = incomeOf(player);
    if (!money || time < HOUR) throw new Refusal();
    data.SetXcbYxShouYiTime(world.seconds);
    player.tell(INCOME_COLLECTED, { award: give(player, [item.dollars, money]), time });
  },
};

export const cinemaChainHooks: Hooks = {
  ahead: { XcbYxShouYiTime: 0, XcbYxTouZiTime: EARLY },
  turns: [{ hour: 21, clears: { name: 'cinema chains', numbers: ['XcbYxBuyTouZi'] } }],
};
