import { Template, type Row } from '../../../src/game/data/Template';
import { BIT_IS_BUY_FUND_LOW, BIT_IS_BUY_FUND_VIP, BIT_IS_FUND_LOW_START, BIT_IS_FUND_VIP_START } from '../../../src/game/object/slots/playerdata';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { FUND_PAID } from '../../../src/hanlder/results';
import { DAY } from '../../calendar';
import type { Player } from '../../Player';
import type { Rules } from '../rule';
import { claim } from '../claims';
import type { Hooks } from '../hooks';
import { give } from '../items';
import { post } from '../people/letters';
import { isSigned } from '../star/starRecords';

const { OPRATE_JIJIN, OPRATE_JIJIN_ERROR } = Operation_Fields;

/** Days on which a star fund pays, and on which the next one is for sale. */
const DAYS = 7;
/** How often it is seen whether one has ended, in seconds. */
const LOOK = 10;

/** The two places in which star funds show. */
export const LOW_FUND = { kind: 1, shown: 'ShowFundId0', time: 'LowFund', bought: BIT_IS_BUY_FUND_LOW, first: BIT_IS_FUND_LOW_START } as const;
export const VIP_FUND = { kind: 2, shown: 'ShowFundId1', time: 'VipFund', bought: BIT_IS_BUY_FUND_VIP, first: BIT_IS_FUND_VIP_START } as const;
export type Fund = typeof LOW_FUND | typeof VIP_FUND;
const FUNDS = [LOW_FUND, VIP_FUND];

export const shownFund = ({ data }: Player, { shown }: Fund): Row<'tb_star_jijin'> | null => Template.getStar_jijinTempById(data[`Get${shown}`]());

/** Begins a week of a fund: on sale, or with rewards. */
function beginWeek({ data, world }: Player, { time, bought, first }: Fund, isBought: boolean): void {
  data.SetPlayerBit(bought, isBought);
  for (let day = 0; day < DAYS; day++) data.SetPlayerBit(first + day, false);
  data[`Set${time}StartTime`](world.seconds);
  data[`Set${time}EndTime`](world.seconds + DAYS * DAY);
}

/** Pays in. The star of the fund comes at once. */
export function buyFund(player: Player, fund: Fund): void {
  const card = shownFund(player, fund)!.star_id;
  const isNew = !isSigned(player, Template.getItemTempById(card)!.pos);
  give(player, [card, 1]);
  beginWeek(player, fund, true);
  player.tell(FUND_PAID, [card, isNew ? 1 : 0]);
}

/** Sends what a fund that was bought still owes. */
function payRest(player: Player, fund: Fund): void {
  const { data } = player;
  const rewards = data.GetPlayerBit(fund.bought) ? (shownFund(player, fund)?.reward ?? []) : [];
  const goods = rewards.filter((_, place) => !data.GetPlayerBit(fund.first + Math.floor(place / 2)));
  // The letter shows the portion of each day.
  if (goods.length) post(player, { title: '明星基金到期', text: '你的明星基金已经到期，还没领取的每一份都给你送来啦！', goods });
}

/** Offers the next fund wherever one has ended. */
function turnFunds(player: Player): void {
  const { data, world } = player;
  for (const fund of FUNDS) {
    // Begun while the clock was ahead: it begins now.
    const ahead = Math.max(0, data[`Get${fund.time}StartTime`]() - world.seconds);
    if (ahead) for (const time of ['Start', 'End'] as const) data[`Set${fund.time}${time}Time`](data[`Get${fund.time}${time}Time`]() - ahead);
    if (data[`Get${fund.time}EndTime`]() > world.seconds) continue;
    payRest(player, fund);
    const rows = Template.data.tb_star_jijin.filter(({ star_type }) => star_type === fund.kind);
    const { id } = rows.find((row) => row.id > data[`Get${fund.shown}`]()) ?? rows[0];
    data[`Set${fund.shown}`](id);
    beginWeek(player, fund, false);
  }
}

interface Payment {
  fund: Fund;
  day: number;
  reward: readonly number[];
}

export const funds: Rules = {
  jijin_lingqu: claim({
    row: ({ id }) => Template.getJijinTempById(id),
    ready: ({ data }, { level }) => data.GetJiJinBit(0) && data.GetLevel() >= level,
    mark: ['JiJinBit', ({ id }) => id],
    reward: (_player, { reward }) => reward,
  }),

  fund_award: claim<{ day: number; type: number }, Payment>({
    row({ day, type }, player) {
      const fund = FUNDS[type - 1];
      const reward = fund && shownFund(player, fund)?.reward.slice(2 * (day - 1), 2 * day);
      return day >= 1 && day <= DAYS && reward?.length ? { fund, day, reward } : null;
    },
    ready: ({ data, world }, { fund, day }) =>
      data.GetPlayerBit(fund.bought) && Math.floor((world.seconds - data[`Get${fund.time}StartTime`]()) / DAY) === day - 1,
    mark: ['PlayerBit', ({ fund, day }) => fund.first + day - 1],
    reward: (_player, { reward }) => reward,
    told: FUND_PAID,
    refused: { type: OPRATE_JIJIN, row: OPRATE_JIJIN_ERROR, taken: OPRATE_JIJIN_ERROR, ready: OPRATE_JIJIN_ERROR },
  }),
};

export const fundHooks: Hooks = {
  enter: turnFunds,
  rounds: [{ every: LOOK, visit: turnFunds }],
};
