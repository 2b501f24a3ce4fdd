import { Sync } from '../../../utils/Sync';
import type { ActivityFields, PlayerdataFields } from '../../../ui/fields';
import {
  ACTIVITY_TYPE_CMX,
  ACTIVITY_TYPE_DBCZ,
  ACTIVITY_TYPE_JBSL,
  ACTIVITY_TYPE_LJCZ,
  ACTIVITY_TYPE_MRCZ,
  ACTIVITY_TYPE_XYZP,
  ACTIVITY_TYPE_ZSXH,
  MAX_ACTIVITY_COUNT,
} from '../../object/slots/activity';
import { SYSTEM_HD_TYPE_MERGE } from '../../object/slots/playerdata';
import { pairsOf } from '../pairs';
import { Template, type Row } from '../Template';

/* Goals of the recharge event and of themed events: what was reached, and what of it was taken. */

/** Players pay in yuan, and read of diamonds. */
export const DIAMONDS = 10;

export interface EventGoal<R extends EventRow = EventRow> {
  row: R;
  state: 'open' | 'ready' | 'taken';
  /** How far the player is. Of single recharges: the rewards taken, of as many as there are. */
  done: number;
  goal: number;
}
interface EventRow {
  id: number;
  goal: number;
  bit: number;
}
type Player = PlayerdataFields;
type Events = ActivityFields;

/** A goal that pays once. */
const once = <R extends EventRow>(row: R, done: number, taken: boolean): EventGoal<R> => ({
  row,
  done,
  goal: row.goal,
  state: taken ? 'taken' : done >= row.goal ? 'ready' : 'open',
});

/** A goal that pays for each recharge of just that price, a few times. */
const each = <R extends EventRow & { time: number }>(row: R, made: number, taken: number): EventGoal<R> => ({
  row,
  done: taken,
  goal: row.time,
  state: taken >= row.time ? 'taken' : made > taken ? 'ready' : 'open',
});

// ---- The recharge event -----------------------------------------------------------------------------------------------------

/** Its goals: for what was recharged, for what was spent, for single recharges. */
export const [RECHARGED, SPENT, SINGLE] = [0, 1, 2];
/** Single recharges are counted in the first places, the rewards taken for them behind. */
export const TAKEN = 12;
/** The marks of the daily boxes that were earned begin at this bit; those of the taken ones stand before it. */
export const REACHED = 16;
/** Days of the event, with a box each. */
export const EVENT_DAYS = 7;

export function rechargeGoals(player: Player, kind: number): EventGoal<Row<'tb_cxhl'>>[] {
  const goals: Record<number, (row: Row<'tb_cxhl'>) => EventGoal<Row<'tb_cxhl'>>> = {
    [RECHARGED]: (row) => once(row, player.GetCXRmb(), player.GetCXRmbBit(row.bit)),
    [SPENT]: (row) => once(row, player.GetCXDiamond(), player.GetCXDiamondBit(row.bit)),
    [SINGLE]: (row) => each(row, player.GetCXRmbRecharge(row.bit), player.GetCXRmbRecharge(row.bit + TAKEN)),
  };
  return Template.data.tb_cxhl.filter(({ type }) => type === kind).map(goals[kind]);
}

/** How the box of a day stands, from 1 on. */
export function dailyBox(player: Player, day: number): EventGoal['state'] {
  if (player.GetCXDailyRechargeReward(day - 1)) return 'taken';
  return player.GetCXDailyRechargeReward(day - 1 + REACHED) ? 'ready' : 'open';
}

/** What a goal pays. The second form of the event is more generous to who recharges. */
export const rechargeReward = (player: Player, { type, reward, hf_reward }: Row<'tb_cxhl'>): readonly number[] =>
  type === RECHARGED && player.GetSystemHuoDongState() === SYSTEM_HD_TYPE_MERGE ? hf_reward : reward;

