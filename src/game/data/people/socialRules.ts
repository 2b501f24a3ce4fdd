import { Sync } from '../../../utils/Sync';
import { Template, type Row } from '../Template';

/** Signs of a private line at most. */
export const PRIVATE_LINE = 30;
/** Signs of a line in a channel. */
export const CHAT_LINE = 50;
/** Signs of a call for help in the group, which carries a link. */
export const LINK_LINE = 120;
/** Cooperations that anybody may begin in a week. */
export const COOPERATIONS = 3;
export const STAGES = 4;

/** What an intimacy is worth: the highest level that lies below it, or else the first one. */
export function intimacyRow(intimacy: number): Row<'tb_friend_preview'> {
  const rows = Template.data.tb_friend_preview;
  return rows.findLast((row) => row.intimacy < intimacy) ?? rows[0];
}

/** Experience that a stage of a cooperation needs. */
export const stageNeed = (stage: number): number => Template.getXzrwTempById(stage + 1)?.task_number[0] ?? 0;

/** The weekday on which each stage opens. The week begins on Sunday evening, and with it the first. */
export const STAGE_DAYS: readonly number[] = [0, 2, 4, 6];

/** Whether a stage has opened in the week to which a moment belongs, in the time zone of this device. */
export function isStageOpen(stage: number, ms: number): boolean {
  const date = new Date(ms);
  const day = date.getDay() || (date.getHours() < Sync.EVENING ? 7 : 0);
  return day >= STAGE_DAYS[stage - 1];
}

/** What a task of a cooperation gives in a stage. */
export const taskReward = (row: Row<'tb_rw'>, stage: number): readonly number[] =>
  [row.rw_award1, row.rw_award2, row.rw_award3, row.rw_award4][stage - 1] ?? [];
