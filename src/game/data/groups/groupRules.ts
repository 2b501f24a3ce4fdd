import { BIT_IS_JITUAN_AWARD_START } from '../../object/slots/playerdata';
import { item } from '../item';
import { Template, type Row } from '../Template';

/* What holds in groups. The game shows it, and the server goes by it. */

/** What a level of a group allows. */
export const levelOf = (level: number): Row<'tb_sociaty'> | null => Template.getSociatyTempById(level);

/** Levels of one science. */
export const scienceLevels = (): number => Template.data.tb_skill.length / 5;

/** Whether a group teaches the next level of a science to who has reached one. Every group teaches the first. */
export const teaches = (group: number, science: number, level: number): boolean => !level || level < (levelOf(group)?.skill_lv[science] ?? 0);

/** Whether somebody with one post stands above somebody with another. The lower number does, and who has none stands above nobody. */
export const outranks = (post: number, other: number): boolean => post !== 0 && (other === 0 || other > post);

/** From which level on a group has a post. */
export const levelOfPost = (post: number): number => (post < 2 ? 1 : (Template.data.tb_sociaty.find(({ job }) => job[post - 2] > 0)?.id ?? Infinity));

/** What a member has to reach for a task. Large sums are reached once. */
export const taskGoal = ({ invest_amount: amount }: Row<'tb_group_task'>): number => (amount > 10 ? 1 : amount);

/** Chests of a level, which the tasks of all members open; from the third on there is more in them than they say. */
const CHESTS = 4;
const RICH = 2;

type Chest = Row<'tb_task_award'>;

const placeOf = ({ id }: Chest): number => (id - 1) % CHESTS;

/** The chests of a level. */
export const taskChests = (level: number): Chest[] => Template.data.tb_task_award.filter(({ id }) => Math.ceil(id / CHESTS) === Math.max(1, level));

/** Whether somebody finds more in a chest than everybody knows of. */
export const isRichChest = (chest: Chest): boolean => placeOf(chest) >= RICH;

/** The marks of a player who has emptied chests, and that of one chest. */
export const chestMarks: readonly number[] = Array.from({ length: CHESTS }, (_, place) => BIT_IS_JITUAN_AWARD_START + place);
export const chestMark = (chest: Chest): number => chestMarks[placeOf(chest)];

/** Contract pages that a request asks for, by the quality of the item less 3. */
export const GROUP_REQUEST_HT_NUM: readonly number[] = [4, 3, 2, 1];

/** The pages that a request for a contract of this quality brings. */
export const pagesNeeded = (quality: number): number => GROUP_REQUEST_HT_NUM[quality - 3] ?? 1;

/** What helps a group in its battles. */
export const BATTLE_TOOLS: readonly number[] = [item.hype, item.seats, item.veteran];

/** What only somebody with a group can have. */
export const GROUP_GOODS: readonly number[] = [item.groupShares, item.renown, item.superRenown, ...BATTLE_TOOLS];

// ---- Battle -----------------------------------------------------------------------------------------------------------------

/** What a battle tool does after so many uses; more than there are do no more than the last. */
const effectOf = (tool: number, uses: number): number => {
  const steps = Template.getJt_toolsTempById(tool)?.parameter ?? [];
  return steps[Math.min(uses, steps.length) - 1] ?? 0;
};

/** By how many percent hype points and the first battle tool lift the takings of a group's films. */
export const battleBonus = (hype: number, uses: number): number =>
  (Template.data.tb_jt_shout_added.findLast(({ typ }) => typ <= hype)?.prop_id ?? 0) + effectOf(1, uses);

/** Seats that the second battle tool adds. */
export const extraSeats = (uses: number): number => effectOf(2, uses);

/** Seats in the battle. */
export const battleSeats = (level: number, uses: number): number => {
  const row = levelOf(level);
  return row ? row.group_people + extraSeats(uses) : 0;
};

/** Shares for everybody whose film has fought. */
export const battleShares = (isWon: boolean): number => (isWon ? 600 : 300);

/** Weekdays on which groups are matched, at this hour. */
export const BATTLE_DAYS: readonly number[] = [2, 4, 6];
export const MATCHING_HOUR = 8;

/** The weekday of the next matching, in the time zone of this device. */
export function nextMatching(ms: number): number {
  const date = new Date(ms);
  const day = date.getDay();
  return BATTLE_DAYS.find((other) => other > day || (other === day && date.getHours() < MATCHING_HOUR)) ?? BATTLE_DAYS[0];
}
