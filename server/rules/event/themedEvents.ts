import {
  GOAL_PANELS,
  isHeldBack,
  panelsOf,
  runningEvent as eventAt,
  themedGoals,
  type EventGoal,
  type ThemedRow,
} from '../../../src/game/data/event/eventRules';
import { item } from '../../../src/game/data/item';
import { Template } from '../../../src/game/data/Template';
import {
  ACTIVITY_TYPE_CJZP,
  ACTIVITY_TYPE_CMX,
  ACTIVITY_TYPE_DBCZ,
  ACTIVITY_TYPE_JBSL,
  ACTIVITY_TYPE_LJCZ,
  ACTIVITY_TYPE_MRCZ,
  ACTIVITY_TYPE_QMFL,
  ACTIVITY_TYPE_XYZP,
  ACTIVITY_TYPE_ZSXH,
  MAX_ACTIVITY_INI,
} from '../../../src/game/object/slots/activity';
import { EVENT_PAID } from '../../../src/hanlder/results';
import { dayOf, turnOf } from '../../calendar';
import type { Player } from '../../Player';
import { Refusal } from '../../Refusal';
import type { Rules } from '../rule';
import { claim } from '../claims';
import { tell, type Hooks } from '../hooks';
import { sendGoods } from '../people/letters';
import { changeRound, isSameRound, type Period } from '../periods';

/** Two weeks with three events and a pause between them, in which the main screen notices that another one comes. */
const CALENDAR = [
  { event: 3, from: 1, days: 5 },
  { event: 1, from: 7, days: 3 },
  { event: 2, from: 11, days: 3 },
].map((row) => ({ ...row, every: 14 }));
const HALF = 0xffff;
const BYTE = 255;
const PACKS = 16;
const TIERS = 12;
/** Row of prizes that every event shows on every other day. */
const SHARED_WHEEL = 4;

/** The record of an event. */
const recordOf = (event: number): number => event - 1;
/** What a player has in one. */
function ownIn(event: number): Period {
  const record = recordOf(event);
  return {
    name: `event ${record}`,
    slots: Array.from({ length: MAX_ACTIVITY_INI }, (_, slot) => MAX_ACTIVITY_INI * record + slot),
    object: ({ activity }) => activity,
    settle(player) {
      player.activity.SetActId(record, event);
      tell('eventOver', player, record);
    },
  };
}

/** Panels that begin anew every day. */
const DAILY = [ACTIVITY_TYPE_DBCZ, ACTIVITY_TYPE_MRCZ];

/** Sends what was reached in an event and not taken before it was over, or the day. */
function sendRest(player: Player, record: number, panels = GOAL_PANELS): void {
  const { activity } = player;
  const goods: number[] = [];
  for (const [panel, set] of panelsOf(activity.GetActId(record))) {
    const next = () => (panels.includes(panel) ? themedGoals(activity, record, panel, set).find(({ state }) => state === 'ready') : undefined);
    for (let goal = next(); goal; goal = next()) {
      marks[panel](activity, record, goal.row.bit);
      goods.push(...goal.row.reward);
    }
  }
  sendGoods(player, '活动奖励', '没来得及领取的活动奖励都在这里。', goods);
}

/** Ends what is over, and begins what runs by now. */
function renew(player: Player): void {
  const { activity, world } = player;
  for (const { event, ...days } of CALENDAR) {
    const { begin, end, runs } = turnOf(world, days);
    const record = recordOf(event);
    const last = activity.GetActStartTm(record);
    if (activity.GetActId(record) && !(runs && isSameRound(last, begin))) {
      // One that lies ahead was begun while the clock was wrong.
      if (last <= world.seconds) tell('eventOver', player, record);
      activity.SetActId(record, 0);
    }
    if (!runs) continue;
    const goesOn = changeRound(player, ownIn(event), last, begin);
    activity.SetActId(record, event);
    activity.SetActStartTm(record, begin);
    // The last second counts too.
    activity.SetActEndTm(record, end - 1);
    activity.SetActUseIndex(record, record);
    if (!goesOn) beginDay(player, record);
  }
}

/** The labels of these panels say that they begin anew every day. */
function beginDay(player: Player, record: number): void {
  const { activity, world } = player;
  activity.SetActDayRecharge(record, 0);
  for (const { bit } of Template.data.tb_hd_mrlc) activity.SetActDayRechargeBit(record, bit, false);
  for (let tier = 0; tier < TIERS; tier++) {
    activity.SetActSingleRecharge(record, tier, 0);
    activity.SetActSingleRechargeFlag(record, tier, 0);
  }
  for (let pack = 0; pack < PACKS; pack++) activity.SetActGiftBag(record, pack, 0);
  activity.SetActQmflDropCount(record, 0);
  activity.SetActDialId(record, dayOf(world) % 2 ? SHARED_WHEEL : (setOf(player, record, ACTIVITY_TYPE_CJZP) ?? 0));
}

/** The record of the event that runs for a player; -1 without one. */
export const eventFor = ({ activity, world }: Player): number => eventAt(activity, world.seconds);

/** The set of rows that a panel of an event shows; nothing if it has none. */
export const setOf = ({ activity }: Player, record: number, panel: number): number | undefined =>
  record < 0 ? undefined : panelsOf(activity.GetActId(record)).get(panel);

