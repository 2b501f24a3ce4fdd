import { eventDay, REACHED, RECHARGED, rechargeGoals, rechargeReward, SINGLE, SPENT, TAKEN, type EventGoal } from '../../../src/game/data/event/eventRules';
import { item } from '../../../src/game/data/item';
import { Template, type Row } from '../../../src/game/data/Template';
import {
  BIT_IS_KFZPBD,
  BIT_IS_PVE_GIFT_1,
  BIT_IS_PVE_GIFT_2,
  BIT_IS_PVE_GIFT_3,
  BIT_IS_PVE_WIN,
  PLAYERDATA_INT_C_X_DIAMOND_BIT,
  PLAYERDATA_INT_C_X_RMB,
  SYSTEM_HD_TYPE_MERGE,
  SYSTEM_HD_TYPE_OPEN,
} from '../../../src/game/object/slots/playerdata';
import { Operation_Fields } from '../../../src/hanlder/Operation_Fields';
import { RICH_LISTED } from '../../../src/hanlder/results';
import { lot } from '../../../src/utils/lot';
import { dayOf, gameDay, turnOf } from '../../calendar';
import { post } from '../people/letters';
import { personFrom, town, type Person } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { World } from '../../World';
import { claim } from '../claims';
import { challengeLeft } from './filmChallenge';
import type { Hooks } from '../hooks';

const { OPRATE_HUODONG, OPRATE_HUODONG_CX_SUCCESS, OPRATE_HUODONG_CX_MRCZ_SUCCESS } = Operation_Fields;

/** One event follows the other, each in the next of these forms. */
const WEEK = { every: 7, from: 0, days: 7 };
const FORMS = [SYSTEM_HD_TYPE_OPEN, SYSTEM_HD_TYPE_MERGE];
/** So many sets of prizes take turns on its wheel. */
const WHEELS = 6;
const BYTE = 255;
const CHALLENGE_GIFTS = 4;
/** Single recharges and the rewards that were taken for them. */
const SINGLES = 2 * TAKEN;

const runs = ({ data, world }: Player): boolean => world.seconds <= data.GetCXEndTime();

// ---- The rich -----------------------------------------------------------------------------------------------------------------

const RICH = 25;
const SHOWN = 20;
/** What the last and the first of them have recharged by the end, in yuan. */
const [LEAST, MOST] = [20, 500];

type Entry = [person: Person, yuan: number];

/** What players have recharged in an event, by id: their own counts begin anew, and some come back after months. */
const richIn = (world: World, round: number) => world.note<{ [player: string]: number }>(`recharge event ${round}`, {});

/** Everybody who has recharged in an event, the richest first. */
function richList(world: World, at = world.seconds): Entry[] {
  const { round, begin, end } = turnOf(world, WEEK, at);
  const part = Math.min(1, (at - begin) / (end - begin));
  const luck = ({ made }: Person): number => lot('rich', round, made);
  const made = [...town(world, Math.max(0, gameDay(world, begin)))]
    .sort((one, other) => luck(one) - luck(other))
    .slice(0, RICH)
    .map((person, place): Entry => [person, Math.floor(LEAST * (MOST / LEAST) ** (place / (RICH - 1)) * part ** (0.5 + lot('hurry', round, person.made)))]);
  const players = Object.entries(richIn(world, round)).flatMap(([id, yuan]): Entry[] => {
    const player = world.find(id);
    return player ? [[personFrom(player), yuan]] : [];
  });
  return [...players, ...made].filter(([, yuan]) => yuan).sort(([, one], [, other]) => other - one);
}

const placeOf = (list: Entry[], { id }: Player): number => list.findIndex(([{ guid }]) => guid === id) + 1;

// ---- The event ----------------------------------------------------------------------------------------------------------------

/** Writes to whoever was among the rich of an event that is over. */
function rewardRich(player: Player): void {
  const { data, world } = player;
  const place = data.GetSystemHuoDongState() === SYSTEM_HD_TYPE_MERGE && placeOf(richList(world, data.GetCXEndTime()), player);
  const band = Template.data.tb_czhd.find(({ interval: [first, last] }) => place && place >= first && place <= last);
  if (band) post(player, { title: '富豪榜奖励', text: `恭喜导演在富豪盛典中排名第${place}！这是为你准备的奖励。`, goods: band.award });
}

/** The same for the film that has won in its last hours. */
function rewardChallenge(player: Player): void {
  const goods = challengeLeft(player);
  if (goods.length) post(player, { title: '票房挑战奖励', text: '导演的电影赢下了挑战！没来得及领的奖励都在这里。', goods });
}

