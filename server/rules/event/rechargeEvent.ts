import {
  dailyBox,
  eventDay,
  REACHED,
  RECHARGED,
  rechargeGoals,
  rechargeReward,
  SINGLE,
  SPENT,
  TAKEN,
  type EventGoal,
} from '../../../src/game/data/event/eventRules';
import { item } from '../../../src/game/data/item';
import { Template, type Row } from '../../../src/game/data/Template';
import {
  BIT_IS_KFZPBD,
  BIT_IS_PVE_GIFT_1,
  BIT_IS_PVE_GIFT_2,
  BIT_IS_PVE_GIFT_3,
  BIT_IS_PVE_WIN,
  PLAYERDATA_INT_C_X_DAILY_RECHARGE,
  PLAYERDATA_INT_C_X_DAILY_RECHARGE_REWARD,
  PLAYERDATA_INT_C_X_DIAMOND,
  PLAYERDATA_INT_C_X_DIAMOND_BIT,
  PLAYERDATA_INT_C_X_RMB,
  PLAYERDATA_INT_C_X_RMB_BIT,
  PLAYERDATA_INT_C_X_RMB_RECHARGE,
  PLAYERDATA_INT_OPEN_SYS_REWARD_FLAG,
  PLAYERDATA_INT_PVE_GIFT_BYTE,
  SYSTEM_HD_TYPE_MERGE,
  SYSTEM_HD_TYPE_OPEN,
} from '../../../src/game/object/slots/playerdata';
import { DAILY_BOX_OPENED, RECHARGE_EVENT_PAID, RICH_LISTED } from '../../../src/hanlder/results';
import { lot } from '../../../src/utils/lot';
import { DAY, dayOf, gameDay, turnOf } from '../../calendar';
import { post, sendGoods } from '../people/letters';
import { personFrom, town, type Person } from '../../people';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import type { World } from '../../World';
import { claim } from '../claims';
import { wheelChestsLeft } from './eventWheels';
import { endChallenge } from './filmChallenge';
import type { Hooks } from '../hooks';
import { changeRound, type Period } from '../periods';

/** One event follows the other, each in the next of these forms. */
const WEEK = { every: 7, from: 0, days: 7 };
/** It counts too, and an event is known by it. */
const lastSecond = (end: number): number => end - 1;
/** So long before its end it is surely this event, whatever the time zone. */
const MIDDLE = 3 * DAY;
const FORMS = [SYSTEM_HD_TYPE_OPEN, SYSTEM_HD_TYPE_MERGE];
/** So many sets of prizes take turns on its wheel. */
const WHEELS = 6;
const BYTE = 255;
/** Single recharges and the rewards that were taken for them: four to a slot. */
const SINGLES = 2 * TAKEN;
/** What a player has in an event: the wheel for all and the film challenge belong to it. */
const OWN: Period = {
  name: 'recharge event',
  slots: [
    PLAYERDATA_INT_C_X_RMB,
    PLAYERDATA_INT_C_X_DIAMOND,
    PLAYERDATA_INT_C_X_RMB_BIT,
    PLAYERDATA_INT_C_X_DIAMOND_BIT,
    PLAYERDATA_INT_C_X_DAILY_RECHARGE,
    PLAYERDATA_INT_C_X_DAILY_RECHARGE_REWARD,
    PLAYERDATA_INT_OPEN_SYS_REWARD_FLAG,
    PLAYERDATA_INT_PVE_GIFT_BYTE,
    ...Array.from({ length: SINGLES / 4 }, (_, place) => PLAYERDATA_INT_C_X_RMB_RECHARGE + place),
  ],
  numbers: ['NewOpenSysZhuanPanCount'],
  bits: [BIT_IS_PVE_GIFT_1, BIT_IS_PVE_GIFT_2, BIT_IS_PVE_GIFT_3, BIT_IS_PVE_WIN, BIT_IS_KFZPBD],
  settle,
};

const runs = ({ data, world }: Player): boolean => world.seconds <= data.GetCXEndTime();

// ---- The rich -----------------------------------------------------------------------------------------------------------------

const RICH = 25;
const SHOWN = 20;
/** What the last and the first of them have recharged by the end, in yuan. */
const [LEAST, MOST] = [20, 500];