/** The same for a request, which has to be about the event that runs and a panel of it. */
export function needPanel(player: Player, index: number, panel: number): number {
  const set = index === eventFor(player) ? setOf(player, index, panel) : undefined;
  if (!set) throw new Refusal();
  return set;
}

interface EventRequest {
  index: number;
  type: number;
  id: number;
}
interface Goal extends EventGoal<ThemedRow> {
  record: number;
  panel: number;
}

/** How a goal is marked as taken, by its panel. */
const marks: { readonly [panel: number]: (events: Player['activity'], record: number, bit: number) => void } = {
  [ACTIVITY_TYPE_LJCZ]: (events, record, bit) => events.SetActTotalRechargeBit(record, bit, true),
  [ACTIVITY_TYPE_DBCZ]: (events, record, bit) => events.SetActSingleRechargeFlag(record, bit, events.GetActSingleRechargeFlag(record, bit) + 1),
  [ACTIVITY_TYPE_MRCZ]: (events, record, bit) => events.SetActDayRechargeBit(record, bit, true),
  [ACTIVITY_TYPE_XYZP]: (events, record, bit) => events.SetActLuckBit(record, bit, true),
  [ACTIVITY_TYPE_JBSL]: (events, record, bit) => events.SetActJuBenBit(record, bit, true),
  [ACTIVITY_TYPE_CMX]: (events, record, bit) => events.SetActChouKaBit(record, bit, true),
  [ACTIVITY_TYPE_ZSXH]: (events, record, bit) => events.SetActConsumeDiamondFlag(record, bit, true),
};

/** The rule for the goals of a panel. */
const goals = claim<EventRequest, Goal>({
  row({ index, type, id }, player) {
    const goal = themedGoals(player.activity, index, type, needPanel(player, index, type)).find(({ row }) => row.id === id);
    return goal && { ...goal, record: index, panel: type };
  },
  ready: (_player, { state }) => state === 'ready',
  mark: { has: (_player, { state }) => state === 'taken', set: ({ activity }, { record, panel, row }) => marks[panel](activity, record, row.bit) },
  reward: (_player, { row }) => row.reward,
  told: EVENT_PAID,
});

/** Themed events, by the keys of their panels. */
export const themedEvents: Rules = {
  'yunying_huodong_base 0': goals,
  'yunying_huodong_base 1': goals,
  'yunying_huodong_base 2': goals,
  'yunying_huodong_base 6': goals,
  'yunying_huodong_base 7': goals,
  'yunying_huodong_base 8': goals,
  'yunying_huodong_base 13': goals,
};

// ---- What counts ----------------------------------------------------------------------------------------------------------------

/** Films of a day that bring something, and which of them bring more. */
const FINDS = 10;
const [HIT, SUPER_HIT] = [3, 4];

/** What a film brings that the running event collects. */
export function eventFinds(player: Player, type: number): number[] {
  const { activity } = player;
  const record = eventFor(player);
  const set = setOf(player, record, ACTIVITY_TYPE_QMFL);
  const wish = Template.data.tb_hd_qmfl.find((row) => row.type === set);
  if (!wish || activity.GetActQmflDropCount(record) >= FINDS) return [];
  activity.SetActQmflDropCount(record, activity.GetActQmflDropCount(record) + 1);
  return [wish.need[0], type >= HIT ? 3 : 2, ...(type >= SUPER_HIT ? [item.cake, 1] : [])];
}

export const themedEventHooks: Hooks = {
  enter: renew,
  eventOver: (player, record) => sendRest(player, record),
  turns: [
    {
      hour: 0,
      begin(player) {
        renew(player);
        const record = eventFor(player);
        if (record < 0) return;
        sendRest(player, record, DAILY);
        beginDay(player, record);
      },
    },
  ],
  bought(player, yuan) {
    const { activity, data, world } = player;
    const record = eventFor(player);
    if (record < 0 || isHeldBack(data, ACTIVITY_TYPE_LJCZ, world.seconds)) return;
    activity.SetActTotalRecharge(record, activity.GetActTotalRecharge(record) + yuan);
    activity.SetActDayRecharge(record, activity.GetActDayRecharge(record) + yuan);
    const set = setOf(player, record, ACTIVITY_TYPE_DBCZ);
    for (const { type, goal, bit } of Template.data.tb_hd_dbcz) {
      if (type === set && goal === yuan) activity.SetActSingleRecharge(record, bit, Math.min(BYTE, activity.GetActSingleRecharge(record, bit) + 1));
    }
  },
  spent(player, thing, count) {
    const { activity, data, world } = player;
    const record = eventFor(player);
    if (thing === item.diamonds && record >= 0 && !isHeldBack(data, ACTIVITY_TYPE_ZSXH, world.seconds))
      activity.SetActConsumeDiamond(record, activity.GetActConsumeDiamond(record) + count);
  },
  counted(player, deed, times) {
    const { activity } = player;
    const record = eventFor(player);
    if (record < 0) return;
    if (deed === 'draws') activity.SetActChouKa(record, Math.min(HALF, activity.GetActChouKa(record) + times));
    if (deed === 'searches') activity.SetActJuBen(record, Math.min(HALF, activity.GetActJuBen(record) + times));
    if (deed === 'spins') activity.SetActLuck(record, Math.min(HALF, activity.GetActLuck(record) + times));
  },
};
