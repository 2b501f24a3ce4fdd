import { MathU } from '../../../src/utils/MathU';
import { lot } from '../../../src/utils/lot';
import { beginOfDay, DAY, gameDay } from '../../calendar';
import { TASKS, type Group } from './Group';
import { addGroupApplicant, admit, findGroup, forgetApplicant, groupOf, isGroupless } from './membership';
import { town, type Person } from '../../people';
import type { World } from '../../World';
import { later } from '../days';
import { addPoints } from './groupTasks';
import type { Hooks } from '../hooks';

/* What the made-up directors do in groups, so that nobody who plays alone has an empty one. */

/** Seconds in which one who leads a group thinks about an application. */
const THINKING = [20, 90] as const;
/** Seconds between those who would like to join the group of a player; later one comes a day. */
const VISITS = [3000, 7200];
/** So many made-up members a group has at most. */
const MOST = 12;
/** None of them is further from the chairman's city block than this. */
const BLOCKS = 5;
/** Hours after the begin of the game's day, at nine in the evening, until they stop at midnight. */
const LATE_HOURS = 3;
/** Hours for which they sleep then. */
const NIGHT = 9;
/** Hours of a day in which they work. */
const WORKING_HOURS = 14;
const HOUR = 3600;
/** Experience that a task brings the group. */
const EXPERIENCE = 100;
/** Shares that it brings whoever does it. */
const SHARES = 120;
/** Days of work that are made up for when nobody played. */
const LONGEST_GAP = 30;
const POINTS = 7;

/** Whether somebody is in the game at this hour: half of them by day, few by night. */
export function isAwake(world: World, { made }: Person): boolean {
  const hour = new Date(1000 * world.seconds).getHours();
  return lot('awake', made, gameDay(world), hour) < (hour > 7 && hour < 23 ? 0.5 : 0.1);
}

/** What was worked out for each of them last, and for which day. */
const working = new WeakMap<Person, { day: number; times: readonly number[] }>();

/** When somebody does tasks of the group on a day, in seconds. */
function workOf(world: World, person: Person, day: number): readonly number[] {
  const known = working.get(person);
  if (known?.day === day) return known.times;
  const times = workTimes(world, person, day);
  working.set(person, { day, times });
  return times;
}

function workTimes(world: World, { made }: Person, day: number): number[] {
  const count = lot('tasks', made, day) < 0.5 ? 1 : 2;
  return Array.from({ length: count }, (_, task) => {
    const hour = WORKING_HOURS * lot('task', made, day, task);
    return Math.floor(beginOfDay(world, day) + HOUR * (hour < LATE_HOURS ? hour : NIGHT + hour));
  });
}

/** Takes a copy of a task, but leaves the last one to players. */
function useCopy({ data }: Group): void {
  const row = Array.from({ length: TASKS }, (_, row) => row).find((row) => data.GetTaskIdMax(row) - data.GetTaskCur(row) > 1);
  if (row !== undefined) data.SetTaskCur(row, data.GetTaskCur(row) + 1);
}

/** Lets the made-up members do what they would have done by now, or by the end of a day, and others ask to join. */
export function workIn(group: Group, seconds = group.world.seconds): void {
  const { world, notes, data } = group;
  const today = gameDay(world, seconds);
  const members = group.places.flatMap((place) => {
    const person = group.memberAt(place);
    return person?.made ? [{ place, person }] : [];
  });
  const { worked } = notes;
  let done = 0;
  for (let day = Math.max(gameDay(world, worked), today - LONGEST_GAP); day <= today; day++) {
    for (const { place, person } of members) {
      const tasks = workOf(world, person, day).filter((at) => at > worked && at <= seconds).length;
      if (!tasks) continue;
      data.SetMemberTotalGuFen(place, data.GetMemberTotalGuFen(place) + SHARES * tasks);
      // The tasks of other days have opened their chests already.
      if (day === today) done += tasks;
      else group.earn(EXPERIENCE * tasks, true);
    }
  }
  for (let task = 0; task < done; task++) {
    useCopy(group);
    addPoints(group, POINTS);
    group.earn(EXPERIENCE);
  }
  if (done) group.markTasks();
  // Nothing is written where nothing has happened.
  if (done || gameDay(world, worked) !== today) notes.worked = seconds;
  invite(group, members.length);
}

/** Somebody of the same part of town would like to join the group of a player. */
function invite(group: Group, present: number): void {
  const { world, notes, chairman } = group;
  if (world.seconds < notes.nextVisit || !chairman || chairman.made) return;
  notes.nextVisit = world.seconds + (VISITS[notes.visitors] ?? DAY);
  if (present + notes.applicants.length >= MOST) return;
  const isFitting = (person: Person): boolean =>
    isGroupless(person) && Math.abs(person.block - chairman.block) <= BLOCKS && !notes.applicants.includes(person.guid) && !groupOf(world, person.guid);
  const people = town(world).filter(isFitting);
  if (!people.length) return;
  notes.visitors++;
  addGroupApplicant(group, MathU.oneOf(people).guid);
}

/** A made-up chairman thinks about an application. */
export function answerApplicantLater(group: Group, guid: string): void {
  if (group.chairman?.made) later(group.world, MathU.randomRange(...THINKING), 'groupAnswer', { group: group.id, guid });
}

/** The same about all that wait when somebody else leads the group. */
export function answerApplicants(group: Group): void {
  for (const guid of group.notes.applicants) answerApplicantLater(group, guid);
}

export const groupFolkHooks: Hooks = {
  deeds: {
    groupAnswer(world, { group, guid }: { group: string; guid: string }) {
      const asked = findGroup(world, group);
      if (!asked) return;
      admit(asked, guid);
      // Who can't be taken in may ask again.
      forgetApplicant(asked, guid);
    },
  },
};