type Entry = [person: Person, yuan: number];

/** What players have recharged in an event, by id: their own counts begin anew, and some come back after months. Less than nothing stands for whoever was rewarded. */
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
    // They keep their place, or the next ones would get a better one.
    return player ? [[personFrom(player), Math.abs(yuan)]] : [];
  });
  return [...players, ...made].filter(([, yuan]) => yuan > 0).sort(([, one], [, other]) => other - one);
}

const placeOf = (list: Entry[], { id }: Player): number => list.findIndex(([{ guid }]) => guid === id) + 1;

// ---- The event ----------------------------------------------------------------------------------------------------------------

/** Writes to whoever was among the rich of an event that is over. */
function rewardRich(player: Player): void {
  const { data, world, id } = player;
  const end = data.GetCXEndTime();
  const rich = richIn(world, turnOf(world, WEEK, end).round);
  const place = data.GetSystemHuoDongState() === SYSTEM_HD_TYPE_MERGE && rich[id] > 0 && placeOf(richList(world, end), player);
  if (place) rich[id] = -rich[id];
  const band = Template.data.tb_czhd.find(({ interval: [first, last] }) => place && place >= first && place <= last);
  if (band) post(player, { title: '富豪榜奖励', text: `恭喜导演在富豪盛典中排名第${place}！这是为你准备的奖励。`, goods: band.award });
}

/** Takes the goals of some kinds that were reached. Returns what they bring. */
function goalsLeft({ data }: Player, kinds: readonly number[]): number[] {
  const goods: number[] = [];
  for (const kind of kinds) {
    const next = () => rechargeGoals(data, kind).find(({ state }) => state === 'ready');
    for (let goal = next(); goal; goal = next()) {
      marks[kind](data, goal.row.bit);
      goods.push(...rechargeReward(data, goal.row));
    }
  }
  return goods;
}

function boxesLeft({ data }: Player): number[] {
  const boxes = Template.data.tb_mrcz.filter(({ id }) => dailyBox(data, id) === 'ready');
  for (const { id } of boxes) data.SetCXDailyRechargeReward(id - 1, true);
  return boxes.flatMap(({ reward }) => [...reward]);
}

/** Sends what was reached and not taken before it ended. */
function send(player: Player, goods: readonly number[]): void {
  sendGoods(player, '充值活动奖励', '没来得及领取的充值活动奖励都在这里。', goods);
}

/** An event is over for a player, which ended about then. */
function settle(player: Player, end: number): void {
  open(player, end - MIDDLE);
  rewardRich(player);
  endChallenge(player);
  send(player, [...goalsLeft(player, [RECHARGED, SPENT, SINGLE]), ...boxesLeft(player), ...wheelChestsLeft(player)]);
}

/** Shows a player the event of a time, in its form. */
function open({ data, world }: Player, at = world.seconds): void {
  const { round, end } = turnOf(world, WEEK, at);
  data.SetCXEndTime(lastSecond(end));
  data.SetSystemHuoDongState(FORMS[round % FORMS.length]);
}

/** Gives a player the event that runs, unless they have it. */
function renew(player: Player): void {
  const { data, world } = player;
  const goesOn = changeRound(player, OWN, data.GetCXEndTime(), lastSecond(turnOf(world, WEEK).end));
  open(player);
  if (!goesOn) beginDay(player);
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
    told: RECHARGE_EVENT_PAID,
  }),

  cx_mrcz: claim<{ id: number }, Row<'tb_mrcz'>>({
    row: ({ id }) => Template.getMrczTempById(id),
    ready: (player, { id }) => runs(player) && player.data.GetCXDailyRechargeReward(id - 1 + REACHED),
    mark: ['CXDailyRechargeReward', ({ id }) => id - 1],
    reward: (_player, { reward }) => reward,
    told: DAILY_BOX_OPENED,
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
        send(player, goalsLeft(player, [SINGLE]));
        beginDay(player);
      },
    },
  ],
  bought(player, yuan) {
    const { data, id, world } = player;
    if (!runs(player)) return;
    data.SetCXRmb(data.GetCXRmb() + yuan);
    const rich = richIn(world, turnOf(world, WEEK).round);
    if (!(rich[id] < 0)) rich[id] = data.GetCXRmb();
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
