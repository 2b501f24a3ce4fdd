import { Template } from '../../../src/game/data/Template';
import { BIT_FIRST_RECHARGE, BIT_FIRST_RECHARGE_AWARD } from '../../../src/game/object/slots/playerdata';
import { DAY } from '../../calendar';
import type { Player } from '../../Player';
import type { Rules } from '../rule';
import { claim } from '../claims';
import type { Hooks } from '../hooks';

/** What comes with things that were bought for money. */
export const offers: Rules = {
  vip_award: claim({
    row: ({ id }) => Template.getVipTempById(id),
    ready: ({ data }, { id }) => data.GetVip() >= id,
    mark: ['VipAwardBit', ({ id }) => id - 1],
    reward: (_player, { vip_gift }) => vip_gift,
  }),

  lingqu_first_recharge: claim({
    row: () => Template.getShouchongTempById(1),
    ready: ({ data }) => data.GetPlayerBit(BIT_FIRST_RECHARGE),
    mark: ['PlayerBit', () => BIT_FIRST_RECHARGE_AWARD],
    reward: (_player, { reward }) => reward,
  }),
};

/** Pocket money comes for a week of absence, not for longer. */
const LONGEST_ABSENCE = 7;

/** Pocket money never comes for more days than there were; players of earlier versions had it for all of them. */
function countDays({ data, world }: Player): void {
  const most = world.seconds - data.GetRegTime();
  data.SetOnlineTime(data.GetOnlineTime() ? Math.min(data.GetOnlineTime(), most + DAY) : most + 1);
}

export const offerHooks: Hooks = {
  enter: countDays,
  turns: [{ hour: 0, begin: ({ data }, _at, times) => data.SetOnlineTime(data.GetOnlineTime() + DAY * Math.min(LONGEST_ABSENCE, times)) }],
};