/** Gives a player the event that runs, unless they have it. */
function renew(player: Player): void {
  const { data, world } = player;
  const { round, end } = turnOf(world, WEEK);
  // The last second counts too.
  if (data.GetCXEndTime() === end - 1) return;
  if (data.GetCXEndTime() && data.GetCXEndTime() < world.seconds) {
    rewardRich(player);
    rewardChallenge(player);
  }
  data.SetCXEndTime(end - 1);
  data.SetSystemHuoDongState(FORMS[round % FORMS.length]);
  for (let slot: number = PLAYERDATA_INT_C_X_RMB; slot <= PLAYERDATA_INT_C_X_DIAMOND_BIT; slot++) data.SetUInt32(slot, 0);
  for (const { id } of Template.data.tb_mrcz) for (const mark of [id - 1, id - 1 + REACHED]) data.SetCXDailyRechargeReward(mark, false);
  for (const { id } of Template.data.tb_kf_qmcj) data.SetOpenSysRewardFlag(id - 1, false);
  data.SetNewOpenSysZhuanPanCount(0);
  for (let gift = 0; gift < CHALLENGE_GIFTS; gift++) data.SetPveGiftByte(gift, 0);
  for (const bit of [BIT_IS_PVE_GIFT_1, BIT_IS_PVE_GIFT_2, BIT_IS_PVE_GIFT_3, BIT_IS_PVE_WIN, BIT_IS_KFZPBD]) data.SetPlayerBit(bit, false);
  beginDay(player);
}

function beginDay({ data, world }: Player): void {
  data.SetCXDailyRecharge(0);
  for (let place = 0; place < SINGLES; place++) data.SetCXRmbRecharge(place, 0);
  data.SetOpenSysZhuanPanId(dayOf(world) % WHEELS);
}

/** Where a goal is marked as taken. */
const marks: Record<number, (data: Player['data'], bit: number) => void> = {
  [RECHARGED]: (data, bit) => data.SetCXRmbBit(bit, true),
  [SPENT]: (data, bit) => data.SetCXDiamondBit(bit, true),
  [SINGLE]: (data, bit) => data.SetCXRmbRecharge(bit + TAKEN, data.GetCXRmbRecharge(bit + TAKEN) + 1),
};

/** The recharge event: goals for recharging and spending, a box a day, and the list of the rich. */
export const rechargeEvent: Rules = {
  cx_hd: claim<{ id: number }, EventGoal<Row<'tb_cxhl'>>>({
    row: ({ id }, { data }) => [RECHARGED, SPENT, SINGLE].flatMap((kind) => rechargeGoals(data, kind)).find(({ row }) => row.id === id),
    ready: (player, { state }) => runs(player) && state === 'ready',
    mark: { has: (_player, { state }) => state === 'taken', set: ({ data }, { row: { type, bit } }) => marks[type](data, bit) },
    reward: ({ data }, { row }) => rechargeReward(data, row),
    told: { type: OPRATE_HUODONG, done: OPRATE_HUODONG_CX_SUCCESS },
  }),

  cx_mrcz: claim<{ id: number }, Row<'tb_mrcz'>>({
    row: ({ id }) => Template.getMrczTempById(id),
    ready: (player, { id }) => runs(player) && player.data.GetCXDailyRechargeReward(id - 1 + REACHED),
    mark: ['CXDailyRechargeReward', ({ id }) => id - 1],
    reward: (_player, { reward }) => reward,
    told: { type: OPRATE_HUODONG, done: OPRATE_HUODONG_CX_MRCZ_SUCCESS },
  }),

  'local_rank 1'(player) {
    const { data, world } = player;
    if (data.GetSystemHuoDongState() !== SYSTEM_HD_TYPE_MERGE || !runs(player)) throw new Refusal();
    const list = richList(world);
    const ranks = list.slice(0, SHOWN).map(([{ name, head }]) => ({ name, head }));
    player.tell(RICH_LISTED, { my_rank: placeOf(list, player), ranks });
  },
};

export const rechargeEventHooks: Hooks = {
  enter: renew,
  turns: [
    {
      hour: 0,
      begin(player) {
        renew(player);
        beginDay(player);
      },
    },
  ],
  bought(player, yuan) {
    const { data, id, world } = player;
    if (!runs(player)) return;
    data.SetCXRmb(data.GetCXRmb() + yuan);
    richIn(world, turnOf(world, WEEK).round)[id] = data.GetCXRmb();
    data.SetCXDailyRecharge(data.GetCXDailyRecharge() + yuan);
    const day = Template.getMrczTempById(eventDay(data.GetCXEndTime(), world.seconds));
    if (day && data.GetCXDailyRecharge() >= day.need_money) data.SetCXDailyRechargeReward(day.id - 1 + REACHED, true);
    for (const { type, goal, bit } of Template.data.tb_cxhl) {
      if (type === SINGLE && goal === yuan) data.SetCXRmbRecharge(bit, Math.min(BYTE, data.GetCXRmbRecharge(bit) + 1));
    }
  },
  spent(player, thing, count) {
    if (thing === item.diamonds && runs(player)) player.data.SetCXDiamond(player.data.GetCXDiamond() + count);
  },
};