/** Which day of the event it is, from 1 on; 8 when it is over, 0 or less when it has not begun. */
export const eventDay = (end: number, now: number): number => EVENT_DAYS + 1 - Math.ceil((end - now + 1) / Sync.DAY_SECONDS);

// ---- Themed events ----------------------------------------------------------------------------------------------------------

/** Panels that would do the same as the first form of the recharge event, and stay away meanwhile. */
const ALIKE = [ACTIVITY_TYPE_LJCZ, ACTIVITY_TYPE_DBCZ, ACTIVITY_TYPE_MRCZ, ACTIVITY_TYPE_ZSXH];
export const isHeldBack = (player: Player, key: number, now: number): boolean =>
  ALIKE.includes(key) && player.GetSystemHuoDongState() !== SYSTEM_HD_TYPE_MERGE && now < player.GetCXEndTime();

/** The record of the event that runs; -1 without one. */
export const runningEvent = (events: Events, now: number): number =>
  Array.from({ length: MAX_ACTIVITY_COUNT }, (_, record) => record).findIndex(
    (record) => events.GetActStartTm(record) < now && now <= events.GetActEndTm(record),
  );

/** The panels of a themed event: their keys, each with the set of rows that it offers. */
export function panelsOf(event: number): Map<number, number> {
  return new Map(pairsOf(Template.getHd_typeTempById(event)?.hd_type ?? []));
}

export type ThemedRow = Row<'tb_hd_ljcz'> | Row<'tb_hd_dbcz'>;
interface Themed {
  rows(): readonly ThemedRow[];
  done(events: Events, record: number): number;
  taken(events: Events, record: number, bit: number): boolean;
}

/** Panels whose goals pay once. */
// prettier-ignore
const themed: Record<number, Themed> = {
  [ACTIVITY_TYPE_LJCZ]: { rows: () => Template.data.tb_hd_ljcz, done: (events, record) => events.GetActTotalRecharge(record), taken: (events, record, bit) => events.GetActTotalRechargeBit(record, bit) },
  [ACTIVITY_TYPE_MRCZ]: { rows: () => Template.data.tb_hd_mrlc, done: (events, record) => events.GetActDayRecharge(record), taken: (events, record, bit) => events.GetActDayRechargeBit(record, bit) },
  [ACTIVITY_TYPE_XYZP]: { rows: () => Template.data.tb_hd_xyzp, done: (events, record) => events.GetActLuck(record), taken: (events, record, bit) => events.GetActLuckBit(record, bit) },
  [ACTIVITY_TYPE_JBSL]: { rows: () => Template.data.tb_hd_sljb, done: (events, record) => events.GetActJuBen(record), taken: (events, record, bit) => events.GetActJuBenBit(record, bit) },
  [ACTIVITY_TYPE_CMX]: { rows: () => Template.data.tb_hd_txmx, done: (events, record) => events.GetActChouKa(record), taken: (events, record, bit) => events.GetActChouKaBit(record, bit) },
  [ACTIVITY_TYPE_ZSXH]: { rows: () => Template.data.tb_hd_xfhl, done: (events, record) => events.GetActConsumeDiamond(record), taken: (events, record, bit) => events.GetActConsumeDiamondFlag(record, bit) },
};
/** Panels that list goals. */
export const GOAL_PANELS = [ACTIVITY_TYPE_DBCZ, ...Object.keys(themed).map(Number)];

/** The goals of a panel, of one set. */
export function themedGoals(events: Events, record: number, key: number, set: number): EventGoal<ThemedRow>[] {
  if (key === ACTIVITY_TYPE_DBCZ) {
    return Template.data.tb_hd_dbcz
      .filter(({ type }) => type === set)
      .map((row) => each(row, events.GetActSingleRecharge(record, row.bit), events.GetActSingleRechargeFlag(record, row.bit)));
  }
  const { rows, done, taken } = themed[key];
  return rows()
    .filter(({ type }) => type === set)
    .map((row) => once(row, done(events, record), taken(events, record, row.bit)));
}
